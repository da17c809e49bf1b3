using System.Security.Cryptography;

namespace Qel.Client.Native;

/// <summary>
/// The secret of this installation: made on the first start and readable only for the user who plays. All settings hang
/// on it. So it is kept twice, each time with its digest, and a new one is made only where there is none.
/// </summary>
public static class InstallationKey
{
    private const int Length = 32;

    /// <summary>A failure stays for the whole run: settings aren't written then, as they would replace better ones.</summary>
    private static readonly Lazy<byte[]> _bytes = new(() => Load(FileUtil.PersistentDataPath));

    public static byte[] Bytes => _bytes.Value;

    /// <exception cref="IOException">There is a key, but it can't be read now, or there is no place for a new one.</exception>
    public static byte[] Load(string folder)
    {
        string[] paths = [Path.Combine(folder, "Installation.key"), Path.Combine(folder, "Installation.copy")];
        // Games that are opened together have to agree on one key.
        using var turn = Array.TrueForAll(paths, path => Read(path) is not null) ? null : WaitForTurn(folder);
        var key = paths.Select(Read).FirstOrDefault(copy => copy is not null);
        if (key is null)
        {
            if (Array.Find(paths, IsLocked) is { } locked)
                throw new IOException($"{locked} can't be read.");

            key = RandomNumberGenerator.GetBytes(Length);
            Write(paths[0], key);
        }

        if (Array.Find(paths, path => Read(path) is null && !IsLocked(path)) is { } missing)
            Restore(missing, key);
        return key;
    }

    /// <summary>Null where no file can be made.</summary>
    private static FileStream? WaitForTurn(string folder)
    {
        Directory.CreateDirectory(folder);
        for (var tries = 0; tries < 100; tries++)
        {
            try
            {
                return new FileStream(Path.Combine(folder, "Installation.lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(10);
            }
            catch (UnauthorizedAccessException)
            {
                return null;
            }
        }

        return null;
    }

    private static void Restore(string path, byte[] key)
    {
        try
        {
            Write(path, key);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The key has no second copy: {e.Message}");
        }
    }

    private static bool IsLocked(string path) => Path.Exists(path) && FileUtil.ReadAllBytes(path) is null;

    /// <summary>Older installations have it without a digest.</summary>
    private static byte[]? Read(string path) =>
        FileUtil.ReadAllBytes(path) is { Length: >= Length } file
            && (file.Length == Length || SHA256.HashData(file.AsSpan(0, Length)).AsSpan().SequenceEqual(file.AsSpan(Length)))
            ? file[..Length]
            : null;

    private static void Write(string path, byte[] key) =>
        FileUtil.WriteAllBytes(path, [.. key, .. SHA256.HashData(key)], onlyForOwner: true);
}
