/*
 * Builds the elements of the matching screen and the three sets of timelines that move them. The
 * field initializers make the frames, labels and map selectors, and the constructor hangs them
 * below _root: two slanted halves, the league and raid players, a panel above and one below. The
 * timelines are made from _root afterwards, when its tree is complete. The screen then stays
 * hidden until a match is started, with the league's timelines and map selector preset as the
 * current ones.
 */
namespace Qel.Client.App;

public sealed partial class HomeMatcihngManager
{
    /// <summary>Above the bars of home.</summary>
    private const int Order = 400;

    /// <summary>The halves of the screen lean like the strokes of a pen.</summary>
    private const float Slant = -11;

    private const int Cards = 8;
    private const int DeckPages = 5;
    /// <summary>
    /// A scale, not a size in pixels. Shrink applies it to the frame and to the crop around it, and
    /// the two have to agree.
    /// </summary>
    private const float CardSize = 0.66f;

    private readonly Element _root;
    private readonly UnitFrame _deckTower = new();
    /// <summary>
    /// The order is that of the deck: ChangeDeckFrameData pairs frame and card by their places.
    /// </summary>
    private readonly UnitFrame[] _deckUnitFrameList = [.. Enumerable.Range(0, Cards).Select(_ => new UnitFrame())];
    /// <summary>
    /// The labels count from 1 to 5 while their indices run from 0 to 4, and the page being edited
    /// is compared with the index.
    /// </summary>
    private readonly MatchingDeckNumber[] _deckNumberList = [.. Enumerable.Range(1, DeckPages)
        .Select(page => new MatchingDeckNumber(page))];
    private readonly Label _dispWaitMatching = new() { Font = Fonts.Label };
    private readonly OvButton _cancelButton;
    private readonly MatchRoomNumber _matchRoomNumber = new();
    private readonly MatchingLeagueParent _matchingLeagueParent = new();
    private readonly MatchingRaidParent _matchingRaidParent = new();
    private readonly MapRoulette _mapRoulette = new();
    private readonly RoomMatchTimelineMapSelector _roomMap = new();
    private readonly RivalLeagueTimelineMapSelector _rivalMap = new();
    private readonly TimeLineManager _leagueMatchTimeLineManager;
    private readonly TimeLineManager _roomMatchTimeLineManager;
    private readonly TimeLineManager _rivalMatchTimeLineManager;
    /// <summary>
    /// Changes together with _currentTimelineMapSelector in MatchingInit. Both must belong to the
    /// same mode, since one moves the screen while the other shows its map.
    /// </summary>
    private TimeLineManager _currentTimeLineManager;
    private TimelineMapSelectorBase _currentTimelineMapSelector;

    public HomeMatcihngManager()
    {
        // Keeps the field filled until the first match; MatchingInit makes a new queue for each
        // match.
        _queue = new MatchingQueue(this, _battleType);
        // The caption is empty because InitMatch and CancelMatching set it to fit the moment.
        _cancelButton = new OvButton("", ButtonLook.Milk, CancelMatching)
        {
            Anchor = Anchor.LowerRight, X = -40, Y = 30, Width = 250, Height = 84, Se = OvButton.SeType.Cancel,
        };
        _root = new Panel
        {
            Stretch = 0, With = [new HitArea()],
            Children =
            [
                MakeHalf(MatchingTimelines.Left, Inks.Blue, isLeft: true), MakeHalf(MatchingTimelines.Right, Inks.Red, isLeft: false),
                _matchingLeagueParent, _matchingRaidParent, MakeAbove(), MakeBelow(),
            ],
        };
        SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_root] });
        // Only the league's set is given the roulette's random timeline and selector, as only a
        // league battle draws its map from several.
        _leagueMatchTimeLineManager = Place(MatchingTimelines.Make(_root, _mapRoulette.Random, _mapRoulette.Selector.SceneObject));
        _roomMatchTimeLineManager = Place(MatchingTimelines.Make(_root));
        _rivalMatchTimeLineManager = Place(MatchingTimelines.Make(_root));
        _currentTimeLineManager = _leagueMatchTimeLineManager;
        _currentTimelineMapSelector = _mapRoulette.Selector;
        _root.IsShown = false;
    }

    private static Panel MakeHalf(string name, Color color, bool isLeft)
    {
        var half = new Image(color)
        {
            Width = 1800, Height = 2400,
            Children =
            [
                new Image(Art.VersusStars) { Stretch = 0, Kind = ImageKind.Tiled },
                new Image(Inks.Ink)
                {
                    Anchor = isLeft ? Anchor.MiddleRight : Anchor.MiddleLeft,
                    X = isLeft ? 4 : -4, Width = 12, Height = 2400,
                },
                new Image(Inks.Paper) { Anchor = isLeft ? Anchor.MiddleRight : Anchor.MiddleLeft, Width = 7, Height = 2400 },
            ],
        };
        // The pivot is the middle of the inner edge: the right edge for the left half, the left
        // edge for the right one. Both turn around it by the same angle, so their inner edges stay
        // parallel.
        half.Rect.Pivot = new Vector2(isLeft ? 1 : 0, 0.5f);
        half.Transform.LocalRotation = Angles.FromEuler(new Vector3(0, 0, Slant));
        // The named panel has no size and isn't turned itself, so whatever moves it leaves the
        // slant of its child alone.
        return new Panel { Name = name, Width = 0, Height = 0, Children = [half] };
    }

    /// <summary>What goes on, and where it will take place.</summary>
    private Panel MakeAbove() => new()
    {
        Name = MatchingTimelines.Above, Anchor = Anchor.UpperCenter, Width = 520, Height = 270,
        Children =
        [
            new Row
            {
                Anchor = Anchor.UpperCenter, Y = -16, Height = 62, Gap = 8, Align = Align.Stretch,
                Children =
                [
                    new Row
                    {
                        Back = Art.Cloth, Padding = new Border(28, 8, 30, 10), Gap = 8, Align = Align.Center,
                        Children = [new Image(Art.IconClock) { Width = 36, Height = 36 }, _dispWaitMatching],
                    },
                    _matchRoomNumber,
                ],
            },
            new Panel
            {
                Anchor = Anchor.LowerCenter, Y = 4, Width = 520, Height = 180,
                Children = [.. new Element[] { _mapRoulette, _roomMap, _rivalMap }.Select(Lessen)],
            },
        ],
    };

    /// <summary>
    /// Shrinks the map in place and hands back the same element. The three maps can share one panel
    /// because ShowMaps shows at most one of them.
    /// </summary>
    private static Element Lessen(Element map)
    {
        map.Transform.LocalScale = new Vector3(0.88f);
        return map;
    }

    /// <summary>The deck that fights, and the way back.</summary>
    private Panel MakeBelow()
    {
        var below = new Panel
        {
            Name = MatchingTimelines.Below,
            Children =
            [
                new Row
                {
                    Anchor = Anchor.LowerLeft, X = 40, Y = 14, Height = 118, Back = Art.Wood,
                    Padding = new Border(18, 14, 18, 17), Gap = 4, Align = Align.Center,
                    Children = [.. _deckUnitFrameList.Append(_deckTower).Select(Shrink)],
                },
                new Row { Anchor = Anchor.LowerLeft, X = 62, Y = 116, Height = 28, Gap = 8, Children = _deckNumberList },
                _cancelButton,
            ],
        };
        // The anchors span the lower edge of the parent from corner to corner. With a SizeDelta of
        // 0 by 150 the panel is exactly as wide as the parent and 150 high, and the pivot at the
        // bottom lets it stand on that edge.
        below.Rect.AnchorMin = Vector2.Zero;
        below.Rect.AnchorMax = Vector2.UnitX;
        below.Rect.Pivot = new Vector2(0.5f, 0);
        below.Rect.SizeDelta = new Vector2(0, 150);
        below.Rect.AnchoredPosition = Vector2.Zero;
        return below;
    }

    /// <summary>Only the card itself: what is missing to its next level doesn't matter now.</summary>
    private static Crop Shrink(UnitFrame frame)
    {
        // The scale doesn't change the size that the row reckons with, so the crop states the
        // reduced one: a card 100 wide would take up 66. The frame hangs from the top, which
        // leaves what is below the card outside the crop.
        frame.Transform.LocalScale = new Vector3(CardSize);
        frame.Anchor = Anchor.UpperCenter;
        return new Crop { Width = CardUI.CardWidth * CardSize, Height = CardUI.CardHeight * CardSize, Children = [frame] };
    }

    /// <summary>
    /// Makes the timelines children of this object, so that they share its lifetime, and returns
    /// them to be assigned at once.
    /// </summary>
    private TimeLineManager Place(TimeLineManager set)
    {
        set.SceneObject.SetParent(SceneObject);
        return set;
    }
}
