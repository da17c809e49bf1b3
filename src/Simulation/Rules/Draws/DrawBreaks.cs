namespace Qel.Simulation;

/// <summary>Some hits break the draw of a unit that charges one or could begin one: it has to start from the beginning.</summary>
internal static unsafe class DrawBreaks
{
    public static void Strike(in Battle battle, Actor actor, UnitBaseWork* unit, int attacker)
    {
        if (battle.TraitsOf(unit).Draw is not { } draw || unit->draw.breakSec > 0 || draw.Row.ctStopSec <= 0)
            return;
        var isReady = unit->draw.coolSec <= 0 && unit->draw.cnt < unit->draw.limitNum;
        if (unit->state != UnitState.UnitState_DrawCharge && !isReady)
            return;

        unit->draw.breakSec = draw.Row.ctStopSec;
        unit->recvAtkFlag |= 1 << (int)AttackFlag.AtkFlag_DrawBreak;
        unit->bk.drawReceiveBreakNum++;
        battle.Game->logicBk.logicBkTeam[attacker].logicBkPlayer[0].drawBreakNum++;
    }
}
