/*
 * Gathers the stories once by reflection and hands out their commands for paths such as
 * "Drama/Gym01battle", or null for anything else.
 */
using System.Reflection;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Content.Tutorial;

/// <summary>All stories by name: the properties of the classes listed here.</summary>
public sealed class StoryBook : IAssetSource
{
    private const string Path = "Drama/";

    /// <summary>
    /// Must stay above Stories, since static initialisers run in the order of the text.
    /// </summary>
    private static readonly Type[] _authors =
    [
        typeof(CardPackStories), typeof(HomeStories), typeof(LessonStories), typeof(RivalStories), typeof(SpareStories),
    ];

    /// <summary>
    /// Every public static property of the authors has to be a Line[], or the cast fails.
    /// </summary>
    internal static IReadOnlyDictionary<string, Line[]> Stories { get; } = (
        from author in _authors
        from story in author.GetProperties(BindingFlags.Static | BindingFlags.Public)
        select (story.Name, Lines: (Line[])story.GetValue(null)!)).ToDictionary(
            story => story.Name, story => story.Lines, StringComparer.OrdinalIgnoreCase);

    public object? Load(string path) =>
        path.StartsWith(Path, StringComparison.OrdinalIgnoreCase) && Stories.TryGetValue(path[Path.Length..], out var lines)
            ? new DramaCommandContainer([.. lines.Select(line => line.Command)])
            : null;
}
