namespace Qel.Shared.Master;

[MasterTable("mst_cardpack")]
public partial class MstCardpackRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public long OpenMinutes { get; set; }
    /// <summary>MstCardpackRarityType row.</summary>
    [LookUp(typeof(MstCardpackRarityTypeRecord))]
    public long RarityId { get; set; }
    /// <summary>MstItem key for opening it at once.</summary>
    [LookUp(typeof(MstItemRecord))]
    public long OpenticketId { get; set; }
    public long TypeId { get; set; }
    public long UnlockLeague { get; set; }
    public int AdjustFlg { get; set; }
    /// <summary>MstCardpackChoice row; 0 for a pack without choice.</summary>
    public long ChoiceId { get; set; }
    [Localized("Name", JsonPosition = 1)]
    public string? _name;
    /// <summary>Name in the battle result's reward list.</summary>
    [Localized("ResultName", JsonPosition = 10)]
    public string? _resultName;
}

/// <summary>Cards offered by a choice pack.</summary>
[MasterTable("mst_cardpack_choice")]
public partial class MstCardpackChoiceRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    /// <summary>League for the info text of packs without listed cards.</summary>
    public long LeagueId { get; set; }
    /// <summary>MstRarity row; 0 takes that of the first card.</summary>
    public int RarityId { get; set; }
    public long CardId1 { get; set; }
    public long CardId2 { get; set; }
    public long CardId3 { get; set; }
    public long CardId4 { get; set; }
    public long CardId5 { get; set; }
    [Localized("Name", JsonPosition = 1)]
    public string? _name;
}

/// <summary>Pack rarity with its treasure-box art.</summary>
[MasterTable("mst_cardpack_rarity_type")]
public partial class MstCardpackRarityTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    /// <summary>MstCardpackRarityTypeEnum member name.</summary>
    public string? Value { get; set; }
    /// <summary>First number in the box asset names.</summary>
    public int Param0 { get; set; }
    /// <summary>Second number in the box asset names.</summary>
    public int Param1 { get; set; }
    [Localized("Name", JsonPosition = 1)]
    public string? _name;
}

/// <summary>Boost plan for card packs.</summary>
[MasterTable("mst_cardpack_saving_time")]
public partial class MstCardpackSavingTimeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public int EnableMinuts { get; set; }
    /// <summary>Remaining count of a fresh plan.</summary>
    public int MaxCount { get; set; }
    public int SavingRate { get; set; }
    /// <summary>1 = standard plan.</summary>
    public int DefaultFlag { get; set; }
    [Localized("Name", JsonPosition = 1)]
    public string? _name;
}

[MasterTable("mst_cardpack_suit")]
public partial class MstCardpackSuitRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

[MasterTable("mst_cardpack_suit_hand")]
public partial class MstCardpackSuitHandRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    public int SuitId0 { get; set; }
    public int SuitId1 { get; set; }
    public int SuitId2 { get; set; }
    public int SuitId3 { get; set; }
    public int SuitId4 { get; set; }
    public int RewardPackId { get; set; }
}

[MasterTable("mst_cardpack_suit_rate")]
public partial class MstCardpackSuitRateRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public long SuitId { get; set; }
    public float Rate { get; set; }
}

[MasterTable("mst_cardpack_type")]
public partial class MstCardpackTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
}

/// <summary>Spare copies of unit cards allowed per rarity.</summary>
[MasterTable("mst_card_possession_limit")]
public partial class MstCardPossessionLimitRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>MstRarityEnum value.</summary>
    public int Rarity { get; set; }
    /// <summary>Copies allowed on top of those still needed for levelling.</summary>
    public long ExtraCount { get; set; }
}

/// <summary>Ids of MstCardpackRarityType rows.</summary>
public enum MstCardpackRarityTypeEnum
{
    Invalid,
    Bronze,
    Silver,
    Gold,
    Platinum,
    Jack = 21,
    Queen,
    King,
    Ace,
    Wood = 50,
    Trophy_00 = 1000,
    Trophy_01,
    Trophy_02,
    Trophy_03,
    Trophy_10 = 1010,
    Trophy_11,
    Trophy_12,
    Trophy_13,
    Trophy_20 = 1020,
    Trophy_21,
    Trophy_22,
    Trophy_23,
    Trophy_30 = 1030,
    Trophy_31,
    Trophy_32,
    Trophy_33,
    Shop_Gold_01 = 3001,
    Shop_Gold_02,
    Shop_Gold_03,
    Shop_Gold_04,
    Shop_Gold_05,
    Shop_Gold_06,
    Shop_Gold_07,
    Shop_Gold_08,
    Shop_Gold_09,
    Shop_Gold_10,
    Shop_Gold_11,
    Shop_Gold_12,
    Shop_Rainbow_01 = 3101,
    Shop_Rainbow_02,
    Shop_Rainbow_03,
    Shop_Rainbow_04,
    Shop_Rainbow_05,
    Shop_Rainbow_06,
    Shop_Rainbow_07,
    Shop_Rainbow_08,
    Shop_Rainbow_09,
    Shop_Rainbow_10,
    Shop_Rainbow_11,
    Shop_Rainbow_12,
    Craft_0 = 5001,
    Craft_1,
    Craft_2,
    Craft_3,
    Carol = 5100,
}
