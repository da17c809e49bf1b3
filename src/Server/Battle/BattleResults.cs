/*
 * Books a finished battle and later tells each player what came of it. The public Book stores the
 * replay and then, for each side that is no computer, loads the player, sums up the battle,
 * applies the bookings of its type and saves. All this happens under the server's turn lock and in
 * one store transaction. Tell answers from LastBattle, which that booking has left in the player's
 * state.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Simulation;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server;

/// <summary>What a battle leaves behind. It is booked once, when the battle ends.</summary>
internal static class BattleResults
{
    public static void Book(GameServer server, BattlePlan plan, BattleOutcome outcome, ReadOnlyMemory<byte> record)
    {
        // Held around the whole transaction, so no other holder of the lock comes between loading
        // a player and saving him.
        lock (server.Turn)
        {
            server.Store.Transact(() =>
            {
                var replay = plan.DescribeReplay(outcome, server.Now);
                server.BattlesUnderway.Delete(plan.Id);
                // The hash of the master data and the rule version go with the record, as its
                // orders give the same battle only under the same data and rules.
                server.StoredBattles.Save(replay, record, server.MasterData.LogicMasterHash, DavarudEdOreZodiru.RuleVersion);
                if (plan.HasHelpers)
                    server.StoredBattles.Save(plan.DescribeReplayHelpers());
                // A computer has no player to load or save.
                foreach (var side in plan.Sides.Where(side => side.Computer is null))
                {
                    // Both sides share one replay object, so the points have to be set anew before
                    // each Remember. They are 0 if the booking left no Rank.
                    replay.GetPoint = Book(server, plan, outcome, side).Rank?.SumPoint ?? 0;
                    server.StoredBattles.Remember(side.UserId, replay);
                }
                // The helper gets a fresh sum from the view of the side he helped. It lacks what
                // the player's own booking added, such as a pardon.
                foreach (var side in plan.Sides.Where(side => side.Helper is not null))
                    server.SupportCalls.Book(Sum(plan, outcome, side), side);
                return true;
            });
        }
    }

    /// <summary>A battle that still runs has no result yet; one that broke off never will.</summary>
    public static TReply Tell<TReply>(Player player, BattleType type, TReply reply) where TReply : ProtocolCmdAppBaseBattleResult
    {
        // The reply goes back untouched here, without an error code and without IsValid being set,
        // unlike in the case below.
        if (player.Server.Battles.FindFor(player.User.DisplayData!.UserId) is not null)
            return reply;
        if (player.State.LastBattle is not { } battle || battle.Type != type)
        {
            reply.ResCode = (int)AppResCode.BattleInvalid;
            return reply;
        }

        // The mark doesn't stop a second request, which gets the same answer again.
        battle.IsFetched = true;
        (reply.IsValid, reply.Result) = (true, (byte)battle.Result);
        reply.HomeDeadTower = battle.HomeDeadTower;
        reply.VisitorDeadTower = battle.VisitorDeadTower;
        reply.RewardItems = battle.Rewards ?? [];
        reply.InvalidLoseByLag = battle.IsInvalid;
        reply.InvalidLoseCount = player.State.TodayOf(player.Season).InvalidLosses;
        return reply;
    }

    private static BattleResult Book(GameServer server, BattlePlan plan, BattleOutcome outcome, Combatant side)
    {
        // The order matters from here on: LastBattle must be set before Pardon reads it, Pardon
        // settles IsInvalid before the bookings by type, and the save comes last to take in all
        // their changes.
        var (user, state) = server.Players.Load(side.UserId);
        state.LastBattle = Sum(plan, outcome, side);
        var season = new Season(server.MasterData, server.Now);
        if (outcome.OnBadLines.Contains(side.UserId))
            Pardon(season, state);
        // If the home side broke the first tower, this is true for home and false for the visitor.
        // With TType_Max it is false for both.
        var isFirstToBreak = outcome.FirstBreakTeam == (side == plan.Home ? TeamType.TType_Home : TeamType.TType_Visitor);
        if (plan.Type == BattleType.Masters)
        {
            server.Rivals.NoteLeagueBattle(side);
            LeagueResults.Book(season, user, state, side.Deck, isFirstToBreak);
            // The last battle may end after its season, and the clock may have been set back.
            server.Rankings.Save(Math.Min(state.SeasonId, season.Current?.Id ?? state.SeasonId), user.DisplayData!, side.Deck);
        }
        if (plan.Type == BattleType.TriArena)
            new TriArena(season, user, state).Book(side.Entered);
        if (plan.Type == BattleType.Rival)
            RivalResults.Book(server.Rivals, season, user, state, side, isFirstToBreak, outcome.Length);
        // Counts for the player who had a helper at his side, not for the helper.
        if (side.Helper is not null)
            state.TodayOf(season).Supports++;
        BattleMissions.Book(season, user, state, side.Deck, side == plan.Home ? outcome.Home : outcome.Visitor);
        server.Players.Save(user, state);
        return state.LastBattle;
    }

    /// <summary>
    /// A few times a day, a battle that was lost over a bad connection isn't a loss. Among friends nothing is at stake.
    /// </summary>
    private static void Pardon(Season season, PlayerState state)
    {
        var (battle, today) = (state.LastBattle!, state.TodayOf(season)); // the one that is booked
        var most = season.Rows<MstBattleHealthCheckRecord>()[0].DailyBattleInvalidCount;
        // Result stays Lose and only the flag is set. If 3 are allowed and 2 are used, this loss
        // is pardoned and the count becomes 3; the next one that day counts as a loss.
        battle.IsInvalid = battle is { Result: WinState.Lose, Type: not BattleType.Room } && today.InvalidLosses < most;
        today.InvalidLosses += battle.IsInvalid ? 1 : 0;
    }

    /// <summary>
    /// Holds only what follows from the outcome. Rank, rewards and the pardon are empty until the
    /// bookings fill them in.
    /// </summary>
    private static BattleResult Sum(BattlePlan plan, BattleOutcome outcome, Combatant side) => new()
    {
        BattleId = plan.Id, Type = plan.Type, Result = ResultFor(side == plan.Home, outcome.Result),
        HomeDeadTower = outcome.HomeDeadTower, VisitorDeadTower = outcome.VisitorDeadTower,
    };

    /// <summary>
    /// Whatever isn't a win for one side is a draw for both.
    /// </summary>
    private static WinState ResultFor(bool isHome, BATTLE_RESULT result) => result switch
    {
        BATTLE_RESULT.Result_HomeWin => isHome ? WinState.Win : WinState.Lose,
        BATTLE_RESULT.Result_VisitorWin => isHome ? WinState.Lose : WinState.Win,
        _ => WinState.Draw,
    };
}
