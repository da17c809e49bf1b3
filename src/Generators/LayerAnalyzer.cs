using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Qel.Generators;

/// <summary>
/// Keeps the direction in a project that has a table of layers (Layers.txt): its folders from below, one a line. Code may
/// name what stands in its own folder and below. Folders that the table doesn't name are equals above them all, and what
/// lies beside the table stands on top.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LayerAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor _rule = new(
        "QEL002",
        "Reference to a higher layer",
        "'{0}' stands above {1}: move one of them, or let {1} declare what it asks and the higher layer install it",
        "Layers",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [_rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(static start =>
        {
            var table = start.Options.AdditionalFiles.FirstOrDefault(file => Path.GetFileName(file.Path) == "Layers.txt");
            if (table?.GetText(start.CancellationToken) is not { } text)
                return;

            var layers = new Layers(Path.GetDirectoryName(table.Path)!, [.. text.Lines.Select(line => line.ToString())]);
            start.RegisterSemanticModelAction(file => Check(file, layers));
        });
    }

    private static void Check(SemanticModelAnalysisContext context, Layers layers)
    {
        var model = context.SemanticModel;
        if (layers.HeightOf(model.SyntaxTree) is not { } height || height == layers.Top)
            return;

        foreach (var name in model.SyntaxTree.GetRoot(context.CancellationToken).DescendantNodes().OfType<SimpleNameSyntax>())
        {
            if (TypeBehind(name, model.GetSymbolInfo(name, context.CancellationToken).Symbol) is { } type && layers.HeightOf(type) > height)
                context.ReportDiagnostic(Diagnostic.Create(_rule, name.GetLocation(), type.Name, layers.FolderOf(model.SyntaxTree)));
        }
    }

    /// <summary>The type that a name brings in. Members of objects bring in none: the object's type was named before.</summary>
    private static INamedTypeSymbol? TypeBehind(SimpleNameSyntax name, ISymbol? symbol) => symbol switch
    {
        INamedTypeSymbol type => type,
        IMethodSymbol { MethodKind: MethodKind.Constructor or MethodKind.ReducedExtension } => symbol.ContainingType,
        { IsStatic: true } when name.Parent is not MemberAccessExpressionSyntax => symbol.ContainingType,
        _ => null,
    };

    private sealed class Layers(string root, ImmutableArray<string> table)
    {
        public int Top => table.Length + 1;

        public string? FolderOf(SyntaxTree file)
        {
            if (!file.FilePath.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal))
                return null;

            var parts = file.FilePath.Substring(root.Length + 1).Split(Path.DirectorySeparatorChar);
            return parts.Length > 1 ? parts[0] : "";
        }

        /// <summary>Null for files from elsewhere.</summary>
        public int? HeightOf(SyntaxTree file) => FolderOf(file) switch
        {
            null => null,
            "" => Top,
            var folder => table.IndexOf(folder) is >= 0 and var layer ? layer : table.Length,
        };

        public int? HeightOf(INamedTypeSymbol type) =>
            type.DeclaringSyntaxReferences.Max(declaration => HeightOf(declaration.SyntaxTree));
    }
}
