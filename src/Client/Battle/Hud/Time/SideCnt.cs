/*
 * Slides a clock in from each side and out again, with PlayIn and PlayOut as a pair around
 * _isInAnimation. The constructor builds both clocks and ties them into two named clips, which the
 * Play methods ask for by the same names. Repeated calls of either method do nothing until the
 * other one has run.
 */
namespace Qel.Client.App;

/// <summary>Clocks at both sides of the field, from shortly before the stop until its end.</summary>
public sealed class SideCnt : QelElement
{
    private readonly ClipPlayer _animation;
    /// <summary>
    /// True from PlayIn until PlayOut, not just while a clip runs.
    /// </summary>
    private bool _isInAnimation;

    public SideCnt()
    {
        Stretch = 0;
        var (left, right) = (Clock(Anchor.MiddleLeft), Clock(Anchor.MiddleRight));
        Children = [left, right];
        // Both clocks slide for 0.25 seconds while their nodding clip lasts 3. Its time runs from
        // 0 to 1, so t * 3 % 1 starts over once a second, and each nod fills the first 0.3 of that
        // second.
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Together(
                    Motions.SlideIn(x: -160, seconds: 0.25f).On(left),
                    Motions.SlideIn(x: 160, seconds: 0.25f).On(right),
                    Tick(left), Tick(right)) with { Name = "Battle_SideCnt_In01" },
                Motions.Together(Motions.SlideOut(x: -160).On(left), Motions.SlideOut(x: 160).On(right))
                    with { Name = "Battle_SideCnt_Out01" },
            ],
        });
        IsShown = false;
    }

    public void PlayIn()
    {
        if (_isInAnimation)
            return;

        _isInAnimation = true;
        IsShown = true;
        GameManager.StartRoutine(this, GameManager.PlayAnimation(_animation, "Battle_SideCnt_In01", internalStop: false));
    }

    public void PlayOut()
    {
        if (!_isInAnimation)
            return;

        _isInAnimation = false;
        GameManager.ShowWhilePlaying(_animation, "Battle_SideCnt_Out01", internalStop: false);
    }

    /// <summary>
    /// The offset points inwards on both sides: 26 from the left edge, -26 from the right.
    /// </summary>
    private static Image Clock(Anchor side) => new(Art.TimerFace)
    {
        Anchor = side, X = side == Anchor.MiddleLeft ? 26 : -26, Width = 92, Height = 92,
        Children = [new Image(Art.IconClock) { Width = 76, Height = 76 }],
    };

    /// <summary>Nods once a second until the battle stops.</summary>
    private static Clip Tick(Element clock) =>
        new Clip((pose, t) => pose.Scale(1 + 0.16f * Ease.Hop(Ease.Within(t * 3 % 1, 0, 0.3f))), 3).On(clock);
}
