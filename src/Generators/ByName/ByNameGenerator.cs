using System.Text;
using Microsoft.CodeAnalysis;
using Entry = (string Name, string Line, string Problem, Microsoft.CodeAnalysis.Location? Place);

namespace Qel.Generators;

/// <summary>
/// Fills the engine's tables of operations and fields that are reached by name, when the assembly is loaded, from the
/// methods marked [CalledByName] and the fields marked [Animated].
/// </summary>
[Generator]
public sealed class ByNameGenerator : IIncrementalGenerator
{
    private static readonly DiagnosticDescriptor _outOfReach = new(
        "QEL101", "Not reachable by name", "'{0}' can't be reached by name: {1}", "Names", DiagnosticSeverity.Error, true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var operations = Find(context, "Qel.Engine.CalledByNameAttribute", symbol => Operation((IMethodSymbol)symbol));
        var fields = Find(context, "Qel.Engine.AnimatedAttribute", Field);
        context.RegisterSourceOutput(operations.Collect().Combine(fields.Collect()), static (output, found) =>
        {
            var entries = found.Left.AddRange(found.Right);
            foreach (var entry in entries.Where(entry => entry.Problem.Length > 0))
                output.ReportDiagnostic(Diagnostic.Create(_outOfReach, entry.Place, entry.Name, entry.Problem));

            var lines = entries.Where(entry => entry.Problem.Length == 0).Select(entry => entry.Line).ToArray();
            if (lines.Length > 0)
                output.AddSource("ByName.g.cs", Write(lines));
        });
    }

    private static IncrementalValuesProvider<Entry> Find(
        IncrementalGeneratorInitializationContext context, string attribute, Func<ISymbol, (string Line, string Problem)> write) =>
        context.SyntaxProvider.ForAttributeWithMetadataName(attribute, static (_, _) => true, (found, _) =>
        {
            var symbol = found.TargetSymbol;
            var (line, problem) = ProblemOf(symbol) is { Length: > 0 } own ? ("", own) : write(symbol);
            return (symbol.Name, line, problem, problem.Length > 0 ? symbol.Locations[0] : null);
        });

    private static string ProblemOf(ISymbol symbol)
    {
        for (var place = symbol; place is not null and not INamespaceSymbol; place = place.ContainingSymbol)
        {
            if (place.DeclaredAccessibility is Accessibility.Private or Accessibility.Protected)
                return "it or its class is private";
            if (place is INamedTypeSymbol { IsGenericType: true })
                return "its class is generic";
        }

        return symbol.IsStatic ? "it is static" : "";
    }

    private static (string Line, string Problem) Operation(IMethodSymbol method)
    {
        var argument = method.Parameters.Length switch
        {
            0 => "",
            1 => Argument(method.Parameters[0].Type),
            _ => null,
        };
        var type = NameOf(method.ContainingType);
        return argument is null
            ? ("", "it may take a whole Call, a number, a text or an object, and no more")
            : ($"Operations.Register(typeof({type}), \"{method.Name}\", "
                + $"static (target, call) => (({type})target).{method.Name}({argument}));", "");
    }

    private static string? Argument(ITypeSymbol type) => type switch
    {
        { TypeKind: TypeKind.Enum } => $"({NameOf(type)})call.Int",
        { SpecialType: SpecialType.System_Int32 } => "call.Int",
        { SpecialType: SpecialType.System_Single } => "call.Float",
        { SpecialType: SpecialType.System_String } => "call.Text",
        { Name: "Call", ContainingNamespace.Name: "Engine" } => "call",
        { IsReferenceType: true } => $"({NameOf(type)})call.Object!",
        _ => null,
    };

    private static (string Line, string Problem) Field(ISymbol symbol)
    {
        var type = NameOf(symbol.ContainingType);
        var value = $"(({type})target).{symbol.Name}";
        var (read, write) = Parts(symbol is IFieldSymbol field ? field.Type : ((IPropertySymbol)symbol).Type, value);
        return read.Length == 0
            ? ("", "it may be a number, a switch, a vector or a colour")
            : ($"AnimatedFields.Register(new(typeof({type}), \"{symbol.Name}\", "
                + $"static target => {read}, static (target, value) => {value} = {write}));", "");
    }

    private static (string Read, string Write) Parts(ITypeSymbol type, string value) => type.Name switch
    {
        "Single" => ($"new({value}, 0, 0, 0)", "value.X"),
        "Int32" => ($"new({value}, 0, 0, 0)", "(int)MathF.Round(value.X)"),
        "Boolean" => ($"new({value} ? 1 : 0, 0, 0, 0)", "value.X >= 0.5f"),
        "Vector2" => ($"new({value}, 0, 0)", "new(value.X, value.Y)"),
        "Vector3" => ($"new({value}, 0)", "new(value.X, value.Y, value.Z)"),
        "Vector4" => (value, "value"),
        "Color" => ($"{value}.ToVector()", "new(value.X, value.Y, value.Z, value.W)"),
        _ => ("", ""),
    };

    private static string NameOf(ITypeSymbol type) =>
        type.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    private static string Write(string[] lines)
    {
        var source = new StringBuilder("""
            // <auto-generated/>
            #nullable enable
            using System;
            using Qel.Engine;

            internal static class ByName
            {
                [System.Runtime.CompilerServices.ModuleInitializer]
                internal static void Fill()
                {

            """);
        foreach (var line in lines)
            source.Append("        ").Append(line).Append('\n');
        return source.Append("    }\n}\n").ToString();
    }
}
