/*
 * Leads a player through the rivals' page over a season: entry, ranking, used-up battles, result,
 * and the ways back from elsewhere. MoveTo and PassTo set day and hour, Book records battles, and
 * Enter or Ask opens the page, after which the tests wait with StepUntil for it to settle. Two
 * tests put answers of their own in place of the server's through Wire.Answer and Wire.Spoil.
 * ComeBack plays the return from a battle and counts the packs opened on the way.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests.Rival;

/// <summary>The rivals' page and all that leads there and away.</summary>
public sealed class RivalPageTests : RivalWorld
{
    [Fact]
    public void A_season_takes_its_course()
    {
        MoveTo(1, 12);
        Enter();
        Assert.Equal(
            Message.Get(MstMessageEnum.RivalActiveCheckEntryBefore),
            TextOf<RivalActiveCheck>(MstMessageEnum.RivalActiveCheckEntryBefore));
        // A won masters battle on day 1 is what turns the notice from before entry to done; the
        // page is entered anew to see it.
        Book(BattleType.Masters, isWon: true);

        MoveTo(1, 13);
        Enter();
        Assert.Equal(
            Message.Get(MstMessageEnum.RivalActiveCheckEntryDone),
            TextOf<RivalActiveCheck>(MstMessageEnum.RivalActiveCheckEntryDone));

        MoveTo(2, 12);
        Enter();
        Assert.Equal(8, Shown<RivalRankingItem>().Count());
        Assert.Equal(3, Page.GetDayBattleCountRemain());
        Assert.Empty(Shown<RivalActiveCheck>());
        var last = Shown<RivalBtnDay>().Last();
        Assert.True(Hand.PlaceOf(last).Y + last.Height / 2 - last.RowHeight > FooterManager.Height); // the footer leaves it free
        last.OnTapDetail();
        Step(2);
        var balloon = last.SceneObject.GetBelow<Canvas>()!;
        Assert.True(Hand.PlaceOf(balloon).Y - balloon.Height / 2 > FooterManager.Height); // and all that is said about it
        last.OnTapDetail();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League);
        StepUntil(() => !IsThere && Pages.IsEndFooterAnimation);
        Ask();
        StepUntil(() => IsThere && !Page.IsSettingUp);
        Step(30);
        Assert.False(Page.IsPerforming); // the opening is over for good

        // Three battles take the day's remaining count from 3 to 0.
        for (var i = 0; i < 3; i++)
            Book(BattleType.Rival);
        MoveTo(2, 13);
        Enter();
        Assert.Equal(0, Page.GetDayBattleCountRemain());

        MoveTo(7, 12);
        Enter();
        Assert.Single(Shown<RivalResult>());
        Assert.Empty(Shown<RivalBattleStartButton>());

        var cutIn = Components.Find<RivalCutIn>()!;
        // Rank 8 in the arena and 0 in the season: the check below compares whole texts, so it
        // fails for a label that says just 0 and not for one that says 10.
        cutIn.StartCutInSeasonEnd(new(MstRivalGroupEnum.GROUP_BISHOP, RankOrderArena: 8, RankOrderSeason: 0));
        // Who has no place isn't the 0th.
        Assert.DoesNotContain("0", cutIn.View.SceneObject.GetAllBelow<Label>().Select(label => label.Text));
    }

    /// <summary>It still knows the day of the last visit, whose battles have ended meanwhile.</summary>
    [Fact]
    public void Who_comes_back_in_the_pause_sees_the_next_day()
    {
        MoveTo(2, 12);
        Enter();
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League);
        StepUntil(() => !IsThere && Pages.IsEndFooterAnimation);
        // At hour 23.1 the battles of day 2 have closed and those of day 3 haven't begun. No
        // dialog may come, since the page wasn't open when the day's battles ended.
        PassTo(2, 23.1);
        Ask();
        StepUntil(() => IsThere && !Page.IsSettingUp);
        Step(30);
        Assert.Null(Title);
        Assert.NotEmpty(Shown<RivalBattleStartButton>());

        PassTo(3, 0.1); // now they change before his eyes
        StepUntil(() => Title == Message.Get(MstMessageEnum.RivalKickOutDialogTitle));
    }

    /// <summary>The last battle of a day may end after it, and that of the last day when everybody's points are counted.</summary>
    [Theory]
    [InlineData(2, 12, true)]
    [InlineData(2, 23.05, true)]
    [InlineData(6, 23.05, false)]
    public void The_chest_of_a_day_opens_however_late(int day, double hours, bool stays)
    {
        MoveTo(day, 11);
        Enter();
        PassTo(day, hours);
        // The battles are dated 0.1 hours back: at hour 23.05 that is 22.95, still before the
        // day's battles close at 23.
        for (var i = 0; i < 3; i++)
            Book(BattleType.Rival, isWon: true, hoursAgo: 0.1);
        Run(new ProtocolGame().SendGetRivalBattleResult(new BattleBookKeepData()));
        // The chest gives one pack on the first return and none on the second, so it isn't opened
        // twice.
        Assert.Equal(1, ComeBack());
        StepUntil(() => IsThere == stays && !IsAsking);
        Assert.Equal(0, ComeBack());
    }

    [Fact]
    public void A_refused_battle_is_told_on_the_page()
    {
        MoveTo(2, 12);
        Enter();
        // A null leaves the request to the server, so the entry alone is refused.
        Wire.Answer = request => request is ProtocolCmdAppRivalBattleEntryRequest
            ? new ProtocolCmdAppRivalBattleEntryResponse { ResCode = (int)AppResCode.RivalClosed }
            : null;
        Hand.Click(StartButton);
        StepUntil(() => Messages.Length > 0);
        StepUntil(() => !IsAsking);
        Assert.True(IsThere);
        Assert.False(Page.IsPerforming);
    }

    /// <summary>Home always gets ready, also for who comes back from a battle. A page without anything to show isn't one.</summary>
    [Theory]
    [InlineData("nothing", true)]
    [InlineData("refused", false)]
    [InlineData("garbled", false)]
    public void Bad_answers_leave_a_way_on(string fault, bool stays)
    {
        MoveTo(2, 12);
        Enter();
        // The "nothing" answer is a success with the stored season id and no more. The garbled
        // case gives null here, since its bytes are replaced on the wire below.
        Wire.Answer = request => request is not ProtocolCmdAppRivalGetDataRequest ? null : fault switch
        {
            "nothing" => new ProtocolCmdAppRivalGetDataResponse
            {
                ResCode = 1, RivalSeasonId = Config.Prefs.GetInt(RivalManager.ConfigKeySeasonStart),
            },
            "refused" => new ProtocolCmdAppRivalGetDataResponse { ResCode = (int)AppResCode.RivalInvalidRequest },
            _ => null,
        };
        if (fault == "garbled")
        {
            ExpectLog("The server's answer can't be read");
            Wire.Spoil = path => path.EndsWith("/getdata", StringComparison.Ordinal) ? ("application/x-msgpack", [0x93, 1, 2, 3]) : null;
        }

        // The saved page makes home open on the rivals' page by itself, so the bad answer arrives
        // while home is getting ready.
        HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.Rival);
        GoHome();
        StepUntil(() => IsThere == stays && !Page.IsComing);
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Deck);
        StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.Deck);
    }

    /// <summary>As after a battle, whose scene has fetched the result.</summary>
    /// <returns>How many packs were opened.</returns>
    private int ComeBack()
    {
        RivalManager.PlayAfterBattleCutIn = true;
        HomeMultiSceneManager.SavePage(HomeMultiSceneManager.Scene.Rival);
        SequenceManager.Instance.LoadHome();
        // The old home must go first, or the next wait could be fulfilled by it at once.
        StepUntil(() => !HomeSequence.Exists || !HomeSequence.IsStateMain());
        var (packs, isOpening) = (0, false);
        StepUntil(() =>
        {
            CloseAll();
            if (Engine.Time.FrameCount % 10 == 0)
                Tap();
            // SkipPack may be true for several frames running, so only the change from false to
            // true counts: false, true, true, false, true makes two packs.
            var wasOpening = isOpening;
            isOpening = SkipPack();
            packs += isOpening && !wasOpening ? 1 : 0;
            return HomeSequence.IsStateMain() && !Page.IsPerforming;
        });
        Step(60);
        return packs;
    }

    /// <summary>
    /// Gives the message back when some label shows exactly that text, and null otherwise. Single
    /// demands that just one T is shown.
    /// </summary>
    private static string? TextOf<T>(MstMessageEnum wanted) where T : Component =>
        Shown<T>().Single().SceneObject.GetAllBelow<Label>()
            .Select(label => label.Text)
            .FirstOrDefault(text => text == Message.Get(wanted));
}
