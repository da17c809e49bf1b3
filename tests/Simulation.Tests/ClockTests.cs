/*
 * Checks the two counters of a battle that runs ten cycles to the second: totalCycleNo moves on
 * with each cycle run, while cycleNo halts during a stop and after the end. Each test builds its
 * own TestBattle, runs it for a counted number of cycles and compares both counters.
 */
namespace Qel.Simulation.Tests;

public unsafe class ClockTests
{
    [Fact]
    public void First_cycle_has_the_number_0()
    {
        using var battle = new TestBattle(Casts.Bare());
        for (var number = 0; number < 3; number++)
        {
            battle.Run();
            Assert.Equal((number, number), (battle.Game->totalCycleNo, battle.Game->cycleNo));
        }
    }

    [Theory]
    [InlineData(VS_STATE.Vs_Pvc, 31)] // nobody gives the order, so it ends after its 3 seconds
    [InlineData(VS_STATE.Vs_Pvp, 200)] // ends with the order
    public void Stop_holds_everything_until_its_end(VS_STATE pairing, int length)
    {
        using var battle = new TestBattle(Casts.Bare(new Troop(7)), pairing: pairing);
        battle.Stand(0, 7, 0, -4);
        // The counter holds the number of the last cycle run, so 1200 - t cycles from number t end
        // on 1200, which is the PauseStarttime of 120 seconds.
        battle.Run(1201 - battle.Game->totalCycleNo - 1);
        Assert.Equal((1200, 8), (battle.Game->cycleNo, battle.Game->gameFlag & 8));

        var (place, mana) = (battle.Unit(0)->currentPos.z, battle.Player(0)->mana);
        battle.Run(length - 1);
        Assert.Equal((1200, 8), (battle.Game->cycleNo, battle.Game->gameFlag & 8));
        Assert.Equal((place, mana), (battle.Unit(0)->currentPos.z, battle.Player(0)->mana));

        if (pairing == VS_STATE.Vs_Pvp)
            Assert.Equal(0, DavarudEdOreZodiru.OvBtl_PauseRelease(battle.Work, 0, 0));
        battle.Run();
        Assert.Equal((1201, 0), (battle.Game->cycleNo, battle.Game->gameFlag & 8));
        // With 31 the stop covers totals 1200 to 1230, and total 1231 is the first to move cycleNo
        // on to 1201.
        Assert.Equal(1200 + length, battle.Game->totalCycleNo);
    }

    [Fact]
    public void Battle_clock_stands_still_after_the_end()
    {
        using var battle = new TestBattle(Casts.Bare(), pairing: VS_STATE.Vs_Pvc);
        battle.Run(50, DEBUG_FLAG_TYPE.Dbg_ForceHomeWin);

        Assert.Equal(BATTLE_RESULT.Result_HomeWin, battle.Game->result);
        // The win falls in cycle 0, so the other 49 cycles raise only totalCycleNo.
        Assert.Equal((49, 0), (battle.Game->totalCycleNo, battle.Game->cycleNo));
    }
}
