namespace Qel.Client.App;

/// <summary>Reminders that reach the player outside the game, one of each kind, as far as the player wants any.</summary>
public static class Notification
{
    /// <summary>The game has one for all.</summary>
    public const string Channel = "normal";

    public const string SmallIcon = "ic_small";

    public enum Type
    {
        OpenCardPack = 101,
        OpenedCardPack = 102,
        RecieveBetTicket = 201,
        VipLimitDateTime = 202,
        CraftMachine = 301,
    }

    /// <param name="type">The kind; an earlier one of it is replaced.</param>
    /// <param name="time">On the server's clock.</param>
    /// <param name="message">What the player reads.</param>
    public static void Schedule(Type type, DateTimeOffset time, string message)
    {
        if (GameSetting.EnableNotification)
            QelNotificationPlugin.ScheduleLocalNotification((int)type, title: null, message, Channel, time, SmallIcon);
    }

    public static void CancelSchedule(Type type) => QelNotificationPlugin.CancelLocalNotification((int)type);

    public static void CancelAll()
    {
        foreach (var type in Enum.GetValues<Type>())
            CancelSchedule(type);
    }
}
