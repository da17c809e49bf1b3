namespace Qel.Client.App;

/// <summary>A product as the player can buy it now. A new list of the shop brings new ones.</summary>
public abstract class ShopProductInfo
{
    public ShopProductType ProductType { get; private set; }

    public string ProductName { get; private set; } = "";

    public string ViewName { get; private set; } = "";

    /// <summary>The item that pays for it, <see cref="ShopUtil.PaymentTypeRealMoney"/>, or -1 for nothing.</summary>
    public int PaymentType { get; private set; }

    public int Price { get; private set; }

    /// <summary>How many of the thing one buys; -1 isn't shown.</summary>
    public int Num { get; private set; }

    public bool IsLocked { get; private set; }

    /// <summary>Empty unless it is locked.</summary>
    public string LockComment { get; private set; } = "";

    /// <summary>The player couldn't keep what he would buy.</summary>
    public bool IsPossessionMax { get; set; }

    public bool ShowRestCount { get; private set; }

    /// <summary>The remaining count is told in words.</summary>
    public bool FormatRestCount { get; private set; }

    public int BoughtCnt { get; private set; }

    /// <summary>How often it can be bought; below 0 without end.</summary>
    public int LimitCnt { get; private set; }

    /// <summary>How often it can still be bought; -1 without end.</summary>
    public int RestCnt => ShopUtil.GetPurchaseAvailableCount(LimitCnt, BoughtCnt);

    public virtual bool IsSoldOut => LimitCnt >= 0 && (LimitCnt == 0 || LimitCnt == BoughtCnt);

    /// <summary>End of the offer; the greatest moment for none.</summary>
    public DateTimeOffset LimitTime { get; private set; }

    /// <summary>The offer is still listed, but nobody can buy it.</summary>
    public bool IsOver => LimitTime != default && LimitTime <= TimeUtil.ServerTime;

    /// <summary>Whole days that the player's own pass still runs; -1 without one.</summary>
    public int RestVipDay { get; private set; }

    /// <summary>What would be left after paying; below 0 the player can't.</summary>
    public int IsSufficientResource => ShopUtil.IsSufficientResource(PaymentType, Price);

    /// <summary>The offer ends soon enough to say so.</summary>
    public bool DispLimitTime() =>
        LimitCnt > 0 && RestCnt >= 1 && LimitTime - TimeUtil.ServerTime <= TimeSpan.FromDays(365);

    protected void Init(ShopCommonData data, int boughtCnt, int limitCnt, DateTimeOffset limitTime)
    {
        ProductType = data.ProductType;
        ProductName = data.ProductName ?? "";
        ViewName = data.ViewName ?? "";
        ShowRestCount = data.ShowRestCount;
        FormatRestCount = data.FormatRestCount;
        Num = data.Num;
        RestVipDay = data.RestVipDay;
        IsLocked = data.IsLocked;
        LockComment = data.IsLocked ? data.LockComment ?? "" : "";
        IsPossessionMax = data.PossessionMax;
        BoughtCnt = Math.Max(0, boughtCnt);
        LimitCnt = limitCnt;
        LimitTime = limitTime;
        PaymentType = ShopUtil.GetPaymentType(data);
        Price = ShopUtil.GetPrice(data, PaymentType);
    }
}
