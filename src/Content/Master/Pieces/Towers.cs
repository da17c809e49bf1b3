/*
 * Lists the towers at level 1 and the attack of the cannon that stands between them. Each row of
 * Rows gets its attack from Shot, which sets what the towers' shots have in common, and changes
 * single values of it using "with" where a tower differs. CannonAttack shares too little with them
 * and is written out in full. Everything is built once, when the class is first used, and only
 * read afterwards.
 */
using System.Collections.Immutable;
using static Qel.Content.Master.Pieces.Missile;
using static Qel.Shared.Master.MstAbilityEnum;
using static Qel.Shared.Master.MstAttackParamTypeEnum;
using static Qel.Shared.Master.MstLeagueIdEnum;
using static Qel.Shared.Master.MstUnitEnum;

namespace Qel.Content.Master.Pieces;

/// <summary>The towers: the plain one, which everybody has, and those that stand in its place for one lane.</summary>
public static class Towers
{
    /// <summary>
    /// The first row sets no League, so by the rule of TowerSheet it has no card; a new tower that
    /// players should unlock needs one. The last two numbers are the size of a wave and the seconds
    /// between waves, and the minion is a unit with its own row in Units. So the plain tower sends
    /// 2 MINIONS of 62 health, 124 together, every 14 seconds, while HONEYTOWER01 sends a single
    /// GRYPHON of 290 every 26. Code must stay unique, as attack, bullet and waves are found by it.
    /// </summary>
    public static readonly ImmutableArray<TowerSheet> Rows =
    [
        new(50001, "TOWER", 700, Shot(26, 0.8f, Ball), MINIONS, 2, 14),
        new(50002, "HPTOWER01", 930, Shot(26, 0.8f, Acorn), MINIONS, 2, 14) { League = LEAGUE1 },
        new(50003, "MPTOWER01", 700, Shot(26, 0.8f, Bubble), MINIONS, 2, 14) { League = LEAGUE1, Abilities = [AB_MPHEAL_MPTOWER01] },
        new(50004, "MINIONTOWER01", 700, Shot(26, 0.8f, Seed), MINIONS, 3, 14) { League = LEAGUE1 },
        new(50005, "ATKTOWER01", 700, Shot(36, 0.8f, Rocket), MINIONS, 2, 14) { League = LEAGUE2 },
        new(50006, "LOOKOUTTOWER01", 660, Shot(26, 0.9f, Arrow) with { Reach = 6 }, MINIONS, 2, 14) { League = LEAGUE4 },
        new(50007, "FROSTTOWER01", 700, Shot(20, 0.9f, Ice) with { Ability = AB_SLOW_MUMMY_ATTACK }, MINIONS, 2, 14) { League = LEAGUE5 },
        new(50008, "HONEYTOWER01", 660, Shot(24, 0.8f, Honey), GRYPHON, 1, 26) { League = LEAGUE7 },
        new(50009, "CLOCKTOWER01", 660, Shot(26, 0.8f, Cork), MOUSE, 2, 10) { League = LEAGUE8 },
        new(50010, "PUMPKINTOWER01", 700, Shot(26, 1.1f, Bomb) with { Kind = DIRECT_RANGE_ATTACK, Radius = 0.9f }, MINIONS, 2, 14)
        { League = LEAGUE10 },
        new(50011, "WINDTOWER01", 700, Shot(22, 0.9f, Leaf) with { Ability = AB_KNOCKBACK_PIPER_ATTACK }, MINIONS, 2, 14)
        { League = LEAGUE11 },
        new(50012, "WALNUTTOWER01", 730, Shot(24, 0.8f, Seed), SOLDIER, 2, 16) { League = LEAGUE13 },
    ];

    /// <summary>The cannon between the towers.</summary>
    public static readonly Strike CannonAttack =
        new(22, 2.5f) { Kind = DIRECT_RANGE_ATTACK, HitsAir = true, Radius = 0.8f, Reach = 6, Missile = Acorn };

    /// <summary>
    /// Gives a shot that also hits what flies and reaches 4.5. Both hold for each tower that
    /// doesn't override them, so a change here moves nearly the whole table; LOOKOUTTOWER01 alone
    /// sets its own Reach, 6. Damage falls once in every so many seconds: 26 at 0.8 makes 32.5 a
    /// second, and the 36 of ATKTOWER01 makes 45.
    /// </summary>
    private static Strike Shot(float damage, float every, Missile missile) =>
        new(damage, every) { HitsAir = true, Reach = 4.5f, Missile = missile };
}
