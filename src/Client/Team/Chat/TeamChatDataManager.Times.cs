/*
 * Measures the chat's intervals with stopwatches against times from the client settings. The
 * getters turn seconds into milliseconds and bring a default for a missing setting. The Restart
 * methods begin an interval anew, the ForceExpired ones end it early, and the IsExpired ones ask
 * whether it is over.
 */
using System.Diagnostics;
using static Qel.Shared.Master.MstChatClientSettingsEnum;

namespace Qel.Client.App;

/// <summary>When the chat asks the server again, and how often the player can write.</summary>
public sealed partial class TeamChatDataManager
{
    /// <summary>
    /// Not asked through IsExpired: CheckChatLogCache compares it itself and empties the log when
    /// it has run too long.
    /// </summary>
    private readonly Stopwatch _chatLogCacheValidTimer = Stopwatch.StartNew();
    /// <summary>
    /// Runs from the start, so the first reload is due after a whole interval unless it is forced.
    /// </summary>
    private readonly Stopwatch _teamDataReloadTimer = Stopwatch.StartNew();
    private readonly Stopwatch _chatLogReloadTimer = Stopwatch.StartNew();
    private readonly Stopwatch _freeTextSendTimer = Stopwatch.StartNew();

    /// <summary>No time is shorter than a second.</summary>
    public static long GetSettingSec(MstChatClientSettingsEnum id, long defaultValue) =>
        MasterdataManager.Get<MstChatClientSettingsRecord>((long)id)?.Param1 is >= 1 and var seconds ? seconds : Math.Max(defaultValue, 1);

    /// <summary>
    /// A setting of 3 gives 3000; a missing record or one below 1 gives the default, 10000.
    /// </summary>
    public static long GetLimitTimeMarginMsec() => GetSettingSec(LimitTimeMarginSec, 10) * 1000;

    public static long GetChatLogReloadTargetMarginMsec() => GetSettingSec(ChatLogReloadTargetMarginSec, 300) * 1000;

    public static long GetTeamDataReloadIntervalMsec() => GetSettingSec(TeamDataReloadIntervalSec, 300) * 1000;

    public static long GetChatLogReloadIntervalMsec() => GetSettingSec(ChatLogReloadIntervalSec, 10) * 1000;

    public static long GetFreeTextSendIntervalMsec() => GetSettingSec(FreeTextSendIntervalSec, 1) * 1000;

    public static long GetSupportMatchingCheckIntervalMsec() => GetSettingSec(SupportMatchingCheckIntervalSec, 1) * 1000;

    public static long GetChatLogCacheValidMsec() => GetSettingSec(ChatLogCacheValidSec, 300) * 1000;

    /// <summary>All messages have come anew.</summary>
    public void NoticeChatLogAllRequested() => _chatLogCacheValidTimer.Restart();

    public void RestartTeamDataReloadTimer() => _teamDataReloadTimer.Restart();

    public void RestartChatLogReloadTimer() => _chatLogReloadTimer.Restart();

    /// <summary>The answer to a message brings the news too.</summary>
    public void RestartFreeTextSendTimer()
    {
        _freeTextSendTimer.Restart();
        // This puts off the next fetch by a whole interval, and also undoes a forced expiry.
        _chatLogReloadTimer.Restart();
    }

    // A timer that stands counts as expired.
    public void ForceExpiredTeamDataReloadInterval() => _teamDataReloadTimer.Stop();

    /// <summary>
    /// Lasts until the timer is restarted.
    /// </summary>
    public void ForceExpiredChatLogReloadInterval() => _chatLogReloadTimer.Stop();

    public bool IsExpiredTeamDataReloadInterval() => IsExpired(_teamDataReloadTimer, GetTeamDataReloadIntervalMsec());

    public bool IsExpiredChatLogReloadInterval() => IsExpired(_chatLogReloadTimer, GetChatLogReloadIntervalMsec());

    public bool IsExpiredFreeTextSendInterval() => IsExpired(_freeTextSendTimer, GetFreeTextSendIntervalMsec());

    /// <summary>
    /// The limit itself counts as expired: with 10000 ms, 9999 is too early and 10000 is enough.
    /// </summary>
    private static bool IsExpired(Stopwatch timer, long milliseconds) =>
        !timer.IsRunning || timer.ElapsedMilliseconds >= milliseconds;
}
