/*
 * Builds the broken parts of a tower as four figures of kind "Ruin". Piece wraps each shape method
 * in a Figure.Thing that carries the method's own name. The shape methods keep no state and only
 * add coloured solids to the Clay they are handed.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>What is left of a tower. The pieces tumble about their middles.</summary>
internal static class Ruins
{
    private const uint Stone = 0xF3E4CE;
    private const uint StoneDark = 0xDBC3A8;

    public static IReadOnlyList<Figure> All { get; } = [Piece(Block), Piece(Beam), Piece(Roof), Piece(Heap)];

    /// <summary>
    /// The compiler fills name with the source text of the argument, so Piece(Block) is named
    /// "Block", and renaming a shape method renames its figure.
    /// </summary>
    private static Figure Piece(Action<Clay> shape, [CallerArgumentExpression(nameof(shape))] string name = "") =>
        Figure.Thing(shape, name) with { Kind = "Ruin" };

    private static void Block(Clay clay) =>
        clay.Slab(Stone, Vector3.Zero, 0.42f, P(0.28f, -0.17f), P(0.25f, 0.2f), P(-0.24f, 0.17f), P(-0.28f, -0.2f));

    private static void Beam(Clay clay) => clay.Tube(Wood, (V(0, -0.5f, 0), 0.09f), (V(0, 0.5f, 0), 0.08f));

    /// <summary>Off in one piece, with its flag.</summary>
    private static void Roof(Clay clay)
    {
        clay.Turned(
            Team, V(0, -0.5f, 0), (1.1f, 0.03f), (0.72f, 0.32f), (0.66f, 0.42f), (0.36f, 0.62f), (0.3f, 0.7f), (0.04f, 0.88f), (0, 0.74f));
        clay.Band(Gold, -0.47f, 0.88f, 0.1f);
        clay.Tube(Wood, (V(0, 0.6f, 0), 0.03f), (V(0, 1.1f, 0), 0.03f));
        clay.Slab(Team, V(0, 0.94f, 0), 0.05f, P(-0.02f, 0.16f), P(-0.5f, 0.02f), P(-0.02f, -0.14f));
    }

    /// <summary>The foot of the wall, broken off unevenly, among stones.</summary>
    private static void Heap(Clay clay)
    {
        clay.Ball(StoneDark, V(0, 0, 0), V(1, 0.3f, 0.9f), Hewn);
        // The term i * 5 % 4 steps through 0, 1, 2, 3 and starts again, which makes the wall's
        // edge ragged but the same every time. For i = 3 it is 3: the slab is lifted by 0.3 and
        // its board measures 0.44 instead of 0.2.
        clay.Around(9, 0.66f, 0.2f, i => clay.Slab(
            i % 2 == 0 ? Stone : StoneDark, V(0, 0.1f * (i * 5 % 4), 0),
            0.26f, Board(0.2f, 0.2f + 0.08f * (i * 5 % 4))));
        clay.Around(7, 1.02f, 0.06f, i => clay.Ball(i % 3 == 0 ? StoneDark : Stone, Vector3.Zero, V(0.22f, 0.16f, 0.2f), Hewn), 20);
        clay.At(V(0.2f, 0.3f, 0.3f), V(20, 0, 64), () => clay.Tube(Wood, (V(0, -0.4f, 0), 0.08f), (V(0, 0.5f, 0), 0.07f)));
    }

    /// <summary>
    /// The factor grows towards the X and Y axes: (1, 0, 0) is scaled by 1.07 but (0, 0, 1) by
    /// 0.82, so a ball loses its even roundness.
    /// </summary>
    private static Vector3 Hewn(Vector3 point) => point * (0.82f + 0.25f * MathF.Max(MathF.Abs(point.X), MathF.Abs(point.Y)));
}
