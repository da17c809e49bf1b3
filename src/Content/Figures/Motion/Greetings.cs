/*
 * Builds the clips of the shopkeeper, her cat and a board. One table pairs a motion for each of
 * the first two under a shared name and length, so both can run in step. Bake hands a motion a
 * puppet and a time from 0 to 1. Motions build on one another: Wait and Doze carry the idle poses,
 * Arrive and Go the entrances and exits. Since her lids rest shut, each of her motions must reach
 * Eyes, directly or through another motion.
 */
using Qel.Engine;
using static Qel.Content.Figures.Steps;
using static Qel.Engine.Ease;

namespace Qel.Content.Figures;

/// <summary>
/// What the keeper of the shop and her cat do, side by side under the same names. Each motion says how far her eyes
/// are closed: their lids are shut at rest.
/// </summary>
internal static class Greetings
{
    /// <summary>
    /// The seconds of a row count for both figures. A name that begins with Idle makes both clips
    /// loop, so those motions must end in the pose they started from.
    /// </summary>
    private static readonly (string Name, float Seconds, Action<Puppet, float> Pemble, Action<Puppet, float> Cat)[] _motions =
    [
        ("In", 1.7f, ComeIn, HopIn),
        ("Out", 0.8f, Leave, Vanish),
        ("Idle_lp", 3.6f, Wait, Doze),
        ("Idle_lp 0", 3.6f, LookAround, SwingTail),
        ("Idle_lp 1", 3.6f, Hum, Doze),
        ("Tap_Happy", 1.5f, Rejoice, Jump),
        ("Tap_Think", 2.4f, Think, TiltHead),
        ("Tap_Hand", 1.8f, Greet, LiftPaw),
        ("Tap_Turn", 1.3f, Twirl, ChaseTail),
        ("Tap_Angry", 1.8f, Huff, Duck),
        ("Sold_In", 2.4f, Apologize, Droop),
        ("Sold_Out", 0.9f, Leave, Vanish),
    ];

    public static IReadOnlyList<Clip> OfPemble(BoneNames names) =>
        [.. _motions.Select(each => Bake(each.Name, each.Seconds, each.Pemble, names))];

    public static IReadOnlyList<Clip> OfCat(BoneNames names) =>
        [.. _motions.Select(each => Bake(each.Name, each.Seconds, each.Cat, names))];

    /// <summary>It drops into its place.</summary>
    public static IReadOnlyList<Clip> OfBoard(BoneNames names) => [Bake("In", 0.5f, (puppet, t) => Arrive(puppet, t, 0.5f), names)];

    private static Clip Bake(string name, float seconds, Action<Puppet, float> motion, BoneNames names) =>
        new Clip((pose, t) => motion(new Puppet(pose, names), t), seconds)
        {
            Name = name, Wrap = name.StartsWith("Idle", StringComparison.Ordinal) ? WrapMode.Loop : WrapMode.Once,
        }.Bake();

    /// <summary>From 0 to 1, stays there, and goes back: something done for a while.</summary>
    private static float While(float t, float from = 0, float to = 1, float ramp = 0.15f) =>
        InOut(Within(t, from, from + ramp)) * (1 - InOut(Within(t, to - ramp, to)));

    /// <summary>
    /// Takes 0 for open and 1 for shut. The lids reach full width at about a quarter closed, while
    /// their height keeps following: 0.1 gives 0.41 wide and 0.041 high, 0.5 gives 1 and 0.5. At 0
    /// they have no height left.
    /// </summary>
    internal static void Eyes(Puppet puppet, float closed)
    {
        var shown = MathF.Min(1, 0.01f + 4 * closed);
        puppet[Bone.Extra].Scale(shown, shown * closed);
    }

    /// <summary>
    /// The ears are the wing bones, and the sign is turned on the way: 10 turns the right one by
    /// -10 and the left one by 10.
    /// </summary>
    private static void Ears(Puppet puppet, float back) => puppet.Wings(-back);

    private static void Arrive(Puppet puppet, float t, float high)
    {
        var size = MathF.Max(0.001f, Spring(Within(t, 0, 0.6f)));
        // Width runs ahead of height while the figure grows: size 0.5 is 0.75 wide. They meet at
        // 1, and beyond it the figure turns slim: 1.1 is 0.99 wide.
        puppet.Whole.Scale(size * (2 - MathF.Min(1.2f, size)), size);
        puppet[Bone.Root].Move(y: high * Hop(Within(t, 0, 0.8f)));
    }

    private static void Go(Puppet puppet, float t)
    {
        var gone = In(Within(t, 0.5f, 1));
        puppet[Bone.Root].Move(y: 0.3f * Hop(Within(t, 0.4f, 1)));
        puppet.Whole.Scale(1 - gone, 1 - gone);
    }

    private static void Wait(Puppet puppet, float t)
    {
        Eyes(puppet, 0);
        puppet[Bone.Body].Scale(1 + 0.012f * Wave(t * 2), 1 - 0.02f * Wave(t * 2));
        puppet[Bone.Head].Turn(2 * Wave(t * 2, 0.1f), 5 * Wave(t), 3 * Wave(t, 0.2f));
        puppet.Arms(5 * Wave(t * 2), 3 * Wave(t * 2, 0.2f));
        puppet[Bone.Tail].Turn(y: 12 * Wave(t), z: 6 * Wave(t * 2, 0.3f));
    }

    /// <summary>
    /// The greeting starts at 0.25, before the arrival ends at 0.4, so the two blend. Until then
    /// Greet runs at time 0, which already holds her eyes open.
    /// </summary>
    private static void ComeIn(Puppet puppet, float t)
    {
        Arrive(puppet, Within(t, 0, 0.4f), 0.35f);
        Greet(puppet, Within(t, 0.25f, 1));
    }

    private static void Leave(Puppet puppet, float t)
    {
        Eyes(puppet, While(t, 0, 0.9f));
        puppet[Bone.ArmR].Turn(-30 * While(t, 0, 1, 0.2f), 0, (100 + 18 * Wave(t * 3)) * While(t, 0, 1, 0.2f));
        puppet[Bone.Head].Turn(z: 8 * While(t));
        Go(puppet, t);
    }

    private static void LookAround(Puppet puppet, float t)
    {
        Wait(puppet, t);
        // With a ramp of 0.1 the first look rises from 0.05 to 0.15, holds until 0.35 and is over
        // at 0.45, before the second begins at 0.55. Both are 0 at either end, so the loop of Wait
        // stays unbroken.
        var (cat, shelf) = (While(t, 0.05f, 0.45f, 0.1f), While(t, 0.55f, 0.95f, 0.1f));
        puppet[Bone.Head].Turn(10 * cat - 6 * shelf, 26 * cat - 30 * shelf, 5 * cat);
        puppet[Bone.Body].Turn(y: 8 * cat - 9 * shelf);
        Ears(puppet, 10 * Hop(Within(t, 0.2f, 0.28f)) + 10 * Hop(Within(t, 0.7f, 0.78f)));
    }

    /// <summary>A little song, from one foot to the other.</summary>
    private static void Hum(Puppet puppet, float t)
    {
        Wait(puppet, t);
        var beat = Wave(t * 3) * While(t);
        puppet[Bone.Root].Turn(z: 4 * beat);
        puppet[Bone.Head].Turn(z: -9 * beat);
        puppet[Bone.Root].Move(y: 0.03f * MathF.Abs(beat));
        puppet.Arms(-25 * While(t), -10 * beat);
        Ears(puppet, 6 * beat);
    }

    private static void Rejoice(Puppet puppet, float t)
    {
        // The absolute value turns one wave into two jumps, highest at 0.25 and 0.75. Between
        // them, at 0.5, Stretch gets only -0.04, a slight squash on landing.
        var (joy, up) = (While(t), MathF.Abs(Wave(t)));
        Eyes(puppet, While(t, 0.05f, 0.9f, 0.08f));
        puppet[Bone.Root].Move(y: 0.28f * up);
        puppet.Stretch(0.1f * up - 0.04f * joy);
        puppet.Arms(-35 * joy, 95 * joy + 20 * up);
        puppet[Bone.Head].Turn(-8 * joy, 0, 5 * Wave(t * 2));
        puppet[Bone.Tail].Turn(y: 24 * Wave(t * 3));
        Ears(puppet, -10 * up);
    }

    /// <summary>A paw at the chin, until it occurs to her.</summary>
    private static void Think(Puppet puppet, float t)
    {
        // The thought fades from 0.6 to 0.72 and the idea rises from 0.7 to 0.8, so one pose hands
        // over to the other.
        var (thought, idea) = (While(t, 0, 0.72f, 0.12f), While(t, 0.7f, 1, 0.1f));
        Eyes(puppet, 0.45f * thought);
        puppet[Bone.ArmR].Turn(-78 * thought - 30 * idea, -34 * thought, 110 * idea);
        puppet[Bone.ArmL].Turn(-38 * thought, 24 * thought);
        puppet[Bone.Head].Turn(-7 * thought, 8 * thought, 12 * thought + 2 * Wave(t * 3));
        puppet[Bone.Root].Move(y: 0.14f * Hop(idea * 0.5f) * idea);
        puppet[Bone.Tail].Turn(y: 16 * Wave(t * 2));
        Ears(puppet, 12 * thought - 12 * idea);
    }

    private static void Greet(Puppet puppet, float t)
    {
        var hello = While(t, 0, 1, 0.2f);
        Eyes(puppet, While(t, 0.2f, 0.75f, 0.08f));
        puppet[Bone.ArmR].Turn(-30 * hello, 0, (105 + 20 * Wave(t * 3)) * hello);
        puppet[Bone.Head].Turn(0, 0, 9 * hello);
        puppet[Bone.Body].Turn(0, 0, -4 * hello);
        puppet[Bone.Tail].Turn(y: 14 * Wave(t * 2));
    }

    private static void Twirl(Puppet puppet, float t)
    {
        // Turn and hop share the span from 0.12 to 0.8, with a squash before it and another after
        // it. The full 360 leaves her facing as she began.
        var turn = InOut(Within(t, 0.12f, 0.8f));
        Eyes(puppet, While(t, 0.1f, 0.95f, 0.08f));
        puppet[Bone.Root].Turn(y: 360 * turn);
        puppet[Bone.Root].Move(y: 0.2f * Hop(Within(t, 0.12f, 0.8f)));
        puppet.Stretch(-0.1f * Hop(Within(t, 0, 0.14f)) - 0.08f * Hop(Within(t, 0.8f, 1)));
        puppet.Arms(-20 * While(t), 62 * While(t, 0.05f, 0.95f));
        puppet[Bone.Tail].Turn(y: -30 * While(t, 0.1f, 0.9f));
    }

    /// <summary>Not really angry: she puffs herself up, stamps and lets it go.</summary>
    private static void Huff(Puppet puppet, float t)
    {
        var huff = While(t, 0, 0.85f, 0.12f);
        // Only the upper half of each wave counts, which gives four stamps with rests between. The
        // first and last are weaker, because huff is still rising or already falling then.
        var stamp = MathF.Max(0, Wave(t * 4)) * huff;
        Eyes(puppet, 0.4f * huff);
        puppet[Bone.Body].Scale(1 + 0.07f * huff, 1 + 0.03f * huff);
        puppet.Arms(-30 * huff, 34 * huff);
        puppet[Bone.LegR].Turn(-28 * stamp);
        puppet[Bone.Root].Turn(z: -3 * stamp);
        puppet[Bone.Head].Turn(9 * huff, 0, 3 * Wave(t * 8) * huff);
        puppet[Bone.Tail].Turn(-18 * huff, 10 * Wave(t * 5));
        Ears(puppet, 26 * huff);
    }

    private static void Apologize(Puppet puppet, float t)
    {
        Arrive(puppet, Within(t, 0, 0.25f), 0.2f);
        // The bow waits until she has arrived, at 0.25. Her eyes start to close just before it and
        // are fully open only after it.
        var bow = While(t, 0.3f, 0.85f, 0.14f);
        Eyes(puppet, While(t, 0.28f, 0.9f, 0.08f));
        puppet[Bone.Body].Turn(26 * bow);
        puppet[Bone.Head].Turn(14 * bow);
        puppet.Arms(-45 * bow, -12 * bow);
        puppet[Bone.Tail].Turn(-12 * bow);
        Ears(puppet, 24 * bow);
    }

    private static void Doze(Puppet puppet, float t)
    {
        puppet[Bone.Body].Scale(1 + 0.02f * Wave(t * 2), 1 - 0.03f * Wave(t * 2));
        puppet[Bone.Head].Turn(3 + 4 * Wave(t), 0, 4 * Wave(t, 0.3f));
        puppet[Bone.Tail].Turn(y: 8 * Wave(t, 0.4f));
    }

    private static void HopIn(Puppet puppet, float t)
    {
        // The cat comes after her: until 0.22 it is held at the very start of Arrive.
        Arrive(puppet, Within(t, 0.22f, 0.62f), 0.45f);
        puppet[Bone.Head].Turn(z: 8 * Hop(Within(t, 0.6f, 1)));
    }

    private static void Vanish(Puppet puppet, float t) => Go(puppet, t);

    private static void SwingTail(Puppet puppet, float t)
    {
        Doze(puppet, t);
        puppet[Bone.Tail].Turn(y: 18 * Wave(t * 2), z: -14 * While(t));
        Ears(puppet, 14 * Hop(Within(t, 0.4f, 0.47f)) + 14 * Hop(Within(t, 0.5f, 0.57f)));
    }

    private static void Jump(Puppet puppet, float t)
    {
        // Two leaps, highest at 0.31 and 0.81, slightly later than hers in Rejoice. The shifted
        // wave isn't 0 when the clip starts, so While is what keeps the cat on the floor at both
        // ends.
        var up = MathF.Abs(Wave(t, -0.06f)) * While(t);
        puppet[Bone.Root].Move(y: 0.3f * up);
        puppet.Stretch(0.14f * up);
        puppet.Arms(-60 * up);
        puppet[Bone.Tail].Turn(y: 30 * Wave(t * 3));
    }

    private static void TiltHead(Puppet puppet, float t)
    {
        Doze(puppet, t);
        puppet[Bone.Head].Turn(-6 * While(t), 0, -20 * While(t, 0.15f, 0.9f));
    }

    private static void LiftPaw(Puppet puppet, float t)
    {
        Doze(puppet, t);
        puppet[Bone.ArmL].Turn((-95 + 22 * Wave(t * 3)) * While(t, 0.1f, 0.9f));
        puppet[Bone.Head].Turn(-8 * While(t));
    }

    private static void ChaseTail(Puppet puppet, float t)
    {
        puppet[Bone.Root].Turn(y: -360 * InOut(Within(t, 0.2f, 0.9f)));
        puppet[Bone.Root].Move(y: 0.08f * MathF.Abs(Wave(t * 2)));
        puppet[Bone.Head].Turn(y: -24 * While(t));
    }

    /// <summary>Flat on the floor until it is over.</summary>
    private static void Duck(Puppet puppet, float t)
    {
        var flat = While(t, 0.05f, 0.95f);
        // At its flattest the cat is 0.84 high and 1.096 wide.
        puppet.Stretch(-0.16f * flat);
        puppet[Bone.Head].Turn(12 * flat);
        Ears(puppet, 42 * flat);
    }

    private static void Droop(Puppet puppet, float t)
    {
        // Starts at 0.1, later than her own arrival in Apologize, and the drooping begins together
        // with her bow.
        Arrive(puppet, Within(t, 0.1f, 0.35f), 0.2f);
        puppet[Bone.Head].Turn(16 * While(t, 0.3f, 0.9f));
        Ears(puppet, 30 * While(t, 0.3f, 0.9f));
    }
}
