/*
 * Splits a chord's name into root, kind and bass, and turns each into semitones with a table and
 * Scale. Hand picks keys from the steps by their index, while Has compares only places within the
 * octave.
 */
using System.Collections.Immutable;
using System.Text.RegularExpressions;

namespace Qel.Content.Sound;

/// <summary>
/// A harmony from a moment on, in quarter notes. Root and bass are semitones above C, the steps semitones above the root.
/// </summary>
public sealed partial record Chord(string Name, double At, int Root, int Bass, ImmutableArray<int> Steps)
{
    /// <summary>
    /// Steps rise from the root. Hand takes the second and third without checking, and treats any
    /// length but three or four as five.
    /// </summary>
    private static readonly Dictionary<string, ImmutableArray<int>> _kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
        ["aug"] = [0, 4, 8],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["7b9"] = [0, 4, 7, 10, 13],
        ["add9"] = [0, 4, 7, 14],
        ["9"] = [0, 4, 7, 10, 14],
        ["m9"] = [0, 3, 7, 10, 14],
        ["maj9"] = [0, 4, 7, 11, 14],
    };

    /// <summary>Reads names such as "Am7", "F#7sus4" or "D/F#".</summary>
    public static Chord Read(string name, double at)
    {
        var match = Pattern().Match(name);
        if (!match.Success || !_kinds.TryGetValue(match.Groups["kind"].Value, out var steps))
            throw new FormatException($"There is no chord '{name}'.");

        var root = Scale.Semitones(match.Groups["root"].Value);
        // "D/F#" gives root 2 and bass 6; without a slash the root is the bass.
        var bass = match.Groups["bass"];
        return new Chord(name, at, root, bass.Success ? Scale.Semitones(bass.Value) : root, steps);
    }

    /// <summary>
    /// The remainder may be negative, but only zero counts, so the octave of the key doesn't
    /// matter.
    /// </summary>
    public bool Has(int key) => Steps.Any(step => (Root + step - key) % 12 == 0);

    [GeneratedRegex("^(?<root>[A-G][#b]?)(?<kind>[a-z0-9]*)(/(?<bass>[A-G][#b]?))?$")]
    private static partial Regex Pattern();
}
