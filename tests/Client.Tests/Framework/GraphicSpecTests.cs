/*
 * Checks how the graphics level is chosen from a frame time, when the stadium is shown, and how
 * the measuring dialog runs from start to closing. Level and tutorial step are static, so disposal
 * sets them back after each test.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Shared.User;

namespace Qel.Client.Tests;

public sealed class GraphicSpecTests : World, IDisposable
{
    void IDisposable.Dispose()
    {
        Dispose();
        GameSetting.GraphicSpec = GameSetting.Graphic.Middle;
        TutorialManager.Step = TutorialStep.Complete;
    }

    /// <summary>
    /// A longer frame means a slower device, and 60 itself already counts as slow.
    /// </summary>
    [Theory]
    [InlineData(33, GameSetting.Graphic.Middle)]
    [InlineData(59.99, GameSetting.Graphic.Middle)]
    [InlineData(60, GameSetting.Graphic.Low)]
    public void Slow_devices_get_light_graphics(double frame, GameSetting.Graphic graphics) =>
        Assert.Equal(graphics, GraphicSpecSettingDialog.SpecFor(frame));

    [Theory]
    [InlineData(TutorialStep.BattleEnd, false)]
    [InlineData(TutorialStep.DramaStart, true)]
    [InlineData(TutorialStep.Complete, true)]
    public void The_stadium_stands_after_the_first_battles(TutorialStep step, bool isThere)
    {
        TutorialManager.Step = step;
        // Switching the model on isn't enough: the getter also looks at the tutorial step, so at
        // BattleEnd it still answers false.
        GameSetting.EnableStadiumModel = true;
        Assert.Equal(isThere, GameSetting.EnableStadiumModel);
    }

    [Fact]
    public void The_dialog_measures_a_scene_and_then_lets_the_player_go_on()
    {
        // Starting from High makes the change visible, since the measurement ends at Middle.
        GameSetting.GraphicSpec = GameSetting.Graphic.High;
        Scenes.Register(GraphicSpecSetting.SceneName, () => [new SceneObject("Work")]);
        Place(new AssetManager());
        Place(new SequenceManager());
        Place(new DefaultNowLoading());
        Place(new Connecting());
        Place(new DialogManager());
        var setting = Place(new GraphicSpecSetting());
        Step(2);
        DialogManager.OpenModeless(new Dialog.Element("", () => new GraphicSpecSettingDialog()).Ok("OK"), DialogManager.DialogType.System);
        var scene = setting.StartRoutine(setting.PlayScene())!;
        Step(40);
        // After 40 steps the measurement is still running: the level is untouched and the button
        // locked, so the player can't leave early.
        Assert.Equal((GameSetting.Graphic.High, false), (GameSetting.GraphicSpec, Button.IsInteractable));
        Step(80);
        Assert.Equal((GameSetting.Graphic.Middle, true), (GameSetting.GraphicSpec, Button.IsInteractable));

        // The click is what ends the routine, and the measured scene is gone with it.
        Button.Click();
        Step(5);
        Assert.True(scene.IsOver);
        Assert.Null(Scenes.Find(GraphicSpecSetting.SceneName));
    }

    /// <summary>
    /// Looked up anew on each use; it fails if no dialog is open or if it has more than one button.
    /// </summary>
    private static OvButton Button => Components.Find<OvDialog>()!.Buttons.Single().Button;
}
