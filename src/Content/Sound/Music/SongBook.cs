/*
 * Finds a song's text by name and has SongReader parse it anew on each call, so every caller gets
 * a Song of its own.
 */
namespace Qel.Content.Sound;

/// <summary>All songs by name. The motif "once upon a time" (1 5 #4 5 3) runs through every one.</summary>
public static class SongBook
{
    private static readonly Dictionary<string, string> _texts = new()
    {
        ["title"] = MenuSongs.Title,
        ["prologue"] = MenuSongs.Prologue,
        ["home"] = MenuSongs.Home,
        ["matching"] = MenuSongs.Matching,
        ["television"] = MenuSongs.Television,
        ["league"] = BattleSongs.League,
        ["overtime"] = BattleSongs.Overtime,
        ["tutorial"] = BattleSongs.Tutorial,
        ["rival"] = BattleSongs.Rival,
        ["raid"] = BattleSongs.Raid,
        ["win"] = ResultSongs.Win,
        ["draw"] = ResultSongs.Draw,
        ["lose"] = ResultSongs.Lose,
    };

    public static IEnumerable<string> Names => _texts.Keys;

    /// <summary>
    /// The usual seats come first, so that a seat line in the song itself replaces the usual one;
    /// an unknown name throws KeyNotFoundException.
    /// </summary>
    public static Song Read(string name) => SongReader.Read(name, $"{Seats.Usual}\n{_texts[name]}");
}
