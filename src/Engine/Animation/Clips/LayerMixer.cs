namespace Qel.Engine;

/// <summary>
/// Lays clips over each other, the higher layers on top by their weights. What plays when is up to the caller.
/// </summary>
public sealed class LayerMixer : Component, IPlayer
{
    private readonly List<ClipState?> _layers = [];
    private Rig? _rig;

    /// <summary>Grows with the highest layer that was set.</summary>
    public int Count => _layers.Count;

    /// <summary>Nothing moves, whatever the clips say.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Goes on whatever the time scale.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>The clip on a layer. It counts as playing while it stands there.</summary>
    public ClipState? this[int layer]
    {
        get => layer < _layers.Count ? _layers[layer] : null;
        set
        {
            while (_layers.Count <= layer)
                _layers.Add(null);
            _layers[layer] = value;
            value?.Start(value.Weight);
            _rig?.Refresh();
        }
    }

    void IPlayer.Step()
    {
        if (IsPaused)
            return;

        _rig ??= new Rig(SceneObject);
        _rig.Mix(Motions.Still, progress: 0, share: 1);
        foreach (var layer in _layers)
        {
            layer?.Advance(IsUnscaled ? Time.UnscaledDelta : Time.Delta);
            if (layer is { Weight: > 0 })
                _rig.Mix(layer.Clip, layer.Clip.ProgressAt(layer.Time, layer.Wrap), layer.Weight);
        }

        _rig.Apply();
        for (var i = 0; i < _layers.Count; i++)
            _layers[i]?.CallEvents(SceneObject);
    }
}
