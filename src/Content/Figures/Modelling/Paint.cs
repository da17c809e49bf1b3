namespace Qel.Content.Figures;

/// <summary>Colours of figures as 0xRRGGBB with marks of the surface above them, and those that many figures share.</summary>
internal static class Paint
{
    public const uint Shiny = 1 << 24;
    public const uint Glow = 1 << 25;

    /// <summary>No ink line around it, for small things that lie on others.</summary>
    public const uint Bare = 1 << 26;

    /// <summary>White times the team's colour.</summary>
    public const uint Team = 1 << 27 | White;

    /// <summary>A paler or darker part of the same cloth.</summary>
    public const uint TeamPale = 1 << 27 | 0xFFD9A8;

    public const uint White = 0xFFFFFF;
    public const uint Cream = 0xFFF1DA;
    public const uint Gold = 0xFFC93C | Shiny;
    public const uint Steel = 0xDCEEFF | Shiny;
    public const uint Wood = 0xA8683A;
    public const uint DarkWood = 0x6B4428;
    public const uint Night = 0x33204A;
    public const uint Blush = 0xFF9A8D | Bare | Glow;
    public const uint Leaf = 0x6FBF4B;
    public const uint Red = 0xF0445A;
}
