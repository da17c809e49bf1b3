namespace Qel.Engine;

/// <summary>What most parts of a screen can do: wait unseen, come in, stay and go out. Code plays them by name.</summary>
public record PartStates : AnimatorStates
{
    public PartStates()
    {
        Start = "wait01";
        this["wait01"] = Motions.Hidden;
        Transitions = [Transition.After("in01", "loop01")];
    }

    public static PartStates Usual { get; } = new()
    {
        In = Motions.Pop(),
        Loop = Motions.Still,
        Out = Motions.Shrink(),
    };

    public required Clip In { get => this["in01"]; init => this["in01"] = value; }

    public required Clip Loop { get => this["loop01"]; init => this["loop01"] = value; }

    public required Clip Out { get => this["out01"]; init => this["out01"] = value; }

    public Clip Wait { get => this["wait01"]; init => this["wait01"] = value; }
}
