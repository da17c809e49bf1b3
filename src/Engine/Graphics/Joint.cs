using System.Numerics;

namespace Qel.Engine;

/// <summary>A place in the world as shaders read it: three rows of four numbers.</summary>
internal static class Joint
{
    public const int Rows = 3;

    public static void Write(in Matrix4x4 world, Span<Vector4> rows)
    {
        rows[0] = new(world.M11, world.M21, world.M31, world.M41);
        rows[1] = new(world.M12, world.M22, world.M32, world.M42);
        rows[2] = new(world.M13, world.M23, world.M33, world.M43);
    }
}
