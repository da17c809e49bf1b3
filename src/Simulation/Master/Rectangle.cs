namespace Qel.Simulation;

/// <summary>A rectangle parallel to the axes, given by its centre and half its sides.</summary>
internal readonly record struct Rectangle(PointData Centre, float HalfWidth, float HalfDepth)
{
    /// <summary>Whether a point lies inside, or outside by at most <paramref name="margin"/>.</summary>
    public bool Contains(PointData point, float margin = 0) =>
        MathF.Abs(point.x - Centre.x) <= HalfWidth + margin && MathF.Abs(point.z - Centre.z) <= HalfDepth + margin;
}
