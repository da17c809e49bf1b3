using System.Numerics;
using Qel.Content.Figures;
using static Qel.Content.Figures.Anatomy;

namespace Qel.Content.Scenery;

/// <summary>Steps on which the audience sits, the lowest one before the field.</summary>
/// <param name="Place">Middle of the lowest step.</param>
/// <param name="Turn">Degrees: at 0 it rises away from the viewer.</param>
/// <param name="Seats">In each row.</param>
/// <param name="Rows">From the lowest step to the highest one.</param>
internal sealed record Stand(Vector2 Place, float Turn, int Seats, int Rows)
{
    private const float SeatWidth = 0.74f;
    private const float Tread = 0.8f;
    private const float Rise = 0.36f;
    private const float First = 0.16f;

    /// <summary>Whoever sits there leans back from the steep camera.</summary>
    private const float Lean = 17 * MathF.PI / 180;

    private float Width => Seats * SeatWidth;

    /// <summary>Where people sit. They look at the field, and half at the viewer.</summary>
    public IEnumerable<Matrix4x4> Places()
    {
        var look = Matrix4x4.CreateRotationY((180 + Turn * 0.55f) * MathF.PI / 180) * Matrix4x4.CreateRotationX(Lean);
        for (var row = 0; row < Rows; row++)
        {
            for (var seat = 0; seat < Seats; seat++)
            {
                // Every other row sits in the gaps of the one before it.
                var x = (seat - (Seats - 1) / 2f + (row % 2 == 0 ? -0.12f : 0.12f)) * SeatWidth;
                yield return look * Matrix4x4.CreateTranslation(Vector3.Transform(new(x, First + row * Rise, row * Tread), ToStadium));
            }
        }
    }

    /// <summary>Plain boards, so that nothing distracts from the field, between rails with an ink line.</summary>
    public void Build(Collage collage)
    {
        var (half, front) = (Width / 2 + 0.12f, -Tread / 2);
        for (var row = 0; row < Rows; row++)
        {
            var (low, high, near, far) = (First + (row - 1) * Rise, First + row * Rise, front + row * Tread, front + (row + 1) * Tread);
            collage.AddBoard(
                row % 2 == 0 ? Furniture.Board : 0xE2BB83, ToStadium, V(-half, high, near),
                V(-half, high, far), V(half, high, far), V(half, high, near));
            collage.AddBoard(
                Furniture.BoardLow, ToStadium, V(-half, low, near),
                V(-half, high, near), V(half, high, near), V(half, low, near));
        }

        collage.Add(BuildRails, Place.X, Place.Y, Turn, leans: false);
    }

    /// <summary>Covers it while nobody is there.</summary>
    public void Cover(Collage collage)
    {
        collage.Add(clay => Furniture.Awning(clay, Width, Rows, First, Rise, Tread, cloth: 0xEBD0A6), Place.X, Place.Y, Turn, leans: false);
        if (Turn == 0)
            collage.Add(clay => Furniture.Flags(clay, Width, First + Rows * Rise), Place.X, Place.Y, leans: false);
    }

    private Matrix4x4 ToStadium => Arena.PlaceOf((Place.X, Place.Y, Turn));

    private void BuildRails(Clay clay)
    {
        var (half, front, back) = (Width / 2 + 0.16f, -Tread / 2, (Rows - 0.5f) * Tread);
        clay.Tube(Furniture.BoardLow, (V(-half, First - 0.02f, front), 0.1f), (V(half, First - 0.02f, front), 0.1f));
        Both(side => clay.Tube(
            Furniture.BoardLow, (V(side * half, First, front), 0.1f),
            (V(side * half, First + Rows * Rise, back), 0.1f)));
    }
}
