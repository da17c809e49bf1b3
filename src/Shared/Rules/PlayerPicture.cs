/*
 * Turns an uploaded PNG into RGBA pixels, or gives null. Decode walks through the chunks, takes
 * the number of channels from IHDR and gathers the IDAT data; at IEND it hands both to Unpack.
 * Unpack inflates the rows, lets Unfilter restore each one from the row above, and widens the
 * pixels to four bytes. Its buffers are sized by Side and the channels, not by lengths that the
 * file states.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Qel.Shared.Rules;

/// <summary>
/// A picture that a player has uploaded: a PNG of one size in full colours. It comes from strangers, so nothing in it decides
/// how much memory it takes.
/// </summary>
public static class PlayerPicture
{
    public const int Side = 256;
    public const int LargestFile = 512 << 10;

    /// <summary>
    /// What a chunk takes besides its data: 4 bytes each for length, type and checksum.
    /// </summary>
    private const int ChunkFrame = 12;
    private const int HeaderLength = 13;
    private const int BytesOfColor = 4;

    private static ReadOnlySpan<byte> Signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A];

    /// <summary>Four bytes for each pixel, the top row first; null for anything else than such a picture.</summary>
    public static byte[]? Decode(ReadOnlySpan<byte> file)
    {
        if (file.Length > LargestFile || !file.StartsWith(Signature))
            return null;

        var channels = 0;
        var packed = new MemoryStream();
        for (var rest = file[Signature.Length..]; rest.Length >= ChunkFrame;)
        {
            var length = BinaryPrimitives.ReadUInt32BigEndian(rest);
            // The loop's condition keeps the right side from being negative. Past this check the
            // length fits an int, so the casts and slices below stay within the file.
            if (length > rest.Length - ChunkFrame)
                return null;

            var type = rest.Slice(4, 4);
            var data = rest.Slice(8, (int)length);
            if (type.SequenceEqual("IHDR"u8))
                channels = ChannelsOf(data);
            else if (type.SequenceEqual("IDAT"u8))
                packed.Write(data);
            else if (type.SequenceEqual("IEND"u8))
                return channels > 0 ? Unpack(packed, channels) : null;
            rest = rest[(ChunkFrame + (int)length)..];
        }

        return null;
    }

    /// <summary>With or without transparency; 0 for another size or kind.</summary>
    private static int ChannelsOf(ReadOnlySpan<byte> header) =>
        header.Length == HeaderLength
        && BinaryPrimitives.ReadInt32BigEndian(header) == Side
        && BinaryPrimitives.ReadInt32BigEndian(header[4..]) == Side
            ? header[8..] switch { [8, 2, 0, 0, 0] => 3, [8, 6, 0, 0, 0] => 4, _ => 0 }
            : 0;

    private static byte[]? Unpack(MemoryStream packed, int channels)
    {
        var rowLength = Side * channels;
        // One filter byte stands before each row: with 3 channels that makes (768 + 1) * 256 =
        // 196864 bytes.
        var rows = new byte[(rowLength + 1) * Side];
        packed.Position = 0;
        try
        {
            using var stream = new ZLibStream(packed, CompressionMode.Decompress);
            stream.ReadExactly(rows);
            // The data has to end exactly here. Longer data is refused after one more byte;
            // shorter data has already thrown an EndOfStreamException, which is an IOException.
            if (stream.ReadByte() >= 0)
                return null;
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            return null;
        }

        var (pixels, former) = (new byte[Side * Side * BytesOfColor], new byte[rowLength]);
        for (var y = 0; y < Side; y++)
        {
            var row = rows.AsSpan(y * (rowLength + 1), rowLength + 1);
            if (!Unfilter(row[0], row[1..], former, channels))
                return null;

            // The next row's filters need this one restored, so it is kept only after Unfilter.
            // For the top row the array is still all zeros, as PNG wants it.
            row[1..].CopyTo(former);
            for (var x = 0; x < Side; x++)
            {
                var pixel = pixels.AsSpan((y * Side + x) * BytesOfColor, BytesOfColor);
                // Set before the copy: four channels overwrite it with the picture's own alpha,
                // three leave the pixel opaque.
                pixel[3] = byte.MaxValue;
                former.AsSpan(x * channels, channels).CopyTo(pixel);
            }
        }

        return pixels;
    }

    /// <summary>Rows tell how their bytes differ from what is left of them and above.</summary>
    private static bool Unfilter(int filter, Span<byte> row, byte[] above, int step)
    {
        if (filter > 4)
            return false;

        // Must run from left to right, as row[i - step] has to be restored before it is read. The
        // step is a whole pixel, so red builds on red.
        for (var i = 0; i < row.Length; i++)
        {
            var (left, up, corner) = i < step ? ((byte)0, above[i], (byte)0) : (row[i - step], above[i], above[i - step]);
            row[i] += filter switch
            {
                1 => left,
                2 => up,
                3 => (byte)((left + up) / 2),
                4 => Nearest(left, up, corner),
                _ => 0,
            };
        }

        return true;
    }

    private static byte Nearest(byte left, byte up, byte corner)
    {
        // Distances of left + up - corner from each neighbour, with equal terms cancelled. Left
        // 10, up 20 and corner 15 give 5, 5 and 0, so corner wins. Ties go to left, then up, an
        // order that PNG prescribes.
        var (toLeft, toUp, toCorner) = (Math.Abs(up - corner), Math.Abs(left - corner), Math.Abs(left + up - 2 * corner));
        return toLeft <= toUp && toLeft <= toCorner ? left : toUp <= toCorner ? up : corner;
    }
}
