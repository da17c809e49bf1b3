/*
 * Offers a grid of buttons, each of which opens one window of the shop. Products pairs labels with
 * factories, and Windows wraps each factory so that a press makes the product and passes it to
 * Show. Show finds or places the shared backdrop and opens the product over it through
 * ProductDialogs, with Thank as the callback. The store's sheet is not in Windows: Build adds its
 * button, which runs a routine on the dialog manager.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Client.Native;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The windows in which one buys: one for each kind of product, and the store's sheet.</summary>
internal static class ShopWindowsPage
{
    /// <summary>
    /// This list and the two below are handed to several products without copying, so a change made
    /// through one window would show in the others.
    /// </summary>
    private static readonly List<ItemModel> _chest = [Item(MstItemTypeEnum.AUTOCARDPACK, 14, 1)];
    private static readonly List<ItemModel> _things =
    [
        Item(MstItemTypeEnum.ITEM, (long)MstItemEnum.TOWERSTONE, 100),
        Item(MstItemTypeEnum.CARD, (long)MstCardEnum.ALICE, 5),
    ];
    private static readonly List<ItemModel> _gifts =
    [
        Item(MstItemTypeEnum.ITEM, (long)MstItemEnum.OPENTICKET, 2),
        Item(MstItemTypeEnum.ITEM, (long)MstItemEnum.FREEGOLD, 1000),
    ];

    /// <summary>
    /// The labels are read once, when the class is initialised, but Make runs on each press. No
    /// table is therefore read before the content is loaded, and each press gets a product of its
    /// own.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        .. Products().Select(product => (product.Name, (Action)(() => Show(product.Make())))),
        ("Month of birth", () =>
            DialogManager.OpenModeless(new Dialog.Element(MstMessageEnum.ShopAgeInputTitle, () => new ShopAgeInputDialog()).Ok())),
        ("Close all", () => DialogManager.OpenModeless(new Dialog.Element(
            MstMessageEnum.Confirmation, () => new ShopDialogItemReset()).Ok())),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // User and packs are shared state, set before the first object is yielded so that they are
        // there when home comes to life.
        DataManager.Instance.User = NewPlayer.Create(league: 5, ownsFirstLeague: true);
        DataManager.Instance.DisplayCardPackMstData = [.. MasterdataManager.All<MstCardpackRecord>()
            .Select(pack => PackSamples.Describe(pack.Id))];
        yield return Toolkit.MakeHome(new HomeDialogManager());
        // Build stops at each yield, so this runs only after the caller has taken home and asks
        // for the next object; a store set in the meantime is replaced.
        Purchase.PurchaseImpl = new PurchaseDesktop(); // it knows the prices by itself
        // Fifteen windows and the store make sixteen buttons, four full rows. Four columns of 270
        // with three gaps of 16 are 1128 wide. The routine of the last button is started on the
        // dialog manager, since a static class has no component to run it.
        yield return Toolkit.MakePage("ShopWindows", new Engine.Grid
        {
            Columns = 4, CellSize = new(270, 64), Spacing = new(16), Stretch = 40, Align = Anchor.MiddleCenter,
            Children =
            [
                .. Windows.Select(window => new OvButton(window.Name, ButtonLook.Sky, window.Open)),
                new OvButton("Store", ButtonLook.Gold, () => DialogManager.Instance.StartRoutine(AskInStore())),
            ],
        });
    }

    /// <summary>
    /// Returns factories, so the lookups inside happen on a press. An entry that takes the first
    /// row of a table throws then if the table has no such row.
    /// </summary>
    private static IEnumerable<(string Name, Func<ShopProductInfo> Make)> Products() =>
    [
        ("Gift of the day", () => Daily(1, (long)MstItemEnum.BETTICKET, gold: 0)),
        ("Key of the day", () => Daily(2, (long)MstItemEnum.OPENTICKET_SILVER, stone: 30)),
        ("Card of the day", () => Daily(5, (long)MstCardEnum.KNIGHTWHITE, gold: 400)),
        ("Crafted card", () => new CardCraftProductInfo(Row<MstCardRecord>((long)MstCardEnum.MOUSE), maxLeagueRank: 20)),
        ("Pass for a week", () => new VipProductInfo(new(), Row<MstShopPurchaseItemRecord>(11))),
        ("Pass for a month", () => new VipProductInfo(new() { BonusItemList = _gifts }, Row<MstShopPurchaseItemRecord>(12))),
        ("Set with a chest", () => new BonusProductInfo(
            new() { ItemList = _chest, BonusItemList = _gifts }, Row<MstShopPurchaseItemRecord>(21), maxLeagueRank: 20)),
        ("Set of things", () => new BonusProductInfo(
            new() { ItemList = _things, BonusItemList = _gifts }, Row<MstShopPurchaseItemRecord>(24), maxLeagueRank: 20)),
        ("Gold", () => new GoldProductInfo(MasterdataManager.All<MstShopGoldItemRecord>()[0])),
        ("Premium chest", () => new PremiumProductInfo(MasterdataManager.All<MstPremiumpackShopRecord>()[0], DateTimeOffset.MaxValue)),
        ("Chest in steps", () => new GachaProductInfo(
            new() { ItemList = _chest, Step = -1 }, MasterdataManager.All<MstSalePackRecord>()[0], maxLeagueRank: 20)),
        ("Sale", () => new SaleProductInfo(new() { ItemList = _things }, MasterdataManager.All<MstSaleShopRecord>()[0], maxLeagueRank: 20)),
        ("Prize for bet coins", () => new BetChipProductInfo(
            new() { Price = 120 },
            MasterdataManager.All<MstBetchipShopItemRecord>().First(row => row.ItemType == (long)MstItemTypeEnum.ITEM))),
    ];

    /// <summary>
    /// Callers name only the currency they charge and the others stay at -1. The key, for example,
    /// gets stone 30, gold -1 and bet chips -1, while the gift passes gold 0, which is a price of
    /// nothing and not the same as -1.
    /// </summary>
    private static DailyProductInfo Daily(long row, long thing, int gold = -1, int stone = -1) =>
        new(
            new ShopItemData { Param = thing, PriceGold = gold, PriceStone = stone, PriceBetChip = -1 },
            Row<MstShopItemRecord>(row), maxLeagueRank: 20);

    /// <summary>
    /// The exclamation mark checks nothing at run time: with an id that is not in the table, null
    /// would go on to the product's constructor.
    /// </summary>
    private static T Row<T>(long id) where T : class, IMasterRecord, new() => MasterdataManager.Get<T>(id)!; // the content has it

    /// <summary>
    /// The id comes as a long so that items, cards and packs share one signature; it is narrowed to
    /// int and must fit.
    /// </summary>
    private static ItemModel Item(MstItemTypeEnum type, long id, int count) =>
        new() { ItemType = type, ItemId = (int)id, ItemCount = count };

    /// <summary>Home has a backdrop for packs as soon as the shop was open.</summary>
    private static void Show(ShopProductInfo product)
    {
        // A live backdrop is used again, so repeated presses do not pile up canvases.
        var backdrop = Components.Find<ShopDialogPixBase>();
        if (!backdrop.IsAlive())
        {
            // The assignment inside the list stores the new backdrop while it becomes the canvas's
            // child, so the variable holds a live one after either path.
            Scenes.Place(new Canvas
            {
                SortingOrder = ShopDialogPixBase.Order, With = [new OvCanvasScaler()],
                Children = [backdrop = new ShopDialogPixBase()],
            }.SceneObject);
        }
        new ProductDialogs(Thank, backdrop).Open(product);
    }

    /// <summary>
    /// Ignores the window, product and count: it shows the closing message and reports success
    /// without changing the user's goods.
    /// </summary>
    private static bool Thank(Dialog window, ShopProductInfo product, int count)
    {
        ModelessManager.ShowMessage(MstMessageEnum.ShopPurchaseFinish);
        return true;
    }

    private static IEnumerator AskInStore()
    {
        // Row 12 is the one behind "Pass for a month". The price is fixed text, not asked of the
        // store, so it does not follow the table.
        var sheet = new StoreSheet(Row<MstShopPurchaseItemRecord>(12), "¥1,480");
        Scenes.Place(sheet.SceneObject);
        // Waits for the player, then for the sheet to close; the answer itself is not used here.
        yield return sheet.WaitForAnswer();
        yield return sheet.Close();
    }
}
