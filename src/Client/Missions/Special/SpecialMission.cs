using Qel.Shared.Constants.MissionDef;

namespace Qel.Client.App;

/// <summary>The missions of an event. Claimed ones stay listed.</summary>
public sealed class SpecialMission : MissionMain
{
    public override void Init(MissionData[]? missionDatas) =>
        Show(missionDatas, MissionClearStatus.Inprogress, MissionClearStatus.Clear, MissionClearStatus.Gotreward);
}
