/*
 * Loads an address into a WebViewWindow as soon as the dialog is made, and closes the dialog once
 * an update in standby finds that window done.
 */
namespace Qel.Client.App;

/// <summary>A window with a page, such as the licences.</summary>
public sealed class WebViewDialog : DialogContents
{
    private readonly WebViewWindow _webView = new() { Width = 900, Height = 440 };

    public WebViewDialog(string url)
    {
        Layout = new Column { Padding = WindowLook.Page, Children = [_webView] };
        _webView.Load(url, showSpinner: true);
    }

    public override void UpdateInStandby()
    {
        if (_webView.IsDone)
            Close();
    }
}
