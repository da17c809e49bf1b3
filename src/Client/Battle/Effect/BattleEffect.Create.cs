/*
 * Makes visual effects from templates, by name or by kind, and starts their life. A call passes
 * through Rent, which finds an instance, Place, which sets where it stands, and Start, which makes
 * sure it carries a BattleEffect and begins its life cycle; from then on the update of
 * BattleEffect counts the time and ends it. The CreateEffectAutoDestroy methods go the same way
 * with a short life and return nothing, while CreateEffect hands the effect to its caller. Rent,
 * Place, SetSide and AddPath are also used by BattleEffectManager, which arranges the end of its
 * effects differently.
 */
namespace Qel.Client.App;

public partial class BattleEffect
{
    /// <summary>Where the templates of effects lie.</summary>
    public const string Path = "3D/Effect/";

    /// <summary>
    /// Not truly without end: the life time still counts down, and after 10000 seconds of battle
    /// time, nearly three hours, the effect ends by itself.
    /// </summary>
    private const float Endless = 10000;
    /// <summary>
    /// With the usual delay of 1 second for fading, such an effect is gone after about 3 seconds of
    /// battle time: 2 giving off particles, 1 letting them fade.
    /// </summary>
    private const float UsualLife = 2;

    /// <summary>What decorates invincible units.</summary>
    private static readonly string[] _invinciblyEffectTbl = ["be_cmn_AreaCircle_DrawShield_a", "be_cmn_Shield_a"];

    /// <summary>
    /// Template names without the path, which Rent puts in front. A kind that has no row here gives
    /// null from CreateEffect and shows nothing, so a new kind needs its row too.
    /// </summary>
    public static readonly IReadOnlyDictionary<EffectKind, string> BattleEffectNameTbl = new Dictionary<EffectKind, string>
    {
        [EffectKind.DrawChargeAura] = "be_cmn_DrawChargeAura_a",
        [EffectKind.DrawLineAura] = "be_cmn_DrawLineAura_a",
        [EffectKind.DrawSpark] = "be_cmn_DrowCharge_b_Aura_sl",
        [EffectKind.DrawBreak] = "be_cmn_DrawBrake_a",
        [EffectKind.AreaRing] = "be_cmn_AreaRing_a",
        [EffectKind.HealRing] = "be_cmn_AreaRing_Heal_a",
        [EffectKind.UnitBuff] = "be_cmn_Buff_a",
    };

    /// <summary>Effects that code asks for without knowing their names.</summary>
    public enum EffectKind
    {
        DrawChargeAura,
        DrawLineAura,
        DrawSpark,
        DrawBreak,
        AreaRing,
        HealRing,
        UnitBuff,
    }

    /// <summary>An effect in the world, which its caller ends. Null when there is no template or no free instance.</summary>
    public static BattleEffect? CreateEffect(
        string name, Vector3 position, Quaternion rotation, float scale = 1, float lifetime = Endless, float delaytime = UsualDelay)
    {
        // Whether it came from a pool is kept with the effect, because its end must later take the
        // matching way: back to the pool or destroyed.
        var (instance, isPooled) = Rent(name);
        return instance.IsAlive() ? Start(Place(instance, position, rotation, scale), isPooled, lifetime, delaytime) : null;
    }

    /// <summary>An effect that moves with a parent.</summary>
    public static BattleEffect? CreateEffect(
        string name, SceneObject parent, Vector3 position, float scale = 1, float lifetime = Endless, float delaytime = UsualDelay)
    {
        // Position counts from the parent here, not from the world, and the effect takes over the
        // parent's rotation.
        var (instance, isPooled) = Rent(name);
        return instance.IsAlive() ? Start(Place(instance, parent, position, scale), isPooled, lifetime, delaytime) : null;
    }

    public static BattleEffect? CreateEffect(
        EffectKind kind, Vector3 position, Quaternion rotation, float scale = 1, float lifetime = Endless, float delaytime = UsualDelay) =>
        BattleEffectNameTbl.TryGetValue(kind, out var name) ? CreateEffect(name, position, rotation, scale, lifetime, delaytime) : null;

    public static BattleEffect? CreateEffect(
        EffectKind kind, SceneObject parent, Vector3 position, float scale = 1, float lifetime = Endless, float delaytime = UsualDelay) =>
        BattleEffectNameTbl.TryGetValue(kind, out var name) ? CreateEffect(name, parent, position, scale, lifetime, delaytime) : null;

    /// <summary>
    /// Sits at the parent's own origin.
    /// </summary>
    public static BattleEffect? CreateEffect(
        EffectKind kind, SceneObject parent, float scale = 1, float lifetime = Endless, float delaytime = UsualDelay) =>
        CreateEffect(kind, parent, Vector3.Zero, scale, lifetime, delaytime);

    /// <summary>An effect that ends by itself. Its sound may be for one side's player alone.</summary>
    public static void CreateEffectAutoDestroy(
        EffectKind kind, Vector3 position, Quaternion rotation, PlayerType pt = PlayerType.PType_Home01, float scale = 1,
        float sec = UsualLife, float delaytime = UsualDelay) =>
        SetSide(CreateEffect(kind, position, rotation, scale, sec, delaytime), pt);

    public static void CreateEffectAutoDestroy(
        EffectKind kind, SceneObject parent, Vector3 position, PlayerType pt = PlayerType.PType_Home01, float scale = 1,
        float sec = UsualLife, float delaytime = UsualDelay) =>
        SetSide(CreateEffect(kind, parent, position, scale, sec, delaytime), pt);

    /// <summary>With <paramref name="meshDisable"/> its meshes vanish when it ends.</summary>
    public static void CreateEffectAutoDestroy(
        string name, Vector3 position, Quaternion rotation, PlayerType pt = PlayerType.PType_Home01, float scale = 1,
        float sec = UsualLife, bool meshDisable = false, float delaytime = UsualDelay)
    {
        // Null when there is no template or instance; both steps below put up with that.
        var effect = CreateEffect(name, position, rotation, scale, sec, delaytime);
        if (meshDisable && effect.IsAlive())
        {
            // An earlier use may have hidden them.
            effect.MeshEnable(true);
            // Must come after CreateEffect, since the start of a life cycle clears this flag. Set
            // earlier, it would be lost and the meshes would stay visible while the particles
            // fade.
            effect.SetMeshDisableFlag(true);
        }

        SetSide(effect, pt);
    }

    public static void CreateEffectAutoDestroy(
        string name, SceneObject parent, Vector3 position, PlayerType pt = PlayerType.PType_Home01, float scale = 1,
        float sec = UsualLife, float delaytime = UsualDelay) =>
        SetSide(CreateEffect(name, parent, position, scale, sec, delaytime), pt);

    /// <summary>Adds what invincible units need to the templates that a battle loads first.</summary>
    public static void PreLoadInvinciblyEffect(ICollection<string> list)
    {
        // Where this check fails, the templates are left out of the battle's loading.
        if (!GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            return;

        foreach (var name in _invinciblyEffectTbl)
            AddPath(list, name);
    }

    internal static void AddPath(ICollection<string> list, string name)
    {
        // Units that share an effect ask for it repeatedly; the check keeps each path in the list
        // once, even if the collection allows duplicates. The entry has the same form that Rent
        // asks for, such as "3D/Effect/be_cmn_Shield_a".
        if (!list.Contains(Path + name))
            list.Add(Path + name);
    }

    /// <summary>An instance of an effect, from its pool where the scene has pools.</summary>
    internal static (SceneObject? Instance, bool IsPooled) Rent(string name) => ObjectPoolManager.Exists
        ? (ObjectPoolManager.Instance.RentEffect(Path + name), true)
        : (AssetManager.Instance.Instantiate(Path + name), false);

    internal static SceneObject Place(SceneObject instance, Vector3 position, Quaternion rotation, float scale)
    {
        (instance.Transform.Position, instance.Transform.Rotation) = (position, rotation);
        // One number for all three axes. Position, rotation and scale are all written, so nothing
        // of an earlier placement remains on a pooled instance.
        instance.Transform.LocalScale = new(scale);
        return instance;
    }

    internal static SceneObject Place(SceneObject instance, SceneObject parent, Vector3 position, float scale)
    {
        // The parent comes first, because the local values below are meant relative to it.
        instance.SetParent(parent);
        instance.Transform.LocalPosition = position;
        instance.Transform.LocalRotation = Quaternion.Identity;
        instance.Transform.LocalScale = new(scale);
        return instance;
    }

    /// <summary>The sound has decided already whether to play: the side counts for the instance's next use.</summary>
    internal static void SetSide(SceneObject instance, PlayerType pt) => instance.Get<SoundAutoPlay>()?.SetPlayerType(pt);

    private static void SetSide(BattleEffect? effect, PlayerType pt)
    {
        // Creation may have failed, so the creating methods can pass their result on without
        // checking it.
        if (effect.IsAlive())
            SetSide(effect.SceneObject, pt);
    }

    private static BattleEffect Start(SceneObject instance, bool isPooled, float lifetime, float delaytime)
    {
        // A template need not carry the component. It is added at the first use, and a pooled
        // instance that still has it is not given a second.
        var effect = instance.Get<BattleEffect>() ?? instance.Add<BattleEffect>();
        // Begin also calls off a removal left from an earlier life, which could otherwise take the
        // instance away in the middle of this one.
        effect.Begin(isPooled, lifetime, delaytime);
        return effect;
    }
}
