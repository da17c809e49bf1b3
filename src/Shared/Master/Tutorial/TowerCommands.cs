namespace Qel.Shared.Master;

[MasterTable("mst_btltut_cmd_towerhp")]
public partial class MstBtltutCmdTowerhpRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Owner as a battle player type.</summary>
    public int PlayerType { get; set; }
    /// <summary>Tower number of the simulation.</summary>
    public int TowerNo { get; set; }
    /// <summary>Breaks the tower at 0.</summary>
    public int Hp { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_cmd_towerminion")]
public partial class MstBtltutCmdTowerminionRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}
