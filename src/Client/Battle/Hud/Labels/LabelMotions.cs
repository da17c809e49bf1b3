namespace Qel.Client.App;

/// <summary>How figures over the field come and go.</summary>
internal static class LabelMotions
{
    private const float Seconds = 1.1f;

    /// <summary>Something is gained: it pops up and rises.</summary>
    public static Clip Rise(Element? hidden = null) => new((pose, t) => Play(pose, t, 46, hidden), Seconds);

    /// <summary>Something is spent: it drops.</summary>
    public static Clip Sink(Element? hidden = null) => new((pose, t) => Play(pose, t, -34, hidden), Seconds);

    private static void Play(Pose pose, float t, float way, Element? hidden)
    {
        pose.Move(y: way * Ease.Out(t));
        pose.Scale(Ease.Spring(Ease.Within(t, 0, 0.25f)) * (1 - Ease.In(Ease.Within(t, 0.82f, 1))));
        if (hidden.IsAlive())
            pose[hidden].Scale(0);
    }
}
