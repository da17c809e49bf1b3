/*
 * Lays out the battle master rows for cards, units, towers, attacks, bullets and draws. A card
 * leads through deployId to a deploy row, which names up to fifteen units and a pattern of places;
 * a unit leads on to its attack, draw and speed, and an attack or draw to bullets. The structs
 * only hold data, so these steps are lookups made by the reader. Grow rows are keyed by level and
 * scale base hit points in percent: hp 2000 at rate 110 gives 2200. Field order, field sizes and
 * padding form the binary layout and must change only together with the data.
 */
using System.Runtime.InteropServices;

namespace Qel.Shared.Master;

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAreaCircleTypeRecord
{
    public long id;
    public int development;
    public int timer;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstAttackRecord
{
    public long id;
    public int development;
    /// <summary>Below 1 for a hit without bullet.</summary>
    public int bulletId;
    /// <summary>
    /// Read this before param2 to param10, since the same slot can mean different things in rows of
    /// different types.
    /// </summary>
    public MstAttackParamTypeEnum attackParamType;
    /// <summary>Damage; the others depend on attackParamType.</summary>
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
    public float searchRange;
    public float interval;
    /// <summary>
    /// Enum fields take their place in the byte layout too, so changing an enum's underlying type
    /// would move the fields behind it.
    /// </summary>
    public MstAttackAreaEnum attackArea;
    public MstAttackTargetEnum attackTarget;
    /// <summary>
    /// Forms a band together with ignoreRange: 5 here and 2 there leave the distances from 2 to 5.
    /// </summary>
    public float reachRange;
    /// <summary>Inner range that cannot be hit.</summary>
    public float ignoreRange;
    public int breakFlag;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstBulletRecord
{
    public long id;
    public int development;
    public MstBulletTypeEnum bulletType;
    public float spd;
    /// <summary>Radius of the hit area.</summary>
    public float size;
    public float scale;
    public float positionY;
    public float positionZ;
    public float height;
    public int ability1;
    public int ability2;
    /// <summary>Bullet that follows this one.</summary>
    public int nextbullet;
    public int areaCircleType;
    /// <summary>Camera shake row.</summary>
    public int fireCameraShake;
    /// <summary>Non-zero shakes for enemy bullets too.</summary>
    public int fireCameraShakeEnemy;
    /// <summary>Camera shake row.</summary>
    public int hitCameraShake;
    /// <summary>Non-zero shakes for enemy bullets too.</summary>
    public int hitCameraShakeEnemy;
    /// <summary>Camera shake row.</summary>
    public int destroyCameraShake;
    /// <summary>Non-zero shakes for enemy bullets too.</summary>
    public int destroyCameraShakeEnemy;
    /// <summary>
    /// From here to breakFlag the names, types and order match the attack row, except that the area
    /// and target enums are absent.
    /// </summary>
    public float searchRange;
    public float interval;
    public float reachRange;
    public float ignoreRange;
    public int breakFlag;
    /// <summary>
    /// With an int-sized bulletType, 23 four-byte fields follow the id; this one makes the number
    /// even and the row 104 bytes.
    /// </summary>
    public int Padding23;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstCameraShakeRecord
{
    /// <summary>
    /// Bullet and unit rows hold the number of a shake as an int, so it is widened when compared
    /// with this long.
    /// </summary>
    public long id;
    public int development;
    public float waitSec;
    public float shakeTime;
    public float shakeRadius;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstCannonRecord
{
    public long id;
    public int development;
    /// <summary>
    /// From the id to attackId this row has the same fields in the same order as the start of the
    /// tower row, so both layouts agree over their first 40 bytes.
    /// </summary>
    public float baseModelScale;
    public float upperModelYpos;
    public float upperModelScale;
    public float subModelYpos;
    public float subModelScale;
    public float attackHeight;
    public int attackId;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstCardRecord
{
    public long id;
    public int development;
    public int number;
    /// <summary>Lowest league that releases the card.</summary>
    public int releaseRank;
    /// <summary>
    /// Typed as its enum, unlike rarity, which needs a cast before it can be compared with
    /// MstRarityEnum.
    /// </summary>
    public MstCardTypeEnum cardType;
    /// <summary>MstRarityEnum number.</summary>
    public int rarity;
    /// <summary>MP to play it.</summary>
    public int cost;
    /// <summary>
    /// First step from the card to its units; the card row itself names no unit.
    /// </summary>
    public int deployId;
    public int strongCast1Id;
    public int strongCast2Id;
    public int strongIcon;
    public int weakPointCast1Id;
    public int weakPointCast2Id;
    public int weakPointIcon;
    /// <summary>Not 0 marks a bond card.</summary>
    public int bonds;
    public int nicePlay1Id;
    public int nicePlay2Id;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstDeployRecord
{
    public long id;
    public int development;
    /// <summary>
    /// The pattern has fifteen places, as many as there are unit slots here, and the numbers line
    /// up: unit3Id with pos3X, pos3Y and pos3Time.
    /// </summary>
    public int deployPatternId;
    /// <summary>Seconds until the units stand.</summary>
    public float activateTime;
    /// <summary>
    /// Slot n lies at byte 20 + 4 * (n - 1), so unit4Id is at 32 and the fifteenth slot ends the
    /// row at 80.
    /// </summary>
    public int unit1Id;
    public int unit2Id;
    public int unit3Id;
    public int unit4Id;
    public int unit5Id;
    public int unit6Id;
    public int unit7Id;
    public int unit8Id;
    public int unit9Id;
    public int unit10Id;
    public int unit11Id;
    public int unit12Id;
    public int unit13Id;
    public int unit14Id;
    public int unit15Id;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstDeployPatternRecord
{
    public long id;
    public int development;
    /// <summary>Units in the pattern.</summary>
    public int num;
    /// <summary>
    /// X and Y alternate, and place n starts at byte 16 + 8 * (n - 1): place 3 is at 32. Grouping
    /// all X before all Y would keep the size of the row but mix up the coordinates.
    /// </summary>
    public float pos1X;
    public float pos1Y;
    public float pos2X;
    public float pos2Y;
    public float pos3X;
    public float pos3Y;
    public float pos4X;
    public float pos4Y;
    public float pos5X;
    public float pos5Y;
    public float pos6X;
    public float pos6Y;
    public float pos7X;
    public float pos7Y;
    public float pos8X;
    public float pos8Y;
    public float pos9X;
    public float pos9Y;
    public float pos10X;
    public float pos10Y;
    public float pos11X;
    public float pos11Y;
    public float pos12X;
    public float pos12Y;
    public float pos13X;
    public float pos13Y;
    public float pos14X;
    public float pos14Y;
    public float pos15X;
    public float pos15Y;
    /// <summary>
    /// The times form a run of their own behind the thirty coordinates. Time n lies at byte 136 + 4
    /// * (n - 1), so pos3Time is at 144, far from pos3X at 32.
    /// </summary>
    public float pos1Time;
    public float pos2Time;
    public float pos3Time;
    public float pos4Time;
    public float pos5Time;
    public float pos6Time;
    public float pos7Time;
    public float pos8Time;
    public float pos9Time;
    public float pos10Time;
    public float pos11Time;
    public float pos12Time;
    public float pos13Time;
    public float pos14Time;
    public float pos15Time;
    /// <summary>
    /// The last time ends at byte 196; this filler rounds the row up to 200.
    /// </summary>
    public int Padding47;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstDrawRecord
{
    public long id;
    public int development;
    public MstDrawActionTypeEnum drawActionType;
    /// <summary>Area circle row.</summary>
    public int areaCircleType;
    public int uses;
    public float reachRange1;
    /// <summary>Rectangular reach: width.</summary>
    public float reachRange2;
    /// <summary>Rectangular reach: height.</summary>
    public float reachRange3;
    public float effectRadius;
    public float effectHeight;
    public float effectWidth;
    public float lineMaxLength;
    public float lineFixLength;
    public int bulletId;
    public int bullet2Id;
    /// <summary>
    /// Changing this value without the twenty parameters changes what the stored numbers mean.
    /// </summary>
    public MstDrawTypeEnum paramType;
    public int commonAtk;
    /// <summary>Param1 to param20 depend on paramType.</summary>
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
    public float param11;
    public float param12;
    public float param13;
    public float param14;
    public float param15;
    public float param16;
    public float param17;
    public float param18;
    public float param19;
    public float param20;
    public int areaTimeGrowRateId;
    /// <summary>
    /// Uses the same two enums for area and target as the attack row, so a new enum value concerns
    /// both attacks and draws.
    /// </summary>
    public MstAttackAreaEnum attackArea;
    public MstAttackTargetEnum attackTarget;
    public float unitPenetrate;
    public float shildPenetrate;
    public float towerPenetrate;
    public float buildingPenetrate;
    /// <summary>Charge time.</summary>
    public float ct1MaxSec;
    /// <summary>Second charge time; 0 for none.</summary>
    public float ct2MaxSec;
    public float ctStopSec;
    public float drawStartTime;
    public float drawEndTime;
    public int breakFlag;
    /// <summary>
    /// With int-sized enums, 49 four-byte fields follow the id; this fiftieth closes the row at 208
    /// bytes.
    /// </summary>
    public int Padding49;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstTowerRecord
{
    public long id;
    public int development;
    public float baseModelScale;
    public float upperModelYpos;
    public float upperModelScale;
    public float subModelYpos;
    public float subModelScale;
    public float attackHeight;
    public int attackId;
    public float unitHeight;
    /// <summary>
    /// Names a weight row, whereas unitWeight in the unit row is a float value; the two cannot
    /// stand in for each other.
    /// </summary>
    public int unitWeightId;
    public float collisionRange;
    /// <summary>Base value, for rate 100.</summary>
    public float hp;
    public int minionNum;
    /// <summary>Minion that the tower releases.</summary>
    public int unitId;
    public float atkOffsetRange;
    public int ability1Id;
    public int ability2Id;
    public int ability3Id;
    public int ability4Id;
    /// <summary>
    /// Twentieth four-byte field after the id, which ends the row at 88 bytes without filler. One
    /// more int would need a padding field beside it.
    /// </summary>
    public int ability5Id;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstTowerGrowRecord
{
    /// <summary>Level.</summary>
    public long id;
    public int development;
    /// <summary>Percent.</summary>
    public int rate;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstUnitRecord
{
    public long id;
    public int development;
    public MstUnitTypeEnum unitType;
    public MstUnitCategoryEnum unitCategory;
    public int attackId;
    public int drawId;
    /// <summary>
    /// The speed itself is in the BridgeMstUnitSpdRecord behind this id, so an edit there affects
    /// every unit that shares it.
    /// </summary>
    public int unitSpdId;
    public MstActiveAreaEnum activeArea;
    /// <summary>Touch radius for starting a draw.</summary>
    public float drawcoliRadius;
    public float unitRadius;
    public float unitHeight;
    /// <summary>Height of the gauges.</summary>
    public float uiHeight;
    public float flightHeight;
    public float attackHeight;
    public float unitWeight;
    /// <summary>
    /// Leads to a row of camera shake values, not dimensions; those are unitRadius and unitHeight
    /// in this row.
    /// </summary>
    public int unitSizeId;
    public float modelScale;
    public float collisionRange;
    /// <summary>Base value, for rate 100.</summary>
    public int hp;
    public float hpUiScale;
    /// <summary>How long a building lasts.</summary>
    public float workTime;
    public MstUnitEffectYposTypeEnum destroyEffectYposId;
    public float destroyEffectScale;
    public MstUnitEffectYposTypeEnum summonEffectYposId;
    public float summonEffectScale;
    /// <summary>Camera shake row.</summary>
    public int summonCameraShake;
    /// <summary>Extends the reach of attacks.</summary>
    public float atkOffsetRange;
    /// <summary>1 when an instanced model exists.</summary>
    public int instancingModel;
    public int ability1Id;
    public int ability2Id;
    public int ability3Id;
    public int ability4Id;
    /// <summary>
    /// With int-sized enums, 32 four-byte fields follow the id and end the row at 136 bytes, so no
    /// filler is needed.
    /// </summary>
    public int ability5Id;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstUnitGrowRecord
{
    /// <summary>Level.</summary>
    public long id;
    public int development;
    /// <summary>Percent.</summary>
    public int rate;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstUnitSizeRecord
{
    public long id;
    public int development;
    /// <summary>
    /// The shake values are stored in place here, where summonCameraShake of the unit row names a
    /// camera shake row instead.
    /// </summary>
    public float camShakeSec;
    public float camShakeTime;
    public float camShakeRadius;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstUnitSpdRecord
{
    public long id;
    public int development;
    public float spd;
}

[Record]
[StructLayout(LayoutKind.Sequential, Pack = 8)]
public unsafe partial struct BridgeMstUnitWeightRecord
{
    public long id;
    public int development;
    /// <summary>
    /// The eight ints form a table of two rows, place and move, by four columns: Place, Move,
    /// Attack and Abnormal. Entry i from 0 lies at byte 12 + 4 * i, so movePushAttack, entry 6, is
    /// at 36.
    /// </summary>
    public int placePushPlace;
    public int placePushMove;
    public int placePushAttack;
    public int placePushAbnormal;
    public int movePushPlace;
    public int movePushMove;
    public int movePushAttack;
    public int movePushAbnormal;
    /// <summary>
    /// Nine ints end at byte 44; this one rounds the row up to 48.
    /// </summary>
    public int Padding9;
}
