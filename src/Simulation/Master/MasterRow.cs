namespace Qel.Simulation;

/// <summary>A master row that is used as it is.</summary>
internal sealed class MasterRow<TRow>(TRow row) where TRow : unmanaged
{
    public readonly TRow Row = row;
}
