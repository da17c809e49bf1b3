namespace Qel.Shared.Master;

[MasterTable("mst_unit")]
public partial class MstUnitRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    /// <summary>Base name of the model and its companion assets.</summary>
    public string? ModelName { get; set; }
    public MstUnitTypeEnum UnitType { get; set; }
    public MstUnitCategoryEnum UnitCategory { get; set; }
    [LookUp(typeof(MstAttackRecord))]
    public int AttackId { get; set; }
    [LookUp(typeof(MstDrawRecord))]
    public int DrawId { get; set; }
    public int UnitSpdId { get; set; }
    /// <summary>Ground or air, for moving and for being hit.</summary>
    public MstActiveAreaEnum ActiveArea { get; set; }
    /// <summary>Touch capsule radius around the player's own draw unit.</summary>
    public float DrawcoliRadius { get; set; }
    public float UnitRadius { get; set; }
    public float UnitHeight { get; set; }
    /// <summary>Where HUD elements hang above the unit.</summary>
    public float UiHeight { get; set; }
    /// <summary>Height above ground, standing or flying.</summary>
    public float FlightHeight { get; set; }
    /// <summary>Start height of its attacks.</summary>
    public float AttackHeight { get; set; }
    public float UnitWeight { get; set; }
    public int UnitSizeId { get; set; }
    public float ModelScale { get; set; }
    public float CollisionRange { get; set; }
    /// <summary>Base value before level growth.</summary>
    public int Hp { get; set; }
    /// <summary>Size factor of the HP gauge.</summary>
    public float HpUiScale { get; set; }
    /// <summary>Lifetime of a building.</summary>
    public float WorkTime { get; set; }
    /// <summary>Weapon model left lying after a fall; empty for none.</summary>
    public string? DropWeaponEffect { get; set; }
    /// <summary>Effect height; INVALID hides destruction effects.</summary>
    public MstUnitEffectYposTypeEnum DestroyEffectYposId { get; set; }
    public string? DestroyEffect { get; set; }
    public string? DestroyEffect2 { get; set; }
    public float DestroyEffectScale { get; set; }
    /// <summary>Effect height; INVALID hides the summon effect.</summary>
    public MstUnitEffectYposTypeEnum SummonEffectYposId { get; set; }
    public string? SummonEffect { get; set; }
    public float SummonEffectScale { get; set; }
    /// <summary>Camera-shake row id, 0 for none.</summary>
    public int SummonCameraShake { get; set; }
    /// <summary>Additional sound cue; empty for none.</summary>
    public string? SummonSe { get; set; }
    /// <summary>Widens the attack's reach into a damage range.</summary>
    public float AtkOffsetRange { get; set; }
    /// <summary>1: a GPU-instanced model variant exists.</summary>
    public int InstancingModel { get; set; }
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability1Id { get; set; }
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability2Id { get; set; }
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability3Id { get; set; }
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability4Id { get; set; }
    [LookUp(typeof(MstAbilityRecord))]
    public int Ability5Id { get; set; }
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
}

public enum MstUnitTypeEnum
{
    INVALID,
    UNIT,
    BUILDING,
}

public enum MstUnitCategoryEnum
{
    INVALID,
    MINIONS,
    UNIT,
    DRAWUNIT,
    BUILD,
    TANK,
    GROUP,
    TOWER,
    NOCHOICE,
}

/// <summary>Where a unit moves, which decides the attacks that reach it.</summary>
public enum MstActiveAreaEnum
{
    INVALID,
    GROUND,
    AIR,
    FREE,
}

/// <summary>Height at which summon and destruction effects play.</summary>
public enum MstUnitEffectYposTypeEnum
{
    INVALID,
    Ground,
    YPos01,
    Center,
    Top,
}

/// <summary>Known unit rows.</summary>
public enum MstUnitEnum
{
    INVALID,
    MINIONS,
    SOLDIER = 11,
    MINIONDOG,
    MINIONMONKEY,
    MINIONBIRD,
    ALICE = 10001,
    AMATERAS,
    PANDORA,
    PETER,
    GENJOU,
    ATHENE,
    CENDRILLON,
    SNOWQUEEN,
    HEARTQUEEN,
    SCARLET,
    MIKUSA,
    ARTEMIS,
    LAKSHMI,
    ALICESHADOW,
    KAGUYA,
    BASTET,
    JEANNE,
    SIRENETTA,
    ARTHUR = 11001,
    MARLIN,
    HOOK,
    PIPER,
    ABE,
    KOUMEI,
    BIKOU,
    DJINN,
    KIBITU,
    ROBIN,
    FAUST,
    VISHNU,
    ANUBIS,
    ZEUS = 12001,
    SUSANO,
    ODIN,
    FORTBRICKS = 13001,
    CASTLEIVY,
    GARUDA,
    MOUSE = 20001,
    SOLDIERTRUMPET = 20005,
    SOLDIERCAP,
    TRUMPSWORD = 20011,
    TRUMPARC,
    CLOWN = 20021,
    CLOWNBALLOON,
    MUMMY = 20024,
    PIRATE = 20101,
    VALKYRIE = 20106,
    SIREN,
    ASSASSIN,
    YGGDOLL,
    YGGARC,
    PIRATECAP,
    RUNNER,
    KNIGHTWHITE = 20201,
    KNIGHTTABLE = 20203,
    KNIGHTHOLY,
    SHIELDGREEK,
    PIG = 20301,
    SHIELDSOLDIER,
    WOLFPOP,
    PIRATESHIP,
    PIGBOSS,
    SIKIFIRE,
    SIKIICE,
    SIKIDISDRAW,
    TROJANHORSE,
    DEMON,
    MOUSECAR,
    FAIRY = 20313,
    ONI = 20401,
    CLOWNKING,
    WOLF,
    FRANKEN,
    GRYPHON = 20501,
    GRYPHONMOM = 20503,
    DRAGON,
    HOUSEMOUSE = 30001,
    CASTLEQUEEN,
    CAMELOT,
    HOUSEGRYPHON,
    HOUSESIKIFIRE,
    WALLSTRAW = 30101,
    VARISTOR,
    CANON,
    PANDORABOX,
    CLOWNSTAGE,
    LAMPGENIE,
    YGGDTREE = 30201,
    CENDRILLON_T = 59001,
    ALICE_T,
    ARTHUR_T,
    AMATERAS_T,
    ONI_T,
    KNIGHTWHITE_T,
    KNIGHTTABLE_T,
    PIRATE_T,
    TRUMPSWORD_T,
    TRUMPARC_T,
    HOOK_T,
    WOLF_T,
    SHIELDSOLDIER_T,
    ZEUS_T,
    CLOWN_T,
    GRYPHON_T,
    SOLDIER_T,
    MOUSE_T,
    CLOWNKING_T,
    DRAGON_T,
    MINIONS_T,
    SOLDIER_R = 60011,
    PANDORA_R = 61001,
    SCARLET_R,
    PIPER_R = 61101,
    SUSANO_R = 61201,
    MOUSE_R = 62001,
    TRUMPSWORD_R = 62011,
    TRUMPARC_R,
    CLOWN_R = 62021,
    ASSASSIN_R = 62101,
    KNIGHTWHITE_R = 62201,
    WOLFPOP_R = 62301,
    SIKIDISDRAW_R,
    ONI_R = 62401,
    CLOWNKING_R,
    GRYPHON_R = 62501,
    GRYPHONMOM_R,
    DRAGON_R,
    WALLSTRAW_R = 63101,
    VARISTOR_R,
    CANON_R,
    PANDORABOX_R,
}
