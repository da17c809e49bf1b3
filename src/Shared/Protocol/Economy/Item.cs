namespace Qel.Shared.Constants.Common;

/// <summary>A thing with its count, gained or spent.</summary>
[Record]
public partial class ItemModel
{
    public MstItemTypeEnum ItemType { get; set; }
    /// <summary>Id within ItemType.</summary>
    public int ItemId { get; set; }
    public long ItemCount { get; set; }
    /// <summary>Reason of gain.</summary>
    public EnumAddType Tag { get; set; }
    /// <summary>Reason of spending.</summary>
    public EnumUseType UseTag { get; set; }
    /// <summary>Carried only; readers use SubParamDic.</summary>
    public int AutoSaleTargetItemId { get; set; }
    /// <summary>Carried only; readers use SubParamDic.</summary>
    public long TargetEventLoginBonusId { get; set; }
    /// <summary>Carried only; readers use SubParamDic.</summary>
    public bool IsNew { get; set; }
    /// <summary>Null when the entry has none.</summary>
    public Dictionary<EnumSubParamType, long>? SubParamDic { get; set; }

    public long GetTargetEventLoginBonusId() => SubParamDic?.GetValueOrDefault(EnumSubParamType.TargetEventLoginBonusId) ?? 0;

    public void SetAutoSaleTargetItemId(long itemId) => (SubParamDic ??= [])[EnumSubParamType.AutoSaleTargetItemId] = itemId;
}

/// <summary>Player's stock of one item.</summary>
[Record]
public partial class ItemDataModel
{
    public int ItemId { get; set; }
    public int ItemCount { get; set; }
    /// <summary>Ever gained.</summary>
    public int TotalCount { get; set; }
    /// <summary>Ever spent.</summary>
    public int TotalUseCount { get; set; }
}

/// <summary>Player's stock of one team gift.</summary>
[Record]
public partial class GiftDataModel
{
    public long GiftId { get; set; }
    /// <summary>In stock.</summary>
    public long CrntCnt { get; set; }
    /// <summary>Ever gained.</summary>
    public long TotalCnt { get; set; }
    /// <summary>Ever spent.</summary>
    public long TotalUseCnt { get; set; }
}

/// <summary>Reason why an item entry was granted.</summary>
public enum EnumAddType
{
    None,
    Init,
    BattleReward,
    LeagueReach,
    Mission,
    CardPack,
    CardPackCertainly,
    ShopCardPack,
    ShopCardPackCertainly,
    MissionCardPack,
    MissionCardPackCertainly,
    TowerAutoSell,
    CardAutoSell,
    BetTicket,
    BetCoin,
    TutorialComplete,
    ShopBuy,
    SeasonReward,
    SeasonRewardCardPack,
    RankingReward,
    RankingRewardCardPack,
    LoginBonus,
    RivalSeasonReward,
    RivalSeasonRewardCardPack,
    RivalRankingReward,
    RivalRankingRewardCardPack,
    RivalThreeBonus,
    CraftcardCreate,
    InkpotOpen,
    CardNicePlay,
    Purchase,
    PurchaseVip,
    VipLoginBonus,
    TrophyReward,
    GiftOpen,
    KestoReward,
    SubjugationReward,
    SupportReward,
    ShopCraftCard,
    BetEvent,
    MastersLeagueThreeBonus,
    NimbReward,
    VipLoginBonus7,
    VipLoginBonus30,
    GymReward,
    PurchaseCardPack,
    MasteryBonus,
    ChoiceCardpack,
    ItemAutoSale,
    TearoffReward,
    TearoffCountReward,
    TeamMissionReward,
    EventLoginBonus,
    TriDailyWinStreakReward,
    TriTotalWinReward,
    ShopBonus,
    PurchaseBonus,
    VipLoginBonusGoldPass,
    VipLoginBonusCraftPass,
    Compensate = 3000,
    Debug = 9999,
}

/// <summary>Reason why an item entry was spent.</summary>
public enum EnumUseType
{
    None,
    CardReinforce,
    TowerReinforce,
    BetTicketUse,
    BetCoinUse,
    ShopUse,
    CreateTeam,
    CreateCraftcard,
    RivalResetBattle,
    OpenCardPack,
    TutorialInit,
    SendGift,
    SubjugationStaminaRecovery,
    ShopCraftCard,
    TriArenaReChallange,
    Collection = 3000,
    Debug = 9999,
}

/// <summary>Keys of ItemModel.SubParamDic.</summary>
public enum EnumSubParamType
{
    IsNew,
    AutoSaleTargetItemId,
    TargetEventLoginBonusId,
    CardpackSettingId,
}
