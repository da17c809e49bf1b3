/*
 * Picks a handler by the id of an arrival effect's row, read as a number of
 * MstAbilityDeployeffectEnum. It works as MstAbilityDeadeffectAllocator does for deaths, but with
 * its own record type and handlers, and Call can be set as OnGetDeployeffectRecord of
 * MstAbilityAllocator.
 */
namespace Qel.Client.App;

/// <summary>Hands what happens at an arrival to whoever waits for that kind.</summary>
public sealed class MstAbilityDeployeffectAllocator
{
    public Action<MstAbilityDeployeffectRecord>? WallStraw { get; set; }

    public Action<MstAbilityDeployeffectRecord>? Demon { get; set; }

    public Action<MstAbilityDeployeffectRecord>? Odin { get; set; }

    public Action<MstAbilityDeployeffectRecord>? Sirenetta { get; set; }

    /// <summary>
    /// Its enum member is spelt MINONLEADER, so a search for the property's name misses it.
    /// </summary>
    public Action<MstAbilityDeployeffectRecord>? MinionLeader { get; set; }

    public Action<MstAbilityDeployeffectRecord>? Trumpet { get; set; }

    public Action<MstAbilityDeployeffectRecord>? Piratecap { get; set; }

    public Action<MstAbilityDeployeffectRecord>? Jeanne { get; set; }

    public void Call(MstAbilityDeployeffectRecord? ability)
    {
        // A row that wasn't found arrives as null and must stop here, since its Id is read next.
        if (ability is null)
            return;

        // JEANNE is the upper bound: an id from 0 to JEANNE without its own arm is ignored,
        // anything outside throws, even if nobody has set a handler.
        var slot = (MstAbilityDeployeffectEnum)ability.Id switch
        {
            MstAbilityDeployeffectEnum.AB_DEPLOYEFFECT_WALLSTRAW => WallStraw,
            MstAbilityDeployeffectEnum.AB_DEPLOYEFFECT_DEMON => Demon,
            MstAbilityDeployeffectEnum.AB_DEPLOYEFFECT_ODIN => Odin,
            MstAbilityDeployeffectEnum.AB_DEPLOYEFFECT_SIRENETTA => Sirenetta,
            MstAbilityDeployeffectEnum.AB_DEPLOYEFFECT_MINONLEADER => MinionLeader,
            MstAbilityDeployeffectEnum.AB_DEPLOYEFFECT_TRUMPET => Trumpet,
            MstAbilityDeployeffectEnum.AB_DEPLOYEFFECT_PIRATECAP => Piratecap,
            MstAbilityDeployeffectEnum.AB_DEPLOYEFFECT_JEANNE => Jeanne,
            >= 0 and <= MstAbilityDeployeffectEnum.AB_DEPLOYEFFECT_JEANNE => null,
            _ => throw new ArgumentOutOfRangeException(nameof(ability), ability.Id, "There is no such effect."),
        };
        slot?.Invoke(ability);
    }
}
