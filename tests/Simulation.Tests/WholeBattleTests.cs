/*
 * Plays long battles and checks what must hold throughout: the same course each time, no state
 * outside the work memory, fairness between the sides, sound records under senseless orders and no
 * allocation. Battles are compared by the bytes of their memory, by a hash of it or unit by unit.
 * CpuBattle gives a battle that plays itself, and the AssertMirrored methods compare one side with
 * the other turned by half a circle. Random input comes from fixed seeds, so a failure can be
 * repeated.
 */
using Xunit.Sdk;

namespace Qel.Simulation.Tests;

/// <summary>Whole battles: what must hold whatever happens in them.</summary>
public unsafe class WholeBattleTests
{
    /// <summary>
    /// Shared by all battles here, also by those that run in parallel, so no test may change it.
    /// </summary>
    private static readonly MasterData _data = Casts.Playable();

    /// <summary>Stored replays depend on it: a rule that changes a battle needs another <see cref="KeptState.CurrentRules"/>.</summary>
    [Fact]
    public void A_battle_always_takes_the_same_course()
    {
        using var battle = CpuBattle();
        var hash = 0ul;
        // 26 times 100 cycles take the battle to its end. The rotation makes the order of the
        // samples count; with XOR alone, two equal samples would cancel each other.
        for (var i = 0; i < 26; i++)
            hash = ulong.RotateLeft(hash, 7) ^ battle.Run(100).Hash;

        Assert.True(battle.IsOver);
        Assert.Equal(415131163929772461ul, hash);
    }

    /// <summary>The client goes back to a copy when an order comes late, and computes the battle again.</summary>
    [Theory]
    [InlineData(0, 1500)]
    [InlineData(700, 1500)]
    [InlineData(1250, 400)]
    public void A_copy_goes_on_like_the_original(int before, int after)
    {
        using var battle = CpuBattle();
        using var other = CpuBattle();
        // ToArray is needed because Memory is the live memory, which the next run changes.
        var copy = battle.Run(before).Memory.ToArray();
        battle.Run(after);
        // The copy goes into another battle on purpose: whatever the simulation kept outside this
        // memory would be missing there, and the two would drift apart.
        copy.CopyTo(other.Memory);

        other.Run(after);

        Assert.True(battle.Memory.SequenceEqual(other.Memory));
    }

    [Fact]
    public void A_late_order_gives_what_it_would_have_given_in_time()
    {
        using var battle = new TestBattle(_data, new(Casts.Deck), new(Casts.Deck));
        using var inTime = new TestBattle(_data, new(Casts.Deck), new(Casts.Deck));
        var start = battle.Run(10).Memory.ToArray();
        battle.Play(0, 1004, 12, 4, 7);
        battle.Run(300);

        // Undoes the order and the 300 cycles after it. Here the same battle goes on, so anything
        // left over outside its memory would show in the comparison.
        start.CopyTo(battle.Memory);
        // inTime runs its ten cycles while the array is built, so both battles stand at cycle 10
        // when the loop gives them the same orders.
        foreach (var one in new[] { battle, inTime.Run(10) })
        {
            one.Play(0, 1004, 12, 4, 7);
            one.Run(20);
            one.Play(1, 1002, 12, 9, 8);
            one.Run(400);
        }

        Assert.True(battle.Memory.SequenceEqual(inTime.Memory));
    }

    /// <summary>No side may profit from being computed first.</summary>
    [Fact]
    public void Equal_play_on_both_sides_is_mirrored_and_drawn()
    {
        using var battle = new TestBattle(_data, new(Casts.Deck), new(Casts.Deck), VS_STATE.Vs_Pvc);
        var random = new Random(3);
        for (var cycle = 0; cycle < 2600 && !battle.IsOver; cycle++)
        {
            if (cycle % 40 == 0)
            {
                // A place in the hand without a card has no cardID above 0 and is left out. The
                // card is taken from team 0 and played by both, which works because the decks are
                // equal and the play is mirrored.
                var hand = new ReadOnlySpan<DeckInfo>(battle.Hand(0), 4).ToArray().Where(card => card.cardInfo.cardID > 0).ToArray();
                var card = hand[random.Next(hand.Length)].cardInfo.cardID;
                var (x, z) = (random.Next(2, 23), random.Next(2, 6));
                var side = card == 1008 ? 2 : 1;
                battle.Play(0, card, x, z, cycle);
                // Cell x becomes 24 - x and cell z becomes 13 - z. For 2, 2 that is 25 - 1 - 2 =
                // 22 and 14 - 1 - 2 = 11; for card 1008, 25 - 2 - 2 + 1 and 14 - 2 - 2 + 1 give
                // the same.
                battle.Play(1, card, 25 - side - x + (side == 2 ? 1 : 0), 14 - side - z + (side == 2 ? 1 : 0), cycle);
            }
            battle.Run();
            // Checked after each cycle, so the message names the first cycle in which the sides
            // differ, not a later consequence.
            AssertMirrored(battle);
        }

        Assert.Equal(BATTLE_RESULT.Result_Draw, battle.Game->result);
    }

    /// <summary>Nor may a computer player profit from its side: alone on the field it plays alike on both.</summary>
    [Fact]
    public void A_computer_player_plays_on_each_side_as_on_the_other()
    {
        using var below = new TestBattle(_data, new(Casts.Deck) { CpuPace = 20 }, new(Casts.Deck), VS_STATE.Vs_Pvc);
        using var above = new TestBattle(_data, new(Casts.Deck), new(Casts.Deck) { CpuPace = 20 }, VS_STATE.Vs_Pvc);
        // Both battles advance in step, and team 0 of the one is held against team 1 of the other.
        // The opponent has no CpuPace and gets no orders.
        while (!below.IsOver)
        {
            below.Run();
            above.Run();
            for (var slot = 0; slot < GlobalConstants.UNITBASE_NUM_MAX; slot++)
                AssertMirrored(below.Game->cycleNo, slot, *below.Unit(0, slot), *above.Unit(1, slot));
        }

        Assert.Equal((BATTLE_RESULT.Result_HomeWin, BATTLE_RESULT.Result_VisitorWin), (below.Game->result, above.Game->result));
    }

    /// <summary>Orders that nobody should send, every debug flag and full slots: the records stay sound.</summary>
    [Fact]
    public void Nonsense_does_no_harm()
    {
        // Each seed has its own battle and its own Random, as neither is shared between threads. A
        // failing seed can be run again alone, as long as the order of the random calls stays the
        // same.
        Parallel.For(0, 300, seed =>
        {
            var random = new Random(seed);
            using var battle = new TestBattle(_data, new(Casts.Deck), new(Casts.Deck) { CpuPace = random.Next(0, 30) });
            var checker = new RecordChecker(battle);
            for (var cycle = 0; cycle < 500; cycle++)
            {
                for (var i = random.Next(4); i > 0; i--)
                    Nonsense.Order(battle, random);
                battle.Run(1, random.Next(30) == 0 ? (DEBUG_FLAG_TYPE)random.Next(25) : DEBUG_FLAG_TYPE.Dbg_ToubatsuDebug);
                checker.Check();
            }
        });
    }

    [Fact]
    public void A_cycle_allocates_nothing()
    {
        using var battle = CpuBattle();
        // The first 300 cycles are not measured, so that what is set up once on first use does not
        // count. The counter is that of this thread, on which the cycles must therefore run.
        battle.Run(300);
        var before = GC.GetAllocatedBytesForCurrentThread();

        battle.Run(2200);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// The second deck is reversed, so the two sides do not simply mirror each other.
    /// </summary>
    private static TestBattle CpuBattle() =>
        new(_data, new(Casts.Deck) { CpuPace = 20 }, new([.. Casts.Deck.Reverse()]) { CpuPace = 20 }, VS_STATE.Vs_Pvc);

    private static void AssertMirrored(TestBattle battle)
    {
        for (var slot = 0; slot < GlobalConstants.UNITBASE_NUM_MAX; slot++)
            AssertMirrored(battle.Game->cycleNo, slot, *battle.Unit(0, slot), *battle.Unit(1, slot));
        // Turning the field swaps the outer lanes: 0 faces 2, and 1 faces itself.
        for (var lane = 0; lane < 3; lane++)
            Assert.Equal(battle.Tower(0, lane)->hp, battle.Tower(1, 2 - lane)->hp);
    }

    /// <summary>
    /// Positions must be exact opposites, without tolerance, so the smallest rounding that favours
    /// one side fails. Units are matched by slot, which means both sides must also fill their slots
    /// in the same order.
    /// </summary>
    private static void AssertMirrored(int cycle, int slot, in UnitBaseWork home, in UnitBaseWork visitor)
    {
        if (home.unitID != visitor.unitID || home.hp != visitor.hp || home.state != visitor.state
            || home.currentPos.x != -visitor.currentPos.x || home.currentPos.z != -visitor.currentPos.z)
        {
            throw new XunitException($"Cycle {cycle}: unit {home.unitID} in slot {slot} is at {home.currentPos.x}, " +
                $"{home.currentPos.z} with {home.hp} HP ({home.state}), the other at {visitor.currentPos.x}, {visitor.currentPos.z} with {visitor.hp} ({visitor.state}).");
        }
    }
}
