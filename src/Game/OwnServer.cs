using System.Runtime.InteropServices;
using Qel.Client.App;
using Qel.Content.Kit;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Server;
using Qel.Shared.Constants.Common;

namespace Qel.Game;

/// <summary>The server of whoever plays alone: it runs within the game and ends with it.</summary>
internal sealed class OwnServer : Component
{
    private readonly Task<PeerHost> _host = StartAsync(port: 0);
    private bool _isConnected;

    public OwnServer() => SceneObject.SurvivesSceneLoads = true;

    /// <summary>Where the parts of another server are. It has its own accounts and brings its own content.</summary>
    public static Endpoints EndpointsOf(Uri address, string? certificateList)
    {
        var addresses = new PeerAddresses(address);
        return EndpointsOf(addresses) with { Content = addresses.Content, Name = $"Zuv.{address.Authority}", CertificateList = certificateList };
    }

    /// <summary>Runs one for other games, without a window, until somebody ends the program. It also has their content.</summary>
    public static void Serve(int port, Workshop workshop)
    {
        workshop.Open();
        var content = Path.Combine(Folders.Cache, "Published");
        foreach (var language in new[] { LanguageType.Japanese, LanguageType.English })
            workshop.Publish(Path.Combine(content, LoadHandler.Version, LoadHandler.GetAssetBundleCachePath(language)));
        var host = StartAsync(port, content).GetAwaiter().GetResult();
        Console.WriteLine($"{host.Addresses.Game} with the certificate in {host.CertificateFile}");
        using var isEnding = new ManualResetEventSlim();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        isEnding.Wait();
        host.DisposeAsync().AsTask().Wait();

        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            isEnding.Set();
        }
    }

    protected override void OnUpdate()
    {
        if (!_isConnected && _host.IsCompleted)
            Connect();
    }

    protected override void OnDestroyed()
    {
        if (_host.IsCompletedSuccessfully)
            _host.GetAwaiter().GetResult().DisposeAsync().AsTask().Wait();
    }

    private static Task<PeerHost> StartAsync(int port, string? content = null) => PeerHost.StartAsync(new PeerOptions
    {
        DataFolder = Path.Combine(Folders.Data, "Server"),
        Port = port,
        ContentFolder = content,
        Tables = () => new PackedTables().Tables,
        NewPlayer = () => NewPlayer.Create(ownsFirstLeague: true),
        Log = Log.Error,
    });

    private static Endpoints EndpointsOf(PeerAddresses addresses) =>
        new(addresses.Game) { Pages = addresses.Pages, Icons = addresses.Icons };

    private void Connect()
    {
        _isConnected = true;
        try
        {
            var host = _host.GetAwaiter().GetResult();
            AppBoot.Connect(EndpointsOf(host.Addresses) with { CertificateList = host.CertificateFile });
        }
        catch (IOException e)
        {
            Platform.ShowMessage("Zuv", e.Message);
            Platform.Quit();
        }
    }
}
