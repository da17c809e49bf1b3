namespace Qel.Client.App;

/// <summary>What the unit information says about abilities.</summary>
public static class AbilityStatusCollector
{
    public static List<UnitStatusInfo> GetAbilityStatusList(
        MstCardRecord card, MstUnitRecord unit, int level, bool isDeadEffect, bool isDeployEffect) =>
        GetAbilityStatusList(card.Id, unit.Id, unit.GetAbilities(), level, isDeadEffect, isDeployEffect);

    public static List<UnitStatusInfo> GetAbilityStatusList(
        MstCardRecord card, MstTowerRecord tower, int level, bool isDeadEffect, bool isDeployEffect) =>
        GetAbilityStatusList(card.Id, tower.Id, tower.GetAbilities(), level, isDeadEffect, isDeployEffect);

    /// <param name="cardId">The card that brings the unit.</param>
    /// <param name="unitId">Who has the abilities.</param>
    /// <param name="abilities">In the order in which they are told.</param>
    /// <param name="level">The card's.</param>
    /// <param name="isDeadEffect">They work when the unit falls.</param>
    /// <param name="isDeployEffect">They work when it arrives.</param>
    public static List<UnitStatusInfo> GetAbilityStatusList(
        long cardId, long unitId, IEnumerable<MstAbilityRecord> abilities, int level, bool isDeadEffect, bool isDeployEffect) =>
        new AbilityStatusLines(cardId, unitId, level) { IsDeadEffect = isDeadEffect, IsDeployEffect = isDeployEffect }.Collect(abilities);

    /// <summary>A value at a level: it grows as units do, by steps, or not at all.</summary>
    public static float GetGrowParam(MstAbilityGrowRateRecord? growRecord, float param, int level) => growRecord switch
    {
        null or { Id: 0 } => param,
        { Rate: > 0 } => GrowRates.OfUnit(level) * param / 100,
        _ => growRecord.Addition * (level - 1) + param,
    };

    public static UnitStatusInfo CheckAbilityGrow(
        MstAbilityGrowRateRecord? grow, float param, int level, MstStatusTypeEnum type, bool notLevelUpFlag = false) =>
        CheckAbilityGrowNoInfo(grow, param, level, type, notLevelUpFlag).AddInfomation(type);

    /// <param name="grow">Null for a value that stays.</param>
    /// <param name="param">The value at level 1.</param>
    /// <param name="level">The card's.</param>
    /// <param name="type">How it is written.</param>
    /// <param name="notLevelUpFlag">It doesn't grow with the card.</param>
    public static UnitStatusInfo CheckAbilityGrowNoInfo(
        MstAbilityGrowRateRecord? grow, float param, int level, MstStatusTypeEnum type, bool notLevelUpFlag = false)
    {
        var line = new UnitStatusInfo(type).Grow(
            GetGrowParam(grow, param, level), GrowRates.HasNextLevel(level) ? GetGrowParam(grow, param, level + 1) : null);
        line.IsGrowParam &= grow is { Id: not 0 } && !notLevelUpFlag;
        return line;
    }

    internal static MstAbilityGrowRateRecord? GrowOf(int growId) => MasterdataManager.Get<MstAbilityGrowRateRecord>(growId);
}
