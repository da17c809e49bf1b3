/*
 * Shows one thing as a row: a thing cell and a card cell in the same spot, texts beside them and a
 * breakdown button. The usage given to the constructor settles which texts show, and neither
 * update changes that, so a row made for presents takes PresentBoxUpdate and one for the inventory
 * InventoryUpdate. Both hand the cells to a new MstItemUIInitializer, which hides both and then
 * shows the one that suits the kind. InventoryUpdate also keeps the item, which OnTapBreakdown
 * reads later.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// A line about one thing: in the inventory what it's good for,
/// among presents why the player got it and until when he can take it.
/// </summary>
public sealed class ItemInfoUI : QelElement
{
    private readonly ItemUI _itemUi;
    private readonly CardUI _cardUi;
    private readonly Label _description = new() { Font = Fonts.Caption, Wraps = true };
    private readonly Label _acquisitionReason = new() { Font = Fonts.Caption, Wraps = true };
    private readonly Label _expirationDate = new() { Font = Fonts.Caption };
    private readonly OvButton _breakdownBtn;
    /// <summary>
    /// Null until InventoryUpdate; presents don't set it.
    /// </summary>
    private ItemDataModel? _itemData;

    public ItemInfoUI(UsageObjective usage)
    {
        // One label serves both cells, so the name lands in the same place whichever of them is
        // filled.
        var name = new Label { Font = Fonts.Strong };
        (_itemUi, _cardUi) = (ItemUI.MakeReward(84, name, _description), CardUI.MakeReward(name));
        _breakdownBtn = new OvButton(Words.Of("内わけ"), ButtonLook.Sky, OnTapBreakdown) { Width = 150, Height = 60, IsShown = false };
        var isInventory = usage == UsageObjective.Inventory;
        _description.IsShown = isInventory;
        _acquisitionReason.IsShown = !isInventory;
        _expirationDate.IsShown = !isInventory;
        Height = 156;
        Layout = new Row
        {
            Back = Art.Slip, Padding = new Border(16, 10, 24, 10), Gap = 16, Align = Align.Center,
            Children =
            [
                new Panel { Width = 124, Height = 132, Children = [_itemUi, _cardUi] },
                new Column { Grow = 1, Gap = 4, Children = [name, _description, _acquisitionReason, _expirationDate] },
                _breakdownBtn,
            ],
        };
    }

    public enum UsageObjective
    {
        Inventory,
        PresentBox,
    }

    /// <summary>Shows a present by its place in the list that came from the server.</summary>
    public void PresentBoxUpdate(int id)
    {
        // The id is an index here. Without a list, or with an index outside it, the row keeps what
        // it showed.
        if (DataManager.Instance.PresentList is not { } presents || id < 0 || id >= presents.Length)
            return;

        var present = presents[id];
        // The cast to int picks the overload that ignores kinds the enum doesn't define.
        MakeInitializer(showLimit: false, showPayedInfo: true).SetUI((int)present.ItemTypeId, present.ItemId, (int)present.ItemCount);
        // The present's own message goes first; if it is null or empty, the master text with its
        // MessageId stands in.
        _acquisitionReason.Text = present.Message is { Length: > 0 } message ? message : Message.Get((MstMessageEnum)present.MessageId);
        _expirationDate.Text = present.ExpirationDate is { } end
            ? Message.Get(MstMessageEnum.Message_00079) + AppTimeUtil.GetFriendlyDate(end.ToLocalTime(), hasYear: true)
            : "";
    }

    /// <summary>Shows what the player has of a thing. Free and bought money count together.</summary>
    public void InventoryUpdate(int idx, ItemDataModel item)
    {
        _itemData = item;
        var isCrystal = (MstItemEnum)item.ItemId is MstItemEnum.CRYSTAL or MstItemEnum.FREECRYSTAL;
        _breakdownBtn.IsShown = isCrystal;
        var player = UserDataSingleton.Instance.userData;
        // Money is read from the player's data, so the item's own count matters only for other
        // things.
        var count = isCrystal ? player.GetCrystal()
            : (MstItemEnum)item.ItemId is MstItemEnum.GOLD or MstItemEnum.FREEGOLD ? player.GetGold()
            : item.ItemCount;
        // Crystals lose the bracketed end of their name, "Name (a)" becoming "Name", because the
        // number covers both kinds.
        MakeInitializer(showLimit: true, !isCrystal).SetUI(MstItemTypeEnum.ITEM, item.ItemId, (int)count);
    }

    /// <summary>How many crystals were bought, and how many were given.</summary>
    public void OnTapBreakdown()
    {
        if (_itemData is null)
            return;

        // Read at the tap, not kept from the last update.
        var player = UserDataSingleton.Instance.userData;
        var (paid, free) = (player.GetItemValue(MstItemEnum.CRYSTAL), player.GetItemValue(MstItemEnum.FREECRYSTAL));
        DialogManager.OpenModeless(new Dialog.Element(
            Message.GetItemName((MstItemEnum)_itemData.ItemId), () => new OptionDialogBreakdown(_itemData.ItemId, paid, free)).Ok());
    }

    private MstItemUIInitializer MakeInitializer(bool showLimit, bool showPayedInfo) => new()
    {
        ItemUI = _itemUi, CardUI = _cardUi, ItemUIRoot = _itemUi.SceneObject, CardUIRoot = _cardUi.SceneObject,
        ShowLimit = showLimit, ShowPayedInfo = showPayedInfo,
    };
}
