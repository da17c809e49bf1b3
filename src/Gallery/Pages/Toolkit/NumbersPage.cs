/*
 * Builds a page on which gauges, counters, drawn digits and hearts all show the same number. Build
 * makes every display first, then the local function Change writes one integer to them all, in the
 * form each needs; it is called once for the opening value and again by the three buttons. The
 * countdown runs apart from it. MakeSigns and CutSigns prepare the drawn font by cutting one sheet
 * into single sprites, and Hearts spreads a fraction over four images.
 */
using System.Numerics;
using CustomUI;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Vexo.CustomUI;

namespace Qel.Game;

/// <summary>Everything that shows a number: gauges, counters and drawn digits. The buttons change them all.</summary>
internal static class NumbersPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // Kept in an array because it is used twice: spread into the page and looped over in
        // Change. Warning makes a new gauge on each read, so it must be read once and held here.
        QelUIGauge[] gauges = [new(Art.GaugeLeaf, 0.4f), new(Art.GaugeGold, 0.7f), Warning];
        var count = new CommonCountLabel();
        var counter = new NumImage
        {
            Sprite = Art.DigitsGold, Size = new(52), SignSize = new(52),
            CharSpacing = -17, IsDispCamma = true, CammaSidePadding = -8,
        };
        var rate = new VexoUICounter
        {
            Sprite = Art.DigitsWhite, Size = new(52), SignSize = new(52), CharSpacing = -17, IsDecimal = true,
            DecimalScale = new(0.7f), DecimalCharSpacing = -14, DecimalDotSidePadding = -10, IsDispPlus = true,
        };
        var filled = new VexoUICounterInt
        {
            Sprite = Art.DigitsWhite, Size = new(52), SignSize = new(52), CharSpacing = -17,
            ZeroPadding = true, ZeroPaddingOtherUV = true, NumDigits = 6,
        };
        var (hearts, signs) = (new Hearts(), MakeSigns());
        var rest = new RestTime { Font = Fonts.Strong };
        // Ends ninety minutes after the server time at which the page is built; the {0} in the
        // text is where the remaining time goes.
        rest.StartCountDown(TimeUtil.ServerTime.AddMinutes(90), Sample.Of("あと {0}", "{0} left"));
        // Has to follow the creation of all the displays, since Change captures them. It runs
        // before the page exists, so the page opens with 12,450 already set.
        Change(12_450);

        yield return Toolkit.MakePage("Numbers", new Board(Sample.Of("すうじ", "Numbers"))
        {
            Width = 900, Height = 650,
            Page = new Column
            {
                Gap = 16, Align = Align.Stretch,
                Children =
                [
                    .. gauges,
                    new Image(Art.Cloth)
                    {
                        Height = 190,
                        Children =
                        [
                            new Panel { Anchor = Anchor.UpperCenter, X = -200, Y = -10, Height = 80, Children = [counter] },
                            new Panel { Anchor = Anchor.UpperCenter, X = 200, Y = -10, Height = 80, Children = [rate] },
                            new Panel { Anchor = Anchor.LowerCenter, X = -200, Y = 10, Height = 80, Children = [filled] },
                            new Panel { Anchor = Anchor.LowerCenter, X = 200, Y = 10, Height = 80, Children = [count] },
                        ],
                    },
                    new Row
                    {
                        Gap = 16, Align = Align.Center,
                        Children =
                        [
                            new OvButton("0", ButtonLook.Sky, () => Change(0)) { Width = 100 },
                            new OvButton("-875", ButtonLook.Sky, () => Change(-875)) { Width = 130 },
                            new OvButton("1,234,567", ButtonLook.Sky, () => Change(1_234_567)) { Width = 190 },
                            rest,
                        ],
                    },
                    new Row
                    {
                        Gap = 40, Align = Align.Center,
                        Children = [hearts, new Panel { Width = 360, Height = 52, Children = [signs] }],
                    },
                ],
            },
        });

        // The fraction for hearts and gauges is the last three digits over 1,000: 12,450 gives
        // 0.45 and 1,234,567 gives 0.567. In C# the remainder keeps the sign of the number, so
        // -875 would give -0.875 without Abs; with it the fraction stays from 0 to below 1.
        void Change(int number)
        {
            count.SetCount(number, isImmediately: false);
            counter.Counter = number;
            // Dividing by 1000.0 keeps the decimals this counter is there to show: 12,450 becomes
            // 12.45. An integer divisor would cut it to 12.
            rate.Counter = number / 1000.0;
            filled.Counter = number;
            hearts.Show(MathF.Abs(number % 1000) / 1000f);
            // Seven digits with leading zeros match the seven places made in MakeSigns, so 12,450
            // is passed as "0012450". The sign is dropped, and a number above 9,999,999 would have
            // more digits than there are places.
            signs.ChangeText($"{Math.Abs(number):0000000}", "######0");
            foreach (var gauge in gauges)
                gauge.Animate(MathF.Abs(number % 1000) / 1000f, 0.5f);
        }
    }

    /// <summary>Red, yellow or green as its value says.</summary>
    private static QelUIGauge Warning => new(Art.GaugeWhite, 0.2f)
    {
        ColorCtrlList = [new(0.25f, Inks.Berry), new(0.5f, Inks.Gold), new(1, Inks.Leaf)],
    };

    /// <summary>A row of seven places, with the signs of a drawn font.</summary>
    private static SpriteCounter MakeSigns()
    {
        var counter = new SpriteCounter();
        counter.Transform.LocalScale = new(0.5f); // the digits are painted twice as large
        counter.SetSpriteSheet(CutSigns());
        // One place for each digit that Change writes; this count and its seven-digit format must
        // be changed together.
        for (var i = 0; i < 7; i++)
            counter.AddFormatFream();
        return counter;
    }

    /// <summary>The ten digits and five more signs, each by itself.</summary>
    public static Sprite[] CutSigns()
    {
        // The sheet is read as four columns by four rows, so a cell is a quarter of its size each
        // way.
        var font = Art.DigitsGold;
        var cell = font.Size / 4;
        // The area leaves out the margins, so they are taken off its lower left corner to get back
        // to where the first cell begins.
        var corner = font.Area.Min - new Vector2(font.Margin.Left, font.Margin.Bottom);
        // Signs are numbered from the top row down, while y grows upwards, hence 3 - i / 4. Sign 0
        // is column 0 of the highest row, sign 5 is column 1 of the row below, and sign 14 is
        // column 2 of the lowest. The sixteenth cell is left out.
        return [.. Enumerable.Range(0, 15).Select(i => new Sprite(
            font.Texture, new Area(corner.X + i % 4 * cell.X, corner.Y + (3 - i / 4) * cell.Y, cell.X, cell.Y)))];
    }

    /// <summary>One heart fills after the other.</summary>
    private sealed class Hearts : Row
    {
        private readonly DivisionCircleController _pieces;

        public Hearts()
        {
            // ToArray fixes the four images. The row and the controller below both receive this
            // array; a lazy sequence would make new images for each of them, and the filled ones
            // would not be those on view.
            var hearts = Enumerable.Range(0, 4)
                .Select(_ => new Image(Art.IconHeart) { Width = 56, Height = 56, Kind = ImageKind.Filled, Filling = Filling.Up }).ToArray();
            _pieces = new DivisionCircleController { DivisionCircleImage = hearts };
            (Gap, Children, With) = (8, hearts, [_pieces]);
        }

        /// <summary>
        /// Takes the whole row's fraction, from 0 to 1; sharing it among the hearts is left to the
        /// controller.
        /// </summary>
        public void Show(float part) => _pieces.FillAmount = part;
    }
}
