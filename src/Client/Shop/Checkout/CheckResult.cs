namespace Qel.Client.App;

/// <summary>Whether a product can be bought now, and else why not.</summary>
public enum CheckResult
{
    IsLocked,

    /// <summary>As often as it is sold.</summary>
    AlreadyPurchased,

    /// <summary>The pass still runs for some days.</summary>
    VipDay,

    /// <summary>An earlier purchase waits for its goods.</summary>
    NeedsToCommit,
    BetCoinShortage,

    /// <summary>Of bought crystals.</summary>
    CrystalShortage,

    /// <summary>Of crystals, bought and earned.</summary>
    FreeCrystalShortage,

    /// <summary>Of gold, or of anything else that isn't named here.</summary>
    GoldShortage,
    FreeGoldShrtage,

    /// <summary>The player can't carry more of it.</summary>
    PossessionMax,
    Ok,
}
