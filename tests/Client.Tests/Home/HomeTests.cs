/*
 * Plays whole visits to home, from login and loading through pages, windows and league results to
 * the way back to the title. The tests act through keys, buttons and managers, then call StepUntil
 * until the expected state comes, because loading and server answers take a varying number of
 * frames. Server behaviour is changed through Wire, and Seen collects the window titles that came
 * up, which shows whether something was told once or twice. Guestbook stands in for the deck's
 * page where a test needs to watch it or let it fail.
 */
using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Client.Network;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests.Home;

/// <summary>Home opens, answers and lets go.</summary>
public sealed class HomeTests : HomeWorld
{
    /// <summary>Frames in which what has just ended may still be known to somebody.</summary>
    private const int MostTries = 20;

    [Fact]
    public void A_login_leads_to_the_league_wherever_the_player_was_before()
    {
        GoHome();
        // A saved page would normally decide where home opens. The login flag must win over it,
        // and it's used up by the visit.
        HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.Deck);
        HomeSequence.LoginFlag = true;
        GoHome();
        Assert.Equal((int)HomeMultiSceneManager.Scene.League, HomeMultiSceneManager.GetNowPage());
        Assert.False(HomeSequence.LoginFlag);
    }

    /// <summary>No balloon covers another, the name of a page, or what other pages offer.</summary>
    [Fact]
    public void A_new_player_hears_of_his_cards_and_of_the_shop()
    {
        // With this many copies cards can grow, which gives the deck's footer icon its badge and
        // its balloon.
        foreach (var copies in Data.User!.CardCnts!)
            copies.CrntCnt = 99;
        GoHome();
        FooterManager.GetBatch(FooterManager.MenuType.Deck, out _, out var grown);
        Assert.NotEqual(0, grown);

        Step(2);
        var balloons = Shown<MenuFooterInfoBalloon>().Select(balloon => AreaOf(balloon.SceneObject.GetBelow<Image>()!))
            .OrderBy(area => area.X).ToArray();
        Assert.Equal(2, balloons.Length);
        // The areas are sorted from left to right, so comparing the end of the first with the
        // start of the second proves that they don't overlap.
        Assert.True(balloons[0].Max.X < balloons[1].X);
        // The lower edge has to clear the footer, where the names of the pages stand.
        Assert.All(balloons, balloon => Assert.True(balloon.Y >= FooterManager.Height));

        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Deck);
        StepUntil(() => !Shown<MenuFooterInfoBalloon>().Any());

        static Area AreaOf(Image image)
        {
            var canvas = image.SceneObject.GetAbove<Canvas>()!;
            var place = canvas.Rect.ToLocal(image.Transform.Position);
            // Local positions count from the middle of the canvas. Adding half its size moves the
            // origin to the lower left corner: on a canvas 1000 wide, -200 becomes 300. Only then
            // can Y be compared with the footer's height.
            var middle = new Vector2(place.X, place.Y) + canvas.Rect.Size / 2;
            return Area.Between(middle - image.Rect.Size / 2, middle + image.Rect.Size / 2);
        }
    }

    [Fact]
    public void Passes_show_what_they_bring_and_say_when_they_end()
    {
        var name = MasterdataManager.Get<MstShopVipRecord>((long)MstShopVipEnum.TESTVIP7)!.DispName;
        // The player is created at the login, so the pass has to be in the options before the
        // server starts and LogIn runs.
        Wire.Options = Wire.Options with
        {
            NewPlayer = () =>
            {
                var player = NewPlayer.Create();
                player.Vips = [new() { VipId = (long)MstShopVipEnum.TESTVIP7, LimitDateTime = TimeUtil.LocalTime.AddHours(20) }];
                return player;
            },
        };
        Wire.StartServer();
        Run(LogIn());
        SequenceManager.Instance.LoadHome();
        StepUntil(() =>
        {
            CloseAll(); // the stamp of the day comes before
            return Components.Find<ComItemGet>() is not null;
        });
        Assert.Contains(Components.All<Label>().Cast<Label>(), label => label.Text == Message.Get(MstMessageEnum.VIPReceive, name));
        // Next leads through the received items, and CloseAll removes the windows between, until
        // home has reached its main state.
        StepUntil(() =>
        {
            Components.Find<ComItemGet>()?.Next();
            CloseAll();
            return HomeSequence.IsStateMain();
        });
        Assert.Contains(Message.Get(MstMessageEnum.VipLoginBonusTitle, name), Seen);

        // The second visit must add no further notice. Single fails if the title was seen twice.
        GoHome();
        Assert.Single(Seen, Message.Get(MstMessageEnum.VipLoginBonusTitle, name));
    }

    [Fact]
    public void Escape_asks_before_it_leaves_and_gives_way_to_other_windows()
    {
        GoHome();
        Hand.Press(Key.Escape);
        StepUntil(() => Components.Find<OvDialog>() is { Buttons.Count: 2 });
        // A second window opens over the question. When all are closed by force, the routine that
        // waits for it must end too, or its caller would hang.
        var wait = Data.StartRoutine(DialogManager.OpenModal(new Dialog.Element("Over it", "").Ok()));
        StepUntil(() => Title == "Over it");
        DialogManager.ForceCloseAll();
        // The pattern also accepts a null routine, so it asks that the wait is not still running.
        StepUntil(() => wait is not { IsOver: false } && Components.Find<OvDialog>() is null);

        Hand.Press(Key.Escape);
        // The button has to be enabled before it's clicked. The window may still be opening when
        // it's first found.
        StepUntil(() => Components.Find<OvDialog>() is { Buttons.Count: 2, Buttons: [.., { Button.IsEnable: true }] });
        Step(20);
        Components.Find<OvDialog>()!.Buttons[1].Button.Click();
        StepUntil(() => Scenes.Active.Name == SceneNames.Title && !NowLoading.IsLoading);
    }

    [Theory]
    [InlineData(typeof(ProtocolCmdAppUserDataRequest), true)] // behind the curtain
    [InlineData(typeof(ProtocolCmdAppGetShopItemListRequest), false)] // without a word to the player, until he has to wait for it
    public void Escape_leads_out_if_the_server_falls_silent_on_the_way_home(Type request, bool isHidden)
    {
        using var silence = new ManualResetEventSlim();
        // The chosen request blocks its answer until the event is set, and null leaves the other
        // requests to the server. The handler has to run off the test's thread, or Wait would stop
        // the steps as well.
        Wire.Answer = asked =>
        {
            if (asked.GetType() == request)
                silence.Wait();
            return null;
        };
        Data.IsOutdated = true;
        SequenceManager.Instance.LoadHome();
        StepUntil(() =>
        {
            CloseAll();
            // The connection must count as slow first. The curtain is down in one case and up in
            // the other, and no window may be open, so that Escape meets nothing else.
            return Connecting.Instance.IsSlow && NowLoading.IsLoading == isHidden && Title is null;
        });
        Hand.Press(Key.Escape);
        StepUntil(() => Components.Find<OvDialog>() is { Buttons: [_, { Button.IsEnable: true }] });
        Step(20);
        Hand.Click(Components.Find<OvDialog>()!.Buttons[1].Button);
        StepUntil(() => Scenes.Active.Name == SceneNames.Title && !NowLoading.IsLoading);
        // Leaving has to end the slow state by itself, since the server is still silent here.
        Assert.False(Connecting.Instance.IsSlow);
        // Released only after the checks, but before the event is disposed, so the blocked answer
        // can finish.
        silence.Set();
    }

    [Fact]
    public void Nothing_keeps_home_in_memory_when_the_player_has_left()
    {
        var pages = VisitHome();
        SequenceManager.Instance.Load(SceneNames.Title);
        StepUntil(() => Scenes.Active.Name == SceneNames.Title && !NowLoading.IsLoading);
        StepUntil(() => !VelHttp2.IsConnecting); // what is on its way from the server may hold them a little longer
        // Each try steps a frame and collects again, because references may be dropped only in a
        // later frame. The loop ends early once all pages are gone and gives up after 20 tries.
        for (var tries = 0; tries < MostTries && Array.Exists(pages, page => page.IsAlive); tries++)
        {
            Step();
            GC.Collect();
        }

        Assert.All(pages, page => Assert.Null(page.Target));
    }

    /// <summary>Holds nothing of it when it returns.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference[] VisitHome()
    {
        GoHome();
        // Weak references don't keep the pages alive. Were this method inlined, the test's own
        // frame could still hold the instances and spoil the result.
        return [new(ShopManager.Instance), new(LeagueManager.Instance), new(DeckSequence.Instance)];
    }

    [Fact]
    public void A_new_day_keeps_the_deck_that_was_just_changed()
    {
        GoHome();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Deck);
        StepUntil(() => Pages.IsEndFooterAnimation);
        var deck = HomeDataManager.Instance.GetDeckData(1);
        // AsEnumerable picks the Reverse that returns a new sequence, not one that turns the
        // collection in place and returns nothing. The new order is kept in cards for the
        // comparison after the login.
        var cards = deck.Cards = [.. deck.Cards!.AsEnumerable().Reverse()];
        HomeDataManager.Instance.ChangeSelectDeck(1);
        HomeDataManager.Instance.ChangeData();

        TimeUtil.SetServerTime(TimeUtil.ServerTime.AddDays(2));
        // Going to another page after the day has changed brings a window with a single button, so
        // the player can only log in again.
        FooterManager.Instance.OnTouchIcon((int)HomeMultiSceneManager.Scene.League);
        StepUntil(() => Components.Find<OvDialog>() is { Buttons: [{ Button.IsEnable: true }] });
        Step(20);
        Components.Find<OvDialog>()!.Buttons[0].Button.Click();
        StepUntil(() => Scenes.Active.Name == SceneNames.Title && !NowLoading.IsLoading);
        // The same player logs in again, and the deck is read from the data of this login. The
        // change made just before the new day must have survived, and so must the choice of deck
        // 1.
        Run(LogIn(isNew: false));
        Assert.Equal(cards.Select(card => card.CardId), Data.User!.Deckes![1].Cards!.Select(card => card.CardId));
        Assert.Equal(1, HomeDataManager.GetEditDeckPageStatic());
    }

    [Fact]
    public void Pages_slide_as_fast_where_few_frames_are_drawn()
    {
        GoHome();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Deck);
        var deck = Components.All<AdditiveMenuBehaviour>().Cast<AdditiveMenuBehaviour>().Single(page => page.IsActive());
        // The start is read before any step, while the page is still away from its place. It's the
        // divisor below, so it mustn't be 0.
        var start = deck.MovablePosition().X;
        Step(3);
        var steady = deck.MovablePosition().X / start;
        GameLoop.Step(3 * GameLoop.FrameSeconds);
        // Three normal frames leave a certain share of the way, and one frame of triple length
        // must leave the same share of the rest. If the first left 0.5, then 0.5 * 0.5 = 0.25
        // remains.
        Assert.Equal(steady * steady, deck.MovablePosition().X / start, 0.001f);
    }

    [Fact]
    public void A_page_that_is_not_there_yet_says_so()
    {
        GoHome();
        // These are Rival and the two values behind it. None of them may become the current page,
        // and a message tells the player instead.
        foreach (var page in Enumerable.Range((int)HomeMultiSceneManager.Scene.Rival, 3))
            Pages.ChangePageImmediate(page);
        Step();
        Assert.Equal((int)HomeMultiSceneManager.Scene.League, HomeMultiSceneManager.GetNowPage());
        Assert.Contains(Components.All<Modeless>(), message => message.SceneObject.IsActive);
    }

    [Fact]
    public void Escape_leads_from_a_page_back_to_the_league()
    {
        var visits = new List<string>();
        // The replacement has to be registered before home loads its pages.
        Scenes.Register("01_Deck", () => new Guestbook(visits).Build());
        GoHome();
        Pages.MoveWebLink(MstWebLinkTypeEnum.DECK);
        StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.Deck && Pages.IsEndFooterAnimation);
        Hand.Press(Key.Escape);
        StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.League);
        Assert.Equal("in, out", string.Join(", ", visits));
        // On a page other than the league Escape goes back. It must not ask whether to leave the
        // game.
        Assert.Null(Components.Find<OvDialog>());
    }

    [Fact]
    public void Whatever_fails_on_the_way_home_the_player_gets_there_and_on()
    {
        ExpectLog("The deck is broken.");
        GoHome();
        // The first visit used the working page. Now the deck breaks while it comes in, and the
        // saved page makes home open with it.
        Scenes.Register("01_Deck", () => new Guestbook([], isBroken: true).Build());
        HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.Deck);
        GoHome();
        StepUntil(() => !NowLoading.IsLoading);
        Hand.Press(Key.Escape);
        StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.League);
        // The test had saved the deck as the page to open, so the league is put back at the end.
        HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.League);
    }

    [Fact]
    public void What_a_league_opens_is_told_after_the_next_start_if_the_game_was_closed_before()
    {
        var (user, state) = Wire.Server.Players.Load(Data.User!.DisplayData!.UserId);
        user.DisplayData!.LeagueId = 2;
        user.DisplayData.MaxLeagueId = 2;
        user.DisplayData.Point = 210;
        // The league is changed on the server's side, so the player has to log in again to get it.
        Wire.Server.Players.Save(user, state);
        Run(LogIn(isNew: false));
        Data.RankIsFirstReach = true;
        for (var visit = 0; visit < 3; visit++)
        {
            SequenceManager.Instance.LoadHome();
            StepUntil(() =>
            {
                // Other windows are closed, but not this one: closing it would count as having
                // told the player. The game starts again while it's still open, and the next visit
                // must show it anew, three times in a row.
                if (Title != Message.Get(MstMessageEnum.UnlockServiceTitle))
                    CloseAll();
                return Title == Message.Get(MstMessageEnum.UnlockServiceTitle);
            });
            StartAgain();
        }

        Seen.Clear();
        // This visit gets to close the window. After another start the last visit must stay
        // silent, so the title is seen once.
        GoHome();
        StartAgain();
        GoHome();
        Assert.Single(Seen, Message.Get(MstMessageEnum.UnlockServiceTitle));
    }

    /// <summary>
    /// A row gives league and points before and after, and the titles that may appear. An empty
    /// text means that no window comes up, even where the league rises from 4 to 5.
    /// </summary>
    [Theory]
    [InlineData(5, 1400, 4, 900, "League down")]
    [InlineData(4, 790, 5, 820, "")] // it is celebrated, and the stadium changes
    [InlineData(1, 190, 2, 210, "Something new!")] // this league opens something
    [InlineData(4, 700, 4, 730, "")]
    public void A_result_is_shown_once(long from, long points, long to, long now, string window)
    {
        GameSetting.Lang = Qel.Shared.Constants.Common.LanguageType.English;
        GoHome();
        Seen.Clear();
        Data.User!.DisplayData!.LeagueId = from;
        Data.User.DisplayData.Point = points;
        Data.TakeLeagueResult(new ProtocolCmdAppGetBattleResultResponse
        {
            UpdatedUserData = new()
            {
                DisplayData = new() { UserId = Data.User.DisplayData.UserId, LeagueId = to, MaxLeagueId = to, Point = now },
            },
            RankInfo = new() { IsFirstReach = to > from },
        });
        // The result has been taken, but home hasn't shown it, so the points from before are still
        // kept for the display.
        Assert.Equal(points, HomeEventManager.Instance.RankDataPrevPoint);
        GoHome();
        // The second visit would show the result again if the first hadn't marked it as done.
        // Afterwards the earlier points have caught up with the new ones.
        GoHome();
        Assert.False(HomeEventManager.Instance.IsLeagueUpLost);
        Assert.Equal(window, string.Join(", ", Seen));
        Assert.Equal((now, false), (HomeEventManager.Instance.RankDataPrevPoint, HomeEventManager.Instance.RankLeagueUp));
    }

    /// <summary>
    /// With user data in the answer the earlier count of 2 is kept until home shows the change.
    /// Without them there is nothing to show, and the count moves to 3 at once.
    /// </summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 3)] // it says nothing of the player, so nothing has changed for him
    public void The_wins_before_a_result_stay_until_home_has_shown_it(bool isWhole, int shown)
    {
        GoHome();
        Data.MastersThreeBonusData = new() { BattleCount = 2 };
        Data.TakeLeagueResult(new ProtocolCmdAppGetBattleResultResponse
        {
            UpdatedUserData = isWhole ? new() : null, MastersThreeBonusData = new() { BattleCount = 3 },
        });
        Assert.Equal(shown, HomeEventManager.Instance.ThreeBonusDataPrev!.BattleCount);
    }

    /// <summary>The deck's page in short: it only notes when it comes and goes.</summary>
    private sealed class Guestbook(List<string> visits, bool isBroken = false) : MenuPage<Guestbook>
    {
        protected override Element Body { get; } = new Panel();

        protected override IEnumerator Come()
        {
            visits.Add("in");
            // The failure comes after this yield, so a broken page has already started to come in
            // when it throws.
            yield return null;
            if (isBroken)
                throw new InvalidOperationException("The deck is broken.");
        }

        protected override IEnumerator Leave()
        {
            // Noted when the routine takes its first step, not when Leave is called, as iterators
            // run lazily.
            visits.Add("out");
            yield break;
        }
    }
}
