using System.Numerics;

namespace Qel.Engine;

/// <summary>The picture that the player sees, in logical pixels: at most 1280 wide, whatever the window's size.</summary>
public static class Screen
{
    public const int LargestWidth = 1280;

    /// <summary>Size and safe area have changed.</summary>
    public static event Action? Resized;

    public static Vector2 Size { get; private set; } = new(LargestWidth, 720);

    /// <summary>The part that no round corner or camera hides.</summary>
    public static Area SafeArea { get; private set; } = new(0, 0, LargestWidth, 720);

    /// <summary>The window tells its size here; tests do too. Without a safe area, all of it is safe.</summary>
    public static void Resize(Vector2 size, Area? safeArea = null)
    {
        Size = size;
        SafeArea = safeArea ?? Area.Between(Vector2.Zero, size);
        Resized?.Invoke();
    }

    /// <summary>Where the whole picture stands in a window of another shape: as large as it can be, in the middle.</summary>
    public static Area FitInto(Vector2 window)
    {
        var size = Size * MathF.Min(window.X / Size.X, window.Y / Size.Y);
        return Area.Between((window - size) / 2, (window + size) / 2);
    }
}
