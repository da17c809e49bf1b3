/*
 * Lists the names of music, announcements and effects for which sounds must exist; SheetTests
 * holds them against the recipes of SoundSheets. Names are compared letter for letter and in one
 * direction: a name here without a sound fails the test, while a sound that isn't listed here goes
 * unnoticed. Whoever makes the game ask for a new sound has to add its name here, or nothing
 * checks that it exists. Each list is split once, when the class is first used, and the same array
 * is handed out from then on.
 */
namespace Qel.Content.Tests.Sound;

/// <summary>The names by which the game asks for its sounds.</summary>
internal static class CueNames
{
    /// <summary>
    /// Each name must be among the values of two recipes, the one for .awb and the one for .acb
    /// files, because a piece of music is read from both together. Layers of one battle are
    /// separate entries: bgm_btl_league_a_01 and bgm_btl_league_a_02 are also compared with each
    /// other and must agree in length, loop start and piece.
    /// </summary>
    public static string[] Music { get; } = Split("""
        bgm_btl_league_a_01 bgm_btl_league_a_02 bgm_btl_league_a_03 bgm_btl_overtime bgm_title bgm_home bgm_matching
        bgm_result_draw bgm_result_lose bgm_result_win bgm_wtv bgm_prologue bgm_btl_tutorial
        bgm_btl_league_d_03_tutorial bgm_btl_raid_a_01 bgm_btl_rival_a_01 bgm_btl_rival_a_02 bgm_btl_rival_a_03
        """);

    /// <summary>
    /// Unlike music and effects, these aren't sheets of their own. They are looked for among the
    /// cues of the one sheet voice_announce, so a new announcement belongs into that sheet and
    /// needs no new value in the recipe.
    /// </summary>
    public static string[] Announcements { get; } = Split("""
        voice_btl_gametime_60sec voice_btl_overtime_60sec voice_btl_tower_break voice_btl_start voice_btl_countdown
        voice_btl_finish voice_btl_niceplay voice_btl_countdown_05 voice_btl_countdown_04 voice_btl_countdown_03
        voice_btl_countdown_02 voice_btl_countdown_01 voice_result_win voice_result_draw voice_result_lose
        voice_matching voice_mastersleague voice_rivalarena voice_congratulation voice_youhaveale voice_rankingup
        voice_choice voice_levelup voice_legueup voice_tryarena
        """);

    /// <summary>
    /// Each name is the name of a sheet of its own and must be a value of the recipe for effects.
    /// Numbered variants are written out one by one, since nothing is matched by its beginning:
    /// se_peter_draw_shot, se_peter_draw_shot_01 and se_peter_draw_shot_02 are three entries, and
    /// each needs its own sound. The order has no meaning, and a name written twice would do no
    /// harm, because Except treats the list as a set.
    /// </summary>
    public static string[] Effects { get; } = Split("""
        se_btl_draw_break se_btl_draw_broken se_btl_draw_line se_btl_draw_ok se_btl_draw_ready se_btl_draw_explosion
        se_btl_draw_charge se_btl_draw_area se_btl_gametime_60sec se_btl_hit se_btl_mp_get se_btl_mp_recovery
        se_btl_mp_recovery_max se_btl_mp_minion_up se_btl_overtime_60sec se_btl_whistle se_btl_niceplay se_btl_clock
        se_btl_sign_gametime60sec se_btl_emblem se_btl_ability_drop_bomb se_btl_ability_drop_egg
        se_btl_ability_explosion se_btl_ability_shield_anti_draw se_btl_ability_shield_broken se_btl_ability_boost
        se_btl_ability_damage se_btl_ability_freeze se_btl_ability_seal se_btl_ability_slow se_btl_ability_revival
        se_btl_attack_fireball se_btl_attack_punch se_btl_attack_gun se_btl_attack_arrow se_btl_attack_beam
        se_btl_attack_bomb se_btl_attack_cannon se_btl_attack_claw se_btl_attack_lighthammer se_btl_attack_heavyhammer
        se_btl_attack_knife se_btl_attack_largesword se_btl_attack_magicbullet se_btl_attack_paper se_btl_attack_peck
        se_btl_attack_spear se_btl_attack_sword se_btl_attack_wave se_btl_attack_rod se_btl_attack_staff
        se_btl_attack_bombard se_btl_attack_divinepower se_btl_attack_headbutt se_btl_attack_melody se_btl_attack_thorn
        se_btl_attack_minion se_btl_attack_cannon_02 se_btl_attack_largesword_02 se_btl_attack_rod_02
        se_btl_attack_spear_02 se_btl_attack_sword_02 se_btl_attack_arrow_02 se_btl_dead_draw se_btl_dead_kingclown
        se_btl_second_assist se_btl_sptower_powerup se_btl_sptower_set se_btl_summon_assassin se_btl_summon_clown
        se_btl_summon_griffon se_btl_summon_house se_btl_summon_knight se_btl_summon_lampgenie se_btl_summon_mouse
        se_btl_summon_oni se_btl_summon_pirate se_btl_summon_shieldsoldier se_btl_summon_trump se_btl_summon_valkyrie
        se_btl_summon_wolf se_btl_summon_unit se_btl_summon_draw se_btl_summon_cannon se_btl_summon_castle
        se_btl_summon_housegryphon se_btl_summon_varistor se_btl_summon_wallstraw se_btl_summon_dragon
        se_btl_summon_housemouse se_btl_summon_pig se_btl_summon_trojanhorse se_btl_summon_castleivy
        se_btl_summon_fortbricks se_btl_summon_franken se_btl_summon_pandorabox se_btl_summon_pirateship
        se_btl_summon_siki se_btl_summon_siren se_btl_summon_yggdtree se_btl_summon_clownking se_btl_summon_griffonmom
        se_btl_summon_housesikifire se_btl_summon_knightholy se_btl_summon_pigboss se_btl_summon_wolfpop
        se_btl_summon_mousecar se_btl_summon_yggdoll se_btl_summon_demon se_btl_summon_fairy se_btl_summon_mummy
        se_btl_tower_alert_25 se_btl_tower_alert_50 se_btl_tower_break se_btl_tower_broken se_btl_tower_damage
        se_btl_tower_hit se_btl_start se_alice_draw_shot se_abe_draw_shot se_amateras_draw_shot se_artemis_draw_shot
        se_arthur_draw_shot_01 se_arthur_draw_shot_02 se_bikou_draw_shot_01 se_bikou_draw_shot_02
        se_cendrillon_draw_shot se_djinn_draw_shot se_hook_draw_shot_01 se_hook_draw_shot_02 se_koumei_draw_shot
        se_marlin_draw_shot se_mikusa_draw_shot se_pandora_draw_shot se_peter_draw_shot_01 se_peter_draw_shot_02
        se_robin_draw_shot se_scarlet_draw_shot_01 se_scarlet_draw_shot_02 se_snowqueen_draw_shot se_sirenetta_draw_shot
        se_susano_draw_shot_01 se_susano_draw_shot_02 se_zeus_draw_shot se_genjou_draw_shot se_heartqueen_draw_shot
        se_kibitu_draw_shot se_peter_draw_shot se_athene_draw_shot_01 se_athene_draw_shot_02 se_castleivy_draw_shot
        se_fortbricks_draw_shot se_garuda_draw_shot se_gacha_set se_gacha_get_card_n se_gacha_get_card_r
        se_gacha_get_card_sr se_gacha_get_card_hr se_gacha_get_resource se_gacha_open_01 se_gacha_open_card se_cannot
        se_tap se_cancel se_chat se_count_exp se_count_exp_max se_count_second se_fix_01 se_fix_02 se_get_item se_good
        se_info_01 se_info_02 se_info_03 se_info_04 se_levelup_card se_matching_deck_select se_matching_member
        se_matching_stage se_playerrank_up se_reflect_exp se_reflect_cardpack se_set se_shop_buy se_slide se_slide_02
        se_slide_03 se_stagerank_down se_stagerank_new se_stagerank_up se_stamp se_unlock se_wtv_ale se_ci se_wipe
        se_crowd_01 se_crowd_02 se_crowd_03 se_crowd_04 se_attention se_clear_01 se_clear_02 se_deal_card
        se_page_turn_01 se_page_turn_02 se_result_01 se_result_02 se_loginbonus se_tutorial_color se_ranking_up
        se_accent se_cutin_01 se_cutin_02 se_cutin_03 se_rank_01 se_rank_02 se_screenshot se_shine se_get_special_01
        se_shine_02 se_slide_04 se_choice se_btl_hit_combo
        """);

    /// <summary>
    /// A null separator splits at any white space, line breaks included, and empty entries are
    /// dropped, so names can be wrapped and indented freely: "a b", a line break and "  c" give
    /// three names. A name itself can therefore hold no space.
    /// </summary>
    private static string[] Split(string names) => names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
