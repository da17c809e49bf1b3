namespace Qel.Client.App;

/// <summary>The league page's way to the events and sheets that run now. While there are none, nothing is there.</summary>
public sealed class MissionSpButtonManager : QelElement
{
    private readonly MissionSpButton _missionSpButton = new();
    private readonly MissionSpBannerButton _missionSpBannerButton = new();

    public MissionSpButtonManager()
    {
        _missionSpButton.ButtonEvent += () => ButtonEvent?.Invoke();
        _missionSpBannerButton.ButtonEvent += () => ButtonEvent?.Invoke();
        Layout = new Column { Children = [_missionSpButton, _missionSpBannerButton] };
        IsShown = false;
    }

    /// <summary>The player wants to see them.</summary>
    public event Action? ButtonEvent;

    /// <summary>Shows what is first among them, and whether there is anything to claim.</summary>
    public void Init()
    {
        if (!MissionDataSingleton.Exists || !MissionDataSingleton.Instance.IsInit)
            return;

        IsShown = false;
        var isBatch = MissionDataSingleton.GetTearoffMissionBatchCount() + MissionDataSingleton.GetSpMissionBatchCount() > 0;
        if (MissionDataSingleton.GetMstTearoffMissionBaseRecords() is [var sheet, ..])
        {
            Show(MissionSpButton.Type.Tearoff, sheet.DisplayName, sheet.HomeBanner, isBatch);
        }
        else if (MissionDataSingleton.GetSpecialMissionDictionary() is { Count: > 0 } events
            && MasterdataManager.Get<MstEventMissionGroupRecord>(events.GetAt(0).Key) is { } group)
        {
            Show(MissionSpButton.Type.Sp, group.DisplayName, group.HomeBanner, isBatch);
        }
    }

    private void Show(MissionSpButton.Type type, string? title, string? banner, bool isBatch)
    {
        if (banner.IsNullOrEmpty())
            _missionSpButton.Init(type, title ?? "", isBatch);
        else
            _missionSpBannerButton.Init(isBatch, banner);
        IsShown = true;
        _missionSpButton.IsShown = banner.IsNullOrEmpty();
        _missionSpBannerButton.IsShown = !banner.IsNullOrEmpty();
    }
}
