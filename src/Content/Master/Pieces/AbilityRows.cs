/*
 * Numbers the ability rows of Abilities and the waves of TowerRows and makes a header for each,
 * which links the ability's id to its kind and row. All() is lazy: it writes Id and Value into
 * each shared row just before yielding it, and yields the headers only after the last row. Until
 * it has been enumerated, the rows have no ids from here.
 */
using Qel.Shared.Master;
using static Qel.Shared.Master.MstAbilityTypeEnum;

namespace Qel.Content.Master.Pieces;

/// <summary>Gives each ability its header and its kind's row an id.</summary>
internal static class AbilityRows
{
    public static IEnumerable<IMasterRecord> All()
    {
        var headers = new List<MstAbilityRecord>();
        var abilities = Abilities.Rows.Select(row => (Id: (int)row.Id, Code: row.Id.ToString(), row.Row)).Concat(TowerRows.Waves());
        foreach (var (id, code, row) in abilities)
        {
            var kind = KindOf(row);
            // Deploy and death effects take their id from an enum, and Enum.Parse throws if the
            // code is not in it. Other kinds count their headers so far, so the third buff gets 3.
            // The header must therefore be added after this line.
            row.Id = KnownIdOf(kind, code) ?? headers.Count(header => header.Type == kind) + 1;
            // Value is set by reflection, as the rows are handled here only as IMasterRecord. A
            // kind without a property of that name would fail with a NullReferenceException.
            row.GetType().GetProperty(nameof(MstAbilityRecord.Value))!.SetValue(row, code);
            headers.Add(new MstAbilityRecord
            {
                Id = id, Value = code, Type = kind, RefId = (int)row.Id,
                Param1 = row is MstAbilityMinionrushRecord rush ? rush.RushRange : 0,
                Param4 = row is MstAbilityBuffRecord buff ? buff.EffTime : 0,
            });
            yield return row;
        }
        foreach (var header in headers)
            yield return header;
    }

    /// <summary>The unit information has a handler of its own for each of these rows.</summary>
    private static long? KnownIdOf(MstAbilityTypeEnum kind, string code) => kind switch
    {
        // The client knows one row by this misspelling.
        AB_TYPE_DEPLOYEFFECT => (long)Enum.Parse<MstAbilityDeployeffectEnum>(code.Replace("MINIONLEADER", "MINONLEADER")),
        AB_TYPE_DEADEFFECT => (long)Enum.Parse<MstAbilityDeadeffectEnum>(code),
        _ => null,
    };

    /// <summary>
    /// A new kind of record needs its own arm here, or All() stops with an ArgumentException on
    /// reaching its first row.
    /// </summary>
    private static MstAbilityTypeEnum KindOf(IMasterRecord row) => row switch
    {
        MstAbilityUnitcreateRecord => AB_TYPE_UNITCREATE,
        MstAbilityKnockbackRecord => AB_TYPE_KNOCKBACK,
        MstAbilityDamageRecord => AB_TYPE_DAMAGE,
        MstAbilityBuffRecord => AB_TYPE_BUFF,
        MstAbilityStunRecord => AB_TYPE_STUN,
        MstAbilitySlowRecord => AB_TYPE_SLOW,
        MstAbilitySealRecord => AB_TYPE_SEAL,
        MstAbilityShieldRecord => AB_TYPE_SHIELD,
        MstAbilityDeadeffectRecord => AB_TYPE_DEADEFFECT,
        MstAbilityDeployeffectRecord => AB_TYPE_DEPLOYEFFECT,
        MstAbilityFreezeRecord => AB_TYPE_FREEZE,
        MstAbilityBombcreateRecord => AB_TYPE_BOMBCREATE,
        MstAbilityStealthRecord => AB_TYPE_STEALTH,
        MstAbilityMphealRecord => AB_TYPE_MPHEAL,
        MstAbilityHealRecord => AB_TYPE_HEAL,
        MstAbilityAreacreateRecord => AB_TYPE_AREACREATE,
        MstAbilityLoopdamageRecord => AB_TYPE_LOOPDAMAGE,
        MstAbilityRandomcreateRecord => AB_TYPE_RANDOMCREATE,
        MstAbilityRevivalRecord => AB_TYPE_REVIVAL,
        MstAbilityGravityRecord => AB_TYPE_GRAVITY,
        MstAbilityMinionrushRecord => AB_TYPE_RUSH,
        MstAbilityForcecreateRecord => AB_TYPE_FORCECREATE,
        MstAbilityDashRecord => AB_TYPE_DASH,
        MstAbilityMinionbuffRecord => AB_TYPE_MINIONBUFF,
        MstAbilityDeadcreateRecord => AB_TYPE_DEADCREATE,
        MstAbilityInvinciblyRecord => AB_TYPE_INVINCIBLY,
        _ => throw new ArgumentException($"{row.GetType().Name} is no ability.", nameof(row)),
    };
}
