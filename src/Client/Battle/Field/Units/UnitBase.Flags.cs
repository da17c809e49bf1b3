/*
 * Holds a unit's flags twice: as the latest record gives them and as the rest of the unit may see
 * them. TakeFlags fills the first set, and ShowFlags later makes it visible and notes which bits
 * differ. The named queries read the visible set, so their answers hold still from one ShowFlags
 * to the next.
 */
using static Qel.Client.App.BtlLogicEnum.UnitFlagType;

namespace Qel.Client.App;

/// <summary>The unit's flags, as the last complete step has left them.</summary>
public partial class UnitBase
{
    private ulong _tgtUnitFlag;
    private uint _tgtDamagedRangeFlag;

    /// <summary>Bit n is the flag of number n.</summary>
    public ulong UnitFlag { get; private set; }

    /// <summary>The flags that the last complete step has changed.</summary>
    protected ulong DiffUnitFlag { get; private set; }

    /// <summary>
    /// The shift binds before the &amp;: with UnitFlag 0x20, flag 5 gives 1 and flag 4 gives 0.
    /// Numbers must stay within 0 to 63, since C# wraps the shift count of a ulong and 64 would
    /// read bit 0.
    /// </summary>
    public bool IsUnitFlag(UnitFlagType flag) => (UnitFlag >> (int)flag & 1) != 0;

    /// <summary>
    /// True for a flag that went off as well as one that came on; pair it with IsUnitFlag to tell
    /// which.
    /// </summary>
    public bool IsDiffUnitFlag(UnitFlagType flag) => (DiffUnitFlag >> (int)flag & 1) != 0;

    public override bool IsBuffAttackInterval() => IsUnitFlag(UnitFlag_BuffAtkInterval);

    public override bool IsBuffSpeed() => IsUnitFlag(UnitFlag_BuffSpd);

    public override bool IsRushBuff() => IsUnitFlag(UnitFlag_MinionRushBuff);

    public override bool IsDebuffAttackInterval() => IsUnitFlag(UnitFlag_DebuffAtkInterval);

    public override bool IsDebuffSpeed() => IsUnitFlag(UnitFlag_DebuffSpd);

    public override bool IsStealth() => IsUnitFlag(UnitFlag_Stealth);

    public override bool IsSkillStealth() => IsUnitFlag(UnitFlag_SkillStealth);

    public override bool IsStun() => IsUnitFlag(UnitFlag_Stun);

    public override bool IsFreeze() => IsUnitFlag(UnitFlag_Freeze);

    public override bool IsRecovery() => IsUnitFlag(UnitFlag_Recovery);

    public override bool IsSealedDraw() => IsUnitFlag(UnitFlag_SealedDraw);

    public override bool IsKnockBack() => IsUnitFlag(UnitFlag_Knockbacked);

    public override bool IsDamage() => IsNearDamage() || IsLongDamage() || IsDrawBreakDamage() || IsGroundDamage();

    /// <summary>
    /// Damage is asked of IsDamagedBy with an AttackFlag, not of the bits in UnitFlag.
    /// </summary>
    public bool IsDrawBreakDamage() => IsDamagedBy(AttackFlag.AtkFlag_DrawBreak);

    public bool IsAttacked() => IsUnitFlag(UnitFlag_Attacked);

    public bool IsShieldEquip() => IsUnitFlag(UnitFlag_ShieldEquip);

    public bool IsShieldBreak() => IsUnitFlag(UnitFlag_ShieldBreak);

    public bool IsAutoCreate() => IsUnitFlag(UnitFlag_AutoCreate);

    public bool IsBuilding() => IsUnitFlag(UnitFlag_Building);

    public bool IsOmenUnit() => IsUnitFlag(UnitFlag_OmenUnit);

    public bool IsRushDead() => IsUnitFlag(UnitFlag_RushDead);

    public bool IsSuicide() => IsUnitFlag(UnitFlag_Suicide);

    public bool IsDrawBreak() => IsUnitFlag(UnitFlag_DrawBreak);

    public bool IsSuspend() => IsUnitFlag(UnitFlag_Suspend);

    public bool IsImbibed() => IsUnitFlag(UnitFlag_Imbibed);

    public bool IsOmenMpAdd() => IsUnitFlag(UnitFlag_OmenMpAdd);

    public bool IsSkillDash() => IsUnitFlag(UnitFlag_SkillDash);

    public bool IsDash() => IsUnitFlag(UnitFlag_Dash);

    public bool IsDrawCancel() => IsUnitFlag(UnitFlag_DrawCancel);

    public bool IsBarrier() => IsUnitFlag(UnitFlag_Barrier);

    protected override bool CheckDamageFlag() => IsDamage();

    private void InitFlags(in UnitBaseWork work)
    {
        // Both sets start equal and the difference empty, so flags already on at the start don't
        // count as changes.
        TakeFlags(work);
        (UnitFlag, DiffUnitFlag, DamagedRangeFlag) = (_tgtUnitFlag, 0, _tgtDamagedRangeFlag);
    }

    private void TakeFlags(in UnitBaseWork work) => (_tgtUnitFlag, _tgtDamagedRangeFlag) = (work.Flags(), work.recvAtkFlag);

    private void ShowFlags()
    {
        // Must run before UnitFlag is overwritten. From 0101 to 0110 the difference is 0011.
        DiffUnitFlag = UnitFlag ^ _tgtUnitFlag;
        (UnitFlag, DamagedRangeFlag) = (_tgtUnitFlag, _tgtDamagedRangeFlag);
    }
}
