namespace Qel.Client.App;

/// <summary>Invites the player to tap: "in" brings it, and "out" answers the tap.</summary>
public sealed class StartPrompt : Element
{
    private static readonly AnimatorStates _states = new()
    {
        Start = "wait",
        ["wait"] = Motions.Hidden,
        ["in"] = Motions.Grow(0.3f),
        ["loop"] = Motions.Pulse(0.025f, 1.8f),
        ["out"] = Motions.Press().Then(Motions.Release()).Then(Motions.Vanish(0.15f)),
        Transitions = [Transition.After("in", "loop")],
    };

    public StartPrompt()
    {
        Anchor = Anchor.LowerCenter;
        Y = 14;
        Width = 430;
        Height = 68;
        // The whole title takes the tap.
        With = [new Image(Art.Cloth)];
        Children = [new Label("タップして はじめる") { Font = Fonts.Title, With = [new LocalizeText()] }];
        Animator = SceneObject.Add(new Animator { States = _states });
    }

    public Animator Animator { get; }
}
