/*
 * Gives the simulation its fixed limits, memory sizes and the beginnings of asset paths, and
 * offers placeholder profile values. Counts and sizes are separate literals: changing a count
 * doesn't change the size of what holds it, so the two have to be kept in step by hand. Constants
 * are also compiled into the assemblies that use them, so all of those must be built again after a
 * change.
 */
namespace Qel.Client.App;

/// <summary>Limits and sizes of the simulation's memory, asset path heads.</summary>
public static partial class GlobalConstants
{
    /// <summary>Seconds per logic cycle.</summary>
    public const float LOGIC_INTERVAL_TIME = 0.1f;
    public const int ADD_UNIT_PARAMETER_NUM_MAX = 5;
    /// <summary>
    /// Not to be mixed up with PLAYERNAME_SIZE, which counts bytes and is much larger.
    /// </summary>
    public const int PLAYERNAME_LENGTH = 10;
    /// <summary>Bytes of a player name.</summary>
    public const int PLAYERNAME_SIZE = 61;
    /// <summary>
    /// As many cards as ComDeck puts into a deck.
    /// </summary>
    public const int DECKCARD_NUM = 8;
    /// <summary>Cards playable at a time.</summary>
    public const int DECKCARD_ENABLE_NUM = 4;
    public const int DECKWORK_NUM = 12;
    public const int BULLET_NUM_MAX = 80;
    /// <summary>Units per player.</summary>
    public const int UNITBASE_NUM_MAX = 160;
    /// <summary>Players per team.</summary>
    public const int TEAM_PLAYER_NUM_MAX = 2;
    /// <summary>Towers per team.</summary>
    public const int MINIONBASE_NUM_MAX = 5;
    /// <summary>Cannons per team.</summary>
    public const int CANNON_NUM_MAX = 5;
    public const int DRAW_LINEPOINT_NUM = 50;
    public const int DRAW_HIT_NUM_MAX = 50;
    public const int BULLET_HIT_NUM_MAX = 30;
    public const int DRAW_RESERVE_NUM_MAX = 5;
    public const int DISPOSITION_RESERVE_NUM_MAX = 50;
    public const int SUBJUGATION_GROUP_NUM_MAX = 6;
    public const int SUBJUGATION_WORK_NUM_MAX = 40;
    public const int UNITFLAG_ARRAY_NUM = 2;
    public const int MP_NUM_MAX = 10;
    public const int DEPLOY_NUM_MAX = 4;
    /// <summary>Grid cells along a side.</summary>
    public const int TOWER_GRID_SIZE = 2;
    public const int CPU_DRAW_DIR_LONG_DIVIDE_NUM = 8;
    public const int CPU_DRAW_DIR_SHORT_DIVIDE_NUM = 4;
    public const int NICEPLAY_UNITNUM_MAX = 2;
    public const int NICEPLAY_WORKNUM_MAX = 50;
    /// <summary>
    /// The sizes from here on are plain numbers that nothing in this class computes or checks.
    /// </summary>
    public const int DECKCARDINFO_SIZE = 8;
    public const int DECKINFO_SIZE = 24;
    public const int POINTDATA_SIZE = 8;
    public const int ADDVALUE_SIZE = 16;
    public const int ADDPARAMETER_SIZE = 88;
    /// <summary>
    /// Equals 8 × ADDPARAMETER_SIZE: 8 × 88 = 704.
    /// </summary>
    public const int ADDUNITPARAMETERDATA_SIZE = 704;
    /// <summary>
    /// Larger than ADDUNITPARAMETERDATA_SIZE by 64.
    /// </summary>
    public const int UNITPARAMETERDATA_SIZE = 768;
    public const int MINIONBASEWORK_SIZE = 864;
    public const int CANNONWORK_SIZE = 88;
    /// <summary>
    /// Two floats of 4 bytes each.
    /// </summary>
    public const int VECTOR2_SIZE = 8;
    public const int INSTRUCTIONRESERVE_SIZE = 16;
    public const int DISPOSITIONRESERVE_SIZE = 32;
    public const int DRAWRESERVE_SIZE = 432;
    public const int EFFECTIVEAREA_SIZE = 24;
    public const int GRID_SIZE = 20;
    public const int GRIDMAPWORK_SIZE = 724072;
    public const int DRAWBULLET_SIZE = 584;
    public const int SUBJUGATION_GROUP_SIZE = 16;
    public const int SUBJUGATION_WORK_SIZE = 120;
    public const int CPUWORK_SIZE = 4928;
    public const int LOGIC_BK_CARD_SIZE = 32;
    public const int LOGIC_BK_TOWER_SIZE = 16;
    /// <summary>
    /// Equals DECKCARD_NUM × LOGIC_BK_CARD_SIZE + LOGIC_BK_TOWER_SIZE: 8 × 32 + 16 = 272. A change
    /// to one of these calls for a look at the others.
    /// </summary>
    public const int LOGIC_BK_PLAYER_SIZE = 272;
    /// <summary>
    /// Two players' 272 make 544 of this, and five times LOGIC_BK_TOWER_SIZE another 80, which
    /// leaves 8.
    /// </summary>
    public const int LOGIC_BK_TEAM_SIZE = 632;
    /// <summary>
    /// Twice LOGIC_BK_TEAM_SIZE is 1264, which leaves 16.
    /// </summary>
    public const int LOGIC_BK_ALL_SIZE = 1280;
    public const int NICEPLAY_DATA_SIZE = 40;
    public const int NICEPLAYWORK_SIZE = 2640;
    public const int BULLETWORK_SIZE = 216;
    public const int UNITBASEWORK_SIZE = 1128;
    /// <summary>
    /// UNITBASE_NUM_MAX × UNITBASEWORK_SIZE alone is 160 × 1128 = 180480, so there is little room
    /// for a higher unit limit without raising this too.
    /// </summary>
    public const int PLAYERDATA_SIZE = 212408;
    /// <summary>
    /// Twice PLAYERDATA_SIZE is 424816, which leaves 4792. A larger PLAYERDATA_SIZE therefore needs
    /// a larger number here, by twice as much for a team of two.
    /// </summary>
    public const int TEAMDATA_SIZE = 429608;
    /// <summary>
    /// The paths from here on are beginnings to which the rest of an asset's name is added. Those
    /// that end in a slash want a whole name, those that end in an underscore only its last part,
    /// so no separator has to be put between. Those with {0} are for string.Format instead: 3 and 1
    /// make "TreasureBox03_01" of the first treasure path.
    /// </summary>
    public const string EFFECT_HEAD_PATH = "3D/Effect/";
    public const string DUMMY_ICON_HEAD_PATH = "2D/Character/Icon/Cha_Icon00_";
    public const string UNIT_ICON_HEAD_PATH = "2D/Character/Icon/Cha_Icon01_";
    public const string TOWER_ICON_HEAD_PATH = "2D/Character/Icon/Tower_Icon01_";
    public const string UNIT_WHOLE_HEAD_PATH = "2D/Character/Whole/Cha_Whole01_";
    public const string TOWER_WHOLE_HEAD_PATH = "2D/Character/Whole/Tower_Whole01_";
    /// <summary>
    /// Same folder as UNIT_WHOLE_HEAD_PATH; only the 02 in the name tells the outline from the
    /// picture itself.
    /// </summary>
    public const string UNIT_WHOLE_OUTLINE_HEAD_PATH = "2D/Character/Whole/Cha_Whole02_";
    public const string TOWER_WHOLE_OUTLINE_HEAD_PATH = "2D/Character/Whole/Tower_Whole02_";
    public const string UNIT_FACE_HEAD_PATH = "2D/Character/Face/Cha_Face01_";
    public const string TOWER_FACE_HEAD_PATH = "2D/Character/Face/Tower_Face01_";
    public const string UNIT_BOOK_HEAD_PATH = "2D/Character/Book/Cha_Book01_";
    public const string TOWER_BOOK_HEAD_PATH = "2D/Character/Book/Cha_Book01_";
    public const string DRAW_TYPE_HEAD_PATH = "2D/Character/UnitStatus02/Cha_UnitStatus02_";
    public const string DRAW_PIC_HEAD_PATH = "2D/Character/DrawPic/Cha_DrawPic_";
    public const string UNIT_TIPS_HEAD_PATH = "2D/Tips/Cha_Tips_";
    public const string TIPS_BACKGROUND_PATH = "2D/LoadingTips/";
    public const string PROFILE_ICON_HEAD_PATH = "2D/PrfIcon/";
    public const string ACHIEVE_ICON_HEAD_PATH = "2D/Achieve/";
    public const string STAMP_ICON_HEAD_PATH = "2D/Character/Stamp/";
    /// <summary>Format string.</summary>
    public const string TREASURE_WHOLE_PATH = "2D/Item/TreasureBox/TreasureBox{0:00}_{1:00}";
    /// <summary>Format string.</summary>
    public const string TREASURE_WHOLE_SMALL_PATH = "2D/Item/TreasureBox03/TreasureBox{0:00}_{1:00}";
    /// <summary>Format string.</summary>
    public const string RARITY_ICON_HEAD_PATH = "2D/Character/Icon/Cha_Icon00_{0}_Rarity01";
    public const string TEAM_EMBLEM_HEAD_PATH = "2D/Team/TeamEmblem/";
    public const string SHOP_SALE_BANNER = "2D/Banner/ShopSale/";
    public const string TEAM_TROPHY_HEAD_PATH = "2D/Team/TreasureTrophy/";
    public const string CRAFT_CAT_HEAD_PATH = "2D/Team/TeamCtaftCat/";
    public const string CRAFT_BOX_HEAD_PATH = "2D/Team/TreasureCtaft/";
    public const string GIFT_ICON_HEAD_PATH = "2D/Item/Gift/";
    public const string BATTLE_2D_HEAD_PATH = "2D/Template/Battle/";
    public const string BATTLE_2D_BG_HEAD_PATH = "2D/Template/BattleBG/";
    public const string CRAFT_OPEN_HEAD_PATH = "2D/Item/CraftCard/";
    public const string CRAFT_ICON_HEAD_PATH = "2D/Character/Icon/";
    public const string MASTERY_ICON_HEAD_PATH = "2D/Character/IconMastery/Cha_Mastery_";
    public const string EVENT_BANNER_HEAD_PAH = "2D/Banner/EventMission/";
}

/// <summary>Placeholder profile values.</summary>
public static partial class DummyData
{
    public const string ProfMessage = "DUMMYDATAだみーでーたダミーデータ。、？";
    public const long ProfIcon = 1;
    public const long Exp = 0;

    /// <summary>
    /// Made once and shared: the property has no setter, but whoever writes to an element changes
    /// it for all. The names come without a folder. One of them stands three times, so five entries
    /// give three different icons.
    /// </summary>
    public static string[] dummyIconPath { get; } =
    [
        "Cha_PrfIcon01_c10001_Alice", "Cha_PrfIcon01_c10002_Amateras",
        "Cha_PrfIcon01_c10003_Pandora", "Cha_PrfIcon01_c10003_Pandora", "Cha_PrfIcon01_c10003_Pandora",
    ];

    public static string[] dummyAchievePath { get; } = ["", ""];

    /// <summary>
    /// Names without a folder, in one shared array like dummyIconPath.
    /// </summary>
    public static string[] dummyMapPath { get; } = ["Icon_map001_normal01_001", "Icon_map001_normal02_001", "Icon_map001_normal03_001"];
}
