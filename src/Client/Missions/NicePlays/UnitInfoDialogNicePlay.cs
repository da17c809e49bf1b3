namespace Qel.Client.App;

/// <summary>The feats that a card can become famous for.</summary>
public sealed class UnitInfoDialogNicePlay : Element
{
    private readonly Column _nicePlayRoot = new() { Gap = 12, Align = Align.Stretch };

    public UnitInfoDialogNicePlay() => Layout = _nicePlayRoot;

    /// <summary>The server counts nice plays.</summary>
    public static bool IsOpen => MissionDataSingleton.MissionListNice is { Length: > 0 };

    /// <summary>The card's level may have changed since it was looked at last.</summary>
    public void Init(MstCardRecord card)
    {
        foreach (var old in _nicePlayRoot.SceneObject.Children.ToArray())
            old.DestroyNow();
        foreach (var setting in Enum.GetValues<MstNiceplaySettingnumEnum>())
        {
            if (card.GetNicePlay(setting) is { Length: > 0 } goals)
                _nicePlayRoot.Add(new MissionItemNicePlay(card, goals, MissionDataSingleton.FindNiceWhereIdAndType(card.Id, setting)));
        }
    }
}
