/*
 * Stores formations as flat columns: fifteen X and Y offsets, then fifteen times. A slot's data is
 * therefore split, with Pos3X and Pos3Y in the first block and Pos3Time in the second. Num does
 * not limit the slots in the client, so lowering it there hides no unit.
 */
namespace Qel.Shared.Master;

/// <summary>Formation of up to fifteen units around the placement point.</summary>
[MasterTable("mst_deploy_pattern")]
public partial class MstDeployPatternRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Placement count, ignored by the client.</summary>
    public int Num { get; set; }
    /// <summary>
    /// Offset across the field from the placement point. With Pos1X 1 and Pos1Y -2, the unit stands
    /// one to the side and two along the depth.
    /// </summary>
    public float Pos1X { get; set; }
    /// <summary>Runs along the depth of the field.</summary>
    public float Pos1Y { get; set; }
    /// <summary>
    /// A slot left at 0 for both offsets lies exactly on the placement point.
    /// </summary>
    public float Pos2X { get; set; }
    public float Pos2Y { get; set; }
    public float Pos3X { get; set; }
    public float Pos3Y { get; set; }
    public float Pos4X { get; set; }
    public float Pos4Y { get; set; }
    public float Pos5X { get; set; }
    public float Pos5Y { get; set; }
    public float Pos6X { get; set; }
    public float Pos6Y { get; set; }
    public float Pos7X { get; set; }
    public float Pos7Y { get; set; }
    public float Pos8X { get; set; }
    public float Pos8Y { get; set; }
    public float Pos9X { get; set; }
    public float Pos9Y { get; set; }
    public float Pos10X { get; set; }
    public float Pos10Y { get; set; }
    public float Pos11X { get; set; }
    public float Pos11Y { get; set; }
    public float Pos12X { get; set; }
    public float Pos12Y { get; set; }
    public float Pos13X { get; set; }
    public float Pos13Y { get; set; }
    public float Pos14X { get; set; }
    public float Pos14Y { get; set; }
    public float Pos15X { get; set; }
    public float Pos15Y { get; set; }
    /// <summary>
    /// Kept per slot, apart from ActivateTime in MstDeployRecord, which is a single value for the
    /// whole deployment.
    /// </summary>
    public float Pos1Time { get; set; }
    public float Pos2Time { get; set; }
    public float Pos3Time { get; set; }
    public float Pos4Time { get; set; }
    public float Pos5Time { get; set; }
    public float Pos6Time { get; set; }
    public float Pos7Time { get; set; }
    public float Pos8Time { get; set; }
    public float Pos9Time { get; set; }
    public float Pos10Time { get; set; }
    public float Pos11Time { get; set; }
    public float Pos12Time { get; set; }
    public float Pos13Time { get; set; }
    public float Pos14Time { get; set; }
    public float Pos15Time { get; set; }
}
