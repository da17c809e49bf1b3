/*
 * Poses a puppet for one moment of a strike, with t running from 0 to 1. Hit turns t into two
 * weights, wind for drawing back and hit for the blow, and each kind of strike mixes its own
 * angles and shifts from them. Kinds that Hit has no case for go on to Push with the same weights.
 * Both weights are 0 at either end, so a strike starts and ends without any offset.
 */
using static Qel.Engine.Ease;

namespace Qel.Content.Figures;

/// <summary>How figures strike: they wind up, hit at half the time and swing back.</summary>
internal static class Blows
{
    public static void Hit(Puppet puppet, Strike strike, float t)
    {
        // Wind grows until 0.35 and is gone at 0.5, while hit grows over that same stretch, holds
        // until 0.6 and fades by 1. Between 0.35 and 0.5 they add up to 1, so the pose slides
        // straight from one extreme to the other: the arm of a Slash goes from -109 to 63 degrees.
        // Changing one 0.35 or 0.5 alone breaks this.
        var (wind, hit) = (Rise(t, 0, 0.35f) * (1 - Rise(t, 0.35f, 0.5f)), Rise(t, 0.35f, 0.5f) * (1 - Rise(t, 0.6f, 1)));
        switch (strike)
        {
            case Strike.Slash:
                puppet[Bone.ArmR].Turn(-109 * wind + 63 * hit, -29 * hit);
                puppet[Bone.Body].Turn(14 * hit, 29 * wind - 34 * hit);
                puppet[Bone.Root].Move(z: 0.35f * hit);
                break;
            case Strike.Slam:
                puppet.Arms(-138 * wind + 52 * hit);
                puppet[Bone.Body].Turn(-14 * wind + 26 * hit);
                puppet[Bone.Root].Move(y: 0.35f * wind);
                puppet.Stretch(0.08f * wind - 0.14f * hit);
                break;
            case Strike.Cast:
                // Equal signs carry the arm onwards, from -52 to -75, instead of swinging it back.
                puppet[Bone.ArmR].Turn(-52 * wind - 75 * hit);
                puppet[Bone.ArmL].Turn(-57 * hit);
                puppet[Bone.Root].Move(y: 0.18f * wind);
                puppet[Bone.Head].Turn(-11 * wind + 6 * hit);
                puppet.Stretch(-0.06f * wind + 0.08f * hit);
                break;
            case Strike.Throw:
                puppet[Bone.ArmR].Turn(-149 * wind + 29 * hit);
                puppet[Bone.Body].Turn(-17 * wind + 20 * hit, 17 * wind - 17 * hit);
                break;
            default:
                Push(puppet, strike, wind, hit, t);
                break;
        }
    }

    /// <summary>
    /// A strike without a case here either leaves the puppet as it was.
    /// </summary>
    private static void Push(Puppet puppet, Strike strike, float wind, float hit, float t)
    {
        switch (strike)
        {
            case Strike.Ram:
                puppet[Bone.Root].Move(y: 0.3f * wind, z: -0.35f * wind + 0.8f * hit);
                puppet[Bone.Body].Turn(-23 * wind + 29 * hit);
                break;
            case Strike.Shoot:
                puppet[Bone.ArmL].Turn(-35 * wind - 30 * hit);
                puppet[Bone.ArmR].Turn(-35 * wind, 0, 30 * wind + 45 * hit);
                puppet[Bone.Body].Turn(-4 * wind, -25 * wind);
                puppet[Bone.Root].Move(z: -0.1f * hit);
                break;
            case Strike.Fire:
                puppet[Bone.Body].Turn(7 * wind - 20 * hit);
                puppet[Bone.Aim].Scale(1 + 0.1f * wind, 1 - 0.1f * wind + 0.08f * hit);
                puppet[Bone.Root].Move(z: 0.05f * wind - 0.3f * hit);
                puppet.Stretch(-0.07f * wind + 0.05f * hit);
                break;
            case Strike.Thrust:
                puppet[Bone.ArmR].Turn(-15 * wind - 25 * hit);
                puppet[Bone.Body].Turn(10 * hit, 30 * wind - 30 * hit);
                puppet[Bone.Root].Move(z: -0.25f * wind + 0.6f * hit);
                break;
            case Strike.Blow:
                puppet.Arms(-20 * wind - 10 * hit);
                puppet[Bone.Head].Turn(-16 * wind + 12 * hit);
                // Scales count from 1, so the width swells to 1.12 and then drops to 0.94.
                puppet[Bone.Body].Scale(1 + 0.12f * wind - 0.06f * hit, 1 + 0.06f * wind - 0.04f * hit);
                break;
            case Strike.Spin:
                // Two whole turns, so the figure faces forward again when they end at 0.85.
                puppet[Bone.Root].Turn(y: 720 * Rise(t, 0.2f, 0.85f));
                puppet[Bone.Root].Move(y: 0.25f * Hop(t));
                puppet.Arms(0, 60 * (wind + hit));
                break;
        }
    }

    private static float Rise(float t, float from, float to) => InOut(Within(t, from, to));
}
