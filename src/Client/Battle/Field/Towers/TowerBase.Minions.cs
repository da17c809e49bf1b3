/*
 * Follows the countdown to a tower's next wave and shows it as a sign animation, a timer on the UI
 * and marks on the field. TakeMinions copies the interval and the elapsed time from the record,
 * and the state machine tests them: Wait goes to Notice 4 seconds before the wave, Notice to
 * Effect 1 second before it, and Effect back to Wait once the elapsed time has dropped. A stun in
 * Notice or Effect calls the display off. InitMinions has to come first, as it registers the
 * states and creates the timer, which stays null for the other team.
 */
namespace Qel.Client.App;

/// <summary>The waves of minions that come out of the tower: it warns, then marks the places where they will appear.</summary>
public partial class TowerBase
{
    private const string GroundMark = "be_MinionS_SumonSign_a";
    private const float MarkSeconds = 5;
    private const float NoticeSeconds = 4;
    private const float SallySeconds = 1;
    private const float TimerOffset = 72.5f;

    private readonly StateMachine<MinionOmenState> _omenState = new(MinionOmenState.Wait);
    private readonly List<EffectSpeedCtrl> _marks = [];
    /// <summary>
    /// Places of the coming wave; empty means that none are known yet, which is how
    /// SetMinionOmenGround tells a first call.
    /// </summary>
    private IReadOnlyList<Vector2> _minionPos = [];
    private MinionTimer? _minionTimer;
    private float _minionInterval;
    private float _minionCreateTimer;
    private float _timerSpeedRate = 1;
    private bool _timerPlay;

    private enum MinionOmenState
    {
        Wait,
        Notice,
        Effect,
    }

    /// <summary>A wave is due soon.</summary>
    public bool IsMinionNotice() => _minionInterval <= _minionCreateTimer + NoticeSeconds;

    /// <summary>A wave is about to come out.</summary>
    public bool IsMinionSally() => _minionInterval <= _minionCreateTimer + SallySeconds;

    /// <summary>
    /// Freeze is tested at the moment of the call, so a rate of 0 stays until the next call.
    /// </summary>
    public void SetTimerSpeedRate(float rate) => _timerSpeedRate = IsFreeze() ? 0 : rate;

    /// <summary>The first call for a wave counts.</summary>
    public void SetMinionOmenGround(IReadOnlyList<Vector2> places)
    {
        if (_minionPos.Count == 0)
            _minionPos = places;
    }

    private void InitMinions(in MinionBaseWork work)
    {
        (_minionInterval, _minionCreateTimer) = (work.towerParam.minionInterval, work.minionCreateTimer);
        _omenState.Register(MinionOmenState.Wait, update: WaitForWave);
        _omenState.Register(MinionOmenState.Notice, EnterNotice, UpdateNotice);
        _omenState.Register(MinionOmenState.Effect, EnterEffect, UpdateEffect, ExitEffect);
        if (Teamtype != GameManager.Instance.MyTeam || !BattleUiManager.Exists)
            return;

        var timer = BattleUiManager.Instance.CreateMinionTimer(GetUnitCenter());
        _minionTimer = timer.IsAlive() ? timer.Get<MinionTimer>() : null;
        if (_minionTimer.IsAlive())
            _minionTimer.Init();
    }

    private void TakeMinions(in MinionBaseWork work)
    {
        // Compare before the old time is overwritten: 10 then 10.1 means that the count runs, 15
        // then 0 that it began anew.
        _timerPlay = _minionCreateTimer < work.minionCreateTimer;
        (_minionInterval, _minionCreateTimer) = (work.towerParam.minionInterval, work.minionCreateTimer);
    }

    private void WaitForWave()
    {
        if (IsMinionNotice() && _timerPlay)
            _omenState.Next(MinionOmenState.Notice);
    }

    private void EnterNotice()
    {
        // Forget the last wave's places, or SetMinionOmenGround would refuse the new ones. To be
        // marked, places must come in after this and before EnterEffect.
        _minionPos = [];
        _parts.PlayBase(UnitAnimation.AnimationType.Sign);
        if (_minionTimer.IsAlive())
            _minionTimer.StartTimer(NoticeSeconds);
        SetTimerSpeed();
    }

    private void UpdateNotice()
    {
        SetTimerSpeed();
        // With an interval of 15 this holds from 14 on. It goes before the stun, so a tower
        // stunned at that moment passes through Effect and is called off there.
        if (IsMinionSally())
            _omenState.Next(MinionOmenState.Effect);
        else if (IsStun())
            CallOff();
    }

    private void EnterEffect()
    {
        _parts.PlayBase(UnitAnimation.AnimationType.Sally);
        _marks.Clear();
        if (!GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            return;

        foreach (var place in _minionPos)
            Mark(new Vector3(place.X, 0.1f, place.Y));
    }

    private void UpdateEffect()
    {
        SetTimerSpeed();
        // The count has begun anew: with interval 15 and time 0, 15 <= 1 is false. Marks already
        // shown run out their 5 seconds.
        if (!IsMinionSally())
        {
            _omenState.Next(MinionOmenState.Wait);
        }
        else if (IsStun())
        {
            foreach (var mark in _marks.Where(mark => mark.IsAlive()))
                mark.DestroyRequest();
            _marks.Clear();
            CallOff();
        }
    }

    private void ExitEffect()
    {
        if (_minionTimer.IsAlive())
            _minionTimer.EndTimer();
    }

    private void CallOff()
    {
        if (_minionTimer.IsAlive())
            _minionTimer.Disable();
        _omenState.Next(MinionOmenState.Wait);
    }

    private void Mark(Vector3 place)
    {
        var mark = AssetManager.Instance.Instantiate(BattleEffect.Path + GroundMark);
        if (!mark.IsAlive())
            return;

        mark.Transform.Position = place;
        // The mark keeps pace with the tower, and runs at 1 once the tower is gone.
        var speed = mark.Add(new EffectSpeedOutCtrl { GetTimeScaleFunc = () => this.IsAlive() ? _speedRate : 1 });
        speed.DestroyReservation(MarkSeconds);
        _marks.Add(speed);
    }

    private void SetTimerSpeed()
    {
        if (_minionTimer.IsAlive())
            _minionTimer.SetSpeed(_timerSpeedRate * BattleLogicManager.Instance.TimeScaleInternalStop);
    }

    private void PlaceTimer()
    {
        if (!_minionTimer.IsAlive() || !_minionTimer.SceneObject.IsActive)
            return;

        var place = BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(BattleUiManager.CanvasLayer.PlayerLayer2, GetScreenPosition3());
        _minionTimer.Transform.LocalPosition = new Vector3(place.X, place.Y + TimerOffset, 0);
    }
}
