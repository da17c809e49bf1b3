using System.Numerics;
using Qel.Engine;
using static Qel.Content.Effects.Bits;

namespace Qel.Content.Effects;

/// <summary>
/// A tower comes down: stones fly and bounce, the roof tumbles off, and dust rolls over the ground. A
/// heap stays for a moment.
/// </summary>
internal static class TowerFall
{
    /// <summary>As long as the battle keeps it.</summary>
    private const float Seconds = 3;

    private const int Blocks = 11;
    private const float Gravity = 15;

    /// <summary>Each piece is turned by this around the tower against the one before, so that they spread evenly.</summary>
    private const float GoldenAngle = 2.4f;

    public static IEnumerable<Component> Build()
    {
        var heap = Piece("Heap", Vector3.Zero);
        var roof = Piece("Roof", new(0, 2.6f, 0));
        var blocks = Enumerable.Range(0, Blocks).Select(i => Piece(i % 4 == 3 ? "Beam" : "Block", new(0, 0.5f + 0.15f * i, 0))).ToArray();
        var pieces = new ClipPlayer { Clips = [new((pose, progress) => Fall(pose, progress * Seconds), Seconds)] };
        foreach (var piece in blocks.Append(heap).Append(roof))
            piece.SceneObject.SetParent(pieces.SceneObject);
        return
        [
            pieces,
            Flash(4.6f, 1.4f),
            Dust(22, 2, 0.05f),
            Smoke(16, 1.9f, 0xFFEFD6),
            Dust(16, 1.5f, 0.55f), // the roof and the last stones land
            Spray(Flavour.Of("FORTBRICKS"), 14, 8, 0.5f, 1.4f),
            Ripple(0xFFF3C4, 6.4f, 2),
        ];

        void Fall(Pose pose, float time)
        {
            pose[heap].Scale(Ease.Spring(Ease.Within(time, 0.12f, 0.4f)) * Rest(time));
            Throw(pose[roof], time, new(1.5f, 5.5f, -2.1f), new(-100, 40, -96), 2.2f);
            for (var i = 0; i < Blocks; i++)
                Throw(pose[blocks[i]], time, WayOf(i), new(310 - 50 * i, 90, 170 + 40 * i), 0.3f + 0.15f * i);
        }
    }

    private static MeshRenderer Piece(string name, Vector3 place) => new()
    {
        Name = name,
        Mesh = Assets.Get<Model>($"{ModelSource.Files}Ruin_{name}").Mesh,
        Material = new Material("Toon"),
        Transform = { LocalPosition = place },
    };

    private static Vector3 WayOf(int i)
    {
        var (sin, cos) = MathF.SinCos(i * GoldenAngle);
        return new((1.7f + 0.5f * (i % 3)) * cos, 4 + 1.1f * (i * 3 % 4), (1.5f + 0.4f * (i % 3)) * sin);
    }

    /// <summary>Up, down to the ground and on in lower and lower bounces. It comes to lie where its way ends.</summary>
    private static void Throw(Pose piece, float time, Vector3 way, Vector3 turn, float height)
    {
        var (speed, start) = (way.Y, height);
        var y = 0f;
        for (var rest = time; speed > 0.8f; speed *= 0.42f)
        {
            var air = (speed + MathF.Sqrt(speed * speed + 2 * Gravity * start)) / Gravity;
            if (rest < air)
            {
                y = start + speed * rest - Gravity / 2 * rest * rest;
                break;
            }

            (rest, start) = (rest - air, 0);
        }

        var gone = Ease.Out(Ease.Within(time, 0, 1.3f));
        piece.Move(way.X * gone, y - height, way.Z * gone);
        piece.Turn(turn.X * gone, turn.Y * gone, turn.Z * gone);
        piece.Scale(Rest(time));
    }

    /// <summary>Nothing vanishes at once.</summary>
    private static float Rest(float time) => 1 - Ease.In(Ease.Within(time, Seconds - 0.5f, Seconds - 0.05f));
}
