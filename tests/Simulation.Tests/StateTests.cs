/*
 * Tests how the states of a unit begin, last and end: changed speed, shield, death, stun and a
 * slot without a unit. Most tests stand one unit in a bare battle, write the cause straight into
 * its record or its list of changes, run some cycles and read the record again through the same
 * pointer. A cycle is a tenth of a second, so a duration of 1 is ten cycles. Changes.Add needs the
 * rules that Battle.TryOpen gives for the battle's work memory.
 */
namespace Qel.Simulation.Tests;

public unsafe class StateTests
{
    [Theory]
    [InlineData(0, 50, 30)] // the same change again only takes the longer time
    [InlineData(1, 100, 30)] // or both add up
    public void The_same_change_twice(int addsUp, float percent, int cycles)
    {
        using var battle = Opened(rule => rule.BuffDuplicate = addsUp, out var rules, out var changes);
        Changes.Add(rules, ref *changes, AddParamID.AddParam_Speed, 1, 50, 2);
        Changes.Add(rules, ref *changes, AddParamID.AddParam_Speed, 1, 50, 3);

        Changes.Pass(ref *changes, AddParamID.AddParam_Speed);
        Assert.Equal(percent, Changes.Sum(ref *changes, AddParamID.AddParam_Speed));
        // The Pass above was already the first cycle, so the count starts at 1. Of the durations 2
        // and 3 the longer decides in both cases: 3 seconds are 30 passes.
        var length = 1;
        while (Changes.Pass(ref *changes, AddParamID.AddParam_Speed) > 0)
            length++;
        Assert.Equal(cycles, length);
    }

    /// <summary>
    /// A speed of 1 with 700 percent more would be 8 and is cut to 3; with 95 percent less it would
    /// be 0.05 and is raised to 0.2. With 30 percent less it is 0.7, which lies between the bounds
    /// and stays.
    /// </summary>
    [Theory]
    [InlineData(700, 3)]
    [InlineData(-95, 0.2f)]
    [InlineData(-30, 0.7f)]
    public void Speeds_stay_within_the_bounds_of_the_rule(float percent, float factor)
    {
        using var battle = new TestBattle(Casts.Bare(new Troop(1)));
        var unit = battle.Stand(0, 1, 0, -3);
        Battle.TryOpen(battle.Work, null, out var rules);
        Changes.Add(rules, ref unit->param.mAddParam, AddParamID.AddParam_Speed, 1, percent, 5);
        // The var pattern matches anything, so this runs one cycle before the speed is read. The
        // change added above reaches unit->speed in that cycle.
        Assert.Equal(factor, battle.Run() is var _ ? unit->speed : 0, 0.001f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)] // what stands still works slower too
    public void A_change_of_speed_ends(float speed)
    {
        using var battle = new TestBattle(Casts.Bare(new Troop(1) { Speed = speed }));
        var unit = battle.Stand(0, 1, 0, -3);
        Battle.TryOpen(battle.Work, null, out var rules);
        Changes.Add(rules, ref unit->param.mAddParam, AddParamID.AddParam_Speed, 1, -50, 1);
        // The flag is what tells here, because half of a speed of 0 is still 0. The change lasts
        // ten cycles: it is seen after the first and gone after the eleventh.
        Assert.True((*battle.Run().Unit(0)).Has(UnitFlagType.UnitFlag_DebuffSpd));
        Assert.False((*battle.Run(10).Unit(0)).Has(UnitFlagType.UnitFlag_DebuffSpd));
        Assert.Equal(speed, unit->speed);
    }

    /// <summary>A shield of 260 keeps what exceeds it from the unit, and then is gone until it comes back.</summary>
    [Fact]
    public void A_shield_takes_the_whole_blow_that_breaks_it()
    {
        var data = Casts.Bare(new Troop(1) { Speed = 0, Abilities = [7] })
            .Add(new MstAbilityRecord { Id = 7, Type = MstAbilityTypeEnum.AB_TYPE_SHIELD, RefId = 1 })
            .Add(new MstAbilityShieldRecord { Id = 1, ShieldHp = 260, EquipInterval = 2 });
        using var battle = new TestBattle(data);
        var unit = battle.Stand(0, 1, 0, -3);
        // The next cycle takes this damage. The shield swallows all 300, so the 40 above its 260
        // are lost and the unit keeps its 100.
        unit->reserveDamage = 300;

        battle.Run();
        Assert.Equal((100, 0), (unit->hp, unit->shield.hp));
        Assert.True((*unit).Has(UnitFlagType.UnitFlag_ShieldBreak) && (*unit).Has(UnitFlagType.UnitFlag_ShieldEquip));

        // An EquipInterval of 2 is 20 cycles, after which the shield is back at its full 260.
        battle.Run(20);
        Assert.Equal(260, unit->shield.hp);
        Assert.False((*unit).Has(UnitFlagType.UnitFlag_ShieldBreak));
    }

    /// <summary>Without these steps the client's view vanishes without dying.</summary>
    [Fact]
    public void A_unit_dies_in_three_steps()
    {
        using var battle = new TestBattle(Casts.Bare(new Troop(1)));
        var unit = battle.Stand(0, 1, 0, -3);
        unit->reserveDamage = 500;

        var steps = new List<string>();
        for (var cycle = 0; cycle < 9; cycle++)
        {
            battle.Run();
            // unitNo is tested first, so a slot given back counts as free whatever enable says. A
            // unit that is gone is disabled but keeps its number for two cycles more.
            steps.Add(unit->unitNo == 0 ? "free" : unit->enable ? $"{unit->state}" : "gone");
        }
        Assert.Equal([.. Enumerable.Repeat("UnitState_Dead", 5), "gone", "gone", "free", "free"], steps);
    }

    [Fact]
    public void A_stun_holds_a_unit_as_long_as_it_says()
    {
        using var battle = new TestBattle(Casts.Bare(new Troop(1)));
        var unit = battle.Stand(0, 1, 0, -3);
        unit->abnormal.stunSec = 1;

        var place = unit->currentPos.z;
        battle.Run(10);
        Assert.Equal((UnitState.UnitState_Abnormal, place), (unit->state, unit->currentPos.z));
        // One second of stun covers the ten cycles above, so the eleventh is the first in which
        // the unit walks.
        battle.Run();
        Assert.Equal(UnitState.UnitState_Walk, unit->state);
    }

    /// <summary>A cycle's field begins as whatever lay in memory, and a shot may follow somebody who has gone.</summary>
    [Fact]
    public void Nobody_stands_in_a_free_place()
    {
        using var battle = new TestBattle(Casts.Bare(new Troop(1)));
        var unit = battle.Stand(0, 1, 0, -3);
        var memory = new byte[sizeof(Field)];
        // A pattern other than 0 makes pointers that nobody has set differ from null. The null
        // expected for the empty slot + 1 can then not come from memory that happened to be zero.
        Array.Fill(memory, (byte)0x33);
        fixed (byte* first = memory)
        {
            var field = (Field*)first;
            Battle.TryOpen(battle.Work, field, out var rules);
            field->FindUnits(rules);
            field->GatherBodies(rules);
            var slot = (int)(unit - battle.Unit(0));
            Assert.True(field->BodyOf(Actor.Unit(0, slot)) != null);
            Assert.True(field->BodyOf(Actor.Unit(0, slot + 1)) == null);
        }
    }

    /// <summary>
    /// Opens a battle whose rule record 1 was altered by the given action. The changes are those in
    /// slot 0 of team 0, where no unit needs to stand, as Changes works on the list alone. They lie
    /// in the battle's own memory, so the caller must keep the battle while using them and dispose
    /// it afterwards.
    /// </summary>
    private static TestBattle Opened(Action<MstBattleRuleRecord> rule, out Battle rules, out AddParameterData* changes)
    {
        var battle = new TestBattle(Casts.Bare(new Troop(1)).With(1, rule));
        Battle.TryOpen(battle.Work, null, out rules);
        changes = &battle.Unit(0)->param.mAddParam;
        return battle;
    }
}
