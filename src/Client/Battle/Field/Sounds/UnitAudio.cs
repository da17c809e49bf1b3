/*
 * Makes five effect players and five voice players with fixed pans when the singleton wakes, and
 * one more in the middle for hit combos. PlaySe and PlayVoice pick a player by the horizontal part
 * of the pan and take the volume from the vertical part. Before waking and while muted they play
 * nothing.
 */
namespace Qel.Client.App;

/// <summary>
/// Sounds that belong to a place on the field: five players stand from left to right, and the nearest one plays.
/// </summary>
public sealed partial class UnitAudio : SingletonBehaviour<UnitAudio>
{
    private const int CuesPerPlayer = 10;

    /// <summary>
    /// One player is made for each entry, so the length of this array also sets how finely the
    /// screen is divided.
    /// </summary>
    private static readonly float[] _pan2D = [0.3f, 0.4f, 0.5f, 0.6f, 0.7f];

    private OvSePlayer[] _ses = [];
    private OvVoicePlayer[] _voices = [];

    /// <summary>Null while effects are muted, and outside battles.</summary>
    public static IAudioStatus? PlaySe(string name, Vector2 pan) =>
        Exists && Audio.Se.SystemVolume > 0 ? Choose(Instance._ses, pan).Play(name) : null;

    public static IAudioStatus? PlaySe(Audio.SeConstants se, Vector2 pan) => PlaySe(se.ToString(), pan);

    public static void PlayVoice(string voice, Vector2 pan)
    {
        if (Exists && Audio.Voice.SystemVolume > 0)
            Choose(Instance._voices, pan).Play(voice);
    }

    protected override void OnSingletonAwake()
    {
        _hitCombo = MakeSe(cues: 1, pan: 0.5f);
        _ses = [.. _pan2D.Select(pan => MakeSe(CuesPerPlayer, pan))];
        _voices = [.. _pan2D.Select(MakeVoice)];
    }

    protected override void OnSingletonDestroy()
    {
        // The combo player is null if waking never got to make it; the arrays are then simply
        // empty.
        foreach (var player in new AudioPlayer?[] { _hitCombo }.Concat(_ses).Concat(_voices))
            player?.Clear();
    }

    private static T Choose<T>(T[] players, Vector2 pan) where T : AudioPlayer
    {
        // With five players, X = 0.5 gives 2.5, rounded up to 3, so index 2, the middle. X = 0
        // would give -1, and values above 1 would pass the end, so the index is clamped.
        var player = players[Math.Clamp((int)MathF.Ceiling(pan.X * players.Length) - 1, 0, players.Length - 1)];
        player.Volume = pan.Y;
        return player;
    }

    private OvSePlayer MakeSe(int cues, float pan) =>
        Prepare(new OvSePlayer(new CuePlayer(cues, isStreaming: false)), "Se", pan, Audio.Se.SystemVolume);

    private OvVoicePlayer MakeVoice(float pan)
    {
        var cues = new CuePlayer(CuesPerPlayer, isStreaming: false) { Kind = SoundKind.Voice };
        return Prepare(new OvVoicePlayer(cues), "Voice", pan, Audio.Voice.SystemVolume);
    }

    private T Prepare<T>(T player, string name, float pan, float volume) where T : AudioPlayer
    {
        player.Initialize(name, $"{CueLoadSelector.StreamingAssetsKey}Audio/{name}", SceneObject);
        player.SetPan2d(pan);
        // Takes the system volume as it is when the player is made.
        player.SystemVolume = volume;
        return player;
    }
}
