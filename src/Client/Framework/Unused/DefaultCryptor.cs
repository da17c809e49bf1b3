using System.Security.Cryptography;
using System.Text;

namespace Qel.Client.Native;

/// <summary>Protects a file and says in front of it how: its start vector and both lengths.</summary>
public sealed class DefaultCryptor : ICryptor
{
    public byte[] Encrypt(byte[] data)
    {
        // A vector that is used twice would tell that two files begin alike.
        var iv = Crypt.CreateRandomIv();
        var encrypted = Crypt.Encrypt(data, iv);
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(iv.Length);
        writer.Write(Encoding.ASCII.GetBytes(iv));
        writer.Write(data.Length);
        writer.Write(encrypted.Length);
        writer.Write(encrypted);
        return file.ToArray();
    }

    /// <exception cref="RecordFormatException">It is damaged, or was written with another key.</exception>
    public byte[] Decrypt(byte[] data)
    {
        try
        {
            return Read(data);
        }
        catch (Exception e) when (e is EndOfStreamException or ArgumentException or CryptographicException)
        {
            throw new RecordFormatException($"A protected file can't be read: {e.Message}");
        }
    }

    private static byte[] Read(byte[] data)
    {
        using var reader = new BinaryReader(new MemoryStream(data));
        var iv = Encoding.ASCII.GetString(reader.ReadBytes(reader.ReadInt32()));
        var length = reader.ReadInt32();
        var content = Crypt.Decrypt(reader.ReadBytes(reader.ReadInt32()), iv);
        return content.Length == length ? content : content[..length];
    }
}
