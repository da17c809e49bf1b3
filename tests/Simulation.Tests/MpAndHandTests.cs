/*
 * Checks how MP grow, what a card costs and how the hand refills. The tests open a bare battle,
 * overwrite the MP where they need a certain amount, and compare the records after orders or
 * cycles. HandOf reads the row of cards, whose first four places are the hand and whose later ones
 * are the queue.
 */
namespace Qel.Simulation.Tests;

public unsafe class MpAndHandTests
{
    /// <summary>
    /// 10 seconds add 3 to the 5 at the start. 30 seconds would add 9, and the 14 are cut to 10.
    /// </summary>
    [Theory]
    [InlineData(100, 8)] // 0.3 in a second
    [InlineData(300, 10)]
    public void Mp_grow_to_ten(int cycles, float mp)
    {
        using var battle = new TestBattle(Casts.Bare());
        Assert.Equal(mp, battle.Run(cycles).Player(0)->mana, 0.001f);
    }

    [Fact]
    public void A_step_brings_its_bonus_once_and_more_mp_from_then_on()
    {
        using var battle = new TestBattle(Casts.Bare());
        // After 60 seconds the MP are full, so they are emptied to make the gain visible. The next
        // cycle brings 2 at once and 0.06 of growth, double the former rate; ten more add 0.6 and
        // no second bonus.
        battle.Run(600).Player(0)->mana = 0;

        Assert.Equal(2 + 0.06f, battle.Run().Player(0)->mana, 0.001f);
        Assert.Equal(2 + 0.6f + 0.06f, battle.Run(10).Player(0)->mana, 0.001f);
    }

    [Fact]
    public void A_fallen_tower_gives_mp_to_the_other_side()
    {
        using var battle = new TestBattle(Casts.Bare());
        battle.Run();
        // Tower 10101 is lane 1 of team 1, whose player has the number 2.
        DavarudEdOreZodiru.OvBtl_SetTowerHp(battle.Work, 0, 2, 10101, 0);
        battle.Run();

        // Both sides grow alike, so the difference leaves just the gift.
        Assert.Equal(1, battle.Player(0)->mana - battle.Player(1)->mana, 0.001f);
        Assert.False(battle.Tower(1, 1)->enable);
        Assert.True(battle.Game->logicBk.logicBkTeam[1].logicBkTower[1].deadTime > 0);
    }

    [Theory]
    [InlineData(2.1f, -0.9f)] // the shortfall is within the border
    [InlineData(2.0f, 2.0f)] // too little, so the card comes free and stays in the hand, as in the tutorial
    public void A_card_may_cost_a_little_more_than_there_is(float mp, float left)
    {
        using var battle = new TestBattle(Casts.Bare(new Troop(7)), new(7, 8, 9, 10, 11, 12, 13, 14));
        battle.Player(0)->mana = mp;

        Assert.Equal(0, battle.Play(0, 7, 12, 3));
        Assert.Equal(left, battle.Player(0)->mana, 0.001f);
        // A negative rest means the card was paid for and has left place 0. The free card is still
        // there.
        Assert.Equal(left < 0, battle.Hand(0)[0].cardInfo.cardID != 7);
    }

    [Fact]
    public void A_second_card_leaves_a_gap_until_the_next_one_has_waited()
    {
        var cards = Enumerable.Range(1, 8).Select(id => new Troop(id) { Cost = 1 }).ToArray();
        using var battle = new TestBattle(Casts.Bare(cards), new(1, 2, 3, 4, 5, 6, 7, 8));
        battle.Player(0)->mana = 10;
        // Gives the next card its waiting time, so that the first play below is refilled at once.
        battle.Run(20);

        battle.Play(0, 2, 12, 3);
        Assert.Equal([1, 5, 3, 4, 6, 7, 8, 2], HandOf(battle));
        battle.Play(0, 1, 12, 3);
        Assert.Equal([0, 5, 3, 4, 6, 7, 8, 2, 1], HandOf(battle));

        // Card 6 has to wait 20 cycles: after 19 the gap is still there, and one more fills it.
        battle.Run(19);
        Assert.Equal(0, HandOf(battle)[0]);
        battle.Run(1);
        Assert.Equal([6, 5, 3, 4, 7, 8, 2, 1], HandOf(battle));
    }

    [Fact]
    public void Another_deck_takes_the_place_of_the_hand()
    {
        var cards = stackalloc ushort[8] { 3, 1, 4, 1005, 5, 9, 2, 6 };
        using var battle = new TestBattle(Casts.Bare(new Troop(3)), new(1, 2, 3, 4, 5, 6, 7, 8) { CardLevel = 6 });

        DavarudEdOreZodiru.OvBtl_ForceResetDeck(battle.Work, 0, (nint)cards);

        Assert.Equal([3, 1, 4, 1005, 5, 9, 2, 6], HandOf(battle));
        // Card 3 was in the old deck and keeps its level 6; 1005 was not and gets level 1.
        Assert.Equal((6, 1), (battle.Hand(0)[0].cardInfo.cardLv, battle.Hand(0)[3].cardInfo.cardLv));
    }

    private static int[] HandOf(TestBattle battle)
    {
        var hand = new ReadOnlySpan<DeckInfo>(battle.Hand(0), GlobalConstants.DECKWORK_NUM).ToArray();
        // Cuts empty places off the end but keeps a 0 further forward, which is the gap in the
        // hand.
        return [.. hand.Select(card => (int)card.cardInfo.cardID).Reverse().SkipWhile(card => card == 0).Reverse()];
    }
}
