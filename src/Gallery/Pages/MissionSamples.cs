using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Protocol;

namespace Qel.Game;

/// <summary>A player's missions, as if the server had told them.</summary>
internal static class MissionSamples
{
    public static SceneObject Make(ProtocolCmdAppGetMissionListResponse list) => new("Missions") { With = [new MissionDataSingleton(), new Answer(list)] };

    private sealed class Answer(ProtocolCmdAppGetMissionListResponse list) : Component
    {
        protected override void OnStart() => MissionDataSingleton.Set(list);
    }
}
