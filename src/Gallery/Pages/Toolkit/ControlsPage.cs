/*
 * Builds a page with two boards of input controls that report into one shared label. The label is
 * made first and the callback of each control captures it, so it shows whichever change came last.
 * It sits on the left board, yet the fields and the dropdown on the right board write to it as
 * well. Volume makes the two sliders, which differ in name and starting value.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Everything that takes a value from the player.</summary>
internal static class ControlsPage
{
    /// <summary>
    /// As an iterator this runs nothing, not even Start, until the caller enumerates it.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // Made before the boards because their callbacks capture it; the dots stand there until
        // the first control reports.
        var said = new Label("…") { Font = Fonts.Caption };
        // Both boards go into the same MakePage call, so they become parts of one canvas, anchored
        // to its left and right sides.
        yield return Toolkit.MakePage("Controls",
            new Board(Sample.Of("せってい", "Settings"))
            {
                Anchor = Anchor.MiddleLeft, X = 40, Width = 700, Height = 600,
                Page = new Column
                {
                    Gap = 24, Align = Align.Stretch,
                    Children =
                    [
                        Volume(Sample.Of("おんがく", "Music"), 5 / 6f, said),
                        Volume(Sample.Of("こうかおん", "Effects"), 0.5f, said),
                        new CommonSwitch(Sample.Of("おしらせ", "News"), isOn: true, isOn => said.Text = $"notifications: {isOn}"),
                        new CommonSwitch(Sample.Of("バトルのカメラ", "Battle camera"), isOn: false, isOn => said.Text = $"camera: {isOn}"),
                        new CommonToggles(
                            1,
                            [Sample.Of("ひくい", "Low"), Sample.Of("ふつう", "Normal"), Sample.Of("きれい", "Fine")],
                            index => said.Text = $"graphics: {index}")
                        {
                            Height = 56,
                        },
                        OvToggle.Box(Sample.Of("ヒントを みせる", "Show hints"), isOn => said.Text = $"hints: {isOn}"),
                        said,
                    ],
                },
            },
            new Board(Sample.Of("チーム", "Team"), WindowLook.Team)
            {
                Anchor = Anchor.MiddleRight, X = -40, Width = 460, Height = 600,
                Page = new Column
                {
                    Gap = 16, Align = Align.Stretch,
                    Children =
                    [
                        new OvInputField
                        {
                            // The name is echoed in full when editing ends. The password field
                            // below reports only the length, so a text of four characters shows as
                            // "4 signs".
                            Hint = Sample.Of("なまえを入力", "Enter a name"), Limit = 10,
                            OnEndEdit = text => said.Text = $"name: {text}",
                        },
                        new OvInputField
                        {
                            Hint = "Password", Content = InputContent.Password,
                            OnEndEdit = text => said.Text = $"{text.Length} signs",
                        },
                        new OvDropdown
                        {
                            Options = [Sample.Of("コスト順", "By cost"), Sample.Of("レベル順", "By level"), Sample.Of("レア順", "By rarity")],
                            OnChange = index => said.Text = $"order: {index}",
                        },
                    ],
                },
            });
    }

    /// <summary>
    /// Takes the volume as a fraction. The P0 format multiplies by 100 and rounds to whole
    /// percents, so 0.5 is reported as 50 percent. The caller's 5 / 6f is a float division of about
    /// 0.83; written with two integers it would be 0.
    /// </summary>
    private static CommonSlider Volume(string name, float value, Label said)
    {
        var slider = new CommonSlider();
        slider.Init(value, 7, name, 300, 28, default, volume => said.Text = $"{name}: {volume:P0}");
        return slider;
    }
}
