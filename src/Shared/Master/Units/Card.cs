/*
 * Holds the card master: price, rarity, unlock rank, release dates, detail-page texts and credits.
 * A card does not name its units itself; DeployId leads to a MstDeployRecord row, which lists
 * them. Texts that vary by language are the underscore fields marked Localized, and the remaining
 * columns are plain properties. MstCardEnum gives names to known card numbers.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_card")]
public partial class MstCardRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public int Number { get; set; }
    /// <summary>League id that unlocks the card.</summary>
    public int ReleaseRank { get; set; }
    /// <summary>Listed as upcoming between this and ReleaseTime.</summary>
    public DateTime PreviewTime { get; set; }
    /// <summary>
    /// Ends the preview window: with PreviewTime on the 1st and ReleaseTime on the 10th, the card
    /// is listed as upcoming between those days.
    /// </summary>
    public DateTime ReleaseTime { get; set; }
    /// <summary>Start of crafting in the shop.</summary>
    public DateTime CraftTime { get; set; }
    /// <summary>Picture base name; each picture kind adds a prefix.</summary>
    public string? ImageName { get; set; }
    public MstCardTypeEnum CardType { get; set; }
    /// <summary>A MstRarityEnum value.</summary>
    public int Rarity { get; set; }
    /// <summary>MP price.</summary>
    public int Cost { get; set; }
    /// <summary>
    /// Several cards may hold the same id here, so a change to that deploy row reaches each of
    /// them.
    /// </summary>
    [LookUp(typeof(MstDeployRecord))]
    public int DeployId { get; set; }
    /// <summary>Card pictured beside the strong points.</summary>
    public int StrongCast1Id { get; set; }
    /// <summary>Second card pictured beside the strong points.</summary>
    public int StrongCast2Id { get; set; }
    /// <summary>Icon frame: 0 none, 1 good, 2 bad, 3 co-operation.</summary>
    public int StrongIcon { get; set; }
    /// <summary>Card pictured beside the weak points.</summary>
    public int WeakPointCast1Id { get; set; }
    /// <summary>Second card pictured beside the weak points.</summary>
    public int WeakPointCast2Id { get; set; }
    /// <summary>Icon frame, as StrongIcon.</summary>
    public int WeakPointIcon { get; set; }
    /// <summary>Unused by the client.</summary>
    public string? DrawImagePath { get; set; }
    /// <summary>Bond card when non-zero.</summary>
    public int Bonds { get; set; }
    public int NicePlay1Id { get; set; }
    public int NicePlay2Id { get; set; }
    /// <summary>
    /// The JSON key differs from the property name, so the attribute has to stay for the column to
    /// be matched.
    /// </summary>
    [JsonName("Illustrator_name")]
    public string? IllustratorName { get; set; }
    /// <summary>Voice credit.</summary>
    public string? CvName { get; set; }
    public string? SourceName { get; set; }
    /// <summary>Appended to the web base address; empty hides the button.</summary>
    public string? WebUrl { get; set; }
    /// <summary>
    /// JsonPosition is the zero-based place in the row, counting plain and localized columns
    /// together: Id 0, Development 1, Value 2, Name 3, then Number 4. Adding or removing a column
    /// shifts the positions behind it.
    /// </summary>
    [Localized("Name", JsonPosition = 3)]
    public string? _name;
    /// <summary>Name shown over the placed card.</summary>
    [Localized("DeployName", JsonPosition = 14)]
    public string? _deployName;
    [Localized("GoodPointTitleText", JsonPosition = 15)]
    public string? _goodPointTitleText;
    [Localized("GoodPointText", JsonPosition = 16)]
    public string? _goodPointText;
    /// <summary>
    /// Key and field are spelled Week, whereas the matching card and icon columns say WeakPoint; a
    /// text search for one spelling misses the other.
    /// </summary>
    [Localized("WeekPointTitleText", JsonPosition = 17)]
    public string? _weekPointTitleText;
    [Localized("WeekPointText", JsonPosition = 18)]
    public string? _weekPointText;
    [Localized("FlavorTitleText", JsonPosition = 19)]
    public string? _flavorTitleText;
    [Localized("FlavorText", JsonPosition = 20)]
    public string? _flavorText;
    /// <summary>
    /// Follows WeakPointIcon, which takes place 26.
    /// </summary>
    [Localized("DrawName", JsonPosition = 27)]
    public string? _drawName;
    /// <summary>Text for the draw's type.</summary>
    [Localized("DrawLinePath", JsonPosition = 28)]
    public string? _drawLinePath;
    /// <summary>
    /// Place 29 belongs to DrawImagePath, so that property still counts in the row order although
    /// the client does not use it.
    /// </summary>
    [Localized("DrawFlavorText", JsonPosition = 30)]
    public string? _drawFlavorText;
}

/// <summary>
/// Numbered from 0: UNIT is 1, BUILDING 2 and TOWER 3.
/// </summary>
public enum MstCardTypeEnum
{
    INVALID,
    UNIT,
    BUILDING,
    TOWER,
}

/// <summary>Known cards.</summary>
public enum MstCardEnum
{
    INVALID,
    MINION_ICON = 5,
    /// <summary>
    /// Members without a number continue from the one above, so this run ends with SIRENETTA at
    /// 10018. Insert a card only at the end of a run, or the later ones change id.
    /// </summary>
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
    MOUSETEAM,
    SOLDIERTRUMPET = 20005,
    SOLDIERCAP,
    TRUMPSWORD = 20011,
    TRUMPARC,
    TRUMPTEAM,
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
    /// <summary>
    /// The explicit number leaves 20312 unused, since MOUSECAR above comes to 20311.
    /// </summary>
    FAIRY = 20313,
    ONI = 20401,
    CLOWNKING,
    WOLF,
    FRANKEN,
    GRYPHON = 20501,
    GRYPHONTEAM,
    GRYPHONMOM,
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
    HPTOWER01 = 50002,
    MPTOWER01,
    MINIONTOWER01,
    ATTACKTOWER01,
    /// <summary>
    /// The _T numbers follow their own order and cannot be computed from the plain card: ALICE is
    /// 10001, ALICE_T is 59002.
    /// </summary>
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
    TRUMPTEAM_T,
    ZEUS_T,
    CLOWN_T,
    GRYPHON_T,
    GRYPHONTEAM_T,
    HPTOWER01_T,
    MINIONTOWER01_T,
    MOUSE_T,
    MOUSETEAM_T,
    CLOWNKING_T,
    DRAGON_T,
    HPTOWER01_T_HIGH,
    MINIONTOWER01_T_HIGH,
    HPTOWER01_PHOTO = 59901,
    /// <summary>
    /// No fixed offset links _R cards to plain ones either: MOUSE 20001 pairs with 62001, but
    /// DRAGON 20504 with 62503.
    /// </summary>
    PANDORA_R = 61001,
    SCARLET_R,
    PIPER_R = 61101,
    SUSANO_R = 61201,
    MOUSE_R = 62001,
    MOUSETEAM_R,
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
    HPTOWER01_R = 65002,
    MPTOWER01_R,
    MINIONTOWER01_R,
}
