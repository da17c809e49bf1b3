namespace Qel.Engine;

/// <summary>A texture that cameras draw into, with depth and stencil.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    /// <summary>More than one smooths the edges.</summary>
    public int Samples { get; init; } = 1;
}
