namespace Qel.Client.App;

/// <summary>What great moments happen before: printed paper in their colour that hides everything else, and turning rays.</summary>
internal sealed class FestiveSky : Panel
{
    /// <param name="color">Of the moment.</param>
    /// <param name="light">Of the rays; white if none is given.</param>
    /// <param name="strength">Of the rays.</param>
    public FestiveSky(Color color, Color? light = null, float strength = 0.28f)
    {
        Stretch = 0;
        Children =
        [
            new Image(Art.PrintedPaper) { Stretch = 0, Kind = ImageKind.Tiled, Color = color, IsTarget = true },
            new Image(Art.Rays)
            {
                Width = 2100, Height = 2100, Y = 50,
                Color = (light ?? Color.White) with { A = strength },
                With = [new ClipPlayer { Clips = [Motions.Spin(50)] }],
            },
        ];
    }
}
