namespace Qel.Shared.Master;

/// <summary>A master row as the battle simulation reads it: its numbers, in a fixed layout.</summary>
public interface IBridgeRecord<TMaster> where TMaster : IMasterRecord
{
    /// <summary>Takes over every number of the row unchanged; fillers stay as they are.</summary>
    void Copy(TMaster data);
}
