using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Qel.Generators;

/// <summary>
/// Writes the class <c>Art</c> with one property for each picture of the interface, so that a layout with a picture
/// that nobody draws doesn't compile. The drawings are given to the project as additional files.
/// </summary>
[Generator]
public sealed class ArtGenerator : IIncrementalGenerator
{
    private const string Folder = "/Interface/Pictures/";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var drawings = context.AdditionalTextsProvider
            .Where(file => file.Path.Replace('\\', '/').Contains(Folder))
            .Select((file, cancellation) => Write(file.GetText(cancellation)?.ToString() ?? ""))
            .Collect();
        context.RegisterSourceOutput(drawings, (output, parts) =>
        {
            if (!parts.IsEmpty)
                output.AddSource("Art.g.cs", Wrap(string.Concat(parts)));
        });
    }

    private static string Wrap(string members) => $$"""
        using Qel.Engine;

        namespace Qel.Client;

        /// <summary>The pictures of the interface.</summary>
        public static class Art
        {
            private const string Sheet = "2D/Interface";
        {{members}}
        }

        """;

    private static string Write(string drawings)
    {
        var source = new StringBuilder();
        foreach (var picture in PicturesIn(drawings))
        {
            var name = picture.Identifier.ValueText;
            var summary = picture.GetLeadingTrivia().FirstOrDefault(
                trivia => trivia.IsKind(SyntaxKind.SingleLineDocumentationCommentTrivia));
            if (summary != default)
                source.Append($"\n    {summary.ToFullString().TrimEnd()}");
            source.Append($"\n    public static Sprite {name} => Assets.GetSprite(Sheet, \"{name}\");\n");
        }

        return source.ToString();
    }

    private static IEnumerable<PropertyDeclarationSyntax> PicturesIn(string drawings) =>
        from property in CSharpSyntaxTree.ParseText(drawings).GetRoot().DescendantNodes().OfType<PropertyDeclarationSyntax>()
        where property.Type.ToString() == "Picture" && property.Modifiers.Any(SyntaxKind.PublicKeyword)
        select property;
}
