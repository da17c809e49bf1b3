using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>A player's missions: what counts for them, how they stand, and what they pay.</summary>
internal sealed class Missions(Season season, UserData user, PlayerState state)
{
    private readonly Sheet _sheet = new(season, state);

    /// <summary>Something has counted, so clients should hear how their missions stand.</summary>
    public bool HaveChanged { get; private set; }

    /// <summary>Of a chain the first goal that isn't paid yet, and all missions of events that are on.</summary>
    public MissionData[] Listed =>
    [
        .. season.Rows<MstMissionGroupRecord>().GroupBy(entry => entry.Id, entry => Find(entry.MissionId)).Select(chain => chain.FirstOrDefault(IsUnpaid)).OfType<MstMissionRecord>().Select(Describe),
        .. Running.Where(mission => mission.Category == (int)MstMissionCategoryTypeEnum.Event).Select(Describe),
    ];

    /// <summary>At most one.</summary>
    public List<TearOffData> Sheets => !_sheet.IsOpen ? [] :
    [
        new()
        {
            TearOffId = _sheet.Id, Days = _sheet.DaysOpen, LimitDateTime = _sheet.End, CompletedCount = DoneOnSheet,
            MissionDatas = [.. _sheet.Missions.Select(entry => Describe(Find(entry.MissionId)))],
        },
    ];

    /// <summary>Those for which counts now.</summary>
    private IEnumerable<MstMissionRecord> Running => season.Rows<MstMissionRecord>().Where(mission => (MstMissionCategoryTypeEnum)mission.Category switch
    {
        MstMissionCategoryTypeEnum.Normal => true,
        MstMissionCategoryTypeEnum.Event => season.IsIn(mission.StartTime, mission.EndTime),
        MstMissionCategoryTypeEnum.Tearoff => _sheet.IsOpen && _sheet.Missions.Any(entry => entry.MissionId == mission.Id && entry.Days <= _sheet.DaysOpen),
        _ => false,
    });

    private int DoneOnSheet => _sheet.Missions.Count(entry => ProgressOf(Find(entry.MissionId))?.IsClaimed == true);

    public void Count(MstMissionClearTypeEnum type, int times = 1)
    {
        HaveChanged = true;
        foreach (var mission in times > 0 ? Running.Where(mission => mission.ClearType == (long)type) : [])
            Add(mission, times);
    }
}
