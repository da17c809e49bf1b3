using System.Collections.Concurrent;
using Qel.Engine;

namespace Qel.Content.Sound;

/// <summary>The music by the names that the game asks for.</summary>
internal static class Playlist
{
    /// <summary>
    /// Songs with layers have a cue for each: the next one takes over at the same bar. The first layers stand at the top, so
    /// that the others are played with them before their turn comes.
    /// </summary>
    private static readonly Dictionary<string, (string Song, int Layers)> _entries = new()
    {
        ["bgm_btl_league_a_01"] = ("league", 1),
        ["bgm_btl_rival_a_01"] = ("rival", 1),
        ["bgm_title"] = ("title", 1),
        ["bgm_home"] = ("home", 1),
        ["bgm_prologue"] = ("prologue", 1),
        ["bgm_btl_raid_a_01"] = ("raid", 1),
        ["bgm_btl_tutorial"] = ("tutorial", 1),
        ["bgm_btl_overtime"] = ("overtime", 1),
        ["bgm_result_lose"] = ("lose", 1),
        ["bgm_wtv"] = ("television", 1),
        ["bgm_matching"] = ("matching", 1),
        ["bgm_result_win"] = ("win", 1),
        ["bgm_result_draw"] = ("draw", 1),
        ["bgm_btl_league_a_02"] = ("league", 2),
        ["bgm_btl_league_a_03"] = ("league", 3),
        ["bgm_btl_league_d_03_tutorial"] = ("league", 3),
        ["bgm_btl_rival_a_02"] = ("rival", 2),
        ["bgm_btl_rival_a_03"] = ("rival", 3),
    };

    private static readonly Dictionary<string, Lock> _stages = _entries.Values.Select(entry => entry.Song).Distinct()
        .ToDictionary(song => song, _ => new Lock());

    /// <summary>Music that was played together with another layer and that nobody has asked for yet.</summary>
    private static readonly ConcurrentDictionary<string, Wave> _ready = new();

    public static IReadOnlyList<string> Names { get; } = [.. _entries.Keys];

    /// <summary>Plays the song, or the placeholder where there is none.</summary>
    public static Wave Make(string name)
    {
        if (!_entries.TryGetValue(name, out var entry))
            return Placeholder.Make(name);

        lock (_stages[entry.Song])
        {
            return _ready.TryRemove(name, out var wave) ? wave : Play(entry.Song, name);
        }
    }

    public static CueSheet Sheet(string name, Wave wave) => new(name, new Cue(name, new Take(wave))
    {
        Polyphony = 1,
        Fade = 0.5f,
        Piece = _entries.GetValueOrDefault(name).Song ?? "",
    });

    /// <summary>Plays all layers at once, which takes little longer than one.</summary>
    private static Wave Play(string song, string wanted)
    {
        Wave[] layers = [.. new Rendition(SongBook.Read(song)).Render().Select(tape => tape.Pack())];
        foreach (var (name, entry) in _entries.Where(other => other.Value.Song == song))
            _ready[name] = layers[entry.Layers - 1];
        _ready.TryRemove(wanted, out var wave);
        return wave!; // just put there
    }
}
