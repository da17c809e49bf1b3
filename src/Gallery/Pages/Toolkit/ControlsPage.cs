using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Everything that takes a value from the player.</summary>
internal static class ControlsPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        var said = new Label("…") { Font = Fonts.Caption };
        yield return Toolkit.MakePage("Controls",
            new Board("せってい")
            {
                Anchor = Anchor.MiddleLeft, X = 40, Width = 700, Height = 600,
                Page = new Column
                {
                    Gap = 24, Align = Align.Stretch,
                    Children =
                    [
                        Volume("おんがく", 5 / 6f, said),
                        Volume("こうかおん", 0.5f, said),
                        new CommonSwitch("おしらせ", isOn: true, isOn => said.Text = $"notifications: {isOn}"),
                        new CommonSwitch("バトルのカメラ", isOn: false, isOn => said.Text = $"camera: {isOn}"),
                        new CommonToggles(1, ["ひくい", "ふつう", "きれい"], index => said.Text = $"graphics: {index}") { Height = 56 },
                        OvToggle.Box("ヒントを みせる", isOn => said.Text = $"hints: {isOn}"),
                        said,
                    ],
                },
            },
            new Board("チーム", WindowLook.Team)
            {
                Anchor = Anchor.MiddleRight, X = -40, Width = 460, Height = 600,
                Page = new Column
                {
                    Gap = 16, Align = Align.Stretch,
                    Children =
                    [
                        new OvInputField { Hint = "なまえを入力", Limit = 10, OnEndEdit = text => said.Text = $"name: {text}" },
                        new OvInputField { Hint = "Password", Content = InputContent.Password, OnEndEdit = text => said.Text = $"{text.Length} signs" },
                        new OvDropdown { Options = ["コスト順", "レベル順", "レア順"], OnChange = index => said.Text = $"order: {index}" },
                    ],
                },
            });
    }

    private static CommonSlider Volume(string name, float value, Label said)
    {
        var slider = new CommonSlider();
        slider.Init(value, 7, name, 300, 28, default, volume => said.Text = $"{name}: {volume:P0}");
        return slider;
    }
}
