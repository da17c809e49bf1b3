namespace Qel.Client.App;

/// <summary>The sign before the names of computer players, in every text.</summary>
internal static class WindUpKey
{
    public static void Add() => Typefaces.DrawnSigns[ComputerName.Key] = new DrawnSign { Advance = 0.98f, Pen = 0.13f }
        .Circle(new(0.23f, 0.56f), 0.17f).Circle(new(0.65f, 0.56f), 0.17f)
        .Line(new(0.44f, 0.56f), new(0.44f, 0.02f)).Line(new(0.44f, 0.06f), new(0.6f, 0.06f)).Line(new(0.44f, 0.22f), new(0.58f, 0.22f));
}
