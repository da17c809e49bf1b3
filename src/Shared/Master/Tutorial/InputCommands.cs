namespace Qel.Shared.Master;

/// <summary>Places a card without any input.</summary>
[MasterTable("mst_btltut_cmd_carddispos")]
public partial class MstBtltutCmdCarddisposRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Battle player type that gets the unit.</summary>
    public int PlayerType { get; set; }
    public long CardId { get; set; }
    /// <summary>Grid column.</summary>
    public int X { get; set; }
    /// <summary>Grid row.</summary>
    public int Z { get; set; }
}

/// <summary>Guides the player to deploy a hand card.</summary>
[MasterTable("mst_btltut_cmd_disposinst")]
public partial class MstBtltutCmdDisposinstRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Hand slot from 0.</summary>
    public int Index { get; set; }
    /// <summary>Grid column.</summary>
    public int X { get; set; }
    /// <summary>Grid row.</summary>
    public int Z { get; set; }
}

/// <summary>Guides the player to aim a draw.</summary>
[MasterTable("mst_btltut_cmd_drawinst")]
public partial class MstBtltutCmdDrawinstRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int UnitId { get; set; }
    /// <summary>Target in field units.</summary>
    public float X { get; set; }
    /// <summary>Target in field units.</summary>
    public float Z { get; set; }
    /// <summary>Allowed distance of the line's end.</summary>
    public float Radius { get; set; }
}

/// <summary>Enables or disables hand cards.</summary>
[MasterTable("mst_btltut_cmd_deckinput")]
public partial class MstBtltutCmdDeckinputRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>0 all off, 1 all on, 2 one off, 3 one on.</summary>
    public int Type { get; set; }
    /// <summary>Hand slot for types 2 and 3.</summary>
    public int Index { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_cmd_deckinput_type")]
public partial class MstBtltutCmdDeckinputTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}
