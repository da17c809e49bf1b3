using System.Globalization;
using Qel.Client.Network;

namespace Qel.Client.App;

/// <summary>Leads to what the game's maker offers elsewhere. It is there only while there is something.</summary>
public sealed class ShopKestoBanner : QelElement
{
    public ShopKestoBanner() => Layout = new OvButton(Art.IconGift, ButtonLook.RoundGold, OnClickKestoBanner);

    public void OnClickKestoBanner()
    {
        if (QelKestoPlugin.GetOfferFlag())
            QelKestoPlugin.OfferGlobalOrientation(NetworkManager.UserId.ToString(CultureInfo.InvariantCulture));
    }

    protected override void OnCreated() => IsShown = QelKestoPlugin.GetOfferFlag();
}
