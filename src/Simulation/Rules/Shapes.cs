namespace Qel.Simulation;

/// <summary>Tests whether a body lies in a shape. Each is widened by the body's radius, as the client tints it.</summary>
internal static unsafe class Shapes
{
    /// <summary>Whether a body is within a distance of a straight way.</summary>
    public static bool IsNearWay(Body* body, PointData from, PointData to, float distance)
    {
        var way = to - from;
        var length = way.SquaredLength;
        var offset = body->Position - from;
        var along = length > 0 ? Math.Clamp((offset.x * way.x + offset.z * way.z) / length, 0, 1) : 0;
        return Impact.Touches(body, from + way * along, distance);
    }

    public static bool IsInRectangle(Body* body, Rectangle area) => area.Contains(body->Position, body->Radius);
}
