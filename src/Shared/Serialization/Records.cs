using System.Text.Encodings.Web;
using System.Text.Json;
using MessagePack;

namespace Qel.Shared.Serialization;

/// <summary>
/// Writes and reads whatever is marked as a record, and collections of records. Data that can't be read is a
/// <see cref="RecordFormatException"/>, whatever is wrong with it.
/// </summary>
public static class Records
{
    private static readonly JsonWriterOptions _jsonOptions = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // the texts never stand in a web page
        SkipValidation = true,
    };

    /// <summary>MessagePack in the compressed form that servers and files hold.</summary>
    public static byte[] Pack<T>(T? value)
    {
        using var buffer = PooledBuffer.Take();
        PackInto(buffer, value);
        return Lz4Frame.Compress(buffer.Written.Span);
    }

    public static byte[] PackPlain<T>(T? value)
    {
        using var buffer = PooledBuffer.Take();
        PackInto(buffer, value);
        return buffer.Written.ToArray();
    }

    /// <summary>Reads MessagePack, compressed or plain.</summary>
    public static T? Unpack<T>(ReadOnlyMemory<byte> data)
    {
        var formatter = Formatter<T>.Instance;
        using var buffer = PooledBuffer.Take();
        try
        {
            var reader = new MessagePackReader(Lz4Frame.Decompress(data, buffer));
            return formatter.Unpack(ref reader);
        }
        catch (Exception e) when (IsCausedByData(e))
        {
            throw Unreadable<T>(e);
        }
    }

    /// <summary>
    /// The record's id in a message and the message in plain form, before anything else is read. Data that is or says it is
    /// larger than <paramref name="largestSize"/> isn't even decompressed.
    /// </summary>
    public static (int Id, byte[] Plain) Open(ReadOnlyMemory<byte> message, int largestSize)
    {
        if (message.Length > largestSize)
            throw new RecordFormatException($"A message of {message.Length} bytes is too long.");

        using var buffer = PooledBuffer.Take();
        try
        {
            var plain = Lz4Frame.Decompress(message, buffer, largestSize).ToArray();
            var reader = new MessagePackReader(plain);
            return reader.ReadArrayHeader() == 2 ? (reader.ReadInt32(), plain) : throw new RecordFormatException("This is no message.");
        }
        catch (Exception e) when (IsCausedByData(e))
        {
            throw new RecordFormatException($"This is no message: {e.Message}", e);
        }
    }

    /// <summary>Reads the record in a plain message as another one. Members that only one of them has are left out.</summary>
    public static T? UnpackFromMessage<T>(ReadOnlyMemory<byte> plain)
    {
        try
        {
            var reader = new MessagePackReader(plain);
            reader.ReadArrayHeader();
            reader.Skip();
            return Formatter<T>.Instance.Unpack(ref reader);
        }
        catch (Exception e) when (IsCausedByData(e))
        {
            throw Unreadable<T>(e);
        }
    }

    public static byte[] ToJson<T>(T? value)
    {
        using var buffer = PooledBuffer.Take();
        using (var writer = new Utf8JsonWriter(buffer, _jsonOptions))
            Formatter<T>.Instance.WriteJson(writer, value);
        return buffer.Written.ToArray();
    }

    public static T? FromJson<T>(ReadOnlySpan<byte> json)
    {
        var formatter = Formatter<T>.Instance;
        try
        {
            var reader = new Utf8JsonReader(json);
            reader.Read();
            return formatter.ReadJson(ref reader);
        }
        catch (Exception e) when (IsCausedByData(e))
        {
            throw Unreadable<T>(e);
        }
    }

    private static void PackInto<T>(PooledBuffer buffer, T? value)
    {
        var writer = new MessagePackWriter(buffer);
        Formatter<T>.Instance.Pack(ref writer, value);
        writer.Flush();
    }

    /// <summary>What the token readers throw at damaged data: each has its own ways.</summary>
    private static bool IsCausedByData(Exception e) => e is MessagePackSerializationException or EndOfStreamException
        or JsonException or FormatException or InvalidOperationException or OverflowException or ArgumentException;

    private static RecordFormatException Unreadable<T>(Exception cause) => new($"This is no {typeof(T)}: {cause.Message}", cause);
}
