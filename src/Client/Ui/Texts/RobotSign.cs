namespace Qel.Client.App;

/// <summary>The face before the names of computer players, in every text.</summary>
internal static class RobotSign
{
    public static void Add() => Typefaces.DrawnSigns[ComputerName.Robot] = new DrawnSign { Advance = 1.08f, Pen = 0.12f }
        .Line(new(0.12f, 0.03f), new(0.88f, 0.03f), new(0.88f, 0.58f), new(0.12f, 0.58f), new(0.12f, 0.03f))
        .Line(new(0.5f, 0.58f), new(0.5f, 0.8f))
        .Line(new(0.36f, 0.26f), new(0.36f, 0.34f)).Line(new(0.64f, 0.26f), new(0.64f, 0.34f));
}
