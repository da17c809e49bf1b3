using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Client.App;

/// <summary>One pending instruction.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct InstructionReserve
{
    public bool isReserve;
    public BtlLogicEnum.PlayerType playerType;
    public byte type;
    public fixed byte paddingU8[5];
    public PointData pos;
}

/// <summary>One card placement, before and after its spawn.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DispositionReserve
{
    public bool isReserve;
    public BtlLogicEnum.PlayerType playerType;
    public byte cost;
    public sbyte spawnNum;
    /// <summary>0 when never used.</summary>
    public ushort cardID;
    public ushort unitID;
    /// <summary>Ties the placement to its unit slots.</summary>
    public int registerID;
    public int unitNo;
    public PointData pos;
    public ushort cardGridX;
    public ushort cardGridZ;
    public uint paddingU32;
}

/// <summary>One registered draw with its line.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DrawReserve
{
    public bool isReserve;
    public BtlLogicEnum.DRAW_STATE state;
    public BtlLogicEnum.PlayerType playerType;
    public byte cost;
    public byte registerType;
    public byte paddingU8;
    /// <summary>Used entries of linePoint.</summary>
    public ushort pointNum;
    public int unitNo;
    /// <summary>Shared by draw, drawing unit and draw bullet.</summary>
    public int registerID;
    public uint seed;
    public uint paddingU32;
    public PointData unitPos;
    /// <summary>Offsets from unitPos.</summary>
    public LinePointBuffer linePoint;
    [InlineArray(50)] public struct LinePointBuffer { private PointData _first; }
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct NiceplayWork
{
    /// <summary>Entry 2 x card index + nice-play index.</summary>
    public ResultBuffer result;
    [InlineArray(16)] public struct ResultBuffer { private NiceplayData _first; }
    /// <summary>Checks in progress.</summary>
    public WorkBuffer work;
    [InlineArray(50)] public struct WorkBuffer { private NiceplayData _first; }
}

/// <summary>State of one nice-play check.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct NiceplayData
{
    public ushort cardID;
    public ushort conditionID;
    public ushort conditionType;
    public ushort periodType;
    public bool enable;
    public bool damaged;
    public bool drawFinished;
    public byte unitNum;
    public byte achieveNum;
    public byte lv;
    /// <summary>Position among the card's nice plays.</summary>
    public byte no;
    public byte paddingU8;
    /// <summary>Amount gathered so far.</summary>
    public float tmpValue;
    /// <summary>Amount at which the nice play is achieved.</summary>
    public float borderValue;
    public int achieveUnitNo;
    public int unitRegisterID;
    public int drawRegisterID;
    public int paddingU32;
}

/// <summary>State of the computer opponent.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct PlayerCpuWork
{
    public bool isTraining;
    public fixed byte paddingU8[7];
    public ushort dispositionCardID;
    public ushort subjugateDramaID;
    public int deckID;
    public int registerID;
    public int drawRegisterID;
    public int waitCnt;
    public float timer;
    public SubjugationWorkBuffer subjugationWork;
    [InlineArray(40)] public struct SubjugationWorkBuffer { private SubjugationWork _first; }
    /// <summary>Opaque, eight bytes each.</summary>
    public fixed ulong longRangseDir[8];
    /// <summary>Opaque, eight bytes each.</summary>
    public fixed ulong shortRangeDir[4];
}

/// <summary>Placement group of a raid opponent.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct SubjugationWork
{
    public bool registered;
    /// <summary>Used entries of groupData.</summary>
    public byte elemNum;
    public ushort padding;
    public ushort groupID;
    public ushort lotterySum;
    public ushort loopCnt;
    public ushort loopNumMax;
    public fixed ushort paddingU16[2];
    public float execTime;
    public float coolTime;
    public GroupDataBuffer groupData;
    [InlineArray(6)] public struct GroupDataBuffer { private SubjugationGroupData _first; }
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct SubjugationGroupData
{
    public byte gridX;
    public byte gridZ;
    public byte offsetGridX;
    public byte offsetGridZ;
    public byte defenseFlag;
    public byte defenseEnemyBorder;
    public byte defenseNum;
    public byte offsetFlag;
    public byte enable;
    public byte paddingU8;
    public ushort paddingU16;
    public ushort lotteryRate;
    public ushort cardID;
}
