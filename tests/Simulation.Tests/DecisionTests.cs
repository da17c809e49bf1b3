/*
 * Plays battles on bare data to their end and checks who wins, when and by which rule. The theory
 * rewrites the mode rule, fells towers at given seconds and runs on until a result stands; the
 * boss test lays damage on one unit and expects the result one Run later. Limits that a case
 * leaves alone, such as 180 seconds and 60 of overtime, come from Casts.
 */
namespace Qel.Simulation.Tests;

public unsafe class DecisionTests
{
    /// <summary>Towers that fall: h0 to h2 at home, v0 to v2 at the visitor's, each list at its second.</summary>
    [Theory]
    [InlineData(MstVictoryTypeEnum.DEFAULT, "10 v0, 20 v1", 20, BATTLE_RESULT.Result_HomeWin, ResultPattern.Towers)]
    [InlineData(MstVictoryTypeEnum.DEFAULT, "10 v0 h0, 20 v1 h1", 20, BATTLE_RESULT.Result_Draw, ResultPattern.Drawn)]
    [InlineData(MstVictoryTypeEnum.DEFAULT, "10 h0", 180, BATTLE_RESULT.Result_VisitorWin, ResultPattern.Time)]
    [InlineData(MstVictoryTypeEnum.DEFAULT, "200 v2", 200, BATTLE_RESULT.Result_HomeWin, ResultPattern.Overtime)]
    [InlineData(MstVictoryTypeEnum.DEFAULT, "", 240, BATTLE_RESULT.Result_Draw, ResultPattern.Drawn)]
    [InlineData(MstVictoryTypeEnum.SUDDEB_DEATH, "10 h1", 10, BATTLE_RESULT.Result_VisitorWin, ResultPattern.Towers)]
    [InlineData(MstVictoryTypeEnum.DEFENSE, "10 h1 v0 v1 v2, 20 h0", 20, BATTLE_RESULT.Result_VisitorWin, ResultPattern.SpecialRule)]
    [InlineData(MstVictoryTypeEnum.DEFENSE, "10 h1", 180, BATTLE_RESULT.Result_HomeWin, ResultPattern.SpecialRule)]
    [InlineData(MstVictoryTypeEnum.TOWER, "10 v0 v1, 20 v2", 20, BATTLE_RESULT.Result_HomeWin, ResultPattern.Towers)]
    public void Battles_end_by_their_rule(
        MstVictoryTypeEnum type, string falls, int seconds, BATTLE_RESULT result, ResultPattern pattern)
    {
        // Falls are timed by totalCycleNo but the end is read from cycleNo; PauseStarttime is 0 so
        // that no stop drives the two apart.
        var data = Casts.Bare().With<MstModeRuleRecord>(1, mode =>
            (mode.VictoryType, mode.WinKeepTower, mode.WinBreakAlltower, mode.PauseStarttime) = (type, 2, 1, 0));
        using var battle = new TestBattle(data);
        // Without RemoveEmptyEntries the empty list would give one empty word, on which int.Parse
        // throws.
        foreach (var moment in falls.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            var words = moment.Split(' ');
            // Stops one cycle short of the fall: for second 20, coming from cycle 99, it runs 100
            // cycles to 199, and the fall counts in cycle 200. Before the first cycle there is no
            // cycle 0 behind it, so nothing is taken off.
            battle.Run(int.Parse(words[0]) * 10 - battle.Game->totalCycleNo
                - (battle.Game->status == GAME_STATUS.GameStat_StartWait ? 0 : 1));
            // Home towers count from 10000 and the visitor's from 10100, so v1 is 10101.
            foreach (var tower in words.Skip(1))
                DavarudEdOreZodiru.OvBtl_SetTowerHp(battle.Work, 0, 0, (tower[0] == 'h' ? 10000 : 10100) + tower[1] - '0', 0);
        }
        while (!battle.IsOver)
            battle.Run();

        Assert.Equal((result, seconds * 10, (byte)pattern), (battle.Game->result, battle.Game->cycleNo, battle.Game->logicBk.resultPtn));
    }

    [Fact]
    public void The_fall_of_the_boss_decides()
    {
        var data = Casts.Bare(new Troop(1)).With<MstModeRuleRecord>(1, mode =>
            (mode.VictoryType, mode.WinCrushUnitid) = (MstVictoryTypeEnum.BOSS, 1));
        using var battle = new TestBattle(data);
        battle.Stand(1, 1, 0, 3)->reserveDamage = 500;

        Assert.Equal(BATTLE_RESULT.Result_HomeWin, battle.Run().Game->result);
    }
}
