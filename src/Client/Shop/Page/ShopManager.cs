using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>The page of the shop.</summary>
public sealed class ShopManager : SingletonBehaviour<ShopManager>
{
    public ShopUiButtonType CurrentCategory { get; private set; } = ShopUiButtonType.None;

    public ShopCardCraftTabType CurrentCraftRarity { get; private set; }

    /// <summary>Offers have changed. The player is told so, and sees the new ones after that; nothing else should happen then.</summary>
    public static bool ReloadCheck(ShopUiButtonType nextShopUiButtonType = ShopUiButtonType.None) => throw new NotImplementedException();

    /// <summary>Where the page begins when it comes next. To be called before home turns to it.</summary>
    public void OpenRequest(ShopUiButtonType buttonType, ShopCrystalGoldTabType tabType = ShopCrystalGoldTabType.Gold) => throw new NotImplementedException();

    /// <summary>Gets all offers anew.</summary>
    public IEnumerator ReloadRoutine(bool keepPosition, ShopUiButtonType nextShopUiButtonType = ShopUiButtonType.None) => throw new NotImplementedException();

    /// <summary>Shows what was in a pack that the player has bought.</summary>
    public IEnumerator OpenCardPack(List<ItemModel> items, long cardpackId, Action? callback = null) => throw new NotImplementedException();

    /// <summary>Shows what the player has of the shop's own currencies.</summary>
    public void UpdateResource(bool isImmediately) => throw new NotImplementedException();

    public void OnPointerDownCategoryButton(ShopUiButtonType id, bool callBtnFocus = false, bool keepPosition = false) => throw new NotImplementedException();

    public void OnChangeCrystalGoldTab(int id) => throw new NotImplementedException();

    /// <summary>Opens the page that tells what can be in a pack.</summary>
    public void OnClickInfo(int category, int index) => throw new NotImplementedException();
}
