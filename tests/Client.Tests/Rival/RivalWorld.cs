using Qel.Client.App;
using Qel.Client.Master;
using Qel.Client.Tests.Home;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Server;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Rival;

/// <summary>A player at any moment of the rivals' two weeks, against a real server.</summary>
public abstract class RivalWorld : HomeWorld
{
    private static readonly MasterTables _local = MasterTables.Load();

    private readonly TestDay _clock;
    private readonly long _season = RivalCalendar.NumberAt(TestDay.Start) + 1;

    /// <param name="points">Those of the player in the league; as a rule he is in the sixth one.</param>
    protected RivalWorld(long points = 1000) : this(new TestDay(), points)
    {
    }

    private RivalWorld(TestDay clock, long points) : base(options: options => options with
    {
        Time = clock,
        StartPoints = points,
    }) => _clock = clock;

    private protected static RivalManager Page => RivalManager.Instance;

    private protected static bool IsThere => HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.Rival;

    private protected static string[] Messages => [.. Notes.Select(note => note.Text).Where(text => text.Length > 0)];

    private protected static OvButton StartButton => Shown<RivalBattleStartButton>().Single().SceneObject.GetBelow<OvButton>()!;

    private static IEnumerable<Label> Notes => Shown<Modeless>().Select(message => message.SceneObject.GetBelow<Label>()!);

    private protected static void Ask() => FooterManager.Instance.OnTouchIcon((int)HomeMultiSceneManager.Scene.Rival);

    /// <summary>Where there is nothing but the stage.</summary>
    private protected static void Tap() => Hand.ClickAt(new(640, 330));

    /// <summary>What was told before has gone, but its words are still there.</summary>
    private protected static void ForgetMessages()
    {
        foreach (var note in Notes)
            note.Text = "";
    }

    /// <summary>The player taps until nothing is performed any more.</summary>
    private protected static void WatchAll() => StepUntil(() =>
    {
        Tap();
        Step(10);
        return !Page.IsPerforming && !IsAsking;
    });

    /// <summary>Goes home, opens the page by its icon, and looks at all that it shows first.</summary>
    private protected void Enter()
    {
        GoHome();
        Ask();
        StepUntil(() => IsThere && !Page.IsSettingUp);
        WatchAll();
    }

    /// <summary>So late is it now, also for a game that stays where it is.</summary>
    private protected void PassTo(int day, double hours)
    {
        _clock.Ahead = RivalCalendar.StartOf(_season, day).AddHours(hours) - TimeUtil.LocalTime.UtcDateTime;
        TimeUtil.SetServerTime(_clock.GetUtcNow());
    }

    /// <summary>So late is it when the player logs in anew.</summary>
    private protected void MoveTo(int day, double hours)
    {
        PassTo(day, hours);
        var master = Wire.Server.MasterData;
        MasterdataManager.Fill(type => type == typeof(MstRivalSeasonBaseRecord) ? master.Rows<MstRivalSeasonBaseRecord>()
            : type == typeof(MstTriBaseRecord) ? master.Rows<MstTriBaseRecord>() : _local.Get(type));
        Run(LogIn(isNew: false));
        Run(ReadNews()); // a season of the league may have begun
    }

    /// <summary>A battle that is over at once.</summary>
    /// <param name="type">What it counts for.</param>
    /// <param name="isWon">The player has won it.</param>
    /// <param name="hoursAgo">When he lined up for it.</param>
    private protected void Book(BattleType type, bool isWon = false, double hoursAgo = 0)
    {
        var (server, dice) = (Wire.Server, new Random(1));
        var user = server.Players.Load(UserDataSingleton.Instance.userData.UserId).User;
        var own = Combatant.Deal(user.DisplayData!, user.Deckes![0], dice) with { Entered = server.Now.AddHours(-hoursAgo) };
        var plan = new BattlePlan(
            server.StoredBattles.NextId(), type, 10101, 1, server.Now, own,
            server.Computers.Enter(server.Computers.Of(1)[0], default, dice));
        var nothing = new BattleFeats(0, 0, 0, []);
        BattleResults.Book(
            server, plan,
            new(
                isWon ? BATTLE_RESULT.Result_HomeWin : BATTLE_RESULT.Result_VisitorWin,
                0, 2, TimeSpan.FromMinutes(2), TeamType.TType_Home, nothing, nothing, 0),
            default);
    }
}
