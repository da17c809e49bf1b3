namespace Qel.Client.Network;

public static partial class VelHttp2
{
    public enum HttpVersion
    {
        HttpVersion10 = 1,
        HttpVersion11 = 2,
        HttpVersion20 = 3,
    }

    public enum SecurityVersion
    {
        SecurityVersionTls10 = 4,
        SecurityVersionTls11 = 5,
        SecurityVersionTls12 = 6,
        SecurityVersionTls13 = 7,
    }

    public sealed record InitializeParameter
    {
        /// <summary>So many requests run at once. The most urgent ones come on top.</summary>
        public uint MaxConnection { get; init; } = 3;

        /// <summary>Hears, on any thread, what goes wrong on the way. Much of that comes right by itself.</summary>
        public DebugOutputCallback? DebugOutput { get; init; }

        /// <summary>The folder of files that are asked for by their names alone.</summary>
        public string DownloadTemporaryPath { get; init; } = Path.GetTempPath();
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

        /// <summary>What is older than TLS 1.2 can be broken, and isn't used whatever stands here.</summary>
        public SecurityVersion MinSecurityVersion { get; init; } = SecurityVersion.SecurityVersionTls12;

        public SecurityVersion MaxSecurityVersion { get; init; } = SecurityVersion.SecurityVersionTls13;

        public bool TakesTls12 => MinSecurityVersion <= SecurityVersion.SecurityVersionTls12;

        public bool TakesTls13 => MaxSecurityVersion >= SecurityVersion.SecurityVersionTls13;

        public string ProxyUri { get; init; } = "";

        /// <summary>A host that is reached without the proxy.</summary>
        public string NoProxyUri { get; init; } = "";
    }
}
