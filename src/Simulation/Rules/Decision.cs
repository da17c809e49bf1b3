namespace Qel.Simulation;

/// <summary>Decides who has won. It looks once in each cycle, after everything that falls in it has fallen.</summary>
internal static unsafe class Decision
{
    private const int UsualTowers = 3;

    public static void Decide(in Battle battle)
    {
        var (home, visitor) = (Lost(battle, 1), Lost(battle, 0));
        var enough = battle.Mode.winBreakTower > 0 ? battle.Mode.winBreakTower : UsualTowers;
        if (home >= enough || visitor >= enough)
            End(battle, home, visitor, ResultPattern.Towers);
        else
            Time(battle, home, visitor);
    }

    /// <summary>A level battle goes on into overtime, in which the first lead wins.</summary>
    private static void Time(in Battle battle, int home, int visitor)
    {
        var cycle = battle.Game->cycleNo;
        var isForced = battle.Debug(DEBUG_FLAG_TYPE.Dbg_ForceTimeup);
        if (cycle < Cycles.Of(battle.Mode.time) && !isForced)
            return;
        if (home != visitor)
            End(battle, home, visitor, cycle > Cycles.Of(battle.Mode.time) ? ResultPattern.Overtime : ResultPattern.Time);
        else if (cycle >= Cycles.Of(battle.Mode.time + battle.Mode.extraTime) || isForced)
            End(battle, 0, 0, ResultPattern.Drawn);
    }

    private static void End(in Battle battle, int home, int visitor, ResultPattern pattern)
    {
        battle.Game->result = home == visitor ? BATTLE_RESULT.Result_Draw
            : home > visitor ? BATTLE_RESULT.Result_HomeWin
            : BATTLE_RESULT.Result_VisitorWin;
        battle.Game->status = GAME_STATUS.GameStat_End;
        Bookkeeping.Close(battle, home == visitor ? ResultPattern.Drawn : pattern);
    }

    private static int Lost(in Battle battle, int team) => battle.Game->logicBk.logicBkTeam[team].deadTowerNum;
}
