namespace Qel.Client;

/// <summary>
/// A mask that images below fade along, where other graphics are cut at its outline. Its own picture never shows. Its edge is
/// as soft as that picture.
/// </summary>
public sealed class CustomAlphaMask : Mask
{
    public CustomAlphaMask() => ShowsGraphic = false;

    public override bool IsSoft => true;

    /// <summary>How often the mask's picture stands side by side.</summary>
    public Vector2 Tiling { get; set; } = Vector2.One;

    public Vector2 Offset { get; set; }

    /// <summary>Takes places of the world to a unit square around the rectangle's middle.</summary>
    public Matrix4x4 MaskMatrix
    {
        get
        {
            var area = Rect.Area;
            var toWorld = Matrix4x4.CreateScale(area.Width, area.Height, 1)
                * Matrix4x4.CreateTranslation(new(area.Center, 0)) * Rect.World;
            return Matrix4x4.Invert(toWorld, out var toMask) ? toMask : default;
        }
    }
}
