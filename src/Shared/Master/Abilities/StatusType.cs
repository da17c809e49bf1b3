/*
 * Tells status screens how to show a figure: its label, icon, number format, surrounding text and
 * place in the list. Format turns the number into text, which then replaces {0} in _unit: with
 * "F1" and "{0}s", 2.5 becomes "2.5s" where the culture uses a decimal point. The enum names the
 * kinds of figures.
 */
namespace Qel.Shared.Master;

/// <summary>How one kind of figure appears on status screens.</summary>
[MasterTable("mst_status_type")]
public partial class MstStatusTypeRecord : IMasterRecord
{
    /// <summary>
    /// Kept apart from Order, so a list can be rearranged without changing ids.
    /// </summary>
    public long Id { get; set; }
    public int Development { get; set; }
    /// <summary>Sort place in status lists.</summary>
    public int Order { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Format specifier of the value; empty for default.</summary>
    public string? Format { get; set; }
    /// <summary>Ending of the icon sprite name.</summary>
    public string? IconName { get; set; }
    /// <summary>
    /// JsonPosition is stated explicitly and does not follow the order of members here, so moving
    /// the field in the class leaves it at 5.
    /// </summary>
    [Localized("DispName", JsonPosition = 5)]
    public string? _dispName;
    /// <summary>Text around the value, {0} stands for it.</summary>
    [Localized("Unit", JsonPosition = 6)]
    public string? _unit;
}

/// <summary>Kinds of figures on status screens.</summary>
public enum MstStatusTypeEnum
{
    None,
    Mp,
    Damage,
    DamageRange,
    DamageSpawn,
    DamageDead,
    DamageBind,
    Hp,
    Shield,
    SummonUnitName,
    StunTime,
    FreezeTime,
    CantDrawTime,
    Recovery,
    RecoveryPerTime,
    RecoveryTime,
    AttackSpeed,
    AttackAim,
    MoveSpeed,
    AttackRange,
    TowerMinionInfo,
    TowerMinionNum,
    TowerMinionSummonSpeed,
    Rush,
    SummonSpeed,
    PlaceTime,
    PlaceNum,
    BuildingTime,
    BulletRange,
    Quick,
    Slow,
    BuffTime,
    DebuffTime,
    MakeSpeed,
    DrawDamage1,
    DrawDamage2,
    DrawDamage3,
    DrawDamage4,
    DrawTowerDamage1,
    DrawTowerDamage2,
    DrawTowerDamage3,
    DrawTowerDamage4,
    DrawDamageBind,
    DrawDamagePerTime,
    DrawTowerDamagePerTime,
    DrawDamageInterval,
    AreaTime,
    DrawCharge,
    QuickTime,
    SlowTime,
    DrawRange,
    DrawSize,
    DrawCount,
    /// <summary>
    /// Value 53, away from DrawDamage1 to DrawDamage4 at 34 to 37. DrawDamage1 + 4 is 38,
    /// DrawTowerDamage1, so pick numbered figures by name.
    /// </summary>
    DrawDamage5,
    DrawTowerDamage5,
    MPHealTime,
    AttackNum,
    DrawDamageBindTower,
    DrawCharge2,
    DeadNum,
    DeployNum,
    ApparentDeathHP,
    RevivalTime,
    RevivalNum,
    AreaSize,
    AreaTime2,
    DrawRange2,
    DrawDamage6,
    DrawTowerDamage6,
    MoveSpeedAir,
    DamageArea,
    DrawRect,
    DrawDeployName,
    DrawRectRange,
    RecoveryArea,
    AddMinionRushRange,
    AddMinionRushDamage,
    DeployDamage,
    Range,
    DamageMultiple,
    ReDrawCount,
    DrawStop,
    CastTimeReduce,
    MaxSummonCount,
}
