namespace Qel.Client.App;

/// <summary>The parts of the shop, each with a button of its own.</summary>
public enum ShopUiButtonType
{
    None = -1,
    Daily,
    CardCraft,
    CrystalGoldVip,
    Premium,
    Sale,
    BetChip,
    Max,
}

/// <summary>The tabs of the part that sells gold, passes and crystals.</summary>
public enum ShopCrystalGoldTabType
{
    Gold,
    Vip,
    Crystal,
}
