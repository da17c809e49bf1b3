namespace Qel.Shared.Master;

[MasterTable("mst_btltut_cmd_camera")]
public partial class MstBtltutCmdCameraRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>1 follow a unit, 2 return, 3 shake.</summary>
    public int Type { get; set; }
    public int UnitId { get; set; }
    /// <summary>Distance while following.</summary>
    public float CameraDist { get; set; }
    /// <summary>Seconds of following.</summary>
    public float Sec { get; set; }
    /// <summary>Delay of the shake.</summary>
    public float WaitSec { get; set; }
    public float ShakeTime { get; set; }
    public float ShakeRadius { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_cmd_camera_type")]
public partial class MstBtltutCmdCameraTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

/// <summary>The row id itself selects the fade.</summary>
[MasterTable("mst_btltut_cmd_fade")]
public partial class MstBtltutCmdFadeRecord : IMasterRecord
{
    /// <summary>1 fade in, 2 fade out, 3 white, 4 hidden.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

/// <summary>Moves the touch-block frame onto a target.</summary>
[MasterTable("mst_btltut_cmd_focus")]
public partial class MstBtltutCmdFocusRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Name of the target; Off closes the frame.</summary>
    public string? Key { get; set; }
    /// <summary>Unused.</summary>
    public float X { get; set; }
    /// <summary>Unused.</summary>
    public float Y { get; set; }
    /// <summary>Unused.</summary>
    public float Width { get; set; }
    /// <summary>Unused.</summary>
    public float Height { get; set; }
}
