namespace Qel.Client.App;

/// <summary>
/// A visual effect on the field. It gives off particles for its life time, then lets them fade and goes back to its
/// pool. All its times are battle time.
/// </summary>
public partial class BattleEffect : EffectSpeedCtrl
{
    private const float UsualDelay = 1;

    private bool _meshDisable;
    private float _effLifeTime;
    private float _destroyDelayTime = UsualDelay;

    /// <summary>It was rented from a pool and goes back there.</summary>
    public bool ObjectPoolFlag { get; set; }

    /// <summary>Its life time is running.</summary>
    protected bool IsEnable { get; private set; } = true;

    /// <summary>Ends the effect: nothing new appears, and after so many seconds the rest goes.</summary>
    public void Destroy(float sec = UsualDelay)
    {
        IsEnable = false;
        EmissionEnable(false);
        if (_meshDisable)
            MeshEnable(false);
        DestroyReservation(sec, ObjectPoolFlag);
    }

    /// <summary>Lets an effect that exists live anew.</summary>
    public void StartLifeCycle(float sec, float destroyDelaySec)
    {
        IsEnable = true;
        EmissionEnable(true);
        _effLifeTime = sec;
        _destroyDelayTime = destroyDelaySec;
        _meshDisable = false;
    }

    /// <summary>Whether its meshes vanish when it ends.</summary>
    public void SetMeshDisableFlag(bool flag) => _meshDisable = flag;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsEnable)
            return;

        _effLifeTime -= Time.Delta * Speed;
        if (_effLifeTime <= 0)
            Destroy(_destroyDelayTime);
    }

    /// <summary>Makes a rented or new instance ready for its next life.</summary>
    protected void Begin(bool isPooled, float lifetime, float delaytime)
    {
        DisableDestroyCheck();
        ObjectPoolFlag = isPooled;
        StartLifeCycle(lifetime, delaytime);
    }

    private void EmissionEnable(bool isOn)
    {
        foreach (var emitter in SceneObject.GetAllBelow<Emitter>())
            emitter.IsEmitting = isOn;
    }

    private void MeshEnable(bool isOn)
    {
        foreach (var mesh in SceneObject.GetAllBelow<MeshRenderer>())
            mesh.Enabled = isOn;
    }
}
