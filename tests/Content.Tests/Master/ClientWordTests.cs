using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Qel.Content.Master;
using Qel.Shared.Master;

namespace Qel.Content.Tests.Master;

public partial class ClientWordTests
{
    /// <summary>
    /// Screens are written in Japanese.
    /// Whoever adds a text there, but for the log, adds its English to the table of client words.
    /// </summary>
    [Fact]
    public void Every_text_of_the_screens_has_its_English()
    {
        var words = MasterTables.Load().Get<MstClientWordRecord>().ToDictionary(word => word.Jp!, word => word.En);
        var texts =
            from file in Directory.EnumerateFiles(ClientFolder(), "*.cs", SearchOption.AllDirectories)
            where !file.Contains("Debug", StringComparison.Ordinal) // players never see these
            from Match text in JapaneseText().Matches(File.ReadAllText(file))
            select Regex.Unescape(text.Groups[1].Value);
        Assert.Equal([], texts.Distinct().Where(text => string.IsNullOrWhiteSpace(words.GetValueOrDefault(text))));
    }

    private static string ClientFolder([CallerFilePath] string path = "") =>
        Path.Combine(Path.GetDirectoryName(path)!, "..", "..", "..", "src", "Client");

    [GeneratedRegex("""
        (?<!// .*|Log\.\w+\()"((?:[^"\\\n]|\\.)*[\p{IsHiragana}\p{IsKatakana}\p{IsCJKUnifiedIdeographs}](?:[^"\\\n]|\\.)*)"
        """)]
    private static partial Regex JapaneseText();
}
