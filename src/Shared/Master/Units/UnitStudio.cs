namespace Qel.Shared.Master;

/// <summary>Model viewer camera for a card's unit, one row per view.</summary>
[MasterTable("mst_unit_studio")]
public partial class MstUnitStudioRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    [Index]
    public long CardId { get; set; }
    /// <summary>View kind; the viewer picks by position instead.</summary>
    public int Type { get; set; }
    /// <summary>Camera position.</summary>
    public float PosX { get; set; }
    /// <summary>Camera position.</summary>
    public float PosY { get; set; }
    /// <summary>Camera position.</summary>
    public float PosZ { get; set; }
    /// <summary>Look-at point, relative to the viewer's own x.</summary>
    public float TargetX { get; set; }
    /// <summary>Look-at point.</summary>
    public float TargetY { get; set; }
    /// <summary>Look-at point.</summary>
    public float TargetZ { get; set; }
    /// <summary>Animation track group left unmuted; empty means Default.</summary>
    public string? TrackGroup { get; set; }
}
