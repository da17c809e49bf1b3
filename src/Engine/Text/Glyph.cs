namespace Qel.Engine;

/// <summary>The picture of a sign with its measures, in parts of the font size from the start of the base line.</summary>
public sealed class Glyph
{
    public static Glyph Nothing { get; } = new();

    /// <summary>Where the next sign begins.</summary>
    public float Advance { get; init; }

    /// <summary>Where the picture lies, with the space around it that outlines need.</summary>
    public Area Place { get; init; }

    /// <summary>Place in the texture, in pixels from the upper left; empty for signs without a picture.</summary>
    public Area Pixels { get; init; }

    public bool IsVisible => Pixels.Width > 0;
}
