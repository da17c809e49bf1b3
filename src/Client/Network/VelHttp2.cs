namespace Qel.Client.Network;

/// <summary>
/// Sends requests and reports, once a frame and on the main thread, how they get on. Nothing here waits for the network.
/// </summary>
public static partial class VelHttp2
{
    private static readonly List<Request> _running = [];
    private static readonly TrafficMeter _traffic = new();
    private static DebugOutputCallback? _debugOutput;

    /// <summary>What is being downloaded at present, in bits.</summary>
    public static long BitsPerSeconds => _traffic.BitsPerSeconds;

    public static bool IsGetting => _gets.IsRunning;

    public static bool IsPosting => _posts.IsRunning;

    public static bool IsConnecting => _running.Count > 0;

    /// <summary>The folder of files that are asked for by their names alone.</summary>
    internal static string DownloadTemporaryPath { get; private set; } = Path.GetTempPath();

    public static void Initialize(Options? options = null, InitializeParameter? initParams = null)
    {
        var parameter = initParams ?? new InitializeParameter();
        DownloadTemporaryPath = parameter.DownloadTemporaryPath;
        _debugOutput = parameter.DebugOutput;
        ZaZiza2.Initialize(parameter.MaxConnection);
        SetOption(options ?? new Options());
    }

    /// <summary>Gives up all requests without a word to those who asked.</summary>
    public static void Uninitialize()
    {
        _running.Clear();
        ZaZiza2.Uninitialize();
    }

    public static void SetOption(Options options, string? hostName = null, HttpVersion httpVersion = HttpVersion.HttpVersion20) =>
        ZaZiza2.SetOption(options, hostName, httpVersion);

    /// <summary>Trusts the authorities of a list in PEM form in place of the device's own.</summary>
    public static void SetCaListFromBinary(byte[] caListData) => ZaZiza2.SetCaListFromBinary(caListData);

    /// <summary>The same with a file.</summary>
    public static void SetCaListPath(string caListPath) => SetCaListFromBinary(File.ReadAllBytes(caListPath));

    /// <summary>Limits the answers that are kept in memory.</summary>
    public static void SetMemoryAvailableForDownload(uint maxMemorySize) => ZaZiza2.MemoryAvailable = maxMemorySize;

    /// <summary>Sends a request, which may have ended before. What can't be sent ends as failed, like everything else.</summary>
    public static void Send(Request request)
    {
        request.Start();
        _running.Add(request);
    }

    public static void Update()
    {
        if (IsConnecting)
            Follow([.. _running]); // a callback may send further requests
        _traffic.Update();
    }

    /// <summary>Tells, on any thread, of a try that has failed.</summary>
    internal static void Note(string text) => Tell(() => _debugOutput?.Invoke(text));

    private static void Follow(Request[] requests)
    {
        foreach (var request in requests)
            request.Follow();
        var ended = Array.FindAll(requests, request => request.Status != RequestStatus.NotCompleted);
        _running.RemoveAll(ended.Contains);
        _traffic.Add(requests.Sum(request => request.Progress.ProgressSize));
        TellProgress(requests);
        TellEnd(ended);
    }
}
