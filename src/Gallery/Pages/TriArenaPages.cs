/*
 * Stages the tri-arena event in several states and lists its windows. Each page gives a user and
 * his wins by day; Build writes them into the shared managers, sets up a sample server that
 * answers with the same user, and lets Visit load the home scene on the rival page. For a player
 * who has just won, Before works out the older state, which Visit saves before the scene loads.
 * BuildWindows needs no such journey and shows the openers on a board. Both ways call BeginEvent
 * first, so the event is running whatever the real date.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>The tri-arena on its days, as the player comes back from a battle, and its windows.</summary>
internal static class TriArenaPages
{
    private const int League = 6;

    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Announced", () => OpenInfo(TriArenaState.State.Notice)), ("Battles are on", () => OpenInfo(TriArenaState.State.Battle)),
        ("Another try", () => DialogManager.OpenModeless(
            new Dialog.Element<TriArenaRetryDialog>(MstMessageEnum.RivalAgainDialogTitle, () => new TriArenaRetryDialog())
            {
                ContentsInit = dialog => dialog.Init(new() { Day = 2, HighScoreWinStreak = 1 }, 30),
            }.No().Yes(),
            DialogManager.DialogType.App, DialogManager.DialogTemplateType.Rival)),
        ("The end", () => DialogManager.OpenModeless(
            new Dialog.Element(MstMessageEnum.TriArenaDialogTitle, MstMessageEnum.TriArenaKickOutDialogMessage).Ok(),
            DialogManager.DialogType.App, DialogManager.DialogTemplateType.Rival)),
    ];

    /// <summary>
    /// The pairs are wins in a row and the best so far, beginning with day one. ChallangeDay tells
    /// which day is being played: in TriArenaRetry it is 2 while the event is on day 4.
    /// </summary>
    public static IReadOnlyList<Page> All { get; } =
    [
        new("TriArena", () => Build(new() { Day = 3, ChallangeDay = 3 }, (3, 3), (0, 1), (1, 1))),
        new("TriArenaFirstDay", () => Build(new() { Day = 1, ChallangeDay = 1 })),
        new("TriArenaThreeWins", () => Build(new() { Day = 5, ChallangeDay = 5 }, (3, 3), (3, 3), (0, 2), (3, 3), (3, 3))),
        new("TriArenaRetry", () => Build(new() { Day = 4, ChallangeDay = 2, IsReChallange = true }, (3, 3), (1, 1), (0, 2), (0, 0))),
        new("TriArenaReward", () => Build(new() { Day = 2, ChallangeDay = 2 }, hasWon: true, (3, 3), (3, 3))),
        new("TriArenaWindows", BuildWindows),
    ];

    private static IEnumerable<SceneObject> Build(TriArenaUserData user, params (int Streak, int Best)[] days) =>
        Build(user, hasWon: false, days);

    /// <param name="user">How far the player is.</param>
    /// <param name="hasWon">He comes from a battle that he has won.</param>
    /// <param name="days">Wins in a row, now and at best.</param>
    private static IEnumerable<SceneObject> Build(TriArenaUserData user, bool hasWon, params (int Streak, int Best)[] days)
    {
        Toolkit.Start();
        // Has to come before the screens are built, since they are to find the event running.
        BeginEvent();
        var data = DataManager.Instance;
        data.User = NewPlayer.Create(League);
        data.InitSettingId();
        user.LeagueId = League;
        // There are always five records, one a day. Days without a pair get the default (0, 0), so
        // TriArenaFirstDay, which gives none, has five empty records.
        user.DailyRecordList = [.. Enumerable.Range(1, 5)
            .Select(day => RecordOf(day, days.ElementAtOrDefault(day - 1)))];
        data.TriArenaUserData = user;
        // Set on both paths, not only after a win, as the flag is static and would otherwise keep
        // the value from the page before. The rewards below are cleared for the same reason.
        TriArenaManager.PlayAfterBattleCutIn = hasWon;
        data.TriArenaRewards = hasWon ? MakeRewards() : null;
        // The answer holds the very object given to the data manager, so asking the server changes
        // nothing on the page.
        var server = new SampleServer().On((ProtocolCmdAppTriArenaGetUserInfoRequest _) =>
            new ProtocolCmdAppTriArenaGetUserInfoResponse { TriArenaUserData = user });
        return
        [
            server.SceneObject, new HomeSequence { Enabled = false }.SceneObject,
            new Visit(hasWon ? Before(user) : null).SceneObject, .. HomeScenes.BuildScreen(),
        ];
    }

    private static List<ItemModel> MakeRewards() =>
    [
        Give(MstItemEnum.FREEGOLD, 150, EnumAddType.TriDailyWinStreakReward),
        Give(MstItemEnum.OPENTICKET_BRONZE, 2, EnumAddType.TriTotalWinReward),
    ];

    private static ItemModel Give(MstItemEnum item, int count, EnumAddType reason) =>
        new() { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)item, ItemCount = count, Tag = reason };

    private static TriArenaDailyRecord RecordOf(int day, (int Streak, int Best) wins) =>
        new() { Day = day, WinStreak = wins.Streak, HighScoreWinStreak = wins.Best };

    /// <summary>The event is on its third day, whatever day it is.</summary>
    private static void BeginEvent()
    {
        // All seasons get the same dates, written into the master records themselves. With the
        // extra hour, the notice began 71 hours ago and the battles 47 hours ago, and the end is
        // 73 hours away.
        foreach (var season in MasterdataManager.All<MstTriBaseRecord>())
            (season.NoticeStart, season.Start, season.End) = (Day(-3), Day(-2), Day(3));

        static DateTime Day(int from) => TimeUtil.ServerTime.UtcDateTime.AddDays(from).AddHours(1);
    }

    /// <summary>
    /// The state goes to the constructor and to Init alike, and the two must agree. The first
    /// season stands for the event, so there must be at least one.
    /// </summary>
    private static void OpenInfo(TriArenaState.State state) => DialogManager.OpenModeless(
        new Dialog.Element<TriArenaInfoDialog>(MstMessageEnum.TriArenaDialogTitle, () => new TriArenaInfoDialog(state))
        {
            ContentsInit = dialog => dialog.Init(state, MasterdataManager.All<MstTriBaseRecord>()[0].Id),
        });

    private static IEnumerable<SceneObject> BuildWindows()
    {
        // As an iterator this runs only when the page is enumerated. The user and dates are then
        // set before the first object is handed out.
        Toolkit.Start();
        BeginEvent();
        DataManager.Instance.User = NewPlayer.Create(League);
        yield return Toolkit.MakeHome(new HomeDialogManager());
        yield return Toolkit.MakePage("TriArenaWindows", new Board(Message.Get(MstMessageEnum.TriArenaDialogTitle))
        {
            Width = 700, Height = 420,
            Page = new Row { Pack = Align.Center, Align = Align.Center, Children = [Toolkit.MakeOpeners(2, Windows)] },
        });
    }

    /// <summary>What he had before his last win.</summary>
    private static TriArenaUserData Before(TriArenaUserData user)
    {
        // Works on a copy, so the user's own list keeps the newest wins.
        var records = user.DailyRecordList!.ToArray(); // the page has made them
        // ChallangeDay must be among the recorded days, 1 to 5; otherwise the index is -1 and the
        // next line throws.
        var today = Array.FindIndex(records, record => record.Day == user.ChallangeDay);
        var (wins, best) = (records[today].WinStreak, records[today].HighScoreWinStreak);
        // Takes one from both numbers, which suits a last win that also raised the best.
        // TriArenaReward has (3, 3) on day 2, which becomes (2, 2) here.
        records[today] = RecordOf(user.ChallangeDay, (wins - 1, best - 1));
        return new()
        {
            Day = user.Day, ChallangeDay = user.ChallangeDay, LeagueId = user.LeagueId, DailyRecordList = [.. records],
        };
    }

    private sealed class Visit(TriArenaUserData? before) : Component
    {
        protected override void OnStart() => StartRoutine(Come());

        private IEnumerator Come()
        {
            // The former state is saved and the way back chosen before the scene is loaded,
            // because the home screen comes up with what it finds then. Without a win, before is
            // null.
            var former = new TriArenaState();
            former.SetUserData(before);
            former.SaveLastUserData();
            WayBack.Page = HomeMultiSceneManager.Scene.Rival;
            yield return HomeMultiSceneManager.Instance.LoadScene();
        }
    }
}
