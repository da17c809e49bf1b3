/*
 * Plays out the end of a draw after DrawFlight has brought its record to rest. Open sets the
 * clocks and must come before Work, which moves them on by one cycle per call and closes the
 * record when timer reaches workTimer. Both go through StrikeInTime, which counts effSec down to
 * the next strike and hands over to Strike, where the beam or the course's ending picks the blow.
 * note.Strikes numbers the strikes and is shared with DrawFlight, which also calls StrikeInTime
 * during flight for lines that leave an area.
 */
namespace Qel.Simulation;

/// <summary>What a draw does where its line ends: once, several times, or for as long as its area stays.</summary>
internal static unsafe class DrawEndings
{
    /// <summary>
    /// Stands in when the draw's own StrikeInterval is 0 or less; without it such a draw would
    /// strike in every cycle.
    /// </summary>
    private const float UsualInterval = 0.5f;

    /// <summary>The client shows what happens at the end only when the record stays a little longer.</summary>
    private const float LastsAtLeast = 0.2f;

    /// <summary>
    /// A beam's strikes are spread over stepNo 0 to 2, see Strike.
    /// </summary>
    private const int BeamSteps = 3;

    /// <summary>
    /// Starts note.Strikes and the round from zero, because the flight may have used both: runs and
    /// strikes on the line are counted in the same note, and bodies hit on the way would otherwise
    /// be passed over by single strikes. With a FirstStrikeDelay of 0 the first strike falls in
    /// this same call.
    /// </summary>
    public static void Open(
        in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve, ref DrawNote note)
    {
        bullet->timer = 0;
        bullet->effSec = draw.FirstStrikeDelay;
        // An area's time comes straight from its traits and may be shorter than the client needs,
        // hence the lower bound.
        bullet->workTimer = MathF.Max(Duration(draw, bullet->shooterLv), LastsAtLeast);
        note.Strikes = 0;
        DrawStrikes.BeginRound(bullet);
        StrikeInTime(battle, team, bullet, draw, reserve, ref note);
    }

    public static void Work(
        in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve, ref DrawNote note)
    {
        bullet->timer += Cycles.Seconds;
        // In the cycle in which the time is up the record ends without another strike.
        if (Cycles.Reached(bullet->timer, bullet->workTimer))
            DrawBullets.End(bullet);
        else
            StrikeInTime(battle, team, bullet, draw, reserve, ref note);
        // Stands outside the branch, so an area pulls in each cycle of Work and not just when it
        // strikes.
        if (draw.Course.Ending == DrawEnding.Area)
            Gravity.Pull(battle, default(AbilitySet).With(draw.AreaAbility), team, bullet->tgtPos, bullet->areaRange);
    }

    /// <summary>Strikes when the time for the next strike has come, as often as the draw may.</summary>
    public static void StrikeInTime(
        in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve, ref DrawNote note)
    {
        Cycles.Ends(ref bullet->effSec);
        // During flight and after it the same limit holds: once note.Strikes reaches Count,
        // further calls do nothing but run effSec down.
        if (bullet->effSec > 0 || note.Strikes >= Count(draw))
            return;
        bullet->effSec = Interval(draw);
        // The number passed on is counted from 0, since note.Strikes grows after the strike.
        Strike(battle, team, bullet, draw, reserve, note.Strikes);
        note.Strikes++;
    }

    /// <summary>
    /// How many strikes the ending may make. A beam is asked first, so its ending doesn't matter.
    /// NextRun gives 0 because its runs are counted in DrawFlight. An area gets a number too high
    /// to matter, as its time ends it instead.
    /// </summary>
    private static int Count(DrawTraits draw)
    {
        if (draw.IsBeam)
            return draw.Strikes;
        return draw.Course.Ending switch
        {
            DrawEnding.None or DrawEnding.NextRun => 0,
            DrawEnding.Strikes or DrawEnding.SingleStrikes or DrawEnding.Summon => draw.Strikes,
            DrawEnding.Area => ushort.MaxValue,
            _ => 1,
        };
    }

    private static float Interval(DrawTraits draw) => draw.StrikeInterval > 0 ? draw.StrikeInterval : UsualInterval;

    /// <summary>
    /// Leaves room for the last strike to be shown. With a delay of 0.3, 4 strikes and an interval
    /// of 0.5 this is 0.3 + 3 * 0.5 + 0.2 = 2.0 seconds, while the last strike falls at about 1.8.
    /// Math.Max keeps a count of 0 from taking an interval away.
    /// </summary>
    private static float Duration(DrawTraits draw, int level)
    {
        if (draw.Course.Ending == DrawEnding.Area && !draw.IsBeam)
            return draw.AreaTime(level);
        return draw.FirstStrikeDelay + Math.Max(Count(draw) - 1, 0) * Interval(draw) + LastsAtLeast;
    }

    private static void Strike(
        in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve, int number)
    {
        var level = bullet->shooterLv;
        if (draw.IsBeam)
        {
            // Whole-number division: of 6 strikes, numbers 0 and 1 give step 0, 2 and 3 give step
            // 1, 4 and 5 give step 2. The divisor can't be 0, because StrikeInTime lets a beam
            // through only while the number is below draw.Strikes.
            bullet->stepNo = (byte)(number * BeamSteps / draw.Strikes);
            var damage = draw.BeamDamage(number, level);
            StrikeAll(battle, team, bullet, draw, reserve, DrawStrikes.BlowOf(bullet, draw, damage, damage, draw.HitAbility));
            return;
        }
        switch (draw.Course.Ending)
        {
            case DrawEnding.Landing:
                Land(battle, team, bullet, draw, reserve);
                break;
            case DrawEnding.Strikes:
                StrikeAll(battle, team, bullet, draw, reserve, UsualBlow(bullet, draw));
                break;
            case DrawEnding.SingleStrikes:
                StrikeOne(battle, team, bullet, draw, reserve);
                break;
            case DrawEnding.Area:
                StrikeAll(battle, team, bullet, draw, reserve, AreaBlow(bullet, draw));
                break;
            case DrawEnding.Help:
                // Carries no damage, so the ability is the whole effect.
                StrikeAll(battle, team, bullet, draw, reserve, DrawStrikes.BlowOf(bullet, draw, 0, 0, draw.HitAbility));
                break;
            case DrawEnding.Summon:
                // Strikes no body itself; the ability goes off at the resting place once per
                // strike.
                GoOff(battle, team, bullet, draw.AreaAbility);
                break;
            case DrawEnding.Recovery:
                Recover(battle, team, bullet, draw);
                break;
        }
    }

    /// <summary>Pushes away from where the draw began.</summary>
    private static Blow UsualBlow(DrawBulletWork* bullet, DrawTraits draw)
    {
        // BlowOf sets the origin to oldPos, where the last piece of way began, so the place has to
        // be replaced by the start of the line.
        var blow = DrawStrikes.BlowOf(bullet, draw, bullet->param1.atkUnit, bullet->param1.atkTower, draw.HitAbility);
        return blow with { Origin = blow.Origin with { Place = bullet->startPos } };
    }

    /// <summary>
    /// Unlike UsualBlow it carries AreaAbility and starts from the middle of the area. Repeats is
    /// set because the same bodies are struck again at each interval for as long as they stay
    /// inside.
    /// </summary>
    private static Blow AreaBlow(DrawBulletWork* bullet, DrawTraits draw)
    {
        var blow = DrawStrikes.BlowOf(bullet, draw, bullet->param1.atkUnit, bullet->param1.atkTower, draw.AreaAbility);
        return blow with { Origin = blow.Origin with { Place = bullet->tgtPos, Repeats = true }, Kind = AttackFlag.AtkFlag_Ground };
    }

    /// <summary>
    /// Damage comes from the landing values for the shooter's level, not from param1, which holds
    /// the values for hits on the way. A thrown unit is summoned by a second ability after the
    /// strike.
    /// </summary>
    private static void Land(in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve)
    {
        var (unitDamage, towerDamage) = (draw.LandingUnitDamage(bullet->shooterLv), draw.LandingTowerDamage(bullet->shooterLv));
        var blow = DrawStrikes.BlowOf(bullet, draw, unitDamage, towerDamage, draw.AreaAbility);
        blow.Origin = blow.Origin with { Place = bullet->tgtPos };
        blow.Kind = AttackFlag.AtkFlag_Ground;
        StrikeAll(battle, team, bullet, draw, reserve, blow);
        if (draw.Type == MstDrawTypeEnum.THROW_SUMMON_UNIT)
            GoOff(battle, team, bullet, draw.SummonAbility);
    }

    /// <summary>
    /// Ignores the round's list, so a body is reached again by each strike. The side is not checked
    /// before Impact.Reach, which gets draw.Hits; it decides here only whether the hit is counted
    /// for the display.
    /// </summary>
    private static void StrikeAll(
        in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve, in Blow blow)
    {
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfBodies; body++)
        {
            if (!IsInside(body, bullet, draw, reserve))
                continue;
            Impact.Reach(battle, body, draw.Hits, blow);
            if (Impact.IsEnemy(body, draw.Hits, team) && !DrawBullets.Has(bullet, DrawBullets.Mark.DontHitDisplay))
                DrawStrikes.Count(battle, body, bullet);
        }
    }

    /// <summary>The nearest that has not had its turn in this round.</summary>
    private static void StrikeOne(in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve)
    {
        // When all inside have had their turn, the round starts over: with enemies A and B
        // standing still, A nearer, 5 strikes go A, B, A, B, A. If the second search finds nobody
        // either, the strike is spent all the same.
        var body = Nearest(battle, team, bullet, draw, reserve);
        if (body == null)
        {
            DrawStrikes.BeginRound(bullet);
            body = Nearest(battle, team, bullet, draw, reserve);
        }
        if (body != null)
            DrawStrikes.On(battle, body, bullet, UsualBlow(bullet, draw));
    }

    /// <summary>
    /// Measured from the resting place, towers included. Of two at the same distance the earlier in
    /// the field's order wins, because the comparison is strict.
    /// </summary>
    private static Body* Nearest(in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve)
    {
        Body* nearest = null;
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfBodies; body++)
        {
            if (!Impact.IsEnemy(body, draw.Hits, team)
                || !IsInside(body, bullet, draw, reserve)
                || DrawStrikes.WasStruck(battle, body, bullet))
            {
                continue;
            }

            if (nearest == null || body->Position.DistanceTo(bullet->tgtPos) < nearest->Position.DistanceTo(bullet->tgtPos))
                nearest = body;
        }
        return nearest;
    }

    /// <summary>
    /// The free line is tested against its whole way so far, a rectangle by half its width and
    /// height around tgtPos, and the rest as a circle of areaRange.
    /// </summary>
    private static bool IsInside(Body* body, DrawBulletWork* bullet, DrawTraits draw, DrawReserve* reserve)
    {
        if (draw.Type == MstDrawTypeEnum.FREE_LINE_CREATEAREA)
            return IsOnLine(body, bullet, reserve);
        if (draw.Course.IsRectangle)
            return Shapes.IsInRectangle(body, new(bullet->tgtPos, draw.Row.effectWidth / 2, draw.Row.effectHeight / 2));
        return Impact.Touches(body, bullet->tgtPos, bullet->areaRange);
    }

    /// <summary>The band along the line as far as the draw has come.</summary>
    private static bool IsOnLine(Body* body, DrawBulletWork* bullet, DrawReserve* reserve)
    {
        // The points are offsets from startPos. With currentSectionIdx 2 the pieces are start to
        // point 0, point 0 to point 1, and point 1 to currentPos; with 0 only start to currentPos
        // remains.
        var from = bullet->startPos;
        for (var i = 0; i < bullet->currentSectionIdx; i++)
        {
            var to = bullet->startPos + reserve->linePoint[i];
            if (Shapes.IsNearWay(body, from, to, bullet->areaRange))
                return true;
            from = to;
        }
        return Shapes.IsNearWay(body, from, bullet->currentPos, bullet->areaRange);
    }

    /// <summary>
    /// An ability that the master data doesn't hold is passed over silently.
    /// </summary>
    private static void GoOff(in Battle battle, int team, DrawBulletWork* bullet, int ability)
    {
        if (battle.Master.Abilities[ability] is { } summon)
            Abilities.GoOff(battle, summon, new(bullet->tgtPos, (byte)team, bullet->shooterLv));
    }

    /// <summary>Gives the nearest other draw unit of the player more draws and a shorter wait.</summary>
    private static void Recover(in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw)
    {
        // Looks at units only, and leaves out the shooter and those without a draw (drawID 0).
        Body* nearest = null;
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfUnits; body++)
        {
            var unit = battle.Unit(body->Actor);
            if (body->Team != team
                || unit->draw.drawID == 0
                || unit->unitNo == bullet->shooterNo
                || !Impact.Touches(body, bullet->tgtPos, bullet->areaRange))
            {
                continue;
            }

            if (nearest == null || body->Position.DistanceTo(bullet->tgtPos) < nearest->Position.DistanceTo(bullet->tgtPos))
                nearest = body;
        }
        if (nearest == null)
            return;
        ref var gauge = ref battle.Unit(nearest->Actor)->draw;
        // Raises the limit instead of lowering cnt: a unit with 1 of 1 uses spent and 1 added
        // stands at 1 of 2 and charges again. The cap keeps the byte from wrapping round.
        gauge.limitNum = (byte)Math.Min(gauge.limitNum + draw.AddedUses, byte.MaxValue);
        // Scales what is left of the wait, not coolTime: 10 seconds with a factor of 0.5 become 5,
        // and a full gauge stays at 0.
        gauge.coolSec *= draw.ChargeFactor;
        DrawStrikes.Count(battle, nearest, bullet);
    }
}
