namespace Qel.Client.App;

public abstract partial class MissionDialogMainBase
{
    private readonly TabListManager _tabListManager = new() { Stretch = new Border(30, 30, 30, 52), RoomAtEnd = 310 };
    private readonly OvButton _bundleButton;
    private readonly Words _allClearObj = new("ぜんぶ クリア！") { Font = Fonts.Head, Anchor = Anchor.MiddleCenter, IsShown = false };

    protected MissionDialogMainBase()
    {
        (Width, Height) = (1130, 640);
        _bundleButton = new OvButton(Words.Of("まとめて 受けとる"), ButtonLook.Leaf, OnClickGetBundle)
        {
            Anchor = Anchor.UpperRight, X = -40, Y = -42, Width = 270, Height = 54, IsShown = false,
        };
        Children = [_tabListManager, _allClearObj, _bundleButton];
        _tabListManager.OnChangeTab.AddListener(OnChangeTab);
    }

    /// <summary>Whoever claims has a tab before him.</summary>
    private MissionMainBase Current => _pages[_tabListManager.Page()];

    /// <summary>There is nothing left to do on the tab.</summary>
    protected void ShowAllClear(bool isShown) => _allClearObj.IsShown = isShown;

    /// <summary>Offers to claim all of the tab at once, if there is something.</summary>
    protected void ShowBundleButton(bool isShown)
    {
        _bundleButton.IsShown = isShown;
        _bundleButton.SetEnable(isShown && Current.ClearBatch.GetCount() > 0);
    }
}
