/*
 * Pins the rules for prices, gold, league maps, crafting, ids and request headers with small
 * worked cases. Most tests turn the resulting items into one line of text, through Names or
 * Counts, so that kinds, amounts and their order are compared at once. Refusals of crafting are
 * compared by their message in the same way.
 */
using Qel.Shared.Battle;
using Qel.Shared.Common;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Shared.Tests.Protocol;

/// <summary>Rules that client and server work out alike.</summary>
public class SharedRuleTests
{
    private static readonly DateTimeOffset _now = new(2024, 5, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// The numbers fit (whole seconds - 1) / 300 + 1, divided towards zero and never below 0. So
    /// 301 gives 300 / 300 + 1 = 2, 300.5 loses its fraction and gives 1, and 0 still costs 1. At
    /// -299 it is -300 / 300 + 1 = 0. The end is given at an offset of 9 hours, which must not
    /// matter, as it is the same instant.
    /// </summary>
    [Theory]
    [InlineData(300, 1)]
    [InlineData(300.5, 1)]
    [InlineData(301, 2)]
    [InlineData(3600, 12)]
    [InlineData(0, 1)]
    [InlineData(-298.5, 1)]
    [InlineData(-299, 0)]
    [InlineData(-1000, 0)]
    public void Waiting_costs_crystals(double seconds, int crystals) =>
        Assert.Equal(crystals, CommonItemUtil.CalcNecessaryCrystal(_now, _now.AddSeconds(seconds).ToOffset(TimeSpan.FromHours(9))));

    /// <summary>
    /// Price 100 with 30 free ones takes these and 70 of the 80 paid. With 60 paid there are only
    /// 90, and the list is empty instead of partial. A negative free balance counts as none. A
    /// price of 0 still gives an entry of 0 if there are free crystals.
    /// </summary>
    [Theory]
    [InlineData(100, 80, 30, "FREECRYSTAL 30, CRYSTAL 70")]
    [InlineData(100, 60, 30, "")] // too little in all
    [InlineData(20, 0, 30, "FREECRYSTAL 20")]
    [InlineData(20, 30, -5, "CRYSTAL 20")]
    [InlineData(0, 0, 5, "FREECRYSTAL 0")]
    [InlineData(0, 0, 0, "")]
    public void Free_crystals_are_spent_first(int price, long paid, long free, string items) => Assert.Equal(items,
        Names(CommonItemUtil.GetUseDetailAsync(price, EnumUseType.ShopUse, EnumAddType.ShopBuy, paid, free)));

    /// <summary>
    /// The paid share is rounded up and the rest is free gold: 3 gold for 1 paid and 1 free crystal
    /// is 1.5, so 2 and 1; 100 gold for 1 of 1000 is 0.1, so 1 and 99. A rest of 0 gets no entry,
    /// and without crystals all gold is free.
    /// </summary>
    [Theory]
    [InlineData(30, 70, 1000, "GOLD 300, FREEGOLD 700")]
    [InlineData(1, 1, 3, "GOLD 2, FREEGOLD 1")]
    [InlineData(2, 1, 100, "GOLD 67, FREEGOLD 33")]
    [InlineData(1, 999, 100, "GOLD 1, FREEGOLD 99")]
    [InlineData(100, 1, 1, "GOLD 1")]
    [InlineData(5, 0, 16_777_217, "GOLD 16777217")] // more than a float can count
    [InlineData(0, 0, 500, "FREEGOLD 500")]
    public void Gold_is_bought_as_far_as_its_crystals_were(int paid, int free, int gold, string items)
    {
        // The price is the sum of both balances, so all crystals are spent and the split is
        // exactly paid to free.
        var spent = CommonItemUtil.GetUseDetailAsync(paid + free, EnumUseType.ShopUse, EnumAddType.ShopBuy, paid, free);
        Assert.Equal(items, Names(CommonItemUtil.GetDetailsOfGoldByPaidCrystal(spent, gold)));
    }

    /// <summary>
    /// Maps keep the order of their list, and one that is listed twice comes twice. The fallback
    /// for 21 points is group 1, which stands second in the list, so "first" doesn't mean its place
    /// there.
    /// </summary>
    [Theory]
    [InlineData(10, new[] { 7, 7, 3 })] // the bounds belong to the group
    [InlineData(20, new[] { 7, 7, 3 })]
    [InlineData(21, new[] { 5 })] // no group: the first
    public void Rank_points_choose_the_maps_of_a_league(long points, int[] maps) =>
        Assert.Equal(maps, new BattleCommonUtils().GetLeagueMapList(
            points,
            [
                new() { Id = 2, ThresholdMin = 10, ThresholdMax = 20 },
                new() { Id = 1, ThresholdMin = -10, ThresholdMax = 9 },
            ],
            [
                new() { MatchGroupId = 2, MapId = 7 }, new() { MatchGroupId = 1, MapId = 5 },
                new() { MatchGroupId = 2, MapId = 7 }, new() { MatchGroupId = 2, MapId = 3 },
            ]));

    [Theory]
    [InlineData(new[] { 5, 5, 6, 8 }, 3, "CARD 5 x2, CARD 6 x1, CARD 8 x1; ITEM 1 x6, ITEM 1 x2; 30")] // the lucky ones alone are limited
    [InlineData(new[] { 8, 8 }, 1, "not match disposal condition. userId:9")]
    [InlineData(new[] { 5 }, 0, "not match disposal condition. userId:9")]
    [InlineData(new int[0], 3, "not match disposal condition. userId:9")]
    [InlineData(new[] { 5, 20 }, 3, "multiple rarities. userId:9")]
    [InlineData(new[] { 5, 99 }, 3, "not found mst_card. cardId:99")]
    [InlineData(new[] { 5, 30 }, 3, "CARD 5 x1, CARD 30 x1; ITEM 1 x2; 10")] // one without rarity goes along for nothing
    public void Cards_are_crafted_into_items(int[] cards, int limit, string outcome)
    {
        List<MstCardRecord> all =
        [
            new() { Id = 5, Rarity = 1 }, new() { Id = 6, Rarity = 1 }, new() { Id = 8, Rarity = 1 },
            new() { Id = 20, Rarity = 2 }, new() { Id = 30 },
        ];
        // The first case has three plain cards and a lucky one, card 8. The plain ones give 3 * 2
        // items and 3 * 10 points, the lucky one 2 items from its own row and no points. The row
        // with item type 77 adds nothing to any outcome.
        List<MstCraftResourceRecord> pay =
        [
            new() { Rarity = 1, ItemType = 1, ItemId = 1, ItemNum = 2 },
            new() { Rarity = 1, Lucky = 1, ItemType = 1, ItemId = 1, ItemNum = 2 },
            new() { Rarity = 1, Exp = 10 },
            new() { Rarity = 1, ItemType = 77, ItemNum = 1 },
            new() { Rarity = 2, ItemType = 1, ItemNum = 1 },
        ];
        Assert.Equal(outcome, Outcome());

        // Makes one text of a result or a refusal, so a single theory covers both. Other
        // exceptions pass through and fail the test.
        string Outcome()
        {
            try
            {
                var (used, gained, exp) = TeamTool.GetCraftResourceInfo(all, pay, new() { NDisposal = limit }, 9, [8], cards);
                return $"{Counts(used)}; {Counts(gained)}; {exp}";
            }
            catch (InvalidOperationException refusal)
            {
                return refusal.Message;
            }
        }

        static string Counts(List<ItemModel> items) =>
            string.Join(", ", items.Select(item => $"{item.ItemType} {item.ItemId} x{item.ItemCount}"));
    }

    /// <summary>
    /// The expected text is the MD5 digest of "a" in capital hex digits, so a null account adds
    /// nothing to the salt.
    /// </summary>
    [Fact]
    public void Secure_id_is_the_digest_of_account_and_salt() =>
        Assert.Equal("0CC175B9C0F1B6A831C399E269772661", new AppSecureIdTool { DigestSalt = "a" }.ComputeSecureId(null));

    /// <summary>
    /// The caller's UId must survive, as SetHeaderData fills in only the code and the request
    /// number.
    /// </summary>
    [Fact]
    public void Request_marks_its_header_and_leaves_the_rest()
    {
        var request = new KeepAliveData { Header = { UId = 7 } };
        request.SetHeaderData();
        Assert.Equal(
            (19780520u, WebSocketConstants.RequestCode.KeepAlive, 7ul),
            (request.Header.MCode, request.Header.RequestNo, request.Header.UId));
    }

    private static string Names(List<ItemModel> items) =>
        string.Join(", ", items.Select(item => $"{(MstItemEnum)item.ItemId} {item.ItemCount}"));
}
