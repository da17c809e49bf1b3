namespace Qel.Shared.Master;

/// <summary>Yield of one card given to the craft machine.</summary>
[MasterTable("mst_craft_resource")]
public partial class MstCraftResourceRecord : IMasterRecord
{
    public long Id { get; set; }
    public long ResourceId { get; set; }
    /// <summary>MstRarityEnum value.</summary>
    public int Rarity { get; set; }
    /// <summary>Above 0: for lucky cards only.</summary>
    [Index]
    public int Lucky { get; set; }
    /// <summary>MstItemTypeEnum value; 0 pays experience.</summary>
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    /// <summary>Per card.</summary>
    public int ItemNum { get; set; }
    /// <summary>Per card.</summary>
    public int Exp { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public string? Description { get; set; }
}

[MasterTable("mst_craftcard_count_coefficient")]
public partial class MstCraftcardCountCoefficientRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>MstRarityEnum value.</summary>
    public int Rarity { get; set; }
    /// <summary>Factor per craft card.</summary>
    public int Coef { get; set; }
    public int Development { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
}

/// <summary>Level of a team's craft machine.</summary>
[MasterTable("mst_craftmachine")]
public partial class MstCraftmachineRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Lv { get; set; }
    /// <summary>Least team power for this level.</summary>
    public int PowerLimit { get; set; }
    /// <summary>Id shared by its MstInkpotLottery rows.</summary>
    public long InkpotLotteryId { get; set; }
    public int CraftmachineGroupId { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
}

[MasterTable("mst_craftmachine_group")]
public partial class MstCraftmachineGroupRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public long LimitTime { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
}
