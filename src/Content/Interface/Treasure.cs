using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>The boxes of card packs, by the two numbers of their kind, and the badges of rarities.</summary>
internal static class Treasure
{
    private const float BoxSize = 256;

    private static readonly Dictionary<string, Action<SKCanvas>> _boxes = new()
    {
        ["TreasureBox01_00"] = canvas => Box(canvas, Tint.Bronze, Tint.Wood, Tint.Leaf),
        ["TreasureBox02_00"] = canvas => Box(canvas, Tint.Silver, Tint.Sky, Tint.Berry),
        ["TreasureBox03_00"] = canvas => Box(canvas, Tint.Gold, Tint.Grape, Tint.Rose),
    };

    private static readonly (string Code, SKColor Color)[] _rarities =
        [("N", Tint.Teal), ("R", Tint.Blue), ("SR", Tint.Grape), ("HR", Tint.Orange)];

    public static IReadOnlyList<string> Codes { get; } = [.. _rarities.Select(rarity => rarity.Code)];

    public static IReadOnlyList<string> BoxNames { get; } = [.. _boxes.Keys];

    public static SpriteSheet? BigBox(string name) => _boxes.TryGetValue(name, out var paint)
        ? Sheet.Pack(name, [(name, new Picture(BoxSize, BoxSize, canvas => Scaled(canvas, paint, BoxSize)))])
        : null;

    public static SpriteSheet SmallBoxes() => Sheet.Pack(
        "Treasure", _boxes.Select(box => (box.Key + "_03", new Picture(96, 96, canvas => Scaled(canvas, box.Value, 96)))));

    public static SpriteSheet Rarities() => Sheet.Pack(
        "Rarity", _rarities.Select(rarity => ($"Icon_Rarity{rarity.Code}01_01", Badge(rarity.Code, rarity.Color))));

    /// <summary>A card of which only the rarity is known.</summary>
    public static SpriteSheet? CardBack(string code) => Card(code, canvas =>
    {
        for (var turn = 0; turn < 180; turn += 60)
            canvas.Turned(turn, () => canvas.Flat("M-7,-90 L7,-90 L7,90 L-7,90 Z", SKColors.White.Alpha(0.25f)));
        Pen.Write(canvas, "?", 0, -4, 64, Tint.White);
    });

    public static SpriteSheet? CraftCard(string rarity) => int.TryParse(rarity, out var number) && number > 0 && number <= _rarities.Length
        ? Card(_rarities[number - 1].Code, canvas => canvas.Star(0, -2, 36, Tint.Gold))
        : null;

    /// <summary>A card that is still to be chosen.</summary>
    public static SpriteSheet? ChoiceCard(string code) => Card(code, canvas =>
    {
        canvas.Ball(0, -12, 24, Tint.White.Alpha(0.35f), 0);
        Pen.Write(canvas, "?", 0, -12, 46, Tint.Gold);
        canvas.Draw("M-13,28 l9,9 l17,-18", Tint.Ink, 13);
        canvas.Draw("M-13,28 l9,9 l17,-18", Tint.White, 6.5f);
    });

    /// <summary>A craft card as it lies before the player.</summary>
    public static SpriteSheet? WholeCraftCard(string rarity) => int.TryParse(rarity, out var number) && number > 0 && number <= _rarities.Length
        ? Sheet.Pack(rarity, [(rarity, new Picture(256, 256, canvas => PaintCraftCard(canvas, _rarities[number - 1])))], hasMipmaps: true)
        : null;

    private static void PaintCraftCard(SKCanvas canvas, (string Code, SKColor Color) rarity)
    {
        canvas.Translate(128, 128);
        canvas.Turned(6, () =>
        {
            canvas.Box(-84, -112, 168, 224, 24, Tint.Cream, 5);
            canvas.Box(-68, -96, 136, 192, 16, rarity.Color, 0);
            using (var rays = Brush.Star(0, -14, 96, 40, 10))
                Brush.Fill(canvas, rays, SKColors.White.Alpha(0.28f));
            canvas.Star(0, -14, 58, Tint.Gold, 5);
            Pen.Write(canvas, rarity.Code, 0, 66, 46, Tint.White);
        });
    }

    private static SpriteSheet? Card(string code, Action<SKCanvas> paint)
    {
        var rarity = Array.Find(_rarities, rarity => rarity.Code == code);
        return rarity.Code is null ? null : Sheet.Pack(code, [(code, new Picture(96, 112, canvas =>
        {
            canvas.Save();
            canvas.Translate(48, 56);
            canvas.Box(-45, -53, 90, 106, 12, Tint.Cream);
            canvas.Box(-38, -46, 76, 92, 8, rarity.Color, 0);
            using (var inside = Brush.Round(-38, -46, 76, 92, 8))
                canvas.ClipPath(inside, antialias: true);
            paint(canvas);
            canvas.Restore();
        }))]);
    }

    private static Picture Badge(string code, SKColor color) => new(72, 44, canvas =>
    {
        canvas.Box(3, 4, 66, 36, 18, color);
        Pen.Write(canvas, code, 36, 22, 27, Tint.White);
    });

    /// <summary>Boxes are drawn in a square of 128 around the origin.</summary>
    private static void Scaled(SKCanvas canvas, Action<SKCanvas> paint, float size)
    {
        canvas.Save();
        canvas.Translate(size / 2, size / 2);
        canvas.Scale(size / 128);
        paint(canvas);
        canvas.Restore();
    }

    /// <summary>A toy chest with a round lid, held by bands, and a ribbon with a star for a lock.</summary>
    private static void Box(SKCanvas canvas, SKColor metal, SKColor cloth, SKColor ribbon)
    {
        const float Edge = 3.6f;
        canvas.Box(-50, -4, 100, 56, 10, cloth, Edge);
        canvas.Part("M-55,2 L-55,-16 C-55,-48 -30,-54 0,-54 C30,-54 55,-48 55,-16 L55,2 Z", cloth.Light(0.25f), Edge);
        canvas.Box(-57, -7, 114, 15, 7, metal, Edge);
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Box(side * 41 - 8, -45, 16, 38, 5, metal, Edge);
            canvas.Box(side * 41 - 8, 8, 16, 46, 5, metal, Edge);
        }

        canvas.Box(-9, -53, 18, 46, 4, ribbon, Edge);
        canvas.Box(-9, 8, 18, 44, 4, ribbon, Edge);
        canvas.Ball(0, 2, 20, metal.Light(0.3f), Edge);
        canvas.Star(0, 3, 13, ribbon, 2.5f);
        Brush.Spark(canvas, -30, -44, 9);
    }
}
