/*
 * Builds the plates behind titles, by name. The plain ones are listed in the field _all, and the
 * static constructor adds those with a crown and gems. Make looks a name up and packs its plate,
 * whose look comes from Plate.
 */
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>Cloth and metal on which titles stand. Those of a season's best get a gem for each time that they are won again.</summary>
internal static class TitlePlates
{
    private const float Width = 300;
    private const float Height = 64;
    private const int MostGems = 5;

    private static readonly Dictionary<string, Picture> _all = new()
    {
        ["Achieve_Wood"] = Plate(Tint.Bronze.Shade(), Tint.Wood),
        ["Achieve_Leaf"] = Plate(Tint.Moss, Tint.Leaf.Light(0.4f)),
        ["Achieve_Silver"] = Plate(Tint.Blue, Tint.Silver),
        ["Achieve_Gold"] = Plate(Tint.Berry, Tint.Gold),
    };

    /// <summary>
    /// Runs after the initialiser of _all, so the table is there to be filled. Each of the four
    /// places gets one plate without gems and five with them: Achieve_Masters03_002 is place 2 with
    /// three gems.
    /// </summary>
    static TitlePlates()
    {
        foreach (var (place, cloth) in new[] { (1, Tint.Grape), (2, Tint.Red), (3, Tint.Blue), (4, Tint.Teal) })
        {
            _all[$"Achieve_Masters_{place:000}"] = Plate(cloth, Tint.Gold, crown: true);
            for (var gems = 1; gems <= MostGems; gems++)
                _all[$"Achieve_Masters{gems:00}_{place:000}"] = Plate(cloth, Tint.Gold, crown: true, gems);
        }
    }

    public static IReadOnlyList<string> Names => [.. _all.Keys];

    /// <summary>
    /// The copy made by with gets the higher density; the plate in the table stays as it is.
    /// </summary>
    public static SpriteSheet? Make(string name) =>
        _all.TryGetValue(name, out var plate) ? Sheet.Pack(name, [(name, plate with { Density = 2 })], hasMipmaps: true) : null;

    private static Picture Plate(SKColor cloth, SKColor rim, bool crown = false, int gems = 0) => new(Width, Height, canvas =>
    {
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Save();
            canvas.Translate(Width / 2, 0);
            // A factor of -1 mirrors the right tail to the left. The tail starts 104 from the
            // middle and the plate, painted later, reaches to 126, so 20 of its 42 units show.
            canvas.Scale(side, 1);
            using var tail = Brush.Svg("M104,18 L146,18 L136,36 L146,54 L104,54 Z");
            Brush.Solid(canvas, tail, cloth.Shade(), Line.Normal);
            canvas.Restore();
        }

        using var plate = Brush.Round(24, 5, Width - 48, 50, 15);
        Brush.Solid(canvas, plate, rim, Line.Normal);
        using var field = Brush.Round(31, 11, Width - 62, 36, 10);
        Brush.Outline(canvas, field, Tint.Ink, Line.Thin);
        Brush.Fill(canvas, field, cloth);
        using var light = Brush.Round(36, 14, Width - 72, 9, 4.5f);
        Brush.Fill(canvas, light, Tint.White.Alpha(0.22f));
        if (crown)
            Icons.IconCrown.Put(canvas, 30, 16, 38);
        // Keeps the row centred on 150: one gem stands there, five run from 106 to 194.
        for (var gem = 0; gem < gems; gem++)
            Icons.IconStar.Put(canvas, Width / 2 + (gem - (gems - 1) / 2f) * 22, 55, 22);
    });
}
