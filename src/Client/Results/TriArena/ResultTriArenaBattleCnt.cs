/*
 * Shows one win as a small tile: a count text above a treasure icon, with a "Win" label laid over
 * the lower edge outside the column. `Init` writes the count and requests the icon, which comes
 * back through `Show`. The static clips are made to be played on `Animator` and reach the label
 * and the icon by name, so one set of clips serves all tiles.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>One win of the three, with the treasure box that it brings.</summary>
public sealed class ResultTriArenaBattleCnt : QelElement
{
    /// <summary>
    /// Both the elements and the clips use this constant; a name changed on one side alone would
    /// leave the clips without their target.
    /// </summary>
    private const string Box = "Box";
    private const string WonPart = "Won";

    private readonly Label _countText = new() { Font = Fonts.Strong, Width = 180, Height = 36, Alignment = Anchor.MiddleCenter };
    /// <summary>
    /// Disabled until `Show` gets a sprite, so an empty image isn't drawn meanwhile.
    /// </summary>
    private readonly Image _treasureIcon = new() { Name = Box, Width = 104, Height = 92, PreserveAspect = true, Enabled = false };

    public ResultTriArenaBattleCnt()
    {
        (Width, Height) = (190, 150);
        With = [Animator];
        Layout = new Column { Gap = 2, Pack = Align.Center, Align = Align.Center, Children = [_countText, _treasureIcon] };
        Add(new Label("Win")
        {
            Name = WonPart, Font = Fonts.Title with { Color = Inks.Gold }, Anchor = Anchor.LowerCenter, Y = 2, Width = 160, Height = 44,
            Alignment = Anchor.MiddleCenter, IsOutsideLayout = true,
        });
    }

    /// <summary>Never reached today.</summary>
    public static Clip Loop01 { get; } = Stands("loop01", isWon: false, isDim: false);

    /// <summary>Won in this run.</summary>
    public static Clip Loop02 { get; } = Stands("loop02", isWon: true, isDim: false);

    /// <summary>Won earlier today.</summary>
    public static Clip Loop03 { get; } = Stands("loop03", isWon: false, isDim: true);

    public static Clip Get01 { get; } = Named(
        "get01", Motions.Together(Motions.Hop(24, 0.4f).On(Box), Motions.Scale(2.4f, 1, 0.2f).On(WonPart)));

    /// <summary>The box has been taken before.</summary>
    public static Clip Get03 { get; } = Named("get03", Motions.Scale(2.4f, 1, 0.2f).On(WonPart));

    public static Clip Reset { get; } = Named(
        "reset01", Motions.Together(Motions.Shake(8, 0.3f).On(Box), Motions.Vanish(0.3f).On(WonPart)));

    public Animator Animator { get; } = new();

    public void Init(int count, long cardpackId)
    {
        _countText.Text = string.Create(CultureInfo.InvariantCulture, $"BATTLE<size=32>{count}</size>");
        // Without a sprite manager the count still appears and the icon stays disabled.
        if (SpriteManager.Exists)
            SpriteManager.Instance.GetItemTreasureIcon(MasterdataManager.Get<MstCardpackRecord>(cardpackId), isBig: true, Show);
    }

    /// <summary>
    /// "get01" becomes "Battle_GameResult_Tri_BattleCnt01_get01"; `with` makes a copy, so the clip
    /// passed in keeps its own name.
    /// </summary>
    private static Clip Named(string state, Clip clip) => clip with { Name = "Battle_GameResult_Tri_BattleCnt01_" + state };

    /// <summary>
    /// Ignores the time and sets both parts, so nothing remains of the stand before: `Loop03` gives
    /// the label scale 0 and the box 0.45 opacity, `Loop02` gives 1 and 1.
    /// </summary>
    private static Clip Stands(string state, bool isWon, bool isDim) => Named(state, new Clip((pose, _) =>
    {
        pose[WonPart].Scale(isWon ? 1 : 0);
        pose[Box].Fade(isDim ? 0.45f : 1);
    }));

    private void Show(Sprite? box) => (_treasureIcon.Sprite, _treasureIcon.Enabled) = (box, box is not null);
}
