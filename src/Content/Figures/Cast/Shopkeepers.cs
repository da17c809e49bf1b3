/*
 * Models the shopkeeper, her cat and the sold-out board, and pairs each with its gait, strike and
 * greeting clips in All, which Find searches. A shape method runs from top to bottom over one
 * Clay, and the helpers below it are extension methods that add to that same Clay. What they share
 * is clay.Bone, the bone that new pieces belong to, and clay.Skeleton, which holds the joints. A
 * helper that sets no bone draws on the one its caller left, so the order of calls matters.
 */
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Pemble, who keeps the shop, her cat, and the board that stands beside them when a shelf is empty.</summary>
internal static class Shopkeepers
{
    /// <summary>The game takes hold of the face and, for blinking, of the lids: at their full size the eyes are closed.</summary>
    public static readonly BoneNames PembleBones = BoneNames.Usual
        .With(Bone.Root, "null_TRS")
        .With(Bone.Body, "null_TRS/z90001_Pemble")
        .With(Bone.Head, "null_TRS/z90001_Pemble/Face")
        .With(Bone.Extra, "null_TRS/z90001_Pemble/Face/Lids")
        .With(Bone.WingR, "null_TRS/z90001_Pemble/Face/R_Ear")
        .With(Bone.WingL, "null_TRS/z90001_Pemble/Face/L_Ear");

    /// <summary>
    /// Static initializers run in textual order, so All has to stay below PembleBones; above it,
    /// the figure and its clips would both get null. The two must also share one set of names, or
    /// the clips would move bones that the model does not have.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(Pemble, Gait.Walker, Strike.Cast) { Kind = "z90001", Bones = PembleBones, Clips = Greetings.OfPemble(PembleBones) },
        new(Cat, Gait.Runner, Strike.Ram) { Kind = "z90101", Clips = Greetings.OfCat(BoneNames.Usual) },
        new(SoldOutBoard, Gait.Still, Strike.Fire) { Kind = "Shop", Clips = Greetings.OfBoard(BoneNames.Usual) },
    ];

    /// <summary>
    /// Ignores case and gives the first match, or null when no figure has that model name.
    /// </summary>
    public static Figure? Find(string modelName) =>
        All.FirstOrDefault(figure => figure.ModelName.Equals(modelName, StringComparison.OrdinalIgnoreCase));

    /// <summary>A red panda in an apron, with a cap like the awning of a shop.</summary>
    private static void Pemble(Clay clay)
    {
        const uint Fur = 0xE8783C, Dark = 0x5A2F34, Shirt = 0xFFF6E6, Apron = 0x3FA98A;
        clay.Stand();
        clay.Legs(Dark, Dark, 0.17f);
        // The tail and its rings are drawn before the bone changes to Body, because TailRings sets
        // no bone and would otherwise fix the rings to the trunk.
        clay.Bone = Bone.Tail;
        clay.Tube(
            Fur, (V(0.06f, 0.32f, -0.26f), 0.1f), (V(0.34f, 0.3f, -0.42f), 0.16f),
            (V(0.58f, 0.5f, -0.42f), 0.18f), (V(0.66f, 0.8f, -0.38f), 0.15f));
        clay.TailRings(0xFFD09A, Dark);
        clay.Bone = Bone.Body;
        clay.Turned(Shirt, V(0, 0.24f, 0), (0.62f, 0.17f), (0.36f, 0.34f), (0.08f, 0.41f), (0, 0.32f));
        clay.Apron(Apron);
        clay.Head(Fur, 0.46f, 0.37f);
        clay.RedPandaFace(Dark);
        clay.Lids(Fur);
        clay.Cap();
        // Pair switches clay.Bone for each side, so the same lambda places both joints. The wing
        // bones carry the ears here, and the joint at (0.3, 1.36) lies below and inside the ear's
        // middle at (0.37, 1.43), so that an ear swings from its root.
        clay.Pair(Bone.WingR, side =>
        {
            clay.Skeleton[clay.Bone] = V(side * 0.3f, 1.36f, -0.02f);
            clay.Ball(Fur, V(side * 0.37f, 1.43f, -0.03f), V(0.16f, 0.16f, 0.08f));
            clay.Ball(Cream | Bare, V(side * 0.375f, 1.435f, 0.025f), V(0.11f, 0.11f, 0.05f));
        });
        clay.Pair(Bone.ArmR, side =>
        {
            clay.Tube(Shirt, (V(side * 0.23f, 0.76f, 0.02f), 0.11f), (V(side * 0.42f, 0.6f, 0.16f), 0.15f));
            clay.Ball(Dark, V(side * 0.48f, 0.54f, 0.23f), 0.11f);
        });
    }

    private static void TailRings(this Clay clay, uint ring, uint tip)
    {
        // Each ring is a flat disc, and its roll tips the disc's thin axis along the tail at that
        // place: -80 where the tail leaves almost level, -16 where it stands nearly upright.
        // Whoever bends the tail in Pemble has to move and turn these too.
        foreach (var (x, y, z, roll) in new[] { (0.33f, 0.3f, -0.42f, -80), (0.53f, 0.42f, -0.43f, -46), (0.63f, 0.66f, -0.4f, -16) })
            clay.At(V(x, y, z), V(0, 0, roll), () => clay.Ball(ring | Bare, default, V(0.2f, 0.055f, 0.2f)));
        clay.Ball(tip, V(0.67f, 0.86f, -0.37f), V(0.15f, 0.14f, 0.15f));
    }

    /// <summary>With a pocket for the pencil, and a bow behind.</summary>
    private static void Apron(this Clay clay, uint color)
    {
        // At height 0.32 this shell has radius 0.415 against the shirt's 0.41, but it sits 0.035
        // further forward. It therefore reaches 0.45 in front and covers the shirt, while at the
        // back it ends at 0.38 and the shirt shows.
        clay.Turned(color, V(0, 0.26f, 0.035f), (0.36f, 0.2f), (0.3f, 0.345f), (0.06f, 0.415f), (0, 0.34f));
        clay.At(V(0, 0.66f, 0.29f), V(-30, 0, 0), () =>
            clay.Slab(color, default, 0.1f, P(0.12f, 0.14f), P(-0.12f, 0.14f), P(-0.19f, -0.12f), P(0.19f, -0.12f)));
        clay.Slab(
            Cream | Bare, V(0, 0.42f, 0.43f), 0.06f,
            P(0.14f, 0.08f), P(-0.14f, 0.08f), P(-0.12f, -0.07f), P(0, -0.1f), P(0.12f, -0.07f));
        clay.Slab(Gold | Bare, V(0, 0.42f, 0.46f), 0.05f, Star(0.07f, 0.034f));
        Both(side => clay.At(V(side * 0.12f, 0.58f, -0.36f), V(0, 0, side * 24), () =>
            clay.Ball(color, V(side * 0.04f, 0, 0), V(0.14f, 0.08f, 0.05f))));
        clay.Ball(Red, V(0, 0.8f, 0.27f), V(0.05f, 0.05f, 0.05f));
        Both(side => clay.Slab(
            Red, V(side * 0.1f, 0.8f, 0.26f), 0.08f,
            P(0, 0.03f), P(0, -0.03f), P(side * 0.11f, -0.075f), P(side * 0.11f, 0.075f)));
    }

    private static void RedPandaFace(this Clay clay, uint dark)
    {
        Both(side =>
        {
            clay.Tube(0xB8502C | Bare, (V(side * 0.2f, 1.1f, 0.3f), 0.07f), (V(side * 0.25f, 0.93f, 0.24f), 0.06f));
            clay.Ball(Cream | Bare, V(side * 0.33f, 1.02f, 0.12f), V(0.15f, 0.13f, 0.19f));
            clay.At(V(side * 0.19f, 1.3f, 0.29f), V(-30, 0, -side * 14), () =>
                clay.Ball(Cream | Bare, V(0, 0, 0), V(0.075f, 0.045f, 0.04f)));
        });
        clay.Ball(Cream | Bare, V(0, 1.0f, 0.31f), V(0.17f, 0.12f, 0.13f));
        clay.Ball(dark | Bare | Shiny, V(0, 1.055f, 0.43f), V(0.058f, 0.04f, 0.04f));
        // The built-in smile is turned off, because the mouth belongs lower down, on the muzzle,
        // where the next call puts it.
        clay.Face(V(0, 1.14f, 0.37f), 0.185f, smiles: false);
        clay.Smile(V(0, 0.985f, 0.435f), 0.06f);
    }

    /// <summary>They hang from above the eyes, so that they close downwards.</summary>
    private static void Lids(this Clay clay, uint fur)
    {
        // A lid has its middle at 1.14 and reaches 0.14 up, so the joint at 1.28 is its upper
        // edge, and scaling the bone pulls the lid down from there. The sideways 0.185 and the
        // height 1.14 repeat those given to Face in RedPandaFace and must follow them.
        clay.Skeleton[Bone.Extra] = V(0, 1.28f, 0.28f);
        clay.Bone = Bone.Extra;
        Both(side =>
        {
            clay.Ball(fur | Bare, V(side * 0.185f, 1.14f, 0.35f), V(0.1f, 0.14f, 0.11f));
            clay.Tube(
                Night | Bare,
                (V(side * 0.185f - 0.075f, 1.11f, 0.43f), 0.014f), (V(side * 0.185f - 0.035f, 1.085f, 0.45f), 0.016f),
                (V(side * 0.185f + 0.035f, 1.085f, 0.45f), 0.016f), (V(side * 0.185f + 0.075f, 1.11f, 0.43f), 0.014f));
        });
    }

    private static void Cap(this Clay clay)
    {
        // Lids leaves Bone.Extra selected; without this line the cap would shrink and grow with
        // every blink.
        clay.Bone = Bone.Head;
        clay.At(V(0, 1.45f, -0.08f), V(-14, 0, -8), () =>
        {
            // Ten wedges of 36 degrees close the circle, and the count must stay even or two of
            // the same colour would meet. The lambda captures the shared loop variable, so this
            // relies on At calling it at once.
            for (var i = 0; i < 10; i++)
                clay.At(default, V(0, i * 36, 0), () => clay.Ball(i % 2 == 0 ? Red : White, V(0, 0.05f, 0.13f), V(0.085f, 0.1f, 0.17f)));
            clay.Band(Red, -0.01f, 0.25f, 0.08f);
            clay.Ball(Gold, V(0, 0.16f, 0), 0.06f);
        });
    }

    /// <summary>Sits, and dozes through all customers.</summary>
    private static void Cat(Clay clay)
    {
        const uint Fur = 0x8089B4, Light = 0xF4F1FF;
        var bones = clay.Skeleton;
        (bones[Bone.Body], bones[Bone.Head], bones[Bone.Tail]) = (V(0, 0.1f, 0), V(0, 0.5f, 0.04f), V(0, 0.1f, -0.26f));
        clay.Bone = Bone.Tail;
        clay.Tube(
            Fur, (V(0, 0.12f, -0.24f), 0.06f), (V(-0.26f, 0.1f, -0.3f), 0.07f),
            (V(-0.44f, 0.2f, -0.2f), 0.075f), (V(-0.46f, 0.4f, -0.16f), 0.06f));
        clay.Ball(Light, V(-0.46f, 0.44f, -0.16f), 0.07f);
        clay.Bone = Bone.Body;
        clay.Turned(Fur, V(0, 0, 0), (0.56f, 0.13f), (0.3f, 0.24f), (0.08f, 0.31f), (0, 0.24f));
        clay.Ball(Light, V(0, 0.32f, 0.13f), V(0.15f, 0.19f, 0.13f));
        Both(side => clay.Ball(Fur, V(side * 0.22f, 0.09f, 0.1f), V(0.13f, 0.1f, 0.18f)));
        clay.Pair(Bone.ArmR, side =>
        {
            bones[clay.Bone] = V(side * 0.1f, 0.34f, 0.18f);
            clay.Tube(Fur, (V(side * 0.09f, 0.34f, 0.18f), 0.07f), (V(side * 0.09f, 0.08f, 0.26f), 0.065f));
            clay.Ball(Light, V(side * 0.09f, 0.055f, 0.29f), V(0.08f, 0.055f, 0.095f));
        });
        clay.Bone = Bone.Head;
        clay.CatHead(Fur, Light);
    }

    private static void CatHead(this Clay clay, uint fur, uint light)
    {
        // Widens only the lower half, for cheeks: at p.Y = -0.5 the factor is 1.07, and from p.Y =
        // 0 upwards it stays 1.
        clay.Ball(fur, V(0, 0.74f, 0.06f), V(0.35f, 0.28f, 0.29f), p => p with { X = p.X * (1 + 0.14f * MathF.Max(0, -p.Y)) });
        clay.Band(Red, 0.5f, 0.19f, 0.07f);
        clay.Ball(Gold, V(0, 0.46f, 0.24f), 0.06f);
        clay.Ball(light | Bare, V(0, 0.66f, 0.29f), V(0.13f, 0.085f, 0.08f));
        clay.Ball(0xFF8FA8 | Bare, V(0, 0.7f, 0.37f), V(0.035f, 0.025f, 0.02f));
        clay.Smile(V(0, 0.655f, 0.365f), 0.045f);
        clay.Slab(light | Bare, V(0, 0.9f, 0.25f), 0.16f, P(0, 0.09f), P(-0.06f, 0.05f), P(0, -0.13f), P(0.06f, 0.05f));
        Both(side =>
        {
            clay.Smile(V(side * 0.16f, 0.78f, 0.325f), 0.06f, Night);
            // Runs twice, for y = 0.64 and 0.69. The outer ends lie at 2 * y - 0.68, which is 0.60
            // and 0.70, so the lower whisker droops and the upper one rises slightly.
            for (var y = 0.64f; y < 0.7f; y += 0.05f)
                clay.Tube(light | Bare, (V(side * 0.2f, y, 0.3f), 0.008f), (V(side * 0.46f, 2 * y - 0.68f, 0.2f), 0.006f));
            clay.Ball(Blush, V(side * 0.24f, 0.68f, 0.24f), V(0.05f, 0.03f, 0.04f));
            // The joint is the same point as the origin of the ear drawn below, so the ear turns
            // about its foot; change both together.
            clay.Skeleton[side > 0 ? Bone.WingR : Bone.WingL] = V(side * 0.22f, 0.92f, 0.03f);
        });
        clay.Pair(Bone.WingR, side => clay.At(V(side * 0.22f, 0.92f, 0.03f), V(-6, 0, -side * 18), () =>
        {
            clay.Turned(fur, default, (0.22f, 0.02f), (0.02f, 0.12f), (-0.08f, 0.13f));
            clay.Slab(0xFFC2CE | Bare, V(0, 0.04f, 0.09f), 0.04f, P(0, 0.12f), P(-0.055f, -0.03f), P(0.055f, -0.03f));
        }));
    }

    /// <summary>Two wooden leaves that lean against each other; the words on it come from the page.</summary>
    private static void SoldOutBoard(Clay clay)
    {
        clay.Bone = Bone.Root;
        // The front leaf tilts by -12 degrees and the rear one, 0.3 behind it, by 12. Their tops
        // thus come to about z = -0.16 and -0.15, where they touch; another angle or distance
        // would part them.
        clay.At(default, V(-12, 0, 0), () =>
        {
            Both(side => clay.Tube(Wood, (V(side * 0.4f, 0.02f, 0), 0.04f), (V(side * 0.4f, 0.78f, 0), 0.04f)));
            clay.Slab(Wood, V(0, 0.48f, 0), 0.1f, Board(0.46f, 0.29f));
            // Thinner than the wood and moved 0.03 forward, so the pale panel stands out in front
            // only.
            clay.Slab(Cream | Bare, V(0, 0.48f, 0.03f), 0.09f, Board(0.39f, 0.22f));
        });
        clay.At(V(0, 0, -0.3f), V(12, 0, 0), () => Both(side =>
            clay.Tube(DarkWood, (V(side * 0.36f, 0.02f, 0), 0.035f), (V(side * 0.36f, 0.74f, 0), 0.035f))));
        clay.Slab(Leaf, V(-0.34f, 0.8f, -0.12f), 0.05f, Blade(0.07f, 0.2f));
        clay.Ball(Red, V(-0.26f, 0.82f, -0.1f), 0.05f);
    }
}
