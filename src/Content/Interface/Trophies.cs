using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>The cups that teams win, from wood up to gold.</summary>
internal static class Trophies
{
    private const float Size = 256;
    private const float Edge = 3.6f;

    private static readonly Dictionary<string, SKColor> _metals = new()
    {
        ["TreasureTrophy00_00"] = Tint.Wood, ["TreasureTrophy01_00"] = Tint.Bronze, ["TreasureTrophy02_00"] = Tint.Silver, ["TreasureTrophy03_00"] = Tint.Gold,
    };

    public static IReadOnlyList<string> Names { get; } = [.. _metals.Keys];

    public static SpriteSheet? Make(string name) => _metals.TryGetValue(name, out var metal)
        ? Sheet.Pack(name, [(name, new Picture(Size, Size, canvas =>
        {
            canvas.Save();
            canvas.Translate(Size / 2, Size / 2);
            canvas.Scale(Size / 128);
            Cup(canvas, metal);
            canvas.Restore();
        }))])
        : null;

    /// <summary>Draws the cup of a rank around the origin, in a box of 128 by 128.</summary>
    public static void Draw(SKCanvas canvas, int rank) => Cup(canvas, _metals[Names[rank]]);

    /// <summary>With two handles and a star, on a foot of wood.</summary>
    private static void Cup(SKCanvas canvas, SKColor metal)
    {
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Part(
                $"M{side * 30},-38 C{side * 66},-44 {side * 60},2 {side * 22},6 L{side * 24},-4 C{side * 46},-8 {side * 48},-30 {side * 30},-27 Z",
                metal.Shade(), Edge);
        }

        canvas.Part("M-8,12 L8,12 L11,34 L-11,34 Z", metal.Shade(), Edge);
        canvas.Part("M-36,-48 L36,-48 C36,-8 24,18 0,18 C-24,18 -36,-8 -36,-48 Z", metal, Edge);
        canvas.Box(-41, -55, 82, 13, 6, metal.Light(0.3f), Edge);
        canvas.Star(0, -17, 17, Tint.White, 2.5f);
        canvas.Box(-30, 32, 60, 20, 6, Tint.Wood.Shade(), Edge);
        Brush.Spark(canvas, -22, -30, 8);
    }
}
