namespace Qel.Shared.Master;

/// <summary>Step of a league ladder.</summary>
[MasterTable("mst_league")]
public partial class MstLeagueRecord : IMasterRecord
{
    public long Id { get; set; }
    /// <summary>Ladder, an MstLeagueSettingId row.</summary>
    [Index]
    public long SettingId { get; set; }
    /// <summary>MstLeagueId row.</summary>
    [LookUp(typeof(MstLeagueIdRecord))]
    public long LeagueId { get; set; }
    [LookUp(typeof(MstStadiumRecord))]
    public long StadiumId { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Lowest point total, included.</summary>
    public int PtFrom { get; set; }
    /// <summary>Highest point total, included.</summary>
    public int PtTo { get; set; }
    /// <summary>Goal displayed in the top league.</summary>
    public int PtMax { get; set; }
    public int PtDemotedFromTop { get; set; }
    public int PtGetWin { get; set; }
    public int PtGetLose { get; set; }
    public int PtGetDraw { get; set; }
    public int PtReset { get; set; }
    public int EnableDemoted { get; set; }
    public int LvCap { get; set; }
    /// <summary>Team-craft limit for N cards.</summary>
    public int NDisposal { get; set; }
    /// <summary>Team-craft limit for R cards.</summary>
    public int RDisposal { get; set; }
    /// <summary>Team-craft limit for SR cards.</summary>
    public int SrDisposal { get; set; }
    /// <summary>Team-craft limit for HR cards.</summary>
    public int HrDisposal { get; set; }
    /// <summary>MstDeckRule row.</summary>
    public long DeckRule { get; set; }
    public int MinDeckPower { get; set; }
    public int WaitsecSameGroup { get; set; }
}

/// <summary>League as players see it.</summary>
[MasterTable("mst_league_id")]
public partial class MstLeagueIdRecord : IMasterRecord
{
    /// <summary>MstLeagueIdEnum value.</summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    /// <summary>MstLeagueIdEnum member name.</summary>
    public string? Value { get; set; }
    public int Development { get; set; }
    /// <summary>Sprite name.</summary>
    public string? Emblem { get; set; }
    /// <summary>HTML colour.</summary>
    public string? Color { get; set; }
}

/// <summary>League ladder.</summary>
[MasterTable("mst_league_setting_id")]
public partial class MstLeagueSettingIdRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Name { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
}

[MasterTable("mst_league_season_base")]
public partial class MstLeagueSeasonBaseRecord : IMasterRecord
{
    public long Id { get; set; }
    public string? Value { get; set; }
    public int Development { get; set; }
    public DateTime Start { get; set; }
    /// <summary>First moment after the season.</summary>
    public DateTime End { get; set; }
    /// <summary>Ladder, an MstLeagueSettingId row.</summary>
    public long SettingId { get; set; }
    /// <summary>Above 0: selectable as a past season.</summary>
    public int RankingDisplay { get; set; }
    /// <summary>Title; {0} and {1} may enclose its resized part.</summary>
    [Localized("Name", JsonPosition = 1)]
    public string? _name;
}

[MasterTable("mst_league_season_reward")]
public partial class MstLeagueSeasonRewardRecord : IMasterRecord
{
    /// <summary>Season; repeats for each reward.</summary>
    public long Id { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public long LeagueId { get; set; }
    public long ItemId { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public int Type { get; set; }
    /// <summary>Amount.</summary>
    public int Val { get; set; }
}

/// <summary>Reward for entering a league.</summary>
[MasterTable("mst_league_reach_reward")]
public partial class MstLeagueReachRewardRecord : IMasterRecord
{
    public long Id { get; set; }
    public long LeagueId { get; set; }
    public string? Name { get; set; }
    public int Development { get; set; }
    public int ItemId { get; set; }
    /// <summary>MstItemTypeEnum value.</summary>
    public int Type { get; set; }
    /// <summary>Amount.</summary>
    public int Val { get; set; }
}

/// <summary>Ids of MstLeagueId rows.</summary>
public enum MstLeagueIdEnum
{
    INVALID,
    LEAGUE1,
    LEAGUE2,
    LEAGUE3,
    LEAGUE4,
    LEAGUE5,
    LEAGUE6,
    LEAGUE7,
    LEAGUE8,
    LEAGUE9,
    LEAGUE10,
    LEAGUE11,
    LEAGUE12,
    LEAGUE13,
    LEAGUE14,
    LEAGUE15,
    LEAGUE16,
    LEAGUE17,
}

/// <summary>Ids of MstLeague rows.</summary>
public enum MstLeagueEnum
{
    LEAGUE0,
    LEAGUE_1_D0,
    LEAGUE_1_D1,
    LEAGUE_1_D2,
    LEAGUE_1_D3,
    LEAGUE_1_C0,
    LEAGUE_1_C1,
    LEAGUE_1_C2,
    LEAGUE_1_C3,
    LEAGUE_1_B0,
    LEAGUE_1_B1,
    LEAGUE_1_B2,
    LEAGUE_1_B3,
    LEAGUE_1_A0,
    LEAGUE_1_A1,
    LEAGUE_1_A2,
    LEAGUE_1_A3,
    LEAGUE2_B = 999001,
    LEAGUE2_B1,
    LEAGUE2_B2,
    LEAGUE2_B3,
    LEAGUE2_A,
    LEAGUE2_A1,
    LEAGUE2_A2,
    LEAGUE2_A3,
}
