namespace Qel.Engine;

/// <summary>
/// Takes a value from its start to its end over some time. It begins by itself and is gone when it has arrived,
/// unless it is kept to be played again. Routines can wait for it.
/// </summary>
public abstract class Tween : IWait
{
    private bool _isBackwards;

    private protected Tween(float seconds)
    {
        Seconds = seconds;
        Begin();
    }

    /// <summary>It has arrived, at the end or, played backwards, at the start.</summary>
    public event Action? Completed;

    /// <summary>After each written value.</summary>
    public event Action? Updated;

    public float Seconds { get; private protected set; }

    /// <summary>Seconds from the start; runs down when played backwards.</summary>
    public float Time { get; private set; }

    public Func<float, float> Ease { get; set; } = Engine.Ease.Out;

    /// <summary>Goes with this component. Without one it runs on until it has arrived.</summary>
    public Component? Owner { get; init; }

    /// <summary>Stays when it has arrived, so that it can be played again.</summary>
    public bool IsKept { get; set; }

    /// <summary>Counts the time whatever the time scale.</summary>
    public bool IsUnscaled { get; init; }

    public bool IsPlaying { get; private set; }

    /// <summary>Stands where it was going.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>It is gone and can't be played any more.</summary>
    public bool IsKilled { get; private set; }

    /// <summary>Nobody needs to wait for it any longer.</summary>
    public bool IsOver => IsKilled || IsComplete;

    /// <summary>Stands in the list of those that are stepped.</summary>
    internal bool IsListed { get; set; }

    private float Goal => _isBackwards ? 0 : Seconds;

    /// <summary>Goes on the way it went.</summary>
    public void Play() => Play(_isBackwards);

    public void PlayForwards() => Play(isBackwards: false);

    public void PlayBackwards() => Play(isBackwards: true);

    /// <summary>Plays forwards from the start.</summary>
    public void Restart()
    {
        (Time, _isBackwards) = (0, false);
        Begin();
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Jumps to where it is going and completes.</summary>
    public void Complete()
    {
        if (IsOver)
            return;

        IsPlaying = true;
        Move(Seconds);
    }

    /// <summary>Ends it where it is, without the callback.</summary>
    public void Kill() => (IsKilled, IsPlaying) = (true, false);

    internal void Step()
    {
        if (Owner is { IsDestroyed: true })
            Kill();
        if (IsPlaying)
            Move(IsUnscaled ? Engine.Time.UnscaledDelta : Engine.Time.Delta);
    }

    private protected abstract void Write(float part);

    private void Play(bool isBackwards)
    {
        _isBackwards = isBackwards;
        if (Time == Goal)
            (IsComplete, IsPlaying) = (true, false);
        else
            Begin();
    }

    private void Begin()
    {
        (IsComplete, IsPlaying) = (false, !IsKilled);
        Tweens.Add(this);
    }

    private void Move(float seconds)
    {
        Time = Math.Clamp(Time + (_isBackwards ? -seconds : seconds), 0, Seconds);
        Write(Seconds > 0 ? Ease(Time / Seconds) : 1);
        Updated?.Invoke();
        // The listener may have sent it elsewhere.
        if (Time != Goal || !IsPlaying)
            return;

        (IsComplete, IsPlaying) = (true, false);
        if (!IsKept)
            Kill();
        Completed?.Invoke();
    }
}
