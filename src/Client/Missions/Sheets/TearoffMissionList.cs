namespace Qel.Client.App;

/// <summary>The missions of one day of a sheet.</summary>
public sealed class TearoffMissionList : MissionList
{
    /// <param name="today">The days of the sheet that are open.</param>
    public TearoffMissionList(Func<long> today) : base(() => new TearoffMissionContent(today))
    {
    }
}
