namespace Qel.Shared.Master;

[MasterTable("mst_deck_rule")]
public partial class MstDeckRuleRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Fewest draw cards.</summary>
    public int DrawcardLimitMin { get; set; }
    /// <summary>Most draw cards.</summary>
    public int DrawcardLimit { get; set; }
    /// <summary>Most bond cards.</summary>
    public int BondscardLimit { get; set; }
    public int HrLimit { get; set; }
    public int SrLimit { get; set; }
    public int RLimit { get; set; }
    public int NLimit { get; set; }
    /// <summary>Most cards of cost 1; the next nine likewise.</summary>
    public int Cost1Limit { get; set; }
    public int Cost2Limit { get; set; }
    public int Cost3Limit { get; set; }
    public int Cost4Limit { get; set; }
    public int Cost5Limit { get; set; }
    public int Cost6Limit { get; set; }
    public int Cost7Limit { get; set; }
    public int Cost8Limit { get; set; }
    public int Cost9Limit { get; set; }
    public int Cost10Limit { get; set; }
    public int TotalCostMin { get; set; }
    public int TotalCostMax { get; set; }
    /// <summary>Highest card level of the league.</summary>
    public int CardLevelCap { get; set; }
    /// <summary>Level shown in rival choice decks.</summary>
    public int CardLevelFixed { get; set; }
    /// <summary>Card id that the deck must hold.</summary>
    public int FixedCard1 { get; set; }
    public int FixedCard2 { get; set; }
    public int FixedCard3 { get; set; }
    public int FixedCard4 { get; set; }
    public int FixedCard5 { get; set; }
    public int FixedCard6 { get; set; }
    public int FixedCard7 { get; set; }
    public int FixedCard8 { get; set; }
    /// <summary>Card id that the deck may not hold.</summary>
    public int BanCard1 { get; set; }
    public int BanCard2 { get; set; }
    public int BanCard3 { get; set; }
    public int BanCard4 { get; set; }
    public int BanCard5 { get; set; }
    public int BanCard6 { get; set; }
    public int BanCard7 { get; set; }
    public int BanCard8 { get; set; }
}

/// <summary>Connection health settings; the client uses row 1.</summary>
[MasterTable("mst_battle_health_check")]
public partial class MstBattleHealthCheckRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Silence after which a keepalive is sent.</summary>
    public long KeepaliveIntervalMillisec { get; set; }
    /// <summary>Patience with an unanswered keepalive.</summary>
    public long KeepaliveWaitMillisec { get; set; }
    /// <summary>Unused by the client.</summary>
    public long FaildCountHealthCheck { get; set; }
    /// <summary>Unused by the client.</summary>
    public long SuccessCountHealthCheck { get; set; }
    /// <summary>Connect time-out of the socket.</summary>
    public long TimeoutMillisec { get; set; }
    /// <summary>Above 0: the battle shows the connection state.</summary>
    public long JudgeFaildWebsocketDisconnect { get; set; }
    /// <summary>Later answers count as delayed.</summary>
    public long JudgeDelayMillisec { get; set; }
    /// <summary>Unused by the client.</summary>
    public long JudgeBattleInvalidLagCount { get; set; }
    /// <summary>Lag losses voided per day.</summary>
    public long DailyBattleInvalidCount { get; set; }
}
