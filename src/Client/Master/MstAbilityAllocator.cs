/*
 * Resolves an ability row to the detail row that its RefId points at, and passes that to the
 * handler set for its type. Call looks the type up in a table of small functions, and each of
 * these leads to Give, which fetches the row from the master table that fits the handler's record
 * type. Handlers are plain properties, so an owner sets those it cares about and then calls Call
 * for each ability.
 */
namespace Qel.Client.App;

/// <summary>
/// Hands the details of an ability to whoever waits for that kind. Kinds that nobody waits for are passed over; a row
/// that doesn't exist comes as null.
/// </summary>
public sealed class MstAbilityAllocator
{
    /// <summary>
    /// Filled once in the constructor. A type without an entry makes Call throw, unless Call passes
    /// it over beforehand.
    /// </summary>
    private readonly Dictionary<MstAbilityTypeEnum, Action<long>> _calls;

    /// <summary>
    /// Each lambda reads its property when it runs, not when the table is built. Handlers can
    /// therefore be set, changed or cleared after construction, and the next Call sees it. A new
    /// type needs an entry here as well as a property.
    /// </summary>
    public MstAbilityAllocator() => _calls = new()
    {
        [MstAbilityTypeEnum.AB_TYPE_UNITCREATE] = id => Give(id, OnGetUnitcreateRecord),
        [MstAbilityTypeEnum.AB_TYPE_KNOCKBACK] = id => Give(id, OnGetKnockbackRecord),
        [MstAbilityTypeEnum.AB_TYPE_DAMAGE] = id => Give(id, OnGetDamageRecord),
        [MstAbilityTypeEnum.AB_TYPE_BUFF] = id => Give(id, OnGetBuffRecord),
        [MstAbilityTypeEnum.AB_TYPE_STUN] = id => Give(id, OnGetStunRecord),
        [MstAbilityTypeEnum.AB_TYPE_SLOW] = id => Give(id, OnGetSlowRecord),
        [MstAbilityTypeEnum.AB_TYPE_SEAL] = id => Give(id, OnGetSealRecord),
        [MstAbilityTypeEnum.AB_TYPE_SHIELD] = id => Give(id, OnGetShieldRecord),
        [MstAbilityTypeEnum.AB_TYPE_DEADEFFECT] = id => Give(id, OnGetDeadeffectRecord),
        [MstAbilityTypeEnum.AB_TYPE_DEPLOYEFFECT] = id => Give(id, OnGetDeployeffectRecord),
        [MstAbilityTypeEnum.AB_TYPE_FREEZE] = id => Give(id, OnGetFreezeRecord),
        [MstAbilityTypeEnum.AB_TYPE_BOMBCREATE] = id => Give(id, OnGetBombcreateRecord),
        [MstAbilityTypeEnum.AB_TYPE_STEALTH] = id => Give(id, OnGetStealthRecord),
        [MstAbilityTypeEnum.AB_TYPE_MPHEAL] = id => Give(id, OnGetMphealRecord),
        [MstAbilityTypeEnum.AB_TYPE_HEAL] = id => Give(id, OnGetHealRecord),
        [MstAbilityTypeEnum.AB_TYPE_AREACREATE] = id => Give(id, OnGetAreacreateRecord),
        [MstAbilityTypeEnum.AB_TYPE_LOOPDAMAGE] = id => Give(id, OnGetLoopdamageRecord),
        [MstAbilityTypeEnum.AB_TYPE_RANDOMCREATE] = id => Give(id, OnGetRandomcreateRecord),
        [MstAbilityTypeEnum.AB_TYPE_REVIVAL] = id => Give(id, OnGetRevivalRecord),
        [MstAbilityTypeEnum.AB_TYPE_RUSH] = id => Give(id, OnGetMinionrushRecord),
        [MstAbilityTypeEnum.AB_TYPE_FORCECREATE] = id => Give(id, OnGetForcecreateRecord),
        [MstAbilityTypeEnum.AB_TYPE_DASH] = id => Give(id, OnGetDashRecord),
        [MstAbilityTypeEnum.AB_TYPE_MINIONBUFF] = id => Give(id, OnGetMinionbuffRecord),
        [MstAbilityTypeEnum.AB_TYPE_DEADCREATE] = id => Give(id, OnGetDeadcreateRecord),
        [MstAbilityTypeEnum.AB_TYPE_INVINCIBLY] = id => Give(id, OnGetInvinciblyRecord),
    };

    /// <summary>
    /// Like the other handlers here, it gets null if the id has no row, so it must check before it
    /// uses the record. Assigning with = replaces what was set before, += adds to it.
    /// </summary>
    public Action<MstAbilityUnitcreateRecord?>? OnGetUnitcreateRecord { get; set; }

    public Action<MstAbilityKnockbackRecord?>? OnGetKnockbackRecord { get; set; }

    public Action<MstAbilityDamageRecord?>? OnGetDamageRecord { get; set; }

    public Action<MstAbilityBuffRecord?>? OnGetBuffRecord { get; set; }

    public Action<MstAbilityStunRecord?>? OnGetStunRecord { get; set; }

    public Action<MstAbilitySlowRecord?>? OnGetSlowRecord { get; set; }

    public Action<MstAbilitySealRecord?>? OnGetSealRecord { get; set; }

    public Action<MstAbilityShieldRecord?>? OnGetShieldRecord { get; set; }

    public Action<MstAbilityDeadeffectRecord?>? OnGetDeadeffectRecord { get; set; }

    public Action<MstAbilityDeployeffectRecord?>? OnGetDeployeffectRecord { get; set; }

    public Action<MstAbilityFreezeRecord?>? OnGetFreezeRecord { get; set; }

    public Action<MstAbilityBombcreateRecord?>? OnGetBombcreateRecord { get; set; }

    public Action<MstAbilityStealthRecord?>? OnGetStealthRecord { get; set; }

    public Action<MstAbilityMphealRecord?>? OnGetMphealRecord { get; set; }

    public Action<MstAbilityHealRecord?>? OnGetHealRecord { get; set; }

    public Action<MstAbilityAreacreateRecord?>? OnGetAreacreateRecord { get; set; }

    public Action<MstAbilityLoopdamageRecord?>? OnGetLoopdamageRecord { get; set; }

    public Action<MstAbilityRandomcreateRecord?>? OnGetRandomcreateRecord { get; set; }

    public Action<MstAbilityRevivalRecord?>? OnGetRevivalRecord { get; set; }

    /// <summary>
    /// Called for AB_TYPE_RUSH; here the names of the type and the record differ.
    /// </summary>
    public Action<MstAbilityMinionrushRecord?>? OnGetMinionrushRecord { get; set; }

    public Action<MstAbilityForcecreateRecord?>? OnGetForcecreateRecord { get; set; }

    public Action<MstAbilityDashRecord?>? OnGetDashRecord { get; set; }

    public Action<MstAbilityMinionbuffRecord?>? OnGetMinionbuffRecord { get; set; }

    public Action<MstAbilityDeadcreateRecord?>? OnGetDeadcreateRecord { get; set; }

    public Action<MstAbilityInvinciblyRecord?>? OnGetInvinciblyRecord { get; set; }

    /// <summary>
    /// A FREEZE ability with RefId 7, for instance, ends in OnGetFreezeRecord with row 7 of the
    /// MstAbilityFreezeRecord table. The handler runs before Call returns, and what it throws
    /// reaches the caller.
    /// </summary>
    public void Call(MstAbilityRecord ability)
    {
        // These two types have no entry in the table, so without this return they would end in the
        // exception below.
        if (ability.Type is MstAbilityTypeEnum.INVALID or MstAbilityTypeEnum.AB_TYPE_GRAVITY)
            return;

        // An unknown type throws, whereas a known one whose handler isn't set does nothing.
        if (!_calls.TryGetValue(ability.Type, out var call))
            throw new ArgumentOutOfRangeException(nameof(ability), ability.Type, "There is no such kind of ability.");
        // RefId is the id in the detail table, not the id of the ability itself.
        call(ability.RefId);
    }

    /// <summary>
    /// T follows from the handler's type, and that picks the table to search. Without a handler the
    /// lookup is skipped too, since ?. doesn't evaluate the arguments then. A negative id gives
    /// null, as does any id in a table whose ids aren't strictly ascending.
    /// </summary>
    private static void Give<T>(long id, Action<T?>? slot) where T : class, IMasterRecord =>
        slot?.Invoke(MasterdataManager.Get<T>(id));
}
