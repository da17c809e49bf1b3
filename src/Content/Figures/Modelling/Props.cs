using System.Numerics;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;

namespace Qel.Content.Figures;

/// <summary>Things that several figures hold or wear, around the origin.</summary>
internal static class Props
{
    /// <summary>A bow that stands upright; its string is on the near side.</summary>
    public static void Bow(this Clay clay, float half, uint color = Wood)
    {
        clay.Tube(
            color,
            (V(0, half, -0.16f), 0.035f), (V(0, half * 0.65f, 0.02f), 0.05f), (V(0, 0, 0.1f), 0.055f),
            (V(0, -half * 0.65f, 0.02f), 0.05f), (V(0, -half, -0.16f), 0.035f));
        clay.Tube(Cream | Bare, (V(0, half, -0.16f), 0.014f), (V(0, -half, -0.16f), 0.014f));
    }

    /// <summary>A round bomb with a burning fuse.</summary>
    public static void Bomb(this Clay clay, float radius)
    {
        clay.Ball(0x3C3A5C | Shiny, Vector3.Zero, radius);
        clay.Tube(0xE9C08C, (V(0, radius * 0.9f, 0), 0.03f), (V(0.06f, radius * 1.45f, 0.02f), 0.03f));
        clay.Slab(0xFFE15A | Glow | Bare, V(0.08f, radius * 1.7f, 0.02f), 0.08f, Star(0.13f, 0.05f, 4));
    }

    /// <summary>A bomb on the figure whose fuse is a chain of nodes; the game lights its end.</summary>
    public static void Fuse(this Clay clay, Vector3 at, float radius)
    {
        const string Start = "C_Pelvis/Sw_C_Fuse_A";
        if (radius > 0)
            clay.Ball(0x3C3A5C | Shiny, at, radius);
        var top = at + V(0, radius * 0.84f, 0);
        clay.Tube(0xE9C08C, (top, 0.035f), (top + V(0.04f, 0.12f, 0), 0.035f), (top + V(0.1f, 0.22f, 0), 0.03f));
        clay.Skeleton[Start] = top;
        clay.Skeleton[Start + "/Sw_C_Fuse_B"] = top + V(0.04f, 0.1f, 0);
        clay.Skeleton[Start + "/Sw_C_Fuse_B/Sw_C_Fuse_C"] = top + V(0.08f, 0.18f, 0);
        clay.Skeleton[Start + "/Sw_C_Fuse_B/Sw_C_Fuse_C/C_Eff_Pos"] = top + V(0.1f, 0.24f, 0);
        clay.Ends.Add(Start + "/Sw_C_Fuse_B/Sw_C_Fuse_C/C_Eff_Pos");
    }

    /// <summary>The key in a toy's back; it turns by itself.</summary>
    public static void Key(this Clay clay, Vector3 at, uint color = Gold, float size = 1)
    {
        clay.Skeleton[Bone.Extra] = at;
        clay.Bone = Bone.Extra;
        clay.Tube(color, (at, 0.05f * size), (at + V(0, 0, -0.24f * size), 0.05f * size));
        Both(side => clay.Ball(color, at + V(side * 0.16f, 0, -0.3f) * size, V(0.17f, 0.13f, 0.05f) * size));
    }

    /// <summary>A wheel that stands upright and looks sidewards.</summary>
    public static void Wheel(this Clay clay, Vector3 at, float radius, uint rim = DarkWood, uint hub = Gold) =>
        clay.At(at, V(0, 0, 90), () =>
        {
            clay.Turned(rim, Vector3.Zero, (0.07f, radius * 0.8f), (0.05f, radius), (-0.05f, radius), (-0.07f, radius * 0.8f));
            clay.Ball(hub, Vector3.Zero, V(radius * 0.4f, 0.1f, radius * 0.4f));
        });

    /// <summary>A pole that stands upright in a hand, as long as that above and below it.</summary>
    public static void Staff(this Clay clay, float above, float below = 0.4f, uint color = Wood, float thick = 0.04f) =>
        clay.Tube(color, (V(0, -below, 0), thick), (V(0, above, 0), thick));

    /// <summary>A sword that points upwards.</summary>
    public static void Sword(this Clay clay, float length, uint blade = Steel, uint guard = Gold)
    {
        clay.Slab(
            blade, V(0, 0.12f + length / 2, 0), 0.09f,
            P(0.09f, -length / 2), P(0.1f, length * 0.3f), P(0, length / 2),
            P(-0.1f, length * 0.3f), P(-0.09f, -length / 2));
        clay.Ball(guard, V(0, 0.12f, 0), V(0.18f, 0.06f, 0.07f));
    }

    /// <summary>A crown with its points up; its band is at the origin.</summary>
    public static void Crown(this Clay clay, float radius, int points = 5, uint color = Gold)
    {
        clay.Turned(
            color, Vector3.Zero,
            (radius * 0.7f, radius * 0.52f), (radius * 0.8f, radius), (0, radius * 0.87f), (-0.02f, radius * 0.45f));
        clay.Around(points, radius * 0.87f, radius * 0.7f, _ =>
            clay.Turned(color, Vector3.Zero, (radius * 0.87f, 0.01f), (0, radius * 0.37f), (-0.04f, radius * 0.26f)));
    }

    /// <summary>A box with a ribbon around it and a bow on top.</summary>
    public static void Parcel(this Clay clay, float half, uint paper, uint ribbon)
    {
        clay.Slab(paper, Vector3.Zero, half * 2.1f, Board(half, half * 0.86f));
        clay.Slab(ribbon | Bare, Vector3.Zero, half * 2.2f, Board(half * 0.17f, half * 0.9f));
        clay.At(Vector3.Zero, V(0, 90, 0), () => clay.Slab(ribbon | Bare, Vector3.Zero, half * 2.2f, Board(half * 0.17f, half * 0.9f)));
        Both(side => clay.At(V(side * half * 0.46f, half * 1.06f, 0), V(0, 0, side * 24), () =>
            clay.Ball(ribbon, Vector3.Zero, V(half * 0.5f, half * 0.28f, half * 0.26f))));
    }
}
