namespace Qel.Client.App;

/// <summary>How far a card has come in mastery.</summary>
public sealed class MasteryLevelInfo
{
    public int Level { get; set; }

    /// <summary>Points within the level.</summary>
    public int Remain { get; set; }

    /// <summary>Points that the level takes; -1 beyond the last one.</summary>
    public int Max { get; set; } = -1;

    /// <summary>It doesn't go on from this level.</summary>
    public bool IsStop { get; set; }

    /// <summary>And that is full.</summary>
    public bool IsStopMax { get; set; }
}
