namespace Qel.Client.Network;

public static partial class VelHttp2
{
    /// <summary>What goes first; the most urgent never waits for others.</summary>
    public enum PriorityLevel
    {
        ZaZiza2PriorityTop = 1,
        ZaZiza2PriorityHigh = 2,
        ZaZiza2PriorityMiddle = 3,
        ZaZiza2PriorityLow = 4,
    }

    /// <summary>What becomes of a request when the one before it has failed.</summary>
    public enum FailedOption
    {
        /// <summary>It fails as well, and is never sent.</summary>
        ZaZiza2FailedNormal = 1,
        ZaZiza2FailedIndependent = 2,
    }

    public sealed class HttpRequestParameter
    {
        public string Uri { get; set; } = "";

        public PriorityLevel Priority { get; set; } = PriorityLevel.ZaZiza2PriorityMiddle;

        /// <summary>In bytes. One that is kept in memory and has more counts as failed.</summary>
        public uint LongestAnswer { get; set; } = uint.MaxValue;

        /// <summary>Bytes expected, for those who watch, until the server tells.</summary>
        public uint DataSize { get; set; }

        public HttpVersion HttpVersion { get; set; } = HttpVersion.HttpVersion20;

        /// <summary>Whole lines, such as "Accept: text/plain".</summary>
        public string[]? Headers { get; set; }

        /// <summary>One that has to come to its end before this one is sent.</summary>
        public Request? DependsRequest { get; set; }

        public FailedOption RequestFailedOption { get; set; } = FailedOption.ZaZiza2FailedNormal;

        /// <summary>What was really sent.</summary>
        public RawData RequestRawData { get; internal set; } = new("", null);
    }

    public sealed class HttpResponseParameter
    {
        public uint ResponseCode { get; internal set; }

        /// <summary>The body of an answer that was kept in memory.</summary>
        public byte[]? Data { get; internal set; }

        /// <summary>The first value of each header, whatever the case of its name.</summary>
        public IReadOnlyDictionary<string, string> Headers { get; internal set; } = new Dictionary<string, string>();

        public RawData ResponseRawData { get; internal set; } = new("", null);

        /// <summary>Milliseconds until then, since it was sent.</summary>
        public long ProgressTime { get; internal set; }

        public string ErrorMessage { get; internal set; } = "";

        public bool IsAborted { get; internal set; }

        /// <summary>The server had all the time it may take, and said nothing.</summary>
        public bool IsSilent { get; internal set; }
    }

    /// <summary>A message as it stands on the line.</summary>
    public sealed record RawData(string Header, byte[]? Body);
}
