using Qel.Content.Kit;
using Qel.Engine;

namespace Qel.Content.Sound;

/// <summary>All cue sheets. Music is long, so its sounds lie in a file of their own beside the index.</summary>
public static class SoundSheets
{
    /// <summary>The longest come first, so that no thread is left alone with them at the end.</summary>
    public static IReadOnlyList<Recipe> All { get; } =
    [
        new("Audio/Bgm/*.awb", Playlist.Names, name => Playlist.Sheet(name, Playlist.Make(name)).SaveWaves()) { AtOnce = 2 },
        new("Audio/Bgm/*.acb", Playlist.Names, name => Playlist.Sheet(name, Wave.Silence).SaveIndex()),
        new("Audio/Voice/*.acb", VoiceBook.Names, name => VoiceBook.Sheet(name)?.Save()),
        new("Audio/Se/*.acb", EffectBook.Names, name => EffectBook.Sheet(name).Save()),
    ];
}
