/*
 * Carries the columns of a raid drama row, tied to its opponent by ComId, without interpreting
 * them.
 */
namespace Qel.Shared.Master;

/// <summary>Only handed on to the battle simulation.</summary>
[MasterTable("mst_subjugation_drama")]
public partial class MstSubjugationDramaRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>MstSubjugationCom row.</summary>
    public long ComId { get; set; }
    /// <summary>
    /// MstSubjugationComRecord has a DramaId too, while ComId here points back to that table, so
    /// check both when relinking a drama.
    /// </summary>
    public long DramaId { get; set; }
    public long CardId { get; set; }
    public int SubjugationCycle { get; set; }
    public int SubjugationLottery { get; set; }
    public float AppTime { get; set; }
    public float AppCt { get; set; }
    /// <summary>
    /// Positions and offsets are integers, unlike AppTime and AppCt, so fractions cannot be stored.
    /// </summary>
    public int AppX { get; set; }
    public int AppY { get; set; }
    public int OffsetX { get; set; }
    public int OffsetY { get; set; }
    public int DefenseFlag { get; set; }
    public int DefenseBorder { get; set; }
    public int DefenseNum { get; set; }
    public int LoopInt { get; set; }
    public int Priority { get; set; }
}
