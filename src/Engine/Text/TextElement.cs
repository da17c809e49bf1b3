using System.Numerics;

namespace Qel.Engine;

/// <summary>A graphic that shows a text. Its size can be asked for right after the text was set.</summary>
public abstract class TextElement : Graphic
{
    /// <summary>Smaller signs can't be read. What doesn't fit needs a shorter word or a second line.</summary>
    public const float SmallestSize = 15;

    private static readonly Material _material = new("Canvas/Text") { Name = "Text" };

    private readonly TextLayout _layout = new();
    private Color? _color;
    private int _epoch = -1;
    private int _generation;

    /// <summary>Null counts as empty.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Text
    {
        get;
        set
        {
            value ??= "";
            if (field == value)
                return;

            field = value;
            MarkText();
        }
    } = "";

    public Font Font
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            MarkText();
            MarkMaterial();
        }
    } = Font.Default;

    /// <summary>Size in logical pixels; setting it takes the font in that size.</summary>
    public float FontSize { get => Font.Size; set => Font = Font with { Size = value }; }

    /// <summary>The font's colour, unless one was set here.</summary>
    public override Color Color
    {
        get => _color ?? Font.Color;
        set
        {
            _color = value;
            MarkMesh();
        }
    }

    /// <summary>Where the text stands in its rectangle.</summary>
    public Anchor Alignment
    {
        get;
        set
        {
            field = value;
            MarkMesh();
        }
    } = Anchor.MiddleLeft;

    /// <summary>Long lines go on below; otherwise they stick out.</summary>
    public bool Wraps
    {
        get;
        set
        {
            field = value;
            MarkText();
        }
    }

    /// <summary>Distance of the lines, in parts of the usual one.</summary>
    public float LineSpacing
    {
        get;
        set
        {
            field = value;
            MarkText();
        }
    } = 1;

    /// <summary>
    /// The smallest and largest font size that the text may take to fill its rectangle; never below
    /// <see cref="SmallestSize"/>.
    /// </summary>
    public (float Min, float Max)? Fit
    {
        get;
        set
        {
            field = value is { } fit ? (Math.Max(fit.Min, SmallestSize), Math.Max(fit.Max, SmallestSize)) : null;
            MarkText();
        }
    }

    /// <summary>Only so many signs are drawn; the others keep their places. Null shows all.</summary>
    public int? VisibleSigns
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            MarkMesh();
        }
    }

    /// <summary>Signs of the text, spaces included and tags not.</summary>
    public int SignCount
    {
        get
        {
            Read();
            return _layout.Signs.Length;
        }
    }

    public override Texture Texture => Font.Face.Texture;

    /// <summary>In its present width a line ends within a phrase.</summary>
    public bool PartsPhrase
    {
        get
        {
            Read();
            ArrangeIn(Rect.Size);
            return _layout.PartsPhrase;
        }
    }

    /// <summary>By how much the text is wider than its rectangle.</summary>
    internal float Overhang
    {
        get
        {
            Read();
            ArrangeIn(Rect.Size);
            return _layout.Size.X - Rect.Size.X;
        }
    }

    internal bool PartsWord
    {
        get
        {
            Read();
            ArrangeIn(Rect.Size);
            return _layout.PartsWord;
        }
    }

    /// <summary>The size of its smallest sign.</summary>
    internal float SizeOfSmallest
    {
        get
        {
            Read();
            ArrangeIn(Rect.Size);
            var smallest = 1f;
            foreach (ref readonly var sign in _layout.Signs)
                smallest = Math.Min(smallest, sign.Scale);
            return smallest * _layout.FontSize;
        }
    }

    /// <summary>New signs have moved the others, perhaps while this text was hidden.</summary>
    internal override bool IsOutdated => _generation != GlyphAtlas.Generation;

    /// <summary>The signs as they were shown last.</summary>
    protected TextLayout Signs => _layout;

    /// <summary>The text holds tags for size, colour and slant.</summary>
    protected virtual bool HasTags => false;

    /// <summary>What is shown for the text; a password shows dots.</summary>
    protected virtual string ShownText => Text;

    protected override Material BaseMaterial => Font.Face.IsScalable ? _material : DefaultMaterial;

    /// <summary>Lays the text out anew before the next picture.</summary>
    protected void MarkText()
    {
        _epoch = -1;
        MarkMesh();
        MarkLayout();
    }

    protected internal override Demand Measure(int axis)
    {
        Read();
        var size = Fit?.Max ?? Font.Size;
        if (axis == 0)
        {
            _layout.Arrange(float.PositiveInfinity, size, LineSpacing);
            return new Demand(0, _layout.Size.X);
        }

        ArrangeIn(new Vector2(Rect.Size.X, float.PositiveInfinity));
        return new Demand(_layout.Size.Y, _layout.Size.Y);
    }

    protected override void FillMesh(GraphicMesh mesh)
    {
        _generation = GlyphAtlas.Generation;
        Read();
        ArrangeIn(Rect.Size);
        TextMesh.Fill(mesh, this, _layout);
    }

    internal override void OnResized()
    {
        MarkMesh();
        // Another width may need another height.
        if (Wraps)
            MarkLayout();
    }

    /// <summary>The upper left corner of the first line.</summary>
    internal Vector2 CornerOf(in TextLine line)
    {
        var (area, part) = (Rect.Area, Alignment.Point());
        return new Vector2(
            area.X + (area.Width - line.Width) * part.X,
            area.Max.Y - (area.Height - _layout.Size.Y) * (1 - part.Y));
    }

    private void Read()
    {
        if (_epoch == GlyphAtlas.Epoch)
            return;

        _epoch = GlyphAtlas.Epoch;
        _layout.Read(ShownText, Font, HasTags);
    }

    private void ArrangeIn(Vector2 room)
    {
        var width = Wraps ? room.X : float.PositiveInfinity;
        if (Fit is not { } fit)
        {
            _layout.Arrange(width, Font.Size, LineSpacing);
            return;
        }

        _layout.Arrange(width, fit.Max, LineSpacing);
        if (Fits(room))
            return;

        var (low, high) = (fit.Min, fit.Max);
        while (high - low > 0.25f)
        {
            var middle = (low + high) / 2;
            _layout.Arrange(width, middle, LineSpacing);
            if (Fits(room))
                low = middle;
            else
                high = middle;
        }

        _layout.Arrange(width, low, LineSpacing);
    }

    private bool Fits(Vector2 room) => _layout.Size.X <= room.X + 0.01f && _layout.Size.Y <= room.Y + 0.01f && !_layout.PartsWord;
}
