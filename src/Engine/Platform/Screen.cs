using System.Numerics;

namespace Qel.Engine;

/// <summary>The picture that the player sees, in logical pixels: at most 1280 wide, and of the window's shape.</summary>
public static class Screen
{
    public const int LargestWidth = 1280;

    /// <summary>That of the narrowest monitors. Windows narrower than that show bars above and below the picture.</summary>
    private const float NarrowestShape = 5f / 4;

    private static Vector2 _window;

    /// <summary>Size and safe area have changed.</summary>
    public static event Action? Resized;

    /// <summary>Width of the picture for each unit of its height, at most. Wider windows show bars beside it.</summary>
    public static float WidestShape
    {
        get;
        set
        {
            field = value;
            Fill();
        }
    } = float.PositiveInfinity;

    public static Vector2 Size { get; private set; } = new(LargestWidth, 720);

    /// <summary>The part that no round corner or camera hides.</summary>
    public static Area SafeArea { get; private set; } = new(0, 0, LargestWidth, 720);

    /// <summary>The picture takes the shape of a window of that size.</summary>
    public static void Fill(Vector2 window)
    {
        _window = window;
        Fill();
    }

    /// <summary>Without a safe area, all of the picture is safe.</summary>
    public static void Resize(Vector2 size, Area? safeArea = null)
    {
        Size = size;
        SafeArea = safeArea ?? Area.Between(Vector2.Zero, size);
        Resized?.Invoke();
    }

    /// <summary>Where the whole picture stands in a window of another shape: as large as it can be, in the middle.</summary>
    public static Area FitInto(Vector2 window)
    {
        var scale = MathF.Min(window.X / Size.X, window.Y / Size.Y);
        var size = Size * scale;
        // Its height is a whole number, which must not leave a hair of black.
        if (MathF.Max(window.X - size.X, window.Y - size.Y) < 2 * scale)
            size = window;
        return Area.Between((window - size) / 2, (window + size) / 2);
    }

    private static void Fill()
    {
        if (_window.X <= 0 || _window.Y <= 0)
            return;

        var shape = Math.Clamp(_window.X / _window.Y, NarrowestShape, WidestShape);
        var size = new Vector2(LargestWidth, MathF.Floor(LargestWidth / shape));
        if (size != Size)
            Resize(size);
    }
}
