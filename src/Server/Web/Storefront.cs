/*
 * Answers the store's three calls: list open orders, place one, finish one. Answer holds
 * server.Turn and runs the whole call in one store transaction; Carry picks the method by path and
 * request. Null stands for every refusal, and Entrance turns it into a 400. A new order has to
 * pass the checks of account, offer, purchase limit and monthly spending before it is added.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;
using Qel.Shared.StoreDef;

namespace Qel.Server;

/// <summary>Where clients order in the store: they make an order, list those that are open, and finish one.</summary>
internal sealed class Storefront(GameServer server)
{
    /// <summary>
    /// In characters. Only new orders are held to it.
    /// </summary>
    private const int LongestId = 64;

    /// <returns>The answer, or null for what can't be done.</returns>
    public byte[]? Answer(string path, string? sessionId, byte[] body)
    {
        lock (server.Turn)
        {
            byte[]? answer = null;
            // The lambda can only tell whether there is an answer, so the answer itself leaves
            // through the variable outside.
            server.Store.Transact(() =>
            {
                answer = server.Sessions.Find(sessionId) is { } session ? Carry(path, session, Read(body)) : null;
                return answer is not null;
            });
            return answer;
        }
    }

    private static StoreOrderRequest Read(byte[] body)
    {
        try
        {
            // An empty body, the JSON word null and broken JSON all end as a blank request.
            // "/orders" works with that, as it reads nothing from it.
            return (body.Length == 0 ? null : Records.FromJson<StoreOrderRequest>(body)) ?? new();
        }
        catch (RecordFormatException)
        {
            return new();
        }
    }

    /// <summary>
    /// A request that lacks what its path needs falls to the last case, like an unknown path.
    /// </summary>
    private byte[]? Carry(string path, Session session, StoreOrderRequest request) => path switch
    {
        "/orders" => List(session),
        "/order" when request is { OrderId.Length: > 0 and <= LongestId, ProductId: { } product } =>
            Order(session, request.OrderId, product),
        "/finish" when request.OrderId is { } id => Finish(session, id),
        _ => null,
    };

    private byte[] List(Session session) =>
        Records.ToJson(new StoreOrders { Orders = [.. server.Orders.ListOpen(session.UserId).Select(server.Orders.Describe)] });

    /// <summary>A request that comes again gets the same order.</summary>
    private byte[]? Order(Session session, string id, string productId)
    {
        // Looked up before any other check, so a repeat is answered even if the offer has ended
        // since. An id that belongs to another player is refused.
        if (server.Orders.Find(id) is { } former)
            return former.UserId == session.UserId ? Records.ToJson(server.Orders.Describe(former)) : null;
        if (server.Accounts.Find(session.AccountId) is not { HasMoved: false } account)
            return null;

        var (user, state) = server.Players.Load(session.UserId);
        var player = new Player(server, session, account, user, state);
        if (new Catalogue(player).FindInStore(productId) is not { } offer || !CanOrder(player, offer, productId))
            return null;

        // The price comes from the catalogue, not from the request.
        var order = new Purchase(id, session.UserId, productId, offer.Price, server.Now);
        server.Orders.Add(order);
        return Records.ToJson(server.Orders.Describe(order));
    }

    /// <summary>What is on its way counts too.</summary>
    private bool CanOrder(Player player, Offer offer, string productId)
    {
        // With 1 bought and 1 open order without Goods, the offer is judged as if 2 were bought.
        // The copy leaves the catalogue's own offer unchanged.
        var coming = server.Orders.ListOpen(player.Account.UserId).Count(order => order.ProductId == productId && order.Goods is null);
        return player.Season.IsIn(offer.Start, offer.End)
            && (offer with { Bought = offer.Bought + coming }).ObstacleFor(player) == BuyableConditionEnum.None
            && CanPay(player, offer.Price);
    }

    /// <summary>In Japan young players may pay only so much a month, and who hasn't told his age counts as young.</summary>
    private bool CanPay(Player player, int price)
    {
        if (player.Language != LanguageType.Japanese)
            return true;

        player.CountYears();
        var (age, sum) = (player.User.UserAge?.Age ?? 0, server.Orders.SumOfMonth(player) + price);
        // Every limit must hold, and the sum already includes this order. Under a limit of 5,000
        // yen for ages below 16, a player of 15 who has spent 4,500 can order for 500 but not for
        // 600. A missing age counts as 0.
        return player.Season.Rows<MstShopPurchaseLimitRecord>().All(limit => age >= limit.Age || sum <= limit.PriceYen);
    }

    /// <summary>
    /// The client gets the orders that are still open afterwards.
    /// </summary>
    private byte[] Finish(Session session, string id)
    {
        server.Orders.Finish(id, session.UserId);
        return List(session);
    }
}
