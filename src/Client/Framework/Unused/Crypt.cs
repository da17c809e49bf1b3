using System.Security.Cryptography;
using System.Text;

namespace Qel.Client.Native;

/// <summary>AES with a key and start vectors that are texts.</summary>
public static class Crypt
{
    public const int EncryptIvCount = 16;

    private const string IvChars = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>32 letters. Unless somebody sets one, each installation has its own.</summary>
    public static string EncryptKey { get => field ??= Convert.ToHexStringLower(InstallationKey.Bytes)[..32]; set; }

    public static string CreateRandomIv() => RandomNumberGenerator.GetString(IvChars, EncryptIvCount);

    public static byte[] Encrypt(byte[] data, string iv)
    {
        using var aes = CreateAes();
        return aes.EncryptCbc(data, Encoding.UTF8.GetBytes(iv));
    }

    public static byte[] Decrypt(byte[] data, string iv)
    {
        using var aes = CreateAes();
        return aes.DecryptCbc(data, Encoding.UTF8.GetBytes(iv));
    }

    private static Aes CreateAes()
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(EncryptKey);
        return aes;
    }
}
