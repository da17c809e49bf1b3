namespace Qel.Shared.Master;

[MasterTable("mst_mission")]
public partial class MstMissionRecord : IDatedRecord
{
    public long Id { get; set; }
    /// <summary>MstMissionCategoryTypeEnum value.</summary>
    public int Category { get; set; }
    /// <summary>MstEventMissionGroup row, for event missions.</summary>
    public long EventMissionGroup { get; set; }
    public string? Name { get; set; }
    /// <summary>MstMissionIconType row.</summary>
    public int IconType { get; set; }
    /// <summary>MstMissionClearType row, what is counted.</summary>
    public long ClearType { get; set; }
    /// <summary>Count to reach.</summary>
    public int ClearVal { get; set; }
    /// <summary>Condition row, in the table chosen by the clear type.</summary>
    public long ClearConditionId { get; set; }
    /// <summary>MstMissionOpenConditionData row.</summary>
    public long OpenConditionId { get; set; }
    /// <summary>MstMissionReward row; below 1 none.</summary>
    public int RewardId1 { get; set; }
    /// <summary>MstMissionReward row; below 1 none.</summary>
    public int RewardId2 { get; set; }
    public DateTime StartTime { get; set; }
    public DateTime EndTime { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Description for the player.</summary>
    [Localized("Message", JsonPosition = 4)]
    public string? _message;
}

[MasterTable("mst_mission_reward")]
public partial class MstMissionRewardRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public long ItemType { get; set; }
    public long ItemId { get; set; }
    public int ItemCount { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_mission_category_type")]
public partial class MstMissionCategoryTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
}

/// <summary>What a mission counts.</summary>
[MasterTable("mst_mission_clear_type")]
public partial class MstMissionClearTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int InitialValue { get; set; }
    public int Development { get; set; }
    /// <summary>Selects the table ClearConditionId points into.</summary>
    public MstMissionCcRelationEnum RelationConditionType { get; set; }
}

[MasterTable("mst_mission_icon_type")]
public partial class MstMissionIconTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    /// <summary>Sprite name.</summary>
    public string? Path { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
}

/// <summary>Mission as an entry of a group.</summary>
[MasterTable("mst_mission_group")]
public partial class MstMissionGroupRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Idx { get; set; }
    public long MissionId { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_mission_recheck")]
public partial class MstMissionRecheckRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>MstMissionCategoryTypeEnum value.</summary>
    public long Category { get; set; }
    public long MissionId { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
}

/// <summary>Tab of event missions.</summary>
[MasterTable("mst_event_mission_group")]
public partial class MstEventMissionGroupRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    /// <summary>Banner base name for the league screen.</summary>
    public string? HomeBanner { get; set; }
    /// <summary>Banner base name for the tab.</summary>
    public string? TabBanner { get; set; }
    /// <summary>Larger values come first.</summary>
    public long Priority { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    [Localized("DisplayName", JsonPosition = 2)]
    public string? _displayName;
}

public enum MstMissionCategoryTypeEnum
{
    None,
    Normal,
    Event,
    NicePlay,
    Team,
    Tearoff,
}

/// <summary>What missions count, by the ids of MstMissionClearType rows.</summary>
public enum MstMissionClearTypeEnum
{
    None,
    /// <summary>Battles in the league.</summary>
    Battles,
    /// <summary>The same, won.</summary>
    Wins,
    Towers,
    /// <summary>Cards played in battles.</summary>
    Cards,
    Draws,
    NicePlays,
    Packs,
    /// <summary>Levels of cards and towers.</summary>
    Growth,
    Crafts,
    /// <summary>Different cards that the player has.</summary>
    Collection,
    Purchases,
    /// <summary>Battles watched while they run.</summary>
    Watches,
    Trainings,
    /// <summary>Battles won in the league with a given card in the deck.</summary>
    Companion,
    /// <summary>Battles won in the league with a given deck.</summary>
    Deck = 23,
    LeaguePoints = 96,
}

/// <summary>Table that a mission condition id points into.</summary>
public enum MstMissionCcRelationEnum
{
    INVALID,
    BATTLE_CONDITION,
    DECK_CONDITION,
    RARITY_CONDITION,
    CHARA_CONDITION,
}
