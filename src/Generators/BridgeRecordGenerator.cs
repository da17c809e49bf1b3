/*
 * Writes source text for structs picked by the beginning of their name alone, without asking what
 * their types mean. Initialize finds them, Write makes one source for each declaration, and
 * FieldsOf names the fields to be copied. The struct has to be partial, as the generated half adds
 * the interface and the method to it.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Qel.Generators;

/// <summary>Writes each bridge record's <c>Copy</c>: every field but the fillers, from the master member of its name.</summary>
[Generator]
public sealed class BridgeRecordGenerator : IIncrementalGenerator
{
    private const string Prefix = "BridgeMst";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var records = context.SyntaxProvider.CreateSyntaxProvider(
            (node, _) => node is StructDeclarationSyntax declaration
                && declaration.Identifier.ValueText.StartsWith(Prefix, StringComparison.Ordinal),
            (found, _) => Write((StructDeclarationSyntax)found.Node));
        context.RegisterSourceOutput(records, (output, record) => output.AddSource(record.Name, record.Source));
    }

    private static (string Name, string Source) Write(StructDeclarationSyntax declaration)
    {
        var name = declaration.Identifier.ValueText;
        // Only the first word goes: BridgeMstCard is filled from MstCard.
        var master = name.Substring("Bridge".Length);
        var source = new StringBuilder($$"""
            namespace Qel.Shared.Master;

            public partial struct {{name}} : IBridgeRecord<{{master}}>
            {
                public void Copy({{master}} data)
                {

            """);
        // Only the first letter changes, so a field cost becomes "cost = data.Cost;". A master
        // without that member breaks the build in the generated source.
        foreach (var field in FieldsOf(declaration))
            source.Append($"        {field} = data.{char.ToUpperInvariant(field[0])}{field.Substring(1)};\n");
        source.Append("    }\n}\n");
        return ($"{name}.Copy.g.cs", source.ToString());
    }

    /// <summary>
    /// A declaration such as "int a, b" yields both names.
    /// </summary>
    private static IEnumerable<string> FieldsOf(StructDeclarationSyntax declaration) =>
        from field in declaration.Members.OfType<FieldDeclarationSyntax>()
        from variable in field.Declaration.Variables
        let name = variable.Identifier.ValueText
        where !name.StartsWith("padding", StringComparison.OrdinalIgnoreCase)
        select name;
}
