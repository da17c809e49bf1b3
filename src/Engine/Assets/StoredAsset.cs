using System.IO.Compression;
using System.Text;

namespace Qel.Engine;

/// <summary>An asset as an archive stores it. Pictures are many times smaller by then.</summary>
/// <param name="Kind">Of its format.</param>
/// <param name="Bytes">What is written, packed or not.</param>
/// <param name="Length">Of its bytes when they aren't packed.</param>
public sealed record StoredAsset(string Kind, ReadOnlyMemory<byte> Bytes, int Length)
{
    /// <param name="asset">A picture sheet, mesh, text or anything else that has a format.</param>
    /// <param name="packs">Makes it as small as it can be.</param>
    public static StoredAsset Of(object asset, bool packs)
    {
        var format = AssetFormat.For(asset.GetType());
        using var memory = new MemoryStream();
        using (var writer = new BinaryWriter(memory, Encoding.UTF8, leaveOpen: true))
            format.Write(writer, asset);
        var bytes = memory.GetBuffer().AsMemory(0, (int)memory.Length);
        var packed = packs ? Pack(bytes.Span) : null;
        return new(format.Kind, packed is not null && packed.Length < bytes.Length ? packed : bytes, bytes.Length);
    }

    private static byte[] Pack(ReadOnlySpan<byte> bytes)
    {
        using var memory = new MemoryStream();
        using (var packer = new DeflateStream(memory, CompressionLevel.Fastest, leaveOpen: true))
            packer.Write(bytes);
        return memory.ToArray();
    }
}
