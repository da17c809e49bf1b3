namespace Qel.Client.App;

/// <summary>
/// Lets an effect run in battle time: it follows the playback speed, stands still during a pause, and leaves when the
/// time that is reserved for it has passed.
/// </summary>
public class EffectSpeedCtrl : QelBehaviour
{
    private List<Emitter> _particles = [];
    private List<ClipPlayer> _anims = [];
    private List<UVAnimation3> _uvanims = [];
    private Action? _callback;
    private bool _destroyCheck;
    private bool _pool;
    private float _lifeTime;

    /// <summary>The speed of the last update.</summary>
    protected float Speed { get; private set; } = 1;

    /// <summary>Removes the object after so many seconds of battle time, back into its pool or for good.</summary>
    public void DestroyReservation(float t, bool pool = false, Action? callback = null) =>
        (_lifeTime, _destroyCheck, _pool, _callback) = (t, true, pool, callback);

    public void DisableDestroyCheck() => _destroyCheck = false;

    /// <summary>Removes the object as soon as battle time runs.</summary>
    public void DestroyRequest(bool callbackclear = false, bool pool = false) =>
        DestroyReservation(0, pool, callbackclear ? null : _callback);

    /// <summary>The battle has jumped by so many seconds.</summary>
    public void ResetBattleObject(float dt) => CountDown(dt);

    protected virtual float GetTimeScale() =>
        BattleLogicManager.Exists ? BattleLogicManager.Instance.TimeScale : 1;

    protected virtual bool IsPause() => BattleLogicManager.Exists && GameManager.Exists
        && (GameManager.Instance.Pause || BattleLogicManager.Instance.Pause || BattleLogicManager.Instance.InternalStop);

    /// <summary>Runs just before the removal.</summary>
    protected virtual void FinalProcess() { }

    protected override void OnStart()
    {
        _particles = SceneObject.GetAllBelow<Emitter>();
        _anims = SceneObject.GetAllBelow<ClipPlayer>();
        _uvanims = SceneObject.GetAllBelow<UVAnimation3>();
    }

    protected override void OnUpdate()
    {
        Speed = IsPause() ? 0 : GetTimeScale();
        foreach (var emitter in _particles)
            emitter.SimulationSpeed = Speed;
        foreach (var scrolling in _uvanims)
            scrolling.Speed = Speed;
        foreach (var player in _anims)
            player.SetSpeed(Speed);
        CountDown(Time.Delta * Speed);
    }

    private void CountDown(float dt)
    {
        if (!_destroyCheck || IsPause())
            return;

        _lifeTime -= dt;
        if (_lifeTime >= 0)
            return;

        _destroyCheck = false;
        _callback?.Invoke();
        FinalProcess();
        if (_pool && ObjectPoolManager.Exists)
            ObjectPoolManager.Instance.ReturnEffect(SceneObject);
        else
            SceneObject.Destroy();
    }
}
