using Qel.Engine;
using static Qel.Content.Figures.Anatomy;
using static Qel.Content.Figures.Paint;
using static Qel.Content.Figures.Steps;

namespace Qel.Content.Figures;

/// <summary>
/// Forest folk who watch a battle, in the fewest triangles that still have a face. They are named after whom they look up to.
/// </summary>
internal static class Spectators
{
    public const float Detail = 0.62f;

    /// <summary>What each of them can do. Their owner chooses by these names.</summary>
    private static readonly Clip[] _clips =
    [
        Loop("Idle", 2.4f, (puppet, t) =>
        {
            puppet[Bone.Root].Turn(z: 4 * Wave(t));
            puppet.Stretch(0.03f * Wave(t * 2));
            puppet.Arms(0, 20 + 6 * Wave(t * 2));
        }),
        Loop("Stun", 1.6f, (puppet, t) =>
        {
            puppet[Bone.Root].Turn(-5, 12 * Wave(t * 2));
            puppet.Arms(0, 140 + 5 * Wave(t * 4));
        }),
        Loop("Support", 1.2f, (puppet, t) =>
        {
            var up = MathF.Abs(Wave(t));
            puppet[Bone.Root].Move(y: 0.2f * up);
            puppet.Stretch(0.12f * up - 0.05f);
            puppet.Arms(0, 115 + 40 * Wave(t * 2));
        }),
    ];

    public static IReadOnlyList<Figure> All { get; } =
    [
        Of(Male), Of(Female), Of(MuscleMan), Of(Mouse), Of(TrumpSword), Of(KnightTable), Of(Pig), Of(Wolf),
    ];

    public static Figure? Find(string name) => All.FirstOrDefault(figure => figure.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>A bear.</summary>
    private static void Male(Clay clay) => Sit(clay, 0xB98A5E, 0x4E9BE6, new(0.19f, 0.2f, 0.12f));

    /// <summary>A rabbit.</summary>
    private static void Female(Clay clay) => Sit(clay, 0xFBF4EE, 0xF58FB0, new(0.12f, 0.56f, 0.1f, Thickest: 0.6f));

    /// <summary>A raccoon.</summary>
    private static void MuscleMan(Clay clay) => Sit(clay, 0x9AA0BC, 0xF2B33D, new(0.21f, 0.24f, 0.11f), wide: 1.14f);

    private static void Mouse(Clay clay) => Sit(clay, 0xC9CCDC, 0xE9625C, new(0.24f, 0.34f, 0.16f, Thickest: 0.6f), wide: 0.9f);

    /// <summary>A fox.</summary>
    private static void TrumpSword(Clay clay) => Sit(clay, 0xF09A48, 0xFFF1DA, new(0.2f, 0.3f, 0.12f));

    /// <summary>A frog: what sticks up are its eyes.</summary>
    private static void KnightTable(Clay clay) => Sit(clay, 0x86C95A, 0x8A5BE0, new(0.17f, 0.2f, 0.13f, Thickest: 0.6f));

    private static void Pig(Clay clay) => Sit(clay, 0xF7B7C0, 0x58B98A, new(0.21f, 0.2f, 0.1f), wide: 1.06f);

    private static void Wolf(Clay clay) => Sit(clay, 0x7486AE, 0xFFC93C, new(0.19f, 0.34f, 0.11f));

    private static Figure Of(
        Action<Clay> shape, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(shape))] string name = "") =>
        new(shape, Gait.Still, Strike.Ram, name) { Kind = "Crowd", Clips = _clips };

    /// <param name="clay">Gets it.</param>
    /// <param name="fur">Of the head.</param>
    /// <param name="shirt">And of the body.</param>
    /// <param name="ear">Tells most who it is.</param>
    /// <param name="wide">Some need more room.</param>
    private static void Sit(Clay clay, uint fur, uint shirt, Ear ear, float wide = 1)
    {
        (fur, shirt) = (Soften(fur), Soften(shirt));
        clay.Thorn(shirt, 5, V(0, 0, 0), V(0, 0.85f, 0), 0.27f * wide);
        clay.Ball(fur, V(0, 0.72f, 0), V(0.31f * wide, 0.28f, 0.28f));
        Both(side =>
        {
            clay.Thorn(Night | Bare, 4, V(side * 0.12f, 0.74f, 0.1f), V(side * 0.13f, 0.75f, 0.36f), 0.09f, thickest: 0.15f);
            clay.Thorn(
                fur, 2, V(side * ear.Apart, 0.8f, 0),
                V(side * (ear.Apart + 0.05f), 0.9f + ear.Length, -0.02f), ear.Radius, ear.Thickest);
        });
        clay.Pair(Bone.ArmR, side =>
        {
            clay.Skeleton[clay.Bone] = V(side * 0.16f * wide, 0.44f, 0.02f);
            clay.Thorn(fur, 2, V(side * 0.14f * wide, 0.46f, 0.02f), V(side * 0.22f * wide, 0.08f, 0.12f), 0.08f, thickest: 0.7f);
        });
    }

    /// <summary>Nearer to the colour of the benches: who watches stays behind those who fight.</summary>
    private static uint Soften(uint color)
    {
        var soft = Color.Rgb(color).Mix(Color.Rgb(0xEBCFA4), 0.25f).ToBytes();
        return (soft & 255) << 16 | (soft & 0xFF00) | (soft >> 16 & 255);
    }

    private static Clip Loop(string name, float seconds, Action<Puppet, float> motion) =>
        new((pose, t) => motion(new Puppet(pose, BoneNames.Usual), t), seconds) { Name = name, Wrap = WrapMode.Loop };

    /// <summary>How far from the middle it stands, how long and how thick it is, and where along it.</summary>
    private readonly record struct Ear(float Apart, float Length, float Radius, float Thickest = 0.3f);
}
