namespace Qel.Client;

public enum PlayStatus
{
    /// <summary>Not heard yet, or its sheet is still on the way.</summary>
    Prep,
    Playing,

    /// <summary>Ended or stopped.</summary>
    Removed,
}

/// <summary>One played sound.</summary>
public interface IAudioStatus
{
    /// <summary>The sound has begun; before that its sheet is loading, or couldn't be loaded.</summary>
    bool IsValid { get; }

    PlayStatus Status { get; }

    bool IsPaused { get; }

    /// <summary>Seconds played.</summary>
    float Time { get; }

    /// <summary>A mark for the owner; whether a cue repeats is decided by its sheet.</summary>
    bool Loop { get; set; }

    void Stop();

    void Pause();

    void Resume();

    void SetControl(uint controlId, float value);
}
