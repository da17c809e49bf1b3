namespace Qel.Simulation;

/// <summary>
/// Ways on the ground. Towers, buildings, ponds and forbidden areas close cells; for each tower the length of the way from
/// every open cell is worked out when somebody asks for it. Cells are counted in the frame of the team that walks.
/// </summary>
internal static unsafe class Paths
{
    public const ushort NoWay = ushort.MaxValue;

    private const int Straight = 10;
    private const int Diagonal = 14;

    /// <summary>Cells are closed when their middle lies this close to what closes them.</summary>
    private const float Margin = 0.25f;

    /// <summary>Step with which a straight way is tried.</summary>
    private const float Stride = 0.5f;

    /// <summary>Closes the cells anew after something that closes them has come or gone.</summary>
    public static void Refresh(in Battle battle)
    {
        if (!battle.Kept->CellsChanged)
            return;

        battle.Kept->CellsChanged = false;
        battle.Kept->KnownDistances = 0;
        new Span<ulong>(battle.Kept->ClosedCells, StageTraits.MaxCells / 64).Clear();
        var stage = battle.Master.Stages[battle.Game->mapID]!;
        foreach (var area in stage.ForbiddenAreas)
            Close(battle, area);
        foreach (var pond in stage.Ponds)
            Close(battle, pond);
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var lane = 0; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
            {
                if (battle.Towers(team)[lane].enable)
                    Close(battle, Towers.GroundOf(battle.Towers(team) + lane));
            }
        }
        var half = Math.Max(battle.Mode.buildingPlace1x1, 1) * 0.5f;
        foreach (var actor in battle.Field->UsedUnits)
        {
            if (battle.Unit(actor)->StandsAsBuilding())
                Close(battle, new(battle.Unit(actor)->currentPos, half, half));
        }
    }

    /// <summary>The place itself when its cell is open, else the middle of the nearest open cell.</summary>
    public static PointData NearestOpen(in Battle battle, int team, PointData place)
    {
        if (!IsClosed(battle, CellOf(battle, place, team), team))
            return place;

        var (width, height) = (battle.Kept->MapWidth, battle.Kept->MapHeight);
        var nearest = place;
        var shortest = float.MaxValue;
        for (var cell = 0; cell < width * height; cell++)
        {
            var middle = MiddleOf(battle, cell, team);
            if ((middle - place).SquaredLength >= shortest || IsClosed(battle, cell, team))
                continue;
            nearest = middle;
            shortest = (middle - place).SquaredLength;
        }
        return nearest;
    }

    /// <summary>Length of the way from a place to an enemy tower, ten for each cell.</summary>
    public static int Distance(in Battle battle, int team, PointData place, int lane) =>
        DistancesTo(battle, Actor.Tower(Side.Enemy(team), lane))[CellOf(battle, place, team)];

    /// <summary>The middle of the next cell on the shortest way to an enemy tower.</summary>
    public static PointData Next(in Battle battle, int team, PointData place, int lane)
    {
        var tower = Actor.Tower(Side.Enemy(team), lane);
        var distances = DistancesTo(battle, tower);
        var (width, height) = (battle.Kept->MapWidth, battle.Kept->MapHeight);
        var cell = CellOf(battle, place, team);
        var (x, z) = (cell % width, cell / width);

        // Of equally short ways the first of these: forward, then on the goal's side, then on the other. The side is
        // judged from the middle of the cell, as a unit that judged from its own place could sway to and fro.
        var side = Side.Turn(battle.Tower(tower)->pos - MiddleOf(battle, cell, team), team).x > 0 ? 1 : -1;
        ReadOnlySpan<(int X, int Z)> steps =
            [(0, 1), (side, 1), (-side, 1), (side, 0), (-side, 0), (side, -1), (-side, -1), (0, -1)];
        var (best, shortest) = ((X: 0, Z: 0), NoWay);
        foreach (var step in steps)
        {
            var (nextX, nextZ) = (x + step.X, z + step.Z);
            if (nextX < 0 || nextZ < 0 || nextX >= width || nextZ >= height)
                continue;
            var distance = distances[nextZ * width + nextX];
            if (distance < shortest && CanStep(distances, width, x, z, step.X, step.Z))
                (best, shortest) = (step, distance);
        }
        return MiddleOf(battle, (z + best.Z) * width + x + best.X, team);
    }

    /// <summary>Whether nothing closes the straight way, up to a distance from its end.</summary>
    public static bool IsFree(in Battle battle, int team, PointData from, PointData to, float upTo)
    {
        var way = to - from;
        var length = way.Length;
        var step = way.Direction(Side.Forward(team)) * Stride;
        var start = CellOf(battle, from, team);
        var place = from;
        for (var left = length - Stride; left > upTo; left -= Stride)
        {
            place += step;
            var cell = CellOf(battle, place, team);
            if (cell != start && IsClosed(battle, cell, team))
                return false;
        }
        return true;
    }

    public static PointData MiddleOf(in Battle battle, int cell, int team)
    {
        var (width, height) = (battle.Kept->MapWidth, battle.Kept->MapHeight);
        return Side.Turn(new() { x = cell % width + 0.5f - width * 0.5f, z = cell / width + 0.5f - height * 0.5f }, team);
    }

    private static int CellOf(in Battle battle, PointData place, int team)
    {
        var own = Side.Turn(place, team);
        var (width, height) = (battle.Kept->MapWidth, battle.Kept->MapHeight);
        var x = Math.Clamp((int)(own.x + width * 0.5f), 0, width - 1);
        var z = Math.Clamp((int)(own.z + height * 0.5f), 0, height - 1);
        return z * width + x;
    }

    /// <summary>Closed cells are noted in home's frame; the visitor counts the same cells from the other end.</summary>
    private static bool IsClosed(in Battle battle, int cell, int team)
    {
        var homeCell = team == 0 ? cell : battle.Kept->MapWidth * battle.Kept->MapHeight - 1 - cell;
        return (battle.Kept->ClosedCells[homeCell / 64] >> homeCell % 64 & 1) != 0;
    }

    private static void Close(in Battle battle, Rectangle area)
    {
        for (var cell = 0; cell < battle.Kept->MapWidth * battle.Kept->MapHeight; cell++)
        {
            if (area.Contains(MiddleOf(battle, cell, 0), Margin))
                battle.Kept->ClosedCells[cell / 64] |= 1ul << cell % 64;
        }
    }

    private static ReadOnlySpan<ushort> DistancesTo(in Battle battle, Actor tower)
    {
        var index = tower.Team * GlobalConstants.MINIONBASE_NUM_MAX + tower.Slot;
        var distances = new Span<ushort>(
            battle.Kept->Distances + index * StageTraits.MaxCells, battle.Kept->MapWidth * battle.Kept->MapHeight);
        if ((battle.Kept->KnownDistances >> index & 1) == 0)
        {
            battle.Kept->KnownDistances |= (ushort)(1 << index);
            Measure(battle, tower, distances);
        }
        return distances;
    }

    /// <summary>Sweeps over all cells there and back, until no way gets shorter.</summary>
    private static void Measure(in Battle battle, Actor tower, Span<ushort> distances)
    {
        var walker = Side.Enemy(tower.Team);
        var width = battle.Kept->MapWidth;
        var ground = Towers.GroundOf(battle.Tower(tower));
        for (var cell = 0; cell < distances.Length; cell++)
            distances[cell] = ground.Contains(MiddleOf(battle, cell, walker), Margin) ? (ushort)0 : NoWay;

        Span<ulong> closed = stackalloc ulong[StageTraits.MaxCells / 64];
        for (var cell = 0; cell < distances.Length; cell++)
            closed[cell / 64] |= IsClosed(battle, cell, walker) ? 1ul << cell % 64 : 0;

        var hasChanged = true;
        while (hasChanged)
        {
            hasChanged = false;
            for (var cell = 0; cell < distances.Length; cell++)
                hasChanged |= Shorten(distances, closed, width, cell, -1);
            for (var cell = distances.Length - 1; cell >= 0; cell--)
                hasChanged |= Shorten(distances, closed, width, cell, 1);
        }
    }

    /// <summary>Looks for a shorter way through the neighbours behind a cell: below it and beside it, or above it.</summary>
    private static bool Shorten(Span<ushort> distances, Span<ulong> closed, int width, int cell, int back)
    {
        if ((closed[cell / 64] >> cell % 64 & 1) != 0)
            return false;

        var (x, z) = (cell % width, cell / width);
        var shortest = (int)distances[cell];
        Try(distances, width, x, z, back, 0, Straight, ref shortest);
        Try(distances, width, x, z, 0, back, Straight, ref shortest);
        Try(distances, width, x, z, back, back, Diagonal, ref shortest);
        Try(distances, width, x, z, -back, back, Diagonal, ref shortest);
        if (shortest >= distances[cell])
            return false;
        distances[cell] = (ushort)shortest;
        return true;
    }

    private static void Try(Span<ushort> distances, int width, int x, int z, int dx, int dz, int cost, ref int shortest)
    {
        var (fromX, fromZ) = (x + dx, z + dz);
        if (fromX < 0 || fromX >= width || fromZ < 0 || fromZ * width >= distances.Length)
            return;
        var distance = distances[fromZ * width + fromX];
        if (distance != NoWay && distance + cost < shortest && CanStep(distances, width, x, z, dx, dz))
            shortest = distance + cost;
    }

    /// <summary>No corner is cut: both cells beside a diagonal step have a way themselves.</summary>
    private static bool CanStep(ReadOnlySpan<ushort> distances, int width, int x, int z, int dx, int dz) =>
        dx == 0 || dz == 0 || (distances[z * width + x + dx] != NoWay && distances[(z + dz) * width + x] != NoWay);
}
