namespace Qel.Client.App;

public sealed partial class FooterManager
{
    /// <summary>What the footer covers of a page, in units of its canvas.</summary>
    public const float Height = 92;

    /// <summary>Above the pages.</summary>
    internal const int Order = 300;

    /// <summary>How far the sheet of the current page stands up out of the cloth.</summary>
    private const float Rise = 20;

    /// <summary>Balloons stand above the icons, in the strip that the league's page leaves free.</summary>
    private const float BalloonTip = 83;

    /// <summary>Berries hang on the right of the icons.</summary>
    private const float BesideBerry = -14;

    /// <summary>Free at both ends.</summary>
    private const float Safe = 28;

    private static readonly (Sprite Icon, string Name)[] _pages =
    [
        (Art.IconShop, "ショップ"), (Art.IconDeck, "デッキ"), (Art.IconLeague, "リーグ"),
        (Art.IconRival, "ライバル"), (Art.IconTeam, "チーム"), (Art.IconChat, "チャット"),
    ];

    private static readonly AnimatorStates _pointerStates = new()
    {
        Start = "Home_Pointer_loop",
        ["Home_Pointer_in01"] = new((pose, t) => pose.Scale(1 + 0.05f * t, 1 - 0.14f * t), 0.06f),
        ["Home_Pointer_loop"] = Motions.Still,
        ["Home_Pointer_out01"] = new((pose, t) => pose.Scale(1, float.Lerp(0.86f, 1, Ease.Spring(t))), 0.24f),
        Transitions = [Transition.After("Home_Pointer_out01", "Home_Pointer_loop")],
    };

    private readonly MenuSelectedFooterBehaviour[] _menuObject;
    private readonly CommonBatch[] _batchList;
    private readonly MenuFooterInfoBalloon[] _balloons;

    /// <summary>Speaks over the page that rivals and tri-arena share.</summary>
    public TriArenaFooter TriArenaFooter { get; } = new() { Anchor = Anchor.UpperCenter, Y = 2 };

    /// <param name="option">The button of the options, which stands elsewhere and has its news from here.</param>
    public FooterManager(Element option)
    {
        _menuObject = [.. _pages.Select((page, index) => new MenuSelectedFooterBehaviour(page.Icon, page.Name, () => OnTouchIcon(index)))];
        // Those on the left grow away from each other, those on the right away from the chests.
        _balloons = [.. _pages.Select((_, index) => new MenuFooterInfoBalloon(size: 18)
        {
            X = BesideBerry, FreeSide = index == (int)MenuType.Shop ? -1 : 1,
        })];
        _menuObject[(int)MenuType.Rival].Add(TriArenaFooter);
        _batchList =
        [
            .. _menuObject.Select((menu, index) => menu.BatchRoot.Add(index == (int)MenuType.Shop
                ? new CommonBatch { Sprites = CommonBatch.News }
                : new CommonBatch())),
            option.Add(new CommonBatch { Y = 2 }),
        ];
        var balloons = new Row
        {
            Padding = new Border(Safe, 0), Children = [.. _balloons.Select(balloon => new Panel { Grow = 1, Children = [balloon] })],
        };
        var motion = new Animator { States = _pointerStates };
        var sheet = new Image(Art.FooterSheet)
        {
            Anchor = Anchor.LowerLeft, Y = -12, Width = 196, Height = Height + Rise, IsOutsideLayout = true, With = [motion],
        };
        sheet.Rect.Pivot = new Vector2(0.5f, 0);
        SceneObject.Add(new Canvas
        {
            SortingOrder = Order, With = [new OvCanvasScaler()],
            Children =
            [
                Lie(new Image(Art.FooterCloth) { IsTarget = true }, -8, Height),
                Lie(new Image(Art.FooterSeam) { Kind = ImageKind.Tiled }, Height - 32, 6),
                Lie(balloons, BalloonTip, 0),
                Lie(new Row { Padding = new Border(Safe, 0), Children = [sheet, .. _menuObject] }, 0, Height),
            ],
        });
        FooterAnimator = SceneObject.Add(new MenuFooterPointerAnimationManager
        {
            FooterAnimators = [.. _menuObject.Select(menu => menu.Animator)], Pointer = sheet, PointerAnimator = motion,
        });
    }

    /// <summary>Along the lower edge of the screen.</summary>
    private static Element Lie(Element part, float y, float height)
    {
        part.Rect.AnchorMin = Vector2.Zero;
        part.Rect.AnchorMax = Vector2.UnitX;
        part.Rect.Pivot = new Vector2(0.5f, 0);
        part.Rect.SizeDelta = new Vector2(0, height);
        part.Rect.AnchoredPosition = new Vector2(0, y);
        return part;
    }

    /// <summary>A number where it tells something.</summary>
    private static CommonBatch.Notation NotationOf(MenuType menuType) =>
        menuType is MenuType.Deck or MenuType.Chat or MenuType.Option ? CommonBatch.Notation.Number : CommonBatch.Notation.Exclamation;
}
