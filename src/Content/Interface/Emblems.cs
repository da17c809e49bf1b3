/*
 * Builds the league emblems and the stadium bases as sprite sheets, looked up by name. A table
 * maps each name to a painting action; the bases are entered by the field initializer and the
 * emblems by the static constructor, which relies on the marks being set up before it. Make wraps
 * the chosen action in a picture and moves the origin to its middle, so all painting here counts
 * from the centre. A mark is developed when first painted and then shared by its grades, large and
 * small.
 */
using Qel.Content.Figures;
using Qel.Content.Kit;
using Qel.Content.Portraits;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>
/// Marks of the leagues. Grades 1 to 3 have as many stars, and where it is drawn small a number. Under them, in the same
/// place, may lie the bases of the four stadiums, which reach over the picture's sides.
/// </summary>
internal static class Emblems
{
    private const float Size = 128;
    private const int Grades = 4;

    private static readonly Lazy<SKImage>[] _marks =
    [
        .. new Func<Model>[]
        {
            () => LeagueMarks.Acorn, () => LeagueMarks.Mushroom, () => LeagueMarks.HoneyPot,
            () => LeagueMarks.Star, () => LeagueMarks.GrandStar,
        }.Select(mark => new Lazy<SKImage>(() => Photos.OfMark(mark()))),
    ];

    private static readonly Dictionary<string, Action<SKCanvas>> _all = new()
    {
        ["Emblem_LeagueRankD_Base"] = Leaves,
        ["Emblem_LeagueRankC_Base"] = Ring,
        ["Emblem_LeagueRankB_Base"] = Comb,
        ["Emblem_LeagueRankA_Base"] = Rays,
    };

    static Emblems()
    {
        // Four names go to each mark except the last, which gets only grade 0: 4 * 4 + 1 = 17
        // names. For example, i = 6 is Emblem_League07, the second mark with grade 2.
        for (var i = 0; i <= (_marks.Length - 1) * Grades; i++)
        {
            // Declared inside the loop, so that each stored action keeps its own mark and grade.
            var (mark, grade, name) = (_marks[i / Grades], i % Grades, $"Emblem_League{i + 1:00}");
            _all[name] = canvas => Paint(canvas, mark.Value, grade, Stars);
            _all[name + "_Small"] = canvas => Paint(canvas, mark.Value, grade, Number);
        }
    }

    public static IReadOnlyList<string> Names => [.. _all.Keys];

    public static SpriteSheet? Make(string name) => _all.TryGetValue(name, out var paint)
        ? Sheet.Pack(name, [(name, new Picture(Size, Size, canvas => Centred(canvas, paint)) { Density = 4 })], hasMipmaps: true)
        : null;

    private static void Centred(SKCanvas canvas, Action<SKCanvas> paint)
    {
        canvas.Save();
        canvas.Translate(Size / 2, Size / 2);
        paint(canvas);
        canvas.Restore();
    }

    private static void Paint(SKCanvas canvas, SKImage mark, int grade, Action<SKCanvas, int> write)
    {
        // A little smaller and higher, so that the stars below leave its face free.
        var (size, y) = grade > 0 ? (Size * 0.92f, -Size * 0.54f) : (Size, -Size / 2);
        // Grade 0 fills the picture from -64 to 64. Other grades are 117.76 wide and run from
        // -69.12 to 48.64, so their top passes the picture's edge by about 5.
        canvas.DrawImage(mark, SKRect.Create(-size / 2, y, size, size), Photos.Smooth);
        if (grade > 0)
            write(canvas, grade);
    }

    /// <summary>They stand in a bow, the middle one lowest.</summary>
    private static void Stars(SKCanvas canvas, int grade)
    {
        for (var i = 0; i < grade; i++)
        {
            // Places are counted from the middle: -1, 0, 1 for three stars, -0.5 and 0.5 for two.
            // Three stars thus stand at heights 48, 53 and 48.
            var place = i - (grade - 1) / 2f;
            canvas.Star(place * 34, 53 - MathF.Abs(place) * 5, 19, Tint.Gold, 4.5f);
        }
    }

    private static void Number(SKCanvas canvas, int grade)
    {
        // With radius 29 around 34 the ball ends at 63, just inside the half size of 64; its ink
        // line goes a little beyond.
        canvas.Ball(34, 34, 29, Tint.Night, 5);
        Pen.Write(canvas, $"{grade}", 34, 34, 50, Tint.White, line: 0);
    }

    private static void Leaves(SKCanvas canvas)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // From the lowest leaf to the highest, so each upper leaf overlaps the one below it.
            // The disc comes last and hides their inner ends.
            foreach (var turn in new[] { 130, 90, 50 })
            {
                canvas.Turned(side * turn, () => canvas.Part(
                    "M0,-46 C-24,-48 -24,-60 -15,-63 C-19,-72 -8,-79 0,-81 C8,-79 19,-72 15,-63 C24,-60 24,-48 0,-46 Z",
                    Tint.Moss, 4));
            }
        }

        Disc(canvas, Tint.Wood.Shade(), Tint.Leaf.Light(0.7f), 64);
    }

    private static void Ring(SKCanvas canvas)
    {
        // The actions share one loop variable, which works because Turned runs them at once. The
        // balls reach out to 83, so 13 of each shows past the disc of 70.
        for (var turn = 0; turn < 360; turn += 45)
            canvas.Turned(turn, () => canvas.Ball(0, -62, 21, turn % 90 == 0 ? Tint.Berry : Tint.Cream, 4));
        Disc(canvas, Tint.Berry, Tint.Cream);
    }

    private static void Comb(SKCanvas canvas)
    {
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Turned(side * 58, () => canvas.Part("M0,-48 C-22,-58 -20,-84 0,-86 C20,-84 22,-58 0,-48 Z", Tint.Sky.Light(0.7f), 4));
            canvas.Turned(side * 92, () => canvas.Part("M0,-48 C-16,-56 -15,-78 0,-80 C15,-78 16,-56 0,-48 Z", Tint.Sky.Light(0.7f), 4));
        }

        // Drawn after the wings to cover their roots, which begin at 48 from the centre.
        canvas.Part("M0,-80 L69,-40 L69,40 L0,80 L-69,40 L-69,-40 Z", Tint.Orange, 4.5f);
        canvas.Part("M0,-65 L56,-32 L56,32 L0,65 L-56,32 L-56,-32 Z", Tint.Sky.Light(0.75f), 3);
    }

    private static void Rays(SKCanvas canvas)
    {
        // The notches between the rays go in to 66, under the disc of 70, so only separate tips
        // are seen.
        using (var rays = Brush.Star(0, 0, 82, 66, 10))
            Brush.Solid(canvas, rays, Tint.Gold, 4.5f);
        Disc(canvas, Tint.Grape, Tint.Gold.Light(0.75f));
        // The rim lies between 58 and 70, so 64 is its middle. Turns of 36, 108, 180, 252 and 324
        // put each star below a ray's tip, with none at the top.
        for (var turn = 0; turn < 360; turn += 72)
            canvas.Turned(turn + 36, () => canvas.Star(0, -64, 11, Tint.White, 2.5f));
    }

    private static void Disc(SKCanvas canvas, SKColor rim, SKColor ground, float radius = 70)
    {
        canvas.Ball(0, 0, radius, rim, 4.5f);
        canvas.Ball(0, 0, radius - 12, ground, 3);
    }
}
