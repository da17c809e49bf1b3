/*
 * Shapes a family of craft figures and the things they carry. All pairs a shaping method with the
 * way its figure moves and strikes, and adds other bones, a pose or a weapon where needed. A
 * shaping method calls Stand, directly or through Jester, and then goes from bone to bone: shapes
 * belong to the bone that is current on the clay, so the order of these lines decides what moves
 * with what. The paper animals share legs, body and eyes, and the jesters share a doll and a cap.
 */
using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Folded, sewn and glazed: paper animals, a button guard, jesters, a genie.</summary>
internal static class Crafts
{
    /// <summary>
    /// For the faces and hands of the jesters.
    /// </summary>
    private const uint Cloth = 0xFFE9D0;

    /// <summary>
    /// Button and Teapot appear here as things of their own, and their figures use the same
    /// methods, so a change to either shows in both places.
    /// </summary>
    public static IReadOnlyList<Figure> All { get; } =
    [
        new(OrigamiEmber, Gait.Hopper, Strike.Ram) { Weapon = "paper" },
        new(OrigamiFrost, Gait.Hopper, Strike.Ram) { Weapon = "paper" },
        new(OrigamiHush, Gait.Hopper, Strike.Ram) { Weapon = "paper" },
        new(ButtonGuard, Gait.Walker, Strike.Thrust) { Bones = BoneNames.ShieldBearer },
        Figure.Thing(Button, "ButtonGuard_wpn1"),
        new(JugglingJester, Gait.Walker, Strike.Throw),
        new(BalloonJester, Gait.Floater, Strike.Throw)
        {
            Weapon = "bomb",
            Bones = BoneNames.Usual.With(Bone.ArmR, "C_Pelvis/C_Spine/L_Arm_A/L_Arm_B"),
            Pose = Figure.Calm,
        },
        new(JesterKing, Gait.Roller, Strike.Slam) { Weapon = "punch", Cry = ("Dead", "se_btl_dead_kingclown") },
        new(TeapotGenie, Gait.Floater, Strike.Cast) { Pose = Figure.Calm },
        Figure.Thing(Teapot, "TeapotGenie_wpn1"),
    ];

    private static void OrigamiEmber(Clay clay)
    {
        const uint Paper = 0xFF7A3C;
        clay.Stand(0.7f, 0.6f, 0.3f, 0.2f);
        clay.PaperLegs(Paper);
        clay.Bone = Bone.Body;
        // The team colour goes to the whole body here, so the panel along the back does not stand
        // out as it does on OrigamiFrost.
        clay.PaperBody(Team);
        clay.Bone = Bone.Tail;
        clay.At(V(0, 0.62f, -0.42f), V(-24, 0, 0), () =>
        {
            clay.Slab(
                0xFFB52E | Glow, V(0, 0.3f, 0), 0.2f,
                P(0, 0.5f), P(0.16f, 0.16f), P(0.26f, 0.22f), P(0.2f, -0.16f),
                P(0, -0.3f), P(-0.2f, -0.16f), P(-0.28f, 0.14f), P(-0.12f, 0.12f));
            // The inner flame is thinner but moved forward: its front is at 0.13 and that of the
            // outer one at 0.1, so it shows only from the front.
            clay.Slab(0xFFF08A | Glow | Bare, V(0, 0.22f, 0.05f), 0.16f, P(0, 0.26f), P(0.11f, 0), P(0, -0.18f), P(-0.11f, 0));
        });
        clay.Bone = Bone.Head;
        clay.At(V(0, 0.94f, 0.28f), V(8, 0, 0), () =>
        {
            clay.Slab(
                Paper, Vector3.Zero, 0.3f,
                P(0, -0.34f), P(0.38f, 0.06f), P(0.34f, 0.48f), P(0.12f, 0.22f),
                P(-0.12f, 0.22f), P(-0.34f, 0.48f), P(-0.38f, 0.06f));
            // The head is 0.3 deep with its front at 0.15. The white muzzle reaches 0.17, so it
            // lies just above the paper.
            clay.Slab(White | Bare, V(0, -0.14f, 0.09f), 0.16f, P(0, -0.2f), P(0.2f, 0.06f), P(-0.2f, 0.06f));
            clay.PaperEyes(0.08f);
        });
    }

    private static void OrigamiFrost(Clay clay)
    {
        const uint Paper = 0xA8DCF8;
        clay.Stand(0.7f, 0.6f, 0.3f, 0.2f);
        clay.PaperLegs(0x7CB8E0);
        clay.Bone = Bone.Body;
        clay.PaperBody(Paper);
        clay.Bone = Bone.Tail;
        clay.At(V(0, 0.6f, -0.4f), V(-40, 0, 0), () => clay.Slab(Paper, Vector3.Zero, 0.1f, P(0.14f, 0), P(0, 0.7f), P(-0.14f, 0)));
        // Pair calls the function for both sides with the matching bone current. The factor side
        // mirrors the outline, so the left wing's corners run the other way round.
        clay.Pair(Bone.WingR, side => clay.At(V(side * 0.12f, 0.72f, -0.06f), V(-20, 0, 0), () =>
            clay.Slab(Team, Vector3.Zero, 0.08f, P(0, -0.16f), P(side * 0.84f, 0.5f), P(side * 0.16f, 0.3f))));
        clay.Bone = Bone.Head;
        clay.At(V(0, 0.72f, 0.3f), V(10, 0, 0), () =>
            clay.Slab(Paper, Vector3.Zero, 0.16f, P(0.12f, -0.1f), P(0.07f, 0.5f), P(-0.07f, 0.5f), P(-0.12f, -0.1f)));
        clay.At(V(0, 1.24f, 0.42f), V(14, 0, 0), () =>
        {
            clay.Slab(Paper, Vector3.Zero, 0.26f, P(0, -0.3f), P(0.26f, 0), P(0, 0.26f), P(-0.26f, 0));
            clay.PaperEyes(0.02f);
            // The beak is drawn pointing up and tipped forward by 70 degrees. It sits inside the
            // head's frame, so it follows the head's own tilt.
            clay.At(V(0, -0.2f, 0.1f), V(70, 0, 0), () => clay.Slab(0xFFD454, Vector3.Zero, 0.08f, P(0.07f, 0), P(0, 0.34f), P(-0.07f, 0)));
        });
        // The bone is still Head, so the two stars, which float free beside the figure, move with
        // its head.
        foreach (var (x, y) in new[] { (-0.6f, 1.04f), (0.6f, 1.04f) })
            clay.Slab(White, V(x, y, -0.12f), 0.06f, Star(0.13f, 0.05f, 6));
    }

    private static void OrigamiHush(Clay clay)
    {
        const uint Paper = 0xB48AE0;
        clay.Stand(0.6f, 0.5f, 0.24f, 0.3f);
        clay.Pair(Bone.LegR, side => clay.At(V(side * 0.3f, 0.16f, -0.1f), V(70, side * 20, 0), () =>
            clay.Slab(Paper, Vector3.Zero, 0.1f, P(side * 0.2f, -0.3f), P(side * 0.3f, 0.4f), P(-side * 0.16f, 0.1f))));
        clay.Bone = Bone.Body;
        // The outline is drawn upright and then tipped by 70 degrees, so its 0.34 of depth becomes
        // most of the body's height, and the animal crouches.
        clay.At(V(0, 0.34f, -0.04f), V(70, 0, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.34f,
            P(0.46f, 0.36f), P(0.3f, -0.44f), P(0, -0.56f), P(-0.3f, -0.44f), P(-0.46f, 0.36f)));
        clay.Ball(Night | Bare, V(0.06f, 0.54f, -0.18f), V(0.17f, 0.05f, 0.15f));
        clay.Bone = Bone.Head;
        clay.At(V(0, 0.72f, 0.3f), V(-10, 0, 0), () =>
        {
            clay.Slab(
                Paper, Vector3.Zero, 0.3f,
                P(0.46f, -0.2f), P(0.42f, 0.18f), P(0.24f, 0.38f), P(0.1f, 0.2f),
                P(-0.1f, 0.2f), P(-0.24f, 0.38f), P(-0.42f, 0.18f), P(-0.46f, -0.2f));
            // This head is wider than those of the other two, 0.46 to a side, so the eyes sit
            // farther apart than the default.
            clay.PaperEyes(0.12f, 0.22f);
            // Two boards, turned 42 degrees each way, cross below the eyes. Their middle at 0.17
            // is in front of the paper's face at 0.15.
            foreach (var turn in new[] { 42, -42 })
                clay.At(V(0, -0.09f, 0.17f), V(0, 0, turn), () => clay.Slab(White | Bare, Vector3.Zero, 0.05f, Board(0.17f, 0.035f)));
        });
        clay.Pair(Bone.ArmR, side => clay.At(V(side * 0.4f, 0.28f, 0.26f), V(30, 0, side * 30), () =>
            clay.Slab(Paper, Vector3.Zero, 0.1f, P(0.09f, 0.16f), P(0, -0.3f), P(-0.09f, 0.16f))));
    }

    /// <summary>
    /// Only the tip of the leg moves with side, so both feet point slightly outward while the top
    /// stays the same.
    /// </summary>
    private static void PaperLegs(this Clay clay, uint color) => clay.Pair(Bone.LegR, side =>
        clay.At(V(side * 0.18f, 0.34f, 0), V(0, 0, 0), () =>
            clay.Slab(color, Vector3.Zero, 0.2f, P(-0.1f, 0.1f), P(0.1f, 0.1f), P(side * 0.06f, -0.34f))));

    /// <summary>A folded body that shows its team along the back.</summary>
    private static void PaperBody(this Clay clay, uint color)
    {
        // The outline is the body seen from the side. The quarter turn around y lays it along the
        // figure, and the depth of 0.56 becomes the width.
        clay.At(V(0, 0.54f, 0), V(0, 90, 0), () => clay.Slab(
            color, Vector3.Zero, 0.56f,
            P(0.5f, 0.1f), P(0.2f, 0.2f), P(-0.4f, 0.26f), P(-0.34f, -0.2f), P(0.3f, -0.2f)));
        clay.At(V(0, 0.68f, -0.06f), V(90, 0, 0), () => clay.Slab(
            Team, Vector3.Zero, 0.14f,
            P(0.24f, 0.32f), P(0.3f, -0.3f), P(0, -0.46f), P(-0.3f, -0.3f), P(-0.24f, 0.32f)));
    }

    /// <summary>
    /// Must be called inside the frame of the head. The eyes are centred at 0.14 and reach 0.19,
    /// which fits heads about 0.3 deep; on a much deeper one they would sink in.
    /// </summary>
    private static void PaperEyes(this Clay clay, float y, float apart = 0.15f) => Both(side =>
    {
        clay.Ball(Night | Bare | Shiny, V(side * apart, y, 0.14f), V(0.065f, 0.1f, 0.05f));
        // The glint is left out of coarse clay. Its shift of 0.02 is not mirrored, so both eyes
        // catch the light on the same side.
        if (clay.IsFine)
            clay.Ball(White | Bare | Glow, V(side * apart + 0.02f, y + 0.04f, 0.185f), 0.025f);
    });

    private static void ButtonGuard(Clay clay)
    {
        const uint Peg = 0xF0CFA0;
        clay.Stand();
        clay.Bone = Bone.Root;
        clay.Pair(Bone.LegR, side => clay.Ball(0x6B8AC8, V(side * 0.15f, 0.1f, 0.05f), V(0.14f, 0.1f, 0.19f)));
        clay.Bone = Bone.Body;
        clay.Turned(0x6B8AC8, V(0, 0.14f, 0), (0.7f, 0.16f), (0.56f, 0.26f), (0.1f, 0.34f), (0, 0.28f));
        clay.Cape(Team, 0.86f, 0.28f, 0.66f);
        clay.Head(Peg, 0.36f, 0.35f);
        clay.Face(V(0, 1.12f, 0.35f), 0.15f);
        clay.At(V(0, 1.26f, -0.06f), V(-16, 0, 0), () =>
        {
            // The helmet leans back by 16 degrees, as the jesters' cap does. The plume shares its
            // frame, so the two stay together if the tilt changes.
            clay.Turned(Gold, Vector3.Zero, (0.26f, 0.2f), (0.22f, 0.32f), (0.02f, 0.4f), (0, 0.3f));
            clay.Ball(Team, V(0, 0.32f, -0.04f), V(0.07f, 0.2f, 0.3f));
        });
        clay.Arm(1, 0x6B8AC8, Peg, V(0.24f, 0.76f, 0.02f), V(0.44f, 0.62f, 0.2f), 0.1f);
        clay.Hold(1, V(20, 0, -6), () =>
        {
            clay.Staff(0.86f, 0.3f, Steel, 0.03f);
            clay.Ball(Red, V(0, -0.34f, 0), 0.09f);
        });
        // The shield is the Button method itself, which draws around its own origin and faces
        // forward, so it can be placed at the arm without another turn.
        clay.ShieldArm(0x6B8AC8, V(-0.24f, 0.76f, 0.02f), V(-0.36f, 0.56f, 0.24f), Button);
    }

    private static void Button(Clay clay)
    {
        // Turned spins its outline around y. The quarter turn brings the top of the button to the
        // front, where the holes below expect it at about z = 0.07.
        clay.At(Vector3.Zero, V(90, 0, 0), () =>
        {
            clay.Turned(Team | Shiny, Vector3.Zero, (0.05f, 0.36f), (0.07f, 0.42f), (0.04f, 0.5f), (-0.05f, 0.5f), (-0.07f, 0.4f));
            clay.Turned(TeamPale | Bare, Vector3.Zero, (0.07f, 0.3f), (0.03f, 0.36f));
        });
        // The nested calls give four holes, one for each pair of signs. They are dark balls that
        // reach z = 0.1, not openings.
        Both(side => Both(up => clay.Ball(Night | Bare, V(side * 0.11f, up * 0.11f, 0.06f), V(0.06f, 0.06f, 0.04f))));
    }

    private static void JugglingJester(Clay clay)
    {
        clay.Jester(0x9B6BF0, 0xFFC42E);
        clay.JesterCap(Team, 0xFFF1DA);
        clay.Arms(0x9B6BF0, Cloth, 0.1f);
        clay.Hold(1, Vector3.Zero, () => clay.Ball(Red | Shiny, V(0, 0.1f, 0), 0.13f));
        clay.Hold(-1, Vector3.Zero, () => clay.Ball(0x5CC3FF | Shiny, V(0, 0.1f, 0), 0.13f));
        // The third ball hangs from the root, above the head, so it follows neither the head nor a
        // hand as the other two do.
        clay.Bone = Bone.Root;
        clay.Ball(0xFFD454 | Shiny, V(0, 1.96f, 0.16f), 0.13f);
    }

    private static void BalloonJester(Clay clay)
    {
        clay.Jester(0xFF8A4F, 0xFFF1DA);
        clay.JesterCap(0xFF8A4F, 0xFFF1DA);
        // String and balloon belong to the root, so they do not swing with the arm. The string
        // starts beside the left hand, and a change to that arm below needs the same change here.
        clay.Bone = Bone.Root;
        clay.Tube(Cream, (V(-0.3f, 0.84f, 0), 0.018f), (V(-0.12f, 1.9f, -0.1f), 0.018f));
        clay.Ball(Team | Shiny, V(-0.1f, 2.32f, -0.12f), V(0.46f, 0.52f, 0.46f));
        // The knot spans 1.76 to 1.86 and the balloon ends at 1.8, so they overlap without a gap.
        clay.Turned(Team, V(-0.12f, 1.76f, -0.12f), (0.1f, 0.03f), (0, 0.08f));
        clay.Arm(-1, 0xFF8A4F, Cloth, V(-0.22f, 0.76f, 0.02f), V(-0.34f, 0.92f, 0.1f), 0.1f);
        clay.Arm(1, 0xFF8A4F, Cloth, V(0.22f, 0.76f, 0.02f), V(0.24f, 0.56f, 0.34f), 0.1f);
        clay.At(V(0.02f, 0.5f, 0.46f), Vector3.Zero, () => clay.Bomb(0.22f));
        // The path is built on that of the right arm, which All replaces for this figure. Reading
        // it from the skeleton keeps the two in step. The point is then placed by hand and added
        // to the ends.
        var hand = clay.Skeleton.PathOf(Bone.ArmR) + "/L_Hand/L_Weapon";
        clay.Skeleton[hand] = V(0.1f, 1.12f, 0.48f);
        clay.Ends.Add(hand);
    }

    private static void JesterKing(Clay clay)
    {
        clay.Stand(1.36f, 1.2f, 0.6f, 0.44f);
        // Both leg joints move to the middle of the ball. Its centre is as high as its radius,
        // 0.42, so it rests on the ground and can turn in place.
        clay.Pair(Bone.LegR, side => clay.Skeleton[clay.Bone] = V(0, 0.42f, 0));
        clay.Bone = Bone.LegR;
        clay.Ball(0xF0445A | Shiny, V(0, 0.42f, 0), 0.42f);
        // The stripe is turned to run around the x axis, in the direction of rolling. Its radius
        // of 0.425 lifts it just above the ball, and its edges at 0.36 end inside, so no rim
        // shows.
        clay.At(V(0, 0.42f, 0), V(0, 0, 90), () =>
            clay.Turned(White, Vector3.Zero, (0.1f, 0.36f), (0.08f, 0.425f), (-0.08f, 0.425f), (-0.1f, 0.36f)));
        clay.Bone = Bone.Body;
        clay.Ball(0x9B6BF0, V(0, 1.08f, 0), V(0.54f, 0.44f, 0.46f));
        clay.Ball(0xFFC42E | Bare, V(0.16f, 1.06f, 0.08f), V(0.4f, 0.38f, 0.4f));
        for (var i = 0; i < 2; i++)
            clay.Ball(Red, V(0, 1.18f - i * 0.2f, 0.48f), 0.07f);
        clay.Turned(Team, V(0, 1.4f, 0), (0.08f, 0.26f), (0.05f, 0.54f), (-0.03f, 0.58f), (-0.08f, 0.3f));
        clay.Bone = Bone.Head;
        clay.Ball(Cloth, V(0, 1.72f, 0.04f), V(0.42f, 0.36f, 0.38f));
        clay.Face(V(0, 1.74f, 0.41f), 0.18f);
        clay.Ball(Red | Shiny, V(0, 1.66f, 0.43f), 0.08f);
        // The cap is made for a common head and sits at 1.24. Lifting the frame by 0.66 brings it
        // to 1.9, onto this larger one.
        clay.At(V(0, 0.66f, -0.04f), Vector3.Zero, () => clay.JesterCap(Team, 0xFFC42E));
        clay.At(V(0, 1.98f, 0), V(-14, 0, 0), () => clay.Crown(0.27f));
        clay.Bone = Bone.Root;
        clay.Fuse(V(0, 2.18f, -0.05f), 0.19f);
        clay.Arm(-1, 0x9B6BF0, Cloth, V(-0.46f, 1.2f, 0.02f), V(-0.68f, 1.04f, 0.2f), 0.14f);
        clay.Arm(1, 0xFFC42E, Cloth, V(0.46f, 1.2f, 0.02f), V(0.68f, 1.04f, 0.2f), 0.14f);
    }

    /// <summary>A rag doll in two colours without cap and arms.</summary>
    private static void Jester(this Clay clay, uint left, uint right)
    {
        clay.Stand();
        clay.Pair(Bone.LegR, side =>
        {
            // The shoes take the colour of the other leg, so the two colours cross over at the
            // ankle.
            clay.Tube(side > 0 ? right : left, (V(side * 0.16f, 0.42f, 0), 0.12f), (V(side * 0.17f, 0.16f, 0), 0.1f));
            clay.Tube(
                side > 0 ? left : right, (V(side * 0.17f, 0.1f, -0.02f), 0.11f),
                (V(side * 0.18f, 0.1f, 0.2f), 0.1f), (V(side * 0.18f, 0.2f, 0.3f), 0.05f));
        });
        clay.Bone = Bone.Body;
        clay.Turned(left, V(0, 0.32f, 0), (0.52f, 0.17f), (0.34f, 0.3f), (0.06f, 0.36f), (0, 0.3f));
        // A ball pushed out through one side of the body gives that half the second colour,
        // without cutting the body in two.
        clay.At(V(0.11f, 0.54f, 0.02f), V(0, 0, 6), () => clay.Ball(right | Bare, Vector3.Zero, V(0.23f, 0.26f, 0.31f)));
        clay.Turned(Team, V(0, 0.8f, 0), (0.06f, 0.18f), (0.04f, 0.36f), (-0.02f, 0.4f), (-0.06f, 0.2f));
        clay.Head(Cloth, 0.4f, 0.36f);
        clay.Face(V(0, 1.12f, 0.36f), 0.16f);
        clay.Ball(Red | Bare | Shiny, V(0, 1.05f, 0.4f), 0.055f);
    }

    /// <summary>A cap with two bent horns and bells, over a common head.</summary>
    private static void JesterCap(this Clay clay, uint left, uint right)
    {
        // Sets the bone itself, so it can follow any other part, but leaves it at Head. Callers
        // must set it again before shaping something else.
        clay.Bone = Bone.Head;
        clay.At(V(0, 1.24f, -0.06f), V(-16, 0, 0), () =>
        {
            clay.Turned(left, Vector3.Zero, (0.3f, 0.14f), (0.2f, 0.32f), (0.02f, 0.42f), (-0.02f, 0.3f));
            clay.Band(Gold, 0.02f, 0.42f, 0.07f);
            Both(side =>
            {
                // The horns thin from 0.2 to 0.05 as they rise to 0.36 and bend down to 0.08, and
                // the bells sit just below their tips.
                clay.Tube(
                    side > 0 ? right : left, (V(side * 0.12f, 0.18f, 0), 0.2f), (V(side * 0.4f, 0.36f, 0), 0.15f),
                    (V(side * 0.62f, 0.26f, 0), 0.09f), (V(side * 0.68f, 0.08f, 0), 0.05f));
                clay.Ball(Gold, V(side * 0.69f, 0, 0), 0.08f);
            });
        });
    }

    private static void TeapotGenie(Clay clay)
    {
        const uint Steam = 0x7CC8F0;
        clay.Stand(1.06f, 0.94f, 0.4f, 0.32f);
        clay.Bone = Bone.Tail;
        // The steam takes the place of legs. It swings from side to side as it sinks, drifts back
        // and thins from 0.27 to 0.06.
        clay.Tube(
            Steam, (V(0, 0.52f, -0.02f), 0.27f), (V(0.1f, 0.32f, -0.1f), 0.2f),
            (V(-0.06f, 0.16f, -0.22f), 0.13f), (V(0.1f, 0.1f, -0.4f), 0.06f));
        clay.Bone = Bone.Body;
        clay.Ball(Steam, V(0, 0.8f, 0), V(0.4f, 0.32f, 0.3f));
        clay.At(V(0, 0.56f, 0), Vector3.Zero, () => clay.Band(Team, 0, 0.31f, 0.18f));
        clay.Slab(Team, V(0.1f, 0.42f, 0.3f), 0.07f, P(0.1f, 0.14f), P(-0.1f, 0.14f), P(-0.14f, -0.24f), P(0.06f, -0.18f));
        clay.Bone = Bone.Head;
        clay.Ball(Steam, V(0, 1.3f, 0.02f), V(0.37f, 0.34f, 0.34f));
        clay.Face(V(0, 1.3f, 0.34f), 0.16f);
        clay.Turned(Night, V(0, 1.0f, 0.28f), (0.05f, 0.045f), (0, 0.05f), (-0.12f, 0.01f));
        clay.At(V(0, 1.46f, -0.06f), V(-18, 0, 0), () =>
        {
            clay.Ball(Team, V(0, 0.08f, 0), V(0.44f, 0.24f, 0.4f));
            // The band is tilted on two axes, so it looks wound around the turban rather than set
            // level.
            clay.At(V(0, 0.06f, 0), V(10, 0, 10), () => clay.Band(White, 0, 0.44f, 0.1f));
            clay.Ball(Gold, V(0, 0.12f, 0.38f), V(0.1f, 0.11f, 0.05f));
            clay.Tube(Red, (V(0, 0.22f, 0.34f), 0.05f), (V(0, 0.5f, 0.34f), 0.04f));
        });
        clay.Pair(Bone.ArmR, side =>
        {
            // The forearms come in to 0.08 from the middle at z = 0.38, in front of the body, so
            // the arms look folded.
            clay.Tube(
                Steam, (V(side * 0.36f, 0.92f, 0), 0.12f),
                (V(side * 0.5f, 0.72f, 0.14f), 0.11f), (V(side * 0.08f, 0.7f, 0.38f), 0.1f));
            clay.At(V(side * 0.44f, 0.72f, 0.2f), V(0, 0, 90), () => clay.Band(Gold, 0, 0.13f, 0.08f));
        });
        // The coarse figure goes without its pot.
        if (clay.IsFine)
            clay.At(V(0.62f, 0.3f, 0.2f), Vector3.Zero, () => Teapot(clay));
    }

    /// <summary>
    /// Drawn around the middle of the pot, not its foot, so a caller places it by its centre. The
    /// spout points forward and the handle back.
    /// </summary>
    private static void Teapot(Clay clay)
    {
        const uint Pot = 0xFFF6E6 | Shiny;
        clay.Ball(Pot, Vector3.Zero, V(0.3f, 0.24f, 0.28f));
        clay.Band(Team, 0, 0.3f, 0.1f);
        clay.Turned(Pot, V(0, 0.18f, 0), (0.08f, 0.08f), (0.04f, 0.17f), (0, 0.19f));
        clay.Ball(Gold, V(0, 0.29f, 0), 0.06f);
        clay.Tube(Pot, (V(0, -0.02f, 0.22f), 0.09f), (V(0, 0.06f, 0.4f), 0.06f), (V(0, 0.2f, 0.48f), 0.05f));
        // Both ends of the handle stop at z = -0.24, where they meet the wall of the pot, so the
        // loop looks closed.
        clay.Tube(
            Gold, (V(0, 0.12f, -0.24f), 0.04f), (V(0, 0.1f, -0.44f), 0.04f),
            (V(0, -0.08f, -0.42f), 0.04f), (V(0, -0.12f, -0.24f), 0.04f));
    }
}
