namespace Qel.Client.Network;

/// <summary>One request at a time, which its owner polls or waits for. It can be used again and again.</summary>
public sealed class Http2Request
{
    /// <summary>The transfer itself; null before the first.</summary>
    public VelHttp2.Request? Param { get; private set; }

    /// <summary>It has ended, well or not.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Whoever has dealt with the failure may take it back.</summary>
    public bool IsError { get; set; }

    /// <summary>The body of the last success. A failure doesn't clear it.</summary>
    public byte[]? Data { get; private set; }

    /// <summary>Lines to send along, such as "Accept: text/plain".</summary>
    public string[]? RequestHeaders { get; set; }

    /// <summary>In bytes; more is no answer to this.</summary>
    public uint LongestAnswer { get; init; } = uint.MaxValue;

    /// <summary>For owners who count their attempts.</summary>
    public int RetryCount { get; set; }

    /// <summary>Bytes received so far.</summary>
    public long ProgressSize { get; private set; }

    public string Error => Param?.ResponseParameter.ErrorMessage ?? "";

    public long ResponseCode => Param?.ResponseParameter.ResponseCode ?? 0;

    public IReadOnlyDictionary<string, string> ResponseHeaders =>
        Param?.ResponseParameter.Headers ?? new Dictionary<string, string>();

    public void Get(string url, VelHttp2.PriorityLevel priority = VelHttp2.PriorityLevel.ZaZiza2PriorityTop) =>
        SendSmall(new VelHttp2.GetRequest(), url, priority);

    public void Post(string url, byte[] bytes, VelHttp2.PriorityLevel priority = VelHttp2.PriorityLevel.ZaZiza2PriorityTop) =>
        SendSmall(new VelHttp2.PostRequest { Data = bytes }, url, priority);

    public void Put(string url, byte[] bytes, VelHttp2.PriorityLevel priority = VelHttp2.PriorityLevel.ZaZiza2PriorityTop) =>
        SendSmall(new VelHttp2.PutRequest { Data = bytes }, url, priority);

    /// <summary>Gets a file. It stands in its place only when it has come whole.</summary>
    public void Download(string url, string output, VelHttp2.PriorityLevel priority = VelHttp2.PriorityLevel.ZaZiza2PriorityMiddle) =>
        Send(new VelHttp2.GetFileRequest { SavePath = output }, url, priority);

    /// <summary>Ends when the request has, at once if it has already.</summary>
    public IEnumerator Wait()
    {
        while (!IsDone)
            yield return null;
    }

    /// <summary>Tells the owners of transfers that these have failed.</summary>
    internal static void Fail(IEnumerable<VelHttp2.Request> transfers)
    {
        foreach (var transfer in transfers)
            (transfer.UserData as Http2Request)?.Finish(transfer);
    }

    private void SendSmall(VelHttp2.Request request, string url, VelHttp2.PriorityLevel priority)
    {
        request.RequestParameter.HttpVersion = VelHttp2.HttpVersion.HttpVersion11;
        request.RequestParameter.Headers = RequestHeaders;
        request.RequestParameter.LongestAnswer = LongestAnswer;
        Send(request, url, priority);
    }

    private void Send(VelHttp2.Request request, string url, VelHttp2.PriorityLevel priority)
    {
        (IsDone, IsError, ProgressSize) = (false, false, 0);
        request.RequestParameter.Uri = url;
        request.RequestParameter.Priority = priority;
        request.UserData = this;
        request.ProgressCallbackHandler = (_, _, received) => ProgressSize = received;
        request.CompleteCallbackHandler = Finish;
        Param = request;
        VelHttp2.Send(request);
    }

    private void Finish(VelHttp2.Request request)
    {
        // An earlier transfer that was given up for another has nothing to say any more.
        if (request != Param)
            return;

        if (request.IsSuccess)
            Data = request.ResponseParameter.Data ?? Data;
        IsError = !request.IsSuccess;
        IsDone = true;
    }
}
