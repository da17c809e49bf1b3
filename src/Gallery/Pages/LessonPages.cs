using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>Scripted battles that no screen leads to.</summary>
internal static class LessonPages
{
    public static IReadOnlyList<Page> All { get; } =
    [
        new("LessonPrologue", () => Build(MstBtltutInitparamEnum.STEP0_BATTLE)),
        new("LessonSecond", () => Build(MstBtltutInitparamEnum.STEP2_BATTLE)),
        new("LessonPractice", () => Build(MstBtltutInitparamEnum.GYM_TEST)),
    ];

    private static IEnumerable<SceneObject> Build(MstBtltutInitparamEnum battle)
    {
        Toolkit.Start();
        return [new Choice(battle).SceneObject, .. GameScene.Build()];
    }

    /// <summary>Asks for the battle until it is there, so that the next page has its own.</summary>
    private sealed class Choice(MstBtltutInitparamEnum battle) : Component
    {
        protected override void OnCreated() => TutorialManager.BattleTutorialIndex = battle;

        protected override void OnUpdate()
        {
            if (ServerMediator.Instance.InterfaceObject is not null)
                TutorialManager.BattleTutorialIndex = MstBtltutInitparamEnum.INVALID;
        }
    }
}
