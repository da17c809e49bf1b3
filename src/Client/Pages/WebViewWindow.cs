using System.Globalization;
using Qel.Client.WebView;

namespace Qel.Client.App;

/// <summary>
/// A page with what stands around it: the way back, a question whether to show it again, and a second try when it can't
/// be had. Pages talk to the game through it.
/// </summary>
public sealed partial class WebViewWindow : QelElement
{
    private const string Scheme = "devtrvcomzuv";

    private bool _error;

    /// <summary>The page leads to a legal one, which opens here under this title.</summary>
    public event Action<string>? TitleChanged;

    /// <summary>A legal page lies over the page that asks for the consent.</summary>
    public bool Nested { get; private set; }

    public bool IsLoadFinished { get; private set; }

    public bool IsDone { get; private set; }

    /// <summary>Always off without a toggle.</summary>
    public bool IsToggleOn
    {
        get => _toggle.IsAlive() && _toggle.IsOn;
        set
        {
            if (_toggle.IsAlive())
                _toggle.IsOn = value;
        }
    }

    /// <summary>Opens a page. It is told when and where it is read, and on which kind of device.</summary>
    /// <param name="url">With or without a query.</param>
    /// <param name="showSpinner">Something turns until the page is there.</param>
    /// <param name="toggleEnable">Offers not to show the page again, in a window that can.</param>
    /// <param name="headers">Lines that go with each request.</param>
    public void Load(string url, bool showSpinner = false, bool toggleEnable = false, string[]? headers = null)
    {
        (IsDone, IsLoadFinished, Nested) = (false, false, false);
        if (_toggle.IsAlive())
            _toggle.IsShown = toggleEnable;
        (_webView.ShowsSpinner, _webView.Headers) = (showSpinner, headers);
        _webView.Load(AddressWith(
            url,
            ("timestamp", TimeUtil.ServerTime.UtcTicks.ToString(CultureInfo.InvariantCulture)),
            ("platform", Native.Device.GetPlatform().ToString(CultureInfo.InvariantCulture)),
            ("deviceregion", GdprUtils.GetUserLocale().ToLowerInvariant())));
        _webView.IsShown = true;
    }

    public void OnClose()
    {
        IsDone = true;
        _webView.IsShown = false;
    }

    public void OnBack() => _webView.GoBack();

    public IEnumerator WaitForClose()
    {
        while (!IsDone)
            yield return null;
    }

    /// <summary>Does what a page asks for; what it doesn't know it leaves alone.</summary>
    public void MessageReceived(WebMessage message)
    {
        switch (message.Path.Replace("Client:", "Client", StringComparison.Ordinal))
        {
            case "TermsOfUse":
                OpenLegalPage("Terms of Use", GdprManager.Instance.GetTouUrl());
                break;
            case "PrivacyPolicy":
                OpenLegalPage("Privacy Policy", GdprManager.Instance.GetPpUrl());
                break;
            case "MoreInfo":
                OpenLegalPage("Consent Removal", GdprUtils.LocalHtmlPath + "MoreInfo_Android.html");
                break;
            case "ClientGoShop" when int.TryParse(message["param"], NumberStyles.None, CultureInfo.InvariantCulture, out var shop):
                OpenShop(shop);
                OnClose();
                break;
            case "ClientGoWeb" when message["param"] is { } address:
                Platform.OpenPage(AddressWith(address, [.. message.Args.Where(argument => argument.Name != "param")]));
                break;
        }
    }

    protected override void OnEnabled()
    {
        SnsButtonManager.Covers.AddReference(this);
        if (_toggle.IsAlive())
            BackKey.Bans.AddReference(this);
    }

    protected override void OnDisabled()
    {
        BackKey.Bans.RemoveReferenceAll(this);
        SnsButtonManager.Covers.RemoveReferenceAll(this);
    }

    protected override void OnUpdate()
    {
        if (_backButton.IsAlive())
            _backButton.IsShown = _webView.CanGoBack;
    }

    /// <summary>Numbers from 20 to 29 are tabs of what is sold for real money.</summary>
    private static void OpenShop(int number)
    {
        if (number is >= 20 and <= 29)
            Ways.To?.OpenShop(ShopUiButtonType.CrystalGoldVip, (ShopCrystalGoldTabType)(number - 20));
        else
            Ways.To?.OpenShop((ShopUiButtonType)number);
    }

    private static string AddressWith(string address, params (string Name, string Value)[] arguments)
    {
        var query = string.Join('&', arguments.Select(argument => $"{argument.Name}={Uri.EscapeDataString(argument.Value)}"));
        return query.Length == 0 ? address : $"{address}{(address.Contains('?') ? '&' : '?')}{query}";
    }

    private void OpenLegalPage(string title, string address)
    {
        Nested = true;
        _webView.Load(address);
        TitleChanged?.Invoke(title);
    }

    /// <summary>One question at a time, however much of a page fails. Who doesn't want to try again is free to go.</summary>
    private void TellError(int code, string message)
    {
        if (_error)
            return;

        _error = true;
        Log.Error($"WebView Error {code} {message}");
        _webView.IsShown = false;
        var title = Message.Get(MstMessageEnum.NetworkErrorTitle);
        var text = Message.Get(MstMessageEnum.WebViewError, code);
        DialogManager.OpenModeless(
            new Dialog.Element(title, text) { Look = WindowLook.System }
                .Cancel(_ => GoOn(GiveUp))
                .Ok(Message.Get(MstMessageEnum.Retry), _ => GoOn(_webView.Reload))
                .Close(_ => GoOn(GiveUp)),
            DialogManager.TopType);
    }

    private bool GoOn(Action answer)
    {
        if (!this.IsAlive())
            return true;

        _error = false;
        _webView.IsShown = true;
        answer();
        return true;
    }

    /// <summary>Goes back to the page whose link led here.</summary>
    private void GiveUp()
    {
        if (_webView.CanGoBack)
            _webView.GoBack();
        else
            OnClose();
    }
}
