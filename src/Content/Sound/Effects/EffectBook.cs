using Qel.Engine;

namespace Qel.Content.Sound;

/// <summary>All effects by the names that the game asks for.</summary>
internal static class EffectBook
{
    private const string HitCombo = "se_btl_hit_combo";

    /// <summary>Sounds that come often are played a little higher or lower each time.</summary>
    private static readonly float[] _speeds = [1, 0.94f, 1.05f];

    private static readonly Dictionary<string, Effect> _effects = new(
    [
        .. BattleEffects.All, .. AttackEffects.All, .. SummonEffects.All, .. DrawShots.All,
        .. InterfaceEffects.All, .. RewardEffects.All, .. AudienceEffects.All,
    ]);

    public static IReadOnlyList<string> Names { get; } = [.. _effects.Keys, HitCombo];

    /// <summary>The sheet with the effect of that name, or with the placeholder.</summary>
    public static CueSheet Sheet(string name) => new(name, name == HitCombo ? Combo() : CueOf(name));

    private static Cue Combo() =>
        new(HitCombo, [.. BattleEffects.HitCombo.Select(level => new Take(level.Value.Make().Pack(), level.Key))])
        {
            Selector = "hit_combo",
            Polyphony = 3,
        };

    private static Cue CueOf(string name)
    {
        if (!_effects.TryGetValue(name, out var effect))
            return new Cue(name, new Take(Placeholder.Make(name)));

        var tape = effect.Make();
        if (!AttackEffects.All.ContainsKey(name) && name != "se_btl_hit")
            return new Cue(name, new Take(tape.Pack()));
        return new Cue(name, [.. _speeds.Select(speed => new Take(tape.Faster(speed).Pack()))]) { Polyphony = 4 };
    }
}
