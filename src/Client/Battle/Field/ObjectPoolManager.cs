namespace Qel.Client.App;

/// <summary>
/// Keeps the models and effects that a battle makes by the hundred for their next use. Each template has a pool; an
/// object in use carries its template's name and so finds the way back.
/// </summary>
public sealed class ObjectPoolManager : SingletonBehaviour<ObjectPoolManager>
{
    private const int Most = 200;

    private readonly Dictionary<string, ObjectPool<Pooled>> _unitPools = [];
    private readonly Dictionary<string, ObjectPool<Pooled>> _effectPools = [];
    private readonly Dictionary<string, ObjectPool<Pooled>> _bulletPools = [];

    /// <summary>A model from the template at a path; null when there is no template or none is free.</summary>
    public SceneObject? RentUnit(string path) => Rent(_unitPools, path);

    public SceneObject? RentEffect(string path) => Rent(_effectPools, path);

    public SceneObject? RentBullet(string path) => Rent(_bulletPools, path);

    public void ReturnUnit(SceneObject? unit) => Return(_unitPools, unit);

    public void ReturnEffect(SceneObject? effect) => Return(_effectPools, effect);

    /// <summary>Takes an effect back after so many seconds of scene time.</summary>
    public void ReturnEffect(SceneObject? effect, float sec) => StartRoutine(ReturnLater(effect, sec));

    /// <summary>The bullet's view goes; the effect that showed it rests.</summary>
    public void ReturnBullet(SceneObject? bullet)
    {
        if (!bullet.IsAlive())
            return;

        bullet.Get<BulletBase>()?.DestroyNow();
        Return(_bulletPools, bullet);
    }

    /// <summary>Destroys everything that the pools ever made.</summary>
    public void Clear()
    {
        foreach (var pools in new[] { _unitPools, _effectPools, _bulletPools })
        {
            foreach (var pool in pools.Values)
                pool.Clear(forceClear: true);
            pools.Clear();
        }
    }

    private static void Return(Dictionary<string, ObjectPool<Pooled>> pools, SceneObject? instance)
    {
        if (instance.IsAlive() && pools.TryGetValue(instance.Name, out var pool))
            pool.Return(instance.Get<Pooled>());
    }

    private System.Collections.IEnumerator ReturnLater(SceneObject? effect, float sec)
    {
        yield return new TimedWait(sec);
        ReturnEffect(effect);
    }

    private SceneObject? Rent(Dictionary<string, ObjectPool<Pooled>> pools, string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        if (!pools.TryGetValue(name, out var pool))
        {
            if (AssetManager.Instance.GetObject<SceneTemplate>(path) is not { } template)
                return null;

            pool = new();
            pool.Initialize(new(() => template.Create(SceneObject).Add<Pooled>()), SceneObject, Most, null, null);
            pools.Add(name, pool);
        }

        var rented = pool.Rent(isActive: true);
        if (!rented.IsAlive())
            return null;

        rented.Name = name;
        rented.Transform.LocalPosition = Vector3.Zero;
        rented.Transform.LocalRotation = Quaternion.Identity;
        return rented.SceneObject;
    }

    /// <summary>Marks what came out of a pool.</summary>
    private sealed class Pooled : Component;
}
