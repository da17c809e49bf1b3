/*
 * Keeps a fixed table of packs with first-league numbers and turns a row into what a player of a
 * given league can get. A row comes from Find, In scales its lots through Grow, and the scaled
 * copy is either described for clients here or drawn from by PackDraw, which calls In itself. As
 * both ways use the same scaling, the ranges that players are shown match those that are drawn.
 * Rows are shared and stay as they are, so scaling belongs at the point of use, once.
 */
using System.Collections.Immutable;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Rules;
using static Qel.Shared.Master.MstItemEnum;
using static Qel.Shared.Master.MstRarityEnum;

namespace Qel.Server;

/// <summary>What a pack holds in the first league. Clients show up to five different cards and four items.</summary>
internal sealed record PackContents(long PackId, ImmutableArray<ItemLot> Items, ImmutableArray<CardLot> Cards)
{
    /// <summary>Of a hundred, for each league after the first.</summary>
    private const int GrowthPerLeague = 10;

    /// <summary>
    /// Arguments of a CardLot are rarity, kinds, fewest and most copies, then the chance: new(SR,
    /// 1, 1, 1, 30) puts one SR card in 30 of 100 packs. Min mustn't exceed Max, or drawing throws.
    /// No row has more than five kinds, its Choice included, nor more than four items. A PackId
    /// that occurs twice makes ToDictionary throw, and then the whole type can't be used. Rivals
    /// take 101 to 116: arena 0 gives 101 to 104 with more = 3, arena 3 gives 113 to 116 with more
    /// = 0.
    /// </summary>
    private static readonly Dictionary<long, PackContents> _all = ((PackContents[])
    [
        // Three wins, without and with a pass
        new(1, [new(FREEGOLD, 60, 90)],
            [new(N, 2, 10, 14), new(R, 1, 3, 5), new(SR, 1, 1, 1, 30), new(HR, 1, 1, 1, 3)]),
        new(2, [new(FREEGOLD, 90, 130), new(TOWERSTONE, 3, 5)],
            [new(N, 2, 14, 20), new(R, 1, 6, 8), new(SR, 1, 1, 2), new(HR, 1, 1, 1, 8)]),

        // Battles
        new(3, [new(FREEGOLD, 30, 50)],
            [new(N, 2, 6, 9), new(R, 1, 1, 2), new(SR, 1, 1, 1, 8)]),
        new(4, [new(FREEGOLD, 70, 100), new(TOWERSTONE, 1, 2)],
            [new(N, 2, 12, 16), new(R, 1, 4, 6), new(SR, 1, 1, 1, 25), new(HR, 1, 1, 1, 2)]),
        new(5, [new(FREEGOLD, 120, 160), new(TOWERSTONE, 3, 5)],
            [new(N, 2, 16, 22), new(R, 1, 7, 10), new(SR, 1, 1, 2), new(HR, 1, 1, 1, 8)]),
        new(6, [new(FREEGOLD, 10, 15)],
            [new(N, 1, 2, 4)]),
        new(7, [new(FREEGOLD, 70, 100)],
            [new(N, 2, 10, 14), new(R, 1, 3, 5)]) { Choice = new(SR, 1, 2, 2) },
        new(8, [new(FREEGOLD, 160, 220)],
            [new(N, 2, 20, 26), new(R, 1, 8, 12), new(SR, 1, 1, 2)]) { Choice = new(HR, 1, 1, 1) },
        new(9, [new(FREEGOLD, 200, 260), new(TOWERSTONE, 5, 8)],
            [new(N, 1, 20, 28), new(R, 1, 14, 18), new(SR, 2, 3, 4), new(HR, 1, 1, 1, 20)]),

        // Trophies of teams
        new(1001, [new(FREEGOLD, 50, 70)],
            [new(N, 2, 6, 8)]),
        new(1002, [new(FREEGOLD, 60, 80)],
            [new(N, 2, 8, 10), new(R, 1, 1, 2)]),
        new(1003, [new(FREEGOLD, 70, 90)],
            [new(N, 2, 10, 12), new(R, 1, 2, 3), new(SR, 1, 1, 1, 20)]),
        new(1004, [new(FREEGOLD, 90, 120), new(TOWERSTONE, 2, 3)],
            [new(N, 2, 12, 14), new(R, 1, 3, 4), new(SR, 1, 1, 1, 40)]),
        new(1005, [new(FREEGOLD, 110, 140), new(TOWERSTONE, 3, 4)],
            [new(N, 2, 14, 16), new(R, 1, 4, 6), new(SR, 1, 1, 1, 60)]),
        new(1006, [new(FREEGOLD, 130, 170), new(TOWERSTONE, 4, 6)],
            [new(N, 2, 16, 20), new(R, 1, 6, 8), new(SR, 1, 1, 2)]),
        new(1007, [new(FREEGOLD, 160, 200), new(TOWERSTONE, 5, 7)],
            [new(N, 1, 16, 20), new(R, 1, 8, 10), new(SR, 1, 1, 2), new(HR, 1, 1, 1, 10)]),
        new(1008, [new(FREEGOLD, 190, 240), new(TOWERSTONE, 6, 8)],
            [new(N, 1, 18, 22), new(R, 1, 9, 12), new(SR, 1, 2, 2), new(HR, 1, 1, 1, 20)]),
        new(1009, [new(FREEGOLD, 230, 280), new(TOWERSTONE, 8, 10)],
            [new(N, 1, 20, 26), new(R, 1, 10, 14), new(SR, 1, 2, 3), new(HR, 1, 1, 1, 35)]),
        new(1010, [new(FREEGOLD, 270, 330), new(TOWERSTONE, 10, 12)],
            [new(N, 1, 24, 30), new(R, 1, 12, 16), new(SR, 1, 3, 4), new(HR, 1, 1, 1, 60)]),
        new(1011, [new(FREEGOLD, 320, 400), new(TOWERSTONE, 12, 15)],
            [new(N, 1, 28, 34), new(R, 1, 14, 18), new(SR, 1, 4, 5), new(HR, 1, 1, 1)]),
        new(1012, [new(FREEGOLD, 400, 500), new(TOWERSTONE, 15, 20)],
            [new(N, 1, 32, 40), new(R, 1, 16, 20), new(SR, 1, 5, 6), new(HR, 1, 2, 2)]),

        // The shop
        new(10, [], [new(N, 2, 10, 14), new(R, 1, 4, 6), new(SR, 1, 1, 1, 20)]),
        new(11, [new(FREEGOLD, 300, 400)],
            [new(N, 1, 20, 30), new(R, 1, 12, 16), new(SR, 1, 3, 4), new(HR, 1, 1, 1)]),
        new(12, [new(FREEGOLD, 200, 300)],
            [new(R, 2, 14, 18), new(SR, 1, 2, 3), new(HR, 1, 1, 1, 10)]) { Choice = new(SR, 1, 4, 4) },
        new(13, [new(FREEGOLD, 150, 250), new(TOWERSTONE, 5, 10)],
            [new(N, 1, 15, 20), new(R, 1, 8, 12), new(SR, 1, 2, 3), new(HR, 1, 1, 1, 15)]),
        new(14, [new(FREEGOLD, 200, 300)],
            [new(N, 2, 15, 20), new(R, 1, 8, 10), new(SR, 1, 2, 2)]),

        // The pots of teams
        new(201, [new(FREEGOLD, 50, 80), new(NCRAFTCARD, 8, 12), new(RCRAFTCARD, 2, 4)], []),
        new(202, [new(FREEGOLD, 90, 130), new(NCRAFTCARD, 12, 16), new(RCRAFTCARD, 6, 9), new(SCRAFTCARD, 1, 2)], []),
        new(203, [new(FREEGOLD, 180, 240), new(NCRAFTCARD, 16, 22), new(RCRAFTCARD, 11, 15), new(SCRAFTCARD, 3, 5)], []),
        new(204, [new(FREEGOLD, 300, 380), new(RCRAFTCARD, 20, 26), new(SCRAFTCARD, 6, 9), new(HCRAFTCARD, 2, 3)], []),

        // The tri-arena: the wins of a day, and all of them
        new(121, [new(FREEGOLD, 40, 60)],
            [new(N, 2, 6, 9), new(R, 1, 2, 3)]),
        new(122, [new(FREEGOLD, 80, 110)],
            [new(N, 2, 10, 14), new(R, 1, 4, 6), new(SR, 1, 1, 1, 30)]),
        new(123, [new(FREEGOLD, 140, 180), new(TOWERSTONE, 3, 5)],
            [new(N, 2, 14, 20), new(R, 1, 7, 9), new(SR, 1, 1, 2), new(HR, 1, 1, 1, 5)]),
        new(124, [new(FREEGOLD, 300, 400), new(TOWERSTONE, 5, 8)],
            [new(N, 1, 20, 28), new(R, 1, 14, 18), new(SR, 2, 3, 4), new(HR, 1, 1, 1)]),

        // A day of rivals, from the highest arena to the lowest
        .. Enumerable.Range(0, 4).SelectMany(arena => OfRivals(101 + 4 * arena, more: 3 - arena)),
    ]).ToDictionary(pack => pack.PackId);

    /// <summary>Copies of the card that the player chooses first; null for packs without a choice.</summary>
    public CardLot? Choice { get; private init; }

    /// <summary>Those for no win up to three.</summary>
    private static PackContents[] OfRivals(long first, int more) =>
    [
        new(first, [new(FREEGOLD, 20, 30 + 10 * more)],
            [new(N, 1, 2 + more, 4 + more)]),
        new(first + 1, [new(FREEGOLD, 40, 60 + 20 * more)],
            [new(N, 2, 6 + more, 9 + more), new(R, 1, 1, 2 + more)]),
        new(first + 2, [new(FREEGOLD, 80, 110 + 30 * more), new(TOWERSTONE, 1, 2 + more)],
            [new(N, 2, 10, 14 + more), new(R, 1, 4, 6 + more), new(SR, 1, 1, 1, 30 + 10 * more)]),
        new(first + 3, [new(FREEGOLD, 130, 180 + 40 * more), new(TOWERSTONE, 3, 5 + more)],
            [new(N, 2, 14, 20 + more), new(R, 1, 7, 10 + more), new(SR, 1, 1, 2), new(HR, 1, 1, 1, 5 + 5 * more)]),
    ];

    /// <summary>
    /// Returns the shared row with the numbers of the first league, or null for a pack that the
    /// table doesn't list. Callers have to bear the null: Describe then shows empty lists, and
    /// PackOpening gives nothing from the pack, or a single copy of a chosen card.
    /// </summary>
    public static PackContents? Find(long packId) => _all.GetValueOrDefault(packId);

    /// <summary>
    /// Multiplies before it divides, in long because of the league, and drops the fraction: 14 in
    /// league 3 is 14 * 120 / 100 = 16. Small counts therefore stand still for long, as 1 becomes 2
    /// only in league 11. Leagues below 1 count as the first. Rounding down keeps the order of Min
    /// and Max, on which the draw relies.
    /// </summary>
    public static int Grow(int count, long league) => (int)(count * (100 + GrowthPerLeague * Math.Max(0, league - 1)) / 100);

    /// <summary>
    /// Makes a copy in which only Min and Max of the lots have grown; kinds, chances and PackId
    /// stay. Call it on what Find returns, not on its own result, since growth would add up: 14
    /// becomes 16 in league 3, and 19 if scaled again. Choice grows too, so 2 copies become 3 in
    /// league 6, and it stays null for packs without one.
    /// </summary>
    public PackContents In(long league) => this with
    {
        Items = [.. Items.Select(lot => lot.In(league))],
        Cards = [.. Cards.Select(lot => lot.In(league))],
        Choice = Choice?.In(league),
    };

    /// <summary>All packs in all leagues, as players ask for those of leagues that they may reach.</summary>
    public static List<CardPackMstData> DescribeAll(Season season) =>
    [
        .. from pack in season.Rows<MstCardpackRecord>()
           from league in season.Rows<MstLeagueIdRecord>()
           select Describe(pack, league.Id),
    ];

    /// <summary>Tells players what a pack holds in a league.</summary>
    public static CardPackMstData Describe(MstCardpackRecord pack, long league)
    {
        // A pack that has a master row but none in the table is still described, with its id, time
        // and league but empty lists.
        var contents = Find(pack.Id)?.In(league);
        // Built as an array because it is used twice: in full as the inner items, and filtered for
        // the craft cards, which thus appear in both lists. The counts are those of the league
        // already.
        CardPackInnerItem[] items =
        [
            .. from lot in contents?.Items ?? []
               select new CardPackInnerItem { ItemId = (long)lot.Item, MinCount = lot.Min, MaxCount = lot.Max },
        ];
        // A lot with a chance below 100 may be missing from the pack, so its least count is told
        // as 0: in the first league, the SR lot of pack 1 (1 to 1 copies, chance 30) is shown as 0
        // to 1, while its N lot stays 10 to 14. The chance itself isn't sent. Copies of a choice
        // are listed apart from the rarities and by Max alone, the same number that
        // PackOpening.Choose hands out.
        return new()
        {
            PackId = pack.Id, SettingOpenMinutes = pack.OpenMinutes, LeagueId = league,
            InnerItems = items,
            LotteryRarityCardCount =
            [
                .. contents?.Cards.Select(lot => new LotteryRarityCardCount
                {
                    Rarity = (int)lot.Rarity, Min = lot.Chance < 100 ? 0 : lot.Min, Max = lot.Max,
                }) ?? [],
            ],
            ChoiceCardCounts = contents?.Choice is { } choice ? [new() { Rarity = (int)choice.Rarity, Count = choice.Max }] : [],
            CraftCardCounts = [.. items.Where(item => CraftMachineRules.IsCraftCard(item.ItemId))],
        };
    }
}
