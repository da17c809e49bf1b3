/*
 * Builds the spectators on the benches as one mesh and makes the clips that move them. Build
 * sculpts a small set of looks, copies one to each seat with the seat's number as its joint, and
 * adds a node at each place. ClipsFor needs the same number of seats, since Watch finds the nodes
 * by the names that NameOf gave them.
 */
using System.Numerics;
using Qel.Content.Figures;
using Qel.Engine;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Scenery;

/// <summary>Small forest folk on the benches. They are one figure, and each of them is a node that hops.</summary>
internal static class Audience
{
    private const float Detail = 0.55f;
    /// <summary>
    /// Furs repeat after 8 looks and ears after 3, so 24 looks meet each pairing of the two once.
    /// </summary>
    private const int Looks = 24;

    private static readonly uint[] _furs = [0xF6A94A, 0xFDFBFF, 0xA97C5A, 0x9AA3B8, 0xFFD94A, 0x74C93F, 0xF3B8C8, 0x7C89B0];
    private static readonly uint[] _scarves = [0x388CFF, 0xFF4F5E, 0xFFC42E, 0x9B6BF0, 0xFFFFFF];

    /// <param name="lean">Degrees by which they lean back from a steep camera.</param>
    public static Model Build(string name, IReadOnlyList<Vector3> seats, float lean = 17)
    {
        var folk = Enumerable.Range(0, Looks).Select(look => Sculpt(look, lean)).ToArray();
        var collage = new Collage();
        // 7 and 24 share no factor: seats 0, 1, 2 get looks 0, 7, 14, and a look returns only
        // after 24 seats. The copies stay at the origin because the nodes hold the places. A joint
        // is one byte, so 256 seats are the limit.
        for (var seat = 0; seat < seats.Count; seat++)
            collage.Add(folk[seat * 7 % Looks], Matrix4x4.Identity, (byte)seat);
        var mesh = collage.Finish(name, [.. seats.Select((_, seat) => NameOf(seat))]);
        return new Model(mesh, [.. seats.Select((place, seat) => new ModelNode(NameOf(seat), place))]);
    }

    /// <summary>The clips of so many: some always hop, and now and then a wave runs through the rows.</summary>
    public static IReadOnlyList<Clip> ClipsFor(int seats) =>
    [
        new Clip((pose, t) => Watch(pose, t, seats, 0.1f), 4) { Name = "Idle_lp", Wrap = WrapMode.Loop }.Bake(),
        new Clip((pose, t) => Watch(pose, t * 2 % 1, seats, 0.3f), 4) { Name = "Cheer_lp", Wrap = WrapMode.Loop }.Bake(),
    ];

    private static void Watch(Pose pose, float t, int seats, float high)
    {
        for (var seat = 0; seat < seats; seat++)
        {
            var one = pose[NameOf(seat)];
            // Whole turns within one pass, so the clip's end meets its start; Abs makes two hops
            // of each turn.
            var up = MathF.Abs(MathF.Sin((t * (3 + seat % 3) + seat * 0.37f) * MathF.Tau));
            // The cast keeps seat / seats from being cut to 0. Of 100 seats the last lags by
            // 0.495, which t makes up after 0.31 of a pass.
            var wave = Ease.Hop(Ease.Within(t * 1.6f - (float)seat / seats * 0.5f, 0.3f, 0.5f));
            // Seats 0, 3, 6 and so on hop steadily, six times a pass; the wave lifts everybody.
            one.Move(y: high * (seat % 3 == 0 ? up : 0) + 0.3f * wave);
            one.Scale(1 - 0.08f * wave, 1 + 0.12f * wave);
            one.Turn(z: 5 * MathF.Sin((t * 2 + seat * 0.21f) * MathF.Tau));
        }
    }

    private static string NameOf(int seat) => $"Seat_{seat + 1:00}";

    private static Mesh Sculpt(int look, float lean)
    {
        var clay = new Clay(Detail, BoneNames.Usual);
        clay.At(Vector3.Zero, V(-lean, 180, 0), () => Dress(clay, look));
        return clay.Finish("").Mesh;
    }

    private static void Dress(Clay clay, int look)
    {
        var (fur, scarf) = (_furs[look % _furs.Length], _scarves[look % _scarves.Length]);
        clay.Ball(fur, V(0, 0.24f, 0), V(0.24f, 0.26f, 0.22f));
        clay.Band(scarf, 0.45f, 0.24f, 0.1f);
        clay.Ball(fur, V(0, 0.7f, 0), V(0.3f, 0.27f, 0.27f));
        Both(side =>
        {
            clay.Ball(Night | Bare, V(side * 0.11f, 0.72f, 0.25f), V(0.045f, 0.07f, 0.03f));
            if (look % 3 == 0)
                clay.Ball(fur, V(side * 0.12f, 1.08f, -0.02f), V(0.07f, 0.24f, 0.05f));
            else
                clay.Ball(fur, V(side * 0.22f, 0.93f, -0.02f), V(0.1f, 0.1f, 0.05f));
        });
    }
}
