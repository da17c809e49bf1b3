namespace Qel.Client.App;

/// <summary>A list of machines, of which a team may have several one day.</summary>
public sealed class TeamCraftMachineList : QelElement
{
    private const int Machines = 4;

    private readonly EndlessGrid<TeamCraftMachineContent> _endlessGrid = new(() => new TeamCraftMachineContent(), static (_, _) => { })
    {
        Stretch = 0, FillsWidth = true, Spacing = new(0, 8),
    };

    public TeamCraftMachineList() => Children = [_endlessGrid];

    public void Init() => _endlessGrid.MaxItemCount = Machines;
}
