namespace Qel.Engine;

/// <summary>
/// Plays clips by name on its object and all below it. One clip replaces the other or blends into it; what a clip
/// has ended with stays.
/// </summary>
public sealed class ClipPlayer : Component, IPlayer
{
    private readonly List<ClipState> _states = [];
    private readonly List<(ClipState State, float Fade)> _queue = [];
    private Rig? _rig;

    /// <summary>The clips in order. The first one is the default.</summary>
    public IReadOnlyList<Clip> Clips
    {
        get => [.. _states.Select(state => state.Clip)];
        init
        {
            foreach (var clip in value)
                Add(clip);
        }
    }

    public IReadOnlyList<ClipState> States => _states;

    /// <summary>The default clip begins whenever the object becomes active.</summary>
    public bool PlaysWhenActivated { get; set; } = true;

    /// <summary>Something plays or waits for its turn.</summary>
    public bool IsPlaying => _queue.Count > 0 || _states.Exists(static state => state.IsPlaying);

    /// <summary>How a clip stands; null where there is none of that name.</summary>
    public ClipState? this[string name] => _states.Find(state => state.Name == name);

    public void Add(Clip clip)
    {
        _states.RemoveAll(state => state.Name == clip.Name);
        _states.Add(new ClipState(clip));
    }

    public bool Has(string name) => this[name] is not null;

    /// <summary>Plays the default clip.</summary>
    public bool Play() => _states is [var first, ..] && Play(first);

    /// <summary>
    /// Plays a clip alone, from the time that is set for it. One that plays already isn't started again. False where
    /// there is no such clip.
    /// </summary>
    public bool Play(string name) => this[name] is { } state && Play(state);

    /// <summary>Blends from what plays, or from the pose that was left, to another clip.</summary>
    public bool CrossFade(string name, float seconds = 0.3f)
    {
        if (seconds <= 0)
            return Play(name);
        if (this[name] is not { } state)
            return false;

        _queue.Clear();
        Blend(state, seconds);
        return true;
    }

    /// <summary>Plays a clip when all others have ended, or blends into it at their end.</summary>
    public bool PlayQueued(string name, float fade = 0)
    {
        if (this[name] is not { } state)
            return false;

        _queue.Add((state, fade));
        return true;
    }

    /// <summary>Stops and rewinds all clips. The pose stays.</summary>
    public void Stop()
    {
        _queue.Clear();
        foreach (var state in _states)
            state.Stop();
    }

    public void Stop(string name) => this[name]?.Stop();

    /// <summary>Sets the speed of all clips.</summary>
    public void SetSpeed(float speed)
    {
        foreach (var state in _states)
            state.Speed = speed;
    }

    /// <summary>Shows the clips at their times at once, without waiting for the frame's turn.</summary>
    public void Sample()
    {
        var weight = 0f;
        foreach (var state in _states)
            weight += state.IsPlaying ? state.Weight : 0;
        if (weight <= 0)
            return;

        // What is missing to the full weight stays as it was.
        _rig ??= new Rig(SceneObject);
        weight = Math.Max(0, 1 - weight);
        foreach (var state in _states)
        {
            if (!state.IsPlaying || state.Weight <= 0)
                continue;

            weight += state.Weight;
            _rig.Mix(state.Clip, state.Clip.ProgressAt(state.Time, state.Wrap), state.Weight / weight);
        }

        _rig.Apply();
    }

    void IPlayer.Step()
    {
        StartQueued();
        foreach (var state in _states)
        {
            if (state.IsPlaying)
                state.Advance(Time.Delta);
        }

        Sample();
        for (var i = 0; i < _states.Count; i++)
        {
            if (_states[i].IsPlaying)
                Finish(_states[i]);
        }
    }

    protected internal override void OnEnabled()
    {
        if (PlaysWhenActivated)
            Play();
    }

    private bool Play(ClipState state)
    {
        _queue.Clear();
        foreach (var other in _states)
        {
            if (other != state)
                other.Stop();
        }

        Start(state, weight: 1);
        return true;
    }

    private void Start(ClipState state, float weight)
    {
        _rig?.Refresh();
        state.Start(weight);
    }

    private void Blend(ClipState state, float seconds)
    {
        foreach (var other in _states)
        {
            if (other != state && other.IsPlaying)
                other.Fade(-seconds);
        }

        Start(state, weight: 0);
        state.Fade(seconds);
    }

    private void StartQueued()
    {
        if (_queue is not [var (next, fade), ..])
            return;

        foreach (var state in _states)
        {
            if (state.SecondsLeft > fade)
                return;
        }

        _queue.RemoveAt(0);
        if (fade > 0)
            Blend(next, fade);
        else
            Start(next, weight: 1);
    }

    private void Finish(ClipState state)
    {
        state.CallEvents(SceneObject);
        if (state.IsPlaying && state.HasEnded)
            state.Stop();
    }
}
