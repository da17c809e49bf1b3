/*
 * Holds the battle state of a unit or building as sequentially laid out structs. UnitBaseWork is
 * the slot and embeds the other structs by value, directly or through UnitParameterData, so
 * assigning a slot copies its shield, draw, dash and parameter state with it. Whether a slot is
 * taken depends on unitNo, not on enable, so a unit can be dead while its slot is still in use.
 * Declaration order is memory order: inserting, removing or resizing a field moves what follows
 * it.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Qel.Client.App;

/// <summary>Unit or building slot; free while unitNo is 0 or less.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitBaseWork
{
    /// <summary>Unit is alive.</summary>
    public bool enable;
    public byte unitLv;
    /// <summary>Bit n is AttackFlag member n.</summary>
    public byte recvAtkFlag;
    public BtlLogicEnum.TargetType tgtType;
    public BtlLogicEnum.PlayerType playerType;
    public BtlLogicEnum.UnitState state;
    public byte detourDir;
    public byte category;
    public fixed byte npWorkIdx[2];
    public fixed byte paddingU8[2];
    public byte damageCancelCnt;
    public BtlLogicEnum.UnitState reserveState;
    /// <summary>Card that brought the unit.</summary>
    public ushort cardID;
    public ushort unitID;
    public short mapAreaID;
    /// <summary>Key of the unit's view; above 0 while taken.</summary>
    public int unitNo;
    /// <summary>Placement that brought the unit.</summary>
    public int registerID;
    /// <summary>UnitNo or uniqueID of the target.</summary>
    public int tgtNo;
    /// <summary>
    /// Belongs with distNearTower, sizeNearTower and nearTowerPos; replace the four together, or
    /// the distance and size describe a different tower than the number.
    /// </summary>
    public int nearTowerNo;
    public int nearBuildingNo;
    public int detourUnitNo;
    public float rigidSec;
    /// <summary>
    /// Separate from shield.hp and revival.hp in the same slot; writing one leaves the others
    /// unchanged.
    /// </summary>
    public float hp;
    public float speed;
    public float tgtRadius;
    public float attackSec;
    public float paddingF32;
    public float detourRate;
    public float distNearTower;
    public float sizeNearTower;
    public float distNearBuilding;
    public float sizeNearBuilding;
    public float timer;
    public float reserveRecovery;
    public float reserveDamage;
    public float reserveAttackSec;
    /// <summary>UnitFlagType bits, 32 per word.</summary>
    public fixed uint unitFlag[2];
    public PointData reserveMove;
    public PointData currentPos;
    public PointData oldPos;
    public PointData nearTowerPos;
    public PointData nearBuildingPos;
    public PointData tgtPos;
    public PointData gravity;
    public UnitShieldData shield;
    public UnitStealthData stealth;
    public UnitAbnormalData abnormal;
    public UnitBuildingData building;
    public UnitMphealData mpheal;
    public UnitRevivalData revival;
    public UnitDrawData draw;
    public UnitDashData dash;
    /// <summary>Running knock-back.</summary>
    public KnockBackParam kbParam;
    public UnitParameterData param;
    /// <summary>Counters for the result.</summary>
    public UnitBookkeepData bk;
    /// <summary>
    /// A plain 64-bit number, not a reference: the garbage collector doesn't follow it, and it
    /// takes eight bytes on 32-bit platforms too.
    /// </summary>
    public ulong nextPtr;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitShieldData
{
    public float equipSec;
    public float hp;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitStealthData
{
    public float effTime;
    public float effSec;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitAbnormalData
{
    /// <summary>Remaining seconds.</summary>
    public float freezeSec;
    /// <summary>Remaining seconds.</summary>
    public float stunSec;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitBuildingData
{
    public float unitCreateSec;
    public float unitCreateInterval;
    public float unitCreateOffsetTime;
    public ushort spawnNumMax;
    public ushort currentSpawnNum;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitMphealData
{
    public float mpAddSec;
    /// <summary>MP gains so far.</summary>
    public ushort mpAddCnt;
    public ushort paddingU16;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitRevivalData
{
    /// <summary>
    /// Don't infer the counting direction from the Sec suffix: revivalSec holds the time left,
    /// while coolSec in UnitDrawData holds progress.
    /// </summary>
    public float revivalTime;
    /// <summary>Time left before reviving.</summary>
    public float revivalSec;
    public float hp;
    public byte limitNum;
    /// <summary>Revivals so far.</summary>
    public byte cnt;
    /// <summary>
    /// Names bytes that alignment would add anyway: three floats and two bytes make 14, rounded up
    /// to 16.
    /// </summary>
    public fixed byte paddingU8[2];
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitDrawData
{
    /// <summary>
    /// Leading filler that puts cnt at offset 4, drawID at 6 and registID at 8.
    /// </summary>
    public fixed byte paddingU8[4];
    /// <summary>Draws used so far.</summary>
    public byte cnt;
    public byte limitNum;
    public ushort drawID;
    /// <summary>Equals registerID of the draw.</summary>
    public int registID;
    public float enablePastSec;
    /// <summary>Whole cool-down.</summary>
    public float coolTime;
    /// <summary>Progress of the cool-down.</summary>
    public float coolSec;
    public float atkWaitTime;
    public float atkWaitSec;
    public float finishWaitTime;
    public float finishWaitSec;
    public float sealedSec;
    public float breakSec;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitDashData
{
    public bool suicide;
    /// <summary>
    /// Keeps spdRate at offset 4; without it the field would move to offset 2.
    /// </summary>
    public fixed byte padding[3];
    public ushort spdRate;
    /// <summary>
    /// The master row's AtkRate is a percentage of the plain attack: 150 on an attack of 200 gives
    /// 300.
    /// </summary>
    public ushort atkRate;
    public float moveTime;
    public float moveSec;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct KnockBackParam
{
    /// <summary>
    /// An int, whereas BulletWork.bulletNo is a ushort, so a value outside 0 to 65535 can't match a
    /// bullet.
    /// </summary>
    public int bulletNo;
    public float effTime;
    public float nowTime;
    public float knockBackTime;
    public PointData tgtPos;
    public PointData startPos;
    public PointData currentPos;
}

[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitBookkeepData
{
    /// <summary>
    /// The ushort counters wrap to 0 after 65535 in unchecked arithmetic.
    /// </summary>
    public ushort atkUnitNum;
    public ushort atkBuildingNum;
    public ushort atkTowerNum;
    public ushort drawExecNum;
    public ushort drawReceiveBreakNum;
    public ushort rushNum;
    public float livingTime;
}

/// <summary>Current values of a unit, with its temporary changes.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct UnitParameterData
{
    public byte mUnitCategory;
    public byte mUnitType;
    public byte mActiveArea;
    public byte mAttackType;
    public byte mAttackArea;
    public byte mAttackTgt;
    public byte paddingU8;
    public byte mAttackParamType;
    /// <summary>
    /// A short, so the maximum can't exceed 32767, while the running hp is a float and can hold
    /// fractions.
    /// </summary>
    public short mHpMax;
    public ushort mAttackID;
    public float mStartWaitTime;
    public float mAttackRadius;
    public float mWorkTime;
    public AddParameterData mAddParam;
    public float mColiRadius;
    public float mAtkTower;
    public float mAtkUnit;
    public float mSpeed;
    public float mShootingRange;
    public float mSearchRange;
    public float mSearchIgnoreRange;
    public float mAttackInterval;
    public float mWeight;
    public float paddingF32;
}

/// <summary>Temporary changes, one entry per AddParamID.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct AddParameterData
{
    /// <summary>
    /// TowerParameterData embeds this struct too, so a size change here also resizes the tower
    /// slots.
    /// </summary>
    public AddParameterArrayBuffer addParameterArray;
    /// <summary>
    /// The runtime repeats the single field eight times, because a fixed buffer can't hold structs.
    /// An AddParamID used as index must be 0 to 7; a larger one throws, so more IDs need a larger
    /// length.
    /// </summary>
    [InlineArray(8)] public struct AddParameterArrayBuffer { private AddParameter _first; }
}

/// <summary>Temporary changes of one parameter.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct AddParameter
{
    public AddValueArrayBuffer addValueArray;
    /// <summary>
    /// Room for five changes of one parameter at once. Each has its own lifeTime, so a free entry
    /// can lie between used ones.
    /// </summary>
    [InlineArray(5)] public struct AddValueArrayBuffer { private AddValue _first; }
    public float lifeTime;
    /// <summary>All changes combined.</summary>
    public float calcValue;
}

/// <summary>One temporary change.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct AddValue
{
    /// <summary>
    /// False in zeroed memory, so a cleared entry counts as unused. Three alignment bytes follow,
    /// making an entry 16 bytes, an AddParameter 5 × 16 + 8 = 88, and the eight in AddParameterData
    /// 704.
    /// </summary>
    public bool valid;
    public uint uid;
    public float value;
    public float lifeTime;
}
