namespace Qel.Engine;

/// <summary>The assets of an archive; what is damaged in it is reported and left to the next source.</summary>
public sealed class ArchiveSource(Archive archive) : IAssetSource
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
            return null;
        }
    }
}
