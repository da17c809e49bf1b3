/*
 * Books the battle in state.LastBattle, which must be set before, into the player's profile and
 * state. Book counts the streaks first, as Rank turns them into points. Rank then sets points and
 * league, and the pack slots and rewards that follow work with the new league.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What a league battle changes for its players besides the result.</summary>
internal static class LeagueResults
{
    private const int FirstTowerPoints = 5;
    private const int StreakPoints = 2;
    private const int LongestStreak = 6;

    /// <summary>Counts the player's last battle.</summary>
    public static void Book(Season season, UserData user, PlayerState state, DeckData deck, bool isFirstToBreak)
    {
        var (profile, battle) = (user.DisplayData!, state.LastBattle!); // the one that is booked
        if (state.SeasonId == 0)
            state.SeasonId = season.Current?.Id ?? 0;
        // The highest league is noted before Rank raises it, so rewards go only to leagues above
        // it: from 3 to 5, those of 4 and 5.
        var (won, reached) = (battle.Result == WinState.Win, profile.MaxLeagueId);
        if (!battle.IsInvalid)
        {
            // A draw ends both streaks; an invalid battle leaves them as they are.
            state.LossesInRow = battle.Result == WinState.Lose ? state.LossesInRow + 1 : 0;
            state.WinsInRow = won ? state.WinsInRow + 1 : 0;
        }
        profile.WinCnt += won ? 1 : 0;
        profile.LeagueRankingDispWinCnt += won ? 1 : 0;

        // The battle that opens mastery doesn't count for it yet.
        var mastered = Mastery.Grow(season, user, state, deck).ToArray();
        Rank(season, profile, state, isFirstToBreak);
        new PackSlots(season, user).FollowLeague();
        new ThreeWins(season, user, state).Count(battle.Result);
        battle.Rewards =
        [
            .. BattleRewards.OfBattle(season, user, state),
            .. BattleRewards.OfLeagues(season, user, reached + 1, profile.MaxLeagueId),
            .. mastered,
        ];
    }

    /// <summary>Points decide on the league. The first leagues can't be lost again.</summary>
    private static void Rank(Season season, DisplayData player, PlayerState state, bool isFirstToBreak)
    {
        var leagues = season.Leagues;
        if (leagues.FirstOrDefault(row => row.LeagueId == player.LeagueId) is not { } league)
            return;

        var battle = state.LastBattle!; // the one that is booked
        var won = battle.Result switch
        {
            WinState.Win => league.PtGetWin,
            WinState.Lose => league.PtGetLose,
            _ => league.PtGetDraw,
        };
        var first = isFirstToBreak ? FirstTowerPoints : 0;
        // The first win in a row brings nothing, the second 2 points, the third 4, and from the
        // sixth on it stays at 10.
        var streak = StreakPoints * Math.Clamp(state.WinsInRow - 1, 0, LongestStreak - 1);
        if (battle.IsInvalid)
            (won, first, streak) = (0, 0, 0);
        // Where nobody can be demoted, points stop at the league's start, otherwise at zero.
        var least = league.EnableDemoted != 0 ? 0 : league.PtFrom;
        var points = Math.Max(player.Point + won + first + streak, least);
        var next = season.LeagueOf(points) ?? league;
        // With 10 points, -30 for the loss and 5 for the tower, the total stops at 0. The base
        // then shows -15, as -15 and 5 make the real change of -10.
        battle.Rank = new()
        {
            NewPoint = points, NewLeagueId = (int)next.LeagueId, IsFirstReach = next.LeagueId > player.MaxLeagueId,
            BasePoint = (int)(points - player.Point) - first - streak, // all parts together are what has really changed
            FirstTowerBreakPoint = first, WinSteakPoint = streak, WinStreak = state.WinsInRow,
        };
        // This and IsFirstReach need the old highest league, so both come before the player is
        // updated.
        battle.UnlockedCards = [.. season.CardsOf(player.MaxLeagueId + 1, next.LeagueId)];

        (player.Point, player.LeagueId) = (points, next.LeagueId);
        player.MaxPoint = Math.Max(player.MaxPoint, points);
        player.MaxLeagueId = Math.Max(player.MaxLeagueId, next.LeagueId);
    }
}
