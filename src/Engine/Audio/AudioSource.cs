namespace Qel.Engine;

/// <summary>Plays one sound at a time, given as it is. Cues of sheets play from a <see cref="CueSource"/>.</summary>
public sealed class AudioSource : Component
{
    private static readonly Dictionary<string, string> _noLabels = [];

    private CuePlayback? _playback;

    public Wave? Clip { get; set; }

    public bool Loop { get; set; }

    public float Volume { get => Source.Volume; set => Source.Volume = value; }

    /// <summary>Seconds of the sound that were played.</summary>
    public float Time => (_playback?.Time ?? 0) / 1000f;

    public bool IsPlaying => _playback is { Status: not CueStatus.Ended, IsPaused: false };

    private CueSource Source => SceneObject.Get<CueSource>() ?? SceneObject.Add(new CueSource { Kind = SoundKind.Effect });

    /// <summary>Begins anew.</summary>
    public void Play()
    {
        Stop();
        _playback = Clip is { } clip ? Mixer.Play(Source, new Cue("", new Take(clip)), _noLabels) : null;
    }

    public void Stop()
    {
        _playback?.Stop();
        _playback = null;
    }

    public void Pause() => _playback?.Pause();

    public void UnPause() => _playback?.Resume();

    protected internal override void OnUpdate()
    {
        if (Loop && _playback is { Status: CueStatus.Ended })
            Play();
    }
}
