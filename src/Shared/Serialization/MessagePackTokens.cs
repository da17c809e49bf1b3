using System.Buffers;
using MessagePack;

namespace Qel.Shared.Serialization;

/// <summary>The forms that the MessagePack package doesn't write as the game server does.</summary>
public static class MessagePackTokens
{
    /// <summary>The instant in UTC. Only a date that says so is in UTC already.</summary>
    public static void WriteDate(this ref MessagePackWriter writer, DateTime value) =>
        writer.Write(value.Kind == DateTimeKind.Utc ? value : value.ToUniversalTime());

    public static DateTime ReadDate(this ref MessagePackReader reader) => reader.ReadDateTime();

    /// <summary>What the clock shows there, as if it were UTC, and the offset in minutes.</summary>
    public static void WriteDateOffset(this ref MessagePackWriter writer, DateTimeOffset value)
    {
        writer.WriteArrayHeader(2);
        writer.Write(new DateTime(value.Ticks, DateTimeKind.Utc));
        writer.Write((short)value.Offset.TotalMinutes);
    }

    public static DateTimeOffset ReadDateOffset(this ref MessagePackReader reader)
    {
        if (reader.ReadArrayHeader() != 2)
            throw new RecordFormatException("A date with offset has two parts.");
        return new(reader.ReadDateTime().Ticks, TimeSpan.FromMinutes(reader.ReadInt16()));
    }

    public static void WriteTimeSpan(this ref MessagePackWriter writer, TimeSpan value) => writer.Write(value.Ticks);

    public static TimeSpan ReadTimeSpan(this ref MessagePackReader reader) => new(reader.ReadInt64());

    public static byte[]? ReadByteArray(this ref MessagePackReader reader) => reader.ReadBytes()?.ToArray();
}
