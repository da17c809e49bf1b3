/*
 * Checks the decks kept by HomeDataManager, the copying of decks, the average cost and the copies
 * a card needs for its next level. The constructor prepares the player's record and the preference
 * before Init, because the manager builds its pages from them. The first two tests use that
 * manager, while the last two replace the master tables with a few rows of their own.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Client.Tests;

public sealed class DeckTests : World
{
    private const long Unowned = (long)MstCardEnum.ZEUS;

    /// <summary>What each level takes.</summary>
    private static readonly int[] _copies = [0, 1, 2, 4, 10];

    private readonly HomeDataManager _decks;
    private readonly UserData _user = NewPlayer.Create(ownsFirstLeague: true);

    public DeckTests()
    {
        MasterdataManager.Fill(MasterTables.Load().Get);
        Place(new DataManager()).InitSettingId();
        // With two decks in the record and 3 in the preference, the first test expects five pages
        // and the one at index 4 selected.
        _user.Deckes = _user.Deckes![..2];
        DataManager.Instance.User = _user;
        Config.Prefs.SetInt("App.Customize.DeckNum", 3);
        _decks = Place(new HomeDataManager());
        _decks.Init();
    }

    [Fact]
    public void Edits_show_in_the_players_record_and_new_pages_begin_as_the_first_one()
    {
        Assert.Equal((5, 4), (_decks.GetDeckData().Count, _decks.SelectedDeck()));
        // Page 1 is the very object in the record, so an edit needs no copying back. Page 4 only
        // has the same content as the first deck.
        Assert.Same(_user.Deckes![1], _decks.GetDeckData(1));
        Assert.Equivalent(_user.Deckes[0], _decks.GetDeckData(4));

        var card = _user.Deckes[0].Cards![2].CardId;
        // Only the player's own card is raised here. UpdateUserCardData has to carry the level
        // into the decks and tell the listeners once.
        _user.Cards!.First(own => own.CardId == card).Level = 7;
        var told = new List<long>();
        _decks.OnUpdateUserCardData += told.Add;
        _decks.UpdateUserCardData(card);
        Assert.All(_decks.GetDeckData(), deck => Assert.Equal(7, deck.Cards![2].Level));
        Assert.Equal([card], told);
        Assert.Equal(7, _decks.GetCardData(card)!.Level);
    }

    [Fact]
    public void Only_decks_that_the_player_owns_and_the_league_allows_are_copied()
    {
        var draws = MasterdataManager.All<MstCardRecord>().Where(card => card.IsDraw()).Take(8).Select(card => card.Id).ToArray();
        // This deck also has seven cards that draw, so the unowned card is reported ahead of the
        // draw limit.
        Assert.Equal(Message.Get(MstMessageEnum.DeckCopyDisableUnowned), Copy([Unowned, .. draws[1..]]));

        _user.Cards = [.. _user.Cards!, .. draws.Select(id => new CardData { CardId = id, Level = 3 })];
        // The record was changed directly, so the manager has to read the cards again before they
        // count as owned.
        _decks.LoadUserCardData();
        Assert.Equal(Message.Get(MstMessageEnum.DeckCopyDisableDrawUnit), Copy(draws));

        var own = _user.Cards.Select(card => card.CardId).Except(draws).Take(8).ToArray();
        Assert.Equal("", Copy(own));
        Assert.Equal(own, _user.Deckes![1].Cards!.Select(card => card.CardId));
        Assert.Equal(7, HomeDataManager.IsContainDeck(own[7], _user.Deckes[1]));
        // Cards are found at their places 0 to 7, while the tower is answered with 9.
        Assert.Equal(9, HomeDataManager.IsContainDeck(_user.Deckes[1].Tower!.TowerId, _user.Deckes[1]));

        string Copy(long[] cards)
        {
            var deck = new DeckData
            {
                Tower = new() { TowerId = 50002 },
                Cards = [.. cards.Select(id => new CardData { CardId = id, Level = 9 })],
            };
            Assert.Equal(_decks.CheckCopy(deck), _decks.CopyDeck(1, deck, out var message));
            return message;
        }
    }

    [Theory]
    [InlineData(21, 2.6f)]
    [InlineData(22, 2.8f)]
    [InlineData(26, 3.3f)]
    [InlineData(27, 3.4f)]
    public void Costs_are_averaged(int sum, float average)
    {
        // Slot 0 carries the whole sum and the other seven cards cost nothing. 26 / 8 = 3.25 must
        // become 3.3, so halves go up and not to the even digit.
        MasterdataManager.Fill(type => type == typeof(MstCardRecord)
            ? [new MstCardRecord { Id = 1, Cost = sum }, new MstCardRecord { Id = 2 }]
            : []);
        var deck = new DeckData { Cards = [.. Enumerable.Range(0, 8).Select(slot => new CardData { CardId = slot == 0 ? 1 : 2 })] };
        Assert.Equal(average, deck.GetAverageCost(), 0.001f);
    }

    /// <summary>The way of a card of rarity N: its levels take 0, 1, 2, 4 and 10 copies.</summary>
    [Theory]
    [InlineData(0, 0, 0, 1)]
    [InlineData(2, 8, 5, 4)]
    [InlineData(4, 30, 7, 0)] // the highest level: what can be kept
    public void Copies_lead_to_the_next_level(int level, long total, long have, long need)
    {
        // At level 2 the levels so far took 0 + 1 + 2 = 3 copies, so 8 leave 5, and the next level
        // takes 4. At level 4 they took 17, and the 13 left of 30 are cut to the ExtraCount of 7.
        MasterdataManager.Fill(type => type == typeof(MstUnitGrowMaterialRecord)
            ? [.. _copies.Select((count, id) => new MstUnitGrowMaterialRecord { Id = id, NCardNum = count })]
            : type == typeof(MstCardPossessionLimitRecord) ? [new MstCardPossessionLimitRecord { Id = 1, Rarity = 1, ExtraCount = 7 }]
            : []);
        new MstCardRecord { Rarity = 1, CardType = MstCardTypeEnum.UNIT }.GetNext(level, total, out var next, out var rest);
        Assert.Equal((have, need), (rest, next));
    }
}
