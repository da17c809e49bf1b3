/*
 * Opens the league's battle button on a bare canvas and checks the gold boost, its balloon, and
 * the windows that stop a player. The constructor replaces one master table with the single record
 * _boost, which a test may still change before it calls Open. Tests then move the server time, the
 * preferences or the decks, and read the outcome from texts, the balloon or the dialog.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Client.Tests.Home;

/// <summary>The league's battle button: whom it lets in, and what it promises.</summary>
public sealed class BattleStartTests : World
{
    /// <summary>
    /// The preference that holds when the balloon was closed, as a date in invariant format.
    /// </summary>
    private const string Closed = "App.Home.Balloon.GoldBoostTime";

    /// <summary>
    /// Loaded once for the class, while the constructor runs again for each test.
    /// </summary>
    private static readonly MasterTables _tables = MasterTables.Load();

    private readonly UserData _user = NewPlayer.Create();
    private readonly MstLeagueBattleRewardBaseRecord _boost = new() { Id = 9, WinGold = 50, WinGoldPerDay = 500 };

    public BattleStartTests()
    {
        GameSetting.Lang = LanguageType.English;
        _boost.End = TimeUtil.ServerTime.UtcDateTime.AddSeconds(30);
        // The boost record is handed over by reference: a test that sets its end later still
        // reaches the button with it.
        MasterdataManager.Fill(type => type == _boost.GetType() ? [_boost] : _tables.Get(type));
        Place(new AssetManager());
        Place(new DialogManager());
        Place(new DataManager { User = _user, LastLoginTime = TimeUtil.ServerTime });
    }

    /// <summary>
    /// What was won is the daily 500 less the rest: 380 left gives 120. With 900 left the
    /// difference would be -400, and 0 is shown.
    /// </summary>
    [Theory]
    [InlineData(380, "120", "/500")]
    [InlineData(900, "0", "/500")] // more is left than there ever was
    public void Extra_gold_is_shown_until_its_time_is_over(int remaining, string won, string most)
    {
        DataManager.Instance.MastersRewardGoldInfo = new MastersRewardGoldInfo { RemainingGold = remaining };
        var start = Open();
        Assert.Contains(won, Texts(start));
        Assert.Contains(most, Texts(start));
        Assert.Contains(Texts(start), text => text.StartsWith("Gold boost", StringComparison.Ordinal));

        // The boost ends 30 seconds after the setup, so 31.5 is just past it.
        TimeUtil.SetServerTime(TimeUtil.ServerTime.AddSeconds(31.5));
        Step(2);
        Assert.DoesNotContain(most, Texts(start));
    }

    /// <summary>
    /// An empty or unreadable date counts as never closed, so the balloon shows. A date of today
    /// keeps it away.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("nonsense", true)]
    [InlineData("today", false)]
    public void The_balloon_comes_back_on_the_next_day(string closed, bool isShown)
    {
        // The boost must outlast the jump of two days below, or the balloon would stay away for
        // another reason.
        _boost.End = TimeUtil.ServerTime.UtcDateTime.AddDays(5);
        Config.Prefs.SetString(
            Closed,
            closed == "today" ? TimeUtil.ServerTime.ToString(System.Globalization.CultureInfo.InvariantCulture) : closed);
        var start = Open();
        Assert.Equal(isShown, start.SceneObject.GetBelow<MenuFooterInfoBalloon>() is not null);

        start.SetBattleStartBalloonOff();
        // Setting the button up again on the same day must not bring the balloon back, since the
        // closing has been remembered.
        start.InitBattleStartButton();
        Step(20);
        Assert.Null(start.SceneObject.GetBelow<MenuFooterInfoBalloon>());

        TimeUtil.SetServerTime(TimeUtil.ServerTime.AddDays(2));
        start.InitBattleStartButton();
        Step();
        Assert.NotNull(start.SceneObject.GetBelow<MenuFooterInfoBalloon>());
    }

    /// <summary>
    /// Pages count from 0 but are named from 1, so 0 and 2 appear as 01 and 03. While some decks
    /// remain, the window offers a second button.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 2 }, "DECK  01 03", 2)]
    [InlineData(new[] { 0, 1, 2, 3, 4 }, "None of your decks", 1)] // only an OK: there is no way in
    public void Decks_that_the_league_forbids_are_told(int[] pages, string text, int buttons)
    {
        DataManager.Instance.InitSettingId();
        // Eight copies of one bond card make a deck that the league doesn't accept.
        var bond = new CardData { CardId = _tables.Get<MstCardRecord>().First(card => card.IsBonds()).Id, Level = 1 };
        foreach (var page in pages)
            _user.Deckes![page].Cards = [.. Enumerable.Repeat(bond, 8)];
        // The home data are set up after the decks were changed and before the click that checks
        // them.
        var decks = Place(new HomeDataManager());
        decks.Init();

        Hand.Click(Open().SceneObject.GetBelow<LeagueBattleStartButton>()!);
        Step(20);
        var window = Components.Find<OvDialog>()!;
        Assert.Contains(window.SceneObject.GetAllBelow<TextElement>(), label => label.Text.Contains(text, StringComparison.Ordinal));
        Assert.Equal(buttons, window.Buttons.Count);
    }

    /// <summary>It may have brought a new season, which begins at the login.</summary>
    [Fact]
    public void A_new_day_begins_before_its_first_battle()
    {
        var start = Open();
        TimeUtil.SetServerTime(TimeUtil.ServerTime.AddDays(1));
        // The click leads to the login window instead of a battle, because the server's day has
        // changed since the last login.
        Hand.Click(start.SceneObject.GetBelow<LeagueBattleStartButton>()!);
        Step(20);
        Assert.Equal(Message.Get(MstMessageEnum.ReloginTitle), Components.Find<OvDialog>()!.SceneObject.GetBelow<TitleRibbon>()!.Text);
    }

    private static LeagueBattleStart Open()
    {
        // The element has to be in a canvas before its button is set up, and the three steps let
        // it build what the tests read.
        var start = new LeagueBattleStart(() => true);
        Place(new Canvas { Children = [start] });
        start.InitBattleStartButton();
        Step(3);
        return start;
    }

    private static IEnumerable<string> Texts(Component place) => place.SceneObject.GetAllBelow<TextElement>().Select(text => text.Text);
}
