using System.Runtime.InteropServices;

namespace Qel.Client.App;

/// <summary>Tower slot.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct MinionBaseWork
{
    /// <summary>Tower is standing.</summary>
    public bool enable;
    /// <summary>0 search, 1 wait, 2 abnormal, 3 dead, 4 attack.</summary>
    public byte state;
    public byte paddingU8;
    public BtlLogicEnum.TeamType teamType;
    /// <summary>Bit n is AttackFlag member n.</summary>
    public byte damagedRangeFlag;
    /// <summary>LaneID number.</summary>
    public byte laneID;
    public ushort paddingU16;
    /// <summary>0 for an empty slot.</summary>
    public ushort towerID;
    /// <summary>MP gains so far.</summary>
    public ushort mpAddCount;
    /// <summary>Bit n is TowerFlagType member n.</summary>
    public uint flag;
    /// <summary>Above 0 only for the deck's tower.</summary>
    public int spTowerID;
    /// <summary>Key of the view; above 0 while taken.</summary>
    public int uniqueID;
    public int tgtNo;
    public float radius;
    public float damageCutRatio;
    public float hp;
    /// <summary>Time since minions last came out.</summary>
    public float minionCreateTimer;
    public float atkTimer;
    public float stunSec;
    public float freezeSec;
    public float reserveDamage;
    public float totalDamage;
    public float timer;
    public float mpAddSec;
    public PointData pos;
    public PointData tgtPos;
    public TowerParameterData towerParam;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct TowerParameterData
{
    public byte towerLv;
    public byte minionLv;
    /// <summary>Minions of one wave.</summary>
    public byte minionNum;
    public byte paddingU8;
    public ushort atkID;
    public ushort bulletID;
    public float hpMax;
    public float atkInterval;
    public float atkUnit;
    public float atkTower;
    public float shootingRange;
    public float searchRange;
    public float bulletSpd;
    /// <summary>Time from one minion wave to the next.</summary>
    public float minionInterval;
    public float minionFirst;
    public float radius;
    public float growRate;
    /// <summary>MP of one gain.</summary>
    public float mpAddValue;
    public float mpAddInterval;
    public float mpAddNumMax;
    public float mpAddDeadValue;
    public float paddingF32;
    public AddParameterData addParam;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct CannonWork
{
    public bool enable;
    /// <summary>Loaded; clears on firing.</summary>
    public bool atkReady;
    /// <summary>TeamType number.</summary>
    public byte teamType;
    public byte cannonLv;
    public ushort cannonID;
    public ushort bulletID;
    public ushort atkID;
    public fixed ushort paddingU16[3];
    /// <summary>Key of the view; above 0 while taken.</summary>
    public int uniqueID;
    public int tgtNo;
    public float atkUnit;
    public float atkBase;
    public float atkInterval;
    public float atkTimer;
    public float searchRange;
    public float shootingRange;
    public float bulletSpd;
    public float size;
    public PointData currentPos;
    public PointData offsetPos;
    public PointData searchCenterPos;
    public PointData tgtPos;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BulletWork
{
    public bool enable;
    public bool isFirstHitShield;
    public bool isHited;
    public bool isTerminated;
    public BtlLogicEnum.PlayerType playerType;
    public byte atkArea;
    public byte atkType;
    /// <summary>Used entries of hitTgtNo.</summary>
    public byte hitTgtNum;
    public byte bulletType;
    public byte abilityType;
    public byte abilityRefID;
    public fixed byte niceplayWorkIdx[2];
    public fixed byte paddingU8[2];
    public byte shooterLv;
    /// <summary>Identifies the view together with playerType.</summary>
    public ushort bulletNo;
    /// <summary>Below 1 for a bullet without a view.</summary>
    public short bulletID;
    public short continuousHitNum;
    public byte stepNo;
    public byte atkTarget;
    /// <summary>UnitNo or uniqueID of the shooter.</summary>
    public uint shootNo;
    public int tgtNo;
    public float tgtSize;
    public float speed;
    public float atkUnit;
    public float atkBase;
    public float range;
    public float timer;
    public float reachTime;
    /// <summary>Life span.</summary>
    public float workTime;
    public PointData tgtPos;
    public PointData curPos;
    public PointData dir;
    public fixed int hitTgtNo[30];
    public ulong nextPtr;
}

/// <summary>Draw under way.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DrawBulletWork
{
    public bool enable;
    /// <summary>PlayerType number.</summary>
    public byte playerType;
    public byte throughFlag;
    public sbyte drawType;
    public byte linePointNum;
    public byte currentSectionIdx;
    public byte oldSectionIdx;
    /// <summary>Used entries of hitTgtNo.</summary>
    public byte hitNum;
    public byte phaseNo;
    public byte stepNo;
    public byte atkAreaID;
    public byte shooterLv;
    public fixed sbyte niceplayWorkIdx[2];
    public fixed sbyte niceplayReserve[2];
    /// <summary>Used entries of hitBuffTgtNo.</summary>
    public byte hitBuffNum;
    public byte stepNoMax;
    public fixed byte paddingU8[2];
    /// <summary>0 for a draw without a view.</summary>
    public ushort drawID;
    /// <summary>Draw chained behind this one.</summary>
    public ushort nextDrawID;
    public ushort continuousHitNum;
    public ushort continuousHitNumMax;
    public uint cmnFlag;
    /// <summary>UnitNo of the drawer.</summary>
    public int shooterNo;
    /// <summary>Unsigned here, signed in DrawReserve.</summary>
    public uint registerID;
    public uint seed;
    public float drawCT;
    public float spd;
    public float nextDict;
    public float timer;
    /// <summary>Life span.</summary>
    public float workTimer;
    public float areaRange;
    public float effSec;
    public fixed float paddingF32[2];
    public PointData startPos;
    public PointData currentPos;
    public PointData oldPos;
    public PointData tgtPos;
    public PointData correctPos;
    public PointData shooterPos;
    public fixed int hitTgtNo[50];
    public fixed int hitBuffTgtNo[50];
    public DrawBulletParam param1;
    public DrawBulletParam param2;
    public DrawBookkeepData bk;
    public ulong linePointPtr;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DrawBulletParam
{
    public byte abilityType;
    public byte abilityRefID;
    public ushort bulletID;
    public float atkTower;
    public float atkUnit;
    public float radius;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct DrawBookkeepData
{
    public ushort shooterCardID;
    public ushort drawHitUnitNum;
    public ushort drawHitBuildingNum;
    public ushort drawHitTowerNum;
    public ushort drawHitBreakNum;
    public fixed ushort paddingU16[3];
}
