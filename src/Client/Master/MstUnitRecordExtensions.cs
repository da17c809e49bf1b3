namespace Qel.Client.App;

/// <summary>Reads the numbered columns of a unit as a list.</summary>
public static class MstUnitRecordExtensions
{
    public static MstAbilityRecord[] GetAbilities(this MstUnitRecord unit) =>
    [
        .. new[] { unit.Ability1Id, unit.Ability2Id, unit.Ability3Id, unit.Ability4Id, unit.Ability5Id }
            .Select(ability => MasterdataManager.Get<MstAbilityRecord>(ability)).OfType<MstAbilityRecord>(),
    ];
}
