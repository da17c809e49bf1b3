using System.Buffers.Binary;
using System.Security.Cryptography;
using Qel.Client.Native;

namespace Qel.Client.App;

/// <summary>
/// Protects the game's own files. A file is the length of its content, the content and zeros up to a whole block, all
/// of it encrypted; nothing stands before it.
/// </summary>
public sealed class OvCryptor : ICryptor
{
    private const int BlockSize = 16;

    public byte[] Encrypt(byte[] data)
    {
        var block = new byte[(data.Length + sizeof(int) + BlockSize - 1) / BlockSize * BlockSize];
        BinaryPrimitives.WriteInt32LittleEndian(block, data.Length);
        data.CopyTo(block, sizeof(int));
        using var aes = CreateAes();
        return aes.EncryptCbc(block, new byte[BlockSize], PaddingMode.None);
    }

    /// <summary>What isn't one of its own files comes back as it is.</summary>
    public byte[] Decrypt(byte[] data)
    {
        if (data.Length < BlockSize || data.Length % BlockSize != 0)
            return data;

        using var aes = CreateAes();
        var block = aes.DecryptCbc(data, new byte[BlockSize], PaddingMode.None);
        var length = BinaryPrimitives.ReadInt32LittleEndian(block);
        return length >= 1 && length <= block.Length - sizeof(int) ? block[sizeof(int)..(sizeof(int) + length)] : data;
    }

    private static Aes CreateAes()
    {
        var aes = Aes.Create();
        aes.Key = InstallationKey.Bytes;
        return aes;
    }
}
