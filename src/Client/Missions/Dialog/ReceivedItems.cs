using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Tells what of a claim has really come: things that the player can't carry become gold.</summary>
public static class ReceivedItems
{
    /// <param name="reply">To the claim.</param>
    /// <param name="former">The player's record as it was before.</param>
    public static List<ItemModel> Count(ProtocolCmdAppGetMissionRewardResponse reply, UserData? former) =>
    [
        .. from item in reply.DirectionData ?? []
           group item by (item.ItemType, item.ItemId) into same
           where same.Key.ItemType is MstItemTypeEnum.ITEM or MstItemTypeEnum.CARD
           select new ItemModel
           {
               ItemType = same.Key.ItemType, ItemId = same.Key.ItemId,
               ItemCount = StockOf(reply.UserData, same.First()) - StockOf(former, same.First()),
           },
    ];

    private static long StockOf(UserData? user, ItemModel thing) => thing.ItemType == MstItemTypeEnum.CARD
        ? Array.Find(user?.CardCnts ?? [], card => card.CardId == thing.ItemId)?.TotalCnt ?? 0
        : Array.Find(user?.Items ?? [], item => item.ItemId == thing.ItemId)?.ItemCount ?? 0;
}
