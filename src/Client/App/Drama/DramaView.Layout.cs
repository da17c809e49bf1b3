/*
 * Builds what a story is shown with: a cover that takes taps, a large figure, a small face, and a
 * balloon for each kind in two sizes. The constructor makes all of it once and hidden, and the
 * other half of the class picks a balloon, fills in its text and plays states by name. Those names
 * are a contract between both halves, since the coroutines there wait until an animator reaches a
 * certain state. Speech holds the parts of one balloon that change while a sentence is told.
 */
using static Qel.Client.App.DramaCommand;

namespace Qel.Client.App;

public sealed partial class DramaView
{
    private const int Order = 1650;

    /// <summary>Left of the middle, as most buttons that the guide speaks of are on the right.</summary>
    private const float SmallX = -40;

    /// <summary>
    /// InChara waits for "loop01" and OutChara for "wait01". The two transitions lead there once a
    /// slide is over; without them a story would stand still at that step.
    /// </summary>
    private static readonly AnimatorStates _wholeStates = new()
    {
        Start = "wait01",
        ["wait01"] = Motions.Hidden,
        ["in01"] = Motions.SlideIn(x: -420, seconds: 0.35f),
        ["loop01"] = Motions.Still,
        ["out01"] = Motions.SlideOut(x: -520, seconds: 0.25f),
        Transitions = [Transition.After("in01", "loop01"), Transition.After("out01", "wait01")],
    };

    /// <summary>
    /// Variant chooses the first half of these names. No transitions are needed, as nobody waits
    /// for the small figure.
    /// </summary>
    private static readonly AnimatorStates _smallStates = new()
    {
        Start = "wait01",
        ["wait01"] = Motions.Hidden,
        ["Normal_in01"] = Motions.Grow(),
        ["NoShadow_in01"] = Motions.Grow(),
        ["Normal_out01"] = Motions.Vanish(),
        ["NoShadow_out01"] = Motions.Vanish(),
    };

    /// <summary>
    /// MotionOf builds these names from the name of the balloon's kind, so a new kind needs both an
    /// "_in01" and an "_out01" state here. OutBaloon waits for "wait01", which is why each kind
    /// gets a transition back to it: "Shout_out01" ends in "wait01", for example.
    /// </summary>
    private static readonly AnimatorStates _balloonStates = new()
    {
        Start = "wait01",
        ["wait01"] = Motions.Hidden,
        ["Normal_in01"] = Motions.Pop(),
        ["Shout_in01"] = Motions.Together(Motions.Grow(0.2f), Motions.Shake(14, 0.4f)),
        ["Think_in01"] = Motions.FadeIn(0.3f),
        ["Normal_out01"] = Motions.Shrink(),
        ["Shout_out01"] = Motions.Shrink(),
        ["Think_out01"] = Motions.FadeOut(0.15f),
        Transitions = [.. Enum.GetNames<BalloonType>().Select(kind => Transition.After(kind + "_out01", "wait01"))],
    };

    private readonly Panel _cover;
    private readonly Image _background = new(Inks.Night with { A = 0.45f }) { Stretch = 0, IsShown = false };
    private readonly Image _wholeImage = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
    private readonly Image _faceImage = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
    private readonly Animator _charaWhole = new() { States = _wholeStates };
    private readonly Animator _charaSmall = new() { States = _smallStates };
    private readonly Panel _smallRoot;
    /// <summary>
    /// Keyed by kind and size, so that SetBaloon only has to look one up.
    /// </summary>
    private readonly Dictionary<(BalloonType Kind, bool IsSmall), Speech> _speeches;

    public DramaView()
    {
        SortingOrder = Order;
        Mode = CanvasMode.Camera;
        With = [new OvCanvasScaler()];
        _speeches = Enum.GetValues<BalloonType>().SelectMany(kind => new[] { (Kind: kind, IsSmall: false), (Kind: kind, IsSmall: true) })
            .ToDictionary(kind => kind, kind => new Speech(kind.Kind, kind.IsSmall));
        // The large balloon of the kind with value 0. TextLength and Reveal use the current
        // balloon without a check, so there must be one before the first sentence.
        _speech = _speeches[default];
        // A tap anywhere on it asks for the next message. OnUpdate hides it when touches are to
        // reach the screens below.
        _cover = new Panel { Stretch = 0, Children = [new HitArea { Stretch = 0, With = [new QelButton(OnNextMessage)] }] };
        // The 370 are half the small balloon's width, half the picture's and a gap: 280 + 75 + 15.
        // It must change along with either width. SetBaloon sets the height for each small
        // sentence.
        _smallRoot = new Panel { X = SmallX - 370, Width = 150, Height = 150, With = [_charaSmall], Children = [_faceImage] };
        Children =
        [
            _background, _cover,
            new Panel
            {
                Anchor = Anchor.LowerLeft, X = 30, Y = -20, Width = 520, Height = 640,
                With = [_charaWhole], Children = [_wholeImage],
            },
            _smallRoot, .. _speeches.Values.Select(speech => speech.Root),
        ];
    }

    /// <summary>A balloon: large ones stand at the bottom beside the whole figure, small ones beside its face.</summary>
    private sealed record Speech
    {
        public Speech(BalloonType kind, bool isSmall)
        {
            var margin = isSmall ? new Border(30, 14, 34, 14) : new Border(48, 28, 60, 28);
            var font = isSmall ? Fonts.Body : Fonts.Lead;
            // The size may go down to 17 or 20, so that a long sentence still finds room within
            // the margins.
            Text = new Label
            {
                Stretch = margin, Alignment = Anchor.MiddleLeft, Wraps = true,
                Font = font, Fit = (isSmall ? 17 : 20, font.Size),
            };
            Next = new Image(Art.IconNext)
            {
                Anchor = Anchor.LowerRight, Width = 50, Height = 50, Color = Inks.Gold, IsShown = false,
                X = kind == BalloonType.Shout ? -62 : -14, Y = kind == BalloonType.Shout ? 30 : 8,
                With = [new Animator { States = new AnimatorStates { Start = "in01", ["in01"] = Motions.Float(7, 0.8f) } }],
            };
            // Animator is ready here, because property initializers run before the constructor's
            // body.
            Root = new Panel
            {
                Width = isSmall ? 560 : 700, Height = isSmall ? 120 : 190, IsShown = false, With = [Animator],
                Children = [new Image(PaperOf(kind)) { Stretch = 0 }, .. TailOf(kind, isSmall), Text, Next],
            };
            // Small balloons get no Y here, as SetBaloon moves them together with the face to the
            // top, middle or bottom. Large ones stay where this puts them.
            if (isSmall)
                Root.X = SmallX;
            else
                (Root.Anchor, Root.X, Root.Y) = (Anchor.LowerRight, -50, 56);
        }

        public Panel Root { get; }

        public Animator Animator { get; } = new() { States = _balloonStates };

        public Label Text { get; }

        /// <summary>The sentence is over, and a tap goes on.</summary>
        public Image Next { get; }

        private static Sprite PaperOf(BalloonType kind) => kind == BalloonType.Shout ? Art.BalloonShout : Art.Balloon;

        /// <summary>Points at who speaks; thoughts rise in bubbles.</summary>
        private static IEnumerable<Image> TailOf(BalloonType kind, bool isSmall)
        {
            // A shout takes neither branch and so has no tail. For a large thought the bubbles
            // stand at heights 20 and 4, the smaller one further out; for a small one at 0 and
            // -16.
            var height = isSmall ? 0 : 20;
            if (kind == BalloonType.Normal)
            {
                yield return new Image(Art.BalloonTail)
                {
                    Anchor = Anchor.MiddleLeft, X = -17, Y = height, Width = 34, Height = 26,
                    Transform = { LocalEulerAngles = new(0, 0, -90) },
                };
            }
            else if (kind == BalloonType.Think)
            {
                yield return new Image(Art.Balloon) { Anchor = Anchor.MiddleLeft, X = -24, Y = height, Width = 26, Height = 26 };
                yield return new Image(Art.Balloon) { Anchor = Anchor.MiddleLeft, X = -44, Y = height - 16, Width = 15, Height = 15 };
            }
        }
    }
}
