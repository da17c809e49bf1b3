/*
 * Moves the bones for standing, hovering and each gait. Walk picks the motion by gait, and most of
 * them are built from Wave, whose shift lets one bone run ahead of another. Time must enter a wave
 * as a whole multiple, and wheels must make whole turns, or the loop would jump where it starts
 * again. Hover stands apart from Walk because other clips need it too; for flyers and floaters
 * Walk calls it itself.
 */
using static Qel.Engine.Ease;

namespace Qel.Content.Figures;

/// <summary>How figures stand and get along. Each motion is a loop: the time runs from 0 to 1.</summary>
internal static class Steps
{
    /// <summary>A sine wave, once through a loop.</summary>
    public static float Wave(float t, float shift = 0) => MathF.Sin((t + shift) * MathF.Tau);

    /// <summary>
    /// Body height and width change against each other, and the arms swing in opposite directions.
    /// Extra makes one full turn, so its end meets its start.
    /// </summary>
    public static void Breathe(Puppet puppet, float t)
    {
        var wave = Wave(t);
        puppet[Bone.Body].Scale(1 + 0.015f * wave, 1 - 0.025f * wave);
        puppet[Bone.Head].Turn(z: 3 * Wave(t, 0.2f));
        puppet[Bone.ArmR].Turn(5 * wave);
        puppet[Bone.ArmL].Turn(-5 * wave);
        puppet[Bone.Tail].Turn(y: 17 * wave);
        puppet[Bone.Extra].Turn(z: 360 * t);
    }

    /// <summary>What keeps some figures in the air, whatever else they do.</summary>
    public static void Hover(Puppet puppet, Gait gait, float t)
    {
        // A floater stays between 0.08 and 0.24 above its place, while a flyer further down sinks
        // to 0 and rises to 0.2. Other gaits are left alone.
        if (gait == Gait.Floater)
            puppet[Bone.Root].Move(y: 0.16f + 0.08f * Wave(t));
        if (gait != Gait.Flyer)
            return;

        puppet[Bone.Root].Move(y: 0.1f + 0.1f * Wave(t));
        puppet.Wings(34 * Wave(t * 4));
        puppet[Bone.Tail].Turn(14 * Wave(t, 0.3f));
    }

    public static void Walk(Puppet puppet, Gait gait, float t)
    {
        switch (gait)
        {
            case Gait.Hopper:
                Leap(puppet, t);
                break;
            case Gait.Flyer or Gait.Floater:
                Hover(puppet, gait, t);
                puppet[Bone.Body].Turn(16);
                puppet.Legs(14 * Wave(t));
                break;
            case Gait.Heavy:
                Stride(puppet, t, 26, 0.13f);
                break;
            case Gait.Waddler:
                Stride(puppet, t, 30, 0.05f);
                puppet[Bone.Root].Turn(z: 9 * Wave(t));
                break;
            case Gait.Runner:
                Gallop(puppet, t);
                break;
            case Gait.Roller:
                Roll(puppet, t);
                break;
            case Gait.Rocker:
                puppet[Bone.Root].Turn(13 * Wave(t));
                puppet[Bone.Root].Move(y: 0.06f * MathF.Abs(Wave(t)));
                puppet[Bone.Tail].Turn(25 * Wave(t, 0.8f));
                break;
            case Gait.Creeper:
                puppet[Bone.Root].Scale(1 - 0.04f * Wave(t), 1 - 0.06f * Wave(t));
                puppet[Bone.Root].Move(z: 0.09f * Wave(t, 0.2f));
                puppet[Bone.Head].Turn(9 * Wave(t, 0.1f), 0, 4 * Wave(t));
                puppet[Bone.Tail].Turn(-8 * Wave(t, 0.3f), 10 * Wave(t));
                break;
            default:
                Stride(puppet, t, 46, 0.09f);
                break;
        }
    }

    /// <summary>
    /// Each arm swings against the leg on its side, at 0.6 of the angle: 46 for the legs gives 27.6
    /// for the arms. The absolute value lifts the body once for each step, so twice in a loop.
    /// </summary>
    private static void Stride(Puppet puppet, float t, float swing, float bounce)
    {
        var wave = Wave(t);
        puppet.Legs(swing * wave);
        puppet[Bone.ArmR].Turn(-0.6f * swing * wave);
        puppet[Bone.ArmL].Turn(0.6f * swing * wave);
        puppet[Bone.Root].Move(y: bounce * MathF.Abs(wave));
        puppet[Bone.Root].Turn(z: 5 * wave);
        puppet[Bone.Body].Turn(6, 7 * wave);
        puppet[Bone.Head].Turn(z: -5 * wave);
        puppet[Bone.Tail].Turn(y: 23 * Wave(t, 0.15f));
        puppet.Stretch(0.04f * Wave(t * 2, -0.1f));
    }

    private static void Leap(Puppet puppet, float t)
    {
        // The first fifth of the loop is the crouch, deepest at 0.1, and the rest is the flight,
        // highest at 0.6. The sine is negative before 0.2, so without the lower limit the figure
        // would sink into the ground while it crouches.
        var up = MathF.Max(0, MathF.Sin((t - 0.2f) / 0.8f * MathF.PI));
        var crouch = t < 0.2f ? MathF.Sin(t / 0.2f * MathF.PI) : 0;
        puppet[Bone.Root].Move(y: 0.5f * up);
        puppet.Stretch(0.1f * up - 0.2f * crouch);
        puppet[Bone.LegR].Turn(40 * up);
        puppet[Bone.LegL].Turn(40 * up);
        puppet[Bone.ArmL].Turn(z: -40 * up);
        puppet[Bone.Body].Turn(9);
        puppet[Bone.Tail].Turn(28 * up);
    }

    /// <summary>Front legs are the arms.</summary>
    private static void Gallop(Puppet puppet, float t)
    {
        // The left legs run a tenth of a loop ahead of the right ones, and the front legs swing
        // against the hind legs.
        var wave = Wave(t);
        puppet[Bone.Root].Move(y: 0.14f * MathF.Max(0, Wave(t, 0.1f)));
        puppet[Bone.Root].Turn(7 * Wave(t, 0.2f));
        puppet[Bone.LegR].Turn(50 * wave);
        puppet[Bone.LegL].Turn(50 * Wave(t, 0.1f));
        puppet[Bone.ArmR].Turn(-45 * wave);
        puppet[Bone.ArmL].Turn(-45 * Wave(t, 0.1f));
        puppet[Bone.Head].Turn(-8 * Wave(t, 0.25f));
        puppet[Bone.Tail].Turn(-20 + 16 * Wave(t, 0.4f), 10 * wave);
    }

    /// <summary>Wheels are the legs; a bump in the way comes twice.</summary>
    private static void Roll(Puppet puppet, float t)
    {
        // The remainder runs through 0 to 1 twice in a loop, and only its first half counts: the
        // bumps last from 0 to 0.25 and from 0.5 to 0.75.
        var bump = Hop(Within(t * 2 % 1, 0, 0.5f));
        puppet[Bone.LegR].Turn(360 * t);
        puppet[Bone.LegL].Turn(360 * t);
        puppet[Bone.Extra].Turn(z: 360 * t);
        puppet[Bone.Root].Move(y: 0.06f * bump);
        puppet[Bone.Root].Turn(-3 * bump, 0, 2.5f * Wave(t));
        puppet[Bone.Tail].Turn(y: 20 * Wave(t * 2));
        puppet[Bone.Head].Turn(4 * Wave(t * 2, 0.2f));
    }
}
