/*
 * Sets up a beginner who has won some lessons, pretends that he has just ended the next one with a
 * given result, and loads home. Follow then reads the story and closes what comes up until home is
 * in its main state, while the test notes which lesson was offered. At the end the cleared lessons
 * on the client and the button for the next one are compared with the result.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Tests.Home;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.Tests.Tutorial;

/// <summary>A player comes home from a lesson, against a real server.</summary>
public sealed class LessonResultTests() : HomeWorld(options: static options => options with { NewPlayer = NewPlayer.CreateBeginner })
{
    [Theory]
    [InlineData(0, BtlLogicEnum.BATTLE_RESULT.Result_HomeWin, 1)]
    [InlineData(0, BtlLogicEnum.BATTLE_RESULT.Result_None, 0)] // broken off, so it is offered again
    [InlineData(0, BtlLogicEnum.BATTLE_RESULT.Result_Draw, 0)] // the time was over
    [InlineData(3, BtlLogicEnum.BATTLE_RESULT.Result_HomeWin, 4)] // brings a pack
    [InlineData(8, BtlLogicEnum.BATTLE_RESULT.Result_VisitorWin, 9)] // this one has only to be played
    [InlineData(9, BtlLogicEnum.BATTLE_RESULT.Result_HomeWin, 10)]
    public void Story_and_rewards_lead_to_the_next_lesson(int before, BtlLogicEnum.BATTLE_RESULT result, int after)
    {
        // The earlier lessons are won on the server itself, in order; only then is the user data
        // fetched, from which the cleared ones are taken.
        for (var lesson = 1; lesson <= before; lesson++)
            Run(Data.SendGymComplete(lesson, WinState.Win));
        Run(Data.SendGetUserData());
        TutorialManager.UpdateClearedGymData();
        (TutorialManager.IsGym, TutorialManager.BattleTutorialResult) = (true, result);
        SequenceManager.Instance.LoadHome();
        var offered = 0;
        StepUntil(() =>
        {
            // Looked at before Follow, which would close the window in the same frame. Zero
            // remains if no lesson is offered.
            if (Components.Find<TutDialogMissionInfo>() is not null)
                offered = TutorialManager.LastClearedGymOrder + 1;
            Follow();
            return HomeSequence.Exists && HomeSequence.IsStateMain();
        });

        // With 3 cleared and a win, 4 are cleared and lesson 5 is offered. After the tenth there
        // is none, so 0 stays and the button is hidden.
        Assert.Equal(after < 10 ? after + 1 : 0, offered);
        Assert.Equal((after, false, after == 10), (Data.User!.Gyms!.Length, TutorialManager.IsGym, TutorialManager.IsFinishedAllGym()));
        Assert.Equal(after < 10, LeagueManager.Instance.GymInfo.GymButton.IsShown);
    }

    /// <summary>Reads on, and declines what is offered.</summary>
    private void Follow()
    {
        // The picture dialog comes first, as it has its own way to go on; then other windows are
        // closed, and with none open a click on the middle of the screen reads the story on.
        if (PictureDialogManager.Exists && PictureDialogManager.Instance.IsOpen)
            PictureDialogManager.Instance.OnPushOk();
        else if (Title is not null)
            CloseAll();
        else
            Hand.ClickAt(new(Screen.Size.X / 2, Screen.Size.Y / 2));
    }
}
