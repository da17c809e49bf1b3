/*
 * Checks what the league's page announces by itself and what players can open from it: news, map
 * changes, league maps, rankings and help in pictures. What has been told already is remembered in
 * Config.Prefs, so the tests on news and maps first change an entry there and then compare several
 * visits by GoHome. The picture tests open PictureDialogManager directly and follow its pages by
 * the names of the sprites. Two tests need no page and only check how places and periods are
 * worded.
 */
using System.Globalization;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Client.Tests;

/// <summary>What players look up from the league's page, and what it tells by itself.</summary>
public sealed class LookupTests : HomeWorld
{
    private static PictureDialogManager Viewer => PictureDialogManager.Instance;

    /// <summary>
    /// The sprite's name is the last part of the path: 2D/Banner/Event/News_Season is found as
    /// News_Season. Disabled images don't count.
    /// </summary>
    private static bool IsInView(string picture) =>
        Viewer.SceneObject.GetAllBelow<Image>().Any(image => image.Enabled && image.Sprite?.Name == picture);

    /// <summary>
    /// Throws when no visible button has this text, so a test has to wait until the window is
    /// there.
    /// </summary>
    private static OvButton ButtonOf(string text) => Shown<OvButton>().First(button => button.Label.Text == text);

    [Fact]
    public void A_new_season_is_announced_once()
    {
        // The base class has marked these notices as known while logging in. Taking that back
        // makes them new again for the visits below.
        foreach (var notice in Data.NotificationInfos!)
            Config.Prefs.SetBool(string.Create(CultureInfo.InvariantCulture, $"App.NotificationId.{notice.NotificationId}"), false);
        GoHome();
        Step(60);
        Assert.False(Viewer.IsOpen); // the day has begun with enough windows

        GoHome();
        StepUntil(() => Viewer.IsOpen);
        Step(30);
        Hand.Press(Key.Escape);
        StepUntil(() => !Viewer.IsOpen);
        Step(5);
        Assert.False(DialogManager.IsOpen());
        Assert.False(BackKey.Bans.IsExistsReference);

        GoHome();
        // Loading has to end before the steps are counted, or a viewer still waiting for its
        // picture would be missed.
        StepUntil(() => !AssetManager.Instance.IsLoading);
        Step(60);
        Assert.False(Viewer.IsOpen);
    }

    [Fact]
    public void New_maps_are_told_once()
    {
        // The rule that ended last before now, which takes at least one past rule in the tables.
        var former = MasterdataManager.All<MstLeagueMapRuleBaseRecord>()
            .Where(rule => rule.End < TimeUtil.ServerTime.UtcDateTime).MaxBy(rule => rule.End)!;
        // Pretends that the player last heard of the maps one day into the former rule. The checks
        // that follow make sure that this time really belongs to that rule, and that the first
        // league's maps have changed since; otherwise there would be nothing to tell.
        Config.Prefs.SetTime("App.Home.Menu.MapChangeInfoTime", former.Start.AddDays(1).InUtc());
        Assert.Equal(former.Id, DataManager.GetLeagueMapRule(Config.Prefs.GetTime("App.Home.Menu.MapChangeInfoTime"))?.Id);
        Assert.NotEqual(former.Id, DataManager.GetLeagueMapRule(TimeUtil.ServerTime)?.Id);
        Assert.NotEqual(
            LeagueInfoDialog.GetMapIDList(1, former.Id),
            LeagueInfoDialog.GetMapIDList(1, DataManager.GetLeagueMapRule(TimeUtil.ServerTime)!.Id));
        GoHome();
        GoHome();
        // CloseAll notes the titles in Seen on both visits, and this one may be there only once.
        Assert.Single(Seen, Message.Get(MstMessageEnum.LeagueMapChange));
    }

    [Theory]
    [InlineData(1, "1st", "1位")]
    [InlineData(12, "12th", "12位")]
    [InlineData(42, "42nd", "42位")]
    [InlineData(113, "113th", "113位")]
    public void Places_read_as_in_the_language(long place, string english, string japanese)
    {
        // Japanese is checked first, before the language is switched. In English the last two
        // digits count as well: 42 ends in nd, but 12 and 113 take th despite their last digits 2
        // and 3.
        Assert.Equal(japanese, Message.GetPlace(place));
        GameSetting.Lang = LanguageType.English;
        Assert.Equal(english, Message.GetPlace(place));
    }

    [Theory]
    [InlineData(LanguageType.English, false, "Dec 1 – Jan 8")]
    [InlineData(LanguageType.English, true, "Dec 1, 2026 – Jan 8, 2027")]
    [InlineData(LanguageType.Japanese, false, "12/1 ～ 1/8")]
    [InlineData(LanguageType.Japanese, true, "2026/12/1 ～ 2027/1/8")]
    public void Periods_read_as_in_the_language(LanguageType language, bool hasYear, string period)
    {
        GameSetting.Lang = language;
        // Noon in local time is handed over as UTC, so the expected days are those of the
        // machine's own time zone. The period runs over New Year, so with hasYear both ends show
        // different years.
        var start = new DateTime(2026, 12, 1, 12, 0, 0, DateTimeKind.Local).ToUniversalTime();
        var end = new DateTime(2027, 1, 8, 12, 0, 0, DateTimeKind.Local).ToUniversalTime();
        Assert.Equal(period, AppTimeUtil.GetFriendlyPeriod(start, end, hasYear));
    }

    [Fact]
    public void All_leagues_can_be_looked_at()
    {
        GoHome();
        LeagueManager.Instance.ShowLeagueInfoDialog();
        StepUntil(() => Shown<LeagueInfoMap>().Any());
        Step(20);
        // Other parts of the page may use the same icon, so only a button inside the league window
        // counts.
        var next = Shown<OvButton>().Last(button => button.Icon == Art.IconNext
            && button.SceneObject.GetAbove<LeagueInfoDialog>() is not null);
        var names = new List<string>();
        // Makes 17 passes for 16 leagues. Each notes the labels beside the button before clicking,
        // so the last entry is read after 16 clicks and must be the first league again, which
        // leaves 16 different names.
        for (var i = 0; i <= 16; i++)
        {
            names.Add(string.Concat(next.SceneObject.Parent!.Children.Select(part => part.Get<Label>()?.Text)));
            Assert.Equal(3, Shown<LeagueInfoMap>().Count());
            Hand.Click(next);
            Step(2);
        }

        Assert.Equal(names[0], names[^1]);
        Assert.Equal(16, names.Distinct().Count());
    }

    [Fact]
    public void Rankings_lead_from_the_running_season_to_past_ones()
    {
        GoHome();
        // Has to be set before the window opens, as it chooses what the window begins with.
        OptionDialogMain.AwakeDialogType = OptionDialogMain.DialogType.Ranking;
        HomeDialogManager.Instance.ShowOptionDialog();
        StepUntil(() => Shown<RankingContents>().Any());
        Step(20);
        Shown<TabListManager>().Last().ChangeTab(2);
        StepUntil(() => Shown<RankingOldSeasonItem>().Any());
        Assert.Empty(Shown<RankingContents>());

        Step(10);
        // A past season opens its ranking in place of the list of seasons. Choosing tab 2 again,
        // further down, leads back to that list.
        Hand.Click(Shown<RankingOldSeasonItem>().First().SceneObject.GetBelow<OvButton>()!);
        StepUntil(() => Shown<RankingContents>().Any());
        Step(5);
        Assert.Contains(Shown<Label>(), label => label.Text is ['L', 'v', _, ..]); // a card of the best player's last deck
        Assert.Equal(Shown<FreeSizeScrollView>().First().Width, Shown<RankingContents>().First().Width);
        Assert.Empty(Shown<RankingOldSeasonItem>());
        Shown<TabListManager>().Last().ChangeTab(2);
        StepUntil(() => Shown<RankingOldSeasonItem>().Any());

        Shown<TabListManager>().Last().ChangeTab(1);
        Step(5);
        Assert.Contains(Shown<Label>(), label => label.Text == Message.Get(MstMessageEnum.OptionNoRanking));
    }

    [Fact]
    public void Pictures_that_have_come_are_shown_without_the_others()
    {
        GoHome();
        ExpectLog("Nothing");
        // The first picture doesn't exist, which leaves a single page. Read is therefore enabled
        // at once in spite of ForceRead.
        Viewer.Open(new() { ImagePath = ["2D/Banner/Event/Nothing", "2D/Banner/Event/News_Season"], OkText = "Read", ForceRead = true });
        StepUntil(() => IsInView("News_Season"));
        Assert.True(ButtonOf("Read").IsEnable);
    }

    [Theory]
    [InlineData("2D/Banner/Event/News_Season", false)]
    [InlineData("2D/Banner/Event/Nothing", true)] // nobody can turn pages that don't come
    public void Help_has_to_be_read_to_its_end(string picture, bool canLeave)
    {
        GoHome();
        if (canLeave)
            ExpectLog("Nothing");
        var isRead = false;
        // The same path twice makes two pages, so with ForceRead the button stays disabled on the
        // first one if the picture can be loaded.
        Viewer.Open(new() { ImagePath = [picture, picture], OkText = "Read", ForceRead = true, Callback = () => isRead = true });
        Step(5);
        // Each case has its own sign that loading is over: the picture in view, or the button
        // enabled because no picture will come.
        StepUntil(() => canLeave
            ? Shown<OvButton>().Any(button => button.Label.Text == "Read" && button.IsEnable)
            : IsInView("News_Season"));
        Assert.Equal(canLeave, ButtonOf("Read").IsEnable);
        // With two pages a single turn is enough to have seen both, so the button must be enabled
        // now in either case.
        Viewer.ChangePage(-1);
        Assert.True(ButtonOf("Read").IsEnable);

        Hand.Click(ButtonOf("Read"));
        StepUntil(() => !Viewer.IsOpen);
        Assert.True(isRead);
    }

    [Fact]
    public void Enter_turns_the_pages_of_help_and_then_goes_on()
    {
        GoHome();
        var isRead = false;
        Viewer.Open(new()
        {
            ImagePath = ["2D/Banner/Event/News_Season", "2D/Banner/Event/News_Season"],
            OkText = "Read", ForceRead = true,
            Callback = () => isRead = true,
        });
        StepUntil(() => IsInView("News_Season"));
        Assert.False(ButtonOf("Read").IsEnable);
        // The first Enter only turns to the second page, which enables the button. The second one
        // closes the viewer and runs the callback.
        Hand.Press(Key.Enter);
        Step(2);
        Assert.True(ButtonOf("Read").IsEnable);
        Hand.Press(Key.Enter);
        StepUntil(() => !Viewer.IsOpen);
        Assert.True(isRead);
    }
}
