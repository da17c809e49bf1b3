/*
 * Compiles a tiny game plus one class A in a chosen folder and checks which names LayerAnalyzer
 * reports. Table gives the order, lowest first: Services, then Ui. The cases show the rest:
 * folders that aren't listed lie above those and may name each other, and files directly in the
 * game's folder lie on top. Nothing is expected for the files of _game themselves, so a report
 * about one of them fails a test as well.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;
using Qel.Generators;

namespace Qel.Engine.Tests;

public class LayerAnalyzerTests
{
    /// <summary>"Sound" is also the name of something below.</summary>
    private static readonly (string Path, string Source)[] _game =
    [
        ("Ui/Window.cs", """
            namespace Ui;
            public class Window { public string Sound = ""; }
            public static class Windows { public static int Close(this object window) => 1; }
            public class MarkAttribute : System.Attribute;
            """),
        ("Home/Street.cs", "public partial class Street;"),
        ("Shop/Shelf.cs", "public class Shelf { Street? _street; Ui.Window? _window; }"),
        ("Start.cs", "public class Start { Shelf? _shelf; }"),
        ("/made/Usings.cs", "global using Ui;"),
        ("/made/Street.cs", "public partial class Street { Start? _start; }"),
    ];

    /// <summary>
    /// What is reported is the type that is reached, even where the code doesn't spell it out:
    /// Windows for a call of its extension method, MarkAttribute for [Mark], Window inside a list.
    /// </summary>
    [Theory]
    [InlineData("Services/A.cs", "Window? _window;", "Window")]
    [InlineData("Services/A.cs", "System.Collections.Generic.List<Window?>? _windows;", "Window")]
    [InlineData("Services/A.cs", "int _closed = \"\".Close();", "Windows")]
    [InlineData("Services/A.cs", "[Mark] int _marked;", "MarkAttribute")]
    [InlineData("Services/A.cs", "Street? _street;", "Street")]
    [InlineData("Services/Deep/A.cs", "string Window = nameof(Window);")] // only the name is the same
    [InlineData("Ui/A.cs", "Window? _window;")]
    [InlineData("Home/A.cs", "Window? _window; Shelf? _shelf;")]
    [InlineData("Home/A.cs", "Start? _start;", "Start")]
    [InlineData("A.cs", "Start? _start; Shelf? _shelf;")]
    public async Task Code_names_nothing_above_it(string path, string member, params string[] reported)
    {
        var source = $"class A {{ {member} }}";
        var runtime = MetadataReference.CreateFromFile(typeof(object).Assembly.Location);
        // Path.Combine drops "/game" before a path that starts with a slash, so the two "/made"
        // files lie outside the game. One of them makes Street name Start, which must go
        // unreported.
        var compilation = CSharpCompilation.Create(
            "Game",
            [.. _game.Append((Path: path, Source: source))
                .Select(file => CSharpSyntaxTree.ParseText(file.Source, path: Path.Combine("/game", file.Path)))],
            [runtime],
            new(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable));
        // Names that don't resolve would have no layer, and the cases without a report would prove
        // nothing.
        Assert.DoesNotContain(compilation.GetDiagnostics(), found => found.Severity == DiagnosticSeverity.Error);

        var found = await compilation.WithAnalyzers(
            [new LayerAnalyzer()], new AnalyzerOptions([new Table()])).GetAnalyzerDiagnosticsAsync();
        // The message starts with the name in quotes, so its first word is enough.
        Assert.Equal(reported.Select(name => $"'{name}'"), found.Select(report => report.GetMessage().Split(' ')[0]));
    }

    /// <summary>
    /// Lies in "/game", the folder that the paths of the sources are built on.
    /// </summary>
    private sealed class Table : AdditionalText
    {
        public override string Path => "/game/Layers.txt";

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From("Services\nUi\n");
    }
}
