namespace Qel.Client.App;

/// <summary>What the mission dialogs share: tabs with missions whose rewards the player claims, one by one or all of a tab.</summary>
public abstract class MissionDialogMainBase : DialogContents
{
    private readonly TabListManager _tabListManager = new() { Stretch = new Border(30, 30, 30, 52), RoomAtEnd = 290 };
    private readonly OvButton _bundleButton;
    private readonly Words _allClearObj = new("ぜんぶ クリア！") { Font = Fonts.Head, Anchor = Anchor.MiddleCenter, Wraps = false, IsShown = false };
    private MissionTabType[] _missionTabTypes = [];
    private MissionMainBase[] _pages = [];

    protected MissionDialogMainBase()
    {
        (Width, Height) = (1130, 640);
        _bundleButton = new OvButton(Words.Of("まとめて うけとる"), ButtonLook.Leaf, OnClickGetBundle) { Anchor = Anchor.UpperRight, X = -40, Y = -44, Width = 270, Height = 60, IsShown = false };
        Children = [_tabListManager, _allClearObj, _bundleButton];
        _tabListManager.OnChangeTab.AddListener(OnChangeTab);
    }

    /// <summary>Shows the missions as soon as they are known.</summary>
    public void Init() => StartRoutine(WaitResponseRoutine());

    /// <summary>Claims a mission's rewards.</summary>
    public void OnClickGetOne(long missionId)
    {
    }

    /// <summary>Claims all that can be claimed on the tab.</summary>
    public void OnClickGetBundle()
    {
    }

    /// <summary>The missions have come, or changed: the place for <see cref="SetTabs"/>.</summary>
    protected abstract void InitEvery();

    /// <summary>Counts on each tab what can be claimed there.</summary>
    protected abstract void SetBatch();

    /// <summary>Fills a tab, which shows now.</summary>
    protected abstract void OnChangeTab(MissionTabType tab);

    /// <summary>Puts the tabs in place. Pages that were there before stay, and the chosen one stays chosen.</summary>
    protected void SetTabs(params (MissionTabType Type, MissionMainBase Page)[] tabs)
    {
        (_missionTabTypes, _pages) = ([.. tabs.Select(tab => tab.Type)], [.. tabs.Select(tab => tab.Page)]);
        _tabListManager.SetPages([.. _pages.Select(page => (page.TabText, (Element)page))]);
    }

    /// <summary>There is nothing left to do on the tab.</summary>
    protected void ShowAllClear(bool isShown) => _allClearObj.IsShown = isShown;

    /// <summary>Offers to claim all of the tab at once.</summary>
    protected void ShowBundleButton(bool isShown, bool isEnabled)
    {
        _bundleButton.IsShown = isShown;
        _bundleButton.SetEnable(isEnabled);
    }

    private IEnumerator WaitResponseRoutine()
    {
        yield return Wait.Until(() => !MissionDataSingleton.WaitingResponse);
        InitEvery();
        SetBatch();
        _tabListManager.ChangeTab(_tabListManager.Page());
    }

    private void OnChangeTab(int index)
    {
        foreach (var (place, page) in _pages.Index())
        {
            page.SetActiveTab(place == index);
            if (place == index)
                page.PlayButtonInAnimation();
            else
                page.PlayButtonOutAnimation();
        }

        if (index < _missionTabTypes.Length)
            OnChangeTab(_missionTabTypes[index]);
    }
}
