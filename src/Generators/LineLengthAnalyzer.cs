/*
 * Reports QEL003 for a line whose length, less the string text on it, exceeds the max_line_length
 * that applies to its syntax tree. Initialize registers an action per tree, which reads the option
 * and passes the limit to Check. Check picks the long lines and deducts the tokens that IsText
 * accepts.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Qel.Generators;

/// <summary>
/// Keeps lines as short as .editorconfig asks. Texts in quotes don't count: a row that holds a sentence in two languages
/// reads best as one line.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LineLengthAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor _rule = new(
        "QEL003",
        "Long line",
        "This line has {0} characters besides its texts, {1} are allowed: does it say several things at once?",
        "Layout",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [_rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSyntaxTreeAction(static file =>
        {
            var options = file.Options.AnalyzerConfigOptionsProvider.GetOptions(file.Tree);
            // Without the option, or with a value that is no whole number, the tree goes
            // unchecked.
            if (options.TryGetValue("max_line_length", out var value) && int.TryParse(value, out var most))
                Check(file, most);
        });
    }

    private static void Check(SyntaxTreeAnalysisContext file, int most)
    {
        var root = file.Tree.GetRoot(file.CancellationToken);
        foreach (var line in file.Tree.GetText(file.CancellationToken).Lines.Where(line => line.Span.Length > most))
        {
            // Overlap cuts a token down to this line, so a raw string over several rows counts on
            // each with its own part. With a limit of 120, a line of 150 characters holding a
            // literal of 40, quotes included, counts as 110 and passes.
            var texts = root.DescendantTokens(line.Span).Where(IsText).Sum(text => line.Span.Overlap(text.Span)?.Length ?? 0);
            if (line.Span.Length - texts > most)
                file.ReportDiagnostic(Diagnostic.Create(_rule, Location.Create(file.Tree, line.Span), line.Span.Length - texts, most));
        }
    }

    /// <summary>
    /// Of an interpolated string, the expressions in braces still count as code.
    /// </summary>
    private static bool IsText(SyntaxToken token) => token.Kind() is
        SyntaxKind.StringLiteralToken or SyntaxKind.InterpolatedStringTextToken
        or SyntaxKind.SingleLineRawStringLiteralToken or SyntaxKind.MultiLineRawStringLiteralToken;
}
