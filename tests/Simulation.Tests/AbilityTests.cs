/*
 * Plays one short battle for each kind of ability and looks at what it did to the units. A Case
 * holds the ability's own row, the way it is set off, the cycles to run and the check. DataFor
 * builds master data in which the carrier has that ability directly or through a chain of others
 * that ends in it. The main test then stands friend, foe and carrier, runs the battle and hands a
 * Scene to the check; a second test reuses two cases against a foe that must not be moved.
 */
namespace Qel.Simulation.Tests;

/// <summary>One case for each kind of ability: a carrier of it meets a foe one step away, with a friend beside it.</summary>
public unsafe class AbilityTests
{
    private const int Carrier = 1;
    private const int Foe = 2;
    private const int Friend = 3;
    /// <summary>
    /// Serves as a unit's id and, in the cases that place a group, as the id of the deployment,
    /// which brings three units at once.
    /// </summary>
    private const int Child = 4;
    /// <summary>
    /// The id of a bullet record, not of a troop.
    /// </summary>
    private const int Area = 9;

    public static TheoryData<string> Names => [.. _cases.Keys];

    /// <summary>
    /// Ten cycles are one second, and units start with 100 hp. The first case creates at 1, 3 and 5
    /// seconds, so 52 cycles give three children. Slot 2 of side 0 is the first child, after friend
    /// and carrier. Healing adds 5 three times, from 50 to 65; the area of harm takes 10 three
    /// times, from 100 to 70; slowing by 40 percent turns a speed of 1 into 0.6. Where friend and
    /// foe are both checked, the second number shows that the ability keeps to its side.
    /// </summary>
    private static readonly Dictionary<string, Case> _cases = new()
    {
        ["creates units at its interval"] = new(
            MstAbilityTypeEnum.AB_TYPE_UNITCREATE, new MstAbilityUnitcreateRecord { UnitId = Child, PosX = 1, FirstTime = 1, Interval = 2 },
            Way.Carried, 52, field => Assert.Equal((3, 1.0f), (field.Children, field.Battle.Unit(0, 2)->oldPos.x), new Nearly())),
        ["pushes away what comes near"] = new(
            MstAbilityTypeEnum.AB_TYPE_KNOCKBACK,
            new MstAbilityKnockbackRecord { Length = 2, EffTime = 0.5f, Weight = 1, Interval = 1, Area = 2 },
            Way.Carried, 16, field => Assert.Equal((3, 0), (field.Foe->currentPos.x, field.Foe->currentPos.z), new Nearly())),
        ["blasts when it arrives"] = new(
            MstAbilityTypeEnum.AB_TYPE_DAMAGE,
            new MstAbilityDamageRecord { AtkUnit = 30, Range = 2, AttackTarget = MstAttackTargetEnum.UNIT },
            Way.Arrival, 1, field => Assert.Equal((70, 100), (field.Foe->hp, field.Friend->hp))),
        ["blasts when it dies"] = new(
            MstAbilityTypeEnum.AB_TYPE_DAMAGE,
            new MstAbilityDamageRecord { AtkUnit = 30, Range = 2, AttackTarget = MstAttackTargetEnum.UNIT },
            Way.Death, 2, field => Assert.Equal((70, 100), (field.Foe->hp, field.Friend->hp))),
        ["hastens the waves of its tower"] = new(
            MstAbilityTypeEnum.AB_TYPE_BUFF, new MstAbilityBuffRecord { SpdRate = 50, EffTime = 3 }, Way.Arrival, 2,
            field => Assert.Equal(1.5f, DavarudEdOreZodiru.OvBtl_GetTowerExcreteMinionIntervalRate(field.Battle.Work, 0, 0, 10001))),
        ["stuns"] = new(
            MstAbilityTypeEnum.AB_TYPE_STUN, new MstAbilityStunRecord { EffTime = 1 }, Way.Blast, 2,
            field => Assert.Equal((UnitState.UnitState_Abnormal, true), (field.Foe->state, Has(field.Foe, UnitFlagType.UnitFlag_Stun)))),
        ["freezes"] = new(
            MstAbilityTypeEnum.AB_TYPE_FREEZE, new MstAbilityFreezeRecord { EffTime = 1 }, Way.Blast, 2,
            field => Assert.Equal((UnitState.UnitState_Abnormal, true), (field.Foe->state, Has(field.Foe, UnitFlagType.UnitFlag_Freeze)))),
        ["slows down, whatever the sign"] = new(
            MstAbilityTypeEnum.AB_TYPE_SLOW, new MstAbilitySlowRecord { SpdRate = 40, EffTime = 1 }, Way.Blast, 2,
            field => Assert.Equal((0.6f, true), (field.Foe->speed, Has(field.Foe, UnitFlagType.UnitFlag_DebuffSpd)))),
        ["seals draws"] = new(
            MstAbilityTypeEnum.AB_TYPE_SEAL, new MstAbilitySealRecord { EffTime = 1 }, Way.Blast, 2,
            field => Assert.True(field.Foe->draw.sealedSec > 0)),
        ["carries a shield"] = new(
            MstAbilityTypeEnum.AB_TYPE_SHIELD, new MstAbilityShieldRecord { ShieldHp = 50 }, Way.Carried, 1,
            field => Assert.Equal((50, true), (field.Carrier->shield.hp, Has(field.Carrier, UnitFlagType.UnitFlag_ShieldUnit)))),
        ["leaves a bomb"] = new(
            MstAbilityTypeEnum.AB_TYPE_BOMBCREATE,
            new MstAbilityBombcreateRecord { AtkUnit = 40, BulletId = Area, AtkArea = MstAttackAreaEnum.GROUND }, Way.Death, 12,
            field => Assert.Equal((60, 100), (field.Foe->hp, field.Friend->hp))),
        ["hides until it strikes"] = new(
            MstAbilityTypeEnum.AB_TYPE_STEALTH, new MstAbilityStealthRecord { AttackRelease = 1 }, Way.Carried, 4,
            field => Assert.True(Has(field.Carrier, UnitFlagType.UnitFlag_SkillStealth))),
        ["brings MP"] = new(
            MstAbilityTypeEnum.AB_TYPE_MPHEAL,
            new MstAbilityMphealRecord { ContinuousValue = 1, Interval = 1, ContinuousNum = 2 },
            Way.Carried, 40,
            field => Assert.Equal(
                (2, 2f),
                (field.Carrier->mpheal.mpAddCnt, field.Battle.Player(0)->mana - field.Battle.Player(1)->mana),
                new Nearly())),
        ["heals its side"] = new(
            MstAbilityTypeEnum.AB_TYPE_HEAL,
            new MstAbilityHealRecord { ContinuousValue = 5, Interval = 0.5f, ContinuousNum = 3, Area = 2 },
            Way.Arrival, 20,
            field => Assert.Equal((65, 50), (field.Friend->hp, field.Foe->hp)), Wound: 50),
        ["lays an area of harm"] = new(
            MstAbilityTypeEnum.AB_TYPE_AREACREATE,
            new MstAbilityAreacreateRecord { BulletId = Area, EffTime = 1.4f, Ability1 = 30 },
            Way.Arrival, 30,
            field => Assert.Equal((70, 100), (field.Foe->hp, field.Friend->hp))),
        ["creates at one of some places"] = new(
            MstAbilityTypeEnum.AB_TYPE_RANDOMCREATE,
            new MstAbilityRandomcreateRecord { UnitId = Child, EffTime = 3, FirstTime = 1, Interval = 1, CreatePoint = 4 }, Way.Carried, 60,
            field => Assert.Equal(3, field.Children)),
        ["rises again"] = new(
            MstAbilityTypeEnum.AB_TYPE_REVIVAL,
            new MstAbilityRevivalRecord { FakeHp = 30, RevivalTime = 2, RevivalHp = 50, RevivalMaxNum = 1 },
            Way.Death, 25, field => Assert.Equal((50, 1), ((int)field.Carrier->hp, field.Carrier->revival.cnt))),
        ["pulls to its middle"] = new(
            MstAbilityTypeEnum.AB_TYPE_GRAVITY, new MstAbilityGravityRecord { GravityInside = 0.5f, GravityOutside = 0.5f }, Way.Area, 12,
            field => Assert.InRange(field.Foe->currentPos.x, 0.1f, 0.9f)),
        ["places a group"] = new(
            MstAbilityTypeEnum.AB_TYPE_FORCECREATE, new MstAbilityForcecreateRecord { DeployId = Child, Level = 3 }, Way.Arrival, 2,
            field => Assert.Equal((3, 3), (field.Children, field.Battle.Unit(0, 2)->unitLv))),
        ["places a group out of an egg"] = new(
            MstAbilityTypeEnum.AB_TYPE_FORCECREATE, new MstAbilityForcecreateRecord { DeployId = Child, BulletId = Area }, Way.Death, 12,
            field => Assert.Equal(3, field.Children)),
        ["strengthens rushes"] = new(
            MstAbilityTypeEnum.AB_TYPE_MINIONBUFF,
            new MstAbilityMinionbuffRecord { AddRushlenghth = 2, EffectTime = 3, RushatkRate = 50 },
            Way.Arrival, 1,
            field => Assert.Equal(2, Battle.KeptStateOf(field.Battle.Game)->RushBuffs[0].AddedRange)),
        ["leaves children when it dies"] = new(
            MstAbilityTypeEnum.AB_TYPE_DEADCREATE, new MstAbilityDeadcreateRecord { UnitId = Child, MaxNum = 2 }, Way.Death, 3,
            field => Assert.Equal(2, field.Children)),
        ["makes its side invincible"] = new(
            MstAbilityTypeEnum.AB_TYPE_INVINCIBLY, new MstAbilityInvinciblyRecord { Area = 2 }, Way.Arrival, 2,
            field => Assert.Equal(
                (true, false),
                (Has(field.Friend, UnitFlagType.UnitFlag_Invincible), Has(field.Foe, UnitFlagType.UnitFlag_Invincible)))),
    };

    /// <summary>
    /// Decides which ability the carrier holds and which further ability leads to the tested one;
    /// DataFor turns it into records.
    /// </summary>
    private enum Way
    {
        /// <summary>
        /// The carrier holds the tested ability, number 10, itself.
        /// </summary>
        Carried,
        /// <summary>
        /// The carrier holds a deploy effect, number 11, that sets off number 10.
        /// </summary>
        Arrival,
        /// <summary>
        /// The carrier is killed, and number 11 is a dead effect instead; kinds that answer to
        /// death by themselves are held directly.
        /// </summary>
        Death,

        /// <summary>Goes along with a blast at its arrival.</summary>
        Blast,

        /// <summary>Goes along with an area laid at its arrival.</summary>
        Area,
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Each_kind_does_its_work(string name)
    {
        var one = _cases[name];
        using var battle = new TestBattle(DataFor(one));
        // Friend and foe stand before the carrier does, so an ability that goes off at its arrival
        // finds both. The friend is half a step away and the foe one step, both within the ranges
        // of 2 used by the cases.
        var friend = battle.Stand(0, Friend, 0, 0.5f);
        var foe = battle.Stand(1, Foe, 1, 0);
        // Both sides get the same wound, so healing shows as a difference between them.
        if (one.Wound > 0)
            (friend->hp, foe->hp) = (one.Wound, one.Wound);
        var carrier = battle.Stand(0, Carrier, 0, 0);
        // Far more than the carrier's hp, but only reserved: the battle deals it during the run,
        // so death takes its regular course with all that follows from it.
        if (one.Way == Way.Death)
            carrier->reserveDamage = 1000;

        battle.Run(one.Cycles);

        // The scene holds raw pointers got from the battle, so the check must be done before the
        // battle is disposed.
        one.Check(new(battle, carrier, friend, foe));
    }

    [Theory]
    [InlineData("pushes away what comes near")]
    [InlineData("pulls to its middle")]
    public void Nothing_moves_the_protected(string name)
    {
        using var battle = new TestBattle(DataFor(_cases[name]));
        var foe = battle.Stand(1, Foe, 1, 0);
        // This count is all that differs for the foe from the main test, where the push takes it
        // from 1 to 3 and the pull brings it below 0.9.
        foe->damageCancelCnt = 100;
        battle.Stand(0, Carrier, 0, 0);

        battle.Run(20);

        // Compared exactly and without the tolerance of Nearly, so even a slight shift fails.
        Assert.Equal(1, foe->currentPos.x);
    }

    /// <summary>
    /// Builds the troops and the chain of abilities for one case. Header 10 is the tested ability,
    /// 11 the one that sets it off, 20 a blast, 21 an area and 30 the repeated damage that the area
    /// of harm refers to.
    /// </summary>
    private static MasterData DataFor(Case one)
    {
        // Header 10 finds the row by this id. The row belongs to the static case and is shared by
        // the tests, which is no trouble since they write the same number.
        one.Row.Id = 1;
        // A header names a type and a row in the table of that type, so row ids need to differ
        // only within one table. The tested damage row can be 1 beside the blast's row 20, and the
        // effects below can use 1 again.
        MstAbilityRecord Header(int id, MstAbilityTypeEnum type, int row) => new() { Id = id, Type = type, RefId = row };
        // No troop deals damage and none walks, so changes of hp and place come from the ability.
        // Only for slowing does the foe have a speed, as a share of zero would not show. The tiny
        // radii let the distances between centres decide.
        var data = Casts.Bare(
                new Troop(Carrier)
                {
                    Damage = 0, Speed = 0, Radius = 0.01f,
                    Abilities = [one.Way == Way.Carried || one.Way == Way.Death && IsOwnDeath(one) ? 10 : 11],
                },
                new Troop(Foe) { Damage = 0, Speed = one.Type == MstAbilityTypeEnum.AB_TYPE_SLOW ? 1 : 0, Radius = 0.01f },
                new Troop(Friend) { Damage = 0, Speed = 0, Radius = 0.01f },
                new Troop(Child) { Count = 3, Damage = 0, Speed = 0, Radius = 0.01f })
            .Add(
                one.Row, Header(10, one.Type, 1),
                Header(30, MstAbilityTypeEnum.AB_TYPE_LOOPDAMAGE, 30),
                Header(20, MstAbilityTypeEnum.AB_TYPE_DAMAGE, 20),
                Header(21, MstAbilityTypeEnum.AB_TYPE_AREACREATE, 21))
            .Add(new MstAbilityLoopdamageRecord { Id = 30, AtkUnit = 10, AttackTarget = MstAttackTargetEnum.UNIT })
            .Add(new MstAbilityDamageRecord { Id = 20, Range = 2, AttackTarget = MstAttackTargetEnum.UNIT, Ability = 10 })
            .Add(new MstAbilityAreacreateRecord { Id = 21, BulletId = Area, EffTime = 3, Ability1 = 10 })
            .Add(new MstBulletRecord { Id = Area, Size = 2, AreaCircleType = one.Type == MstAbilityTypeEnum.AB_TYPE_BOMBCREATE ? 0 : 1 });
        // With Way.Blast the chain runs from 11 to 20, whose row names 10 as the ability that goes
        // along; with Way.Area it runs from 11 to 21 and then 10. Otherwise 11 leads straight to
        // 10.
        var fired = one.Way switch { Way.Blast => 20, Way.Area => 21, _ => 10 };
        // Number 11 is added in either form, even when the carrier holds 10 directly; then no
        // troop refers to it.
        return one.Way == Way.Death
            ? data.Add(
                Header(11, MstAbilityTypeEnum.AB_TYPE_DEADEFFECT, 1),
                new MstAbilityDeadeffectRecord { Id = 1, Time = 1, Ability1 = fired })
            : data.Add(
                Header(11, MstAbilityTypeEnum.AB_TYPE_DEPLOYEFFECT, 1),
                new MstAbilityDeployeffectRecord { Id = 1, Ability1 = fired });
    }

    /// <summary>
    /// Rising again and leaving children wait for the carrier's death on their own, so a dead
    /// effect around them is not needed.
    /// </summary>
    private static bool IsOwnDeath(Case one) => one.Type is MstAbilityTypeEnum.AB_TYPE_REVIVAL or MstAbilityTypeEnum.AB_TYPE_DEADCREATE;

    private static bool Has(UnitBaseWork* unit, UnitFlagType flag) => (*unit).Has(flag);

    /// <summary>
    /// A Wound of 0 leaves friend and foe at full health; otherwise it is the hp that both start
    /// with.
    /// </summary>
    private sealed record Case(MstAbilityTypeEnum Type, IMasterRecord Row, Way Way, int Cycles, Action<Scene> Check, int Wound = 0);

    /// <summary>
    /// The pointers show the units as they are when the check reads them, after the run, and not as
    /// they were when placed.
    /// </summary>
    private sealed class Scene(TestBattle battle, UnitBaseWork* carrier, UnitBaseWork* friend, UnitBaseWork* foe)
    {
        public TestBattle Battle => battle;

        public UnitBaseWork* Carrier => carrier;

        public UnitBaseWork* Friend => friend;

        public UnitBaseWork* Foe => foe;

        /// <summary>
        /// Counts by unit id on side 0 only, over the first 40 slots, so friend and carrier are
        /// left out.
        /// </summary>
        public int Children
        {
            get
            {
                var children = 0;
                for (var slot = 0; slot < 40; slot++)
                    children += battle.Unit(0, slot)->unitID == Child ? 1 : 0;
                return children;
            }
        }
    }

    /// <summary>Compares pairs of numbers that were added up.</summary>
    private sealed class Nearly : IEqualityComparer<(float, float)>, IEqualityComparer<(int, float)>
    {
        /// <summary>
        /// Positions and mana grow by small float steps, so each part may be off by less than 0.01.
        /// </summary>
        public bool Equals((float, float) one, (float, float) other) =>
            MathF.Abs(one.Item1 - other.Item1) < 0.01f && MathF.Abs(one.Item2 - other.Item2) < 0.01f;

        /// <summary>
        /// The whole number is turned into a float, so that both kinds of pairs share one rule.
        /// </summary>
        public bool Equals((int, float) one, (int, float) other) => Equals((one.Item1, one.Item2), ((float)other.Item1, other.Item2));

        /// <summary>
        /// Pairs that are nearly equal must have equal hash codes, and with a tolerance only a
        /// constant can promise that.
        /// </summary>
        public int GetHashCode((float, float) pair) => 0;

        public int GetHashCode((int, float) pair) => 0;
    }
}
