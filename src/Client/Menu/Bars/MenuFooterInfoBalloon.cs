namespace Qel.Client.App;

/// <summary>A speech balloon that points down at a button. A tap closes it.</summary>
public sealed class MenuFooterInfoBalloon : QelElement
{
    private const float Tall = 40;
    private const float Ends = 36;
    private const float Narrowest = 96;
    private const float Widest = 360;
    private const float Safe = 12;

    /// <summary>What it leaves free of its own button's place, so that the next balloon has room.</summary>
    private const float Apart = 20;

    private static readonly BalloonStates _states = new()
    {
        In = Motions.Grow(),
        Loop = Motions.Invite(6, 3),
        Out = Motions.Vanish(0.14f),
        End = Motions.Hidden,
        Transitions = [Transition.After("in01", "loop01"), Transition.After("out01", "End")],
    };

    private readonly Animator _animator = new() { States = _states };
    private readonly Label _text = new()
    {
        Alignment = Anchor.MiddleCenter, Stretch = new Border(16, 4, 16, 4),
    };

    private readonly OvButton _button = new() { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] };
    private readonly Image _body;
    private Action? _clicked;
    private Action<bool>? _balloonEvent;
    private bool _isOpen;
    private bool _isHide;

    /// <summary>Its place is that of the tail's tip.</summary>
    /// <param name="size">Of its letters.</param>
    public MenuFooterInfoBalloon(float size = 23)
    {
        (_text.Font, _text.Fit) = (Fonts.Strong with { Size = size }, (15, size));
        (Width, Height) = (0, 0);
        With = [_animator];
        _body = Add(new Image(Art.Balloon)
        {
            Height = Tall, Y = Tall / 2 + 14, IsTarget = true, Children = [_text, _button],
        });
        Add(new Image(Art.BalloonTail) { Width = 26, Height = 18, Y = 9 });
        _button.Clicked += OnClick;
        IsShown = false;
    }

    /// <summary>-1 or 1 where only the space to the left or right is free.</summary>
    public int FreeSide { get; init; }

    public void Open(string value)
    {
        if (_isOpen)
            return;

        _isOpen = true;
        Write(value);
        if (!_isHide)
            Appear();
    }

    public void Close()
    {
        if (!_isOpen)
            return;

        _isOpen = false;
        Vanish();
        _clicked = null;
        _balloonEvent?.Invoke(false);
    }

    /// <summary>Something covers the place; the balloon stays open.</summary>
    public void Hide()
    {
        _isHide = true;
        Vanish();
    }

    public void Show()
    {
        _isHide = false;
        if (_isOpen)
            Appear();
    }

    public void SetText(string value)
    {
        if (_isOpen)
            Write(value);
    }

    /// <summary>Runs on a tap, until the balloon closes.</summary>
    public void AddClickLister(Action action) => _clicked += action;

    /// <summary>Hears true of each tap and false whenever the balloon closes; once, however often it was added.</summary>
    public void AddClickListener(Action<bool> action) => _balloonEvent = _balloonEvent - action + action;

    protected override void OnUpdate()
    {
        if (_animator.State == "End")
            IsShown = false;
        StayOnScreen();
    }

    private void Appear()
    {
        IsShown = true;
        _animator.Play("in01", 0);
    }

    private void Vanish()
    {
        if (IsShown)
            _animator.Play("out01");
    }

    private void Write(string value)
    {
        _text.Text = value;
        _body.Width = Math.Clamp(_text.PreferredWidth + Ends, Narrowest, Widest);
    }

    /// <summary>Near an edge or a neighbour the balloon gives way and only its tail stays.</summary>
    private void StayOnScreen()
    {
        if (SceneObject.GetAbove<Canvas>() is not { } canvas)
            return;

        var (place, room) = (canvas.Rect.ToLocal(Transform.Position).X, canvas.Width / 2 - Safe - _body.Width / 2);
        var aside = Transform.Parent is Rect above
            ? FreeSide * Math.Max(0, (_body.Width - above.Size.X) / 2 + Apart - FreeSide * Transform.LocalPosition.X)
            : 0;
        _body.X = Math.Clamp(place + aside, -room, room) - place;
    }

    private void OnClick()
    {
        if (!_isOpen)
            return;

        var clicked = _clicked;
        _balloonEvent?.Invoke(true);
        Close();
        clicked?.Invoke();
    }

    private sealed record BalloonStates : PartStates
    {
        public required Clip End { init => this["End"] = value; }
    }
}
