using Qel.Client.App;
using Qel.Client.Game;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>Begins the same lesson again whenever it is over.</summary>
internal sealed class LessonRepetition : Component
{
    public LessonRepetition(MstBtltutInitparamEnum lesson)
    {
        SceneObject.SurvivesSceneLoads = true;
        (TutorialManager.BattleTutorialIndex, TutorialManager.IsGym) = (lesson, lesson >= MstBtltutInitparamEnum.GYM_01);
    }

    protected override void OnUpdate()
    {
        if (!NowLoading.IsLoading && !GameSequence.Exists)
            SequenceManager.Instance.LoadGame();
    }
}
