namespace Qel.Client.Network;

/// <summary>
/// Sends requests and reports, once a frame and on the main thread, how they get on. Nothing here waits for the network.
/// </summary>
public static partial class VelHttp2
{
    private static readonly List<Request> _running = [];
    private static readonly TrafficMeter _traffic = new();

    /// <summary>What is being downloaded at present, in bits.</summary>
    public static long BitsPerSeconds => _traffic.BitsPerSeconds;

    public static void Initialize(Options? options = null, uint maxConnection = 3)
    {
        ZaZiza2.Initialize(maxConnection);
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

    /// <summary>Limits the answers that are kept in memory.</summary>
    public static void SetMemoryAvailableForDownload(uint maxMemorySize) => ZaZiza2.MemoryAvailable = maxMemorySize;

    public static void Send(Request request)
    {
        request.ResponseParameter = new HttpResponseParameter();
        request.Status = RequestStatus.NotCompleted;
        request.Received = 0;
        request.Transfer = ZaZiza2.Start(request);
        _running.Add(request);
    }

    public static void Update()
    {
        // A callback may send further requests.
        foreach (var request in _running.ToArray())
            Look(request);
        _running.RemoveAll(request => request.Status != RequestStatus.NotCompleted);
        _traffic.Update();
    }

    private static void Look(Request request)
    {
        var transfer = request.Transfer!; // set when it was sent
        var status = transfer.Status;
        if (transfer.Received is var received && received != request.Received)
        {
            _traffic.Add(Math.Max(received - request.Received, 0)); // a repeated transfer starts lower
            request.Received = received;
            Tell(() => request.Progressed?.Invoke(received));
        }

        if (status == RequestStatus.NotCompleted)
            return;

        request.ResponseParameter = AnswerOf(transfer, status);
        request.Status = status;
        Tell(() => request.Finished?.Invoke(request));
    }

    private static HttpResponseParameter AnswerOf(Transfer transfer, RequestStatus status) => new()
    {
        ResponseCode = transfer.ResponseCode,
        Data = transfer.Data,
        Headers = transfer.Headers.ToDictionary(header => header.Key, header => header.Value.First(), StringComparer.OrdinalIgnoreCase),
        ErrorMessage = transfer.ErrorMessage,
        IsAborted = status == RequestStatus.Aborted,
        IsSilent = transfer.IsSilent,
    };

    private static void Tell(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception e)
        {
            Log.Error($"A request's owner failed on its answer: {e}");
        }
    }
}
