namespace Qel.Engine;

/// <summary>
/// A window opens by itself, stays in "Loop" and closes on the trigger "End". The state "End" means that nothing of
/// it shows any more.
/// </summary>
public record WindowStates : AnimatorStates
{
    public WindowStates()
    {
        Start = "In";
        this["End"] = Motions.Hidden;
        Transitions =
        [
            Transition.On("End", "In", "Out"),
            Transition.On("End", "Loop", "Out"),
            Transition.After("In", "Loop"),
            Transition.After("Out", "End"),
        ];
    }

    public static WindowStates Usual { get; } = new()
    {
        In = Motions.Pop(),
        Loop = Motions.Still,
        Out = Motions.Shrink(),
    };

    public required Clip In { get => this["In"]; init => this["In"] = value; }

    public required Clip Loop { get => this["Loop"]; init => this["Loop"] = value; }

    public required Clip Out { get => this["Out"]; init => this["Out"] = value; }
}
