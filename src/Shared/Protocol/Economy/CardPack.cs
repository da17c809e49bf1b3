namespace Qel.Shared.Constants.Common;

/// <summary>State of a card-pack slot.</summary>
public enum EnumCardPackState
{
    Unopened,
    Opening,
    Opened,
}

/// <summary>What a pack holds, per league.</summary>
[Record]
public partial class CardPackMstData
{
    /// <summary>MstCardpackRecord id; 0 = no pack.</summary>
    public long PackId { get; set; }
    /// <summary>Usual opening time.</summary>
    public long SettingOpenMinutes { get; set; }
    public long LeagueId { get; set; }
    /// <summary>Items beside cards.</summary>
    public CardPackInnerItem[]? InnerItems { get; set; }
    /// <summary>Cards drawn, by rarity.</summary>
    public LotteryRarityCardCount[]? LotteryRarityCardCount { get; set; }
    /// <summary>Choice packs: copies given, by rarity.</summary>
    public ChoiceRarityCardCount[]? ChoiceCardCounts { get; set; }
    /// <summary>Craft boxes: craft cards given.</summary>
    public CardPackInnerItem[]? CraftCardCounts { get; set; }
}

[Record]
public partial class CardPackInnerItem
{
    /// <summary>MstItemEnum value.</summary>
    public long ItemId { get; set; }
    public long MinCount { get; set; }
    public long MaxCount { get; set; }
}

[Record]
public partial class LotteryRarityCardCount
{
    /// <summary>MstRarityEnum value.</summary>
    public int Rarity { get; set; }
    public long Min { get; set; }
    public long Max { get; set; }
}

[Record]
public partial class ChoiceRarityCardCount
{
    /// <summary>MstRarityEnum value.</summary>
    public int Rarity { get; set; }
    public long Count { get; set; }
}

/// <summary>A player's place for a won card pack.</summary>
[Record]
public partial class CardPackDataModel
{
    /// <summary>0 to 4.</summary>
    public int SlotId { get; set; }
    /// <summary>First card on offer, once fixed.</summary>
    public long? ChoiceCardId1 { get; set; }
    /// <summary>Second card on offer, once fixed.</summary>
    public long? ChoiceCardId2 { get; set; }
    public EnumCardPackState State { get; set; }
    /// <summary>Own opening time; -1 = the pack's.</summary>
    public int OpenMinutes { get; set; }
    /// <summary>Free opening from then on, while Opening.</summary>
    public DateTimeOffset CanOpenDatetime { get; set; }
    public CardPackMstData? MstData { get; set; }
}

/// <summary>Player's copies of one card.</summary>
[Record]
public partial class CardCntDataModel
{
    public long CardId { get; set; }
    /// <summary>Unspent.</summary>
    public long CrntCnt { get; set; }
    /// <summary>Ever gained; above 0 the card is owned.</summary>
    public long TotalCnt { get; set; }
    /// <summary>Spent.</summary>
    public long TotalUseCnt { get; set; }
}

/// <summary>Bundle of granted user records; in no message.</summary>
[Record]
public partial class RewardItemsModel
{
    public List<ItemDataModel>? ItemData { get; set; }
    public List<CardCntDataModel>? CardCntData { get; set; }
    public List<CardData>? CardData { get; set; }
    public List<TowerData>? TowerDatas { get; set; }
    public List<CardPackDataModel>? CardpackSlotStates { get; set; }
    public List<AutoOpenCardPackModel>? AutoCardPackData { get; set; }
    public List<IconDataModel>? IconDatas { get; set; }
    public List<TitleDataModel>? TitleDatas { get; set; }
}

/// <summary>A pack that opened by itself; in no message.</summary>
[Record]
public partial class AutoOpenCardPackModel
{
    public long PackId { get; set; }
    public int Idx { get; set; }
    /// <summary>What it gave.</summary>
    public RewardItemsModel? Lotted { get; set; }
}
