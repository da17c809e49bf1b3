/*
 * Compiles a small class around one expression at a time, runs DestroyedObjectAnalyzer on it and
 * compares the ids it reports. The cases that must stay silent matter as much as the others: they
 * hold plain strings, comparisons between two objects and results that were looked up just before.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Qel.Generators;

namespace Qel.Engine.Tests;

public class DestroyedObjectAnalyzerTests
{
    /// <summary>
    /// The runtime lists the assemblies of the running test process here, the engine among them.
    /// The snippet needs just these three to compile.
    /// </summary>
    private static readonly ImmutableArray<MetadataReference> _references =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(path => Path.GetFileName(path) is "System.Runtime.dll" or "System.Private.CoreLib.dll" or "Qel.Engine.dll")
            .Select(path => MetadataReference.CreateFromFile(path)),
    ];

    [Theory]
    [InlineData("_kept?.Play()")]
    [InlineData("_kept ?? _other")]
    [InlineData("_kept ??= _other")]
    [InlineData("_kept is null")]
    [InlineData("_kept is not null")]
    [InlineData("_kept is { }")]
    [InlineData("_kept is { Name: \"a\" }")]
    [InlineData("null != _kept")]
    [InlineData("_kept == null")]
    [InlineData("_any == null")]
    [InlineData("_icon?.Width")]
    [InlineData("Mine()?.Play()")]
    [InlineData("_kept.IsAlive()", false)]
    [InlineData("_kept == _other", false)]
    [InlineData("_text?.Length", false)]
    [InlineData("_text ?? \"\"", false)]
    [InlineData("_kept!.SceneObject.Get<Animator>()?.Play(\"in01\")", false)] // the engine has just found it
    [InlineData("Components.Find<Animator>() is { } found && found.Enabled", false)]
    public async Task Null_tests_are_reported_where_an_object_may_be_destroyed(string expression, bool isReported = true)
    {
        // The result is an object so that an expression of whatever type fits, be it a bool or a
        // component. _any covers a type parameter that is only known to be a Component.
        var source = $$"""
            using Qel.Engine;
            class Screen<T> where T : Component
            {
                ClipPlayer? _kept, _other;
                T? _any;
                Texture? _icon;
                string? _text;
                ClipPlayer? Mine() => _kept;
                object? Test() { object? result = {{expression}}; return result; }
            }
            """;
        var compilation = CSharpCompilation.Create("Game", [CSharpSyntaxTree.ParseText(source)], _references, new(
            OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable));
        // A snippet that doesn't compile could leave the analyzer without types to look at, and
        // the silent cases would pass for nothing.
        Assert.DoesNotContain(compilation.GetDiagnostics(), found => found.Severity == DiagnosticSeverity.Error);

        var found = await compilation.WithAnalyzers([new DestroyedObjectAnalyzer()]).GetAnalyzerDiagnosticsAsync();
        // Compares the whole list, so a second report for the same expression fails too.
        Assert.Equal(isReported ? ["QEL001"] : [], found.Select(report => report.Id));
    }
}
