namespace Qel.Client.App;

/// <summary>
/// A button has a look and shows a text, an icon, both, or contents of its own. Its size is that of what it shows
/// unless it is set; 52, 64 and 84 are the usual heights. Without a look it is an invisible place to press.
/// </summary>
public partial class OvButton
{
    private const float UsualHeight = 64;

    /// <summary>Between the frame and what the button shows.</summary>
    private const float Side = 16;

    /// <summary>How far a pressed button goes down.</summary>
    private const float Way = 4;

    private readonly Row _face = new() { Gap = 8, Pack = Align.Center, Align = Align.Center };
    private readonly Image _icon = new() { PreserveAspect = true };

    /// <summary>An invisible place to press.</summary>
    public OvButton()
    {
    }

    public OvButton(Action onClick) : base(onClick)
    {
    }

    public OvButton(ButtonLook look, Action? onClick = null)
    {
        (Look, Se, OnClick) = (look, SeType.Tap, onClick);
        SceneObject.Add(Clay);
        SceneObject.Add(new Animator { States = ButtonStates.Usual });
        _face.Padding = look.IsRound ? new Border(0, 6, 0, 0) : new Border(Side, 11, Side, 5);
        Layout = _face;
        Height = UsualHeight;
        if (look.IsRound)
            Width = UsualHeight;
        StateChanged += Show;
    }

    public OvButton(string text, ButtonLook look, Action? onClick = null) : this(look, onClick) => Text = text;

    public OvButton(Sprite icon, ButtonLook look, Action? onClick = null) : this(look, onClick) => Icon = icon;

    public ButtonLook? Look
    {
        get;
        set
        {
            field = value;
            Show(State);
        }
    }

    public string Text
    {
        get => Label.Text;
        set
        {
            Label.Text = value;
            Add(Label);
        }
    }

    /// <summary>Only buttons with a text show it.</summary>
    public Label Label { get; } = new() { Alignment = Anchor.MiddleCenter };

    /// <summary>The button's body.</summary>
    public Image Clay { get; } = new() { IsTarget = true };

    /// <summary>Stands before the text.</summary>
    public Sprite? Icon
    {
        get => _icon.Sprite;
        set
        {
            _icon.Sprite = value;
            Add(_icon);
            _icon.SceneObject.SetAsFirstSibling();
        }
    }

    /// <summary>What it shows in place of text and icon.</summary>
    public Element Contents { init => Add(value); }

    /// <summary>The animation of its states.</summary>
    public ButtonStates States { init => SceneObject.Get<Animator>()!.States = value; } // one with a look has an animator

    /// <summary>Shows something more beside the text.</summary>
    public void Add(Element part) => _face.Add(part);

    /// <summary>What the pointer is over, or what the keys have chosen, comes a little nearer, but stays off the frame.</summary>
    private float Nearer => 1 + MathF.Min(0.07f, Side / Width);

    protected override void OnCreated() => FitContents();

    protected override void OnRectChanged() => FitContents();

    /// <summary>Texts and icons grow with the button.</summary>
    private void FitContents()
    {
        Label.Fit = (15, MathF.Round(Height * 0.4f));
        _icon.Width = _icon.Height = MathF.Round(Height * (Look is { IsRound: true } ? 0.7f : 0.56f));
    }

    private void Show(ControlState state)
    {
        if (Look is not { } look)
            return;

        Clay.Sprite = look.Of(state);
        Clay.Kind = look.IsRound ? ImageKind.Simple : ImageKind.Sliced;
        Label.Font = look.Font;
        _face.Y = state == ControlState.Pressed ? -Way : 0;
        _face.Transform.LocalScale = new(state == ControlState.Hovered ? Nearer : 1);
        _face.Alpha = state == ControlState.Disabled ? 0.8f : 1;
    }
}
