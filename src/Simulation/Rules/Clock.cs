namespace Qel.Simulation;

/// <summary>The battle clock: cycle numbers, the moments at which a rule changes, and the stop in the middle of the battle.</summary>
internal static unsafe class Clock
{
    /// <summary>
    /// Counts a cycle; true when the battle goes on in it. The driver takes both numbers as that of the last computed
    /// cycle, so the first one has the number 0. The battle's own number stands still in the stop and after the end.
    /// </summary>
    public static bool Advance(in Battle battle)
    {
        var game = battle.Game;
        if (!battle.Kept->HasStarted)
        {
            battle.Kept->HasStarted = true;
            game->status = GAME_STATUS.GameStat_Idle;
            return true;
        }

        game->totalCycleNo++;
        if (IsStopped(battle) && !Release(battle))
            return false;
        if (!battle.IsDecided && !battle.Debug(DEBUG_FLAG_TYPE.Dbg_TimeStop))
            game->time = ++game->cycleNo * Cycles.Seconds;
        return true;
    }

    public static bool IsStopped(in Battle battle) => battle.Game->Has(GAME_FLAG.GameFlag_Pause);

    /// <summary>True in the cycle of a moment, given in seconds, and only once.</summary>
    public static bool Comes(in Battle battle, TimedEvents moment, float seconds)
    {
        if ((battle.Kept->Passed & moment) != 0 || battle.Game->cycleNo < Cycles.Of(seconds))
            return false;
        battle.Kept->Passed |= moment;
        return true;
    }

    /// <summary>Begins the stop behind everything else, so that its cycle is complete.</summary>
    public static void Stop(in Battle battle)
    {
        var game = battle.Game;
        if (battle.IsDecided || !game->Has(GAME_FLAG.GameFlag_PauseEnable)
            || !Comes(battle, TimedEvents.Stop, battle.Mode.pauseStarttime))
        {
            return;
        }
        game->Set(GAME_FLAG.GameFlag_Pause, true);
        game->status = GAME_STATUS.GameStat_Pause;
        game->pauseStartCycleNo = game->totalCycleNo;
    }

    /// <summary>An order ends the stop. Against the CPU nobody gives one, so it ends by itself.</summary>
    private static bool Release(in Battle battle)
    {
        var game = battle.Game;
        var isOver = game->vsState == VS_STATE.Vs_Pvc
            && game->totalCycleNo - game->pauseStartCycleNo > Cycles.Of(battle.Mode.pauseTime);
        if (!isOver && !game->Has(GAME_FLAG.GameFlag_PauseRelease))
            return false;

        game->Set(GAME_FLAG.GameFlag_Pause, false);
        game->Set(GAME_FLAG.GameFlag_PauseRelease, false);
        game->status = GAME_STATUS.GameStat_Idle;
        game->pauseReleaseCycleNo = game->totalCycleNo;
        return true;
    }
}
