/*
 * Runs two countdowns for the stamp button: the rest after a stamp, and the time left after the
 * battle. SetCoolTime and SetEnableTime start them, and OnUpdate takes the frame's time off both,
 * fills the ring and plays the next clip. Clips wait in a queue, so one ends before another
 * begins. When the second countdown runs out, it ends the rest too, drops the waiting clips and
 * hides the button.
 */
namespace Qel.Client.App;

/// <summary>Opens the stamps. It rests after each of them, and after the battle it goes by itself.</summary>
public sealed class ChatButton : QelElement
{
    private const string Wait = "Battle_BtnSet01_Wait01";
    private const string Off = "Battle_BtnSet01_Off01";
    private const string On = "Battle_BtnSet01_On01";

    private readonly OvButton _button = new(Art.IconSmile, ButtonLook.RoundGold);
    private readonly Image _timer = new(Art.TimerRing)
    {
        Kind = ImageKind.Filled, Filling = Filling.Clock with { Amount = 0 }, Width = 84, Height = 84,
    };

    private readonly ClipPlayer _animation;
    private readonly Queue<string> _requestAnimationNameList = [];
    private float _enableTime;
    private float _coolTime;
    /// <summary>
    /// Starts at 1 because the ring's amount is divided by it before any stamp has been sent.
    /// </summary>
    private float _maxCoolTime = 1;
    private Action? _setEnableTimeCallback;

    public ChatButton()
    {
        (Width, Height) = (64, 64);
        Children = [_button, _timer];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Still with { Name = Wait },
                Motions.Scale(1, 0.85f, 0.15f) with { Name = Off },
                Motions.Pop().Then(Motions.Hop()) with { Name = On },
            ],
        });
    }

    public void AddListener(Action callback) => _button.Clicked += callback;

    /// <summary>Lets it rest for so many seconds.</summary>
    public void SetCoolTime(float value)
    {
        _coolTime = _maxCoolTime = value;
        _button.SetEnable(false);
        _requestAnimationNameList.Enqueue(Off);
    }

    /// <summary>Lets it go after so many seconds.</summary>
    public void SetEnableTime(float value, Action callback) => (_enableTime, _setEnableTimeCallback) = (value, callback);

    /// <summary>The battle has jumped by so many seconds.</summary>
    public void ResetBattleObject(float dt) => UpdateEnableTime(dt);

    protected override void OnStart() => _requestAnimationNameList.Enqueue(Wait);

    protected override void OnUpdate()
    {
        UpdateEnableTime(Time.Delta);
        // The disabled button is itself the sign that a rest is running.
        if (!_button.IsEnable)
            Rest(Time.Delta);
        // After a rest of 5 seconds has begun, 2 seconds left fill 0.4 of the ring.
        _timer.Filling = _timer.Filling with { Amount = _coolTime / _maxCoolTime };
        if (!_animation.IsPlaying && _requestAnimationNameList.TryDequeue(out var next))
            _animation.Play(next);
    }

    private void Rest(float seconds)
    {
        _coolTime -= seconds;
        if (_coolTime >= 0)
            return;

        _coolTime = 0;
        _button.SetEnable(true);
        // Wait follows On, so the button settles into its idle clip once it has popped up.
        _requestAnimationNameList.Enqueue(On);
        _requestAnimationNameList.Enqueue(Wait);
    }

    private void UpdateEnableTime(float dt)
    {
        // Zero stands for no countdown, which keeps the callback from running again after the end.
        // Jumps of the battle come through here as well, but leave the rest after a stamp
        // untouched.
        if (_enableTime <= 0)
            return;

        _enableTime -= dt;
        if (_enableTime >= 0)
            return;

        _enableTime = _coolTime = 0;
        _button.SetEnable(true);
        _requestAnimationNameList.Clear();
        _requestAnimationNameList.Enqueue(Wait);
        // The owner's callback runs before the button hides itself, so it can still close what
        // belongs to the stamps.
        _setEnableTimeCallback?.Invoke();
        IsShown = false;
    }
}
