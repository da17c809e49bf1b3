/*
 * Adds lifting, dropping and locking to the states of a button. Entering Com_Btn_Select puts the
 * scroll stop and the canvas on the object, and entering Com_Btn_Wait takes both away. A dropped
 * card passes through Select_out first, so it keeps them until it has shrunk back.
 */
namespace Qel.Client.App;

/// <summary>How a card in a collection moves under a finger. A chosen one is lifted, and the list around it stands still.</summary>
public sealed record UnitFrameStates : ButtonStates
{
    public UnitFrameStates()
    {
        // The inherited transitions are spread in first, because the assignment replaces the whole
        // list.
        Transitions =
        [
            .. Transitions,
            Transition.After("Select_out", "Com_Btn_Wait"),
            Transition.On("Disable", null, "Com_Btn_Disabled"),
            Transition.On("Enable", "Com_Btn_Disabled", "Com_Btn_Wait"),
        ];
        Scripts =
        [
            new("Com_Btn_Select", () => new UnitFrameAnimatorAddPreventScroll(UnitFrameAnimatorAddPreventScroll.Mode.Add)),
            new("Com_Btn_Select", () => new UnitFrameAnimatorAddCanvas(UnitFrameAnimatorAddCanvas.Mode.Add)),
            new("Com_Btn_Wait", () => new UnitFrameAnimatorAddPreventScroll(UnitFrameAnimatorAddPreventScroll.Mode.Remove)),
            new("Com_Btn_Wait", () => new UnitFrameAnimatorAddCanvas(UnitFrameAnimatorAddCanvas.Mode.Remove)),
        ];
    }

    /// <summary>
    /// SelectOut starts at the 1.08 that Select aims for, so the size doesn't jump; with Ease.Out
    /// at 1 it ends at 1.08 - 0.08 = 1.
    /// </summary>
    public static new UnitFrameStates Usual { get; } = new()
    {
        Wait = Motions.Still,
        Hold = Motions.Press(),
        TouchOut = Motions.Release(),
        Disabled = Motions.Still, // what locks the card has darkened it
        Select = new Clip((pose, t) => pose.Scale(1 + 0.08f * Ease.Spring(t)), 0.2f),
        SelectOut = new Clip((pose, t) => pose.Scale(1.08f - 0.08f * Ease.Out(t)), 0.12f),
    };

    public required Clip Select { get => this["Com_Btn_Select"]; init => this["Com_Btn_Select"] = value; }

    public required Clip SelectOut { get => this["Select_out"]; init => this["Select_out"] = value; }
}
