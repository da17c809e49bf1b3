/*
 * Checks how numbers become text, pictures, motion and bars: padded integers, cut decimals, sprite
 * digits, rolling and counting labels, gauges and times in words. Shown serves the tests of number
 * images by giving an image a sprite, setting its value and reading its text. The tests of moving
 * parts place them in the world and count steps, because they check states on the way as well as
 * the end.
 */
using CustomUI;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Client.Tests.Ui;

public sealed class NumberTests : World
{
    /// <summary>
    /// Brackets enclose what the padding adds: -12 filled up to four digits is -0,012, of which 12
    /// is the number itself. The smallest int is included because its positive counterpart does not
    /// fit into an int.
    /// </summary>
    [Theory]
    [InlineData(1234567, 1, "1,234,567")]
    [InlineData(999, 1, "999")]
    [InlineData(0, 1, "0")]
    [InlineData(-12, 4, "[-0,0]12")]
    [InlineData(5, 5, "[00,00]5")]
    [InlineData(123, 6, "[000,]123")]
    [InlineData(int.MinValue, 1, "-2,147,483,648")]
    public void Whole_numbers_have_commas_and_are_filled_up(int value, int digits, string shown)
    {
        var image = new NumImageInt { IsDispCamma = true, ZeroPadding = digits > 1, NumDigits = digits };
        Assert.Equal(shown, Shown(image, () => image.Counter = value));
    }

    /// <summary>
    /// Digits are cut, not rounded, so 1.999 gives 1.9. The float 1234.7f lies slightly below
    /// 1234.7 when widened to double, and a plain cut would turn it into 1234.6.
    /// </summary>
    [Theory]
    [InlineData(0.25, 1, false, "0.2")]
    [InlineData(1.2, 1, false, "1.2")] // not 1.1, though no binary number is 1.2
    [InlineData(2, 1, false, "2.0")]
    [InlineData(-0.5, 1, false, "-0.5")]
    [InlineData(1.5, 2, false, "1.5")]
    [InlineData(1.5, 2, true, "1.50")]
    [InlineData(5.001, 1, false, "5.0")]
    [InlineData(1.999, 1, false, "1.9")]
    [InlineData(0.291, 1, false, "0.2")]
    [InlineData(1234.7f, 1, false, "1234.7")]
    public void Decimals_are_cut_off(double value, int places, bool keepsZeros, string shown)
    {
        var image = new NumImage { IsDecimal = true, DecimalNumDigits = places, DecimalZeroPadding = keepsZeros };
        Assert.Equal(shown, Shown(image, () => image.Counter = value));
    }

    [Theory]
    [InlineData(false, "+0")]
    [InlineData(true, "0")]
    public void Zero_has_a_plus_unless_it_is_erased(bool isErased, string shown)
    {
        var image = new NumImage { IsDispPlus = true, IsEraseZeroSign = isErased };
        Assert.Equal(shown, Shown(image, () => image.Counter = 0));
    }

    [Theory]
    [InlineData("1 5", "", "1 5")]
    [InlineData("1005", "####", "1  5")] // every zero under a sign is left out
    [InlineData("0x7", "", "000")] // nothing has a picture of it, so what follows stays too
    public void Pictures_of_signs_stand_in_their_places(string text, string format, string shown)
    {
        // Fifteen pixels of four bytes each, one pixel for each sign.
        var texture = new Texture(15, 1, new byte[60]);
        var counter = new SpriteCounter();
        counter.SetSpriteSheet([.. Enumerable.Range(0, 15).Select(i => new Sprite(texture, new Area(i, 0, 1, 1)))]);
        // The counter needs one frame for each expected sign before the text is set.
        foreach (var _ in shown)
            counter.AddFormatFream();
        if (format.Length > 0)
            counter.ChangeText(text, format);
        else
            counter.ChangeText(text);
        Assert.Equal(shown, string.Concat(counter.FrameList.Select(frame => frame.Text)));
        // Each picture is one wide, so the width equals the number of places, blanks included.
        Assert.Equal(shown.Length, counter.Width);
    }

    [Fact]
    public void Rolling_digits_come_to_rest_from_left_to_right()
    {
        var roll = new LabelNumberTextAnimation();
        var label = Place(new Label { With = [roll] });
        Step();
        roll.SetText("42");
        // The length is right at once, though the digits are still rolling.
        Assert.Equal(2, label.Text.Length);
        Step(17);
        Assert.StartsWith("4", label.Text, StringComparison.Ordinal);
        Step(5);
        Assert.Equal("42", label.Text);
        roll.SetText("43");
        Step();
        // The roll to 43 has only begun. The 25 steps below are more than the 22 that 42 took, so
        // a leftover roll would have overwritten the 7 by then.
        roll.SetText("7", anim: false); // also while they roll
        Step(25);
        Assert.Equal("7", label.Text);
    }

    [Fact]
    public void A_label_counts_up_to_its_number()
    {
        var label = Place(new CommonCountLabel());
        Step();
        var text = label.SceneObject.GetBelow<Label>()!;
        label.SetCount(1000, isImmediately: false);
        // The call itself already shows the first stage, about a third of the way to 1000.
        Assert.Equal("333", text.Text);
        // A new target in the middle of a count replaces the old one.
        label.SetCount(500, isImmediately: false);
        Step(20);
        Assert.Equal("500", text.Text);
        label.SetCount(1000, isImmediately: false);
        label.IsShown = false; // it has the right number when it comes back
        Assert.Equal("1000", text.Text);
    }

    [Fact]
    public void A_gauge_takes_its_colour_from_its_value()
    {
        var gauge = new QelUIGauge
        {
            ColorCtrlList = [new(0.3f, Color.Black), new(1, Color.White)],
            FillImage = new Image(), FillRect = new Panel(),
        };
        // The limit of an entry belongs to it: 0.3 is still black, 0.31 goes to the next entry. A
        // value beyond the last limit takes the last colour.
        foreach (var (value, color) in new[] { (0.3f, Color.Black), (0.31f, Color.White), (7, Color.White) })
        {
            gauge.Value = value;
            Assert.Equal(color, gauge.FillImage.Color);
        }
    }

    /// <summary>
    /// A quarter of the width is 25 and a quarter of the height is 10. From the right the bar
    /// therefore covers 75 to 100, from the top 30 to 40.
    /// </summary>
    [Theory]
    [InlineData(QelUIGauge.Direction.LeftToRight, 0, 0, 25, 40)]
    [InlineData(QelUIGauge.Direction.RightToLeft, 75, 0, 100, 40)]
    [InlineData(QelUIGauge.Direction.BottomToTop, 0, 0, 100, 10)]
    [InlineData(QelUIGauge.Direction.TopToBottom, 0, 30, 100, 40)]
    public void A_gauge_grows_its_way(QelUIGauge.Direction way, float left, float bottom, float right, float top)
    {
        var gauge = new QelUIGauge(new Sprite(Texture.White, default), 0.25f) { GaugeDirection = way, Width = 100, Height = 40 };
        Place(new Canvas { Children = [gauge] });
        Step();
        // Measured from the lower left corner of the gauge, so its place on the canvas does not
        // matter.
        var (bar, corner) = (gauge.FillImage!.Rect, gauge.Rect.ToWorld(new(gauge.Rect.Area.Min, 0)));
        var (min, max) = (bar.ToWorld(new(bar.Area.Min, 0)) - corner, bar.ToWorld(new(bar.Area.Max, 0)) - corner);
        Assert.Equal([left, bottom, right, top], new[] { min.X, min.Y, max.X, max.Y }.Select(place => MathF.Round(place)));
    }

    [Fact]
    public void A_gauge_ends_where_it_was_sent_last()
    {
        var (gauge, calls) = (new QelUIGauge { FillImage = new Image(), FillRect = new Panel() }, 0);
        Place(gauge);
        gauge.Animate(1, 1, () => calls++);
        Step(5);
        gauge.Animate(0.25f, 0.2f, () => calls++);
        Step(40);
        // Both callbacks must have run, also that of the first animation, which was replaced on
        // its way.
        Assert.Equal((0.25f, 2), (gauge.Value, calls));
    }

    /// <summary>
    /// Each unit takes two entries of the list. 90,061 seconds are a day, an hour, a minute and a
    /// second, of which the two largest units are kept.
    /// </summary>
    [Theory]
    [InlineData(90_061, 4)] // a day and an hour
    [InlineData(3600, 2)]
    [InlineData(59, 2)]
    [InlineData(-5, 2)]
    public void Times_in_words_have_one_unit_or_two(long seconds, int parts) =>
        Assert.Equal(parts, AppTimeUtil.GetTimeTextList(seconds).Count);

    /// <summary>
    /// Runs set after the image has its sprite and marks the image dirty before its text is read.
    /// </summary>
    private static string Shown(NumImageBase image, Action set)
    {
        image.Sprite = new Sprite(new Texture(4, 4, new byte[64]), new Area(0, 0, 4, 4));
        set();
        image.SetForceDirty();
        return image.ToString();
    }
}
