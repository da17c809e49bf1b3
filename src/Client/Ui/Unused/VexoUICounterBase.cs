namespace Vexo.CustomUI;

/// <summary>
/// Draws a number with the signs of a picture: four rows of four cells with the digits, plus and minus, dot and comma,
/// and last a zero for filling up. Settings that change later show after <see cref="SetForceDirty"/>.
/// </summary>
public abstract class VexoUICounterBase : Image
{
    private readonly FigureList _figures = new();

    /// <summary>Which point of the number stands in the middle of the element.</summary>
    public enum Align
    {
        Center,
        Left,
        Right,
    }

    public Align Alignment { get; set; }

    /// <summary>Other pictures to choose from.</summary>
    public Sprite[] Sprites { get; init; } = [];

    public int SpriteCount => Sprites.Length;

    public int SpriteIndex
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            ResetSprite();
        }
    }

    /// <summary>Size of a digit.</summary>
    public Vector2 Size { get; set; } = new(50);

    /// <summary>Size of all other signs.</summary>
    public Vector2 SignSize { get; set; } = new(50);

    /// <summary>Numbers are filled up to so many digits.</summary>
    public int NumDigits { get; set; } = 1;

    public float CharSpacing { get; set; }

    public float CammaYOffset { get; set; }

    public float CammaSidePadding { get; set; }

    public bool IsDispPlus { get; set; }

    public bool IsDispCamma { get; set; }

    public bool ZeroPadding { get; set; }

    /// <summary>The zeros that fill up look different.</summary>
    public bool ZeroPaddingOtherUV { get; set; }

    /// <summary>Zero has no plus.</summary>
    public bool IsEraseZeroSign { get; set; }

    /// <summary>Keeps its place beside the number, such as an icon.</summary>
    public Element? LeftObject { get; init; }

    public float LeftOffset { get; set; }

    public Element? RightObject { get; init; }

    public float RightOffset { get; set; }

    private Vector2 Anchor01 => new(Alignment switch { Align.Left => 0, Align.Right => 1, _ => 0.5f }, 0.5f);

    /// <summary>Shows changed settings.</summary>
    public void SetForceDirty()
    {
        UpdatePosition();
        MarkMesh();
    }

    /// <summary>The number as it is shown; the zeros that fill it up stand in brackets.</summary>
    public override string ToString() => _figures.ToString();

    public void ResetSprite()
    {
        if (SpriteIndex < SpriteCount)
            Sprite = Sprites[SpriteIndex];
    }

    protected override void OnStart()
    {
        ResetSprite();
        SetForceDirty();
    }

    private protected abstract void Write(FigureList figures);

    private protected abstract NumberStyle StyleAtStart { get; }

    /// <summary>The style after the dot or the leading digits.</summary>
    private protected abstract NumberStyle StyleAfter(NumberStyle style, byte figure, int digits);

    private protected void PushSign(FigureList figures, bool isNegative, bool isZero)
    {
        if (isNegative)
            figures.Push(FigureList.Minus);
        else if (IsDispPlus && !(isZero && IsEraseZeroSign))
            figures.Push(FigureList.Plus);
    }

    protected override void FillMesh(GraphicMesh mesh)
    {
        if (ShownSprite is not { } sprite)
            return;

        var size = new Vector2(Walk(null, sprite, default), Math.Max(StyleAtStart.Size.Y, Math.Max(Size.Y, SignSize.Y)));
        Walk(mesh, sprite, Rect.Area.Center - size * Anchor01);
    }

    private void UpdatePosition()
    {
        if (ShownSprite is not { } sprite)
            return;

        _figures.Clear();
        _figures.HasCommas = IsDispCamma;
        Write(_figures);

        var width = Walk(null, sprite, default);
        var left = Rect.Area.Center.X - width * Anchor01.X;
        if (RightObject.IsAlive())
            RightObject.X = left + width + RightObject.Width / 2 + RightOffset;
        if (LeftObject.IsAlive())
            LeftObject.X = left - LeftObject.Width / 2 - LeftOffset;
    }

    /// <summary>Goes through the signs from the left and answers the number's width.</summary>
    private float Walk(GraphicMesh? mesh, Sprite sprite, Vector2 start)
    {
        var (style, x, digits, isPadding) = (StyleAtStart, start.X, 0, false);
        // Digits and other signs may differ in height. The lower ones are centred.
        var higher = Size.Y - SignSize.Y;
        var (digitBase, signBase) = (start.Y + Math.Max(0, -higher / 2), start.Y + Math.Max(0, higher / 2));
        for (var i = 0; i < _figures.Count; i++)
        {
            var figure = _figures[i];
            if (figure is FigureList.BeginZeroPadding or FigureList.EndZeroPadding)
            {
                isPadding = figure == FigureList.BeginZeroPadding && ZeroPaddingOtherUV;
                continue;
            }

            var isDigit = figure < 10 || figure == FigureList.Space;
            if (isDigit)
            {
                var next = StyleAfter(style, figure, digits++);
                x += next.Gap - style.Gap;
                style = next;
            }

            var side = SideOf(figure);
            x += side;
            var size = isDigit ? style.Size : SignSize;
            var y = isDigit ? digitBase + style.Offset : signBase + OffsetOf(figure);
            if (mesh is not null && figure != FigureList.Space)
                AddSign(mesh, sprite, new Area(x, y, size.X, size.Y), CellOf(sprite, figure, isPadding));
            if (!isDigit)
                style = StyleAfter(style, figure, digits);
            x += size.X + side + (i < _figures.Count - 1 || mesh is not null ? style.Spacing : 0);
        }

        return x - start.X;
    }

    private protected virtual float SideOf(byte figure) => figure == FigureList.Comma ? CammaSidePadding : 0;

    private protected virtual float OffsetOf(byte figure) => figure == FigureList.Comma ? CammaYOffset : 0;

    /// <summary>The sheet leaves out the picture's empty edges; where they would be lie other pictures.</summary>
    private void AddSign(GraphicMesh mesh, Sprite sprite, Area place, Area cell)
    {
        var seen = Area.Between(Vector2.Max(cell.Min, sprite.Uv.Min), Vector2.Min(cell.Max, sprite.Uv.Max));
        var scale = place.Size / cell.Size;
        var min = place.Min + (seen.Min - cell.Min) * scale;
        mesh.AddQuad(Area.Between(min, min + seen.Size * scale), seen, Color.ToBytes());
    }

    /// <summary>Place of a sign in the texture.</summary>
    private static Area CellOf(Sprite sprite, byte figure, bool isPadding)
    {
        var (column, row) = figure switch
        {
            < 10 when isPadding => (3, 3),
            < 10 => (figure % 4, figure / 4),
            FigureList.Plus => (2, 2),
            FigureList.Minus => (3, 2),
            FigureList.Dot => (0, 3),
            _ => (1, 3),
        };
        var texture = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        var min = (sprite.Area.Min - new Vector2(sprite.Margin.Left, sprite.Margin.Bottom)) / texture;
        var cell = sprite.Size / texture / 4;
        var low = min + cell * new Vector2(column, 3 - row);
        return Area.Between(low, low + cell);
    }
}

/// <summary>How digits stand: their size, height above the line and distance; the gap comes once before the style.</summary>
internal readonly record struct NumberStyle(Vector2 Size, float Offset, float Spacing, float Gap = 0);
