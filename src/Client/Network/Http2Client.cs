using System.Globalization;
using System.Reflection;

namespace Qel.Client.Network;

/// <summary>
/// Carries one message to the server and brings the answer. What to make of an answer, and whether to go on after a
/// failure, its owner decides.
/// </summary>
public sealed class Http2Client<TRequest, TResponse>(string apiPath, TRequest request, Http2Client<TRequest, TResponse>.Option option)
    where TRequest : class where TResponse : class
{
    private const string MessagePack = "application/x-msgpack";
    private const int Ok = 200;

    private readonly string _url = NetworkManager.ServerUri + apiPath;
    private readonly Controller _controller = new(new Http2Request { RequestHeaders = Headers });
    private byte[]? _body;

    public enum DownloadStep
    {
        SendRequest,
        CheckResponse,
        Error,
        Failed,
        Success,
    }

    /// <summary>The call has been given up.</summary>
    public bool Failed => _controller.Step == DownloadStep.Failed;

    public TRequest Request => request;

    /// <summary>The answer, once there is one that can be read.</summary>
    public TResponse? Response { get; private set; }

    public string Error => _controller.Request.Error;

    public long ResponseCode => _controller.Request.ResponseCode;

    public IReadOnlyDictionary<string, string> ResponseHeaders => _controller.Request.ResponseHeaders;

    private static string[] Headers { get; } =
    [
        $"Content-Type: {MessagePack}",
        $"Accept: {MessagePack}",
        $"AppVersion: {typeof(NetworkManager).Assembly.GetCustomAttribute<AssemblyFileVersionAttribute>()?.Version}",
        string.Create(CultureInfo.InvariantCulture, $"PlatformId: {(int)UserOSType.Android}"),
    ];

    /// <summary>Ends when the call has succeeded or been given up.</summary>
    public IEnumerator SendRequest()
    {
        while (_controller.Step is not (DownloadStep.Failed or DownloadStep.Success))
        {
            yield return _controller.Step switch
            {
                DownloadStep.SendRequest => Post(),
                DownloadStep.CheckResponse => Check(),
                _ => SelectRetry(),
            };
        }
    }

    private IEnumerator Post()
    {
        _body ??= Records.Pack(Request);
        _controller.Request.Post(_url, _body);
        yield return _controller.Request.Wait();
        _controller.Step = _controller.Request.IsError ? DownloadStep.Error : DownloadStep.CheckResponse;
    }

    /// <summary>Large answers take a while to read, so that happens beside the frames.</summary>
    private IEnumerator Check()
    {
        var body = _controller.Request.Data;
        var isMessagePack = ResponseHeaders.GetValueOrDefault("Content-Type") == MessagePack;
        if (isMessagePack && ResponseCode == Ok)
        {
            var reading = Task.Run(() => Read(body));
            while (!reading.IsCompleted)
                yield return null;
            Response = reading.GetAwaiter().GetResult();
        }

        _controller.Step = DownloadStep.Success;
        yield return option.CheckResponse?.Invoke(Response, body, _controller, isMessagePack);
    }

    private IEnumerator SelectRetry()
    {
        _controller.Step = DownloadStep.Failed;
        yield return option.SelectRetry?.Invoke(_controller);
        _controller.Request.RetryCount++;
    }

    private static TResponse? Read(byte[]? body)
    {
        try
        {
            return Records.Unpack<TResponse>(body);
        }
        catch (RecordFormatException e)
        {
            Log.Warn($"The server's answer can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>What the owner decides.</summary>
    public sealed class Option
    {
        /// <summary>Gets the answer, if it could be read, its bytes, and whether it was meant to be read.</summary>
        public Func<TResponse?, byte[]?, Controller, bool, IEnumerator>? CheckResponse { get; set; }

        /// <summary>Says how to go on after a failure. If it chooses nothing, the call is given up.</summary>
        public Func<Controller, IEnumerator>? SelectRetry { get; set; }
    }

    /// <summary>Lets the owner say how to go on.</summary>
    public sealed class Controller(Http2Request request)
    {
        /// <summary>Its count of retries tells how often the same has been sent again.</summary>
        public Http2Request Request => request;

        public DownloadStep Step { get; internal set; }

        public void Retry() => Step = DownloadStep.SendRequest;

        public void Failed() => Step = DownloadStep.Failed;
    }
}
