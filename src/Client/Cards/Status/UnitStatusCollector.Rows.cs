namespace Qel.Client.App;

/// <summary>Puts status lines on the screen, one below the other.</summary>
public static partial class UnitStatusCollector
{
    /// <param name="parent">Gets the row.</param>
    /// <param name="line">What it says.</param>
    /// <param name="infoButton">A friend's own lines can be looked up.</param>
    /// <param name="lvUp">Also tells what the next level brings.</param>
    public static DeckItemUnitStatus InstantiateUnitStatus(Element parent, UnitStatusInfo line, bool infoButton, bool lvUp = false)
    {
        var row = new DeckItemUnitStatus { IsShaded = parent.SceneObject.Children.Count % 2 == 0, HasGains = lvUp };
        row.InitData(line.Type, line.Label ?? "", line.Text, lvUp && line.IsGrowParam ? line.ParamDiff : "");
        if (infoButton && line.Info is { } info)
            row.ActivateInfoButton(info);
        return parent.Add(row);
    }

    public static void ShowStatus(Element parent, IEnumerable<UnitStatusInfo> lines, bool lvUp = false)
    {
        foreach (var line in lines)
            InstantiateUnitStatus(parent, line, infoButton: true, lvUp);
    }

    public static void ShowAllStatus(Element parent, long cardId, int level, bool lvUp = false) =>
        ShowStatus(parent, GetCardStatusList(cardId, level), lvUp);

    public static void ShowStatusIf(Predicate<UnitStatusInfo> condition, Element parent, long cardId, int level, bool lvUp = false) =>
        ShowStatus(parent, GetCardStatusList(cardId, level).FindAll(condition), lvUp);
}
