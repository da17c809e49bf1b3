using Qel.Client.Network;
using Qel.Shared.Battle;

namespace Qel.Client.App;

/// <summary>
/// Speaks with the battle server: says what the player does, watches the connection, and turns what the server says into
/// orders for the battle. While it is disabled, frames wait.
/// </summary>
public sealed partial class WebSocketGame : QelBehaviour
{
    private const int MostFailures = 4;
    private const float SecondsBetweenChecks = 3;
    private const float Milliseconds = 1000;

    private readonly WebSocket _socket;
    private readonly System.Collections.Concurrent.ConcurrentQueue<byte[]> _queue = new();
    private string _url = "";
    private float _networkCheckTimer;
    private bool _networkConnected = true;
    private bool _requestReconnect;
    private bool _dispWifiIcon;

    public WebSocketGame()
    {
        Name = "WebSocket";
        _socket = SceneObject.Add<WebSocket>();
    }

    public uint BattleId { get; private set; }

    public uint UId { get; private set; }

    public uint RoomId { get; private set; }

    /// <summary>A record from the server lets the battle be computed anew. No more once it has ended.</summary>
    public bool ReconnectCalc { get; set; } = true;

    /// <summary>Called once if the server doesn't let the player back in.</summary>
    public Action? ReconnectErrorCallback { get; set; }

    public bool Connected => _socket.Connected;

    public bool Connecting => _socket.Connecting;

    /// <summary>So many attempts have failed that the player should decide.</summary>
    public bool IsConnectAborted => _socket.ConnectTryCount > MostFailures;

    /// <summary>How often the connection was made anew during the battle.</summary>
    public int ReconnectNum { get; private set; }

    /// <summary>Late answers of the server: how many, and by how many seconds in all and at most.</summary>
    public (int Count, float Total, float Max) Delays => _socket.Delays;

    public void Connect(long battleId, string? url, long roomId)
    {
        BattleId = (uint)battleId;
        RoomId = (uint)roomId;
        UId = (uint)NetworkManager.UserId;
        _url = url ?? "";
        if (MasterdataManager.Get<MstBattleHealthCheckRecord>(1) is { } health)
        {
            _dispWifiIcon = health.JudgeFaildWebsocketDisconnect > 0;
            _socket.SetParam(
                health.KeepaliveIntervalMillisec / Milliseconds, health.KeepaliveWaitMillisec / Milliseconds,
                health.TimeoutMillisec / Milliseconds, health.JudgeDelayMillisec / Milliseconds);
        }

        _socket.KeepAliveData = WebSocket.Convert(Sign(new KeepAliveData()));
        _socket.Connect(_url);
    }

    /// <summary>Sends one of the messages made here.</summary>
    public void Send<T>(in T data) where T : unmanaged
    {
        UpdateNetwork();
        _socket.Send(data);
    }

    /// <summary>
    /// Makes a lost connection anew without waiting for the next check, as long as the player can do nothing. It tries without
    /// a network too, so that there is an end to it.
    /// </summary>
    public void Insist()
    {
        if (!Connected && !Connecting)
            ConnectAnew();
    }

    protected override void OnCreated() => _socket.OnRecieve += _queue.Enqueue;

    protected override void OnEnabled()
    {
        _socket.Enable = true;
        if (App.Connecting.Exists)
            App.Connecting.Instance.CheckNetwork = true;
    }

    protected override void OnDisabled()
    {
        _socket.Enable = false;
        if (!App.Connecting.Exists)
            return;

        var overlay = App.Connecting.Instance;
        (overlay.CheckNetwork, overlay.WebSocketConnect) = (false, true);
        overlay.SetDispNoWifiIcon(false);
    }

    /// <summary>Whoever comes back asks for what has happened meanwhile.</summary>
    protected override void OnPaused(bool isPaused) => _requestReconnect |= !isPaused;

    protected override void OnUpdate()
    {
        _networkCheckTimer += Time.Delta;
        if (_networkCheckTimer > SecondsBetweenChecks)
        {
            UpdateNetwork();
            _networkCheckTimer = 0;
        }

        if (_dispWifiIcon && App.Connecting.Exists)
            App.Connecting.Instance.WebSocketConnect = Connected;
        while (_queue.TryDequeue(out var frame))
            ProcessingRecieveData(frame);
        TellOfOpponent();
        if (_requestReconnect && Connected)
        {
            _requestReconnect = false;
            _socket.Send(Rejoin());
        }
    }

    /// <summary>Makes the connection anew when it or the device's network was gone.</summary>
    private void UpdateNetwork()
    {
        var hadNetwork = _networkConnected;
        _networkConnected = Native.Device.IsConnectNetwork;
        if (_networkConnected && !Connecting && !(hadNetwork && Connected))
            ConnectAnew();
    }

    private void ConnectAnew()
    {
        ReconnectNum++;
        _requestReconnect = false;
        _socket.Connect(_url, Rejoin());
    }
}
