namespace Qel.Engine;

/// <summary>Toggles of which one at most is on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> _toggles = [];

    /// <summary>The one that is on can't be switched off by hand.</summary>
    public bool NeedsOne { get; set; } = true;

    public Toggle? Active => _toggles.Find(toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        _toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOffOthers(toggle);
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal void SwitchOffOthers(Toggle active)
    {
        foreach (var toggle in _toggles.ToArray())
            toggle.IsOn &= toggle == active;
    }
}
