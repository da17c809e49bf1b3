using System.Collections.Immutable;

namespace Qel.Engine;

/// <summary>
/// The states of an animator with the ways between them. Kinds that many animators share have a subclass with a
/// required member for each state that code asks for; master data and timelines reach the same states by name.
/// </summary>
public record AnimatorStates
{
    private ImmutableDictionary<string, Clip> _clips = ImmutableDictionary<string, Clip>.Empty;

    public static AnimatorStates None { get; } = new();

    /// <summary>The state in which an animator begins whenever its object becomes active.</summary>
    public string Start { get; init; } = "";

    public ImmutableArray<Transition> Transitions { get; init; } = [];

    public ImmutableArray<ScriptedState> Scripts { get; init; } = [];

    /// <summary>Clips that have names may be given as they are.</summary>
    public IEnumerable<Clip> Clips
    {
        get => _clips.Values;
        init => _clips = _clips.SetItems(value.Select(clip => KeyValuePair.Create(clip.Name, clip)));
    }

    /// <summary>The clip of a state, which takes the state's name unless it has one of its own.</summary>
    public Clip this[string state]
    {
        get => _clips[state];
        init => _clips = _clips.SetItem(state, value.Name == "" ? value with { Name = state } : value);
    }

    public bool Has(string state) => _clips.ContainsKey(state);

    internal Clip? Find(string state) => _clips.GetValueOrDefault(state);
}
