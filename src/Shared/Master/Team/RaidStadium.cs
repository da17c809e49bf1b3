namespace Qel.Shared.Master;

[MasterTable("mst_subjugation_stadium")]
public partial class MstSubjugationStadiumRecord : IMasterRecord
{
    /// <summary>Difficulty of the raid stages played here.</summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Asset of the battle field.</summary>
    public string? FieldName { get; set; }
    /// <summary>Cue from the battle start.</summary>
    public string? BattleBgm { get; set; }
    /// <summary>Cue once a tower has fallen.</summary>
    public string? BattleBgmFirstBreak { get; set; }
    /// <summary>Cue after the first 60 seconds.</summary>
    public string? BattleBgmMpUp { get; set; }
}

[MasterTable("mst_subjugation_deck")]
public partial class MstSubjugationDeckRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

/// <summary>Starting level of bond units by raid points.</summary>
[MasterTable("mst_subjugation_bondunit_initlv")]
public partial class MstSubjugationBondunitInitlvRecord : IMasterRecord
{
    public long Id { get; set; }
    public long RewardGroup { get; set; }
    public long Point { get; set; }
    public int InitLv { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}
