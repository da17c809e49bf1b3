/*
 * Hangs an effect on a unit according to a table keyed by unit id, and takes it away when the unit
 * goes. StartState looks up the entry, Create instantiates the effect under the named node of the
 * model, and the side of the unit's player is then applied to it. Preloading reads the same table
 * through SetPreLoadList, so a new entry serves both.
 */
namespace Qel.Client.App;

/// <summary>What always surrounds some units: sparks, water, fire.</summary>
public sealed class UnitObjectIdleEffect : UnitObjectBase
{
    /// <summary>Burns at the end of a fuse.</summary>
    public const string FuseSpark = "be_cmn_Idle_BombSpark_a";

    /// <summary>Where the fuse ends of everybody who is a bomb.</summary>
    public const string FuseEnd = "C_Pelvis/Sw_C_Fuse_A/Sw_C_Fuse_B/Sw_C_Fuse_C/C_Eff_Pos";

    /// <summary>
    /// A unit without an entry gets no effect and no preload. Node paths must match the unit's
    /// model; CLOWNBALLOON, for example, carries its spark at the left weapon, 0.25 below that
    /// node.
    /// </summary>
    private static readonly Dictionary<MstUnitEnum, EffectParam> _effectTable = new()
    {
        [MstUnitEnum.CLOWNKING] = new(FuseSpark, FuseEnd),
        [MstUnitEnum.CLOWNKING_T] = new(FuseSpark, FuseEnd),
        [MstUnitEnum.CLOWNKING_R] = new(FuseSpark, FuseEnd),
        [MstUnitEnum.CLOWNBALLOON] = new("be_cmn_Idle_BombSpark_b", "C_Pelvis/C_Spine/L_Arm_A/L_Arm_B/L_Hand/L_Weapon") { Pos = new(0, -0.25f, 0) },
        [MstUnitEnum.SIREN] = new("be_cmn_Idle_Water_a"),
        [MstUnitEnum.PIRATESHIP] = new("be_cmn_Idle_Water_b"),
        [MstUnitEnum.YGGDTREE] = new("be_YggdTree_Idie_lp_a"),
        [MstUnitEnum.HOUSESIKIFIRE] = new("be_HouseSikiFire_Idle_Fire_a"),
        [MstUnitEnum.SIKIFIRE] = new("be_SikiFire_Idle_Fire_a", "C_Pelvis"),
        [MstUnitEnum.SIKIICE] = new("be_SikIce_Idle_Ice_a", "C_Pelvis"),
        [MstUnitEnum.SIRENETTA] = new("be_cmn_Idle_Water_a"),
        [MstUnitEnum.RUNNER] = new("be_Runner_Walk_a"),
    };

    private SceneObject? _goEffect;

    /// <summary>An effect, the node that it clings to (the whole unit without one), and where it sits there.</summary>
    public sealed record EffectParam(string Effect, string Node = "")
    {
        public Vector3 Pos { get; init; }
    }

    public static bool CheckIdleEffectExist(MstUnitEnum id) => _effectTable.ContainsKey(id);

    public static EffectParam? GetIdleEffectExist(MstUnitEnum id) => _effectTable.GetValueOrDefault(id);

    public static void SetPreLoadList(ICollection<string> list, MstUnitEnum id)
    {
        if (GetIdleEffectExist(id) is { } param)
            BattleEffect.AddPath(list, param.Effect);
    }

    /// <summary>
    /// Takes a bare model and an entry, so it needs no battle unit. The caller has to check that
    /// the result is alive and destroy it in the end.
    /// </summary>
    public static SceneObject? Create(SceneObject model, EffectParam param)
    {
        var parent = param.Node == "" ? model : model.FindPath(param.Node);
        var effect = AssetManager.Instance.Instantiate(BattleEffect.Path + param.Effect, parent);
        // Overwrites the pose that the asset brought along, so the entry alone decides where the
        // effect sits.
        if (effect.IsAlive())
            (effect.Transform.LocalPosition, effect.Transform.LocalRotation) = (param.Pos, Quaternion.Identity);
        return effect;
    }

    public override void StartState(BattleObjectBase owner)
    {
        if (owner is not UnitBase unit || GetIdleEffectExist(unit.UnitId) is not { } param)
            return;

        _goEffect = Create(unit.SceneObject, param);
        if (_goEffect.IsAlive())
            BattleEffect.SetSide(_goEffect, unit.Playertype);
    }

    public override void DestroyState(BattleObjectBase owner)
    {
        if (_goEffect.IsAlive())
            _goEffect.Destroy();
    }
}
