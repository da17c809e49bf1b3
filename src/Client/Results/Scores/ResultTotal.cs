namespace Qel.Client.App;

/// <summary>The sum of all points, large and golden. It hops for a gain and shakes for a loss.</summary>
internal sealed class ResultTotal : Column
{
    public ResultTotal(Sprite icon) : this(new Image(icon) { Width = 84, Height = 84, PreserveAspect = true })
    {
    }

    /// <param name="icon">What the points count for.</param>
    public ResultTotal(Element icon)
    {
        Width = 220;
        (Pack, Align) = (Align.Center, Align.Center);
        Gap = 0;
        With = [Animator];
        Children = [icon, Point];
    }

    public ResultPoint Point { get; } = new() { LargeFont = Fonts.Display with { Size = 58, Color = Inks.Gold }, Height = 70 };

    public Animator Animator { get; } = new()
    {
        States = new AnimatorStates { ["up01"] = Motions.Hop(18, 0.35f), ["down01"] = Motions.Shake() },
    };
}
