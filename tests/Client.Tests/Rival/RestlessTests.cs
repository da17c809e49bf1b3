/*
 * Presses buttons many times over, or at random, and checks on the server's log and the screen
 * that nothing is done twice and nothing gets stuck. MoveTo and Enter set the day and open the
 * page; PressOften clicks one place again and again, and Answer settles a question known by its
 * title. Wire.Log holds the paths asked for, which the tests count. SetCrystals changes the player
 * on the server and has the client fetch the data again.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Server;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;

namespace Qel.Client.Tests.Rival;

/// <summary>Players who press too often, or anything, at the rivals'.</summary>
public sealed class RestlessTests : RivalWorld
{
    private const string Pick = "/api/rival/ChoiceDeckCard";
    private const string Entry = "/api/rival/BattleEntry";
    private const string Reset = "/api/rival/ResetBattle";
    private const int Picks = 9;

    /// <summary>The deck of this day is picked card by card.</summary>
    private const int DraftDay = 3;

    [Fact]
    public void Ten_quick_presses_are_one_wish()
    {
        MoveTo(DraftDay, 12);
        Enter();
        OpenDraft();
        for (var pick = 1; pick <= Picks; pick++)
        {
            StepUntil(() => !IsAsking && Offer.Any());
            Step(20);
            Hand.Click(Offer.First());
            PressOften(OkButton);
            // The count must equal pick, so a second request for the same card would overshoot and
            // the wait would not be fulfilled.
            StepUntil(() => Wire.Log.Count(path => path == Pick) == pick && !IsAsking);
        }

        StepUntil(() => !Shown<RivalChoiceDeck>().Any() && !IsAsking);
        Assert.Equal(Picks, Wire.Log.Count(path => path == Pick));
        Step(30);
        PressOften(StartButton);
        StepUntil(() => HomeMatcihngManager.Instance.NowState != HomeMatcihngManager.State.None);
        // Sixty more frames give a doubled entry time to show up in the log before it is counted.
        Step(60);
        Assert.Single(Wire.Log, Entry);
    }

    /// <summary>Who has fought three times can buy three more battles, if he has what they cost.</summary>
    [Fact]
    public void More_battles_are_bought_once_and_not_on_credit()
    {
        MoveTo(2, 12);
        Enter();
        for (var round = 0; round < 2; round++)
        {
            // Three battles use up the day's allowance, so the start button asks about buying more
            // instead of starting one.
            for (var i = 0; i < 3; i++)
                Book(BattleType.Rival, isWon: true);
            Enter();
            SetCrystals(round == 0 ? 100 : 0);
            Hand.Click(StartButton);
            // The next question has its buttons in the same place.
            Answer(MstMessageEnum.RivalAgainDialogTitle, yes: true, times: round == 0 ? 10 : 1);
            // In the first round the ten presses run on into the confirming question and buy; in
            // the second a single press leaves that question open, to be refused by itself.
            if (round == 0)
            {
                StepUntil(() => Page.GetDayBattleCountRemain() == 3 && !Page.IsPerforming && !IsAsking);
                // Of the 100 crystals at least 50 must be gone, and the count may not drop below
                // zero.
                Assert.InRange(UserDataSingleton.Instance.userData.GetCrystal(), 0, 50);
                continue;
            }

            Answer(MstMessageEnum.RivalAgainConfirmTitle, yes: false);
            Answer(MstMessageEnum.RivalAgainDialogTitle, yes: false);
        }

        Assert.Single(Wire.Log, Reset);
    }

    /// <summary>Whatever the player presses while cards are picked, the season opens or a chest waits, home is whole afterwards.</summary>
    [Theory]
    [InlineData(1, DraftDay)]
    [InlineData(2, DraftDay)]
    [InlineData(3, 2)]
    [InlineData(4, 2)]
    public void Random_presses_leave_home_whole(int seed, int day)
    {
        var dice = new Random(seed);
        MoveTo(day, 12);
        if (day == DraftDay)
            Enter();
        else
            GoHome();
        // On the draft day all 100 presses are made; on the other day they stop as soon as the
        // page is open and its performance is over.
        for (var i = 0; i < 100 && (day == DraftDay || !IsThere || Page.IsPerforming); i++)
        {
            PressAnything(dice);
            Step(dice.Next(12));
        }

        // Whatever the presses left open is closed, and performances are tapped through, until
        // home rests on the league page. From that known place the page is asked for again.
        StepUntil(() =>
        {
            CloseAll();
            if (Engine.Time.FrameCount % 10 == 0)
                Tap();
            if (!Page.IsPerforming)
                Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League);
            return HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.League
                && Title is null
                && !IsAsking
                && Pages.IsEndFooterAnimation;
        });
        Step(40);
        Ask();
        StepUntil(() => IsThere && !Page.IsSettingUp);
        WatchAll();
        Step(40);
        Assert.Empty(Shown<RivalChoiceDeck>());
        Assert.NotEmpty(Shown<RivalBattleStartButton>());
        // A press is lost while something is on its way to the server.
        StepUntil(() =>
        {
            if (Engine.Time.FrameCount % 30 == 0 && Title is null)
                Hand.Click(HeaderManager.Instance.Option);
            return Title is not null;
        });
    }

    /// <summary>Those in the deck are smaller.</summary>
    private static IEnumerable<RivalChoiceDeckUnitItem> Offer =>
        Shown<RivalChoiceDeckUnitItem>().Where(item => item.CardId > 0 && item.Transform.LocalScale.X == 1);

    private static OvButton OkButton =>
        Components.Find<RivalChoiceDeck>()!.SceneObject.GetAllBelow<OvButton>().Single(button => button.Text == "OK");

    private void OpenDraft()
    {
        Hand.Click(StartButton);
        Answer(MstMessageEnum.RivalChoiceDeckDialogTitle, yes: true);
        StepUntil(() => Shown<RivalChoiceDeck>().Any());
    }

    private void SetCrystals(int count)
    {
        var server = Wire.Server;
        var (user, state) = server.Players.Load(UserDataSingleton.Instance.userData.UserId);
        // Taking all there is before giving makes the count exact, whatever the player had. The
        // change is made on the server, so the client must fetch the user data afterwards.
        Items.Take(user, MstItemEnum.FREECRYSTAL, Items.Count(user, MstItemEnum.FREECRYSTAL));
        Items.Give(user, MstItemEnum.FREECRYSTAL, count, default);
        server.Players.Save(user, state);
        Run(Data.SendGetUserData());
    }

    /// <summary>Presses one of the two buttons of a question.</summary>
    private static void Answer(MstMessageEnum question, bool yes, int times = 1)
    {
        // The pattern asks for exactly two buttons with the second enabled; index 0 refuses and 1
        // agrees. Waiting for the title alone could lead to a press before the button is enabled.
        StepUntil(() => Title == Message.Get(question) && Components.Find<OvDialog>() is { Buttons: [_, { Button.IsEnable: true }] });
        Step(20);
        PressOften(Components.Find<OvDialog>()!.Buttons[yes ? 1 : 0].Button, times);
        StepUntil(() => Title != Message.Get(question));
    }

    private static void PressOften(OvButton button, int times = 10)
    {
        // The place is worked out once, so later presses fall on the same spot even when the
        // button has gone or another lies there.
        var place = Hand.PlaceOf(button);
        for (var i = 0; i < times; i++)
            Hand.ClickAt(place);
    }

    /// <summary>Other pages are only looked at: their buttons lead too far away.</summary>
    private static void PressAnything(Random dice)
    {
        // Numbers 3 to 5 share the default, so half of the draws click somewhere on the page, at
        // heights from 90 to 609.
        switch (dice.Next(6))
        {
            case 0:
                FooterManager.Instance.OnTouchIcon(dice.Next((int)HomeMultiSceneManager.Scene.Team));
                break;
            case 1:
                Ask();
                break;
            case 2:
                Hand.Press(Key.Escape);
                Input.Feed(new InputEvent(InputKind.KeyUp) { Key = Key.Escape });
                break;
            default:
                if (IsThere)
                    Hand.ClickAt(new(dice.Next(1280), dice.Next(90, 610)));
                break;
        }
    }
}
