namespace Qel.Server;

/// <summary>How far a player has come with a mission.</summary>
[Record]
internal sealed partial class MissionProgress
{
    public long MissionId { get; set; }

    /// <summary>When the mission's event or sheet began. The next time all begins anew; 0 for missions that are always there.</summary>
    public long Period { get; set; }

    public int Count { get; set; }

    public bool IsClaimed { get; set; }

    /// <summary>The player's last visit at which the mission was there.</summary>
    public int LastVisit { get; set; }
}
