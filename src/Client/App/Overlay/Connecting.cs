namespace Qel.Client.App;

/// <summary>
/// Lies over the whole app: shows that a request is on its way or that there is no network, and keeps touches away as
/// long as anybody asks for it.
/// </summary>
public sealed partial class Connecting : SingletonBehaviour<Connecting>, BackKey.ICover
{
    private const float SecondsOnline = 7;
    private const float SecondsOffline = 1;

    /// <summary>Most requests are answered sooner, and an icon would only flicker.</summary>
    private const float SecondsToIcon = 0.4f;

    private readonly ReferenceCounter _blockRequest = new();
    private float _checkWifiCounter;
    private float _secondsOnItsWay;
    private bool _isPreparing;

    /// <summary>A request is on its way; an icon tells so when it takes long.</summary>
    public bool DispLoadingIcon { get; private set; }

    /// <summary>The player sees that he has to wait.</summary>
    public bool IsSlow => _loadingIcon.IsShown;

    public bool DispNoWifiIcon => _wifiIcon.IsShown;

    public bool IsTouchBlocking => _block.SceneObject.IsActive;

    /// <summary>Looks for the network again and again.</summary>
    public bool CheckNetwork { get; set; }

    /// <summary>The battle's own connection stands.</summary>
    public bool WebSocketConnect { get; set; } = true;

    public void SetDispLoadingIcon(bool disp)
    {
        DispLoadingIcon = disp;
        HideIdleIcon();
    }

    /// <summary>Many requests in a row are one wait for the player: the icon stays between them.</summary>
    public void SetPreparing(bool isPreparing)
    {
        _isPreparing = isPreparing;
        HideIdleIcon();
    }

    /// <summary>The player waits for something that asks the server quietly, and sees it until it has ended or he has left.</summary>
    public static IEnumerator ShowWaitFor(object step)
    {
        Instance.SetPreparing(true);
        try
        {
            yield return step;
        }
        finally
        {
            if (Exists)
                Instance.SetPreparing(false);
        }
    }

    public void SetDispNoWifiIcon(bool disp) => _wifiIcon.IsShown = disp;

    /// <summary>Adds or takes back one hold of a requester. Taps on the block call back until the last hold is gone.</summary>
    public void SetTouchBlock(bool enable, object? reference, Action? callBack = null)
    {
        if (enable)
            _blockRequest.AddReference(reference);
        else
            _blockRequest.RemoveReference(reference);
        _blockRequest.RemoveOutOfReference();

        if (!_blockRequest.IsExistsReference)
            _block.SceneObject.Get<OvButton>()?.DestroyNow();
        if (callBack is not null)
            (_block.SceneObject.Get<OvButton>() ?? _block.SceneObject.Add<OvButton>()).Clicked += callBack;
        _block.IsShown = _blockRequest.IsExistsReference;
    }

    public void ResetTouchBlock()
    {
        _blockRequest.Reset();
        SetTouchBlock(false, this);
    }

    public void RemoveCallback(Action callBack)
    {
        if (_block.SceneObject.Get<OvButton>() is { } button)
            button.Clicked -= callBack;
    }

    /// <summary>For a look at the number of holds.</summary>
    public int ShowReference() => _blockRequest.Referencecount;

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        BackKey.Cover = this;
        SetDispLoadingIcon(false);
        SetDispNoWifiIcon(false);
        SetTouchBlock(false, this);
    }

    protected override void OnUpdate()
    {
        if ((DispLoadingIcon || _isPreparing) && (_secondsOnItsWay += Time.Delta) > SecondsToIcon)
            _loadingIcon.IsShown = true;
        WatchNetwork();
        WatchBandwidth();
    }

    private void HideIdleIcon()
    {
        if (DispLoadingIcon || _isPreparing)
            return;

        _secondsOnItsWay = 0;
        _loadingIcon.IsShown = false;
    }

    private void WatchNetwork()
    {
        _checkWifiCounter -= Time.Delta;
        if (_checkWifiCounter >= 0 || !CheckNetwork)
            return;

        var isOnline = WebSocketConnect && Native.Device.IsConnectNetwork;
        SetDispNoWifiIcon(!isOnline);
        _checkWifiCounter = isOnline ? SecondsOnline : SecondsOffline;
    }
}
