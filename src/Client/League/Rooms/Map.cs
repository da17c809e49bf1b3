/*
 * Fills a grid with one button for chance and one for each map record above 0, and marks the
 * buttons of the chosen map. Init must run once after construction: it builds the buttons and
 * marks the present map without raising ChangeMapIdEvent. A tap goes from MapButton to the handler
 * in AddButton, which moves the mark and then reports the map.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>Chooses the map of a room, or leaves it to chance.</summary>
public sealed class Map : DialogContents
{
    /// <summary>
    /// Five cells take 5 * 150 + 4 * 16 = 814, and with 8 + 26 of padding 848, which fits the
    /// view's width of 860.
    /// </summary>
    private const int Columns = 5;

    private readonly Engine.Grid _maps = new()
    {
        Columns = Columns, CellSize = new(150, 190), Spacing = new(16), Padding = new Border(8, 8, 26, 8),
    };
    private readonly List<MapButton> _mapButtonList = [];

    public Map() => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons,
        Children = [new ScrollView
        {
            Width = 860, Height = 390, Content = _maps,
            Movement = ScrollMovement.Clamped, VerticalBar = new OvScrollBar(),
        }],
    };

    /// <summary>Gets the stage; 0 for any.</summary>
    public event Action<long>? ChangeMapIdEvent;

    public void Init(long stageId)
    {
        AddButton(0);
        foreach (var row in MasterdataManager.All<MstRoommatchMapRuleRecord>().Where(row => row.MapId > 0))
            AddButton(row.MapId);
        Select(stageId);
    }

    private void AddButton(long map)
    {
        var button = _maps.Add(new MapButton(map));
        button.ButtonEvent += chosen =>
        {
            Select(chosen);
            ChangeMapIdEvent?.Invoke(chosen);
        };
        _mapButtonList.Add(button);
    }

    private void Select(long map) => _mapButtonList.ForEach(button => button.SetActiveSelect(button.MapId == map));
}
