namespace Qel.Shared.User;

/// <summary>One player's entry in the server's match store.</summary>
[Record]
public partial class DebugRedisOvMatchResult
{
    public long BattleId { get; set; }
    public long UserId { get; set; }
    /// <summary>Player number within the battle.</summary>
    public int PlayerNum { get; set; }
    /// <summary>BattleType value as a number.</summary>
    public sbyte BattleType { get; set; }
    public short MapId { get; set; }
    /// <summary>Cache entry kept with the match.</summary>
    public string? MemcacheKey { get; set; }
    public byte[]? MemcacheValue { get; set; }
    public string? ResultKey { get; set; }
    public long RoomId { get; set; }
    public long ServerId { get; set; }
    public DateTimeOffset CreateDate { get; set; }
    public sbyte Status { get; set; }
    public sbyte DeckId { get; set; }
    public long SeasonId { get; set; }
    public short RuleId { get; set; }
    public long IconId { get; set; }
    public long TitleId { get; set; }
    public long Rank { get; set; }
    public long LeagueId { get; set; }
    public bool IsCpuBattle { get; set; }
    public long MatchSettingId { get; set; }
    public long CpuId { get; set; }
}
