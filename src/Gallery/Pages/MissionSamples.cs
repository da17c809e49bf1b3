using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Protocol;

namespace Qel.Game;

/// <summary>A player's missions, as if the server had told them.</summary>
internal static class MissionSamples
{
    /// <param name="list">What it tells.</param>
    /// <param name="show">Called when it has told.</param>
    public static SceneObject Make(ProtocolCmdAppGetMissionListResponse list, Action? show = null) =>
        new("Missions") { With = [new MissionDataSingleton(), new Answer(list, show)] };

    private sealed class Answer(ProtocolCmdAppGetMissionListResponse list, Action? show) : Component
    {
        protected override void OnStart()
        {
            MissionDataSingleton.Set(list);
            show?.Invoke();
        }
    }
}
