/*
 * Keeps the finished battles of the last reply and shows those of one league at a time.
 * SendGetReplayList stores them sorted; the arrows then change the league id, and ShowLeague
 * filters the stored array again without a new request. The league id is static, so a window
 * opened later starts at the league last chosen.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>Battles to see again, league by league.</summary>
public sealed class LeagueReplayTabContent : LeagueHblTab
{
    /// <summary>The league shown last, by whichever window; 0 before the first.</summary>
    private static long _replayLeagueId;

    private readonly Label _replayLeague = new()
    {
        Font = Fonts.Head, Width = 260, Height = 40, Fit = (16, 28), Alignment = Anchor.MiddleCenter,
    };
    private readonly ReplayList _list = new(LeagueReplayItem.ViewType.Hbl, LeagueManager.DialogType.WatchingReplayDialog);
    private ReplayInfo[] _replayInfoList = [];

    public LeagueReplayTabContent()
    {
        if (_replayLeagueId == 0)
            _replayLeagueId = UserDataSingleton.Instance.userData.LeagueId;
        var left = new OvButton(Art.IconBack, ButtonLook.RoundSky, () => ChangeLeague(-1)) { Width = 52, Height = 52 };
        var right = new OvButton(Art.IconNext, ButtonLook.RoundSky, () => ChangeLeague(1)) { Width = 52, Height = 52 };
        Layout = Arrange(new Row { Children = [left, _replayLeague, right] }, _list);
    }

    public IEnumerator SendGetReplayList() => Fetch(ProtocolHome.Instance.SendGetLeagueReplayList(), reply =>
    {
        if (reply.ReplayInfoList is null)
            return;

        // OfType drops null entries. The highest battle id comes first, and the filter in
        // ShowLeague keeps that order.
        _replayInfoList = [.. reply.ReplayInfoList.OfType<ReplayInfo>().OrderByDescending(replay => replay.BattleId)];
        ShowLeague();
    });

    /// <summary>A battle between leagues counts for the lower one.</summary>
    private static long LeagueOf(ReplayInfo replay) => Math.Min(replay.LeagueIds.At(0), replay.LeagueIds.At(2));

    /// <summary>Beyond the last league comes the first one.</summary>
    private void ChangeLeague(int relative)
    {
        if (DataManager.GetMstLeagueRecords() is not [var lowest, ..] leagues)
            return;

        // With leagues 1 to 10, a step right from 10 wishes for 11 and gets 1; a step left from 1
        // wishes for 0 and gets 10. This needs the records in ascending order of id.
        var (first, last, wish) = (lowest.LeagueId, leagues[^1].LeagueId, _replayLeagueId + relative);
        _replayLeagueId = wish > last ? first : wish < first ? last : wish;
        ShowLeague();
    }

    private void ShowLeague()
    {
        // A league without a record leaves only the word for league, since null joins as empty
        // text.
        _replayLeague.Text = MasterdataManager.Get<MstLeagueIdRecord>(_replayLeagueId)?.GetName() + Message.Get(MstMessageEnum.League);
        _list.Show(_replayInfoList.Where(replay => LeagueOf(replay) == _replayLeagueId));
    }
}
