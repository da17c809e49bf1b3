using System.Numerics;

namespace Qel.Engine;

/// <summary>Space on four sides, in pixels.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top);

/// <summary>A part of a texture that is shown as one picture.</summary>
public sealed class Sprite(Texture texture, Area area)
{
    public string Name { get; init; } = "";

    public Texture Texture => texture;

    /// <summary>Place in the texture, in pixels from the lower left.</summary>
    public Area Area => area;

    /// <summary>The parts along the edges that don't stretch.</summary>
    public Border Border { get; init; }

    /// <summary>Empty space around the picture, which the sheet leaves out and layouts count.</summary>
    public Border Margin { get; init; }

    public Vector2 Pivot { get; init; } = new(0.5f);

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>Size of the whole picture with its margin.</summary>
    public Vector2 Size => new(
        area.Width + Margin.Left + Margin.Right,
        area.Height + Margin.Bottom + Margin.Top);
}
