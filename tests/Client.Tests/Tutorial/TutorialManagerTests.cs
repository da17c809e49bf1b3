/*
 * Checks what TutorialManager answers about lessons, about pictures that explain a feature, and
 * about touches while the guide blocks. The manager is static and keeps its state from one test to
 * the next, so the constructor puts step, flags and parameters back before each of them. The tests
 * then set the table, the user or the step by hand and ask.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Client.Tests.Tutorial;

/// <summary>What the first steps allow, and how they lead the player's hand.</summary>
public sealed class TutorialManagerTests : World
{
    private readonly DataManager _data;

    public TutorialManagerTests()
    {
        _data = Place(new DataManager { User = new UserData() });
        TutorialManager.Step = TutorialStep.Complete;
        TutorialManager.ClearFlag();
        TutorialManager.ClearParam();
    }

    [Theory]
    [InlineData(10, 10, -1, true)]
    [InlineData(10, 9, 10, false)]
    [InlineData(10, 0, 1, false)]
    [InlineData(0, 0, -1, false)] // the table hasn't come
    public void Lessons_follow_one_another(int lessons, int cleared, long next, bool areAllDone)
    {
        // The table begins with a row that is no lesson.
        MstGymRecord[] rows = [.. Enumerable.Range(0, lessons + 1).Select(i => new MstGymRecord { Id = i, OrderId = i })];
        // With no lessons the table itself is missing, which must not pass for "all done", though
        // no lesson is open then either.
        MasterdataManager.Fill(type => type == typeof(MstGymRecord) && lessons > 0 ? rows : null);
        // The cleared lessons are listed backwards, so the result can't lean on their order. With
        // 9 of 10 cleared the next is 10; with all 10 there is none, hence -1.
        _data.User!.Gyms = [.. Enumerable.Range(1, cleared).Reverse().Select(i => new GymDataModel { GymId = i })];
        TutorialManager.UpdateClearedGymData();

        Assert.Equal((next, areAllDone), (TutorialManager.GetCurrentGymId(), TutorialManager.IsFinishedAllGym()));
    }

    [Fact]
    public void A_feature_explains_itself_once_and_only_after_the_first_steps()
    {
        Place(new AssetManager());
        Place(new PictureDialogManager());
        var answers = new List<bool>();
        TutorialManager.Step = TutorialStep.SetName;
        Ask();
        TutorialManager.Step = TutorialStep.Complete;
        Ask();
        // Before the end of the tutorial the answer is false at once. The second question is still
        // open, since its answer waits for the picture to be closed.
        Assert.Equal([false], answers);

        StepUntil(() => PictureDialogManager.Instance.IsOpen);
        Assert.False(TutorialManager.HasSeen(TutorialManager.Picture.Shop)); // who leaves now sees it again
        StepUntil(() =>
        {
            PictureDialogManager.Instance.OnPushOk();
            return answers.Count == 2;
        });
        Ask();
        TutorialManager.ResetFlag();
        Ask();
        // The true belongs to the picture that was shown. Afterwards it counts as seen, and
        // ResetFlag doesn't change that.
        Assert.Equal([false, true, false, false], answers);

        void Ask() => TutorialManager.ShowPicture(TutorialManager.Picture.Shop, func: answers.Add);
    }

    [Fact]
    public void Only_the_free_place_can_be_touched()
    {
        Place(new TutorialGuide());
        var touched = new List<string>();
        var (here, there) = (Button("here", -200), Button("there", 200));
        Place(new Canvas { With = [new OvCanvasScaler()], Children = [here, there] });
        Step(2);

        TutorialManager.EnableTouchBlock(here.Rect);
        ClickBoth();
        here.X = 300; // the opening goes with it
        there.X = -300;
        ClickBoth();
        TutorialManager.DisableTouchBlock();
        ClickBoth();
        Assert.Equal(["here", "here", "here", "there"], touched);

        void ClickBoth()
        {
            // Two frames let the opening reach the button's new place before the clicks.
            Step(2);
            Hand.Click(here);
            Hand.Click(there);
        }

        OvButton Button(string name, float x) => new(name, ButtonLook.Sky, () => touched.Add(name)) { X = x, Width = 160, Height = 70 };
    }
}
