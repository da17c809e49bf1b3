using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>
/// Marks of the leagues: white and grey, as each league tints its own. Grades 1 to 3 have as many stars. Under them, in
/// the same place, may lie the bases of the four stadiums, which reach over the picture's sides.
/// </summary>
internal static class Emblems
{
    private const float Size = 128;
    private const int Grades = 4;

    private static readonly SKColor _pale = Tint.Rgb(0xE4E4EA);
    private static readonly SKColor _grey = Tint.Rgb(0xB4B4C2);

    private static readonly Action<SKCanvas>[] _signs = [Acorn, Mushroom, HoneyPot, Star];

    private static readonly Dictionary<string, Action<SKCanvas>> _all = new()
    {
        ["Emblem_LeagueRankD_Base"] = Leaves,
        ["Emblem_LeagueRankC_Base"] = Ring,
        ["Emblem_LeagueRankB_Base"] = Comb,
        ["Emblem_LeagueRankA_Base"] = Rays,
        ["Emblem_League17"] = GrandStar,
    };

    static Emblems()
    {
        for (var i = 0; i < _signs.Length * Grades; i++)
        {
            var (sign, grade) = (_signs[i / Grades], i % Grades);
            _all[$"Emblem_League{i + 1:00}"] = canvas => Graded(canvas, sign, grade);
        }
    }

    public static IReadOnlyList<string> Names { get; } = [.. _all.Keys];

    public static SpriteSheet? Make(string name) =>
        _all.TryGetValue(name, out var paint) ? Sheet.Pack(name, [(name, new Picture(Size, Size, canvas => Centred(canvas, paint)))]) : null;

    private static void Centred(SKCanvas canvas, Action<SKCanvas> paint)
    {
        canvas.Save();
        canvas.Translate(Size / 2, Size / 2);
        paint(canvas);
        canvas.Restore();
    }

    private static void Graded(SKCanvas canvas, Action<SKCanvas> sign, int grade)
    {
        sign(canvas);
        if (grade == 0)
            return;

        var width = grade * 25 + 12;
        canvas.Box(-width / 2f, 32, width, 28, 14, Tint.Ink, 3);
        for (var i = 0; i < grade; i++)
            canvas.Star((i - (grade - 1) / 2f) * 25, 47, 12.5f, SKColors.White, 0);
    }

    private static void Acorn(SKCanvas canvas)
    {
        canvas.Part("M-5,-44 Q-8,-56 -1,-64 L9,-60 Q4,-52 6,-44 Z", _grey, 4.5f);
        canvas.Part("M-39,-6 C-39,24 -17,42 0,56 C17,42 39,24 39,-6 Z", SKColors.White, 4.5f);
        canvas.Part("M-50,-8 C-50,-38 -26,-50 0,-50 C26,-50 50,-38 50,-8 Q25,8 0,8 Q-25,8 -50,-8 Z", _pale, 4.5f);
        canvas.Draw("M-36,-24 L-16,-2 M-20,-40 L14,0 M4,-44 L38,-8 M36,-24 L16,-2 M20,-40 L-14,0 M-4,-44 L-38,-8", _grey, 4);
        Brush.Spark(canvas, -26, 8, 10);
    }

    private static void Mushroom(SKCanvas canvas)
    {
        canvas.Part("M-20,4 L20,4 L25,46 Q0,62 -25,46 Z", SKColors.White, 4.5f);
        canvas.Part("M-58,8 C-58,-36 -26,-56 0,-56 C26,-56 58,-36 58,8 Q0,32 -58,8 Z", _pale, 4.5f);
        canvas.Ball(-3, -28, 14, SKColors.White, 3);
        canvas.Ball(-36, -2, 9, SKColors.White, 3);
        canvas.Ball(33, -6, 11, SKColors.White, 3);
    }

    private static void HoneyPot(SKCanvas canvas)
    {
        canvas.Part("M-38,-24 C-62,6 -54,52 -26,54 L26,54 C54,52 62,6 38,-24 Z", _pale, 4.5f);
        canvas.Part("M-42,-26 L42,-26 L46,-4 Q40,8 32,-2 L30,10 Q21,24 13,10 L10,0 Q2,-6 -4,4 L-7,18 Q-16,28 -23,14 L-25,0 Q-34,10 -44,0 Z", SKColors.White, 4);
        canvas.Box(-46, -46, 92, 21, 10, _grey, 4.5f);
        canvas.Part("M-4,-44 L20,-66 L27,-58 L8,-44 Z", SKColors.White, 4);
    }

    private static void Star(SKCanvas canvas)
    {
        canvas.Star(0, 2, 62, SKColors.White, 4.5f);
        canvas.Flat("M0,-54 L13,-13 L0,3 Z M56,-16 L23,10 L0,3 Z M35,50 L0,32 L0,3 Z M-35,50 L-21,12 L0,3 Z M-56,-16 L-13,-13 L0,3 Z", _pale);
        canvas.Draw("M-11,-3 l0,6 M11,-3 l0,6 M-9,12 q9,9 18,0", Tint.Ink, 5);
    }

    private static void GrandStar(SKCanvas canvas)
    {
        using (var rays = Brush.Star(0, 4, 64, 50, 12))
            Brush.Solid(canvas, rays, _grey, 4.5f);
        canvas.Star(0, 10, 52, SKColors.White, 4);
        canvas.Draw("M-10,4 l0,6 M10,4 l0,6 M-9,18 q9,9 18,0", Tint.Ink, 5);
        canvas.Part("M-30,-56 L-15,-42 L0,-66 L15,-42 L30,-56 L25,-22 L-25,-22 Z", SKColors.White, 4.5f);
    }

    private static void Leaves(SKCanvas canvas)
    {
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var turn in new[] { 130, 90, 50 })
                canvas.Turned(side * turn, () => canvas.Part("M0,-46 C-24,-48 -24,-62 -15,-66 C-19,-76 -8,-84 0,-86 C8,-84 19,-76 15,-66 C24,-62 24,-48 0,-46 Z", Tint.Moss, 4));
        }

        Disc(canvas, Tint.Wood.Shade(), Tint.Leaf.Light(0.7f), 64);
    }

    private static void Ring(SKCanvas canvas)
    {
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

        canvas.Part("M0,-80 L69,-40 L69,40 L0,80 L-69,40 L-69,-40 Z", Tint.Orange, 4.5f);
        canvas.Part("M0,-65 L56,-32 L56,32 L0,65 L-56,32 L-56,-32 Z", Tint.Sky.Light(0.75f), 3);
    }

    private static void Rays(SKCanvas canvas)
    {
        using (var rays = Brush.Star(0, 0, 86, 66, 10))
            Brush.Solid(canvas, rays, Tint.Gold, 4.5f);
        Disc(canvas, Tint.Grape, Tint.Gold.Light(0.75f));
        for (var turn = 0; turn < 360; turn += 72)
            canvas.Turned(turn + 36, () => canvas.Star(0, -64, 11, Tint.White, 2.5f));
    }

    private static void Disc(SKCanvas canvas, SKColor rim, SKColor ground, float radius = 70)
    {
        canvas.Ball(0, 0, radius, rim, 4.5f);
        canvas.Ball(0, 0, radius - 12, ground, 3);
    }
}
