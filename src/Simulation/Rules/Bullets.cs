namespace Qel.Simulation;

/// <summary>
/// Bullets of attacks and abilities. A bullet follows its target and reaches it after a set time; one with an area stays
/// there and works on all around it.
/// </summary>
internal static unsafe class Bullets
{
    /// <summary>The client shows a bullet from its second record on.</summary>
    private const float ShortestFlight = 0.2f;

    private const float UsualInterval = 0.5f;

    public static void Fire(in Battle battle, in Shot shot, in Blow blow)
    {
        var slot = FreeSlot(battle, blow.Team);
        var target = shot.Target;
        if (slot < 0)
        {
            Burst(battle, shot.Bullet, shot.Attack.Row.attackParamType, shot.Attack.Hits, target->Position, target, blow);
            return;
        }

        var bullet = battle.Bullets(blow.Team) + slot;
        *bullet = new()
        {
            enable = true,
            playerType = Side.Player(blow.Team),
            atkArea = (byte)shot.Attack.Row.attackArea,
            atkTarget = (byte)shot.Attack.Row.attackTarget,
            atkType = (byte)shot.Attack.Row.attackParamType,
            bulletType = (byte)shot.Bullet.Row.bulletType,
            shooterLv = blow.Level,
            bulletNo = NextNumber(battle.Player(blow.Team)),
            bulletID = (short)shot.Bullet.Id,
            shootNo = (uint)shot.Shooter,
            tgtNo = Targeting.NumberOf(battle, target->Actor),
            tgtSize = target->Radius,
            speed = shot.Bullet.Row.spd,
            atkUnit = blow.UnitDamage,
            atkBase = blow.TowerDamage,
            range = shot.Range,
            timer = -Cycles.Seconds,
            curPos = shot.From,
            tgtPos = target->Position,
            dir = (target->Position - shot.From).Direction(Side.Forward(blow.Team)),
        };
        bullet->reachTime = MathF.Max(shot.From.DistanceTo(target->Position) / MathF.Max(bullet->speed, 0.1f), ShortestFlight);
        bullet->workTime = bullet->reachTime + (shot.Bullet.IsArea ? shot.Bullet.AreaSeconds : 0);
        if (shot.Bullet.IsArea)
            bullet->curPos = bullet->tgtPos;
        NoteOf(battle, blow.Team, slot) = new()
        {
            Target = (short)(target->Actor.Index + 1),
            Ability1 = (ushort)blow.Ability1,
            Ability2 = (ushort)blow.Ability2,
            BreaksDraws = blow.BreaksDraws,
        };
    }

    public static void Fly(in Battle battle)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var slot = 0; slot < GlobalConstants.BULLET_NUM_MAX; slot++)
            {
                var bullet = battle.Bullets(team) + slot;
                if (bullet->enable)
                    Fly(battle, team, bullet, ref NoteOf(battle, team, slot));
                else if (bullet->bulletNo != 0)
                    *bullet = default;
            }
        }
    }

    private static void Fly(in Battle battle, int team, BulletWork* bullet, ref BulletNote note)
    {
        // The first record shows the bullet where it starts.
        bullet->timer += Cycles.Seconds;
        if (bullet->timer < Cycles.Seconds / 2)
            return;

        var traits = battle.Master.Bullets[bullet->bulletID]!;
        if (traits.IsArea)
            Work(battle, team, bullet, traits, ref note);
        else
            Approach(battle, team, bullet, traits, ref note);
    }

    private static void Approach(in Battle battle, int team, BulletWork* bullet, BulletTraits traits, ref BulletNote note)
    {
        var target = battle.Field->BodyOf(new((short)(note.Target - 1)));
        if (target != null && Targeting.NumberOf(battle, target->Actor) == bullet->tgtNo)
            bullet->tgtPos = target->Position;
        else
            target = null;

        var cyclesLeft = Cycles.Of(bullet->reachTime - bullet->timer) + 1;
        bullet->curPos += (bullet->tgtPos - bullet->curPos) * (1f / cyclesLeft);
        if (!Cycles.Reached(bullet->timer, bullet->reachTime))
            return;
        Burst(battle, traits, (MstAttackParamTypeEnum)bullet->atkType, HitsOf(bullet), bullet->tgtPos, target, BlowOf(team, bullet, note));
        End(bullet);
    }

    /// <summary>What a bullet does where it arrives. Damage meant for one target is lost when that has gone.</summary>
    private static void Burst(
        in Battle battle, BulletTraits traits, MstAttackParamTypeEnum type, BodyClass hits, PointData place, Body* target, in Blow blow)
    {
        if (type == MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK)
            Impact.InCircle(battle, place, traits.Row.size, hits, blow);
        else if (target != null)
            Impact.On(battle, target, blow);
    }

    /// <summary>A cycle of an area: after its launch it strikes all inside, time and again.</summary>
    private static void Work(in Battle battle, int team, BulletWork* bullet, BulletTraits traits, ref BulletNote note)
    {
        if (!Cycles.Reached(bullet->timer, bullet->reachTime))
            return;

        Cycles.Ends(ref note.NextStrike);
        if (note.NextStrike <= 0)
        {
            note.NextStrike = traits.Row.interval > 0 ? traits.Row.interval : UsualInterval;
            Impact.InCircle(battle, bullet->tgtPos, traits.Row.size, HitsOf(bullet), BlowOf(team, bullet, note));
        }
        if (Cycles.Reached(bullet->timer, bullet->workTime))
            End(bullet);
    }

    private static void End(BulletWork* bullet)
    {
        bullet->isTerminated = true;
        bullet->enable = false;
    }

    private static Blow BlowOf(int team, BulletWork* bullet, in BulletNote note) => new()
    {
        UnitDamage = bullet->atkUnit,
        TowerDamage = bullet->atkBase,
        Ability1 = note.Ability1,
        Ability2 = note.Ability2,
        From = bullet->curPos - bullet->dir,
        Team = (byte)team,
        Level = bullet->shooterLv,
        Kind = AttackFlag.AtkFlag_Long,
        BreaksDraws = note.BreaksDraws,
    };

    private static BodyClass HitsOf(BulletWork* bullet) =>
        BodyClasses.Hit((MstAttackAreaEnum)bullet->atkArea, (MstAttackTargetEnum)bullet->atkTarget);

    private static ref BulletNote NoteOf(in Battle battle, int team, int slot) =>
        ref battle.Kept->Bullets[team * GlobalConstants.BULLET_NUM_MAX + slot];

    private static int FreeSlot(in Battle battle, int team)
    {
        for (var slot = 0; slot < GlobalConstants.BULLET_NUM_MAX; slot++)
        {
            if (battle.Bullets(team)[slot].bulletNo == 0)
                return slot;
        }
        return -1;
    }

    /// <summary>Never 0: that marks a free slot.</summary>
    private static ushort NextNumber(PlayerData* player)
    {
        if (++player->bulletNo == 0)
            player->bulletNo = 1;
        return player->bulletNo;
    }
}
