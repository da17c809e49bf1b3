using Qel.Client.Native;

namespace Qel.Client;

/// <summary>
/// One record in a file: in MessagePack, protected by the installed cryptor, or as plain JSON. Any thread may use it. A
/// file that can't be understood is a <see cref="RecordFormatException"/>; one that isn't there has no record.
/// </summary>
public static class Serializer
{
    /// <summary>Without one, files are written as they are.</summary>
    public static ICryptor? Cryptor { get; set; }

    /// <summary>Without one, every file counts as valid.</summary>
    public static IValidator? Validator { get; set; }

    public static void SaveToMessagePack<T>(string path, T? obj) => FileUtil.WriteAllBytes(path, Protect(Records.Pack(obj)));

    /// <summary>Keeps a record as the server has packed it, to save asking for it again.</summary>
    public static void SavePacked(string path, byte[] packed) =>
        FileUtil.WriteAllBytes(path, Protect(packed), isReplaceable: true);

    /// <param name="path">The file with its extension.</param>
    /// <param name="data">The packed record, which digests are made of.</param>
    public static T? LoadFromMessagePack<T>(string path, out byte[]? data)
    {
        data = FileUtil.ReadAllBytes(path);
        if (data is null)
            return default;

        data = Cryptor?.Decrypt(data) ?? data;
        return Records.Unpack<T>(data);
    }

    public static void SaveToJson<T>(string path, T? obj) => FileUtil.WriteAllBytes(path, Records.ToJson(obj));

    /// <inheritdoc cref="LoadFromMessagePack"/>
    public static T? LoadFromJson<T>(string path, out byte[]? data)
    {
        data = FileUtil.ReadAllBytes(path);
        return data is null ? default : Records.FromJson<T>(data);
    }

    private static byte[] Protect(byte[] data) => Cryptor?.Encrypt(data) ?? data;
}
