using static Qel.Shared.Master.MstWebLinkTypeEnum;

namespace Qel.Client.App;

/// <summary>Where the links in master data lead.</summary>
public sealed partial class HomeMultiSceneManager
{
    private static readonly Dictionary<MstWebLinkTypeEnum, Scene> _linkedPages = new()
    {
        [DAILY] = Scene.Shop, [CARD_CRAFT] = Scene.Shop, [CRISTAL_SHOP] = Scene.Shop, [GOLD_SHOP] = Scene.Shop, [VIP_SHOP] = Scene.Shop,
        [PREMIUM] = Scene.Shop, [SALE] = Scene.Shop, [BETCHIP] = Scene.Shop,
        [HOME] = Scene.League, [DECK] = Scene.Deck, [TEAM] = Scene.Team, [BATTLE] = Scene.League,
    };

    /// <summary>Closes all windows and goes there. Links that lead out of the game do nothing here.</summary>
    public void MoveWebLink(MstWebLinkTypeEnum type)
    {
        if (!_linkedPages.TryGetValue(type, out var page) || (type == TEAM && IsLocked(MstContentsUnlockEnum.TEAM)))
            return;

        DialogManager.ForceCloseAll();
        if (type == BATTLE && _nowPage == (int)Scene.League)
            LeagueManager.Instance.StartNetBattle();
        else if (type == BATTLE)
            LeagueManager.AwakeDialogType = LeagueManager.DialogType.MastersLeagueDialog;
        ChangePageImmediate((int)page);
    }

    /// <summary>The player is told where it opens.</summary>
    private static bool IsLocked(MstContentsUnlockEnum id)
    {
        if (MasterdataManager.Get<MstContentsUnlockRecord>((long)id) is not { } content
            || content.IsReachLeague(UserDataSingleton.Instance.userData.MaxLeagueId))
        {
            return false;
        }

        content.ShowMessage();
        return true;
    }
}
