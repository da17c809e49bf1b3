/*
 * Tests and rewrites text: paths, grouped numbers, and names between snake and camel case. The
 * lower camel form is built on the upper one, which splits at underscores and joins the words.
 * Case changes are culture-invariant, while the grouping of digits follows the current culture.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace Qel.Client;

public static class StringExtensions
{
    /// <summary>
    /// Can be called on null; after a false answer the compiler treats the text as not null.
    /// </summary>
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? self) => string.IsNullOrEmpty(self);

    /// <summary>The path without its extension, wherever the text of that occurs: "a.png.png" is "a".</summary>
    [return: NotNullIfNotNull(nameof(self))]
    public static string? GetPathWithoutExtension(this string? self) =>
        self is not null && Path.GetExtension(self) is { Length: > 0 } extension
            ? self.Replace(extension, "", StringComparison.Ordinal)
            : self;

    public static string GetPathSlash(this string self) => self.Replace('\\', '/');

    /// <summary>A number with its digits in groups of three.</summary>
    public static string WithComma(this object? self) => string.Format(CultureInfo.CurrentCulture, "{0:#,##0}", self);

    /// <summary>"mst_unit" is "MstUnit".</summary>
    [return: NotNullIfNotNull(nameof(self))]
    public static string? SnakeToUpperCamel(this string? self) =>
        self is null ? null : string.Concat(self.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(UpperFirst));

    /// <summary>"mst_unit" is "mstUnit".</summary>
    [return: NotNullIfNotNull(nameof(self))]
    public static string? SnakeToLowerCamel(this string? self) =>
        self.SnakeToUpperCamel() is { Length: > 0 } camel ? char.ToLowerInvariant(camel[0]) + camel[1..] : self is null ? null : "";

    /// <summary>"MstUnit" is "mst_unit".</summary>
    [return: NotNullIfNotNull(nameof(self))]
    public static string? UpperCamelToSnake(this string? self)
    {
        if (self is null)
            return null;

        var snake = new StringBuilder(self.Length * 2);
        foreach (var letter in self)
        {
            // A capital gets an underscore unless nothing has been written yet, so runs are split:
            // "HTTPServer" becomes "h_t_t_p_server". Existing underscores stay, so "Mst_Unit"
            // becomes "mst__unit".
            if (char.IsUpper(letter) && snake.Length > 0)
                snake.Append('_');
            snake.Append(char.ToLowerInvariant(letter));
        }

        return snake.ToString();
    }

    /// <summary>
    /// The word must not be empty; the split ensures this by dropping empty entries. Letters after
    /// the first keep their case.
    /// </summary>
    private static string UpperFirst(string word) => char.ToUpperInvariant(word[0]) + word[1..];
}
