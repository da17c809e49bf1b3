/*
 * Decides which look a chat message gets and how each look is built. A message's kind leads
 * through MsgTypeToTemplates to one look or a pair, GetMsgTypeToTemplate picks from it by whether
 * the message is the player's own, and Templates pairs each look with the content class that draws
 * it. Own and others' looks mostly share a class and differ only in isOwn. A new kind needs an
 * entry in the table; a new look needs an enum value and a template as well. Each reading of
 * Templates makes new ones.
 */
using Qel.Shared.Constants.ChatDef;

namespace Qel.Client.App;

/// <summary>What the chat's page is made of: the team on the left, what it says on the right.</summary>
public sealed partial class TeamChatResource : QelElement
{
    /// <summary>
    /// Messages by their kind: the player's own ones first, then those of others.
    /// Kinds that don't stand here aren't shown.
    /// </summary>
    public static readonly IReadOnlyDictionary<ChatMsgType, MsgTemplate[]> MsgTypeToTemplates = new Dictionary<ChatMsgType, MsgTemplate[]>
    {
        [ChatMsgType.Text] = [MsgTemplate.OwnFreeText, MsgTemplate.MemFreeText],
        [ChatMsgType.LeagueUp] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.UnitUseCount] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.Join] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.JoinRequest] = [MsgTemplate.MemJoinReq],
        [ChatMsgType.JoinRequestAccept] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.JoinRequestDeny] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.Expulsion] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.Left] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.TrophyUp] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.UnitLvUp] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.CardGet] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.SubjugationVictory] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.CoSubjugationVictory] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.CoBattleVictory] = [MsgTemplate.MemSysMsg],
        [ChatMsgType.ReplayShare] = [MsgTemplate.OwnReplayShare, MsgTemplate.MemReplayShare],
        [ChatMsgType.SupportRequest] = [MsgTemplate.OwnSupport, MsgTemplate.MemSupport],
        [ChatMsgType.DeckShare] = [MsgTemplate.OwnDeckShare, MsgTemplate.MemDeckShare],
        [ChatMsgType.GiftSend] = [MsgTemplate.OwnGift, MsgTemplate.MemGift],
        [ChatMsgType.SupportWatch] = [MsgTemplate.OwnSupport, MsgTemplate.MemSupport],
        [ChatMsgType.RoomMatchRequest] = [MsgTemplate.OwnRoomMatch, MsgTemplate.MemRoomMatch],
    };

    /// <summary>The looks that messages can have. The list knows them by these numbers.</summary>
    public enum MsgTemplate
    {
        /// <summary>
        /// The value 0, and the only one without a template. The manager filters such messages out
        /// before they reach the log, so it must never be asked to draw one.
        /// </summary>
        Unknow,
        OwnFreeText,
        MemFreeText,
        /// <summary>
        /// Serves most kinds of notice, and the player's own look the same as those of others.
        /// </summary>
        MemSysMsg,
        OwnReplayShare,
        MemReplayShare,
        OwnRoomMatch,
        MemRoomMatch,
        /// <summary>
        /// This look and the next serve two kinds, SupportRequest and SupportWatch, so a change to
        /// them shows in both.
        /// </summary>
        OwnSupport,
        MemSupport,
        OwnDeckShare,
        MemDeckShare,
        OwnGift,
        MemGift,
        MemJoinReq,
    }

    /// <summary>
    /// The length of the array decides. Text has two looks, so isOwn gives OwnFreeText and
    /// otherwise MemFreeText; LeagueUp has one, and isOwn doesn't matter. A kind missing from the
    /// table gives null, which matches neither pattern and ends as Unknow, as would an array of any
    /// other length.
    /// </summary>
    public static MsgTemplate GetMsgTypeToTemplate(ChatMsgType msgType, bool isOwn) => MsgTypeToTemplates.GetValueOrDefault(msgType) switch
    {
        [var only] => only,
        [var own, var others] => isOwn ? own : others,
        _ => MsgTemplate.Unknow,
    };

    /// <summary>Makes a message of each look.</summary>
    public static IEnumerable<(MsgTemplate Id, SceneTemplate Template)> Templates =>
    [
        (MsgTemplate.OwnFreeText, new Template<TeamChatContentFreeText>(() => new(isOwn: true))),
        (MsgTemplate.MemFreeText, new Template<TeamChatContentFreeText>(() => new(isOwn: false))),
        (MsgTemplate.MemSysMsg, new Template<TeamChatContentSysMsg>(() => new())),
        (MsgTemplate.OwnReplayShare, new Template<TeamChatContentReplayShare>(() => new(isOwn: true))),
        (MsgTemplate.MemReplayShare, new Template<TeamChatContentReplayShare>(() => new(isOwn: false))),
        (MsgTemplate.OwnRoomMatch, new Template<TeamChatContentRoomMatch>(() => new(isOwn: true))),
        (MsgTemplate.MemRoomMatch, new Template<TeamChatContentRoomMatch>(() => new(isOwn: false))),
        (MsgTemplate.OwnSupport, new Template<TeamChatContentSupport>(() => new(isOwn: true))),
        (MsgTemplate.MemSupport, new Template<TeamChatContentSupport>(() => new(isOwn: false))),
        (MsgTemplate.OwnDeckShare, new Template<TeamChatContentDeckShare>(() => new(isOwn: true))),
        (MsgTemplate.MemDeckShare, new Template<TeamChatContentDeckShare>(() => new(isOwn: false))),
        (MsgTemplate.OwnGift, new Template<TeamChatContentGift>(() => new(isOwn: true))),
        (MsgTemplate.MemGift, new Template<TeamChatContentGift>(() => new(isOwn: false))),
        (MsgTemplate.MemJoinReq, new Template<TeamChatContentJoinRequest>(() => new())),
    ];
}
