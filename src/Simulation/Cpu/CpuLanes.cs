/*
 * PlaceFor draws one of a card's three placement rules by weight and turns it into a point: a rule
 * either names a grid cell, or is scored against each lane by Lane and ValueOf. If no rule finds a
 * place, the card defends the lane of the nearest enemy. Depths are reckoned in the team's frame,
 * where z grows towards the enemy, and Side.Turn brings them to the field. All chance comes from
 * the battle's CpuRandom, so adding or dropping a draw changes what later draws give.
 */
using System.Runtime.InteropServices;

namespace Qel.Simulation;

/// <summary>Where a CPU player places a card. A lane is the strip around one of its towers, standing or fallen.</summary>
internal static unsafe class CpuLanes
{
    private const int Choices = 3;
    /// <summary>
    /// Largest sideways step from the tower's x, in whole units.
    /// </summary>
    private const float Spread = 2;
    /// <summary>
    /// Depths count back from the lane's front, so a smaller one stands nearer the enemy.
    /// </summary>
    private const float AttackDepth = 1.5f;
    private const float DefenceDepth = 3.5f;
    private const float BuildingDepth = 2.5f;
    private const float OpenFront = 4.5f;

    public static PointData PlaceFor(in Battle battle, int team, CardTraits card, MasterRow<BridgeMstComCardAiRecord>? ai)
    {
        var choice = Draw(battle, ai);
        // The drawn rule comes first and the others follow in a circle: 1, 2, 0. A rule of weight
        // 0 can still be reached this way.
        for (var tries = 0; ai is not null && tries < Choices; tries++)
        {
            var row = Choice(ai.Row, (choice + tries) % Choices);
            if (row.Type == MstComDispositionTypeEnum.SELECTED_GRID)
                return Paths.MiddleOf(battle, row.Grid, team);
            if (Lane(battle, team, row) is >= 0 and var lane)
                return PlaceIn(battle, team, card, lane, IsAttack(row.Type));
        }
        return PlaceIn(battle, team, card, LaneOfNearestEnemy(battle, team), false);
    }

    /// <summary>Draws one of the three choices by their weights.</summary>
    private static int Draw(in Battle battle, MasterRow<BridgeMstComCardAiRecord>? ai)
    {
        if (ai is null)
            return 0;
        var all = ai.Row.disposition1Rate + ai.Row.disposition2Rate + ai.Row.disposition3Rate;
        // Weights 2, 1, 1 give a number from 0 to 3: 0 and 1 choose the first, 2 the second, 3 the
        // third. Max keeps the range from being empty; if all weights are 0, the number is 0 and
        // the third is chosen.
        var number = Chance.Below(ref battle.Kept->CpuRandom, Math.Max(all, 1));
        if (number < ai.Row.disposition1Rate)
            return 0;
        return number < ai.Row.disposition1Rate + ai.Row.disposition2Rate ? 1 : 2;
    }

    /// <summary>
    /// Reads twelve integers of the row, from disposition1Rate on, as three groups of four. The
    /// row's fields must therefore lie in the order of CpuChoice without gaps, and the enumeration
    /// must be four bytes wide.
    /// </summary>
    private static CpuChoice Choice(in BridgeMstComCardAiRecord row, int index) =>
        MemoryMarshal.Cast<int, CpuChoice>(MemoryMarshal.CreateReadOnlySpan(in row.disposition1Rate, 4 * Choices))[index];

    /// <summary>
    /// Decides only the depth: these rules place a card further forward, the others hold it back.
    /// </summary>
    private static bool IsAttack(MstComDispositionTypeEnum type) =>
        type is MstComDispositionTypeEnum.SELECTED_LANE or MstComDispositionTypeEnum.ENEMY_TOWERHP_MIN_LANE
            or MstComDispositionTypeEnum.ENEMY_TOWERHP_MAX_LANE;

    /// <summary>The lane that suits a rule best, one of several by chance, or −1.</summary>
    private static int Lane(in Battle battle, int team, CpuChoice choice)
    {
        var (best, most, equals) = (-1, 0f, 0);
        for (var index = 0; index < GlobalConstants.MINIONBASE_NUM_MAX; index++)
        {
            var lane = Side.Lane(team, index);
            if (battle.Towers(team)[lane].uniqueID == 0)
                continue;
            var value = ValueOf(battle, team, lane, choice);
            // A value of 0 never wins, so a rule that suits no lane leaves −1 and PlaceFor tries
            // the next rule.
            if (value <= 0 || value < most)
                continue;
            // Gives equal lanes equal chances in one pass: the second replaces the first with
            // chance 1/2, the third replaces the survivor with 1/3, so each of three ends at 1/3.
            // A better value starts the count again and needs no draw.
            equals = value > most ? 1 : equals + 1;
            if (equals == 1 || Chance.Below(ref battle.Kept->CpuRandom, equals) == 0)
                (best, most) = (lane, value);
        }
        return best;
    }

    /// <summary>How well a lane suits a rule; 0 for not at all.</summary>
    private static float ValueOf(in Battle battle, int team, int lane, CpuChoice choice) => choice.Type switch
    {
        MstComDispositionTypeEnum.SELECTED_LANE => lane == choice.Lane ? 1 : 0,
        MstComDispositionTypeEnum.MY_TOWERHP_MIN_LANE => Weakness(battle.Towers(team) + lane),
        MstComDispositionTypeEnum.MY_TOWERHP_MAX_LANE => battle.Towers(team)[lane].hp,
        MstComDispositionTypeEnum.ENEMY_TOWERHP_MIN_LANE => Weakness(Opposite(battle, team, lane)),
        MstComDispositionTypeEnum.ENEMY_TOWERHP_MAX_LANE => Opposite(battle, team, lane)->hp,
        _ => Enemies(battle, team, lane, choice.Type),
    };

    /// <summary>
    /// A type not listed here matches no unit, so its lanes all count 0 and Lane passes over the
    /// rule.
    /// </summary>
    private static bool IsMeant(MstComDispositionTypeEnum type, UnitTraits unit) => type switch
    {
        MstComDispositionTypeEnum.ENEMY_EXIST_LANE => true,
        MstComDispositionTypeEnum.ENEMY_TANKUNIT_LANE => unit.Row.unitCategory == MstUnitCategoryEnum.TANK,
        MstComDispositionTypeEnum.ENEMY_GROUPUNIT_LANE => unit.Row.unitCategory == MstUnitCategoryEnum.GROUP,
        MstComDispositionTypeEnum.ENEMY_SKYUNIT_LANE => unit.Flies,
        MstComDispositionTypeEnum.ENEMY_GROUNDUNIT_LANE => !unit.Flies,
        _ => false,
    };

    /// <summary>Larger for a standing tower with fewer HP.</summary>
    private static float Weakness(MinionBaseWork* tower) => tower->enable ? 1 / MathF.Max(tower->hp, 1) : 0;

    /// <summary>The enemy tower that a lane leads to.</summary>
    private static MinionBaseWork* Opposite(in Battle battle, int team, int lane)
    {
        // Compares sideways distance only and doesn't ask whether a tower stands, since FrontOf
        // must be able to find a fallen one. At equal distance the lower index stays.
        var towers = battle.Towers(Side.Enemy(team));
        var x = battle.Towers(team)[lane].pos.x;
        var nearest = 0;
        for (var i = 1; i < GlobalConstants.MINIONBASE_NUM_MAX; i++)
        {
            if (towers[i].uniqueID > 0 && MathF.Abs(towers[i].pos.x - x) < MathF.Abs(towers[nearest].pos.x - x))
                nearest = i;
        }
        return towers + nearest;
    }

    /// <summary>
    /// Counts the opposing units on the field, minions left out, that are nearest to this lane and
    /// of the kind the rule names.
    /// </summary>
    private static int Enemies(in Battle battle, int team, int lane, MstComDispositionTypeEnum type)
    {
        var number = 0;
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            if (actor.Team != team && unit->IsOnField() && !battle.TraitsOf(unit).IsMinion
                && LaneOf(battle, team, unit->currentPos) == lane && IsMeant(type, battle.TraitsOf(unit)))
            {
                number++;
            }
        }
        return number;
    }

    /// <summary>
    /// Each place belongs to the lane whose tower is nearest in x, however far away it is.
    /// </summary>
    private static int LaneOf(in Battle battle, int team, PointData place)
    {
        var nearest = 0;
        for (var lane = 1; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
        {
            var tower = battle.Towers(team) + lane;
            if (tower->uniqueID > 0 && MathF.Abs(tower->pos.x - place.x) < MathF.Abs(battle.Towers(team)[nearest].pos.x - place.x))
                nearest = lane;
        }
        return nearest;
    }

    private static int LaneOfNearestEnemy(in Battle battle, int team)
    {
        var lanes = Math.Max((int)battle.Game->logicBk.logicBkTeam[team].remainTowerNum, 1);
        // The random lane stands only if no enemy is on the field, but it is drawn in either case.
        // The loop then looks for the smallest z in the team's frame, the enemy deepest on this
        // team's side; minions count here too.
        var (lane, nearest) = (Side.Lane(team, Chance.Below(ref battle.Kept->CpuRandom, lanes)), float.MaxValue);
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            var depth = Side.Turn(unit->currentPos, team).z;
            if (actor.Team != team && unit->IsOnField() && depth < nearest)
                (lane, nearest) = (LaneOf(battle, team, unit->currentPos), depth);
        }
        return lane;
    }

    private static PointData PlaceIn(in Battle battle, int team, CardTraits card, int lane, bool isAttack)
    {
        // Being a building outranks the rule. At an open front of 4.5, an attacker lands at z = 3,
        // a building at 2 and a defender at 1.
        var depth = card.IsBuilding ? BuildingDepth : isAttack ? AttackDepth : DefenceDepth;
        // Below gives 0 to 4, so the step is −2 to 2, mirrored for the other team.
        var offset = (Chance.Below(ref battle.Kept->CpuRandom, 2 * (int)Spread + 1) - Spread) * (team == 0 ? 1 : -1);
        var place = new PointData { z = FrontOf(battle, team, lane) - depth };
        place = Side.Turn(place, team);
        // Set after the turn, because the tower's x is already in field coordinates and would
        // otherwise be turned as well.
        place.x = battle.Towers(team)[lane].pos.x + offset;
        return place;
    }

    /// <summary>How far ahead the lane is open, in the team's frame.</summary>
    private static float FrontOf(in Battle battle, int team, int lane)
    {
        var tower = Opposite(battle, team, lane);
        if (!tower->enable)
            return OpenFront;
        var piece = battle.Master.Stages[battle.Game->mapID]!.Towers[Side.Enemy(team)][tower->laneID];
        // The front lies short of the enemy tower by its height and 2 more: a tower at z = 10 with
        // height 3 gives 5.
        return Side.Turn(tower->pos, team).z - piece.Height - 2;
    }

    /// <summary>One of the three placement choices of a card's row.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly struct CpuChoice
    {
        /// <summary>
        /// Not read through this structure, as Draw takes the weights from the row itself, but it
        /// must stay first to keep the fields behind it in place.
        /// </summary>
        public readonly int Rate;
        public readonly MstComDispositionTypeEnum Type;
        public readonly int Grid;
        public readonly int Lane;
    }
}
