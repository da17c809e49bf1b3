using System.Globalization;

namespace Qel.Client.App;

/// <summary>What the settings remember of the player's visits.</summary>
public static partial class ShopUtil
{
    private const string TimeKey = "Shop_LastCheckTabType_";
    private const string ItemsKey = "Shop_LastCheckItemListType_";

    /// <summary>The news that a button tells of.</summary>
    public static ShopLastCheckBatchType ConvertBtn2Batch(ShopUiButtonType btnType) => btnType switch
    {
        ShopUiButtonType.Daily => ShopLastCheckBatchType.Daily,
        ShopUiButtonType.CrystalGoldVip => ShopLastCheckBatchType.Limited,
        ShopUiButtonType.Sale => ShopLastCheckBatchType.Special,
        ShopUiButtonType.BetChip => ShopLastCheckBatchType.BetChip,
        _ => ShopLastCheckBatchType.None,
    };

    /// <summary>When the player was there last; the smallest moment for never.</summary>
    public static DateTimeOffset GetTabLastCheckTime(ShopLastCheckBatchType tabType) => Config.Prefs.GetTime(TimeKey + (int)tabType);

    /// <summary>The products that he saw there; none if he never was.</summary>
    public static List<long> GetTabLastCheckItemList(ShopLastCheckBatchType tabType)
    {
        var key = ItemsKey + (int)tabType;
        return !Config.Prefs.HasStringKey(key)
            ? []
            : [.. Config.Prefs.GetString(key).Split(',')
                .Select(id => long.TryParse(id, CultureInfo.InvariantCulture, out var known) ? known : 0)];
    }

    /// <summary>Brings a moment forward to the first end among some offers.</summary>
    public static void SetLimitTime(ref DateTimeOffset limitTime, ShopProductInfo[] list)
    {
        foreach (var product in list.Where(product => product.LimitTime != default && product.DispLimitTime()))
            limitTime = product.LimitTime < limitTime ? product.LimitTime : limitTime;
    }

    internal static void SaveVisit(ShopLastCheckBatchType tabType)
    {
        Config.Prefs.SetTime(TimeKey + (int)tabType, TimeUtil.ServerTime);
        Config.Prefs.Save();
    }

    internal static void SaveVisit(ShopLastCheckBatchType tabType, IEnumerable<long> products)
    {
        Config.Prefs.SetString(ItemsKey + (int)tabType, string.Join(',', products));
        Config.Prefs.Save();
    }
}
