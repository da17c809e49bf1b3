/*
 * Draws the versus image at its own proportions in a 260 by 180 area and keeps it pulsing through
 * a looping Animator.
 */
namespace Qel.Client.App;

/// <summary>The emblem between the two sides.</summary>
public sealed class MatchingVs : QelElement
{
    public MatchingVs()
    {
        (Width, Height) = (260, 180);
        Animator = SceneObject.Add(new Animator { States = new() { Start = "loop01", ["loop01"] = Motions.Pulse(0.03f, 1.6f) } });
        Children = [new Image(Art.Versus) { Stretch = 0, PreserveAspect = true }];
    }

    public Animator Animator { get; }
}
