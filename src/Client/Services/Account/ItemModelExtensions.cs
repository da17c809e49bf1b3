using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Rules for things that the player gets.</summary>
public static class ItemModelExtensions
{
    /// <summary>The same thing, as often and for the same reason.</summary>
    public static bool IsEqual(this ItemModel item, ItemModel? target) => target is not null
        && (item.ItemType, item.ItemId, item.ItemCount, item.Tag, item.GetTargetEventLoginBonusId())
        == (target.ItemType, target.ItemId, target.ItemCount, target.Tag, target.GetTargetEventLoginBonusId());

    public static bool IsNew(this ItemModel item) => item.Find(EnumSubParamType.IsNew) != 0;

    /// <summary>It came on top of what was bought.</summary>
    public static bool IsBonus(this ItemModel item) => item.Tag is EnumAddType.ShopBonus or EnumAddType.PurchaseBonus;

    /// <summary>The card in whose place this gold came; 0 for what was given as itself.</summary>
    public static long AutoSaleTargetItemId(this ItemModel item) => item.Find(EnumSubParamType.AutoSaleTargetItemId);

    public static long TargetEventLoginBonusId(this ItemModel item) => item.GetTargetEventLoginBonusId();

    public static long CardpackSettingId(this ItemModel item) => item.Find(EnumSubParamType.CardpackSettingId);

    private static long Find(this ItemModel item, EnumSubParamType key) => item.SubParamDic?.GetValueOrDefault(key) ?? 0;
}
