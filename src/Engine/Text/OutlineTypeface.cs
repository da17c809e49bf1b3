/*
 * Maps a font file into memory and turns its outlines into glyphs with distance fields. The
 * constructor finds one font in the mapping and takes its scale and line height; Make then chooses
 * between a drawn sign, this font and the fallback, and Draw renders the outline, converts it and
 * stores it in the shared atlas. The font data is read through a raw pointer, so signs can be made
 * only until Dispose.
 */
using System.IO.MemoryMappedFiles;
using static StbTrueTypeSharp.StbTrueType;

namespace Qel.Engine;

/// <summary>A typeface from a TrueType or OpenType file.</summary>
public sealed unsafe class OutlineTypeface : Typeface, IDisposable
{
    /// <summary>Pixels of a sign's square in the atlas.</summary>
    internal const int PixelSize = 48;

    private const int DrawnSize = PixelSize * DistanceField.Oversampling;

    /// <summary>Files are large, and few signs are needed: the system reads only where these stand.</summary>
    private readonly MemoryMappedViewAccessor _file;
    private readonly stbtt_fontinfo _info = new();
    private readonly float _scale;

    /// <summary>Reads a font file; a collection holds several fonts.</summary>
    public OutlineTypeface(string path, int number = 0)
    {
        // An empty file can't be mapped, so it is turned away first with a clearer error.
        if (new FileInfo(path).Length == 0)
            throw new InvalidDataException($"'{path}' is empty.");

        using (var file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, mapName: null, capacity: 0, MemoryMappedFileAccess.Read))
            _file = file.CreateViewAccessor(offset: 0, size: 0, MemoryMappedFileAccess.Read);
        byte* start = null;
        // _info keeps pointing into this memory, so the pointer stays acquired until Dispose
        // releases it.
        _file.SafeMemoryMappedViewHandle.AcquirePointer(ref start);
        var offset = stbtt_GetFontOffsetForIndex(start, number);
        if (offset < 0 || stbtt_InitFont(_info, start, offset) == 0)
        {
            Dispose();
            throw new InvalidDataException($"'{path}' is no font.");
        }

        Name = Path.GetFileNameWithoutExtension(path);
        _scale = stbtt_ScaleForMappingEmToPixels(_info, DrawnSize);
        int ascent, descent, gap;
        stbtt_GetFontVMetrics(_info, &ascent, &descent, &gap);
        // Descent is negative below the base line, so subtracting it adds: 800 and -200 in an em
        // of 1000 give 1. The gap is left out.
        LineHeight = (ascent - descent) * _scale / DrawnSize;
    }

    public string Name { get; }

    /// <summary>Helps out with signs that this typeface lacks.</summary>
    public OutlineTypeface? Fallback { get; set; }

    public override float LineHeight { get; }

    public override Texture Texture => GlyphAtlas.Shared;

    public override bool IsScalable => true;

    public void Dispose()
    {
        _info.Dispose();
        _file.SafeMemoryMappedViewHandle.ReleasePointer();
        _file.Dispose();
    }

    public bool Has(int sign) => stbtt_FindGlyphIndex(_info, sign) != 0;

    protected override Glyph Make(int sign)
    {
        if (Typefaces.DrawnSigns.TryGetValue(sign, out var drawn))
            return drawn.Make();

        var number = stbtt_FindGlyphIndex(_info, sign);
        // If the fallback lacks the sign too, number 0 draws this font's own picture for missing
        // signs.
        return number == 0 && Fallback is { } other && other.Has(sign) ? other.Find(sign) : Draw(number);
    }

    private Glyph Draw(int number)
    {
        int advance, bearing, width, height, x, y;
        stbtt_GetGlyphHMetrics(_info, number, &advance, &bearing);
        var picture = stbtt_GetGlyphBitmap(_info, _scale, _scale, number, &width, &height, &x, &y);
        // Blanks have no outline but must still move the pen.
        if (picture == null || width == 0 || height == 0)
            return new Glyph { Advance = advance * _scale / DrawnSize };

        var field = DistanceField.Make(new ReadOnlySpan<byte>(picture, width * height), width, height, out var w, out var h);
        stbtt_FreeBitmap(picture, null);
        const float Pixel = 1f / PixelSize;
        var left = x * Pixel / DistanceField.Oversampling - DistanceField.Spread * Pixel;
        // y counts downward from the base line in oversampled pixels: -72 gives 72 / 96 + 8 / 48,
        // about 0.92 above it.
        var top = -y * Pixel / DistanceField.Oversampling + DistanceField.Spread * Pixel;
        return new Glyph
        {
            Advance = advance * _scale / DrawnSize,
            Place = new Area(left, top - h * Pixel, w * Pixel, h * Pixel),
            Pixels = GlyphAtlas.Shared.Add(field, w, h),
        };
    }
}
