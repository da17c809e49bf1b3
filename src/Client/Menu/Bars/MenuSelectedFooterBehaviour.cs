namespace Qel.Client.App;

/// <summary>
/// A page's place in the footer: its icon and name.
/// The icon of the page that shows is larger and stands out, and its name is written on paper.
/// </summary>
public sealed class MenuSelectedFooterBehaviour : QelElement
{
    private const string Icon = "Icon";
    private const string Batch = "Batch";
    private const string NameOn = "NameOn";
    private const string NameOff = "NameOff";
    private const float Rise = 30;
    private const float Larger = 1.5f;

    /// <summary>An icon of a page that can't be entered lies in the shadow of the cloth.</summary>
    private static readonly Color _asleep = new(0.62f, 0.56f, 0.8f, 0.6f);

    private static readonly AnimatorStates _states = new()
    {
        Start = "OffWait",
        ["Disabled"] = Stand(0, 1),
        ["DisabledToOff"] = new((pose, t) => Stand(pose, 0.3f * Ease.Hop(t), 1 - t), 0.3f),
        ["OffWait"] = Stand(0, 0),
        ["OffToOn"] = new((pose, t) => Stand(pose, Ease.Spring(t), 0), 0.22f),
        ["OnToOff"] = new((pose, t) => Stand(pose, 1 - Ease.Out(t), 0), 0.15f),
        Transitions = [Transition.After("DisabledToOff", "OffWait")],
    };

    private readonly Image _icon;
    private readonly Words[] _names;

    public MenuSelectedFooterBehaviour(Sprite icon, string name, Action onTouch)
    {
        Grow = 1;
        _icon = new Image(icon) { Name = Icon, Anchor = Anchor.UpperCenter, Y = -12, Width = 50, Height = 50 };
        _names = [Written(name, NameOff, Fonts.Tag), Written(name, NameOn, Fonts.Strong)];
        Animator = SceneObject.Add(new Animator { States = _states });
        BatchRoot = new Panel { Name = Batch, Anchor = Anchor.UpperCenter, Y = -10, Width = 58, Height = 50 };
        NullEvent = new Panel
        {
            // It takes the badge's place, as two berries would only say the same.
            Name = "null_Event", Anchor = Anchor.UpperCenter, X = 20, Y = 4, Width = 46, Height = 41,
            With = [new Animator { States = new() { Start = "loop01", ["loop01"] = Motions.Swing(9, 2.4f) } }],
            Children =
            [
                new Image(Art.Badge) { Stretch = 0 },
                new Label("!") { Stretch = new Border(0, 2, 0, 0), Font = Fonts.Label, Alignment = Anchor.MiddleCenter },
            ],
        };
        Children =
        [
            new OvButton(onTouch) { Stretch = 0, With = [new HitArea()] }, _icon, BatchRoot, NullEvent, .. _names,
        ];
        NullEvent.IsShown = false;
    }

    public Animator Animator { get; }

    /// <summary>Where news hang.</summary>
    public Element BatchRoot { get; }

    /// <summary>Something special waits on the page.</summary>
    public Element NullEvent { get; }

    public void SetPage(Sprite icon, string name)
    {
        _icon.Sprite = icon;
        Array.ForEach(_names, label => label.Text = name);
    }

    private static Words Written(string name, string part, Font font) => new(name)
    {
        Name = part, Anchor = Anchor.LowerCenter, Y = 5, Height = 32, Font = font, Fit = (15, font.Size),
        Alignment = Anchor.MiddleCenter, Width = 170,
    };

    private static Clip Stand(float on, float asleep) => new((pose, _) => Stand(pose, on, asleep));

    private static void Stand(Pose pose, float on, float asleep)
    {
        pose[Icon].Move(y: Rise * on);
        pose[Icon].Scale(1 + (Larger - 1) * on);
        pose[Batch].Move(10 * on, Rise * on);
        pose[Icon].Tint(Color.White.Mix(_asleep, asleep));
        pose[NameOff].Fade(1 - Math.Clamp(on * 2, 0, 1) - 0.45f * asleep);
        pose[NameOn].Fade(Math.Clamp(on * 2 - 1, 0, 1));
    }
}
