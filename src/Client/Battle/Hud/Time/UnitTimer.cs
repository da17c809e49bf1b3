/*
 * Draws a clock that fills over a given time and then calls back. Play sets it up and enters
 * Start; UpdateBattle moves it on to Update once the entry clip is over, to End when the time is
 * up, and to None after the exit clip. OnUpdate only keeps place and clip speed current, so the
 * count itself depends on UpdateBattle. ResetBattleObject takes a shortcut through the same states
 * after a jump in the battle.
 */
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>A clock over a place on the field that runs full in battle time.</summary>
public sealed class UnitTimer : QelElement
{
    private const float Size = 0.8f;

    /// <summary>From the bodies of small units down to the ground before them, so that it hides nobody.</summary>
    private const float Rise = -50;

    private static readonly Color _own = Color.Rgb(0x5BB8FF);
    private static readonly Color _enemy = Color.Rgb(0xEA0E47);

    private readonly Image _main = new() { Width = 46, Height = 46 };
    private readonly Image _gauge = new(Art.MarkDisc) { Kind = ImageKind.Filled, Filling = Filling.Clock, Width = 28, Height = 28 };
    private readonly Image _needle = new(Inks.Ink) { Width = 14, Height = 3 };
    private readonly ClipPlayer _animation;

    private FieldPlace _place;
    private float _time;
    private float _maxTime;
    private Action? _callback;
    private State _state;

    public UnitTimer()
    {
        // Puts the turning point at the needle's left end, so that it sweeps like a hand instead
        // of spinning about its middle.
        _needle.Rect.Pivot = new Vector2(0, 0.5f);
        Children = [_main, _gauge, _needle];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Grow() with { Name = "Battle_Timer_In01" },
                Motions.Pulse(0.04f, 0.6f) with { Name = "Battle_Timer_Loop01" },
                Motions.Vanish() with { Name = "Battle_Timer_Out01" },
            ],
        });
        StarNameManager.Instance.GiveWayTo(_main);
    }

    public enum State
    {
        None,
        Start,
        Update,
        End,
    }

    /// <summary>It can be used anew.</summary>
    public bool IsEnd => _state == State.None;

    public void Play(Vector3 position, PlayerType playerType, float time, Action? callback)
    {
        var team = GameManager.GetTeamType(playerType);
        var isMine = team == GameManager.Instance.MyTeam;
        _place = new FieldPlace(position, FieldPlace.LayerOf(team)) { Rise = Rise };
        // The layer depends on the team, and a timer that is used again may have served the other
        // one, so its parent is set on each Play.
        SceneObject.SetParent(BattleUiManager.Instance.GetCanvasLayer(_place.Layer));
        Transform.LocalScale = new Vector3(Size);
        _main.Sprite = GetSprite(AtlasType.AtlasBattle01, isMine ? "Icon_ClockBase01_01" : "Icon_ClockBase01_02");
        _gauge.Color = isMine ? _own : _enemy;
        // Left over from the last use, so time, callback and state are all set anew.
        _time = 0;
        _maxTime = time;
        _callback = callback;
        _state = State.Start;
        Show(0);
        UpdatePosition();
        _animation.Play("Battle_Timer_In01");
    }

    public void UpdateBattle(float deltaTime)
    {
        // Time counts only in Update: while the entry clip runs, _time stays at 0.
        switch (_state)
        {
            case State.Start when !IsPlaying("Battle_Timer_In01"):
                _animation.Play("Battle_Timer_Loop01");
                _state = State.Update;
                break;
            case State.Update:
                Advance(deltaTime);
                break;
            case State.End when !IsPlaying("Battle_Timer_Out01"):
                _state = State.None;
                break;
        }
    }

    /// <summary>The battle has jumped: one that is over now is gone at once.</summary>
    public void ResetBattleObject(float dt)
    {
        // Set whatever the state was, so that the jump counts even if the entry clip was still
        // running.
        _state = State.Update;
        Advance(dt);
        // Skips the wait for the exit clip that UpdateBattle would make, so IsEnd holds at once.
        if (_state == State.End)
            _state = State.None;
    }

    public void UpdatePosition() => _place.Place(this);

    protected override void OnUpdate()
    {
        if (_state == State.None)
            return;

        UpdatePosition();
        _animation.SetSpeed(BattleLogicManager.Instance.TimeScale);
    }

    /// <summary>
    /// A clip that isn't found counts as not playing, so a state never waits for it.
    /// </summary>
    private bool IsPlaying(string clip) => _animation[clip] is { IsPlaying: true };

    private void Advance(float seconds)
    {
        _time += seconds;
        // A duration of 0 or less shows a full clock instead of dividing by it, and Min keeps an
        // overshoot at 1: 5.1 of 5 seconds is still full.
        Show(_maxTime > 0 ? MathF.Min(_time / _maxTime, 1) : 1);
        if (_time < _maxTime)
            return;

        _animation.Play("Battle_Timer_Out01");
        // Set before the callback, which therefore already finds the timer in End.
        _state = State.End;
        _callback?.Invoke();
    }

    private void Show(float part)
    {
        // Angles grow counterclockwise, so the needle runs clockwise from the top: 0 gives 450
        // degrees, which is straight up, 0.25 gives 360, to the right, and 0.5 gives 270, down.
        _needle.Transform.LocalEulerAngles = new Vector3(0, 0, (1 - part) * 360 + 90);
        _gauge.Filling = Filling.Clock with { Amount = part };
    }
}
