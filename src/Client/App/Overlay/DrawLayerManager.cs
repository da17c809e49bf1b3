namespace Qel.Client.App;

/// <summary>Black bars beside the picture in windows that are wider than the game's: one pair for menus, one for battles.</summary>
public sealed class DrawLayerManager : SingletonBehaviour<DrawLayerManager>
{
    /// <summary>As wide as any monitor that is called 21:9.</summary>
    private const float MenuShape = 43f / 18;

    /// <summary>The battle's displays go to the edges of the screen, so only extreme windows get bars.</summary>
    private const float BattleShape = 10f / 3;

    private bool _black = true;
    private bool _battleBlack;

    /// <summary>Leaves as much of the screen as menus or battles show.</summary>
    public static void Fit(bool isBattle)
    {
        if (!Exists)
            return;

        Instance.SetSideBlack(!isBattle);
        Instance.SetSideBattleBlack(isBattle);
    }

    public void SetSideBlack(bool enable)
    {
        _black = enable;
        Apply();
    }

    public void SetSideBattleBlack(bool enable)
    {
        _battleBlack = enable;
        Apply();
    }

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        Apply();
    }

    protected override void OnSingletonDestroy() => Screen.WidestShape = float.PositiveInfinity;

    private void Apply() => Screen.WidestShape = _black ? MenuShape : _battleBlack ? BattleShape : float.PositiveInfinity;
}
