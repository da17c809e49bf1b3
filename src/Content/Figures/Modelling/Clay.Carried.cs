using System.Numerics;

namespace Qel.Content.Figures;

/// <summary>What figures have in their hands.</summary>
public sealed partial class Clay
{
    /// <summary>The detail at which nothing is modelled: it only shows what there would be.</summary>
    private const float OnlyLooking = 0;

    /// <summary>Things that lie side by side are so far apart.</summary>
    private const float Aside = 0.5f;

    private static readonly Matrix4x4[] _waysToLie =
        [Matrix4x4.Identity, Matrix4x4.CreateRotationX(MathF.PI / 2), Matrix4x4.CreateRotationZ(MathF.PI / 2)];

    private readonly List<(Matrix4x4 Hand, Range Pieces)> _carried = [];

    /// <summary>Like <see cref="At"/>, for something that can be dropped.</summary>
    public void Carry(Vector3 place, Vector3 turn, Action build)
    {
        var first = _pieces.Count;
        At(place, turn, () =>
        {
            build();
            _carried.Add((_frame, first.._pieces.Count));
        });
    }

    /// <summary>Whether a figure has something in its hands. This is asked for everybody at each start, so it must be quick.</summary>
    public static bool IsCarrying(Figure figure)
    {
        var clay = new Clay(OnlyLooking, figure.Bones);
        figure.Shape(clay);
        return clay._carried.Count > 0;
    }

    /// <summary>Leaves only what was carried, flat on the ground.</summary>
    public void Drop()
    {
        Piece[] dropped = [.. _carried.SelectMany((thing, number) => LayDown(thing.Hand, _pieces[thing.Pieces], Aside * number))];
        _pieces.Clear();
        _pieces.AddRange(dropped);
        Ends.Clear();
    }

    /// <summary>It lies the way in which it is lowest.</summary>
    private static IEnumerable<Piece> LayDown(Matrix4x4 hand, List<Piece> pieces, float x)
    {
        Matrix4x4.Invert(hand, out var outOfHand);
        var lying = _waysToLie.Select(way => pieces.ConvertAll(piece => piece.Moved(outOfHand * way)))
            .MinBy(thing => thing.Max(piece => piece.High.Y) - thing.Min(piece => piece.Low.Y))!; // there are several
        var low = lying.Aggregate(lying[0].Low, (all, piece) => Vector3.Min(all, piece.Low));
        var high = lying.Aggregate(lying[0].High, (all, piece) => Vector3.Max(all, piece.High));
        var toGround = Matrix4x4.CreateTranslation(x - (low.X + high.X) / 2, -low.Y, -(low.Z + high.Z) / 2);
        return lying.Select(piece => piece.Moved(toGround));
    }
}
