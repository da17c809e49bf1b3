using Qel.Engine;

namespace Qel.Content.Sound;

/// <summary>All effects by the names that the game asks for.</summary>
internal static class EffectBook
{
    private const string HitCombo = "se_btl_hit_combo";

    /// <summary>Seconds between two blows of one kind; of more at once only a roar would be left.</summary>
    private const float BlowGap = 0.07f;

    /// <summary>What comes often has a take for each of these speeds.</summary>
    private static readonly float[] _speeds = [1, 0.93f, 1.05f, 0.97f, 1.1f];

    private static readonly HashSet<string> _blows = [.. AttackEffects.All.Keys, "se_btl_hit", "se_btl_tower_hit", "se_btl_tower_damage"];

    private static readonly HashSet<string> _frequent =
        [.. _blows, "se_btl_mp_recovery", "se_btl_summon_unit", "se_deal_card", "se_craft_eat", "se_tap", "se_cannot"];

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

        if (!_frequent.Contains(name))
            return new Cue(name, new Take(effect.Make().Pack()));
        return new Cue(name, [.. _speeds.Select((speed, i) => new Take(effect.Make(i + 1, 1 + effect.Variety * (speed - 1)).Pack()))])
        {
            Polyphony = 4,
            Gap = _blows.Contains(name) ? BlowGap : 0,
        };
    }
}
