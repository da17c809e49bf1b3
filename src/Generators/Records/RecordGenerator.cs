/*
 * Emits a source file for each type marked with one of two attributes, and one table,
 * Formatters.g.cs, for them all. Find lets RecordWriter turn each type into a Half; its name and
 * source go straight to the output, while Parts gathers the remaining text for the table.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Half = (string Name, string Source, string Parts);

namespace Qel.Generators;

/// <summary>
/// Writes the formatter of every type marked as a record or as a master table's row, in MessagePack and in JSON, and finds
/// what their members need besides.
/// </summary>
[Generator]
public sealed class RecordGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var records = Find(context, "RecordAttribute");
        var tables = Find(context, "MasterTableAttribute");
        context.RegisterSourceOutput(records, static (output, record) => output.AddSource(record.Name, record.Source));
        context.RegisterSourceOutput(tables, static (output, record) => output.AddSource(record.Name, record.Source));
        context.RegisterSourceOutput(Parts(records).Combine(Parts(tables)), static (output, parts) =>
        {
            // Several records can need the same line, so repeats are dropped, and the ordinal
            // order keeps the table independent of the order in which types are found.
            var lines = parts.Left.AddRange(parts.Right).SelectMany(lines => lines.Split('\n')).Where(line => line.Length > 0)
                .Distinct().OrderBy(line => line, StringComparer.Ordinal).ToArray();
            if (lines.Length > 0)
                output.AddSource("Formatters.g.cs", FormatterTable.Write(lines));
        });
    }

    /// <summary>
    /// Reduces the symbol to strings, which compare by value, so an unchanged result stops the
    /// later steps from running again.
    /// </summary>
    private static IncrementalValuesProvider<Half> Find(IncrementalGeneratorInitializationContext context, string attribute) =>
        context.SyntaxProvider.ForAttributeWithMetadataName($"Qel.Shared.Serialization.{attribute}",
            static (_, _) => true, static (found, _) => RecordWriter.Write((INamedTypeSymbol)found.TargetSymbol));

    /// <summary>
    /// Passing on the parts alone keeps the table from being rewritten when only a record's source
    /// changes.
    /// </summary>
    private static IncrementalValueProvider<ImmutableArray<string>> Parts(IncrementalValuesProvider<Half> records) =>
        records.Select(static (record, _) => record.Parts).Collect();
}
