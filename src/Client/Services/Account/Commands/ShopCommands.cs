/*
 * Lists and buys shop goods, opens card packs, hands in store receipts, and keeps the figures on
 * age and monthly spending. Requests go through data.Send, and most answers are passed to the
 * caller with their result code unchecked. What the rest of the client needs later is stored on
 * data: the three-win bonus, the player's age and the amount paid this month. No spending limit is
 * applied here; the code only stores the figures for one. A receipt's answer may also bring a new
 * three-win bonus, and without one the old bonus stays.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>The shop, the store behind it, and packs.</summary>
public static class ShopCommands
{
    extension(DataManager data)
    {
        // The callback is passed as ended and may get null, so the caller must be ready for a
        // missing list. The platform is read when the request is built, and showConnect steers
        // both the display and the touch block.
        public ServerCall<ProtocolCmdAppGetShopItemListResponse> SendGetShopItem(
            bool showConnect, Action<ProtocolCmdAppGetShopItemListResponse?>? callback = null) => data.Send(
            () => new ProtocolCmdAppGetShopItemListRequest { PratformType = Native.Device.GetPlatform() },
            dispConnecting: showConnect, enableTouchBlock: showConnect, ended: callback);

        // Sends the caller's own request object and gives the same one back with the reply, so a
        // shared handler can tell which purchase was answered. Don't change or reuse it while the
        // call is under way.
        public ServerCall<ProtocolCmdAppBuyShopItemResponse> SendRequestBuyShopItem(
            ProtocolCmdAppBuyShopItemRequest req,
            Action<ProtocolCmdAppBuyShopItemRequest, ProtocolCmdAppBuyShopItemResponse>? callback = null) =>
            data.Send(() => req, reply => callback?.Invoke(req, reply), Adopt.Quietly);

        // As with buying, the request object is the caller's and comes back in the callback. The
        // reply is passed on whatever its code, so the caller has to check ResCode before showing
        // a crafted card.
        public ServerCall<ProtocolCmdAppShopCraftCardResponse> SendRequestCardCraftShopItem(
            ProtocolCmdAppShopCraftCardRequest req,
            Action<ProtocolCmdAppShopCraftCardRequest, ProtocolCmdAppShopCraftCardResponse>? callback = null) =>
            data.Send(() => req, reply => callback?.Invoke(req, reply), Adopt.Quietly);

        /// <summary>Starts the wait for the pack in a slot.</summary>
        public ServerCall<ProtocolCmdAppCardPackBeginOpenResponse> SendRequestCardPackBeginOpen(int id, Action? callback = null) =>
            data.Send(() => new ProtocolCmdAppCardPackBeginOpenRequest { SlotId = id }, _ => callback?.Invoke());

        // Here id is a slot, the same number that SendRequestCardPackBeginOpen takes, whereas
        // SendRequestCardPackChoice wants a card id. Mixing them up compiles only where the types
        // allow it, as an int widens to long.
        public ServerCall<ProtocolCmdAppCardPackOpenResponse> SendRequestCardPackOpen(
            int id, ProtocolCmdAppCardPackOpenRequest.OpenType openType, Action<ProtocolCmdAppCardPackOpenResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppCardPackOpenRequest { SlotId = id, openType = openType }, callback, Adopt.Quietly);

        /// <summary>Picks a card from a pack that offers a choice.</summary>
        public ServerCall<ProtocolCmdAppCardPackChoiceResponse> SendRequestCardPackChoice(
            long id, Action<ProtocolCmdAppCardPackChoiceResponse>? callback = null) =>
            data.Send(() => new ProtocolCmdAppCardPackChoiceRequest { CardId = id }, callback, Adopt.Quietly);

        /// <summary>Opens the pack for three wins.</summary>
        public ServerCall<ProtocolCmdAppLeagueGetThreeBonusResponse> SendRequestBattleBonusOpen(
            Action<ProtocolCmdAppLeagueGetThreeBonusResponse>? callback = null) => data.Send(
            () => new ProtocolCmdAppLeagueGetThreeBonusRequest(), callback, Adopt.Quietly,
            first: reply =>
            {
                // On success the new bonus is taken as it comes, with no fallback to the old one,
                // unlike in Purchase. After any other code the old bonus stays.
                if (reply.ResCode == Success)
                    data.MastersThreeBonusData = reply.UpdatedMastersThreeBonusData;
            });

        /// <summary>Hands in the receipt of a purchase, whose <paramref name="transactionId"/> the store's side keeps.</summary>
        public ServerCall<ProtocolCmdAppShopPurchaseAndroidResponse> Purchase(
            string transactionId, string receipt, string signature, Action<int, List<ItemModel>?, long>? callback = null) => data.Send(
            () => new ProtocolCmdAppShopPurchaseAndroidRequest { Receipt = receipt, Sig = signature },
            reply => callback?.Invoke(reply.ResCode, reply.GetItemList, reply.PurchaseBaseId), Adopt.Quietly | Adopt.NoMissions,
            first: reply => data.MastersThreeBonusData = reply.UpdatedMastersThreeBonusData ?? data.MastersThreeBonusData);

        /// <summary>The server tells the age, which says how much the player may pay a month.</summary>
        public ServerCall<ProtocolCmdRegisterBirthdayResponse> RegisterBirthday(DateTimeOffset birthday) => data.Send(
            () => new ProtocolCmdRegisterBirthdayRequest { Birthday = birthday },
            reply => data.User?.UserAge = reply.ResCode == Success ? new AgeData { Age = reply.Age } : data.User.UserAge);

        /// <summary>Young players may pay only so much a month.</summary>
        public ServerCall<ProtocolCmdAppShopPurchasePayAmountThisMonthResponse> PurchasePayAmountThisMonth() => data.Send(
            () => new ProtocolCmdAppShopPurchasePayAmountThisMonthRequest { OsType = UserOSType.Android },
            first: reply => data.PayAmountThisMonth = reply.ResCode == Success ? reply.PayAmount : data.PayAmountThisMonth);
    }
}
