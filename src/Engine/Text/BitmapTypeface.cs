namespace Qel.Engine;

/// <summary>A typeface of sprites from one sheet, such as painted numbers.</summary>
/// <param name="signs">The picture of each sign.</param>
/// <param name="lineHeight">Distance of two lines in pixels; the font size at which the pictures show as they are.</param>
public sealed class BitmapTypeface(IReadOnlyDictionary<char, Sprite> signs, float lineHeight) : Typeface
{
    /// <summary>Space between two signs, in pixels.</summary>
    public float Spacing { get; init; }

    public override float LineHeight => 1;

    public override Texture Texture { get; } = signs.Values.First().Texture;

    public override bool IsScalable => false;

    protected override Glyph Make(int sign)
    {
        if (sign > char.MaxValue || !signs.TryGetValue((char)sign, out var sprite))
            return Glyph.Nothing;

        var area = sprite.Area;
        return new Glyph
        {
            Advance = (sprite.Size.X + Spacing) / lineHeight,
            Place = new Area(
                sprite.Margin.Left / lineHeight,
                sprite.Margin.Bottom / lineHeight + Font.Middle - 0.5f,
                area.Width / lineHeight,
                area.Height / lineHeight),
            Pixels = new Area(area.X, Texture.Height - area.Max.Y, area.Width, area.Height),
        };
    }
}
