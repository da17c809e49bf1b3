/*
 * Builds a portrait of a cat sitting in a barrel-shaped machine, from a team level and a mood.
 * Build looks up the level's colours and headwear in _looks, turns the level into a roundness from
 * 0 to 1, then draws the machine and body on one bone and the head on another. Head adds the eyes
 * and mouth for the mood and finally calls the headwear method from the table. All of them add to
 * one Clay, which Finish turns into the model.
 */
using Qel.Engine;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>
/// The cat that is at home in a team's craft machine and eats cards. The stronger the team, the rounder the cat, the finer
/// the machine, and the better what he wears.
/// </summary>
internal static class Tovrin
{
    private const uint Fur = 0xF7A54A, Stripe = 0xC96A2C, Light = 0xFFF3DE;

    /// <summary>
    /// One row per level, weakest first; adding a row raises Levels and spreads the roundness over
    /// more steps. The first six rows share a barrel colour in twos and differ in the hoop. A Wear
    /// method draws around its own origin, which Head places on top of the skull.
    /// </summary>
    private static readonly (uint Barrel, uint Hoop, Action<Clay> Wear)[] _looks =
    [
        (0xC98A55, 0x8A5A36, Sprout),
        (0xC98A55, Steel, Ribbon),
        (0x84C85A, 0x8A5A36, AcornCap),
        (0x84C85A, Gold, Kerchief),
        (0x3CBDAA, Steel, CookHat),
        (0x3CBDAA, Gold, PartyHat),
        (0x6FA8F0 | Shiny, Steel, TopHat),
        (0x9B6BF0 | Shiny, Gold, Wreath),
        (0xF0588F | Shiny, Gold, clay => clay.At(V(0, 0.02f, 0), default, () => clay.Crown(0.24f))),
        (0xFFC93C | Shiny, 0xFFF6DC | Shiny, StarCrown),
    ];

    /// <summary>
    /// Counting starts at 1, so an unset value equals none of the three names; Eyes and Mouth would
    /// draw it like Calm.
    /// </summary>
    public enum Mood
    {
        Calm = 1,

        /// <summary>His mouth is wide open.</summary>
        Hungry,
        Full,
    }

    public static int Levels => _looks.Length;

    /// <param name="level">From 1 on.</param>
    /// <param name="mood">How he looks.</param>
    public static Model Build(int level, Mood mood)
    {
        // A level below 1 or above Levels throws here, as the index falls outside the table.
        var (barrel, hoop, wear) = _looks[level - 1];
        var clay = new Clay(Figure.PortraitDetail, BoneNames.Usual);
        // Level 1 gives 0, level 4 gives 3 / 9 = 0.33 and level 10 gives 1. The division needs at
        // least two rows in the table.
        var round = (level - 1f) / (Levels - 1);
        clay.Bone = Bone.Body;
        Machine(clay, barrel, hoop);
        Body(clay, round);
        clay.Bone = Bone.Head;
        // The whole head is lifted, by 0.1 for the thinnest cat and 0.15 for the roundest, so
        // heights inside Head, Eyes and Mouth are all measured before this shift.
        clay.At(V(0, 0.1f + 0.05f * round, 0), default, () => Head(clay, round, mood, wear));
        return clay.Finish("Tovrin");
    }

    /// <summary>A barrel on three feet, with a window, a tap and a key to wind it up.</summary>
    private static void Machine(Clay clay, uint barrel, uint hoop)
    {
        clay.Around(3, 0.42f, 0.06f, _ => clay.Ball(hoop, default, V(0.13f, 0.1f, 0.13f)), start: 60);
        clay.Turned(
            barrel, default,
            (0.88f, 0.5f), (0.86f, 0.62f), (0.7f, 0.69f), (0.5f, 0.71f), (0.3f, 0.68f), (0.14f, 0.6f), (0.1f, 0.4f));
        // Both hoops swell just past the barrel, 0.7 against 0.69 here, and their profiles end at
        // smaller radii so that the edges sink into the wood.
        clay.Turned(hoop, default, (0.93f, 0.52f), (0.91f, 0.67f), (0.8f, 0.7f), (0.77f, 0.55f));
        clay.Turned(hoop, default, (0.26f, 0.5f), (0.24f, 0.7f), (0.16f, 0.66f), (0.13f, 0.5f));
        // Frame, pane and star are stacked by depth: they reach about z = 0.75, 0.78 and 0.80. The
        // pane is also smaller than the frame, 0.19 against 0.25, which leaves a rim to see.
        clay.Ball(hoop, V(0, 0.5f, 0.68f), V(0.25f, 0.25f, 0.07f));
        clay.Ball(0xFFE98A | Glow | Bare, V(0, 0.5f, 0.71f), V(0.19f, 0.19f, 0.07f));
        clay.Slab(0xFF9438 | Bare, V(0, 0.5f, 0.77f), 0.06f, Star(0.13f, 0.065f));

        clay.Tube(hoop, (V(-0.6f, 0.44f, 0.24f), 0.075f), (V(-0.82f, 0.46f, 0.32f), 0.075f), (V(-0.92f, 0.36f, 0.36f), 0.085f));
        clay.Ball(Red, V(-0.8f, 0.58f, 0.31f), V(0.1f, 0.045f, 0.1f));

        clay.Tube(Gold, (V(0.66f, 0.5f, 0.1f), 0.05f), (V(0.88f, 0.5f, 0.13f), 0.05f));
        // Here side goes up and down, not left and right: the key's two wings sit at heights 0.63
        // and 0.37.
        Both(side => clay.Ball(Gold, V(0.96f, 0.5f + side * 0.13f, 0.14f), V(0.05f, 0.13f, 0.12f)));
    }

    private static void Body(Clay clay, float round)
    {
        // Roundness adds width and depth but no height. Paws and tail stay where they are, so a
        // larger growth could swallow them.
        clay.Ball(Fur, V(0, 0.94f, 0), V(0.5f + 0.08f * round, 0.24f, 0.48f + 0.06f * round));
        clay.Ball(Light | Bare, V(0, 1, 0.34f), V(0.26f, 0.18f, 0.18f));
        Both(side =>
        {
            clay.Ball(Fur, V(side * 0.34f, 0.96f, 0.5f), V(0.15f, 0.13f, 0.2f));
            clay.Ball(Light, V(side * 0.34f, 0.92f, 0.65f), V(0.135f, 0.12f, 0.1f));
        });
        clay.Tube(
            Fur, (V(0.3f, 0.98f, -0.4f), 0.1f), (V(0.52f, 1.02f, -0.48f), 0.11f),
            (V(0.7f, 1.12f, -0.5f), 0.11f), (V(0.81f, 1.26f, -0.48f), 0.11f), (V(0.84f, 1.42f, -0.45f), 0.108f),
            (V(0.8f, 1.56f, -0.42f), 0.105f), (V(0.75f, 1.64f, -0.4f), 0.1f));
        clay.Ball(Stripe | Bare, V(0.845f, 1.36f, -0.46f), V(0.118f, 0.05f, 0.118f));
        clay.Ball(Light, V(0.73f, 1.68f, -0.38f), 0.115f);
    }

    private static void Head(Clay clay, float round, Mood mood, Action<Clay> wear)
    {
        var (wide, front) = (0.56f + 0.1f * round, 0.44f);
        // The cheeks bulge below the middle only, and more for a strong team: at p.Y = -0.5 the
        // width grows by 5 percent at roundness 0 and by 11 percent at 1.
        clay.Ball(Fur, V(0, 1.4f, 0.06f), V(wide, 0.42f, 0.42f), p =>
            p with { X = p.X * (1 + (0.1f + 0.12f * round) * MathF.Max(0, -p.Y)) });
        foreach (var (x, length) in new[] { (0f, 0.17f), (-0.15f, 0.12f), (0.15f, 0.12f) })
        {
            // Leaning back by 46 degrees lays the stripe along the curve of the forehead instead
            // of letting it stand upright.
            clay.At(V(x, 1.75f, 0.28f), V(-46, 0, 0), () => clay.Slab(
                Stripe | Bare, default, 0.09f,
                P(0.04f, 0), P(0.028f, length * 0.7f), P(0, length),
                P(-0.028f, length * 0.7f), P(-0.04f, 0), P(0, -length * 0.9f)));
        }

        Both(side =>
        {
            // The cheek stripes are placed from wide, so they move outwards with the head and stay
            // on its surface.
            clay.Ball(Stripe | Bare, V(side * (wide - 0.02f), 1.34f, 0.12f), V(0.07f, 0.035f, 0.13f));
            clay.Ball(Stripe | Bare, V(side * (wide - 0.005f), 1.24f, 0.1f), V(0.07f, 0.03f, 0.11f));
            clay.At(V(side * 0.36f, 1.7f, 0), V(-6, 0, -side * 22), () =>
            {
                clay.Turned(Fur, default, (0.3f, 0.03f), (0.04f, 0.17f), (-0.12f, 0.2f));
                clay.Slab(0xFFC2CE | Bare, V(0, 0.06f, 0.13f), 0.05f, P(0, 0.17f), P(-0.085f, -0.05f), P(0.085f, -0.05f));
            });
        });
        Eyes(clay, mood, front + 0.01f);
        Mouth(clay, mood == Mood.Hungry);
        // The skull's top is 1.4 + 0.42 = 1.82, so an origin at 1.8 sinks the headwear slightly,
        // and the small tilt applies to every kind of it.
        clay.At(V(0, 1.8f, 0), V(-6, 0, -7), () => wear(clay));
    }

    /// <summary>Who has eaten closes them.</summary>
    private static void Eyes(Clay clay, Mood mood, float front)
    {
        if (mood != Mood.Full)
        {
            // A hungry cat's eyes move up by 0.05 to make room, because his open mouth reaches a
            // height of 1.42.
            clay.Face(V(0, mood == Mood.Hungry ? 1.5f : 1.45f, front), 0.24f, smiles: false);
            return;
        }

        Both(side =>
        {
            // The points describe a shallow bowl, and the half turn makes it an arch, the line of
            // a contentedly closed eye.
            clay.At(V(side * 0.24f, 1.45f, front + 0.01f), V(0, 0, 180), () => clay.Tube(
                Night | Bare, (V(-0.1f, 0.02f, -0.02f), 0.02f), (V(-0.05f, -0.035f, 0), 0.023f),
                (V(0.05f, -0.035f, 0), 0.023f), (V(0.1f, 0.02f, -0.02f), 0.02f)));
            clay.Ball(Blush, V(side * 0.37f, 1.32f, front - 0.09f), V(0.09f, 0.055f, 0.05f));
        });
    }

    private static void Mouth(Clay clay, bool isHungry)
    {
        // This is added to the nose's height, so an open mouth pushes the nose up, from 1.35 to
        // 1.41.
        var low = isHungry ? 0.06f : 0;
        if (isHungry)
        {
            // Muzzle, mouth and tongue reach z = 0.53, 0.55 and 0.57, so each shows in front of
            // the one before.
            clay.Ball(Light | Bare, V(0, 1.2f, 0.4f), V(0.28f, 0.22f, 0.13f));
            clay.Ball(0x7A2F3F | Bare, V(0, 1.19f, 0.47f), V(0.21f, 0.16f, 0.08f));
            clay.Ball(0xFF8FA8 | Bare, V(0, 1.11f, 0.51f), V(0.13f, 0.07f, 0.06f));
        }
        else
        {
            Both(side =>
            {
                clay.Ball(Light | Bare, V(side * 0.09f, 1.27f, 0.44f), V(0.13f, 0.1f, 0.1f));
                clay.Smile(V(side * 0.055f, 1.245f, 0.545f), 0.055f);
            });
        }

        clay.Ball(0xFF7E93 | Bare | Shiny, V(0, 1.35f + low, 0.53f), V(0.055f, 0.04f, 0.035f));
        Both(side =>
        {
            // The upper whisker rises from 1.27 to 1.32, the lower one falls from 1.20 to 1.17, so
            // they fan out.
            for (var row = 0; row < 2; row++)
            {
                clay.Tube(
                    Light | Bare, (V(side * 0.26f, 1.27f - 0.07f * row, 0.43f), 0.011f),
                    (V(side * 0.62f, 1.32f - 0.15f * row, 0.36f), 0.008f));
            }
        });
    }

    private static void Sprout(Clay clay)
    {
        clay.Tube(Leaf, (V(0, -0.04f, 0), 0.03f), (V(0, 0.1f, 0), 0.028f));
        Both(side => clay.At(V(0, 0.09f, 0), V(0, 0, -side * 58), () => clay.Slab(Leaf, default, 0.06f, Blade(0.09f, 0.26f))));
    }

    private static void Ribbon(Clay clay) => clay.At(V(0.24f, 0.02f, 0.12f), V(0, 0, -18), () =>
    {
        Both(side => clay.At(default, V(0, 0, side * 18), () => clay.Ball(Red, V(side * 0.14f, 0, 0), V(0.15f, 0.11f, 0.07f))));
        clay.Ball(0xFF8A92, default, 0.075f);
    });

    private static void AcornCap(Clay clay)
    {
        // The last pair pulls the radius back from 0.31 to 0.2, which closes the rim underneath.
        clay.Turned(0x9C6234, V(0, -0.04f, 0), (0.2f, 0.05f), (0.16f, 0.18f), (0.06f, 0.3f), (-0.02f, 0.31f), (-0.04f, 0.2f));
        clay.Around(9, 0.27f, 0.04f, _ => clay.Ball(0xC08350 | Bare, default, V(0.07f, 0.05f, 0.04f)));
        clay.Tube(DarkWood, (V(0, 0.14f, 0), 0.04f), (V(0.05f, 0.28f, 0), 0.035f));
    }

    /// <summary>With dots, knotted at the side.</summary>
    private static void Kerchief(Clay clay)
    {
        clay.Turned(Red, V(0, -0.1f, 0), (0.22f, 0.06f), (0.19f, 0.2f), (0.1f, 0.34f), (0, 0.38f), (-0.03f, 0.3f));
        clay.Around(7, 0.32f, 0.02f, _ => clay.Ball(White | Bare, default, V(0.045f, 0.045f, 0.03f)));
        // With side at -1 and 1 the ends turn by 40 and 100 degrees, so both point away from the
        // head on the same side, 60 degrees apart.
        Both(side => clay.At(V(-0.37f, -0.06f, 0.02f), V(0, 0, 70 + side * 30), () => clay.Slab(Red, default, 0.07f, Blade(0.07f, 0.24f))));
    }

    private static void CookHat(Clay clay)
    {
        clay.Band(White, 0.08f, 0.25f, 0.22f);
        clay.Around(6, 0.17f, 0.28f, _ => clay.Ball(White, default, V(0.17f, 0.15f, 0.16f)));
        // Fills the gap that the six puffs leave in the middle.
        clay.Ball(White, V(0, 0.33f, 0), V(0.2f, 0.15f, 0.2f));
    }

    private static void PartyHat(Clay clay)
    {
        clay.Turned(0x5CC3FF, V(0, -0.02f, 0), (0.5f, 0.02f), (0.02f, 0.25f), (0, 0.2f));
        // The dots follow the slope of the cone, whose radius is about 0.19 at height 0.12 and
        // 0.12 at 0.28; a new cone needs new rings of dots.
        clay.Around(5, 0.18f, 0.12f, _ => clay.Ball(Gold | Bare, default, V(0.04f, 0.04f, 0.03f)));
        clay.Around(4, 0.11f, 0.28f, _ => clay.Ball(White | Bare, default, V(0.035f, 0.035f, 0.03f)), start: 30);
        clay.Ball(0xFF8FC7, V(0, 0.5f, 0), 0.085f);
    }

    private static void TopHat(Clay clay)
    {
        // Crown and brim are separate profiles that meet near radius 0.2; the crown widens
        // upwards, and the band at 0.225 lies just outside it.
        clay.Turned(0x4A3578, V(0, 0, 0), (0.42f, 0.2f), (0.41f, 0.25f), (0.06f, 0.21f), (0, 0.2f));
        clay.Turned(0x4A3578, V(0, 0, 0), (0.05f, 0.3f), (0.03f, 0.38f), (-0.02f, 0.37f), (-0.04f, 0.2f));
        clay.Band(Gold, 0.11f, 0.225f, 0.09f);
    }

    private static void Wreath(Clay clay)
    {
        clay.Around(11, 0.31f, -0.02f, _ => clay.At(default, V(-28, 0, 30), () =>
            clay.Slab(0x6FBF4B, default, 0.07f, Blade(0.085f, 0.26f))));
        clay.Around(4, 0.33f, 0.04f, _ => clay.Ball(Gold, default, 0.055f), start: 20);
    }

    private static void StarCrown(Clay clay)
    {
        clay.At(V(0, 0.02f, 0), default, () => clay.Crown(0.27f, points: 6));
        // Six gems stand 60 degrees apart, and starting at 30 shifts them by half a step. Their
        // radius repeats the crown's 0.27, so the two change together.
        clay.Around(
            6, 0.27f, 0.1f,
            i => clay.Ball((i % 2 == 0 ? Red : 0x5CC3FF) | Shiny | Bare, default, V(0.05f, 0.05f, 0.035f)), start: 30);
        clay.At(V(0, 0.52f, 0), default, () => clay.Slab(0xFFE15A | Glow, default, 0.11f, Star(0.19f, 0.09f)));
    }
}
