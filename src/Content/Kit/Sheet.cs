using System.Runtime.InteropServices;
using Qel.Engine;

namespace Qel.Content.Kit;

/// <summary>Lays pictures side by side on one texture.</summary>
internal static class Sheet
{
    private const int Gap = 2;

    /// <param name="name">Of the texture.</param>
    /// <param name="pictures">What lies on it.</param>
    /// <param name="hasMipmaps">For things drawn small.</param>
    /// <param name="isFinished">It is only shown, and never written to a file.</param>
    public static SpriteSheet Pack(
        string name,
        IEnumerable<(string Name, Picture Picture)> pictures,
        bool hasMipmaps = false, bool isFinished = false)
    {
        var entries = pictures.ToArray();
        var cutouts = new Cutout[entries.Length];
        Parallel.For(0, entries.Length, i => cutouts[i] = new Cutout(entries[i].Name, entries[i].Picture));
        return Pack(name, cutouts, hasMipmaps, isFinished);
    }

    /// <summary>Fills rows with the tallest pictures first.</summary>
    private static SpriteSheet Pack(string name, Cutout[] cutouts, bool hasMipmaps, bool isFinished)
    {
        var pageWidth = cutouts.Length == 1 ? cutouts[0].Width : PageWidth(cutouts);
        var places = new List<(Cutout Cutout, int X, int Y)>();
        var (x, y, row) = (0, 0, 0);
        foreach (var cutout in cutouts.OrderByDescending(cutout => cutout.Height).ThenBy(cutout => cutout.Name, StringComparer.Ordinal))
        {
            if (x + cutout.Width > pageWidth)
                (x, y, row) = (0, y + row + Gap, 0);
            places.Add((cutout, x, y));
            x += cutout.Width + Gap;
            row = Math.Max(row, cutout.Height);
        }

        var pixels = new byte[pageWidth * (y + row) * 4];
        var texture = new Texture(pageWidth, y + row, pixels) { Name = name, HasMipmaps = hasMipmaps, IsFinished = isFinished };
        foreach (var place in places)
            place.Cutout.CopyTo(MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()), pageWidth, place.X, place.Y);
        var sprites = places.Select(place => place.Cutout.ToSprite(texture, place.X, place.Y));
        return new SpriteSheet(texture, [.. sprites.OrderBy(sprite => sprite.Name, StringComparer.Ordinal)]);
    }

    /// <summary>About as wide as high, and wide enough for the widest.</summary>
    private static int PageWidth(Cutout[] cutouts)
    {
        var area = cutouts.Sum(cutout => (long)(cutout.Width + Gap) * (cutout.Height + Gap));
        return Math.Max(cutouts.Max(cutout => cutout.Width), (int)Math.Sqrt(area * 1.05));
    }
}
