/*
 * Builds the strip along the upper edge of home: a left row with the player's plate and the VIP
 * button, and a right row with gold, crystals and the options. The constructor joins the fields
 * into one tree under a canvas and hands those that describe the player to the
 * UserDataViewController. Later ReloadData fills the labels and the gauge, while HideInfo and
 * ShowInfo move both rows through their animators. Thrown rewards use the same canvas and fly to
 * elements made here.
 */
namespace Qel.Client.App;

public sealed partial class HeaderManager
{
    /// <summary>What the header covers of a page, in units of its canvas.</summary>
    public const float Height = 92;

    /// <summary>Free at both ends.</summary>
    private const float Safe = 28;

    /// <summary>
    /// How far the rows slide. They end 12 + 76 = 88 below the edge and the title hangs 28 lower,
    /// at 116, so 130 takes everything out of sight.
    /// </summary>
    private const float Away = 130;

    /// <summary>
    /// Right of the passes there is room for one button.
    /// Told from the middle, as windows are: in wide ones it would cover their titles.
    /// </summary>
    private const float FreeSpot = -61;

    /// <summary>
    /// The names serve both as states and as the triggers that Slide sets. Each trigger only leads
    /// over from the other state, so showing a row that is already shown does not play the slide
    /// again.
    /// </summary>
    private static readonly AnimatorStates _slideStates = new()
    {
        Start = "Show",
        ["Show"] = Motions.SlideIn(y: Away),
        ["Hide"] = Motions.SlideOut(y: Away),
        Transitions = [Transition.On("Show", "Hide", "Show"), Transition.On("Hide", "Show", "Hide")],
    };

    private readonly PlainLabel _name = new()
    {
        Anchor = Anchor.UpperLeft, X = 86, Y = -7, Width = 196, Height = 34,
        Font = Fonts.Label, Fit = (15, 25), Alignment = Anchor.MiddleLeft,
    };

    private readonly Label _level = new()
    {
        Stretch = new Border(6, 10, 6, 4), Font = Fonts.Label, Fit = (15, 25), Alignment = Anchor.MiddleCenter,
    };
    private readonly Image _face = new() { Anchor = Anchor.MiddleLeft, X = 11, Y = 1, Width = 54, Height = 54 };
    private readonly Image _emblem = new()
    {
        Anchor = Anchor.MiddleRight, X = -14, Y = 1, Width = 54, Height = 54, PreserveAspect = true, Enabled = false,
    };
    private readonly Panel _title = new() { Anchor = Anchor.LowerRight, X = -10, Y = -28, Width = 178, Height = 38 };
    /// <summary>
    /// Also the target of thrown experience.
    /// </summary>
    private readonly QelUIGauge _userRankGauge = new(Art.GaugeSky) { Anchor = Anchor.LowerLeft, X = 84, Y = 12, Width = 200, Height = 24 };
    /// <summary>
    /// Aligned right, with the maximum aligned left beside it, so that the two read as one text.
    /// With a level from 100 to 300 and 150 experience they say 50/200, and the gauge goes to 0.25.
    /// </summary>
    private readonly CommonCountLabel _expLabel = new(Fonts.Tiny) { Alignment = Anchor.MiddleRight, Height = 24 };
    private readonly Label _expMaxLabel = new() { Font = Fonts.Tiny, Alignment = Anchor.MiddleLeft, Height = 24 };
    private readonly CommonCountLabel _goldLabel = new() { Alignment = Anchor.MiddleRight };
    private readonly CommonCountLabel _stoneLabel = new() { Alignment = Anchor.MiddleRight };
    /// <summary>
    /// Lies in the same place as the picture for VIPs; ReloadData shows one of the two and hides
    /// the other.
    /// </summary>
    private readonly Image _vipOffObject = new(Art.IconVipOff) { Stretch = 0 };
    private readonly Image _vipOnObject = new(Art.IconVip) { Stretch = 0 };
    private readonly OvButton _vipButton;
    private readonly Animator[] _fixedAnimator;
    private readonly Canvas _canvas;

    public HeaderManager()
    {
        // The controller writes into these very elements, so each must also be placed in the tree,
        // which MakePlayer does.
        _user = new UserDataViewController { Name = _name, Rank = _level, Icon = _face, LeagueRank = _emblem, AchieveRoot = _title };
        _userRankGauge.Add(new Row
        {
            Stretch = 0, Pack = Align.Center, Align = Align.Center, Children = [_expLabel, _expMaxLabel],
        });
        _vipButton = new OvButton(OnVipButton)
        {
            Width = 62, Height = 62, Se = OvButton.SeType.Tap, With = [new HitArea(), new Animator { States = ButtonStates.Usual }],
            Children = [_vipOffObject, _vipOnObject],
        };
        // Ways.To is read at the tap, not here, so the header can be built before it is set. While
        // it is null a tap does nothing.
        Option = new OvButton(Art.IconMenu, ButtonLook.RoundMilk, () => Ways.To?.ShowOptions());
        var left = new Row
        {
            Anchor = Anchor.UpperLeft, X = Safe, Y = -12, Height = 76, Gap = 16, Align = Align.Center,
            Children = [MakePlayer(), _vipButton],
        };
        var right = new Row
        {
            Anchor = Anchor.UpperRight, X = -Safe, Y = -12, Height = 76, Gap = 32, Align = Align.Center,
            Children = [MakeAmount(Art.IconCoin, _goldLabel, 232), MakeAmount(Art.IconCrystal, _stoneLabel, 200), Option],
        };
        // Each row gets an animator of its own and the canvas none, so rewards thrown onto the
        // canvas do not slide away with the rows.
        _fixedAnimator = [.. new[] { left, right }.Select(part => part.SceneObject.Add(new Animator { States = _slideStates }))];
        _canvas = SceneObject.Add(new Canvas
        {
            SortingOrder = FooterManager.Order, With = [new OvCanvasScaler()], Children = [left, right],
        });
    }

    /// <summary>Opens the options, whose news hang on it.</summary>
    public OvButton Option { get; }

    /// <summary>A cloth plate with everything that others see of the player too.</summary>
    private OvButton MakePlayer() => new OvButton(() => Ways.To?.ShowProfile())
    {
        Width = 418, Height = 76, With = [new HitArea(), new Animator { States = ButtonStates.Usual }],
        Children =
        [
            new Image(Art.Cloth) { Stretch = new Border(30, 3, 0, 5) },
            new Image(Inks.Sky) { Anchor = Anchor.MiddleLeft, X = 9, Width = 58, Height = 58 },
            _face,
            new Image(Art.FaceFrame) { Anchor = Anchor.MiddleLeft, Width = 76, Height = 76 },
            _name, _userRankGauge,
            new Image(Art.LevelStar) { Anchor = Anchor.MiddleRight, X = -72, Y = 2, Width = 58, Height = 58, Children = [_level] },
            _emblem, _title,
        ],
    };

    /// <summary>How much the player has of a currency, with the way to more of it.</summary>
    private Panel MakeAmount(Sprite icon, CommonCountLabel label, float width)
    {
        // Changes the label it is given, so each plate needs its own. The 54 on the right keeps
        // the number clear of the plus button, which reaches 52 - 10 = 42 into the plate.
        label.Stretch = new Border(34, 2, 54, 4);
        return new Panel
        {
            Width = width, Height = 60,
            Children =
            [
                new Image(Art.Amount) { Stretch = new Border(8, 10, 6, 10) },
                new Image(icon) { Anchor = Anchor.MiddleLeft, X = -10, Width = 54, Height = 54 },
                label,
                new OvButton(Art.IconPlus, ButtonLook.RoundLeaf, () => OnPushCharge(0))
                {
                    Anchor = Anchor.MiddleRight, X = 10, Width = 52, Height = 52,
                },
            ],
        };
    }
}
