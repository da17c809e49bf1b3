using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Shared.Battle;

public static partial class WebSocketConstants
{
    public enum RequestCode : uint
    {
        HandShake = 1,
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

/// <summary>Start of every client message.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct RequestHeader
{
    /// <summary>Protocol mark, always 19780520.</summary>
    public uint MCode;
    public WebSocketConstants.RequestCode RequestNo;
    /// <summary>Lower 32 bits of the user id.</summary>
    public ulong UId;
    /// <summary>Lower 32 bits of the room id.</summary>
    public uint RoomId;
    /// <summary>Always 0.</summary>
    public uint MasterVersion;
    /// <summary>Always 1400.</summary>
    public uint LibVersion;
    /// <summary>Total cycle counter of the action, else 0.</summary>
    public uint Padding;
}

/// <summary>Join as player.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct JoinPlayerData
{
    public RequestHeader Header;
    /// <summary>Join key as ASCII, zero-filled.</summary>
    public fixed byte Hash[64];
}

/// <summary>Sent at intervals to keep the connection.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct KeepAliveData
{
    public RequestHeader Header;
}

/// <summary>Return to a running battle.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct ReconnectData
{
    public RequestHeader Header;
    /// <summary>Lower 32 bits only.</summary>
    public long BattleId;
}

/// <summary>Join as spectator.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct JoinAudienceData
{
    public RequestHeader Header;
    /// <summary>Both players, the watched side first.</summary>
    public fixed long InBattleUId[2];
    /// <summary>1 when supporting a side.</summary>
    public byte SupporterFlg;
    public fixed byte PaddingU8[7];
}

/// <summary>Place a card.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct CharacterEntryData
{
    public RequestHeader Header;
    public ushort PlayerType;
    public ushort PaddingU16;
    public uint PaddingU32_2;
    /// <summary>Only entry 0 is used.</summary>
    public DataBuffer Data;
    [InlineArray(4)] public struct DataBuffer { private CharacterEntryDataCore _first; }
}

/// <summary>One placement of CharacterEntryData.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct CharacterEntryDataCore
{
    public short CardId;
    public ushort GridX;
    public ushort GridZ;
    public ushort PaddingU16;
    /// <summary>Number the client gives its placement.</summary>
    public int RegistId;
    public uint PaddingU32;
    public PointData Pos;
}

/// <summary>Registers, withdraws or executes a draw.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DrawEntryData
{
    public RequestHeader Header;
    public ushort PlayerType;
    /// <summary>BtlLogicEnum.DrawType number.</summary>
    public ushort DrawType;
    public uint PaddingU32_2;
    public DrawBuffer Draw;
    [InlineArray(1)] public struct DrawBuffer { private DrawEntryDataCore _first; }
}

/// <summary>The draw of DrawEntryData.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DrawEntryDataCore
{
    /// <summary>BtlLogicEnum.DRAW_STATE number.</summary>
    public byte State;
    /// <summary>Used entries of LinePoint.</summary>
    public byte PointNum;
    public ushort PaddingU16;
    public int RegistId;
    public int UnitNo;
    public uint PaddingU32;
    public PointData UnitPos;
    /// <summary>Origin is the first point.</summary>
    public LinePointBuffer LinePoint;
    [InlineArray(50)] public struct LinePointBuffer { private PointData _first; }
}

/// <summary>Stamp sent by a player.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UserStampData
{
    public RequestHeader Header;
    public ushort PlayerType;
    public ushort PaddingU16;
    public int StampId;
}

/// <summary>Stamp sent by a spectator.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct AudienceStampData
{
    public RequestHeader Header;
    /// <summary>Same order as on joining.</summary>
    public fixed long InBattleUId[2];
    public int StampId;
    /// <summary>BtlLogicEnum.TeamType number.</summary>
    public ushort TeamType;
    public ushort PaddingU16;
}

/// <summary>Bet of a spectator; built but never sent.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct AudienceBetData
{
    public RequestHeader Header;
    /// <summary>Same order as on joining.</summary>
    public fixed long InBattleUId[2];
    public ushort TargetTeam;
    public ushort BetNum;
    public uint PaddingU32;
}

/// <summary>Not used by the client.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DebugFlagData
{
    public RequestHeader Header;
    public uint debugFlag;
    public uint PaddingU32;
}

/// <summary>Not used by the client.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct InstructionEntryData
{
    public RequestHeader Header;
    public byte instructionType;
    public fixed byte PaddingU8[3];
    public ushort gridX;
    public ushort gridZ;
    public PointData UnitPos;
}

/// <summary>Ground position.</summary>
[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct PointData
{
    public float x;
    public float z;
}
