/*
 * Answers calls made through IWays, either by passing them straight to a manager or routine or by
 * leaving a page jump in the Jump properties. Shop, pass and live battle calls fill those
 * properties first and call GoTo last. That order matters because GoTo may run Jump within the
 * same call, and Jump reads and resets them.
 */
using Qel.Client.App.Sequence.Home.Team;

namespace Qel.Client.App;

/// <summary>Windows open at once. Another page comes as soon as home answers.</summary>
public sealed partial class HomeSequence : IWays
{
    bool IWays.IsOpen => NowState() == State.Main;

    void IWays.OpenShop(ShopUiButtonType part, ShopCrystalGoldTabType tab)
    {
        (JumpShopNo, JumpShopTab) = ((int)part, (int)tab);
        GoTo(HomeMultiSceneManager.Scene.Shop);
    }

    void IWays.OpenPass(long vipId)
    {
        JumpShopNo = (int)ShopUiButtonType.CrystalGoldVip;
        JumpShopTab = (int)ShopCrystalGoldTabType.Vip;
        JumpVipId = vipId;
        GoTo(HomeMultiSceneManager.Scene.Shop);
    }

    void IWays.OpenLiveBattles()
    {
        JumpOpenHblDialog = true;
        GoTo(HomeMultiSceneManager.Scene.League);
    }

    void IWays.OpenRooms() => LeagueManager.Instance.ShowRoomMatchDialog();

    void IWays.StartTraining() => HomeMatcihngManager.Instance.StartTraining();

    void IWays.ShowTeam(long teamId) => StartRoutine(TeamUtility.OpenTeamInfo(teamId));

    void IWays.ShowOptions() => HomeDialogManager.Instance.ShowOptionDialog();

    void IWays.ShowProfile() => HomeDialogManager.Instance.ShowUserInfoDialog();

    void IWays.Follow(MstWebLinkTypeEnum link) => HomeMultiSceneManager.Instance.MoveWebLink(link);

    private void GoTo(HomeMultiSceneManager.Scene page)
    {
        // If home isn't in Main yet, or is leaving, the number stays here and the loop in Main
        // tries again.
        JumpPage = (int)page;
        if (IsStateMain())
            Jump();
    }
}
