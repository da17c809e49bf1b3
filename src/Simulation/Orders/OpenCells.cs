using System.Runtime.CompilerServices;

namespace Qel.Simulation;

/// <summary>
/// Where a card may be placed: the same cells that the client's grid offers. An order for a closed one is moved and not
/// refused, because the client has no way back from a refusal.
/// </summary>
internal unsafe struct OpenCells
{
    /// <summary>A footprint is a little smaller than its cells, so that areas which only touch it don't close it.</summary>
    private const float CornerShare = 0.45f;

    /// <summary>The last rows before the enemy's edge are closed for good.</summary>
    private const float FarBandMiddle = 6;
    private const float FarBandHalf = 1.5f;

    private readonly int _team;
    private readonly int _side;
    private readonly float _halfWidth;
    private readonly float _halfHeight;
    private int _count;
    private ClosedAreas _closed;

    public OpenCells(in Battle battle, int team, CardTraits card)
    {
        _team = team;
        _side = FootprintOf(battle, card);
        _halfWidth = battle.Kept->MapWidth * 0.5f;
        _halfHeight = battle.Kept->MapHeight * 0.5f;

        var stage = battle.Master.Stages[battle.Game->mapID]!;
        Close(new(Side.Forward(team) * FarBandMiddle, _halfWidth, FarBandHalf));
        CloseTowers(battle, stage);
        CloseBuildings(battle, card);
        foreach (var area in stage.ForbiddenAreas)
            Close(area);
        if (card.Deploy.Units is [{ Unit: var unit }, ..] && !unit.Flies && !unit.WalksOnWater)
        {
            foreach (var pond in stage.Ponds)
                Close(pond);
        }
    }

    /// <summary>Side of the square of cells that a card takes up.</summary>
    public static int FootprintOf(in Battle battle, CardTraits card) =>
        card.IsBuilding ? Math.Max(battle.Mode.buildingPlace1x1, 1) : 1;

    /// <summary>The middle of a footprint placed at a cell. The two clients name the cells of an even side differently.</summary>
    public static PointData Centre(in Battle battle, int team, int side, int x, int z)
    {
        var toCentre = CellToCentre(team, side);
        return new() { x = x + toCentre - battle.Kept->MapWidth * 0.5f, z = z + toCentre - battle.Kept->MapHeight * 0.5f };
    }

    public static (ushort X, ushort Z) CellAt(in Battle battle, int team, int side, PointData centre)
    {
        var toCentre = CellToCentre(team, side);
        var x = (int)(centre.x + battle.Kept->MapWidth * 0.5f - toCentre);
        var z = (int)(centre.z + battle.Kept->MapHeight * 0.5f - toCentre);
        return ((ushort)Math.Clamp(x, 0, battle.Kept->MapWidth), (ushort)Math.Clamp(z, 0, battle.Kept->MapHeight));
    }

    /// <summary>The place itself when it is open, else the middle of the nearest open footprint.</summary>
    public readonly PointData Nearest(PointData wanted)
    {
        if (IsOpen(wanted))
            return wanted;

        var nearest = wanted;
        var shortest = float.MaxValue;
        for (var z = _side * 0.5f - _halfHeight; z <= _halfHeight - _side * 0.5f; z++)
        {
            for (var x = _side * 0.5f - _halfWidth; x <= _halfWidth - _side * 0.5f; x++)
            {
                var place = Side.Turn(new() { x = x, z = z }, _team);
                var distance = (place - wanted).SquaredLength;
                if (distance < shortest && IsOpen(place))
                    (nearest, shortest) = (place, distance);
            }
        }
        return nearest;
    }

    public readonly bool IsOpen(PointData centre)
    {
        var half = _side * CornerShare;
        return IsOpenAt(centre.x - half, centre.z + half) && IsOpenAt(centre.x + half, centre.z + half)
            && IsOpenAt(centre.x - half, centre.z - half) && IsOpenAt(centre.x + half, centre.z - half);
    }

    private static float CellToCentre(int team, int side) => side % 2 != 0 ? 0.5f : team == 0 ? 1 : 0;

    private readonly bool IsOpenAt(float x, float z)
    {
        if (MathF.Abs(x) > _halfWidth || MathF.Abs(z) > _halfHeight)
            return false;
        for (var i = 0; i < _count; i++)
        {
            if (_closed[i].Contains(new() { x = x, z = z }))
                return false;
        }
        return true;
    }

    private void Close(Rectangle area) => _closed[_count++] = area;

    /// <summary>An own tower closes the ground it stands on, an enemy's everything around it as well.</summary>
    private void CloseTowers(in Battle battle, StageTraits stage)
    {
        for (var lane = 0; lane < GlobalConstants.MINIONBASE_NUM_MAX; lane++)
        {
            var own = battle.Towers(_team) + lane;
            if (own->enable)
                Close(Towers.GroundOf(own));

            var enemy = battle.Towers(Side.Enemy(_team)) + lane;
            if (!enemy->enable)
                continue;
            var piece = stage.Towers[Side.Enemy(_team)][lane];
            Close(new(enemy->pos, piece.Width + 1, piece.Height + 2));
        }
    }

    private void CloseBuildings(in Battle battle, CardTraits card)
    {
        var side = Math.Max(battle.Mode.buildingPlace1x1, 1);
        var half = side == 1 && card.IsBuilding ? 1.5f : side * 0.5f;
        for (var i = 0; i < 2 * GlobalConstants.UNITBASE_NUM_MAX; i++)
        {
            var unit = battle.Unit(new((short)i));
            if (unit->StandsAsBuilding())
                Close(new(unit->currentPos, half, half));
        }
    }

    [InlineArray(2 * GlobalConstants.UNITBASE_NUM_MAX + 64)]
    private struct ClosedAreas
    {
        private Rectangle _first;
    }
}
