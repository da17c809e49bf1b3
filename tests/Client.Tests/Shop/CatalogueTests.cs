/*
 * Checks how the client turns the server's shop list and the master tables into products: their
 * prices, limits, locks and marks for news. There is no server here; the constructor fills the
 * master data and sets up a new player, and each test builds a product directly or hands a list to
 * ShopDataSingleton through Set. What the player owns is changed through _user, which the client's
 * DataManager holds as well. Times are given relative to Now, so the cases don't depend on the day
 * they run.
 */
using System.Text;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using Type = Qel.Client.App.ShopProductType;

namespace Qel.Client.Tests;

/// <summary>What the server lists becomes products that the player can buy, or can't.</summary>
public sealed class CatalogueTests : World
{
    private const long Weekly = (long)MstShopVipEnum.TESTVIP7;

    /// <summary>
    /// The same object is placed in the DataManager, so items, passes and craft counts that a test
    /// writes here are what the products see.
    /// </summary>
    private readonly UserData _user = NewPlayer.Create();

    public CatalogueTests()
    {
        // The tables are filled and the player is placed before UserDataSingleton is recreated, so
        // it starts with both in place.
        MasterdataManager.Fill(MasterTables.Load().Get);
        Place(new DataManager { User = _user });
        UserDataSingleton.Instance.Recreate();
    }

    private static DateTimeOffset Now => TimeUtil.ServerTime;

    /// <summary>
    /// The rest is the limit less what was bought, 3 - 3 = 0, and a count of -1 is taken as 0, so
    /// it gives 3 and not 4. A limit of -1 means no limit: seven bought change nothing. The end is
    /// told where something is left of a limited number, although LimitTime lies nine days ahead in
    /// all cases.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 3, false, true)]
    [InlineData(3, 3, 0, true, false)]
    [InlineData(3, -1, 3, false, true)] // no server counts below nothing
    [InlineData(0, 0, 0, true, false)]
    [InlineData(-1, 7, -1, false, false)] // without end
    public void A_product_is_sold_as_often_as_its_limit_says(int limit, int bought, int rest, bool isSoldOut, bool tellsEnd)
    {
        var sale = new SaleProductInfo(
            new() { BoughtCnt = bought, Buyable = true, LimitTime = Now.AddDays(9) },
            new() { LimitCnt = limit, FreeCrystalPrice = 5 },
            1);
        Assert.Equal((rest, isSoldOut, tellsEnd), (sale.RestCnt, sale.IsSoldOut, sale.DispLimitTime()));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Offers_for_coins_are_news_if_there_are_any(int offers, bool isNew)
    {
        // Take(0) leaves an empty list, the case without news. The other offer runs for another
        // day, so it counts as current.
        var list = MasterdataManager.All<MstBetchipShopItemRecord>()
            .Take(offers)
            .Select(row => new BetChipShopItemData { Id = row.Id, ItemId = (int)row.ItemParam, LimitTime = Now.AddDays(1) });
        // DailyShopItemList is given even though it is empty, because a response without it isn't
        // taken as a list of the shop.
        ShopDataSingleton.Instance.Set(new() { DailyShopItemList = [], BetChipShopItemList = [.. list] }, null);
        Assert.Equal(isNew, ShopDataSingleton.IsShowBatch(ShopLastCheckBatchType.BetChip));
    }

    /// <summary>
    /// A price of -1 means that the currency isn't offered. Gold counts from 0 on, which makes a
    /// gift cost 0 gold, but crystals and coins need more than 0. Coins come before crystals: with
    /// 30 crystals and 8 coins, the price is 8 coins. If nothing fits, the type is -1 and the price
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, (int)MstItemEnum.GOLD, 0)] // a gift
    [InlineData(-1, 30, 0, 0, (int)MstItemEnum.FREECRYSTAL, 30)]
    [InlineData(-1, 30, 8, 0, (int)MstItemEnum.BETCOIN, 8)]
    [InlineData(-1, 0, 0, 0, -1, 0)]
    public void The_first_currency_with_a_price_pays(int gold, int stone, int coin, int bought, int type, int price)
    {
        var product = new DailyProductInfo(
            new() { PriceGold = gold, PriceStone = stone, PriceBetChip = coin, BoughtCnt = bought, Param = 20 },
            new() { ItemType = 1, ItemParam = 20, LimitCnt = 1 },
            1);
        Assert.Equal((type, price), (product.PaymentType, product.Price));
    }

    /// <summary>Most things have no limit.</summary>
    [Theory]
    [InlineData(MstItemEnum.TOWERSTONE, 100_000, false)]
    [InlineData(MstItemEnum.OPENTICKET_SILVER, 99, false)]
    [InlineData(MstItemEnum.OPENTICKET_SILVER, 100, true)]
    public void Coins_buy_whatever_the_player_can_carry(MstItemEnum item, int held, bool isTooMuch)
    {
        // The border is at 100 silver tickets: with 99 one more can be bought, with 100 none.
        // 100,000 tower stones show that other items aren't held to such a number.
        _user.Items = [new() { ItemId = (int)item, ItemCount = held }];
        var row = MasterdataManager.All<MstBetchipShopItemRecord>().First(row => row.ItemParam == (long)item);
        Assert.Equal(isTooMuch, new BetChipProductInfo(new() { Price = 1 }, row).IsPossessionMax);
    }

    /// <summary>
    /// Days are cut to whole ones: 3.96 gives 3 and the pass can be bought again, 4.01 gives 4 and
    /// it can't. An ended pass keeps its negative rest and is for sale. The 0.01 leaves about 14
    /// minutes, so time passing between the two looks at the clock can't turn 4 into 3.
    /// </summary>
    [Theory]
    [InlineData(3.96, 3, false)]
    [InlineData(4.01, 4, true)]
    [InlineData(-2, -2, false)] // it has run out
    public void A_pass_is_sold_again_shortly_before_it_ends(double days, int rest, bool isSoldOut)
    {
        _user.Vips = [new() { VipId = Weekly, LimitDateTime = Now.AddDays(days) }];
        var pass = new VipProductInfo(new(), MasterdataManager.All<MstShopPurchaseItemRecord>().First(item => item.VipId == Weekly));
        Assert.Equal((rest, isSoldOut), (pass.RestVipDay, pass.IsSoldOut));
    }

    /// <summary>
    /// The price of several copies is a sum, as the rate changes with the number of copies made so
    /// far. The player stands one before the first border, so of three copies the first costs the
    /// first rate and the other two the second.
    /// </summary>
    [Fact]
    public void Each_copy_has_the_price_of_its_number()
    {
        var card = MasterdataManager.Get<MstCardRecord>((long)MstCardEnum.MOUSE)!;
        // Sorted by border, because the checks below rely on the first two rates being neighbours.
        var rates = MasterdataManager.All<MstShopCraftRateRecord>()
            .Where(rate => rate.Rarity == card.Rarity)
            .OrderBy(rate => rate.BorderCount).ToArray();
        _user.CraftCardCountDatas = [new() { CardId = (int)card.Id, Cnt = (int)rates[0].BorderCount - 1 }];
        Assert.Equal(rates[0].Cost + 2 * rates[1].Cost, CraftPrice.Of(card, 3, 100, 0, out var last));
        Assert.Equal(rates[1].Cost, last);
        // With 98 instead of 0 there is no price at all: 98 + 3 = 101 goes beyond the 100.
        Assert.Null(CraftPrice.Of(card, 3, 100, 98, out _));
    }

    /// <summary>A line may end before the league, but not before its number.</summary>
    [Fact]
    public void Locked_cards_name_their_league_in_the_players_language()
    {
        // The language has to be set before the comments are asked for.
        GameSetting.Lang = LanguageType.English;
        Assert.All(MasterdataManager.All<MstCardRecord>(), card =>
        {
            var comment = ShopUtil.GetLockComment(card.Id);
            // Anything outside ASCII would be a text left in another language. The no-break space
            // is the one exception and is replaced in a copy, so the next check still sees which
            // kind of space stands before a number.
            Assert.True(Ascii.IsValid(comment.Replace(UIUtil.NbSapce, ' ')), comment);
            Assert.DoesNotMatch(@" \d", comment);
        });
    }

    /// <summary>Of a card that he has already, a player must not hear that it can't be used yet.</summary>
    [Theory]
    [InlineData(MstCardEnum.MOUSE, MstMessageEnum.ShopUnlockLeague, 2)]
    [InlineData(MstCardEnum.CLOWNBALLOON, MstMessageEnum.UnlockLeague, 4)]
    public void A_locked_offer_says_what_waits_for_the_league(MstCardEnum card, MstMessageEnum reason, long league)
    {
        // UnlockId is 1 in both cases, so the different words and leagues come from the card
        // itself. The method returns true for a locked product and writes its reason into the
        // comment.
        var comment = "";
        Assert.True(ShopUtil.DailyProductLockCheck((long)card, new() { ItemType = (long)MstItemTypeEnum.CARD, UnlockId = 1 }, ref comment));
        Assert.Equal(Message.Get(reason, MasterdataManager.Get<MstLeagueIdRecord>(league)!.GetName()), comment);
    }

    /// <summary>An offer that stays in the list for good would call for another list again and again.</summary>
    [Fact]
    public void What_has_ended_or_is_not_known_has_no_place()
    {
        // Of the three sales one ended an hour ago and one has an id that no record has, so one
        // stays; of the two entries for the same pack one stays too.
        var sales = MasterdataManager.All<MstSaleShopRecord>();
        var pack = MasterdataManager.All<MstSalePackRecord>()[0].Id;
        Set(new()
        {
            DailyShopItemList = [],
            SaleShopItemList = [Sale(sales[0].Id, -1), Sale(sales[1].Id, 50), Sale(9999, 50)],
            SaleShopCardpackList =
            [
                new() { Id = pack, Step = 7, StepId = 11, LimitTime = Now.AddDays(1) },
                new() { Id = pack, Step = -1, LimitTime = Now.AddDays(1) },
            ],
        });
        Assert.Equal((1, 1), (ShopDataSingleton.GetProductCount(Type.Sale), ShopDataSingleton.GetProductCount(Type.Gacha)));
        // The sale that stays moves up to index 0, so the places have no gaps.
        Assert.Equal(sales[1].Id, ShopDataSingleton.GetSaleProduct(0).Record.Id);
        // The sale runs for 50 hours and would lie outside this range, as would the one that has
        // ended. The pack's limit of one day fits.
        Assert.InRange(ShopDataSingleton.GetLimitTime(ShopUiButtonType.Sale), Now, Now.AddDays(1));

        // The list from before must survive such a response, or the shop would suddenly be empty.
        Set(new() { SaleShopItemList = [] }); // that is no list of the shop
        Assert.Equal(1, ShopDataSingleton.GetProductCount(Type.Sale));
    }

    /// <summary>
    /// Seeing is remembered for each offer: once the first sale was looked at, the mark goes out,
    /// and a list that holds it together with a second one lights it again.
    /// </summary>
    [Fact]
    public void Sales_are_new_until_they_were_seen()
    {
        var sales = MasterdataManager.All<MstSaleShopRecord>();
        Set(new() { DailyShopItemList = [], SaleShopItemList = [Sale(sales[0].Id, 9)] });
        Assert.True(ShopDataSingleton.IsShowBatch(ShopLastCheckBatchType.Special));
        ShopDataSingleton.UpdateLastCheckItemList(ShopUiButtonType.Sale);
        Assert.False(ShopDataSingleton.IsShowBatch(ShopLastCheckBatchType.Special));
        Set(new() { DailyShopItemList = [], SaleShopItemList = [Sale(sales[0].Id, 9), Sale(sales[1].Id, 9)] });
        Assert.True(ShopDataSingleton.IsShowBatch(ShopLastCheckBatchType.Special));
    }

    /// <summary>
    /// Negative hours give an offer that has already ended. Buyable is set, so the time and the id
    /// are what decides.
    /// </summary>
    private static SaleShopItemData Sale(long id, double hours) => new() { Id = id, Buyable = true, LimitTime = Now.AddHours(hours) };

    private static void Set(ProtocolCmdAppGetShopItemListResponse list) => ShopDataSingleton.Instance.Set(list, null);
}
