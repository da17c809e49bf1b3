using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Opens what Japanese law has shops say about themselves. Players of other languages don't see it.</summary>
public sealed class ShopButtonJp : QelElement
{
    public ShopButtonJp() =>
        Layout = new OvButton(Words.Of("特定商取引法にもとづく表記"), ButtonLook.Milk, OnClickSpecifiedCommercialTransactionsLaw)
        {
            Width = 340, Height = 48,
        };

    public void OnClickSpecifiedCommercialTransactionsLaw() => WebViewManager.Show("support/transaction.html");

    protected override void OnCreated()
    {
        base.OnCreated();
        IsShown = GameSetting.Lang == LanguageType.Japanese;
    }
}
