/*
 * Checks small helpers against exact values: names, paths, number texts, easing and curves, flag
 * states, enum draws and shuffling. The tests share no state and need no running world. Look
 * serves both the flag test and the enum test, and LowDice replaces chance where the order of
 * draws matters.
 */
using System.Numerics;

namespace Qel.Client.Tests;

public class ValueTests
{
    private enum Flag
    {
        Chosen,
        Locked,
    }

    /// <summary>
    /// Dull has the value of Grey, which makes four names for three values. The test of random
    /// draws depends on it.
    /// </summary>
    private enum Look
    {
        Plain,
        Bright,
        Grey,
        Dull = Grey,
    }

    /// <summary>
    /// Underscores vanish and raise the letter behind them, while other letters keep their case:
    /// FOO_bAR becomes FOOBAR. The lower form changes just the first letter of that result.
    /// </summary>
    [Theory]
    [InlineData("mst_unit_record", "MstUnitRecord", "mstUnitRecord")]
    [InlineData("__a__b_", "AB", "aB")]
    [InlineData("FOO_bAR", "FOOBAR", "fOOBAR")]
    [InlineData("___", "", "")]
    [InlineData(null, null, null)]
    public void Snake_case_becomes_camel_case(string? snake, string? upper, string? lower) =>
        Assert.Equal((upper, lower), (snake.SnakeToUpperCamel(), snake.SnakeToLowerCamel()));

    /// <summary>
    /// A capital gets an underscore before it unless it comes first, and existing underscores stay,
    /// hence the two in foo__bar.
    /// </summary>
    [Theory]
    [InlineData("MstAbilityGrowRate", "mst_ability_grow_rate")]
    [InlineData("MstBtltutStep0Battle", "mst_btltut_step0_battle")]
    [InlineData("ABC", "a_b_c")]
    [InlineData("Foo_Bar", "foo__bar")]
    [InlineData("already_snake", "already_snake")]
    [InlineData(null, null)]
    public void Camel_case_becomes_snake_case(string? camel, string? snake) => Assert.Equal(snake, camel.UpperCamelToSnake());

    /// <summary>
    /// The extension at the end is taken out wherever it occurs, also in a folder: x.bdl/y.bdl
    /// becomes x/y. A lone dot at the end is no extension.
    /// </summary>
    [Theory]
    [InlineData("Sound/Bgm.acb", "Sound/Bgm")]
    [InlineData("a.png.png", "a")]
    [InlineData("x.bdl/y.bdl", "x/y")]
    [InlineData("dir.d/file", "dir.d/file")] // the dot belongs to the folder
    [InlineData("name.", "name.")]
    [InlineData(null, null)]
    public void A_path_loses_its_extension(string? path, string? bare) => Assert.Equal(bare, path.GetPathWithoutExtension());

    /// <summary>
    /// Halves are rounded away from zero, so -1234.5 becomes -1,235. Text passes through unchanged,
    /// and null gives an empty text.
    /// </summary>
    [Theory]
    [InlineData(1234567L, "1,234,567")]
    [InlineData(-1234.5, "-1,235")]
    [InlineData(0, "0")]
    [InlineData("none", "none")]
    [InlineData(null, "")]
    public void Numbers_are_written_in_groups(object? value, string text) => Assert.Equal(text, value.WithComma());

    /// <summary>
    /// With flat ends the value is 10 * (3t² - 2t³), which is 1.5625 at 0.25. A slope is scaled by
    /// the span of 10: a start slope of 1 adds 10 * 0.140625. Rates above 1 stop at the end, and
    /// NaN gives the start.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 0, 0, 1.5625f)]
    [InlineData(0.25f, 1, 0, 2.96875f)]
    [InlineData(0.75f, 0, 1, 7.03125f)]
    [InlineData(2, 0, 0, 10)]
    [InlineData(float.NaN, 0, 0, 0)]
    public void Easing_follows_its_slopes(float rate, float start, float end, float value) =>
        Assert.Equal(value, MathUtil.Hermite(0, 10, rate, start, end), 5);

    [Fact]
    public void A_curve_goes_on_straight_beyond_its_ends()
    {
        var curve = new HermiteCurve(Vector3.Zero, Vector3.UnitX, Vector3.UnitX, Vector3.UnitX);
        Assert.Equal(new Vector3(0.5f, 0, 0), curve.GetPos(0.5f));
        Assert.Equal(new Vector3(1.5f, 0, 0), curve.GetPos(1.5f, isClamp01: false));
        Assert.Equal(Vector3.UnitX, curve.GetPos(1.5f));
        Assert.Equal(Vector3.UnitX, curve.GetTangent(0.5f));

        curve.SetEndPos(Vector3.UnitY);
        // The end itself follows SetEndPos at once, but points between still come from the old
        // coefficients until UpdateCoefs is called.
        Assert.Equal((Vector3.UnitY, new Vector3(0.5f, 0, 0)), (curve.GetPos(1), curve.GetPos(0.5f)));
        curve.UpdateCoefs();
        Assert.Equal(0.5f, curve.GetPos(0.5f).Y, 5);
    }

    [Fact]
    public void Flags_decide_a_state_that_the_view_gets_on_demand()
    {
        var shown = new List<Look>();
        // The first callback derives the state from the flags, and Locked outweighs Chosen. The
        // second is the view, which hears nothing until DoUpdate.
        var look = new FlagStateResolver<Flag, Look>(
            flags => flags.NowState = flags[Flag.Locked] ? Look.Grey : flags[Flag.Chosen] ? Look.Bright : Look.Plain, shown.Add);
        look[Flag.Chosen] = true;
        look[Flag.Locked] = true;
        Assert.Empty(shown);
        look.DoUpdate();
        look[Flag.Locked] = false;
        look.DoUpdate();
        Assert.Equal([Look.Grey, Look.Bright], shown);
    }

    [Fact]
    public void Every_member_comes_up_and_one_with_two_names_counts_twice()
    {
        Assert.Equal(4, EnumExtensions.Length<Look>());
        // Draws go by name, so 4000 of them give about 1000 for Plain and Bright and 2000 for
        // Grey. The ranges are more than seven standard deviations wide on either side, which
        // keeps chance from failing the test.
        var draws = Enumerable.Range(0, 4000).Select(_ => EnumExtensions.Random<Look>()).CountBy(look => look).ToDictionary();
        Assert.InRange(draws[Look.Plain], 800, 1200);
        Assert.InRange(draws[Look.Bright], 800, 1200);
        Assert.InRange(draws[Look.Grey], 1700, 2300);
    }

    [Theory]
    [InlineData(new[] { 0, 1, 2, 3 }, new[] { 1, 2, 3, 0 }, new[] { 4, 3, 2 })]
    [InlineData(new[] { 0 }, new[] { 0 }, new int[0])]
    public void Cards_are_mixed_from_the_last_to_the_first(int[] cards, int[] mixed, int[] bounds)
    {
        // The list has to be copied before the array is shuffled, because shuffling works in
        // place.
        var (dice, list) = (new LowDice(), cards.ToList());
        // A throw of 0 swaps the last open place with the first: 0123 becomes 3120, then 2130,
        // then 1230. The bounds fall from 4 to 2, and a single card needs no throw.
        RandomExtensions.Shuffle(dice, cards);
        Assert.Equal(mixed, cards);
        Assert.Equal(bounds, dice.Bounds);
        dice.Shuffle(list);
        Assert.Equal(mixed, list);
    }

    /// <summary>Always throws nothing.</summary>
    private sealed class LowDice : Random
    {
        public List<int> Bounds { get; } = [];

        public override int Next(int maxValue)
        {
            Bounds.Add(maxValue);
            return 0;
        }
    }
}
