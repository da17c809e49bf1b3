namespace Qel.Client.App;

/// <summary>Keeps touches away from home while it gets ready, and tells where on its canvas a touch is.</summary>
public sealed class MenuTouchManager : SingletonBehaviour<MenuTouchManager>
{
    /// <summary>Above the pages and bars of home, below all windows and performances.</summary>
    private const int Order = 600;

    private readonly HitArea _touchBlock = new() { Stretch = 0 };
    private readonly Canvas _canvas;

    public MenuTouchManager()
    {
        _canvas = SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_touchBlock] });
        _touchBlock.IsShown = false;
    }

    /// <summary>Looks at the canvas's world; without one the screen is its own.</summary>
    public Camera? ScreenCamera { get; init; }

    public static Vector2 ScreenToCanvasPoint(Vector2 point)
    {
        if (!Exists)
            return Vector2.Zero;

        var local = Instance._canvas.Rect.ToLocal(new Vector3(ScreenToWorldPoint(point), 0));
        return new Vector2(local.X, local.Y);
    }

    public static Vector2 ScreenToWorldPoint(Vector2 point)
    {
        if (!Exists || !Instance.ScreenCamera.IsAlive())
            return point;

        var world = Instance.ScreenCamera.ScreenToWorld(new Vector3(point, 0));
        return new Vector2(world.X, world.Y);
    }

    public static void SetActiveTouchBlock(bool value)
    {
        if (Exists)
            Instance._touchBlock.IsShown = value;
    }
}
