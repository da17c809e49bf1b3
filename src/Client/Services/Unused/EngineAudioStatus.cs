namespace Qel.Client;

/// <summary>All sounds of a player share its source, so a later one speaks for the earlier ones too.</summary>
public sealed class EngineAudioStatus(AudioSource? source = null) : IAudioStatus
{
    private AudioSource? _source = source;

    public bool IsValid => _source.IsAlive();

    public PlayStatus Status => !_source.IsAlive() ? PlayStatus.Prep : _source.IsPlaying ? PlayStatus.Playing : PlayStatus.Removed;

    public bool IsPaused { get; private set; }

    public float Time => _source.IfAlive()?.Time ?? 0;

    public bool Loop
    {
        get => _source.IsAlive() && _source.Loop;
        set
        {
            if (_source.IsAlive())
                _source.Loop = value;
        }
    }

    public void SetAudioSource(AudioSource audioSource) => _source = audioSource;

    public void Stop() => _source.IfAlive()?.Stop();

    public void Pause()
    {
        _source.IfAlive()?.Pause();
        IsPaused = true;
    }

    public void Resume()
    {
        _source.IfAlive()?.UnPause();
        IsPaused = false;
    }

    public void SetControl(uint controlId, float value) { }
}
