using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;
using Qel.Shared.User;
using Scene = Qel.Client.App.HomeMultiSceneManager.Scene;

namespace Qel.Client.Tests;

/// <summary>Decks are edited like a player does it, and arrive at the server.</summary>
public sealed class DeckPageTests : HomeWorld
{
    public DeckPageTests() : base(ownsFirstLeague: true)
    {
        GoHome();
        GoTo(Scene.Deck);
    }

    private static DeckEditManager Editor => DeckSequence.Instance.PlayerDeckEditManager;

    private static IReadOnlyList<OwnUnitFrame> Deck => Editor.DeckListViewer.DeckViewer.DeckUnitFrames;

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    public void A_card_goes_into_the_deck_and_the_deck_to_the_server(bool ownFirst, bool byKeys)
    {
        var (place, own) = (Deck[3], Own(card => !card.IsTower() && !card.IsDraw()));
        var (former, id) = (place.Id, own.Id);
        Tap(ownFirst ? own : place, byKeys);
        Tap(ownFirst ? place : own, byKeys);
        Assert.Equal(id, place.Id);
        Assert.DoesNotContain(Frames, frame => frame.IsPicked || frame.Id == id);
        Assert.Contains(Frames, frame => frame.Id == former);

        GoTo(Scene.League);
        StepUntil(() => !HomeDataManager.Instance.IsDeckSaving);
        Data.User!.Deckes = null;
        Run(Data.SendGetUserData());
        Assert.Equal(id, Data.User.Deckes![0].Cards![3].CardId);
    }

    [Fact]
    public void What_doesnt_fit_is_refused_and_let_go()
    {
        var before = Editor.NowDeck.Cards!.Select(card => card.CardId).ToArray();
        Tap(Deck[0]);
        Tap(Own(card => card.IsTower()));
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
        Hand.Drag(Frames[2], new(-90, 0));
        Step(3);
        Assert.False(Deck[2].IsPicked);
        Tap(Own(card => !card.IsTower()));
        Assert.Equal(deck, Editor.NowDeck.Cards!.Select(card => card.CardId));
    }

    [Fact]
    public void A_recommended_deck_takes_the_place_of_another_one()
    {
        var main = Own(card => card.IsDraw());
        var id = main.Id;
        Tap(main);
        Hand.Click(Components.Find<RecommendDeckButtonController>()!.SceneObject.GetBelow<OvButton>()!);
        Step(30);
        var window = Components.Find<DeckAutoRecommendDialog>()!.Parent!;
        Hand.Click(window.Buttons[1].Button);
        Step(30);
        Hand.Click(Components.Find<ChangeNumDialog>()!.SceneObject.GetAllBelow<OvButton>()[2]);
        Step(30);
        Assert.Null(Components.Find<OvDialog>());
        Assert.Equal((2, id), (Editor.NowDeckPage, Editor.NowDeck.Cards![0].CardId));

        Hand.Click(Components.Find<DeckButtonManager>()!.SceneObject.GetBelow<OvButton>()!);
        Step(30);
        Hand.Press(Key.Escape);
        Step(30);
        Assert.Null(Components.Find<OvDialog>());
    }

    private static List<OwnUnitFrame> Frames =>
        [.. Editor.UnitViewController.UnitGrid.GetItemList().Select(item => item.SceneObject).Where(item => item.IsActive).Select(item => item.Get<OwnUnitFrame>()!)];

    private static OwnUnitFrame Own(Func<MstCardRecord, bool> isRight) => Frames.First(frame =>
        frame.GetLockState() == CardCalcurator.LockState.UnLock && isRight(Master.MasterdataManager.Get<MstCardRecord>(frame.Id)!));

    private static void Tap(OwnUnitFrame frame, bool byKeys = false)
    {
        if (byKeys)
        {
            if (Selection.Current is null)
                Hand.Click(Components.All<PageIconManager>().Cast<PageIconManager>().First());
            Hand.Press(Key.Tab);
            Selection.Select(frame.SceneObject);
            Hand.Press(Key.Enter);
        }
        else
        {
            Hand.Click(frame);
        }

        Step(6);
    }

    private static void GoTo(Scene page)
    {
        StepUntil(() =>
        {
            Pages.ChangePageImmediate((int)page);
            return HomeMultiSceneManager.GetNowPage() == (int)page;
        });
        Step(120);
    }
}
