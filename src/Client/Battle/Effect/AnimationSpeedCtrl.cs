namespace Qel.Client.App;

/// <summary>
/// Lets clips run in battle time. Their speed is written only when it changes, so that others may set speeds of their
/// own meanwhile.
/// </summary>
public class AnimationSpeedCtrl : QelBehaviour
{
    private List<ClipPlayer> _anims = [];
    private bool _destroyCheck;
    private bool _stop;

    /// <summary>Seconds of battle time until the object goes.</summary>
    protected float LifeTime { get; private set; }

    /// <summary>Seconds of battle time since the reservation.</summary>
    protected float Timer { get; private set; }

    /// <summary>Destroys the object after so many seconds of battle time.</summary>
    public void DestroyReservation(float t) => (LifeTime, Timer, _destroyCheck) = (t, 0, true);

    /// <summary>The battle has jumped by so many seconds.</summary>
    public void ResetBattleObject(float dt) => CountDown(dt);

    protected virtual float GetTimeScale() =>
        BattleLogicManager.Exists ? BattleLogicManager.Instance.TimeScale : 1;

    protected virtual bool IsPause() => BattleLogicManager.Exists && GameManager.Exists
        && (GameManager.Instance.Pause || BattleLogicManager.Instance.Pause || BattleLogicManager.Instance.InternalStop);

    protected override void OnStart() => _anims = SceneObject.GetAllBelow<ClipPlayer>();

    protected override void OnUpdate()
    {
        var (speed, isPaused) = (GetTimeScale(), IsPause());
        if (isPaused != _stop)
        {
            _stop = isPaused;
            SetSpeed(isPaused ? 0 : speed);
        }
        else if (!isPaused && BattleLogicManager.Exists && BattleLogicManager.Instance.SpeedChange)
        {
            SetSpeed(speed);
        }

        CountDown(speed * Time.Delta);
    }

    private void SetSpeed(float speed)
    {
        foreach (var player in _anims)
            player.SetSpeed(speed);
    }

    private void CountDown(float dt)
    {
        if (_stop || !_destroyCheck)
            return;

        Timer += dt;
        if (Timer >= LifeTime)
            SceneObject.Destroy();
    }
}
