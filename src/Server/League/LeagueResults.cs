using Qel.Shared.Constants.BattleDef;
using Qel.Shared.User;
using Qel.Simulation;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server;

/// <summary>What a league battle changes for its players. It is booked once, when the battle ends.</summary>
internal static class LeagueResults
{
    private const int FirstTowerPoints = 5;
    private const int StreakPoints = 2;
    private const int LongestStreak = 6;

    public static void Book(Peer peer, BattleRoom room)
    {
        lock (peer.Turn)
        {
            peer.Store.Transact(() =>
            {
                var (plan, outcome) = (room.Plan, room.Outcome!);
                peer.StoredBattles.Save(
                    plan.DescribeReplay(outcome, peer.Now), room.Record, peer.MasterData.LogicMasterHash, DavarudEdOreZodiru.RuleVersion);
                foreach (var side in plan.Sides.Where(side => side.Computer is null))
                    Book(peer, plan, outcome, side);
                return true;
            });
        }
    }

    private static void Book(Peer peer, BattlePlan plan, BattleOutcome outcome, Combatant side)
    {
        var (user, state) = peer.Players.Load(side.UserId);
        var (season, profile) = (new Season(peer.MasterData, peer.Now), user.DisplayData!);
        var result = ResultFor(side == plan.Home, outcome.Result);
        state.LossesInRow = result == WinState.Lose ? state.LossesInRow + 1 : 0;
        state.WinsInRow = result == WinState.Win ? state.WinsInRow + 1 : 0;
        profile.WinCnt += result == WinState.Win ? 1 : 0;
        state.LastBattle = new()
        {
            BattleId = plan.Id, Result = result, HomeDeadTower = outcome.HomeDeadTower, VisitorDeadTower = outcome.VisitorDeadTower,
        };

        var reached = profile.MaxLeagueId;
        Rank(season, profile, state, isFirstToBreak: outcome.FirstBreakTeam == (side == plan.Home ? TeamType.TType_Home : TeamType.TType_Visitor));
        new PackSlots(season, user).FollowLeague();
        new ThreeWins(season, user, state).Count(result);
        state.LastBattle.Rewards =
        [
            .. BattleRewards.OfBattle(season, user, state),
            .. BattleRewards.OfLeagues(season, user, reached + 1, profile.MaxLeagueId),
            .. Mastery.Grow(season, user, state, side.Deck),
        ];
        peer.Players.Save(user, state);
    }

    private static WinState ResultFor(bool isHome, BATTLE_RESULT result) => result switch
    {
        BATTLE_RESULT.Result_HomeWin => isHome ? WinState.Win : WinState.Lose,
        BATTLE_RESULT.Result_VisitorWin => isHome ? WinState.Lose : WinState.Win,
        _ => WinState.Draw,
    };

    /// <summary>Points decide on the league. The first leagues can't be lost again.</summary>
    private static void Rank(Season season, DisplayData player, PlayerState state, bool isFirstToBreak)
    {
        var leagues = season.Leagues;
        if (leagues.FirstOrDefault(row => row.LeagueId == player.LeagueId) is not { } league)
            return;

        var battle = state.LastBattle!; // the one that is booked
        var won = battle.Result switch { WinState.Win => league.PtGetWin, WinState.Lose => league.PtGetLose, _ => league.PtGetDraw };
        var first = isFirstToBreak ? FirstTowerPoints : 0;
        var streak = StreakPoints * Math.Clamp(state.WinsInRow - 1, 0, LongestStreak - 1);
        var least = league.EnableDemoted != 0 ? 0 : league.PtFrom;
        var points = Math.Max(player.Point + won + first + streak, least);
        var next = season.LeagueOf(points) ?? league;
        battle.Rank = new()
        {
            NewPoint = points, NewLeagueId = (int)next.LeagueId, IsFirstReach = next.LeagueId > player.MaxLeagueId,
            BasePoint = (int)(points - player.Point) - first - streak, // all parts together are what has really changed
            FirstTowerBreakPoint = first, WinSteakPoint = streak, WinStreak = state.WinsInRow,
        };
        battle.UnlockedCards = [.. season.CardsOf(player.MaxLeagueId + 1, next.LeagueId)];

        (player.Point, player.LeagueId) = (points, next.LeagueId);
        (player.MaxPoint, player.MaxLeagueId) = (Math.Max(player.MaxPoint, points), Math.Max(player.MaxLeagueId, next.LeagueId));
    }
}
