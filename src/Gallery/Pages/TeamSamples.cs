/*
 * Makes the server responses for team members, missions, raids and units, largely out of rows of
 * the master tables, which must therefore be loaded first. Missions and Taken both go through
 * Mission, so a place stands for the same mission before and after it is taken. Raid, RaidRewards
 * and TakeReward share RewardOf, which compares points with the reward row. The raid carries the
 * state between them: TakeReward changes the object it is given, and a later RaidRewards call
 * reads the progress from it. BeginSeason likewise writes to a master row instead of returning
 * something.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Shared.Constants.SubjugationDef;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Serialization;
using Qel.Shared.Subjugation;
using Qel.Shared.User;
using Qel.Shared.UserTeam;

namespace Qel.Game;

/// <summary>A team with its missions, raids and units, as a server would tell of it.</summary>
internal static class TeamSamples
{
    /// <summary>
    /// User id of the first member, and the holder of the missions that count as the player's own.
    /// The other members follow as 2 to 5.
    /// </summary>
    private const long Me = 1;

    /// <summary>
    /// Has to stay above Members, whose initialiser reads it: static initialisers run from top to
    /// bottom. One name contains tags, to show what becomes of them on screen.
    /// </summary>
    private static readonly string[] _names = ["ヒナ", "もりのクマ", "Luna", "<b>ハチミツ</b>", "きのこ博士"];

    /// <summary>
    /// Built once and shared by all readers, so a change made to it stays. Orders and display data
    /// are tied by user id. Scores run 120, 92, 64, 36, 8; a sixth name would fall to -20.
    /// </summary>
    public static ProtocolCmdAppGetTeamMemberRecordResponse Members { get; } = new()
    {
        RecordOrders = [.. _names.Select((_, index) => new RecordOrder
        {
            Order = index + 1, UserId = Me + index, Score = 120 - 28 * index,
        })],
        DisplayDataCaches = [.. _names.Select((name, index) => Records.PackPlain(new DisplayData
        {
            UserId = Me + index, UserName = name, IconId = 2 + index, Level = 8,
        }))],
    };

    /// <summary>Trophies can be won, whatever day it is.</summary>
    public static void BeginSeason()
    {
        // The dates are written into the row itself, which works because later look-ups are
        // expected to see this same object.
        var season = MasterdataManager.Get<MstTrophySeasonRecord>(1)!; // the tables have it
        // The season spans 25 days around the current server time, so repeated calls merely move
        // it along.
        season.StartTime = TimeUtil.ServerTime.UtcDateTime.AddDays(-9);
        season.EndTime = TimeUtil.ServerTime.UtcDateTime.AddDays(16);
    }

    /// <summary>All that a mission can be: done just now, the player's, another one's, free, and paid.</summary>
    /// <param name="hasNews">The player has done one meanwhile.</param>
    public static ProtocolCmdAppGetTeamMissionDataResponse Missions(bool hasNews) => new()
    {
        UpdateUserTeamMissionData = new() { OrderCnt = 2, MaxCnt = 3 },
        ClearTeamMissionData = hasNews
            ? [Mission(20, TeamMissionOrderStatus.Complete, Me, 9), Mission(21, TeamMissionOrderStatus.Complete, Me, 9)]
            : [],
        UpdateTeamMissionTbl = new()
        {
            [1] =
            [
                Mission(0, TeamMissionOrderStatus.Possible),
                Mission(1, TeamMissionOrderStatus.Ordering, Me + 1, 1),
                Mission(2, TeamMissionOrderStatus.Ordering, Me, 1),
                .. Enumerable.Range(3, 7).Select(place => Mission(place, TeamMissionOrderStatus.Possible)),
            ],
        },
        FinishTeamMissionData = [Mission(10, TeamMissionOrderStatus.Finish, Me + 2, 99)],
        RewardList = hasNews ? [new() { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)MstItemEnum.FREECRYSTAL, ItemCount = 5 }] : [],
    };

    /// <summary>A raid with a way of each kind.</summary>
    /// <param name="hasReward">Enough points for the next one.</param>
    public static SubjugationInfo Raid(bool hasReward) => new()
    {
        Id = 1, StaminaCrnt = 3, StaminaMax = 5, TotalPoint = hasReward ? 520 : 340, RewardData = RewardOf(2, hasReward ? 520 : 340),
        DifficultyDataList =
        [
            .. MasterdataManager.All<MstSubjugationDetailsRecord>().Select((row, index) => new DifficultyData
            {
                DetailsId = row.Id, Difficulty = row.Difficulty,
                OpenStatus = index < 2 ? SubjugationOpenStatus.Open : SubjugationOpenStatus.Close,
                ClearStatus = index == 0 ? SubjugationClearStatus.Complete : SubjugationClearStatus.None,
                MissionDataList =
                [
                    .. MasterdataManager.All<MstSubjugationMissionRecord>().Where(mission => mission.Difficulty == row.Difficulty)
                        .Select(mission => new MissionData
                        {
                            MissionId = mission.Id,
                            ClearStatus = index == 0 ? SubjugationMissionClearStatus.Clear : SubjugationMissionClearStatus.None,
                        }),
                ],
            }),
        ],
    };

    /// <summary>All rewards before the next one are taken.</summary>
    public static ProtocolCmdAppSubjugationGetRewardListResponse RaidRewards(SubjugationInfo raid) => new()
    {
        TotalPoint = raid.TotalPoint,
        RewardDataList = [.. MasterdataManager.All<MstSubjugationRewardRecord>()
            .Select(row => RewardOf(row.Id, raid.TotalPoint, isTaken: row.Id < raid.RewardData!.RewardId))],
    };

    /// <summary>
    /// Moves the raid on to the next reward and leaves its points alone. After reward 2 is taken,
    /// RewardData holds reward 3, and RaidRewards then marks ids below 3 as taken.
    /// </summary>
    public static ProtocolCmdAppSubjugationGetRewardResponse TakeReward(SubjugationInfo raid, long reward)
    {
        // Row reward + 1 has to exist, since RewardOf looks it up without a null check.
        raid.RewardData = RewardOf(reward + 1, raid.TotalPoint); // the points never suffice for the last one
        return new() { RewardedId = reward };
    }

    /// <summary>More than one page of them.</summary>
    public static List<TeamUnitData> Units()
    {
        // At least one card with bonds is needed, because the index below is taken modulo the
        // length and an empty array would divide by zero.
        var cards = MasterdataManager.All<MstCardRecord>().Where(card => card.IsBonds()).ToArray();
        // Eighteen units, repeating the cards when there are fewer. The level rises every second
        // unit from 1 to 9, and NextExp is 40 times the level, so index 16 needs 360. The last one
        // has -1 instead, the case without a next level. Indexes 4, 9 and 14 are not owned.
        return
        [
            .. Enumerable.Range(0, 18).Select(index => new TeamUnitData
            {
                Idx = index, UnitId = (int)cards[index % cards.Length].Id, Lv = 1 + index / 2,
                DispExp = 4 + index, NextExp = index == 17 ? -1 : 40 * (1 + index / 2),
                IsHave = index % 5 != 4, IsUnlock = true,
            }),
        ];
    }

    /// <summary>
    /// isTaken wins over the points for RewardStatus, while AchieveStatus looks at the points
    /// alone. A reward that is neither taken nor reached has a null RewardStatus.
    /// </summary>
    private static RewardData RewardOf(long id, int points, bool isTaken = false)
    {
        // Having exactly the required points counts as reached.
        var isReached = MasterdataManager.Get<MstSubjugationRewardRecord>(id)!.Point <= points; // the tables have it
        return new()
        {
            RewardId = id, AchieveStatus = isReached ? SubjugationAchieveStatus.Achieved : SubjugationAchieveStatus.Unachieved,
            RewardStatus = isTaken ? SubjugationRewardStatus.Rewarded : isReached ? SubjugationRewardStatus.Rewardable : null,
        };
    }

    /// <summary>The same mission when the player has taken it, or has given it back.</summary>
    public static TeamMissionData Taken(int place, bool isTaken) =>
        isTaken ? Mission(place, TeamMissionOrderStatus.Ordering, Me) : Mission(place, TeamMissionOrderStatus.Possible);

    /// <summary>
    /// The defaults describe a mission nobody holds, with nothing done yet.
    /// </summary>
    private static TeamMissionData Mission(int place, TeamMissionOrderStatus status, long holder = 0, int count = 0)
    {
        var missions = MasterdataManager.All<MstTeamMissionRecord>();
        // Places beyond the end of the table start over, so Idx stays unique while TeamMissionID
        // may repeat: with eight rows, place 10 uses the third. An empty table would divide by
        // zero.
        var mission = missions[place % missions.Count];
        return new()
        {
            Idx = place, TeamMissionID = mission.Id, ClearPoint = mission.ClearPoint,
            Status = (int)status, UserId = holder, MissionCnt = count,
        };
    }
}
