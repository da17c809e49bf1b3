/*
 * Fills its parent with focus lines that fade in as they pulse, and has a second state in which
 * they fade out.
 */
namespace Qel.Client.App;

/// <summary>Lines that rush towards the middle: something happens there.</summary>
internal sealed class TutSpeedLine : Element
{
    public TutSpeedLine()
    {
        Stretch = 0;
        var lines = new Image(Art.FocusLines) { Stretch = -40, Alpha = 0.6f };
        Children = [lines];
        // The pulse is bound to the image alone, while the fades belong to the whole element.
        SceneObject.Add(new Animator
        {
            States = new AnimatorStates
            {
                Start = "in01",
                ["in01"] = Motions.Together(Motions.FadeIn(), Motions.Pulse(0.05f, 0.12f).On(lines)),
                ["out01"] = Motions.FadeOut(),
            },
        });
    }
}
