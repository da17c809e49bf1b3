namespace Qel.Client.Network;

/// <summary>Keeps the requests of the game going and lists its running downloads.</summary>
public sealed class Http2Manager : SingletonBehaviour<Http2Manager>
{
    private readonly List<Http2Request> _requests = [];
    private bool _isInitialized;

    /// <summary>The running downloads, in the order of their start.</summary>
    public IReadOnlyList<Http2Request> Requests => _requests;

    public bool IsLoading => _requests.Count > 0;

    /// <summary>Bytes that all running requests for something will bring, as far as that is known.</summary>
    public long OriginalSize { get; private set; }

    /// <summary>Bytes that they had brought when there was something new last.</summary>
    public long TotalProgressSize { get; private set; }

    /// <summary>What was new then.</summary>
    public long ProgressSize { get; private set; }

    /// <summary>Sets the options for all hosts; only the first call counts.</summary>
    public void Initialize(VelHttp2.Options? options = null)
    {
        if (_isInitialized)
            return;

        VelHttp2.Initialize(options);
        VelHttp2.GetFailedCallbackHandler = VelHttp2.PostFailedCallbackHandler = Http2Request.Fail;
        VelHttp2.GetProgressCallbackHandler = (original, progress, total) =>
            (OriginalSize, ProgressSize, TotalProgressSize) = (original, progress, total);
        _isInitialized = true;
    }

    public Http2Request Download(
        string url, string savePath, VelHttp2.PriorityLevel priority = VelHttp2.PriorityLevel.ZaZiza2PriorityMiddle)
    {
        var request = new Http2Request();
        request.Download(url, savePath, priority);
        AddDownload(request);
        return request;
    }

    /// <summary>Lists a download that its owner has started again.</summary>
    public void AddDownload(Http2Request request) => _requests.Add(request);

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        Initialize();
    }

    protected override void OnSingletonDestroy()
    {
        VelHttp2.Uninitialize();
        _isInitialized = false;
    }

    protected override void OnUpdate()
    {
        VelHttp2.Update();
        _requests.RemoveAll(request => request.IsDone);
    }
}
