/*
 * Passes a card if one of its abilities belongs to the chosen feature. ExecuteFilter gathers the
 * abilities with AbilitiesOf, sorts each into a feature with FeatureOf and looks up the switch of
 * that feature. Abilities without a feature are passed over, so a card that has no others passes
 * only with "all".
 */
using static Qel.Shared.Master.MstAbilityTypeEnum;

namespace Qel.Client.App;

/// <summary>What a card does besides fighting, or what its draw does.</summary>
public sealed class FilterConditionFeature() : FilterConditionBase(Enum.GetValues<Conditions>().Length, isSingleToggle: true)
{
    /// <summary>
    /// The values serve as indexes of the switches, and the filter window offers its answers in
    /// this same order. Both must change together.
    /// </summary>
    public enum Conditions
    {
        All,
        Shield,
        Buff,
        Nerf,
        Heal,
        Special,
    }

    public override bool ExecuteFilter(CardData card) =>
        FilterSetting[0] || AbilitiesOf(card).Any(ability => FeatureOf(ability) is { } feature && FilterSetting[(int)feature]);

    private static Conditions? FeatureOf(MstAbilityRecord ability) => ability.Type switch
    {
        AB_TYPE_SHIELD => Conditions.Shield,
        AB_TYPE_BUFF => Conditions.Buff,
        AB_TYPE_STUN or AB_TYPE_SLOW or AB_TYPE_SEAL or AB_TYPE_FREEZE => Conditions.Nerf,
        AB_TYPE_MPHEAL or AB_TYPE_HEAL => Conditions.Heal,
        AB_TYPE_STEALTH or AB_TYPE_DEADEFFECT or AB_TYPE_REVIVAL or AB_TYPE_DEPLOYEFFECT => Conditions.Special,
        _ => null,
    };

    private static IEnumerable<MstAbilityRecord> AbilitiesOf(CardData card)
    {
        // Towers have to be handled before UnitOf, which gives null for them.
        if (RecordOf(card) is { } record && record.IsTower())
            return MasterdataManager.Get<MstTowerRecord>(card.CardId)?.GetAbilities() ?? [];
        if (UnitOf(card) is not { } unit)
            return [];

        return unit.DrawId != 0 && MasterdataManager.Get<MstDrawRecord>(unit.DrawId) is { } draw
            ? unit.GetAbilities().Concat(DrawStatusCollectorLogic.SearchAbilityInfo(draw))
            : unit.GetAbilities();
    }
}
