namespace Qel.Shared.Master;

/// <summary>A row that holds for a time: from its start, before its end.</summary>
public interface IDatedRecord : IMasterRecord
{
    DateTime StartTime { get; set; }

    DateTime EndTime { get; set; }
}
