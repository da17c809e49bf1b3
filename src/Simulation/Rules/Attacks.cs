namespace Qel.Simulation;

/// <summary>
/// The ordinary attacks of units. A strike needs a short wind-up, which the client shows; from one strike to the next pass
/// the interval of the attack and never less than half a second.
/// </summary>
internal static unsafe class Attacks
{
    public const float WindUp = 0.3f;

    private const float ShortestInterval = 0.5f;

    /// <summary>Counts down to the moment from which the next wind-up may begin.</summary>
    public static void Recover(UnitBaseWork* unit)
    {
        var wait = unit->attackSec - WindUp;
        if (wait <= 0)
            return;
        Cycles.Ends(ref wait);
        unit->attackSec = wait + WindUp;
    }

    /// <summary>One cycle of a unit whose target is in reach.</summary>
    public static void Go(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits, Body* target)
    {
        if (unit->Has(UnitFlagType.UnitFlag_OnAttack))
        {
            if (Cycles.Ends(ref unit->attackSec))
                Strike(battle, actor, unit, traits, target);
        }
        else if (unit->attackSec <= WindUp)
        {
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
        unit->attackSec = WindUp;
    }

    private static void Strike(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits, Body* target)
    {
        unit->Clear(UnitFlagType.UnitFlag_OnAttack);
        unit->Set(UnitFlagType.UnitFlag_Attacked);
        unit->attackSec = MathF.Max(unit->param.mAttackInterval, ShortestInterval);
        Bookkeeping.Struck(unit, target->Class);

        var attack = traits.Attack!;
        var blow = BlowOf(actor, unit, attack);
        if (attack.Bullet is { } bullet)
            Shoot(battle, unit, attack, bullet, target, blow);
        else
            Hit(battle, unit, attack, target, blow);
    }

    private static Blow BlowOf(Actor actor, UnitBaseWork* unit, AttackTraits attack) => new()
    {
        UnitDamage = unit->param.mAtkUnit,
        TowerDamage = unit->param.mAtkTower,
        From = unit->currentPos,
        Team = (byte)actor.Team,
        Level = unit->unitLv,
        Kind = AttackFlag.AtkFlag_Near,
        BreaksDraws = attack.Row.breakFlag != 0,
    };

    private static void Hit(in Battle battle, UnitBaseWork* unit, AttackTraits attack, Body* target, in Blow blow)
    {
        var from = unit->currentPos;
        var ahead = (target->Position - from).Direction(Side.Forward(blow.Team));
        switch (attack.Row.attackParamType)
        {
            case MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK:
                Impact.InCircle(battle, from + ahead * attack.Row.param4, attack.Row.param2, attack.Hits, blow);
                break;
            case MstAttackParamTypeEnum.SPACE_RANGE_ATTACK:
                Impact.InCircle(battle, from, attack.Row.param2, attack.Hits, blow);
                break;
            case MstAttackParamTypeEnum.FRONT_SEMICIRCLE_ATTACK:
                Impact.InHalfCircle(battle, from, ahead, attack.Row.param2, attack.Hits, blow);
                break;
            default:
                Impact.On(battle, target, blow);
                break;
        }
    }

    private static void Shoot(
        in Battle battle, UnitBaseWork* unit, AttackTraits attack, BulletTraits bullet, Body* target, in Blow blow)
    {
        var shot = new Shot(bullet, unit->unitNo, unit->currentPos, target, unit->param.mShootingRange, attack);
        Bullets.Fire(battle, shot, blow);
        if (attack.Row.attackParamType == MstAttackParamTypeEnum.DIRECT_MULTI_ATTACK)
            Bullets.Fire(battle, shot, blow);
    }
}
