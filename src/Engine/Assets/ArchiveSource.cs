namespace Qel.Engine;

/// <summary>The assets of an archive; what is damaged in it is reported and left to the next source.</summary>
/// <param name="archive">Where they lie.</param>
/// <param name="onDamage">Called for each damaged asset, on any thread.</param>
public sealed class ArchiveSource(Archive archive, Action? onDamage = null) : IAssetSource
{
    public object? Load(string path)
    {
        if (archive.Find(path) is not { } entry)
            return null;

        try
        {
            return archive.Read(entry);
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            Log.Warn(e.Message);
            onDamage?.Invoke();
            return null;
        }
    }
}
