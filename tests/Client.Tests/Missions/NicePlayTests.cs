/*
 * Claims the reward of a nice play as a player would, with clicks in the window about a card on
 * the home screen. Wire.Answer decides whether a claim is refused or gets the usual answer. The
 * tests then compare the goal's level, the gold and the log of requests. While a claim runs, the
 * window's ForceStandby is set, and both tests wait for it to be released.
 */
using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests.Missions;

/// <summary>What cards become famous for, and what players get for it.</summary>
public sealed class NicePlayTests() : HomeWorld(ownsFirstLeague: true, options => options with { SheetDay = 1 })
{
    private const string Claims = "/api/mission/GetNicePlayReward";

    // Looked up at each use, so it follows the window that is open now. It throws while there is
    // none, which is why the tests first wait for Goal with null checks.
    private static NiceplayMissionData Goal => Components.Find<UnitInfoDialog>()!.SceneObject.GetBelow<NiceplayMissionData>()!;

    private static long Gold => UserDataSingleton.Instance.userData.GetGold();

    [Fact]
    public void The_window_about_a_card_pays_a_nice_play_once()
    {
        GoHome();
        HomeDialogManager.Instance.ShowUnitInfoDialog(
            Data.User!.Deckes![0].Cards![0].CardId, enableLevelUp: false,
            firstPage: (int)UnitInfoDialog.TabList.Niceplay);
        StepUntil(() => Components.Find<UnitInfoDialog>()?.SceneObject.GetBelow<NiceplayMissionData>()?.Goal is not null);
        Step(30); // the window comes in

        Assert.True(Goal.Goal!.IsClaimable);
        var (gold, reward) = (Gold, Goal.Goal!.Reward!.ItemCount);
        // Null leaves a request to the usual answer, so only the claim is refused.
        Wire.Answer = request => request is ProtocolCmdAppGetNicePlayRewardRequest
            ? new ProtocolCmdAppGetNicePlayRewardResponse { ResCode = -1 }
            : null;
        Claim();
        // The second dialog is the message about the refusal. Enter is pressed until it has closed
        // and only the card's window is left.
        StepUntil(() => Components.All<OvDialog>().Count == 2);
        StepUntil(() =>
        {
            Hand.Press(Key.Enter);
            return Components.All<OvDialog>().Count == 1;
        });
        Assert.Equal((gold, 1), (Gold, Goal.Goal!.Row.Level));

        Wire.Answer = _ => null;
        // The second click comes while the first claim is still running and sends nothing. With
        // the refused claim that makes two requests in the log, and the reward is paid once.
        Claim();
        Claim();
        var info = Components.Find<UnitInfoDialog>()!;
        var tabs = info.SceneObject.GetBelow<TabListManager>()!;
        tabs.ChangeTab((int)UnitInfoDialog.TabList.Top);
        StepUntil(() => !info.Parent!.ForceStandby); // it goes on without being seen
        tabs.ChangeTab((int)UnitInfoDialog.TabList.Niceplay);
        Step(3);
        Assert.Equal(2, Goal.Goal!.Row.Level);
        Assert.Equal(gold + reward, Gold);
        Assert.Equal(2, Wire.Log.Count(path => path == Claims)); // one of them was refused
    }

    [Fact]
    public void A_step_of_a_claim_that_fails_leaves_the_window_free()
    {
        GoHome();
        HomeDialogManager.Instance.ShowUnitInfoDialog(
            Data.User!.Deckes![0].Cards![0].CardId, enableLevelUp: false,
            firstPage: (int)UnitInfoDialog.TabList.Niceplay);
        StepUntil(() => Components.Find<UnitInfoDialog>()?.SceneObject.GetBelow<NiceplayMissionData>()?.Goal is not null);
        Step(30);
        ExpectLog("There is no HeaderManager");
        HeaderManager.Instance.DestroyNow(); // nothing is left to throw a reward to
        Claim();
        var window = Components.Find<UnitInfoDialog>()!.Parent!;
        Assert.True(window.ForceStandby);
        // The level has still risen to 2, because the claim itself was answered and only showing
        // the reward failed.
        StepUntil(() => !window.ForceStandby);
        Assert.Equal(2, Goal.Goal!.Row.Level);
    }

    private static void Claim() => Hand.Click(Goal.SceneObject.GetBelow<OvButton>()!);
}
