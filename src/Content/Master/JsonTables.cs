using System.Globalization;
using System.Reflection;
using System.Text.Json;
using Qel.Shared.Master;
using Qel.Shared.Serialization;

namespace Qel.Content.Master;

/// <summary>The tables under Tables/, a file for each: an array with a row on each line. Columns left out are 0 or empty.</summary>
internal static class JsonTables
{
    public static IEnumerable<IMasterRecord> All()
    {
        var recordTypes = typeof(IMasterRecord).Assembly.GetTypes()
            .Where(type => type.GetCustomAttribute<MasterTableAttribute>() is { JsonName.Length: > 0 })
            .ToDictionary(type => type.GetCustomAttribute<MasterTableAttribute>()!.JsonName);
        var assembly = typeof(JsonTables).Assembly;
        return
            from name in assembly.GetManifestResourceNames()
            where name.EndsWith(".json", StringComparison.Ordinal)
            let table = name.Split('.')[^2]
            from row in Read(recordTypes[table], assembly.GetManifestResourceStream(name)!)
            select row;
    }

    private static IEnumerable<IMasterRecord> Read(Type recordType, Stream json)
    {
        using var document = JsonDocument.Parse(json);
        var columns = ColumnsOf(recordType);
        foreach (var row in document.RootElement.EnumerateArray())
        {
            var record = Activator.CreateInstance(recordType)!;
            foreach (var column in row.EnumerateObject())
            {
                if (!columns.TryGetValue(column.Name, out var member))
                    throw new InvalidDataException($"{recordType.Name} has no column {column.Name}.");
                Set(record, member, column.Value);
            }
            yield return (IMasterRecord)record;
        }
    }

    /// <summary>The members that are stored; translations follow from them.</summary>
    private static Dictionary<string, MemberInfo> ColumnsOf(Type recordType)
    {
        var translations = recordType.GetFields().Select(text => text.GetCustomAttribute<LocalizedAttribute>()?.Property).ToHashSet();
        return recordType.GetMembers()
            .Where(member => member is FieldInfo || (member is PropertyInfo && !translations.Contains(member.Name)))
            .ToDictionary(member =>
                member.GetCustomAttribute<JsonNameAttribute>()?.Name ?? JsonNamingPolicy.SnakeCaseLower.ConvertName(member.Name.TrimStart('_')));
    }

    private static void Set(object record, MemberInfo member, JsonElement value)
    {
        if (member is FieldInfo text)
            text.SetValue(record, value.GetString());
        else if (member is PropertyInfo property)
            property.SetValue(record, ValueOf(property.PropertyType, value));
    }

    private static object? ValueOf(Type type, JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String when type.IsEnum => Enum.Parse(type, value.GetString()!),
        JsonValueKind.String => Convert.ChangeType(value.GetString(), type, CultureInfo.InvariantCulture),
        _ => Convert.ChangeType(value.GetDouble(), type, CultureInfo.InvariantCulture),
    };
}
