/*
 * Plays the way from the title to home frame by frame, with a server behind the Wire that a test
 * can configure, hold up or spoil. Begin restarts the client and loads the title; StepUntil then
 * calls Play in each frame, which taps the title or presses a button of the open window through
 * Answer. The titles of the windows gather in _read, which tests compare with what they expect. A
 * second Begin in the same test is a later visit of the same player, whose ids and data folder
 * remain.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Master;
using Qel.Client.Network;
using Qel.Client.WebView;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Server;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Title;

/// <summary>The way from the title into the game, against a real server, by a player who agrees to everything.</summary>
public sealed class TitleTests : World
{
    /// <summary>
    /// Loaded once for all tests of the class; the constructor hands the same rows to each of them.
    /// </summary>
    private static readonly IMasterRecord[] _texts = MasterTables.Load().Get<MstMessageRecord>();

    private readonly Wire _wire = new();
    /// <summary>
    /// Titles of the windows in the order they were answered, with "Title" added where a refusal
    /// has closed a window.
    /// </summary>
    private readonly List<string> _read = [];
    /// <summary>
    /// Whether Tap uses the Enter key; otherwise it clicks the prompt once its animation has
    /// reached the loop.
    /// </summary>
    private bool _hasKeys;
    /// <summary>
    /// Title of the window to refuse. Answer clears it after one refusal, so the same window is
    /// accepted when it comes again.
    /// </summary>
    private string? _refused;

    public TitleTests()
    {
        // An empty folder and cleared ids make the player a new one. Begin doesn't repeat this, so
        // a second visit finds what the first has left.
        Folders.Data = Directory.CreateTempSubdirectory("zuv-data-").FullName;
        NetworkManager.ClearIds();
        MasterdataManager.Fill(type => type == typeof(MstMessageRecord) ? _texts : null);
        _wire.StartServer();
    }

    /// <summary>
    /// All of this is static and would reach into other tests. The wire goes last, after the client
    /// has been taken down and no longer points to its server.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        (GameSetting.Lang, NetworkManager.SaveEnvName) = (LanguageType.Japanese, "Default");
        Endpoints.Current = null;
        NetworkManager.ServerUri = null;
        GdprManager.LegalsRoot = null;
        Platform.Region = "";
        _wire.Dispose();
    }

    [Theory]
    [InlineData("", "Terms of service, About game balance, Graphics")]
    [InlineData("US", "Consent Request, About game balance, Graphics")]
    [InlineData("DE", "Age Verification, Consent Request, About game balance, Information, Graphics")]
    public void A_new_player_answers_what_the_country_asks_and_the_next_time_nothing(string region, string asked)
    {
        Platform.Region = region;
        Begin();
        PlayUntilHome();
        Assert.Equal(asked, string.Join(", ", _read));
        Assert.Equal("Player", DataManager.Instance.User?.DisplayData?.UserName);
        var player = NetworkManager.UserId;

        // Only the titles of the second visit shall count: the same player id and an empty list
        // show that nothing was asked again.
        _read.Clear();
        _hasKeys = true;
        Begin();
        PlayUntilHome();
        Assert.Equal((player, 0), (NetworkManager.UserId, _read.Count));
    }

    [Fact]
    public void Who_waits_for_many_answers_sees_so_until_the_curtain_closes()
    {
        Begin();
        PlayUntilHome();
        _hasKeys = true;
        using var answer = new ManualResetEventSlim();
        // Holds back the answer to the login until the event is set, while the test goes on
        // stepping frames. Null leaves the answer to the server itself.
        _wire.Answer = request =>
        {
            if (request is Qel.Shared.Protocol.ProtocolCmdLoginRequest)
                answer.Wait();
            return null;
        };
        Begin();
        StepUntil(() => Play() && Components.Find<TitleView>() is { IsTakingLong: true } && Connecting.Instance.IsSlow);
        answer.Set();
        // The sign must hold in each frame from the answer to the closing of the curtain, so it is
        // checked frame by frame and not just at the end.
        while (!NowLoading.IsLoading)
        {
            Assert.True(Connecting.Instance.IsSlow);
            Step();
        }

        StepUntil(() => !Connecting.Instance.IsSlow);
    }

    [Fact]
    public void The_back_key_leads_from_an_explanation_to_the_consent_but_not_past_it()
    {
        Platform.Region = "US";
        Begin();
        // Play goes on only until the consent is there; after that it would press a button of the
        // very window under test. Its result is turned into false, so the wait ends only with a
        // loaded page.
        StepUntil(() => Components.Find<ConsentGateDialog>() is null
            ? Play() && false
            : Components.Find<WebViewWindow>() is { IsLoadFinished: true });
        var (window, page) = (Components.Find<OvDialog>()!, Components.Find<WebViewWindow>()!);
        // The message stands in for a tap on the page's own link, which opens the explanation
        // within the same window.
        page.MessageReceived(new WebMessage("MoreInfo", []));
        Assert.Equal("Consent Removal", window.SceneObject.GetBelow<TitleRibbon>()!.Text);
        // The first press leads from the explanation back to the consent. The second finds the
        // consent already there and must leave the window open.
        for (var presses = 0; presses < 2; presses++)
        {
            Step(60);
            Hand.Press(Key.Escape);
            Step();
            Assert.Equal(
                (true, false, ConsentGateDialog.Title),
                (window.IsAlive(), page.Nested, window.SceneObject.GetBelow<TitleRibbon>()!.Text));
        }
    }

    [Fact]
    public void Who_refuses_what_follows_the_terms_has_still_accepted_them()
    {
        _refused = "About game balance";
        Begin();
        PlayUntilHome();
        // The refusal leads back to the title, where the game balance is asked about again but the
        // terms are not: their acceptance was kept.
        Assert.Equal(["Terms of service", "About game balance", "Title", "About game balance", "Graphics"], _read);
    }

    [Theory]
    [InlineData("/api/system/versioncheck")]
    [InlineData("/Account/RegisterUser")]
    [InlineData("/Account/Login")]
    [InlineData("/api/user/GetData")]
    [InlineData("/MasterData/MasterHash")]
    [InlineData("/MasterData/MasterData")]
    public void An_answer_that_nobody_can_read_leads_to_the_title_and_then_on(string path)
    {
        ExpectLog("The server's answer can't be read");
        var isSpoiled = false;
        // The assignment within the condition spoils just the first answer of this path, so the
        // next attempt succeeds. 0xC1 is the one byte that MessagePack never uses, so no reader
        // can take it for a value.
        _wire.Spoil = asked => asked == path && !isSpoiled && (isSpoiled = true) ? ("application/x-msgpack", [0xC1]) : null;
        Begin();
        PlayUntilHome();
        Assert.Contains("Server error", _read);
        Assert.True(isSpoiled);
    }

    [Fact]
    public void The_player_hears_of_a_network_that_answers_for_the_server()
    {
        ExpectLog("This is no answer of a game server");
        // Counts down with each answer, whatever its path: the first is a web page, the later ones
        // are left as they are.
        var answers = 1;
        _wire.Spoil = _ => answers-- > 0 ? ("text/html", "<html>Please log in</html>"u8.ToArray()) : null;
        Begin();
        PlayUntilHome();
        Assert.Contains("Server error", _read);
    }

    /// <summary>The player has closed the game in a league battle, which took its course without him.</summary>
    [Fact]
    public void Home_shows_what_has_come_of_a_battle_that_was_left()
    {
        // The constructor has already started a server, so new options are followed by another
        // start.
        _wire.Options = _wire.Options with { StartPoints = 300 };
        _wire.StartServer();
        Begin();
        PlayUntilHome();
        // The player is the home side of the plan, so a win of the visitor is his defeat and costs
        // points.
        Fight(BATTLE_RESULT.Result_VisitorWin);
        _hasKeys = true;
        Begin();
        PlayUntilHome();
        var points = DataManager.Instance.User!.DisplayData!.Point;
        Assert.True(points < 300);
        // Home keeps the 300 from before the battle beside the new points, so that it can show the
        // change.
        Assert.Equal(300, HomeEventManager.Instance.RankDataPrevPoint);
    }

    /// <summary>He closes the game again and again before home has celebrated him.</summary>
    [Fact]
    public void A_new_league_waits_until_the_player_has_seen_it()
    {
        // With 190 points one win is enough for the next league.
        _wire.Options = _wire.Options with { StartPoints = 190 };
        _wire.StartServer();
        Begin();
        PlayUntilHome();
        Fight(BATTLE_RESULT.Result_HomeWin);
        _hasKeys = true;
        // No visit may use up the promotion, so the third must find the same state as the first.
        for (var visit = 0; visit < 3; visit++)
        {
            Begin();
            PlayUntilHome();
            Assert.Equal((true, 190), (HomeEventManager.Instance.RankLeagueUp, HomeEventManager.Instance.RankDataPrevPoint));
            var begun = 0;
            // Each turn asks for a new routine and runs only its first step, so the celebration is
            // begun but never finished. The loop ends when a new routine has nothing to wait for.
            while (HomeEventManager.Instance.ExecuteLeagueUpDownAnimation().MoveNext())
                begun++; // and never goes on
            Assert.NotEqual(0, begun);
        }
    }

    [Fact]
    public void A_name_that_is_refused_thrice_leads_back_to_the_title()
    {
        // The first three names are refused with a code of -1; from the fourth on the server
        // answers itself and the way to home is free.
        var refusals = 3;
        _wire.Answer = request => request is Qel.Shared.Protocol.ProtocolCmdAppSetUserNameRequest && refusals-- > 0
            ? new Qel.Shared.Protocol.ProtocolCmdAppSetUserNameResponse { ResCode = -1 }
            : null;
        Begin();
        PlayUntilHome();
        Assert.Contains("Server error", _read);
    }

    [Theory]
    [InlineData(ServiceState.Maintenance, "Maintenance")]
    [InlineData(ServiceState.UpdateNeeded, "Update")]
    public void A_server_that_is_closed_says_so(ServiceState state, string title)
    {
        _wire.Options = _wire.Options with { Service = state };
        _wire.StartServer();
        Begin();
        // Waits for the window and not for home, which a closed server doesn't let the player
        // reach.
        StepUntil(() => Play() && _read.Contains(title));
    }

    [Fact]
    public void A_service_that_has_ended_shows_what_is_left()
    {
        // The first visit registers the player, so that there is a friend code to show after the
        // end of the service.
        Begin();
        PlayUntilHome();
        _wire.Options = _wire.Options with { Service = ServiceState.Ended };
        _wire.StartServer();
        Begin();
        // Without Play nothing touches the title, so it stays where the refund dialog can be
        // opened.
        StepUntil(() => Components.Find<TitleView>() is { IsReady: true });
        Step();
        Components.Find<TitleSequence>()!.ShowRefundDialog();
        StepUntil(() => Components.Find<RefundDialog>() is not null);
        Assert.Contains(
            Components.Find<RefundDialog>()!.SceneObject.GetAllBelow<Label>(),
            label => label.Text == $"{NetworkManager.FriendCode}");
    }

    [Theory]
    [InlineData(false, "ComicView, Donu, DemoBattleEnd")]
    [InlineData(true, "ComicView, Donu skipped, DemoBattleEnd")]
    public void A_new_player_comes_home_through_the_prologue(bool skips, string told)
    {
        var steps = new List<string>();
        _wire.Options = _wire.Options with { StartStep = TutorialStep.Init };
        _wire.StartServer();
        // Notes what the client reports of the tutorial and returns null, so the server still
        // handles each request.
        _wire.Answer = request =>
        {
            if (request is Qel.Shared.Protocol.ProtocolCmdAppTutorialCompleteRequest { Step: var step, Skip: var isSkipped })
                steps.Add($"{step}{(isSkipped ? " skipped" : "")}");
            return null;
        };
        Begin();
        // The skip action exists only while the prologue runs, so it tells when that has begun
        // and, at the end, that it is over.
        StepUntil(() => Play() && TutorialManager.SkipAction is not null);
        Assert.Null(Components.Find<BookTable>());
        if (skips)
            Skip();

        StepUntil(() =>
        {
            // An additional frame of the greatest length before each key press, beside those that
            // StepUntil makes.
            GameLoop.Step(Time.LongestDelta); // slow machines turn the pages, too
            Hand.Press(Key.Enter);
            return Play() && Scenes.Active.Name == SceneNames.Home && !NowLoading.IsLoading;
        });
        Assert.Equal(told, string.Join(", ", steps));
        Assert.Null(TutorialManager.SkipAction);
    }

    [Theory]
    [InlineData(0.01)]
    [InlineData(0.06)]
    [InlineData(0.1)]
    [InlineData(5)] // longer than a page
    public void Each_tap_leads_the_prologue_on(double longestFrame)
    {
        _wire.Options = _wire.Options with { StartStep = TutorialStep.Init };
        _wire.StartServer();
        Begin();
        StepUntil(() => Play() && TutorialManager.SkipAction is not null);
        Step(2);
        StepUntil(() => !Connecting.Instance.IsTouchBlocking); // the server hears of the first page
        // The fixed seed gives the same frames in each run, so a failure can be repeated.
        var (story, dice) = (Components.Find<TimelinePlayer>()!, new Random(1));
        while (story.IsPlaying)
        {
            // Between two taps lie 0 to 59 frames, each of a random part of the longest one, so
            // the taps meet the story at many different moments.
            for (var frames = dice.Next(60); frames > 0; frames--)
                GameLoop.Step(longestFrame * dice.NextDouble());
            var time = story.Time;
            Hand.Press(Key.Enter);
            GameLoop.Step(longestFrame);
            // One frame after the tap the story must have moved on or ended; a time that stands
            // still would mean a tap that was lost.
            Assert.True(story.Time > time || !story.IsPlaying, $"It stands at {time} s.");
        }

        StepUntil(() => Scenes.Active.Name == SceneNames.Home);
    }

    [Fact]
    public void Who_is_led_out_of_the_prologue_begins_it_anew()
    {
        _wire.Options = _wire.Options with { StartStep = TutorialStep.Init };
        _wire.StartServer();
        Begin();
        // The second round shows that the prologue begins again after it was left, and that it can
        // be left once more.
        for (var visit = 0; visit < 2; visit++)
        {
            StepUntil(() => Play() && TutorialManager.SkipAction is not null);
            using var answer = new ManualResetEventSlim();
            _wire.Answer = _ =>
            {
                answer.Wait(); // the first page is still being told of when he leaves
                return null;
            };
            TitleSequence.ReturnToTitle();
            StepUntil(() => Scenes.Active.Name == SceneNames.Title && !NowLoading.IsLoading);
            // Replaced before the event is set: later requests must not wait for an event that is
            // disposed of at the end of this round. Set then frees those already waiting.
            _wire.Answer = _ => null;
            answer.Set();
        }

        // The table belongs to the title and not to the prologue; coming back twice must not leave
        // a second one.
        Assert.Single(Components.All<BookTable>());
    }

    /// <summary>Thinks twice: behind the question nothing goes on.</summary>
    private static void Skip()
    {
        var story = Components.Find<TimelinePlayer>()!;
        // The first button goes back to the story, which must run on for the next round; the
        // second one really skips.
        foreach (var answer in new[] { 0, 1 })
        {
            StepUntil(() => story.Time > 0.5);
            TutorialManager.SkipAction!();
            StepUntil(() => Components.Find<OvDialog>() is { Buttons: [{ Button.IsEnable: true }, ..] });
            // While the question is open, 100 frames must not move the story by any amount.
            var time = story.Time;
            Step(100);
            Assert.Equal(time, story.Time);
            Components.Find<OvDialog>()!.Buttons[answer].Button.Click();
            StepUntil(() => Components.Find<OvDialog>() is null);
        }
    }

    /// <summary>A league battle against a computer.</summary>
    private void Fight(BATTLE_RESULT result)
    {
        // Books the battle on the server directly, without the client, so the player learns of it
        // only at the next visit. No feats are credited to either side.
        var (server, dice, nothing) = (_wire.Server, new Random(1), new BattleFeats(0, 0, 0, []));
        var (user, _) = server.Players.Load(NetworkManager.UserId);
        // The player comes first and is thereby the home side; the computer is the visitor. The
        // fixed seed deals the same cards each time.
        var plan = new BattlePlan(
            server.StoredBattles.NextId(), BattleType.Masters, 10101, 1, server.Now,
            Combatant.Deal(user.DisplayData!, user.Deckes![0], dice),
            server.Computers.Enter(server.Computers.Of(1)[0], default, dice));
        BattleResults.Book(
            server, plan, new(result, 2, 0, TimeSpan.FromMinutes(2), TeamType.TType_Visitor, nothing, nothing, 0), default);
    }

    /// <summary>
    /// Starts the client anew, like a player who opens the game again. The endpoints must be known
    /// before the startup; the language is set before the first frame, as the tests compare English
    /// titles.
    /// </summary>
    private void Begin()
    {
        GameLoop.Reset();
        Endpoints.Current = new Endpoints(_wire.Root) { Pages = new(_wire.Root, "web/"), Icons = new(_wire.Root, "icons/") };
        // Home is only an empty object here, and the curtain is told not to wait for it, since
        // these tests end on arriving there.
        Startup.Run(new UserData(), () =>
        {
            NowLoading.WaitOpen = false;
            return [new SceneObject("Home")];
        });
        GameSetting.Lang = LanguageType.English;
        Step();
        SequenceManager.Instance.Load(SceneNames.Title);
    }

    private void PlayUntilHome() => StepUntil(() => Play() && Scenes.Active.Name == SceneNames.Home && !NowLoading.IsLoading);

    /// <summary>Presses the last button of each window as soon as it can be pressed, and else the title.</summary>
    private bool Play()
    {
        // A value of -1 means that no age is chosen yet, so the choice is made once and not in
        // each frame.
        if (Components.Find<OvDropdown>() is { Value: -1 } age)
            age.Value = 5; // 15 years
        // An open window comes before the title. If its last button isn't enabled yet, nothing
        // happens and the next frame tries again.
        if (Components.Find<OvDialog>() is not { } window)
            Tap();
        else if (window.Buttons is [.., { Button: { IsEnable: true } button }])
            Answer(window, button);
        // Never false, so that conditions can put it in front with && and play on in each frame
        // they check.
        return true;
    }

    private void Tap()
    {
        // Input is held back until the title is ready and no request blocks touches.
        if (Components.Find<TitleView>() is not { IsReady: true } || Connecting.Instance.IsTouchBlocking)
            return;

        if (_hasKeys)
            Hand.Press(Key.Enter);
        else if (Components.Find<StartPrompt>() is { Animator.State: "loop" } prompt)
            Hand.Click(prompt);
    }

    private void Answer(OvDialog window, OvButton button)
    {
        var title = window.SceneObject.GetBelow<TitleRibbon>()!.Text;
        // A window may be met in several frames before it is gone, so a title that repeats the
        // last one isn't noted again. Two different windows in a row with the same title would
        // count as one.
        if (_read.LastOrDefault() != title)
            _read.Add(title);
        if (title != _refused)
        {
            button.Click();
            return;
        }

        // Refuses with the first button and repeats it until the window is gone; IfAlive covers
        // the frame in which it has already vanished.
        StepUntil(() =>
        {
            window.IfAlive()?.Buttons[0].Button.Click(); // it may still be opening
            return !window.IsAlive();
        });
        // Separates the two times the same window is read, which would otherwise be noted only
        // once.
        _read.Add("Title");
        _refused = null;
    }
}
