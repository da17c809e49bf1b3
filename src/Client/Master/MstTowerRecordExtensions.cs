namespace Qel.Client.App;

/// <summary>Reads the numbered columns of a tower as a list.</summary>
public static class MstTowerRecordExtensions
{
    public static MstAbilityRecord[] GetAbilities(this MstTowerRecord tower) =>
    [
        .. new[] { tower.Ability1Id, tower.Ability2Id, tower.Ability3Id, tower.Ability4Id, tower.Ability5Id }
            .Select(ability => MasterdataManager.Get<MstAbilityRecord>(ability)).OfType<MstAbilityRecord>(),
    ];
}
