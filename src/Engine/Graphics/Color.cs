using System.Globalization;
using System.Numerics;

namespace Qel.Engine;

/// <summary>A colour with parts from 0 to 1; light may go beyond.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White { get; } = new(1, 1, 1);

    public static Color Black { get; } = new(0, 0, 0);

    public static Color Clear { get; } = new(0, 0, 0, 0);

    /// <summary>From 0xRRGGBB, the way colours are written in tables.</summary>
    public static Color Rgb(uint rgb, float alpha = 1) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>From #RRGGBB or #RRGGBBAA; null for anything else.</summary>
    public static Color? Parse(ReadOnlySpan<char> text)
    {
        if (text is not ['#', .. var digits])
            return null;
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return null;

        return digits.Length switch
        {
            6 => Rgb(value),
            8 => Rgb(value >> 8, (value & 255) / 255f),
            _ => null,
        };
    }

    public Color Mix(Color other, float part) => this * (1 - part) + other * part;

    /// <summary>How well one stands out from the other: from 1 for alike to 21 for black on white, as the web counts it.</summary>
    public float ContrastTo(Color other)
    {
        var (one, two) = (Light(this), Light(other));
        return (Math.Max(one, two) + 0.05f) / (Math.Min(one, two) + 0.05f);

        static float Light(Color color) => 0.2126f * Linear(color.R) + 0.7152f * Linear(color.G) + 0.0722f * Linear(color.B);
        static float Linear(float part) => part <= 0.04045f ? part / 12.92f : MathF.Pow((part + 0.055f) / 1.055f, 2.4f);
    }

    /// <summary>Eight bits a part, red in the lowest byte, as vertices hold it.</summary>
    public uint ToBytes() => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    public static Color FromBytes(uint bytes) =>
        new((bytes & 255) / 255f, (bytes >> 8 & 255) / 255f, (bytes >> 16 & 255) / 255f, (bytes >> 24) / 255f);

    /// <summary>This colour times one that a vertex holds.</summary>
    public uint Shade(uint bytes) =>
        Part(bytes, R, 0) | Part(bytes, G, 8) | Part(bytes, B, 16) | Part(bytes, A, 24);

    public Vector4 ToVector() => new(R, G, B, A);

    public static Color operator +(Color a, Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color operator *(Color a, float by) => new(a.R * by, a.G * by, a.B * by, a.A * by);

    private static uint Part(uint bytes, float by, int shift) =>
        (uint)(Math.Clamp((bytes >> shift & 255) * by, 0, 255) + 0.5f) << shift;

    private static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
