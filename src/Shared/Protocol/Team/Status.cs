namespace Qel.Shared.UserTeam;

/// <summary>Flags behind the team badges.</summary>
[Record]
public partial class FooterData
{
    /// <summary>Unread.</summary>
    public bool JoinFlag { get; set; }
    /// <summary>Unread.</summary>
    public bool InvitedFlag { get; set; }
    public LastMsgInfo? LastChatMsgInfo { get; set; }
    /// <summary>Raid stamina left.</summary>
    public bool PlayableFlag { get; set; }
    public bool TrophyRewardableFlag { get; set; }
    public bool TeamMissionClearFlag { get; set; }
    public bool CraftableFlag { get; set; }
    /// <summary>Team mission orders left; rewritten by the client.</summary>
    public bool CanOrderFlag { get; set; }
    /// <summary>An ink pot is full.</summary>
    public bool DischargeableFlag { get; set; }
}

/// <summary>Newest message of the team chat.</summary>
[Record]
public partial class LastMsgInfo
{
    public long Idx { get; set; }
    /// <summary>Unread.</summary>
    public long MsgNo { get; set; }
}

/// <summary>Trophy state of a team.</summary>
[Record]
public partial class TrophyData
{
    /// <summary>Trophy reached, 0 for none.</summary>
    public long TrohpyID { get; set; }
    public long RankID { get; set; }
    /// <summary>Star grade.</summary>
    public int Rarity { get; set; }
    /// <summary>Unread.</summary>
    public int NextPoint { get; set; }
    /// <summary>Points above the trophy reached.</summary>
    public int DispPoint { get; set; }
    /// <summary>Reward not yet claimed.</summary>
    public bool Rewardable { get; set; }
}

/// <summary>A trophy won earlier.</summary>
[Record]
public partial class TrophyHistoryData
{
    public long TrophyId { get; set; }
    public long RankId { get; set; }
    /// <summary>Star grade.</summary>
    public int Rarity { get; set; }
    public DateTimeOffset AchievedTime { get; set; }
}

/// <summary>Battle state of a team member; unread.</summary>
[Record]
public partial class UserBattleData
{
    public long UserId { get; set; }
    public long RoomId { get; set; }
    public long BattleId { get; set; }
    /// <summary>BattleType value as signed byte.</summary>
    public sbyte BattleType { get; set; }
}

/// <summary>Craft donation of a team member.</summary>
[Record]
public partial class UserCraftPoint
{
    public long UserId { get; set; }
    public int Point { get; set; }
}

/// <summary>Number of crafts of a team member.</summary>
[Record]
public partial class UserCraftedNum
{
    public long UserId { get; set; }
    public int Num { get; set; }
}
