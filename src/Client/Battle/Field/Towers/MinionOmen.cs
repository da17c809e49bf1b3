/*
 * Runs a small state machine for each wave: Wait, Notice, Effect and back to Wait. Take brings the
 * wave's interval and the time since the last one from each record, and Update then moves the
 * states on. Notice starts the timer and collects the places through SetPlaces; Effect marks them
 * on the ground. A stun calls the wave off in either state. The timer may be missing, so its uses
 * check that it is alive.
 */
namespace Qel.Client.App;

/// <summary>Announces the waves of minions that come out of a tower: it warns, then marks the places where they will appear.</summary>
internal sealed class MinionOmen
{
    private const string GroundMark = "be_MinionS_SumonSign_a";
    private const float MarkSeconds = 5;
    /// <summary>
    /// Counted back from the interval: with one of 20, the notice begins at 16 and the sally at 19.
    /// </summary>
    private const float NoticeSeconds = 4;
    private const float SallySeconds = 1;
    private const float TimerOffset = 72.5f;

    private readonly TowerBase _tower;
    private readonly TowerParts _parts;
    private readonly StateMachine<State> _state = new(State.Wait);
    private readonly List<EffectSpeedCtrl> _marks = [];
    private IReadOnlyList<Vector2> _places = [];
    private MinionTimer? _timer;
    private float _interval;
    private float _sinceLast;
    /// <summary>
    /// The latest record moved the time forward; it is false when the time stood still or started
    /// over.
    /// </summary>
    private bool _isCounting;

    public MinionOmen(TowerBase tower, TowerParts parts)
    {
        (_tower, _parts) = (tower, parts);
        _state.Register(State.Wait, update: WaitForWave);
        _state.Register(State.Notice, EnterNotice, UpdateNotice);
        // The exit runs for a finished wave and for one that is called off, so the timer ends
        // either way.
        _state.Register(State.Effect, EnterEffect, UpdateEffect, exit: () => _timer.IfAlive()?.EndTimer());
    }

    private enum State
    {
        Wait,
        Notice,
        Effect,
    }

    /// <summary>A wave is due soon.</summary>
    public bool IsNotice => _interval <= _sinceLast + NoticeSeconds;

    /// <summary>A wave is about to come out.</summary>
    public bool IsSally => _interval <= _sinceLast + SallySeconds;

    /// <summary>How fast the time to the next wave runs.</summary>
    public float TimerSpeedRate { get; set; } = 1;

    /// <summary>Only the own towers have a timer.</summary>
    public void CreateTimer()
    {
        // Other towers keep a null timer but still go through the states, with their animations
        // and marks.
        if (_tower.Teamtype != GameManager.Instance.MyTeam || !BattleUiManager.Exists)
            return;

        _timer = BattleUiManager.Instance.CreateMinionTimer(_tower.GetUnitCenter()).IfAlive()?.Get<MinionTimer>();
        _timer.IfAlive()?.Init();
    }

    /// <summary>Takes the record of a cycle.</summary>
    public void Take(in MinionBaseWork work)
    {
        // Must come before the next line, which overwrites the old time: 15 then 16 counts, 16
        // then 16 doesn't.
        _isCounting = _sinceLast < work.minionCreateTimer;
        (_interval, _sinceLast) = (work.towerParam.minionInterval, work.minionCreateTimer);
    }

    /// <summary>Where the minions will appear. The first call for a wave counts.</summary>
    public void SetPlaces(IReadOnlyList<Vector2> places)
    {
        if (_places.Count == 0)
            _places = places;
    }

    /// <summary>At the end of each step.</summary>
    public void Update() => _state.Update();

    public void SetSpeed(float speed) => _timer.IfAlive()?.SetSpeed(speed);

    /// <summary>Keeps the timer above the tower.</summary>
    public void PlaceTimer()
    {
        if (!_timer.IsAlive() || !_timer.SceneObject.IsActive)
            return;

        var place = BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(
            BattleUiManager.CanvasLayer.PlayerLayer2, _tower.GetScreenPosition3());
        _timer.Transform.LocalPosition = new Vector3(place.X, place.Y + TimerOffset, 0);
    }

    public void Destroy() => _timer.IfAlive()?.SceneObject.Destroy();

    private void WaitForWave()
    {
        // The count must also be moving, so a tower whose time stands still inside the notice
        // span, as it may after a stun, isn't announced again.
        if (IsNotice && _isCounting)
            _state.Next(State.Notice);
    }

    private void EnterNotice()
    {
        // Drops the last wave's places, as SetPlaces takes new ones only into an empty list.
        // Places given before this point are lost.
        _places = [];
        _parts.PlayBase(UnitAnimation.AnimationType.Sign);
        _timer.IfAlive()?.StartTimer(NoticeSeconds);
        SetTimerSpeed();
    }

    private void UpdateNotice()
    {
        // Set at each step, because both the tower's rate and the battle's time scale can change
        // while the timer runs.
        SetTimerSpeed();
        // The sally is tested before the stun; if both hold, Effect is entered and its own update
        // calls the wave off.
        if (IsSally)
            _state.Next(State.Effect);
        else if (_tower.IsStun())
            CallOff();
    }

    private void EnterEffect()
    {
        _parts.PlayBase(UnitAnimation.AnimationType.Sally);
        _marks.Clear();
        // On weaker devices the tower still plays its sally, but the ground gets no marks.
        if (!GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            return;

        // The places are flat, so their Y becomes the depth: (3, -5) is marked at (3, 0.1, -5),
        // just above the ground.
        foreach (var place in _places)
            Mark(new Vector3(place.X, 0.1f, place.Y));
    }

    private void UpdateEffect()
    {
        SetTimerSpeed();
        // The wave is out once the time starts over: with an interval of 20, a fall from 19.9 to 0
        // ends the sally.
        if (!IsSally)
        {
            _state.Next(State.Wait);
        }
        else if (_tower.IsStun())
        {
            // Marks also expire by themselves after MarkSeconds, so the list can hold some that
            // are gone.
            foreach (var mark in _marks.Where(mark => mark.IsAlive()))
                mark.DestroyRequest();
            _marks.Clear();
            CallOff();
        }
    }

    private void CallOff()
    {
        _timer.IfAlive()?.Disable();
        _state.Next(State.Wait);
    }

    private void Mark(Vector3 place)
    {
        var mark = AssetManager.Instance.Instantiate(BattleEffect.Path + GroundMark);
        if (!mark.IsAlive())
            return;

        mark.Transform.Position = place;
        // Asks for the speed while the mark lives, so it follows the tower; once the tower is
        // gone, the mark runs on at normal speed.
        var speed = mark.Add(new EffectSpeedOutCtrl { GetTimeScaleFunc = () => _tower.IsAlive() ? _tower.SpeedRate : 1 });
        speed.DestroyReservation(MarkSeconds);
        _marks.Add(speed);
    }

    private void SetTimerSpeed() => SetSpeed(TimerSpeedRate * BattleLogicManager.Instance.TimeScaleInternalStop);
}
