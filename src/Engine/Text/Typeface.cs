namespace Qel.Engine;

/// <summary>Where the pictures of signs come from.</summary>
public abstract class Typeface
{
    private const int PageSize = 256;

    private readonly Glyph?[]?[] _pages = new Glyph?[]?[0x110000 / PageSize];
    private int _epoch;

    /// <summary>Distance of two lines, in parts of the font size.</summary>
    public abstract float LineHeight { get; }

    public abstract Texture Texture { get; }

    /// <summary>The pictures hold distances, which outlines and any size can be made of.</summary>
    public abstract bool IsScalable { get; }

    /// <summary>The picture of a sign, made when it is first asked for.</summary>
    public Glyph Find(int sign)
    {
        if (_epoch != GlyphAtlas.Epoch)
        {
            _epoch = GlyphAtlas.Epoch;
            _pages.AsSpan().Clear();
        }

        var page = _pages[sign / PageSize] ??= new Glyph?[PageSize];
        return page[sign % PageSize] ??= Make(sign);
    }

    /// <summary>The picture of a sign, or what stands for signs that the typeface lacks.</summary>
    protected abstract Glyph Make(int sign);
}
