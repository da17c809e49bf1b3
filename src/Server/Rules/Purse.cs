using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Pays prices. Each currency stands for those that go with it, and what was earned is spent before what was bought.</summary>
internal static class Purse
{
    /// <returns>The crystals spent, by kind; null, and nothing is taken, if the player hasn't enough.</returns>
    public static List<ItemModel>? Pay(UserData user, MstItemEnum currency, int price) => currency switch
    {
        _ when price <= 0 => [],
        MstItemEnum.GOLD => Items.Pay(user, price) ? [] : null,
        MstItemEnum.FREECRYSTAL => PayCrystals(user, price),
        _ => Items.Take(user, currency, price) ? [] : null,
    };

    private static List<ItemModel>? PayCrystals(UserData user, int price)
    {
        var used = CommonItemUtil.GetUseDetailAsync(
            price, EnumUseType.ShopUse, EnumAddType.ShopBuy,
            Items.Count(user, MstItemEnum.CRYSTAL), Items.Count(user, MstItemEnum.FREECRYSTAL));
        return used.Count > 0 && used.All(part => Items.Take(user, (MstItemEnum)part.ItemId, (int)part.ItemCount)) ? used : null;
    }
}
