namespace Qel.Engine;

/// <summary>
/// The pictures of all signs that were needed so far, in one texture that grows. Each pixel holds the distance to the
/// sign's edge, so one picture serves all sizes and outlines.
/// </summary>
public sealed class GlyphAtlas : Texture
{
    private const int FixedWidth = 2048;
    private const int LargestHeight = 4096;

    private int _x;
    private int _y;
    private int _rowHeight;

    private GlyphAtlas() : base(FixedWidth, 512, new byte[FixedWidth * 512])
    {
        Name = "Glyphs";
        Format = TextureFormat.Alpha;
    }

    public static GlyphAtlas Shared { get; } = new();

    /// <summary>Rises when signs have got other places: texts that show them have to be made anew.</summary>
    internal static int Generation { get; private set; }

    /// <summary>Rises when all signs were thrown away, because the atlas was full.</summary>
    internal static int Epoch { get; private set; }

    /// <summary>Puts a picture in and answers its place.</summary>
    internal Area Add(ReadOnlySpan<byte> picture, int width, int height)
    {
        if (_x + width > Width)
            (_x, _y, _rowHeight) = (0, _y + _rowHeight, 0);
        if (_y + height > Height)
            MakeRoom();

        for (var row = 0; row < height; row++)
            picture.Slice(row * width, width).CopyTo(Pixels.AsSpan((_y + row) * Width + _x));
        Apply(_y, height);
        var place = new Area(_x, _y, width, height);
        _x += width;
        _rowHeight = Math.Max(_rowHeight, height);
        return place;
    }

    private void MakeRoom()
    {
        Generation++;
        if (Height < LargestHeight)
        {
            var pixels = new byte[Width * Height * 2];
            Pixels.AsSpan().CopyTo(pixels);
            Replace(Width, Height * 2, pixels);
            return;
        }

        Epoch++;
        Pixels.AsSpan().Clear();
        Apply();
        (_x, _y, _rowHeight) = (0, 0, 0);
    }
}
