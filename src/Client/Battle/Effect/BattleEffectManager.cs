/*
 * Makes effects by name and arranges their end. CreateEffect rents an instance, places it and
 * passes it to Leave, which removes it after its time; the caller gets nothing back.
 * CreateEffectNoDestroy makes a new instance, lets Stay prepare it and returns it, and its caller
 * has to remove it. Unlike the effects that BattleEffect creates, these are not given a life cycle
 * with a time to fade: the seconds passed in are the whole time until they go.
 */
namespace Qel.Client.App;

/// <summary>Makes effects by name that leave by themselves, and those with which units and towers come and go.</summary>
public sealed partial class BattleEffectManager : SingletonBehaviour<BattleEffectManager>
{
    /// <summary>
    /// An effect that leaves after so many seconds. With <paramref name="spdctrl"/> it follows the battle's clock, else
    /// the engine's.
    /// </summary>
    public void CreateEffect(
        string effname, Vector3 position, Quaternion rotation, float scale, PlayerType pt = PlayerType.PType_Home01, float sec = 1,
        bool spdctrl = true)
    {
        // The pooled flag is not needed, since Leave asks for the pool manager itself, by the same
        // test that Rent uses.
        var (instance, _) = BattleEffect.Rent(effname);
        if (instance.IsAlive())
            Leave(BattleEffect.Place(instance, position, rotation, scale), pt, sec, spdctrl);
    }

    public void CreateEffect(
        string effname, Vector3 position, Quaternion rotation,
        PlayerType pt = PlayerType.PType_Home01, float sec = 1, bool spdctrl = true) =>
        CreateEffect(effname, position, rotation, 1, pt, sec, spdctrl);

    public void CreateEffect(
        string effname, SceneObject parent, Vector3 position, float scale, PlayerType pt = PlayerType.PType_Home01, float sec = 1,
        bool spdctrl = true)
    {
        // Position is local to the parent.
        var (instance, _) = BattleEffect.Rent(effname);
        if (instance.IsAlive())
            Leave(BattleEffect.Place(instance, parent, position, scale), pt, sec, spdctrl);
    }

    public void CreateEffect(
        string effname, SceneObject parent, Vector3 position,
        PlayerType pt = PlayerType.PType_Home01, float sec = 1, bool spdctrl = true) =>
        CreateEffect(effname, parent, position, 1, pt, sec, spdctrl);

    public void CreateEffect(
        string effname, SceneObject parent, PlayerType pt = PlayerType.PType_Home01, float sec = 1, bool spdctrl = true) =>
        CreateEffect(effname, parent, Vector3.Zero, 1, pt, sec, spdctrl);

    /// <summary>An effect that its caller removes. It never comes out of a pool.</summary>
    public SceneObject? CreateEffectNoDestroy(
        string effname, SceneObject parent, Vector3 position, PlayerType pt = PlayerType.PType_Home01, bool spdctrl = true)
    {
        // Bypasses Rent on purpose of ownership: the caller may change or destroy the object
        // without touching a pool.
        var instance = AssetManager.Instance.Instantiate(BattleEffect.Path + effname);
        return instance.IsAlive() ? Stay(BattleEffect.Place(instance, parent, position, 1), pt, spdctrl) : null;
    }

    public SceneObject? CreateEffectNoDestroy(
        string effname, Vector3 position, Quaternion rotation, float scale, PlayerType pt = PlayerType.PType_Home01, bool spdctrl = true)
    {
        var instance = AssetManager.Instance.Instantiate(BattleEffect.Path + effname);
        return instance.IsAlive() ? Stay(BattleEffect.Place(instance, position, rotation, scale), pt, spdctrl) : null;
    }

    private static SceneObject Stay(SceneObject instance, PlayerType pt, bool spdctrl)
    {
        BattleEffect.SetSide(instance, pt);
        // Called only to attach the component, so that the effect follows battle time. No removal
        // is reserved.
        if (spdctrl)
            SpeedOf(instance);
        return instance;
    }

    private static EffectSpeedCtrl SpeedOf(SceneObject instance) =>
        instance.Get<EffectSpeedCtrl>() ?? instance.Add<EffectSpeedCtrl>();

    private void Leave(SceneObject instance, PlayerType pt, float sec, bool spdctrl)
    {
        BattleEffect.SetSide(instance, pt);
        // Three ways to end: on the battle's clock, back to the pool or destroyed as the second
        // argument says; on the engine's clock, back to the pool by a routine; or on the engine's
        // clock without a pool, by a delayed destruction.
        if (spdctrl)
            SpeedOf(instance).DestroyReservation(sec, ObjectPoolManager.Exists);
        else if (ObjectPoolManager.Exists)
            StartRoutine(ReturnEffectRoutine(instance, sec));
        else
            instance.DestroyAfter(sec);
    }

    private static IEnumerator ReturnEffectRoutine(SceneObject instance, float sec)
    {
        // Zero or a negative time skips the wait.
        if (sec > 0)
            yield return new TimedWait(sec);
        // Asked again, because the pool manager may have gone during the wait.
        if (ObjectPoolManager.Exists)
            ObjectPoolManager.Instance.ReturnEffect(instance);
    }
}
