/*
 * Checks where ordered cards come to stand, which orders are refused, and how units get their
 * numbers and their strength. Orders go in by grid cell through Play or straight through the entry
 * points, and one cycle later the unit records hold the outcome. Cells are 1 wide: column c has
 * its centre at x = c - 12 and row r at z = r - 6.5. The shared master data is not changed by the
 * tests, and battles are opened anew for each case.
 */
namespace Qel.Simulation.Tests;

public unsafe class PlacementTests
{
    private const int Building = 8;

    /// <summary>
    /// Radius 0.9 gives the building a square of two by two cells, whose middle is a corner between
    /// cells.
    /// </summary>
    private static readonly MasterData _data = Casts.Bare(
        new(3) { Count = 3 }, new(4), new(5) { Moves = MstActiveAreaEnum.AIR },
        new(Building) { Category = MstUnitCategoryEnum.BUILD, Speed = 0, Radius = 0.9f, Wait = 2 });

    /// <summary>
    /// The places are pairs of x and z. Row 3 has its centre at -3.5; the first unit stands half a
    /// cell ahead of it, the others 0.9 behind the first and 0.6 to either side. For team 1 both
    /// signs flip.
    /// </summary>
    [Theory]
    [InlineData(0, 12, 3, new[] { 0, -3f, -0.6f, -3.9f, 0.6f, -3.9f })]
    [InlineData(1, 12, 10, new[] { 0, 3f, 0.6f, 3.9f, -0.6f, 3.9f })] // turned to face the other way
    public void Units_stand_in_the_pattern_of_their_card(int team, int x, int z, float[] places)
    {
        using var battle = new TestBattle(_data);
        battle.Play(team, 3, x, z);
        battle.Run();

        for (var i = 0; i < 3; i++)
        {
            Assert.Equal(places[2 * i], battle.Unit(team, i)->currentPos.x, 0.001f);
            Assert.Equal(places[2 * i + 1], battle.Unit(team, i)->currentPos.z, 0.001f);
        }
    }

    /// <summary>The two clients name the cell of a square of even side differently.</summary>
    [Theory]
    [InlineData(0, 12, 3, 0.5f, -3)]
    [InlineData(1, 13, 10, 0.5f, 3)]
    public void Buildings_stand_in_the_middle_of_their_square(int team, int x, int z, float fieldX, float fieldZ)
    {
        using var battle = new TestBattle(_data);
        // Cell 12, 3 has its centre at 0, -3.5, and the middle lies half a cell further both ways.
        // For team 1 it lies half a cell back from 1, 3.5, so both squares have x = 0.5.
        battle.Play(team, Building, x, z);
        battle.Run();
        Assert.Equal((fieldX, fieldZ), (battle.Unit(team)->currentPos.x, battle.Unit(team)->currentPos.z));
    }

    [Theory]
    [InlineData(4, 12, 9, 0, -1.5f)] // too close to an enemy tower: the nearest row of the own half
    [InlineData(4, 4, 1, -8, -6.5f)] // on the own tower
    [InlineData(4, 0, 3, -12, -3.5f)] // open
    public void A_closed_cell_gives_way_to_the_nearest_open_one(int card, int x, int z, float fieldX, float fieldZ)
    {
        using var battle = new TestBattle(_data);
        // A closed cell is no reason to refuse: the order is accepted and moved. Row 9 would be z
        // = 2.5 and becomes row 5 at -1.5; row 1 at -5.5 becomes row 0 at -6.5.
        Assert.Equal(0, battle.Play(0, card, x, z));
        battle.Run();
        Assert.Equal((fieldX, fieldZ), (battle.Unit(0)->currentPos.x, battle.Unit(0)->currentPos.z));
    }

    [Theory]
    [InlineData(4, 3, OrderResult.Accepted)]
    [InlineData(4, 2.1f, OrderResult.Accepted)] // the player's client was a moment ahead
    [InlineData(4, 1.9f, OrderResult.NotPlayable)]
    [InlineData(5, 10, OrderResult.NotPlayable)] // still in the queue
    public void A_server_orders_only_what_the_hand_holds_and_pays(int card, float mp, OrderResult result)
    {
        var data = Casts.Bare(new(3) { Cost = 3 }, new(4) { Cost = 3 }, new(5) { Cost = 3 });
        // The first four cards are the hand, so 4 can be played while 5, the last of the eight,
        // cannot, whatever the MP.
        using var battle = new TestBattle(data, new(3, 3, 3, 4, 3, 3, 3, 5));
        battle.Player(0)->mana = mp;
        // Unlike an order through Play, this one is refused when the MP fall too short: at a cost
        // of 3, 2.1 will do and 1.9 will not.
        Assert.Equal(result, (OrderResult)DavarudEdOreZodiru.OvBtl_Disposition(battle.Work, 0, 0, 7, 0, card, 0, 0, -3, 12, 3));
        Assert.Equal(result == OrderResult.Accepted ? 1 : 0, battle.Run().Unit(0)->unitNo > 0 ? 1 : 0);
    }

    [Fact]
    public void Units_cannot_be_touched_before_they_are_active()
    {
        using var battle = new TestBattle(_data);
        // An active enemy 1.5 from the newcomer and within its search range of 3.5, so full HP
        // below show that waiting protects.
        battle.Stand(1, 4, 0, 0);
        battle.Play(0, 4, 12, 5);
        // The wait is 1 second: ten cycles leave the unit waiting, and the eleventh sets it free.
        battle.Run(10);
        Assert.Equal((UnitState.UnitState_StartWait, 100), (battle.Unit(0)->state, battle.Unit(0)->hp));
        Assert.Equal(-1.5f, battle.Unit(0)->currentPos.z);

        battle.Run(1);
        Assert.NotEqual(UnitState.UnitState_StartWait, battle.Unit(0)->state);
    }

    /// <summary>
    /// The two sides are players 0 and 2, so 1 is unknown as well.
    /// </summary>
    [Theory]
    [InlineData(0, 99, OrderResult.UnknownCardOrUnit)]
    [InlineData(1, 4, OrderResult.UnknownPlayer)]
    [InlineData(5, 4, OrderResult.UnknownPlayer)]
    public void Orders_for_nothing_known_are_refused(int player, int card, OrderResult result)
    {
        using var battle = new TestBattle(_data);
        Assert.Equal((int)result, DavarudEdOreZodiru.OvBtl_DispositionForLocal(battle.Work, 0, player, 1, card, 12, 3));
    }

    [Fact]
    public void Full_slots_refuse_a_card()
    {
        using var battle = new TestBattle(_data);
        // 53 cards of three units take 159 slots, and three more no longer fit. The MP run out
        // early, but cards ordered through Play then come free, so the loop goes on.
        for (var i = 0; i < 53; i++)
        {
            Assert.Equal(0, battle.Play(0, 3, i % 25, 3));
            battle.Run();
        }
        Assert.Equal((int)OrderResult.NoFreeSlot, battle.Play(0, 3, 12, 3));
    }

    /// <summary>The tutorial speaks of units 3 and 4, and the views of a battle computed again look for the old numbers.</summary>
    [Fact]
    public void Numbers_follow_from_the_orders()
    {
        using var battle = new TestBattle(Casts.Playable());
        // No card is ordered up to here: the twelve units come by themselves, numbered on from the
        // home side to the visitor's.
        battle.Run(71);
        Assert.Equal(Enumerable.Range(1, 6), Enumerable.Range(0, 6).Select(slot => battle.Unit(0, slot)->unitNo));
        Assert.Equal(Enumerable.Range(7, 6), Enumerable.Range(0, 6).Select(slot => battle.Unit(1, slot)->unitNo));
        Assert.Equal(0, MathF.Abs(battle.Unit(0, 2)->currentPos.x + battle.Unit(0, 3)->currentPos.x));

        // This battle is at another cycle and gets another card first, yet the unit of
        // registration 51 has to have the same number in both.
        using var again = new TestBattle(Casts.Playable());
        again.Play(0, 1002, 3, 3, 50);
        again.Play(0, 1004, 12, 3, 51);
        battle.Play(0, 1004, 12, 3, 51);
        Assert.Equal(battle.Run().Find(0, 51)->unitNo, again.Run().Find(0, 51)->unitNo);
    }

    /// <summary>
    /// Level 2 adds a tenth and drops the fraction: 999 makes 1098.9 and so 1098, 17 makes 18.7 and
    /// so 18. The 44000 of the second case are held at 32767.
    /// </summary>
    [Theory]
    [InlineData(999, 17, 1098, 18)]
    [InlineData(40000, 10, short.MaxValue, 11)] // the record holds no more
    public void Hp_and_damage_grow_with_the_level(int hp, float damage, int grownHp, float grownDamage)
    {
        using var battle = new TestBattle(Casts.Bare(new Troop(7) { Hp = hp, Damage = damage }), new(7) { CardLevel = 2 });
        var unit = battle.Stand(0, 7, 0, -3);
        Assert.Equal((grownHp, grownDamage), ((int)unit->hp, unit->param.mAtkUnit));
    }
}
