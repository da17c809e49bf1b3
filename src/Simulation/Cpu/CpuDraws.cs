/*
 * Enter stores the directions to try in the player's CPU state, and must run before Play, which
 * reads them. Play goes through the team's units until one has a draw ready and a line worth
 * drawing, gives that single order and sets the wait before the next. Choose measures each line
 * with CpuReach, and IsWorthIt holds the result against the card's draw set.
 */
using System.Runtime.InteropServices;

namespace Qel.Simulation;

/// <summary>Lets a CPU player draw: it tries a few ends around the unit and takes the one that reaches most.</summary>
internal static unsafe class CpuDraws
{
    /// <summary>
    /// Play looks for a draw only in cycles that divide by this: 0, 5, 10 and so on.
    /// </summary>
    public const int Pace = 5;
    private const int UsualHits = 2;
    private const int LongDirections = GlobalConstants.CPU_DRAW_DIR_LONG_DIVIDE_NUM;
    private const int ShortDirections = GlobalConstants.CPU_DRAW_DIR_SHORT_DIVIDE_NUM;

    /// <summary>
    /// Notes the directions in which the player looks, each as a point: eight far ones and four near ones, forward first.
    /// </summary>
    public static void Enter(PlayerData* player, int team)
    {
        var far = (PointData*)player->cpu.longRangseDir;
        var near = (PointData*)player->cpu.shortRangeDir;
        for (var i = 0; i < LongDirections; i++)
            far[i] = Side.Turn(Directions.All[i], team);
        // Each second entry of the full circle, at half length: entries 0, 2, 4 and 6.
        for (var i = 0; i < ShortDirections; i++)
            near[i] = Side.Turn(Directions.All[2 * i], team) * 0.5f;
    }

    public static void Play(in Battle battle, int team)
    {
        ref var cpu = ref battle.Player(team)->cpu;
        // Stands before the cycle check, so the timer is handled on each call and not just on each
        // fifth cycle.
        Cycles.Ends(ref cpu.timer);
        if (cpu.timer > 0 || battle.Game->totalCycleNo % Pace != 0)
            return;

        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            if (actor.Team != team || unit->draw.drawID == 0 || !Draws.CanBegin(unit))
                continue;
            var set = battle.Master.DrawSets[SetOf(battle, team, unit->cardID)];
            // A unit without a worthwhile line doesn't end the search; the next one gets its turn.
            if (Choose(battle, team, unit, battle.TraitsOf(unit).Draw!, set) is not { } end)
                continue;
            // Both points count from the unit, so the line starts at zero. The register number
            // goes up with each order.
            DrawOrders.Take(battle, team, cpu.drawRegisterID++, unit->unitNo, [default, end]);
            cpu.timer = set?.Row.drawCt ?? 0;
            return;
        }
    }

    /// <summary>
    /// The first deck slot with the card decides. A card id of 0 gives 0 at once, so it can't match
    /// a slot that holds 0 too.
    /// </summary>
    private static int SetOf(in Battle battle, int team, int cardId)
    {
        for (var i = 0; i < GlobalConstants.DECKWORK_NUM; i++)
        {
            if (cardId > 0 && battle.Deck(team)[i].cardInfo.cardID == cardId)
                return battle.Deck(team)[i].comDrawsetID;
        }
        return 0;
    }

    /// <summary>The end of the best line, counted from the unit, or nothing worth a draw.</summary>
    private static PointData? Choose(
        in Battle battle, int team, UnitBaseWork* unit, DrawTraits draw, MasterRow<BridgeMstComDrawSetRecord>? set)
    {
        PointData? best = null;
        var most = 0;
        // One span runs over both arrays, so shortRangeDir must lie directly behind longRangseDir
        // in the structure.
        var directions = MemoryMarshal.CreateReadOnlySpan(
            ref *(PointData*)battle.Player(team)->cpu.longRangseDir, LongDirections + ShortDirections);
        foreach (var direction in directions)
        {
            var end = direction * draw.Row.reachRange1;
            var reached = new CpuReach(battle, team, unit->currentPos, unit->currentPos + end, draw);
            // Only a higher count replaces the best, so the earlier direction wins a tie: counts
            // of 2, 3 and 3 give the second. A line that reaches nothing is never taken.
            if (reached.Count <= most || !IsWorthIt(reached, set))
                continue;
            best = end;
            most = reached.Count;
        }
        return best;
    }

    private static bool IsWorthIt(in CpuReach reached, MasterRow<BridgeMstComDrawSetRecord>? set)
    {
        if (set is null)
            return reached.Count >= UsualHits || reached.Of(MstUnitCategoryEnum.TOWER) > 0;

        var (conditions, met) = (0, 0);
        ReadOnlySpan<(MstUnitCategoryEnum, int)> targets =
            [(set.Row.target1, set.Row.targetInt), (set.Row.target2, set.Row.target2Int), (set.Row.target3, set.Row.target3Int)];
        foreach (var (category, number) in targets)
        {
            if (category == MstUnitCategoryEnum.INVALID)
                continue;
            conditions++;
            met += reached.Of(category) >= number ? 1 : 0;
        }
        // With two targets set and one met, "and" refuses and "or" accepts. With none set, "and"
        // accepts (0 of 0) and "or" refuses.
        return set.Row.conditionAnd != 0 ? met == conditions : met > 0;
    }
}
