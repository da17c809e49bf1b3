using Qel.Shared.Protocol;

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

    /// <summary>Late answers of the battle server.</summary>
    public int DelayCount { get; set; }

    public long DelayTotalMilliSec { get; set; }

    public long DelayMaxMilliSec { get; set; }

    public long DelayAverageMilliSec { get; set; }

    /// <summary>Changes of this device's address. A changed address shows in the connection, so nobody counts them.</summary>
    public int IpChangeCount { get; set; }

    /// <summary>Runs from the start because of late orders.</summary>
    public int RedoCount { get; set; }

    /// <summary>The same, counted where the battle goes back.</summary>
    public int RedoRewindCount { get; set; }

    public int RewindTotalCycleno { get; set; }

    /// <summary>Hurries after the server.</summary>
    public int RedoJumpCount { get; set; }

    public int JumpTotalCycleno { get; set; }

    public ClientBookKeepData OfPlayer() => new()
    {
        DrawInputTime = DrawInputTime, DrawInputCount = DrawInputCount,
        DragDeployCount = DragDeployCount, TouchDeployCount = TouchDeployCount,
    };

    public BattleCommunicationRecord OfConnection() => new()
    {
        DelayCount = DelayCount, DelayTotalMilliSec = DelayTotalMilliSec,
        DelayMaxMilliSec = DelayMaxMilliSec, DelayAverageMilliSec = DelayAverageMilliSec,
        IpChangeCount = IpChangeCount, RedoCount = RedoCount,
        RedoRewindCount = RedoRewindCount, RedoJumpCount = RedoJumpCount,
        RewindTotalCycleno = RewindTotalCycleno, JumpTotalCycleno = JumpTotalCycleno,
    };
}
