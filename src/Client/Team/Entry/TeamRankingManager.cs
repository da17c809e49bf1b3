using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>Teams in the order of their power.</summary>
public sealed class TeamRankingManager : QelElement
{
    private readonly long _myTeamId;
    private readonly EndlessGrid<TeamRankingItem> _endlessGrid;
    private readonly (TeamRankingOrder Order, OutlineTeamData Team)[] _teams;

    /// <param name="raw">What the server has said.</param>
    /// <param name="myTeamId">The player's own; 0 without one.</param>
    /// <param name="isFocusMyTeam">The list begins with it.</param>
    public TeamRankingManager(ProtocolCmdAppTeamRankingResponse? raw, long myTeamId, bool isFocusMyTeam = false)
    {
        _myTeamId = myTeamId;
        _teams =
        [
            .. from order in raw?.RankingOrders ?? []
               join team in raw?.RankingDatas ?? [] on order.TeamId equals team.TeamID
               select (order, team),
        ];
        _endlessGrid = new(() => new TeamRankingItem(OnInfoButton), OnUpdateItem)
        {
            Stretch = 0, FillsWidth = true, Spacing = new(0, 8),
            EmptyText = Message.Get(MstMessageEnum.TeamSearchNotFound),
            MaxItemCount = _teams.Length,
        };
        Children = [_endlessGrid];
        if (isFocusMyTeam && Array.FindIndex(_teams, each => each.Order.TeamId == myTeamId) is var own and >= 0)
            _endlessGrid.Focus(own);
    }

    /// <summary>The player has asked to join a team; true if that went well.</summary>
    public event Action<bool>? TeamJoinEvent;

    private void OnUpdateItem(TeamRankingItem item, int index)
    {
        var (order, team) = _teams[index];
        item.Init(_myTeamId >= 1 && _myTeamId == order.TeamId, team, order.Order);
    }

    private void OnInfoButton(long teamId) =>
        StartRoutine(TeamUtility.OpenTeamInfo(teamId, this, isCompleted => TeamJoinEvent?.Invoke(isCompleted)));
}
