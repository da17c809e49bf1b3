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

/// <summary>The tabs of the part that sells for real money. The first one has packs with gifts.</summary>
public enum ShopCrystalGoldTabType
{
    Gold,
    Vip,
    Crystal,
}

/// <summary>Cards to be crafted, by their rarity.</summary>
public enum ShopCardCraftTabType
{
    N,
    R,
    SR,
    HR,
}

/// <summary>The parts that tell of news.</summary>
public enum ShopLastCheckBatchType
{
    None = -1,
    Daily,
    BetChip,
    Limited,
    Special,
    Max,
}

/// <summary>What the sales consist of.</summary>
public enum ShopSaleCategoryProductType
{
    Sale,
    Gacha,
}
