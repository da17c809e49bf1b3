/*
 * Plays through the craft machine against a test server: choosing cards, feeding them, opening the
 * pot, and what happens when the day changes or the server refuses. The tests enter through
 * EnterWorkshop, then use Feed, which calls Choose, presses the button and answers the question
 * with Confirm. Time moves through PassDay, and refusals or delays come through Wire.Answer, where
 * null leaves the request to the server. The client's singletons carry the state between steps, so
 * each step waits until the screen has caught up.
 */
using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Client.Tests;

/// <summary>Tovrin's workshop, on a real server that may refuse.</summary>
public sealed class CraftMachineTests() : HomeWorld(
    options: options => options with { StartsInTeam = true, FillsPot = true, NewPlayer = CreateCollector })
{
    private static TeamSceneParameters Team => TeamSceneParameters.Instance;

    private static TeamCraftManager Machine => Shown<TeamCraftManager>().Single();

    // Asks with Any, since Machine would throw as long as no workshop is shown.
    private static bool IsInWorkshop => Shown<TeamCraftManager>().Any();

    [Fact]
    public void Cards_become_craft_cards_and_the_pot_opens()
    {
        EnterWorkshop();
        var before = UserDataSingleton.Instance.userData.GetCraftCard(1);
        Feed(ordinary: 2, lucky: 1);
        StepUntil(() => Components.Find<ComItemGet>() is not null);
        // Two ordinary cards and a lucky one bring 7 together. The same sum has to appear on the
        // screen as "+7" below.
        Assert.Equal(7, UserDataSingleton.Instance.userData.GetCraftCard(1) - before);
        // There may be several gifts to look at, so each round moves on until the window is gone.
        StepUntil(() =>
        {
            Components.Find<ComItemGet>()?.Next();
            return Components.Find<ComItemGet>() is null;
        });
        StepUntil(() => Shown<Label>().Any(label => label.Text == "+7"));
        StepUntil(() => IsFree(Button("Open!")));
        Assert.False(Button(MstMessageEnum.SelectCard).IsEnable);

        Button("Open!").Click();
        // Finish is set anew in each round, which cuts the show short. The pot counts as opened
        // only when it has brought more than the 7 from before and its button has gone.
        StepUntil(() =>
        {
            CardPackOpenManager.Instance.Finish = true;
            return UserDataSingleton.Instance.userData.GetCraftCard(1) > before + 7
                && !Shown<OvButton>().Any(button => button.Text == "Open!");
        });
        Hand.Press(Key.Escape); // leaves the machine, and not yet the page
        StepUntil(() => !IsInWorkshop);
        Assert.Equal((int)HomeMultiSceneManager.Scene.Team, HomeMultiSceneManager.GetNowPage());
    }

    /// <summary>Other cards are lucky then, so his own would bring something else than he was told.</summary>
    [Fact]
    public void Who_chooses_cards_for_too_long_chooses_anew()
    {
        EnterWorkshop();
        // The day passes while the question is open, so he says yes to a choice that was made for
        // yesterday.
        Feed(ordinary: 2, beforeAnswer: PassDay);
        StepUntil(() => Team.IsOfThisPeriod && IsFree(Button(MstMessageEnum.SelectCard)));
        // The old choice must be dropped by the client itself; the log shows that the server was
        // never asked to craft.
        Assert.DoesNotContain("/api/Team/CreateCraftCard", Wire.Log);

        Feed(ordinary: 1);
        StepUntil(() => Components.Find<ComItemGet>() is not null);
    }

    [Fact]
    public void Who_opens_a_pot_meanwhile_chooses_anew_too()
    {
        EnterWorkshop();
        Choose(ordinary: 2);
        Button("Open!").Click();
        StepUntil(() => Components.Find<CardPackSequence>() is not null);
        PassDay();
        // The show has to end before the machine can be free, and the data of the new day must
        // have come too.
        StepUntil(() =>
        {
            CardPackOpenManager.Instance.Finish = true;
            return Team.IsOfThisPeriod && IsFree(Button(MstMessageEnum.SelectCard));
        });
        Step();
        // The two cards chosen before the pot was opened must be forgotten by now. If they were
        // still there, this press would bring up the question and Title wouldn't be null.
        Button("Craft!").Click();
        Step(20);
        Assert.Null(Title); // there is nothing to ask for
    }

    [Fact]
    public void Who_stays_in_the_tent_sees_when_the_machine_takes_cards_again()
    {
        GameSetting.Lang = LanguageType.English;
        TutorialManager.KnowAll();
        // Feeds the machine by a direct request, so that it is resting already when the tent is
        // first seen.
        Run(Data.SendTeamCreateCraftCardRequest([(int)MstCardEnum.MOUSETEAM]));
        GoHome();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Team);
        StepUntil(() => Shown<RestTime>().Any(note => note.Text!.StartsWith(Words.Of("つぎは あと"), StringComparison.Ordinal)));
        // Counted while the machine rests, so that badges which are there for other reasons don't
        // matter.
        var badges = Shown<TeamTopBadge>().Count();
        PassDay();
        StepUntil(() => Shown<RestTime>().Any(note => note.Text == Words.Of("カードを あげよう！")));
        StepUntil(() => Shown<TeamTopBadge>().Count() > badges);
    }

    [Fact]
    public void News_for_the_tent_may_come_when_the_player_is_elsewhere()
    {
        TutorialManager.KnowAll();
        GoHome();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Team);
        // The first news must have come before the answers are held back, so that the request
        // caught below is the one for the new day.
        StepUntil(() => Shown<RestTime>().Any(note => note.Text == Words.Of("カードを あげよう！")));
        using var isAsked = new ManualResetEventSlim();
        using var isElsewhere = new ManualResetEventSlim();
        Wire.Answer = request =>
        {
            if (request is ProtocolCmdAppGetTeamDataRequest)
            {
                isAsked.Set();
                // Holds the answer back until the player has left. The test goes on stepping
                // meanwhile, so this must not run on its thread.
                isElsewhere.Wait();
            }

            return null;
        };
        PassDay();
        StepUntil(() => isAsked.IsSet);
        // The change of page is asked for again in each round until nothing of the tent is left;
        // only then may the answer come.
        StepUntil(() =>
        {
            Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Deck);
            return !Shown<TeamPlace>().Any();
        });
        isElsewhere.Set();
        // The late answer has to release the screen although its page is gone.
        StepUntil(() => !Connecting.Instance.IsTouchBlocking);
    }

    /// <summary>The player reads why, and finds himself in the tent, where everything works.</summary>
    [Theory]
    [InlineData(typeof(ProtocolCmdAppTeamCreateCraftCardRequest))]
    [InlineData(typeof(ProtocolCmdAppGetTeamDataRequest))]
    public void A_refusal_leads_back_to_the_tent(Type refused)
    {
        EnterWorkshop();
        // The first arm must stay first: it lets other requests through, while the last one would
        // take whatever is left.
        Wire.Answer = request => request switch
        {
            _ when request.GetType() != refused => null,
            ProtocolCmdAppGetTeamDataRequest =>
                new ProtocolCmdAppGetTeamDataResponse { ResCode = (int)AppResCode.DissolvedTeam },
            _ => new ProtocolCmdAppTeamCreateCraftCardResponse { ResCode = (int)AppResCode.NotEnoughCard },
        };
        Feed(ordinary: 1);
        StepUntil(() => Title == Message.Get(MstMessageEnum.Error));
        // Lifted before the window is closed, because the way back to the tent may ask the server
        // again.
        Wire.Answer = _ => null;
        Confirm();
        StepUntil(() => !IsInWorkshop);
        // Opening the machine once more shows that the refusal left nothing stuck.
        OpenMachine();
    }

    /// <summary>Has whatever Tovrin may like best today.</summary>
    private static UserData CreateCollector()
    {
        var player = NewPlayer.Create(ownsFirstLeague: true);
        // Added with five copies each, so that a favourite among them can be fed as well.
        long[] later = [(long)MstCardEnum.MOUSETEAM, (long)MstCardEnum.WALLSTRAW];
        player.Cards = [.. player.Cards!, .. later.Select(card => new CardData { CardId = card, Level = 1 })];
        var copies = later.Select(card => new CardCntDataModel { CardId = card, CrntCnt = 5, TotalCnt = 5 });
        player.CardCnts = [.. player.CardCnts!, .. copies];
        return player;
    }

    private void EnterWorkshop()
    {
        GameSetting.Lang = LanguageType.English;
        TutorialManager.KnowAll();
        GoHome();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Team);
        OpenMachine();
    }

    private static void OpenMachine()
    {
        // A click may come too early to count, so it is repeated until the workshop shows its
        // button. Take(1) gives nothing, and doesn't throw, while there is no place yet.
        StepUntil(() =>
        {
            foreach (var place in Shown<TeamPlace>().Take(1))
                place.SceneObject.GetBelow<OvButton>()!.Click(); // it is one
            return IsInWorkshop && Shown<OvButton>().Any(button => button.Text == Message.Get(MstMessageEnum.SelectCard));
        });
        StepUntil(() => IsFree(Button(MstMessageEnum.SelectCard)));
    }

    // Sets the server one day ahead and gives the client the same time. The lead is set and not
    // added, so a second call wouldn't make it two days.
    private void PassDay()
    {
        ((TestDay)Wire.Options.Time).Ahead = TimeSpan.FromDays(1);
        TimeUtil.SetServerTime(Wire.Options.Now);
    }

    // The action runs between the question and the yes, which is where a test can let the day
    // pass.
    private static void Feed(int ordinary, int lucky = 0, Action? beforeAnswer = null)
    {
        Choose(ordinary, lucky);
        Button("Craft!").Click();
        StepUntil(() => Title is not null);
        beforeAnswer?.Invoke();
        Confirm();
    }

    private static void Choose(int ordinary, int lucky = 0)
    {
        Button(MstMessageEnum.SelectCard).Click();
        StepUntil(() => Shown<TeamCraftCardFrame>().Any());
        // Read anew for each choice, since the favourites change with the day.
        var favourites = Team.TopData!.BasicData!.LuckyCardIds!;
        var cards = Shown<TeamCraftCardFrame>().ToLookup(card => favourites.Contains((int)card.Record!.Id));
        // Ordinary cards come first: with 2 and 1, the index 0 and 1 look up false and 2 looks up
        // true. Each group gives its first card every time, so the copies are of one card.
        for (var i = 0; i < ordinary + lucky; i++)
            cards[i >= ordinary].First().SceneObject.GetBelow<OvButton>()!.Click();
        Confirm();
    }

    private static void Confirm()
    {
        StepUntil(() => Components.Find<OvDialog>() is { Buttons: [.., { Button.IsEnable: true }] });
        Step(20);
        // Fetched after the wait and then kept, so that the last line watches this window and not
        // its successor.
        var window = Components.Find<OvDialog>()!;
        window.Buttons[^1].Button.Click();
        StepUntil(() => !window.IsAlive()); // the next one may be there already
    }

    private static bool IsFree(OvButton button) => button.IsEnable && !Machine.IsBusy;

    private static OvButton Button(MstMessageEnum text) => Button(Message.Get(text));

    private static OvButton Button(string text) => Shown<OvButton>().First(button => button.Text == text);
}
