/*
 * Works out which missions run for a player, counts towards them and pays their rewards. The
 * tables say what a mission asks for, and state.Missions holds a MissionProgress for a mission and
 * period once something was counted or paid. Count and Claim find that entry by PeriodOf, so an
 * event or sheet that begins again starts from nothing. Welcome settles entries whose time is
 * over, and must do so before it lets the sheet begin anew.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>A player's missions: what counts for them, how they stand, and what they pay.</summary>
internal sealed class Missions(Season season, UserData user, PlayerState state)
{
    /// <summary>
    /// Reads SheetStart from the same state, so when Welcome begins a sheet, PeriodOf and IsOn
    /// follow at once.
    /// </summary>
    private readonly Sheet _sheet = new(season, state);

    /// <summary>Something has counted, so clients should hear how their missions stand.</summary>
    public bool HaveChanged { get; private set; }

    /// <summary>Of each chain the first goal that isn't paid yet, and everything of the events that are on.</summary>
    public MissionData[] Listed => [.. NextOfChains.Concat(Running(MstMissionCategoryTypeEnum.Event)).Select(Describe)];

    /// <summary>The sheet, if there is one now, with all its days.</summary>
    public List<TearOffData> Sheets => !_sheet.IsOpen ? [] :
    [
        new()
        {
            TearOffId = _sheet.Id, Days = _sheet.DaysOpen, LimitDateTime = _sheet.End, CompletedCount = DoneOnSheet,
            MissionDatas = [.. _sheet.Missions.Select(entry => Describe(Find(entry.MissionId)))],
        },
    ];

    public List<MissionData> All => [.. Listed, .. Sheets.SelectMany(sheet => sheet.MissionDatas!)]; // described just now

    /// <summary>
    /// GroupBy keeps the order by Idx within a chain. With goals A, B and C and only A claimed, B
    /// comes out; a chain claimed to its end gives null, which OfType drops.
    /// </summary>
    private IEnumerable<MstMissionRecord> NextOfChains => season.Rows<MstMissionGroupRecord>().OrderBy(entry => entry.Idx)
        .GroupBy(entry => entry.Id, entry => Find(entry.MissionId))
        .Select(chain => chain.FirstOrDefault(goal => !IsClaimed(goal))).OfType<MstMissionRecord>();

    private int DoneOnSheet => _sheet.Missions.Count(entry => IsClaimed(Find(entry.MissionId)));

    /// <summary>Counts for all missions that run and ask for this.</summary>
    public void Count(MstMissionClearTypeEnum type, int times = 1, Func<MstMissionRecord, bool>? condition = null)
    {
        HaveChanged = true;
        var missions = Enum.GetValues<MstMissionCategoryTypeEnum>().SelectMany(Running).Where(mission => mission.ClearType == (long)type);
        // The count stops at the goal: with a goal of 3, a count of 2 and times 5, 3 is stored.
        // Feats of 0 times create no entries.
        foreach (var mission in times > 0 ? missions.Where(condition ?? (_ => true)).ToArray() : [])
            Begin(mission).Count = Math.Min(GoalOf(mission), CountOf(mission) + times);
        new TeamOrders(season, state).Count(type, times, condition);
    }

    /// <summary>Pays the missions that have reached their goals.</summary>
    public List<ItemModel> Claim(IReadOnlyCollection<long> ids)
    {
        var belongings = new Belongings(season, user);
        // What is due is settled before anything is paid. NextOfChains gives one goal per chain,
        // so the one after it needs another call even if it is reached too.
        var due = NextOfChains.Concat(Running(MstMissionCategoryTypeEnum.Event)).Concat(Running(MstMissionCategoryTypeEnum.Tearoff))
            .Where(mission => ids.Contains(mission.Id) && !IsClaimed(mission) && CountOf(mission) >= GoalOf(mission)).ToArray();
        // Redeem runs for one mission at a time, so after four claimed ones of the sheet, two more
        // claimed together are the fifth and the sixth and can reach both steps. Begin makes an
        // entry to hold IsClaimed for missions such as Collection, which may have none yet.
        return
        [
            .. from mission in due
               from pay in Redeem(mission, Begin(mission))
               from item in belongings.Give((MstItemTypeEnum)pay.Reward.ItemType, pay.Reward.ItemId, pay.Reward.ItemCount, pay.Reason)
               select item,
        ];
    }

    /// <summary>
    /// Begins a sheet when it is time for one.
    /// What nobody has claimed of events and sheets that are over comes as a present.
    /// </summary>
    public void Welcome(Presents presents)
    {
        foreach (var progress in state.Missions ?? [])
        {
            if (progress.Period == 0 || IsOn(progress))
            {
                progress.LastVisit = state.Visits;
            }
            else if (!progress.IsClaimed
                && season.Rows<MstMissionRecord>().FirstOrDefault(row => row.Id == progress.MissionId) is { } mission
                && progress.Count >= GoalOf(mission))
            {
                // The stored entry is used as it is, not looked up through the mission, as its
                // period may be that of an earlier run of the event. Redeem marks it claimed, so a
                // later visit doesn't send it again.
                Send(Redeem(mission, progress), presents);
            }
        }

        // Removal waits until the loop is through, since the list can't change while it is read
        // and finished missions must be paid before they are forgotten. The sheet begins last,
        // because Redeem counts the former sheet's claimed missions by the old SheetStart.
        state.Missions?.RemoveAll(progress => state.Forgets(progress.LastVisit));
        if (state.Tutorial == TutorialStep.Complete)
            _sheet.Begin();
    }

    private static void Send(IEnumerable<(MstMissionRewardRecord Reward, EnumAddType)> rewards, Presents presents)
    {
        foreach (var (reward, _) in rewards)
            presents.Add((MstItemTypeEnum)reward.ItemType, reward.ItemId, reward.ItemCount, MstMessageEnum.PresentBoxEventRewardMessage);
    }

    /// <summary>
    /// The sheet's missions run only once their day is open, so nothing counts for later days.
    /// </summary>
    private IEnumerable<MstMissionRecord> Running(MstMissionCategoryTypeEnum category) =>
        season.Rows<MstMissionRecord>().Where(mission => mission.Category == (int)category && category switch
        {
            MstMissionCategoryTypeEnum.Normal => true,
            MstMissionCategoryTypeEnum.Event => season.IsIn(mission.StartTime, mission.EndTime),
            MstMissionCategoryTypeEnum.Tearoff => _sheet.Has(mission.Id),
            _ => false,
        });

    /// <summary>A sheet is on with all its days: those that aren't open yet were, if the clock has been set back.</summary>
    private bool IsOn(MissionProgress progress)
    {
        var isOnSheet = _sheet.IsOpen && progress.Period == state.SheetStart
            && _sheet.Missions.Any(entry => entry.MissionId == progress.MissionId);
        return isOnSheet || Running(MstMissionCategoryTypeEnum.Event)
            .Any(mission => mission.Id == progress.MissionId && PeriodOf(mission) == progress.Period);
    }

    private MissionData Describe(MstMissionRecord mission)
    {
        var count = CountOf(mission);
        var status = IsClaimed(mission) ? MissionClearStatus.Gotreward
            : count >= GoalOf(mission) ? MissionClearStatus.Clear
            : MissionClearStatus.Inprogress;
        return new() { MissionId = mission.Id, Cnt = count, Status = (int)status };
    }

    /// <summary>Some things needn't be counted, as the player has them.</summary>
    private int CountOf(MstMissionRecord mission) => Math.Min(GoalOf(mission), (MstMissionClearTypeEnum)mission.ClearType switch
    {
        MstMissionClearTypeEnum.Collection => user.Cards?.Length ?? 0,
        MstMissionClearTypeEnum.LeaguePoints => (int)user.DisplayData!.MaxPoint,
        _ => ProgressOf(mission)?.Count ?? 0,
    });

    private bool IsClaimed(MstMissionRecord mission) => ProgressOf(mission)?.IsClaimed == true;

    private MissionProgress? ProgressOf(MstMissionRecord mission) =>
        state.Missions?.Find(progress => progress.MissionId == mission.Id && progress.Period == PeriodOf(mission));

    private MissionProgress Begin(MstMissionRecord mission)
    {
        if (ProgressOf(mission) is { } known)
            return known;

        var progress = new MissionProgress { MissionId = mission.Id, Period = PeriodOf(mission) };
        (state.Missions ??= []).Add(progress);
        return progress;
    }

    private long PeriodOf(MstMissionRecord mission) => (MstMissionCategoryTypeEnum)mission.Category switch
    {
        MstMissionCategoryTypeEnum.Event => mission.StartTime.Ticks,
        MstMissionCategoryTypeEnum.Tearoff => state.SheetStart,
        _ => 0,
    };

    /// <summary>A mission of the sheet may reach one of its steps too.</summary>
    private IEnumerable<(MstMissionRewardRecord Reward, EnumAddType Reason)> Redeem(MstMissionRecord mission, MissionProgress progress)
    {
        // Marked first, because DoneOnSheet below must include this mission for the step to be
        // found: RewardsFor wants the exact number.
        progress.IsClaimed = true;
        var isOfSheet = mission.Category == (int)MstMissionCategoryTypeEnum.Tearoff;
        var reason = isOfSheet ? EnumAddType.TearoffReward : EnumAddType.Mission;
        return
        [
            .. RewardsOf([mission.RewardId1, mission.RewardId2]).Select(reward => (reward, reason)),
            .. RewardsOf(isOfSheet ? _sheet.RewardsFor(DoneOnSheet) : []).Select(reward => (reward, EnumAddType.TearoffCountReward)),
        ];
    }

    private IEnumerable<MstMissionRewardRecord> RewardsOf(IEnumerable<long> ids) =>
        ids.Select(id => season.Rows<MstMissionRewardRecord>().FirstOrDefault(row => row.Id == id)).OfType<MstMissionRewardRecord>();

    /// <summary>
    /// Throws if there is no such mission, so each chain and sheet entry must name one that exists.
    /// </summary>
    private MstMissionRecord Find(long id) => season.Rows<MstMissionRecord>().First(row => row.Id == id);

    /// <summary>
    /// At least 1, so that a ClearVal of 0 doesn't make a mission complete before anything has
    /// counted.
    /// </summary>
    private static int GoalOf(MstMissionRecord mission) => Math.Max(1, mission.ClearVal);
}
