namespace Qel.Client.App;

/// <summary>The frames for what a lesson points at. Those for things on the field only lend their size.</summary>
public sealed partial class BattleTutorialManager
{
    public BattleTutorialManager() => Anchors = new Panel
    {
        Name = "Lesson", Stretch = 0,
        Children = [.. new[]
        {
            RtTower, RtCannon, RtMinion, RtDrawString, RtDrawBreak, RtOni, RtMpGauge, RtDeck, RtMpCard, RtBattleScore, RtBattleTime,
            RtCardPack, RtResultScore, RtResultMastery, RtMenuButton,
        }.Select(frame => frame.SceneObject.Get<Panel>()!)], // each was just made as one
    };

    /// <summary>Lies on the HUD.</summary>
    public Element Anchors { get; }

    /// <summary>All three towers of the other side.</summary>
    public Rect RtTower { get; } = Frame(Anchor.MiddleCenter, 0, 0, 900, 200);

    public Rect RtCannon { get; } = Frame(Anchor.MiddleCenter, 0, 0, 520, 110);

    public Rect RtMinion { get; } = Frame(Anchor.MiddleCenter, 0, 0, 190, 120);

    public Rect RtDrawString { get; } = Frame(Anchor.MiddleCenter, 0, 0, 216, 180);

    public Rect RtDrawBreak { get; } = Frame(Anchor.MiddleCenter, 0, 0, 170, 170);

    public Rect RtOni { get; } = Frame(Anchor.MiddleCenter, 0, 0, 190, 190);

    public Rect RtMpGauge { get; } = Frame(Anchor.LowerCenter, -406, 2, 460, 72);

    public Rect RtDeck { get; } = Frame(Anchor.LowerCenter, 0, 0, 400, 116);

    /// <summary>The first card, with its cost.</summary>
    public Rect RtMpCard { get; } = Frame(Anchor.LowerCenter, -139, 2, 100, 116);

    public Rect RtBattleScore { get; } = Frame(Anchor.UpperCenter, 0, -4, 660, 66);

    public Rect RtBattleTime { get; } = Frame(Anchor.UpperCenter, 0, -4, 204, 70);

    public Rect RtCardPack { get; } = Frame(Anchor.MiddleCenter, 330, -140, 380, 220);

    public Rect RtResultScore { get; } = Frame(Anchor.MiddleCenter, -180, -140, 640, 220);

    public Rect RtResultMastery { get; } = Frame(Anchor.MiddleCenter, 0, -134, 1080, 250);

    /// <summary>The menu is shut while a lesson runs, and the way out of it stands there. This is its upper right corner.</summary>
    public Rect RtMenuButton { get; } = Frame(Anchor.UpperLeft, 164, -10, 0, 0);

    private static Rect Frame(Anchor anchor, float x, float y, float width, float height) =>
        new Panel { Anchor = anchor, X = x, Y = y, Width = width, Height = height }.Rect;
}
