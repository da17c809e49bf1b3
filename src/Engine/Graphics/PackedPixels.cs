using System.Buffers.Binary;
using System.IO.Compression;

namespace Qel.Engine;

/// <summary>What a PNG file holds. A small file can unpack to gigabytes, whatever size it claims to have.</summary>
internal static class PackedPixels
{
    private const int BytesPerPixel = 8;
    private const int LongestRows = 16;

    private static readonly byte[] _signature = [0x89, .. "PNG\r\n\x1A\n"u8];

    /// <summary>Unpacks it piece by piece, and keeps nothing. Files of other kinds always fit.</summary>
    public static bool Fit(byte[] file, int width, int height)
    {
        if (!file.AsSpan().StartsWith(_signature))
            return true;

        using var pixels = new DeflateStream(Join(file), CompressionMode.Decompress);
        // Each row begins with a byte of its own, or with two where the file stores its rows in several passes.
        var room = ((long)width * BytesPerPixel + 2) * height + LongestRows;
        var piece = new byte[1 << 16];
        while (room >= 0 && pixels.Read(piece) is > 0 and var count)
            room -= count;
        return room >= 0;
    }

    /// <summary>They lie in as many chunks as the writer liked: length, name, data, checksum.</summary>
    private static MemoryStream Join(byte[] file)
    {
        const int around = 12;
        var (packed, header) = (new MemoryStream(), 2);
        for (var rest = file.AsMemory(_signature.Length); rest.Length >= around;)
        {
            var name = rest.Span[4..8];
            var data = rest[8..^4][..(int)Math.Min(BinaryPrimitives.ReadUInt32BigEndian(rest.Span), rest.Length - around)];
            if (name.SequenceEqual("IDAT"u8))
                packed.Write(data.Span);
            else if (name.SequenceEqual("CgBI"u8)) // these leave the two bytes out that others begin with
                header = 0;
            rest = rest[(data.Length + around)..];
        }

        packed.Position = Math.Min(header, packed.Length);
        return packed;
    }
}
