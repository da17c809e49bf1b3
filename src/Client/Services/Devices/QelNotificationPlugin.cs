namespace Qel.Client;

/// <summary>
/// The system's notifications and messages from afar. Desktops show none for a game that doesn't run, so each request is
/// turned down at once.
/// </summary>
public static class QelNotificationPlugin
{
    public static bool ScheduleLocalNotification(int id, string message, DateTimeOffset time) => false;

    public static bool CancelLocalNotification(int id) => false;

    /// <summary>Whether messages from afar can reach this device.</summary>
    public static bool QuilpRegistDevice() => false;
}
