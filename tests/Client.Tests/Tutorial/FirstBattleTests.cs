/*
 * Leads a beginner from home into the tutorial battle and checks its skip question and the guide
 * that shows where to carry a card. GoToBattle must come first, since Logic and the battle's
 * cameras and cards exist only there; TakeCard then leaves the card in the hand with the button
 * still down, for the test to drop or give back. Whether the battle goes on is read from
 * TotalCounter: it stands still behind the question and moves once a card is played.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Tests.Home;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Client.Tests.Tutorial;

/// <summary>A beginner comes from home into his first battle, which is a lesson.</summary>
public sealed class FirstBattleTests() : HomeWorld(options: static options => options with
{
    NewPlayer = NewPlayer.CreateBeginner,
    StartStep = TutorialStep.WorldViewEnd,
})
{
    private static BattleLogicManager Logic => BattleLogicManager.Instance;

    [Fact]
    public void It_stands_still_behind_the_question_whether_to_skip_it()
    {
        GoToBattle();
        Ask();
        var cycle = Logic.TotalCounter;
        Step(600);
        // After 600 frames the counter is unchanged and the guide is hidden as well, so nothing of
        // the lesson shows behind the question.
        Assert.Equal((cycle, null), (Logic.TotalCounter, Components.Find<BattleTutorialArrow>()));
        // Escape declines to skip, and the guide comes back.
        Hand.Press(Key.Escape);
        StepUntil(() => Components.Find<BattleTutorialArrow>() is not null);

        Ask();
        Components.Find<OvDialog>()!.OnClickButton(Gfx.Dialog.ButtonType.Ok);
        // Skipping leads home and sets the tutorial to the step after the battle.
        StepUntil(() => HomeSequence.Exists && TutorialManager.Step == TutorialStep.DramaStart);
    }

    /// <summary>Also a little beside it, on every side.</summary>
    [Theory]
    [InlineData(0, -1.1f)]
    [InlineData(1.1f, 0)]
    public void The_ring_shows_where_the_card_is_taken(float x, float y)
    {
        GoToBattle();
        TakeCard();
        var cycle = Logic.TotalCounter;
        // Away from the card first, so that the ring is shown for its target and not for where the
        // pointer happens to be.
        Hand.MoveTo(Screen.Size / 2);
        Step(2);
        var ring = Shown<Image>().Single(image => image.Sprite == Art.GuideRing);
        // Half the size times 1.1 is a point a tenth of the radius outside the edge: with a half
        // width of 50 it lies 55 from the centre. The drop must be accepted there, too.
        var place = OnScreen(ring.Rect.ToWorld(new(ring.Rect.Area.Center + ring.Rect.Area.Size / 2 * new Vector2(x, y), 0)));
        Hand.MoveTo(place);
        Hand.Release(place);
        StepUntil(() => Logic.TotalCounter > cycle);
    }

    [Fact]
    public void The_guide_shows_the_card_again_after_the_right_button_has_taken_it_back()
    {
        GoToBattle();
        var guide = TakeCard();
        var place = OnScreen(guide.Tip);
        Hand.MoveTo(place);
        // The guide must first accept the place, or the return to its first state would prove
        // nothing.
        StepUntil(guide.IsStateOK);
        Hand.PressAt(place, PointerButton.Right);
        Hand.Release(place, PointerButton.Right);
        StepUntil(guide.IsStateTouch);
    }

    private static BattleTutorialArrow TakeCard()
    {
        StepUntil(() => Components.Find<BattleTutorialArrow>()?.IsStateTouch() == true);
        // Presses the first card of the hand and doesn't release it: the caller decides where it
        // goes.
        Hand.PressAt(OnScreen(PlayerManager.Instance.GetCardPosition(GameManager.Instance.MyPlayerType, 0)));
        return Components.Find<BattleTutorialArrow>()!;
    }

    private static Vector2 OnScreen(Vector3 point)
    {
        var place = BattleUiManager.Instance.GetCamera().WorldToScreen(point);
        return new(place.X, place.Y);
    }

    private static void GoToBattle()
    {
        SequenceManager.Instance.LoadHome();
        StepUntil(() =>
        {
            Hand.ClickAt(Screen.Size / 2); // reads on
            return GameSequence.Exists && GameSequence.Instance.IsDuringaBattle && Logic.TotalCounter > 0;
        });
    }

    // Clicks the skip button in each frame until the question is open, as a single click may come
    // too early.
    private static void Ask()
    {
        StepUntil(() =>
        {
            Hand.Click(Shown<OvButton>().Single(button => button.Text == Message.Get(MstMessageEnum.TutorialSkipTitle)));
            return Title is not null;
        });
        Step(60); // it has come to rest
    }
}
