using System.Buffers;
using System.Buffers.Binary;
using K4os.Compression.LZ4;
using MessagePack;

namespace Qel.Shared.Serialization;

/// <summary>
/// MessagePack data in compressed form: an extension of type 99 with the plain length as a full integer and one LZ4 block.
/// Data under 64 bytes stays as it is.
/// </summary>
public static class Lz4Frame
{
    private const int SmallestSize = 64;
    private const int HeaderSize = 11;
    private const int LargestRatio = 255;
    private const byte Ext32 = 0xC9;
    private const sbyte ExtensionType = 99;
    private const byte Int32 = 0xD2;

    public static byte[] Compress(ReadOnlySpan<byte> plain)
    {
        if (plain.Length < SmallestSize)
            return plain.ToArray();

        var buffer = ArrayPool<byte>.Shared.Rent(HeaderSize + LZ4Codec.MaximumOutputSize(plain.Length));
        try
        {
            var size = LZ4Codec.Encode(plain, buffer.AsSpan(HeaderSize));
            buffer[0] = Ext32;
            BinaryPrimitives.WriteInt32BigEndian(buffer.AsSpan(1), size + 5);
            buffer[5] = (byte)ExtensionType;
            buffer[6] = Int32;
            BinaryPrimitives.WriteInt32BigEndian(buffer.AsSpan(7), plain.Length);
            return buffer.AsSpan(0, HeaderSize + size).ToArray();
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    /// <summary>The plain data, in <paramref name="buffer"/> if it was compressed. Shorter forms of the lengths are read too.</summary>
    internal static ReadOnlyMemory<byte> Decompress(ReadOnlyMemory<byte> data, PooledBuffer buffer, int largestSize = int.MaxValue)
    {
        var reader = new MessagePackReader(data);
        if (data.IsEmpty || reader.NextMessagePackType != MessagePackType.Extension)
            return data;

        var header = reader.ReadExtensionFormatHeader();
        if (header.TypeCode != ExtensionType)
            return data;

        var start = reader.Consumed;
        var length = reader.ReadInt32();
        var block = data.Slice((int)reader.Consumed, (int)(header.Length - (reader.Consumed - start))).Span;
        if (length < 0 || length > Math.Min(largestSize, (long)LargestRatio * block.Length))
            throw new RecordFormatException($"{block.Length} compressed bytes can't hold {length}.");

        if (LZ4Codec.Decode(block, buffer.GetSpan(length)[..length]) != length)
            throw new RecordFormatException("The compressed data is damaged.");
        buffer.Advance(length);
        return buffer.Written;
    }
}
