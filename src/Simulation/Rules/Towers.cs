/*
 * Runs the towers of both teams and turns their lane positions into numbers and back. For each
 * standing tower, Act first lets its changes pass, then sends waves, gives MP and shoots unless it
 * is stunned or frozen. Shoot picks a target through TargetOf, waits for atkTimer and hands over
 * to Fire, which launches a bullet or strikes at once. Fall takes towers without HP off the field,
 * and clearing enable there stops Act and Nearest from using them.
 */
namespace Qel.Simulation;

/// <summary>Towers shoot, send waves of minions and give MP. They stand until their HP are gone.</summary>
internal static unsafe class Towers
{
    /// <summary>So close to its middle a tower closes the way to itself, which doesn't count.</summary>
    public const float GroundReach = 2;

    public const int FirstNumber = 10000;

    private const int NumbersPerTeam = 100;

    /// <summary>How long before a shot a tower shows its aim.</summary>
    private const float Aim = 0.3f;

    private const float GroundOmen = 1;
    private const float TowerOmen = 4;
    private const float SlowestWave = 0.2f;

    /// <summary>As the client's tower view names them.</summary>
    private enum State : byte
    {
        Search,
        Wait,
        Abnormal,
        Dead,
        Attack,
    }

    /// <summary>
    /// Each team has a block of 100 numbers: team 1, lane 2 gives 10000 + 100 + 2 = 10102.
    /// </summary>
    public static int NumberOf(int team, int lane) => FirstNumber + team * NumbersPerTeam + lane;

    /// <summary>
    /// Undoes NumberOf: 10102 gives team 1, lane 2. Numbers that belong to no tower give
    /// Actor.None.
    /// </summary>
    public static Actor Find(int number)
    {
        var (team, lane) = ((number - FirstNumber) / NumbersPerTeam, (number - FirstNumber) % NumbersPerTeam);
        // The first test is needed because division rounds toward zero: 9950 would give team 0 and
        // lane -50, which pass the other two.
        return number >= FirstNumber && team < Battle.Teams && lane < GlobalConstants.MINIONBASE_NUM_MAX
            ? Actor.Tower(team, lane)
            : Actor.None;
    }

    /// <summary>The cells on which a tower stands.</summary>
    public static Rectangle GroundOf(MinionBaseWork* tower) =>
        new(tower->pos, GlobalConstants.TOWER_GRID_SIZE * 0.5f, GlobalConstants.TOWER_GRID_SIZE * 0.5f);

    /// <summary>The standing tower of a team nearest to a place, or null.</summary>
    public static MinionBaseWork* Nearest(in Battle battle, int team, PointData place)
    {
        MinionBaseWork* nearest = null;
        for (var lane = 0; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
        {
            var tower = battle.Towers(team) + Side.Lane(team, lane);
            // The strict comparison lets the earlier lane win when two are equally near.
            if (tower->enable && (nearest == null || tower->pos.DistanceTo(place) < nearest->pos.DistanceTo(place)))
                nearest = tower;
        }
        return nearest;
    }

    public static void Act(in Battle battle)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var i = 0; i < GlobalConstants.MINIONBASE_NUM_MAX; i++)
            {
                var tower = battle.Towers(team) + Side.Lane(team, i);
                if (!tower->enable)
                    continue;
                // Comes before the wave, whose speed reads the sum of the same changes.
                Speeds.Pass(tower);
                SendWave(battle, team, tower);
                GiveMp(battle, team, tower);
                // IsOut stands first because it also counts stun and freeze down, which has to go
                // on even when the debug flag stops the shooting.
                if (!IsOut(tower) && !battle.Debug(DEBUG_FLAG_TYPE.Dbg_TowerNoAttack))
                    Shoot(battle, team, tower);
            }
        }
    }

    /// <summary>Speed of the wave timer: 1 at first, more after each change that the mode has.</summary>
    public static float WaveSpeed(in Battle battle, MinionBaseWork* tower)
    {
        // A full stop, returned before the floor below could raise it to the slowest speed.
        if (battle.Kept->WavesAreOff || tower->stunSec > 0 || tower->freezeSec > 0)
            return 0;

        ref readonly var mode = ref battle.Mode;
        var cycle = battle.Game->cycleNo;
        var speed = 1f;
        // The later change replaces the earlier one: with 0.5 and then 1, the speed goes from 1 to
        // 1.5 to 2, not to 2.5.
        if (mode.minionIntervalBuff2 > 0 && cycle >= Cycles.Of(mode.minionIntervalChangeTime2))
            speed += mode.minionIntervalBuff2;
        else if (mode.minionIntervalBuff > 0 && cycle >= Cycles.Of(mode.minionIntervalChangeTime))
            speed += mode.minionIntervalBuff;
        // The sum is in percent: -90 on a speed of 1 gives 0.1, which the floor lifts to 0.2.
        speed += Changes.Sum(ref tower->towerParam.addParam, AddParamID.AddParam_UnitCreateInterval) / 100;
        return MathF.Max(speed, SlowestWave);
    }

    /// <summary>Where the k-th minion of a wave appears.</summary>
    public static PointData MinionPlace(in Battle battle, MinionBaseWork* tower, int index)
    {
        ref readonly var creation =
            ref battle.Master.Towers[tower->towerID]!.Creations[index].Row<BridgeMstAbilityUnitcreateRecord>();
        // The row's offset is turned to suit the team's side, and its posY runs along z on the
        // field.
        return tower->pos + Side.Turn(new() { x = creation.posX, z = creation.posY }, (int)tower->teamType);
    }

    /// <summary>Takes down the towers without HP. The other side gets MP for each.</summary>
    public static void Fall(in Battle battle)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var lane = 0; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
            {
                // The plain lane, not the one from Side.Lane, since the last strikers and the
                // bookkeeping below are looked up by it.
                var tower = battle.Towers(team) + lane;
                if (!tower->enable || tower->hp > 0)
                    continue;
                // Cleared at once, so the next call skips the tower and neither side gets its MP
                // twice.
                tower->enable = false;
                tower->state = (byte)State.Dead;
                tower->Set(TowerFlagType.TowerFlag_Dead, true);
                // The cells under the tower are no longer taken, so ways have to be worked out
                // again.
                battle.Kept->CellsChanged = true;
                Mp.Give(battle, Side.Enemy(team), battle.Mode.mpAddBreakTower);
                Mp.Give(battle, team, tower->towerParam.mpAddDeadValue);
                Cannons.Silence(battle, team, tower);
                NicePlays.TowerBroken(battle, Side.Enemy(team), battle.Kept->LastStrikers[Actor.Tower(team, lane).TowerIndex]);
                Bookkeeping.TowerFell(battle, team, lane);
            }
        }
    }

    /// <summary>Lets a cycle of stun and freeze pass; true while the tower cannot shoot.</summary>
    private static bool IsOut(MinionBaseWork* tower)
    {
        // Read before the timers run down, so the cycle in which a stun ends still counts as
        // stunned.
        var (isStunned, isFrozen) = (tower->stunSec > 0, tower->freezeSec > 0);
        tower->Set(TowerFlagType.TowerFlag_Stun, isStunned);
        tower->Set(TowerFlagType.TowerFlag_Freeze, isFrozen);
        Cycles.Ends(ref tower->stunSec);
        Cycles.Ends(ref tower->freezeSec);
        if (!isStunned && !isFrozen)
            return false;
        tower->state = (byte)State.Abnormal;
        tower->Set(TowerFlagType.TowerFlag_OnAttack, false);
        // Leaves time for a full aim after the tower recovers, even if its shot was due already.
        tower->atkTimer = MathF.Max(tower->atkTimer, Aim + Cycles.Seconds);
        return true;
    }

    private static void SendWave(in Battle battle, int team, MinionBaseWork* tower)
    {
        ref var param = ref tower->towerParam;
        if (param.minionNum == 0 || battle.Debug(DEBUG_FLAG_TYPE.Dbg_MinionStop))
            return;

        // The timer grows by its speed, so a speed of 0 holds the wave where it is instead of
        // losing progress.
        tower->minionCreateTimer += WaveSpeed(battle, tower) * Cycles.Seconds;
        if (Cycles.Reached(tower->minionCreateTimer, param.minionInterval))
        {
            tower->minionCreateTimer = 0;
            var creations = battle.Master.Towers[tower->towerID]!.Creations;
            for (var i = 0; i < creations.Length; i++)
            {
                // A creation whose unit isn't known is left out; the others keep their places,
                // which go by index.
                if (battle.Master.Units[(int)creations[i].Row<BridgeMstAbilityUnitcreateRecord>().unitId] is { } minion)
                    Spawning.Create(battle, team, minion, param.minionLv, MinionPlace(battle, tower, i));
            }
        }
        // Measured on the timer, not the clock: at speed 2 the omen for the last 4 seconds shows
        // just 2 real seconds ahead. Right after a wave the full interval is left.
        var left = param.minionInterval - tower->minionCreateTimer;
        tower->Set(TowerFlagType.TowerFlag_MinionOmenTower, left <= TowerOmen);
        tower->Set(TowerFlagType.TowerFlag_MinionOmenGround, left <= GroundOmen);
    }

    private static void GiveMp(in Battle battle, int team, MinionBaseWork* tower)
    {
        // The interval is tested first, so a tower that gives no MP doesn't touch its timer.
        if (tower->towerParam.mpAddInterval <= 0 || !Cycles.Ends(ref tower->mpAddSec))
            return;
        tower->mpAddSec = tower->towerParam.mpAddInterval;
        tower->mpAddCount++;
        Mp.Give(battle, team, tower->towerParam.mpAddValue);
    }

    /// <summary>
    /// The client shows a shot by the step from Attack to Wait, so each shot has a time of aiming before it.
    /// </summary>
    private static void Shoot(in Battle battle, int team, MinionBaseWork* tower)
    {
        if (battle.Master.Towers[tower->towerID]!.Attack is not { } attack)
            return;

        var target = TargetOf(battle, team, tower, attack);
        // Only the countdown matters here; whether the time is up is read from atkTimer below.
        Cycles.Ends(ref tower->atkTimer);
        if (target == null)
        {
            tower->tgtNo = 0;
            tower->state = (byte)State.Search;
            tower->Set(TowerFlagType.TowerFlag_OnAttack, false);
            // Without a target the timer is held at no less than one aim and a cycle, so the first
            // shot at a newcomer is also preceded by aiming.
            tower->atkTimer = MathF.Max(tower->atkTimer, Aim + Cycles.Seconds);
            return;
        }

        tower->tgtNo = Targeting.NumberOf(battle, target->Actor);
        tower->tgtPos = target->Position;
        if (tower->atkTimer > 0)
        {
            // Half a cycle of slack keeps rounding in the countdown from delaying the aim by a
            // cycle.
            var isAiming = tower->atkTimer <= Aim + Cycles.Seconds / 2;
            tower->Set(TowerFlagType.TowerFlag_OnAttack, isAiming);
            tower->state = (byte)(isAiming ? State.Attack : State.Wait);
            return;
        }
        tower->state = (byte)State.Wait;
        tower->Set(TowerFlagType.TowerFlag_OnAttack, false);
        tower->Set(TowerFlagType.TowerFlag_Attacked, true);
        // Starts the next wait as the shot leaves, with the interval shortened or stretched by the
        // running changes.
        tower->atkTimer = Speeds.Interval(battle, ref tower->towerParam.addParam, tower->towerParam.atkInterval);
        Fire(battle, team, tower, attack, target);
    }

    /// <summary>
    /// A target is kept while it can be aimed at and its edge is in range, even if another comes
    /// nearer. Towers are taken out of the hits, so a tower doesn't pick another one.
    /// </summary>
    private static Body* TargetOf(in Battle battle, int team, MinionBaseWork* tower, AttackTraits attack)
    {
        var kept = tower->tgtNo > 0 ? FindBody(battle, tower->tgtNo) : null;
        if (kept != null && kept->CanBeAimedAt
            && tower->pos.DistanceTo(kept->Position) - kept->Radius <= tower->towerParam.searchRange)
        {
            return kept;
        }
        return Targeting.Nearest(battle, team, tower->pos, attack.Hits & ~BodyClass.Tower, tower->towerParam.searchRange);
    }

    private static Body* FindBody(in Battle battle, int number)
    {
        // Stops at the end of the units, since TargetOf doesn't choose towers and Unit is read for
        // each body.
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfUnits; body++)
        {
            if (battle.Unit(body->Actor)->unitNo == number)
                return body;
        }
        return null;
    }

    private static void Fire(in Battle battle, int team, MinionBaseWork* tower, AttackTraits attack, Body* target)
    {
        // Damage comes from the tower's own parameters, not from the attack row, which only
        // decides the kind of blow and whether it breaks draws.
        var blow = new Blow
        {
            UnitDamage = tower->towerParam.atkUnit,
            TowerDamage = tower->towerParam.atkTower,
            Origin = new(tower->pos, (byte)team, tower->towerParam.towerLv),
            Kind = attack.Bullet is null ? AttackFlag.AtkFlag_Near : AttackFlag.AtkFlag_Long,
            BreaksDraws = attack.Row.breakFlag != 0,
        };
        if (attack.Bullet is { } bullet)
            Bullets.Fire(battle, new(bullet, tower->uniqueID, tower->pos, target, tower->towerParam.shootingRange, attack), blow);
        else
            Impact.On(battle, target, blow);
    }
}
