namespace Qel.Shared.Constants.MissionDef;

/// <summary>How far a card's nice play has come.</summary>
[Record]
public partial class NicePlayData
{
    public long CardId { get; set; }
    public byte NicePlayLevel { get; set; }
    /// <summary>1 first, 2 second.</summary>
    public byte NicePlayIndex { get; set; }
    /// <summary>Progress toward the goal.</summary>
    public long CrntCount { get; set; }
    public NicePlayRewardState State { get; set; }
}

public enum NicePlayRewardState : byte
{
    None,
    Challenging,
    Achievement,
    Received,
}
