/*
 * Moves a draw's record along its line, one cycle per call of Fly, and hands it on when it
 * arrives. Step goes from point to point, and DrawStrikes.OnWay may stop the flight early at a
 * body. Arrive then starts another run, lets a chained link rest through DrawChains, or opens the
 * ending through DrawEndings. A draw that moves its unit needs that unit in the DrawMove state,
 * which Draws sets.
 */
namespace Qel.Simulation;

/// <summary>The way of a draw along its line. Some draws carry their unit with them.</summary>
internal static unsafe class DrawFlight
{
    public static void Fly(
        in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve, ref DrawNote note)
    {
        var course = draw.Course;
        // Sought anew each cycle, so a unit that is gone or has left DrawMove ends the draw
        // without its ending.
        var rider = course.Mover == DrawMover.Bullet ? null : Rider(battle, team, bullet->shooterNo);
        if (course.Mover != DrawMover.Bullet && rider == null)
        {
            DrawBullets.End(bullet);
            return;
        }

        if (course.Ending == DrawEnding.NextRun && RestsAtStart(bullet))
            return;
        var left = bullet->spd * Cycles.Seconds;
        var hasArrived = false;
        while (left > 0 && !hasArrived)
        {
            // One cycle may cross several points. oldPos is set for each piece because OnWay looks
            // for bodies along the straight way from oldPos to currentPos.
            bullet->oldPos = bullet->currentPos;
            hasArrived = Step(bullet, reserve, ref left);
            if (draw.StrikesOnWay)
                hasArrived |= DrawStrikes.OnWay(battle, team, bullet, draw);
        }
        if (draw.Type == MstDrawTypeEnum.FREE_LINE_CREATEAREA)
            DrawEndings.StrikeInTime(battle, team, bullet, draw, reserve, ref note);
        // Must come before Arrive, which replaces this move with one to open ground.
        if (rider != null)
            rider->reserveMove = bullet->currentPos - rider->currentPos;
        if (hasArrived)
            Arrive(battle, team, bullet, draw, reserve, rider, ref note);
    }

    /// <summary>The cycles between two runs.</summary>
    private static bool RestsAtStart(DrawBulletWork* bullet)
    {
        // Between runs effSec holds the pause. The cycle in which it runs out still counts as
        // rest.
        if (bullet->effSec <= 0)
            return false;
        (bullet->currentPos, bullet->currentSectionIdx) = (bullet->startPos, 0);
        Cycles.Ends(ref bullet->effSec);
        return true;
    }

    /// <summary>Moves to the next point of the line or as far as the way of this cycle goes; true at the end.</summary>
    private static bool Step(DrawBulletWork* bullet, DrawReserve* reserve, ref float left)
    {
        // The last goal is tgtPos instead of a point: with pointNum 3 the goals are point 0, point
        // 1 and tgtPos; with 0 or 1 the way leads straight to tgtPos.
        var isLast = bullet->currentSectionIdx >= reserve->pointNum - 1;
        var goal = isLast ? bullet->tgtPos : bullet->startPos + reserve->linePoint[bullet->currentSectionIdx];
        var way = goal - bullet->currentPos;
        var length = way.Length;
        if (length > left)
        {
            bullet->currentPos += way * (left / length);
            left = 0;
            return false;
        }
        bullet->currentPos = goal;
        // What is left goes into the next piece: 3 to go and a piece of 1 leave 2.
        left -= length;
        if (!isLast)
            bullet->currentSectionIdx++;
        return isLast;
    }

    private static void Arrive(
        in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve, UnitBaseWork* rider, ref DrawNote note)
    {
        // With 3 strikes the first two arrivals start a new run and the third goes on to the
        // ending.
        if (draw.Course.Ending == DrawEnding.NextRun && ++note.Strikes < draw.Strikes)
        {
            // At least one cycle, because RestsAtStart puts the bullet back only while effSec is
            // above 0.
            bullet->effSec = MathF.Max(draw.StrikeInterval, Cycles.Seconds);
            DrawStrikes.BeginRound(bullet);
            return;
        }
        if (rider != null)
        {
            rider->reserveMove = Movement.OpenGround(battle, rider, bullet->currentPos) - rider->currentPos;
            Draws.Rest(rider);
        }
        bullet->phaseNo = 1;
        // A hit may have stopped the flight short of the target, and the endings measure from
        // tgtPos.
        bullet->tgtPos = bullet->currentPos;
        if (bullet->param2.bulletID != 0)
            DrawBullets.Set(bullet, DrawBullets.Mark.Bullet2Enable);
        if (DrawChains.IsChained(bullet))
            DrawChains.Rest(bullet, draw);
        else
            DrawEndings.Open(battle, team, bullet, draw, reserve, ref note);
    }

    private static UnitBaseWork* Rider(in Battle battle, int team, int number)
    {
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfUnits; body++)
        {
            var unit = battle.Unit(body->Actor);
            if (body->Team == team && unit->unitNo == number && unit->state == UnitState.UnitState_DrawMove)
                return unit;
        }
        return null;
    }
}
