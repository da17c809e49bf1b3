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
public sealed class FirstBattleTests() : HomeWorld(options: static options => options with { NewPlayer = NewPlayer.CreateBeginner, StartStep = TutorialStep.WorldViewEnd })
{
    private static BattleLogicManager Logic => BattleLogicManager.Instance;

    [Fact]
    public void It_stands_still_behind_the_question_whether_to_skip_it()
    {
        SequenceManager.Instance.LoadHome();
        StepUntil(() =>
        {
            Hand.ClickAt(Screen.Size / 2); // reads on
            return GameSequence.Exists && GameSequence.Instance.IsDuringaBattle && Logic.TotalCounter > 0;
        });

        Ask();
        var cycle = Logic.TotalCounter;
        Step(600);
        Assert.Equal((cycle, null), (Logic.TotalCounter, Components.Find<BattleTutorialArrow>()));
        Hand.Press(Key.Escape);
        StepUntil(() => Components.Find<BattleTutorialArrow>() is not null);

        Ask();
        Components.Find<OvDialog>()!.OnClickButton(Gfx.Dialog.ButtonType.Ok);
        StepUntil(() => HomeSequence.Exists && TutorialManager.Step == TutorialStep.DramaStart);
    }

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
