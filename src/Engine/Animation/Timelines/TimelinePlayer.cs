namespace Qel.Engine;

/// <summary>What a timeline player does at the end. In any case its time stands exactly at the duration.</summary>
public enum EndMode
{
    /// <summary>Stops; everything stays as it is.</summary>
    Stop,

    /// <summary>Goes on showing the last moment.</summary>
    Hold,

    Loop,
}

/// <summary>Plays a timeline.</summary>
public sealed class TimelinePlayer : Component, IPlayer, IDriven
{
    private double _time;
    private double _shown = double.NaN;
    private bool _isTimeSet, _isEvaluating, _isTelling;
    private bool _isDriven;

    /// <summary>It has stopped, by itself or not. What a listener stops again isn't told in the same call.</summary>
    public event Action<TimelinePlayer>? Stopped;

    /// <summary>A copy of what is set here: its tracks can be muted, bound and changed for this player alone.</summary>
    public Timeline? Timeline
    {
        get;
        set
        {
            field = value?.Copy();
            _shown = double.NaN;
        }
    }

    public double Duration => Timeline?.Duration ?? 0;

    /// <summary>Seconds from the start. What is set here is shown as it is in this frame.</summary>
    public double Time
    {
        get => _time;
        set
        {
            _time = Math.Clamp(value, 0, Duration);
            _isTimeSet |= !_isEvaluating;
        }
    }

    /// <summary>0 freezes it.</summary>
    public double Speed { get; set; } = 1;

    public EndMode EndMode { get; set; }

    /// <summary>Plays from the start whenever the object becomes active.</summary>
    public bool PlaysWhenActivated { get; set; } = true;

    /// <summary>Goes on whatever the time scale.</summary>
    public bool IsUnscaled { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Goes on from its time, or from the start when it stands at the end.</summary>
    public void Play()
    {
        if (!IsRunning || Timeline is null)
            return;

        if (IsPlaying)
            return;

        Time = _time < Duration ? _time : 0;
        IsPlaying = true;
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Ends it and rewinds. Everything stays as it is.</summary>
    public void Stop()
    {
        if (IsPlaying)
            Finish();
        _time = 0;
    }

    /// <summary>Shows everything as it is at the time of now.</summary>
    public void Evaluate() => Evaluate(isAsked: true);

    void IPlayer.Step()
    {
        if (_isDriven || !IsPlaying)
            return;

        if (!_isTimeSet)
            _time += Speed * (IsUnscaled ? Engine.Time.UnscaledDelta : Engine.Time.Delta);
        _isTimeSet = false;
        _time = Math.Min(_time, Track.FirstLimit(Timeline?.Tracks ?? []));

        var isOver = _time >= Duration && EndMode != EndMode.Loop;
        _time = EndMode == EndMode.Loop && Duration > 0 ? _time % Duration : Math.Min(_time, Duration);
        Evaluate(isAsked: false);
        // A track may have sent it back.
        if (isOver && _time >= Duration && EndMode == EndMode.Stop && IsPlaying)
            Finish();
    }

    void IDriven.Drive(double time)
    {
        _isDriven = IsPlaying = true;
        _time = Math.Clamp(time, 0, Duration);
        Evaluate(isAsked: false);
    }

    void IDriven.LetGo()
    {
        if (!_isDriven)
            return;

        _isDriven = false;
        if (IsPlaying)
            Finish();
    }

    /// <summary>Whether a clip is on at a time. The last moment of the timeline belongs to the clips that end there.</summary>
    internal bool IsWithin(TrackClip clip, double time) =>
        time >= clip.Start && (time < clip.End || (time == clip.End && time >= Duration));

    protected internal override void OnStart()
    {
        if (PlaysWhenActivated)
            Play();
    }

    protected internal override void OnEnabled()
    {
        // At its creation it plays only after all callbacks have run, as they may still forbid it.
        if (HasStarted && PlaysWhenActivated)
            Play();
    }

    protected internal override void OnDisabled()
    {
        if (!_isDriven)
            Stop();
    }

    private void Evaluate(bool isAsked)
    {
        // A track may ask for this while it is being evaluated itself. Its turn comes in the next frame.
        if (_isEvaluating || Timeline is null)
            return;

        var time = _time;
        var isNew = isAsked || time != _shown;
        _shown = time;
        _isEvaluating = true;
        foreach (var track in Timeline.Tracks)
            Evaluate(track, time, isNew);
        _isEvaluating = false;
    }

    private void Evaluate(Track track, double time, bool isNew)
    {
        if (track.IsMuted)
            return;

        try
        {
            if (isNew || track.IsAlwaysAsked)
                track.Evaluate(this, time);
        }
        catch (Exception e)
        {
            Guard.Report(this, e);
        }

        foreach (var inner in track.Tracks)
            Evaluate(inner, time, isNew);
    }

    private void Finish()
    {
        IsPlaying = false;
        foreach (var track in Timeline?.Outputs ?? [])
            track.OnStopped(this);
        if (_isTelling)
            return;

        _isTelling = true;
        try
        {
            Stopped?.Invoke(this);
        }
        catch (Exception e)
        {
            Guard.Report(this, e);
        }

        _isTelling = false;
    }
}
