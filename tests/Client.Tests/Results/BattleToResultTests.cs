/*
 * Plays a battle with a forced home win to its end and follows the way from there: the result
 * appears, stays until the foot of the screen is tapped, then gives way to the home scene.
 */
using Qel.Client.App;
using Qel.Client.Tests.Battle;
using Qel.Engine;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Results;

public sealed class BattleToResultTests : PlayedBattle
{
    /// <summary>Below the board, where some results have their button.</summary>
    private static readonly System.Numerics.Vector2 _foot = new(640, 66);

    [Fact]
    public void A_battle_that_is_over_tells_its_result_and_leads_home()
    {
        // Home is a scene of one bare object here, enough for Scenes.Find to show that the result
        // has led there.
        Scenes.Register(SceneNames.Home, () => [new SceneObject("Home")]);
        Scenes.Load(SceneNames.Game);
        StepUntil(() => GameSequence.Exists && GameSequence.Instance.IsDuringaBattle);
        BattleLogicManager.Instance.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_ForceHomeWin, true);
        StepUntil(() => Result.Exists);

        // Nobody looks at the field any more, only at the HUD.
        Assert.Equal("UI camera", Assert.Single(Components.All<Camera>()).Name);
        Step(300);
        Assert.True(Result.Exists);
        Tap(_foot);
        StepUntil(() => Scenes.Find(SceneNames.Home) is not null);
        Assert.False(Result.Exists);
    }
}
