using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Shared.Battle;

/// <summary>Answer that carries a whole battle so far.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultRecordResponse
{
    public ResponseHeader Header;
    public ResultRecordData Record;
}

/// <summary>Recorded battle: header and run of cycle blocks.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultRecordData
{
    public ResultRecordHeaderData Header;
    /// <summary>Cycle blocks, each cut to its TotalSize.</summary>
    public fixed byte Data[614400];
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultRecordHeaderData
{
    public uint TotalSize;
    /// <summary>Used bytes of Data.</summary>
    public uint RecordSize;
    public uint SubjugationDetailsId;
    public ushort CycleNo;
    /// <summary>Cycle up to which the battle is recorded.</summary>
    public ushort TotalCycleNo;
    public ushort RuleId;
    public ushort MapId;
    public sbyte Disable;
    public byte BattleMode;
    /// <summary>BattleType number.</summary>
    public byte BattlType;
    public byte PaddingU8;
    /// <summary>Indexed by PlayerType.</summary>
    public PlayerInfoBuffer PlayerInfo;
    [InlineArray(4)] public struct PlayerInfoBuffer { private ResultRecordPlayerInfo _first; }
}

/// <summary>Player slot of a recorded battle.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultRecordPlayerInfo
{
    public ulong UId;
    public fixed sbyte Name[61];
    public byte PlayerType;
    public byte Rank;
    public fixed byte Padding[3];
    public short SpTowerId;
    /// <summary>Low byte is the tower lane in replays.</summary>
    public short SpTowerLaneId;
    public ushort SpTowerLv;
    /// <summary>Layout unknown, never read.</summary>
    public fixed byte Decks[64];
}

/// <summary>Stamp within AudienceStampResponse.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct AudienceStampRecord
{
    /// <summary>Below 1 for none.</summary>
    public int StampId;
    public ushort TeamType;
    public ushort PaddingU16;
}

/// <summary>Run of spectator stamps, counted by the message length.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct AudienceStampResponse
{
    public ResponseHeader Header;
    /// <summary>Run of AudienceStampRecord.</summary>
    public fixed byte Data[614400];
}
