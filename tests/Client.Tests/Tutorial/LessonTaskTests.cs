/*
 * Plays the first lesson as a player would: opens it from home, carries cards where the guide
 * points and clicks through the story until the guide has nothing more to show. Then it checks
 * that the battle waits, however long, for a card of the player's own choice and goes on when one
 * is played. DoWhatIsShown is called once a frame and does what the screen asks for at that
 * moment; IsOwnTurn tells when the guided part is over.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Tutorial;

/// <summary>The first lesson, played with the mouse from home.</summary>
public sealed class LessonTaskTests()
    : HomeWorld(options: static options => options with { NewPlayer = NewPlayer.CreateBeginner })
{
    private static BattleLogicManager Logic => BattleLogicManager.Instance;

    /// <summary>Nothing is shown any more, and all cards can be taken.</summary>
    private static bool IsOwnTurn => Logic.Pause && Components.Find<BattleTutorialArrow>() is null
        && Components.Find<PlayerDeck>()!.GetHandCardList().All(card => card.EnableDrag);

    /// <summary>The next test isn't in a lesson any more.</summary>
    public override void Dispose()
    {
        // Cleared before the base takes the world down, as the state of the lesson is static.
        TutorialManager.ClearParam();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void The_last_task_waits_for_a_card_of_the_players_choice()
    {
        GoHome();
        LeagueManager.Instance.GymInfo.ShowGymDialog();
        StepUntil(() => Components.Find<TutDialogMissionInfo>() is not null);
        Step(60); // it has come to rest
        Components.Find<OvDialog>()!.OnClickButton(Gfx.Dialog.ButtonType.Ok);
        StepUntil(() => GameSequence.Exists && GameSequence.Instance.IsDuringaBattle);
        StepUntil(() =>
        {
            DoWhatIsShown();
            return IsOwnTurn;
        });

        var cycle = Logic.TotalCounter;
        // Nobody plays in these 3000 frames, so neither the counter nor the end of the battle may
        // come any nearer.
        Step(3000);
        Assert.Equal((cycle, false), (Logic.TotalCounter, Logic.IsEnd));
        // The third card, which no guide has pointed to, shows that the choice is free.
        var card = PlayerManager.Instance.GetCardPosition(GameManager.Instance.MyPlayerType, 2);
        Carry(OnScreen(card), Screen.Size * new Vector2(0.5f, 0.6f));
        // More than 20 cycles on: the battle really runs again and hasn't just taken a single
        // step.
        StepUntil(() => Logic.TotalCounter > cycle + 20);
    }

    private static void DoWhatIsShown()
    {
        // The guide goes before the story: if it waits for a touch, its card is carried from where
        // it stands to its tip.
        if (Components.Find<BattleTutorialArrow>() is { } guide && guide.IsStateTouch())
            Carry(OnScreen(guide.Transform.Position), OnScreen(guide.Tip));
        else if (DramaManager.Instance.Controller is { IsPlaying: true })
            Hand.ClickAt(Screen.Size / 2);
    }

    private static void Carry(Vector2 from, Vector2 to)
    {
        Hand.PressAt(from);
        // The stop halfway gives the game two frames in which the pointer moves with the button
        // down, so that it sees a drag and not a jump.
        Hand.MoveTo((from + to) / 2);
        Step(2);
        Hand.MoveTo(to);
        Hand.Release(to);
    }

    // Leads from a place in the battle's world to the pointer's pixels; the depth is dropped.
    private static Vector2 OnScreen(Vector3 point)
    {
        var place = BattleUiManager.Instance.GetCamera().WorldToScreen(point);
        return new(place.X, place.Y);
    }
}
