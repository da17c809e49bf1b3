namespace Qel.Engine;

/// <summary>
/// A way from one state of an animator to another, or from any state where none is named. It is taken at the end of
/// the state's clip, or at once where a trigger or a switch says so.
/// </summary>
public sealed record Transition(string? From, string To)
{
    /// <summary>Waits until this was set, and uses it up.</summary>
    public string? Trigger { get; init; }

    /// <summary>Needs this to be on, or off where <see cref="IsOn"/> says so.</summary>
    public string? Switch { get; init; }

    public bool IsOn { get; init; } = true;

    /// <summary>Waits for the end of the clip, in loops of the first pass.</summary>
    public bool AtEnd { get; init; }

    /// <summary>Seconds in which the new clip takes over from the old pose.</summary>
    public float Blend { get; init; }

    public static Transition After(string from, string to) => new(from, to) { AtEnd = true };

    public static Transition On(string trigger, string? from, string to) => new(from, to) { Trigger = trigger };
}
