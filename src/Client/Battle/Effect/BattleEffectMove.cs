namespace Qel.Client.App;

/// <summary>An effect that flies straight to a target and ends there.</summary>
public sealed class BattleEffectMove : BattleEffect
{
    /// <summary>It has arrived when it is this close to its whole way.</summary>
    private const float Nearness = 0.1f;

    private Vector3 _startPos;
    private Vector3 _direction;
    private float _startDistance;
    private float _distancePsec;
    private Action? _destroyCallback;

    public static BattleEffect? CreateEffectMove(
        string name, Vector3 position, Vector3 target, float spd, float scale = 1, float lifetime = 10000, Action? callback = null)
    {
        var (instance, isPooled) = Rent(name);
        if (!instance.IsAlive())
            return null;

        instance.Transform.Position = position;
        instance.Transform.LocalScale = new(scale);
        var effect = instance.Get<BattleEffectMove>() ?? instance.Add<BattleEffectMove>();
        effect.InitParam(position, target, spd, callback);
        effect.Begin(isPooled, lifetime, delaytime: 1);
        return effect;
    }

    public static void CreateEffectMoveAutoDestroy(
        string name, Vector3 position, Vector3 target, float spd, PlayerType pt = PlayerType.PType_Home01, float scale = 1,
        float sec = 2, Action? callback = null)
    {
        var effect = CreateEffectMove(name, position, target, spd, scale, sec, callback);
        if (effect.IsAlive())
            SetSide(effect.SceneObject, pt);
    }

    /// <summary>Sets the way, in units a second of battle time.</summary>
    public void InitParam(Vector3 start, Vector3 end, float spd, Action? callback)
    {
        _startPos = start;
        _startDistance = Vector3.Distance(start, end);
        _distancePsec = spd;
        _destroyCallback = callback;
        _direction = _startDistance > 0 ? (end - start) / _startDistance : Vector3.Zero;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Transform.Position += _direction * (Time.Delta * _distancePsec * Speed);
        if (!IsEnable || Vector3.Distance(_startPos, Transform.Position) <= _startDistance - Nearness)
            return;

        // The effect may stay for another frame or a whole pause, but its arrival is told only once.
        var callback = _destroyCallback;
        _destroyCallback = null;
        callback?.Invoke();
        DestroyRequest(callbackclear: false, ObjectPoolFlag);
    }
}
