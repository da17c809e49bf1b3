namespace Qel.Engine;

/// <summary>
/// A popup is hidden in "Wait" until the trigger "Open" or "Begin" comes. It closes on the trigger "End", or by itself
/// after one pass of "Loop" where "Close" is on.
/// </summary>
public record PopupStates : WindowStates
{
    public PopupStates()
    {
        Start = "Wait";
        this["Wait"] = Motions.Hidden;
        Transitions =
        [
            Transition.On("Open", "Wait", "In"),
            Transition.On("Begin", "Wait", "In"),
            Transition.On("Open", "End", "In"),
            Transition.On("Begin", "End", "In"),
            .. Transitions,
            new("Loop", "Out") { Switch = "Close", AtEnd = true },
        ];
    }

    public static new PopupStates Usual { get; } = new()
    {
        In = Motions.Pop(),
        Loop = Motions.Still with { Length = 1.6f },
        Out = Motions.Shrink(),
    };
}
