namespace Qel.Shared.Master;

/// <summary>Master tables by their names, such as MstUnit. Names that no table has are passed over.</summary>
public interface IMasterPack
{
    object? Get(string? name);

    void Set(string? name, object? data);
}
