namespace Qel.Client.App;

/// <summary>Explains an event: how long it lasts, where and by which rules it is fought, and what its wins bring in each league.</summary>
public sealed class TriArenaInfoDialog : DialogContents
{
    private readonly TriArenaInfoBasic _triArenaInfoBasic = new();
    private readonly TriArenaInfoTotalScoreReward _triArenaInfoTotalScoreReward = new();
    private readonly TabListManager _tabs;
    private MstTriBaseRecord? _mstTriBaseRecord;

    /// <param name="state">While the battles are on, the rules stand alone and need less room.</param>
    public TriArenaInfoDialog(TriArenaState.State state)
    {
        (Width, Height) = (1000, state == TriArenaState.State.Battle ? 524 : 640);
        _tabs = new TabListManager { Pages = [(Words.Of("ルール"), _triArenaInfoBasic), (Words.Of("ごほうび"), _triArenaInfoTotalScoreReward)] };
        Layout = new Column { Padding = WindowLook.Page, Align = Align.Stretch, Children = [_tabs] };
        _tabs.OnChangeTab.AddListener(tab => Show((Tab)tab));
    }

    public enum Tab
    {
        None = -1,
        Basic,
        TotalScoreReward,
    }

    /// <summary>While the battles are on, the page itself shows what they bring.</summary>
    public void Init(TriArenaState.State state, long triArenaId)
    {
        _mstTriBaseRecord = MasterdataManager.Get<MstTriBaseRecord>(triArenaId);
        _tabs.SetActiveTab((int)Tab.TotalScoreReward, state != TriArenaState.State.Battle);
        SelectTab(Tab.Basic);
    }

    public void SelectTab(Tab tab) => _tabs.ChangeTab((int)tab);

    private void Show(Tab tab)
    {
        if (_mstTriBaseRecord is not { } season)
            return;

        if (tab == Tab.Basic)
        {
            _triArenaInfoBasic.Init(
                (season.End.Date - season.Start.Date).Days, season.StageId, season.MainRuleIconId, season.SubRuleIconId);
        }
        else
        {
            _triArenaInfoTotalScoreReward.Init(
                season.Id,
                DataManager.Instance.TriArenaUserData?.LeagueId ?? UserDataSingleton.Instance.userData.LeagueId);
        }
    }
}
