namespace Qel.Client.Gfx;

/// <summary>
/// Plays clips by name on layers that lie over each other, without states between them. Clips can wait for their turn on a
/// layer, or blend into what plays there.
/// </summary>
public class PlayableWrapper : Component
{
    private const float DefaultDuration = 0.3f;

    private readonly List<PlayQueue> _waiting = [];
    private readonly List<PlayQueue> _crossFades = [];
    private readonly List<Clip> _clips = [];
    private LayerMixer? _mixer;
    private int _fadeLayer;

    public IReadOnlyList<Clip> Clips { get => _clips; init => _clips = [.. value]; }

    /// <summary>Layers for callers. As many lie above them, on which clips fade that were replaced.</summary>
    public int MaxIndex { get; init; } = 5;

    /// <summary>Goes on whatever the time scale.</summary>
    public bool IsUnscaled { get; init; }

    public bool IsPlaying => !Mixer.IsPaused && Enumerable.Range(0, Mixer.Count).Any(layer => IsLayerPlaying(layer, checkLoop: true));

    private IEnumerable<ClipState?> Layers => Enumerable.Range(0, Mixer.Count).Select(layer => Mixer[layer]);

    private LayerMixer Mixer => _mixer.IsAlive() ? _mixer : _mixer = SceneObject.Add(new LayerMixer { IsUnscaled = IsUnscaled });

    public void AddClip(Clip clip) => _clips.Add(clip);

    public Clip? GetClip(string stateName) => _clips.Find(clip => clip.Name == stateName);

    /// <summary>Plays the first clip alone. Null where there is none.</summary>
    public PlayableState? Play() => Clips is [var first, ..] ? Play(first.Name) : null;

    /// <summary>Plays a clip alone.</summary>
    public PlayableState? Play(string stateName)
    {
        Clear();
        return Play(stateName, 0);
    }

    /// <summary>Plays a clip on a layer in place of what was there.</summary>
    public PlayableState? Play(string stateName, int index, float weight = 1)
    {
        ClearQueue(index);
        return Find(stateName) is { } state ? Handle(Connect(state, index, weight)) : null;
    }

    /// <summary>Plays a clip when the one on its layer has run its full length.</summary>
    public PlayableState? PlayQueued(string stateName, int index = 0) => CrossFadeQueued(stateName, 0, index);

    /// <summary>Blends from the clip on a layer to another one. Without any time the new one plays alone.</summary>
    public PlayableState? CrossFade(string stateName, float duration = DefaultDuration, int index = 0)
    {
        if (duration <= 0)
            return Play(stateName);

        ClearQueue(index);
        if (Find(stateName) is not { } state)
            return null;

        Begin(new PlayQueue(state, index, duration));
        return Handle(state);
    }

    /// <summary>The same when the clip on the layer has run its full length.</summary>
    public PlayableState? CrossFadeQueued(string stateName, float duration = DefaultDuration, int index = 0)
    {
        if (Find(stateName) is not { } state)
            return null;

        (Mixer.IsPaused, state.IsPaused) = (false, true);
        _waiting.Add(new PlayQueue(state, index, duration));
        return Handle(state);
    }

    /// <summary>Everything stands still until something else is played.</summary>
    public void Stop() => Mixer.IsPaused = true;

    /// <summary>Ends everything that plays or waits.</summary>
    public void Clear()
    {
        _waiting.Clear();
        _crossFades.Clear();
        for (var layer = 0; layer < Mixer.Count; layer++)
            StopLayer(layer);
    }

    /// <summary>How a clip stands that shows on some layer; else null.</summary>
    public PlayableState? GetState(string stateName) =>
        Layers.FirstOrDefault(state => state?.Name == stateName && state.Weight > 0) is { } shown ? Handle(shown) : null;

    /// <summary>A step of what waits and blends.</summary>
    public void Step()
    {
        UpdateQueue();
        UpdateCrossFade();
    }

    /// <summary>The clip lies on a layer or waits for one.</summary>
    internal bool Holds(ClipState state) => this.IsAlive() && (Layers.Contains(state) || _waiting.Exists(each => each.State == state));

    private PlayableState Handle(ClipState state) => new(this, state);

    /// <summary>A clip can play on several layers at once, so each time has a state of its own.</summary>
    private ClipState? Find(string stateName) =>
        GetClip(stateName) is { } clip ? new ClipState(clip) : null;

    private ClipState Connect(ClipState state, int index, float weight)
    {
        Mixer.IsPaused = false;
        Mixer[index] = state;
        (state.Weight, state.IsPaused) = (weight, false);
        return state;
    }

    /// <summary>Moves what plays on a layer out of the way and lets the new clip come up there.</summary>
    private void Begin(PlayQueue fade)
    {
        _fadeLayer = (_fadeLayer + 1) % MaxIndex;
        fade.Last = Mixer[fade.Index];
        if (fade.Last is not null)
            Mixer[MaxIndex + _fadeLayer] = fade.Last;
        fade.OriginalWeight = fade.Last?.Weight ?? 0;
        Connect(fade.State, fade.Index, weight: 0);
        _crossFades.Add(fade);
    }

    private void UpdateQueue()
    {
        for (var index = 0; index < MaxIndex; index++)
        {
            if (_waiting.Find(each => each.Index == index) is not { } next || IsLayerPlaying(index, checkLoop: false))
                continue;

            _waiting.Remove(next);
            if (next.Duration > 0)
                Begin(next);
            else
                Connect(next.State, index, weight: 1);
        }
    }

    private void UpdateCrossFade()
    {
        for (var i = _crossFades.Count - 1; i >= 0; i--)
        {
            var fade = _crossFades[i];
            if (fade.State.IsPaused || Mixer.IsPaused)
                continue;

            fade.Time += IsUnscaled ? Time.UnscaledDelta : Time.Delta;
            var part = MathF.Min(fade.Time / fade.Duration, 1);
            fade.State.Weight = part;
            if (fade.Last is { } last)
                (last.Weight, last.IsPaused) = ((1 - part) * fade.OriginalWeight, part >= 1);
            if (part >= 1)
                _crossFades.RemoveAt(i);
        }
    }

    private bool IsLayerPlaying(int layer, bool checkLoop) => Mixer[layer] is { IsPaused: false } state
        && (state.Time < state.Length || (checkLoop && state.Clip.IsEndless));

    private void StopLayer(int layer)
    {
        if (Mixer[layer] is { } state)
            (state.Weight, state.IsPaused) = (0, true);
    }

    private void ClearQueue(int index)
    {
        _waiting.RemoveAll(each => each.Index == index);
        foreach (var fade in _crossFades.Where(fade => fade.Index == index && fade.Last is not null))
            (fade.Last!.Weight, fade.Last.IsPaused) = (0, true); // asked just before
        _crossFades.RemoveAll(fade => fade.Index == index);
    }

    /// <summary>A clip that waits for its turn, or that blends in.</summary>
    private sealed class PlayQueue(ClipState state, int index, float duration)
    {
        public ClipState State => state;

        public int Index => index;

        public float Duration => duration;

        public float Time { get; set; }

        /// <summary>What it replaces.</summary>
        public ClipState? Last { get; set; }

        /// <summary>How much of that showed when the fade began.</summary>
        public float OriginalWeight { get; set; }
    }
}
