/*
 * Builds two gallery pages, one with the buttons and banners that lead to events and one with the
 * list of nice plays, and opens the mission window. Both builders go the same way: MakeOwner sets
 * up the toolkit, the user and a home, MissionSamples.Make receives sample data with the callback
 * that initializes the view, and Toolkit.MakePage shows it. The samples are derived from the
 * master tables, with states spread by index so that different ones show up side by side.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The ways to events and sheets with their window, and the nice plays of all cards.</summary>
internal static class EventsPage
{
    public static readonly (string Name, Action Open)[] Windows = [("Events", Open)];

    public static IReadOnlyList<Page> All { get; } = [new("Events", BuildEvents), new("NicePlays", BuildNicePlays)];

    private static IEnumerable<SceneObject> BuildEvents()
    {
        // Has to come first: it starts the toolkit and sets the user before any of the views below
        // are created.
        yield return MakeOwner();
        var entry = new MissionSpButtonManager();
        // The manager's Init is handed over as a callback and not called here, so the manager must
        // exist before the samples are made.
        yield return MissionSamples.Make(new() { MissionDataList = MakeEvents(), TearoffDataList = [MakeSheet()] }, entry.Init);
        entry.ButtonEvent += Open;
        // The flag isBatch is set for one of the two plain buttons and for the banner of group 1
        // alone, so that both looks can be compared.
        yield return Toolkit.MakePage("Events", new Row
        {
            Anchor = Anchor.MiddleCenter, Gap = 40, Align = Align.Center,
            Children =
            [
                entry,
                MakeButton(MissionSpButton.Type.Tearoff, isBatch: false), MakeButton(MissionSpButton.Type.Sp, isBatch: true),
                .. MasterdataManager.All<MstEventMissionGroupRecord>().Select(group => MakeBanner(group, isBatch: group.Id == 1)),
            ],
        });
    }

    private static IEnumerable<SceneObject> BuildNicePlays()
    {
        yield return MakeOwner();
        var list = new NicePlayMissionMain();
        yield return MissionSamples.Make(new() { NicePlayDataList = [.. MakeNicePlays()] }, () => list.Init());
        yield return Toolkit.MakePage("NicePlays", new Board(Words.Of("名場面")) { Width = 1130, Height = 620, Page = list });
    }

    /// <summary>A player who has all of the first league.</summary>
    private static SceneObject MakeOwner()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        return Toolkit.MakeHome(new HomeDialogManager());
    }

    /// <summary>
    /// Shared by the manager, the buttons and the banners of this page. Each opening makes a new
    /// SpecialMissionDialogMain through the factory, and ContentsInit then fills it.
    /// </summary>
    private static void Open() => DialogManager.OpenModeless(
        new Dialog.Element<SpecialMissionDialogMain>(MstMessageEnum.SpecialMission, () => new SpecialMissionDialogMain())
        {
            ContentsInit = missions => missions.Init(),
        });

    private static MissionSpButton MakeButton(MissionSpButton.Type type, bool isBatch)
    {
        var button = new MissionSpButton();
        button.Init(type, Words.Of("イベント"), isBatch);
        button.ButtonEvent += Open;
        return button;
    }

    private static MissionSpBannerButton MakeBanner(MstEventMissionGroupRecord group, bool isBatch)
    {
        var button = new MissionSpBannerButton();
        button.Init(isBatch, group.HomeBanner!); // all of them have one
        button.ButtonEvent += Open;
        return button;
    }

    /// <summary>All events are on, and in each there is one mission of every kind.</summary>
    private static MissionData[] MakeEvents()
    {
        // The array matters: the loop below changes these very objects, and the last Select has to
        // see the same ones with their new times.
        var missions = MasterdataManager.All<MstMissionRecord>()
            .Where(mission => mission.Category == (int)MstMissionCategoryTypeEnum.Event).ToArray();
        // One day back and five days ahead put the present inside every mission's span, whatever
        // times the table holds.
        var now = TimeUtil.ServerTime.UtcDateTime;
        foreach (var mission in missions)
            (mission.StartTime, mission.EndTime) = (now.AddDays(-1), now.AddDays(5));
        // The index runs through all event missions together. In every six, place 1 is Clear,
        // place 2 is Gotreward and the other four are Inprogress; index 8 gives 8 % 6 = 2, so
        // Gotreward.
        return [.. missions.Select((mission, index) => Make(mission, StatusOf(index % 6)))];

        static MissionClearStatus StatusOf(int place) => place switch
        {
            1 => MissionClearStatus.Clear,
            2 => MissionClearStatus.Gotreward,
            _ => MissionClearStatus.Inprogress,
        };
    }

    /// <summary>
    /// CompletedCount agrees with the single mission marked Gotreward, the first one; change the
    /// two together.
    /// </summary>
    private static TearOffData MakeSheet() => new()
    {
        TearOffId = 1, Days = 2, LimitDateTime = TimeUtil.ServerTime.AddDays(12), CompletedCount = 1,
        MissionDatas =
        [
            .. MasterdataManager.All<MstTearoffMissionRecord>()
                .Select(row => MasterdataManager.Get<MstMissionRecord>(row.MissionId)!) // the tables have it
                .Select((mission, index) => Make(mission, index switch
                {
                    0 => MissionClearStatus.Gotreward,
                    1 => MissionClearStatus.Clear,
                    _ => MissionClearStatus.Inprogress,
                })),
        ],
    };

    /// <summary>
    /// The count has to fit the status: a mission in progress stands at a third of its goal, such
    /// as 10 of 30, and the others at the full goal.
    /// </summary>
    private static MissionData Make(MstMissionRecord mission, MissionClearStatus status) => new()
    {
        MissionId = mission.Id, Status = (int)status,
        Cnt = status == MissionClearStatus.Inprogress ? mission.ClearVal / 3 : mission.ClearVal,
    };

    /// <summary>Goals of every level and in every state.</summary>
    private static IEnumerable<NicePlayData> MakeNicePlays() =>
        MasterdataManager.All<MstNiceplayRecord>()
            .GroupBy(row => row.CardId)
            .Select((ladder, index) => Make(
                ladder.ElementAt(index % ladder.Count()), (NicePlayRewardState)(1 + index % 3)));

    /// <summary>
    /// A goal still being challenged stands at half its number, the others at all of it.
    /// MakeNicePlays steps through goals and states by card: the fifth card, index 4, with three
    /// goals gets its second goal and state 1 + 4 % 3 = 2. Number and level must fit in a byte.
    /// </summary>
    private static NicePlayData Make(MstNiceplayRecord goal, NicePlayRewardState state) => new()
    {
        CardId = goal.CardId, NicePlayIndex = (byte)goal.SettingNum, NicePlayLevel = (byte)goal.Level, State = state,
        CrntCount = goal.MissionAchievementNum / (state == NicePlayRewardState.Challenging ? 2 : 1),
    };
}
