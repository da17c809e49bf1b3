/*
 * Keeps four clips under fixed "Com_Btn_" state names, so that typed members and lookups by name
 * reach the same entries.
 */
namespace Qel.Engine;

/// <summary>What every button can show.</summary>
public record ButtonStates : AnimatorStates
{
    public ButtonStates()
    {
        Start = "Com_Btn_Wait";
        // Only the release leads on by itself: when its clip ends, the button waits again. Hold
        // and Disabled have no way out here.
        Transitions = [Transition.After("Com_Btn_TouchOut", "Com_Btn_Wait")];
    }

    /// <summary>
    /// Must stand before Inviting, which copies it: static initializers run in the order of the
    /// text.
    /// </summary>
    public static ButtonStates Usual { get; } = new()
    {
        Wait = Motions.Still,
        Hold = Motions.Press(),
        TouchOut = Motions.Release(),
        Disabled = Motions.Still,
    };

    /// <summary>Hops now and then. One thing on a screen may do so.</summary>
    public static ButtonStates Inviting { get; } = Usual with { Wait = Motions.Invite() };

    public required Clip Wait { get => this["Com_Btn_Wait"]; init => this["Com_Btn_Wait"] = value; }

    public required Clip Hold { get => this["Com_Btn_Hold"]; init => this["Com_Btn_Hold"] = value; }

    public required Clip TouchOut { get => this["Com_Btn_TouchOut"]; init => this["Com_Btn_TouchOut"] = value; }

    public required Clip Disabled { get => this["Com_Btn_Disabled"]; init => this["Com_Btn_Disabled"] = value; }
}
