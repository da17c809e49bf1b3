namespace Qel.Client;

/// <summary>The game's folders, and whole files. Any thread may use it.</summary>
public static class FileUtil
{
    /// <summary>Files that come with the program.</summary>
    public static string StreamingAssetsPath => Folders.Program;

    public static string TemporaryCachePath => Folders.Cache;

    public static string PersistentDataPath => Folders.Data;

    /// <summary>Another game has the folders now, so this one leaves all files as they are.</summary>
    public static bool IsReadOnly { get; set; }

    /// <summary>Another folder for everything that the game keeps, if set.</summary>
    public static string UserDocumentsPath { get; set; } = "";

    public static string GetDocumentsPath() => UserDocumentsPath.IsNullOrEmpty() ? PersistentDataPath : UserDocumentsPath;

    /// <summary>The content, or null when the file can't be read.</summary>
    public static byte[]? ReadAllBytes(string path) => Read(path, File.ReadAllBytes);

    /// <inheritdoc cref="ReadAllBytes"/>
    public static string? ReadAllText(string path) => Read(path, File.ReadAllText);

    /// <summary>Deletes a folder with all that can be had again. What somebody still uses stays.</summary>
    public static void DeleteFolder(string path)
    {
        try
        {
            if (!IsReadOnly && Directory.Exists(path))
                Directory.Delete(path, recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Info($"Not all of {path} could be deleted: {e.Message}");
        }
    }

    /// <summary>
    /// Replaces a file. The new one is written beside it and takes its place when it is whole, so that a crash at any
    /// moment leaves the old or the new one.
    /// </summary>
    /// <param name="path">Missing folders are made.</param>
    /// <param name="bytes">The whole content.</param>
    /// <param name="onlyForOwner">No other user of the device can read it.</param>
    /// <param name="isReplaceable">It can be got again, so nobody has to wait for the disk.</param>
    public static void WriteAllBytes(string path, ReadOnlySpan<byte> bytes, bool onlyForOwner = false, bool isReplaceable = false)
    {
        if (IsReadOnly)
            return;

        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        var newPath = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (onlyForOwner && !OperatingSystem.IsWindows()) // there the folder is the user's alone
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(newPath, options))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: !isReplaceable);
        }

        File.Move(newPath, path, overwrite: true);
    }

    private static T? Read<T>(string path, Func<string, T> read) where T : class
    {
        try
        {
            return read(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
