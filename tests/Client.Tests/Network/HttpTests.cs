/*
 * Checks the client's HTTP layers, Http2Request, Http2Manager and VelHttp2, against a FileServer
 * on this machine. Requests run in the background and their results are seen only as frames are
 * stepped, so the tests start a request, call Finish or StepUntil, and then compare its state with
 * the server's log. Every test gets its own server and temporary folder. Callbacks, options and
 * authorities are set on VelHttp2 itself rather than on a request, so some tests depend on the
 * order in which they set them.
 */
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Qel.Client.Network;

namespace Qel.Client.Tests;

public sealed class HttpTests : World, IDisposable
{
    private readonly FileServer _server = new();
    private readonly string _folder = Directory.CreateTempSubdirectory("zuv-").FullName;
    private readonly Http2Manager _http;

    public HttpTests() => _http = Place(new Http2Manager());

    /// <summary>
    /// Naming IDisposable again on the class makes this the method reached through the interface.
    /// The inherited Dispose goes first, then the server stops, and the folder is deleted last,
    /// when downloads should no longer hold files in it.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Requests_are_answered_between_two_frames()
    {
        _server.Files["list"] = "content"u8.ToArray();
        var request = new Http2Request { RequestHeaders = ["Accept: text/plain"] };
        request.Get(_server.Root + "list");
        // Even a quick answer does not finish the request within the same frame; IsDone changes
        // only when frames are stepped.
        Assert.False(request.IsDone);
        Finish(request);
        Assert.Equal((false, 200, "content"), (request.IsError, request.ResponseCode, Text(request)));

        // The same request object is used again. The server stores a posted body under its path
        // and sends it straight back, so five bytes go out and content-length says 5.
        request.Post(_server.Root + "echo", "hello"u8.ToArray());
        Finish(request);
        Assert.Equal(("hello", "5"), (Text(request), request.ResponseHeaders["content-length"]));

        // A failure keeps the earlier body; only its flag tells.
        request.Get(_server.Root + "missing");
        Finish(request);
        Assert.Equal((true, 404, "hello"), (request.IsError, request.ResponseCode, Text(request)));
        // An address that cannot be parsed does not throw here; the request ends like any other
        // failure and carries the error flag.
        request.Get("no address");
        Finish(request);
        Assert.True(request.IsError);
    }

    [Fact]
    public void A_broken_download_goes_on_where_it_ended()
    {
        // Two cuts make three requests: half of the content, half of the rest, then what remains.
        // The fixed seed gives the same bytes on each run, and bytes that differ from place to
        // place reveal a part written at the wrong offset. The folder "new" does not exist yet, so
        // the download has to create it.
        var content = new byte[1_000_000];
        new Random(1).NextBytes(content);
        _server.Files["big"] = content;
        _server.Cuts["big"] = 2;
        var path = Path.Combine(_folder, "new", "big");
        var request = _http.Download(_server.Root + "big", path);
        Assert.Single(_http.Requests);
        Finish(request);

        Assert.Equal((false, content.Length), (request.IsError, request.ProgressSize));
        Assert.Equal(content, File.ReadAllBytes(path));
        // Nothing but the finished file may lie in the folder, so any partial file has to be gone
        // by now.
        Assert.Equal([path], Directory.GetFiles(Path.GetDirectoryName(path)!));
        Assert.Equal(3, _server.Log.Count);
        // A range in the last request shows that the download was resumed and not begun again.
        Assert.Contains("bytes=", _server.Log.Last(), StringComparison.Ordinal);
        Assert.False(_http.IsLoading);
    }

    [Fact]
    public void An_aborted_request_ends_as_failed_and_leaves_no_file()
    {
        _server.Files["slow"] = [1];
        // The long pause keeps the answer back, so the abort surely comes before any content.
        _server.Delay = TimeSpan.FromSeconds(5);
        var path = Path.Combine(_folder, "slow");
        var request = _http.Download(_server.Root + "slow", path);
        Step();
        request.Param!.Abort();
        Finish(request);
        Assert.Equal((true, true, "Abort"), (request.IsError, request.Param.ResponseParameter.IsAborted, request.Error));
        Assert.False(File.Exists(path));
    }

    /// <summary>
    /// Twelve downloads are queued before the urgent request, and each answer takes 0.2 seconds.
    /// When the urgent one is done, at least six downloads must still be open: it did not queue
    /// behind them, and they did not all run at once.
    /// </summary>
    [Fact]
    public void Urgent_requests_do_not_wait_for_downloads()
    {
        _server.Files["file"] = [1];
        _server.Delay = TimeSpan.FromSeconds(0.2);
        var downloads = Enumerable.Range(0, 12).Select(i => _http.Download(_server.Root + "file", Path.Combine(_folder, $"{i}"))).ToArray();
        var urgent = new Http2Request();
        urgent.Get(_server.Root + "file");
        Finish(urgent);
        Assert.True(downloads.Count(download => !download.IsDone) >= 6);
        // The rest must end before the folder is deleted.
        foreach (var download in downloads)
            Finish(download);
    }

    /// <summary>
    /// The paths in the server's log show what was sent and in which order. If the first request
    /// succeeds, the second follows. If it fails, ZaZiza2FailedNormal makes the second fail without
    /// being sent, while ZaZiza2FailedIndependent sends it all the same.
    /// </summary>
    [Theory]
    [InlineData("list", VelHttp2.FailedOption.ZaZiza2FailedNormal, "list next")]
    [InlineData("missing", VelHttp2.FailedOption.ZaZiza2FailedNormal, "missing")]
    [InlineData("missing", VelHttp2.FailedOption.ZaZiza2FailedIndependent, "missing next")]
    public void A_request_can_wait_for_another_one(string first, VelHttp2.FailedOption option, string sent)
    {
        _server.Files["list"] = _server.Files["next"] = [1];
        var before = new VelHttp2.GetRequest { RequestParameter = { Uri = _server.Root + first } };
        var after = new VelHttp2.GetRequest
        {
            RequestParameter = { Uri = _server.Root + "next", DependsRequest = before, RequestFailedOption = option },
        };
        VelHttp2.Send(before);
        VelHttp2.Send(after);
        StepUntil(() => !VelHttp2.IsConnecting);
        Assert.Equal(sent, string.Join(' ', _server.Log.Select(line => line.Split(' ')[1])));
        Assert.Equal(sent.EndsWith("next", StringComparison.Ordinal), after.IsSuccess);
    }

    [Fact]
    public void Who_listens_hears_how_all_downloads_get_on()
    {
        (_server.Files["short"], _server.Files["long"]) = (new byte[3], new byte[100_000]);
        var ends = 0;
        // The handler is called once when all downloads are through, not once for each file: 3 +
        // 100,000 bytes give one call and sizes of 100,003. A failed download afterwards adds no
        // call. The handler is static, so it is taken away again in the finally block.
        VelHttp2.GetSuccessedCallbackHandler = () => ends++;
        try
        {
            foreach (var file in _server.Files.Keys)
                _http.Download(_server.Root + file, Path.Combine(_folder, file));
            StepUntil(() => !_http.IsLoading);
            Assert.Equal((1, 100_003, 100_003), (ends, _http.OriginalSize, _http.TotalProgressSize));
            Finish(_http.Download(_server.Root + "missing", Path.Combine(_folder, "missing")));
            Assert.Equal(1, ends);
        }
        finally
        {
            VelHttp2.GetSuccessedCallbackHandler = null;
        }
    }

    [Fact]
    public void Only_known_authorities_are_trusted()
    {
        using var key = RSA.Create(2048);
        using var certificate = CreateCertificate(key);
        using var server = new FileServer(certificate);
        server.Files["secret"] = "safe"u8.ToArray();
        var request = new Http2Request();
        request.Get(server.Root + "secret");
        Finish(request);
        Assert.True(request.IsError);
        // An empty log shows that the connection failed during the handshake, before any request
        // reached the server.
        Assert.Empty(server.Log);

        VelHttp2.SetCaListFromBinary(Encoding.ASCII.GetBytes(certificate.ExportCertificatePem()));
        request.Get(server.Root + "secret");
        Finish(request);
        Assert.Equal("safe", Text(request));
        Finish(_http.Download(server.Root + "secret", Path.Combine(_folder, "secret")));
        // The log also tells the versions apart: a plain Http2Request goes out as HTTP/1.1, a
        // download as HTTP/2. The refused first attempt has left no line.
        Assert.Equal(["GET secret HTTP/1.1", "GET secret HTTP/2"], server.Log);
    }

    /// <summary>
    /// The certificate is first made known to the device, then a list is set. A list without a
    /// readable certificate leaves the device's authorities in force, while one holding another
    /// server's certificate replaces them, so the same request now fails.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("-----BEGIN CERTIFICATE-----\nnothing\n-----END CERTIFICATE-----", true)]
    [InlineData(null, false)] // the authority of another server
    public void A_list_of_authorities_stands_in_for_those_of_the_device(string? list, bool isTrusted)
    {
        using var key = RSA.Create(2048);
        using var certificate = CreateCertificate(key);
        using var server = new FileServer(certificate);
        using var device = new X509Store(StoreName.Root, StoreLocation.CurrentUser, OpenFlags.ReadWrite);
        // Loaded from the raw data, this copy holds no private key; only the public part enters
        // the user's store. The store outlives the test, so the finally block must take the
        // certificate out again.
        using var trusted = X509CertificateLoader.LoadCertificate(certificate.RawData);
        device.Add(trusted);
        try
        {
            server.Files["open"] = "open"u8.ToArray();
            var request = new Http2Request();
            // The system looks at its authorities only now and then.
            StepUntil(() =>
            {
                request.Get(server.Root + "open");
                Finish(request);
                return !request.IsError;
            });

            using var other = RSA.Create(2048);
            VelHttp2.SetCaListFromBinary(Encoding.ASCII.GetBytes(list ?? CreateCertificate(other).ExportCertificatePem()));
            // A connection kept from the requests above would not check the certificate again, and
            // the new list would seem to have no effect.
            VelHttp2.SetOption(new VelHttp2.Options()); // begins with new connections
            request.Get(server.Root + "open");
            Finish(request);
            Assert.Equal(isTrusted, !request.IsError);
        }
        finally
        {
            device.Remove(trusted);
        }
    }

    /// <summary>
    /// One cut and no retries: the request, which goes out as HTTP/1.1, fails at the break instead
    /// of being continued. That shows the option reached it although no host was named.
    /// </summary>
    [Fact]
    public void Options_without_a_host_hold_for_the_requests_of_their_version()
    {
        _server.Files["list"] = new byte[100_000];
        _server.Cuts["list"] = 1;
        VelHttp2.SetOption(new VelHttp2.Options { RetryCount = 0 }, httpVersion: VelHttp2.HttpVersion.HttpVersion11);
        var request = new Http2Request();
        request.Get(_server.Root + "list");
        Finish(request);
        Assert.True(request.IsError);
    }

    /// <summary>
    /// Signs itself and is marked as an authority, so it can serve as its own root. The loopback
    /// address must be among its names because the tests connect by address; otherwise the name
    /// check would fail even with a trusted root.
    /// </summary>
    private static X509Certificate2 CreateCertificate(RSA key)
    {
        var wish = new CertificateRequest("CN=Zuv test", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        var names = new SubjectAlternativeNameBuilder();
        names.AddIpAddress(IPAddress.Loopback);
        wish.CertificateExtensions.Add(names.Build());
        wish.CertificateExtensions.Add(new X509BasicConstraintsExtension(certificateAuthority: true, false, 0, critical: true));
        return wish.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
    }

    private static string Text(Http2Request request) => Encoding.UTF8.GetString(request.Data!);

    /// <summary>
    /// IsDone also becomes true on failure, so callers still have to look at IsError.
    /// </summary>
    private static void Finish(Http2Request request) => StepUntil(() => request.IsDone);
}
