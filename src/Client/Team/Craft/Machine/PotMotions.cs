/*
 * Supplies the animator states for a pot and for the drops that fly into it. A pot starts at Rest,
 * wobbles once through Catch and falls back to Rest, while Full loops until another state is
 * played. PointUp builds a separate set for one shower of drops and its number. The clip functions
 * get t as a share of the clip's length, from 0 to 1.
 */
namespace Qel.Client.App;

/// <summary>How a pot and what flies into it move.</summary>
internal static class PotMotions
{
    public const string Resting = "Rest";
    public const string Catching = "Catch";
    public const string Bursting = "Full";

    /// <summary>Until the first drop is in the pot.</summary>
    public const float DropFlight = 0.55f;

    private const float Between = 0.09f;
    /// <summary>
    /// Room for 16 drops: the last starts at 15 * 0.09 = 1.35 s and lands at 1.9 s. More would
    /// still be in flight when the clip ends.
    /// </summary>
    private const float Length = 1.9f;

    public static AnimatorStates States { get; } = new()
    {
        Start = Resting,
        [Resting] = Motions.Still,
        [Catching] = new((pose, t) => pose.Scale(1 + 0.07f * Wobble(t), 1 - 0.07f * Wobble(t)), 0.9f),
        [Bursting] = new(Burst, 1.5f) { Wrap = WrapMode.Loop },
        Transitions = [Transition.After(Catching, Resting)],
    };

    /// <summary>The drops jump out of the machine one after another, and their number rises over the pot.</summary>
    public static AnimatorStates PointUp(IReadOnlyList<Element> drops, Element number, Component spout, Component pot) => new()
    {
        Start = "Up",
        ["Up"] = new(
            (pose, t) =>
            {
                var seconds = t * Length;
                for (var i = 0; i < drops.Count; i++)
                    Fly(pose[drops[i]], Ease.Within(seconds, i * Between, i * Between + DropFlight), spout, pot, 70 + 22 * (i % 3));
                // The number stays hidden until the first drop lands at 0.55 s, grows in the first
                // fifth of the time left and fades in the last fifth.
                var rise = Ease.Within(seconds, DropFlight, Length);
                var (figure, place) = (pose[number], pose[number].WayTo(pot));
                figure.Move(place.X, place.Y + 196 + 56 * Ease.Out(rise));
                figure.Scale(rise == 0 ? 0 : Ease.Spring(Math.Min(1, rise * 5)));
                figure.Fade(1 - Ease.Within(rise, 0.8f, 1));
            },
            Length),
    };

    /// <summary>
    /// Five swings that die away; it is 0 at both ends, so Catch passes into Rest without a jump.
    /// </summary>
    private static float Wobble(float t) => MathF.Sin(t * 5 * MathF.Tau) * (1 - t);

    /// <summary>What is in it can hardly wait.</summary>
    private static void Burst(Pose pot, float t)
    {
        var (stir, jump) = (Ease.Hop(Ease.Within(t, 0, 0.5f)), Ease.Hop(Ease.Within(t, 0.52f, 0.78f)));
        pot.Turn(z: 4 * stir * MathF.Sin(t * 70));
        pot.Move(y: 22 * jump);
        pot.Scale(1 + 0.05f * stir - 0.03f * jump, 1 + 0.05f * stir + 0.06f * jump);
    }

    private static void Fly(Pose drop, float part, Component from, Component to, float height)
    {
        var (start, end) = (drop.WayTo(from), drop.WayTo(to));
        drop.Move(float.Lerp(start.X, end.X, part), float.Lerp(start.Y, end.Y + 40, part) + height * Ease.Hop(part));
        // Hidden at both ends, so drops that wait or have landed do not show.
        drop.Scale(part is 0 or 1 ? 0 : 0.7f + 0.4f * Ease.Hop(part));
    }
}
