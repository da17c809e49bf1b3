using Qel.Shared.Constants.Common;
using static Qel.Shared.Constants.Common.EnumAddType;

namespace Qel.Client.App;

/// <summary>What of a reward an opening shows: a few things, a few cards, and gold for cards that the player can't keep.</summary>
public sealed class RevealedRewards
{
    public const int MostItems = 4;
    public const int MostCards = 5;

    /// <summary>The row that says what a tower's copy is sold for; others stand at their rarities.</summary>
    private const long TowerSale = 5;

    private static readonly EnumAddType[] _packTags =
    [
        EnumAddType.CardPack, CardPackCertainly, MissionCardPack, MissionCardPackCertainly, ShopCardPack,
        ShopCardPackCertainly, PurchaseCardPack, SeasonRewardCardPack, RankingRewardCardPack,
        MastersLeagueThreeBonus, RivalThreeBonus, TriDailyWinStreakReward, TriTotalWinReward,
    ];

    private static readonly EnumAddType[] _cardPackTags =
        [.. _packTags, TrophyReward, GymReward, ChoiceCardpack, LoginBonus, EventLoginBonus];
    private static readonly EnumAddType[] _craftBoxTags = [.. _packTags, InkpotOpen];

    private RevealedRewards(IEnumerable<ItemModel> items, IEnumerable<ItemModel> cards, IEnumerable<ItemModel> all) =>
        (Items, Cards, Golds) =
            ([.. items.Take(MostItems)], [.. cards.Take(MostCards)], [.. all.Where(item => item.Tag == CardAutoSell)]);

    public IReadOnlyList<ItemModel> Items { get; }

    public IReadOnlyList<ItemModel> Cards { get; }

    /// <summary>Paid for copies beyond those that can be kept; each names its card.</summary>
    public IReadOnlyList<ItemModel> Golds { get; }

    public static RevealedRewards OfCardPack(IReadOnlyList<ItemModel> all) =>
        new(all.Where(item => IsThing(item, _cardPackTags)), all.Where(IsPackedCard), all);

    /// <summary>Its cards are craft cards, which are things.</summary>
    public static RevealedRewards OfCraftBox(IReadOnlyList<ItemModel> all)
    {
        var things = all.Where(item => IsThing(item, _craftBoxTags))
            .ToLookup(item => CraftMachineRules.IsCraftCard(item.ItemId));
        return new(things[false], things[true], all);
    }

    public static bool IsPackedCard(ItemModel item) =>
        item.ItemType is MstItemTypeEnum.CARD or MstItemTypeEnum.TOWER && item.ItemId >= 1 && _cardPackTags.Contains(item.Tag);

    /// <summary>How many copies the player had of each card before he got these. Those that were sold never reached him.</summary>
    public static List<CardCntDataModel> CalcPrevCards(IReadOnlyList<ItemModel> cards, IReadOnlyList<ItemModel> golds)
    {
        List<CardCntDataModel> counts =
        [
            .. (UserDataSingleton.Instance.userData.CardCnts ?? [])
                .Select(count => new CardCntDataModel
                {
                    CardId = count.CardId, CrntCnt = count.CrntCnt,
                    TotalCnt = count.TotalCnt, TotalUseCnt = count.TotalUseCnt,
                }),
        ];
        foreach (var card in cards)
            Add(card.ItemId, -card.ItemCount);
        foreach (var gold in golds)
            Add(gold.AutoSaleTargetItemId(), SoldCopies(gold));
        return counts;

        void Add(long cardId, long copies)
        {
            if (counts.Find(count => count.CardId == cardId) is not { } count)
                return;

            count.CrntCnt += copies;
            count.TotalCnt += copies;
        }
    }

    /// <summary>All cards of the reward, each once, as they stood before and stand now.</summary>
    /// <param name="previous">What <see cref="CalcPrevCards"/> has found; craft cards have none.</param>
    public List<CardPackView.CardInfo> Describe(IReadOnlyList<CardCntDataModel>? previous = null)
    {
        var infos = new List<CardPackView.CardInfo>();
        foreach (var card in Cards)
        {
            if (infos.Find(info => info.ItemId == card.ItemId) is not { } info)
                infos.Add(info = previous is null ? new() : Before(card, previous));
            (info.ItemId, info.New) = (card.ItemId, info.New || card.IsNew());
            info.GetCount += card.ItemCount;
            info.TotalCount += card.ItemCount;
            info.Choice |= card.Tag == ChoiceCardpack;
        }

        foreach (var info in infos)
            info.Gold = Golds.Where(gold => gold.AutoSaleTargetItemId() == info.ItemId).Sum(gold => gold.ItemCount);
        return infos;
    }

    private static bool IsThing(ItemModel item, EnumAddType[] tags) =>
        item.ItemType == MstItemTypeEnum.ITEM && item.ItemId >= 1 && tags.Contains(item.Tag);

    private static long SoldCopies(ItemModel gold)
    {
        if (MasterdataManager.Get<MstCardRecord>(gold.AutoSaleTargetItemId()) is not { } card)
            return 0;

        var price = MasterdataManager.Get<MstCardSaleResourceRecord>(card.IsTower() ? TowerSale : card.Rarity)?.ResourceNum ?? 0;
        return price == 0 ? 0 : gold.ItemCount / price;
    }

    /// <summary>A card that the player never had begins at level 1.</summary>
    private static CardPackView.CardInfo Before(ItemModel card, IReadOnlyList<CardCntDataModel> previous)
    {
        var info = new CardPackView.CardInfo { Level = 1 };
        if (previous.FirstOrDefault(count => count.CardId == card.ItemId) is not { TotalCnt: not 0 } before)
            return info;

        info.PrevTotalCount = info.TotalCount = before.TotalCnt;
        if (MasterdataManager.Get<MstCardRecord>(card.ItemId) is { } record)
        {
            record.GetLevel(before.CrntCnt, before.TotalCnt, out var level, out _);
            info.Level = Math.Max(level, 1);
        }

        return info;
    }
}
