/*
 * Stands for a sound that may still be waiting for its sheet. Stop and Pause are noted as well as
 * passed on, so that SetPlayback can apply them when the sound arrives. Until then Status is Prep.
 */
namespace Qel.Client;

/// <inheritdoc/>
public sealed class CueAudioStatus : IAudioStatus
{
    private CuePlayback? _playback;
    private bool _isStopped;
    private bool _isHeld;

    public bool IsValid => _playback is not null;

    public PlayStatus Status => _playback?.Status switch
    {
        CueStatus.Playing => PlayStatus.Playing,
        CueStatus.Ended => PlayStatus.Removed,
        _ => PlayStatus.Prep,
    };

    public bool IsPaused => _playback is { IsPaused: true };

    /// <summary>
    /// Milliseconds become seconds, 1500 giving 1.5; it is 0 before there is a playback.
    /// </summary>
    public float Time => (_playback?.Time ?? 0) / 1000f;

    public bool Loop { get; set; }

    /// <summary>The sound begins, unless it has been stopped meanwhile.</summary>
    public void SetPlayback(CuePlayback playback)
    {
        _playback = playback;
        if (_isStopped)
            playback.Stop();
        if (_isHeld)
            playback.Pause();
    }

    public void Stop()
    {
        // Nothing resets this, so a stopped status also stops a playback that it receives later.
        _isStopped = true;
        _playback?.Stop();
    }

    public void Pause()
    {
        _isHeld = true;
        _playback?.Pause();
    }

    public void Resume()
    {
        // A pause taken back before the sound arrives leaves no trace.
        _isHeld = false;
        _playback?.Resume();
    }

    public void SetControl(uint controlId, float value) => _playback?.SetControl(controlId, value);
}
