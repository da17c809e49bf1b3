namespace Qel.Shared.Constants.TeamDef;

/// <summary>State of a team mission; travels as plain int.</summary>
public enum TeamMissionOrderStatus
{
    Possible,
    Ordering,
    Canceled,
    Complete,
    Finish,
}
