/*
 * Drives the tri-arena page in a running client against a real server and checks what the player
 * sees and which requests go out. A typical test goes home, opens the page with Visit, changes the
 * stored player behind the client's back with ChangePlayer, or replaces answers through
 * Wire.Answer and Wire.Spoil, and then steps the game until a state is reached. Wins go the way of
 * a real battle: Fight books one and fetches its result, ComeBack loads home anew, and Watch taps
 * through the show and counts it. Watch also leaves the star's last position in _landing, which
 * the test of three wins compares with the stars on the page.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Server;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Client.Tests.Rival;

/// <summary>The page of the tri-arena on the second of its days.</summary>
public sealed class TriArenaTests : HomeWorld
{
    /// <summary>
    /// Counted in days of the rivals' calendar, not of the tri-arena: ToRivalDay turns it into how
    /// far the server's clock runs ahead of TestDay.Start.
    /// </summary>
    private const int SecondDay = 10;
    private const string Entry = "/api/TriArena/BattleEntry";
    private const string Again = "/api/triarena/rechallange";

    public TriArenaTests()
        : base(options: options => options with { StartLeague = 6, Ahead = ServerOptions.ToRivalDay(SecondDay, TestDay.Start) })
    {
    }

    /// <summary>Where the star of the last win has flown.</summary>
    private Vector3 _landing;

    /// <summary>
    /// Read anew at each use, because ComeBack loads home again and a kept reference could belong
    /// to the page from before.
    /// </summary>
    private static TriArenaManager Page => TriArenaManager.Instance;

    private static bool IsThere => HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.Rival;

    private static string[] Messages =>
        [.. Shown<Modeless>().SelectMany(message => message.SceneObject.GetAllBelow<Label>()).Select(label => label.Text)];

    /// <summary>Each win is shown once, with its pack, and the third one as a great moment.</summary>
    [Fact]
    public void Three_wins_in_a_row_are_celebrated()
    {
        // The order in each round matters: the win must be booked and its result fetched before
        // home loads, or there is nothing to celebrate. A third win gives (1, 1), the two before
        // it (1, 0).
        GoHome();
        Visit();
        for (var wins = 1; wins <= 3; wins++)
        {
            Fight();
            var (packs, triumphs) = ComeBack();
            Assert.Equal((1, wins == 3 ? 1 : 0), (packs, triumphs));
            // ElementAt counts from 0, so 1 is the button of the second day, on which the player
            // stands. Inactive stars are left out, as they mark wins that are still missing.
            var stars = Shown<TriArenaBtnDay>().ElementAt(1).SceneObject.GetAllBelow<Image>()
                .Where(image => image.Sprite == Art.IconStar && image.SceneObject.IsActive).ToArray();
            Assert.Equal(wins, stars.Length);
            // The star that flew must end where the newest star of the button sits. The tolerance
            // of 0.01 allows for rounding in the positions.
            Assert.Equal(0, Vector3.Distance(stars[^1].Transform.Position, _landing), 0.01f);
        }

        // Without a new battle the same three wins must not be shown again.
        Assert.Equal((0, 0), ComeBack());
        // Requests of the three rounds would blur the order that is checked below, so the log
        // starts empty here.
        Wire.Log.Clear();
        Hand.Click(Shown<LeagueBattleStartButton>().Single());
        StepUntil(() => HomeMatcihngManager.Instance.NowState != HomeMatcihngManager.State.None);
        Assert.Equal([Again, Entry], Wire.Log.Where(path => path is Again or Entry)); // three wins are put away first
    }

    /// <summary>The game has ended with the battle, and fetches its result when it starts again.</summary>
    [Fact]
    public void What_a_battle_has_brought_is_shown_after_a_restart()
    {
        // Here the win is booked without Fight, so the client neither gets the result nor sets
        // PlayAfterBattleCutIn itself. Logging in and settling the unfinished battle have to make
        // up for both, and the second look then shows nothing more.
        GoHome();
        Visit();
        ChangePlayer(Win);
        Run(LogIn(isNew: false));
        Run(new UnfinishedBattle().Settle());
        GoHome();
        Assert.Equal((1, 0), Watch(() => FooterManager.Instance.OnTouchIcon((int)FooterManager.MenuType.Rival)));
        Assert.Equal((0, 0), ComeBack());
    }

    /// <summary>However often the player presses, and whatever the server says, he can go on.</summary>
    [Theory]
    [InlineData(AppResCode.TriClosed)]
    [InlineData(AppResCode.TriNotUseableDeck)]
    public void A_refused_battle_is_told_and_the_player_can_leave(AppResCode code)
    {
        GoHome();
        Visit();
        // Keeps the refusal back until all ten presses are made, so that the later ones fall into
        // the time when the first has no answer yet.
        using var hasPressed = new ManualResetEventSlim();
        Wire.Answer = request =>
        {
            if (request is not ProtocolCmdAppTriArenaBattleEntryRequest)
                return null;
            hasPressed.Wait();
            return new ProtocolCmdAppTriArenaBattleEntryResponse { ResCode = (int)code };
        };
        // No step lies between the clicks, so the page gets no frame in which it could hide or
        // disable its button.
        for (var i = 0; i < 10; i++)
            Hand.Click(Shown<LeagueBattleStartButton>().Single());
        hasPressed.Set();
        StepUntil(() => Messages.Contains(Message.GetErrorMessage((int)code)));
        // Ten presses may lead to one request. The flag must be down as well, or the page would
        // play the scene after a battle that never took place.
        Assert.Single(Wire.Log, Entry);
        Assert.False(TriArenaManager.PlayAfterBattleCutIn);
        LeaveByKey();
    }

    /// <summary>
    /// A try costs 30 crystals: 1000 become 970 if the server agrees and stay 1000 if it refuses,
    /// while 29 are one too few. In both cases without a try the player must be told something.
    /// </summary>
    [Theory]
    [InlineData(1000, true, 1)]
    [InlineData(1000, false, 0)] // the server doesn't want to
    [InlineData(29, true, 0)]
    public void Another_try_costs_crystals(int crystals, bool isAllowed, int tries)
    {
        GoHome();
        Visit();
        ChangePlayer((stored, _) =>
        {
            // Takes all free crystals away first, so that the count is exact whatever a new player
            // starts with.
            Items.Take(stored, MstItemEnum.FREECRYSTAL, Items.Count(stored, MstItemEnum.FREECRYSTAL));
            Items.Give(stored, MstItemEnum.FREECRYSTAL, crystals, default);
        });
        // The store was changed without the client's knowledge, so it has to fetch its data before
        // it can judge whether the player can pay.
        Run(Data.SendGetUserData());
        Wire.Answer = request => !isAllowed && request is ProtocolCmdAppTriArenaReChallangeRequest
            ? new ProtocolCmdAppTriArenaReChallangeResponse { ResCode = (int)AppResCode.TriNotReChallange }
            : null;

        var days = Shown<TriArenaBtnDay>().ToArray();
        // Two taps at once must open one dialog, which is counted below.
        days[0].OnTapChallengeAgain();
        days[0].OnTapChallengeAgain();
        // Waits for the second button to be enabled as well, since a click before that could be
        // lost.
        StepUntil(() => Components.Find<OvDialog>() is { Buttons: [_, { Button.IsEnable: true }] });
        Step(20);
        Assert.Single(Shown<TriArenaRetryDialog>());
        Components.Find<OvDialog>()!.Buttons[1].Button.Click();
        StepUntil(() => Title is null && !IsAsking);
        // This press lands after the dialog has closed. If it reached the battle's button, Entry
        // would turn up in the log within the 40 steps that follow.
        Hand.Click(Shown<LeagueBattleStartButton>().Single()); // he presses twice, and the battle's button is behind
        Step(40);
        Assert.DoesNotContain(Entry, Wire.Log);
        Assert.Equal(crystals - 30 * tries, UserDataSingleton.Instance.userData.GetCrystal());
        Assert.Equal(tries > 0, Data.TriArenaUserData!.IsReChallange);
        Assert.Equal(tries == 0, Messages.Any(text => text.Length > 0));
    }

    /// <summary>Home always gets ready, and the page isn't entered without anything to show.</summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("no list")]
    [InlineData("refused")]
    [InlineData("garbled")]
    public void Bad_answers_lead_back_to_the_league(string fault)
    {
        // The first visit home still gets good answers, so the fault meets a game that is already
        // running. For requests other than GetUserInfo the null hands the answer back to the
        // server.
        GoHome();
        Wire.Answer = request => request is not ProtocolCmdAppTriArenaGetUserInfoRequest ? null : fault switch
        {
            "nothing" => new ProtocolCmdAppTriArenaGetUserInfoResponse { ResCode = 1 },
            "no list" => new ProtocolCmdAppTriArenaGetUserInfoResponse
            {
                ResCode = 1,
                TriArenaUserData = new() { Day = 2, ChallangeDay = 2, LeagueId = 6 },
            },
            "refused" => new ProtocolCmdAppTriArenaGetUserInfoResponse { ResCode = (int)AppResCode.TriInvalidRequest },
            _ => null,
        };
        if (fault == "garbled")
        {
            ExpectLog("The server's answer can't be read");
            // In this case Wire.Answer gives null, so the server does answer, and its bytes are
            // replaced on the way to the client.
            Wire.Spoil = path => path.EndsWith("/GetUserInfo", StringComparison.Ordinal)
                ? ("application/x-msgpack", [0x93, 1, 2, 3])
                : null;
        }

        // Data from the first visit would hide the fault, so it is dropped before home loads
        // again.
        Data.TriArenaUserData = null;
        TriArenaManager.PlayAfterBattleCutIn = true; // he comes from a battle
        HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.Rival);
        GoHome();
        // An answer with user data but without a list is enough to stay on the page. The other
        // three faults must lead away from it, and all four must let IsComing end.
        StepUntil(() => !Page.IsComing && (fault == "no list" || !IsThere));
        Assert.Equal(fault == "no list", IsThere);
        if (IsThere)
            LeaveByKey();
    }

    /// <summary>
    /// Two visits are needed, because the mark could be set up on the first and be missing or stuck
    /// at a wrong scale on the second. Waiting for the footer's animation after leaving keeps the
    /// next Visit from starting in the middle of it.
    /// </summary>
    [Fact]
    public void The_next_reward_is_marked_on_each_visit()
    {
        GoHome();
        for (var visit = 1; visit <= 2; visit++)
        {
            Visit();
            var mark = Shown<TriArenaTotalReward>().Single().SceneObject.GetAllBelow<Image>()
                .Single(image => image.Sprite == Art.HollowChosen && image.SceneObject.IsActive);
            StepUntil(() => mark.Transform.LocalScale == Vector3.One);
            LeaveByKey();
            StepUntil(() => Pages.IsEndFooterAnimation);
        }
    }

    /// <summary>
    /// The client's time jumps five days, past the end of the event, while the page is open. Two
    /// starts in a row must bring the dialog and no request for a battle.
    /// </summary>
    [Fact]
    public void The_end_of_the_event_leads_to_the_league()
    {
        GoHome();
        Visit();
        var now = TimeUtil.ServerTime;
        TimeUtil.SetServerTime(now.AddDays(5));
        Page.BattleStart();
        Page.BattleStart();
        StepUntil(() => Title == Message.Get(MstMessageEnum.TriArenaDialogTitle));
        Step(30);
        // The time goes back before the button is pressed, so it is the dialog that leads away
        // from the page, not a clock that is still late.
        TimeUtil.SetServerTime(now);
        Components.Find<OvDialog>()!.Buttons[0].Button.Click();
        StepUntil(() => !IsThere);
        Assert.DoesNotContain(Entry, Wire.Log);
    }

    private static void Visit()
    {
        // The icon is touched again in each step, as a touch may have no effect while home is
        // still getting ready.
        StepUntil(() =>
        {
            FooterManager.Instance.OnTouchIcon((int)FooterManager.MenuType.Rival);
            return IsThere;
        });
        StepUntil(() => !Page.IsComing && Pages.IsEndFooterAnimation);
        Step(30);
    }

    /// <summary>The page may still be coming at the first press.</summary>
    private static void LeaveByKey() => StepUntil(() =>
    {
        // Presses once in 60 frames, so a press that came too early is repeated. The key is let go
        // each time, which makes the next one a new press.
        if (Engine.Time.FrameCount % 60 == 0)
        {
            Hand.Press(Key.Escape);
            Input.Feed(new InputEvent(InputKind.KeyUp) { Key = Key.Escape });
        }

        return !IsThere;
    });

    /// <summary>
    /// Changes the stored player under the server's lock and in one transaction, so no request sees
    /// half of it. The client keeps its old data until it fetches anew.
    /// </summary>
    private void ChangePlayer(Action<UserData, PlayerState> change)
    {
        var server = Wire.Server;
        lock (server.Turn)
        {
            server.Store.Transact(() =>
            {
                var (user, state) = server.Players.Load(UserDataSingleton.Instance.userData.UserId);
                change(user, state);
                server.Players.Save(user, state);
                return true;
            });
        }
    }

    /// <summary>A battle that is won, with its result as the battle's scene fetches it.</summary>
    private void Fight()
    {
        // Stands in for the battle's scene: the server has the win first, then the flag is raised
        // and the result is fetched, all before ComeBack loads home.
        ChangePlayer(Win);
        TriArenaManager.PlayAfterBattleCutIn = true;
        Run(new ProtocolGame().SendGetTriArenaBattleResult(new BattleBookKeepData()));
    }

    /// <summary>
    /// Changes just the objects it is given. ChangePlayer, which calls it, loads them before and
    /// saves them after.
    /// </summary>
    private void Win(UserData user, PlayerState state)
    {
        state.LastBattle = new() { Type = BattleType.TriArena, Result = WinState.Win };
        new TriArena(new(Wire.Server.MasterData, Wire.Server.Now), user, state).Book(Wire.Server.Now);
    }

    /// <summary>Home loads anew, as after a battle.</summary>
    private (int Packs, int Triumphs) ComeBack()
    {
        HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.Rival);
        SequenceManager.Instance.LoadHome();
        // Waits until the old home has gone or has left its main state. Otherwise Watch could find
        // the old page with its rewards done and end at once.
        StepUntil(() => !HomeSequence.Exists || !HomeSequence.IsStateMain());
        return Watch(() => { });
    }

    /// <summary>The player taps through all that is shown.</summary>
    /// <param name="come">Brings him to the page.</param>
    /// <returns>How many packs were opened, and how many great moments there were.</returns>
    private (int Packs, int Triumphs) Watch(Action come)
    {
        // Packs and great moments last many steps, so their beginnings are counted: if SkipPack
        // gives false, true, true, false, true, that makes two packs.
        var (packs, triumphs, isOpening, isGreat) = (0, 0, false, false);
        StepUntil(() =>
        {
            CloseAll();
            if (!IsThere)
                come();
            var wasOpening = isOpening;
            isOpening = SkipPack();
            packs += isOpening && !wasOpening ? 1 : 0;
            var moment = Components.Find<Celebration>() is { } great && great.Word == Words.Of("3れんしょう！");
            (triumphs, isGreat) = (triumphs + (moment && !isGreat ? 1 : 0), moment);
            Components.Find<ComItemGet>()?.Next();
            // Overwritten in each step while the effect lives, so the place where the star was
            // seen last remains.
            if (Components.Find<TriArenaScoreEffect>() is { } win)
                _landing = win.SceneObject.GetAllBelow<Image>().Single().Transform.Position;
            return HomeSequence.IsStateMain() && Page.IsRewardEnd;
        });
        // Goes on for 40 steps after the end, so that a page that would close itself again is
        // noticed by the checks below.
        Step(40);
        Assert.True(IsThere);
        Assert.False(TriArenaManager.PlayAfterBattleCutIn);
        return (packs, triumphs);
    }
}
