/*
 * Changes the settings through the controls of the real dialog and reads them back from the static
 * GameSetting, at once and again after Clear and Load. Because the values are static, the
 * constructor and Dispose both reset them, so that no test starts with another one's choices. The
 * controls are found by their position in the dialog's tree, so the tests depend on their order
 * there.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using static Qel.Client.App.GameSetting;

namespace Qel.Client.Tests;

/// <summary>The settings as the player changes them, and as they are when he comes back.</summary>
public sealed class SettingsTests : HomeWorld
{
    /// <summary>
    /// Written in the order of Current. The test flips each switch, so the last five are the
    /// opposite of what the window showed when it opened.
    /// </summary>
    private const string Chosen = "High Popup music 0.5 False True False False False";

    public SettingsTests() => Clear();

    public override void Dispose()
    {
        Clear();
        (EnableStadiumModel, EnableUserSettingIcon) = (true, true);
        base.Dispose();
    }

    [Fact]
    public void What_is_chosen_counts_at_once_and_after_a_restart()
    {
        var window = Open();
        foreach (var each in All<CommonSwitch>())
            each.OnClick(!each.IsOn);
        All<CommonSlider>()[0].SetValue(0.5f);
        Choose(row: 0, answer: 2);
        // The window is gone after this choice, so it has to be the last one.
        Choose(row: 1, answer: 1); // this closes the window
        StepUntil(() => !window.IsAlive());
        Assert.Equal(Chosen, Current);
        Assert.Equal(Quality.Highest, Quality.Level);

        // Clear resets the values in memory but not what was saved, as Load brings the choices
        // back. The check in between proves that they come from there.
        Clear();
        (EnableStadiumModel, EnableUserSettingIcon) = (true, true);
        Assert.NotEqual(Chosen, Current);
        Load();
        Assert.Equal(Chosen, Current);
    }

    [Fact]
    public void The_lightest_graphics_take_stadium_and_draw_scenes_with_them()
    {
        var window = Open();
        var (stadium, draws) = (All<CommonSwitch>()[0], All<CommonSwitch>()[1]);
        draws.OnClickOn();
        Choose(row: 0, answer: 0);
        // With the lightest graphics the switch must not react to a click.
        Hand.Click(stadium.SceneObject.GetBelow<OvButton>()!);
        Assert.False(stadium.IsOn || draws.IsOn);
        Choose(row: 0, answer: 1);
        // Under the middle graphics the click counts again. The stadium isn't switched back on by
        // itself, so it is still off at the end.
        Hand.Click(draws.SceneObject.GetBelow<OvButton>()!);
        Hand.Press(Key.Escape);
        StepUntil(() => !window.IsAlive());
        Assert.Equal((GameSetting.Graphic.Middle, false, true), (GraphicSpec, EnableStadiumModel, EnableDrawCamera));
    }

    [Fact]
    public void Another_language_leads_to_the_title()
    {
        Open();
        Choose(row: 2, answer: 1);
        Hand.Press(Key.Escape);
        StepUntil(() => Scenes.Find(SceneNames.Title) is { IsLoaded: true });
        Assert.Equal(LanguageType.English, Lang);
        Load();
        Assert.Equal(LanguageType.English, Lang);
    }

    private static string Current =>
        $"{GraphicSpec} {BattleView} music {BgmVolume} " + string.Join(
            ' ', EnableStadiumModel, EnableDrawCamera, EnableBattleGuide, EnableNotification, EnableUserSettingIcon);

    /// <summary>
    /// Works only while the dialog is open.
    /// </summary>
    private static T[] All<T>() where T : Component =>
        [.. Components.Find<OptionDialogSetting>()!.SceneObject.Tree().SelectMany(part => part.Components).OfType<T>()];

    private static OptionDialogSetting Open()
    {
        var window = new Dialog.Element<OptionDialogSetting>("", () => new OptionDialogSetting());
        DialogManager.OpenModeless(window);
        Step(20);
        return window.Shown;
    }

    /// <summary>
    /// As the tests use them, row 0 is the graphics, row 1 the battle view and row 2 the language.
    /// </summary>
    private static void Choose(int row, int answer)
    {
        All<CommonToggles>()[row].SetActiveToggle(answer);
        Step();
    }
}
