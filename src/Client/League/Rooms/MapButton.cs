/*
 * Wraps a CommonMapIcon as one cell of the map grid: a tap raises ButtonEvent with the button's
 * own MapId, and the owner sets the mark through SetActiveSelect.
 */
namespace Qel.Client.App.RoomMatch;

/// <summary>A map to choose.</summary>
public sealed class MapButton : QelElement
{
    private readonly CommonMapIcon _icon = new() { IsToggle = false };

    /// <param name="mapId">The stage; 0 for any.</param>
    public MapButton(long mapId)
    {
        MapId = mapId;
        Layout = _icon;
        _icon.SetIcon(mapId, isRandom: mapId == 0, _ => ButtonEvent?.Invoke(MapId));
    }

    public event Action<long>? ButtonEvent;

    public long MapId { get; }

    public void SetActiveSelect(bool isSelected) => _icon.SetSelected(isSelected);
}
