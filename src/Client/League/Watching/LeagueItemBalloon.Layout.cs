/*
 * Builds the balloon that shows a player's name with buttons for profile, team and copying the
 * deck, and places it beside a name. PointTo must come before TurnTo: it moves the balloon to the
 * name and settles _isBelow, by which TurnTo shifts the frame and turns the tail. The balloon and
 * its root have no size of their own, so they serve as a mere point from which the frame is
 * offset.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class LeagueItemBalloon
{
    // What the animation is told, and the state in which it is over.
    private const string Begin = "Begin";
    private const string End = "End";

    private const float FrameWidth = 400;
    private const float FrameHeight = 236;

    /// <summary>From the name to the balloon's edge.</summary>
    private const float Distance = 34;

    private readonly PlainLabel _userName = new()
    {
        Font = Fonts.Head, Width = 340, Height = 36, Fit = (15, 28), Alignment = Anchor.MiddleCenter,
    };
    private readonly Image _tail = new(Art.BalloonTail);
    private readonly OvButton _teamButton;
    private readonly OvButton[] _deckCopyButtons;
    private readonly Animator _animator = new() { States = PopupStates.Usual };
    private readonly Image _frame;
    private readonly Panel _root;
    private DeckData? _deck;
    private long _teamId;
    private long _userId;
    private bool _isBelow;

    public LeagueItemBalloon()
    {
        (Width, Height) = (0, 0);
        _tail.SetNativeSize();
        var profileButton = new OvButton(Words.Of("プロフィール"), ButtonLook.Sky, ShowProfile) { Width = 170, Height = 52 };
        // The lambda reads _teamId and Ways.To when pressed, so the same button serves whichever
        // player the balloon is set to; without Ways.To nothing happens.
        _teamButton = new OvButton(Words.Of("チーム"), ButtonLook.Sky, () => Ways.To?.ShowTeam(_teamId)) { Width = 170, Height = 52 };
        // Pages count from 0 for CopyDeck but from 1 on the label, so the button marked 1 copies
        // to page 0. The number of decks is read here once, when the balloon is built.
        _deckCopyButtons =
        [
            .. Enumerable.Range(0, HomeDataManager.Instance.GetDeckNum()).Select(page =>
                new OvButton((page + 1).ToString(CultureInfo.InvariantCulture), ButtonLook.Leaf, () => CopyDeck(page))
                {
                    Width = 62, Height = 56,
                }),
        ];
        _frame = new Image(Art.Balloon)
        {
            Width = FrameWidth, Height = FrameHeight, IsTarget = true, With = [_animator],
            Children =
            [
                new Column
                {
                    Stretch = new Border(20, 16, 20, 18), Gap = 8, Align = Align.Center, Pack = Align.Center,
                    Children =
                    [
                        _userName, new Row { Gap = 8, Children = [profileButton, _teamButton] },
                        new Words("この デッキを コピー") { Font = Fonts.Caption }, new Row { Gap = 8, Children = _deckCopyButtons },
                    ],
                },
                _tail,
            ],
        };
        _root = new Panel { Width = 0, Height = 0, IsShown = false, Children = [_frame] };
        Children = [_root];
    }

    /// <summary>Stands at that name: below it, or above it where there is no room.</summary>
    public void PointTo(OvButton name)
    {
        // Goes through world space because the name and the balloon needn't have the same parent.
        Transform.Position = name.Rect.ToWorld(new Vector3(name.Rect.Area.Center, 0));
        // Y is read after the move, so it is the height of the name: above zero the balloon hangs
        // below it, at zero or less it stands above.
        _isBelow = Y > 0;
    }

    /// <summary>Home players' names are on the left, so it stands more to the right of them.</summary>
    private void TurnTo(bool isHome)
    {
        // For a home player with the balloon below, side is 1 and way is -1. The frame's middle is
        // then at (100, -152), as 34 + 236 / 2 = 152, which leaves its upper edge 34 under the
        // name's middle.
        var (side, way) = (isHome ? 1 : -1, _isBelow ? -1 : 1);
        (_frame.X, _frame.Y) = (side * 100, way * (Distance + FrameHeight / 2));
        // Undoes the frame's sideways shift so that the tail stays in line with the name: for home
        // 0.5 - 100 / 400 = 0.25, a point 100 left of the frame's middle, and 0.75 for the other
        // side. It sits on the edge that faces the name.
        _tail.Rect.AnchorMin = _tail.Rect.AnchorMax = new Vector2(0.5f - side * 100 / FrameWidth, _isBelow ? 1 : 0);
        // The pivot at the tail's upper end is what the flip below turns about, so the tail
        // reaches away from the frame in both cases.
        _tail.Rect.Pivot = new Vector2(0.5f, 1);
        // Moves the tail 3 units into the frame, so that the two overlap at the edge.
        _tail.Rect.AnchoredPosition = new Vector2(0, _isBelow ? -3 : 3);
        _tail.Transform.LocalScale = new(1, _isBelow ? -1 : 1, 1);
    }
}
