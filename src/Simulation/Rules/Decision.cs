namespace Qel.Simulation;

/// <summary>
/// Decides who has won. It looks once in each cycle, after everything that falls in it has fallen: what both sides reach
/// at once is drawn.
/// </summary>
internal static unsafe class Decision
{
    private const int UsualTowers = 3;

    public static void Decide(in Battle battle)
    {
        var (home, visitor) = (Broken(battle, 0), Broken(battle, 1));
        if (battle.Debug(DEBUG_FLAG_TYPE.Dbg_ForceHomeWin))
            End(battle, 1, 0, ResultPattern.SpecialRule);
        else if (battle.Debug(DEBUG_FLAG_TYPE.Dbg_ForceHomeLose))
            End(battle, 0, 1, ResultPattern.SpecialRule);
        else if (battle.Kept->FallenBosses != 0)
            End(battle, battle.Kept->FallenBosses >> 1, battle.Kept->FallenBosses & 1, ResultPattern.SpecialRule);
        else if (battle.Mode.victoryType == MstVictoryTypeEnum.DEFENSE)
            Defend(battle);
        else if (home >= Needed(battle, 0) || visitor >= Needed(battle, 1))
            End(battle, home, visitor, ResultPattern.Towers);
        else
            Time(battle, home, visitor);
    }

    /// <summary>Notes the fall of a unit on which the battle hangs.</summary>
    public static void UnitFell(in Battle battle, UnitBaseWork* unit)
    {
        if (battle.Mode.victoryType == MstVictoryTypeEnum.BOSS && unit->unitID == battle.Mode.winCrushUnitid)
            battle.Kept->FallenBosses |= (byte)(1 << (int)unit->playerType / 2);
    }

    /// <summary>Towers that a team has to break.</summary>
    private static int Needed(in Battle battle, int team)
    {
        ref readonly var mode = ref battle.Mode;
        ref var enemy = ref battle.Game->logicBk.logicBkTeam[Side.Enemy(team)];
        return mode.victoryType switch
        {
            MstVictoryTypeEnum.SUDDEB_DEATH => 1,
            MstVictoryTypeEnum.TOWER when mode.winBreakAlltower != 0 => enemy.deadTowerNum + enemy.remainTowerNum,
            _ => mode.winBreakTower > 0 ? mode.winBreakTower : UsualTowers,
        };
    }

    /// <summary>Home has to keep its towers until the time is over.</summary>
    private static void Defend(in Battle battle)
    {
        if (battle.Game->logicBk.logicBkTeam[0].remainTowerNum < battle.Mode.winKeepTower)
            End(battle, 0, 1, ResultPattern.SpecialRule);
        else if (IsTimeUp(battle, battle.Mode.time))
            End(battle, 1, 0, ResultPattern.SpecialRule);
    }

    /// <summary>A level battle goes on into overtime, in which the first lead wins.</summary>
    private static void Time(in Battle battle, int home, int visitor)
    {
        if (!IsTimeUp(battle, battle.Mode.time))
            return;
        var isOvertime = battle.Game->cycleNo > Cycles.Of(battle.Mode.time);
        if (home != visitor)
            End(battle, home, visitor, isOvertime ? ResultPattern.Overtime : ResultPattern.Time);
        else if (IsTimeUp(battle, battle.Mode.time + battle.Mode.extraTime))
            End(battle, 0, 0, ResultPattern.Drawn);
    }

    private static bool IsTimeUp(in Battle battle, int seconds) =>
        battle.Game->cycleNo >= Cycles.Of(seconds) || battle.Debug(DEBUG_FLAG_TYPE.Dbg_ForceTimeup);

    private static void End(in Battle battle, int home, int visitor, ResultPattern pattern)
    {
        battle.Game->result = home == visitor ? BATTLE_RESULT.Result_Draw
            : home > visitor ? BATTLE_RESULT.Result_HomeWin
            : BATTLE_RESULT.Result_VisitorWin;
        battle.Game->status = GAME_STATUS.GameStat_End;
        Bookkeeping.Close(battle, home == visitor ? ResultPattern.Drawn : pattern);
    }

    private static int Broken(in Battle battle, int team) => battle.Game->logicBk.logicBkTeam[Side.Enemy(team)].deadTowerNum;
}
