/*
 * Holds three tabs of battles and a close button. After construction the caller runs Init once,
 * which listens for tab changes, opens the first tab and ties CloseCallback to the end of the
 * parent dialog. From then on each reported change goes to OnChangeTab, which starts that tab's
 * request.
 */
namespace Qel.Client.App;

/// <summary>The window onto other players' battles: those that run, those that can be seen again, and the player's own.</summary>
public sealed class LeagueHblDialog : DialogContents
{
    private readonly LeagueWatchingTabContent _leagueWatchingTabContent = new();
    private readonly LeagueReplayTabContent _leagueReplayTabContent = new();
    private readonly LeagueHistoryTabContent _leagueHistoryTabContent = new();
    private readonly TabListManager _tabListManager;
    /// <summary>
    /// Belongs to UpdateInStandby and has nothing to do with the method Init.
    /// </summary>
    private bool _init;

    public LeagueHblDialog()
    {
        (Width, Height) = (1130, 640);
        // The order of the pages gives the numbers that OnChangeTab goes by, so moving a page
        // means changing the switch there too.
        _tabListManager = new TabListManager
        {
            Stretch = new Border(30, 30, 30, 28),
            Pages =
            [
                (Words.Of("ライブ"), _leagueWatchingTabContent), (Message.Get(MstMessageEnum.Replay), _leagueReplayTabContent),
                (Words.Of("じぶんの バトル"), _leagueHistoryTabContent),
            ],
        };
        Children =
        [
            _tabListManager,
            new OvButton(Art.IconCross, ButtonLook.RoundMilk, OnTapClose)
            {
                Anchor = Anchor.UpperRight, X = 16, Y = 16, Se = OvButton.SeType.Cancel,
            },
        ];
    }

    /// <summary>
    /// Looked up only when the dialog ends, so it can still be set or changed after Init.
    /// </summary>
    public Action? CloseCallback { get; set; }

    /// <summary>Begins with that tab.</summary>
    public void Init(int tabIndex = 0)
    {
        // Listens before the first ChangeTab, so that a change reported by that call already
        // fetches the opening tab's list. A second Init would add the handlers again.
        _tabListManager.OnChangeTab.AddListener(OnChangeTab);
        _tabListManager.ChangeTab(tabIndex);
        if (Parent.IsAlive())
            Parent.OnDialogEnd += () => CloseCallback?.Invoke();
    }

    /// <summary>Every visit of a tab asks for its list anew.</summary>
    public void OnChangeTab(int i)
    {
        // A number without a tab gives null and starts nothing.
        var routine = i switch
        {
            0 => _leagueWatchingTabContent.SendGetCurrentBattles(),
            1 => _leagueReplayTabContent.SendGetReplayList(),
            2 => _leagueHistoryTabContent.SendGetUserReplayList(),
            _ => null,
        };
        if (routine is not null)
            StartRoutine(routine);
    }

    /// <summary>Once the window covers the stadium, nobody has to draw it.</summary>
    public override void UpdateInStandby()
    {
        if (_init)
            return;

        // Set before the conditions are checked, so there is one attempt only, even if the stadium
        // is off or its camera manager doesn't exist at that time.
        _init = true;
        if (GameSetting.EnableStadiumModel && HomeCameraActiveManager.Exists)
            HomeCameraActiveManager.Instance.SetActive(false);
    }

    public void OnTapClose()
    {
        if (Parent.IsAlive())
            Parent.OnTapClose();
    }
}
