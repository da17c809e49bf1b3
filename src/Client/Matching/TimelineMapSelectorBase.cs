namespace Qel.Client.App;

/// <summary>Shows before a match on which maps it may take place, and then on which one it does.</summary>
public abstract class TimelineMapSelectorBase : QelElement
{
    public virtual void InitSelector(IReadOnlyList<long> list) { }

    /// <summary>Takes the map's place in that list.</summary>
    public virtual void SetMap(int index) { }
}
