using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>All that the player can buy now, each kind in the order in which it stands on the shelf.</summary>
public sealed partial class ShopDataSingleton : Singleton<ShopDataSingleton>
{
    private ProtocolCmdAppGetShopItemListResponse? _productList;
    private DailyProductInfo[] _daily = [];
    private CardCraftProductInfo[][] _cardCraft = [];
    private VipProductInfo[] _vip = [];
    private BonusProductInfo[] _bonus = [];
    private CrystalProductInfo[] _crystal = [];
    private GoldProductInfo[] _gold = [];
    private PremiumProductInfo[] _premium = [];
    private GachaProductInfo[] _gacha = [];
    private SaleProductInfo[] _sale = [];
    private BetChipProductInfo[] _betChip = [];

    /// <summary>All offers have come anew.</summary>
    public event Action? Listed;

    /// <summary>The server's list behind it; null before the first one.</summary>
    public static ProtocolCmdAppGetShopItemListResponse? ProductList => Instance._productList;

    public static int GetProductCount(ShopProductType type, ShopCardCraftTabType craftTab = ShopCardCraftTabType.N) =>
        Instance.GetProducts(type, craftTab).Length;

    /// <summary>The product of a kind that stands there; null beyond the last.</summary>
    public static ShopProductInfo? Find(ShopProductType type, int index, ShopCardCraftTabType craftTab = ShopCardCraftTabType.N) =>
        Instance.GetProducts(type, craftTab).ElementAtOrDefault(index);

    /// <summary>Where it stands; -1 if it isn't sold any more.</summary>
    public static int IndexOf(ShopProductInfo product) =>
        Array.IndexOf(Instance.GetProducts(product.ProductType, ShopCardCraftTabType.N), product);

    public static DailyProductInfo GetDailyProduct(int id) => Instance._daily[id];

    /// <summary>Null for a rarity that can't be crafted.</summary>
    public static CardCraftProductInfo? GetCardCraftProduct(int id, ShopCardCraftTabType craftTab) =>
        Instance._cardCraft.ElementAtOrDefault((int)craftTab)?[id];

    public static VipProductInfo GetVipProduct(int id) => Instance._vip[id];

    public static BonusProductInfo GetBonusProduct(int id) => Instance._bonus[id];

    public static CrystalProductInfo GetCrystalProduct(int id) => Instance._crystal[id];

    public static GoldProductInfo GetGoldProduct(int id) => Instance._gold[id];

    public static PremiumProductInfo GetPremiumProduct(int id) => Instance._premium[id];

    public static GachaProductInfo GetGachaProduct(int id) => Instance._gacha[id];

    public static SaleProductInfo GetSaleProduct(int id) => Instance._sale[id];

    public static BetChipProductInfo GetBetCoinProduct(int id) => Instance._betChip[id];

    /// <summary>A pass is among what is sold.</summary>
    public static bool IsVipListed(long vipId) => Array.Exists(Instance._vip, info => info.Record.VipId == vipId);

    /// <summary>The packs that are sold in steps stand before the sales.</summary>
    public static ShopSaleCategoryProductType GetSaleCategoryProductType(int index) =>
        index < Instance._gacha.Length ? ShopSaleCategoryProductType.Gacha : ShopSaleCategoryProductType.Sale;

    /// <summary>What a pack holds in the player's league.</summary>
    public static CardPackMstData? GetCardPackData(long packId) => DataManager.Instance.DisplayCardPackMstData?.FirstOrDefault(
        pack => pack.PackId == packId && pack.LeagueId == UserDataSingleton.Instance.userData.LeagueId);

    /// <summary>The rarest card among the offers of the day; -1 for none.</summary>
    public static long GetDisplayCardId(ShopUiButtonType category)
    {
        if (category != ShopUiButtonType.Daily)
            return -1;

        var rarest = Instance._daily
            .Where(info => !info.IsLocked && info.Record.ItemType == (long)MstItemTypeEnum.CARD)
            .MaxBy(info => MasterdataManager.Get<MstCardRecord>(info.History.Param)?.Rarity ?? 0);
        return rarest?.History.Param ?? -1;
    }

    private ShopProductInfo[] GetProducts(ShopProductType type, ShopCardCraftTabType craftTab) => type switch
    {
        ShopProductType.Daily => _daily,
        ShopProductType.CardCraft => _cardCraft.ElementAtOrDefault((int)craftTab) ?? [],
        ShopProductType.Vip => _vip,
        ShopProductType.Bonus => _bonus,
        ShopProductType.Crystal => _crystal,
        ShopProductType.Gold => _gold,
        ShopProductType.Premium => _premium,
        ShopProductType.Gacha => _gacha,
        ShopProductType.Sale => _sale,
        ShopProductType.BetChip => _betChip,
        _ => [],
    };
}
