/*
 * Lists a raid's missions in a grid that asks for a row by index, so Initialize only swaps the
 * array and the count.
 */
using Qel.Shared.Subjugation;

namespace Qel.Client.App;

/// <summary>What else can be done in a raid.</summary>
public sealed class TeamDialogRaidMission : DialogContents
{
    private readonly EndlessGrid<TeamRaidMissionListItem> _grid;
    private MissionData[] _missions = [];

    public TeamDialogRaidMission()
    {
        (Width, Height) = (920, 520);
        _grid = new(() => new TeamRaidMissionListItem(), (row, index) => row.Initialize(_missions[index]))
        {
            FillsWidth = true, Spacing = new(0, 8), EmptyText = Words.Of("ミッションは ありません"),
        };
        Layout = new Column { Padding = WindowLook.Page, Align = Align.Stretch, Children = [_grid] };
    }

    public void Initialize(MissionData[]? missions)
    {
        _missions = missions ?? [];
        // Set after the array, because the rows index into _missions; a null list has become an
        // empty one and counts 0.
        _grid.MaxItemCount = _missions.Length;
    }
}
