/*
 * Extension methods give byte arrays, dates, time spans and enumerations a fixed JSON shape, and
 * let record and array readers tell null from content. Each writer has a getter that takes the
 * same form back, so both sides of a pair must change together. The readers judge the token that
 * the reader already stands on and never step past it; moving on is the caller's part.
 */
using System.Globalization;
using System.Text.Json;

namespace Qel.Shared.Serialization;

/// <summary>The forms of values that JSON has no token for.</summary>
public static class JsonTokens
{
    private const string DatePattern = "yyyy-MM-dd HH:mm:ss";

    /// <summary>Enters an object; false at null, which a record may be instead.</summary>
    public static bool ReadObjectStart(this ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.StartObject => true,
        JsonTokenType.Null => false,
        _ => throw new RecordFormatException($"An object should stand in place of {reader.TokenType}."),
    };

    /// <summary>
    /// False leaves the reader on the null token, and true leaves it on the opening bracket, so the
    /// caller still has to read on to the first element.
    /// </summary>
    public static bool ReadArrayStart(this ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.StartArray => true,
        JsonTokenType.Null => false,
        _ => throw new RecordFormatException($"An array should stand in place of {reader.TokenType}."),
    };

    public static void WriteByteArray(this Utf8JsonWriter writer, byte[]? value)
    {
        if (value is null)
            writer.WriteNullValue();
        else
            writer.WriteBase64StringValue(value);
    }

    public static byte[]? GetByteArray(this ref Utf8JsonReader reader) =>
        reader.TokenType == JsonTokenType.Null ? null : reader.GetBytesFromBase64();

    /// <summary>What the date's clock shows, whatever its kind.</summary>
    public static void WriteDate(this Utf8JsonWriter writer, DateTime value) =>
        writer.WriteStringValue(value.ToString(DatePattern, CultureInfo.InvariantCulture));

    /// <summary>
    /// AssumeUniversal with AdjustToUniversal keeps the clock figures as written and marks the
    /// result as UTC. A null token becomes "", which the pattern refuses with a FormatException.
    /// </summary>
    public static DateTime GetDate(this ref Utf8JsonReader reader) =>
        DateTime.ParseExact(
            reader.GetString() ?? "", DatePattern, CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);

    public static void WriteDateOffset(this Utf8JsonWriter writer, DateTimeOffset value)
    {
        // Whole seconds get no fraction, others get all seven digits: half a second past 03:04:05
        // at +09:00 ends in 03:04:05.5000000+09:00.
        var fraction = value.Ticks % TimeSpan.TicksPerSecond == 0 ? "" : ".fffffff";
        writer.WriteStringValue(value.ToString($"yyyy-MM-ddTHH:mm:ss{fraction}zzz", CultureInfo.InvariantCulture));
    }

    public static DateTimeOffset GetDateOffset(this ref Utf8JsonReader reader) => reader.GetDateTimeOffset();

    public static void WriteTimeSpan(this Utf8JsonWriter writer, TimeSpan value) =>
        writer.WriteStringValue(value.ToString("c", CultureInfo.InvariantCulture));

    public static TimeSpan GetTimeSpan(this ref Utf8JsonReader reader) =>
        TimeSpan.ParseExact(reader.GetString() ?? "", "c", CultureInfo.InvariantCulture);

    /// <summary>By name; a value without one by its number, also as a text.</summary>
    public static void WriteEnum<T>(this Utf8JsonWriter writer, T value) where T : struct, Enum =>
        writer.WriteStringValue(value.ToString());

    /// <summary>
    /// TryParse takes names and also numbers written as text, so "7" reads back a value that
    /// WriteEnum had no name for. An unknown name fails the guard and falls through to the
    /// exception.
    /// </summary>
    public static T GetEnum<T>(this ref Utf8JsonReader reader) where T : struct, Enum => reader.TokenType switch
    {
        JsonTokenType.String when Enum.TryParse<T>(reader.GetString(), out var value) => value,
        JsonTokenType.Number => (T)Enum.ToObject(typeof(T), reader.GetInt64()),
        _ => throw new RecordFormatException("Can't parse JSON to Enum format."),
    };
}
