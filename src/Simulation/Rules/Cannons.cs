/*
 * Lets each enabled cannon wait, look for a target and shoot, once a cycle through Act. A shot
 * goes off as a bullet if the attack has one and strikes at once if not. Silence is to be called
 * when a tower falls and switches off the cannons that belong to it, which ends their part in Act.
 */
namespace Qel.Simulation;

/// <summary>Cannons fire at whatever comes near, until the tower that they belong to has fallen.</summary>
internal static unsafe class Cannons
{
    public const int LastNumber = FirstNumber + Battle.Teams * NumbersPerTeam - 1;

    private const int FirstNumber = 10200;
    private const int NumbersPerTeam = 100;

    /// <summary>
    /// Each side has a block of 100 numbers: index 3 is 10203 for team 0 and 10303 for team 1. An
    /// index of 100 or more would run into the next block.
    /// </summary>
    public static int NumberOf(int team, int index) => FirstNumber + team * NumbersPerTeam + index;

    public static void Act(in Battle battle)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var i = 0; i < GlobalConstants.CANNON_NUM_MAX; i++)
            {
                var cannon = battle.Cannons(team) + i;
                if (cannon->enable && !battle.Debug(DEBUG_FLAG_TYPE.Dbg_CannonNoAttack))
                    Act(battle, team, cannon);
            }
        }
    }

    /// <summary>A cannon belongs to the nearest tower, of two equally near ones to the outer. It goes with it.</summary>
    public static void Silence(in Battle battle, int team, MinionBaseWork* fallen)
    {
        for (var i = 0; i < GlobalConstants.CANNON_NUM_MAX; i++)
        {
            var cannon = battle.Cannons(team) + i;
            if (cannon->enable && IsOwnedBy(battle, team, cannon, fallen))
                cannon->enable = false;
        }
    }

    private static bool IsOwnedBy(in Battle battle, int team, CannonWork* cannon, MinionBaseWork* tower)
    {
        var distance = cannon->currentPos.DistanceTo(tower->pos);
        for (var lane = 0; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
        {
            var other = battle.Towers(team) + lane;
            // Only slots without a tower are skipped. Whether the other tower still stands isn't
            // asked, so a cannon doesn't pass to a new owner when its own tower falls.
            if (other->uniqueID == 0 || other == tower)
                continue;
            var otherDistance = cannon->currentPos.DistanceTo(other->pos);
            // For a cannon equally far from towers at x 0 and x -5, the one at -5 is the owner.
            // Where the distance from the middle is equal too, both count as owners and the first
            // to fall takes the cannon along.
            var isOuter = MathF.Abs(other->pos.x) > MathF.Abs(tower->pos.x);
            if (otherDistance < distance || (otherDistance == distance && isOuter))
                return false;
        }
        return true;
    }

    private static void Act(in Battle battle, int team, CannonWork* cannon)
    {
        // The client shows a shot when a cannon was ready in one record and isn't in the next.
        if (!cannon->atkReady)
        {
            cannon->atkReady = Cycles.Ends(ref cannon->atkTimer);
            return;
        }
        if (battle.Master.Cannons[cannon->cannonID]!.Attack is not { } attack)
            return;

        // Towers are taken out of what the attack may hit, so a cannon never picks one. Without a
        // target it stays ready and looks again in the next cycle.
        var target = Targeting.Nearest(battle, team, cannon->currentPos, attack.Hits & ~BodyClass.Tower, cannon->searchRange);
        if (target == null)
            return;
        cannon->atkReady = false;
        // The cycle that makes the cannon ready doesn't fire, so one cycle is taken off the wait:
        // an interval of 10 cycles is 9 of waiting and 1 to shoot.
        cannon->atkTimer = cannon->atkInterval - Cycles.Seconds;
        cannon->tgtNo = Targeting.NumberOf(battle, target->Actor);
        cannon->tgtPos = target->Position;

        var blow = new Blow
        {
            UnitDamage = cannon->atkUnit,
            TowerDamage = cannon->atkBase,
            Origin = new(cannon->currentPos, (byte)team, cannon->cannonLv),
            Kind = attack.Bullet is null ? AttackFlag.AtkFlag_Near : AttackFlag.AtkFlag_Long,
        };
        if (attack.Bullet is { } bullet)
            Bullets.Fire(battle, new(bullet, cannon->uniqueID, cannon->currentPos, target, cannon->shootingRange, attack), blow);
        else
            Impact.On(battle, target, blow);
    }
}
