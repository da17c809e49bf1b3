using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Leads from a tap on a product to the product in the player's hands, or to the reason why that can't be.</summary>
public sealed class ShopPurchaseCheck : QelBehaviour
{
    /// <summary>A product was tapped.</summary>
    public void OnClickShopItem(int type, int index) => throw new NotImplementedException();

    /// <summary>Closes all windows of the shop.</summary>
    public void CloseAllDialogItem() => DialogManager.ForceCloseAll();

    /// <summary>Shows what a purchase in the store has brought.</summary>
    public void VipCrystalCallback(List<ItemModel> items, long purchaseBaseId) => throw new NotImplementedException();
}
