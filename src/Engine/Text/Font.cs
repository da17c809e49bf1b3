using System.Numerics;

namespace Qel.Engine;

/// <summary>A way to set texts: a typeface in a size with its colours. Widths are in logical pixels.</summary>
public sealed record Font(Typeface Face, float Size)
{
    /// <summary>Where the middle of a line lies above the base line, in parts of the size.</summary>
    internal const float Middle = 0.38f;

    private static Font? _default;

    /// <summary>What labels without a font take.</summary>
    public static Font Default { get => _default ??= new Font(Typefaces.Body, 24); set => _default = value; }

    public Color Color { get; init; } = Color.White;

    /// <summary>Width of the line around the signs, up to a seventh of the size.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>Where the shadow falls; none where it is zero.</summary>
    public Vector2 Shadow { get; init; }

    public Color ShadowColor { get; init; } = new(0, 0, 0, 0.5f);
}
