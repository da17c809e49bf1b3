namespace Qel.Client;

/// <summary>Shows where messages from afar would arrive, for who wants to read them. The device calls the method by its name.</summary>
public sealed class SampleNotificationMessage : Component
{
    public void onMessageReceived(string json) { }
}
