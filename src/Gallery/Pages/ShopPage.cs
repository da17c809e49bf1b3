/*
 * Opens home at the shop, stocked with a listing made from the rows of the shop tables. Build
 * first sets up shared state: the user, the setting id and the store that tells prices. It then
 * gives one listing both to ShopDataSingleton and to the sample server, which returns it on
 * request. Once the objects are in the scene, Visit initialises the home data, loads the shop and
 * resets the saved page.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Client.Native;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Scene = Qel.Client.App.HomeMultiSceneManager.Scene;

namespace Qel.Game;

/// <summary>Home opened at the shop, which has everything that there ever is.</summary>
internal static class ShopPage
{
    /// <summary>
    /// Used both for the new user and for deciding which sales can be bought, so the two agree.
    /// </summary>
    private const int League = 4;

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(League, ownsFirstLeague: true);
        // The user must have been assigned just before, as the age is set on that object.
        DataManager.Instance.User.UserAge = new() { Age = 30 };
        DataManager.Instance.InitSettingId();
        Purchase.PurchaseImpl = new SampleStore();
        // A single object serves as the present listing and as the server's answer, so a refresh
        // through the server brings the same products.
        var products = ListAll();
        ShopDataSingleton.Instance.Set(products, null);
        var server = new SampleServer()
            .On((ProtocolCmdAppGetShopItemListRequest _) => products)
            .On((ProtocolCmdAppUserGetRecordsRequest _) => new ProtocolCmdAppUserGetRecordsResponse());
        // HomeSequence is placed but disabled; opening the scene is left to Visit.
        return [server.SceneObject, new HomeSequence { Enabled = false }.SceneObject, new Visit().SceneObject, .. HomeScenes.BuildScreen()];
    }

    /// <summary>
    /// Every row is listed, with made-up prices and states that show the variants. Bet chip items
    /// cost 50, 100, 150 and so on, and every third is bought up to its limit. A purchase is
    /// buyable only if its condition is INVALID; it then still carries STEP_UNLOCK, the branch for
    /// all that is not LEAGUE. A pack refers to its second step, and First throws if the table has
    /// none. Time limits count from the moment of building.
    /// </summary>
    private static ProtocolCmdAppGetShopItemListResponse ListAll() => new()
    {
        DailyShopItemList = [.. Rows<MstShopItemRecord>().Select(ListDaily)],
        BetChipShopItemList = [.. Rows<MstBetchipShopItemRecord>().Select((row, i) => new BetChipShopItemData
        {
            Id = row.Id, ItemId = ThingOf(row.ItemType, row.ItemParam),
            Price = 50 + 50 * i, BoughtCnt = i % 3 == 2 ? row.LimitCnt : 0,
        })],
        PurchaseItemList = [.. Rows<MstShopPurchaseBaseRecord>().Select(row => new ShopPurchaseItemData
        {
            Id = row.Id, Buyable = row.OpenConditionType == (long)MstShopPurchaseConditionEnum.INVALID,
            BuyableCondition = row.OpenConditionType == (long)MstShopPurchaseConditionEnum.LEAGUE
                ? BuyableConditionEnum.LEAGUE_UNLOCK
                : BuyableConditionEnum.STEP_UNLOCK,
        })],
        SaleShopItemList = [.. Rows<MstSaleShopRecord>().Select(row => new SaleShopItemData
        {
            Id = row.Id, Buyable = row.LeagueId <= League,
            BuyableCondition = BuyableConditionEnum.LEAGUE_UNLOCK,
            LimitTime = TimeUtil.ServerTime.AddDays(3),
            ItemList = [Thing(MstItemEnum.FREEGOLD, 2000), Thing(MstItemEnum.OPENTICKET, 2)],
            BonusItemList = [Thing(MstItemEnum.TOWERSTONE, 30)],
        })],
        SaleShopCardpackList = [.. Rows<MstSalePackRecord>().Select(row => new SaleShopCardPackData
        {
            Id = row.Id, Step = 1,
            StepId = Rows<MstSalePackStepRecord>().First(step => step.StepId == row.StepSettingId && step.StepOrder == 2).Id,
            Buyable = true, LimitTime = TimeUtil.ServerTime.AddHours(20),
        })],
    };

    /// <summary>
    /// Prices grow with the slot, which counts from zero: slot 3 costs 120 gold or 30 crystals, by
    /// the row's purchase type, and slot 0 costs nothing. Slot 5 is bought up to its limit, to show
    /// a sold-out item.
    /// </summary>
    private static ShopItemData ListDaily(MstShopItemRecord row, int slot) => new()
    {
        Id = row.Id, SlotIdx = slot, Param = ThingOf(row.ItemType, row.ItemParam), VipId = row.VipId,
        PriceGold = row.PurchaseType == MstShopPurchaseTypeEnum.GOLD ? 40 * slot : -1,
        PriceStone = row.PurchaseType == MstShopPurchaseTypeEnum.CRYSTAL ? 10 * slot : 0,
        BoughtCnt = slot == 5 ? row.LimitCnt : 0,
    };

    /// <summary>The tables name only the rarity of cards; the first card of it is taken.</summary>
    private static long ThingOf(long type, long param) => type == (long)MstItemTypeEnum.CARD
        ? Rows<MstCardRecord>().First(card => card.Id > 0 && card.Rarity == param).Id
        : param;

    /// <summary>
    /// Only for things of type ITEM, whose id is the enum's number.
    /// </summary>
    private static ItemModel Thing(MstItemEnum item, int count) =>
        new() { ItemType = MstItemTypeEnum.ITEM, ItemId = (int)item, ItemCount = count };

    private static IReadOnlyList<T> Rows<T>() where T : class, IMasterRecord, new() => MasterdataManager.All<T>();

    private sealed class Visit : Component
    {
        protected override void OnStart()
        {
            // The home data is initialised before the routine starts, so it is ready when the
            // scene loads.
            HomeDataManager.Instance.Init();
            StartRoutine(Open());
        }

        private static IEnumerator Open()
        {
            // LoadScene takes no page, so the wish for the shop is passed on through the saved
            // page and must be saved first.
            HomeMultiSceneManager.SavePage(Scene.Shop);
            yield return HomeMultiSceneManager.Instance.LoadScene();
            // Runs after loading has ended; the saved page then no longer points to the shop, and
            // a later load is not sent there.
            HomeMultiSceneManager.SavePage(Scene.League);
        }
    }
}
