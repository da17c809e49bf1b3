/*
 * Builds thirteen towers out of simple solids, each as two figures: a lower part and the upper
 * part that goes with it. All hands out the shaping methods; a method returns nothing and leaves
 * its result in the Clay it is given. Both halves measure from their own origin with the front
 * towards +Z, and many lower parts are sized to end at or close to Top. Clay.At opens a local
 * frame for the shapes inside it, and the extension methods at the end (hill, bricks, battlements,
 * door, roof) add parts that several towers share.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>
/// The towers that a player defends. The lower part stands still; the upper part sits on it, turns to the target and
/// wears the team's roof.
/// </summary>
internal static class Towers
{
    /// <summary>Height of the lower part.</summary>
    public const float Top = 1.82f;

    /// <summary>
    /// Plain colours carry no surface flag. Elsewhere Shiny, Glow or Bare is joined to a colour
    /// with |, so colour and flags travel in one uint.
    /// </summary>
    private const uint Stone = 0xF3E4CE;
    private const uint StoneDark = 0xDBC3A8;

    /// <summary>
    /// Built once, when the class is initialised, with each lower part directly before its upper
    /// part. The array is typed because Select needs a source with a known element type, and
    /// new(...) takes its type from it as well. Kind and Weapon are set in the Select, so a tower
    /// added to the array gets both without repeating them.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        .. new Figure[]
        {
            new(ToyTower, Gait.Still, Strike.Fire), new(ToyTowerTop, Gait.Still, Strike.Fire),
            new(SturdyTower, Gait.Still, Strike.Fire), new(SturdyTowerTop, Gait.Still, Strike.Fire),
            new(DewdropTower, Gait.Still, Strike.Fire), new(DewdropTowerTop, Gait.Still, Strike.Fire),
            new(SproutTower, Gait.Still, Strike.Fire), new(SproutTowerTop, Gait.Still, Strike.Fire),
            new(FireworkTower, Gait.Still, Strike.Fire), new(FireworkTowerTop, Gait.Still, Strike.Fire),
            new(LookoutTower, Gait.Still, Strike.Fire), new(LookoutTowerTop, Gait.Still, Strike.Fire),
            new(FrostTower, Gait.Still, Strike.Fire), new(FrostTowerTop, Gait.Still, Strike.Fire),
            new(HoneyTower, Gait.Still, Strike.Fire), new(HoneyTowerTop, Gait.Still, Strike.Fire),
            new(ClockworkTower, Gait.Still, Strike.Fire), new(ClockworkTowerTop, Gait.Still, Strike.Fire),
            new(PumpkinTower, Gait.Still, Strike.Fire), new(PumpkinTowerTop, Gait.Still, Strike.Fire),
            new(WindmillTower, Gait.Still, Strike.Fire), new(WindmillTowerTop, Gait.Still, Strike.Fire),
            new(WalnutTower, Gait.Still, Strike.Fire), new(WalnutTowerTop, Gait.Still, Strike.Fire),
            new(AcornMortar, Gait.Still, Strike.Fire), new(AcornMortarTop, Gait.Still, Strike.Fire),
        }.Select(figure => figure with { Kind = "Tower", Weapon = "cork" }),
    ];

    private static void ToyTower(Clay clay)
    {
        clay.Mound(1.25f);
        clay.Turned(Stone, Vector3.Zero, (1.55f, 0.68f), (1.4f, 0.72f), (0.7f, 0.76f), (0.2f, 0.86f), (0, 0.94f));
        clay.Bricks(0.74f, 1.35f, StoneDark);
        clay.Battlements(0.86f, Top - 0.2f, Stone);
        clay.Door(0.84f);
        // Turning the frame 48 degrees about the tower's axis and then going 0.71 outwards keeps
        // each window on the round wall and facing away from it. The angle also leaves the front
        // free for the door.
        Both(side => clay.At(V(0, 0, 0), V(0, side * 48, 0), () => clay.Ball(0xFFE98A | Glow, V(0, 1.05f, 0.71f), V(0.13f, 0.18f, 0.06f))));
    }

    private static void ToyTowerTop(Clay clay)
    {
        clay.Turned(Wood, Vector3.Zero, (0.36f, 0.5f), (0.34f, 0.56f), (0.02f, 0.56f), (0, 0.4f));
        clay.Roof(0.3f, 0.94f, 1.15f);
        clay.At(V(0, 0.16f, 0.52f), V(0, 0, 0), () =>
        {
            clay.Tube(DarkWood, (V(0, -0.05f, 0), 0.07f), (V(0, 0.12f, 0.16f), 0.06f));
            Both(side => clay.Tube(DarkWood, (V(0, 0.12f, 0.16f), 0.055f), (V(side * 0.2f, 0.3f, 0.34f), 0.05f)));
            // The ends meet the fork's tips at x = ±0.2, z = 0.34, while the middle is drawn back
            // to z = 0.1, so the band looks stretched. Move the tips in the line above and these
            // ends must follow.
            clay.Tube(Red | Bare, (V(-0.2f, 0.28f, 0.34f), 0.025f), (V(0, 0.2f, 0.1f), 0.04f), (V(0.2f, 0.28f, 0.34f), 0.025f));
        });
    }

    private static void SturdyTower(Clay clay)
    {
        clay.Mound(1.4f);
        clay.Turned(Stone, Vector3.Zero, (1.5f, 0.8f), (1.4f, 0.88f), (0.2f, 0.96f), (0, 1.04f));
        clay.Bricks(0.88f, 1.3f, StoneDark);
        foreach (var y in new[] { 0.3f, 1.2f })
        {
            clay.Band(0x7C86A4 | Shiny, y, 0.96f, 0.14f);
            clay.Around(10, 0.94f, y, _ => clay.Ball(0xB4C6E0 | Shiny, Vector3.Zero, 0.05f));
        }

        clay.Battlements(1.0f, Top - 0.2f, Stone);
        clay.Door(0.96f);
    }

    private static void SturdyTowerTop(Clay clay)
    {
        clay.Turned(Team, Vector3.Zero, (0.7f, 0.06f), (0.5f, 0.5f), (0.12f, 0.9f), (0, 0.8f));
        clay.Band(0x7C86A4 | Shiny, 0.12f, 0.9f, 0.12f);
        clay.Ball(Gold, V(0, 0.74f, 0), 0.12f);
        // A negative turn about X leans the arm backwards, away from the target; positive ones, as
        // for the barrels of other towers, lean towards +Z. The acorn and its cap share the frame,
        // so they stay in the spoon at another angle.
        clay.At(V(0, 0.36f, 0.5f), V(-26, 0, 0), () =>
        {
            clay.Tube(Wood, (V(0, -0.1f, -0.1f), 0.08f), (V(0, 0.5f, 0.2f), 0.07f));
            clay.Turned(Wood, V(0, 0.5f, 0.2f), (0.14f, 0.2f), (0.12f, 0.25f), (0, 0.16f));
            clay.Ball(0xB57A42, V(0, 0.72f, 0.2f), V(0.17f, 0.2f, 0.17f));
            clay.Turned(DarkWood, V(0, 0.8f, 0.2f), (0.16f, 0.08f), (0, 0.19f));
        });
    }

    private static void DewdropTower(Clay clay)
    {
        const uint Glass = 0xBFEFF8 | Shiny;
        clay.Mound(1.25f);
        clay.Turned(0xE4F4F8, Vector3.Zero, (1.6f, 0.5f), (0.9f, 0.58f), (0.16f, 0.74f), (0, 0.84f));
        // The profile runs from 0.62 above to 0.2 below the drop's own origin. With the ring at
        // height 0.62 the drops therefore span 0.42 to 1.24, and six of them let the two colours
        // alternate all the way round.
        clay.Around(6, 0.62f, 0.62f, i => clay.Turned(
            i % 2 == 0 ? Glass : 0x7CE4F0 | Glow, V(0, 0, 0),
            (0.62f, 0.01f), (0.36f, 0.12f), (0.1f, 0.22f), (-0.1f, 0.2f), (-0.2f, 0.08f)));
        // The column starts at 1.5 and is 0.32 high, which ends it exactly at Top (1.82).
        clay.Turned(0xE4F4F8, V(0, 1.5f, 0), (0.32f, 0.6f), (0.26f, 0.8f), (0.06f, 0.66f), (0, 0.46f));
        clay.Door(0.78f);
    }

    private static void DewdropTowerTop(Clay clay)
    {
        clay.Turned(Team | Shiny, V(0, 0.04f, 0), (1.4f, 0.01f), (1.0f, 0.16f), (0.66f, 0.5f), (0.34f, 0.74f), (0.1f, 0.7f), (0, 0.5f));
        clay.Ball(0xE4F8FF | Bare, V(-0.3f, 0.74f, 0.36f), V(0.1f, 0.2f, 0.08f));
        clay.Tube(Gold, (V(0, 0.34f, 0.56f), 0.13f), (V(0, 0.44f, 0.9f), 0.1f), (V(0, 0.34f, 1.04f), 0.09f));
        clay.Ball(0x7CE4F0 | Glow, V(0, 0.26f, 1.08f), 0.08f);
    }

    private static void SproutTower(Clay clay)
    {
        const uint Pot = 0xD9784C;
        clay.Mound(1.35f);
        clay.Turned(Pot, Vector3.Zero, (1.4f, 0.86f), (1.34f, 0.9f), (0.06f, 0.66f), (0, 0.56f));
        clay.Turned(0xE9905C, V(0, 1.34f, 0), (0.36f, 0.9f), (0.34f, 1.0f), (0.02f, 1.0f), (0, 0.86f));
        // This disc ends at 1.6 + 0.12 = 1.72, just above the pot's rim at 1.34 + 0.36 = 1.70.
        // Lowered by more than 0.02 it would vanish inside the rim.
        clay.Turned(0x6B4428, V(0, 1.6f, 0), (0.12f, 0.8f), (0, 0.88f));
        foreach (var turn in new[] { -62, 0, 62 })
        {
            clay.At(Vector3.Zero, V(0, turn, 0), () =>
            {
                clay.Slab(
                    DarkWood, V(0, 0.38f, 0.76f), 0.14f,
                    P(0.17f, -0.3f), P(0.17f, 0.1f), P(0, 0.24f), P(-0.17f, 0.1f), P(-0.17f, -0.3f));
                clay.Ball(Gold, V(0.09f, 0.34f, 0.85f), 0.03f);
            });
        }

        clay.Band(Cream, 1.06f, 0.87f, 0.1f);
    }

    private static void SproutTowerTop(Clay clay)
    {
        clay.Tube(0x5DB84A, (V(0, -0.06f, 0), 0.22f), (V(0, 0.44f, -0.08f), 0.16f));
        Both(side => clay.At(V(side * 0.1f, 0.1f, 0), V(-10, 0, -side * 70), () =>
            clay.Slab(Leaf, Vector3.Zero, 0.09f, Blade(0.2f, 0.8f))));
        clay.At(V(0, 0.78f, 0), V(-16, 0, 0), () =>
        {
            // Nine petals at 40 degrees close the full circle, so the count and the angle must
            // change together. The 0.14 offset lies inside the turned frame and pushes each petal
            // outwards along its own direction.
            for (var i = 0; i < 9; i++)
                clay.At(Vector3.Zero, V(0, 0, i * 40), () => clay.Slab(Team, V(0, 0.14f, 0), 0.12f, Blade(0.2f, 0.62f)));
            clay.Ball(0xFFC42E, V(0, 0, 0.06f), V(0.4f, 0.4f, 0.17f));
            clay.Face(V(0, 0.06f, 0.22f), 0.14f, smiles: false);
            clay.Ball(DarkWood | Bare, V(0, -0.14f, 0.2f), V(0.09f, 0.09f, 0.04f));
        });
    }

    private static void FireworkTower(Clay clay)
    {
        clay.Mound(1.25f);
        // Drums are spaced 0.32 apart but are 0.33 high and reach 0.01 below their origin, so
        // neighbours overlap and no gap shows. Each is 0.012 narrower than the one below: 0.73 at
        // the bottom, 0.682 for the fifth, whose top is at 4 * 0.32 + 0.33 = 1.61.
        for (var i = 0; i < 5; i++)
        {
            clay.Turned(
                i % 2 == 0 ? 0xFFF1DAu : 0xF0445Au, V(0, i * 0.32f, 0),
                (0.33f, 0.6f), (0.32f, 0.72f - i * 0.012f), (0, 0.73f - i * 0.012f), (-0.01f, 0.6f));
        }

        clay.Battlements(0.84f, Top - 0.16f, 0xFFC42E);
        clay.Door(0.8f);
        clay.Around(5, 0.86f, 1.66f, i => clay.Rocket(i % 2 == 0 ? 0x5CC3FFu : 0x9B6BF0u), 36);
    }

    private static void FireworkTowerTop(Clay clay)
    {
        clay.Turned(Team, Vector3.Zero, (0.6f, 0.2f), (0.5f, 0.46f), (0.08f, 0.74f), (0, 0.6f));
        clay.Band(Gold, 0.08f, 0.75f, 0.1f);
        // Everything inside is measured along the barrel, which leans 48 degrees forward. The
        // nested frame puts the rocket 0.96 up that axis, so it keeps pointing out of the mouth
        // when the angle changes.
        clay.At(V(0, 0.5f, 0.1f), V(48, 0, 0), () =>
        {
            clay.Turned(0x5A5678 | Shiny, Vector3.Zero, (0.86f, 0.2f), (0.88f, 0.27f), (0.74f, 0.28f), (0, 0.22f));
            clay.Band(Team, 0.42f, 0.27f, 0.14f);
            clay.At(V(0, 0.96f, 0), Vector3.Zero, () => clay.Rocket(0xFF5A64));
        });
    }

    /// <summary>
    /// Draws a rocket standing at the current origin; callers place and turn it through At or
    /// Around. The nose starts at 0.28, inside the 0.3 high body, so the two join without a gap.
    /// </summary>
    private static void Rocket(this Clay clay, uint color)
    {
        clay.Turned(color, Vector3.Zero, (0.3f, 0.1f), (0, 0.1f), (-0.02f, 0.06f));
        clay.Turned(0xFFD454, V(0, 0.28f, 0), (0.22f, 0.01f), (0, 0.14f));
    }

    private static void LookoutTower(Clay clay)
    {
        clay.Mound(1.15f);
        Both(side => Both(end => clay.Tube(Wood, (V(side * 0.6f, 0, end * 0.6f), 0.1f), (V(side * 0.36f, 1.6f, end * 0.36f), 0.09f))));
        foreach (var y in new[] { 0.5f, 1.1f })
        {
            // The legs move inwards from 0.6 to 0.36 over a height of 1.6, which is 0.15 per unit.
            // The same slope gives the braces their reach: 0.525 at y = 0.5 and 0.435 at y = 1.1,
            // right on the legs' centre lines.
            var reach = 0.6f - y * 0.15f;
            Both(side => clay.Tube(DarkWood, (V(-reach, y, side * reach), 0.05f), (V(reach, y + 0.1f, side * reach), 0.05f)));
            Both(side => clay.Tube(DarkWood, (V(side * reach, y + 0.1f, -reach), 0.05f), (V(side * reach, y, reach), 0.05f)));
        }

        // The platform ends at 1.52 + 0.3 = 1.82, which is Top. The railing posts rise past it to
        // 2.04 at radius 0.74, while the posts of the upper part reach only about 0.53 from the
        // axis, so they can turn inside the railing.
        clay.Turned(0xE9C48E, V(0, 1.52f, 0), (0.3f, 0.7f), (0.28f, 0.8f), (0.14f, 0.8f), (0, 0.6f));
        clay.Around(10, 0.74f, 1.9f, _ => clay.Tube(Wood, (V(0, -0.1f, 0), 0.04f), (V(0, 0.14f, 0), 0.04f)));
        for (var i = 0; i < 4; i++)
        {
            clay.Tube(
                0xC98A4E, (V(-0.17f, 0.3f + i * 0.3f, 0.6f - i * 0.05f), 0.035f),
                (V(0.17f, 0.3f + i * 0.3f, 0.6f - i * 0.05f), 0.035f));
        }
    }

    private static void LookoutTowerTop(Clay clay)
    {
        Both(side => Both(end => clay.Tube(Wood, (V(side * 0.4f, 0, end * 0.34f), 0.05f), (V(side * 0.4f, 0.62f, end * 0.34f), 0.05f))));
        clay.Roof(0.58f, 0.86f, 0.72f);
        clay.At(V(0.16f, 0.34f, 0.1f), V(84, 0, 0), () =>
        {
            clay.Tube(Gold, (V(0, -0.2f, 0), 0.08f), (V(0, 0.3f, 0), 0.1f));
            clay.Tube(Gold, (V(0, 0.28f, 0), 0.13f), (V(0, 0.62f, 0), 0.15f));
        });
        clay.At(V(-0.22f, 0.3f, 0.5f), V(0, 0, 90), () => clay.Bow(0.5f));
    }

    private static void FrostTower(Clay clay)
    {
        const uint Ice = 0xC4EBFF | Shiny, Deep = 0x9AD4F6 | Shiny;
        clay.Ball(0xF4FBFF, V(0, -0.04f, 0), V(1.3f, 0.2f, 1.3f));
        // Six blocks stand 60 degrees apart, and each row starts 30 degrees further on, so joints
        // fall over the middle of the blocks below, as in a brick wall. Adding row to i also swaps
        // the two colours from row to row. The rows lie at 0.24, 0.66, 1.08 and 1.5.
        for (var row = 0; row < 4; row++)
        {
            clay.Around(
                6, 0.5f, 0.24f + row * 0.42f,
                i => clay.Slab((i + row) % 2 == 0 ? Ice : Deep, Vector3.Zero, 0.46f, Board(0.3f, 0.22f)),
                row * 30);
        }

        // The half turn about X makes upright cones hang down. Their lengths repeat as 0.3, 0.4
        // and 0.5, since i % 3 is taken before the multiplication, so the longest tips reach down
        // to 1.16.
        clay.Around(9, 0.72f, 1.66f, i => clay.At(Vector3.Zero, V(180, 0, 0), () =>
            clay.Turned(White | Shiny, Vector3.Zero, (0.3f + i % 3 * 0.1f, 0.01f), (0, 0.1f))));
        clay.Turned(0xF4FBFF, V(0, 1.6f, 0), (0.24f, 0.7f), (0.18f, 0.86f), (0, 0.8f));
        clay.Slab(
            0x5C8AC0 | Bare, V(0, 0.36f, 0.76f), 0.12f,
            P(0.2f, -0.34f), P(0.2f, 0.1f), P(0, 0.26f), P(-0.2f, 0.1f), P(-0.2f, -0.34f));
    }

    private static void FrostTowerTop(Clay clay)
    {
        clay.Turned(Team, Vector3.Zero, (1.1f, 0.02f), (0.8f, 0.2f), (0.4f, 0.6f), (0.06f, 0.86f), (0, 0.74f));
        clay.Ball(White, V(0, 1.04f, 0), V(0.2f, 0.14f, 0.2f));
        clay.Turned(White, V(0, 0.06f, 0), (0.08f, 0.8f), (0, 0.92f), (-0.06f, 0.84f));
        clay.Tube(Wood, (V(0, 0.2f, 0.6f), 0.06f), (V(0, 0.56f, 0.96f), 0.06f));
        clay.Turned(Wood, V(0, 0.52f, 0.98f), (0.12f, 0.18f), (0.1f, 0.22f), (0, 0.14f));
        clay.Ball(White, V(0, 0.74f, 0.98f), 0.2f);
    }

    private static void HoneyTower(Clay clay)
    {
        clay.Mound(1.25f);
        // Each pass makes a jar and its lid. The lid ends at y + 0.74 + 0.18 = y + 0.92, which is
        // just where the second jar starts; a change to either height has to move the other. The
        // second lid ends at 1.84, slightly over Top.
        foreach (var (y, radius, color) in new[] { (0f, 0.84f, 0xFFB52Eu), (0.92f, 0.68f, 0xFFC94Au) })
        {
            clay.Turned(color | Shiny, V(0, y, 0), (0.8f, radius * 0.74f), (0.7f, radius), (0.14f, radius), (0, radius * 0.8f));
            clay.Turned(
                Cream, V(0, y + 0.74f, 0),
                (0.18f, radius * 0.7f), (0.16f, radius * 0.9f), (0.02f, radius * 0.9f), (0, radius * 0.7f));
        }

        clay.Slab(White | Bare, V(0, 0.46f, 0.83f), 0.1f, Board(0.34f, 0.24f));
        clay.At(V(0, 0.46f, 0.89f), Vector3.Zero, () => clay.Slab(0xFFA826 | Bare, Vector3.Zero, 0.05f, Star(0.19f, 0.15f, 6)));
        clay.Ball(Night, V(0, 1.26f, 0.66f), V(0.16f, 0.16f, 0.06f));
        clay.Tube(0xFFA826 | Shiny, (V(0.4f, 0.84f, 0.66f), 0.09f), (V(0.44f, 0.5f, 0.76f), 0.07f));
    }

    private static void HoneyTowerTop(Clay clay)
    {
        clay.Ball(Team, V(0, 0.12f, 0), V(0.82f, 0.36f, 0.82f));
        clay.Around(12, 0.76f, 0.06f, _ => clay.Ball(White, Vector3.Zero, V(0.17f, 0.1f, 0.08f)));
        clay.Tube(Red, (V(-0.5f, 0.42f, 0), 0.05f), (V(0, 0.52f, 0), 0.05f), (V(0.5f, 0.42f, 0), 0.05f));
        clay.At(V(0, 0.4f, 0.1f), V(58, 0, 0), () =>
        {
            clay.Staff(0.8f, 0.2f, 0xD9A566, 0.06f);
            // The distance from 1.5, the middle of the indices 0 to 3, makes the stripes bulge:
            // the radii are 0.155, 0.185, 0.185 and 0.155.
            for (var i = 0; i < 4; i++)
                clay.Band(i % 2 == 0 ? 0xC98A4Eu : 0xE0A868u, 0.76f + i * 0.1f, 0.2f - MathF.Abs(i - 1.5f) * 0.03f, 0.08f);
            clay.Ball(0xFFB52E | Shiny, V(0, 1.16f, 0), V(0.12f, 0.16f, 0.12f));
        });
    }

    private static void ClockworkTower(Clay clay)
    {
        const uint Tin = 0xB4C6E0 | Shiny;
        clay.Mound(1.25f);
        clay.Slab(Tin, V(0, 0.8f, 0), 1.3f, P(0.72f, -0.8f), P(0.6f, 0.78f), P(-0.6f, 0.78f), P(-0.72f, -0.8f));
        clay.Slab(0x7F8DB0, V(0, 1.66f, 0), 1.5f, Board(0.74f, 0.12f));
        clay.At(V(0, 1.08f, 0.6f), V(82, 0, 0), () => clay.Turned(Cream, Vector3.Zero, (0.1f, 0.38f), (0.08f, 0.46f), (0, 0.5f)));
        // The dial's front lies near z = 0.70. At z = 0.74 with radius 0.03 the hands stay just in
        // front of it; any deeper and they would sink in. The bend at y = 1.08 is the dial's
        // centre.
        clay.Tube(Night | Bare, (V(0, 1.36f, 0.74f), 0.03f), (V(0, 1.08f, 0.74f), 0.03f), (V(0.18f, 1.0f, 0.74f), 0.03f));
        clay.Ball(Night, V(0.3f, 0.16f, 0.7f), V(0.17f, 0.18f, 0.05f));
        // The quarter turn makes each gear face sideways. At this height the sloping wall is about
        // 0.67 from the middle, so a gear centred at 0.68 is half sunk in it.
        Both(side => clay.At(V(side * 0.68f, 0.7f, 0), V(0, side * 90, 0), () =>
            clay.Slab(Gold, Vector3.Zero, 0.16f, Star(0.4f, 0.28f, 8))));
    }

    private static void ClockworkTowerTop(Clay clay)
    {
        clay.Turned(Team | Shiny, V(0, 0, 0), (0.9f, 0.04f), (0.6f, 0.36f), (0.1f, 0.78f), (0, 0.7f));
        clay.Band(Gold, 0.08f, 0.8f, 0.1f);
        clay.Tube(Gold, (V(0, 0.86f, 0), 0.05f), (V(0, 1.14f, 0), 0.05f));
        Both(side => clay.Ball(Gold, V(side * 0.17f, 1.22f, 0), V(0.18f, 0.14f, 0.06f)));
        clay.At(V(0, 0.3f, 0.56f), V(84, 0, 0), () =>
        {
            for (var i = 0; i < 4; i++)
                clay.Band(i % 2 == 0 ? 0x7F8DB0u : 0xDCEEFFu, i * 0.12f, 0.16f, 0.09f);
            clay.Turned(Red, V(0, 0.42f, 0), (0.16f, 0.16f), (0.1f, 0.22f), (0, 0.2f));
        });
    }

    private static void PumpkinTower(Clay clay)
    {
        clay.Mound(1.3f);
        // The frame only moves, it does not scale, so size is multiplied into the positions and
        // the balls by hand. An eye goes from x = 0.3 on the lower pumpkin to 0.234 on the upper
        // one. The outlines of eyes and mouth are not multiplied, so both faces have features of
        // equal size.
        foreach (var (y, size) in new[] { (0.44f, 1f), (1.2f, 0.78f) })
        {
            clay.At(V(0, y, 0), Vector3.Zero, () =>
            {
                clay.Around(8, 0.42f * size, 0, i =>
                    clay.Ball(i % 2 == 0 ? 0xFF8A24u : 0xFFA23Au, Vector3.Zero, V(0.38f, 0.46f, 0.46f) * size));
                Both(side => clay.At(V(side * 0.3f, 0.1f, 0.84f) * size, V(-6, side * 20, 0), () => clay.Slab(
                    0xFFF08A | Bare | Glow, Vector3.Zero, 0.08f,
                    P(0.13f, -0.1f), P(0, 0.15f), P(-0.13f, -0.1f))));
                clay.At(V(0, -0.14f, 0.88f) * size, V(8, 0, 0), () => clay.Slab(
                    0xFFF08A | Bare | Glow, Vector3.Zero, 0.08f,
                    P(0.3f, 0.08f), P(0.1f, 0), P(0, 0.06f), P(-0.1f, 0),
                    P(-0.3f, 0.08f), P(-0.14f, -0.12f), P(0.14f, -0.12f)));
            });
        }
    }

    private static void PumpkinTowerTop(Clay clay)
    {
        clay.At(V(0, 0.06f, 0), Vector3.Zero, () => clay.Around(7, 0.24f, 0, i =>
            clay.Ball(i % 2 == 0 ? 0xFF8A24u : 0xFFA23Au, Vector3.Zero, V(0.26f, 0.3f, 0.3f))));
        clay.Turned(Team, V(0, 0.3f, 0), (0.06f, 0.4f), (0.03f, 0.8f), (-0.03f, 0.8f), (-0.05f, 0.4f));
        clay.At(V(0, 0.3f, -0.04f), V(24, 0, 0), () =>
        {
            clay.Turned(Team, Vector3.Zero, (0.76f, 0.34f), (0.78f, 0.48f), (0.04f, 0.42f), (0, 0.3f));
            // A flat dark disc just below the rim at 0.78 makes the solid shape look hollow.
            clay.Ball(Night | Bare, V(0, 0.76f, 0), V(0.38f, 0.05f, 0.38f));
            clay.Band(Gold, 0.16f, 0.46f, 0.14f);
        });
    }

    private static void WindmillTower(Clay clay)
    {
        clay.Mound(1.25f);
        clay.Turned(0xFFF6E6, Vector3.Zero, (1.7f, 0.5f), (1.6f, 0.56f), (0.1f, 0.84f), (0, 0.9f));
        clay.Door(0.82f);
        // The wall narrows by about 0.067 over each 0.36 of height, and the bands by 0.065. That
        // keeps all three, at 0.62, 0.98 and 1.34, roughly 0.03 outside the wall.
        for (var i = 0; i < 3; i++)
            clay.Band(i % 2 == 0 ? 0xFF9FB8u : 0x8FD6E8u, 0.62f + i * 0.36f, 0.77f - i * 0.065f, 0.1f);
        clay.Turned(Wood, V(0, 1.6f, 0), (0.22f, 0.56f), (0.18f, 0.66f), (0, 0.6f));
    }

    private static void WindmillTowerTop(Clay clay)
    {
        clay.Turned(Team, Vector3.Zero, (0.8f, 0.06f), (0.5f, 0.4f), (0.1f, 0.68f), (0, 0.6f));
        clay.Ball(Gold, V(0, 0.82f, 0), 0.1f);
        clay.Tube(Wood, (V(0, 0.34f, 0.3f), 0.07f), (V(0, 0.34f, 0.8f), 0.06f));
        // The joint lies exactly where the sails meet, so they spin in place; with different
        // points they would swing around off centre. Selecting the bone affects the shapes that
        // come after it, which is why the roof and axle come first and the sails and hub last.
        clay.Skeleton[Bone.Extra] = V(0, 0.34f, 0.78f);
        clay.Bone = Bone.Extra;
        for (var i = 0; i < 4; i++)
        {
            // The lambda reads the loop's own i, which the passes share, so the colours alternate
            // only as long as At runs it before the loop goes on.
            clay.At(V(0, 0.34f, 0.78f), V(0, 0, i * 90 + 20), () => clay.Slab(
                i % 2 == 0 ? Team : White, Vector3.Zero, 0.08f,
                P(0, 0), P(0.12f, 0.86f), P(0.6f, 0.74f), P(0.34f, 0.3f)));
        }

        clay.Ball(Red, V(0, 0.34f, 0.86f), 0.12f);
    }

    private static void WalnutTower(Clay clay)
    {
        const uint Nut = 0xC9965C;
        clay.Mound(1.35f);
        // The function scales each point by 0.965 to 1.035, which gives shallow wrinkles and
        // leaves the shell close enough to its size for the door and the ribs to fit. As the sine
        // is odd in X, a bulge on one side faces a dent on the other.
        clay.Ball(Nut, V(0, 0.8f, -0.04f), V(0.94f, 1.0f, 0.86f), p => p * (1 + 0.035f * MathF.Sin(p.X * 9) * MathF.Cos(p.Y * 7)));
        clay.Tube(0xA8743C, (V(0, 1.7f, 0.3f), 0.05f), (V(0.5f, 1.3f, 0.58f), 0.05f), (V(0.78f, 0.6f, 0.5f), 0.05f));
        clay.Tube(0xA8743C, (V(0, 1.7f, 0.3f), 0.05f), (V(-0.5f, 1.3f, 0.58f), 0.05f), (V(-0.78f, 0.6f, 0.5f), 0.05f));
        clay.Slab(DarkWood, V(0, 0.5f, 0.78f), 0.14f, P(0.26f, -0.48f), P(0.26f, 0.16f), P(0, 0.4f), P(-0.26f, 0.16f), P(-0.26f, -0.48f));
        clay.At(V(0, 0.08f, 1.08f), V(84, 0, 0), () => clay.Slab(Wood, Vector3.Zero, 0.08f, Board(0.24f, 0.34f)));
        Both(side => clay.Tube(Steel, (V(side * 0.24f, 0.76f, 0.82f), 0.02f), (V(side * 0.22f, 0.12f, 1.36f), 0.02f)));
    }

    private static void WalnutTowerTop(Clay clay)
    {
        clay.Turned(0xF3E4CE, Vector3.Zero, (0.42f, 0.44f), (0.4f, 0.5f), (0, 0.5f));
        clay.Roof(0.38f, 0.78f, 0.8f);
        clay.Ball(Night, V(0, 0.2f, 0.48f), V(0.15f, 0.13f, 0.05f));
        clay.At(V(0, 0.2f, 0.4f), V(86, 0, 0), () =>
        {
            clay.Tube(Wood, (Vector3.Zero, 0.09f), (V(0, 0.3f, 0), 0.08f));
            clay.Tube(Steel, (V(0, 0.26f, 0), 0.06f), (V(0, 0.74f, 0), 0.06f));
            clay.Ball(Steel, V(0, 0.76f, 0), V(0.1f, 0.06f, 0.1f));
        });
    }

    /// <summary>
    /// This base ends at 0.5, far lower than the others, so Top does not describe it.
    /// </summary>
    private static void AcornMortar(Clay clay)
    {
        clay.Mound(0.9f);
        clay.Turned(Wood, Vector3.Zero, (0.5f, 0.5f), (0.48f, 0.58f), (0.1f, 0.62f), (0, 0.7f));
        clay.Band(Team, 0.36f, 0.62f, 0.16f);
        clay.Around(6, 0.6f, 0.12f, _ => clay.Ball(Gold, Vector3.Zero, V(0.06f, 0.06f, 0.04f)));
    }

    /// <summary>
    /// The whole barrel sits in one frame leaning 42 degrees forward. The dark disc at 0.88 lies
    /// just under the rim at 0.92 and passes for the bore.
    /// </summary>
    private static void AcornMortarTop(Clay clay) => clay.At(V(0, 0.1f, -0.05f), V(42, 0, 0), () =>
    {
        clay.Turned(0x9A6233, Vector3.Zero, (0.9f, 0.3f), (0.92f, 0.4f), (0.76f, 0.42f), (0.7f, 0.34f), (0.2f, 0.42f), (0, 0.3f));
        clay.Ball(Night | Bare, V(0, 0.88f, 0), V(0.28f, 0.06f, 0.28f));
        clay.Band(Team, 0.42f, 0.41f, 0.16f);
        Both(side => clay.Ball(Gold, V(side * 0.42f, 0.2f, 0), 0.12f));
    });

    /// <summary>The little hill on which everything stands.</summary>
    private static void Mound(this Clay clay, float radius)
    {
        // The ball is centred at -0.04 and reaches up 0.16, so the hill's crown is at 0.12 and
        // covers the foot of a wall that starts at zero. The five tufts scale their distance with
        // radius but not their own size, which runs 0.17, 0.21, 0.25, 0.17, 0.21.
        clay.Ball(0x86CF55, V(0, -0.04f, 0), V(radius, 0.16f, radius));
        clay.Around(
            5, radius * 0.84f, 0.08f,
            i => clay.Ball(i % 2 == 0 ? 0x5DB84Au : 0x73C957u, Vector3.Zero, 0.17f + 0.04f * (i % 3)), 37);
    }

    /// <summary>A few darker stones say "wall"; all of them would only be noise at this size.</summary>
    private static void Bricks(this Clay clay, float radius, float height, uint color)
    {
        float[] places = [6, 36, 74, 128, 171, 200, 245, 290, 318, 342];
        for (var i = 0; i < places.Length; i++)
        {
            // Taking only the fraction of i * 0.37 scatters the heights without a random source,
            // so each build gives the same wall. For height 1.35 the first four are 0.27, 0.62,
            // 0.97 and 0.37. The result stays between 0.2 and 0.9 of height, clear of ground and
            // battlements.
            var y = height * (0.2f + 0.7f * (i * 0.37f % 1));
            clay.At(Vector3.Zero, V(0, places[i], 0), () => clay.Slab(color | Bare, V(0, y, radius), 0.08f, Board(0.13f, 0.06f)));
        }
    }

    /// <summary>
    /// Here y is the level of the walkway, not the bottom: the ring reaches 0.3 below it and the
    /// teeth stand around 0.08 above. With y = Top - 0.2 = 1.62 the ring begins at 1.32. Starting
    /// at 22 degrees turns the eight teeth by almost half of their 45 degree spacing.
    /// </summary>
    private static void Battlements(this Clay clay, float radius, float y, uint color)
    {
        clay.Turned(color, V(0, y, 0), (0.02f, radius * 0.8f), (0, radius), (-0.14f, radius), (-0.3f, radius * 0.8f));
        clay.Around(8, radius * 0.93f, y + 0.08f, _ => clay.Slab(color, Vector3.Zero, 0.2f, Board(0.14f, 0.13f)), 22);
    }

    /// <summary>
    /// The reach is the distance from the axis to the door, so callers pass about the wall's radius
    /// at its foot. Too small a value lets the door sink into the wall.
    /// </summary>
    private static void Door(this Clay clay, float reach) => clay.At(V(0, 0.02f, reach), V(-4, 0, 0), () =>
    {
        clay.Slab(
            0xC79B72, Vector3.Zero, 0.2f,
            P(0.3f, 0), P(0.3f, 0.42f), P(0.2f, 0.62f), P(0, 0.7f), P(-0.2f, 0.62f), P(-0.3f, 0.42f), P(-0.3f, 0));
        // Without the 0.07 shift this thinner panel would stay hidden inside the frame. Its
        // smaller outline leaves 0.09 of frame visible at the sides and 0.11 at the top.
        clay.Slab(
            0x8A5A3C | Bare, V(0, 0, 0.07f), 0.14f,
            P(0.21f, 0), P(0.21f, 0.4f), P(0.13f, 0.54f), P(0, 0.59f), P(-0.13f, 0.54f), P(-0.21f, 0.4f), P(-0.21f, 0));
    });

    /// <summary>A pointed roof in the team's colour with a flag on top.</summary>
    private static void Roof(this Clay clay, float y, float radius, float height)
    {
        // Pairs are height, then radius, listed from the tip down. The close pairs at 0.68/0.62
        // and 0.34/0.28 of height widen quickly and form two steps. The lower edge is fixed at
        // 0.04, so height must stay above about 0.15 for the order to hold; callers use 0.72 to
        // 1.15.
        clay.Turned(
            Team, V(0, y, 0),
            (height, 0.03f), (height * 0.68f, radius * 0.36f), (height * 0.62f, radius * 0.46f), (height * 0.34f, radius * 0.68f),
            (height * 0.28f, radius * 0.78f), (0.04f, radius), (0, radius * 0.85f));
        clay.Band(Gold, y + 0.03f, radius, 0.1f);
        clay.Ball(Gold, V(0, y + height, 0), 0.1f);
        clay.Tube(Wood, (V(0, y + height, 0), 0.03f), (V(0, y + height + 0.6f, 0), 0.03f));
        clay.Slab(Team, V(0, y + height + 0.42f, 0), 0.05f, P(-0.02f, 0.2f), P(-0.6f, 0.02f), P(-0.02f, -0.18f));
    }
}
