using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>Seasons that nobody has played, for a look at the screens.</summary>
public static partial class RivalUtil
{
    private static readonly Random _dice = new(1);

    /// <param name="dayCount">Days that are played.</param>
    /// <param name="todayBattleCount">Battles on the last of them.</param>
    public static RivalLeagueBattleRecord[] CreateDummyDailyBattleRecord(int dayCount, int todayBattleCount) =>
    [
        .. Enumerable.Range(1, dayCount).Select(day => new RivalLeagueBattleRecord
        {
            DayIdx = day, HighScore = _dice.Next(100_000),
            SumScoreDetail =
            [
                .. Enumerable.Range(1, day == dayCount ? todayBattleCount : _dice.Next(RivalManager.DayBattleCount + 1)).Select(battle =>
                    new SumScoreDetail { BattleIdx = battle, WinStatus = (WinState)_dice.Next(3), Score = _dice.Next(12_000) }),
            ],
        }),
    ];

    /// <param name="userCount">Members of the group.</param>
    /// <param name="userId">The player.</param>
    /// <param name="rivalOrder">His place among the rivals.</param>
    /// <param name="mastersOrder">That in the league.</param>
    /// <param name="noBattleCount">Members who haven't fought.</param>
    public static RivalLeagueGroupUserData[] CreateDummyGroupUserData(
        int userCount, long userId, int rivalOrder, int mastersOrder, int noBattleCount)
    {
        var (members, score) = (new List<RivalLeagueGroupUserData>(), _dice.Next(100, 1000));
        for (var place = userCount; place > 0; place--, score += _dice.Next(10_000))
        {
            var isPlayer = place == rivalOrder;
            members.Add(new()
            {
                UserId = isPlayer ? userId : _dice.Next(1, 99_999), Order = place,
                Score = score, MastersOrder = isPlayer ? mastersOrder : 0,
            });
        }

        foreach (var idle in members.Take(noBattleCount))
            (idle.Order, idle.Score, idle.MastersOrder, idle.MastersScore) = (-1, 0, -1, Square(_dice.Next(10, 300)));
        members.Reverse();
        RankInLeague(members, userId, mastersOrder);
        return [.. members];

        static long Square(long number) => number * number;
    }

    /// <summary>All but the player get the places that he leaves free.</summary>
    private static void RankInLeague(List<RivalLeagueGroupUserData> members, long userId, int mastersOrder)
    {
        var (place, score) = (1, 12_345L);
        foreach (var member in members)
        {
            if (member.MastersOrder < 0)
                continue;
            if (member.UserId == userId)
            {
                member.MastersScore = score;
                score -= Step();
                continue;
            }

            if (place == mastersOrder)
            {
                place++;
                score -= Step();
            }

            (member.MastersOrder, member.MastersScore) = (place++, score);
            score -= Step();
        }

        static int Step() => _dice.Next(800, 1200);
    }
}
