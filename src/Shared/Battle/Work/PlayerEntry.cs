using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Client.App;

/// <summary>Player description handed over before a battle starts.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UserEntryData
{
    /// <summary>Always 1.</summary>
    public ulong UID;
    /// <summary>CPU deck; 0 for the first player.</summary>
    public uint comDeckID;
    /// <summary>Always -1.</summary>
    public short baseID;
    /// <summary>Never set.</summary>
    public ushort teamID;
    /// <summary>The deck's tower.</summary>
    public ushort spTowerID;
    /// <summary>Land on which that tower stands.</summary>
    public short spTowerLaneID;
    public ushort spTowerLv;
    public byte lv;
    public bool isCpu;
    /// <summary>UTF-8, zero-filled, unterminated when 61 bytes long.</summary>
    public fixed byte name[61];
    public byte paddingU8;
    /// <summary>Pace of CPU placements; 0 for the first player.</summary>
    public short comDispositionCycle;
    public DecksBuffer decks;
    [InlineArray(8)] public struct DecksBuffer { private DeckCardInfo _first; }
}
