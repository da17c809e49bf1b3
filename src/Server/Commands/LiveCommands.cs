/*
 * Shows running league battles to others and takes their bets. List picks the battles, Bet stores
 * a single bet in the player's state, and GetBetResult pays it out and clears it, after which he
 * can bet again. Battles that run are found in the server's battles, finished ones in its stored
 * battles, and the settlement looks at both.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server.Commands;

/// <summary>Watching battles that run, and betting on them.</summary>
internal static class LiveCommands
{
    private const int ShownBattles = 3;

    /// <summary>
    /// The comparison is strict: a battle that is exactly this old is no longer listed.
    /// </summary>
    private static readonly TimeSpan _listed = TimeSpan.FromSeconds(120);

    /// <summary>Spectators see a minute run down, and what they press at its end has its way to go.</summary>
    private static readonly TimeSpan _betsOpen = TimeSpan.FromSeconds(65);

    /// <summary>There is always something to see: computers play if people don't, and leave their places to those who do.</summary>
    public static ProtocolCmdAppGetCurrentBattlesResponse List(Player player, ProtocolCmdAppGetCurrentBattlesRequest request)
    {
        var server = player.Server;
        // Battles with helpers are put with those of people. A lookup gives an empty sequence for
        // a missing key, so neither group has to be checked for.
        var running = server.Battles.Running.Select(room => room.Plan)
            .Where(plan => plan.Type == BattleType.Masters && server.Now - plan.Time < _listed && IsOfOthers(plan, player))
            .ToLookup(plan => plan.IsOfPeople || plan.HasHelpers);
        var battles = running[true].ToList();
        // The newest others fill what is free. With two battles in the list one is added; with
        // five, Take(-2) adds nothing and all five are shown, so ShownBattles is the least number
        // and not a limit.
        battles.AddRange(running[false].OrderByDescending(plan => plan.Time).Take(ShownBattles - battles.Count));
        while (battles.Count < ShownBattles)
            battles.Add(server.Matching.ArrangeShow(player));
        return new()
        {
            Battles = [.. battles.Select(plan => server.Battles.ShowTo(player, plan))],
            Supports = [.. battles.Where(plan => plan.HasHelpers).Select(plan => plan.DescribeHelpers())],
        };
    }

    public static ProtocolCmdAppWatchLiveResponse Watch(Player player, ProtocolCmdAppWatchLiveRequest request)
    {
        player.Missions.Count(MstMissionClearTypeEnum.Watches);
        return new() { MissionDatas = [] };
    }

    /// <summary>One ticket on one battle at a time, while it is young. Nobody bets on a battle of their own.</summary>
    public static ProtocolCmdAppBetCurrentBattleResponse Bet(Player player, ProtocolCmdAppBetCurrentBattleRequest request)
    {
        var room = player.Server.Battles.Find(request.BattleId);
        // The pattern fails for a room that isn't found, which is why room can be used as not null
        // once isOpen holds.
        var isOpen = room is { Outcome: null, Plan.Type: BattleType.Masters }
            && room.Clock < _betsOpen && IsOfOthers(room.Plan, player);
        if (!isOpen || player.State.Bet is not null || request.BetTicketCount != 1 || request.TeamTypeId is not (0 or 1))
            return new() { ResCode = Dispatch.Refused };
        // The ticket is taken after all other checks, so a refused bet costs nothing.
        if (!Items.Take(player.User, MstItemEnum.BETTICKET, 1))
            return new() { ResCode = Dispatch.Refused };

        // The prize is worked out from the plan now and stored with the bet.
        player.State.Bet = new()
        {
            BattleId = request.BattleId, Team = request.TeamTypeId,
            Prize = Bets.PrizeFor(room!.Plan, (TeamType)request.TeamTypeId),
        };
        return new();
    }

    public static ProtocolCmdAppGetBetResultResponse GetBetResult(Player player, ProtocolCmdAppGetBetResultRequest request)
    {
        var server = player.Server;
        if (player.State.Bet is not { } bet || bet.BattleId != request.BattleId)
            return new() { ResCode = Dispatch.Refused };
        // A battle that the server still holds but hasn't stored is undecided. If it is in neither
        // place, the bet is settled all the same, with a null battle; otherwise it would bar the
        // player from betting for good.
        if (server.Battles.Find(bet.BattleId) is not null && server.StoredBattles.Find(bet.BattleId) is null)
            return new() { Status = ProtocolCmdAppGetBetResultResponse.NotSettled };

        // Clearing the bet makes a second request fail the check above, so it is paid once.
        player.State.Bet = null;
        var battle = server.StoredBattles.Find(bet.BattleId);
        var won = Bets.Settle(player.User, bet, battle);
        return new()
        {
            UpdateItemList = won, MissionDataList = [],
            BetCoinCount = won.Where(item => item.ItemId == (int)MstItemEnum.BETCOIN).Sum(item => item.ItemCount),
            HomeDeadTower = battle?.HomeDeadTower ?? 0, VisitorDeadTower = battle?.VisitorDeadTower ?? 0,
        };
    }

    private static bool IsOfOthers(BattlePlan battle, Player player) =>
        battle.Sides.All(side => side.UserId != player.User.DisplayData!.UserId);
}
