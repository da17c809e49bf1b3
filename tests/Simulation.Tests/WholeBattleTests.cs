namespace Qel.Simulation.Tests;

public unsafe class WholeBattleTests
{
    [Fact]
    public void Two_cpu_players_fight_to_the_end()
    {
        using var battle = new TestBattle(Casts.Playable(), new(Casts.Deck) { CpuPace = 20 }, new(Casts.Deck) { CpuPace = 20 }, VS_STATE.Vs_Pvc);
        Assert.Equal(0, battle.EntryResult);

        for (var i = 0; i < 2500 && !battle.IsOver; i++)
            battle.Run();

        Assert.True(battle.IsOver);
    }
}
