using System.Globalization;
using System.Runtime.InteropServices;
using KestoBinding;

namespace Qel.Client.App;

/// <summary>The services that wait for the player's consent.</summary>
public sealed partial class GdprManager
{
    /// <summary>As the system counts it: with a sound, but not over the game.</summary>
    private const int NotificationImportance = 3;

    /// <summary>Null as long as no crash is reported.</summary>
    public static ICrashReports? CrashReports { get; set; }

    /// <summary>For lines that say more than the log, which is reported anyway.</summary>
    public static void SetCrashReportHandleLog(string message, string stackTrace, LogLevel logType) =>
        CrashReports?.HandleLog(message, stackTrace, logType);

    public static void SetCrashReportExtraData(string key, string value) => CrashReports?.SetExtraData(key, value);

    private static void ReportLine(LogLevel level, string line) => SetCrashReportHandleLog(line, "", level);

    /// <summary>What may have to do with a crash.</summary>
    private static void SetupCrashReportSystemInfo()
    {
        SetCrashReportExtraData("CPU", RuntimeInformation.ProcessArchitecture.ToString());
        SetCrashReportExtraData("GraphicName", Engine.Device.Name);
        SetCrashReportExtraData("GraphicVer", Engine.Device.Version);
        SetCrashReportExtraData("GraphicType", "OpenGL");
        SetCrashReportExtraData("ShaderLv", Engine.Device.ShaderLevel.ToString(CultureInfo.InvariantCulture));
        SetCrashReportExtraData("Instancing", Engine.Device.DrawsInstances.ToString());
        SetCrashReportExtraData("FreeStorage(M)", (Native.Device.StorageFreeSize / 1024).ToString(CultureInfo.InvariantCulture));
    }

    private static void NotificationInitialize(ServiceKeys keys)
    {
        if (!QelNotificationPlugin.InitializeNotification())
            return;

        QelNotificationPlugin.Android_InitializeMessaging(
            keys.ProjectNumber, keys.DatabaseAddress, keys.ProjectId, keys.StorageBucket, keys.ApplicationId, keys.ApiKey);
        QelNotificationPlugin.Android_CreateNotificationChannel(
            Notification.Channel, groupId: null, "お知らせ", NotificationImportance, "ゲームの最新情報を通知します。");
        QelNotificationPlugin.Android_SetNotificationDefaultChannel(Notification.Channel);
        QelNotificationPlugin.Android_SetNotificationDefaultSmallIconName(Notification.SmallIcon);
        try
        {
            QelNotificationPlugin.Android_InitializeNotification();
        }
        catch (Exception e)
        {
            // The game can be played without messages.
            SetCrashReportHandleLog($"Notifications don't start: {e.Message}", e.StackTrace ?? "", LogLevel.Error);
        }
    }

    private static void KestoInitialize(ServiceKeys keys)
    {
        QelKestoPlugin.Initialize(keys.ConsumerKey, keys.SecretKey, keys.ActionId);
        QelKestoPlugin.SetOfferWebViewOrientation(Kesto.Orientation.SensorLandscape);
    }
}
