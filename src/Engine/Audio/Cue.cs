namespace Qel.Engine;

/// <summary>One recording of a cue. Its label says when it is chosen.</summary>
public sealed record Take(Wave Wave, string Label = "");

/// <summary>A sound as the game asks for it, by name.</summary>
public sealed class Cue(string name, params IReadOnlyList<Take> takes)
{
    private readonly Random _dice = new();
    private int _last = takes.Count - 1;

    public string Name => name;

    /// <summary>The recordings. Chance chooses, never the same twice running, unless there is a selector.</summary>
    public IReadOnlyList<Take> Takes => takes;

    /// <summary>The selector whose label chooses the take.</summary>
    public string Selector { get; init; } = "";

    /// <summary>So many may sound at once; one more ends the oldest.</summary>
    public int Polyphony { get; init; } = 6;

    /// <summary>Seconds before it may start again; whoever asks earlier gets nothing.</summary>
    public float Gap { get; init; }

    /// <summary>Seconds in which the sound dies away when it is stopped or paused.</summary>
    public float Fade { get; init; } = 0.02f;

    /// <summary>
    /// Cues of one piece have the same bars: one that starts while another still sounds goes on at its place and
    /// takes over within the fade.
    /// </summary>
    public string Piece { get; init; } = "";

    /// <summary>When it has started, on the mixer's clock.</summary>
    internal long? Started { get; set; }

    internal Wave Choose(IReadOnlyDictionary<string, string> labels)
    {
        if (Selector.Length == 0)
            return takes[_last = (_last + 1 + _dice.Next(takes.Count - 1)) % takes.Count].Wave;

        var label = labels.GetValueOrDefault(Selector);
        return (takes.FirstOrDefault(take => take.Label == label) ?? takes[0]).Wave;
    }
}
