namespace Qel.Client.App;

/// <summary>Where players meet in a room, they know the map already.</summary>
public sealed class RoomMatchTimelineMapSelector : TimelineMapSelectorBase
{
    private readonly MapIcon _mapIcon = new(AnimatorStates.None) { Width = 150, Height = 190 };

    public RoomMatchTimelineMapSelector() => Layout = _mapIcon;

    public override void InitSelector(IReadOnlyList<long> list)
    {
        if (list is [var map, ..])
            _mapIcon.SetIcon(map);
    }
}
