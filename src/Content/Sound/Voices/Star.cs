namespace Qel.Content.Sound;

/// <summary>A star of the cast with the word that it calls and the instrument that goes with it.</summary>
internal sealed record Star(string Word, string Instrument, Speaker Speaker)
{
    /// <summary>What it calls, and the steps of the scale for each syllable; the last one is held.</summary>
    private static readonly Dictionary<string, (string Steps, string End, float Pace)> _calls = new()
    {
        ["summon"] = ("1356", "-", 1),
        ["summon_enemy"] = ("5321", "-", 0.95f),
        ["draw_attack"] = ("3568", "--", 1.15f),
        ["draw_attack_enemy"] = ("6532", "--", 1.1f),
        ["levelup"] = ("3586", "-", 1.2f),
    };

    public static IEnumerable<string> Calls => _calls.Keys;

    /// <summary>Its own side's calls rise, the enemy's fall.</summary>
    public Effect Call(string call)
    {
        var (steps, end, pace) = _calls[call];
        var syllables = Word.Split(' ');
        var line = string.Join(' ', syllables.Select((syllable, i) => syllable + steps[i])) + end;
        return new Effect(-13, 0.25f, new Speech(Speaker with { Pace = Speaker.Pace * pace }, line) { Along = Instrument });
    }
}
