using System.Security.Cryptography;

namespace Qel.Client.Native;

/// <summary>The secret of this installation: made on the first start and readable only for the user who plays.</summary>
internal static class InstallationKey
{
    private const int Length = 32;

    private static readonly Lazy<byte[]> _bytes = new(Load);

    public static byte[] Bytes => _bytes.Value;

    private static byte[] Load()
    {
        var path = Path.Combine(FileUtil.PersistentDataPath, "Installation.key");
        if (FileUtil.ReadAllBytes(path) is { Length: Length } key)
            return key;

        key = RandomNumberGenerator.GetBytes(Length);
        FileUtil.WriteAllBytes(path, key, onlyForOwner: true);
        return key;
    }
}
