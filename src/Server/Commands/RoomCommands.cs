/*
 * Answers the requests around agreed battles: opening or entering a room, looking one up, waiting
 * for the other player, watching and fetching the result. Enter hands over to Create or Join,
 * which return null on success and a code on refusal, with the room as out value. Find and Join
 * both go through FindPlace, so a room without a place is refused by the same test in both. Rooms,
 * battles and matching belong to the server object and nothing is kept here. After Enter a client
 * asks with Ask until a battle comes back.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server.Commands;

/// <summary>Battles of players who have agreed on them. They bring nothing but fun.</summary>
internal static class RoomCommands
{
    /// <summary>Opens a room, or enters one.</summary>
    public static ProtocolCmdAppRoomBattleEntryResponse Enter(Player player, ProtocolCmdAppRoomBattleEntryRequest request)
    {
        var decks = player.User.Deckes!;
        // Deck ids count from 1: with three decks, 1 to 3 pass and 0 and 4 are refused. Suits
        // relies on this check when it takes the deck at id - 1.
        if (request.UseDeckId < 1 || request.UseDeckId > decks.Length)
            return new() { ResCode = Dispatch.Refused };
        if (player.Server.Battles.FindFor(player.User.DisplayData!.UserId) is not null)
            return new() { ResCode = (int)AppResCode.RoomAlreadyJoinOther };

        // Every entry type but Creator counts as joining. Both ways set the same room variable,
        // and a null refusal means that it holds a room, which is what the later uses of room!
        // rest on.
        var refusal = request.EntryType == CreatorJoinnerEnum.Creator
            ? Create(player, request, out var room)
            : Join(player, request, out room);
        if (refusal is { } code)
            return new() { ResCode = (int)code };

        // The invitation carries the room's number, so it has to wait until the room exists. A
        // creator without a team still gets his room, just no invitation.
        if (request is { EntryType: CreatorJoinnerEnum.Creator, SendChat: true } && player.Membership is { } member)
            player.Server.Membership.Invite(player.Profile, member.TeamId, room!.Number);
        // Stands behind all refusals, so a player who is turned away loses neither his place in
        // matching nor his last result.
        player.Server.Matching.Leave(player);
        player.State.LastBattle = null; // if the new battle breaks off, nobody must take the old result for its own
        return new() { RoomInfo = Describe(player, room!) };
    }

    /// <summary>For who wants to enter, so a room without a place for him is refused here already.</summary>
    public static ProtocolCmdAppRoomGetInfoResponse Find(Player player, ProtocolCmdAppRoomGetInfoRequest request) =>
        FindPlace(player, request.RoomId, out var room) is { } code
            ? new() { ResCode = (int)code }
            : new() { RoomInfo = Describe(player, room) };

    /// <summary>Guests have no button to leave, so they are told when there is nobody left to wait for.</summary>
    public static ProtocolCmdAppRoomGetMatchingResponse Ask(Player player, ProtocolCmdAppRoomGetMatchingRequest request)
    {
        var (rooms, userId) = (player.Server.Rooms, player.User.DisplayData!.UserId);
        if (request.Cancel)
            return new() { Cancel = rooms.TryLeave(userId) ? CancelState.Success : CancelState.Fail };
        // Three outcomes: false means that the waiting is over, true without a battle gives an
        // empty answer and the player goes on waiting, and true with a battle turns the answer
        // into an invitation to it.
        if (!rooms.Ask(userId, out var battle))
            return new() { ResCode = (int)AppResCode.MatchingTimedOut };
        return battle is null ? new() : player.Server.Battles.Invite(userId, battle, new ProtocolCmdAppRoomGetMatchingResponse());
    }

    public static ProtocolCmdAppRoomWatchJoinResponse Watch(Player player, ProtocolCmdAppRoomWatchJoinRequest request)
    {
        if (player.Server.Rooms.Find(request.RoomId, out var room) is { } code)
            return new() { ResCode = (int)code };
        // The players of the room itself are refused as watchers, even if it is open to others.
        if (!room.IsOpenToWatchers || room.Holds(player.User.DisplayData!.UserId))
            return new() { ResCode = (int)AppResCode.RoomCannotWatch };
        // The room may be watched but has no battle yet, so the code differs from the refusal
        // above and tells the client to wait.
        if (room.Battle is not { } battle)
            return new() { ResCode = (int)AppResCode.RoomWaitWatch };
        return new() { ViewBattleInfo = player.Server.Battles.ShowTo(player, battle) };
    }

    public static ProtocolCmdAppRoomBattleResultResponse GetResult(Player player, ProtocolCmdAppRoomBattleResultRequest request) =>
        BattleResults.Tell(player, BattleType.Room, new ProtocolCmdAppRoomBattleResultResponse());

    /// <summary>
    /// Checks map, rule and deck in this order and opens the room only when all three pass. On each
    /// refusal room stays null.
    /// </summary>
    private static AppResCode? Create(Player player, ProtocolCmdAppRoomBattleEntryRequest request, out Room? room)
    {
        var season = player.Season;
        room = null;
        if (season.Rows<MstRoommatchMapRuleRecord>().All(row => row.MapId != (int)request.Map))
            return AppResCode.RoomInvalidMap;
        // One row must have both the id and a period that is running. With several rows of the
        // same id, a single running one is enough.
        if (season.Rows<MstRoommatchRuleBaseRecord>()
            .All(row => row.Id != (long)request.RoommatchRuleBase || !season.IsIn(row.Start, row.End)))
        {
            return AppResCode.RoomInvalidRule;
        }

        // Needs a select row with the same id as the base row just found, as First throws without
        // one.
        var rule = season.Rows<MstRoommatchRuleSelectRecord>().First(row => row.Id == (long)request.RoommatchRuleBase);
        if (!Suits(player, rule, request.UseDeckId))
            return AppResCode.RoomNotHaveDeckMatchedRule;
        room = player.Server.Rooms.Create(player.User.DisplayData!.UserId, request.UseDeckId, (int)request.Map, rule, request.EnableWatch);
        return null;
    }

    private static AppResCode? Join(Player player, ProtocolCmdAppRoomBattleEntryRequest request, out Room? room)
    {
        if (FindPlace(player, request.RoomId, out room) is { } code)
            return code;
        // FindPlace lets the creator through as long as there is no guest, so without this check
        // he could become the guest of his own room.
        if (room.Creator.UserId == player.User.DisplayData!.UserId)
            return AppResCode.RoomFailJoin;
        if (!Suits(player, room.Rule, request.UseDeckId))
            return AppResCode.RoomNotHaveDeckMatchedRule;
        player.Server.Rooms.Join(room, player.User.DisplayData.UserId, request.UseDeckId);
        return null;
    }

    /// <summary>
    /// Used for looking up and for joining. The room is only meant to be used when null comes back.
    /// </summary>
    private static AppResCode? FindPlace(Player player, long number, out Room room)
    {
        if (player.Server.Rooms.Find(number, out room) is { } code)
            return code;
        // A guest may enter again: with guest 7 in the room, player 7 passes and player 8 gets
        // RoomMax. Once there is a battle, both get RoomMax.
        var isTaken = room.Guest is { } guest && guest.UserId != player.User.DisplayData!.UserId;
        return isTaken || room.Battle is not null ? AppResCode.RoomMax : null;
    }

    private static bool Suits(Player player, MstRoommatchRuleSelectRecord rule, int deckPage) =>
        new DeckRules(player.Server.MasterData, rule.DeckId).Allow(player.User.Deckes![deckPage - 1]);

    private static RoomInfo Describe(Player player, Room room)
    {
        // The creator comes first, and Users is made from this same array, so both lists of the
        // answer keep the same order.
        long[] users = room.Guest is { } guest ? [room.Creator.UserId, guest.UserId] : [room.Creator.UserId];
        return new()
        {
            RoomId = room.Number, MapId = room.MapId, RuleId = room.Rule.Id, EnableWatch = room.IsOpenToWatchers,
            UserIds = users, Users = [.. users.Select(id => new UserData { DisplayData = player.Server.ProfileOf(id, player.Language) })],
        };
    }
}
