namespace Qel.Client.App;

/// <summary>How a battle was played and how the connection behaved, for the server.</summary>
public sealed class BattleBookKeepData
{
    /// <summary>Seconds spent drawing lines that were carried out.</summary>
    public float DrawInputTime { get; set; }

    public int DrawInputCount { get; set; }

    /// <summary>Cards dragged onto the field.</summary>
    public int DragDeployCount { get; set; }

    /// <summary>Cards placed by a touch on the field.</summary>
    public int TouchDeployCount { get; set; }

    /// <summary>Runs from the start because of late orders.</summary>
    public int RedoCount { get; set; }

    public int RewindTotalCycleno { get; set; }

    /// <summary>Hurries after the server.</summary>
    public int RedoJumpCount { get; set; }

    public int JumpTotalCycleno { get; set; }
}
