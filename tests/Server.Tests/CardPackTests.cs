/*
 * Tests card packs from their described contents to opening, choosing, timing and selling. Some
 * tests go through a Device and the server's answers, others call PackDraw, PackSlots, Items or
 * Belongings directly on a UserData of their own. The fixture Packs is shared by the whole class
 * and fixes which pack lies in which slot, so slot numbers, crystal counts and expected pack ids
 * in the tests depend on its values.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using static Qel.Shared.Protocol.ProtocolCmdAppCardPackOpenRequest;

namespace Qel.Server.Tests;

/// <summary>Packs wait in their places, and hold what was said about them.</summary>
public sealed class CardPackTests(CardPackTests.Packs world) : IClassFixture<CardPackTests.Packs>
{
    /// <summary>
    /// Shared among all described packs, not made for each.
    /// </summary>
    private const int Draws = 100_000;
    private const int MostKinds = 5;
    private const int Leagues = 17;
    private const int MostItems = 4;

    [Fact]
    public void Packs_hold_what_is_said_about_them()
    {
        // A fixed seed, so that a failure comes again with the same draws.
        var dice = new Random(1);
        var season = new Season(world.MasterData, world.Options.Now);
        var rarities = season.Rows<MstCardRecord>().ToDictionary(card => card.Id, card => card.Rarity);
        var told = PackContents.DescribeAll(season);
        // Each pack must be described once for each league from 1 to 17. Both sides are sorted, so
        // the order of the descriptions doesn't matter.
        Assert.Equal(
            (from pack in season.Rows<MstCardpackRecord>()
             from league in Enumerable.Range(1, Leagues)
             select (pack.Id, (long)league)).Order(),
            told.Select(pack => (pack.PackId, pack.LeagueId)).Order());
        foreach (var pack in told)
        {
            var draw = new PackDraw(season, pack.LeagueId, dice);
            var contents = PackContents.Find(pack.PackId)!;
            // Cards to choose aren't among those drawn, so they are added when kinds are counted.
            var chosen = pack.ChoiceCardCounts!.Length;
            // The added 1 makes sure that each pack is drawn even if the division gives 0. With
            // 200 descriptions it would be 501 draws each.
            for (var i = 0; i < 1 + Draws / told.Count; i++)
            {
                var cards = draw.Cards(contents).ToArray();
                var items = draw.Items(contents).ToArray();
                // A pack that has cards must give at least one kind, and one without cards at
                // least one item, as the next check demands.
                Assert.InRange(cards.Length + chosen, contents.Cards is [] ? 0 : 1, MostKinds);
                Assert.InRange(items.Length, contents.Cards is [] ? 1 : 0, MostItems);
                Assert.Equal(cards.Length, cards.DistinctBy(card => card.CardId).Count());
                // First no card may have a rarity that wasn't told; then the copies of each told
                // rarity must lie in its range. A rarity that wasn't drawn sums to 0 and fails if
                // its minimum is higher.
                Assert.All(cards, card => Assert.Contains(pack.LotteryRarityCardCount!, line => line.Rarity == rarities[card.CardId]));
                foreach (var line in pack.LotteryRarityCardCount!)
                    Assert.InRange(cards.Where(card => rarities[card.CardId] == line.Rarity).Sum(card => card.Count), line.Min, line.Max);
                // Single also fails if a told item is missing or comes twice.
                foreach (var line in pack.InnerItems!)
                    Assert.InRange(items.Single(item => (long)item.Item == line.ItemId).Count, line.MinCount, line.MaxCount);
            }
        }
    }

    [Fact]
    public async Task Ready_pack_opens_once()
    {
        var device = await Device.Enter(world);
        // Taken before opening, to compare how many copies the player gained with what the reply
        // lists.
        var before = await device.Fetch();
        var reply = await Open(device, 0, OpenType.TIME);
        Assert.All(reply.LottedItems!, item => Assert.Equal(EnumAddType.CardPack, item.Tag));
        Assert.NotEmpty(reply.LottedItems!);
        Assert.Equal(
            (EnumCardPackState.Opened, 3),
            (reply.UpdatedUserData!.CardPacks![0].State, reply.UpdatedUserData.CardPacks[0].MstData!.PackId));
        // Compares each listed entry with the whole gain of its card, so a card listed twice would
        // fail.
        foreach (var got in reply.LottedItems!.Where(item => item.ItemType == MstItemTypeEnum.CARD))
            Assert.Equal(got.ItemCount, Copies(reply.UpdatedUserData, got.ItemId) - Copies(before, got.ItemId));

        // The slot is already opened, so the same request must be refused with a message.
        var again = await Open(device, 0, OpenType.TIME);
        Assert.NotEqual(1, again.ResCode);
        Assert.NotEmpty(again.Message!);
    }

    [Fact]
    public async Task Chosen_card_comes_first()
    {
        var device = await Device.Enter(world);
        var reply = await Open(device, 1, OpenType.TIME);
        var choice = reply.UpdatedUserData!.ChoiceData!;
        // Opening a pack with a choice gives nothing yet. It only offers two different cards, and
        // the contents come with the answer to Choose.
        Assert.Empty(reply.LottedItems!);
        Assert.Equal((0, 2), (choice.Opend, choice.CardIdList!.Distinct().Count()));
        // A card that wasn't offered is refused, and the choice stays open for the next call.
        Assert.NotEqual(1, (await Choose(device, (long)MstCardEnum.MOUSE)).ResCode);

        var chosen = await Choose(device, choice.CardIdList![1]);
        Assert.Equal((EnumAddType.ChoiceCardpack, choice.CardIdList[1]), (chosen.LottedItems![0].Tag, chosen.LottedItems[0].ItemId));
        Assert.True(chosen.LottedItems.Count > 2);
        // The choice is used up, so even an offered card is refused now.
        Assert.NotEqual(1, (await Choose(device, choice.CardIdList[1])).ResCode);
    }

    [Fact]
    public async Task One_pack_at_a_time_counts_down()
    {
        var device = await Device.Enter(world);
        // Tuple parts are evaluated from left to right: slot 2 is begun first, and slot 3 is
        // refused with -1 because of it.
        Assert.Equal((1, -1), (await Begin(device, 2), await Begin(device, 3)));
        Assert.NotEqual(1, (await Open(device, 2, OpenType.TIME)).ResCode);

        // Each five of the 720 minutes cost a crystal.
        var before = await device.Fetch();
        Assert.Equal(1, (await Open(device, 2, OpenType.CRISTAL)).ResCode);
        // 720 / 5 = 144, which the 200 crystals from the fixture cover.
        Assert.Equal(144, Items.Count(before, MstItemEnum.FREECRYSTAL) - Items.Count(await device.Fetch(), MstItemEnum.FREECRYSTAL));
        // Slot 2 has been opened, so the pack that was refused before can begin.
        Assert.Equal(1, await Begin(device, 3));
    }

    [Fact]
    public void Pack_that_was_begun_by_a_wrong_clock_takes_its_own_time()
    {
        var (now, user) = (world.Options.Now, new UserData { DisplayData = new() { LeagueId = 2 } });
        // Both clocks work on the same user, so what is begun 40 days ahead is then seen by the
        // right clock.
        var ahead = At(now.AddDays(40));
        ahead.Give(3, EnumAddType.BattleReward);
        ahead.Begin(0);
        // The usual duration, measured by the wrong clock. Seen by the right one, the pack must be
        // ready after the same time from now, not 40 days later.
        var usual = ahead.Find(0)!.CanOpenDatetime - now.AddDays(40);
        Assert.Equal(usual, At(now).Find(0)!.CanOpenDatetime - now);
        Assert.True(At(now + usual).IsReady(user.CardPacks![0]));

        PackSlots At(DateTimeOffset time) => new(new Season(world.MasterData, time), user);
    }

    /// <summary>
    /// The pack asks for a bronze key. In the first case the player has one and it is used; in the
    /// second a silver one is no help and OPENTICKET goes instead.
    /// </summary>
    [Theory]
    [InlineData(MstItemEnum.OPENTICKET_BRONZE, MstItemEnum.OPENTICKET_BRONZE)]
    [InlineData(MstItemEnum.OPENTICKET_SILVER, MstItemEnum.OPENTICKET)] // doesn't fit
    public void Own_key_is_used_before_the_gold_one(MstItemEnum owned, MstItemEnum used)
    {
        var user = new UserData();
        Items.Give(user, owned, 1, 0);
        Items.Give(user, MstItemEnum.OPENTICKET, 1, 0);
        Assert.True(PackSlots.TakeKey(user, new MstCardpackRecord { OpenticketId = (long)MstItemEnum.OPENTICKET_BRONZE }));
        Assert.Equal(0, Items.Count(user, used));
    }

    [Fact]
    public async Task Three_wins_open_a_pack()
    {
        var device = await Device.Enter(world);
        await device.Fetch();
        var reply = await device.Ask<ProtocolCmdAppLeagueGetThreeBonusResponse>(new ProtocolCmdAppLeagueGetThreeBonusRequest());
        Assert.All(reply.LottedItems!, item => Assert.Equal(EnumAddType.MastersLeagueThreeBonus, item.Tag));
        Assert.Equal((0, 1), (reply.UpdatedMastersThreeBonusData!.BattleCount, reply.UpdatedMastersThreeBonusData.GettableCount));
        // The reply still shows one bonus to be had, yet a second request right after it must be
        // refused.
        Assert.NotEqual(1, (await device.Ask<ProtocolCmdAppLeagueGetThreeBonusResponse>(
            new ProtocolCmdAppLeagueGetThreeBonusRequest())).ResCode);
    }

    [Fact]
    public void Five_packs_find_room_and_the_first_five_take_half_the_time()
    {
        var user = new UserData { DisplayData = new() { LeagueId = 2 } };
        var slots = new PackSlots(new Season(world.MasterData, world.Options.Now), user);
        slots.WelcomePlayer();
        // Select runs slot by slot: it gives a pack and then reads the time of that slot. A pack
        // that found no room would show as 0 and not as 90.
        Assert.Equal(
            [90, 90, 90, 90, 90],
            Enumerable.Range(0, 5).Select(slot => slots.Give(3, EnumAddType.BattleReward) is null ? 0 : slots.Find(slot)!.OpenMinutes));
        Assert.Null(slots.Give(3, EnumAddType.BattleReward));
        // The fifth pack has used up the saving, which leaves a count of 0 and the delete flag
        // set.
        Assert.Equal((0, 1), (user.SavingTime!.Count, user.SavingTime.DeleteFlag));

        // An opened pack no longer takes up its slot, so the next one lands there. It has the
        // user's league 2, and its OpenMinutes is -1 as the saving is gone.
        slots.Find(2)!.State = EnumCardPackState.Opened;
        Assert.NotNull(slots.Give(4, EnumAddType.BattleReward));
        Assert.Equal((4, 2, -1), (slots.Find(2)!.MstData!.PackId, slots.Find(2)!.MstData!.LeagueId, slots.Find(2)!.OpenMinutes));
    }

    [Fact]
    public void What_nobody_can_keep_is_sold()
    {
        var user = new UserData();
        var belongings = new Belongings(new Season(world.MasterData, world.Options.Now), user);
        var room = (int)belongings.RoomFor((long)MstCardEnum.MOUSE);
        // One copy short of the limit, all are kept and there is a single entry without a sale.
        Assert.Single(belongings.GiveCard((long)MstCardEnum.MOUSE, room - 1, EnumAddType.CardPack));
        var got = belongings.GiveCard((long)MstCardEnum.MOUSE, 4, EnumAddType.CardPack).ToArray();
        // Of the four, one still fits and three are sold for 15, so 5 each. The first entry names
        // all four all the same.
        Assert.Equal((4, EnumAddType.CardAutoSell, 15), (got[0].ItemCount, got[1].Tag, got[1].ItemCount));
        Assert.Equal((long)MstCardEnum.MOUSE, got[1].SubParamDic![EnumSubParamType.AutoSaleTargetItemId]);
        Assert.Equal((room, 0), (Copies(user, (long)MstCardEnum.MOUSE), belongings.RoomFor((long)MstCardEnum.MOUSE)));

        var keys = belongings.Give(MstItemEnum.OPENTICKET, 102, EnumAddType.ShopBonus).ToArray();
        // Of 102 keys 100 are kept, and the other two bring 200.
        Assert.Equal((102, EnumAddType.ItemAutoSale, 200), (keys[0].ItemCount, keys[1].Tag, keys[1].ItemCount));
        Assert.Equal(100, Items.Count(user, MstItemEnum.OPENTICKET));
    }

    /// <summary>
    /// Gives 0 both for a user without a list and for a card that isn't in it.
    /// </summary>
    private static long Copies(UserData user, long cardId) => user.CardCnts?.FirstOrDefault(count => count.CardId == cardId)?.CrntCnt ?? 0;

    private static async Task<int> Begin(Device device, int slot)
    {
        await device.Fetch();
        return (await device.Ask<ProtocolCmdAppCardPackBeginOpenResponse>(
            new ProtocolCmdAppCardPackBeginOpenRequest { SlotId = slot })).ResCode;
    }

    private static async Task<ProtocolCmdAppCardPackOpenResponse> Open(Device device, int slot, OpenType way)
    {
        await device.Fetch();
        return await device.Ask<ProtocolCmdAppCardPackOpenResponse>(
            new ProtocolCmdAppCardPackOpenRequest { SlotId = slot, openType = way });
    }

    private static Task<ProtocolCmdAppCardPackChoiceResponse> Choose(Device device, long card) =>
        device.Ask<ProtocolCmdAppCardPackChoiceResponse>(new ProtocolCmdAppCardPackChoiceRequest { CardId = card });

    /// <summary>Players have packs: two that are ready, the second with a choice, and two that aren't begun.</summary>
    public sealed class Packs : World
    {
        /// <summary>
        /// The position is the slot: packs 3 and 7 are ready in slots 0 and 1, and 5 and 9 wait in
        /// slots 2 and 3. The tests name these slots by number, so a change of order breaks them.
        /// </summary>
        public Packs() => Options = Options with
        {
            StartPacks = [(3, true), (7, true), (5, false), (9, false)],
            StartGifts = new Dictionary<MstItemEnum, int> { [MstItemEnum.FREECRYSTAL] = 200 },
        };

        /// <summary>
        /// Loaded at first use and then kept, so the tests that share this fixture load it once.
        /// </summary>
        internal MasterData MasterData => field ??= new(Options);
    }
}
