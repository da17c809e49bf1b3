namespace Qel.Client.App;

/// <summary>The terms of service. The back key means that the player doesn't agree, also while the page is on its way.</summary>
public sealed class TermsOfServiceDialog() : LegalPageDialog(WebViewManager.GetUri("support/tos.html"))
{
    public override void UpdateInStandby()
    {
        if (BackKey.Push(Parent))
            WebView.OnClose();
        base.UpdateInStandby();
    }
}
