namespace Qel.Client;

/// <inheritdoc/>
public sealed class CueAudioStatus : IAudioStatus
{
    private CuePlayback? _playback;

    public bool IsValid => _playback is not null;

    public PlayStatus Status => _playback?.Status switch
    {
        CueStatus.Playing => PlayStatus.Playing,
        CueStatus.Ended => PlayStatus.Removed,
        _ => PlayStatus.Prep,
    };

    public bool IsPaused => _playback is { IsPaused: true };

    public float Time => (_playback?.Time ?? 0) / 1000f;

    public bool Loop { get; set; }

    public void SetPlayback(CuePlayback playback) => _playback = playback;

    public void Stop() => _playback?.Stop();

    public void Pause() => _playback?.Pause();

    public void Resume() => _playback?.Resume();

    public void SetControl(uint controlId, float value) => _playback?.SetControl(controlId, value);
}
