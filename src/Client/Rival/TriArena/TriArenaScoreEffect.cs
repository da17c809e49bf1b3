namespace Qel.Client.App;

/// <summary>A star that carries a new win to its day.</summary>
public sealed class TriArenaScoreEffect : Panel
{
    /// <summary>Until it arrives.</summary>
    public const float Seconds = 0.7f;

    /// <param name="target">Where it flies.</param>
    public TriArenaScoreEffect(Element target)
    {
        (Width, Height) = (10, 10);
        Children = [new Image(Art.IconStar)
        {
            Width = 90, Height = 90,
            With = [new ClipPlayer { Clips = [Motions.FlyTo(target, 140, 0.5f, Seconds)] }],
        }];
    }
}
