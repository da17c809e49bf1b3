using System.Text;
using Qel.Client.Network;

namespace Qel.Client.WebView;

/// <summary>
/// Shows pages of the game's own kind: headings, text, lists, links and pictures. It runs no scripts. Links to the game's
/// scheme become messages; those to other servers open outside.
/// </summary>
public sealed partial class WebViewCustom : QelElement
{
    private const int Found = 200;
    private const int NotFound = 404;

    private readonly Stack<string> _history = [];
    private string _address = "";
    private bool _isOutdated;
    private Http2Request? _request;
    private Border _frame;
    private bool _isFullScreen;

    /// <summary>A page stands; gets the server's answer code.</summary>
    public event Action<int>? PageFinished;

    /// <summary>Gets the answer's code, 0 when there was none, and what went wrong.</summary>
    public event Action<int, string>? PageError;

    public event Action<WebMessage>? MessageReceived;

    /// <summary>The screen as it was when the game began.</summary>
    public static Vector2 RealResolution { get; private set; }

    /// <summary>Links with it are messages.</summary>
    public string Scheme { get; init; } = "";

    /// <summary>Lines to send along with each request. As other servers' pages open outside, nobody else gets them.</summary>
    public string[]? Headers { get; set; }

    public bool ShowsSpinner { get; set; }

    public bool CanGoBack => _history.Count > 0;

    public static void Initialize() => RealResolution = Screen.Size;

    public void SetUrlOnStart(string url) => Open(url);

    public void SetShowOnStart(bool flag) => IsShown = flag;

    /// <summary>Covers everything, or stands in its usual place again.</summary>
    public void SetFullScreen(bool flag)
    {
        if (flag == _isFullScreen)
            return;

        if (flag)
            _frame = new Border(Rect.OffsetMin.X, Rect.OffsetMin.Y, -Rect.OffsetMax.X, -Rect.OffsetMax.Y);
        _isFullScreen = flag;
        Stretch = flag ? 0 : _frame;
    }

    public void Load(string address)
    {
        if (_address.Length > 0 && _address != address)
            _history.Push(_address);
        Open(address);
    }

    public void Reload() => Open(_address);

    public void GoBack()
    {
        if (_history.TryPop(out var address))
            Open(address);
    }

    protected override void OnUpdate()
    {
        if (_isOutdated)
            Fetch();
        if (_request is not { IsDone: true } answered)
            return;

        _request = null;
        Take(answered.IsError ? null : answered.Data, (int)answered.ResponseCode, answered.Error);
    }

    /// <summary>Old pages stay until the next frame, as it may be one of their links that asks.</summary>
    private void Open(string address)
    {
        (_address, _isOutdated, _request) = (address, true, null);
    }

    private void Fetch()
    {
        _isOutdated = false;
        if (_address.StartsWith(WebPages.Local, StringComparison.Ordinal))
        {
            var page = WebPages.ReadLocal(_address);
            Take(page is null ? null : Encoding.UTF8.GetBytes(page), page is null ? NotFound : Found, _address);
            return;
        }

        _spinner.IsShown = ShowsSpinner;
        _request = new Http2Request { RequestHeaders = Headers };
        _request.Get(_address);
    }

    private void Take(byte[]? page, int code, string problem)
    {
        _spinner.IsShown = false;
        if (page is not null && PageReader.Read(Encoding.UTF8.GetString(page)) is { Count: > 0 } blocks)
        {
            Lay(blocks);
            PageFinished?.Invoke(code);
        }
        else
        {
            PageError?.Invoke(code, problem);
        }
    }

    private void Follow(string link)
    {
        if (WebMessage.Parse(link, Scheme) is { } message)
            MessageReceived?.Invoke(message);
        else if (!Uri.TryCreate(new Uri(_address), link, out var target))
            Log.Warn($"A page has a link that leads nowhere: {link}");
        else if (target.Authority == new Uri(_address).Authority)
            Load(target.AbsoluteUri);
        else
            Platform.OpenPage(target.AbsoluteUri);
    }
}
