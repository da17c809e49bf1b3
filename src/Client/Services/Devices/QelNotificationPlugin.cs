using Qel.Client.Native;

namespace Qel.Client;

/// <summary>
/// The system's notifications and messages from afar. Desktops show none for a game that doesn't run, so there each request
/// is turned down at once.
/// </summary>
public static class QelNotificationPlugin
{
    private static INativeObject? Service => NativeClasses.Find("com.moru.qel.qelnotification.CloudMessagingService");

    private static INativeObject? Manager => NativeClasses.Find("com.moru.qel.qelnotification.QelNotificationManager");

    /// <summary>The device shows notifications.</summary>
    public static bool InitializeNotification() => Service is not null;

    /// <param name="id">A later one takes its place.</param>
    /// <param name="title">None for the game's name.</param>
    /// <param name="message">What the player reads.</param>
    /// <param name="channel">The player can silence each channel by itself.</param>
    /// <param name="time">On the server's clock.</param>
    /// <param name="smallIcon">Name of the icon in the system's bar.</param>
    /// <param name="largeIcon">Name of the picture beside the message.</param>
    /// <param name="badge">A number on the game's own icon.</param>
    /// <param name="sound">None for the channel's.</param>
    public static void ScheduleLocalNotification(
        int id, string? title, string message, string channel, DateTimeOffset time,
        string smallIcon, string? largeIcon = null, int badge = 0, string? sound = null) =>
        Service?.Call("localPush", title, message, channel, smallIcon, largeIcon, badge, sound, MillisecondsUntil(time), id);

    public static void CancelLocalNotification(int id) => Service?.Call("cancelLocalPushNotification", id);

    /// <summary>Lets the player be reached from afar, under the name that the servers know him by.</summary>
    public static void InitializeQuilpData(string appId, string guid, string secretKey) =>
        Manager?.Call("settingQuilp", appId, guid, secretKey);

    public static void InitializeKestoID(string? id)
    {
        if (id is not null)
            Manager?.Call("settingKestoID", id);
    }

    /// <summary>Whether messages from afar can reach this device.</summary>
    public static bool QuilpRegistDevice() => (Manager?.Call("getInstance") as INativeObject)?.Call("registerInBackground") is true;

    public static void Android_InitializeNotification() => Manager?.Call("messagingInitialize");

    public static void Android_InitializeMessaging(
        string projectNumber, string databaseAddress, string projectId, string storageBucket, string applicationId, string apiKey) =>
        Manager?.Call("setMessagingInitializeInfo", projectNumber, databaseAddress, projectId, storageBucket, applicationId, apiKey);

    public static void Android_CreateNotificationChannel(
        string channelId, string? groupId, string name, int importance, string description) =>
        Manager?.Call("createChannel", channelId, groupId, name, importance, description);

    public static void Android_CreateNotificationChannelGroup(string groupId, string name) =>
        Manager?.Call("createChannelGroup", groupId, name);

    public static void Android_ClearAllNotificationChannel() => Manager?.Call("clearAllChannel");

    public static void Android_ClearAllNotificationChannelGroup() => Manager?.Call("clearAllChannelGroup");

    public static void Android_SetNotificationDefaultChannel(string channelId) => Manager?.Call("setNotificationChannelID", channelId);

    public static void Android_SetNotificationDefaultLargeIconName(string name) => Manager?.Call("setNotificationLargeIconName", name);

    public static void Android_SetNotificationDefaultSmallIconName(string name) => Manager?.Call("setNotificationSmallIconName", name);

    public static void Android_SetNotificationAuto(bool flag) => Manager?.Call("setNotificationAuto", flag);

    /// <summary>Whole seconds, by the device's own clock.</summary>
    private static long MillisecondsUntil(DateTimeOffset time) =>
        (TimeUtil.ToUnixTime(TimeUtil.GetLocalServerTime(time)) - TimeUtil.LocalTime.ToUnixTimeSeconds()) * 1000;
}
