/*
 * Leads a unit through its draw by its state. Begin puts it into DrawCharge, and Act counts the
 * charge down and lets go. The unit then rests in DrawAttack, or is carried in DrawMove until
 * DrawFlight calls Rest, and after the rest it returns to Stay. registID ties the unit to the
 * reserve that holds its line.
 */
namespace Qel.Simulation;

/// <summary>The drawing unit's part: it charges, lets the draw go and rests before it walks and strikes again.</summary>
internal static unsafe class Draws
{
    private const float ShortestCharge = 0.2f;

    /// <summary>
    /// Begin checks none of this itself, so it has to be asked first.
    /// </summary>
    public static bool CanBegin(UnitBaseWork* unit) =>
        unit->IsFree() && unit->draw.coolSec <= 0 && unit->draw.cnt < unit->draw.limitNum && unit->draw.sealedSec <= 0
        && unit->draw.breakSec <= 0 && unit->abnormal.stunSec <= 0 && unit->abnormal.freezeSec <= 0 && unit->kbParam.effTime <= 0;

    public static void Begin(UnitBaseWork* unit, DrawTraits draw, int registerId)
    {
        Attacks.Lower(unit);
        unit->state = UnitState.UnitState_DrawCharge;
        unit->reserveMove = default;
        unit->draw.registID = registerId;
        unit->draw.atkWaitTime = MathF.Max(draw.Row.drawStartTime, ShortestCharge);
        unit->draw.atkWaitSec = unit->draw.atkWaitTime;
        // Only kept here; Rest copies it into finishWaitSec when the unit's part is done.
        unit->draw.finishWaitTime = MathF.Max(draw.Row.drawEndTime, Cycles.Seconds);
    }

    /// <summary>Ends a draw that has not been let go yet. Nothing is spent.</summary>
    public static void Interrupt(in Battle battle, UnitBaseWork* unit)
    {
        // Does nothing in other states, which lets DrawGauge.Pass call it in each cycle of a seal
        // or break.
        if (unit->state != UnitState.UnitState_DrawCharge)
            return;
        unit->state = UnitState.UnitState_Stay;
        var reserve = DrawBullets.ReserveOf(battle, (int)unit->playerType / 2, unit->draw.registID);
        if (reserve != null)
            reserve->isReserve = false;
    }

    /// <summary>A cycle of a unit that draws.</summary>
    public static void Act(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits)
    {
        if (unit->state == UnitState.UnitState_DrawCharge)
        {
            if (Cycles.Ends(ref unit->draw.atkWaitSec))
                LetGo(battle, actor, unit, traits.Draw!);
        }
        else if (unit->state == UnitState.UnitState_DrawAttack && Cycles.Ends(ref unit->draw.finishWaitSec))
        {
            unit->state = UnitState.UnitState_Stay;
            // The draw may have carried the unit elsewhere, so its goal is chosen anew.
            March.ChooseGoal(battle, actor, unit);
        }
    }

    /// <summary>The unit has done its part and rests.</summary>
    public static void Rest(UnitBaseWork* unit)
    {
        unit->state = UnitState.UnitState_DrawAttack;
        unit->draw.finishWaitSec = unit->draw.finishWaitTime;
    }

    private static void LetGo(in Battle battle, Actor actor, UnitBaseWork* unit, DrawTraits draw)
    {
        var reserve = DrawBullets.ReserveOf(battle, actor.Team, unit->draw.registID);
        // Comes before anything is spent: without a line or a free slot the unit keeps its use and
        // its full gauge.
        if (reserve == null || !DrawBullets.HasFreeSlot(battle, actor.Team))
        {
            Interrupt(battle, unit);
            return;
        }
        if (!battle.Debug(DEBUG_FLAG_TYPE.Dbg_DrawCnt_Unlimit))
            unit->draw.cnt++;
        unit->bk.drawExecNum++;
        DrawGauge.Restart(unit, draw);
        reserve->unitPos = unit->currentPos;
        DrawBullets.Release(battle, actor.Team, draw, reserve, unit->currentPos, unit->unitLv, unit->cardID);
        // A unit that moves with its draw must be in DrawMove by the next flight cycle, or
        // DrawFlight finds no rider and ends the record.
        if (draw.Course.Mover == DrawMover.Bullet)
            Rest(unit);
        else
            unit->state = UnitState.UnitState_DrawMove;
    }
}
