using System.Numerics;

namespace Qel.Engine;

/// <summary>Space on four sides, in pixels.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public Border(float horizontal, float vertical) : this(horizontal, vertical, horizontal, vertical)
    {
    }

    public float Width => Left + Right;

    public float Height => Bottom + Top;

    /// <summary>The same on all sides.</summary>
    public static implicit operator Border(float all) => new(all, all, all, all);
}

/// <summary>A part of a texture that is shown as one picture.</summary>
public sealed class Sprite(Texture texture, Area area)
{
    public string Name { get; init; } = "";

    public Texture Texture => texture;

    /// <summary>Place in the texture, in pixels from the lower left.</summary>
    public Area Area => area;

    /// <summary>The same place as parts of the texture's size.</summary>
    public Area Uv => new(
        area.X / texture.Width, area.Y / texture.Height, area.Width / texture.Width, area.Height / texture.Height);

    /// <summary>The parts along the edges that don't stretch.</summary>
    public Border Border { get; init; }

    /// <summary>
    /// Empty space around the picture, which the sheet leaves out and layouts count. Below zero it is drawn beyond the
    /// rectangle, such as ink lines and shadows.
    /// </summary>
    public Border Margin { get; init; }

    public Vector2 Pivot { get; init; } = new(0.5f);

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>Size of the whole picture with its margin.</summary>
    public Vector2 Size => new(
        area.Width + Margin.Left + Margin.Right,
        area.Height + Margin.Bottom + Margin.Top);
}
