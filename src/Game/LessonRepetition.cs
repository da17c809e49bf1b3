using Qel.Client.App;
using Qel.Client.Game;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Begins the same lesson again whenever it is over.</summary>
internal sealed class LessonRepetition : Component
{
    public LessonRepetition() => SceneObject.SurvivesSceneLoads = true;

    protected override void OnUpdate()
    {
        if (!NowLoading.IsLoading && !GameSequence.Exists)
            SequenceManager.Instance.LoadGame();
    }
}
