namespace Qel.Server;

/// <summary>Another program works in the folder.</summary>
public sealed class DataFolderInUseException(string folder, Exception inner) : IOException($"Another game uses {folder}.", inner);

/// <summary>Lets one program at a time work in a folder.</summary>
public static class FolderLock
{
    /// <summary>What Linux, macOS and Windows say when another program holds a file.</summary>
    private static readonly int[] _taken = [11, 35, unchecked((int)0x80070020)];

    /// <summary>The folder is the program's own until it disposes of this, or ends in whatever way.</summary>
    /// <exception cref="DataFolderInUseException">Another program has it.</exception>
    public static IDisposable Take(string folder)
    {
        try
        {
            return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (_taken.Contains(e.HResult))
        {
            throw new DataFolderInUseException(folder, e);
        }
    }
}
