/*
 * Counts the bodies that a draw from one point to another would strike, in total and by category.
 * The constructor does all the work: it picks the side and the bodies that the draw can hit, and
 * Add tests each against the way and the ending. Count and Of then only read that snapshot.
 */
namespace Qel.Simulation;

/// <summary>Whom a draw would reach if it were drawn now, by category.</summary>
internal unsafe struct CpuReach
{
    private const int Categories = (int)MstUnitCategoryEnum.NOCHOICE + 1;

    private fixed int _numbers[Categories];

    public CpuReach(in Battle battle, int team, PointData from, PointData to, DrawTraits draw)
    {
        // Draws that help look for own units instead.
        var wanted = DrawBullets.IsHelp(battle, draw) ? team : Side.Enemy(team);
        foreach (var actor in battle.Field->UsedUnits)
        {
            var unit = battle.Unit(actor);
            var traits = battle.TraitsOf(unit);
            if (actor.Team == wanted && unit->IsOnField() && (wanted == team || (traits.Class & draw.Hits) != 0))
                Add(unit->currentPos, unit->param.mColiRadius, traits.Row.unitCategory, from, to, draw);
        }
        // A draw that helps skips this loop, so own towers are not counted.
        for (var lane = 0; wanted != team && lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
        {
            var tower = battle.Towers(wanted) + lane;
            if (tower->enable && (BodyClass.Tower & draw.Hits) != 0)
                Add(tower->pos, tower->radius, MstUnitCategoryEnum.TOWER, from, to, draw);
        }
    }

    public int Count { get; private set; }

    /// <summary>
    /// The cast turns a negative category into a large number, so one comparison guards both ends.
    /// </summary>
    public int Of(MstUnitCategoryEnum category) => (uint)category < Categories ? _numbers[(int)category] : 0;

    private void Add(PointData place, float radius, MstUnitCategoryEnum category, PointData from, PointData to, DrawTraits draw)
    {
        var body = new Body { Position = place, Radius = radius };
        var isReached = draw.Course.StrikesOnWay && Shapes.IsNearWay(&body, from, to, draw.WaySize);
        // Joined with the test of the way, so a body struck by both counts once.
        if (draw.Course.IsRectangle)
            isReached |= Shapes.IsInRectangle(&body, new(to, draw.Row.effectWidth / 2, draw.Row.effectHeight / 2));
        else if (draw.Course.Ending != DrawEnding.None)
            isReached |= Impact.Touches(&body, to, draw.EndSize);
        if (!isReached)
            return;
        Count++;
        // Categories outside the range land in the first or last slot, which keeps the sum of the
        // slots equal to Count.
        _numbers[Math.Clamp((int)category, 0, Categories - 1)]++;
    }
}
