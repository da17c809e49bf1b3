namespace Qel.Shared.Serialization;

/// <summary>What every marked class and structure is given: it names its own formatter, so there is no table of them all.</summary>
public interface IRecord
{
    Formatter Formatter { get; }
}
