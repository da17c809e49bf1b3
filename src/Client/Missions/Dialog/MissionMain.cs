using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>A tab with missions that the player is at, or can claim.</summary>
public class MissionMain : MissionMainBase
{
    private readonly MissionList _missionList = new();

    public MissionMain() => Layout = _missionList;

    public sealed override MissionList MissionList => _missionList;

    public virtual void Init(MissionData[]? missionDatas) =>
        Show(missionDatas, MissionClearStatus.Inprogress, MissionClearStatus.Clear);

    /// <summary>Lists the missions that have one of these states, in their order.</summary>
    protected void Show(MissionData[]? missions, params MissionClearStatus[] states) =>
        _missionList.Init(Array.FindAll(missions ?? [], mission => states.Contains((MissionClearStatus)mission.Status)));
}
