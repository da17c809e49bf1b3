/*
 * Turns a link type from master data into a shop shelf, a window or a page of home. MoveWebLink
 * tries the shelves first, then the two links that open windows, and last the plain pages. A type
 * that none of them knows returns before any window is closed. Locks are also checked before
 * closing, so a refused link leaves the open windows as they are.
 */
using static Qel.Shared.Master.MstWebLinkTypeEnum;
using Scene = Qel.Client.App.HomeMultiSceneManager.Scene;

namespace Qel.Client.App;

/// <summary>Where the links in master data lead.</summary>
public static class WebLinks
{
    private static readonly Dictionary<MstWebLinkTypeEnum, Scene> _linkedPages = new()
    {
        [HOME] = Scene.League, [DECK] = Scene.Deck, [TEAM] = Scene.Team, [BATTLE] = Scene.League,
    };

    /// <summary>
    /// Only the shared crystal, gold and VIP part needs a tab: GOLD_SHOP enters CrystalGoldVip on
    /// Gold, while SALE passes the default tab.
    /// </summary>
    private static readonly Dictionary<MstWebLinkTypeEnum, (ShopUiButtonType Button, ShopCrystalGoldTabType Tab)> _linkedShelves = new()
    {
        [DAILY] = (ShopUiButtonType.Daily, default),
        [CARD_CRAFT] = (ShopUiButtonType.CardCraft, default),
        [CRISTAL_SHOP] = (ShopUiButtonType.CrystalGoldVip, ShopCrystalGoldTabType.Crystal),
        [GOLD_SHOP] = (ShopUiButtonType.CrystalGoldVip, ShopCrystalGoldTabType.Gold),
        [VIP_SHOP] = (ShopUiButtonType.CrystalGoldVip, ShopCrystalGoldTabType.Vip),
        [PREMIUM] = (ShopUiButtonType.Premium, default),
        [SALE] = (ShopUiButtonType.Sale, default),
        [BETCHIP] = (ShopUiButtonType.BetChip, default),
    };

    extension(HomeMultiSceneManager pages)
    {
        /// <summary>Closes all windows and goes there. Links that lead out of the game do nothing here.</summary>
        public void MoveWebLink(MstWebLinkTypeEnum type)
        {
            if (_linkedShelves.TryGetValue(type, out var shelf))
            {
                DialogManager.ForceCloseAll();
                ShopManager.Enter(shelf.Button, shelf.Tab);
                return;
            }

            if (type == BATTLELIVE)
            {
                pages.OpenLiveBattles();
                return;
            }

            if (type == PROFILE)
            {
                DialogManager.ForceCloseAll();
                HomeDialogManager.Instance.ShowUserInfoDialog();
                return;
            }

            // IsLocked shows a message as well as answering, so it must be asked only for TEAM,
            // after the type has been compared.
            if (!_linkedPages.TryGetValue(type, out var page) || (type == TEAM && IsLocked(MstContentsUnlockEnum.TEAM)))
                return;

            DialogManager.ForceCloseAll();
            // On the league page the battle starts directly. From elsewhere the wish is left in
            // AwakeDialogType, which has to be set before the page changes.
            if (type == BATTLE && HomeMultiSceneManager.GetNowPage() == (int)Scene.League)
                LeagueManager.Instance.StartNetBattle();
            else if (type == BATTLE)
                LeagueManager.AwakeDialogType = LeagueManager.DialogType.MastersLeagueDialog;
            pages.ChangePageImmediate((int)page);
        }

        /// <summary>Closes all windows and opens that of the live battles, on its page.</summary>
        public void OpenLiveBattles()
        {
            if (IsLocked(MstContentsUnlockEnum.LIVE))
                return;

            DialogManager.ForceCloseAll();
            if (HomeMultiSceneManager.GetNowPage() == (int)Scene.League)
            {
                LeagueManager.Instance.ShowWatchingDialog();
                return;
            }

            // Another page is showing, so the window is requested through the static field first
            // and the league page is brought in after.
            LeagueManager.AwakeDialogType = LeagueManager.DialogType.WatchingLiveDialog;
            pages.ChangePageImmediate((int)Scene.League);
        }
    }

    /// <summary>The player is told where it opens.</summary>
    private static bool IsLocked(MstContentsUnlockEnum id)
    {
        // A content without a record counts as open, just like one whose league the player has
        // reached. Only a real lock gets as far as the message.
        if (MasterdataManager.Get<MstContentsUnlockRecord>((long)id) is not { } content
            || content.IsReachLeague(UserDataSingleton.Instance.userData.MaxLeagueId))
        {
            return false;
        }

        content.ShowMessage();
        return true;
    }
}
