namespace Qel.Client.Network;

public static partial class VelHttp2
{
    public enum HttpVersion
    {
        HttpVersion10 = 1,
        HttpVersion11 = 2,
        HttpVersion20 = 3,
    }

    /// <summary>What goes first; the most urgent never waits for others.</summary>
    public enum PriorityLevel
    {
        ZaZiza2PriorityTop = 1,
        ZaZiza2PriorityHigh = 2,
        ZaZiza2PriorityMiddle = 3,
        ZaZiza2PriorityLow = 4,
    }

    public enum RequestStatus
    {
        /// <summary>Failed without an answer.</summary>
        Ng = -1,

        /// <summary>Answered, but not necessarily with what was asked for.</summary>
        Ok = 0,
        Aborted = 1,
        NotCompleted = 2,
        Requested = 3,
    }

    /// <summary>How to deal with a host. Times are in seconds.</summary>
    public sealed record Options
    {
        /// <summary>The longest silence on an open connection.</summary>
        public int ReadWriteTimeout { get; init; } = 10;

        public int ConnectionTimeout { get; init; } = 60;

        /// <summary>How often a broken transfer is tried again before it counts as failed.</summary>
        public int RetryCount { get; init; } = 2;

        /// <summary>When nothing has come for so long, further tries don't help: somebody should hear of it.</summary>
        public int LongestSilence { get; init; } = 30;

        public string ProxyUri { get; init; } = "";

        /// <summary>A host that is reached without the proxy.</summary>
        public string NoProxyUri { get; init; } = "";
    }

    public sealed class HttpRequestParameter
    {
        public string Uri { get; set; } = "";

        public PriorityLevel Priority { get; set; } = PriorityLevel.ZaZiza2PriorityMiddle;

        /// <summary>In bytes. One that is kept in memory and has more counts as failed.</summary>
        public uint LongestAnswer { get; set; } = uint.MaxValue;

        public HttpVersion HttpVersion { get; set; } = HttpVersion.HttpVersion20;

        /// <summary>Whole lines, such as "Accept: text/plain".</summary>
        public string[]? Headers { get; set; }
    }

    public sealed class HttpResponseParameter
    {
        public uint ResponseCode { get; internal set; }

        /// <summary>The body of an answer that was kept in memory.</summary>
        public byte[]? Data { get; internal set; }

        /// <summary>The first value of each header, whatever the case of its name.</summary>
        public IReadOnlyDictionary<string, string> Headers { get; internal set; } = new Dictionary<string, string>();

        public string ErrorMessage { get; internal set; } = "";

        public bool IsAborted { get; internal set; }

        /// <summary>The server had all the time it may take, and said nothing.</summary>
        public bool IsSilent { get; internal set; }
    }

    /// <summary>Something to ask a server for, and what came of it.</summary>
    public abstract class Request
    {
        public HttpRequestParameter RequestParameter { get; } = new();

        public HttpResponseParameter ResponseParameter { get; internal set; } = new();

        public RequestStatus Status { get; internal set; } = RequestStatus.Requested;

        /// <summary>Called at the end, whatever it is.</summary>
        public Action<Request>? Finished { get; set; }

        /// <summary>Gets the bytes received so far, whenever there are more.</summary>
        public Action<long>? Progressed { get; set; }

        /// <summary>It was answered with a success.</summary>
        public bool IsSuccess => Status == RequestStatus.Ok && ResponseParameter.ResponseCode is >= 200 and <= 299;

        internal Transfer? Transfer { get; set; }

        /// <summary>The bytes reported last.</summary>
        internal long Received { get; set; }

        /// <summary>The request ends as aborted within the next frames, unless it is answered before.</summary>
        public void Abort() => Transfer?.Abort();
    }

    public sealed class GetRequest : Request;

    public sealed class GetFileRequest : Request
    {
        public required string SavePath { get; init; }
    }

    public class PostRequest : Request
    {
        public byte[]? Data { get; init; }
    }

    /// <summary>Puts a file in its place.</summary>
    public sealed class PutRequest : PostRequest;
}
