/*
 * Builds the league emblems' models, one static property for each. The properties are filled in
 * order when the class is first used, so all the models are made at once and then kept. Build
 * gives every mark a fresh Clay with Body already in work, runs its lambda and finishes the model.
 * Shapes are centred about the origin, not stood on the ground.
 */
using System.Numerics;
using Qel.Engine;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>What the leagues are named after, each with a face: toys to be photographed for their emblems.</summary>
internal static class LeagueMarks
{
    public static Model Acorn { get; } = Build("Acorn", clay =>
    {
        clay.Turned(
            0xE8A552 | Shiny, Vector3.Zero,
            (0.62f, 0.6f), (0.3f, 0.63f), (0, 0.57f), (-0.3f, 0.4f), (-0.5f, 0.2f), (-0.62f, 0.05f));
        clay.Turned(0x9A5B34, Vector3.Zero, (1.02f, 0.16f), (0.94f, 0.42f), (0.78f, 0.62f), (0.56f, 0.74f), (0.42f, 0.74f), (0.36f, 0.6f));
        for (var ring = 0; ring < 3; ring++)
        {
            // Each ring is narrower, higher and has fewer scales: radius 0.74, 0.58, 0.42, height
            // 0.53, 0.70, 0.87, count 13, 10, 7. The growing start keeps the scales from lining
            // up.
            var (radius, y, count) = (0.74f - 0.16f * ring, 0.53f + 0.17f * ring, 13 - 3 * ring);
            clay.Around(count, radius, y, _ => clay.Ball(0xC07A45 | Bare, Vector3.Zero, V(0.12f, 0.085f, 0.06f)), start: ring * 14);
        }

        clay.Tube(DarkWood, (V(0, 1, 0), 0.075f), (V(0.03f, 1.14f, 0), 0.07f), (V(0.12f, 1.26f, 0), 0.08f));
        clay.At(V(0.08f, 1.14f, 0), V(0, 0, -62), () => clay.Slab(Leaf, Vector3.Zero, 0.1f, Blade(0.15f, 0.46f)));
        clay.Face(V(0, 0.14f, 0.62f), apart: 0.2f);
    });

    public static Model Mushroom { get; } = Build("Mushroom", clay =>
    {
        clay.Turned(Cream, Vector3.Zero, (0.3f, 0.36f), (0, 0.4f), (-0.34f, 0.47f), (-0.52f, 0.42f), (-0.6f, 0.26f));
        clay.Turned(
            Red | Shiny, Vector3.Zero,
            (1, 0.14f), (0.95f, 0.36f), (0.8f, 0.62f), (0.56f, 0.83f), (0.3f, 0.92f), (0.17f, 0.86f), (0.14f, 0.5f));
        clay.Ball(White | Bare, V(0.04f, 0.74f, 0.6f), V(0.2f, 0.17f, 0.14f));
        Both(side => clay.Ball(White | Bare, V(side * 0.6f, 0.46f, 0.6f), V(0.13f, 0.13f, 0.1f)));
        Both(side => clay.Ball(White | Bare, V(side * 0.5f, 0.86f, 0.16f), V(0.13f, 0.09f, 0.13f)));
        clay.Face(V(0, -0.03f, 0.41f), apart: 0.15f);
    });

    public static Model HoneyPot { get; } = Build("HoneyPot", clay =>
    {
        const uint honey = 0xFFB52E | Shiny;
        clay.Turned(
            0x5CB8F2 | Shiny, Vector3.Zero,
            (0.52f, 0.54f), (0.36f, 0.68f), (0.06f, 0.78f), (-0.26f, 0.74f), (-0.5f, 0.56f), (-0.56f, 0.34f));
        clay.Turned(honey, Vector3.Zero, (0.72f, 0.3f), (0.68f, 0.56f), (0.56f, 0.66f), (0.42f, 0.68f), (0.36f, 0.6f));
        foreach (var (degrees, length) in new[] { (-62, 0.2f), (-34, 0.34f), (-4, 0.12f), (26, 0.2f), (54, 0.4f), (90, 0.2f) })
        {
            // Zero degrees is the front and 90 the right side. The product with MathF.PI is a
            // float before the division, so whole degrees lose nothing.
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            // A drip moves outwards as it falls, from 0.62 to 0.74, to stay on the bulging pot.
            // The longest, 0.4, ends at height 0.02.
            clay.Tube(honey | Bare, (V(0.62f * sin, 0.46f, 0.62f * cos), 0.13f), (V(0.74f * sin, 0.42f - length, 0.74f * cos), 0.11f));
        }

        clay.Tube(Wood, (V(0.08f, 0.7f, 0), 0.06f), (V(0.42f, 1.26f, 0), 0.06f));
        clay.Ball(Wood, V(0.45f, 1.3f, 0), 0.1f);
        clay.Face(V(0, 0, 0.8f), apart: 0.19f);
    });

    public static Model Star { get; } = Build("Star", clay => Shine(clay, 0x9B6BF0 | Shiny, 0.98f));

    public static Model GrandStar { get; } = Build("GrandStar", clay =>
    {
        // Inside this class the plain name Star means the property, so the outline method needs
        // its class name. This backing spans z -0.3 to -0.1 and is wider than the gold star, so it
        // shows as a border.
        clay.Slab(0xFF9438, V(0, 0, -0.2f), 0.2f, Anatomy.Star(1.1f, 0.86f, 12));
        Shine(clay, Gold, 0.94f);
        clay.At(V(0, 0.66f, 0.06f), V(-6, 0, 0), () => clay.Crown(0.36f));
    });

    /// <summary>A plump star that smiles.</summary>
    private static void Shine(Clay clay, uint color, float radius)
    {
        clay.Slab(color, Vector3.Zero, 0.56f, Anatomy.Star(radius, radius * 0.56f));
        // The star is 0.56 thick, so its front lies at 0.28, and the face sits just before it at
        // 0.31. A thicker star would need the face moved.
        clay.Face(V(0, 0.02f, 0.31f), apart: 0.17f);
    }

    private static Model Build(string name, Action<Clay> build)
    {
        // Bone is set here because the lambdas pick none.
        var clay = new Clay(Figure.PortraitDetail, BoneNames.Usual) { Bone = Bone.Body };
        build(clay);
        // The name is typed by hand at each property: "Acorn" becomes "LeagueMarkAcorn", and
        // renaming the property does not change it.
        return clay.Finish("LeagueMark" + name);
    }
}
