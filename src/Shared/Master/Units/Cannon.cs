/*
 * Describes a cannon as a stack of up to three models plus the attack it fires. The base model has
 * no height column, while the upper and sub models each bring their own height and scale, which
 * matter only when their name is filled.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_cannon")]
public partial class MstCannonRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public string? BaseModelName { get; set; }
    public float BaseModelScale { get; set; }
    /// <summary>Empty for none.</summary>
    public string? UpperModelName { get; set; }
    public float UpperModelYpos { get; set; }
    public float UpperModelScale { get; set; }
    /// <summary>Third model; empty for none.</summary>
    public string? SubModelName { get; set; }
    public float SubModelYpos { get; set; }
    public float SubModelScale { get; set; }
    /// <summary>Start height of its attacks.</summary>
    public float AttackHeight { get; set; }
    /// <summary>
    /// Holds the id of a MstAttackRecord row.
    /// </summary>
    [LookUp(typeof(MstAttackRecord))]
    public int AttackId { get; set; }
}

/// <summary>Known cannons.</summary>
public enum MstCannonEnum
{
    INVALID,
    CANNON,
    /// <summary>
    /// MstCardEnum uses 59001 and 61001 for other entries, so an id means nothing without its
    /// table.
    /// </summary>
    CANNON_T = 59001,
    CANNON_R = 61001,
}
