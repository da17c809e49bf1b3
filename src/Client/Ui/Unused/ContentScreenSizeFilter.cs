namespace Qel.Client.Gfx;

/// <summary>Makes a rectangle as large as the screen, along one axis or both. Its place counts from the screen's middle.</summary>
public sealed class ContentScreenSizeFilter : Component
{
    private int _width;
    private int _height;

    public bool EnableHorizontal { get; init; }

    public bool EnableVertical { get; init; }

    protected override void OnUpdate()
    {
        var rect = (Rect)Transform;
        var (width, height) = ((int)Screen.Size.X, (int)Screen.Size.Y);
        if (EnableHorizontal && width != _width)
        {
            _width = width;
            rect.Size = rect.Size with { X = width };
            rect.LocalPosition = rect.LocalPosition with { X = -width / 2 };
        }

        if (EnableVertical && height != _height)
        {
            _height = height;
            rect.Size = rect.Size with { Y = height };
            rect.LocalPosition = rect.LocalPosition with { Y = height / 2 };
        }
    }
}
