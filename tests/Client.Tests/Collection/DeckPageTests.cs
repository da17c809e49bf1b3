/*
 * Edits decks on the deck page with clicks, drags and keys and checks that the page, the home data
 * and the server agree afterwards. The world behind these tests provides the server, the open page
 * and its deck; Frames lists the cards below the deck, Own picks a fitting one of them and Tap
 * chooses it. Two taps exchange a card, and leaving the page saves the decks. To see what the
 * server really holds, tests set the user's decks to null and ask for them again. The last test
 * does all this at random and looks only for decks that are no longer whole.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using Scene = Qel.Client.App.HomeMultiSceneManager.Scene;

namespace Qel.Client.Tests;

/// <summary>Decks are edited like a player does it, and arrive at the server.</summary>
public sealed class DeckPageTests : DeckPageWorld
{
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    public void A_card_goes_into_the_deck_and_the_deck_to_the_server(bool ownFirst, bool byKeys)
    {
        // Neither a tower nor a draw card will do here: the exchange has to be accepted, and a
        // tower is refused in a card's place.
        var (place, own) = (Deck[3], Own(card => !card.IsTower() && !card.IsDraw()));
        // The ids are kept before the taps, because the frames stay where they are and only the
        // cards in them change.
        var (former, id) = (place.Id, own.Id);
        Tap(ownFirst ? own : place, byKeys);
        Tap(ownFirst ? place : own, byKeys);
        Assert.Equal(id, place.Id);
        // The card is now in the deck, so the list must no longer offer it, and the former card
        // must be there instead. Nothing may stay picked, or the next tap would exchange again.
        Assert.DoesNotContain(Frames, frame => frame.IsPicked || frame.Id == id);
        Assert.Contains(Frames, frame => frame.Id == former);

        // Leaving the page starts the saving, which goes on over several frames and must be over
        // before the server is asked.
        GoTo(Scene.League);
        StepUntil(() => !HomeDataManager.Instance.IsDeckSaving);
        // Without this the check could pass on the decks that the client already had.
        Data.User!.Deckes = null;
        Run(Data.SendGetUserData());
        Assert.Equal(id, Data.User.Deckes![0].Cards![3].CardId);
    }

    [Fact]
    public void A_card_can_be_pulled_to_its_place()
    {
        var (place, own) = (Deck[5], Own(card => !card.IsTower() && !card.IsDraw()));
        var id = own.Id;
        // Drag takes a distance and not a target, hence the difference between the two places.
        Hand.Drag(own, Hand.PlaceOf(place) - Hand.PlaceOf(own));
        Step(6);
        Assert.Equal(id, place.Id);
        Assert.DoesNotContain(Frames.Concat(Deck), frame => frame.IsPicked);

        // The list has changed with the exchange, so another card is looked up for the second
        // pull.
        var other = Own(card => !card.IsTower());
        Hand.Drag(other, new(0, 60)); // to nowhere
        Step(6);
        Assert.Equal(id, place.Id);
        Assert.DoesNotContain(Frames.Concat(Deck), frame => frame.IsPicked);
    }

    /// <summary>Nobody is in a hurry.</summary>
    [Fact]
    public void A_card_follows_the_hand()
    {
        // The frame's place is taken before the press, because each later position is measured
        // from it. The icon below the frame is what follows the hand.
        var own = Own(card => !card.IsTower() && !card.IsDraw());
        var (place, icon) = (Hand.PlaceOf(own), own.SceneObject.GetBelow<CardUI>()!);
        Hand.Press(own);
        // Each offset counts from the start and not from the last position, so the hand ends at
        // 320, 200. The frames between the moves make this slower than Hand.Drag.
        foreach (var way in new Vector2[] { new(40, 60), new(300, 180), new(320, 200) })
        {
            Step(20);
            Hand.MoveTo(place + way);
        }

        Step(20);
        Assert.True(own.IsPicked);
        Assert.Equal(place + new Vector2(320, 200), Hand.PlaceOf(icon), (a, b) => Vector2.Distance(a, b) < 2);
        // Lets go at the end, so that no pointer stays pressed.
        Hand.Release(place + new Vector2(320, 200));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_back_key_lets_go_of_a_card_before_it_leaves(bool own)
    {
        Tap(own ? Own(card => !card.IsTower()) : Deck[2]);
        Hand.Press(Key.Escape);
        // Two seconds' worth of frames at sixty a second would show it if the first Escape also
        // left the page.
        Step(120);
        Assert.Empty(Editor.UnitBufferTable);
        Assert.DoesNotContain(Frames.Concat(Deck), frame => frame.IsPicked);
        Assert.Equal((int)Scene.Deck, HomeMultiSceneManager.GetNowPage());

        // With no card chosen, the same key now leads away from the page.
        Hand.Press(Key.Escape);
        StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)Scene.League);
    }

    /// <summary>
    /// A chosen card holds a ban on the back key. A page destroyed in between has to give it up, or
    /// the key would be dead on every other page.
    /// </summary>
    [Fact]
    public void A_page_that_goes_with_a_card_chosen_gives_the_back_key_back()
    {
        Tap(Deck[2]);
        Assert.True(BackKey.Bans.IsExistsReference);
        DeckSequence.Instance.SceneObject.Destroy();
        Step();
        Assert.False(BackKey.Bans.IsExistsReference);
    }

    [Fact]
    public void What_doesnt_fit_is_refused_and_let_go()
    {
        // ToArray takes the ids now; a query left open would read the changed deck later and
        // compare it with itself.
        var before = Editor.NowDeck.Cards!.Select(card => card.CardId).ToArray();
        Tap(Deck[0]);
        Tap(Own(card => card.IsTower()));
        // The refusal is told in a message that doesn't block, so no dialog has to be closed here.
        Assert.Contains(Components.All<Modeless>().Cast<Modeless>(), message => message.SceneObject.IsActive);
        Assert.DoesNotContain(Frames.Concat(Deck), frame => frame.IsPicked);
        Assert.Equal(before, Editor.NowDeck.Cards!.Select(card => card.CardId));
    }

    /// <summary>Otherwise the next tap would exchange cards that nobody has chosen.</summary>
    [Fact]
    public void A_scroll_lets_go_what_was_chosen()
    {
        var deck = Editor.NowDeck.Cards!.Select(card => card.CardId).ToArray();
        Tap(Deck[2]);
        Assert.True(Deck[2].IsPicked);
        // A pull sideways moves the list instead of picking a card up, and that ends the choice
        // made in the deck.
        Hand.Drag(Frames[2], new(-90, 0));
        Step(3);
        Assert.False(Deck[2].IsPicked);
        // As nothing is chosen any more, this tap is a first one and must leave the deck as it
        // was.
        Tap(Own(card => !card.IsTower()));
        Assert.Equal(deck, Editor.NowDeck.Cards!.Select(card => card.CardId));
    }

    [Fact]
    public void A_recommended_deck_takes_the_place_of_another_one()
    {
        // A draw card is chosen as the main card of the recommendation; its id is kept, since the
        // frame may show another card later.
        var main = Own(card => card.IsDraw());
        var id = main.Id;
        Tap(main);
        Hand.Click(Components.Find<RecommendDeckButtonController>()!.SceneObject.GetBelow<OvButton>()!);
        Step(30);
        var window = Components.Find<DeckAutoRecommendDialog>()!.Parent!;
        Hand.Click(window.Buttons[1].Button);
        Step(30);
        // The third button stands for the third deck. Pages count from 0, so NowDeckPage is 2
        // afterwards, and the main card lies at the first place of that deck.
        Hand.Click(Components.Find<ChangeNumDialog>()!.SceneObject.GetAllBelow<OvButton>()[2]);
        Step(30);
        Assert.Null(Components.Find<OvDialog>());
        Assert.Equal((2, id), (Editor.NowDeckPage, Editor.NowDeck.Cards![0].CardId));

        Hand.Click(Components.Find<DeckButtonManager>()!.SceneObject.GetBelow<OvButton>()!);
        Step(30);
        StepUntil(() => !IsAsking); // the deck is being saved
        Hand.Press(Key.Escape);
        Step(30);
        Assert.Null(Components.Find<OvDialog>());
    }

    [Fact]
    public void What_is_left_is_sent_before_the_program_closes()
    {
        Tap(Deck[3]);
        Tap(Own(card => !card.IsTower() && !card.IsDraw()));
        var id = Deck[3].Id;
        // Nothing waits for IsDeckSaving here, unlike after leaving the page, so SaveAtExit itself
        // has to bring the change to the server.
        HomeDataManager.SaveAtExit();
        Data.User!.Deckes = null;
        Run(Data.SendGetUserData());
        Assert.Equal(id, Data.User.Deckes![0].Cards![3].CardId);
    }

    /// <summary>The player sees what the server has, and why.</summary>
    [Fact]
    public void A_refused_deck_comes_back()
    {
        var before = Deck[3].Id;
        // Only the saving of a deck is refused; null leaves all other requests to the server.
        Wire.Answer = request => request is ProtocolCmdAppSetDeckRequest
            ? new ProtocolCmdAppSetDeckResponse { ResCode = (int)AppResCode.UserSetCard }
            : null;
        Tap(Deck[3]);
        Tap(Own(card => !card.IsTower() && !card.IsDraw()));
        // The page shows the change at once, before the server has been asked, so there is
        // something to take back.
        Assert.NotEqual(before, Deck[3].Id);
        HomeDataManager.Instance.StartSaveChangedDeckRoutine();
        StepUntil(() => Title == Message.Get(MstMessageEnum.Error));
        Step(20);
        // The error has to be confirmed before the saving ends, and only then is the former card
        // expected in its place.
        Components.Find<OvDialog>()!.Buttons[0].Button.Click();
        StepUntil(() => !HomeDataManager.Instance.IsDeckSaving);
        Assert.Equal(before, Deck[3].Id);
    }

    /// <summary>Whatever a child does to the page, no card is ever lost or doubled.</summary>
    [Fact]
    public void Random_taps_drags_turns_and_keys_leave_whole_decks()
    {
        // The fixed seed repeats the same 1200 turns in every run, so a failure can be followed
        // again.
        var (dice, start) = (new Random(5), IdsOf(Editor.NowDeck));
        for (var turn = 0; turn < 1200; turn++)
        {
            Act(dice);
            // Filters that were set at random soon leave no card that fits.
            if (turn % 100 == 0)
            {
                Editor.Filter.ResetFilter();
                Editor.Filter.Filter();
            }

            // A swipe beside the cards leads to the next page.
            if (HomeMultiSceneManager.GetNowPage() != (int)Scene.Deck)
                GoTo(Scene.Deck);
            // A deck has eight cards, so a doubled or lost one leaves fewer than eight different
            // ids. Looking after each turn shows which action did it.
            Assert.All(HomeDataManager.Instance.GetDeckData(), deck => Assert.Equal(
                8, deck.Cards!.Select(card => card.CardId).Distinct().Count()));
        }

        // A dialog left open by the last turns could stand in the way of leaving the page.
        DialogManager.ForceCloseAll();
        Step(30);
        GoTo(Scene.League);
        StepUntil(() => !HomeDataManager.Instance.IsDeckSaving);
        var kept = HomeDataManager.Instance.GetDeckData().Select(IdsOf).ToArray();
        // At least one deck must differ from the one shown at the start, or the comparison with
        // the server would say little about edits.
        Assert.Contains(kept, deck => deck != start);
        Data.User!.Deckes = null;
        Run(Data.SendGetUserData());
        Assert.Equal(kept, Data.User.Deckes!.Select(IdsOf));
    }

    /// <summary>
    /// The order of the cards counts, and the tower stands at the end, so two equal texts mean the
    /// same deck place by place.
    /// </summary>
    private static string IdsOf(DeckData deck) => string.Join(' ', deck.Cards!.Select(card => card.CardId).Append(deck.Tower!.TowerId));

    /// <summary>Somewhere on the deck, its tabs and the cards; the way into battles is left out.</summary>
    private static void Act(Random dice)
    {
        var place = new Vector2(dice.Next(30, 1250), dice.Next(100, 580));
        // Of twelve throws, one turns the wheel, one presses a key, one clicks a tab, two drag,
        // two click a card and the other five tap anywhere.
        switch (dice.Next(12))
        {
            case 0:
                Input.Feed(new InputEvent(InputKind.Wheel) { Position = place, Amount = dice.Next(-3, 4) });
                break;
            // An open dialog turns this throw into Escape, so the run always finds its way out of
            // one.
            case 1 when Components.Find<OvDialog>() is not null:
                Hand.Press(Key.Escape);
                break;
            case 1:
                Hand.Press(new[] { Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down }[dice.Next(5)]);
                break;
            case 2:
                Hand.Click(Components.All<PageIconManager>().Cast<PageIconManager>().ElementAt(dice.Next(5)));
                break;
            case 3 or 4:
                // The drag starts with a short move downwards and then jumps far away. It ends in
                // the lower part of the page, at a height from 420 to 579, and not where it last
                // moved to.
                Press(place);
                Hand.MoveTo(place + new Vector2(dice.Next(-60, 60), 40));
                Hand.MoveTo(new(dice.Next(30, 1250), dice.Next(100, 580)));
                Hand.Release(new(dice.Next(30, 1250), dice.Next(420, 580)));
                break;
            case 5 or 6:
                Hand.Click(Frames.Concat(Deck).ElementAt(dice.Next(Frames.Count + Deck.Count)));
                break;
            default:
                Press(place);
                Hand.Release(place);
                break;
        }

        // One to four frames pass, so actions also fall into movements that are still running.
        Step(dice.Next(1, 5));

        static void Press(Vector2 place)
        {
            // The event goes to a bare position, whatever lies there, and the frame after it lets
            // the press be handled before a move or release follows.
            Input.Feed(new InputEvent(InputKind.PointerDown) { Position = place });
            Step();
        }
    }

    /// <summary>
    /// Built anew at each call from the active items alone, so an index may mean another card after
    /// a filter, a scroll or an exchange.
    /// </summary>
    private static List<OwnUnitFrame> Frames =>
        [.. Editor.UnitViewController.UnitGrid.GetItemList()
            .Select(item => item.SceneObject)
            .Where(item => item.IsActive)
            .Select(item => item.Get<OwnUnitFrame>()!)];

    /// <summary>
    /// Only cards that could enter a deck are considered, which leaves out those already in it.
    /// First throws if none fits, so a test never goes on with a wrong card.
    /// </summary>
    private static OwnUnitFrame Own(Func<MstCardRecord, bool> isRight) => Frames.First(frame =>
        frame.GetLockState() == CardCalcurator.LockState.UnLock && isRight(Master.MasterdataManager.Get<MstCardRecord>(frame.Id)!));

    private static void Tap(OwnUnitFrame frame, bool byKeys = false)
    {
        if (byKeys)
        {
            // Keys need something selected to start from, so a tab is clicked if nothing is.
            if (!Selection.Current.IsAlive())
                Hand.Click(Components.All<PageIconManager>().Cast<PageIconManager>().First());
            // Tab may move the selection, so it comes before the frame is selected for Enter.
            Hand.Press(Key.Tab);
            Selection.Select(frame.SceneObject);
            Hand.Press(Key.Enter);
        }
        else
        {
            Hand.Click(frame);
        }

        // Six frames let an exchange or a refusal take effect before the test looks.
        Step(6);
    }
}
