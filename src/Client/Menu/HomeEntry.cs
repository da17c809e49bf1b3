namespace Qel.Client.App;

/// <summary>A way from a page of home to something else: a round button over its name. All of them have one size.</summary>
public class HomeEntry : QelElement
{
    private const float Wide = 106;
    private const float Round = 74;

    private readonly OvButton _button;
    private readonly Image _lock = new(Art.IconLock)
    {
        Anchor = Anchor.UpperRight, X = -8, Y = -34, Width = 36, Height = 36, IsShown = false,
    };
    private readonly Label _name = new()
    {
        Font = Fonts.Tag, Fit = (15, Fonts.Tag.Size), Width = Wide, Height = 26, Alignment = Anchor.MiddleCenter,
        Anchor = Anchor.LowerCenter, Y = -26, IsOutsideLayout = true, IsTarget = true,
    };
    private bool _invites;
    private bool _isLocked;

    public HomeEntry(Action open)
    {
        _button = new OvButton(ButtonLook.RoundSky, open) { Width = Round, Height = Round };
        _button.Add(Picture);
        _button.Add(_name); // a press on it is one on the button
        Layout = new Column { Width = Wide, Height = 102, Align = Align.Center, Children = [_button] };
        Add(_lock);
        Add(Badge);
    }

    public CommonBatch Badge { get; } = new() { X = -6, Y = -4 };

    /// <summary>Covers the whole button, in place of an icon.</summary>
    public Image Picture { get; } = new() { Stretch = 0, IsOutsideLayout = true, Enabled = false };

    public Sprite? Icon { set => _button.Icon = value; }

    public string Text { set => _name.Text = value; }

    /// <summary>There is something to be had.</summary>
    public bool Invites
    {
        set
        {
            _invites = value;
            ShowLook();
        }
    }

    /// <summary>It can't be entered yet. Whoever presses it should hear why.</summary>
    public bool IsLocked
    {
        set
        {
            _isLocked = _lock.IsShown = value;
            _name.Alpha = value ? 0.6f : 1;
            ShowLook();
        }
    }

    private void ShowLook() => _button.Look = _isLocked ? ButtonLook.RoundStone : _invites ? ButtonLook.RoundGold : ButtonLook.RoundSky;
}
