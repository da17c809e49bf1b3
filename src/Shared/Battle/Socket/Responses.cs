using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Shared.Battle;

public static partial class WebSocketConstants
{
    /// <summary>Request code + 10000.</summary>
    public enum ResponseCode : uint
    {
        Unknown = 10000,
        HandShake,
        JoinPlayer,
        CharacterEntry,
        DrawEntry,
        JoinAudience,
        AudienceBet,
        Reconnect,
        DebugFlag,
        KeepAlive,
        Stamp,
        AudienceStamp,
        Instruction,
    }
}

public static partial class WebSocketConstants
{
    /// <summary>The server sends further, unnamed values.</summary>
    public enum ErrorCode
    {
        Success,
    }
}

/// <summary>Start of every server message.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResponseHeader
{
    /// <summary>Protocol mark, always 19780520.</summary>
    public uint MCode;
    public WebSocketConstants.ResponseCode ResponseNo;
    public WebSocketConstants.ErrorCode ErrorCode;
    public uint RoomId;
}

/// <summary>Answer with one cycle block.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResponseData
{
    public ResponseHeader Header;
    public UpdateResultData Data;
}

/// <summary>Cycle block: accepted orders of one logic cycle.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UpdateResultData
{
    public ResultHeaderData Header;
    /// <summary>Placements, draws, stamps, spectator stamps, bets, back to back.</summary>
    public fixed byte Data[5120];
}

/// <summary>Counts and lengths of the sections of a cycle block.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultHeaderData
{
    /// <summary>Bytes of the block, header included.</summary>
    public ushort TotalSize;
    /// <summary>0 marks a control block.</summary>
    public ushort DataKind;
    public ushort DispositionNum;
    public ushort DrawNum;
    public ushort DispositionSize;
    public ushort DrawSize;
    public ushort CycleNo;
    public ushort TotalCycleNo;
    /// <summary>Stamp slots, four per entry.</summary>
    public ushort StampNum;
    public ushort StampSize;
    public ushort AudienceStampNum;
    public ushort AudienceStampSize;
    public ushort BetNum;
    public ushort BetSize;
    /// <summary>Spectators present.</summary>
    public ushort AudienceNum;
    public ushort paddingU16;
    public uint paddingU32;
    public uint DebugFlag;
}

/// <summary>Accepted card placement.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultDispositionData
{
    /// <summary>BtlLogicEnum.PlayerType number.</summary>
    public byte PlayerType;
    public byte PaddingU8;
    public short UnitID;
    public short CardID;
    public ushort UnitLv;
    public short MinionBaseId;
    /// <summary>Order within the cycle.</summary>
    public ushort SeqNo;
    public int UnitNo;
    /// <summary>Number the placing client gave.</summary>
    public int RegistID;
    public ushort CardGridX;
    public ushort CardGridZ;
    public PointData Pos;
}

/// <summary>Accepted draw order.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultDrawData
{
    /// <summary>BtlLogicEnum.PlayerType number.</summary>
    public byte Player;
    /// <summary>BtlLogicEnum.DRAW_STATE number; 9 is a refusal.</summary>
    public byte State;
    /// <summary>BtlLogicEnum.DrawType number.</summary>
    public byte RegistType;
    public byte Padding;
    public int UnitNo;
    /// <summary>Order within the cycle.</summary>
    public ushort SeqNo;
    public short RegistID;
    /// <summary>Used entries of LinePoint.</summary>
    public uint PointNum;
    public PointData UnitPos;
    public LinePointBuffer LinePoint;
    [InlineArray(50)] public struct LinePointBuffer { private PointData _first; }
}

/// <summary>Player stamps sharing one sequence number.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultStampData
{
    /// <summary>Indexed by PlayerType; below 1 for none.</summary>
    public fixed int StampId[4];
    /// <summary>Order within the cycle.</summary>
    public ushort SeqNo;
    public fixed ushort PaddingU16[3];
}

/// <summary>Spectator stamp inside a cycle block; not read.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultAudienceStampEntry
{
    public int StampId;
    public ushort TeamType;
    public fixed byte PaddingU8[2];
}

/// <summary>Accepted bet of a spectator.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ResultBetEntry
{
    public ulong BetUid;
    public byte BetTgtTeam;
    public byte BetNum;
    public byte Ignore;
    public fixed byte PaddingU8[5];
}
