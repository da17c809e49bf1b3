using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Content.Sound;

/// <summary>All voices: the announcer's sheet and one for each star, named like its model.</summary>
internal static class VoiceBook
{
    private const string Announce = "voice_announce";

    /// <summary>The star that speaks when the player tries out the loudness of voices.</summary>
    private const string Sample = "voice_alice";

    private static readonly Dictionary<string, Star> _stars = new(
        Stars.All.Select(star => new KeyValuePair<string, Star>(SheetOf(star.Key), star.Value))
            .Append(new(Sample, Stars.All[MstUnitEnum.ALICE])));

    public static IReadOnlyList<string> Names { get; } = [Announce, .. _stars.Keys];

    /// <summary>Null for units without a voice.</summary>
    public static CueSheet? Sheet(string name)
    {
        if (name == Announce)
            return new CueSheet(name, [.. Announcer.All.Select(line => CueOf(line.Key, line.Value))]);
        return _stars.TryGetValue(name, out var star)
            ? new CueSheet(name, [.. Star.Calls.Select(call => CueOf($"{name}_{call}", star.Call(call)))])
            : null;
    }

    /// <summary>"voice_" and the second half of the model's name.</summary>
    private static string SheetOf(MstUnitEnum unit) => $"voice_{Cast.Of(unit).ModelName.Split('_')[1].ToLowerInvariant()}";

    private static Cue CueOf(string name, Effect effect) => new(name, new Take(effect.Make().Pack())) { Polyphony = 2 };
}
