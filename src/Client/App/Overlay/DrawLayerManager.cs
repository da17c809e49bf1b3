namespace Qel.Client.App;

/// <summary>Black bars beside the picture on screens that are wider than the game's: one pair for menus, one for battles.</summary>
public sealed class DrawLayerManager : SingletonBehaviour<DrawLayerManager>
{
    private const int Order = 2900;

    /// <summary>Leaves the longest phones their whole screen.</summary>
    private readonly Element _black = MakeBars(1680);

    /// <summary>The battle's displays go to the edges of the screen, so only extreme windows get bars.</summary>
    private readonly Element _battleBlack = MakeBars(2400);

    public DrawLayerManager() => new Canvas
    {
        SortingOrder = Order,
        With = [new OvCanvasScaler()],
        Children = [_black, _battleBlack],
    }.SceneObject.SetParent(SceneObject);

    /// <summary>Leaves as much of the screen as menus or battles show.</summary>
    public static void Fit(bool isBattle)
    {
        if (!Exists)
            return;

        Instance.SetSideBlack(!isBattle);
        Instance.SetSideBattleBlack(isBattle);
    }

    public void SetSideBlack(bool enable) => _black.IsShown = enable;

    public void SetSideBattleBlack(bool enable) => _battleBlack.IsShown = enable;

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        SetSideBattleBlack(false);
    }

    /// <summary>Everything but the middle of that width.</summary>
    private static Column MakeBars(float width) => new Column
    {
        Width = width, Anchor = Anchor.MiddleCenter,
        Children = [MakeBar(Anchor.MiddleLeft, 1), MakeBar(Anchor.MiddleRight, 0)],
    };

    private static Image MakeBar(Anchor side, float pivot)
    {
        const float Wide = 2000;
        var bar = new Image(Color.Black) { IsOutsideLayout = true, Anchor = side, Width = Wide, Height = Wide, IsTarget = true };
        bar.Rect.Pivot = new System.Numerics.Vector2(pivot, 0.5f);
        return bar;
    }
}
