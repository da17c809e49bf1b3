/*
 * Holds the tables of messages against the enums by which code refers to them, so that no value is
 * left without a row or a text in Japanese or English. For messages it also compares the places
 * that are filled in.
 */
using System.Text.RegularExpressions;
using Qel.Content.Master;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;

namespace Qel.Content.Tests.Master;

public partial class MessageTests
{
    [Fact]
    public void Every_message_has_a_text_in_both_languages()
    {
        var rows = MasterTables.Load().Get<MstMessageRecord>().ToDictionary(row => row.Id);
        // Separators aside, a row must bear the very name of its enum value. The last comparison
        // turns round for League: that one is listed if it does have both texts, the others if
        // they lack one.
        var problems =
            from name in Enum.GetNames<MstMessageEnum>()
            where !name.EndsWith("_Separator", StringComparison.Ordinal)
            let row = rows.GetValueOrDefault((long)Enum.Parse<MstMessageEnum>(name))
            let isEmpty = string.IsNullOrWhiteSpace(row?.Jp) || string.IsNullOrWhiteSpace(row?.En)
            // That one follows the names of leagues, which need no further word.
            where row?.Name != name || isEmpty != (name == nameof(MstMessageEnum.League))
            select name;
        Assert.Empty(problems);
        // English asks that in the same words wherever the player is.
        Assert.All(rows.Values.Where(row => row.Id != (long)MstMessageEnum.Exit), row => Assert.Equal(Places(row.Jp!), Places(row.En!)));
    }

    [Fact]
    public void Every_result_code_is_explained_in_both_languages()
    {
        var rows = MasterTables.Load().Get<MstRescodeMessageRecord>().ToDictionary(row => row.Id);
        var codes = Enum.GetValues<AppResCode>()
            .Select(code => (long)code)
            .Concat(Enum.GetValues<ServiceResCode>().Select(code => (long)code));
        // A code without a row throws here, so it fails too.
        Assert.All(codes, code => Assert.False(string.IsNullOrWhiteSpace(rows[code].Jp) || string.IsNullOrWhiteSpace(rows[code].En)));
    }

    /// <summary>What is filled in, in order: both languages must take the same.</summary>
    private static IEnumerable<string> Places(string text) => Place().Matches(text).Select(place => place.Value).Order();

    /// <summary>
    /// Finds places such as "{0}" or "{1:N0}". Places sorts them, so word order may differ between
    /// the languages: "{1} {0}" matches "{0} {1}", but "{0:N0}" doesn't match "{0}".
    /// </summary>
    [GeneratedRegex(@"\{\d(:[^}]+)?\}")]
    private static partial Regex Place();
}
