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

    /// <summary>The player type of a team's only player.</summary>
    public static PlayerType Player(int team) => (PlayerType)(2 * team);
}
