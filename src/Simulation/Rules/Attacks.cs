/*
 * Runs the attack clock of a unit, attackSec, and deals the strike when it ends. After a strike
 * Recover counts it down to WindUp, then Go raises OnAttack and counts the rest, so that wind-up
 * and recovery together make up one interval. Lower breaks a wind-up off. Strike resets the clock,
 * builds the blow and hands it to a rush, to Shoot or to Hit, depending on the attack's row and
 * whether it has a bullet.
 */
namespace Qel.Simulation;

/// <summary>
/// The ordinary attacks of units. A strike needs a short wind-up, which the client shows; from one strike to the next pass
/// the interval of the attack and never less than half a second.
/// </summary>
internal static unsafe class Attacks
{
    public const float WindUp = 0.3f;

    /// <summary>
    /// Less the wind-up of 0.3, this leaves at least 0.2 between a strike and the next wind-up.
    /// </summary>
    private const float ShortestInterval = 0.5f;

    /// <summary>Counts down to the moment from which the next wind-up may begin.</summary>
    public static void Recover(UnitBaseWork* unit)
    {
        // Only the part above WindUp runs down here; the rest belongs to Go. So a unit without a
        // target gets ready but never strikes by waiting, and a wind-up isn't counted twice.
        var wait = unit->attackSec - WindUp;
        if (wait <= 0)
            return;
        Cycles.Ends(ref wait);
        unit->attackSec = wait + WindUp;
    }

    /// <summary>One cycle of a unit whose target is in reach.</summary>
    public static void Go(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits, Body* target)
    {
        // The wind-up isn't bound to a target: if another one is in reach by the time it ends,
        // that one is struck.
        if (unit->Has(UnitFlagType.UnitFlag_OnAttack))
        {
            if (Cycles.Ends(ref unit->attackSec))
                Strike(battle, actor, unit, traits, target);
        }
        else if (unit->attackSec <= WindUp)
        {
            // This cycle only raises the flag; the countdown starts with the next one.
            unit->Set(UnitFlagType.UnitFlag_OnAttack);
            unit->state = UnitState.UnitState_Attack;
        }
        else
        {
            unit->state = UnitState.UnitState_Stay;
        }
    }

    /// <summary>Ends a wind-up without a strike. It costs nothing.</summary>
    public static void Lower(UnitBaseWork* unit)
    {
        if (!unit->Has(UnitFlagType.UnitFlag_OnAttack))
            return;
        unit->Clear(UnitFlagType.UnitFlag_OnAttack);
        // Back to the full wind-up, but without the interval that a strike would cost.
        unit->attackSec = WindUp;
    }

    /// <summary>What a strike of a unit brings.</summary>
    public static Blow BlowOf(Actor actor, UnitBaseWork* unit, AttackTraits attack) => new()
    {
        UnitDamage = unit->param.mAtkUnit,
        TowerDamage = unit->param.mAtkTower,
        Origin = new(unit->currentPos, (byte)actor.Team, unit->unitLv) { Card = unit->cardID },
        Kind = attack.Bullet is null ? AttackFlag.AtkFlag_Near : AttackFlag.AtkFlag_Long,
        BreaksDraws = attack.Row.breakFlag != 0,
    };

    private static void Strike(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits, Body* target)
    {
        unit->Clear(UnitFlagType.UnitFlag_OnAttack);
        unit->Set(UnitFlagType.UnitFlag_Attacked);
        var interval = Speeds.Interval(battle, ref unit->param.mAddParam, unit->param.mAttackInterval);
        // For an interval of 1.5, Recover takes 1.2 and the wind-up 0.3.
        unit->attackSec = MathF.Max(interval, ShortestInterval);
        unit->rigidSec = Gimmicks.ShownAfterStrike;
        Bookkeeping.Struck(unit, target->Class);
        Stealth.OnStrike(unit, traits);

        // A unit that gets here must have an attack; nothing before this checks it.
        var attack = traits.Attack!;
        var blow = BlowOf(actor, unit, attack);
        // Has to come before the blow is dealt, as it may change it through the ref.
        Dashes.Strike(battle, unit, traits, ref blow);
        // Asked first, so such an attack starts a rush even if it has a bullet, and the blow built
        // above isn't used.
        if (attack.Row.attackParamType == MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK_DEAD)
            Rushes.Start(battle, actor, unit, target);
        else if (attack.Bullet is { } bullet)
            Shoot(battle, unit, attack, bullet, target, blow);
        else
            Hit(battle, unit, attack, target, blow);
    }

    private static void Hit(in Battle battle, UnitBaseWork* unit, AttackTraits attack, Body* target, in Blow blow)
    {
        var from = unit->currentPos;
        var ahead = (target->Position - from).Direction(Side.Forward(blow.Team));
        var radius = attack.Row.param2;
        switch (attack.Row.attackParamType)
        {
            case MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK:
                // The circle lies param4 ahead of the unit: with 2 there and a radius of 3 it
                // covers from 1 behind the unit to 5 ahead.
                Impact.InCircle(battle, from + ahead * attack.Row.param4, radius, attack.Hits, blow);
                break;
            case MstAttackParamTypeEnum.SPACE_RANGE_ATTACK:
                Impact.InCircle(battle, from, radius, attack.Hits, blow);
                break;
            case MstAttackParamTypeEnum.FRONT_SEMICIRCLE_ATTACK:
                Impact.InHalfCircle(battle, from, ahead, radius, attack.Hits, blow);
                break;
            default:
                // All other kinds strike the target alone.
                Impact.On(battle, target, blow);
                break;
        }
    }

    private static void Shoot(
        in Battle battle, UnitBaseWork* unit, AttackTraits attack, BulletTraits bullet, Body* target, in Blow blow)
    {
        var shot = new Shot(bullet, unit->unitNo, unit->currentPos, target, unit->param.mShootingRange, attack);
        switch (attack.Row.attackParamType)
        {
            case MstAttackParamTypeEnum.BIND_ATTACK:
                Bind(battle, unit, attack, shot, blow);
                break;
            case MstAttackParamTypeEnum.PENETRATE_STRAIGHT_ATTACK:
                var ahead = (target->Position - shot.From).Direction(Side.Forward(blow.Team));
                // The shot flies its whole range past the target, so its end is set anew and the
                // target cleared.
                shot.To = shot.From + ahead * shot.Range;
                shot.Target = null;
                Bullets.Fire(battle, shot, blow);
                break;
            case MstAttackParamTypeEnum.DIRECT_MULTI_ATTACK:
                // Two shots with the same blow, each with the full damage.
                Bullets.Fire(battle, shot, blow);
                Bullets.Fire(battle, shot, blow);
                break;
            default:
                Bullets.Fire(battle, shot, blow);
                break;
        }
    }

    /// <summary>Strikes through a beam. It gets stronger in three steps as long as it holds its target.</summary>
    private static void Bind(in Battle battle, UnitBaseWork* unit, AttackTraits attack, in Shot shot, Blow blow)
    {
        const int LastStep = 2;
        var step = 0;
        // The step is kept in the beam, not in the unit. When no beam is found for this shooter
        // and target, the growth begins again at step 0.
        var beam = Bullets.FindBeam(battle, blow.Team, unit->unitNo, unit->tgtNo);
        if (beam == null)
            Bullets.Fire(battle, shot, blow);
        else
            step = beam->stepNo = (byte)Math.Min(beam->stepNo + 1, LastStep);

        var growth = battle.Master.UnitGrowth;
        var (first, last) = (attack.Row.param1, attack.Row.param5);
        // With param1 of 100 and param5 of 200 the steps give 100, 150 and 200, before growth by
        // level. This replaces the unit damage that came with the blow.
        blow.UnitDamage = growth.Damage(first + (last - first) * step / LastStep, unit->unitLv);
        // Without param3 towers take the growing damage too; otherwise the blow's own tower damage
        // stays the same at each step.
        blow.TowerDamage = attack.Row.param3 == 0 ? blow.UnitDamage : blow.TowerDamage;
        Impact.On(battle, shot.Target, blow);
    }
}
