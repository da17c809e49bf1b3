/*
 * Makes two sprite sheets out of generators that yield a name and a picture per entry: one sheet
 * holds numbers, badge bases and score digits, the other levels and towers. Battle01 and
 * BattleSp01 spread the generators into Sheet.Pack, while Number and Badge do the drawing that
 * repeats. Colours come from ColorOf, which goes by the two-digit code of the side. The names are
 * the contract: a changed prefix, side or digit format breaks the lookup of whoever puts them
 * together.
 */
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>
/// Numbers and badges that the battle puts together by name: colour 01 is the own side, 02 the other one, 03 and 04 the
/// same behind a barrier; values have two digits.
/// </summary>
internal static class BattleSheets
{
    /// <summary>
    /// Inclusive, so the loop gives 100 pictures a side. The format 00 pads but does not cut: 100
    /// would get a name with three digits.
    /// </summary>
    private const int HighestNumber = 99;
    private const int HighestLevel = 40;

    private static readonly string[] _sides = ["01", "02"];

    public static SpriteSheet Battle01() => Sheet.Pack("Battle01", [.. Numbers(), .. Bases(), .. Scores()]);

    public static SpriteSheet BattleSp01() => Sheet.Pack("BattleSp01", [.. Levels(), .. Towers()]);

    /// <summary>
    /// A barrier does not change the colour, so 03 is blue like 01; whatever is neither of the two
    /// gives red.
    /// </summary>
    private static SKColor ColorOf(string side) => side is "01" or "03" ? Tint.Blue : Tint.Red;

    private static IEnumerable<(string, Picture)> Numbers()
    {
        foreach (var side in _sides)
        {
            var edge = ColorOf(side).Mix(Tint.Ink, 0.6f);
            // The name is padded, the text is not: 7 becomes Battle_Num01_01_07 and shows a plain
            // 7.
            for (var number = 0; number <= HighestNumber; number++)
                yield return ($"Battle_Num01_{side}_{number:00}", Number($"{number}", 34, Tint.White, edge));
            yield return ($"Battle_NumPlus01_{side}", Number("+", 34, Tint.White, edge));
            yield return ($"Battle_NumMinus01_{side}", Number("-", 34, Tint.White, edge));
        }
    }

    private static IEnumerable<(string, Picture)> Bases()
    {
        foreach (var side in _sides)
        {
            var color = ColorOf(side);
            yield return ($"Icon_CostNumBase01_{side}", Icon(canvas => canvas.Part(Icons.DropShape, color.Light(0.15f))));
            yield return ($"Icon_DrawNumBase01_{side}", Icon(canvas => canvas.Star(0, 2, 29, color.Light(0.15f))));
            yield return ($"Icon_ClockBase01_{side}", Icon(canvas =>
            {
                // The white disc of 19 over the coloured one of 26 leaves a ring 7 wide.
                canvas.Ball(0, 0, 26, color);
                canvas.Ball(0, 0, 19, Tint.White, 0);
            }));
            yield return ($"Icon_MinionFlag01_{side}", Icon(canvas =>
            {
                canvas.Box(-20, -28, 6, 56, 3, Tint.Wood);
                canvas.Part("M-14,-26 L26,-20 L16,-6 L26,8 L-14,4 Z", color);
                canvas.Draw("M2,-4 L2,-12 M2,-12 Q-6,-14 -8,-19 M2,-12 Q10,-14 12,-19", Tint.White, 4);
            }));
        }
    }

    private static IEnumerable<(string, Picture)> Scores()
    {
        // Digits and colour are crossed: ScoreNum01 gets the edge of side 02, which is red, and
        // ScoreNum02 the blue one.
        foreach (var (digits, side) in new[] { ("01", "02"), ("02", "01") })
        {
            var edge = ColorOf(side).Mix(Tint.Ink, 0.45f);
            for (var score = 0; score < 10; score++)
                yield return ($"Battle_ScoreNum{digits}_{score:00}", Number($"{score}", 84, Tint.White, edge));
        }
    }

    private static IEnumerable<(string, Picture)> Levels()
    {
        foreach (var side in new[] { "01", "02", "03", "04" })
        {
            for (var level = 0; level <= HighestLevel; level++)
            {
                yield return ($"Icon_UnitLv{side}_{level:00}", Badge(side, level, false));
                yield return ($"Icon_ShieldLv{side}_{level:00}", Badge(side, level, true));
            }
        }
    }

    private static IEnumerable<(string, Picture)> Towers() =>
        from side in _sides
        select ($"Icon_Tower01_{side}", Icon(canvas =>
        {
            canvas.Part("M-16,28 L-14,-2 L14,-2 L16,28 Z", Tint.Cream);
            canvas.Part("M-22,0 L0,-26 L22,0 Z", ColorOf(side));
            canvas.Flat("M-6,28 L-6,18 A6,6 0 0 1 6,18 L6,28 Z", Tint.Wood.Shade().Shade());
        }));

    /// <summary>
    /// The picture grows with the type, and the text is placed at half of each measure: at size 34
    /// the picture is 44.2 by 39.1 and the text sits at 22.1, 19.55.
    /// </summary>
    private static Picture Number(string text, float size, SKColor color, SKColor edge) =>
        new(size * 1.3f, size * 1.15f, canvas => Pen.Write(canvas, text, size * 0.65f, size * 0.575f, size, color, 0.13f, edge));

    /// <summary>A level in its team's colour: a plate, or a shield. Behind a barrier its rim is golden.</summary>
    private static Picture Badge(string side, int level, bool isShield) => new(26, 26, canvas =>
    {
        using var shape = isShield
            ? Brush.Svg("M2,3 Q13,-2 24,3 L24,13 Q23,22 13,27 Q3,22 2,13 Z")
            : Brush.Round(1, 2, 24, 22, 7);
        // Wide before narrow: the gold leaves a thin rim of the ink visible outside it, and the
        // fill then covers the inside.
        Brush.Outline(canvas, shape, Tint.Ink, 2.5f);
        if (side is "03" or "04")
            Brush.Outline(canvas, shape, Tint.Gold, 1.6f);
        Brush.Fill(canvas, shape, ColorOf(side));
        Brush.Edge(canvas, shape, 0, -4, ColorOf(side).Shade());
        Pen.Write(canvas, $"{level}", 13, 13, level < 10 ? 18 : 15, Tint.White);
    });
}
