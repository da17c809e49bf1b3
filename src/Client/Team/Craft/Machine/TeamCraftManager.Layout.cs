/*
 * Builds the page: a room of fixed width between header and footer, with the pot on the left, the
 * card desk on the right, the purse and the close button, and a cover above all of it. Play moves
 * the page's animator, whose state keys are the AnimState names with 01 behind them, and notes in
 * _isLeaving whether the page is on its way out. That flag and the shown cover decide elsewhere in
 * the class whether the back key and a new period are heeded.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class TeamCraftManager
{
    /// <summary>The workshop keeps its width on wide screens.</summary>
    private const float RoomWidth = 1240;

    /// <summary>
    /// Serves the desk and the border of the pot half alike, so that they don't overlap: 1240 - 606
    /// leaves 634 for the pot.
    /// </summary>
    private const float DeskWidth = 606;

    private readonly OvButton _closeButton = new(Art.IconCross, ButtonLook.RoundMilk)
    {
        Anchor = Anchor.UpperRight, X = 4, Y = -8, Se = OvButton.SeType.Cancel,
    };
    /// <summary>
    /// Label 0 belongs to craft card kind 1, and so on; the icons in MakePurse follow the same
    /// order.
    /// </summary>
    private readonly Label[] _craftCardPossessions = [.. Enumerable.Range(0, 4)
        .Select(_ => new Label { Font = Fonts.Tag, Fit = (15, 21), Width = 62, Alignment = Anchor.MiddleRight })];
    private readonly Animator _topAnimator = new() { States = _states };
    private readonly CraftBoxInfo _craftBoxInfo = new() { Stretch = new Border(0, 0, DeskWidth, 56) };
    private readonly CardCraftInfo _cardCraftInfo;

    /// <summary>Takes all touches while something happens.</summary>
    private readonly Panel _cover = new() { Stretch = 0, IsShown = false, With = [new HitArea()] };

    private bool _isLeaving;

    public TeamCraftManager()
    {
        Stretch = 0;
        // Made here and not at its field, because a field initializer can't read _craftBoxInfo.
        _cardCraftInfo = new(_craftBoxInfo.Tovrin.Mouth, _craftBoxInfo.Speech);
        var desk = new Board(Words.Of("クラフトマシン"), WindowLook.Team) { Page = _cardCraftInfo };
        (desk.Rect.AnchorMin, desk.Rect.AnchorMax, desk.Rect.Pivot) = (new(1, 0), Vector2.One, new(1, 0.5f));
        (desk.Rect.OffsetMin, desk.Rect.OffsetMax) = (new(-DeskWidth, 0), new(0, -12));
        var room = new Panel { Children = [_craftBoxInfo, MakePurse(), desk, _closeButton] };
        (room.Rect.AnchorMin, room.Rect.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        // The anchors meet in the middle, so these offsets give the width: from -620 to 620.
        room.Rect.OffsetMin = new(-RoomWidth / 2, FooterManager.Height + 6);
        room.Rect.OffsetMax = new(RoomWidth / 2, -HeaderManager.Height - 2);
        Children = [new Image(Art.CraftRoom) { Stretch = 0, IsTarget = true }, room, _cover];
        With = [_topAnimator];
    }

    private enum AnimState
    {
        In,
        Loop,
        Out,
        Wait,
        Max,
    }

    /// <summary>
    /// Only In01 goes on by itself. Out01 stays at its end, where Hide waits for NormalizedTime to
    /// reach 1.
    /// </summary>
    private static readonly AnimatorStates _states = new()
    {
        Start = "Wait01",
        ["Wait01"] = Motions.Still,
        ["In01"] = Motions.Together(Motions.FadeIn(0.18f), Motions.SlideIn(y: 40, seconds: 0.25f)),
        ["Loop01"] = Motions.Still,
        ["Out01"] = Motions.Together(Motions.FadeOut(0.15f), Motions.SlideOut(y: 30, seconds: 0.15f)),
        Transitions = [Transition.After("In01", "Loop01")],
    };

    private static string Digits(long number) => number.ToString(CultureInfo.InvariantCulture);

    private void Play(AnimState state, float time = 0)
    {
        _isLeaving = state == AnimState.Out;
        _topAnimator.Play($"{state}01", time);
    }

    /// <summary>The craft cards that the player has.</summary>
    private Row MakePurse() => new()
    {
        Anchor = Anchor.UpperLeft, X = 6, Y = -2, Height = 48, Gap = 8,
        Children =
        [
            .. _craftCardPossessions.Zip(
                (Sprite[])[Art.IconCraftN, Art.IconCraftR, Art.IconCraftSr, Art.IconCraftHr], (count, icon) => new Row
                {
                    Back = Art.Amount, Height = 44, Padding = new Border(6, 2, 16, 4), Align = Align.Center,
                    Children = [new Image(icon) { Width = 42, Height = 42 }, count],
                }),
        ],
    };
}
