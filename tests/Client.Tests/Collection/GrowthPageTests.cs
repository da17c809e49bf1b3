using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Scene = Qel.Client.App.HomeMultiSceneManager.Scene;

namespace Qel.Client.Tests;

/// <summary>Cards grow on the deck page.</summary>
public sealed class GrowthPageTests : HomeWorld
{
    public GrowthPageTests() : base(ownsFirstLeague: true)
    {
        GoHome();
        StepUntil(() =>
        {
            Pages.ChangePageImmediate((int)Scene.Deck);
            return HomeMultiSceneManager.GetNowPage() == (int)Scene.Deck;
        });
        Step(120);
    }

    private static DeckEditManager Editor => DeckSequence.Instance.PlayerDeckEditManager;

    private static IReadOnlyList<OwnUnitFrame> Deck => Editor.DeckListViewer.DeckViewer.DeckUnitFrames;

    /// <summary>Five cards bring enough experience for a level of the player's own.</summary>
    [Fact]
    public void Raising_cards_raises_the_player()
    {
        foreach (var card in Deck.Take(4))
            Run(Data.SendRequestCardLevelUp(card.Id, null));
        var raised = Deck[4];
        Hand.Click(raised);
        Step(6);
        Hand.Click(raised.InfoButton);
        StepUntil(() => Components.Find<UnitInfoDialog>()?.CurrentState == UnitInfoDialog.State.Wait);
        Step(30);
        Hand.Click(Components.Find<UnitInfoDialog>()!.ButtonLevelUp);

        var seen = new List<Type>();
        StepUntil(
            () =>
            {
                if (Components.Find<LevelUpViewBase>() is not { } view)
                    return seen.Count == 2 && Components.Find<UnitInfoDialog>() is { CurrentState: UnitInfoDialog.State.Wait, IsBlockClose: false };

                if (!seen.Contains(view.GetType()))
                    seen.Add(view.GetType());
                Hand.Press(Key.Enter);
                return false;
            },
            60);
        Assert.Equal([typeof(LevelUpUnitView), typeof(LevelUpPlayerView)], seen);
        Assert.Contains(raised.SceneObject.GetAllBelow<Label>(), label => label.Text == "2");
        Run(Data.SendGetUserData());
        Assert.Equal((2, 2), ((int)Data.User!.DisplayData!.Level, Data.User.Cards!.First(card => card.CardId == raised.Id).Level));
    }

    [Fact]
    public void Cards_show_their_mastery_on_demand()
    {
        var buttons = Components.Find<DeckListButtonManager>()!;
        Assert.Empty(Components.All<MasteryUI>());
        buttons.PushViewModeButton();
        Step(5);
        Assert.All(Deck, frame => Assert.NotNull(frame.SceneObject.GetBelow<MasteryUI>()));
        Assert.NotNull(Components.Find<MasteryDailyNumUI>());
        buttons.PushViewModeButton();
        Step(5);
        Assert.Empty(Components.All<MasteryUI>());
    }
}
