/*
 * Lists the player's items in a scrolling grid, one line for each kind, with free and bought
 * currency treated as one kind.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>What the player has of everything. Bought and given money share a line.</summary>
public sealed class OptionDialogInventory : DialogContents
{
    public OptionDialogInventory()
    {
        (Width, Height) = (980, 640);
        // DistinctBy keeps the first item of each key: if FREEGOLD comes before GOLD, the FREEGOLD
        // entry stands for both. The grid's indexes point into this array, so its length is also
        // the item count.
        var items = (DataManager.Instance.User?.Items ?? []).DistinctBy(LineOf).ToArray();
        Layout = new Column
        {
            Padding = WindowLook.Page, Align = Align.Stretch,
            Children =
            [
                new EndlessGrid<ItemInfoUI>(
                    () => new ItemInfoUI(ItemInfoUI.UsageObjective.Inventory),
                    (line, index) => line.InventoryUpdate(index, items[index]))
                {
                    MaxItemCount = items.Length, FillsWidth = true, Spacing = new(0, 8),
                },
            ],
        };
    }

    private static MstItemEnum LineOf(ItemDataModel item) => (MstItemEnum)item.ItemId switch
    {
        MstItemEnum.FREEGOLD => MstItemEnum.GOLD,
        MstItemEnum.FREECRYSTAL => MstItemEnum.CRYSTAL,
        var other => other,
    };
}
