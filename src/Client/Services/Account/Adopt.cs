namespace Qel.Client.App;

/// <summary>
/// What of an answer is taken over by itself. Usually that is all: changes of the player's record, which are announced, and
/// missions that have got on.
/// </summary>
[Flags]
public enum Adopt
{
    All = 0,

    /// <summary>The change isn't announced: whoever has sent the command shows it.</summary>
    Quietly = 1,

    /// <summary>The record changes only with a success.</summary>
    UserIfDone = 2,

    /// <summary>Missions change only with a success.</summary>
    MissionsIfDone = 4,
    IfDone = UserIfDone | MissionsIfDone,
    NoUser = 8,
    NoMissions = 16,
    Nothing = NoUser | NoMissions,
}
