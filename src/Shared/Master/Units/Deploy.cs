/*
 * Connects a card to the field: MstCardRecord.DeployId selects a row, which names the units, their
 * formation and the delay before they act.
 */
namespace Qel.Shared.Master;

/// <summary>Units that playing a card puts on the field.</summary>
[MasterTable("mst_deploy")]
public partial class MstDeployRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>
    /// Id of the MstDeployPatternRecord row that arranges the units.
    /// </summary>
    public int DeployPatternId { get; set; }
    /// <summary>Seconds until the placed units act.</summary>
    public float ActivateTime { get; set; }
    /// <summary>
    /// Fifteen numbered slots, as many as the formation has positions; a sixteenth would need
    /// columns in both tables.
    /// </summary>
    public int Unit1Id { get; set; }
    public int Unit2Id { get; set; }
    public int Unit3Id { get; set; }
    public int Unit4Id { get; set; }
    public int Unit5Id { get; set; }
    public int Unit6Id { get; set; }
    public int Unit7Id { get; set; }
    public int Unit8Id { get; set; }
    public int Unit9Id { get; set; }
    public int Unit10Id { get; set; }
    public int Unit11Id { get; set; }
    public int Unit12Id { get; set; }
    public int Unit13Id { get; set; }
    public int Unit14Id { get; set; }
    public int Unit15Id { get; set; }
}
