namespace Qel.Client.App;

/// <summary>Something to say to the battle server. It is kept until it is out.</summary>
internal sealed class SocketMessage(byte[] data)
{
    private volatile Stage _state;

    public enum Stage
    {
        Waiting,
        Sending,
        Sent,
    }

    public byte[] Data => data;

    public Stage State { get => _state; set => _state = value; }
}
