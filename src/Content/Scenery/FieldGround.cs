using Qel.Engine;

namespace Qel.Content.Scenery;

/// <summary>The flat ground of a field; its picture covers it exactly.</summary>
internal static class FieldGround
{
    public static Mesh Build() => new([Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0)], [0, 1, 2, 0, 2, 3]);

    private static Vertex Corner(int u, int v) => new()
    {
        Position = new((u - 0.5f) * FieldPainter.Columns, 0, (v - 0.5f) * FieldPainter.Rows),
        NormalY = 127, R = 255, G = 255, B = 255, A = 255,
        U = (Half)u, V = (Half)v,
    };
}
