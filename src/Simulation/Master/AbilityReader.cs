/*
 * Pairs ability headers with value rows to build the map of abilities. Read groups the headers by
 * type and goes through the kinds one at a time; for each, the private Join finds the row that a
 * header's refId names and stores the pair under the header's own id. The grow rates must be
 * complete before Read is called, because an ability is given its rate here and keeps it. The
 * reader object serves a single call and only carries the map and the rates between the joins.
 */
namespace Qel.Simulation;

/// <summary>Joins each ability header with the row of its kind.</summary>
internal sealed class AbilityReader
{
    private readonly IdMap<Ability> _abilities = new();
    private readonly IdMap<GrowRate> _growRates;
    private readonly GrowRate _noGrowth;

    private AbilityReader(IdMap<GrowRate> growRates, GrowRate noGrowth)
    {
        _growRates = growRates;
        _noGrowth = noGrowth;
    }

    public static IdMap<Ability> Read(LogicMasterBlob blob, IdMap<GrowRate> growRates, GrowRate noGrowth)
    {
        var reader = new AbilityReader(growRates, noGrowth);
        // A lookup gives an empty sequence for a type without headers, so a kind that no header
        // uses adds nothing. The rows come as a span, which ToLookup cannot take, hence the array.
        var headers = blob.Rows<BridgeMstAbilityRecord>().ToArray().ToLookup(header => header.type);

        void Join<TRow>(MstAbilityTypeEnum type, Func<TRow, (long Id, int GrowId)> keys) where TRow : unmanaged =>
            reader.Join(headers[type], blob.Rows<TRow>(), keys);

        // The record type named with a kind must be the one later asked for through Ability.Row,
        // which casts without a check: a wrong pair would misread memory instead of failing.
        Join<BridgeMstAbilityUnitcreateRecord>(MstAbilityTypeEnum.AB_TYPE_UNITCREATE, row => (row.id, row.growId));
        Join<BridgeMstAbilityKnockbackRecord>(MstAbilityTypeEnum.AB_TYPE_KNOCKBACK, row => (row.id, row.growId));
        Join<BridgeMstAbilityDamageRecord>(MstAbilityTypeEnum.AB_TYPE_DAMAGE, row => (row.id, row.growId));
        Join<BridgeMstAbilityBuffRecord>(MstAbilityTypeEnum.AB_TYPE_BUFF, row => (row.id, row.growId));
        Join<BridgeMstAbilityStunRecord>(MstAbilityTypeEnum.AB_TYPE_STUN, row => (row.id, row.growId));
        Join<BridgeMstAbilitySlowRecord>(MstAbilityTypeEnum.AB_TYPE_SLOW, row => (row.id, row.growId));
        Join<BridgeMstAbilitySealRecord>(MstAbilityTypeEnum.AB_TYPE_SEAL, row => (row.id, row.growId));
        Join<BridgeMstAbilityShieldRecord>(MstAbilityTypeEnum.AB_TYPE_SHIELD, row => (row.id, row.growId));
        Join<BridgeMstAbilityDeadeffectRecord>(MstAbilityTypeEnum.AB_TYPE_DEADEFFECT, row => (row.id, row.growId));
        Join<BridgeMstAbilityDeployeffectRecord>(MstAbilityTypeEnum.AB_TYPE_DEPLOYEFFECT, row => (row.id, row.growId));
        Join<BridgeMstAbilityFreezeRecord>(MstAbilityTypeEnum.AB_TYPE_FREEZE, row => (row.id, row.growId));
        Join<BridgeMstAbilityBombcreateRecord>(MstAbilityTypeEnum.AB_TYPE_BOMBCREATE, row => (row.id, row.growId));
        Join<BridgeMstAbilityStealthRecord>(MstAbilityTypeEnum.AB_TYPE_STEALTH, row => (row.id, row.growId));
        Join<BridgeMstAbilityMphealRecord>(MstAbilityTypeEnum.AB_TYPE_MPHEAL, row => (row.id, row.growId));
        Join<BridgeMstAbilityHealRecord>(MstAbilityTypeEnum.AB_TYPE_HEAL, row => (row.id, row.growId));
        Join<BridgeMstAbilityAreacreateRecord>(MstAbilityTypeEnum.AB_TYPE_AREACREATE, row => (row.id, row.growId));
        Join<BridgeMstAbilityLoopdamageRecord>(MstAbilityTypeEnum.AB_TYPE_LOOPDAMAGE, row => (row.id, row.growId));
        Join<BridgeMstAbilityRandomcreateRecord>(MstAbilityTypeEnum.AB_TYPE_RANDOMCREATE, row => (row.id, row.growId));
        Join<BridgeMstAbilityRevivalRecord>(MstAbilityTypeEnum.AB_TYPE_REVIVAL, row => (row.id, row.growId));
        Join<BridgeMstAbilityGravityRecord>(MstAbilityTypeEnum.AB_TYPE_GRAVITY, row => (row.id, row.growId));
        Join<BridgeMstAbilityMinionrushRecord>(MstAbilityTypeEnum.AB_TYPE_RUSH, row => (row.id, row.growId));
        Join<BridgeMstAbilityForcecreateRecord>(MstAbilityTypeEnum.AB_TYPE_FORCECREATE, row => (row.id, row.growId));
        Join<BridgeMstAbilityDashRecord>(MstAbilityTypeEnum.AB_TYPE_DASH, row => (row.id, row.growId));
        Join<BridgeMstAbilityMinionbuffRecord>(MstAbilityTypeEnum.AB_TYPE_MINIONBUFF, row => (row.id, row.growId));
        Join<BridgeMstAbilityDeadcreateRecord>(MstAbilityTypeEnum.AB_TYPE_DEADCREATE, row => (row.id, row.growId));
        Join<BridgeMstAbilityInvinciblyRecord>(MstAbilityTypeEnum.AB_TYPE_INVINCIBLY, row => (row.id, row.growId));
        return reader._abilities;
    }

    /// <summary>
    /// Row ids count only within their own table, so the type has to choose the table first: a stun
    /// header with id 7 and refId 3 takes row 3 of the stun table and is stored under 7.
    /// </summary>
    private void Join<TRow>(
        IEnumerable<BridgeMstAbilityRecord> headers, ReadOnlySpan<TRow> rows, Func<TRow, (long Id, int GrowId)> keys)
        where TRow : unmanaged
    {
        foreach (var header in headers)
        {
            foreach (var row in rows)
            {
                var (id, growId) = keys(row);
                // The search goes on after a match, so among rows with the same id the last one
                // stays. A header without a matching row yields no ability, and a growId without a
                // rate falls back to no growth.
                if (id == header.refId)
                    _abilities.Add(header.id, new Ability<TRow>(header, row, _growRates[growId] ?? _noGrowth));
            }
        }
    }
}
