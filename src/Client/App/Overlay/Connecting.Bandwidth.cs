using Qel.Client.Network;

namespace Qel.Client.App;

/// <summary>Tells the player once in each great download that the connection is slow.</summary>
public sealed partial class Connecting
{
    private const long SlowBitsPerSecond = 1 << 20;
    private const float PatientSeconds = 10;

    private float _checkBpsCounter;
    private bool _bpsDialogFlag;

    /// <summary>Bits a second, or 0 while nothing has been measured.</summary>
    public Func<long> Bandwidth { get; init; } = () => VelHttp2.BitsPerSeconds;

    private void WatchBandwidth()
    {
        if (!Tips.ShowPercent)
        {
            (_checkBpsCounter, _bpsDialogFlag) = (0, false);
            return;
        }

        if (_bpsDialogFlag || Bandwidth() is not (> 0 and var bandwidth))
            return;

        _checkBpsCounter = bandwidth < SlowBitsPerSecond ? _checkBpsCounter + Time.Delta : 0;
        if (_checkBpsCounter <= PatientSeconds)
            return;

        _bpsDialogFlag = true;
        var message = Message.Get(MstMessageEnum.DownloadLowBps);
        var warning = new Dialog.Element<BpsWarningDialog>(MstMessageEnum.DownloadLowBpsTitle, () => new BpsWarningDialog())
        {
            Message = message,
            ContentsInit = contents => contents.Init(message),
        };
        DialogManager.OpenModeless(warning.Ok(), DialogManager.DialogType.System);
    }
}
