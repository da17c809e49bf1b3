namespace Qel.Client.App;

/// <summary>What all products have. Prices of -1 are in currencies that a product isn't sold for.</summary>
public record struct ShopCommonData(ShopProductType ProductType, string? ProductName)
{
    /// <summary>A second line under the name.</summary>
    public string? ViewName { get; set; }

    public bool ShowRestCount { get; set; }

    /// <summary>The remaining count is told in words.</summary>
    public bool FormatRestCount { get; set; }

    public bool IsLocked { get; set; }

    public string? LockComment { get; set; }

    /// <summary>The player couldn't keep what he would buy.</summary>
    public bool PossessionMax { get; set; }

    /// <summary>How many of the thing one buys; -1 isn't shown.</summary>
    public int Num { get; set; } = -1;

    /// <summary>Whole days that the player's own pass still runs; -1 without one.</summary>
    public int RestVipDay { get; set; } = -1;

    /// <summary>Crystals that were paid for.</summary>
    public int PaidStone { get; set; } = -1;

    /// <summary>Crystals of any kind.</summary>
    public int FreeStone { get; set; } = -1;

    public int Gold { get; set; } = -1;

    public int FreeGold { get; set; } = -1;

    public int CraftCard { get; set; } = -1;

    public int BetCoin { get; set; } = -1;

    public int RealMoney { get; set; } = -1;
}
