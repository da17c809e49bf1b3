/*
 * Buys in the store over HTTP and checks which orders are accepted, what they bring and what is
 * refused. An order goes through three steps: "order" yields a signed receipt, the game's purchase
 * request redeems it for goods, and "finish" takes it off the open list. The private helpers do
 * one step each, and Call turns a refusal into null. The tests share one world, so each enters
 * with devices of its own and order ids mostly carry the user's id.
 */
using System.Net;
using System.Text;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.StoreDef;

namespace Qel.Server.Tests;

/// <summary>Whatever breaks off while somebody buys in the store: the goods come, and come once.</summary>
public sealed class StoreTests(World world) : IClassFixture<World>
{
    [Theory]
    [InlineData(Break.None)]
    [InlineData(Break.AfterOrder)] // the receipt was never sent
    [InlineData(Break.AfterReceipt)] // its answer was lost
    public async Task Goods_come_once(Break at)
    {
        var device = await Device.Enter(world);
        var order = (await Order(device, "zuv.crystal.0060", "a"))!;
        // The same order id must give the same order again, not a second one, since a client that
        // got no answer asks once more.
        Assert.Equal(order.Signature, (await Order(device, "zuv.crystal.0060", "a"))!.Signature); // asked again
        // The answer is dropped on purpose: the server has booked the goods, but the client knows
        // nothing of it.
        if (at == Break.AfterReceipt)
            await Redeem(device, order);
        if (at != Break.None)
        {
            // What the next steps need must come from the stored data, as the server starts anew
            // here.
            await world.Restart();
            await device.LogIn();
        }

        // An order stays open until it is finished, even if it was redeemed before the restart.
        Assert.Equal(order.OrderId, Assert.Single((await ListOpen(device))!.Orders!).OrderId);
        // After Break.AfterReceipt this is the second time. The answer must still name all the
        // goods, while the player owns 60 crystals and not 120.
        var reply = await Redeem(device, order);
        Assert.Equal((1, 1, 60), (reply.ResCode, reply.PurchaseBaseId, reply.GetItemList!.Single().ItemCount));
        Assert.Equal(60, Items.Count(await device.Fetch(), MstItemEnum.CRYSTAL));
        Assert.Empty((await Call<StoreOrders>(device, "finish", new() { OrderId = order.OrderId }))!.Orders!);
        // The price too is counted once, though the order was asked for twice.
        Assert.Equal(160, (await device.Ask<ProtocolCmdAppShopPurchasePayAmountThisMonthResponse>(
            new ProtocolCmdAppShopPurchasePayAmountThisMonthRequest { OsType = Qel.Shared.User.UserOSType.Android })).PayAmount);
    }

    /// <summary>The database's log, where all else stands first, may get lost with a killed game.</summary>
    [Fact]
    public async Task New_accounts_and_orders_are_in_the_file_before_they_are_answered()
    {
        var device = await Device.Enter(world);
        Check(device.AccountId!);
        Check((await Order(device, "zuv.crystal.0060", "f"))!.OrderId!);

        // Looks into the main file only, not into the log beside it. Latin1 makes one character of
        // each byte, so an id of plain letters and digits can be found among binary data.
        void Check(string id) => Assert.Contains(
            id, Encoding.Latin1.GetString(File.ReadAllBytes(Path.Combine(world.Options.DataFolder, "server.db"))), StringComparison.Ordinal);
    }

    [Fact]
    public async Task Nobody_redeems_what_he_hasnt_bought()
    {
        var (buyer, thief) = (await Device.Enter(world), await Device.Enter(world));
        var order = (await Order(buyer, "zuv.crystal.0180", "b"))!;
        // The receipt is genuine, but it belongs to the buyer's order, so another player's session
        // can't use it.
        Assert.Equal((int)AppResCode.PurchaseAndroidExecutedOrderId, (await Redeem(thief, order)).ResCode);
        // Shifts the signature by one character and keeps its length, so it is refused for its
        // content.
        order.Signature = order.Signature![1..] + "0";
        Assert.Equal((int)AppResCode.PurchaseIosInvalidReceipt, (await Redeem(buyer, order)).ResCode);
        Assert.Equal(0, Items.Count(await buyer.Fetch(), MstItemEnum.CRYSTAL));
        Assert.Single((await Call<StoreOrders>(buyer, "finish", new() { OrderId = order.OrderId }))!.Orders!); // nothing has come yet

        // Order makes the same id "b-0" for both devices, so the thief asks here for the id of the
        // buyer's order.
        Assert.Null(await Order(thief, "zuv.crystal.0180", "b"));
        Assert.Null(await Order(thief, "zuv.set.mushroom", "c")); // of a later league
        Assert.Null(await Order(thief, "zuv.nothing", "d"));
        thief.SessionId = "x";
        Assert.Null(await ListOpen(thief));
    }

    /// <summary>
    /// The numbers fit a price above 3333 and up to 5000 yen: one purchase stays within 5000, two
    /// within 10000, and three within neither. Three sold means that no limit applied, as for
    /// adults in Japan and for the player with the English game.
    /// </summary>
    [Theory]
    [InlineData(LanguageType.Japanese, null, 1)] // who hasn't told his age counts as young
    [InlineData(LanguageType.Japanese, 15, 1)] // up to 5000 yen
    [InlineData(LanguageType.Japanese, 16, 2)] // up to 10000 yen
    [InlineData(LanguageType.Japanese, 20, 3)]
    [InlineData(LanguageType.English, 15, 3)]
    public async Task Young_players_in_Japan_pay_only_so_much_a_month(LanguageType language, int? age, int sold)
    {
        var device = await Device.Enter(world);
        await device.LogIn(language);
        if (age is { } years)
        {
            // Born a day before the date that would make him just so old, he has surely reached
            // the age. For 16 that is 16 years and one day ago.
            await device.Ask<ProtocolCmdRegisterBirthdayResponse>(new ProtocolCmdRegisterBirthdayRequest
            {
                Birthday = world.Options.Now.AddYears(-years).AddDays(-1),
            });
        }
        // WhenAll starts the three orders together, so the limit must also hold when the requests
        // overlap. If each saw only the sum before the others, too many would be sold.
        var orders = "xyz".Select(id => Order(device, "zuv.crystal.1800", $"{id}"));
        Assert.Equal(sold, (await Task.WhenAll(orders)).Count(order => order is not null));
    }

    /// <summary>Months begin with a day of the game, so that none counts twice.</summary>
    [Fact]
    public async Task What_was_paid_in_the_last_hour_of_a_month_belongs_to_that_month()
    {
        var (server, device) = (world.Host.Server, await Device.Enter(world));
        var (user, state) = server.Players.Load(device.UserId);
        // The player is built by hand only to ask for the sum; nothing here goes over the network.
        var player = new Player(server, null!, server.Accounts.Find(device.AccountId!)!, user, state);
        var today = player.Season.Day;
        // Goes back to the first day of the month: on the 17th it adds 1 - 17 = -16 days. StartOf
        // then gives the moment at which that day of the game begins.
        var first = Season.StartOf(today.AddDays(1 - today.Day));
        server.Orders.Add(new($"last-{device.UserId}", device.UserId, "zuv.crystal.0180", 120, first.AddHours(-1)));
        server.Orders.Add(new($"first-{device.UserId}", device.UserId, "zuv.crystal.1800", 3000, first));
        // The order an hour earlier must stay out, or the sum would be 3120.
        Assert.Equal(3000, server.Orders.SumOfMonth(player));
    }

    /// <summary>
    /// Broken JSON, wrong types, missing fields, a bare null and an unknown path must all end in
    /// the same status. The session is a valid one, so it can't be the reason for the refusal, and
    /// none of the cases may show up among the server's faults.
    /// </summary>
    [Theory]
    [InlineData("order", "{")]
    [InlineData("order", "[[[[")]
    [InlineData("order", """{"OrderId":7,"ProductId":{}}""")]
    [InlineData("order", "{}")]
    [InlineData("finish", "null")]
    [InlineData("none", "{}")]
    public async Task Nonsense_is_refused(string path, string body)
    {
        var device = await Device.Enter(world);
        using var request = new HttpRequestMessage(HttpMethod.Post, $"/store/{path}") { Content = new StringContent(body) };
        request.Headers.Add("SessionId", device.SessionId);
        Assert.Equal(HttpStatusCode.BadRequest, (await world.Http.SendAsync(request)).StatusCode);
        Assert.Empty(world.Faults);
    }

    [Fact]
    public async Task Pass_and_set_bring_all_they_hold()
    {
        var device = await Device.Enter(world);
        var pass = await Redeem(device, (await Order(device, "zuv.pass.week", "p"))!);
        // Compares the whole sequence: first what was bought, then the two gifts of the pass, and
        // nothing more.
        Assert.Equal(
            [EnumAddType.Purchase, EnumAddType.VipLoginBonus7, EnumAddType.VipLoginBonus7], pass.GetItemList!.Select(item => item.Tag));
        Assert.Equal((1, 2), (pass.UpdateUserData!.Vips!.Single().VipId, pass.UpdatedMastersThreeBonusData!.CardPackId));

        var set = await Redeem(device, (await Order(device, "zuv.set.starter", "s"))!);
        Assert.Equal(14, set.GetItemList!.Single(item => item.ItemType == MstItemTypeEnum.AUTOCARDPACK).ItemId);
        Assert.Contains(set.GetItemList!, item => item is { ItemType: MstItemTypeEnum.CARD, Tag: EnumAddType.PurchaseCardPack });
        Assert.Contains(set.GetItemList!, item => item is { ItemId: (int)MstItemEnum.OPENTICKET, Tag: EnumAddType.PurchaseBonus });
        Assert.Null(await Order(device, "zuv.set.starter", "t")); // there is one for everybody
        Assert.NotNull(await Order(device, "zuv.set.second", "u"));
        Assert.Null(await Order(device, "zuv.set.second", "v")); // one is on its way
    }

    private static Task<ProtocolCmdAppShopPurchaseAndroidResponse> Redeem(Device device, StoreOrder order) =>
        device.Ask<ProtocolCmdAppShopPurchaseAndroidResponse>(
            new ProtocolCmdAppShopPurchaseAndroidRequest { Receipt = order.Receipt, Sig = order.Signature });

    /// <summary>
    /// Gives every player ids of his own, such as "a-12" for user 12, because the tests share a
    /// world. Only "b" yields the same id for everybody, which the test of the thief needs.
    /// </summary>
    private Task<StoreOrder?> Order(Device device, string product, string id) =>
        Call<StoreOrder>(device, "order", new() { OrderId = $"{id}-{(id is "b" ? 0 : device.UserId)}", ProductId = product });

    private Task<StoreOrders?> ListOpen(Device device) => Call<StoreOrders>(device, "orders");

    /// <summary>Null if the store refuses.</summary>
    private async Task<TReply?> Call<TReply>(Device device, string path, StoreOrderRequest? body = null) where TReply : class
    {
        // Without a body it is a GET, as for the list of open orders; with one it is a POST.
        using var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, $"/store/{path}");
        request.Headers.Add("SessionId", device.SessionId);
        if (body is not null)
            request.Content = new StringContent(Encoding.UTF8.GetString(Records.ToJson(body)), Encoding.UTF8, "application/json");
        using var response = await world.Http.SendAsync(request);
        // Any status but success becomes null. Who wants to know the exact status must send the
        // request himself, as the test of nonsense does.
        return response.IsSuccessStatusCode ? Records.FromJson<TReply>(await response.Content.ReadAsByteArrayAsync()) : null;
    }

    /// <summary>
    /// The point at which the purchase breaks off before the server is restarted; None goes through
    /// without a restart.
    /// </summary>
    public enum Break
    {
        None,
        AfterOrder,
        AfterReceipt,
    }
}
