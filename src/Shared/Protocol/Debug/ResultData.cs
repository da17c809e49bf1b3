namespace Qel.Client.App;

public partial class DebugResultUserData
{
    public long LeagueId = 1;
    public long LeaguePoint;
    public string? UserName = "デバッグ";
    public long IconId = 10001;
    public long TitleId;
    /// <summary>Empty: in no team.</summary>
    public string? TeamName = "なし";
    /// <summary>Towers this side broke.</summary>
    public int BreakTowerCount;
    public int WinCount;
}

public partial class DebugLeagueResultData
{
    public int BasePoint;
    public int TowerBreakPoint;
    public int FirstTowerBreakPoint;
    public int MinionRushPoint;
    public int DrawBreakPoint;
    /// <summary>Points for the win streak.</summary>
    public int WinSteakPoint;
    /// <summary>Rewards.</summary>
    public DebugItemModel[]? DebugItemModels = [];
    public bool IsGoldBoost;
    /// <summary>Gold still winnable today.</summary>
    public int RemainingGold;
    /// <summary>Gold limit of a day.</summary>
    public int WinGoldPerDay;
    public bool IsLoseBonus;
    /// <summary>Packs still obtainable.</summary>
    public int RemainingPack;
    /// <summary>Pack limit of a day.</summary>
    public int WinPackPerDay = 10;
}

public partial class DebugRivalLeagueResultData
{
    public int BasePoint;
    public int FirstTowerBreakPoint;
    public int TimePoint;
}

public partial class DebugRaidPointData
{
    /// <summary>Raid fought.</summary>
    public int RaidDetailsId = 1;
    public int BasePt;
    public int BonusTowerBreakPt;
    public int BonusTowerDefensePt;
    public int BonusTimePt;
}

public partial class DebugBetResult
{
    public bool IsBet;
    public BtlLogicEnum.TeamType BetTeamType = BtlLogicEnum.TeamType.TType_Max;
    /// <summary>Bet coins won.</summary>
    public DebugItemModel[]? DebugItemModels = [];
}

/// <summary>Canned mastery gain for the result screen's debug run.</summary>
public partial class DebugMasteryResultData
{
    public MstCardEnum CardId = MstCardEnum.AMATERAS;
    public int CurrentLevel = 1;
    public int NextLevel = 1;
    public int CurrentPoint;
    public int NextPoint;
    /// <summary>Copies gained; 0: the item is given instead.</summary>
    public int Get = 1;
    /// <summary>Mastery gains left.</summary>
    public int RemainingNum = 3;
    public bool IsLimit;
    public bool IsBonus;
    public MstItemTypeEnum ItemType = MstItemTypeEnum.ITEM;
    public long ItemId = 1;
    public int ItemCount = 1;
    public bool IsAutoSale;
}

public partial class DebugTriArenaResult
{
    /// <summary>Event day.</summary>
    public int Day = 1;
    /// <summary>Day fought again.</summary>
    public bool IsRetry;
    public int LastWinStreak;
    public int LastHighScore;
}

public partial class DebugResultError
{
    /// <summary>Result voided by lag.</summary>
    public bool IsError;
    /// <summary>Results voided so far.</summary>
    public int Count = 1;
}

/// <summary>One canned reward item.</summary>
public partial class DebugItemModel
{
    public MstItemTypeEnum ItemType;
    public int ItemId;
    public long ItemCount;
}
