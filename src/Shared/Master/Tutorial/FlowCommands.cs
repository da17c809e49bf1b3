namespace Qel.Shared.Master;

/// <summary>Pauses, resumes or forwards the battle logic.</summary>
[MasterTable("mst_btltut_cmd_logicplay")]
public partial class MstBtltutCmdLogicplayRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Action 1 to 6.</summary>
    public int Type { get; set; }
    /// <summary>Logic cycles, for actions 5 and 6.</summary>
    public int Param { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_cmd_logicplay_type")]
public partial class MstBtltutCmdLogicplayTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

[MasterTable("mst_btltut_cmd_wait")]
public partial class MstBtltutCmdWaitRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>1 timer, 2 and 3 cycles, 4 battle end.</summary>
    public int Type { get; set; }
    /// <summary>Seconds or logic cycles, by Type.</summary>
    public float Param { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_cmd_wait_type")]
public partial class MstBtltutCmdWaitTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}
