namespace Qel.Client.App;

/// <summary>The sum of all points, large and golden. It hops for a gain and shakes for a loss.</summary>
internal sealed class ResultTotal : Column
{
    public ResultTotal(Sprite icon)
    {
        (Width, Pack, Align, Gap) = (220, Align.Center, Align.Center, 0);
        With = [Animator];
        Children =
        [
            new Image(icon) { Width = 74, Height = 74, PreserveAspect = true, IsTarget = false },
            Point,
        ];
    }

    public ResultPoint Point { get; } = new() { Font = Fonts.Display with { Size = 58, Color = Inks.Gold }, NumWidth = 210, Height = 66 };

    public Animator Animator { get; } = new()
    {
        States = new AnimatorStates { ["up01"] = Motions.Hop(18, 0.35f), ["down01"] = Motions.Shake() },
    };
}
