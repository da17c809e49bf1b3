namespace Qel.Client.App;

/// <summary>The nice plays of all cards.</summary>
public sealed class NicePlayMissionMain : QelElement
{
    public CommonBatch ClearBatch { get; } = new();

    /// <param name="receiveCallback">Called when rewards may have been claimed.</param>
    public void Init(Action? receiveCallback = null)
    {
    }
}
