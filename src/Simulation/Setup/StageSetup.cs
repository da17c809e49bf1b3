/*
 * Fills the tower and cannon slots of both teams from the pieces of a stage. Build hands each
 * piece with its index to BuildTower or BuildCannon, which look up the master data by id, write
 * the slot and enable it. Tower values pass through Equip, while cannon values are written
 * directly; both scale damage by level through TowerGrowth. The players must have been entered
 * before, since their level and special tower are read here.
 */
namespace Qel.Simulation;

/// <summary>Puts the towers and cannons of a stage on the field.</summary>
internal static unsafe class StageSetup
{
    public static void Build(in Battle battle, StageTraits stage)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            var towers = stage.Towers[team];
            // Pieces beyond the number of slots are left out, and slots beyond the number of
            // pieces stay untouched.
            for (var lane = 0; lane < Math.Min(towers.Length, GlobalConstants.MINIONBASE_NUM_MAX); lane++)
                BuildTower(battle, team, lane, towers[lane]);

            var cannons = stage.Cannons[team];
            for (var i = 0; i < Math.Min(cannons.Length, GlobalConstants.CANNON_NUM_MAX); i++)
                BuildCannon(battle, team, i, cannons[i]);
        }
    }

    private static void BuildTower(in Battle battle, int team, int lane, StagePiece piece)
    {
        var player = battle.Player(team);
        // A special tower replaces the stage's piece on one lane only: with a spTowerLaneID of 1,
        // lane 1 takes spTowerID and spTowerLv, while the other lanes keep piece.Id and the
        // player's level. A spTowerID of 0 means there is none.
        var isSpecial = player->spTowerID > 0 && player->spTowerLaneID == lane;
        var id = isSpecial ? player->spTowerID : piece.Id;
        // An id without master data leaves the slot as it was, so it is not enabled here.
        if (battle.Master.Towers[id] is not { } traits)
            return;

        var level = isSpecial ? (byte)player->spTowerLv : player->level;
        var tower = battle.Towers(team) + lane;
        tower->enable = true;
        tower->teamType = (TeamType)team;
        tower->laneID = (byte)lane;
        tower->towerID = (ushort)id;
        tower->spTowerID = isSpecial ? id : 0;
        tower->uniqueID = Towers.NumberOf(team, lane);
        tower->radius = traits.Row.collisionRange;
        tower->pos = piece.Position;
        tower->tgtPos = piece.Position + Side.Forward(team);
        tower->Set(TowerFlagType.TowerFlag_Active, true);
        Equip(battle.Master, traits, ref tower->towerParam, level, player->level);
        // Equip has to run first, since it works out hpMax from the level.
        tower->hp = tower->towerParam.hpMax;

        // The first cycle shows the start of the battle, but time passes in it as in any other.
        tower->minionCreateTimer = tower->towerParam.minionInterval - tower->towerParam.minionFirst - Cycles.Seconds;
        tower->mpAddSec = tower->towerParam.mpAddInterval;
        tower->Set(TowerFlagType.TowerFlag_MinionEnable, tower->towerParam.minionNum > 0);
    }

    /// <summary>
    /// Attack, creations and MP heal are each optional, and the fields of a missing one are not
    /// written. The minions take the player's level even where a special tower has a level of its
    /// own.
    /// </summary>
    private static void Equip(MasterTables master, TowerTraits traits, ref TowerParameterData param, byte level, byte playerLevel)
    {
        param.towerLv = level;
        param.minionLv = playerLevel;
        param.radius = traits.Row.collisionRange;
        param.growRate = master.TowerGrowth.Percent(level);
        param.hpMax = master.TowerGrowth.Of((int)traits.Row.hp, level);
        if (traits.Attack is { } attack)
        {
            param.atkID = (ushort)attack.Row.id;
            param.bulletID = (ushort)attack.Row.bulletId;
            param.atkInterval = attack.Row.interval;
            param.atkUnit = master.TowerGrowth.Damage(attack.Row.param1, level);
            param.atkTower = master.TowerGrowth.Damage(attack.TowerDamage, level);
            param.searchRange = attack.Row.searchRange;
            param.shootingRange = attack.Row.reachRange + traits.Row.atkOffsetRange;
            param.bulletSpd = attack.Bullet?.Row.spd ?? 0;
        }
        // The number of creations becomes minionNum, but the interval and the first time come from
        // the first creation alone.
        if (traits.Creations is [var first, ..])
        {
            ref readonly var creation = ref first.Row<BridgeMstAbilityUnitcreateRecord>();
            param.minionNum = (byte)traits.Creations.Length;
            param.minionInterval = creation.interval;
            param.minionFirst = creation.firstTime;
        }
        if (traits.MpHeal is { } heal)
        {
            ref readonly var gain = ref heal.Row<BridgeMstAbilityMphealRecord>();
            param.mpAddValue = gain.continuousValue;
            param.mpAddInterval = heal.Grown(gain.interval, level);
            param.mpAddNumMax = gain.continuousNum;
            param.mpAddDeadValue = gain.deadValue;
        }
    }

    private static void BuildCannon(in Battle battle, int team, int index, StagePiece piece)
    {
        // The pattern fails for a missing cannon as well as for one without an attack; either way
        // the slot is left alone.
        if (battle.Master.Cannons[piece.Id] is not { Attack: { } attack })
            return;

        var level = battle.Player(team)->level;
        var cannon = battle.Cannons(team) + index;
        cannon->enable = true;
        cannon->teamType = (byte)team;
        cannon->cannonLv = level;
        cannon->cannonID = (ushort)piece.Id;
        cannon->uniqueID = Cannons.NumberOf(team, index);
        cannon->atkID = (ushort)attack.Row.id;
        cannon->bulletID = (ushort)attack.Row.bulletId;
        cannon->atkUnit = battle.Master.TowerGrowth.Damage(attack.Row.param1, level);
        cannon->atkBase = battle.Master.TowerGrowth.Damage(attack.TowerDamage, level);
        cannon->atkInterval = attack.Row.interval;
        cannon->atkTimer = attack.Row.interval;
        cannon->searchRange = attack.Row.searchRange;
        cannon->shootingRange = attack.Row.reachRange;
        cannon->bulletSpd = attack.Bullet?.Row.spd ?? 0;
        cannon->size = attack.Bullet?.Row.size ?? 0;
        cannon->currentPos = piece.Position;
        cannon->searchCenterPos = piece.Position;
        cannon->tgtPos = piece.Position + Side.Forward(team);
    }
}
