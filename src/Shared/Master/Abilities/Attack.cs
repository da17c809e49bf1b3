/*
 * Describes how a unit or building strikes: the kind of attack, its figures, its ranges and what
 * it may hit. AttackParamType selects the kind, and the numbered Param columns hold the figures,
 * some of which count only for certain kinds, such as Param5 for BIND_ATTACK. BulletId leads to an
 * MstBulletRecord, or is 0 for a strike without a bullet. AttackArea and AttackTarget are two
 * separate filters, one on where a target moves and one on what it is.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_attack")]
public partial class MstAttackRecord : IMasterRecord
{
    /// <summary>
    /// A long, while BulletId refers to bullet rows with an int, so only bullet ids within the int
    /// range can be referenced.
    /// </summary>
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>0: strikes without a bullet.</summary>
    [LookUp(typeof(MstBulletRecord))]
    public int BulletId { get; set; }
    /// <summary>
    /// Read this before interpreting the Param columns. Changing the kind of an existing row leaves
    /// its Param values in place, where they may then be read differently.
    /// </summary>
    public MstAttackParamTypeEnum AttackParamType { get; set; }
    /// <summary>Damage before level growth.</summary>
    public float Param1 { get; set; }
    /// <summary>Damage area radius.</summary>
    public float Param2 { get; set; }
    public float Param3 { get; set; }
    /// <summary>Distance ahead of a bulletless area strike.</summary>
    public float Param4 { get; set; }
    /// <summary>BIND_ATTACK: second damage figure.</summary>
    public float Param5 { get; set; }
    public float Param6 { get; set; }
    public float Param7 { get; set; }
    public float Param8 { get; set; }
    public float Param9 { get; set; }
    public float Param10 { get; set; }
    public string? Effect { get; set; }
    public string? HitEffect { get; set; }
    /// <summary>How far targets are looked for.</summary>
    public float SearchRange { get; set; }
    /// <summary>Time between strikes.</summary>
    public float Interval { get; set; }
    public MstAttackAreaEnum AttackArea { get; set; }
    public MstAttackTargetEnum AttackTarget { get; set; }
    /// <summary>
    /// Outer limit of the reach, with IgnoreRange cutting out the middle. With 10 here and 3 there,
    /// a target at distance 5 can be reached and one at 2 cannot, so IgnoreRange has to stay the
    /// smaller for any reach to remain. SearchRange is a separate figure for finding targets.
    /// </summary>
    public float ReachRange { get; set; }
    /// <summary>Inner radius left out of the reach.</summary>
    public float IgnoreRange { get; set; }
    public int BreakFlag { get; set; }
}

/// <summary>Attack kind.</summary>
public enum MstAttackParamTypeEnum
{
    /// <summary>
    /// Value 0, which is also what a new record holds until AttackParamType is set.
    /// </summary>
    INVALID,
    DIRECT_ATTACK,
    DIRECT_RANGE_ATTACK,
    DIRECT_RANGE_ATTACK_DEAD,
    BIND_ATTACK,
    PENETRATE_STRAIGHT_ATTACK,
    SPACE_RANGE_ATTACK,
    DIRECT_MULTI_ATTACK,
    FRONT_SEMICIRCLE_ATTACK,
}

/// <summary>Targets told apart by where they move.</summary>
public enum MstAttackAreaEnum
{
    INVALID,
    GROUND,
    AIR,
    /// <summary>
    /// Value 3, which equals GROUND (1) combined with AIR (2) bit by bit.
    /// </summary>
    GROUND_AIR,
}

/// <summary>Targets told apart by what they are.</summary>
public enum MstAttackTargetEnum
{
    INVALID,
    /// <summary>
    /// Value 1, with BUILDING 2 and UNIT 3. The combined case comes first here, so these numbers
    /// cannot be tested as bits the way the area values could: UNIT would wrongly appear to include
    /// BUILDING.
    /// </summary>
    UNIT_BUILDING,
    BUILDING,
    UNIT,
}

/// <summary>Known attacks.</summary>
public enum MstAttackEnum
{
    /// <summary>
    /// Value 0. Members without a number count up from here to ATTACK_FAIRY at 90, so inserting one
    /// in the middle shifts those after it up to the next explicit number. Append at the end of a
    /// block instead.
    /// </summary>
    INVALIT,
    ATTACK_ALICE,
    ATTACK_AMARERAS,
    ATTACK_PETER,
    ATTACK_ARTHUR,
    ATTACK_HOOK,
    ATTACK_KOUMEI,
    ATTACK_MOUSE,
    ATTACK_TRUMPSWORD,
    ATTACK_TRUMPARC,
    ATTACK_PIRATE,
    ATTACK_KNIGHTWHITE,
    ATTACK_KNIGHTTABLE,
    ATTACK_KNIGHTHOLY,
    ATTACK_SHIELDSOLDIER,
    ATTACK_ONI,
    ATTACK_CLOWNKING,
    ATTACK_GRYPHON,
    ATTACK_GRYPHONMOM,
    ATTACK_VARISTOR,
    ATTACK_CANON,
    ATTACK_MINIONS,
    ATTACK_TOWER,
    ATTACK_HPTOWER01,
    ATTACK_CANNON,
    ATTACK_SHIELDGREEK,
    ATTACK_ZEUS,
    ATTACK_ABE,
    ATTACK_SCARLET,
    ATTACK_CENDRILLON,
    ATTACK_MIKUSA,
    ATTACK_BIKOU,
    ATTACK_DJINN,
    ATTACK_SNOWQUEEN,
    ATTACK_VALKYRIE,
    ATTACK_ASSASSIN,
    ATTACK_CLOWN,
    ATTACK_WOLFPOP,
    ATTACK_WOLF,
    ATTACK_SUSANO,
    ATTACK_MARLIN,
    ATTACK_LAMPGENIE,
    ATTACK_PANDORA,
    ATTACK_FORTBRICKS,
    ATTACK_MPTOWER01,
    ATTACK_MINIONTOWER01,
    ATTACK_CASTLEIVY,
    ATTACK_DRAGON,
    ATTACK_CLOWNBALLOON,
    ATTACK_PIGBOSS,
    ATTACK_PIG,
    ATTACK_SIKIFIRE,
    ATTACK_SIKIICE,
    ATTACK_SIKIDISDRAW,
    ATTACK_GENJOU,
    ATTACK_ARTEMIS,
    ATTACK_TROJANHORSE,
    ATTACK_PIPER,
    ATTACK_CLOWNSTAGE,
    ATTACK_ATHENE,
    ATTACK_KIBITU,
    ATTACK_SIREN,
    ATTACK_GARUDA,
    ATTACK_PIRATESHIP,
    ATTACK_HEARTQUEEN,
    ATTACK_FRANKEN,
    ATTACK_ATKTOWER01,
    ATTACK_MINIONDOG,
    ATTACK_MINIONMONKEY,
    ATTACK_MINIONBIRD,
    ATTACK_FAUST,
    ATTACK_ALICESHADOW,
    ATTACK_DEMON,
    ATTACK_VISHNU,
    ATTACK_KAGUYA,
    ATTACK_LAKSHMI,
    ATTACK_ROBIN,
    ATTACK_YGGDOLL,
    ATTACK_ANUBIS,
    ATTACK_ODIN,
    ATTACK_JEANNE,
    ATTACK_BASTET,
    ATTACK_MUMMY,
    ATTACK_SOLDIERCAP,
    ATTACK_SOLDIERTRUMPET,
    ATTACK_SIRENETTA,
    ATTACK_MOUSECAR,
    ATTACK_YGGARC,
    ATTACK_PIRATECAP,
    ATTACK_RUNNER,
    ATTACK_FAIRY,
    /// <summary>
    /// Starts a block running from 1001 to 1025 in its own order. Subtracting 1000 does not give
    /// the plain counterpart: it yields 1, ATTACK_ALICE, while ATTACK_PANDORA is 42.
    /// </summary>
    ATTACK_PANDORA_R = 1001,
    ATTACK_SCARLET_R,
    ATTACK_PIPER_R,
    ATTACK_SUSANO_R,
    ATTACK_MOUSE_R,
    ATTACK_TRUMPSWORD_R,
    ATTACK_TRUMPARC_R,
    ATTACK_CLOWN_R,
    ATTACK_ASSASSIN_R,
    ATTACK_KNIGHTWHITE_R,
    ATTACK_WOLFPOP_R,
    ATTACK_SIKIDISDRAW_R,
    ATTACK_ONI_R,
    ATTACK_CLOWNKING_R,
    ATTACK_GRYPHON_R,
    ATTACK_GRYPHONMOM_R,
    ATTACK_DRAGON_R,
    ATTACK_VARISTOR_R,
    ATTACK_CANON_R,
    ATTACK_TOWER_R,
    ATTACK_HPTOWER01_R,
    ATTACK_MPTOWER01_R,
    ATTACK_MINIONTOWER01_R,
    ATTACK_CANNON_R,
    ATTACK_MINIONS_R,
    /// <summary>
    /// Starts a block running from 2001 to 2028, again in its own order: ATTACK_CENDRILLON is 29,
    /// not 1.
    /// </summary>
    ATTACK_CENDRILLON_T = 2001,
    ATTACK_ALICE_T,
    ATTACK_ARTHUR_T,
    ATTACK_AMARERAS_T,
    ATTACK_ONI_T,
    ATTACK_KNIGHTWHITE_T,
    ATTACK_KNIGHTTABLE_T,
    ATTACK_PIRATE_T,
    ATTACK_TRUMPSWORD_T,
    ATTACK_TRUMPARC_T,
    ATTACK_HOOK_T,
    ATTACK_WOLF_T,
    ATTACK_SHIELDSOLDIER_T,
    ATTACK_ZEUS_T,
    ATTACK_CLOWN_T,
    ATTACK_GRYPHON_T,
    ATTACK_TOWER_T,
    ATTACK_HPTOWER01_T,
    ATTACK_MINIONTOWER01_T,
    ATTACK_MINIONS_T,
    ATTACK_CANNON_T,
    ATTACK_MOUSE_T,
    ATTACK_CLOWNKING_T,
    ATTACK_DRAGON_T,
    ATTACK_TOWER_T_HIGH,
    ATTACK_HPTOWER01_T_HIGH,
    ATTACK_MINIONTOWER01_T_HIGH,
    ATTACK_MINIONS_T_HIGH,
    ATTACK_TOWER_PHOTO = 2901,
    ATTACK_HPTOWER01_PHOTO,
}
