/*
 * Plays the raising of cards on the open deck page, together with the footer's count and the
 * mastery display. Clicks and key presses drive the dialogs, and the steps between them let the
 * page catch up. Results are read both from the components on the page and from user data fetched
 * again.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests;

/// <summary>Cards grow on the deck page.</summary>
public sealed class GrowthPageTests : DeckPageWorld
{
    private static int CountInFooter()
    {
        FooterManager.GetBatch(FooterManager.MenuType.Deck, out _, out var count);
        return count;
    }

    /// <summary>Five cards bring enough experience for a level of the player's own.</summary>
    [Fact]
    public void Raising_cards_raises_the_player()
    {
        // These four are raised by request alone, so that the fifth, raised by hand below, is the
        // one that lifts the player.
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
        // Enter is pressed on each step that shows a view, to move it on. The wait ends only when
        // two kinds of view have been seen and the card's dialog can be closed again.
        StepUntil(() =>
        {
            if (Components.Find<LevelUpViewBase>() is not { } view)
            {
                return seen.Count == 2
                    && Components.Find<UnitInfoDialog>() is { CurrentState: UnitInfoDialog.State.Wait, IsBlockClose: false };
            }

            if (!seen.Contains(view.GetType()))
                seen.Add(view.GetType());
            Hand.Press(Key.Enter);
            return false;
        });
        Assert.Equal([typeof(LevelUpUnitView), typeof(LevelUpPlayerView)], seen);
        Assert.Contains(raised.SceneObject.GetAllBelow<Label>(), label => label.Text == "2");
        Run(Data.SendGetUserData());
        Assert.Equal((2, 2), ((int)Data.User!.DisplayData!.Level, Data.User.Cards!.First(card => card.CardId == raised.Id).Level));
    }

    [Fact]
    public void Footer_tells_as_long_as_something_can_be_raised()
    {
        Run(Data.SendGetUserData());
        Assert.True(CountInFooter() > 0);
        // Without copies and items nothing can be raised. The edit is made in the local record, so
        // the footer has to be told to count again.
        foreach (var copies in Data.User!.CardCnts!)
            copies.CrntCnt = 0;
        Data.User.Items = [];
        FooterManager.Instance.UpdateDeckBatch();
        Assert.Equal(0, CountInFooter());
    }

    [Fact]
    public void Cards_show_their_mastery_on_demand()
    {
        var buttons = Components.Find<DeckListButtonManager>()!;
        Assert.Empty(Components.All<MasteryUI>());
        // The same button turns the display on and then off again.
        buttons.PushViewModeButton();
        Step(5);
        Assert.All(Deck, frame => Assert.NotNull(frame.SceneObject.GetBelow<MasteryUI>()));
        Assert.NotNull(Components.Find<MasteryDailyNumUI>());
        buttons.PushViewModeButton();
        Step(5);
        Assert.Empty(Components.All<MasteryUI>());
    }
}
