/*
 * Leads a call for help from its opening to the result. The owner opens it with Call, a team mate
 * takes it with Come, both repeat Ask, and the owner ends the waiting with Prepare or End. After
 * that the helper repeats AskForBattle and later fetches GetResult. The calls belong to the
 * server's SupportCalls and are changed in place: Helper says who has come, IsPrepared that he
 * can't leave any more. Most steps use the private Find, which knows only owner and helper, but
 * Come must search all calls because the helper isn't in one yet.
 */
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

/// <summary>Calls for help within a team: one calls and fights, another comes, lends a card and watches.</summary>
internal static class SupportCommands
{
    public static ProtocolCmdAppSupportSeekResponse Call(Player player, ProtocolCmdAppSupportSeekRequest request)
    {
        var (server, calls) = (player.Server, player.Server.SupportCalls);
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        // Runs before the checks, one of which reads SupportNum, and therefore also for a call
        // that is then refused.
        calls.Count(player);
        // The 0 means nothing, the switch only serves to try the conditions from top to bottom.
        // The first that holds gives the code, so somebody alone in his team hears that and not
        // that his limit is reached. The player counts as a member himself, hence fewer than 2.
        var refusal = 0 switch
        {
            _ when server.Teams.MembersOf(member.TeamId).Length < 2 => AppResCode.SupportNobodyNoTeamMember,
            _ when calls.FindOf(member.UserId) is not null => AppResCode.SupportAlreadySeek,
            _ when player.Profile.SupportNum == 0 => AppResCode.SupportReachedLimit,
            _ when server.Battles.FindFor(member.UserId) is not null => AppResCode.SupportNotSeek,
            _ => (AppResCode?)null,
        };
        return refusal is { } code
            ? new() { ResCode = (int)code }
            : new() { SupportInfo = SupportCalls.Describe(calls.Open(player.Profile, member.TeamId)), MissionDatas = [] };
    }

    /// <summary>Both ask this until they are together. Who asks for a call that is over hears it.</summary>
    public static ProtocolCmdAppSupportGetInfoResponse Ask(Player player, ProtocolCmdAppSupportGetInfoRequest request)
    {
        var calls = player.Server.SupportCalls;
        if (Find(player, request.SupportId) is not { } call)
            return new() { ResCode = player.Membership is null ? TeamRules.WithoutTeam(player) : Dispatch.Refused };

        // Only the owner's asking is passed on to Hear. The helper asks the same question without
        // that effect.
        if (call.Owner.UserId == player.Profile.UserId)
            calls.Hear(call, player.Language);
        return new() { SupportInfo = SupportCalls.Describe(call) };
    }

    public static ProtocolCmdAppSupportJoinResponse Come(Player player, ProtocolCmdAppSupportJoinRequest request)
    {
        var calls = player.Server.SupportCalls;
        // A player without a team has null here, which equals no team, so he is refused like a
        // member of another one.
        if (calls.Find(request.SupportId) is not { } call || call.Team != player.Membership?.TeamId)
            return new() { ResCode = Dispatch.Refused };
        // A helper who is already in the call passes, so a repeated request gets a proper answer.
        if (call.Helper is { } other && other.UserId != player.Profile.UserId)
            return new() { ResCode = (int)AppResCode.SupportAlreadyExistSupporter };
        // Refused is who takes part in another call, who made this call himself, or who is in a
        // battle. The comparison with call lets a helper through who comes again.
        if (calls.FindOf(player.Profile.UserId) is { } own && own != call
            || call.Owner.UserId == player.Profile.UserId
            || player.Server.Battles.FindFor(player.Profile.UserId) is not null)
        {
            return new() { ResCode = Dispatch.Refused };
        }

        // All checks are over, and the player's state and the call are changed only from here on.
        call.Helper = player.Profile;
        player.State.LastSupport = null; // nobody must take the old result for that of the new battle
        // A timestamp for measuring elapsed time, not a date.
        if (call.IsOfComputer)
            call.LastAsked = player.Server.Options.Time.GetTimestamp();
        player.Server.Matching.Leave(player);
        // No owner will send Prepare for a call of the computer, so the battle is arranged as soon
        // as a helper comes. IsPrepared keeps it from being arranged twice when he comes again.
        if (call.IsOfComputer && !call.IsPrepared)
        {
            call.IsPrepared = true;
            player.Server.Matching.ArrangeShow(player, call.Owner);
        }

        // The limit is reached when no rewards are left. That is only told to him and doesn't keep
        // him from helping.
        return new() { SupportInfo = SupportCalls.Describe(call), RewardUpperLimit = calls.CountRewards(player) == 0 };
    }

    /// <summary>The helper goes again, as long as nobody counts on him.</summary>
    public static ProtocolCmdAppSupportCancelResponse Go(Player player, ProtocolCmdAppSupportCancelRequest request)
    {
        // Without a helper the left side is null and equals no id, so this also refuses when
        // nobody has come. The owner passes Find but fails here.
        if (Find(player, request.SupportId) is not { } call || call.Helper?.UserId != player.Profile.UserId)
            return new() { ResCode = (int)AppResCode.SupportNotSupporter };
        if (call.IsPrepared)
            return new() { ResCode = (int)AppResCode.SupportCannotLeave };

        // With Helper empty, Come accepts the next team mate.
        call.Helper = null;
        return new();
    }

    /// <summary>Nobody needs to come any more. It doesn't matter if the call was over already.</summary>
    public static ProtocolCmdAppSupportBreakResponse End(Player player, ProtocolCmdAppSupportBreakRequest request)
    {
        if (Find(player, request.SupportId) is { } call && call.Owner.UserId == player.Profile.UserId)
            player.Server.SupportCalls.Close(call);
        return new();
    }

    /// <summary>They go into battle together. The call counts when that is over.</summary>
    public static ProtocolCmdAppSupportPreparateResponse Prepare(Player player, ProtocolCmdAppSupportPreparateRequest request)
    {
        // The helper also passes Find, so the owner has to be checked separately.
        if (Find(player, request.SupportId) is not { } call || call.Owner.UserId != player.Profile.UserId)
            return new() { ResCode = (int)AppResCode.SupportNotSeek };
        if (call.Helper is null)
            return new() { ResCode = (int)AppResCode.SupportNoExistSupporter };

        // From now on Go refuses to let the helper leave. That is why a helper must be there
        // before this is set.
        call.IsPrepared = true;
        player.Server.SupportCalls.Hear(call, player.Language);
        return new();
    }

    /// <summary>Tells the helper when the battle has been found. Its players' ways into it aren't his.</summary>
    public static ProtocolCmdAppSupportGetMatchingResponse AskForBattle(Player player, ProtocolCmdAppSupportGetMatchingRequest request)
    {
        var calls = player.Server.SupportCalls;
        // There are three answers: the battle if it has been found, an empty one while the
        // helper's call is still waiting, and a refusal for everybody else.
        if (calls.FindBattleOf(player.Profile.UserId) is { } battle)
        {
            return new()
            {
                BattleId = battle.Id, RoomId = battle.Id, MapId = battle.MapId,
                UserIds = [.. battle.Sides.Select(side => side.UserId)],
            };
        }
        return calls.FindOf(player.Profile.UserId) is { } call && call.Helper?.UserId == player.Profile.UserId
            ? new()
            : new() { ResCode = Dispatch.Refused };
    }

    /// <summary>Everybody in the team can watch.</summary>
    public static ProtocolCmdAppSupportWatchJoinResponse Watch(Player player, ProtocolCmdAppSupportWatchJoinRequest request)
    {
        var battles = player.Server.Battles;
        if (battles.Find(request.BattleId) is not { } room)
            return new() { ResCode = (int)AppResCode.SupportNotExistBattleRoom };
        // Both conditions must hold for the same side. If team 5 has a helper on its side and team
        // 9 has none, members of team 5 may watch and those of team 9 may not. A decided battle
        // can't be watched by anybody.
        if (room.Outcome is not null
            || room.Plan.Sides.All(side => side.Helper is null || side.Profile.TeamId != player.Membership?.TeamId))
        {
            return new() { ResCode = (int)AppResCode.SupportCannotWatch };
        }

        return new() { ViewBattleInfo = battles.ShowTo(player, room.Plan), ViewBattleSupportInfo = room.Plan.DescribeHelpers() };
    }

    public static ProtocolCmdAppSupportBattleResultResponse GetResult(Player player, ProtocolCmdAppSupportBattleResultRequest request)
    {
        // The battle is still going on, so the answer stays empty, without IsValid. Asked before
        // LastSupport, so that no earlier result is given out meanwhile.
        if (player.Server.SupportCalls.FindBattleOf(player.Profile.UserId) is not null)
            return new();
        if (player.State.LastSupport is not { } battle)
            return new() { ResCode = (int)AppResCode.BattleInvalid };

        battle.IsFetched = true;
        // UpperLimit is set when Rewards is null or empty: null gives an empty list and true, a
        // single item gives that item and false.
        return new()
        {
            IsValid = true, Result = (byte)battle.Result, HomeDeadTower = battle.HomeDeadTower, VisitorDeadTower = battle.VisitorDeadTower,
            RewardItems = battle.Rewards ?? [], UpperLimit = battle.Rewards is not [_, ..],
            RemainingNum = player.Server.SupportCalls.CountRewards(player),
        };
    }

    /// <summary>A call in which the player takes part.</summary>
    private static SupportCall? Find(Player player, long id) =>
        player.Server.SupportCalls.Find(id) is { } call
        && (call.Owner.UserId == player.Profile.UserId || call.Helper?.UserId == player.Profile.UserId)
            ? call : null;
}
