namespace Qel.Client.App;

/// <summary>A card's numbers shine once it has its highest level, and more so if no further copy can be kept.</summary>
public sealed class OwnUnitFrameColorChanger(params Label?[] texts)
{
    private static readonly Color _normalColor = Color.White;
    private static readonly Color _maxLvColor = Color.Rgb(0xFFE08A);
    private static readonly Color _maxLvMaxCardColor = Inks.Gold;

    public void ChangeColor(bool maxLevel, bool maxCard)
    {
        var color = (maxLevel, maxCard) switch
        {
            (true, true) => _maxLvMaxCardColor,
            (true, false) => _maxLvColor,
            _ => _normalColor,
        };
        foreach (var text in texts)
            text!.Color = color; // cells have them
    }
}
