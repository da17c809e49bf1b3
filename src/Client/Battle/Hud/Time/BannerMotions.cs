namespace Qel.Client.App;

/// <summary>How the battle's announcements come and go.</summary>
internal static class BannerMotions
{
    /// <summary>A band reaches over the longest phones.</summary>
    public const float BandWidth = 1740;

    /// <summary>A band shoots in from the left, creeps on, and leaves to the right.</summary>
    public static Clip Pass(float seconds) => new((pose, t) =>
    {
        var (time, end) = (t * seconds, seconds);
        var comes = 1 - Ease.Out(Ease.Within(time, 0, 0.22f));
        var goes = Ease.In(Ease.Within(time, end - 0.2f, end));
        pose.Move(-BandWidth * comes + BandWidth * goes + 30 * (t - 0.5f));
        pose.Scale(1, 1 + 0.12f * Ease.Hop(Ease.Within(time, 0.2f, 0.45f)));
    }, seconds);

    /// <summary>Comes down from under the clock, hops, and goes back.</summary>
    public static Clip Drop(float seconds) => new((pose, t) =>
    {
        var time = t * seconds;
        pose.Move(y: 110 * (1 - Ease.Spring(Ease.Within(time, 0, 0.35f))) + 8 * Ease.Hop(Ease.Within(time, 0.8f, 1.15f)));
        pose.Scale(1 - Ease.In(Ease.Within(time, seconds - 0.18f, seconds)));
    }, seconds);

    /// <summary>Something stamps itself onto the screen, stays, and shrinks away.</summary>
    public static Clip Stamp(float seconds) => new((pose, t) =>
    {
        var time = t * seconds;
        pose.Scale(time < 0.18f ? 2.2f - 1.2f * Ease.In(time / 0.18f) : 1 + 0.05f * Ease.Hop(Ease.Within(time, 0.18f, 0.4f)));
        pose.Scale(1 - Ease.In(Ease.Within(time, seconds - 0.15f, seconds)));
        pose.Fade(Ease.Within(time, 0, 0.08f));
    }, seconds);

    /// <summary>Sets a clip to its end at once.</summary>
    public static void PlayEnd(this ClipPlayer player, string name)
    {
        if (!player.Play(name) || player[name] is not { } state)
            return;

        state.NormalizedTime = 1;
        player.Sample();
    }
}
