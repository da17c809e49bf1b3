/*
 * Drives the last run of a unit, from its start to the blow that kills the unit itself. TryStart
 * looks for a tower in range, and Start notes the target and sets the Rush state. Run then moves
 * the unit until it touches, where Ram strikes a tower or Burst hits a circle. Strengthen stores
 * one timed buff per team in RushBuffs; TryStart takes its added range, Ram its added percent, and
 * Pass lets it run out.
 */
namespace Qel.Simulation;

/// <summary>
/// Last runs: a minion near an enemy tower runs at it and goes down with its blow; some units leap at their target and
/// burst.
/// </summary>
internal static unsafe class Rushes
{
    private const float LeapFactor = 3;

    /// <summary>How close the edges have to come.</summary>
    private const float Contact = 0.1f;

    public static void Strengthen(in Battle battle, Ability ability, in Origin origin)
    {
        ref readonly var buff = ref ability.Row<BridgeMstAbilityMinionbuffRecord>();
        // The whole record is replaced, so a second buff doesn't add to a running one but restarts
        // it with its own values.
        battle.Kept->RushBuffs[origin.Team] = new()
        {
            Seconds = buff.effectTime,
            AddedRange = ability.Grown(buff.addRushlenghth, origin.Level),
            AddedPercent = ability.Grown(buff.rushatkRate, origin.Level),
        };
    }

    public static void Pass(in Battle battle)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            // Range and percent are cleared along with the time, because their readers add them
            // without looking at the seconds.
            if (Cycles.Ends(ref battle.Kept->RushBuffs[team].Seconds))
                battle.Kept->RushBuffs[team] = default;
        }
    }

    /// <summary>Starts a run at a tower when one is near enough.</summary>
    public static bool TryStart(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits)
    {
        if (traits.Carried(MstAbilityTypeEnum.AB_TYPE_RUSH) is not { } ability)
            return false;

        ref var buff = ref battle.Kept->RushBuffs[actor.Team];
        // Set or cleared on each try, before the search, so the flag follows the team's buff even
        // when no tower is near.
        unit->Set(UnitFlagType.UnitFlag_MinionRushBuff, buff.Seconds > 0);
        var range = ability.Row<BridgeMstAbilityMinionrushRecord>().rushRange + buff.AddedRange;
        var tower = Targeting.Nearest(battle, actor.Team, unit->currentPos, BodyClass.Tower, range);
        if (tower == null)
            return false;
        Start(battle, actor, unit, tower);
        return true;
    }

    /// <summary>
    /// The target has to be noted here, since Run finds it again only through Targeting.Noted.
    /// </summary>
    public static void Start(in Battle battle, Actor actor, UnitBaseWork* unit, Body* target)
    {
        Attacks.Lower(unit);
        Targeting.Aim(battle, actor, unit, target);
        unit->state = UnitState.UnitState_Rush;
    }

    /// <summary>A cycle of a run.</summary>
    public static void Run(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits)
    {
        var target = Targeting.Noted(battle, actor, unit);
        // When the target is gone, tgtPos keeps its last place, and a leaping unit still goes
        // there and bursts.
        if (target != null)
            unit->tgtPos = target->Position;

        // A ram needs a tower that still stands. Without one this is null, and a unit whose attack
        // is no leap goes back to Stay below.
        var rush = target != null && target->Class == BodyClass.Tower ? traits.Carried(MstAbilityTypeEnum.AB_TYPE_RUSH) : null;
        // The pattern also proves that there is an attack, on which Burst relies.
        var isLeap = rush is null && traits.Attack is { Row.attackParamType: MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK_DEAD };
        if (rush is null && !isLeap)
        {
            unit->state = UnitState.UnitState_Stay;
            return;
        }

        var speed = rush?.Row<BridgeMstAbilityMinionrushRecord>().spd ?? traits.Speed * LeapFactor;
        var way = unit->tgtPos - unit->currentPos;
        var touch = unit->tgtRadius + unit->param.mColiRadius * Movement.Overlap + Contact;
        // The step is cut to the way that is left, so a fast unit can't run past its target.
        if (way.Length > touch)
            unit->reserveMove = way.Direction(Side.Forward(actor.Team)) * MathF.Min(speed * Cycles.Seconds, way.Length);
        else if (rush is not null)
            Ram(battle, actor, unit, rush, target);
        else
            Burst(battle, actor, unit, traits);
    }

    private static void Ram(in Battle battle, Actor actor, UnitBaseWork* unit, Ability rush, Body* tower)
    {
        var damage = rush.Grown(rush.Row<BridgeMstAbilityMinionrushRecord>().atkTower, unit->unitLv);
        // The buff is a percentage on top of the grown damage: 120 with 25 added percent gives 120
        // * 125 / 100 = 150.
        Impact.On(battle, tower, new()
        {
            TowerDamage = MathF.Truncate(damage * (100 + battle.Kept->RushBuffs[actor.Team].AddedPercent) / 100),
            Origin = new(unit->currentPos, (byte)actor.Team, unit->unitLv),
        });
        unit->bk.rushNum++;
        battle.Game->logicBk.logicBkTeam[actor.Team].rushNum++;
        unit->Set(UnitFlagType.UnitFlag_RushDead);
        Deaths.Kill(battle, unit);
    }

    /// <summary>The last blow brings along what the unit carries, and an area stays where it burst.</summary>
    private static void Burst(in Battle battle, Actor actor, UnitBaseWork* unit, UnitTraits traits)
    {
        var blow = Attacks.BlowOf(actor, unit, traits.Attack!);
        foreach (var ability in traits.Abilities)
        {
            // An ability that creates an area goes off by itself with the unit as carrier; the
            // others travel with the blow to whatever it hits.
            if (ability.Type == MstAbilityTypeEnum.AB_TYPE_AREACREATE)
                Abilities.GoOff(battle, ability, blow.Origin with { Carrier = actor });
            else
                blow.Abilities = blow.Abilities.With(ability.Id);
        }
        Impact.InCircle(battle, unit->currentPos, traits.Attack!.Row.param2, traits.Attack.Hits, blow);
        unit->Set(UnitFlagType.UnitFlag_Suicide);
        Deaths.Kill(battle, unit);
    }
}
