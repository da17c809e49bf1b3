/*
 * Draws a balloon around the given signs and runs it through a single clip: grow, two hops, a
 * rest, vanish. It is hidden from the constructor on; Play starts the clip from the top, and
 * Advance skips ahead in it when the battle jumps.
 */
namespace Qel.Client.App;

/// <summary>A balloon with a sign that hops over a tower for a moment.</summary>
internal sealed class GuideBalloon : QelElement
{
    private readonly ClipPlayer _animation;

    public GuideBalloon(params ReadOnlySpan<Element> signs)
    {
        // The middle is for the timer of the tower's minions.
        (X, Y) = (64, 40);
        (Width, Height) = (72, 66);
        var tail = new Image(Art.BalloonTail) { Anchor = Anchor.LowerCenter, X = -16, Y = -21, Width = 34, Height = 26 };
        Children =
        [
            new Image(Art.Balloon) { Kind = ImageKind.Sliced, Stretch = 0 },
            tail,
            new Row { Stretch = 0, Align = Align.Center, Pack = Align.Center, Children = [.. signs] },
        ];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Grow()
                    .Then(Motions.Hop(14, 0.4f))
                    .Then(Motions.Hop(14, 0.4f))
                    .Then(Motions.Still with { Length = 0.9f })
                    .Then(Motions.Vanish()),
            ],
        });
        IsShown = false;
        StarNameManager.Instance.GiveWayTo(this, tail);
    }

    public void Play()
    {
        // Stopping first lets a second call begin anew while the clip still runs.
        _animation.Stop();
        GameManager.ShowWhilePlaying(_animation);
    }

    public void Advance(float seconds)
    {
        var clip = _animation.States[0];
        if (!clip.IsPlaying)
            return;

        // The time is set by hand, so Sample has to bring the pose up to it; a jump past the end
        // hides the balloon at once.
        clip.Time += seconds;
        _animation.Sample();
        if (clip.Time >= clip.Length)
            IsShown = false;
    }
}
