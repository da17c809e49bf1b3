using Qel.Shared.Master;
using Qel.Shared.UserTeam;

namespace Qel.Server;

/// <summary>What a player does for his team. The missions of a day count for him in whichever team he took them.</summary>
internal sealed class TeamOrders(Season season, PlayerState state)
{
    private const int MostOfDay = 3;

    public IEnumerable<TeamOrder> OfToday => All.Where(order => Season.DayOf(order.Time) == season.Day);

    /// <summary>They have reached their goals, but the player hasn't seen it yet.</summary>
    public IEnumerable<TeamOrder> Done => All.Where(order => order is { IsDone: true, IsPaid: false });

    public bool CanTakeMore => OfToday.Count() < MostOfDay;

    private List<TeamOrder> All => state.TeamOrders ?? [];

    public UserTeamMissionData Describe() => new()
    {
        OrderCnt = OfToday.Count(), MaxCnt = MostOfDay, LastOrderTime = OfToday.Select(order => order.Time).DefaultIfEmpty().Max(),
    };

    /// <summary>Counts for those that ask for this.</summary>
    public void Count(MstMissionClearTypeEnum type, int times, Func<MstMissionRecord, bool>? condition)
    {
        foreach (var order in OfToday.Where(order => !order.IsPaid
            && FindMission(order.MissionId) is { } mission
            && mission.ClearType == (long)type
            && condition?.Invoke(mission) != false))
        {
            order.Count = Math.Min(order.Goal, order.Count + times);
        }
    }

    public void Take(long team, int place, long mission) => (state.TeamOrders ??= []).Add(new()
    {
        TeamId = team, Place = place, MissionId = mission, Time = season.Time, Goal = Math.Max(1, FindMission(mission)?.ClearVal ?? 1),
    });

    public void GiveBack(TeamOrder order) => state.TeamOrders!.Remove(order); // it is one of them

    /// <summary>Forgets what was on other days and brings nothing any more.</summary>
    public void Tidy()
    {
        var kept = OfToday.Concat(Done).ToHashSet();
        state.TeamOrders?.RemoveAll(order => !kept.Contains(order));
    }

    private MstMissionRecord? FindMission(long id)
    {
        var mission = season.Rows<MstTeamMissionRecord>().FirstOrDefault(row => row.Id == id)?.MissionId;
        return season.Rows<MstMissionRecord>().FirstOrDefault(row => row.Id == mission);
    }
}
