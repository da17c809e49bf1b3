/*
 * Lets the MP of both teams grow in each cycle and caps it at Most. Pass first looks whether one
 * of two timed steps has come, which gives both teams a bonus, and then adds the growth at the
 * rate that PerSecond reads from the steps noted in Kept->Passed.
 */
namespace Qel.Simulation;

/// <summary>The players' MP.</summary>
internal static unsafe class Mp
{
    private const float Most = GlobalConstants.MP_NUM_MAX;

    public static void Pass(in Battle battle)
    {
        ref readonly var mode = ref battle.Mode;
        Step(battle, TimedEvents.FirstMpStep, mode.mpAddSeconds1, mode.mpAddTime1, mode.mpAddBonus1);
        Step(battle, TimedEvents.SecondMpStep, mode.mpAddSeconds2, mode.mpAddTime2, mode.mpAddBonus2);

        // The stop flag holds back only the growth; bonuses and the forced 1 MP per call still
        // arrive.
        var growth = battle.Debug(DEBUG_FLAG_TYPE.Dbg_ManaCalcStop) ? 0 : PerSecond(battle) * Cycles.Seconds;
        var added = battle.Debug(DEBUG_FLAG_TYPE.Dbg_ManaForceAdd) ? 1 : 0;
        for (var team = 0; team < Battle.Teams; team++)
        {
            Give(battle, team, growth + added);
            if (battle.Debug(team == 0 ? DEBUG_FLAG_TYPE.Dbg_HomeMana_Max : DEBUG_FLAG_TYPE.Dbg_VisitorMana_Max))
                battle.Player(team)->mana = Most;
        }
    }

    public static void Give(in Battle battle, int team, float amount) =>
        battle.Player(team)->mana = MathF.Min(battle.Player(team)->mana + amount, Most);

    private static void Step(in Battle battle, TimedEvents step, float perSecond, float seconds, float bonus)
    {
        // A step without a rate is switched off, its bonus included.
        if (perSecond <= 0 || !Clock.Comes(battle, step, seconds))
            return;
        for (var team = 0; team < Battle.Teams; team++)
            Give(battle, team, bonus);
    }

    private static float PerSecond(in Battle battle)
    {
        // The later step is asked first, as its rate replaces that of the first.
        if ((battle.Kept->Passed & TimedEvents.SecondMpStep) != 0)
            return battle.Mode.mpAddSeconds2;
        return (battle.Kept->Passed & TimedEvents.FirstMpStep) != 0 ? battle.Mode.mpAddSeconds1 : battle.Mode.mpAddSeconds0;
    }
}
