/*
 * Builds the page of the shop: the constructor makes the shelves, the tab lists, the six
 * categories and their bookmarks, and puts them into Body with the ground and the rays. The cells
 * of a grid ask ShopDataSingleton for the product at their index when they are shown, so filling a
 * grid only means setting its count. Each category ties a page to its bookmark, light, customer
 * and fill action. Taps on goods go to OnClickShopItem, taps on bookmarks to
 * OnPointerDownCategory.
 */
namespace Qel.Client.App;

public sealed partial class ShopManager
{
    private const float RoomWidth = 1240;
    private const float GuideWidth = 244;
    private const float GuideScale = 0.84f;
    private const float BookmarkWidth = 124;
    private const float BookmarkHeight = 86;

    private const string RaysIn = "Shop_BgChange_in01";
    private const string RaysOut = "Shop_BgChange_out01";

    private static readonly Border _page = new(24, 24, 36, 24);
    private static readonly Border _tabbedPage = new(16, 18, 16, 16);

    /// <summary>
    /// The rays wait at alpha 0, so a shop that opens on another shelf than Premium shows none
    /// until TurnTo plays RaysIn.
    /// </summary>
    private static readonly AnimatorStates _bgStates = new()
    {
        Start = "Wait",
        ["Wait"] = new((pose, _) => pose.Fade(0)),
        [RaysIn] = Motions.FadeIn(0.4f),
        [RaysOut] = Motions.FadeOut(0.15f),
    };

    private readonly Image _ground = new(Art.ShopGround) { Stretch = 0, IsTarget = true };
    private readonly Animator _bgAnimator = new() { States = _bgStates };
    private readonly ShopPurse _purse = new() { Anchor = Anchor.UpperLeft, X = 34, Y = 2 };
    private readonly ShopPemble _shopPemble;
    private readonly ShopCustomer _customer;
    private readonly ShopCategory[] _categories;
    private readonly ShopBookmarks _bookmarks;
    private readonly TabListManager _crystalGoldTabs;
    private readonly TabListManager _cardCraftTabs;
    private readonly StoreShelves _storeShelves;
    private readonly EndlessGrid _craftGrid;

    /// <summary>
    /// The order matters: _customer takes _shopPemble, the tab lists take the shelves and the craft
    /// grid, MakeCategories takes the tab lists, and MakeRoom reads the categories and the
    /// bookmarks.
    /// </summary>
    public ShopManager()
    {
        _shopPemble = new ShopPemble(IsSoldOut) { Anchor = Anchor.LowerLeft, X = -18 };
        _shopPemble.Transform.LocalScale = new(GuideScale);
        _customer = new ShopCustomer(_shopPemble) { Anchor = Anchor.LowerLeft, X = 8, Y = 10, Width = 226, Height = 250 };
        _storeShelves = new StoreShelves(OnClickShopItem, OnStoreChanged);
        _crystalGoldTabs = new TabListManager
        {
            Pages =
            [
                (Words.Of("セット"), _storeShelves.Bonus), (Words.Of("パス"), _storeShelves.Vip),
                (Message.Get(MstMessageEnum.Crystal), _storeShelves.Crystal),
            ],
        };
        _craftGrid = MakeGrid(5, new(10, 12), () => new ShopItemCardCraft(), (cell, i) =>
        {
            // The rarity is read when the cell is shown, not when the grid is made, so one grid
            // serves all rarities. Without a product at that index the cell is left as it was.
            if (ShopDataSingleton.GetCardCraftProduct(i, CurrentCraftRarity) is { } product)
                cell.Initialize(i, product, OnClickShopItem);
        });
        // All four tabs share one grid; a change of tab changes the rarity and the count. The
        // tab's number is cast to ShopCardCraftTabType, so the tabs must stand in the order of
        // that enum.
        _cardCraftTabs = new TabListManager { Pages = [("N", _craftGrid), ("R", _craftGrid), ("SR", _craftGrid), ("HR", _craftGrid)] };
        _categories = MakeCategories();
        _bookmarks = new ShopBookmarks(_categories.Select(category => category.Btn))
        {
            Anchor = Anchor.UpperRight, Y = -8, Width = BookmarkWidth,
        };
        Body = new Panel { Stretch = 0, Children = [_ground, MakeRays(), MakeRoom()] };
    }

    protected override Element Body { get; }

    protected override IReadOnlyList<Component> Parts => [new ShopPurchase(), _shopPurchaseCheck];

    private ShopCategory[] MakeCategories()
    {
        var daily = MakeGrid(
            4, new(12, 12),
            () => new ShopItemDaily(),
            (cell, i) => cell.Initialize(i, ShopDataSingleton.GetDailyProduct(i), OnClickShopItem));
        var premium = MakeGrid(
            3, new(24, 12),
            () => new ShopItemPremium(OnClickInfo),
            (cell, i) => cell.Initialize(i, ShopDataSingleton.GetPremiumProduct(i), OnClickShopItem));
        var betChip = MakeGrid(
            4, new(12, 12),
            () => new ShopItemBetChip(),
            (cell, i) => cell.Initialize(i, ShopDataSingleton.GetBetCoinProduct(i), OnClickShopItem));
        var sale = new SaleShelf(OnClickShopItem, OnClickInfo);
        // TurnTo and InitCategory index this array with the number of the ShopUiButtonType, so the
        // entries must stand in the order of that enum; otherwise a bookmark would open another
        // one's page.
        return
        [
            Make(
                ShopUiButtonType.Daily, Art.IconGift, Words.Of("きょうの品"), daily, _page, Inks.Sky,
                keep => Fill(daily, ShopProductType.Daily, keep)),
            Make(
                ShopUiButtonType.CardCraft, Art.IconCraftSr, Words.Of("クラフト"), _cardCraftTabs, _tabbedPage, Inks.Leaf,
                FillCardCraft, MstCardEnum.MIKUSA),
            Make(
                ShopUiButtonType.CrystalGoldVip, Art.IconCrystal, Message.Get(MstMessageEnum.Crystal),
                _crystalGoldTabs, _tabbedPage, Color.Rgb(0xFF8FC7), FillStore, MstCardEnum.SNOWQUEEN),
            Make(
                ShopUiButtonType.Premium, Art.IconPremium, Words.Of("プレミアム"), premium, _page, Color.Rgb(0x9B6BF0),
                keep => Fill(premium, ShopProductType.Premium, keep)),
            Make(
                ShopUiButtonType.Sale, Art.IconSale, Words.Of("セール"), sale, _page, Inks.Berry,
                _ => sale.Fill(), MstCardEnum.RUNNER),
            Make(
                ShopUiButtonType.BetChip, Art.IconBetCoin, Message.Get(MstMessageEnum.BetCoin), betChip, _page,
                Inks.Gold, keep => Fill(betChip, ShopProductType.BetChip, keep), MstCardEnum.LAKSHMI),
        ];
    }

    /// <summary>
    /// Places the page and hides it, so that none shows until TurnTo picks one. Without a customer,
    /// null is what ShopCustomer.Show gets.
    /// </summary>
    private ShopCategory Make(
        ShopUiButtonType type, Sprite icon, string name, Element page, Border place,
        Color light, Action<bool> fill, MstCardEnum? customer = null)
    {
        (page.Stretch, page.IsShown) = (place, false);
        return new(
            new ShopTabButton(icon, name, () => OnPointerDownCategory((int)type)) { Width = BookmarkWidth, Height = BookmarkHeight },
            page, light, fill, customer);
    }

    private static EndlessGrid<T> MakeGrid<T>(int columns, Vector2 spacing, Func<T> make, Action<T, int> show) where T : Element =>
        new(make, show) { MaxElementX = columns, Spacing = spacing };

    private Image MakeRays() => new(Art.ShopRays) { Width = 1500, Height = 1500, With = [_bgAnimator] };

    /// <summary>The guide on the left, the goods, and the bookmarks on the right. It keeps its width on wide screens.</summary>
    private Panel MakeRoom()
    {
        // The board leaves 244 on the left for the guide and 124 - 6 = 118 on the right, so it
        // reaches 6 into the bookmarks' column. In a room of 1240 that makes it 878 wide.
        var board = new Image(Art.Window)
        {
            Stretch = new Border(GuideWidth, 0, BookmarkWidth - 6, 0), IsTarget = true,
            Children = [.. _categories.Select(category => category.RootObj)],
        };
        var room = new Panel
        {
            Children =
            [
                _shopPemble, _customer, _purse,
                new ShopKestoBanner { Anchor = Anchor.UpperLeft, X = 34, Y = -60 },
                board, _bookmarks,
            ],
        };
        (room.Rect.AnchorMin, room.Rect.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        // In x both anchors stand at the middle, so the offsets -620 and 620 give a fixed width of
        // 1240; in y they are 0 and 1, so the height follows the parent, less footer and header.
        room.Rect.OffsetMin = new(-RoomWidth / 2, FooterManager.Height + 6);
        room.Rect.OffsetMax = new(RoomWidth / 2, -HeaderManager.Height - 2);
        return room;
    }
}
