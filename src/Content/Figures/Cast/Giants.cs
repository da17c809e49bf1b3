/*
 * Sculpts a stone golem and a small winged dragon, and lists them with gait, strike and weapon.
 * Each method calls Stand first, then chooses a bone and adds the shapes that are to move with it;
 * Pair does this for legs, arms and wings, with a side that mirrors X. Both faces are put together
 * from single balls here. Hewn is passed to Ball for the golem's stone, while its moss, cloth and
 * eyes stay round.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>The big ones, and those of legends.</summary>
internal static class Giants
{
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(MossGolem, Gait.Heavy, Strike.Slam) { Weapon = "heavyhammer" },
        new(BabyDragon, Gait.Flyer, Strike.Blow) { Weapon = "fireball" },
    ];

    private static void MossGolem(Clay clay)
    {
        const uint Stone = 0x7C89B0, Dark = 0x626D92, Light = 0xB4C0DA, Moss = 0x7CC84A;
        clay.Stand(0.98f, 0.95f, 0.4f, 0.5f);
        // Hewn is passed as a method and called by Ball for the points of the shape, so one rule
        // roughens stones of any size.
        clay.Pair(Bone.LegR, side => clay.Ball(Dark, V(side * 0.25f, 0.2f, 0.03f), V(0.21f, 0.22f, 0.26f), Hewn));
        clay.Bone = Bone.Body;
        clay.Ball(Stone, V(0, 0.72f, 0), V(0.52f, 0.46f, 0.42f), Hewn);
        clay.Band(Team, 0.5f, 0.5f, 0.16f);
        clay.Slab(Team, V(0, 0.32f, 0.42f), 0.08f, P(0.17f, 0.18f), P(-0.17f, 0.18f), P(-0.13f, -0.14f), P(0, -0.22f), P(0.13f, -0.14f));
        clay.Ball(Moss, V(0, 0.98f, -0.24f), V(0.36f, 0.16f, 0.2f));
        clay.Bone = Bone.Head;
        clay.Ball(Light, V(0, 1.2f, 0.2f), V(0.38f, 0.29f, 0.32f), Hewn);
        Both(side =>
        {
            clay.Ball(Night | Bare, V(side * 0.15f, 1.19f, 0.49f), V(0.075f, 0.11f, 0.05f));
            clay.Ball(Blush, V(side * 0.27f, 1.09f, 0.43f), V(0.07f, 0.045f, 0.05f));
        });
        clay.Ball(Moss, V(0, 1.4f, 0.12f), V(0.37f, 0.15f, 0.33f));
        clay.Tube(0x4E9A34, (V(0.06f, 1.44f, 0.08f), 0.03f), (V(0.1f, 1.62f, 0.08f), 0.03f));
        // The petals are set around the local origin, so At first moves it to the top of the
        // stalk, which ends at (0.1, 1.62).
        clay.At(V(0.1f, 1.68f, 0.08f), Vector3.Zero, () => clay.Around(5, 0.1f, 0, _ =>
            clay.Ball(0xFF8FC7, Vector3.Zero, V(0.075f, 0.045f, 0.075f))));
        clay.Ball(0xFFE15A | Bare, V(0.1f, 1.71f, 0.08f), V(0.06f, 0.05f, 0.06f));
        clay.Pair(Bone.ArmR, side =>
        {
            // The pad is wider than the stone below, 0.3 against 0.25, and reaches higher, so it
            // lies over the shoulder. Pad, shoulder and fist share the arm bone and swing as one
            // piece.
            clay.Ball(Team, V(side * 0.56f, 1.05f, 0), V(0.3f, 0.19f, 0.3f));
            clay.Ball(Stone, V(side * 0.58f, 0.94f, 0), V(0.25f, 0.22f, 0.25f), Hewn);
            clay.Ball(Dark, V(side * 0.7f, 0.5f, 0.12f), V(0.24f, 0.3f, 0.25f), Hewn);
        });
    }

    private static void BabyDragon(Clay clay)
    {
        clay.Stand(0.78f, 0.6f, 0.4f, 0.24f);
        clay.Pair(Bone.LegR, side => clay.Ball(Team, V(side * 0.17f, 0.16f, 0.08f), V(0.12f, 0.12f, 0.17f)));
        clay.Bone = Bone.Body;
        clay.Ball(Team, V(0, 0.48f, 0), V(0.34f, 0.38f, 0.32f));
        clay.Ball(0xFFF0C4 | Bare, V(0, 0.44f, 0.1f), V(0.25f, 0.31f, 0.25f));
        clay.Bone = Bone.Tail;
        // Begins at depth -0.2, inside the body, so the root stays hidden when the tail swings,
        // and thins from 0.2 to 0.07.
        clay.Tube(Team, (V(0, 0.36f, -0.2f), 0.2f), (V(0, 0.26f, -0.5f), 0.14f), (V(0.08f, 0.3f, -0.78f), 0.07f));
        clay.Ball(Gold, V(0.1f, 0.36f, -0.9f), V(0.11f, 0.11f, 0.14f));
        clay.Bone = Bone.Head;
        clay.Ball(Team, V(0, 1.08f, 0.04f), V(0.42f, 0.37f, 0.38f));
        clay.Ball(0xFFF0C4, V(0, 0.98f, 0.34f), V(0.24f, 0.15f, 0.18f));
        Both(side =>
        {
            clay.Ball(Night | Bare | Shiny, V(side * 0.2f, 1.15f, 0.37f), V(0.085f, 0.125f, 0.06f));
            clay.At(V(side * 0.2f, 1.36f, -0.08f), V(-29, 0, -side * 17), () =>
                clay.Turned(Gold, Vector3.Zero, (0.32f, 0.02f), (0.14f, 0.075f), (-0.04f, 0.1f)));
            // Leaves only this call for one side, not the whole method, so spines, wings and arms
            // are still made for coarse clay. Only the tiny glints and nostrils are saved.
            if (!clay.IsFine)
                return;
            clay.Ball(White | Bare | Glow, V(side * 0.2f + 0.03f, 1.2f, 0.42f), 0.032f);
            clay.Ball(0x9A6233 | Bare, V(side * 0.08f, 1.02f, 0.5f), 0.022f);
        });
        // Each spine lies 0.1 lower and 0.16 further back than the one before, so the row follows
        // the back of the head: heights 1.44, 1.34 and 1.24.
        for (var i = 0; i < 3; i++)
            clay.Ball(Gold, V(0, 1.44f - i * 0.1f, -0.02f - i * 0.16f), V(0.05f, 0.12f, 0.09f));
        // Side goes into each X of the outline as well as into the place, so the wings mirror each
        // other. The outline starts and ends at X = 0, the root, which lies near the back.
        clay.Pair(Bone.WingR, side => clay.At(V(side * 0.14f, 0.74f, -0.26f), V(-14, 0, 0), () => clay.Slab(
            Gold, Vector3.Zero, 0.08f,
            P(0, -0.1f), P(side * 0.22f, -0.22f), P(side * 0.36f, -0.02f), P(side * 0.6f, -0.14f), P(side * 0.66f, 0.12f),
            P(side * 0.95f, 0.12f), P(side * 0.72f, 0.62f), P(side * 0.3f, 0.5f), P(0, 0.16f))));
        clay.Pair(Bone.ArmR, side => clay.Tube(Team, (V(side * 0.26f, 0.62f, 0.1f), 0.07f), (V(side * 0.36f, 0.5f, 0.26f), 0.07f)));
    }

    /// <summary>Bends a ball into a rough block.</summary>
    private static Vector3 Hewn(Vector3 point)
    {
        // Measures how closely the point lies to an axis. For a point on the unit ball, the
        // largest part is 1 on an axis and about 0.58 on a diagonal.
        var size = Vector3.Abs(point);
        // Keeps the direction and sets a new length: 1.05 on an axis, about 0.94 on a diagonal. A
        // point at the centre has no direction and would become NaN, so this is for points on a
        // surface.
        return Vector3.Normalize(point) * (0.8f + 0.25f * MathF.Max(size.X, MathF.Max(size.Y, size.Z)));
    }
}
