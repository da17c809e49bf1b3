namespace Qel.Shared.Master;

/// <summary>Card pack for the wins of a day.</summary>
[MasterTable("mst_rival_battle_reward")]
public partial class MstRivalBattleRewardRecord : IMasterRecord
{
    /// <summary>MstRivalGroup row; repeats for each win count.</summary>
    public long Id { get; set; }
    public int WinCount { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    [LookUp(typeof(MstCardpackRecord))]
    public int CardPackId { get; set; }
}

/// <summary>Price for replaying a battle day.</summary>
[MasterTable("mst_rival_battle_reset")]
public partial class MstRivalBattleResetRecord : IMasterRecord
{
    /// <summary>MstRivalGroup row.</summary>
    public long Id { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public int ItemType { get; set; }
    public int ItemId { get; set; }
    /// <summary>Amount.</summary>
    public int ItemVal { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

/// <summary>Reward for a place within the arena.</summary>
[MasterTable("mst_rival_ranking_reward")]
public partial class MstRivalRankingRewardRecord : IMasterRecord
{
    /// <summary>MstRivalGroup row; repeats for each reward.</summary>
    public long Id { get; set; }
    /// <summary>Place, 1 = first.</summary>
    public int Order { get; set; }
    /// <summary>Counts the rewards of a place from 1.</summary>
    public int RewardNumber { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public int ItemType { get; set; }
    public int ItemId { get; set; }
    /// <summary>Amount.</summary>
    public int ItemVal { get; set; }
    public int MainReward { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

/// <summary>Reward for a place in the season.</summary>
[MasterTable("mst_rival_season_reward")]
public partial class MstRivalSeasonRewardRecord : IMasterRecord
{
    /// <summary>MstRivalGroup row; repeats for each reward.</summary>
    public long Id { get; set; }
    /// <summary>Place, 1 = first.</summary>
    public int Order { get; set; }
    /// <summary>Counts the rewards of a place from 1.</summary>
    public int RewardNumber { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public int ItemType { get; set; }
    public int ItemId { get; set; }
    /// <summary>Amount.</summary>
    public int ItemVal { get; set; }
    public int MainReward { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}
