namespace Qel.Client.App;

/// <summary>The same for what goes on during pauses, except in tutorials, which explain it standing still.</summary>
public sealed class AnimationSpeedCtrl2 : AnimationSpeedCtrl
{
    protected override bool IsPause() => BattleTutorialManager.IsPlaying() && BattleLogicManager.Exists && GameManager.Exists
        && (GameManager.Instance.Pause || BattleLogicManager.Instance.Pause);
}
