/*
 * Checks that changed decks are saved to a test server and that the virtual deck is kept locally.
 * The constructor starts the server before the endpoints take its root, and fills the master data
 * before HomeDataManager is initialised. Tests edit a deck, report it with ChangeData, let the
 * save run and then fetch the user data again to see what the server holds.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Shared.Master;

namespace Qel.Client.Tests;

public sealed class DeckSavingTests : ServerWorld
{
    private readonly HomeDataManager _decks;

    public DeckSavingTests()
    {
        Wire.StartServer();
        Endpoints.Current = new(Wire.Root) { Pages = Wire.Root, Icons = Wire.Root };
        MasterdataManager.Fill(MasterTables.Load().Get);
        Enter();
        Data.InitSettingId();
        _decks = Place(new HomeDataManager());
        _decks.Init();
    }

    /// <summary>
    /// Endpoints.Current is static and would outlive the test, so it is cleared once the base has
    /// shut down.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        Endpoints.Current = null;
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void Changed_decks_reach_the_server_once()
    {
        var deck = _decks.GetDeckData(3);
        deck.Cards = [.. deck.Cards!.Reverse()];
        // The ids are copied now, so the comparison doesn't depend on deck objects that later
        // change.
        var cards = deck.Cards.Select(card => card.CardId).ToArray();
        Assert.True(_decks.ChangeData(3));
        // Deck 5 wasn't edited, so there is nothing to report.
        Assert.False(_decks.ChangeData(5));
        Run(_decks.SaveChangedDeck());
        Assert.False(_decks.IsDeckSaving);

        Run(Data.SendGetUserData());
        Assert.Equal(cards, Data.User!.Deckes![3].Cards!.Select(card => card.CardId));
        Assert.NotEqual(cards, Data.User.Deckes[0].Cards!.Select(card => card.CardId));
    }

    [Fact]
    public void A_changed_deck_reaches_the_server_also_when_nobody_leaves_the_page()
    {
        var deck = _decks.GetDeckData(2);
        deck.Cards = [.. deck.Cards!.Reverse()];
        var cards = deck.Cards.Select(card => card.CardId).ToArray();
        _decks.ChangeData(2);
        Step(60);
        Assert.DoesNotContain("/api/user/SetDeck", Wire.Log); // the player may still be at it

        StepUntil(() => Wire.Log.Contains("/api/user/SetDeck") && !_decks.IsDeckSaving);
        Run(Data.SendGetUserData());
        Assert.Equal(cards, Data.User!.Deckes![2].Cards!.Select(card => card.CardId));
    }

    /// <summary>It comes back after a restart.</summary>
    [Fact]
    public void The_virtual_deck_stays_on_this_device()
    {
        _decks.GetVirtualDeckData().Cards![0].CardId = (long)MstCardEnum.ZEUS;
        _decks.ChangeVirtualDeckData();
        Run(_decks.SaveChangedDeck());
        // The first manager has to go before another takes its place, as in a restart.
        _decks.DestroyNow();

        var again = Place(new HomeDataManager());
        again.Init();
        Assert.Equal((long)MstCardEnum.ZEUS, again.GetVirtualDeckData().Cards![0].CardId);
    }
}
