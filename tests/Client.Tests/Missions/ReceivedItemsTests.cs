/*
 * Checks that ReceivedItems.Count takes the amounts from the difference between the former record
 * and the one in the reply, while DirectionData only says which things to look at and in what
 * order.
 */
using Qel.Client.App;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using static Qel.Shared.Master.MstItemTypeEnum;

namespace Qel.Client.Tests.Missions;

public sealed class ReceivedItemsTests
{
    /// <summary>Only what has really come counts, and a title hides no gold that has the same number.</summary>
    [Fact]
    public void Things_are_counted_by_what_the_player_has_more()
    {
        // Item 1 goes from 100 to 180 and is listed once with 80, although it is given twice. Item
        // 7 goes from 95 to 99, so 4 of the 10 count. Item 9 is missing from the former record and
        // starts at zero. The title is left out.
        var former = new UserData { Items = [Stock(1, 100), Stock(7, 95)], CardCnts = [Copies(1, 4)] };
        var reply = new ProtocolCmdAppGetMissionRewardResponse
        {
            DirectionData =
            [
                Give(ACHIEVE, 1, 1), Give(ITEM, 1, 50), Give(CARD, 1, 1),
                Give(ITEM, 7, 10), Give(ITEM, 1, 30), Give(ITEM, 9, 2),
            ],
            UserData = new() { Items = [Stock(1, 180), Stock(7, 99), Stock(9, 2)], CardCnts = [Copies(1, 5)] },
        };
        Assert.Equal(
            [(ITEM, 1, 80), (CARD, 1, 1), (ITEM, 7, 4), (ITEM, 9, 2)], // 99 is all that one can carry
            ReceivedItems.Count(reply, former).Select(item => (item.ItemType, (int)item.ItemId, (int)item.ItemCount)));
    }

    private static ItemDataModel Stock(int id, int count) => new() { ItemId = id, ItemCount = count };

    private static CardCntDataModel Copies(int id, int total) => new() { CardId = id, TotalCnt = total };

    private static ItemModel Give(MstItemTypeEnum type, int id, int count) => new() { ItemType = type, ItemId = id, ItemCount = count };
}
