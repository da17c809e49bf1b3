using Qel.Client.WebView;

namespace Qel.Client.App;

/// <summary>How the window looks: bare inside a dialog, or a board of its own that can be closed.</summary>
public sealed partial class WebViewWindow
{
    private readonly WebViewCustom _webView = new() { Scheme = Scheme };
    private readonly OvToggle? _toggle;
    private readonly OvButton? _backButton;

    /// <summary>Only the page, for dialogs that have their own frame.</summary>
    public WebViewWindow()
    {
        _webView.Stretch = 0;
        Children = [_webView];
        Listen();
    }

    /// <summary>A window of its own.</summary>
    /// <param name="toggleText">Offers not to show the page again.</param>
    public WebViewWindow(string toggleText)
    {
        _toggle = OvToggle.Box(toggleText);
        _backButton = new OvButton(Art.IconBack, ButtonLook.RoundSky, OnBack)
        {
            Anchor = Anchor.LowerLeft, X = 34, Y = 22, IsShown = false,
        };
        (_toggle.Anchor, _toggle.Y) = (Anchor.LowerCenter, 30);
        _webView.Stretch = new Border(44, 96, 44, 58);
        Stretch = 0;
        Children =
        [
            new Image(Inks.Night with { A = 0.68f }) { Stretch = 0, IsTarget = true },
            new Image(WindowLook.Common.Frame)
            {
                Width = 1080, Height = 640, IsTarget = true,
                Children =
                [
                    _webView, _backButton, _toggle,
                    new OvButton(Art.IconCross, ButtonLook.RoundMilk, OnClose)
                    {
                        Anchor = Anchor.UpperRight, X = 16, Y = 16, Se = OvButton.SeType.Cancel,
                    },
                ],
            },
        ];
        Listen();
    }

    private void Listen()
    {
        _webView.PageFinished += _ => IsLoadFinished = true;
        _webView.PageError += TellError;
        _webView.MessageReceived += MessageReceived;
    }
}
