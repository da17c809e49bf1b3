/*
 * Fetches the player's own battles through the shared Fetch, which hands an accepted reply to
 * Take; Take filters, sorts, keeps and shows them.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>The player's own last battles.</summary>
public sealed class LeagueHistoryTabContent : LeagueHblTab
{
    private readonly ReplayList _list = new(LeagueReplayItem.ViewType.History, LeagueManager.DialogType.WatchingHistoryDialog);
    /// <summary>
    /// Also tells whether to ask again: as long as it is empty, be it after a refusal or a reply
    /// without a fitting battle, the next visit sends a new request.
    /// </summary>
    private ReplayInfo[] _replayInfoList = [];

    public LeagueHistoryTabContent() => Layout = Arrange(new Row(), _list);

    /// <summary>Nothing is added to them while the window is open, so they are asked for once.</summary>
    public IEnumerator SendGetUserReplayList() =>
        _replayInfoList.Length > 0
            ? Enumerable.Empty<object>().GetEnumerator()
            : Fetch(ProtocolHome.Instance.SendGetUserReplayList(), Take);

    private void Take(ProtocolCmdAppUserGetBattleHistoryResponse reply)
    {
        // A reply without a list leaves the kept battles and the shown ones untouched.
        if (reply.BattleHistories is null)
            return;

        var player = UserDataSingleton.Instance.userData.UserId;
        // OfType drops null entries, and battles whose UserIds are missing or lack the player go
        // too; the highest BattleId comes first.
        _replayInfoList =
        [
            .. reply.BattleHistories.OfType<ReplayInfo>()
                .Where(replay => replay.UserIds?.Any(id => id == player) == true).OrderByDescending(replay => replay.BattleId),
        ];
        _list.Show(_replayInfoList);
    }
}
