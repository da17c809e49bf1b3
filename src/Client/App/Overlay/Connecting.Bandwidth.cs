/*
 * Follows a download's speed from frame to frame while Tips.ShowPercent is on. WatchBandwidth
 * feeds two counters: one adds up slow time until Warn opens a window, the other spaces out the
 * reports to the server. Once the window has opened, both stand still until ShowPercent goes off
 * and resets them.
 */
using System.Globalization;
using Qel.Client.Network;

namespace Qel.Client.App;

/// <summary>
/// Tells the player once in each great download that the connection is slow, and the server how fast the first one is.
/// </summary>
public sealed partial class Connecting
{
    private const long SlowBitsPerSecond = 1 << 20;
    private const float PatientSeconds = 10;
    private const float SecondsBetweenReports = 10;

    /// <summary>The first report comes soon.</summary>
    private const float SecondsAhead = 8;

    /// <summary>
    /// Slow seconds in a row: one measurement at or above the limit sets it back to 0, while frames
    /// without a measurement leave it as it is.
    /// </summary>
    private float _checkBpsCounter;
    private float _bpsSendCounter;
    private bool _bpsDialogFlag;

    /// <summary>Bits a second, or 0 while nothing has been measured.</summary>
    public Func<long> Bandwidth { get; init; } = () => VelHttp2.BitsPerSeconds;

    private void WatchBandwidth()
    {
        if (!Tips.ShowPercent)
        {
            (_checkBpsCounter, _bpsSendCounter, _bpsDialogFlag) = (0, SecondsAhead, false);
            return;
        }

        if (_bpsDialogFlag || Bandwidth() is not (> 0 and var bandwidth))
            return;

        _checkBpsCounter = bandwidth < SlowBitsPerSecond ? _checkBpsCounter + Time.Delta : 0;
        if (_checkBpsCounter > PatientSeconds)
            Warn();
        if (Config.Prefs.GetBool(Tips.FinishedNowKey))
            Report(bandwidth);
    }

    private void Report(long bandwidth)
    {
        // A reset leaves 8 here, so the first report goes out after just over 2 measured seconds,
        // later ones after just over 10.
        _bpsSendCounter += Time.Delta;
        if (_bpsSendCounter <= SecondsBetweenReports)
            return;

        _bpsSendCounter = 0;
        DataManager.Instance.StartRoutine(DataManager.Instance.SendBpsLog(bandwidth.ToString(CultureInfo.InvariantCulture)));
    }

    private void Warn()
    {
        _bpsDialogFlag = true;
        var message = Message.Get(MstMessageEnum.DownloadLowBps);
        var warning = new Dialog.Element<BpsWarningDialog>(MstMessageEnum.DownloadLowBpsTitle, () => new BpsWarningDialog())
        {
            Message = message,
            ContentsInit = contents => contents.Init(message),
        };
        // Modeless, and the contents close themselves as soon as NowLoading.IsLoading is false.
        DialogManager.OpenModeless(warning.Ok(), DialogManager.DialogType.System);
    }
}
