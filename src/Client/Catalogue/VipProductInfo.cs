/*
 * Builds a pass from its records and from the one that the player may already hold, whose
 * remaining days decide whether it's sold out.
 */
using Qel.Shared.Constants.ShopDef;

namespace Qel.Client.App;

/// <summary>A pass, which brings something every day.</summary>
public sealed class VipProductInfo : StoreProductInfo
{
    /// <summary>With more days left, the player's pass can't be bought again.</summary>
    public const int SoldOutDays = 3;

    public VipProductInfo(ShopPurchaseItemData history, MstShopPurchaseItemRecord record) : base(history, record)
    {
        VipRecord = MasterdataManager.Get<MstShopVipRecord>(record.VipId);
        var data = Describe(ShopProductType.Vip);
        // Days drops the part of a day: 3 days and 23 hours give 3, which can still be bought,
        // while 4 days can't.
        if (UserDataSingleton.Instance.userData.GetVip(record.VipId) is { } pass)
            data.RestVipDay = (pass.LimitDateTime - TimeUtil.ServerTime).Days;
        Init(data, boughtCnt: 0, limitCnt: 1, DateTimeOffset.MaxValue);
    }

    public MstShopVipRecord? VipRecord { get; }

    public override bool IsSoldOut => RestVipDay > SoldOutDays;

    /// <summary>
    /// False comes before true and the priority is negated, so ascending order puts passes on sale
    /// first, and higher priorities ahead among them.
    /// </summary>
    public sealed class Comparer() : ProductOrder<VipProductInfo, (bool, int)>(info => (info.IsSoldOut, -(info.Base?.Priority ?? 0)));
}
