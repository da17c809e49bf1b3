namespace Qel.Client;

/// <summary>The colours that layouts use beside the pictures, named by what they mean.</summary>
public static class Inks
{
    /// <summary>Lines, and texts on paper.</summary>
    public static Color Ink { get; } = Color.Rgb(0x3A2154);

    /// <summary>Texts of less weight.</summary>
    public static Color SoftInk { get; } = Color.Rgb(0x634879);

    public static Color Paper { get; } = Color.Rgb(0xFFF8EA);

    public static Color PaperLow { get; } = Color.Rgb(0xF6E7CC);

    public static Color PaperLine { get; } = Color.Rgb(0xE2CCA6);

    public static Color Cloth { get; } = Color.Rgb(0x6B45B4);

    /// <summary>The dark inside of cloth and grooves.</summary>
    public static Color Night { get; } = Color.Rgb(0x42287A);

    /// <summary>To go on, and to pay.</summary>
    public static Color Gold { get; } = Color.Rgb(0xFFC42E);

    public static Color Sky { get; } = Color.Rgb(0x5CC3FF);

    public static Color Milk { get; } = Color.Rgb(0xFFEFD2);

    /// <summary>Something is lost or missing.</summary>
    public static Color Berry { get; } = Color.Rgb(0xFF5A64);

    /// <summary>Something is got or grows.</summary>
    public static Color Leaf { get; } = Color.Rgb(0x84D84A);

    /// <summary>The same as a text on paper.</summary>
    public static Color Gain { get; } = Color.Rgb(0x24610E);

    /// <summary>Not now.</summary>
    public static Color Stone { get; } = Color.Rgb(0xB9B6CC);

    public static Color Blue { get; } = Color.Rgb(0x388CFF);

    public static Color Red { get; } = Color.Rgb(0xFF4F5E);
}
