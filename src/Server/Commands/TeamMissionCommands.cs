/*
 * Shows the members of a team its missions, lets them take one or give it back, and pays out
 * trophies. Each method first turns away players without a membership. The mission methods then
 * leave the rules to a TeamBoard built for that one request, the trophy method to Server.Trophies.
 * An obstacle that these return becomes the reply's ResCode, while null means that it was done.
 */
using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

/// <summary>What the members of a team do for it, and what that brings.</summary>
internal static class TeamMissionCommands
{
    public static ProtocolCmdAppGetTeamMissionDataResponse List(Player player, ProtocolCmdAppGetTeamMissionDataRequest request)
    {
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        var board = new TeamBoard(player, member);
        // Listing also pays, and has to do so before Open and Finished are read for the reply
        // below.
        var (cleared, rewards) = board.Pay();
        // Keeps a mission out of the finished list if it was cleared just now: finished 3, 5 and 8
        // with 5 cleared leaves 3 and 8.
        var places = cleared.Select(mission => mission.Idx).ToHashSet();
        return new()
        {
            UpdateUserTeamMissionData = player.TeamOrders.Describe(), UpdateTeamMissionTbl = new() { [member.TeamId] = [.. board.Open] },
            ClearTeamMissionData = cleared,
            FinishTeamMissionData = [.. board.Finished.Where(mission => !places.Contains(mission.Idx))],
            RewardList = rewards,
        };
    }

    public static ProtocolCmdAppTeamMissionOrderResponse Take(Player player, ProtocolCmdAppTeamMissionOrderRequest request)
    {
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        var board = new TeamBoard(player, member);
        // Has comes first, so Take only sees an index that is on the board. Take runs within the
        // condition, so the last branch describes what holds after it.
        return !board.Has(request.Idx) ? new() { ResCode = Dispatch.Refused }
            : board.Take((int)request.Idx) is { } obstacle ? new() { ResCode = (int)obstacle }
            : new() { UpdateUserTeamMissionData = player.TeamOrders.Describe(), UpdateTeamMissionData = board.Describe((int)request.Idx) };
    }

    public static ProtocolCmdAppTeamMissionCancelResponse GiveBack(Player player, ProtocolCmdAppTeamMissionCancelRequest request)
    {
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        var board = new TeamBoard(player, member);
        // The order matters as in Take: check the index, give back, and only then describe.
        return !board.Has(request.Idx) ? new() { ResCode = Dispatch.Refused }
            : board.GiveBack((int)request.Idx) is { } obstacle ? new() { ResCode = (int)obstacle }
            : new() { UpdateUserTeamMissionData = player.TeamOrders.Describe(), UpdateTeamMissionData = board.Describe((int)request.Idx) };
    }

    public static ProtocolCmdAppGetTeamTrophyRewardResponse TakeTrophyReward(
        Player player, ProtocolCmdAppGetTeamTrophyRewardRequest request)
    {
        if (player.Membership is not { } member)
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        var trophies = player.Server.Trophies;
        // Pay sets rewards while the condition is evaluated, so the trophy is described after the
        // payment.
        return trophies.Pay(player, member, request.TrohpyId, out var rewards) is { } obstacle ? new() { ResCode = (int)obstacle }
            : new() { RewardItems = rewards, Trophy = trophies.Describe(player.Season, member.TeamId, member) };
    }
}
