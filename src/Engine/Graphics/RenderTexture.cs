namespace Qel.Engine;

/// <summary>A texture that cameras draw into, with depth and stencil.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    /// <summary>More idle ones than these are dropped.</summary>
    private const int MostIdle = 8;

    private static readonly List<RenderTexture> _idle = [];

    /// <summary>More than one smooths the edges.</summary>
    public int Samples { get; init; } = 1;

    /// <summary>Near things cover far ones, and masks work.</summary>
    public bool HasDepth { get; init; } = true;

    /// <summary>One for a moment, with whatever it held before. <see cref="Return"/> gives it back.</summary>
    public static RenderTexture Borrow(int width, int height)
    {
        var found = _idle.FindIndex(each => each.Width == width && each.Height == height);
        if (found < 0)
            return new RenderTexture(width, height);

        var texture = _idle[found];
        _idle.RemoveAt(found);
        return texture;
    }

    public void Return()
    {
        _idle.Add(this);
        if (_idle.Count <= MostIdle)
            return;

        _idle[0].Destroy();
        _idle.RemoveAt(0);
    }
}
