using Qel.Client.App;
using Qel.Client.Master;
using Qel.Client.Tests.Home;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Server;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Rival;

/// <summary>The rivals' page through their two weeks, by mouse and keys, against a real server.</summary>
public sealed class RivalPageTests() : HomeWorld(options: options => options with
{
    StartLeague = 6,
    StartGifts = new Dictionary<MstItemEnum, int> { [MstItemEnum.FREECRYSTAL] = 70 },
})
{
    private static readonly MasterTables _local = MasterTables.Load();

    private long _season;

    private static RivalManager Page => RivalManager.Instance;

    private static bool IsThere => HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.Rival;

    private static string[] Messages =>
        [.. Components.All<Modeless>().Where(message => message.SceneObject.IsActive).Select(message => message.SceneObject.GetBelow<Label>()!.Text).Where(text => text.Length > 0)];

    [Fact]
    public void A_season_takes_its_course()
    {
        MoveTo(1, 12);
        Enter();
        Assert.Equal(Message.Get(MstMessageEnum.RivalActiveCheckEntryBefore), TextOf<RivalActiveCheck>(MstMessageEnum.RivalActiveCheckEntryBefore));
        Book(BattleType.Masters);

        MoveTo(1, 13);
        Enter();
        Assert.Equal(Message.Get(MstMessageEnum.RivalActiveCheckEntryDone), TextOf<RivalActiveCheck>(MstMessageEnum.RivalActiveCheckEntryDone));

        MoveTo(1, 23.5);
        Refuse(MstMessageEnum.RivalCannotEnterGrouping);

        MoveTo(2, 12);
        Enter();
        Assert.Equal(8, Shown<RivalRankingItem>().Count());
        Assert.Equal(3, Page.GetDayBattleCountRemain());
        Assert.NotEmpty(Shown<RivalBattleStartButton>());
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League);
        StepUntil(() => !IsThere && Pages.IsEndFooterAnimation);
        Ask();
        StepUntil(() => IsThere && !Page.IsSettingUp);
        Step(30);
        Assert.False(Page.IsPerforming); // the opening is over for good

        for (var i = 0; i < 3; i++)
            Book(BattleType.Rival);
        MoveTo(2, 13);
        Enter();
        Assert.Equal(0, Page.GetDayBattleCountRemain());

        MoveTo(6, 23.5);
        Refuse(MstMessageEnum.RivalCannotEnterAggregating);

        MoveTo(7, 12);
        Enter();
        Assert.Single(Shown<RivalResult>());
        Assert.Empty(Shown<RivalBattleStartButton>());
    }

    [Fact]
    public void A_refused_battle_is_told_on_the_page()
    {
        MoveTo(2, 12);
        Enter();
        Wire.Answer = request => request is ProtocolCmdAppRivalBattleEntryRequest ? new ProtocolCmdAppRivalBattleEntryResponse { ResCode = (int)AppResCode.RivalClosed } : null;
        Hand.Click(Shown<RivalBattleStartButton>().Single().SceneObject.GetBelow<OvButton>()!);
        StepUntil(() => Messages.Length > 0);
        StepUntil(() => !IsAsking);
        Assert.True(IsThere);
        Assert.False(Page.IsPerforming);
    }

    /// <summary>Goes home, opens the page by its icon, and looks at all that it shows first.</summary>
    private void Enter()
    {
        GoHome();
        Ask();
        StepUntil(() => IsThere && !Page.IsSettingUp);
        StepUntil(() =>
        {
            Hand.ClickAt(new(640, 200));
            Step(10);
            return !Page.IsPerforming && !IsAsking;
        });
    }

    private void Refuse(MstMessageEnum reason)
    {
        GoHome();
        Ask();
        StepUntil(() => Messages.Length > 0);
        Assert.Equal(Message.Get(reason), Messages[0]);
        Assert.False(IsThere);
    }

    private static void Ask() => FooterManager.Instance.OnTouchIcon((int)HomeMultiSceneManager.Scene.Rival);

    private static string? TextOf<T>(MstMessageEnum wanted) where T : Component =>
        Shown<T>().Single().SceneObject.GetAllBelow<Label>().Select(label => label.Text).FirstOrDefault(text => text == Message.Get(wanted));

    /// <summary>The server's clock goes there, and the player logs in anew.</summary>
    private void MoveTo(int day, double hours)
    {
        var now = DateTime.UtcNow;
        if (_season == 0)
            _season = RivalCalendar.NumberAt(now) + 1;
        Wire.Options = Wire.Options with { Ahead = RivalCalendar.StartOf(_season, day).AddHours(hours) - now };
        Wire.StartServer();
        MasterdataManager.Fill(type => type == typeof(MstRivalSeasonBaseRecord) ? Wire.Server.MasterData.Rows<MstRivalSeasonBaseRecord>()
            : type == typeof(MstTriBaseRecord) ? Wire.Server.MasterData.Rows<MstTriBaseRecord>() : _local.Get(type));
        Run(LogIn(isNew: false));
    }

    /// <summary>A battle that is lost at once.</summary>
    private void Book(BattleType type)
    {
        var (server, dice) = (Wire.Server, new Random(1));
        var user = server.Players.Load(UserDataSingleton.Instance.userData.UserId).User;
        var own = Combatant.Deal(user.DisplayData!, user.Deckes![0], dice) with { Entered = server.Now };
        var plan = new BattlePlan(server.StoredBattles.NextId(), type, 10101, 1, server.Now, own, server.Computers.Enter(server.Computers.Of(1)[0], default, dice));
        var nothing = new BattleFeats(0, 0, 0, []);
        BattleResults.Book(server, plan, new(BATTLE_RESULT.Result_VisitorWin, 0, 2, TimeSpan.FromMinutes(2), TeamType.TType_Home, nothing, nothing, 0), default);
    }
}
