/*
 * Follows a draw from the order to its damage and checks whom it reaches, how its gauge fills and
 * what breaks it off. DataFor makes the rows, with draw 1 adjusted by the test; then units are
 * stood on the field, the drawer's coolSec is set to 0 where the order is to be accepted at once,
 * and Draw gives the order. After some cycles the tests read lost hit points, bullet slot 0 or the
 * gauge. The kinds of draw share one theory fed by _cases, where Check looks at what damage cannot
 * show.
 */
namespace Qel.Simulation.Tests;

/// <summary>
/// A drawing unit stands at the middle of the field. Foes stand 2, 4 and 5 steps to its right and one 4 to the right and 3
/// ahead; a friend stands at its left and a second one 4 steps to its right.
/// </summary>
public unsafe class DrawTests
{
    private const int Drawer = 1;
    private const int Foe = 2;
    private const int Friend = 3;
    private const int Child = 4;
    /// <summary>
    /// Bullets have a table of their own, so these ids may equal those of Foe and Friend.
    /// </summary>
    private const int Bullet = 2;
    private const int EndBullet = 3;

    /// <summary>
    /// The damage strings list the foes in this order, so a foe put in or moved here shifts their
    /// numbers.
    /// </summary>
    private static readonly (float X, float Z)[] _foes = [(2, 0), (4, 0), (5, 0), (4, 3)];

    /// <summary>
    /// Computed when read: static initializers run in the order of the text, so a list stored here
    /// would read _cases while it is still null.
    /// </summary>
    public static TheoryData<MstDrawTypeEnum> Kinds => [.. _cases.Keys];

    /// <summary>
    /// Damage gives each foe's loss. FREE_LINE_FINISHBOMB has 100 400 300 0: the foes at 2 and 4
    /// are hit on the way, those at 4 and 5 lie within 1.2 of the landing at 4, and the one 3 ahead
    /// is too far off. CIRCLE_ALL_DAMAGE strikes both foes three times, while CIRCLE_NUM_DAMAGE
    /// shares three strikes out as 200 and 100. The ids 30, 31 and 32 name abilities from DataFor.
    /// DRAWRECOVER_CIRCLE_CREATE expects 3 + 2 uses and less than 120 * 0.5 seconds left.
    /// </summary>
    private static readonly Dictionary<MstDrawTypeEnum, Case> _cases = new()
    {
        // Way hits do 100, landings 300, each within a radius of 1.2.
        [MstDrawTypeEnum.FREE_LINE_BULLET] = new("100 100 0 0"),
        [MstDrawTypeEnum.FREE_LINE_FINISHBOMB] = new("100 400 300 0"),
        [MstDrawTypeEnum.FREE_LINE_CREATEAREA] = new("330 220 220 0", draw => (draw.Param11, draw.Param12) = (1, 30)),
        [MstDrawTypeEnum.STRAIGHT_RUSH] = new("100 100 0 0", Check: field => Assert.InRange(field.Drawer->currentPos.x, 3.5f, 4.5f)),
        [MstDrawTypeEnum.STRAIGHT_RUSH_FINISHBULLET] = new("100 400 300 0"),
        [MstDrawTypeEnum.STRAIGHT_JUMP] = new("0 300 300 0", Check: field => Assert.InRange(field.Drawer->currentPos.x, 3.5f, 4.5f)),
        [MstDrawTypeEnum.STRAIGHT_MOVE] = new("0 0 0 0", draw => draw.Param1 = 31, field =>
            Assert.Equal((true, true, false), (IsFaster(field.Drawer), IsFaster(field.Far), IsFaster(field.Near)))),
        [MstDrawTypeEnum.STRAIGHT_BULLET] = new("100 100 0 0"),
        [MstDrawTypeEnum.STRAIGHT_BULLET_ADDDAMAGE] = new("100 400 0 0", draw => draw.Param14 = 5),
        [MstDrawTypeEnum.CIRCLE_ALL_DAMAGE] = new("0 300 300 0", draw => (draw.Param4, draw.Param5) = (3, 0.2f)),
        [MstDrawTypeEnum.CIRCLE_CREATE] = new("0 220 220 0", draw => (draw.Param11, draw.Param12) = (1, 30)),
        [MstDrawTypeEnum.CIRCLE_SUMMON_UNIT] = new("0 0 0 0", draw => draw.Param12 = 32, field => Assert.Equal(1, field.Children)),
        [MstDrawTypeEnum.CIRCLE_NUM_DAMAGE] = new("0 200 100 0", draw => (draw.Param4, draw.Param5) = (3, 0.2f)),
        [MstDrawTypeEnum.RECT_ALL_DAMANGE] = new("0 100 0 100"), // 1 wide and 7 deep
        [MstDrawTypeEnum.RECT_CREATE] = new("0 220 0 220", draw => (draw.Param11, draw.Param12) = (1, 30)),
        [MstDrawTypeEnum.RECT_SUMMON_UNIT] = new("0 0 0 0", draw => draw.Param12 = 32, field => Assert.Equal(1, field.Children)),
        [MstDrawTypeEnum.RECT_NUM_DAMAGE] = new("0 100 0 100", draw => (draw.Param4, draw.Param5) = (2, 0.2f)),
        [MstDrawTypeEnum.THROW_CIRCLE_ALL_DAMAGE] = new("100 400 300 0"),
        [MstDrawTypeEnum.THROW_SUMMON_UNIT] = new("0 300 300 0", draw => draw.Param11 = 32, field => Assert.Equal(1, field.Children)),
        [MstDrawTypeEnum.CIRCLE_CREATE_DAMAGE] = new("0 220 220 0", draw => (draw.Param11, draw.Param12) = (1, 30)),
        [MstDrawTypeEnum.DRAWRECOVER_CIRCLE_CREATE] = new("0 0 0 0", draw => (draw.Param15, draw.Param16) = (0.5f, 2), field =>
            Assert.Equal((5, true), (field.Far->draw.limitNum, field.Far->draw.coolSec < 60))),
        [MstDrawTypeEnum.MULTIPLE_STRAIGHT_BULLET] = new("300 300 0 0", draw => draw.Param4 = 3),
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Each_kind_reaches_whom_it_should(MstDrawTypeEnum kind)
    {
        var one = _cases[kind];
        using var battle = new TestBattle(DataFor(kind, one.Change));
        // A pointer cannot be a type argument, so the foes are kept as nint. ToArray matters too:
        // a lazy Select would stand new foes on the field each time it is read.
        var foes = _foes.Select(place => (nint)battle.Stand(1, Foe, place.X, place.Z)).ToArray();
        var near = battle.Stand(0, Friend, -2, 0);
        // Lies 0.3 beside the foe at (4, 0), more than their two radii of 0.1, yet still within
        // reach of what happens at the end point.
        var far = battle.Stand(0, Friend, 4, -0.3f);
        var drawer = battle.Stand(0, Drawer, 0, 0);
        // A new unit has time left on its gauge, and Draw would answer CannotDrawNow.
        drawer->draw.coolSec = 0;

        Assert.Equal(0, battle.Draw(0, drawer, (0, 0), (4, 0)));
        // A slot that was never used is not enabled either, so a phase above 0 must have been seen
        // to tell a finished bullet from one that never started.
        var hasLanded = false;
        for (var cycle = 0; cycle < 40; cycle++)
        {
            battle.Run();
            hasLanded |= battle.DrawBullet(0)->phaseNo > 0;
        }

        Assert.True(hasLanded && !battle.DrawBullet(0)->enable, $"Phase {battle.DrawBullet(0)->phaseNo} goes on.");
        // 5000 is the Hp that DataFor gives a foe, far above the largest loss of 400, so the foes
        // live to be read.
        Assert.Equal(one.Damage, string.Join(' ', foes.Select(foe => 5000 - ((UnitBaseWork*)foe)->hp)));
        one.Check?.Invoke(new(battle, drawer, near, far));
    }

    [Theory]
    [InlineData(0, 0, "100 0 0 0")] // the first hit ends the flight
    [InlineData(0, 1, "100 100 0 0")]
    public void Hits_may_end_the_flight(int shields, int units, string damage)
    {
        // DrawRow lets a bullet through with 1 for each penetration. With 0 for units it stops at
        // the foe at 2; with 1 it goes on to the foe at 4, though shields stay at 0.
        using var battle = new TestBattle(DataFor(
            MstDrawTypeEnum.STRAIGHT_BULLET, draw => (draw.ShildPenetrate, draw.UnitPenetrate) = (shields, units)));
        var foes = _foes.Select(place => (nint)battle.Stand(1, Foe, place.X, place.Z)).ToArray();
        var drawer = battle.Stand(0, Drawer, 0, 0);
        drawer->draw.coolSec = 0;
        battle.Draw(0, drawer, (4, 0)); // a single point is the end
        battle.Run(40);
        Assert.Equal(damage, string.Join(' ', foes.Select(foe => 5000 - ((UnitBaseWork*)foe)->hp)));
    }

    [Fact]
    public void Runs_of_one_draw_follow_each_other_after_a_pause()
    {
        static int CyclesWith(float pause)
        {
            using var battle = new TestBattle(DataFor(
                MstDrawTypeEnum.MULTIPLE_STRAIGHT_BULLET, draw => (draw.Param4, draw.Param5) = (3, pause)));
            var drawer = battle.Stand(0, Drawer, 0, 0);
            drawer->draw.coolSec = 0;
            battle.Draw(0, drawer, (4, 0));
            var cycles = 0;
            // The bullet may not fly in the first cycle, so a slot that is not enabled counts as
            // the end only once it has been seen enabled.
            for (var hasFlown = false; !hasFlown || battle.DrawBullet(0)->enable; cycles++)
                hasFlown |= battle.Run().DrawBullet(0)->enable;
            return cycles;
        }
        // Three runs have two pauses between them, and 0.5 seconds is four cycles longer than 0.1.
        // The flights take the same time in both battles and cancel out.
        Assert.Equal(2 * 4, CyclesWith(0.5f) - CyclesWith(0.1f));
    }

    [Fact]
    public void The_gauge_is_full_after_its_time_and_never_when_all_is_spent()
    {
        using var battle = new TestBattle(DataFor(
            MstDrawTypeEnum.STRAIGHT_BULLET, draw => (draw.Ct1MaxSec, draw.Ct2MaxSec, draw.Uses) = (3, 2, 2)));
        var drawer = battle.Stand(0, Drawer, 0, -3);
        Assert.True(battle.Run(29).IsOver || drawer->draw.coolSec > 0);
        // The pattern matches whatever Run returns; it only puts the thirtieth cycle ahead of the
        // reading of coolSec in one expression. Thirty cycles are the 3 seconds of Ct1MaxSec.
        Assert.Equal(0, battle.Run(1) is var _ ? drawer->draw.coolSec : 1);

        battle.Draw(0, drawer, (3, 0));
        battle.Run(40);
        // After the first use the gauge takes its length from Ct2MaxSec, and 40 cycles are enough
        // for the flight and those 2 seconds.
        Assert.Equal((2f, 0f, 1), (drawer->draw.coolTime, drawer->draw.coolSec, (int)drawer->draw.cnt));
        battle.Draw(0, drawer, (3, 0));
        battle.Run(100);
        // The second draw uses up Uses, so coolSec stays at the full 2 seconds even after 100
        // cycles.
        Assert.Equal((2f, 2f, 2), (drawer->draw.coolTime, drawer->draw.coolSec, (int)drawer->draw.cnt));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_gauge_stands_still_under_a_freeze(bool isFrozen)
    {
        using var battle = new TestBattle(DataFor(MstDrawTypeEnum.STRAIGHT_BULLET));
        var drawer = battle.Stand(0, Drawer, 0, -3);
        // Two seconds of freeze outlast the ten cycles run below, which make one second, so a
        // frozen gauge must not move at all.
        drawer->abnormal.freezeSec = isFrozen ? 2 : 0;
        var before = drawer->draw.coolSec;
        battle.Run(10);
        // The tolerance takes up the rounding of ten small float steps.
        Assert.Equal(isFrozen ? before : before - 1, drawer->draw.coolSec, 0.001f);
    }

    [Fact]
    public void A_refusal_shows_for_three_cycles()
    {
        using var battle = new TestBattle(DataFor(MstDrawTypeEnum.STRAIGHT_BULLET));
        var drawer = battle.Stand(0, Drawer, 0, -3);
        var before = drawer->draw.coolSec;

        // coolSec is left as it was, so the gauge is not full and the order is refused.
        Assert.Equal((int)OrderResult.CannotDrawNow, battle.Draw(0, drawer, (3, 0)));
        var shown = 0;
        for (var cycle = 0; cycle < 10; cycle++)
            shown += (*battle.Run().Find(0, drawer->registerID)).Has(UnitFlagType.UnitFlag_DrawCancel) ? 1 : 0;

        Assert.Equal(3, shown);
        // Ten cycles take one second off as usual: a refusal neither resets the gauge nor holds it
        // up.
        Assert.Equal(before - 1, drawer->draw.coolSec, 0.001f);
    }

    [Fact]
    public void A_hit_can_break_the_draw_of_a_charging_unit()
    {
        // A DrawStartTime of 2 seconds keeps the drawer charging well past the six cycles run
        // below. The foe stands 1 away with a Reach of 2, and its long Interval leaves room for a
        // single hit, hence the counts of 1.
        var data = DataFor(MstDrawTypeEnum.STRAIGHT_BULLET, draw => draw.DrawStartTime = 2)
            .Add(new Troop(7) { Reach = 2, Speed = 0, Interval = 9 }.Rows).With<MstAttackRecord>(7, attack => attack.BreakFlag = 1);
        using var battle = new TestBattle(data);
        var drawer = battle.Stand(0, Drawer, 0, 0);
        drawer->draw.coolSec = 0;
        battle.Draw(0, drawer, (3, 0));
        battle.Stand(1, 7, 1, 0);
        battle.Run(6);

        Assert.NotEqual(UnitState.UnitState_DrawCharge, drawer->state);
        // The broken draw costs no use, but the gauge starts again from its full length.
        Assert.Equal((0, drawer->draw.coolTime), (drawer->draw.cnt, drawer->draw.coolSec));
        Assert.Equal((1, 1), (battle.Game->logicBk.logicBkTeam[1].logicBkPlayer[0].drawBreakNum, drawer->bk.drawReceiveBreakNum));
        Assert.Equal(0, battle.DrawBullet(0)->drawID);
    }

    /// <summary>The bullet of a chained draw waits for the next link and takes it from there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)] // goes off by itself
    public void A_chained_draw_goes_on_from_its_bullet(bool isContinued)
    {
        // Bullet 93 flies with the same Spd and Size as Bullet, so the first flight hits as in the
        // plain case. The row of draw 2, the next link, is added below.
        var data = DataFor(MstDrawTypeEnum.THROW_CIRCLE_ALL_DAMAGE, draw =>
            (draw.BulletId, draw.Param9, draw.Param10, draw.Param17, draw.Param18) = (93, 0.5f, 0.5f, 1, 2));
        data.Add(new MstBulletRecord { Id = 93, Spd = 10, Size = 0.5f });
        data.Add(DrawRow(2, MstDrawTypeEnum.THROW_CIRCLE_ALL_DAMAGE));
        using var battle = new TestBattle(data);
        var foes = _foes.Select(place => (nint)battle.Stand(1, Foe, place.X, place.Z)).ToArray();
        var drawer = battle.Stand(0, Drawer, 0, 0);
        drawer->draw.coolSec = 0;
        battle.Draw(0, drawer, (0, 0), (4, 0));
        // Kept before NextRegistration is called, since the link has to name the draw it goes on
        // from.
        var first = battle.LastRegistration;
        // In phase 3 the bullet has flown to its end and can be taken on from there.
        while (battle.DrawBullet(0)->phaseNo < 3)
            battle.Run();

        if (isContinued)
        {
            // The point is an offset from the waiting bullet: (4, 0) and (0, 3) lead to the foe at
            // (4, 3). The foe at (4, 0) then takes 100 from each flight and the last one 100 and
            // 300. The landing at the first end drops out, so the foe at 5 loses nothing.
            var line = new PointData { x = 0, z = 3 };
            Assert.Equal(
                0,
                DavarudEdOreZodiru.OvBtl_RegistDrawDirectFromDrawExec(
                    battle.Work, 0, 0, battle.NextRegistration(), first, 1, (nint)(&line)));
        }
        battle.Run(40);
        Assert.Equal(
            isContinued ? "100 200 0 400" : "100 400 300 0",
            string.Join(' ', foes.Select(foe => 5000 - ((UnitBaseWork*)foe)->hp)));
    }

    private static MasterData DataFor(MstDrawTypeEnum kind, Action<MstDrawRecord>? change = null)
    {
        var row = DrawRow(1, kind);
        // The units neither walk nor do damage, so losses come from the draw alone. Friends carry
        // draw 3, which gives them a gauge to recover and keeps them clear of changes to draw 1.
        var data = Casts.Bare(
                new Troop(Drawer) { Draw = 1, Damage = 0, Speed = 0, Radius = 0.1f },
                new Troop(Foe) { Hp = 5000, Damage = 0, Speed = 0, Radius = 0.1f },
                new Troop(Friend) { Hp = 5000, Draw = 3, Damage = 0, Speed = 0, Radius = 0.1f },
                new Troop(Child) { Damage = 0, Speed = 0 })
            .Add(row, DrawRow(3, MstDrawTypeEnum.STRAIGHT_BULLET))
            .Add(new MstBulletRecord { Id = Bullet, Spd = 10, Size = 0.5f }, new MstBulletRecord { Id = EndBullet, Size = 1.2f })
            .Add(new MstAbilityRecord { Id = 30, Type = MstAbilityTypeEnum.AB_TYPE_LOOPDAMAGE, RefId = 1 })
            .Add(new MstAbilityRecord { Id = 31, Type = MstAbilityTypeEnum.AB_TYPE_BUFF, RefId = 1 })
            .Add(new MstAbilityRecord { Id = 32, Type = MstAbilityTypeEnum.AB_TYPE_UNITCREATE, RefId = 1 })
            .Add(new MstAbilityLoopdamageRecord { Id = 1, AtkUnit = 10, AttackTarget = MstAttackTargetEnum.UNIT })
            .Add(new MstAbilityBuffRecord { Id = 1, SpdRate = 50, EffTime = 20 })
            .Add(new MstAbilityUnitcreateRecord { Id = 1, UnitId = Child });
        // The row is in the tables already, but Add keeps the object itself, so the change still
        // counts as long as the data is not yet packed.
        change?.Invoke(row);
        return data;
    }

    private static bool IsFaster(UnitBaseWork* unit) => (*unit).Has(UnitFlagType.UnitFlag_BuffSpd);

    /// <summary>
    /// The shared base of the draws: 100 on the way and 300 at the landing. Its gauge of 120
    /// seconds does not fill by itself within a short test.
    /// </summary>
    private static MstDrawRecord DrawRow(int id, MstDrawTypeEnum kind) => new()
    {
        Id = id, ParamType = kind, BulletId = Bullet, Bullet2Id = EndBullet, Uses = 3, ReachRange1 = 6, EffectWidth = 1, EffectHeight = 7,
        Param2 = 100, Param6 = 300, UnitPenetrate = 1, ShildPenetrate = 1,
        TowerPenetrate = 1, BuildingPenetrate = 1, Ct1MaxSec = 120, CtStopSec = 4,
        AttackArea = MstAttackAreaEnum.GROUND_AIR, AttackTarget = MstAttackTargetEnum.UNIT,
    };

    private sealed record Case(string Damage, Action<MstDrawRecord>? Change = null, Action<Scene>? Check = null);

    /// <summary>
    /// A class and not a record, because a record cannot have fields of a pointer type. The
    /// pointers belong to the battle and hold only while it is not disposed.
    /// </summary>
    private sealed class Scene(TestBattle battle, UnitBaseWork* drawer, UnitBaseWork* near, UnitBaseWork* far)
    {
        public UnitBaseWork* Drawer => drawer;

        public UnitBaseWork* Near => near;

        public UnitBaseWork* Far => far;

        public int Children
        {
            get
            {
                var children = 0;
                // Goes through the first 20 slots of the home side, the only side that summons in
                // these tests.
                for (var slot = 0; slot < 20; slot++)
                    children += battle.Unit(0, slot)->unitID == Child ? 1 : 0;
                return children;
            }
        }
    }
}
