namespace Qel.Engine;

/// <summary>How a clip stands in one player.</summary>
public sealed class ClipState
{
    /// <summary>
    /// Code may drive a clip by setting its time frame by frame; events on that way are called. A longer way is a
    /// jump and leaves them out.
    /// </summary>
    private const float LongestStep = 0.2f;

    private float _time;
    private float _passed;
    private bool _isTimeSet;
    private float _fade;

    /// <summary>For a layer mixer; clip players make their own.</summary>
    public ClipState(Clip clip)
    {
        Clip = clip;
        Wrap = clip.Wrap;
        Events = [.. clip.Events];
    }

    public Clip Clip { get; }

    public string Name => Clip.Name;

    public float Length => Clip.Length;

    public WrapMode Wrap { get; set; }

    /// <summary>This player's own list: a change doesn't touch others that play the clip.</summary>
    public List<ClipEvent> Events { get; }

    public float Speed { get; set; } = 1;

    /// <summary>Stands still and keeps its speed.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Share in the pose, from 0 to 1.</summary>
    public float Weight { get; set; }

    /// <summary>Seconds from the start; grows on in loops. What is set here is shown as it is in this frame.</summary>
    public float Time
    {
        get => _time;
        set
        {
            if (value < _passed || value > _passed + LongestStep)
                _passed = value;
            (_time, _isTimeSet) = (value, true);
        }
    }

    public float NormalizedTime
    {
        get => Length > 0 ? _time / Length : _time > 0 ? 1 : 0;
        set => Time = value * Length;
    }

    /// <summary>Takes part in the pose. A clip that stands still at speed 0 does too.</summary>
    public bool IsPlaying { get; private set; }

    private bool IsEndless => Wrap is WrapMode.Loop or WrapMode.PingPong;

    /// <summary>How long it goes on by itself.</summary>
    internal float SecondsLeft => !IsPlaying ? 0
        : IsEndless || Wrap == WrapMode.Hold || Speed <= 0 ? float.PositiveInfinity
        : (Length - _time) / Speed;

    internal bool HasEnded => Wrap == WrapMode.Once && (Speed < 0 ? _time <= 0 : _time >= Length);

    /// <summary>Takes it into the pose; if it plays already, it goes on.</summary>
    internal void Start(float weight)
    {
        if (!IsPlaying)
        {
            // An event at the very start counts as being on the way.
            IsPlaying = true;
            _isTimeSet = true;
            _passed = MathF.BitDecrement(_time);
            Weight = weight;
        }

        if (weight > 0)
            Weight = weight;
        _fade = 0;
    }

    /// <summary>Rewinds it.</summary>
    internal void Stop()
    {
        (IsPlaying, Weight, _fade) = (false, 0, 0);
        (_time, _passed, _isTimeSet) = (0, 0, false);
    }

    /// <summary>Goes to full weight or, with a negative value, to none in so many seconds.</summary>
    internal void Fade(float seconds) => _fade = 1 / seconds;

    internal void Advance(float seconds)
    {
        if (!_isTimeSet && !IsPaused)
            _time += seconds * Speed;
        _isTimeSet = false;
        if (_fade == 0)
            return;

        Weight = Math.Clamp(Weight + _fade * seconds, 0, 1);
        if (Weight == 0 && _fade < 0)
            Stop();
        else if (Weight == 1)
            _fade = 0;
    }

    /// <summary>Calls the events on the way since the last call. One of them may stop the clip.</summary>
    internal void CallEvents(SceneObject target)
    {
        var stretch = (_passed, _time);
        _passed = _time;
        for (var i = 0; i < Events.Count && IsPlaying; i++)
        {
            if (Passes(Events[i].Time, stretch))
                Operations.Call(target, new Call(Events[i], this));
        }
    }

    /// <summary>Whether the clip came to a time within itself on a stretch that may span several passes.</summary>
    private bool Passes(float time, (float From, float To) stretch)
    {
        if (!IsEndless || Length <= 0)
            return time > stretch.From && time <= stretch.To;

        return TimesReached(stretch.To) > TimesReached(stretch.From);

        int TimesReached(float until) => Math.Max(0, 1 + (int)MathF.Floor((until - time) / Length));
    }
}
