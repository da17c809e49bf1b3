/*
 * Handles a team chat request, which can post a message, report one and fetch news in a single
 * call. Send checks membership and text, posts through Post and Compose, reports through Report
 * and reads last, so the answer is built after the player's own message is in. Compose decides
 * what a client may post; its null makes Post fail and the request is refused. Messages are kept
 * by the server under the team's id, while the player's state remembers the last league he told
 * of.
 */
using System.Globalization;
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;
using Qel.Simulation;

namespace Qel.Server.Commands;

internal static class ChatCommands
{
    /// <summary>Adds what the player says or reports, and returns what he hasn't read yet.</summary>
    public static ProtocolCmdAppChatMsgResponse Send(Player player, ProtocolCmdAppChatMsgRequest request)
    {
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        var type = (ChatMsgType)request.MsgType;
        // These are the types whose Msg goes into the message, so it has to be checked here,
        // before Compose passes it on as not null.
        if (type is ChatMsgType.Text or ChatMsgType.ReplayShare or ChatMsgType.DeckShare
            && !Names.IsText(request.Msg, TeamLimits.LongestChatText))
        {
            return new() { ResCode = (int)AppResCode.ContainedNgWord };
        }
        // The post is tried first, and if it fails the report isn't tried. Type None posts nothing
        // and a BanIdx of 0 reports nothing, so a request with both just reads.
        if (type != ChatMsgType.None && !Post(player, member, request) || request.BanIdx != 0 && !Report(player, member, request.BanIdx))
            return new() { ResCode = Dispatch.Refused };

        player.Server.Company.Attend(player);
        // A negative LastMsgIdx asks for no messages; any other one goes to the reader as the
        // point that the client has reached.
        return new()
        {
            EmblemId = player.Profile.TeamEmblemId,
            UserPositionDic = player.Server.Teams.MembersOf(member.TeamId).ToDictionary(each => each.UserId, each => (int)each.Post),
            ChatMsgObjectList = request.LastMsgIdx < 0 ? [] : new ChatReader(player, member).Read(request.LastMsgIdx),
        };
    }

    private static bool Post(Player player, TeamMember member, ProtocolCmdAppChatMsgRequest request)
    {
        if (Compose(player, request) is not { } message)
            return false;

        player.Server.Chat.Add(member.TeamId, message, player.Server.Now);
        // Compose makes only four types, so the last case stands for shared replays and decks.
        player.Server.Company.Speak(member.TeamId, message.Type switch
        {
            ChatMsgType.Text => Occasion.Writing,
            ChatMsgType.LeagueUp => Occasion.League,
            _ => Occasion.Sharing,
        });
        return true;
    }

    /// <summary>Null for whatever only the server says, or what isn't true.</summary>
    private static TeamMessage? Compose(Player player, ProtocolCmdAppChatMsgRequest request) => (ChatMsgType)request.MsgType switch
    {
        ChatMsgType.Text => TeamMessage.Of(player.Profile, ChatMsgType.Text, request.Msg!), // checked before
        ChatMsgType.LeagueUp when HasJustReached(player, request.MsgParam) => TeamMessage.Of(
            player.Profile, ChatMsgType.LeagueUp, Sentence.HasReachedLeague,
            Mention.Of(player.Profile), Mention.OfLeague(request.MsgParam)),
        ChatMsgType.ReplayShare => ShareReplay(player, request),
        ChatMsgType.DeckShare => ShareDeck(player, request),
        _ => null,
    };

    /// <summary>Each league is told of once.</summary>
    private static bool HasJustReached(Player player, long league)
    {
        // The client's claim must agree with the last battle. If league 5 was told of, a claim of
        // 5 or less is old, and 6 passes only if that battle led to league 6 for the first time.
        var isNews = league > player.State.ToldLeague
            && player.State.LastBattle?.Rank is { IsFirstReach: true } rank
            && rank.NewLeagueId == league;
        // Asking changes the answer: a second call for the same league gives false. Call it only
        // when the message will really be sent.
        if (isNews)
            player.State.ToldLeague = league;
        return isNews;
    }

    private static TeamMessage? ShareReplay(Player player, ProtocolCmdAppChatMsgRequest request)
    {
        var battles = player.Server.StoredBattles;
        var master = player.Server.MasterData.LogicMasterHash;
        if (!battles.IsReplayable(request.MsgParam, master, DavarudEdOreZodiru.RuleVersion))
            return null;

        var replay = new ReplayInfoData { ReplayInfo = battles.Find(request.MsgParam) };
        return TeamMessage.Of(player.Profile, ChatMsgType.ReplayShare, request.Msg!, replay);
    }

    /// <summary>The tower comes before the cards. All have to be the player's own.</summary>
    private static TeamMessage? ShareDeck(Player player, ProtocolCmdAppChatMsgRequest request)
    {
        // Words that aren't plain digits become 0. Even an empty text gives one word, so ids[0]
        // and ids[1..] below can't run out of range. "12,34,x" gives tower 12 and the cards 34 and
        // 0.
        long[] ids = [.. (request.MsgParamText ?? "").Split(',')
            .Select(word => long.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? id : 0)];
        return DeckRules.Choose(player.User, ids[1..], ids[0]) is null
            ? null : TeamMessage.Of(player.Profile, ChatMsgType.DeckShare, request.Msg!, new DeckShareData { CardIds = ids });
    }

    /// <summary>Counts each reporter once.</summary>
    private static bool Report(Player player, TeamMember member, long id)
    {
        var chat = player.Server.Chat;
        if (chat.Find(member.TeamId, id) is not { } message || message.Data!.UserId == member.UserId)
            return false;

        // Union leaves out an id that is there already: if 7 and 9 have reported, another report
        // by 9 leaves the count at 2. BanCnt is set from the list's length, so the two agree.
        message.Reporters = [.. (message.Reporters ?? []).Union([member.UserId])];
        message.Data.BanCnt = message.Reporters.Count;
        chat.Save(member.TeamId, message);
        return true;
    }
}
