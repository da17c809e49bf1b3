/*
 * Checks how troops attack: how far, whom, how often, with what spread, and how beams and bullets
 * behave over time. Each test describes a fighter as a Troop, puts it into a battle with bare
 * master data and runs cycles of a tenth of a second. Hits are mostly read from the hp that
 * victims have lost, through raw pointers that serve while the battle lives. Duel sets up the
 * plain meeting of two units for the tests of reach and rhythm.
 */
namespace Qel.Simulation.Tests;

public unsafe class AttackTests
{
    private const int Fighter = 1;
    private const int Victim = 2;

    [Theory]
    [InlineData(4.0f, true)] // to the edge of the target
    [InlineData(4.1f, false)]
    public void Reach_ends_at_the_edge_of_the_target(float distance, bool isStruck)
    {
        // A reach of 3.5 and the victim's radius of 0.5 make 4.0, the longest distance that still
        // strikes. With a speed of 0 the fighter cannot walk closer and blur that limit.
        using var battle = Duel(new(Fighter) { Reach = 3.5f, Speed = 0 }, distance, out _, out var victim, radius: 0.5f);
        battle.Run(20);
        Assert.Equal(isStruck, victim->hp < 1000);
    }

    [Theory]
    [InlineData(MstAttackAreaEnum.GROUND, MstAttackTargetEnum.UNIT_BUILDING, "ground building tower")]
    [InlineData(MstAttackAreaEnum.GROUND, MstAttackTargetEnum.BUILDING, "building tower")]
    [InlineData(MstAttackAreaEnum.GROUND, MstAttackTargetEnum.UNIT, "ground")]
    [InlineData(MstAttackAreaEnum.AIR, MstAttackTargetEnum.UNIT_BUILDING, "air")]
    [InlineData(MstAttackAreaEnum.AIR, MstAttackTargetEnum.BUILDING, "")]
    [InlineData(MstAttackAreaEnum.AIR, MstAttackTargetEnum.UNIT, "air")]
    [InlineData(MstAttackAreaEnum.GROUND_AIR, MstAttackTargetEnum.UNIT_BUILDING, "ground air free building tower")]
    [InlineData(MstAttackAreaEnum.GROUND_AIR, MstAttackTargetEnum.BUILDING, "building tower")]
    [InlineData(MstAttackAreaEnum.GROUND_AIR, MstAttackTargetEnum.UNIT, "ground air free")]
    public void Attacks_strike_what_they_are_for(MstAttackAreaEnum area, MstAttackTargetEnum targets, string struck)
    {
        var fighter = new Troop(Fighter) { Area = area, Targets = targets, Reach = 3, Speed = 0 };
        Troop[] victims =
        [
            new(2) { Speed = 0, Damage = 0 },
            new(3) { Speed = 0, Damage = 0, Moves = MstActiveAreaEnum.AIR },
            new(4) { Speed = 0, Damage = 0, Moves = MstActiveAreaEnum.FREE },
            new(5) { Speed = 0, Damage = 0, Category = MstUnitCategoryEnum.BUILD },
        ];
        // Matches the victims by index, so both lists must keep the same order.
        var names = new[] { "ground", "air", "free", "building" };
        var hit = new List<string>();
        for (var i = 0; i < victims.Length; i++)
        {
            // Each victim gets a battle of its own, so no other unit can draw the strikes away
            // from it.
            using var battle = new TestBattle(Casts.Bare(fighter, victims[i]));
            battle.Stand(0, Fighter, 0, -1);
            // The pattern is there only to name the pointer and always matches. IsOver comes first
            // because asking for it runs the battle; a battle that has ended counts as a hit and
            // its victim is not read any more.
            if (battle.Stand(1, victims[i].Id, 0, 0) is var victim && battle.Run(20).IsOver || victim->hp < 100)
                hit.Add(names[i]);
        }
        // The tower is no troop to be stood, so the fighter is placed near it without any victim.
        using (var battle = new TestBattle(Casts.Bare(fighter)))
        {
            battle.Stand(0, Fighter, 0, 2);
            battle.Run(20);
            if (battle.Tower(1, 1)->hp < 1000)
                hit.Add("tower");
        }

        // The expected words must come in the order of the names with the tower last; an empty
        // text means that nothing was struck.
        Assert.Equal(struck, string.Join(' ', hit));
    }

    /// <summary>
    /// The change is a percentage of speed and divides the interval: 1 second at 100 percent more
    /// gives 0.5 seconds or 5 cycles, and at 50 percent less 2 seconds or 20 cycles. 900 percent
    /// more would give 0.1 seconds, but the limit keeps it at 5 cycles.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(100, 5)] // twice as fast
    [InlineData(900, 5)] // nothing is faster than half a second
    [InlineData(-50, 20)]
    public void Strikes_keep_their_rhythm(float change, int cycles)
    {
        using var battle = Duel(new(Fighter) { Interval = 1 }, 0.8f, out var fighter, out _);
        if (change != 0)
            Speed(fighter, AddParamID.AddParam_AtkInterval, change);
        var strikes = new List<int>();
        var states = new List<UnitState>();
        for (var cycle = 0; cycle < 90; cycle++)
        {
            battle.Run();
            states.Add(fighter->state);
            if ((fighter->unitFlag[0] >> (int)UnitFlagType.UnitFlag_Attacked & 1) != 0)
                strikes.Add(cycle);
        }

        // Pairs each strike with the next one: strikes in cycles 3, 13 and 23 give gaps of 10 and
        // 10. The first gap is left out of the comparison.
        Assert.All(strikes.Zip(strikes.Skip(1)).Skip(1), pair => Assert.Equal(cycles, pair.Second - pair.First));
        Assert.All(strikes.Skip(1), strike => Assert.Equal(UnitState.UnitState_Attack, states[strike]));
        // The attack state must end in the cycle after a strike. The last strike is left out, as
        // it may fall in the final cycle, which has no next state.
        Assert.All(strikes.SkipLast(1), strike => Assert.NotEqual(UnitState.UnitState_Attack, states[strike + 1]));
    }

    /// <summary>Three enemies stand at 1 ahead, 1.6 ahead and 1 behind.</summary>
    [Theory]
    [InlineData(MstAttackParamTypeEnum.DIRECT_ATTACK, 0, 0, 0, "10 0 0")]
    [InlineData(MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK, 0, 0.8f, 1, "10 10 0")]
    [InlineData(MstAttackParamTypeEnum.SPACE_RANGE_ATTACK, 0, 1.2f, 0, "10 0 10")]
    [InlineData(MstAttackParamTypeEnum.FRONT_SEMICIRCLE_ATTACK, 0, 2, 0, "10 10 0")]
    [InlineData(MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK_DEAD, 0, 1.2f, 0, "10 10 0")]
    [InlineData(MstAttackParamTypeEnum.DIRECT_ATTACK, 9, 0, 0, "10 0 0")]
    [InlineData(MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK, 9, 0, 0, "10 10 0")] // around where the bullet arrives
    [InlineData(MstAttackParamTypeEnum.DIRECT_MULTI_ATTACK, 9, 0, 0, "20 0 0")]
    [InlineData(MstAttackParamTypeEnum.PENETRATE_STRAIGHT_ATTACK, 9, 0, 0, "10 10 0")]
    [InlineData(MstAttackParamTypeEnum.BIND_ATTACK, 9, 0, 0, "10 0 0")]
    public void Kinds_of_attacks_reach_their_targets(MstAttackParamTypeEnum type, int bullet, float radius, float ahead, string damage)
    {
        // An interval of 5 seconds allows one strike within the 20 cycles, so the damage is that
        // of a single attack. A circle of 0.8 set 1 ahead holds the enemies at 1 and 1.6 but not
        // the one behind; one of 1.2 around the fighter holds those at 1 and -1.
        var fighter = new Troop(Fighter) { Attack = type, Bullet = bullet, Circle = (radius, ahead), Reach = 3, Interval = 5, Speed = 1 };
        var data = Casts.Bare(fighter, new(Victim) { Hp = 1000, Damage = 0, Speed = 0, Radius = 0.1f })
            .Add(new MstBulletRecord { Id = 9, Spd = 8, Size = 0.7f });
        using var battle = new TestBattle(data);
        // Kept as nint because a pointer type can't be a type argument, which Select below needs.
        var victims = new[]
        {
            (nint)battle.Stand(1, Victim, 0, 1), (nint)battle.Stand(1, Victim, 0, 1.6f),
            (nint)battle.Stand(1, Victim, 0, -1),
        };
        battle.Stand(0, Fighter, 0, 0);
        battle.Run(20);

        Assert.Equal(damage, string.Join(' ', victims.Select(victim => 1000 - ((UnitBaseWork*)victim)->hp)));
        // This kind of attack uses up the fighter, so its slot must no longer hold it.
        if (type == MstAttackParamTypeEnum.DIRECT_RANGE_ATTACK_DEAD)
            Assert.NotEqual(Fighter, battle.Unit(0)->unitID);
    }

    [Fact]
    public void A_beam_grows_in_three_steps()
    {
        var fighter = new Troop(Fighter) { Attack = MstAttackParamTypeEnum.BIND_ATTACK, Bullet = 9, Reach = 3, Interval = 0.5f, Speed = 0 };
        var data = Casts.Bare(fighter, new(Victim) { Hp = 1000, Damage = 0, Speed = 0 })
            .Add(new MstBulletRecord { Id = 9, Spd = 8 }).With<MstAttackRecord>(Fighter, attack => attack.Param5 = 30);
        using var battle = new TestBattle(data);
        var victim = battle.Stand(1, Victim, 0, 1);
        battle.Stand(0, Fighter, 0, 0);

        var damages = new List<float>();
        // The hp is noted before each cycle, so each entry is the loss of one cycle; cycles
        // without a loss add nothing.
        for (var hp = victim->hp; damages.Count < 4; hp = victim->hp)
        {
            battle.Run();
            if (victim->hp < hp)
                damages.Add(hp - victim->hp);
        }
        Assert.Equal([10, 20, 30, 30], damages);
        // Steps count from zero, so 2 is the third and last, and the fourth hit above stays at 30.
        Assert.Equal(2, battle.Bullet(0)->stepNo);
    }

    [Theory]
    [InlineData(0.1f, 2)] // the client needs two records of each bullet
    [InlineData(4, 5)]
    public void A_bullet_strikes_when_its_time_is_over(float distance, int cycles)
    {
        // At a speed of 8, a distance of 4 takes half a second, which is 5 cycles. A distance of
        // 0.1 would take less than one cycle and is raised to 2.
        var fighter = new Troop(Fighter) { Bullet = 9, Reach = 5, Search = 5, Interval = 5, Speed = 0 };
        using var battle = new TestBattle(Casts.Bare(fighter, new(Victim) { Speed = 0, Damage = 0 })
            .Add(new MstBulletRecord { Id = 9, Spd = 8 }));
        var victim = battle.Stand(1, Victim, distance, 0);
        battle.Stand(0, Fighter, 0, 0);
        while (!battle.Bullet(0)->enable)
            battle.Run();

        // The cycle in which the bullet appeared is its first record, so the count starts at 1.
        var records = 1;
        // The victim must stay unhurt as long as the bullet is there; the 10 damage comes in the
        // cycle that ends it.
        for (; battle.Run().Bullet(0)->enable; records++)
            Assert.Equal(100, victim->hp);
        Assert.Equal((cycles, 90), (records, (int)victim->hp));
    }

    /// <summary>
    /// The caller has to dispose the battle, and may use both pointers only until then. The radius
    /// is the victim's, not the fighter's.
    /// </summary>
    private static TestBattle Duel(Troop fighter, float distance, out UnitBaseWork* first, out UnitBaseWork* second, float radius = 0.4f)
    {
        var battle = new TestBattle(Casts.Bare(fighter, new(Victim) { Hp = 1000, Speed = 0, Damage = 0, Radius = radius }));
        second = battle.Stand(1, Victim, distance, 0);
        first = battle.Stand(0, fighter.Id, 0, 0);
        return battle;
    }

    private static void Speed(UnitBaseWork* unit, AddParamID id, float percent)
    {
        // Taken by reference, so that the writes below reach the unit's own parameter.
        ref var parameter = ref unit->param.mAddParam.addParameterArray[(int)id];
        parameter.addValueArray[0] = new() { valid = true, uid = 1, value = percent, lifeTime = 1000 };
        parameter.lifeTime = 1000;
    }
}
