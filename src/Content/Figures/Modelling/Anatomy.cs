using System.Numerics;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>
/// Parts that many figures share. Rules of the style: a big head, short limbs, few strong colours, a headgear that
/// nobody else has, and one large piece in the team's colour that shows from above and from behind. Hats sit far back,
/// so that the steep camera still sees the face.
/// </summary>
internal static class Anatomy
{
    public static Vector3 V(float x, float y, float z) => new(x, y, z);

    public static Vector2 P(float x, float y) => new(x, y);

    /// <summary>Makes the same pieces on both sides; the argument is +1 for the right side and -1 for the left.</summary>
    public static void Both(Action<float> build)
    {
        build(1);
        build(-1);
    }

    /// <summary>The same for a right bone and its left twin.</summary>
    public static void Pair(this Clay clay, Bone right, Action<float> build) => Both(side =>
    {
        clay.Bone = side > 0 ? right : right + 1;
        build(side);
    });

    /// <summary>Places pieces around a circle, turned to face outwards.</summary>
    public static void Around(this Clay clay, int count, float radius, float y, Action<int> build, float start = 0)
    {
        for (var i = 0; i < count; i++)
        {
            var degrees = start + i * 360f / count;
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            clay.At(V(radius * sin, y, radius * cos), V(0, degrees, 0), () => build(i));
        }
    }

    /// <summary>The common skeleton of everything with two arms and two legs.</summary>
    public static void Stand(this Clay clay, float neck = 0.86f, float shoulder = 0.74f, float hip = 0.4f, float wide = 0.24f)
    {
        var bones = clay.Skeleton;
        bones[Bone.Body] = V(0, hip, 0);
        bones[Bone.Head] = V(0, neck, 0);
        bones[Bone.Tail] = V(0, hip, -0.25f);
        Both(side =>
        {
            bones[side > 0 ? Bone.ArmR : Bone.ArmL] = V(side * wide, shoulder, 0);
            bones[side > 0 ? Bone.LegR : Bone.LegL] = V(side * 0.17f, hip, 0);
            bones[side > 0 ? Bone.WingR : Bone.WingL] = V(side * 0.1f, shoulder, -0.2f);
        });
    }

    public static void Legs(this Clay clay, uint shoe, uint leg, float apart = 0.18f) => clay.Pair(Bone.LegR, side =>
    {
        clay.Tube(leg, (V(side * apart, 0.42f, 0), 0.1f), (V(side * apart, 0.16f, 0), 0.1f));
        clay.Ball(shoe, V(side * apart * 1.05f, 0.12f, 0.06f), V(0.155f, 0.125f, 0.22f));
    });

    public static void Arm(this Clay clay, float side, uint sleeve, uint hand, Vector3 shoulder, Vector3 to, float thick = 0.12f)
    {
        clay.Bone = side > 0 ? Bone.ArmR : Bone.ArmL;
        clay.Tube(sleeve, (shoulder, thick * 0.9f), (to, thick));
        clay.Ball(hand, to + Vector3.Normalize(to - shoulder) * thick * 0.9f, thick * 1.02f);
    }

    /// <summary>
    /// A left arm with a node on which the game hangs the shield, a model of its own. Portraits show it in place.
    /// </summary>
    public static void ShieldArm(
        this Clay clay, uint color, Vector3 shoulder, Vector3 to,
        Action<Clay> shield, string below = "/L_Arm_B/L_Hand/L_Weapon")
    {
        clay.Arm(-1, color, color, shoulder, to);
        var node = clay.Skeleton.PathOf(Bone.ArmL) + below;
        clay.Skeleton[node] = to + V(-0.04f, -0.02f, 0.2f);
        clay.Ends.Add(node);
        if (clay.IsFine)
            clay.At(clay.Skeleton[node], Vector3.Zero, () => shield(clay));
    }

    /// <summary>Both arms, held a little forward.</summary>
    public static void Arms(this Clay clay, uint sleeve, uint hand, float thick = 0.11f) =>
        Both(side => clay.Arm(side, sleeve, hand, V(side * 0.23f, 0.76f, 0.03f), V(side * 0.44f, 0.6f, 0.22f), thick));

    /// <summary>Puts something into the right hand (+1) or the left one (-1).</summary>
    public static void Hold(this Clay clay, float side, Vector3 turn, Action build)
    {
        clay.Bone = side > 0 ? Bone.ArmR : Bone.ArmL;
        clay.Carry(V(side * 0.52f, 0.6f, 0.32f), turn, build);
    }

    /// <summary>A dress, coat or robe down to the knees. Leaves the body as the bone in work.</summary>
    public static void Robe(this Clay clay, uint color, float hem = 0.42f)
    {
        clay.Bone = Bone.Body;
        clay.Turned(color, V(0, 0.25f, 0), (0.62f, 0.17f), (0.36f, 0.31f), (0.04f, hem), (0, hem * 0.8f));
    }

    /// <summary>A round head. Leaves it as the bone in work.</summary>
    public static void Head(this Clay clay, uint color, float wide = 0.43f, float high = 0.37f)
    {
        clay.Bone = Bone.Head;
        clay.Ball(color, V(0, 1.12f, 0), V(wide, high, 0.38f));
    }

    /// <summary>Ears like tents.</summary>
    public static void PointedEars(this Clay clay, uint color, uint inner, float apart = 0.27f, float y = 1.38f, float high = 0.3f) =>
        Both(side => clay.At(V(side * apart, y, -0.02f), V(-8, 0, -side * 20), () =>
        {
            clay.Turned(color, Vector3.Zero, (high, 0.03f), (0.02f, 0.15f), (-0.1f, 0.16f));
            clay.Slab(inner | Bare, V(0, 0.06f, 0.11f), 0.05f, P(0, high * 0.6f), P(-0.075f, -0.04f), P(0.075f, -0.04f));
        }));

    public static void RoundEars(this Clay clay, uint color, uint inner, float radius = 0.15f, float apart = 0.33f, float y = 1.4f) =>
        Both(side =>
        {
            clay.Ball(color, V(side * apart, y, -0.04f), V(radius, radius, 0.07f));
            clay.Ball(inner | Bare, V(side * apart, y, 0.01f), V(radius * 0.62f, radius * 0.62f, 0.05f));
        });

    public static void Snout(this Clay clay, uint color, uint nose = Night, float wide = 0.17f, float y = 1.0f)
    {
        clay.Ball(color | Bare, V(0, y, 0.35f), V(wide, wide * 0.68f, 0.12f));
        clay.Ball(nose | Bare | Shiny, V(0, y + 0.06f, 0.46f), V(0.055f, 0.04f, 0.04f));
    }

    /// <summary>A body on four legs; the front ones are the arms. The head sits above its front.</summary>
    public static void Quadruped(this Clay clay, uint color, uint feet, float thick = 0.29f)
    {
        var bones = clay.Skeleton;
        bones[Bone.Body] = V(0, 0.42f, -0.1f);
        bones[Bone.Head] = V(0, 0.66f, 0.2f);
        bones[Bone.Tail] = V(0, 0.56f, -0.42f);
        clay.Pair(Bone.ArmR, side =>
        {
            bones[clay.Bone] = V(side * 0.16f, 0.4f, 0.2f);
            clay.Tube(color, (V(side * 0.16f, 0.36f, 0.2f), 0.1f), (V(side * 0.16f, 0.1f, 0.2f), 0.09f));
            clay.Ball(feet, V(side * 0.16f, 0.07f, 0.24f), V(0.11f, 0.08f, 0.14f));
        });
        clay.Pair(Bone.LegR, side =>
        {
            bones[clay.Bone] = V(side * 0.16f, 0.4f, -0.28f);
            clay.Tube(color, (V(side * 0.16f, 0.36f, -0.28f), 0.11f), (V(side * 0.16f, 0.1f, -0.28f), 0.09f));
            clay.Ball(feet, V(side * 0.16f, 0.07f, -0.24f), V(0.11f, 0.08f, 0.14f));
        });
        clay.Bone = Bone.Body;
        clay.Ball(color, V(0, 0.5f, -0.06f), V(thick, thick * 0.92f, 0.46f));
    }

    /// <summary>Eyes and cheeks, and in portraits lights and a mouth, on a head whose front is at a place.</summary>
    public static void Face(this Clay clay, Vector3 at, float apart = 0.16f, uint eye = Night, bool smiles = true)
    {
        Both(side =>
        {
            clay.Ball(eye | Bare | Shiny, at + V(side * apart, 0, -0.02f), V(0.078f, 0.122f, 0.06f));
            clay.Ball(Blush, at + V(side * (apart + 0.13f), -0.13f, -0.09f), V(0.075f, 0.045f, 0.05f));
            if (clay.IsFine)
                clay.Ball(White | Bare | Glow, at + V(side * apart + 0.025f, 0.05f, 0.035f), 0.03f);
        });
        if (clay.IsFine && smiles)
            clay.Smile(at + V(0, -0.1f, 0.02f));
    }

    public static void Smile(this Clay clay, Vector3 at, float half = 0.05f, uint color = 0x7A2F3F) => clay.Tube(
        color | Bare,
        (at + V(-half, 0, 0), 0.014f),
        (at + V(-half * 0.4f, -0.03f, 0.005f), 0.015f),
        (at + V(half * 0.4f, -0.03f, 0.005f), 0.015f),
        (at + V(half, 0, 0), 0.014f));

    /// <summary>A cape or coat tail that hangs from the shoulders: what the own side shows to its player.</summary>
    public static void Cape(this Clay clay, uint color, float top = 0.8f, float width = 0.3f, float length = 0.56f) =>
        clay.At(V(0, top - length / 2, -0.3f), V(16, 0, 0), () => clay.Slab(
            color, Vector3.Zero, 0.1f,
            P(width * 0.72f, length / 2), P(-width * 0.72f, length / 2), P(-width * 1.2f, -length * 0.42f),
            P(0, -length * 0.56f), P(width * 1.2f, -length * 0.42f)));

    /// <summary>A band around something round: belt, collar, headband.</summary>
    public static void Band(this Clay clay, uint color, float y, float radius, float high = 0.12f) => clay.Turned(
        color, V(0, y, 0), (high / 2, radius * 0.8f), (high * 0.4f, radius), (-high * 0.4f, radius * 1.02f), (-high / 2, radius * 0.8f));

    /// <summary>The outline of a star.</summary>
    public static Vector2[] Star(float outer, float inner, int points = 5)
    {
        var outline = new Vector2[points * 2];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            outline[i] = new Vector2(sin, cos) * (i % 2 == 0 ? outer : inner);
        }

        return outline;
    }

    /// <summary>The outline of a leaf or feather that grows upwards from the origin.</summary>
    public static Vector2[] Blade(float halfWidth, float length) =>
    [
        P(0, 0), P(halfWidth * 0.8f, length * 0.25f), P(halfWidth, length * 0.5f), P(halfWidth * 0.6f, length * 0.8f),
        P(0, length), P(-halfWidth * 0.6f, length * 0.8f), P(-halfWidth, length * 0.5f), P(-halfWidth * 0.8f, length * 0.25f),
    ];

    /// <summary>The outline of a rectangle around the origin.</summary>
    public static Vector2[] Board(float halfWidth, float halfHeight) =>
        [P(halfWidth, -halfHeight), P(halfWidth, halfHeight), P(-halfWidth, halfHeight), P(-halfWidth, -halfHeight)];
}
