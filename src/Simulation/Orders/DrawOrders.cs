namespace Qel.Simulation;

/// <summary>Takes the lines that players draw.</summary>
internal static unsafe class DrawOrders
{
    /// <summary>The client learns of a refusal only by a flag of the unit, which has to stay for three records.</summary>
    private const float RefusalShows = 4 * Cycles.Seconds;

    /// <summary>Rounding on the way may make a line a little longer than the client allows.</summary>
    private const float Tolerance = 1.01f;

    /// <summary>A draw of a unit; the points count from where it stands.</summary>
    public static OrderResult Take(in Battle battle, int team, int registerId, int unitNo, ReadOnlySpan<PointData> line)
    {
        var unit = FindUnit(battle, team, unitNo);
        if (unit == null || battle.TraitsOf(unit).Draw is not { } draw)
            return OrderResult.UnknownCardOrUnit;
        if (!IsValid(line))
            return OrderResult.BadLine;

        var reserve = FreeReserve(battle, team);
        if (!Draws.CanBegin(unit) || reserve == null)
        {
            unit->draw.enablePastSec = RefusalShows;
            unit->Set(UnitFlagType.UnitFlag_DrawCancel);
            return OrderResult.CannotDrawNow;
        }
        Fill(battle, reserve, team, registerId, unitNo, unit->currentPos, draw, line);
        Draws.Begin(unit, draw, registerId);
        return OrderResult.Accepted;
    }

    /// <summary>The next link of a chained draw; the points count from its bullet, which waits for them.</summary>
    public static OrderResult Continue(in Battle battle, int team, int registerId, int previousId, ReadOnlySpan<PointData> line)
    {
        var previous = DrawBullets.Find(battle, team, previousId);
        if (previous == null || battle.Master.Draws[previous->nextDrawID] is not { } draw)
            return OrderResult.UnknownCardOrUnit;
        if (!IsValid(line))
            return OrderResult.BadLine;

        var reserve = FreeReserve(battle, team);
        if (!DrawChains.IsOpen(previous) || reserve == null || !DrawBullets.HasFreeSlot(battle, team))
            return OrderResult.CannotDrawNow;
        Fill(battle, reserve, team, registerId, previous->shooterNo, previous->currentPos, draw, line);
        DrawChains.Continue(battle, team, previous, draw, reserve);
        return OrderResult.Accepted;
    }

    private static UnitBaseWork* FindUnit(in Battle battle, int team, int unitNo)
    {
        for (var slot = 0; unitNo > 0 && slot < GlobalConstants.UNITBASE_NUM_MAX; slot++)
        {
            if (battle.Units(team)[slot].unitNo == unitNo)
                return battle.Units(team) + slot;
        }
        return null;
    }

    private static bool IsValid(ReadOnlySpan<PointData> line)
    {
        foreach (var point in line)
        {
            if (!float.IsFinite(point.x) || !float.IsFinite(point.z))
                return false;
        }
        return line.Length is > 0 and <= GlobalConstants.DRAW_LINEPOINT_NUM;
    }

    private static DrawReserve* FreeReserve(in Battle battle, int team)
    {
        for (var i = 0; i < GlobalConstants.DRAW_RESERVE_NUM_MAX; i++)
        {
            if (!battle.DrawReserves(team)[i].isReserve)
                return battle.DrawReserves(team) + i;
        }
        return null;
    }

    private static void Fill(
        in Battle battle, DrawReserve* reserve, int team, int registerId, int unitNo,
        PointData place, DrawTraits draw, ReadOnlySpan<PointData> line)
    {
        *reserve = new()
        {
            isReserve = true,
            state = DRAW_STATE.Draw_Attack,
            playerType = Side.Player(team),
            unitNo = unitNo,
            registerID = registerId,
            seed = Chance.Next(ref battle.Kept->Random),
            unitPos = place,
        };

        // A line has a direction, so a single point gets the start before it.
        if (line.Length == 1)
            reserve->pointNum = 1;
        foreach (var point in line)
            reserve->linePoint[reserve->pointNum++] = WithinReach(point, draw.Row);
    }

    /// <summary>Pulls a point back to the reach of the draw, as the client does while the line is drawn.</summary>
    private static PointData WithinReach(PointData point, in BridgeMstDrawRecord draw)
    {
        if (draw.reachRange2 > 0)
        {
            var (x, z) = (draw.reachRange2 / 2 * Tolerance, draw.reachRange3 / 2 * Tolerance);
            return new() { x = Math.Clamp(point.x, -x, x), z = Math.Clamp(point.z, -z, z) };
        }
        var length = point.Length;
        return draw.reachRange1 > 0 && length > draw.reachRange1 * Tolerance ? point * (draw.reachRange1 / length) : point;
    }
}
