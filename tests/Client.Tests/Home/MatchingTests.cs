/*
 * Takes the player from home into matching and follows the ways out of it: into the battle, back
 * by cancelling, or back after a failure. Most tests put a function in Wire.Answer that speaks for
 * the server, where null passes the request on to the real one. Begin brings up the matching
 * screen, Cancel asks to leave it, and AssertHomeAnswers waits until matching is over and checks
 * that home reacts again. HomeMatcihngManager.NowState is what the tests mainly wait for, as the
 * screen changes over many frames.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static Qel.Client.App.BtlLogicEnum;
using State = Qel.Client.App.HomeMatcihngManager.State;

namespace Qel.Client.Tests.Home;

/// <summary>From home into battles, and back home when there is none.</summary>
public sealed class MatchingTests : HomeWorld
{
    private static HomeMatcihngManager Matching => HomeMatcihngManager.Instance;

    /// <summary>
    /// The query runs anew at each use and so follows the screen as it changes. Buttons without
    /// text are left out.
    /// </summary>
    private static IEnumerable<OvButton> CancelButtons =>
        Matching.SceneObject.GetAllBelow<OvButton>().Where(button => button.Text.Length > 0);

    /// <summary>
    /// Null as long as SequenceManager holds no BattleBridge, so the tests read it only after
    /// NowLoading.IsLoading has become true.
    /// </summary>
    private static ServerMediatorBase? Battle => SequenceManager.Instance.GetTemporaryObject<BattleBridge>()?.ServerMediator;

    [Fact]
    public void The_toadstool_leads_to_an_opponent_and_into_the_battle()
    {
        GoHome();
        Begin();
        StepUntil(() => Matching.NowState == State.DecideEnemy);
        StepUntil(() => NowLoading.IsLoading);
        Assert.NotEqual(
            Battle!.GetPlayerData(PlayerType.PType_Home01)!.DisplayData!.UserName,
            Battle.GetPlayerData(PlayerType.PType_Visitor01)!.DisplayData!.UserName);
        Assert.Equal(0, HomeSequence.ShowBanBackKeyRequester());
    }

    [Fact]
    public void An_opponent_who_waits_already_appears_when_the_screen_has_come()
    {
        GoHome();
        // Entry and requests go out by protocol, without the screen, until a Key says that an
        // opponent is found. The click that follows therefore meets a match that is already made.
        Run(ProtocolHome.Instance.SendBattleEntry(BattleType.Masters));
        StepUntil(() =>
        {
            Run(ProtocolHome.Instance.MatchingRequest(BattleType.Masters));
            return ProtocolHome.Instance.MatchingInfo.Key is not null;
        });
        Hand.Click(Components.Find<LeagueBattleStartButton>()!);
        StepUntil(() => Matching.NowState == State.DecideEnemy && !CancelButtons.Any());
        // The left part has to be at its final place, X = 0, although the opponent was there
        // before the screen had begun to move.
        Assert.Equal(0, Matching.SceneObject.FindBelow("Left")!.Transform.LocalPosition.X);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Button_and_back_key_lead_back_home(bool isKey)
    {
        // An answer without Key or Cancel keeps the search going for as long as the test likes. It
        // is taken away only just before Cancel, so that the real server answers the cancelling.
        Answer(_ => new ProtocolCmdAppGetMatchingResponse());
        GoHome();
        Begin();
        Wire.Answer = _ => null;
        Cancel(isKey);
        AssertHomeAnswers();

        // Begin ends only in State.Matching, so this fails if the cancelled match has left
        // something that prevents a new one.
        Begin(); // once more
    }

    [Fact]
    public void The_way_back_answers_as_soon_as_it_is_seen()
    {
        // The answer follows the request: Success comes only once the game has really asked to
        // cancel, and until then the search goes on.
        Answer(request => new ProtocolCmdAppGetMatchingResponse { Cancel = request.Cancel ? CancelState.Success : CancelState.None });
        GoHome();
        Hand.Click(Components.Find<LeagueBattleStartButton>()!);
        // Begin isn't used, because its last 40 steps would let the screen come to rest. Here the
        // click falls as soon as the button's Y is above 0.
        StepUntil(() => CancelButtons.Any(button => Hand.PlaceOf(button).Y > 0));
        Cancel(isKey: false);
        AssertHomeAnswers();
    }

    [Fact]
    public void Whoever_cancels_too_late_fights()
    {
        GoHome();
        var hasComeTooLate = false;
        // The single = is an assignment: it notes that a cancelling request has come and yields
        // true, which selects Fail. For a request without Cancel the && stops before it, so the
        // flag stays false and null lets the real server find the opponent.
        Answer(request => request.Cancel && (hasComeTooLate = true)
            ? new ProtocolCmdAppGetMatchingResponse { Cancel = CancelState.Fail }
            : null);
        Begin();
        Cancel(isKey: false);
        StepUntil(() => Matching.NowState == State.DecideEnemy);
        Assert.True(hasComeTooLate);
    }

    [Theory]
    [InlineData("nobody came")]
    [InlineData("no users")]
    [InlineData("garbled")]
    [InlineData("lost")] // the player gives up
    public void A_match_that_fails_is_told_and_home_goes_on(string fault)
    {
        // The fault is brought in only after Begin, so the search is already running on the screen
        // when it strikes.
        GoHome();
        Begin();
        switch (fault)
        {
            case "nobody came":
                Answer(_ => new ProtocolCmdAppGetMatchingResponse { ResCode = (int)AppResCode.MatchingTimedOut });
                break;
            case "no users":
                // The answer names a battle by Key and Url but doesn't say who takes part.
                Answer(_ => new ProtocolCmdAppGetMatchingResponse { Key = "key", Url = "ws://localhost" });
                break;
            case "garbled":
                ExpectLog("The server's answer can't be read");
                Wire.Spoil = path => ("application/x-msgpack", [0x93, 1, 2, 3]);
                break;
            default:
                // The connection stays lost until Wire.Lost is set back to 0 after the switch. The
                // window that tells of it is closed here, and only then can the back key cancel.
                Wire.Lost = int.MaxValue;
                StepUntil(() => Title is not null);
                Components.Find<OvDialog>()!.RequestForceClose();
                StepUntil(() => Title is null);
                Cancel(isKey: true);
                break;
        }

        // In the lost case the window has been seen and closed within the switch, so the loop
        // below needn't meet another one.
        var isSeen = fault == "lost";
        StepUntil(() =>
        {
            // The title has to be noted before the window is closed in the same poll, and |= keeps
            // it for the later polls in which there is none.
            isSeen |= Title is not null;
            Components.Find<OvDialog>()?.RequestForceClose();
            return Matching.NowState == State.None;
        });
        (Wire.Lost, Wire.Spoil) = (0, _ => null);
        Assert.True(isSeen);
        AssertHomeAnswers();
    }

    [Fact]
    public void A_refused_entry_is_told_on_the_page()
    {
        // Only the entry is refused. Whatever else the game asks on its way home still reaches the
        // real server.
        Wire.Answer = request => request is ProtocolCmdAppBattleEntryRequest
            ? new ProtocolCmdAppBattleEntryResponse { ResCode = (int)AppResCode.MastersClosed }
            : null;
        GoHome();
        Hand.Click(Components.Find<LeagueBattleStartButton>()!);
        // The refusal comes as a Modeless on the page. An active one whose label is still empty
        // doesn't count as told.
        StepUntil(() => Components.All<Modeless>()
            .Any(message => message.SceneObject.IsActive && message.SceneObject.GetBelow<Label>()!.Text.Length > 0));
        AssertHomeAnswers();
    }

    [Fact]
    public void Training_is_fought_with_the_chosen_deck()
    {
        GoHome();
        // Makes a deck that can be told from the others by its levels: cards A, B, C become C at
        // level 1, B at 2 and A at 3. AsEnumerable selects LINQ's Reverse, which yields a new
        // sequence, whereas a list's own Reverse turns it in place and returns nothing.
        Data.User!.Deckes![2].Cards = [.. Data.User.Deckes[2].Cards!.AsEnumerable().Reverse()
            .Select((card, i) => new Qel.Shared.User.CardData { CardId = card.CardId, Level = i + 1 })];
        HomeDataManager.Instance.ChangeSelectDeck(2);
        HomeMatcihngManager.Instance.StartTraining();
        StepUntil(() => NowLoading.IsLoading);
        // Both sides are sorted first, so only cards and levels count and not the order in which
        // the battle holds them.
        Assert.Equal(
            Data.User.Deckes[2].Cards!.Select(card => (card.CardId, card.Level)).Order(),
            Battle!.GetCardList(PlayerType.PType_Home01).Select(card => (card.CardId, card.Level)).Order());
        Assert.Single(Wire.Log, "/api/user/Lifelog"); // there are missions for it
    }

    [Fact]
    public void Shadows_take_turns_until_somebody_comes()
    {
        Answer(_ => new ProtocolCmdAppGetMatchingResponse());
        GoHome();
        Begin();
        var enemy = Matching.SceneObject.GetBelow<MatchingUserInfoLeague>()!.Enemy;
        var figure = enemy.SceneObject.GetAllBelow<Image>()[0];
        // The first sprite has to be there before it is remembered; otherwise the change from null
        // to the first shadow would pass for a turn.
        StepUntil(() => figure.Sprite is not null);
        var first = figure.Sprite;
        StepUntil(() => figure.Sprite != first);

        var last = figure.Sprite;
        // The player's own data serves as the opponent. Once the figure is white, its sprite must
        // be another object than the last shadow.
        enemy.Show(Data.User!);
        StepUntil(() => figure.Color == Color.White);
        Assert.NotSame(last, figure.Sprite);
    }

    [Fact]
    public void The_deck_page_makes_room_for_a_match_in_a_room()
    {
        Wire.Answer = request => request is ProtocolCmdAppRoomGetMatchingRequest matching
            ? new ProtocolCmdAppRoomGetMatchingResponse { Cancel = matching.Cancel ? CancelState.Success : CancelState.None } : null;
        GoHome();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Deck);
        StepUntil(() => Pages.IsEndFooterAnimation);
        // Taken before the match begins, so that the same object is looked at while it is hidden
        // and after it has come back.
        var deck = DeckSequence.Instance.SceneObject.Get<AdditiveMenuBehaviour>()!;
        Matching.StartRoomMatch();
        StepUntil(() => Matching.SceneObject.GetBelow<MatchRoomNumber>() is not null);
        Assert.False(deck.IsActive());

        // Cancelling is asked of the manager directly. The answer set above turns it into Success,
        // which leads to State.None.
        Matching.CancelMatching();
        StepUntil(() => Matching.NowState == State.None);
        Assert.True(deck.IsActive());
        Assert.False(ArenaModelManager.Instance.IsActiveArenaModel);
    }

    [Fact]
    public void Escape_opens_nothing_that_would_stand_in_the_battle()
    {
        GoHome();
        HomeMatcihngManager.Instance.StartTraining();
        // Escape is pressed again every few steps right up to the change of scene, so that it also
        // falls into the last moments in which home could still open a window.
        StepUntil(() =>
        {
            Hand.Press(Key.Escape);
            Step(3);
            return Scenes.Active.Name != SceneNames.Home;
        });
        Assert.Null(Components.Find<OvDialog>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Escape_offers_a_way_out_while_the_server_is_silent(bool isPatient)
    {
        using var silence = new ManualResetEventSlim();
        GoHome();
        // The entry stays unanswered until silence is set, while the game goes on stepping and
        // finds the connection slow.
        Wire.Answer = request =>
        {
            if (request is ProtocolCmdAppBattleEntryRequest)
                silence.Wait();
            return null;
        };
        Hand.Click(Components.Find<LeagueBattleStartButton>()!);
        StepUntil(() => Connecting.Instance.IsSlow);
        Hand.Press(Key.Escape);
        // The way out is the second of exactly two buttons, and it has to be enabled before it can
        // be clicked.
        StepUntil(() => Components.Find<OvDialog>() is { Buttons: [_, { Button.IsEnable: true }] });
        Step(20);
        if (isPatient)
            silence.Set();
        else
            Hand.Click(Components.Find<OvDialog>()!.Buttons[1].Button);
        // With patience the answer arrives, the window goes by itself and matching begins. Without
        // it the second button leads to the title.
        StepUntil(() => isPatient
            ? Matching.NowState == State.Matching && Title is null
            : Scenes.Active.Name == SceneNames.Title && !NowLoading.IsLoading);
        Assert.False(Connecting.Instance.IsSlow);
        // Lets the waiting request go in the impatient case too, before the event is disposed at
        // the end of the method. Setting it a second time changes nothing.
        silence.Set();
    }

    [Fact]
    public void A_replay_that_is_gone_is_told_at_home()
    {
        GoHome();
        var deck = Data.User!.Deckes![0];
        // The new player hasn't fought any battle in this test, so the server has none to show
        // under this id.
        Matching.StartReplay(new() { BattleId = 12345, Decks = [deck, deck, deck, deck] });
        StepUntil(() => Title is not null);
        Assert.Contains(Shown<Label>(), label => label.Text == Message.Get(MstMessageEnum.AlreadyFinishBattleMovie));
        Components.Find<OvDialog>()!.RequestForceClose();
        StepUntil(() => Title is null);
        AssertHomeAnswers();
    }

    /// <summary>Ends when the screen has come and can be touched.</summary>
    private static void Begin()
    {
        // Home has to be in front, as the start button is taken for granted.
        Hand.Click(Components.Find<LeagueBattleStartButton>()!);
        StepUntil(() => Matching.NowState == State.Matching && Matching.SceneObject.GetBelow<MatchingVs>() is not null);
        Step(40);
    }

    /// <summary>
    /// Only asks to cancel; the caller waits for what comes of it. Single throws unless there is
    /// exactly one button with text.
    /// </summary>
    private static void Cancel(bool isKey)
    {
        if (isKey)
            Hand.Press(Key.Escape);
        else
            Hand.Click(CancelButtons.Single());
    }

    private static void AssertHomeAnswers()
    {
        // The order matters: while matching, loading or a request is still going on, Escape
        // wouldn't be answered by home. The window with two buttons is home's answer, and it is
        // closed again so that a test can go on from here.
        StepUntil(() => Matching.NowState == State.None);
        StepUntil(() => !Connecting.Instance.IsTouchBlocking && !NowLoading.IsLoading);
        Hand.Press(Key.Escape);
        StepUntil(() => Components.Find<OvDialog>() is { Buttons.Count: 2 });
        DialogManager.ForceCloseAll();
        StepUntil(() => Components.Find<OvDialog>() is null);
    }

    /// <summary>Says in the server's place what becomes of the matching; null lets the server speak.</summary>
    private void Answer(Func<ProtocolCmdAppGetMatchingRequest, ProtocolCmdAppGetMatchingResponse?> answer) =>
        Wire.Answer = request => request is ProtocolCmdAppGetMatchingRequest matching ? answer(matching) : null;
}
