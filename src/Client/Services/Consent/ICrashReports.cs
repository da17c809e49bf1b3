namespace Qel.Client.App;

/// <summary>The service that hears of what goes wrong on players' devices.</summary>
public interface ICrashReports
{
    /// <summary>Lines come from any thread.</summary>
    void HandleLog(string message, string stackTrace, LogLevel type);

    /// <summary>Whose reports these are.</summary>
    void SetUserId(string userId);

    /// <summary>Goes along with each report.</summary>
    void SetExtraData(string key, string value);
}
