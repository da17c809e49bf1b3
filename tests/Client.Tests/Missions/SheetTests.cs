/*
 * Checks the sheet of daily missions and the links that lead away from it. SheetTests places a
 * TearoffMissionMain on a canvas and gives it data with Init; a later Init is compared with what
 * was shown before, which decides the rewards to present and the day that stays open.
 * MissionLinkTests runs the whole home screen instead and follows links from the mission window to
 * pages, battles and the profile.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using static Qel.Shared.Constants.MissionDef.MissionClearStatus;

namespace Qel.Client.Tests.Missions;

/// <summary>A sheet of two days with two missions each. Three steps bring rewards.</summary>
public sealed class SheetTests : World
{
    private const long Sheet = 5;

    private static readonly MasterTables _tables = MasterTables.Load();

    /// <summary>
    /// These rows replace whole tables, and the other tables come from the real content. The steps
    /// are out of order on purpose of the test: sorted by count they are 5, 10 and 20 and bring
    /// 200, 300 and 100 gold.
    /// </summary>
    private static readonly Dictionary<Type, IMasterRecord[]> _rows = new()
    {
        [typeof(MstTearoffMissionRecord)] = [Row(11, 1), Row(12, 1), Row(21, 2), Row(22, 2)],
        [typeof(MstTearoffMissionRewardRecord)] = [Step(20, reward: 1), Step(5, reward: 2), Step(10, reward: 3)],
        [typeof(MstMissionRewardRecord)] = [Gold(1, 100), Gold(2, 200), Gold(3, 300)],
    };

    private readonly TearoffMissionMain _sheet;

    public SheetTests()
    {
        Startup.Run(NewPlayer.Create());
        MasterdataManager.Fill(type => _rows.GetValueOrDefault(type) ?? _tables.Get(type));
        Place(new SpecialPerformanceManager());
        Place(new Canvas { Children = [_sheet = new TearoffMissionMain { Width = 1000, Height = 500 }] });
        Step(3);
    }

    /// <summary>
    /// Each of the three steps takes a third of the gauge. With 7 done, step 5 is reached (index 0)
    /// and 2 of the 5 up to step 10 are done, which gives (1 + 2/5) / 3. Below the first step the
    /// index is -1, and beyond 20 the gauge stays at 1.
    /// </summary>
    [Theory]
    [InlineData(0, -1, 0)]
    [InlineData(5, 0, 1 / 3f)] // just there
    [InlineData(7, 0, 1.4f / 3)] // two of the five to the next step
    [InlineData(20, 2, 1)]
    [InlineData(99, 2, 1)]
    public void Steps_are_equally_long_whatever_they_take(long done, int reached, float part)
    {
        var data = new TearoffMissionRewardList.Data(new() { TearOffId = Sheet, CompletedCount = done });
        Assert.Equal((reached, 20), (data.MaxClearIndex, data.MaxCompletedCount));
        Assert.Equal(part, data.GaugeValue, 0.001f);
    }

    [Fact]
    public void Missions_wait_for_their_day_whatever_the_server_says()
    {
        // The states go to missions 11, 12, 21 and 22 in this order, so the last two belong to day
        // 2.
        var own = Make(days: 1, done: 0, Clear, Gotreward, Clear, Clear);
        _sheet.Init(own);
        Assert.Equal([Clear, Gotreward], Shown);

        // Day 2 hasn't come, so its clear missions are shown as in progress. The data that was
        // passed in must keep its own states, or they would be lost for the day when they count.
        Choose(2);
        Assert.Equal([Inprogress, Inprogress], Shown);
        Assert.Equal((int)Clear, own.MissionDatas![2].Status);

        // The player stays on the day that he looks at.
        _sheet.Init(Make(days: 2, done: 0, Gotreward, Gotreward, Clear, Inprogress));
        Assert.Equal([Clear, Inprogress], Shown);
    }

    [Fact]
    public void Every_step_on_the_way_brings_its_reward()
    {
        // The first Init only sets the starting point, below the first step. Going from 4 to 12
        // passes the steps at 5 and 10, so two windows follow one another, with 200 and 300.
        _sheet.Init(Make(days: 1, done: 4));
        _sheet.Init(Make(days: 1, done: 12));
        List<string> rewards = [];
        for (var i = 0; i < 2; i++)
        {
            StepUntil(() => Components.Find<ComItemGet>() is not null);
            // The window gets time to come in. By then touches must be let through again, or the
            // player couldn't close it.
            Step(90);
            rewards.Add(Components.Find<ComItemGet>()!.SceneObject.GetBelow<ItemUI>()!.Num!.Text);
            Assert.False(Connecting.Instance.IsTouchBlocking);
            Hand.Press(Key.Enter);
            StepUntil(() => Components.Find<ComItemGet>() is null);
        }

        Assert.Equal(["x200", "x300"], rewards);
        // The sheet is done only when the blocking has ended and the new count is on the page. The
        // next Init would otherwise meet rewards that are still being shown.
        StepUntil(() => !Connecting.Instance.IsTouchBlocking && _sheet.SceneObject.GetAllBelow<Label>().Any(label => label.Text == "12"));

        // What the player has seen doesn't come again.
        _sheet.Init(Make(days: 1, done: 12));
        Step(120);
        Assert.Null(Components.Find<ComItemGet>());
    }

    private MissionClearStatus[] Shown => [.. _sheet.MissionList.MissionDatas.Select(mission => (MissionClearStatus)mission.Status)];

    /// <summary>
    /// This overload makes a master row, while Step with one argument lets the world run on.
    /// </summary>
    private static MstTearoffMissionRewardRecord Step(int count, long reward) =>
        new() { Id = Sheet, CompleteCnt = count, RewardId = reward };

    private static MstMissionRewardRecord Gold(long id, int count) =>
        new() { Id = id, ItemType = (long)MstItemTypeEnum.ITEM, ItemId = (long)MstItemEnum.GOLD, ItemCount = count };

    private static MstTearoffMissionRecord Row(long mission, long day) =>
        new() { Id = Sheet, MissionId = mission, Days = day, LinkType = (long)MstWebLinkTypeEnum.DECK };

    /// <summary>
    /// Zip ends with the shorter side, so a call without states makes a sheet without missions.
    /// </summary>
    private static TearOffData Make(long days, long done, params MissionClearStatus[] states) => new()
    {
        TearOffId = Sheet, Days = days, CompletedCount = done, LimitDateTime = TimeUtil.ServerTime.AddDays(3),
        MissionDatas = [.. _rows[typeof(MstTearoffMissionRecord)].Cast<MstTearoffMissionRecord>()
            .Zip(states, (row, state) => new MissionData { MissionId = row.MissionId, Status = (int)state })],
    };

    /// <summary>
    /// Days count from 1 and tabs from 0. The steps around the click let the page take in the last
    /// Init and then the click.
    /// </summary>
    private void Choose(int day)
    {
        Step(2);
        Hand.Click(_sheet.SceneObject.GetAllBelow<TearoffMissionSwitchTabItem>()[day - 1]);
        Step(2);
    }
}

/// <summary>Where the missions of sheets lead.</summary>
public sealed class MissionLinkTests() : Home.HomeWorld(options: options => options with { StartLeague = 16 })
{
    // All links are followed in one session, so each round starts from the page where the last one
    // ended. No two neighbours in the list share a page, so a link that did nothing would be
    // noticed.
    [Fact]
    public void Links_close_the_missions_and_lead_to_their_page()
    {
        GoHome();
        foreach (var (link, page) in new[]
        {
            (MstWebLinkTypeEnum.DAILY, HomeMultiSceneManager.Scene.Shop), (MstWebLinkTypeEnum.HOME, HomeMultiSceneManager.Scene.League),
            (MstWebLinkTypeEnum.DECK, HomeMultiSceneManager.Scene.Deck), (MstWebLinkTypeEnum.CARD_CRAFT, HomeMultiSceneManager.Scene.Shop),
        })
        {
            LeagueManager.Instance.ShowSpecialMissionDialog();
            StepUntil(() => Components.Find<TearoffMissionContent>() is not null);
            Pages.MoveWebLink(link);
            // The page number alone isn't enough: the footer must have come to rest and the
            // dialogs must be gone before the next round opens the window again.
            StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)page
                && Pages.IsEndFooterAnimation
                && Components.Find<OvDialog>() is null);
        }
    }

    [Theory]
    [InlineData(MstWebLinkTypeEnum.BATTLE)]
    [InlineData(MstWebLinkTypeEnum.BATTLELIVE)]
    public void Battles_begin_from_the_page_with_the_missions(MstWebLinkTypeEnum link)
    {
        GoHome();
        LeagueManager.Instance.ShowSpecialMissionDialog();
        StepUntil(() => Components.Find<TearoffMissionContent>() is not null);
        Pages.MoveWebLink(link);
        // Both links have to close the mission window. BATTLE then starts the search for an
        // opponent, seen by a state other than None, while BATTLELIVE opens a dialog of its own.
        StepUntil(() => Components.Find<SpecialMissionDialogMain>() is null
            && (link == MstWebLinkTypeEnum.BATTLE
                ? HomeMatcihngManager.Instance.NowState != HomeMatcihngManager.State.None
                : Components.Find<LeagueHblDialog>() is not null));
    }

    [Fact]
    public void A_link_leads_to_the_players_own_profile()
    {
        GoHome();
        Pages.MoveWebLink(MstWebLinkTypeEnum.PROFILE);
        StepUntil(() => Components.Find<ProfileDialogMain>() is not null);
    }
}
