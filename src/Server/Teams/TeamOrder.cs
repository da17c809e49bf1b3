namespace Qel.Server;

/// <summary>A mission of a team that a player has taken upon himself.</summary>
[Record]
internal sealed partial class TeamOrder
{
    public long TeamId { get; set; }

    /// <summary>Where on the team's board it stands.</summary>
    public int Place { get; set; }

    /// <summary>The row of the team's mission.</summary>
    public long MissionId { get; set; }

    /// <summary>What he does afterwards counts, until the day is over.</summary>
    public DateTimeOffset Time { get; set; }

    public int Count { get; set; }

    public int Goal { get; set; }

    public bool IsPaid { get; set; }

    public bool IsDone => Count >= Goal;
}
