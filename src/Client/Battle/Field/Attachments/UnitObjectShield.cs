/*
 * Fixes a shield to a unit's arm and shows it as long as the unit reports it unbroken, with one
 * effect for raising it and one for breaking. StartState attaches it, EnterState plays the raising
 * effect, and UpdateState compares the unit's report with what is shown and acts on a difference.
 * The tables give the arm's path and the effect names by unit id.
 */
namespace Qel.Client.App;

/// <summary>The shield of a unit that enters the field with one, until it breaks.</summary>
public sealed class UnitObjectShield : UnitObjectModel
{
    private const string Arm = "C_Pelvis/C_Spine/L_Arm/L_Weapon";
    private const string LongArm = "C_Pelvis/C_Spine_A/C_Spine_B/L_Shoulder/L_Arm_A/L_Arm_B/L_Hand/L_Weapon";

    /// <summary>
    /// UpdateState waits for this, so the shield cannot appear before it hangs on the unit.
    /// </summary>
    private bool _startFlag;
    private bool _seteff;
    /// <summary>
    /// False once the shield is seen to break: it then takes no colours and no raising effect.
    /// </summary>
    private bool _enable = true;

    /// <summary>Where each unit carries it.</summary>
    public static IReadOnlyDictionary<MstUnitEnum, string> ChildPath { get; } =
        new Dictionary<MstUnitEnum, string>
        {
            [MstUnitEnum.SHIELDSOLDIER] = Arm, [MstUnitEnum.SHIELDSOLDIER_T] = Arm,
            [MstUnitEnum.SHIELDGREEK] = LongArm, [MstUnitEnum.ATHENE] = LongArm,
        };

    public static IReadOnlyDictionary<MstUnitEnum, string> ShieldSetEff { get; } = new Dictionary<MstUnitEnum, string>
    {
        [MstUnitEnum.SHIELDSOLDIER] = "be_ShieldSoldier_ShieldSet_a", [MstUnitEnum.SHIELDSOLDIER_T] = "be_ShieldSoldier_ShieldSet_a",
        [MstUnitEnum.SHIELDGREEK] = "be_ShieldGreek_ShieldSet_a", [MstUnitEnum.ATHENE] = "be_Athene_ShieldSet_a",
    };

    public static IReadOnlyDictionary<MstUnitEnum, string> ShieldBrokenEff { get; } = new Dictionary<MstUnitEnum, string>
    {
        [MstUnitEnum.SHIELDSOLDIER] = "be_ShieldSoldier_ShieldBroken_a", [MstUnitEnum.SHIELDSOLDIER_T] = "be_ShieldSoldier_ShieldBroken_a",
        [MstUnitEnum.SHIELDGREEK] = "be_ShieldGreek_ShieldBroken_a", [MstUnitEnum.ATHENE] = "be_Athene_ShieldBroken_a",
    };

    protected override bool IsPainted => _enable;

    public static void SetPreLoadList(MstUnitEnum id, ICollection<string> list)
    {
        foreach (var table in new[] { ShieldSetEff, ShieldBrokenEff })
        {
            if (table.TryGetValue(id, out var name))
                BattleEffect.AddPath(list, name);
        }
    }

    public override void StartState(BattleObjectBase owner)
    {
        if (owner is not UnitBase unit)
            return;

        // A unit without a path, or whose model lacks the node, carries the shield at its root.
        var hand = ChildPath.TryGetValue(unit.UnitId, out var path) ? unit.SceneObject.FindPath(path) : null;
        SceneObject.SetParent(hand.IsAlive() ? hand : unit.SceneObject);
        // Has to follow SetParent: these values are relative to the parent and put the shield
        // exactly on it.
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
        _startFlag = true;
    }

    /// <summary>Raised once, when the unit begins to move.</summary>
    public override void EnterState(BattleObjectBase owner)
    {
        // A PrevState of StartWait means that the unit has just left its wait; _seteff keeps the
        // effect from playing twice.
        if (_seteff || !_enable || owner is not UnitBase { PrevState: UnitState.UnitState_StartWait } unit)
            return;

        _seteff = true;
        Play(ShieldSetEff, unit);
    }

    public override void UpdateState(BattleObjectBase owner)
    {
        // Equal values mean a mismatch: broken and still shown hides it, whole and still hidden
        // shows it. Broken and hidden, or whole and shown, needs nothing.
        if (!_startFlag || owner is not UnitBase unit || !unit.IsShieldEquip() || unit.IsShieldBreak() != IsShown)
            return;

        IsShown = _enable = !unit.IsShieldBreak();
        if (!_enable)
            Play(ShieldBrokenEff, unit);
    }

    private void Play(IReadOnlyDictionary<MstUnitEnum, string> table, UnitBase unit)
    {
        if (GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal)
            && BattleEffectManager.Exists
            && table.TryGetValue(unit.UnitId, out var name))
        {
            BattleEffectManager.Instance.CreateEffect(name, SceneObject);
        }
    }
}
