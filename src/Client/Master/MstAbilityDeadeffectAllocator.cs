/*
 * Picks a handler by the id of a death effect's row, which is itself the number of the effect in
 * MstAbilityDeadeffectEnum. Owners set the handlers they need, then pass rows to Call. Its
 * signature fits OnGetDeadeffectRecord of MstAbilityAllocator, so the two can be chained.
 */
namespace Qel.Client.App;

/// <summary>Hands what happens at a death to whoever waits for that kind.</summary>
public sealed class MstAbilityDeadeffectAllocator
{
    /// <summary>
    /// Handlers here never get null from Call, which returns early for a missing row.
    /// </summary>
    public Action<MstAbilityDeadeffectRecord>? ClownKing { get; set; }

    public Action<MstAbilityDeadeffectRecord>? GryphonmomEgg { get; set; }

    public Action<MstAbilityDeadeffectRecord>? HouseMouse { get; set; }

    public Action<MstAbilityDeadeffectRecord>? PandoraBox { get; set; }

    public Action<MstAbilityDeadeffectRecord>? WallStraw { get; set; }

    public Action<MstAbilityDeadeffectRecord>? ClownBalloon { get; set; }

    public Action<MstAbilityDeadeffectRecord>? TrojanHorse { get; set; }

    public Action<MstAbilityDeadeffectRecord>? SikiDisDraw { get; set; }

    public Action<MstAbilityDeadeffectRecord>? MouseCar { get; set; }

    public Action<MstAbilityDeadeffectRecord>? Runner { get; set; }

    public void Call(MstAbilityDeadeffectRecord? ability)
    {
        // MstAbilityAllocator hands on null for an id without a row; such an ability has no effect
        // here.
        if (ability is null)
            return;

        // Ids from 0 up to RUNNER that have no arm of their own give null and are passed over;
        // negative ids and those above RUNNER throw. A new effect numbered beyond RUNNER thus
        // needs its own arm, placed before the range.
        var slot = (MstAbilityDeadeffectEnum)ability.Id switch
        {
            MstAbilityDeadeffectEnum.AB_DEADEFFECT_CLOWNKING => ClownKing,
            MstAbilityDeadeffectEnum.AB_DEADEFFECT_GRYPHONMOM_EGG => GryphonmomEgg,
            MstAbilityDeadeffectEnum.AB_DEADEFFECT_HOUSEMOUSE => HouseMouse,
            MstAbilityDeadeffectEnum.AB_DEADEFFECT_PANDORABOX => PandoraBox,
            MstAbilityDeadeffectEnum.AB_DEADEFFECT_WALLSTRAW => WallStraw,
            MstAbilityDeadeffectEnum.AB_DEADEFFECT_CLOWNBALLOON => ClownBalloon,
            MstAbilityDeadeffectEnum.AB_DEADEFFECT_TROJANHORSE => TrojanHorse,
            MstAbilityDeadeffectEnum.AB_DEADEFFECT_SIKIDISDRAW => SikiDisDraw,
            MstAbilityDeadeffectEnum.AB_DEADEFFECT_MOUSECAR => MouseCar,
            MstAbilityDeadeffectEnum.AB_DEADEFFECT_RUNNER => Runner,
            >= 0 and <= MstAbilityDeadeffectEnum.AB_DEADEFFECT_RUNNER => null,
            _ => throw new ArgumentOutOfRangeException(nameof(ability), ability.Id, "There is no such effect."),
        };
        // Null both for an effect without an arm and for one whose handler isn't set.
        slot?.Invoke(ability);
    }
}
