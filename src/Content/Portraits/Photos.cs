using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Qel.Content.Figures;
using SkiaSharp;

namespace Qel.Content.Portraits;

/// <summary>One large photograph of each figure, from which all of its pictures are made.</summary>
internal static class Photos
{
    public const int Size = 512;

    private static readonly ConcurrentDictionary<string, Lazy<SKImage?>> _taken = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The photograph of a figure by its name, such as "FrogPrince", or null.</summary>
    public static SKImage? Of(string name) => _taken.GetOrAdd(name, static name => new Lazy<SKImage?>(() => Take(name))).Value;

    /// <summary>Frees the memory; who is asked for again is photographed again.</summary>
    public static void Clear() => _taken.Clear();

    private static SKImage? Take(string name)
    {
        if (FigureList.Find("Unit_" + name) is { } unit)
            return Take(unit);
        if (FigureList.Find("Tower_" + name) is not { } tower || FigureList.Find($"Tower_{name}Top") is not { } top)
            return null;

        var whole = tower with { Shape = clay => Stack(clay, tower, top) };
        return Develop(new Portrait(whole.Build(Figure.PortraitDetail)) { Clip = "", Pitch = 20 });
    }

    private static SKImage Take(Figure unit) => Develop(new Portrait(unit.Build(Figure.PortraitDetail))
    {
        Clip = unit.Pose.Clip,
        Time = unit.Pose.Time,
        Pitch = unit.Gait == Gait.Still ? 22 : 10,
    });

    private static void Stack(Clay clay, Figure lower, Figure upper)
    {
        lower.Shape(clay);
        clay.At(new(0, lower.Name == "AcornMortar" ? 0.5f : Towers.Top, 0), default, () => upper.Shape(clay));
    }

    private static SKImage Develop(Portrait portrait)
    {
        var texture = (portrait with { Size = Size, Samples = 2 }).Take();
        var info = new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = GCHandle.Alloc(texture.Pixels, GCHandleType.Pinned);
        try
        {
            return SKImage.FromPixelCopy(info, pixels.AddrOfPinnedObject());
        }
        finally
        {
            pixels.Free();
        }
    }
}
