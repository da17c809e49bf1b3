/*
 * Lays out the ability rows of the logic-master blob, with a struct for each ability table.
 * MasterPlugin takes the size of a struct as the row size, casts the table's stretch of the blob
 * to a span of that struct and calls Copy on the slots, so the order, types and fillers of the
 * fields are the binary format itself. Moving, adding or retyping a field shifts what follows it
 * and must be matched by whatever reads the blob. BridgeMstAbilityRecord is the way in: its type
 * and refId lead to the row that holds the figures of that kind. Rows name each other by number
 * only, and nothing here resolves those numbers.
 */
using System.Runtime.InteropServices;

namespace Qel.Shared.Master;

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityRecord
{
    public long id;
    public int development;
    /// <summary>
    /// Decides in which table refId is looked up, so the two belong together: the same refId under
    /// another kind names another row.
    /// </summary>
    public MstAbilityTypeEnum type;
    /// <summary>Row id within the kind's table.</summary>
    public int refId;
    /// <summary>
    /// The ten params stand back to back and carry no meaning in this struct. With a four-byte type
    /// before refId they run from byte 20 up to byte 60, so their order counts as much as their
    /// names.
    /// </summary>
    public float param1;
    public float param2;
    public float param3;
    public float param4;
    public float param5;
    public float param6;
    public float param7;
    public float param8;
    public float param9;
    public float param10;
    /// <summary>
    /// Fills the row from 60 to 64 bytes. The number in a filler's name is the zero-based index of
    /// the real field before it, fillers not counted: id is 0, development 1, and param10 is 13.
    /// </summary>
    public int Padding13;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityAreacreateRecord
{
    public long id;
    public int development;
    /// <summary>
    /// Takes bytes 12 to 15, so that bulletId, a long, starts at 16. The fields behind it end at
    /// byte 40, a multiple of 8, so this row needs no filler at its end.
    /// </summary>
    public int padding1;
    public long bulletId;
    public float effTime;
    public int ability1;
    public int ability2;
    public int growId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityBombcreateRecord
{
    public long id;
    public int development;
    public float atkUnit;
    public float atkTower;
    /// <summary>
    /// The two attack values push the end of the small fields to byte 20. This filler moves
    /// bulletId on to 24, where a long is aligned.
    /// </summary>
    public int padding3;
    public long bulletId;
    public float offsetZ;
    public MstAttackAreaEnum atkArea;
    public int ability1;
    public int ability2;
    public int growId;
    /// <summary>
    /// Rounds the row up from 52 to 56 bytes. Rows are stored without gaps, so three of them take
    /// 168 bytes and the id of the next one again falls on a multiple of 8.
    /// </summary>
    public int Padding9;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityBuffRecord
{
    public long id;
    public int development;
    /// <summary>
    /// The rates, flag, time and links here have the same order and types as in the slow row. Both
    /// rows are 40 bytes long, yet they are separate tables with their own ids.
    /// </summary>
    public float atkIntervalRate;
    public float spdRate;
    public int effFlag;
    public float effTime;
    public int ability;
    public int growId;
    public int Padding7;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityDamageRecord
{
    public long id;
    public int development;
    public float atkUnit;
    public float atkTower;
    public float range;
    public MstAttackTargetEnum attackTarget;
    /// <summary>A float here, unlike elsewhere.</summary>
    public float bulletId;
    public int ability;
    public int growId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityDashRecord
{
    public long id;
    public int development;
    public float accNeedTime;
    /// <summary>Percentage of unit damage.</summary>
    public int atkRate;
    /// <summary>
    /// An int here, while the buff and slow rows keep spdRate as a float. The width is the same, so
    /// a reader that mixes up the types gets a wrong number rather than a shifted row.
    /// </summary>
    public int spdRate;
    public int suicideAttack;
    public int growId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityDeadcreateRecord
{
    public long id;
    public int development;
    /// <summary>
    /// Keeps unitId at byte 16. The four fields behind unitId fill 16 bytes, which ends the row at
    /// 40.
    /// </summary>
    public int padding1;
    public long unitId;
    public float interval;
    public int maxNum;
    public int deadEnd;
    public int growId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityDeadeffectRecord
{
    public long id;
    public int development;
    public float time;
    public int ability1;
    public int ability2;
    public int growId;
    /// <summary>
    /// Brings the row from 28 to 32 bytes. The deploy effect row has the same shape, with time at
    /// byte 12 and the two abilities at 16 and 20.
    /// </summary>
    public int Padding5;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityDeployeffectRecord
{
    public long id;
    public int development;
    public float time;
    public int ability1;
    public int ability2;
    public int growId;
    public int Padding5;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityForcecreateRecord
{
    public long id;
    public int development;
    /// <summary>
    /// One filler serves both longs: unitId starts at 16 and bulletId follows directly at 24.
    /// </summary>
    public int padding1;
    public long unitId;
    public long bulletId;
    public int deployId;
    public float firstTime;
    public float interval;
    public int level;
    public int growId;
    public int Padding7;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityFreezeRecord
{
    public long id;
    public int development;
    public float effTime;
    public int growId;
    /// <summary>
    /// Pads 20 bytes to 24. Seal and stun rows are built alike, with effTime at byte 12 and growId
    /// at 16.
    /// </summary>
    public int Padding3;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityGravityRecord
{
    public long id;
    public int development;
    public float gravityInside;
    public float gravityOutside;
    /// <summary>
    /// Ends the row at 24 bytes without a filler, because the id is followed by an even number of
    /// four-byte fields.
    /// </summary>
    public int growId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityGrowRateRecord
{
    /// <summary>
    /// Unlike the effect rows around it, this row has no growId, since it describes growth itself.
    /// </summary>
    public long id;
    public int development;
    /// <summary>Positive: values grow like units do.</summary>
    public float rate;
    /// <summary>Used when rate is not positive: step per level.</summary>
    public float addition;
    public int Padding3;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityHealRecord
{
    public long id;
    public int development;
    public float continuousValue;
    public float interval;
    public int continuousNum;
    public float area;
    public int growId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityInvinciblyRecord
{
    public long id;
    public int development;
    public float area;
    public int growId;
    public int Padding3;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityKnockbackRecord
{
    public long id;
    public int development;
    public float length;
    public float effTime;
    public float weight;
    public float interval;
    public float area;
    public int growId;
    public int Padding7;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityLoopdamageRecord
{
    public long id;
    public int development;
    public float atkUnit;
    public float atkTower;
    public MstAttackTargetEnum attackTarget;
    public int ability;
    public int growId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityMinionbuffRecord
{
    public long id;
    public int development;
    public float addRushlenghth;
    public float effectTime;
    public int rushatkRate;
    public int growId;
    public int Padding5;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityMinionrushRecord
{
    public long id;
    public int development;
    public float rushRange;
    public float atkTower;
    public float spd;
    public int growId;
    public int Padding5;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityMphealRecord
{
    public long id;
    public int development;
    /// <summary>
    /// Value, interval and count stand at bytes 12, 16 and 20, as they do in the heal row. The rows
    /// part after that: area follows there, deadValue here.
    /// </summary>
    public float continuousValue;
    public float interval;
    public int continuousNum;
    public float deadValue;
    public float endTime;
    public int growId;
    public int Padding7;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityRandomcreateRecord
{
    public long id;
    public int development;
    public int padding1;
    public long unitId;
    public float effTime;
    public float firstTime;
    public float interval;
    public int createPoint;
    public int growId;
    /// <summary>
    /// Pads 44 bytes to 48. The unit create row has the same length, but other fields behind
    /// unitId.
    /// </summary>
    public int Padding7;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityRevivalRecord
{
    public long id;
    public int development;
    /// <summary>Percentage of unit HP.</summary>
    public float fakeHp;
    public float revivalTime;
    public float revivalHp;
    /// <summary>Count held as a float.</summary>
    public float revivalMaxNum;
    public int growId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilitySealRecord
{
    public long id;
    public int development;
    public float effTime;
    public int growId;
    public int Padding3;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityShieldRecord
{
    public long id;
    public int development;
    public float shieldHp;
    public float equipInterval;
    public int growId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilitySlowRecord
{
    public long id;
    public int development;
    public float atkIntervalRate;
    public float spdRate;
    public int effFlag;
    public float effTime;
    public int ability;
    public int growId;
    public int Padding7;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityStealthRecord
{
    public long id;
    public int development;
    public float deployTime;
    public float reStealth;
    public float reTime;
    public float attackRelease;
    public float damageRelease;
    public int growId;
    /// <summary>
    /// Pads 36 bytes to 40, after five floats and growId.
    /// </summary>
    public int Padding7;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityStunRecord
{
    public long id;
    public int development;
    public float effTime;
    public int growId;
    public int Padding3;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAbilityUnitcreateRecord
{
    public long id;
    public int development;
    public int padding1;
    public long unitId;
    public float posX;
    public float posY;
    public float firstTime;
    public float interval;
    public int growId;
    /// <summary>
    /// Pads 44 bytes to 48, so that the id of the next row is aligned.
    /// </summary>
    public int Padding7;
}
