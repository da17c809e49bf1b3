/*
 * Covers the league window with its tabs of live battles and replays: opening it, leaving for a
 * battle and coming back, bets, copied decks and faulty lists. WatchingTests plays in a client
 * whose player starts in league 2 with five bet tickets; where a test needs a certain reply, it
 * sets Wire.Answer and lets other requests through with null. LeagueManager.AwakeDialogType is
 * static and tells the league page which window to open by itself, so several tests check that it
 * is None again at the end. WatchingRuleTests calls the rules for states and for swapped sides
 * directly, without any window.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;
using static Qel.Client.App.LeagueWatchingItem;

namespace Qel.Client.Tests.League;

/// <summary>Watching the battles of others from the league page, by mouse, and coming back.</summary>
public sealed class WatchingTests() : HomeWorld(options: options => options with
{
    StartLeague = 2,
    StartGifts = new Dictionary<MstItemEnum, int> { [MstItemEnum.BETTICKET] = 5 },
})
{
    [Fact]
    public void Who_left_for_a_replay_comes_back_to_its_list()
    {
        GoHome();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Deck);
        StepUntil(() => Pages.IsEndFooterAnimation);
        // Has to be set before the change to the league page, which opens the window on arrival.
        // The test waits on the deck page first, so that such a change takes place.
        LeagueManager.AwakeDialogType = LeagueManager.DialogType.WatchingReplayDialog;
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League);
        StepUntil(() => Components.Find<LeagueHblDialog>() is not null);
        // Tab 1 holds the replays; tab 0, checked in the next test, the live battles.
        Assert.Equal(1, Components.Find<LeagueHblDialog>()!.SceneObject.GetBelow<TabListManager>()!.Page());

        Step(60);
        // The key is pressed only when no connection blocks touches any more.
        StepUntil(() => !Connecting.Instance.IsTouchBlocking);
        Hand.Press(Key.Escape);
        StepUntil(() => Components.Find<LeagueHblDialog>() is null);
        // Closing the window uses up the request; otherwise the next visit to the page would open
        // it again.
        Assert.Equal(LeagueManager.DialogType.None, LeagueManager.AwakeDialogType);
    }

    [Fact]
    public void Who_leaves_to_watch_comes_back_to_the_live_battles()
    {
        GoHome();
        Ways.To!.OpenLiveBattles();
        // The length is checked first because WatchButton reads Battles[0], which throws on an
        // empty list. The button itself may be enabled later than its entry appears.
        StepUntil(() => Battles.Length == 3 && WatchButton.IsEnable);
        Hand.Click(WatchButton);
        StepUntil(() => GameSequence.Exists);
        // Nothing opens the window after this call: it has to come back by itself, on the tab that
        // was left.
        SequenceManager.Instance.LoadHome();
        StepUntil(() => Battles.Length == 3);
        Assert.Equal(0, Components.Find<LeagueHblDialog>()!.SceneObject.GetBelow<TabListManager>()!.Page());
        Assert.Equal(LeagueManager.DialogType.None, LeagueManager.AwakeDialogType);
    }

    [Fact]
    public void A_view_chosen_on_one_tab_is_ticked_on_all()
    {
        GoHome();
        // One battle of the player himself, so that his history is not empty.
        var own = new ReplayInfo { BattleType = 1, UserIds = [UserDataSingleton.Instance.userData.UserId] };
        Wire.Answer = request => request is ProtocolCmdAppUserGetBattleHistoryRequest
            ? new ProtocolCmdAppUserGetBattleHistoryResponse { ResCode = 1, BattleHistories = [own] }
            : null;
        Ways.To!.OpenLiveBattles();
        StepUntil(() => Battles.Length == 3);
        var tabs = Components.Find<LeagueHblDialog>()!.SceneObject.GetBelow<TabListManager>()!;
        string[] views = ["まわせる 画面", "いつもの 画面"];
        // Two rounds make the tick move: the second view must not only be ticked, but also take
        // the tick from the first.
        foreach (var view in views)
        {
            for (var tab = 0; tab < 3; tab++)
            {
                tabs.ChangeTab(tab);
                Step(30);
                StepUntil(() => !Connecting.Instance.IsTouchBlocking);
                // The view is chosen on the first tab only; on the other two the loop just looks
                // whether the choice has arrived.
                if (tab == 0)
                    Hand.Click(ViewButton(view));
                Assert.All(views, each => Assert.Equal(each == view, IsTicked(each)));
            }
        }
    }

    [Fact]
    public void Decks_of_others_are_copied_from_the_balloon_at_their_name()
    {
        GoHome();
        var own = HomeDataManager.Instance.GetDeckData(1);
        // The rival's deck has the cards of the player's own deck 1 in reverse order, so a copy
        // shows in the order alone.
        var deck = new DeckData
        {
            Tower = own.Tower,
            Cards = [.. own.Cards!.Reverse().Select(card => new CardData { CardId = card.CardId })],
        };
        var wanted = deck.Cards.Select(card => card.CardId).ToArray();
        // The list stands alone on a canvas above the page, filled by hand instead of by a
        // request.
        var list = new ReplayList(LeagueReplayItem.ViewType.Hbl) { Width = 1000, Height = 500 };
        Scenes.Place(new Canvas { SortingOrder = 700, Children = [list] }.SceneObject);
        // Nobody can look at the first one.
        list.Show([new() { BattleType = 6 }, new() { BattleType = 1, Decks = [deck], Names = ["Rival"] }]);
        Step(3);

        // Two replays went in, but the one of battle type 6 gets no running entry, so exactly one
        // is left.
        var item = Assert.Single(list.SceneObject.GetAllBelow<LeagueReplayItem>(), item => item.IsRunning);
        Hand.Click(item.GetUserNameButton(PlayerType.PType_Home01)!);
        var balloon = list.SceneObject.GetBelow<LeagueItemBalloon>()!;
        Step(30);
        // Buttons count decks from one and the data from zero: "2" is the deck at index 1.
        Hand.Click(balloon.SceneObject.GetAllBelow<OvButton>().First(button => button.Text == "2"));
        // The balloon's state alone is not enough, since the deck may still be on its way to the
        // server.
        StepUntil(() => balloon.isStandBy && !HomeDataManager.Instance.IsDeckSaving);
        Assert.Equal(wanted, HomeDataManager.Instance.GetDeckData(1).Cards!.Select(card => card.CardId));
        // Fetches the user data anew, which shows that the copy was saved on the server and not
        // only in the client.
        Run(Data.SendGetUserData());
        Assert.Equal(wanted, Data.User!.Deckes![1].Cards!.Select(card => card.CardId));
    }

    [Fact]
    public void Lists_that_are_refused_or_full_of_holes_leave_a_window_that_works()
    {
        // A refusal, a reply with nothing filled in, and a list whose entries are null, lack their
        // arrays, have them too short or carry an unknown battle type.
        IProtocolCommonResponse[] answers =
        [
            new ProtocolCmdAppGetReplayListResponse { ResCode = 2001 },
            new ProtocolCmdAppGetReplayListResponse(),
            new ProtocolCmdAppGetReplayListResponse
            {
                ReplayInfoList =
                [
                    null!,
                    new() { BattleType = 1 },
                    new() { BattleType = 1, LeagueIds = [2], Decks = [new()] },
                    new() { BattleType = 99, LeagueIds = [2, 0, 2, 0] },
                ],
            },
        ];
        GoHome();
        foreach (var answer in answers)
        {
            // Only the replay list is replaced. The live battles on the first tab come as usual,
            // and the wait for a LeagueWatchingItem depends on them.
            Wire.Answer = request => request is ProtocolCmdAppGetReplayListRequest ? answer : null;
            Ways.To!.OpenLiveBattles();
            StepUntil(() => Components.Find<LeagueWatchingItem>() is not null);
            Components.Find<LeagueHblDialog>()!.SceneObject.GetBelow<TabListManager>()!.ChangeTab(1);
            Step(60);
            StepUntil(() => !Connecting.Instance.IsTouchBlocking);
            Hand.Press(Key.Escape);
            // The window must be gone before the next round, or the wait for its entries could be
            // met by the old one.
            StepUntil(() => Components.Find<LeagueHblDialog>() is null);
        }
    }

    /// <summary>A server that begins anew has forgotten the battle, so the ticket comes back.</summary>
    [Fact]
    public void Bets_are_settled_on_the_way_home()
    {
        GoHome();
        var tickets = Tickets;
        Bet();
        // The battle still runs, so this way home settles nothing: the bet stands and one ticket
        // is gone.
        GoHome();
        Assert.True(Data.IsBetted);
        Assert.Equal(tickets - 1, Tickets);

        Wire.StartServer();
        // The player keeps his account; only the battle he bet on is unknown to the server now.
        Run(LogIn(isNew: false));
        Run(ProtocolHome.Instance.SendGetCurrentBattles()); // others have begun
        // Fetching a list without the battle does not settle the bet either; that happens when
        // home is loaded below.
        Assert.True(Data.IsBetted);
        SequenceManager.Instance.LoadHome();
        StepUntil(() => Components.Find<ComItemGet>() is not null);
        Assert.Contains(Shown<Label>(), label => label.Text == Words.Of("勝ち負けなし。ベットチケットが もどったよ！"));
        GoHome();
        Assert.False(Data.IsBetted);
        Assert.Equal(tickets, Tickets);
        // The league page has to show the new count too, not just the user data.
        Assert.Contains(LeagueManager.Instance.SceneObject.GetAllBelow<Label>(), label => label.Text == $"x{tickets}");
    }

    [Fact]
    public void Bets_are_settled_before_the_live_battles_are_listed()
    {
        GoHome();
        Bet();
        // A result that succeeds without any items means a lost bet, which the message below tells
        // the player.
        Wire.Answer = request => request is ProtocolCmdAppGetBetResultRequest
            ? new ProtocolCmdAppGetBetResultResponse { ResCode = 1, UpdateItemList = [] }
            : null;
        Ways.To!.OpenLiveBattles();
        StepUntil(() => Shown<Label>().Any(label => label.Text == Words.Of("よそうが はずれた。つぎは 当てよう！")));
        Assert.False(Data.IsBetted);
        // No battle is listed while the message is open; the list follows once Escape has closed
        // it.
        Assert.Empty(Battles);
        Step(30);
        Hand.Press(Key.Escape);
        StepUntil(() => Battles.Length == 3);
    }

    // From the deck the link has to change the page first, from the league page it does not; both
    // must end the same way.
    [Theory]
    [InlineData(HomeMultiSceneManager.Scene.Deck)]
    [InlineData(HomeMultiSceneManager.Scene.League)]
    public void Links_lead_into_a_battle_and_to_those_of_others(HomeMultiSceneManager.Scene page)
    {
        GoHome();
        GoTo(page);
        Pages.MoveWebLink(MstWebLinkTypeEnum.BATTLELIVE);
        StepUntil(() => Battles.Length == 3);
        Step(30);
        Hand.Press(Key.Escape);
        StepUntil(() => Components.Find<LeagueHblDialog>() is null);

        // The first link may have led away from the page under test, so the second one starts
        // there again.
        GoTo(page);
        Pages.MoveWebLink(MstWebLinkTypeEnum.BATTLE);
        StepUntil(() => HomeMatcihngManager.Instance.NowState == HomeMatcihngManager.State.Matching);
        Assert.Equal((int)HomeMultiSceneManager.Scene.League, HomeMultiSceneManager.GetNowPage());
        Assert.Equal(LeagueManager.DialogType.None, LeagueManager.AwakeDialogType);
    }

    private static long Tickets => UserDataSingleton.Instance.userData.GetItemValue(MstItemEnum.BETTICKET);

    // Bets through the protocol, without windows. The battles are fetched first because the bet
    // needs the id of a current one; it costs one ticket.
    private static void Bet()
    {
        var battles = ProtocolHome.Instance.SendGetCurrentBattles();
        Run(battles);
        Run(Data.SendBet(battles.Reply!.Battles![0].BattleId, 0, 1));
    }

    private static void GoTo(HomeMultiSceneManager.Scene page)
    {
        Pages.ChangePageImmediate((int)page);
        StepUntil(() => Pages.IsEndFooterAnimation);
    }

    private static LeagueWatchingItem[] Battles =>
        [.. Components.All<LeagueWatchingItem>().Cast<LeagueWatchingItem>().Where(item => item.IsRunning)];

    // Single also checks that the button shows once: those on hidden tabs must not count.
    private static OvButton ViewButton(string view) => Shown<OvButton>().Single(button => button.Text == Words.Of(view));

    private static bool IsTicked(string view) =>
        ViewButton(view).SceneObject.GetAllBelow<Image>().Exists(image => image.Sprite == Art.CheckOn);

    private static OvButton WatchButton => Battles[0].SceneObject.GetBelow<OvButton>()!; // each has one
}

/// <summary>
/// Checks rules that need only values: which state an entry takes after some seconds, and how a
/// replay is turned so that its viewer is at home.
/// </summary>
public sealed class WatchingRuleTests
{
    /// <summary>
    /// An entry moves through a transition when the next phase begins, as at 10 or 60 seconds, and
    /// stays in it while it lasts, as at 11. One without a state takes that of its time at once,
    /// and one that missed a whole phase skips the transition: FirstHalf at 120 seconds goes
    /// straight to End.
    /// </summary>
    [Theory]
    [InlineData(State.None, 4, State.Wait)]
    [InlineData(State.Wait, 5, State.SecondWait)]
    [InlineData(State.None, 30, State.FirstHalf)] // opened in the middle
    [InlineData(State.SecondWait, 10, State.WaitToFirstHalf)]
    [InlineData(State.WaitToFirstHalf, 11, State.WaitToFirstHalf)]
    [InlineData(State.FirstHalf, 60, State.FirstHalfToSecondHalf)]
    [InlineData(State.SecondHalf, 119, State.SecondHalf)]
    [InlineData(State.SecondHalf, 120, State.SecondHalfToEnd)]
    [InlineData(State.FirstHalf, 120, State.End)] // the window was behind another one for long
    [InlineData(State.End, 500, State.End)]
    public void An_entry_follows_its_battle(State now, int seconds, State next) => Assert.Equal(next, Follow(now, seconds));

    [Theory]
    [InlineData(7, 0)]
    [InlineData(9, 2)]
    public void Players_see_themselves_at_home(long player, int slot)
    {
        // Slots 0 and 2 hold the two players. TeamIds is too short on purpose: once slot 2 has
        // come home its team is missing and has to read as 0.
        var replay = new ReplayInfo
        {
            UserIds = [7, 0, 9, 0], Names = ["seven", "", "nine", ""], TitleCounts = [1, 0, 2, 0],
            TeamIds = [3], HomeDeadTower = 1, VisitorDeadTower = 3,
        };
        // Converting twice must give the same as once; a plain swap would turn player 9 back to
        // the visitors.
        var seen = replay.ConvertReplayInfos(player).ConvertReplayInfos(player);
        Assert.Equal(replay.Names[slot], seen.Names![0]);
        Assert.Equal(replay.TitleCounts[slot], seen.TitleCounts![0]);
        Assert.Equal(slot == 0 ? 3 : 0, seen.ConvertUserData(0).DisplayData!.TeamId);
        Assert.Equal(slot == 0 ? 1 : 3, seen.HomeDeadTower);
        // The replay passed in keeps its own arrays unchanged.
        Assert.Equal([3], replay.TeamIds);
    }
}
