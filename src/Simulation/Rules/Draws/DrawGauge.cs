/*
 * Keeps a unit's draw gauge. Fill sets it up, Restart begins a new wait after a draw, and Pass
 * runs it for one cycle. coolSec falls from coolTime to 0, which Draws.CanBegin asks for along
 * with an unspent use.
 */
namespace Qel.Simulation;

/// <summary>The time that a unit needs before it can draw, and what keeps it from drawing.</summary>
internal static unsafe class DrawGauge
{
    public static void Fill(UnitBaseWork* unit, DrawTraits draw)
    {
        unit->draw.drawID = (ushort)draw.Id;
        // Uses are held to 1 to 255, so a row with 0 still allows one draw.
        unit->draw.limitNum = (byte)Math.Clamp(draw.Row.uses, 1, byte.MaxValue);
        unit->draw.coolTime = draw.Row.ct1MaxSec;
        unit->draw.coolSec = draw.Row.ct1MaxSec;
    }

    /// <summary>Charges anew after a draw. With all uses spent the gauge stays empty, so that no draw is offered.</summary>
    public static void Restart(UnitBaseWork* unit, DrawTraits draw)
    {
        unit->draw.coolTime = draw.Row.ct2MaxSec > 0 ? draw.Row.ct2MaxSec : draw.Row.ct1MaxSec;
        unit->draw.coolSec = unit->draw.coolTime;
    }

    public static void Pass(in Battle battle, UnitBaseWork* unit, DrawTraits draw)
    {
        ref var gauge = ref unit->draw;
        if (Cycles.Ends(ref gauge.enablePastSec))
            unit->Clear(UnitFlagType.UnitFlag_DrawCancel);

        // The flags are set before the times run down, so the last cycle of a seal or break still
        // counts.
        unit->Set(UnitFlagType.UnitFlag_SealedDraw, gauge.sealedSec > 0);
        unit->Set(UnitFlagType.UnitFlag_DrawBreak, gauge.breakSec > 0);
        if (gauge.sealedSec > 0 || gauge.breakSec > 0)
            Draws.Interrupt(battle, unit);
        Cycles.Ends(ref gauge.sealedSec);
        if (gauge.breakSec > 0)
        {
            // A break puts the wait back to its full length, whereas a seal lets the gauge go on
            // charging.
            gauge.coolSec = gauge.coolTime;
            Cycles.Ends(ref gauge.breakSec);
        }
        else if (gauge.cnt < gauge.limitNum && !IsDrawing(unit))
        {
            // The sum is in percent: 100 doubles the speed, -100 or less stops the charging.
            Charge(ref gauge, 1 + Changes.Sum(ref unit->param.mAddParam, AddParamID.AddParam_DrawCT) / 100);
        }
    }

    private static bool IsDrawing(UnitBaseWork* unit) =>
        unit->state is UnitState.UnitState_DrawCharge or UnitState.UnitState_DrawAttack or UnitState.UnitState_DrawMove;

    private static void Charge(ref UnitDrawData gauge, float speed)
    {
        gauge.coolSec -= Cycles.Seconds * MathF.Max(speed, 0);
        // Less than half a cycle counts as done, so rounding doesn't cost another cycle.
        if (gauge.coolSec < Cycles.Seconds / 2)
            gauge.coolSec = 0;
    }
}
