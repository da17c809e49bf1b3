using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>Something that a player can buy now, or could if he had come further.</summary>
internal sealed record Offer(ShopTypeEnum Shop, long Id, MstItemEnum Currency, int Price)
{
    /// <summary>What the player gets, packs unopened.</summary>
    public List<ItemModel> Items { get; init; } = [];

    public List<ItemModel> Bonuses { get; init; } = [];

    /// <summary>Most purchases; below 0 for any number.</summary>
    public int Limit { get; init; } = -1;

    public int Bought { get; init; }

    /// <summary>The league that unlocks it.</summary>
    public long League { get; init; }

    /// <summary>It comes after another one has been bought.</summary>
    public bool AwaitsStep { get; init; }

    public DateTime Start { get; init; }

    public DateTime End { get; init; } = DateTime.MaxValue;

    public DateTimeOffset LimitTime => new(End.Ticks, TimeSpan.Zero);

    public BuyableConditionEnum ObstacleFor(Player player) =>
        Limit >= 0 && Bought >= Limit ? BuyableConditionEnum.BUY_LIMIT
        : player.User.DisplayData!.MaxLeagueId < League ? BuyableConditionEnum.LEAGUE_UNLOCK
        : AwaitsStep ? BuyableConditionEnum.STEP_UNLOCK
        : BuyableConditionEnum.None;

    public static ItemModel Item(long type, long id, long count) =>
        new() { ItemType = (MstItemTypeEnum)type, ItemId = (int)id, ItemCount = count };

    /// <summary>An offer for bought crystals alone, or for those of both kinds.</summary>
    public static Offer ForCrystals(ShopTypeEnum shop, long id, int boughtOnes, int any) =>
        boughtOnes > 0 ? new(shop, id, MstItemEnum.CRYSTAL, boughtOnes) : new(shop, id, MstItemEnum.FREECRYSTAL, any);
}
