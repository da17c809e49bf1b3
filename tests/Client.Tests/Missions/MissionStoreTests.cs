/*
 * Checks how MissionDataSingleton orders missions and counts the rewards that can be claimed. The
 * constructor fills the master tables from a small set of rows and places the singleton. Each test
 * then hands over a whole list with Set, changes single missions with UpdateMissions and reads the
 * results from static members. What counts depends on the server's status and on the master rows
 * together, so the ids in both have to match.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using static Qel.Shared.Constants.MissionDef.MissionClearStatus;

namespace Qel.Client.Tests.Missions;

/// <summary>What the game knows of the player's missions.</summary>
public sealed class MissionStoreTests : World
{
    /// <summary>
    /// Mission 23 ended in 2021, and its group 3 has no row among the event groups. Mission 31
    /// belongs to the third day of sheet 5.
    /// </summary>
    private static readonly Dictionary<Type, IMasterRecord[]> _rows = new()
    {
        [typeof(MstMissionRecord)] =
        [
            .. Enumerable.Range(1, 12).Select(id => Mission(id, MstMissionCategoryTypeEnum.Normal)),
            Mission(21, MstMissionCategoryTypeEnum.Event, group: 1), Mission(22, MstMissionCategoryTypeEnum.Event, group: 2),
            Mission(23, MstMissionCategoryTypeEnum.Event, group: 3, isOver: true), Mission(31, MstMissionCategoryTypeEnum.Tearoff),
        ],
        [typeof(MstEventMissionGroupRecord)] =
        [
            new MstEventMissionGroupRecord { Id = 1, Priority = 9 },
            new MstEventMissionGroupRecord { Id = 2, Priority = 1 },
        ],
        [typeof(MstTearoffMissionRecord)] = [new MstTearoffMissionRecord { Id = 5, MissionId = 31, Days = 3 }],
    };

    /// <summary>
    /// xUnit constructs the class anew for each test. A table that isn't in _rows gets null from
    /// GetValueOrDefault.
    /// </summary>
    public MissionStoreTests()
    {
        Startup.Run(NewPlayer.Create());
        MasterdataManager.Fill(_rows.GetValueOrDefault);
        Place(new MissionDataSingleton());
        Step();
    }

    [Fact]
    public void Claimable_missions_come_first_and_changes_find_their_place()
    {
        MissionDataSingleton.UpdateMissions([new() { MissionId = 1 }]); // before there is a list
        Assert.Null(MissionDataSingleton.MissionList);

        MissionDataSingleton.Set(new()
        {
            MissionDataList =
            [
                Make(1, Gotreward), Make(9, Inprogress), Make(12, Clear),
                Make(3, MissionClearStatus.Timeout), Make(4, Clear), Make(2, None),
            ],
            NicePlayDataList = [new() { State = NicePlayRewardState.Achievement }],
        });
        // Clear comes first (4, 12), Gotreward last (1), and the other states stand between them
        // by id (2, 3, 9). Two clear missions and one achieved nice play make 3.
        Assert.Equal([4, 12, 2, 3, 9, 1], Ids(MissionDataSingleton.MissionList));
        Assert.Equal(3, MissionDataSingleton.GettableRewardNumNormalOrNice);

        // Mission 9 moves up between 4 and 12. Mission 99 wasn't in the list and has no master
        // row, so it is neither added nor counted: three clear missions and the nice play make 4.
        MissionDataSingleton.UpdateMissions([Make(9, Clear), Make(99, Clear)]);
        Assert.Equal([4, 9, 12, 2, 3, 1], Ids(MissionDataSingleton.MissionListNormal));
        Assert.Equal(4, MissionDataSingleton.GettableRewardNumNormalOrNice);
    }

    [Fact]
    public void Events_and_sheets_count_while_they_run()
    {
        MissionDataSingleton.Set(new()
        {
            MissionDataList = [Make(21, Gotreward), Make(22, Inprogress), Make(23, Clear), Make(31, Inprogress)],
            TearoffDataList = [new()
            {
                TearOffId = 5, Days = 2, LimitDateTime = TimeUtil.ServerTime.AddDays(1),
                MissionDatas = [Make(31, Inprogress)],
            }],
        });
        Assert.Equal([2, 1], MissionDataSingleton.GetSpecialMissionDictionary().Keys); // what is done comes last
        Assert.Equal(0, MissionDataSingleton.GetSpMissionBatchCount()); // what could be claimed is over

        // Mission 22 raises the event count to 1. Mission 31 is clear too, but the sheet is at day
        // 2 and its row says day 3, so it counts only once Days is 3.
        MissionDataSingleton.UpdateMissions([Make(22, Clear), Make(31, Clear)]);
        Assert.Equal(1, MissionDataSingleton.GetSpMissionBatchCount());
        Assert.Equal(0, MissionDataSingleton.GetTearoffMissionBatchCount()); // its day hasn't come
        MissionDataSingleton.TearOffDatas![0].Days = 3;
        Assert.Equal(1, MissionDataSingleton.GetTearoffMissionBatchCount());
    }

    private static MstMissionRecord Mission(long id, MstMissionCategoryTypeEnum category, long group = 0, bool isOver = false) => new()
    {
        Id = id, Category = (int)category, EventMissionGroup = group, StartTime = new(2020, 1, 1),
        EndTime = new(isOver ? 2021 : 2100, 1, 1),
    };

    private static MissionData Make(long id, MissionClearStatus status) => new() { MissionId = id, Status = (int)status };

    private static IEnumerable<long> Ids(MissionData[]? missions) => missions!.Select(mission => mission.MissionId);
}
