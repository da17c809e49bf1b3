namespace Qel.Shared.Master;

/// <summary>Region that a team can declare.</summary>
[MasterTable("mst_region")]
public partial class MstRegionRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    /// <summary>Region code kept with the team.</summary>
    [Index]
    public string? Value { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
    [Localized("Description", JsonPosition = 4)]
    public string? _description;
}

[MasterTable("mst_option")]
public partial class MstOptionRecord : IMasterRecord
{
    /// <summary>MstOptionEnum value.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

/// <summary>Country where an option is offered.</summary>
[MasterTable("mst_option_enable")]
public partial class MstOptionEnableRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>MstOptionEnum value.</summary>
    public long OptionId { get; set; }
    /// <summary>"all" = everywhere.</summary>
    public string? EnableCountryCode { get; set; }
}

/// <summary>Rank within a team.</summary>
[MasterTable("mst_post")]
public partial class MstPostRecord : IMasterRecord
{
    /// <summary>MstPostEnum value.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
}

[MasterTable("mst_chat_client_settings")]
public partial class MstChatClientSettingsRecord : IMasterRecord
{
    /// <summary>MstChatClientSettingsEnum value.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>Seconds.</summary>
    public long Param1 { get; set; }
}

/// <summary>League that opens a feature.</summary>
[MasterTable("mst_contents_unlock")]
public partial class MstContentsUnlockRecord : IMasterRecord
{
    /// <summary>MstContentsUnlockEnum value.</summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    /// <summary>MstLeagueId row.</summary>
    [LookUp(typeof(MstLeagueIdRecord))]
    public long UnlockLeague { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
}

/// <summary>Yes or no in master data.</summary>
public enum MstBoolEnum
{
    False,
    True,
}

/// <summary>Ids of MstOption rows.</summary>
public enum MstOptionEnum
{
    INVALID,
    LIVE_STREAM,
    NIMB_INVITE,
}

/// <summary>Ids of MstPost rows.</summary>
public enum MstPostEnum
{
    INVALID,
    MEMBER,
    SUB_LEADER,
    LEADER,
}

/// <summary>Ids of MstContentsUnlock rows.</summary>
public enum MstContentsUnlockEnum
{
    INVALID,
    MASTERY,
    LIVE,
    MASTERS_THREEWIN_BONUS,
    TEAM,
    RIVAL_LEAGUE,
    TRI_ARENA,
}

/// <summary>Ids of MstChatClientSettings rows.</summary>
public enum MstChatClientSettingsEnum
{
    Invalid,
    LimitTimeMarginSec,
    ChatLogReloadTargetMarginSec,
    TeamDataReloadIntervalSec,
    ChatLogReloadIntervalSec,
    FreeTextSendIntervalSec,
    SupportMatchingCheckIntervalSec,
    ChatLogCacheValidSec,
}
