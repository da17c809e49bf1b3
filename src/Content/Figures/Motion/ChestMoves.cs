using Qel.Engine;
using static Qel.Engine.Ease;

namespace Qel.Content.Figures;

/// <summary>What chests do: they fall from the sky, can hardly hold what is in them, and burst open.</summary>
internal static class ChestMoves
{
    private const float OpenDegrees = -112;

    public static IReadOnlyList<Clip> All { get; } = [Make("Fall", Fall, 0.9f), Make("Wait", Wait, 1.4f), Make("Open", Open, 1.2f)];

    private static Clip Make(string name, Action<Puppet, float> move, float seconds) =>
        new((pose, t) => move(new(pose, BoneNames.Usual), t), seconds) { Name = name };

    /// <summary>Lands after a third, jumps up once more and lets the lid clap.</summary>
    private static void Fall(Puppet chest, float t)
    {
        const float ground = 0.36f;
        var drop = 1 - In(Within(t, 0, ground));
        var hop = Hop(Within(t, 0.5f, 0.8f));
        var squash = Hop(Within(t, ground, 0.5f)) + 0.4f * Hop(Within(t, 0.8f, 1));
        chest[Bone.Root].Move(y: 5 * drop + 0.28f * hop);
        chest[Bone.Root].Turn(z: 14 * drop);
        chest.Stretch(0.24f * MathF.Min(1, 3 * drop) - 0.34f * squash);
        chest[Bone.Head].Turn(-26 * Hop(Within(t, 0.42f, 0.84f)));
    }

    /// <summary>Rests, and then something inside wants out.</summary>
    private static void Wait(Puppet chest, float t)
    {
        var stir = Hop(Within(t, 0.5f, 1));
        chest[Bone.Root].Turn(z: 5 * stir * MathF.Sin(t * 14 * MathF.PI));
        chest[Bone.Head].Turn(-9 * stir * MathF.Abs(MathF.Sin(t * 14 * MathF.PI)));
        chest.Stretch(0.05f * stir + 0.015f * MathF.Sin(t * MathF.Tau));
    }

    /// <summary>Ducks, shakes, and jumps as the lid flies up. Then it stays open.</summary>
    private static void Open(Puppet chest, float t)
    {
        const float burst = 0.34f;
        var duck = Out(Within(t, 0, 0.12f)) * (1 - Within(t, burst - 0.04f, burst));
        var hop = Hop(Within(t, burst, 0.62f));
        chest[Bone.Root].Move(y: 0.5f * hop);
        chest[Bone.Root].Turn(z: 4 * duck * MathF.Sin(t * 60));
        chest.Stretch(0.2f * hop - 0.24f * duck - 0.2f * Hop(Within(t, 0.62f, 0.85f)));
        chest[Bone.Head].Turn(OpenDegrees * Spring(Within(t, burst, 0.6f)) - 5 * duck * MathF.Abs(MathF.Sin(t * 60)));
    }
}
