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

            var layers = new Layers(
                Path.GetDirectoryName(table.Path)!, [.. text.Lines.Select(line => line.ToString())], start.Compilation.SyntaxTrees);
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
            // Finding out what a name means takes long, so this is done only for names that exist further up.
            if (layers.HeightOf(name.Identifier.ValueText) > height
                && TypeBehind(model.GetSymbolInfo(name, context.CancellationToken).Symbol) is { } type
                && layers.HeightOf(type) > height)
            {
                context.ReportDiagnostic(Diagnostic.Create(_rule, name.GetLocation(), type.Name, layers.FolderOf(model.SyntaxTree)));
            }
        }
    }

    /// <summary>The type that a name brings in. Members of objects bring in none: the object's type was named before.</summary>
    private static INamedTypeSymbol? TypeBehind(ISymbol? symbol) => symbol switch
    {
        INamedTypeSymbol type => type,
        IMethodSymbol { MethodKind: MethodKind.Constructor or MethodKind.ReducedExtension } => symbol.ContainingType,
        _ => null,
    };

    private sealed class Layers
    {
        private readonly string _root;
        private readonly ImmutableArray<string> _table;

        /// <summary>Where the highest thing of that name stands.</summary>
        private readonly Dictionary<string, int> _heights = [];

        public Layers(string root, ImmutableArray<string> table, IEnumerable<SyntaxTree> files)
        {
            (_root, _table) = (root + Path.DirectorySeparatorChar, table);
            foreach (var file in files)
            {
                if (HeightOf(file) is not { } height)
                    continue;

                foreach (var name in file.GetRoot().DescendantNodes(HoldsTypes).Select(NameOf).OfType<string>())
                    _heights[name] = Math.Max(height, HeightOf(name));
            }
        }

        public int Top => _table.Length + 1;

        public string? FolderOf(SyntaxTree file)
        {
            if (!file.FilePath.StartsWith(_root, StringComparison.Ordinal))
                return null;

            var parts = file.FilePath.Substring(_root.Length).Split(Path.DirectorySeparatorChar);
            return parts.Length > 1 ? parts[0] : "";
        }

        /// <summary>Null for files from elsewhere.</summary>
        public int? HeightOf(SyntaxTree file) => FolderOf(file) switch
        {
            null => null,
            "" => Top,
            var folder => _table.IndexOf(folder) is >= 0 and var layer ? layer : _table.Length,
        };

        public int? HeightOf(INamedTypeSymbol type) =>
            type.DeclaringSyntaxReferences.Max(declaration => HeightOf(declaration.SyntaxTree));

        public int HeightOf(string name) => _heights.TryGetValue(name, out var height) ? height : 0;

        private static bool HoldsTypes(SyntaxNode node) =>
            node is CompilationUnitSyntax or BaseNamespaceDeclarationSyntax or TypeDeclarationSyntax;

        /// <summary>As others write it: attributes without their ending, and extensions by themselves.</summary>
        private static string? NameOf(SyntaxNode declaration) => declaration switch
        {
            BaseTypeDeclarationSyntax { Identifier.ValueText: var name } =>
                name.EndsWith("Attribute", StringComparison.Ordinal) ? name.Substring(0, name.Length - "Attribute".Length) : name,
            DelegateDeclarationSyntax type => type.Identifier.ValueText,
            MethodDeclarationSyntax method when method.ParameterList.Parameters.Any(each => each.Modifiers.Any(SyntaxKind.ThisKeyword)) =>
                method.Identifier.ValueText,
            _ => null,
        };
    }
}
