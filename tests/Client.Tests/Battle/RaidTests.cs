/*
 * Checks that a local mediator names a raid only when battle type, opponent and server time all
 * fit, asking it through a subclass with an opponent of the test's choice.
 */
using System.Globalization;
using Qel.Client.App;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle;

public class RaidTests : BattleWorld
{
    [Theory]
    [InlineData(BattleType.Toubatsu, 1, "2026-05-01", 1)]
    [InlineData(BattleType.Toubatsu, 999, "2026-05-01", 0)] // nobody's raid
    [InlineData(BattleType.Toubatsu, 1, "1999-05-01", 0)] // before it began
    [InlineData(BattleType.Masters, 1, "2026-05-01", 0)]
    public void A_raid_is_known_by_its_opponent_and_the_time(BattleType type, long opponent, string day, long raid)
    {
        TimeUtil.SetServerTime(DateTimeOffset.Parse(day, CultureInfo.InvariantCulture));
        var found = new Raid(opponent) { BattleType = type }.GetRaidDetailsId();
        // Set back before the assertion, so that a failed row leaves no changed time to later
        // tests.
        TimeUtil.SetServerTime(TimeUtil.LocalTime);
        Assert.Equal(raid, found);
    }

    private sealed class Raid(long opponent) : ServerMediatorLocal(new Random(1))
    {
        /// <summary>
        /// Only Visitor01 carries the opponent's number; others get 0.
        /// </summary>
        public override UserData GetPlayerData(PlayerType player) =>
            new() { DisplayData = new() { UserId = player == PlayerType.PType_Visitor01 ? opponent : 0 } };
    }
}
