namespace Qel.Content.Interface;

/// <summary>Widths of ink lines, in pixels of the logical screen.</summary>
internal static class Line
{
    public const float Thin = 2;
    public const float Normal = 3;
    public const float Bold = 4;
}

/// <summary>Roundness of corners.</summary>
internal static class Radius
{
    public const float Chip = 9;
    public const float Cell = 14;
    public const float Control = 20;
    public const float Window = 26;
}

/// <summary>Heights that give things their material.</summary>
internal static class Height
{
    /// <summary>The dark edge on which things stand that can be pressed.</summary>
    public const float Lip = 7;

    /// <summary>The frame around a window's page.</summary>
    public const float Rim = 12;
}
