using Qel.Client.Network;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Server;
using Qel.Shared.Master;
using Qel.Shared.Serialization;

namespace Qel.Game;

/// <summary>The server of whoever plays alone: it runs within the game and ends with it.</summary>
internal sealed class OwnServer : Component
{
    private readonly Task<PeerHost> _host = PeerHost.StartAsync(new PeerOptions
    {
        DataFolder = Path.Combine(Folders.Data, "Server"),
        Tables = () => Records.Unpack<MasterTable[]>((byte[])Assets.Find<byte[]>("Master/Tables")!)!, // the game brings them
        NewPlayer = () => NewPlayer.Create(ownsFirstLeague: true),
        StartGifts = new Dictionary<MstItemEnum, int> { [MstItemEnum.BETTICKET] = 5 },
        Log = Log.Error,
    });

    public OwnServer() => SceneObject.SurvivesSceneLoads = true;

    protected override void OnUpdate()
    {
        if (NetworkManager.ServerUri is null && _host.IsCompleted)
            Connect();
    }

    protected override void OnDestroyed()
    {
        if (_host.IsCompletedSuccessfully)
            _host.GetAwaiter().GetResult().DisposeAsync().AsTask().Wait();
    }

    private void Connect()
    {
        try
        {
            var host = _host.GetAwaiter().GetResult();
            VelHttp2.SetCaListFromBinary(File.ReadAllBytes(host.CertificateFile));
            (NetworkManager.SaveEnvName, NetworkManager.ServerUri) = ("Zuv", host.Addresses.Game);
        }
        catch (IOException e)
        {
            Platform.ShowMessage("Zuv", e.Message);
            Platform.Quit();
        }
    }
}
