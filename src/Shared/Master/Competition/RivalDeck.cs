namespace Qel.Shared.Master;

[MasterTable("mst_rival_deck_rule")]
public partial class MstRivalDeckRuleRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    public MstRivalDeckRuleTypeEnum Type { get; set; }
    /// <summary>General rule that fixes drafted cards' level.</summary>
    public long MstDeckRuleId { get; set; }
}

/// <summary>Tells which slot a draft pick fills.</summary>
[MasterTable("mst_rival_deck_card_pool")]
public partial class MstRivalDeckCardPoolRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>Pick number, 1 = first.</summary>
    [Index]
    public int GroupNumber { get; set; }
    public int PoolNumber { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>SPTOWER = tower slot, otherwise a card slot.</summary>
    public MstCardTagEnum SelectTag { get; set; }
    public float Rate { get; set; }
}

[MasterTable("mst_rival_deck_group")]
public partial class MstRivalDeckGroupRecord : IMasterRecord
{
    public long Id { get; set; }
    public int GroupNumber { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    public int DisplayPriority { get; set; }
    public int MaxDisplayCount { get; set; }
}

/// <summary>Own deck or drafted deck.</summary>
public enum MstRivalDeckRuleTypeEnum
{
    INVALID,
    NORMAL,
    CHICE,
}

/// <summary>Ids of MstRivalDeckRule rows.</summary>
public enum MstRivalDeckRuleEnum
{
    INVALID,
    NORMAL,
    CHICE1,
}
