/*
 * Turns a Picture into a block of pixels that can be laid on a shared texture. The constructor
 * does all the work: it draws, picks a rectangle, copies it, takes the alpha out of the colours,
 * fills the empty pixels beside painted ones and works out margin and border in texture pixels.
 * Afterwards CopyTo and ToSprite only read the result, and both must get the same place on the
 * page.
 */
using System.Runtime.InteropServices;
using Qel.Engine;

namespace Qel.Content.Kit;

/// <summary>
/// A painted picture without the empty space around it. Its pixels have straight alpha, and empty ones the colour of
/// their neighbours, so that edges stay clean when the picture is scaled.
/// </summary>
internal sealed class Cutout
{
    private readonly uint[] _pixels;

    public Cutout(string name, Picture picture)
    {
        using var bitmap = picture.Draw();
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        // A framed picture keeps its whole area even where it is empty, so its size doesn't depend
        // on what is painted.
        var (left, top, right, bottom) = picture.IsFramed ? Frame(picture) : Bounds(pixels, bitmap.Width, bitmap.Height);
        (Width, Height) = (right - left, bottom - top);
        // The span looks into the bitmap's own memory, which is freed when the constructor ends,
        // so the rows are copied out.
        _pixels = new uint[Width * Height];
        for (var y = 0; y < Height; y++)
            pixels.Slice((top + y) * bitmap.Width + left, Width).CopyTo(_pixels.AsSpan(y * Width));
        // This must come before Spread, which hands on colours that have to be straight already.
        Straighten();
        Spread();

        var outside = Picture.Bleed * picture.Density;
        var (fullWidth, fullHeight) = (picture.Width * picture.Density, picture.Height * picture.Density);
        Name = name;
        PixelsPerUnit = 100 * picture.Density;
        // Distance from the picture's side to the cut, negative where paint reaches over it. At
        // density 2 the side lies at 48, so a cut at 40 gives a left margin of -8.
        Margin = new Border(
            left - outside, fullHeight + outside - bottom, fullWidth + outside - right, top - outside);
        Border = Widen(picture.Border, picture.Density, Margin);
    }

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    private Border Border { get; }

    private Border Margin { get; }

    private float PixelsPerUnit { get; }

    public void CopyTo(Span<uint> page, int pageWidth, int x, int y)
    {
        // Row by row from the top left corner. The caller sees to it that x + Width fits the page,
        // or a row would run on into the next one.
        for (var row = 0; row < Height; row++)
            _pixels.AsSpan(row * Width, Width).CopyTo(page[((y + row) * pageWidth + x)..]);
    }

    /// <summary>
    /// CopyTo counts y from the top, the sprite's area from the bottom: on a page 100 high, a
    /// cutout 30 high at y 10 gets 60.
    /// </summary>
    public Sprite ToSprite(Texture page, int x, int y) => new(page, new Area(x, page.Height - y - Height, Width, Height))
    {
        Name = Name,
        Border = Border,
        Margin = Margin,
        PixelsPerUnit = PixelsPerUnit,
    };

    /// <summary>Borders as sprites count them: from the edge of what is painted, which may lie beyond the picture's side.</summary>
    private static Border Widen(Border border, float density, Border margin) => new(
        Widen(border.Left, density, margin.Left),
        Widen(border.Bottom, density, margin.Bottom),
        Widen(border.Right, density, margin.Right),
        Widen(border.Top, density, margin.Top));

    /// <summary>
    /// A border of 6 at density 2 is 12 pixels, and with a margin of -8 it becomes 20. Zero stays
    /// zero, so a side without a border doesn't gain one from its margin.
    /// </summary>
    private static float Widen(float border, float density, float margin) => border == 0 ? 0 : border * density - margin;

    private static (int Left, int Top, int Right, int Bottom) Frame(Picture picture)
    {
        var outside = (int)(Picture.Bleed * picture.Density);
        return (outside, outside, outside + (int)(picture.Width * picture.Density), outside + (int)(picture.Height * picture.Density));
    }

    /// <summary>The painted part and one pixel around it.</summary>
    private static (int Left, int Top, int Right, int Bottom) Bounds(ReadOnlySpan<uint> pixels, int width, int height)
    {
        var (left, top, right, bottom) = (width, height, 0, 0);
        for (var y = 0; y < height; y++)
        {
            var row = pixels.Slice(y * width, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;

            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }

        // Nothing was painted if right is still 0; one empty pixel then keeps the size above zero.
        // Otherwise the extra pixel on each side gives Spread room for the edge colour.
        return right == 0
            ? (0, 0, 1, 1)
            : (Math.Max(0, left - 1), Math.Max(0, top - 1), Math.Min(width, right + 1), Math.Min(height, bottom + 1));
    }

    /// <summary>Takes the alpha out of the colours.</summary>
    private void Straighten()
    {
        for (var i = 0; i < _pixels.Length; i++)
        {
            var pixel = _pixels[i];
            var alpha = pixel >> 24;
            // Divides by alpha and rounds: 64 at alpha 128 becomes (16320 + 64) / 128 = 128. Alpha
            // 0 would divide by zero, and 255 changes nothing.
            if (alpha is > 0 and < 255)
                _pixels[i] = Part(pixel) | Part(pixel >> 8) << 8 | Part(pixel >> 16) << 16 | alpha << 24;

            uint Part(uint part) => Math.Min(255, ((part & 255) * 255 + alpha / 2) / alpha);
        }
    }

    /// <summary>Gives empty pixels beside painted ones their colour.</summary>
    private void Spread()
    {
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                // The mask leaves alpha at 0, so Neighbour passes over pixels filled here. Colour
                // thus spreads by one pixel only, whatever the order of the loops.
                if (_pixels[y * Width + x] == 0)
                    _pixels[y * Width + x] = Neighbour(x, y) & 0xFFFFFF;
            }
        }
    }

    /// <summary>
    /// Takes the first painted pixel in reading order among those around, without mixing, or 0 if
    /// there is none.
    /// </summary>
    private uint Neighbour(int x, int y)
    {
        for (var row = Math.Max(0, y - 1); row <= Math.Min(Height - 1, y + 1); row++)
        {
            for (var column = Math.Max(0, x - 1); column <= Math.Min(Width - 1, x + 1); column++)
            {
                if (_pixels[row * Width + column] >> 24 > 0)
                    return _pixels[row * Width + column];
            }
        }

        return 0;
    }
}
