using System.Globalization;
using Qel.Client.Native;

namespace Qel.Client.App;

/// <summary>The button that buys: it names its price.</summary>
public static class PriceButton
{
    private const string UnknownPrice = "N/A";
    private const int Width = 290;

    /// <summary>Adds the button of a product.</summary>
    public static T Buy<T>(this T window, ShopProductInfo product, Dialog.ButtonCallback callback) where T : Dialog.Element
    {
        window.ButtonWidth = Width;
        return window.SetButton(product.Price > 0 ? MakeButton(product, callback) : MakeGift(callback));
    }

    /// <summary>As the player reads it.</summary>
    public static string PriceOf(ShopProductInfo product) => product is StoreProductInfo { Record.ProductId: { } id }
        ? Purchase.GetPrice(id) ?? UnknownPrice
        : product.Price.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>What one pays with; null for money.</summary>
    public static Sprite? IconOf(ShopProductInfo product) => product is CardCraftProductInfo craft
        ? SpriteManager.Instance.GetShopCardCraftRarityIcon(craft.Record.Rarity)
        : IconOf((MstItemEnum)product.PaymentType);

    /// <summary>Crystals look like those in the header, which are bought and won ones together.</summary>
    public static Sprite? IconOf(MstItemEnum payment) => payment == MstItemEnum.FREECRYSTAL
        ? Art.IconCrystal
        : MasterdataManager.Get<MstItemRecord>((long)payment) is { } item ? SpriteManager.Instance.GetItemIcon(item) : null;

    private static Dialog.DialogButtonElement MakeButton(ShopProductInfo product, Dialog.ButtonCallback callback) => new()
    {
        Label = ShopUtil.GetPurchaseButtonText(product.PaymentType), CallBack = callback,
        SpecialButtonTemplate = () => new DialogButtonIcon(IconOf(product), PriceOf(product)),
    };

    private static Dialog.DialogButtonElement MakeGift(Dialog.ButtonCallback callback) => new()
    {
        Label = Words.Of("むりょうで もらう"), CallBack = callback, ButtonInit = button => button.Button.Look = ButtonLook.Leaf,
    };
}
