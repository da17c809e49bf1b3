/*
 * Defines what a typed chat message can carry, from join requests and gifts to replays, decks and
 * invitations. Each class implements the empty IMsgContentsData, so the different contents can be
 * held under one type and told apart by their class. The MessageContents numbers run from 1 to 9
 * without repeats; a new class needs a number of its own, and changing an existing one would alter
 * which contents that number stands for.
 */
namespace Qel.Shared.Chat;

/// <summary>Marker of typed chat message contents.</summary>
public partial interface IMsgContentsData
{
}

[Record, MessageContents(1)]
public partial class JoinRequestData : IMsgContentsData
{
    /// <summary>Offer id.</summary>
    public long Idx { get; set; }
    /// <summary>
    /// Text sent with the request; nullable, so a request may come without one.
    /// </summary>
    public string? Msg { get; set; }
    /// <summary>TeamOfferStatusDef value; 0 = open.</summary>
    public int Status { get; set; }
}

[Record, MessageContents(2)]
public partial class GiftSendData : IMsgContentsData
{
    /// <summary>Id for the open-gift command.</summary>
    public long Idx { get; set; }
    /// <summary>MstGiftRecord id.</summary>
    public long GiftId { get; set; }
    /// <summary>
    /// User id of the sender; the gift itself is opened by Idx, not by this.
    /// </summary>
    public long SentUserId { get; set; }
    /// <summary>Openable until then.</summary>
    public DateTimeOffset LimitTime { get; set; }
    /// <summary>0 openable, 1 taken, else unavailable.</summary>
    public int Status { get; set; }
}

/// <summary>A shared replay.</summary>
[Record, MessageContents(3)]
public partial class ReplayInfoData : IMsgContentsData
{
    public string? Comment { get; set; }
    /// <summary>
    /// The replay proper; nullable, as is ReplaySupportInfo, so test each before opening the
    /// replay.
    /// </summary>
    public ReplayInfo? ReplayInfo { get; set; }
    public ReplaySupportInfo? ReplaySupportInfo { get; set; }
}

[Record, MessageContents(4)]
public partial class DeckShareData : IMsgContentsData
{
    /// <summary>
    /// Text beside the deck. The cards are sent as bare ids, so names and pictures have to be
    /// looked up from CardIds.
    /// </summary>
    public string? Comment { get; set; }
    /// <summary>Tower included.</summary>
    public long[]? CardIds { get; set; }
}

/// <summary>Raid invitation; unused.</summary>
[Record, MessageContents(5)]
public partial class SubjuData : IMsgContentsData
{
    /// <summary>
    /// Ids here are plain long values that read as 0 when unset, while the player names beside them
    /// read as null.
    /// </summary>
    public long RoomId { get; set; }
    public long RequestUserId { get; set; }
    public string? RequestPlayerName { get; set; }
    public long SupportUserId { get; set; }
    public string? SupportPlayerName { get; set; }
    public long SubjugationId { get; set; }
    public int Difficulty { get; set; }
}

/// <summary>Sparring invitation; not shown.</summary>
[Record, MessageContents(6)]
public partial class KumiteData : IMsgContentsData
{
    public long RoomId { get; set; }
    public long RequestUserId { get; set; }
    public string? RequestPlayerName { get; set; }
    /// <summary>
    /// The player invited, as opposed to RequestUserId, who sent the invitation.
    /// </summary>
    public long TargetUserId { get; set; }
    public string? TargetPlayerName { get; set; }
}

/// <summary>Support request, or support battle to watch.</summary>
[Record, MessageContents(7)]
public partial class SupportData : IMsgContentsData
{
    /// <summary>Battle to watch.</summary>
    public long BattleId { get; set; }
    /// <summary>Request to join.</summary>
    public long SupportId { get; set; }
    /// <summary>
    /// The player who asks for support; SupportUserId is the one who gives it. Each id has its name
    /// beside it, so the message can be worded without looking the players up.
    /// </summary>
    public long RequestUserId { get; set; }
    public string? RequestPlayerName { get; set; }
    public long SupportUserId { get; set; }
    public string? SupportPlayerName { get; set; }
}

/// <summary>Room-match invitation.</summary>
[Record, MessageContents(8)]
public partial class RoomMatchData : IMsgContentsData
{
    /// <summary>
    /// Room number the invited player needs for joining; in the entry request it goes into RoomId,
    /// with Map None and RoommatchRuleBase NONE.
    /// </summary>
    public long RoomId { get; set; }
    public long RequestUserId { get; set; }
    public string? RequestPlayerName { get; set; }
}

[Record, MessageContents(9)]
public partial class JoinRequestAcceptData : IMsgContentsData
{
    /// <summary>
    /// Holds the user id alone. The offer's Idx from JoinRequestData is not repeated, so this
    /// message can't be matched to its request by offer id.
    /// </summary>
    public long AcceptedUserId { get; set; }
}
