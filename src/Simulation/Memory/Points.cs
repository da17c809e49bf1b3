namespace Qel.Simulation;

/// <summary>
/// Arithmetic on the ground plane. Only sums, products, quotients and square roots of single floats: every machine
/// must get the same bits.
/// </summary>
internal static class Points
{
    /// <summary>Shorter ways have no direction.</summary>
    private const float Shortest = 0.001f;

    extension(PointData)
    {
        public static PointData operator +(PointData a, PointData b) => new() { x = a.x + b.x, z = a.z + b.z };

        public static PointData operator -(PointData a, PointData b) => new() { x = a.x - b.x, z = a.z - b.z };

        public static PointData operator -(PointData a) => new() { x = -a.x, z = -a.z };

        public static PointData operator *(PointData a, float factor) => new() { x = a.x * factor, z = a.z * factor };
    }

    extension(PointData point)
    {
        public float SquaredLength => point.x * point.x + point.z * point.z;

        public float Length => MathF.Sqrt(point.SquaredLength);

        public float DistanceTo(PointData other) => (other - point).Length;

        /// <summary>The direction of length 1, or <paramref name="otherwise"/> for a way too short to have one.</summary>
        public PointData Direction(PointData otherwise)
        {
            var length = point.Length;
            return length < Shortest ? otherwise : point * (1 / length);
        }
    }
}
