/*
 * Turns one Strike into the master rows that describe it: an attack row, and a bullet row as well
 * when the strike has a missile. The caller gets the attack's id together with the rows, so it can
 * refer to the attack without searching for it. Nothing is kept between calls.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>An attack's row and that of its missile, by the code name of whoever attacks.</summary>
internal static class AttackRows
{
    /// <summary>
    /// Lower bound of the search range, which is otherwise the reach plus one. A reach of 1 gives
    /// 3.5 and a reach of 5 gives 6; the bound stops mattering above a reach of 2.5.
    /// </summary>
    private const float ShortSearchRange = 3.5f;

    /// <summary>The rows without a known id take the spare one.</summary>
    public static (int AttackId, IMasterRecord[] Rows) Of(string code, Strike strike, int spare)
    {
        // Id and Value part ways for one code: AMATERAS is looked up as ATTACK_AMARERAS but keeps
        // ATTACK_AMATERAS as its Value. The bullet below takes the code unchanged for both.
        var attack = new MstAttackRecord
        {
            // The client knows one row by this misspelling.
            Id = RowIds.Of<MstAttackEnum>($"ATTACK_{code.Replace("AMATERAS", "AMARERAS")}", spare),
            Value = $"ATTACK_{code}",
            AttackParamType = strike.Kind, AttackTarget = strike.Target,
            AttackArea = strike.HitsAir ? MstAttackAreaEnum.GROUND_AIR : MstAttackAreaEnum.GROUND,
            Param1 = strike.Damage, Param2 = strike.Radius, Param3 = strike.TowerDamage, Param4 = strike.Ahead, Param5 = strike.LastDamage,
            Interval = strike.Every, ReachRange = strike.Reach, IgnoreRange = strike.BlindSpot,
            SearchRange = Math.Max(ShortSearchRange, strike.Reach + 1),
            BreakFlag = strike.BreaksDraws ? 1 : 0,
        };
        // Without a missile the attack row stands alone and its BulletId is left unset.
        if (strike.Missile is not { } missile)
            return ((int)attack.Id, [attack]);

        // Size is the larger of the blast radius and the missile's own spread, so a missile
        // without a blast still has its spread. The explosion effect is set only for a radius
        // above zero.
        var bullet = new MstBulletRecord
        {
            Id = RowIds.Of<MstBulletEnum>($"ATTACK_BULLET_{code}", spare), Value = $"ATTACK_BULLET_{code}",
            BulletType = MstBulletTypeEnum.ATTACK, Spd = missile.Speed,
            Size = Math.Max(strike.Radius, missile.Spread), Scale = 1, Height = missile.Arc,
            Ability1 = (int)strike.Ability,
            Effect = missile.Effect, HitEffect = missile.HitEffect,
            ExplosionEffect = strike.Radius > 0 ? "be_cmn_Explosion_a" : null,
        };
        // Links the two rows. The attack was built before the bullet's id was known, so the link
        // is written into the same object that is returned below.
        attack.BulletId = (int)bullet.Id;
        return ((int)attack.Id, [attack, bullet]);
    }
}
