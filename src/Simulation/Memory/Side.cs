namespace Qel.Simulation;

/// <summary>
/// The frame in which a team sees the field: its own towers below, the enemy's above. Whatever tells left from right or
/// near from far is worked out in it, so that no team has an advantage.
/// </summary>
internal static class Side
{
    public static int Enemy(int team) => 1 - team;

    /// <summary>From the field to the team's frame and back.</summary>
    public static PointData Turn(PointData point, int team) => team == 0 ? point : -point;

    public static PointData Forward(int team) => new() { z = team == 0 ? 1 : -1 };

    /// <summary>
    /// The lanes of a team's towers from left to right in its own frame, for everything in which the first one counts.
    /// </summary>
    public static int Lane(int team, int index) => team == 0 ? index : GlobalConstants.MINIONBASE_NUM_MAX - 1 - index;

    /// <summary>The player type of a team's only player.</summary>
    public static PlayerType Player(int team) => (PlayerType)(2 * team);
}
