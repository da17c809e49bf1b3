/*
 * Checks that Escape opens the menu of the battle and that its first button leads on to a question
 * only when EnableOpenConfirmDialog is set.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Battle.Hud;

public sealed class MenuTests : HudWorld
{
    [Theory]
    [InlineData(true, 2)] // the menu, and the question over it
    [InlineData(false, 1)] // after a bet the player stays
    public void The_menu_leaves_the_battle_if_the_player_may(bool mayLeave, int windows)
    {
        Enter();
        ButtonManager.Instance.DefaultButton.EnableOpenConfirmDialog = mayLeave;
        Step();
        Hand.Press(Key.Escape);
        Step(20);
        var menu = DialogManager.Instance.SceneObject.GetBelow<OvDialog>()!;
        // The label saying that the battle goes on to its end must be there exactly when the
        // player may not leave.
        Assert.Equal(!mayLeave, menu.SceneObject.GetAllBelow<Label>().Any(label => label.Text == Words.Of("この バトルは さいごまで つづくよ")));
        Hand.Click(menu.Buttons[0].Button);
        Step(20);
        Assert.Equal(windows, DialogManager.Instance.NowOpenDialogNum);
    }
}
