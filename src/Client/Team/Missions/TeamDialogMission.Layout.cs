/*
 * Builds the mission window: two tabs, each over a grid of its own, and the limit display in the
 * upper right corner. Each grid fills its rows through the Show overload for its row type.
 * ShowLists sets how many rows there are.
 */
namespace Qel.Client.App;

public sealed partial class TeamDialogMission
{
    private readonly EndlessGrid<TeamMissionListItem> _missionGrid;
    private readonly EndlessGrid<TeamMissionMemberItem> _memberGrid;
    /// <summary>
    /// In the same order as the tab pages, since OnChangeTab picks the grid by tab index.
    /// </summary>
    private readonly EndlessGrid[] _gridList;
    private readonly TabListManager _tabListManager;
    private readonly TeamMissionLimit _limit = new() { Anchor = Anchor.UpperRight, X = -40, Y = -40 };

    public TeamDialogMission()
    {
        (Width, Height) = (1130, 640);
        _missionGrid = new(() => new TeamMissionListItem(), Show) { FillsWidth = true, Spacing = new(0, 8) };
        _memberGrid = new(() => new TeamMissionMemberItem(), Show) { FillsWidth = true, Spacing = new(0, 8) };
        _gridList = [_missionGrid, _memberGrid];
        _tabListManager = new()
        {
            Stretch = new Border(30, 30, 30, 52), RoomAtEnd = 430,
            Pages = [(Message.Get(MstMessageEnum.Mission), _missionGrid), (Words.Of("みんなの がんばり"), _memberGrid)],
        };
        Children = [_tabListManager, _limit];
    }
}
