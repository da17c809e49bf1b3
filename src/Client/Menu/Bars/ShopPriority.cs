/*
 * Picks at most one offer from the shop's list and keeps it in home.TopPriorityShopTab until
 * EnterPriorityTab uses it up. FindSale and FindPurchase each return their first fitting offer,
 * and they also write: PointAt marks it in Config.Prefs as soon as it is chosen, whether or not
 * the player goes there. Checks that can reject an offer must therefore run before PointAt.
 */
using System.Globalization;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Chooses the one offer of the shop that home points at. Each is pointed at only once on a device.</summary>
public static class ShopPriority
{
    private const string SaleKey = "App.LeagueUpSale.Message_{0}";
    private const string PurchaseKey = "App.Sale.Message_{0}";

    extension(HomeDataManager home)
    {
        /// <summary>Looks through a fresh list of the shop, once a day and after a league was reached for the first time.</summary>
        public void SetShopPriority(ProtocolCmdAppGetShopItemListResponse res)
        {
            var closed = Config.Prefs.GetTime(FooterManager.SHOP_BALLOON_KEY);
            var isFirstReach = DataManager.Instance.RankIsFirstReach;
            // A first reach skips the wait for the next relogin time, but not the tutorial.
            // Returning here keeps the earlier choice.
            if (!TutorialManager.IsFinishedAllGym() || (!isFirstReach && AppTimeUtil.GetNextReloginTime(closed) >= TimeUtil.ServerTime))
                return;

            // The second search runs only if the first finds nothing, so it marks no offer in
            // vain. If both fail, the earlier choice is cleared.
            home.TopPriorityShopTab = isFirstReach ? FindSale(res) ?? FindPurchase(res) : FindPurchase(res) ?? FindSale(res);
        }

        /// <summary>Leads to the chosen offer, once. False if there is none.</summary>
        public bool EnterPriorityTab()
        {
            if (home.TopPriorityShopTab is not var (button, tab, _))
                return false;

            // Cleared before the shop opens, so the next call returns false.
            home.TopPriorityShopTab = null;
            Ways.To?.OpenShop(button, tab);
            return true;
        }
    }

    /// <summary>Sales for those who are in a league.</summary>
    private static (ShopUiButtonType, ShopCrystalGoldTabType, string)? FindSale(ProtocolCmdAppGetShopItemListResponse res)
    {
        foreach (var offer in (res.SaleShopItemList ?? []).Where(offer => offer.Buyable))
        {
            // The flag goes by league, not by sale: once a sale for league 5 was chosen, others
            // for league 5 are passed over.
            if (MasterdataManager.Get<MstSaleShopRecord>(offer.Id) is not { Message: { Length: > 0 } message } sale
                || !IsForPlayer(sale)
                || !PointAt(SaleKey, sale.LeagueId))
            {
                continue;
            }

            return (ShopUiButtonType.Sale, ShopCrystalGoldTabType.Gold, message);
        }

        return null;
    }

    private static (ShopUiButtonType, ShopCrystalGoldTabType, string)? FindPurchase(ProtocolCmdAppGetShopItemListResponse res)
    {
        foreach (var offer in (res.PurchaseItemList ?? []).Where(offer => offer.Buyable && IsOpen(offer)))
        {
            foreach (var item in MasterdataManager.Get<MstShopPurchaseItemRecord>().FindByPurchaseBaseId(offer.Id))
            {
                // Here the flag goes by item, so an offer with two commented items can be chosen
                // twice, once for each.
                if (MasterdataLocalizer.Localize(item.Comment) is { Length: > 0 } comment && PointAt(PurchaseKey, item.Id))
                    return (ShopUiButtonType.CrystalGoldVip, ShopCrystalGoldTabType.Gold, comment);
            }
        }

        return null;
    }

    /// <summary>
    /// League 0 never matches, even if the player's own is 0.
    /// </summary>
    private static bool IsForPlayer(MstSaleShopRecord sale) =>
        sale.LeagueId != 0 && sale.LeagueId == UserDataSingleton.Instance.userData.LeagueId && IsNow(sale.StartTime, sale.EndTime);

    /// <summary>
    /// A missing record or a LimitCount below 1 closes the offer. A league condition looks at
    /// MaxLeagueId, where sales compare the present LeagueId.
    /// </summary>
    private static bool IsOpen(ShopPurchaseItemData offer) =>
        MasterdataManager.Get<MstShopPurchaseBaseRecord>(offer.Id) is { LimitCount: >= 1 } sold
        && (sold.OpenConditionType != (long)MstShopPurchaseConditionEnum.LEAGUE
            || UserDataSingleton.Instance.userData.MaxLeagueId >= sold.OpenConditionParam)
        && IsNow(sold.StartTime, sold.EndTime);

    private static bool IsNow(DateTime start, DateTime end) => AppTimeUtil.IsTimeIn(start.InUtc(), end.InUtc());

    /// <summary>False if that was done before.</summary>
    private static bool PointAt(string key, long id)
    {
        // The invariant culture keeps the key the same whatever the device's language; purchase
        // item 7 gives App.Sale.Message_7.
        var flag = string.Format(CultureInfo.InvariantCulture, key, id);
        if (Config.Prefs.GetBool(flag))
            return false;

        Config.Prefs.SetBool(flag, true);
        Config.Prefs.Save();
        return true;
    }
}
