using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Qel.Generators;

/// <summary>
/// Writes a class for each sheet of pictures, with one property for each picture, so that a layout with a picture that
/// nobody draws doesn't compile. The drawings are given to the project as additional files.
/// </summary>
[Generator]
public sealed class ArtGenerator : IIncrementalGenerator
{
    /// <summary>A star in a sheet's path stands for the file, as each file of drawings has a sheet of its own there.</summary>
    private static readonly (string Folder, string Class, string Sheet, string Summary)[] _sheets =
    [
        ("/Interface/Pictures/", "Art", "2D/Interface/*", "The pictures of the interface."),
        ("/Interface/Book/", "BookArt", "2D/Book", "The picture book on its table. These are there before all others."),
    ];

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        foreach (var sheet in _sheets)
        {
            var drawings = context.AdditionalTextsProvider
                .Where(file => file.Path.Replace('\\', '/').Contains(sheet.Folder))
                .Select((file, cancellation) => Write(sheet.Sheet.Replace("*", NameOf(file)), file.GetText(cancellation)?.ToString() ?? ""))
                .Collect();
            context.RegisterSourceOutput(drawings, (output, parts) =>
            {
                if (!parts.IsEmpty)
                    output.AddSource($"{sheet.Class}.g.cs", Wrap(sheet.Class, sheet.Summary, string.Concat(parts)));
            });
        }
    }

    private static string Wrap(string name, string summary, string members) => $$"""
        using Qel.Engine;

        namespace Qel.Client;

        /// <summary>{{summary}}</summary>
        public static class {{name}}
        {
        {{members}}
        }

        """;

    private static string NameOf(AdditionalText file) => System.IO.Path.GetFileNameWithoutExtension(file.Path);

    private static string Write(string sheet, string drawings)
    {
        var source = new StringBuilder();
        foreach (var picture in PicturesIn(drawings))
        {
            var name = picture.Identifier.ValueText;
            var summary = picture.GetLeadingTrivia().FirstOrDefault(
                trivia => trivia.IsKind(SyntaxKind.SingleLineDocumentationCommentTrivia));
            if (summary != default)
                source.Append($"\n    {summary.ToFullString().TrimEnd()}");
            source.Append($"\n    public static Sprite {name} => Assets.GetSprite(\"{sheet}\", \"{name}\");\n");
        }

        return source.ToString();
    }

    private static IEnumerable<PropertyDeclarationSyntax> PicturesIn(string drawings) =>
        from property in CSharpSyntaxTree.ParseText(drawings).GetRoot().DescendantNodes().OfType<PropertyDeclarationSyntax>()
        where property.Type.ToString() == "Picture" && property.Modifiers.Any(SyntaxKind.PublicKeyword)
        select property;
}
