/*
 * Describes the bullets that attacks and drawn actions launch: how they move, what they look like
 * and what they trigger. An attack row reaches a bullet through BulletId, and Nextbullet can lead
 * on from one bullet to another until it is 0. That makes a chain, so rows must not point back to
 * an earlier bullet if the chain is to end. Ability1 and Ability2 attach abilities, AreaCircleType
 * a ground marking, and the three shake columns a camera shake for firing, hitting and
 * destruction, each with 0 for none.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_bullet")]
public partial class MstBulletRecord : IMasterRecord
{
    /// <summary>
    /// Target of both MstAttackRecord.BulletId and Nextbullet. Renumbering a row means updating
    /// both, and because those columns are int, the id has to fit that range.
    /// </summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>
    /// Selects the behaviour of the bullet, independently of its id: many rows can share one type,
    /// and MstBulletEnum lists individual bullets while MstBulletTypeEnum lists behaviours.
    /// </summary>
    public MstBulletTypeEnum BulletType { get; set; }
    public float Spd { get; set; }
    /// <summary>Area radius.</summary>
    public float Size { get; set; }
    /// <summary>Size factor of the view.</summary>
    public float Scale { get; set; }
    /// <summary>Extra start height of falling bullets.</summary>
    public float PositionY { get; set; }
    /// <summary>
    /// Separate from PositionY, which is an extra start height, and from Height, which shapes the
    /// arc. Changing one of the three leaves the other two as they are.
    /// </summary>
    public float PositionZ { get; set; }
    /// <summary>Arc height.</summary>
    public float Height { get; set; }
    /// <summary>Ability header row id, 0 for none.</summary>
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability1 { get; set; }
    /// <summary>Ability header row id, 0 for none.</summary>
    public int Ability2 { get; set; }
    /// <summary>Bullet id that follows, 0 for none.</summary>
    public int Nextbullet { get; set; }
    /// <summary>Ground marking row id, 0 for none.</summary>
    public int AreaCircleType { get; set; }
    /// <summary>Effect asset; empty for no visible body.</summary>
    public string? Effect { get; set; }
    /// <summary>
    /// May be null as well as empty, as may the other effect names, so test for both before loading
    /// an asset.
    /// </summary>
    public string? HitEffect { get; set; }
    public string? DestroyEffect { get; set; }
    /// <summary>Ground effect where the bullet ends.</summary>
    public string? ExplosionEffect { get; set; }
    /// <summary>Camera-shake row id, 0 for none.</summary>
    public int FireCameraShake { get; set; }
    /// <summary>Non-zero: shakes for the opponent's bullets too.</summary>
    public int FireCameraShakeEnemy { get; set; }
    /// <summary>Camera-shake row id, 0 for none.</summary>
    public int HitCameraShake { get; set; }
    /// <summary>Non-zero: shakes for the opponent's bullets too.</summary>
    public int HitCameraShakeEnemy { get; set; }
    /// <summary>Camera-shake row id, 0 for none.</summary>
    public int DestroyCameraShake { get; set; }
    /// <summary>Non-zero: shakes for the opponent's bullets too.</summary>
    public int DestroyCameraShakeEnemy { get; set; }
    /// <summary>
    /// This and the four columns below have the same names as columns of MstAttackRecord but are
    /// stored separately. Retuning an attack's ranges or interval does not change those of its
    /// bullet, and the reverse holds too.
    /// </summary>
    public float SearchRange { get; set; }
    public float Interval { get; set; }
    public float ReachRange { get; set; }
    public float IgnoreRange { get; set; }
    public int BreakFlag { get; set; }
}

/// <summary>
/// Behaviour of a bullet, numbered from 0 to 23 by position. A new behaviour belongs at the end,
/// because inserting one earlier renumbers the members after it and gives stored numbers another
/// meaning.
/// </summary>
public enum MstBulletTypeEnum
{
    /// <summary>
    /// Value 0, held by a new record until BulletType is set.
    /// </summary>
    INVALID,
    ATTACK,
    DRAW_BULLET,
    DRAW_THROW,
    DRAW_THROW_CURVE,
    DRAW_ATTACK_AREA,
    DRAW_RUSH,
    DRAW_MOVE,
    DRAW_FINISH_RUSH,
    DRAW_FINISH_MOVE,
    DRAW_FINISH_BULLET,
    DRAW_AREA,
    DRAW_AREA_EFFECT,
    FREEDRAW_AREA,
    FREEDRAW_AREA_EFFECT,
    DRAW_BIND,
    ATTACK_THROW,
    DRAW_BULLET_UNDER,
    DRAW_CREATE,
    DRAW_LOOP_DAMAGE_AREA,
    FREEDRAW_AREA_UNDER,
    DRAW_RECT_BULLET,
    DRAW_HARFCIRCLE_BULLET,
    DRAW_ATTACK_PARALLEL_RECT_AREA,
}

/// <summary>Known bullets.</summary>
public enum MstBulletEnum
{
    /// <summary>
    /// Value 0, the same number that Nextbullet and an attack's BulletId use for no bullet.
    /// Unnumbered members count up from here to DEAD_AREA_EFFECT_RUNNER at 120, leaving 121 to 1000
    /// free before the next block.
    /// </summary>
    INVALID,
    ATTACK_BULLET_ALICE,
    DRAW_BULLET_ALICE,
    ATTACK_BULLET_AMATERAS,
    DRAW_BULLET_AMATERAS,
    /// <summary>
    /// Value 5, while ATTACK_PETER in MstAttackEnum is 3. The two enums are numbered independently,
    /// so an attack's number cannot serve as its bullet's number; go through BulletId.
    /// </summary>
    ATTACK_BULLET_PETER,
    DRAW_BULLET_PETER,
    DRAW_MOVE_BULLET_ARTHUR,
    ATTACK_BULLET_HOOK,
    DRAW_BULLET_HOOK,
    ATTACK_BULLET_KOUMEI,
    DRAW_AREA_BULLET_KOUMEI,
    ATTACK_BULLET_TRUMPARC,
    ATTACK_BULLET_PIRATE,
    ATTACK_BULLET_VARISTOR,
    ATTACK_BULLET_CANON,
    ATTACK_BULLET_TOWER,
    ATTACK_BULLET_HPTOWER01,
    ATTACK_BULLET_CANNON,
    ABILITY_BULLET_CLOWNKING,
    ABILITY_BULLET_GRYPHONMOM,
    DRAW_ATTACK_AREA_BULLET_ZEUS,
    DRAW_FINISH_BULLET_ARTHUR,
    DRAW_FINISH_BULLET_PETER,
    ATTACK_BULLET_ABE,
    DRAW_AREA_BULLET_ABE,
    DRAW_BULLET_SCARLET,
    DRAW_FINISH_BULLET_SCARLET,
    DRAW_BULLET_CENDRILLON,
    DRAW_FINISH_BULLET_CENDRILLON,
    ATTACK_BULLET_MIKUSA,
    FREEDRAW_AREA_BULLET_MIKUSA,
    DRAW_BULLET_BIKOU,
    DRAW_FINISH_BULLET_BIKOU,
    ATTACK_BULLET_DJINN,
    DRAW_BULLET_DJINN,
    ATTACK_BULLET_SNOWQUEEN,
    DRAW_AREA_BULLET_SNOWQUEEN,
    ATTACK_BULLET_CLOWN,
    ATTACK_BULLET_LAMPGENIE,
    DRAW_BULLET_SUSANO,
    DRAW_FINISH_BULLET_SUSANO,
    ATTACK_BULLET_MARLIN,
    DRAW_AREA_BULLET_MARLIN,
    /// <summary>
    /// Value 44, while DRAW_AREA_BULLET_KOUMEI is 11. For GENJOU the two are neighbours at 64 and
    /// 65, so there is no fixed step from an area bullet to its effect.
    /// </summary>
    DRAW_AREA_EFFECT_KOUMEI,
    DRAW_AREA_EFFECT_ABE,
    FREEDRAW_AREA_EFFECT_MIKUSA,
    DRAW_AREA_EFFECT_SNOWQUEEN,
    DRAW_AREA_EFFECT_MARLIN,
    ATTACK_BULLET_PANDORA,
    DRAW_BULLET_PANDORA,
    ATTACK_BULLET_FORTBRICKS,
    DRAW_BULLET_FORTBRICKS,
    ABILITY_BULLET_PANDORABOX,
    ATTACK_BULLET_MPTOWER01,
    ATTACK_BULLET_MINIONTOWER01,
    DRAW_FINISH_BULLET_PANDORA,
    ATTACK_BULLET_CASTLEIVY,
    FREEDRAW_AREA_BULLET_CASTLEIVY,
    FREEDRAW_AREA_EFFECT_CASTLEIVY,
    ATTACK_BULLET_DRAGON,
    ATTACK_BULLET_CLOWNBALLOON,
    ABILITY_BULLET_CLOWNBALLOON,
    ATTACK_BULLET_GENJOU,
    DRAW_AREA_BULLET_GENJOU,
    DRAW_AREA_EFFECT_GENJOU,
    ATTACK_BULLET_ARTEMIS,
    DRAW_ATTACK_AREA_BULLET_ARTEMIS,
    ATTACK_BULLET_PIPER,
    DRAW_AREA_BULLET_PIPER,
    DRAW_AREA_EFFECT_PIPER,
    ATTACK_BULLET_CLOWNSTAGE,
    DRAW_MOVE_BULLET_ATHENE,
    DRAW_BULLET_ATHENE,
    DRAW_BULLET_KIBITU,
    ATTACK_BULLET_SIREN,
    DRAW_ATTACK_AREA_BULLET_GARUDA,
    ATTACK_BULLET_PIRATESHIP,
    ATTACK_BULLET_HEARTQUEEN,
    DRAW_BULLET_HEARTQUEEN,
    DRAW_SUMMON_HEARTQUEEN,
    ATTACK_AREA_EFFECT_SIKIFIRE,
    DEAD_AREA_EFFECT_SIKIDISDRAW,
    DRAW_AREA_BULLET_ZEUS,
    DRAW_AREA_BULLET_ARTEMIS,
    DRAW_AREA_BULLET_GARUDA,
    ATTACK_BULLET_ATKTOWER01,
    ATTACK_BULLET_FAUST,
    DRAW_AREA_BULLET_FAUST,
    DRAW_AREA_EFFECT_FAUST,
    ATTACK_BULLET_ALICESHADOW,
    DRAW_BULLET_ALICESHADOW,
    ABILITY_BULLET_DEMON,
    DRAW_BULLET_VISHNU_1,
    ATTACK_BULLET_KAGUYA,
    DRAW_AREA_BULLET_KAGUYA,
    DRAW_AREA_EFFECT_KAGUYA,
    ATTACK_BULLET_LAKSHMI,
    DRAW_AREA_BULLET_LAKSHMI,
    DRAW_AREA_EFFECT_LAKSHMI,
    ATTACK_BULLET_ROBIN,
    DRAW_BULLET_ROBIN,
    ATTACK_BULLET_ANUBIS,
    DRAW_AREA_BULLET_ANUBIS,
    DRAW_AREA_EFFECT_ANUBIS,
    DRAW_BULLET_ODIN,
    DRAW_FINISH_BULLET_ODIN,
    ABILITY_BULLET_ODIN,
    DRAW_AREA_BULLET_JEANNE,
    DRAW_AREA_EFFECT_JEANNE,
    DRAW_MOVE_BULLET_BASTET,
    ATTACK_BULLET_MUMMY,
    ATTACK_BULLET_SOLDIERCAP,
    /// <summary>
    /// Value 113, not next to DRAW_BULLET_VISHNU_1 at 93, so adding 1 to the first does not reach
    /// the second.
    /// </summary>
    DRAW_BULLET_VISHNU_2,
    ATTACK_BULLET_SIRENETTA,
    DRAW_AREA_BULLET_SIRENETTA,
    DRAW_ATTACK_BULLET_SIRENETTA,
    ATTACK_BULLET_YGGARC,
    ATTACK_BULLET_PIRATECAP,
    ABILITY_BULLET_PIRATECAP,
    DEAD_AREA_EFFECT_RUNNER,
    /// <summary>
    /// Starts a block running from 1001 to 1024. Its order differs from the first block, where
    /// ATTACK_BULLET_PANDORA is 49, so the plain counterpart has to be found by name, not by
    /// subtracting 1000.
    /// </summary>
    ATTACK_BULLET_PANDORA_R = 1001,
    DRAW_BULLET_PANDORA_R,
    DRAW_FINISH_BULLET_PANDORA_R,
    DRAW_BULLET_SCARLET_R,
    DRAW_FINISH_BULLET_SCARLET_R,
    ATTACK_BULLET_PIPER_R,
    DRAW_AREA_BULLET_PIPER_R,
    DRAW_AREA_EFFECT_PIPER_R,
    DRAW_BULLET_SUSANO_R,
    DRAW_FINISH_BULLET_SUSANO_R,
    ATTACK_BULLET_TRUMPARC_R,
    ATTACK_BULLET_CLOWN_R,
    DEAD_AREA_EFFECT_SIKIDISDRAW_R,
    ABILITY_BULLET_CLOWNKING_R,
    ABILITY_BULLET_GRYPHONMOM_R,
    ATTACK_BULLET_DRAGON_R,
    ATTACK_BULLET_VARISTOR_R,
    ATTACK_BULLET_CANON_R,
    ABILITY_BULLET_PANDORABOX_R,
    ATTACK_BULLET_TOWER_R,
    ATTACK_BULLET_HPTOWER01_R,
    ATTACK_BULLET_MPTOWER01_R,
    ATTACK_BULLET_MINIONTOWER01_R,
    ATTACK_BULLET_CANNON_R,
    /// <summary>
    /// Starts a block running from 2001 to 2023, also in its own order: subtracting 2000 gives 1,
    /// ATTACK_BULLET_ALICE, and not DRAW_BULLET_CENDRILLON at 28.
    /// </summary>
    DRAW_BULLET_CENDRILLON_T = 2001,
    ATTACK_BULLET_ALICE_T,
    DRAW_BULLET_ALICE_T,
    DRAW_MOVE_BULLET_ARTHUR_T,
    DRAW_FINISH_BULLET_ARTHUR_T,
    ATTACK_BULLET_AMATERAS_T,
    DRAW_BULLET_AMATERAS_T,
    ATTACK_BULLET_PIRATE_T,
    ATTACK_BULLET_TRUMPARC_T,
    ATTACK_BULLET_HOOK_T,
    DRAW_BULLET_HOOK_T,
    DRAW_AREA_BULLET_ZEUS_T,
    DRAW_ATTACK_AREA_BULLET_ZEUS_T,
    ATTACK_BULLET_CLOWN_T,
    ATTACK_BULLET_TOWER_T,
    ATTACK_BULLET_HPTOWER01_T,
    ATTACK_BULLET_MINIONTOWER01_T,
    ATTACK_BULLET_CANNON_T,
    ABILITY_BULLET_CLOWNKING_T,
    ATTACK_BULLET_DRAGON_T,
    ATTACK_BULLET_TOWER_T_HIGH,
    ATTACK_BULLET_HPTOWER01_T_HIGH,
    ATTACK_BULLET_MINIONTOWER01_T_HIGH,
    /// <summary>
    /// An explicit number keeps this pair at 2901 and 2902, so appending to the block above does
    /// not move it.
    /// </summary>
    ATTACK_BULLET_TOWER_PHOTO = 2901,
    ATTACK_BULLET_HPTOWER01_PHOTO,
}
