using System.Collections.Immutable;
using System.Runtime.CompilerServices;

namespace Qel.Shared.Serialization;

/// <summary>Finds the formatter of a type: of the standard types, of records, and of arrays and lists of all these.</summary>
public static class Formatters
{
    private static ImmutableArray<Func<Type, Formatter?>> _generated = [];

    /// <summary>Adds what an assembly uses besides: its enumerations, dictionaries, nullable values and interfaces.</summary>
    public static void Add(Func<Type, Formatter?> find) =>
        ImmutableInterlocked.Update(ref _generated, static (all, added) => all.Add(added), find);

    public static Formatter? Find(Type type)
    {
        if (StandardFormatters.Find(type) is { } standard)
            return standard;
        if (type.IsArray)
            return Find(type.GetElementType()!)?.ForArray();
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Find(type.GenericTypeArguments[0])?.ForList();
        return OfRecord(type) ?? _generated.Select(find => find(type)).FirstOrDefault(found => found is not null);
    }

    internal static NotSupportedException Refused(Type type, string form = "stored") =>
        new($"{type} has no {form} form.");

    private static Formatter? OfRecord(Type type)
    {
        if (type.IsAbstract || !typeof(IRecord).IsAssignableFrom(type))
            return null;

        // A class derived from a record inherits the interface, but has no formatter of its own.
        var formatter = ((IRecord)RuntimeHelpers.GetUninitializedObject(type)).Formatter;
        return formatter.Type == type ? formatter : null;
    }
}
