/*
 * Checks that DebugBattleObjectLog can repeat a battle it has followed and tell where the two
 * differ. The constructor plays up to cycle 150 with the log in place. The tests may then
 * interfere, play on to cycle 155 and ask the log for its verdict.
 */
using Qel.Client.App;

namespace Qel.Client.Tests.Battle;

public sealed class BattleLogTests : BattleWorld
{
    private readonly DebugBattleObjectLog _log;

    public BattleLogTests()
    {
        _log = Place(new DebugBattleObjectLog());
        Begin();
        while (Logic.TotalCounter < 150)
            Frame();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // then the first repetition takes the notes that are missing
    public void A_battle_runs_the_same_way_twice(bool beginsLate)
    {
        if (beginsLate)
            _log.Init();
        while (Logic.TotalCounter < 155)
            Frame();
        // The second round shows that a repetition leaves the log fit for another one.
        for (var times = 0; times < 2; times++)
        {
            _log.Repeat(Logic);
            Assert.True(_log.IsComparable);
            Assert.InRange(_log.Count, 100, int.MaxValue);
            Assert.Null(_log.Difference);
        }
    }

    [Fact]
    public void The_first_difference_is_named()
    {
        // Taken before the change, since the message must name the cycle in which the hit points
        // were altered, not the later one in which Repeat is called.
        var cycle = Logic.TotalCounter;
        var unit = Array.FindIndex(Logic.Work.team[1].players[0].unitBases[..].ToArray(), unit => unit.unitNo > 0 && unit.enable);
        Logic.Work.team[1].players[0].unitBases[unit].hp--;
        while (Logic.TotalCounter < 155)
            Frame();

        _log.Repeat(Logic);
        Assert.StartsWith($"cycle {cycle}, ", _log.Difference, StringComparison.Ordinal);
    }

    [Fact]
    public void What_somebody_has_changed_from_outside_cannot_be_compared()
    {
        Logic.SetDebugFlag(BtlLogicEnum.DEBUG_FLAG_TYPE.Dbg_AiStop, true);
        while (Logic.TotalCounter < 155)
            Frame();
        Assert.False(_log.IsComparable);
    }
}
