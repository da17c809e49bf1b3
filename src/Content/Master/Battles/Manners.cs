/*
 * Turns each computer player's manner into table rows: one card row for each task, and a draw set
 * for the drawing tasks if the manner has targets. RowOf goes the other way and finds the row for
 * a given manner and card, by the task of the card's first unit. Both sides get their ids from
 * IdOf, so a deck's reference and the row it points to agree only as long as neither counts on its
 * own. The weights of each lane list add up to 100, those left at Manner's defaults too.
 */
using System.Collections.Immutable;
using Qel.Content.Master.Pieces;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstComDispositionTypeEnum;
using static Qel.Shared.Master.MstUnitCategoryEnum;

namespace Qel.Content.Master.Battles;

/// <summary>The manners of the computer players, and the rows by which they use their cards and lines.</summary>
internal static class Manners
{
    /// <summary>Lanes as SELECTED_LANE numbers them.</summary>
    private const int Left = 0, Middle = 1, Right = 2;

    /// <summary>
    /// Has no targets, so it gets no draw sets, and all its card rows have priority 1 and a
    /// DrawTypeId of 0.
    /// </summary>
    public static readonly Manner Plain = new("PLAIN");

    /// <summary>
    /// The third value of a lane entry counts only for SELECTED_LANE, where it names the lane; the
    /// others leave it at 0. Siege and Defence are not set here and keep Manner's defaults.
    /// </summary>
    public static readonly Manner Curious = new("CURIOUS")
    {
        Attack = [(40, ENEMY_EXIST_LANE, 0), (60, SELECTED_LANE, Middle)], Stars = [(100, ENEMY_EXIST_LANE, 0)],
        Targets = [(UNIT, 1), (GROUP, 1), (TOWER, 1)], Rest = 6,
    };

    public static readonly Manner Guardian = new("GUARDIAN")
    {
        Attack = [(30, MY_TOWERHP_MIN_LANE, 0), (70, ENEMY_TOWERHP_MIN_LANE, 0)], Defence = [(100, MY_TOWERHP_MIN_LANE, 0)],
        Stars = [(60, ENEMY_TOWERHP_MIN_LANE, 0), (40, ENEMY_GROUPUNIT_LANE, 0)],
        Targets = [(GROUP, 1), (UNIT, 1), (DRAWUNIT, 1)],
    };

    public static readonly Manner Planner = new("PLANNER")
    {
        Attack = [(80, ENEMY_TOWERHP_MIN_LANE, 0), (20, ENEMY_TANKUNIT_LANE, 0)],
        Stars = [(60, ENEMY_TOWERHP_MIN_LANE, 0), (40, ENEMY_GROUPUNIT_LANE, 0)],
        Targets = [(TOWER, 1), (GROUP, 2), (UNIT, 2)],
    };

    public static readonly Manner Digger = new("DIGGER")
    {
        Attack = [(60, SELECTED_LANE, Middle), (40, MY_TOWERHP_MIN_LANE, 0)],
        Siege = [(100, SELECTED_LANE, Middle)],
        Defence = [(100, SELECTED_LANE, Middle)],
        Targets = [(GROUP, 1), (UNIT, 1), (TANK, 1)],
    };

    public static readonly Manner Sneak = new("SNEAK")
    {
        Attack = [(70, ENEMY_TOWERHP_MAX_LANE, 0), (30, ENEMY_TOWERHP_MIN_LANE, 0)], Siege = [(100, ENEMY_TOWERHP_MAX_LANE, 0)],
        Targets = [(DRAWUNIT, 1), (UNIT, 1), (GROUP, 2)],
    };

    public static readonly Manner Pincer = new("PINCER")
    {
        Attack = [(45, SELECTED_LANE, Left), (45, SELECTED_LANE, Right), (10, ENEMY_EXIST_LANE, 0)],
        Siege = [(50, SELECTED_LANE, Left), (50, SELECTED_LANE, Right)],
        Targets = [(TOWER, 1), (GROUP, 2), (UNIT, 2)],
    };

    public static readonly Manner Patient = new("PATIENT")
    {
        Attack = [(70, MY_TOWERHP_MAX_LANE, 0), (30, ENEMY_EXIST_LANE, 0)],
        Stars = [(60, MY_TOWERHP_MAX_LANE, 0), (40, ENEMY_EXIST_LANE, 0)],
        Targets = [(DRAWUNIT, 1), (GROUP, 2), (UNIT, 2)], Rest = 5,
    };

    public static readonly Manner Swarm = new("SWARM")
    {
        Attack = [(60, ENEMY_GROUNDUNIT_LANE, 0), (40, ENEMY_TOWERHP_MIN_LANE, 0)],
        Defence = [(60, ENEMY_SKYUNIT_LANE, 0), (40, ENEMY_EXIST_LANE, 0)],
        Targets = [(GROUP, 1), (UNIT, 1), (TANK, 1)],
    };

    public static readonly Manner Hunter = new("HUNTER")
    {
        Attack = [(50, ENEMY_TANKUNIT_LANE, 0), (50, ENEMY_TOWERHP_MIN_LANE, 0)],
        Stars = [(70, ENEMY_GROUPUNIT_LANE, 0), (30, ENEMY_EXIST_LANE, 0)],
        Targets = [(DRAWUNIT, 1), (GROUP, 2), (UNIT, 2)],
    };

    public static readonly Manner Parade = new("PARADE")
    {
        Attack = [(100, SELECTED_LANE, Left)],
        Siege = [(100, SELECTED_LANE, Left)],
        Stars = [(70, SELECTED_LANE, Left), (30, ENEMY_EXIST_LANE, 0)],
        Targets = [(TOWER, 1), (GROUP, 2), (UNIT, 1)],
    };

    public static readonly Manner Engineer = new("ENGINEER")
    {
        Attack = [(30, ENEMY_TANKUNIT_LANE, 0), (70, ENEMY_TOWERHP_MIN_LANE, 0)],
        Defence = [(60, ENEMY_TANKUNIT_LANE, 0), (40, ENEMY_EXIST_LANE, 0)],
        Targets = [(TANK, 1), (GROUP, 1), (UNIT, 1)],
    };

    public static readonly Manner Royal = new("ROYAL")
    {
        Attack = [(70, ENEMY_TOWERHP_MIN_LANE, 0), (30, ENEMY_EXIST_LANE, 0)],
        Stars = [(60, ENEMY_GROUPUNIT_LANE, 0), (40, ENEMY_TOWERHP_MIN_LANE, 0)],
        Targets = [(TOWER, 1), (DRAWUNIT, 1), (GROUP, 2)], Rest = 2,
    };

    /// <summary>
    /// Must stand below the manners, as static fields are filled from top to bottom and it would
    /// otherwise collect nulls. The place in this list becomes part of the row ids, so a new manner
    /// put in the middle shifts the ids of those after it.
    /// </summary>
    private static readonly ImmutableArray<Manner> _all =
        [Plain, Curious, Guardian, Planner, Digger, Sneak, Pincer, Patient, Swarm, Hunter, Parade, Engineer, Royal];

    /// <summary>What a card does for a computer player. The number is the last digit of its row's id.</summary>
    private enum Task
    {
        /// <summary>
        /// Counting starts at 1, so even the first manner has no row with id 0, and a DrawTypeId of
        /// 0 can stand for no draw set.
        /// </summary>
        Attack = 1,
        Siege,
        Defence,
        Strike,

        /// <summary>Draws for its friends.</summary>
        Help,
    }

    public static IEnumerable<IMasterRecord> All() => _all.SelectMany(Of);

    /// <summary>The row by which somebody of this manner uses a card.</summary>
    public static int RowOf(Manner manner, MstCardEnum card) => IdOf(manner, TaskOf(Units.Of(Cards.Of(card).Units[0])));

    /// <summary>
    /// Hunter is at index 9, so its Strike row is 10 * 9 + 4 = 94. A manner that is missing from
    /// _all has index -1 and would get a negative id that no row has.
    /// </summary>
    private static int IdOf(Manner manner, Task task) => 10 * _all.IndexOf(manner) + (int)task;

    /// <summary>
    /// The order of the cases decides. A building that draws counts as one who draws, and a
    /// building that aims only at buildings is still Defence, not Siege.
    /// </summary>
    private static Task TaskOf(UnitSheet unit) => unit switch
    {
        { Draw: > 0 } => Draws.Of(unit.Draw).HelpsFriends ? Task.Help : Task.Strike,
        { IsBuilding: true } => Task.Defence,
        { Attack.Target: MstAttackTargetEnum.BUILDING } => Task.Siege,
        _ => Task.Attack,
    };

    private static IEnumerable<IMasterRecord> Of(Manner manner)
    {
        // All tasks get a row, whether or not a deck of this manner holds such a card.
        foreach (var task in Enum.GetValues<Task>())
        {
            var lanes = task switch
            {
                Task.Attack => manner.Attack,
                Task.Siege => manner.Siege,
                Task.Defence => manner.Defence,
                _ => manner.Stars,
            };
            // Strike takes the manner's own targets. Help aims at friends, so it has a fixed list
            // instead, but only if the manner has targets at all.
            var targets = task switch
            {
                Task.Strike => manner.Targets,
                Task.Help when manner.Targets.Length > 0 => [(UNIT, 1), (GROUP, 1), (DRAWUNIT, 1)],
                _ => [],
            };
            var (id, code) = (IdOf(manner, task), $"{manner.Name}_{task.ToString().ToUpperInvariant()}");
            if (targets.Length > 0)
            {
                // Reads exactly three targets, so a manner must name three or none; with one or
                // two the index would run past the end. The set shares its id with the card row
                // below, which points to it through DrawTypeId.
                yield return new MstComDrawSetRecord
                {
                    Id = id, Value = code, DrawCt = manner.Rest,
                    Target1 = targets[0].Who, TargetInt = targets[0].Number,
                    Target2 = targets[1].Who, Target2Int = targets[1].Number,
                    Target3 = targets[2].Who, Target3Int = targets[2].Number,
                };
            }

            // Priority 2 goes to Strike and Help, the two last tasks, and only if the manner has
            // targets. This is how such a player brings those who draw first.
            var row = new MstComCardAiRecord
            {
                Id = id, Value = code,
                UsePriority = manner.Targets.Length > 0 && task >= Task.Strike ? 2 : 1,
                DrawTypeId = targets.Length > 0 ? id : 0,
            };
            // All three calls walk through the lanes in the same order, so the weight, type and
            // number of one entry stay together.
            yield return row
                .Fill("Disposition{0}Rate", lanes.Select(lane => (object)lane.Weight))
                .Fill("Disposition{0}TypeId", lanes.Select(lane => (object)lane.Lane))
                .Fill("Disposition{0}Lane", lanes.Select(lane => (object)lane.Number));
        }
    }
}
