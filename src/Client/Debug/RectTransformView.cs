namespace Qel.Client.App;

/// <summary>Knows where a rectangle lies on the screen, and marks it.</summary>
public sealed class RectTransformView : Component
{
    private static readonly Color _color = new(0, 0.75f, 0, 0.3f);

    private Area _screenRect;
    private int _touched;

    /// <summary>In pixels of the screen, y up. Empty without a canvas.</summary>
    public static Area CalcurateScreenSpaceRect(Rect? rect)
    {
        var canvas = rect?.SceneObject.GetAbove<Canvas>();
        if (rect is null || !canvas.IsAlive())
            return default;

        var camera = canvas.Root.Camera;
        var (low, high) = (rect.ToScreen(rect.Area.Min, camera), rect.ToScreen(rect.Area.Max, camera));
        return Area.Between(low, high);
    }

    /// <param name="mesh">Gets the mark.</param>
    /// <param name="origin">Where the screen's lower left corner lies for it.</param>
    public void DrawGui(GraphicMesh mesh, Vector2 origin)
    {
        if (_touched >= Time.FrameCount - 1 && _screenRect.Size is { X: > 0, Y: > 0 })
        {
            mesh.AddQuad(
                new Area(_screenRect.X + origin.X, _screenRect.Y + origin.Y, _screenRect.Width, _screenRect.Height),
                default, _color.ToBytes());
        }
    }

    /// <summary>It is still wanted.</summary>
    internal void Touch() => _touched = Time.FrameCount;

    protected override void OnLateUpdate() => _screenRect = CalcurateScreenSpaceRect(Transform as Rect);
}
