/*
 * Carries shots from the moment they are fired to their effect. Fire puts a shot in a free slot of
 * its side: the record goes into the game state, and what the record has no room for goes into a
 * BulletNote at the same slot. Each cycle Fly moves every enabled bullet on by one step, as a
 * staying area, a piercing shot, a beam or a plain shot that follows its target. Those steps
 * strike through Impact, let go off through Arrive what belongs to a place, and finish in End,
 * which may fire a following bullet.
 */
namespace Qel.Simulation;

/// <summary>
/// Bullets of attacks and abilities. A bullet follows its target and reaches it after a set time; one with an area stays
/// there and works on all around it.
/// </summary>
internal static unsafe class Bullets
{
    /// <summary>The client shows a bullet from its second record on.</summary>
    private const float ShortestFlight = 0.2f;

    /// <summary>
    /// Seconds between the strikes of an area when the shot gives no interval.
    /// </summary>
    private const float UsualInterval = 0.5f;
    private const float UsualSpeed = 8;

    /// <summary>
    /// Fill must run before the note is made, because Stays compares the workTime and reachTime
    /// that Fill has just set. The note is replaced as a whole, so NextStrike starts at 0 and
    /// nothing of the slot's last bullet remains.
    /// </summary>
    public static void Fire(in Battle battle, in Shot shot, in Blow blow)
    {
        var slot = FreeSlot(battle, blow.Team);
        if (slot < 0)
        {
            // With all slots taken the shot isn't dropped: it takes effect at once, without
            // flight, duration or a following bullet.
            Burst(battle, shot.Type, shot.Hits, shot.To, shot.Radius, shot.Target, blow);
            return;
        }

        var bullet = battle.Bullets(blow.Team) + slot;
        Fill(battle, bullet, shot, blow);
        var row = shot.Bullet?.Row ?? default;
        ref var note = ref NoteOf(battle, blow.Team, slot);
        note = new()
        {
            Target = shot.Target == null ? (short)0 : (short)(shot.Target->Actor.Index + 1),
            Stays = bullet->workTime > bullet->reachTime || shot.Interval > 0 || shot.Bullet is { IsArea: true },
            BreaksDraws = blow.BreaksDraws || row.breakFlag != 0,
            Kind = blow.Kind,
            Card = blow.Origin.Card,
            Interval = shot.Interval > 0 ? shot.Interval : UsualInterval,
            Abilities = blow.Abilities.With(new AbilitySet(row.ability1, row.ability2)),
        };
        // A staying bullet stands at its goal from the start and doesn't travel; Work still waits
        // for reachTime before it strikes.
        if (note.Stays)
            bullet->curPos = bullet->tgtPos;
    }

    public static void Fly(in Battle battle)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var slot = 0; slot < GlobalConstants.BULLET_NUM_MAX; slot++)
            {
                var bullet = battle.Bullets(team) + slot;
                // An ended bullet is kept, disabled but with its number, until the next pass
                // clears it, so its last record with isTerminated can be seen. A bullet that End
                // fires during this loop gets its first step in the same pass if it lands in a
                // later slot.
                if (bullet->enable)
                    Fly(battle, team, bullet, ref NoteOf(battle, team, slot));
                else if (bullet->bulletNo != 0)
                    *bullet = default;
            }
        }
    }

    /// <summary>The beam that binds a shooter to its target, or null.</summary>
    public static BulletWork* FindBeam(in Battle battle, int team, int shooter, int target)
    {
        // Both numbers must match, so a shooter that has changed its target has no beam to the new
        // one yet.
        for (var slot = 0; slot < GlobalConstants.BULLET_NUM_MAX; slot++)
        {
            var bullet = battle.Bullets(team) + slot;
            if (bullet->enable && bullet->shootNo == (uint)shooter && bullet->tgtNo == target
                && bullet->atkType == (byte)MstAttackParamTypeEnum.BIND_ATTACK)
            {
                return bullet;
            }
        }
        return null;
    }

    private static void Fill(in Battle battle, BulletWork* bullet, in Shot shot, in Blow blow)
    {
        var row = shot.Bullet?.Row ?? default;
        var speed = row.spd > 0 ? row.spd : UsualSpeed;
        // A given flight time comes before distance and speed. At the usual speed of 8, a distance
        // of 4 takes 0.5 seconds, while a distance of 1 would take 0.125 and is raised to
        // ShortestFlight below.
        var flight = shot.Flight > 0 ? shot.Flight : shot.From.DistanceTo(shot.To) / speed;
        *bullet = new()
        {
            enable = true,
            playerType = Side.Player(blow.Team),
            atkArea = (byte)shot.Area,
            atkTarget = (byte)shot.Targets,
            atkType = (byte)shot.Type,
            bulletType = (byte)row.bulletType,
            shooterLv = blow.Origin.Level,
            bulletNo = NextNumber(battle.Player(blow.Team)),
            bulletID = (short)row.id,
            shootNo = (uint)shot.Shooter,
            tgtNo = shot.Target == null ? 0 : Targeting.NumberOf(battle, shot.Target->Actor),
            tgtSize = shot.Radius,
            speed = speed,
            atkUnit = blow.UnitDamage,
            atkBase = blow.TowerDamage,
            range = shot.Range,
            timer = -Cycles.Seconds,
            reachTime = MathF.Max(flight, ShortestFlight),
            curPos = shot.From,
            tgtPos = shot.To,
            dir = (shot.To - shot.From).Direction(Side.Forward(blow.Team)),
        };
        // Duration counts from the arrival, not from the shot, so reachTime has to be known first.
        bullet->workTime = bullet->reachTime + shot.Duration;
    }

    private static void Fly(in Battle battle, int team, BulletWork* bullet, ref BulletNote note)
    {
        // The first record shows the bullet where it starts.
        bullet->timer += Cycles.Seconds;
        // The timer starts one cycle below 0, so the first call only brings it to about 0 and
        // moves nothing. Comparing with half a cycle keeps rounding from deciding which call that
        // is.
        if (bullet->timer < Cycles.Seconds / 2)
            return;
        // Comes before the choice by type, so a bullet that stays is worked as an area whatever
        // its atkType says.
        if (note.Stays)
        {
            Work(battle, team, bullet, ref note);
            return;
        }
        switch ((MstAttackParamTypeEnum)bullet->atkType)
        {
            case MstAttackParamTypeEnum.PENETRATE_STRAIGHT_ATTACK:
                Pierce(battle, team, bullet, note);
                break;
            case MstAttackParamTypeEnum.BIND_ATTACK:
                Bind(battle, team, bullet, note);
                break;
            default:
                Approach(battle, team, bullet, note);
                break;
        }
    }

    private static void Approach(in Battle battle, int team, BulletWork* bullet, in BulletNote note)
    {
        // While the target can be found the goal moves with it. Once it has gone, the bullet flies
        // on to the last place known.
        var target = TargetOf(battle, bullet, note);
        if (target != null)
            bullet->tgtPos = target->Position;
        Advance(bullet);
        if (!Cycles.Reached(bullet->timer, bullet->reachTime))
            return;
        Burst(
            battle, (MstAttackParamTypeEnum)bullet->atkType, HitsOf(bullet),
            bullet->tgtPos, bullet->tgtSize, target, BlowOf(team, bullet, note));
        End(battle, team, bullet);
    }

    /// <summary>Strikes everybody on its way once.</summary>
    private static void Pierce(in Battle battle, int team, BulletWork* bullet, in BulletNote note)
    {
        // The place before the step is kept, since the whole stretch covered in this cycle is
        // tested; a test at the end point alone would miss bodies that a fast bullet jumps over.
        var from = bullet->curPos;
        Advance(bullet);
        var blow = BlowOf(team, bullet, note);
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfBodies; body++)
        {
            if (!Impact.IsEnemy(body, HitsOf(bullet), team) || !Shapes.IsNearWay(body, from, bullet->curPos, bullet->tgtSize))
                continue;
            var number = Targeting.NumberOf(battle, body->Actor);
            var hits = new Span<int>(bullet->hitTgtNo, GlobalConstants.BULLET_HIT_NUM_MAX);
            // The list in the record remembers who was struck, by number. It also limits the
            // bullet: when BULLET_HIT_NUM_MAX entries are used, nobody more is struck.
            if (bullet->hitTgtNum == hits.Length || hits[..bullet->hitTgtNum].Contains(number))
                continue;
            hits[bullet->hitTgtNum++] = number;
            Impact.On(battle, body, blow);
        }
        if (Cycles.Reached(bullet->timer, bullet->reachTime))
            End(battle, team, bullet);
    }

    /// <summary>A beam only shows the bond; its shooter strikes through it, and it goes when that lets go.</summary>
    private static void Bind(in Battle battle, int team, BulletWork* bullet, in BulletNote note)
    {
        // No timer ends a beam. It lasts until one of the two is gone, the shooter isn't free, has
        // turned to another target, or has its target out of reach.
        var target = TargetOf(battle, bullet, note);
        var shooter = FindUnit(battle, team, (int)bullet->shootNo);
        if (target == null
            || shooter == null
            || !shooter->IsFree()
            || shooter->tgtNo != bullet->tgtNo
            || !Targeting.IsInReach(shooter, target))
        {
            End(battle, team, bullet);
            return;
        }
        bullet->tgtPos = target->Position;
        bullet->curPos = target->Position;
    }

    /// <summary>A cycle of an area: after its launch it works on all inside, time and again.</summary>
    private static void Work(in Battle battle, int team, BulletWork* bullet, ref BulletNote note)
    {
        if (!Cycles.Reached(bullet->timer, bullet->reachTime))
            return;

        var blow = BlowOf(team, bullet, note);
        // BlowOf sets the push point behind the bullet, as suits a flying one. An area pushes from
        // its centre, so the place is replaced.
        blow.Origin = blow.Origin with { Place = bullet->tgtPos, Repeats = true };
        // The pull works in every cycle after the launch, while strikes wait for the interval.
        Gravity.Pull(battle, blow.Abilities, team, bullet->tgtPos, bullet->tgtSize);
        Cycles.Ends(ref note.NextStrike);
        // NextStrike begins at 0, so the first strike falls in the first working cycle. An area
        // without duration has workTime equal to reachTime and therefore strikes once and ends in
        // that same cycle.
        if (note.NextStrike <= 0)
        {
            note.NextStrike = note.Interval;
            Impact.InCircle(battle, bullet->tgtPos, bullet->tgtSize, HitsOf(bullet), blow);
        }
        if (!Cycles.Reached(bullet->timer, bullet->workTime))
            return;
        Arrive(battle, bullet->tgtPos, blow);
        End(battle, team, bullet);
    }

    /// <summary>What a bullet does where it arrives. Damage meant for one target is lost when that has gone.</summary>
    private static void Burst(
        in Battle battle, MstAttackParamTypeEnum type, BodyClass hits, PointData place, float radius, Body* target, in Blow blow)
    {
        if (type == MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK)
            Impact.InCircle(battle, place, radius, hits, blow);
        else if (target != null)
            Impact.On(battle, target, blow);
        Arrive(battle, place, blow);
    }

    /// <summary>Lets go off what a bullet brings to a place and not to those that it hits.</summary>
    private static void Arrive(in Battle battle, PointData place, in Blow blow)
    {
        for (var rest = blow.Abilities; !rest.IsEmpty; rest = rest.Rest)
        {
            if (battle.Master.Abilities[rest.First] is { WorksAtPlace: true } ability)
                Abilities.Arrive(battle, ability, blow.Origin with { Place = place });
        }
    }

    /// <summary>Ends a bullet; one that follows it starts at the same place.</summary>
    private static void End(in Battle battle, int team, BulletWork* bullet)
    {
        // The number stays, so a following bullet can't take this slot while its final record is
        // still there.
        bullet->isTerminated = true;
        bullet->enable = false;
        // A bullet without a row, or whose row names no successor, looks up id 0; where the lookup
        // finds nothing, nothing follows.
        if (battle.Master.Bullets[battle.Master.Bullets[bullet->bulletID]?.Row.nextbullet ?? 0] is not { } next)
            return;
        var shot = new Shot
        {
            Bullet = next, Shooter = (int)bullet->shootNo, From = bullet->tgtPos, To = bullet->tgtPos, Radius = next.Row.size,
            Duration = next.AreaSeconds, Interval = next.Row.interval, Type = MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK,
            Area = (MstAttackAreaEnum)bullet->atkArea, Targets = (MstAttackTargetEnum)bullet->atkTarget,
        };
        // The new blow holds no damage and no abilities of the old one, so the successor works
        // only through what its own row adds in Fire. It starts and ends at one point, which gives
        // it the shortest flight.
        Fire(battle, shot, new() { Origin = new(bullet->tgtPos, (byte)team, bullet->shooterLv), Kind = AttackFlag.AtkFlag_Ground });
    }

    /// <summary>The way that is left, in equal steps.</summary>
    private static void Advance(BulletWork* bullet)
    {
        // The timer already includes this cycle, hence the 1 added. With 2 cycles left after this
        // one the bullet goes 1/3 of the way, then 1/2 of the rest, then all of it, so it arrives
        // exactly even if the goal has moved.
        var cyclesLeft = Math.Max(Cycles.Of(bullet->reachTime - bullet->timer), 0) + 1;
        bullet->curPos += (bullet->tgtPos - bullet->curPos) * (1f / cyclesLeft);
    }

    private static Body* TargetOf(in Battle battle, BulletWork* bullet, in BulletNote note)
    {
        // The note holds the index plus 1, which leaves 0 for no target. The number is compared as
        // well, because another body may have taken over the index since the shot.
        var target = battle.Field->BodyOf(new((short)(note.Target - 1)));
        return target != null && Targeting.NumberOf(battle, target->Actor) == bullet->tgtNo ? target : null;
    }

    private static UnitBaseWork* FindUnit(in Battle battle, int team, int number)
    {
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfUnits; body++)
        {
            if (body->Team == team && battle.Unit(body->Actor)->unitNo == number)
                return battle.Unit(body->Actor);
        }
        return null;
    }

    private static Blow BlowOf(int team, BulletWork* bullet, in BulletNote note) => new()
    {
        UnitDamage = bullet->atkUnit,
        TowerDamage = bullet->atkBase,
        Abilities = note.Abilities,
        Origin = new(bullet->curPos - bullet->dir, (byte)team, bullet->shooterLv) { Card = note.Card },
        Kind = note.Kind,
        BreaksDraws = note.BreaksDraws,
    };

    private static BodyClass HitsOf(BulletWork* bullet) =>
        BodyClasses.Hit((MstAttackAreaEnum)bullet->atkArea, (MstAttackTargetEnum)bullet->atkTarget);

    /// <summary>
    /// The notes of all sides lie in one array, side after side, so slot 3 of team 1 is at
    /// BULLET_NUM_MAX + 3. The slot must be the one used for battle.Bullets.
    /// </summary>
    private static ref BulletNote NoteOf(in Battle battle, int team, int slot) =>
        ref battle.Kept->Bullets[team * GlobalConstants.BULLET_NUM_MAX + slot];

    private static int FreeSlot(in Battle battle, int team)
    {
        for (var slot = 0; slot < GlobalConstants.BULLET_NUM_MAX; slot++)
        {
            // The number decides and not enable, since an ended bullet still holds its slot until
            // Fly clears it.
            if (battle.Bullets(team)[slot].bulletNo == 0)
                return slot;
        }
        return -1;
    }

    /// <summary>Never 0: that marks a free slot.</summary>
    private static ushort NextNumber(PlayerData* player)
    {
        // The ushort wraps round, so 65535 is followed by 1.
        if (++player->bulletNo == 0)
            player->bulletNo = 1;
        return player->bulletNo;
    }
}
