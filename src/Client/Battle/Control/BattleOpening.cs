namespace Qel.Client.App;

/// <summary>What is seen while the battle waits for its start, and just after it.</summary>
internal static class BattleOpening
{
    /// <summary>A player who comes so late sees the battle at once.</summary>
    private const float LateSeconds = 1;

    private static FieldAnimation.AnimationType OpeningType
    {
        get
        {
            var game = GameManager.Instance;
            if (ServerMediator.IsReconnect
                || game.VsState == VS_STATE.Vs_Pvc
                || game.GameMode == GAME_MODE.Watching
                || GameManager.EqualDeviceSpec(GameManager.DevSpec.Low))
            {
                return FieldAnimation.AnimationType.None;
            }
            return game.GameMode == GAME_MODE.Replay ? FieldAnimation.AnimationType.Skip : FieldAnimation.AnimationType.Default;
        }
    }

    /// <summary>Shows the stage while the players wait for each other.</summary>
    public static IEnumerator ShowStage(Action shown)
    {
        if (BattleTutorialManager.Instance.InitParam is { FadeInWhite: true })
            FadeManager.Instance.White();
        GameCamera.Instance.EnableUpdate = false;
        // Without a flight the camera has to be put in its place.
        if (OpeningType == FieldAnimation.AnimationType.None)
            LookFromOwnSide();
        var isOver = false;
        Ground.Instance.PlayBattleWaitAnimation(() => isOver = true, OpeningType);
        yield return Wait.Until(() => isOver);
        shown();
    }

    /// <summary>Leads over to the battle, which has begun.</summary>
    public static IEnumerator Begin()
    {
        Ground.Instance.ForceSkipBattleStartWaitAnimation();
        yield return null;
        yield return Wait.Until(() => BattleLogicManager.Instance.LateTime > 0);

        var (isLate, isOver) = (ServerMediator.IsReconnect || BattleLogicManager.Instance.LateTime > LateSeconds, false);
        var isShort = isLate || BattleTutorialManager.Instance.InitParam is { StartAction: false };
        Ground.Instance.PlayBattleStartAnimation(isShort, () => isOver = true);
        yield return Wait.Until(() => isOver);

        GameCamera.Instance.EnableUpdate = true;
        LookFromOwnSide();
        if (!isLate)
            Ground.Instance.ShowArrowGimmick();
        Ground.Instance.ShowGimmick();
    }

    private static void LookFromOwnSide()
    {
        var (camera, game) = (GameCamera.Instance, GameManager.Instance);
        camera.SetStartCameraPlayer(game.GameMode, game.MyTeam);
        camera.ResetCamera();
    }
}
