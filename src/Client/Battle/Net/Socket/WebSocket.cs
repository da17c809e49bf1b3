using System.Runtime.InteropServices;

namespace Qel.Client.App;

/// <summary>
/// Holds a battle's connection: keeps what couldn't be sent, notices when the server falls silent, and measures how late
/// its answers come. Its owner decides when to connect anew.
/// </summary>
public sealed class WebSocket : QelBehaviour
{
    private const float ShortestPause = 0.1f;
    private const float LongestPause = 3;

    private readonly List<SocketMessage> _datas = [];
    private BattleConnection? _connection;
    private float _timer;
    private int _keepAliveCount;
    private double _keepAliveSendTime;
    private bool _isJudged = true;

    /// <summary>A frame has come. Called beside the game, from any thread.</summary>
    public event Action<byte[]>? OnRecieve;

    /// <summary>The message that asks the server whether it is still there.</summary>
    public byte[]? KeepAliveData { get; set; }

    /// <summary>
    /// While it is off, waiting messages keep waiting,
    /// and nobody checks whether the server is silent.
    /// </summary>
    public bool Enable { get; set; } = true;

    public bool Connected => _connection is { State: BattleConnection.Progress.Open };

    public bool Connecting => _connection is { State: BattleConnection.Progress.Connecting };

    /// <summary>Attempts in a row that came to nothing.</summary>
    public int ConnectTryCount { get; private set; }

    /// <summary>How often the server answered late, and by how many seconds in all and at most.</summary>
    public (int Count, float Total, float Max) Delays { get; private set; }

    /// <summary>Silence after which the server is asked.</summary>
    public float KeepAliveTime { get; private set; } = 10;

    /// <summary>How long its answer may take.</summary>
    public float KeepAliveNext { get; private set; } = 3;

    public float TimeoutSec { get; private set; } = 5;

    /// <summary>Answers that take longer count as late.</summary>
    public float JudgeDelayTime { get; private set; }

    public static byte[] Convert<T>(in T data) where T : unmanaged => MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in data)).ToArray();

    public void SetParam(float intervalSec, float waitSec, float timeoutSec, float judgeDelayTime) =>
        (KeepAliveTime, KeepAliveNext, TimeoutSec, JudgeDelayTime) = (intervalSec, waitSec, timeoutSec, judgeDelayTime);

    /// <summary>Begins a new connection in place of the present one. After failures it takes a breath first.</summary>
    /// <param name="url">Where the server listens.</param>
    /// <param name="greeting">Goes out before anything that still waits.</param>
    public void Connect(string url, byte[]? greeting = null)
    {
        Judge();
        Clear();
        var pause = ConnectTryCount == 0 ? 0 : MathF.Min(ShortestPause * MathF.Pow(2, ConnectTryCount - 1), LongestPause);
        _isJudged = false;
        _connection = new(
            url, TimeSpan.FromSeconds(pause), TimeSpan.FromSeconds(TimeoutSec),
            greeting is null ? null : new(greeting),
            data => OnRecieve?.Invoke(data));
    }

    /// <summary>Sends it now, or as soon as there is a connection.</summary>
    public void Send<T>(in T data) where T : unmanaged => Send(Convert(data));

    public void Send(byte[] data)
    {
        _datas.Add(new(data));
        if (Connected)
            SendWaiting();
    }

    /// <summary>The server has answered.</summary>
    public void ResetKeepAlive()
    {
        _keepAliveCount = 0;
        if ((float)(Time.RealNow - _keepAliveSendTime) - JudgeDelayTime is > 0 and var delay)
            Delays = (Delays.Count + 1, Delays.Total + delay, MathF.Max(Delays.Max, delay));
    }

    protected override void OnUpdate()
    {
        Judge();
        if (!Enable)
            return;

        WatchSilence();
        _datas.RemoveAll(message => message.State == SocketMessage.Stage.Sent);
        if (Connected)
            SendWaiting();
    }

    protected override void OnDestroyed()
    {
        Clear();
        base.OnDestroyed();
    }

    /// <summary>Counts how an attempt went.</summary>
    private void Judge()
    {
        if (_isJudged || _connection is null || Connecting)
            return;

        _isJudged = true;
        ConnectTryCount = _connection.State == BattleConnection.Progress.Failed ? ConnectTryCount + 1 : 0;
    }

    private void WatchSilence()
    {
        _timer += Time.Delta;
        var wait = Time.RealNow - _keepAliveSendTime;
        if (_timer >= KeepAliveTime || (_keepAliveCount == 1 && wait > KeepAliveNext))
        {
            KeepAlive();
        }
        else if (_keepAliveCount > 1 && wait >= KeepAliveNext)
        {
            Log.Error("WebSocket clear because keepalive not return");
            Clear();
        }
    }

    private void KeepAlive()
    {
        if (!Connected || KeepAliveData is null)
            return;

        Send(KeepAliveData);
        _keepAliveSendTime = Time.RealNow;
        _keepAliveCount++;
    }

    private void SendWaiting()
    {
        foreach (var message in _datas)
        {
            if (message.State != SocketMessage.Stage.Waiting)
                continue;

            _connection!.Send(message); // it is open
            _timer = 0;
        }
    }

    private void Clear()
    {
        _connection?.Close();
        _connection = null;
        _keepAliveCount = 0;
    }
}
