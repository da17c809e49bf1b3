using static Qel.Content.Figures.Steps;
using static Qel.Engine.Ease;

namespace Qel.Content.Figures;

/// <summary>What happens to figures: they come, get hurt, fall, and cheer.</summary>
internal static class Fates
{
    private const float FallHeight = 3.2f;

    /// <summary>Drops in, gets flat on the ground and springs up.</summary>
    public static void Summon(Puppet puppet, float t)
    {
        var (height, stretch) = FallAt(t);
        var drop = height / FallHeight;
        puppet[Bone.Root].Move(y: height);
        puppet.Stretch(stretch);
        puppet.Arms(0, 90 * drop);
        puppet.Wings(50 * drop);
    }

    /// <summary>How high somebody who drops in still is, and how far he is stretched.</summary>
    public static (float Height, float Stretch) FallAt(float t)
    {
        var drop = 1 - InOut(Within(t, 0, 0.4f));
        var land = t < 0.4f ? 0 : MathF.Sin((t - 0.4f) / 0.6f * MathF.Tau) * (1 - t);
        return (FallHeight * drop, 0.3f * drop - 0.6f * land);
    }

    /// <summary>A building grows out of the ground.</summary>
    public static void Grow(Puppet puppet, float t)
    {
        var size = Spring(t);
        puppet[Bone.Root].Scale(size, size * (1 + 0.25f * Hop(t)));
    }

    public static void Hurt(Puppet puppet, float t)
    {
        var pain = Hop(t);
        puppet[Bone.Body].Turn(-23 * pain);
        puppet[Bone.Head].Turn(-17 * pain);
        puppet.Arms(0, 35 * pain);
        puppet.Stretch(-0.14f * pain);
    }

    /// <summary>Thrown back, arms and legs forward.</summary>
    public static void FlyBack(Puppet puppet, float t)
    {
        var back = Out(Within(t, 0, 0.3f));
        puppet[Bone.Root].Turn(-30 * back);
        puppet[Bone.Root].Move(y: 0.3f * Hop(t));
        puppet.Arms(-60 * back);
        puppet[Bone.LegR].Turn(-45 * back);
        puppet[Bone.LegL].Turn(-35 * back);
    }

    /// <summary>Tips over backwards, bounces, then shrinks away.</summary>
    public static void Die(Puppet puppet, float t)
    {
        Fall(puppet, Within(t, 0, 0.35f));
        var gone = InOut(Within(t, 0.7f, 1));
        puppet[Bone.Root].Scale(1 - gone, 1 - gone);
    }

    public static void Fall(Puppet puppet, float t)
    {
        var fall = InOut(t);
        puppet[Bone.Root].Turn(-83 * fall);
        puppet[Bone.Root].Move(y: 0.25f * fall + 0.5f * MathF.Sin(t * MathF.PI));
        puppet.Arms(0, 69 * fall);
    }

    /// <summary>Shakes, sinks and is gone.</summary>
    public static void Collapse(Puppet puppet, float t)
    {
        var gone = In(Within(t, 0.35f, 1));
        puppet[Bone.Root].Turn(z: 4 * Wave(t * 6) * (1 - gone));
        puppet[Bone.Root].Scale(1 + 0.25f * gone, 1 - gone);
    }

    /// <summary>Dizzy: the head goes around.</summary>
    public static void Reel(Puppet puppet, float t)
    {
        puppet[Bone.Body].Turn(6 * Wave(t), 0, 6 * Wave(t, 0.25f));
        puppet[Bone.Head].Turn(12 * Wave(t, 0.1f), 0, 14 * Wave(t, 0.35f));
        puppet.Arms(0, 25 + 8 * Wave(t * 2));
        puppet[Bone.Tail].Turn(y: 12 * Wave(t));
    }

    /// <summary>Jumps for joy with both arms up.</summary>
    public static void Cheer(Puppet puppet, float t)
    {
        var up = MathF.Abs(Wave(t));
        puppet[Bone.Root].Move(y: 0.35f * up);
        puppet.Arms(-70 - 40 * up, 20);
        puppet[Bone.Head].Turn(-7);
        puppet.Stretch(0.1f * up - 0.05f);
        puppet.Wings(30 * Wave(t * 3));
    }

    /// <summary>Gathers power: bent knees, trembling, ready to go.</summary>
    public static void Brace(Puppet puppet, float t)
    {
        puppet.Stretch(-0.08f + 0.015f * Wave(t * 6));
        puppet[Bone.Body].Turn(12);
        puppet[Bone.ArmR].Turn(-60 + 4 * Wave(t * 4));
        puppet[Bone.ArmL].Turn(25);
        puppet[Bone.Head].Turn(-10, 0, 3 * Wave(t * 2));
        puppet[Bone.Tail].Turn(-15, 20 * Wave(t * 2));
    }

    /// <summary>Off like an arrow.</summary>
    public static void Rush(Puppet puppet, float t)
    {
        puppet[Bone.Root].Move(y: 0.2f + 0.08f * Wave(t));
        puppet[Bone.Body].Turn(38);
        puppet[Bone.Head].Turn(-26);
        puppet.Arms(70 + 8 * Wave(t * 2), 12);
        puppet.Legs(60 * Wave(t * 2));
        puppet.Wings(25 * Wave(t * 4));
        puppet[Bone.Tail].Turn(-25);
    }
}
