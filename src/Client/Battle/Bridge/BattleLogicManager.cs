using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Client.App;

/// <summary>
/// Drives the battle simulation: it owns the work memory, computes the cycles that are due, applies their orders, keeps
/// the views in step, and runs the battle anew when an order comes too late.
/// </summary>
public sealed partial class BattleLogicManager : SingletonBehaviour<BattleLogicManager>
{
    /// <summary>Battle seconds of a cycle, whatever the speed.</summary>
    public const float IntervalTime = GlobalConstants.LOGIC_INTERVAL_TIME;

    private readonly byte[] _workBuf = Allocate();
    private readonly byte[] _snapshot = Allocate();
    private int _totalCountSnapShot;

    /// <summary>Where the work memory lies, for as long as this component lives.</summary>
    public nint WorkPtr => Marshal.UnsafeAddrOfPinnedArrayElement(_workBuf, 0);

    /// <summary>The state of the battle, as the simulation keeps it.</summary>
    public ref GameMngWork Work => ref Unsafe.As<byte, GameMngWork>(ref _workBuf[0]);

    /// <summary>The whole cycle that comes next, stops included: orders are dated by it.</summary>
    public int TotalCounter { get; private set; }

    /// <summary>The same as the battle's clock counts.</summary>
    public int UpdateCounter { get; private set; }

    /// <summary>Battle seconds so far.</summary>
    public float LateTime { get; private set; }

    /// <summary>The simulation has stopped the battle for a while.</summary>
    public bool InternalStop { get; private set; }

    public PlayerType MyPlayerType { get; private set; }

    /// <summary>What developers and tutorials ask of the simulation; bit n is DEBUG_FLAG_TYPE member n.</summary>
    public int DebugFlag { get; set; }

    /// <summary>Tells the simulation what kind of battle comes. Before the players enter.</summary>
    public void SetBattleMode(BATTLE_MODE mode, VS_STATE vsState) => (Work.mode, Work.vsState) = (mode, vsState);

    public void SetMyPlayerType(PlayerType type) => MyPlayerType = type;

    public void SetDebugFlag(DEBUG_FLAG_TYPE type, bool flag)
    {
        var mask = 1 << (int)type;
        DebugFlag = flag ? DebugFlag | mask : DebugFlag & ~mask;
    }

    public bool CheckDebugFlag(DEBUG_FLAG_TYPE type) => (DebugFlag >> (int)type & 1) != 0;

    /// <summary>Keeps the state before the first cycle, from which re-runs start.</summary>
    public void CopytoSnapShot()
    {
        _workBuf.CopyTo(_snapshot, 0);
        _totalCountSnapShot = TotalCounter;
    }

    /// <summary>Zeroes at a fixed address; the simulation wants a few bytes more than it asks for.</summary>
    private static byte[] Allocate() => GC.AllocateArray<byte>(NativePlugin.GetWorkSize() + 16, pinned: true);
}
