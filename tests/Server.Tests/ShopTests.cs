/*
 * Lists, buys and crafts as a player whose starting gifts cover the prices, and compares what the
 * player holds before and after. xUnit builds one Rich world for the class, so its server and
 * clock are shared; tests that send requests enter a device of their own, and those that need
 * another time build a separate Rich. FillDisk keeps the shared store from growing until it is
 * called again with false. Passes, sale packs and offer dates are tested directly on their
 * classes, without requests.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Server.Tests;

/// <summary>The shop sells what it lists, for the price that its rows name, and as often as they allow.</summary>
public sealed class ShopTests(ShopTests.Rich world) : IClassFixture<ShopTests.Rich>
{
    [Theory]
    [InlineData(ShopTypeEnum.Normal, 0, MstItemEnum.GOLD, 0, MstItemEnum.BETTICKET, 3)]
    [InlineData(ShopTypeEnum.Normal, 1, MstItemEnum.FREECRYSTAL, 20, MstItemEnum.OPENTICKET_SILVER, 1)]
    [InlineData(ShopTypeEnum.BetChip, 1, MstItemEnum.BETCOIN, 30, MstItemEnum.TOWERSTONE, 20)]
    [InlineData(ShopTypeEnum.Gold, 1, MstItemEnum.FREECRYSTAL, 50, MstItemEnum.FREEGOLD, 500)]
    [InlineData(ShopTypeEnum.PremiumCardPack, 1, MstItemEnum.FREECRYSTAL, 150, MstItemEnum.BETTICKET, 3)]
    [InlineData(ShopTypeEnum.PremiumCardPack, 3, MstItemEnum.CRYSTAL, 60, null, 0)]
    [InlineData(ShopTypeEnum.SaleCardPack, 1, MstItemEnum.FREECRYSTAL, 30, MstItemEnum.BETTICKET, 2)]
    public async Task Price_is_paid_in_its_currency(
        ShopTypeEnum shop, long id, MstItemEnum currency, int price, MstItemEnum? bought, int count)
    {
        var device = await Device.Enter(world);
        var before = await device.Fetch();
        // The wrong currency is tried after the first count was taken, so the difference below
        // also shows that the refusal cost nothing in the right one.
        Assert.NotEqual(1, (await Buy(device, shop, id, MstItemEnum.FREEGOLD)).ResCode);
        var reply = await Buy(device, shop, id, currency);
        var after = await device.Fetch();
        Assert.Equal(1, reply.ResCode);
        Assert.Equal(price, Items.Count(before, currency) - Items.Count(after, currency));
        Assert.All(
            reply.GetItemList!,
            item => Assert.True(item.Tag is EnumAddType.ShopBuy or EnumAddType.ShopBonus or EnumAddType.ShopCardPack));
        if (bought is { } item)
        {
            Assert.Equal(
                count,
                reply.GetItemList!.Where(got => got.ItemId == (int)item && got.ItemType == MstItemTypeEnum.ITEM).Sum(got => got.ItemCount));
        }
    }

    [Fact]
    public async Task Shelf_is_the_players_own_and_todays()
    {
        var device = await Device.Enter(world);
        var list = await List(device);
        var shelf = list.DailyShopItemList!;
        Assert.Equal(8, shelf.Count); // without a pass
        // The first place is free, and -1 marks one without a price in gold.
        Assert.Equal((0, -1), (shelf[0].PriceGold, shelf[1].PriceGold));
        Assert.Equivalent(shelf, (await List(device)).DailyShopItemList);
        Assert.Equal(
            [BuyableConditionEnum.None, BuyableConditionEnum.STEP_UNLOCK, BuyableConditionEnum.LEAGUE_UNLOCK, BuyableConditionEnum.None],
            list.PurchaseItemList!.Where(product => product.Id > 20).Select(product => product.BuyableCondition));
        Assert.NotEqual(1, (await Buy(device, ShopTypeEnum.SaleCardPack, 2, MstItemEnum.GOLD)).ResCode); // of a later league

        await Buy(device, ShopTypeEnum.Normal, 0, MstItemEnum.GOLD);
        world.Clock.Now += TimeSpan.FromSeconds(1); // another tap, not the same one
        Assert.NotEqual(1, (await Buy(device, ShopTypeEnum.Normal, 0, MstItemEnum.GOLD)).ResCode);
        Assert.Equal(1, (await List(device)).DailyShopItemList![0].BoughtCnt);
    }

    /// <summary>The shop multiplies what a pass brings each day by the number of its days.</summary>
    [Theory]
    [InlineData(2)] // the day's first hour
    [InlineData(12)]
    [InlineData(25)] // and its last
    public void A_pass_brings_as_many_gifts_as_it_has_days(int hour)
    {
        var master = world.Host.Server.MasterData;
        foreach (var pass in master.Rows<MstShopVipRecord>())
        {
            var (user, state, gifts, left) = (world.Options.NewPlayer(), new PlayerState(), 0, new List<int>());
            Buy(0);
            // A second pass is bought on the last day of the first. For a period of 7 the loop
            // runs 16 days: 14 must bring gifts, and the last two prove that nothing comes after
            // the end.
            for (var day = 0; day < 2 * pass.Period + 2; day++)
            {
                // Gifts are fetched at noon whatever the hour of purchase. Hour 25 is one o'clock
                // the next morning, yet the purchase has to count for the day before, since a day
                // turns only at two.
                var noon = At(day, 12);
                left.Add((user.Vips!.Single().LimitDateTime - noon.Time).Days);
                gifts += new Passes(noon, user).GiveDaily(state.TodayOf(noon)) is [] ? 0 : 1;
                if (day == pass.Period - 1)
                    Buy(day);
            }

            Assert.Equal(2 * pass.Period, gifts);
            // The days left are noted before the second purchase, so the first period counts down
            // to 0: for 7 days, from 6.
            Assert.Equal(Enumerable.Range(0, pass.Period).Reverse(), left[..pass.Period]);

            void Buy(int day) => new Passes(At(day, hour), user).Add(pass.Id);
        }

        Season At(int day, int hour) => new(master, new DateTimeOffset(TestDay.Start.Date, TimeSpan.Zero).AddDays(day).AddHours(hour));
    }

    [Fact]
    public async Task Ten_quick_taps_buy_once()
    {
        var device = await Device.Enter(world);
        var before = await device.Fetch();
        // Equal purchases at the same moment count as one: all ten replies report 500 gold, but
        // the 50 crystals are paid only once.
        var replies = await Task.WhenAll(Enumerable.Range(0, 10).Select(_ => Buy(device, ShopTypeEnum.Gold, 1, MstItemEnum.FREECRYSTAL)));
        // Here one packed body is posted ten times. Two cards at 5 each must cost 10 in all, not
        // 100.
        var same = device.Pack(new ProtocolCmdAppShopCraftCardRequest { CardId = (int)MstCardEnum.MOUSE, CraftCnt = 2 });
        await Task.WhenAll(Enumerable.Range(0, 10).Select(_ => device.Post(same)));
        Assert.All(replies, reply => Assert.Equal((1, 500), (reply.ResCode, reply.GetItemList!.Sum(item => item.ItemCount))));
        var after = await device.Fetch();
        Assert.Equal(50, Items.Count(before, MstItemEnum.FREECRYSTAL) - Items.Count(after, MstItemEnum.FREECRYSTAL));
        Assert.Equal(10, Items.Count(before, MstItemEnum.NCRAFTCARD) - Items.Count(after, MstItemEnum.NCRAFTCARD));
        Assert.Equal(2, after.CraftCardCountDatas!.Single().Cnt);
    }

    [Fact]
    public async Task Nothing_is_bought_on_a_full_disk_however_often_it_is_tapped()
    {
        var device = await Device.Enter(world);
        var before = await device.Fetch();
        FillDisk(true);
        // The second tap must fail like the first, not be taken for a repeat of something that
        // went through. The purchase after the disk has room again shows that the failure is not
        // kept as its answer either.
        for (var tap = 0; tap < 2; tap++)
            Assert.Equal(CommonResCode.DiskFull, (await Buy(device, ShopTypeEnum.Gold, 1, MstItemEnum.FREECRYSTAL)).ResCode);
        FillDisk(false);
        Assert.Equal(Items.Count(before, MstItemEnum.FREECRYSTAL), Items.Count(await device.Fetch(), MstItemEnum.FREECRYSTAL));
        Assert.Equal(1, (await Buy(device, ShopTypeEnum.Gold, 1, MstItemEnum.FREECRYSTAL)).ResCode);
    }

    [Fact]
    public async Task Crafting_gets_dearer()
    {
        var device = await Device.Enter(world);
        // 19 cards leave one at the first price; the next two are numbers 20 and 21, which cost 5
        // + 8 = 13.
        await Craft(device, 19);
        var before = Items.Count(await device.Fetch(), MstItemEnum.NCRAFTCARD);
        Assert.Equal(1, (await Craft(device, 2)).ResCode);
        Assert.Equal(5 + 8, before - Items.Count(await device.Fetch(), MstItemEnum.NCRAFTCARD));
        // A huge count would overflow a price held in an int, and a negative one would pay the
        // player, so both have to be refused.
        Assert.NotEqual(1, (await Craft(device, int.MaxValue)).ResCode);
        Assert.NotEqual(1, (await Craft(device, -1)).ResCode);
    }

    [Theory]
    [InlineData(1, new[] { 0, 1, 2, 0, 1, 2 }, 6)] // all steps come twice
    [InlineData(2, new[] { 0, 1, 2, 2, 2 }, 5)] // the last one stays
    public void Steps_follow_each_other(long id, int[] steps, int limit)
    {
        var season = new Season(world.MasterData, world.Options.Now);
        var row = season.Rows<MstSalePackRecord>().First(row => row.Id == id);
        Assert.Equal(steps, Enumerable.Range(0, limit).Select(bought => new StepUpPack(season, row, bought).Step));
        // With everything bought the step stays at 2. For the first pack, 6 bought of 3 steps
        // would otherwise wrap round to 0.
        Assert.Equal((limit, 2), (new StepUpPack(season, row, 0).Offer.Limit, new StepUpPack(season, row, limit).Step));
    }

    [Theory]
    [InlineData("2026-01-12", 0)]
    [InlineData("2026-01-19", 28)] // it is over, so it will come again
    [InlineData("2026-02-10", 28)]
    [InlineData("2025-12-10", -28)] // by a clock that is wrong
    public void Offers_come_again_every_four_weeks(string day, int shift)
    {
        // The shift is the smallest multiple of 28 days that puts the end after the given day.
        // Counted from the start, the offer covers days 0 to 14: day 14 gives 28, as the end is
        // exclusive, day 36 falls into 28 to 42, and day -26 into -28 to -14.
        var (start, end) = (new DateTime(2026, 1, 5), new DateTime(2026, 1, 19));
        Assert.Equal(
            shift,
            DatedRows.ShiftOf(start, end, DateTime.Parse(day, System.Globalization.CultureInfo.InvariantCulture)).TotalDays);
    }

    [Fact]
    public async Task What_was_bought_counts_until_the_offer_comes_again()
    {
        // The restart moves the time, so this world is not the shared one. xUnit initializes only
        // the fixture, and InitializeAsync has to be called by hand.
        await using var later = new Rich();
        await later.InitializeAsync();
        var device = await Device.Enter(later);
        await Buy(device, ShopTypeEnum.BetChip, 6, MstItemEnum.BETCOIN);
        var version = (await List(device)).MasterVersion;
        Assert.Equal(1, (await List(device)).BetChipShopItemList![5].BoughtCnt);

        await later.Restart(() => later.Options = later.Options with { Ahead = TimeSpan.FromDays(28) });
        await device.LogIn();
        var list = await List(device);
        Assert.Equal(0, list.BetChipShopItemList![5].BoughtCnt);
        Assert.NotEqual(version, list.MasterVersion);
    }

    [Fact]
    public async Task Shop_has_cards_even_if_the_clock_has_lost_its_time()
    {
        await using var early = new Rich();
        // The clock has to be set before InitializeAsync, so that the server starts with the wrong
        // time.
        early.Clock.Now = new(2001, 1, 1);
        await early.InitializeAsync();
        Assert.NotEmpty((await List(await Device.Enter(early))).DailyShopItemList!);
    }

    /// <summary>Players take more room with each change, and there is none.</summary>
    private void FillDisk(bool isFull)
    {
        var server = world.Host.Server;
        lock (server.Turn)
        {
            // SQLite never sets this limit below the present size, so 1 means no growth. Room left
            // in existing pages could still take a small change, so the trigger adds 100000 bytes
            // with each update of a player and forces new pages.
            server.Store.Run($"PRAGMA max_page_count = {(isFull ? 1 : int.MaxValue)}");
            server.Store.Run(isFull ? "CREATE TEMP TRIGGER growth AFTER UPDATE ON player BEGIN INSERT INTO purchase VALUES (zeroblob(100000), 0, '', 0, 0, NULL, 0); END"
                : "DROP TRIGGER growth");
        }
    }

    private static Task<ProtocolCmdAppGetShopItemListResponse> List(Device device) =>
        device.Ask<ProtocolCmdAppGetShopItemListResponse>(new ProtocolCmdAppGetShopItemListRequest { PratformType = 2 });

    /// <summary>
    /// The daily shelf is bought by slot, counted from 0, and the other shops by the id of their
    /// row; the field that is not used stays 0.
    /// </summary>
    private static Task<ProtocolCmdAppBuyShopItemResponse> Buy(Device device, ShopTypeEnum shop, long id, MstItemEnum currency) =>
        device.Ask<ProtocolCmdAppBuyShopItemResponse>(new ProtocolCmdAppBuyShopItemRequest
        {
            ShopType = (int)shop, SlotIdx = shop == ShopTypeEnum.Normal ? (int)id : 0, MstId = shop == ShopTypeEnum.Normal ? 0 : id,
            PaymentType = (int)currency, BuyCnt = 1,
        });

    private static Task<ProtocolCmdAppShopCraftCardResponse> Craft(Device device, int count) =>
        device.Ask<ProtocolCmdAppShopCraftCardResponse>(
            new ProtocolCmdAppShopCraftCardRequest { CardId = (int)MstCardEnum.MOUSE, CraftCnt = count });

    /// <summary>Players can buy everything.</summary>
    public sealed class Rich : World, IAsyncDisposable
    {
        /// <summary>
        /// Property initializers run before the constructor's body, so Clock exists when it is put
        /// into the options.
        /// </summary>
        public Rich() => Options = Options with
        {
            Time = Clock,
            StartGifts = new[]
            {
                MstItemEnum.CRYSTAL, MstItemEnum.FREECRYSTAL, MstItemEnum.BETCOIN, MstItemEnum.NCRAFTCARD,
            }.ToDictionary(item => item, _ => 1000),
        };

        internal Clock Clock { get; } = new();

        internal MasterData MasterData => field ??= new(Options);

        /// <summary>
        /// The interface asks for a ValueTask, while the DisposeAsync of World gives a Task, so the
        /// one is wrapped in the other for await using.
        /// </summary>
        ValueTask IAsyncDisposable.DisposeAsync() => new(DisposeAsync());
    }
}
