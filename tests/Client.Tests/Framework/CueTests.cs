/*
 * Compares the names in the sound sheets with the names used by master data, figure clips, effects
 * and the client's source text. One test looks for names without a sound, the other for battle
 * sounds without a name, and both work by set difference, so a failure lists the offending names.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Qel.Client.App;
using Qel.Content.Figures;
using Qel.Content.Master;
using Qel.Content.Sound;

namespace Qel.Client.Tests;

/// <summary>Who names a sound, and what sounds there are: a battle has nothing mute and nothing unheard.</summary>
public partial class CueTests
{
    private static readonly string[] _sheets = [.. SoundSheets.All.SelectMany(recipe => recipe.Values)];

    [Fact]
    public void Every_cue_that_is_named_exists() =>
        Assert.Empty(NamedByRows().Concat(NamedByClips()).Concat(NamedByEffects()).Except(_sheets));

    [Fact]
    public void Every_sound_of_battles_is_named() =>
        Assert.Empty(_sheets.Where(name => name.StartsWith("se_btl_", StringComparison.Ordinal))
            .Except(NamedByRows()).Except(NamedByClips()).Except(NamedByCode()));

    /// <summary>
    /// Columns aren't listed anywhere: a string property of any record type counts as soon as its
    /// whole text has the form of a cue. New columns are thus covered without a change here.
    /// </summary>
    private static IEnumerable<string> NamedByRows()
    {
        var tables = MasterTables.Load();
        return
            from type in tables.RecordTypes
            from column in type.GetProperties().Where(column => column.PropertyType == typeof(string))
            from row in tables.Get(type)
            let text = (string?)column.GetValue(row)
            where text is not null && Cue().IsMatch(text)
            select text;
    }

    private static IEnumerable<string> NamedByClips() =>
        from figure in FigureList.All
        from clip in figure.Clips
        from played in clip.Events
        where played.Operation == "PlaySe"
        select played.Text;

    private static IEnumerable<string> NamedByEffects() => EffectTemplates.Sounds.Select(sound => sound.Se);

    /// <summary>
    /// The source is searched as plain text, so a name in a comment counts as well, but one put
    /// together at run time doesn't. The constants file is left out, since being listed there is no
    /// use.
    /// </summary>
    private static IEnumerable<string> NamedByCode() =>
        from file in Directory.EnumerateFiles(ClientFolder(), "*.cs", SearchOption.AllDirectories)
        where !file.EndsWith("Audio.Constants.cs", StringComparison.Ordinal)
        from Match name in SoundInCode().Matches(File.ReadAllText(file))
        select name.Value;

    /// <summary>
    /// The compiler fills in the path of this source file, so the sources must still lie there when
    /// the test runs. The three steps up depend on this folder's depth.
    /// </summary>
    private static string ClientFolder([CallerFilePath] string path = "") =>
        Path.Combine(Path.GetDirectoryName(path)!, "..", "..", "..", "src", "Client");

    [GeneratedRegex("^(se|bgm|voice)_[a-z0-9_]+$")]
    private static partial Regex Cue();

    [GeneratedRegex("se_btl_[a-z0-9_]+")]
    private static partial Regex SoundInCode();
}
