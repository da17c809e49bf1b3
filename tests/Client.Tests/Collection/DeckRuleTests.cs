/*
 * Checks which cards and towers a deck accepts, and how the cards offered for it are sorted and
 * filtered. The constructor fills the master tables and places a player before it builds the deck
 * and the editor. The placement tests compare the answer of DeckPlaces with a message, where null
 * means that the card may go in. The sorting and filter tests make loose cards with Own and
 * compare the resulting names as one string.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Shared.Master;
using Qel.Shared.User;
using static Qel.Client.App.DeckSortManager;
using static Qel.Shared.Master.MstCardEnum;
using static Qel.Shared.Master.MstMessageEnum;

namespace Qel.Client.Tests;

/// <summary>What may go into a deck, and which cards are listed for it in which order.</summary>
public sealed class DeckRuleTests : World
{
    private const MstCardEnum Tower = (MstCardEnum)50002;
    private const MstCardEnum OtherTower = (MstCardEnum)50003;

    private readonly DeckData _deck;
    private readonly DeckEditManager _editor;

    public DeckRuleTests()
    {
        MasterdataManager.Fill(MasterTables.Load().Get);
        Place(new DataManager()).InitSettingId();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        // The order matters to the cases below: place 0 holds MOUSE, place 1 ALICE and place 7
        // WOLFPOP. CENDRILLON is refused in place of MOUSE but accepted in place of ALICE, who
        // draws and so makes room for another that draws.
        _deck = new()
        {
            Cards = [.. new[] { MOUSE, ALICE, GENJOU, TRUMPSWORD, TRUMPARC, KNIGHTWHITE, GRYPHON, WOLFPOP }.Select(card => Own(card))],
            Tower = new() { TowerId = (long)Tower },
        };
        _editor = new() { DeckListViewer = new(new DeckViewer()), UnitViewController = new() };
    }

    [Theory]
    [InlineData(0, CLOWN, false, null)]
    [InlineData(0, WOLFPOP, false, Message_00065)] // it is there already
    [InlineData(7, WOLFPOP, false, Message_00065)] // also in its own place
    [InlineData(0, CENDRILLON, false, Message_00074)] // a third one that draws
    [InlineData(1, CENDRILLON, false, null)] // in place of one that does
    [InlineData(0, Tower, false, Message_00068)]
    [InlineData(0, PIGBOSS, false, Message_00070)] // not owned
    [InlineData(0, PIGBOSS, true, null)]
    public void Each_place_takes_what_the_rules_allow(int place, MstCardEnum card, bool isUnlimited, MstMessageEnum? refusal) =>
        Assert.Equal(refusal is { } id ? Message.Get(id, 2) : null, DeckPlaces.WhyNot(_deck, place, Row(card), isUnlimited));

    [Theory]
    [InlineData(OtherTower, null)]
    [InlineData(Tower, Message_00065)]
    [InlineData(CLOWN, Message_00073)]
    [InlineData((MstCardEnum)50005, Message_00070)] // of a later league
    public void Only_another_tower_replaces_a_tower(MstCardEnum card, MstMessageEnum? refusal) =>
        Assert.Equal(refusal is { } id ? Message.Get(id) : null, DeckPlaces.WhyNotTower(_deck, Row(card)));

    [Theory]
    [InlineData(SortCondition.Cost, true, "MOUSE KNIGHTWHITE ALICE PIGBOSS")]
    [InlineData(SortCondition.Cost, false, "ALICE KNIGHTWHITE MOUSE PIGBOSS")] // what isn't owned stays behind
    [InlineData(SortCondition.Lv, false, "KNIGHTWHITE ALICE MOUSE PIGBOSS")]
    [InlineData(SortCondition.Rarity, false, "ALICE KNIGHTWHITE MOUSE PIGBOSS")]
    [InlineData(SortCondition.Have, false, "PIGBOSS ALICE KNIGHTWHITE MOUSE")]
    public void Cards_are_sorted_by_one_thing_after_the_other(SortCondition first, bool isAscending, string order)
    {
        (_editor.Sort.FirstCondition, _editor.Sort.Ascending) = (first, isAscending);
        // PIGBOSS has level 0, which counts as not owned, and stands first so that its last place
        // can't come from the input order. KNIGHTWHITE leads by level with 6, while ALICE and
        // MOUSE tie at 1 and are settled by a further condition.
        CardData[] cards = [Own(PIGBOSS, 0), Own(ALICE), Own(KNIGHTWHITE, 6), Own(MOUSE)];
        Assert.Equal(order, string.Join(' ', cards.OrderBy(_editor.Sort.Sort).Select(card => (MstCardEnum)card.CardId)));
    }

    [Theory]
    [InlineData(typeof(FilterConditionMoveType), (int)FilterConditionMoveType.Conditions.Flight, "GRYPHON")]
    [InlineData(typeof(FilterConditionAttackRange), (int)FilterConditionAttackRange.Conditions.Far, "ALICE TRUMPARC")]
    [InlineData(typeof(FilterConditionDrawType), (int)FilterConditionDrawType.Conditions.All, "ALICE GRYPHON TRUMPARC WOLFPOP HPTOWER01")]
    public void Filters_ask_whom_a_card_brings(Type condition, int answer, string passing)
    {
        // Each filter has its own enum of answers, so the cases pass the type and a plain int. The
        // type needs a constructor without parameters.
        var filter = (FilterConditionBase)Activator.CreateInstance(condition)!;
        filter.SetOnly(answer);
        // Where keeps this order, so the expected names follow it. The tower 50002 prints as
        // HPTOWER01.
        CardData[] cards = [Own(ALICE), Own(GRYPHON), Own(TRUMPARC), Own(WOLFPOP), Own(Tower)];
        Assert.Equal(passing, string.Join(' ', cards.Where(filter.ExecuteFilter).Select(card => (MstCardEnum)card.CardId)));
    }

    private static MstCardRecord Row(MstCardEnum card) => MasterdataManager.Get<MstCardRecord>((long)card)!;

    private static CardData Own(MstCardEnum card, int level = 1) => new() { CardId = (long)card, Level = level };
}
