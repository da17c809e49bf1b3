using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>All colours of the interface, named by what they mean. Nothing else names a colour of its own.</summary>
public static class Tint
{
    // Lines and text
    public static readonly SKColor Ink = Rgb(0x3A2154);
    public static readonly SKColor DeepInk = Rgb(0x170A24);
    public static readonly SKColor SoftInk = Rgb(0x7A5F8E);
    public static readonly SKColor White = Rgb(0xFFFFFF);
    public static readonly SKColor Cream = Rgb(0xFFF6DC);

    // Materials: what windows and trays are made of
    public static readonly SKColor Paper = Rgb(0xFFF8EA);
    public static readonly SKColor PaperLow = Rgb(0xF6E7CC);
    public static readonly SKColor PaperLine = Rgb(0xE2CCA6);
    public static readonly SKColor Wood = Rgb(0xE9C48E);
    public static readonly SKColor Cloth = Rgb(0x6B45B4);
    public static readonly SKColor Night = Rgb(0x42287A);
    public static readonly SKColor Mat = Rgb(0xA9E3A0);

    /// <summary>Clay to go on and to pay: the one main thing of a screen.</summary>
    public static readonly SKColor Gold = Rgb(0xFFC42E);

    /// <summary>Clay for another way.</summary>
    public static readonly SKColor Sky = Rgb(0x5CC3FF);

    /// <summary>Clay for back, close and later.</summary>
    public static readonly SKColor Milk = Rgb(0xFFEFD2);

    /// <summary>Clay where something will be lost.</summary>
    public static readonly SKColor Berry = Rgb(0xFF5A64);

    /// <summary>Clay to get, claim and grow.</summary>
    public static readonly SKColor Leaf = Rgb(0x84D84A);

    /// <summary>Clay that can't be pressed now.</summary>
    public static readonly SKColor Stone = Rgb(0xB9B6CC);

    // Sides, leagues, rarities
    public static readonly SKColor Blue = Rgb(0x388CFF);
    public static readonly SKColor Red = Rgb(0xFF4F5E);
    public static readonly SKColor Teal = Rgb(0x3CC2AE);
    public static readonly SKColor Moss = Rgb(0x5DB84A);
    public static readonly SKColor Orange = Rgb(0xFF9438);
    public static readonly SKColor Bronze = Rgb(0xD9935C);
    public static readonly SKColor Silver = Rgb(0xC9D8EE);
    public static readonly SKColor Rose = Rgb(0xFF8FC7);
    public static readonly SKColor Grape = Rgb(0x9B6BF0);

    /// <summary>Shadows are hard and violet; the sun stands over the viewer's left shoulder, as in battle.</summary>
    public static readonly SKColor Shadow = new(0x4C2A1F5C);

    public static SKColor Rgb(uint rgb) => new(0xFF000000 | rgb);

    /// <summary>The side that the sun does not reach.</summary>
    public static SKColor Shade(this SKColor color) =>
        new((byte)(color.Red * 0.76f), (byte)(color.Green * 0.66f), (byte)(color.Blue * 0.84f), color.Alpha);

    public static SKColor Light(this SKColor color, float part = 0.5f) => color.Mix(SKColors.White, part);

    public static SKColor Mix(this SKColor a, SKColor b, float part) =>
        new(Mix(a.Red, b.Red, part), Mix(a.Green, b.Green, part), Mix(a.Blue, b.Blue, part), a.Alpha);

    public static SKColor Alpha(this SKColor color, float alpha) => color.WithAlpha((byte)(255 * alpha));

    private static byte Mix(byte a, byte b, float part) => (byte)(a + (b - a) * part);
}
