namespace Qel.Simulation;

/// <summary>Answer to an order. The client asks only whether it is 0.</summary>
public enum OrderResult
{
    Accepted,
    WrongState,
    UnknownPlayer,
    UnknownCardOrUnit,
    NoPlace,
    NoFreeSlot,
    CannotDrawNow,
    BadLine,

    /// <summary>The card isn't in the hand, or can't be paid.</summary>
    NotPlayable,
}
