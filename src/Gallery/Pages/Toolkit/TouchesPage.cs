/*
 * Builds the gallery page for trying touches: a large place that names each touch and resizes a
 * figure, and beside it a column with a news ticker, buttons, a switch and a digit field. Build
 * makes the shared parts first, because several of them are used twice. MakePlace writes into the
 * label that the column shows, and MakeStandIn aims at the button that stands just above it. The
 * small components at the end tie the ticker and the pinching setting to the life of the page.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Tells what a touch turns out to be: a tap, a drag, a pinch; and passes touches on.</summary>
internal static class TouchesPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        var said = new Label("…") { Font = Fonts.Caption };
        // The fixed seed gives the same row of numbers on each run, so one visit can be compared
        // with another.
        var dice = new Random(1);
        var (news, roll) = (new CustomTextScroll { Width = 420 }, new LabelNumberTextAnimation { CharLength = 4 });
        news.SetData(Sample.Of("きょうの ニュース: みつばちが はしの まえで 3れんしょう！ ごほうびは ハチミツ いっぱい。", "Today's news: three wins in a row for the bee at the bridge! The reward is plenty of honey."));
        var pinching = new UICompatibility();
        // Next(10_000) yields 0 to 9999 and the format pads it, so 42 becomes "0042" and fits the
        // four characters that the animation is set to.
        var far = new OvButton(Sample.Of("とおくの ボタン", "Far button"), ButtonLook.Sky, () => roll.SetText($"{dice.Next(10_000):0000}"))
        {
            Width = 260,
        };
        yield return Toolkit.MakePage("Touches", new Board(Sample.Of("さわる", "Touches"))
        {
            Width = 1080, Height = 600,
            Page = new Row
            {
                Gap = 32, Align = Align.Stretch,
                Children =
                [
                    MakePlace(said),
                    new Column
                    {
                        Width = 440, Gap = 16, Align = Align.Center, Pack = Align.Center,
                        Children =
                        [
                            new Panel { Width = 420, Height = 44, Children = [news], With = [new Ticker(news)] },
                            far,
                            MakeStandIn(far),
                            new Label("0000") { Font = Fonts.Display, With = [roll] },
                            new CommonSwitch(Sample.Of("つまむと かわる", "Pinching works"), isOn: true, pinching.SetCompatibility)
                            {
                                Width = 380,
                                With = [pinching, new PinchingAgain(pinching)],
                            },
                            new OvInputField { Hint = Sample.Of("すうじだけ", "Digits only"), Width = 260, With = [new LabelValidateDigit()] },
                            said,
                        ],
                    },
                ],
            },
        });
    }

    /// <summary>Drags say their direction; the wheel makes the figure larger and smaller.</summary>
    private static Image MakePlace(Label said)
    {
        var figure = new Image(Assets.Get<Sprite>("2D/Character/Whole/Cha_Whole01_MoonRabbit")) { Width = 300, Height = 300 };
        var (touches, pinch) = (new TouchEventTriggerManager(), new PinchInOut());
        // Each turn of the loop has its own mode, so every callback writes the name of the mode it
        // was added for.
        foreach (var mode in Enum.GetValues<TouchMode>())
            touches.AddButtonCallback(_ => said.Text = mode.ToString(), mode);
        // The sign is chosen here: a way of 2 adds 0.1 on pinching out and takes 0.1 away on
        // pinching in.
        pinch.PinchOutEvent += way => Resize(way * 0.05f);
        pinch.PinchInEvent += way => Resize(way * -0.05f);
        return new Image(Art.Hollow) { Grow = 1, IsTarget = true, With = [touches, pinch], Children = [figure] };

        // Reads X alone and sets all axes from it, so the figure keeps its proportions. At 1.58, a
        // change of 0.1 stops at 1.6.
        void Resize(float change) => figure.Transform.LocalScale = new(Math.Clamp(figure.Transform.LocalScale.X + change, 0.4f, 1.6f));
    }

    /// <summary>A place that feels for a button elsewhere.</summary>
    private static Image MakeStandIn(OvButton target) => new(Art.Slip)
    {
        Width = 260, Height = 56, IsTarget = true, With = [new BypassButtonEvent { Target = target }],
        Children = [new Label(Sample.Of("かわりに おす", "Presses for it")) { Font = Fonts.Strong }],
    };

    /// <summary>Other pages are pinched too.</summary>
    private sealed class PinchingAgain(UICompatibility pinching) : Component
    {
        /// <summary>
        /// The switch may have been left off, so pinching is turned on again when the page goes.
        /// </summary>
        protected override void OnDestroyed() => pinching.SetCompatibility(true);
    }

    private sealed class Ticker(CustomTextScroll text) : Component
    {
        /// <summary>
        /// The scroll is driven from here, one ViewUpdate for each update of this component.
        /// </summary>
        protected override void OnUpdate() => text.ViewUpdate();
    }
}
