/*
 * Chooses a sound by the name of a battle effect and attaches it to the scene object that is built
 * from the effect's template. Select takes a request for a template below the effects' path,
 * SoundOf looks up the rest of that path in Sounds, and where a pattern fits, the ordinary loader
 * is wrapped so that AddSound works on what it builds. For other requests Select answers null and
 * so offers no loader. The table is searched from top to bottom, so a narrow pattern has to stand
 * above a wide one that fits the same name.
 */
using System.IO.Enumeration;

namespace Qel.Client.App;

/// <summary>Gives effects of the battle their sounds. What else they are made of comes from elsewhere.</summary>
public sealed class EffectTemplates : AssetManager.ILoadSelector
{
    /// <summary>The first pattern that fits an effect's name counts.</summary>
    public static readonly (string Effect, string Se)[] Sounds =
    [
        // Draws with sounds of their own: when they start, and some also when they arrive.
        ("be_DRAW_MOVE_BULLET_ARTHUR_a", "se_arthur_draw_shot_01"),
        ("be_DRAW_FINISH_BULLET_ARTHUR_a", "se_arthur_draw_shot_02"),
        ("be_DRAW_BULLET_BIKOU_a", "se_bikou_draw_shot_01"),
        ("be_DRAW_FINISH_BULLET_BIKOU_a", "se_bikou_draw_shot_02"),
        ("be_DRAW_BULLET_SUSANO_a", "se_susano_draw_shot_01"),
        ("be_DRAW_FINISH_BULLET_SUSANO_a", "se_susano_draw_shot_02"),
        ("be_DRAW_BULLET_ODIN_a", "se_garuda_draw_shot"),
        ("be_DRAW_BULLET_SCARLET_a", "se_scarlet_draw_shot_01"),
        ("be_DRAW_FINISH_BULLET_SCARLET_a", "se_scarlet_draw_shot_02"),
        ("be_DRAW_MOVE_BULLET_ATHENE_a", "se_athene_draw_shot_01"),
        ("be_DRAW_BULLET_ATHENE_a", "se_athene_draw_shot_02"),
        ("be_DRAW_BULLET_HOOK_a", "se_hook_draw_shot_01"),
        ("be_HOOK_DrawExplosion_a", "se_hook_draw_shot_02"),
        ("be_DRAW_BULLET_VISHNU_1_a", "se_susano_draw_shot_01"),
        ("be_DRAW_BULLET_VISHNU_2_a", "se_susano_draw_shot_02"),
        ("be_*DRAW*BULLET_ABE_a", "se_abe_draw_shot"),
        ("be_*DRAW*BULLET_ALICE_a", "se_alice_draw_shot"),
        ("be_*DRAW*BULLET_ALICESHADOW_a", "se_alice_draw_shot"),
        ("be_*DRAW*BULLET_AMATERAS_a", "se_amateras_draw_shot"),
        ("be_*DRAW*BULLET_ANUBIS_a", "se_castleivy_draw_shot"),
        ("be_*DRAW*BULLET_ARTEMIS_a", "se_artemis_draw_shot"),
        ("be_*DRAW*BULLET_BASTET_a", "se_cendrillon_draw_shot"),
        ("be_FREEDRAW_AREA_BULLET_CASTLEIVY_a", "se_castleivy_draw_shot"),
        ("be_*DRAW*BULLET_CENDRILLON_a", "se_cendrillon_draw_shot"),
        ("be_*DRAW*BULLET_DJINN_a", "se_djinn_draw_shot"),
        ("be_*DRAW*BULLET_FAUST_a", "se_pandora_draw_shot"),
        ("be_*DRAW*BULLET_FORTBRICKS_a", "se_fortbricks_draw_shot"),
        ("be_*DRAW*BULLET_GARUDA_a", "se_garuda_draw_shot"),
        ("be_*DRAW*BULLET_GENJOU_a", "se_genjou_draw_shot"),
        ("be_*DRAW*BULLET_HEARTQUEEN_a", "se_heartqueen_draw_shot"),
        ("be_*DRAW*BULLET_JEANNE_a", "se_bikou_draw_shot_02"),
        ("be_*DRAW*BULLET_KAGUYA_a", "se_peter_draw_shot_02"),
        ("be_*DRAW*BULLET_KIBITU_a", "se_kibitu_draw_shot"),
        ("be_*DRAW*BULLET_KOUMEI_a", "se_koumei_draw_shot"),
        ("be_*DRAW*BULLET_LAKSHMI_a", "se_peter_draw_shot_01"),
        ("be_*DRAW*BULLET_MARLIN_a", "se_marlin_draw_shot"),
        ("be_*DRAW*BULLET_MIKUSA_a", "se_mikusa_draw_shot"),
        ("be_DRAW_BULLET_PANDORA_a", "se_pandora_draw_shot"),
        ("be_*DRAW*BULLET_PETER_a", "se_peter_draw_shot"),
        ("be_*DRAW*BULLET_PIPER_a", "se_bikou_draw_shot_01"),
        ("be_*DRAW*BULLET_ROBIN_a", "se_robin_draw_shot"),
        ("be_DRAW_AREA_BULLET_SIRENETTA_a", "se_sirenetta_draw_shot"),
        ("be_*DRAW*BULLET_SNOWQUEEN_a", "se_snowqueen_draw_shot"),
        ("be_*DRAW*BULLET_ZEUS_a", "se_zeus_draw_shot"),
        ("be_Bomb_DrawExplosion_a", "se_btl_ability_explosion"),
        ("be_*_DrawExplosion_a", "se_btl_draw_explosion"),

        // Other explosions, things that break, and support.
        ("be_MouseCar_Impact_a", "se_btl_ability_explosion"),
        ("be_MinionS_Impact_a", "se_btl_tower_hit"),
        ("be_ABILITY_BULLET_CLOWNBALLOON_a", "se_btl_ability_drop_bomb"),
        ("be_ABILITY_BULLET_GRYPHONMOM_a", "se_btl_ability_drop_egg"),
        ("be_*_ShieldBroken_a", "se_btl_ability_shield_broken"),
        ("be_cmn_ShieldAntiDraw_a", "se_btl_ability_shield_anti_draw"),
        ("be_Ygg*_Sally_a", "se_btl_mp_get"),
    ];

    /// <summary>
    /// The prefix is compared without regard to case, and the slice then drops exactly its length,
    /// which leaves the effect's name for SoundOf. A request for another type ends at the first
    /// check and never reaches the table. The inner loader is asked for as object, not as
    /// SceneTemplate: if that request comes to this selector, it fails the type check and gets
    /// null, so the sound isn't wrapped around itself.
    /// </summary>
    public IAssetLoader? Select<T>(IAssetAddress address) where T : class =>
        typeof(T) == typeof(SceneTemplate) && address.Path.StartsWith(BattleEffect.Path, StringComparison.OrdinalIgnoreCase)
        && SoundOf(address.Path[BattleEffect.Path.Length..]) is { } sound
            ? new TemplateLoader<SceneTemplate>(AssetManager.Instance.GetLoader<object>(address), effect => AddSound(effect.Build(), sound))
            : null;

    /// <summary>
    /// A star stands for any run of characters, even none, and the whole name has to match,
    /// whatever its case: be_DRAW_BULLET_ZEUS_a fits be_*DRAW*BULLET_ZEUS_a with nothing for the
    /// first star and an underscore for the second. The name be_Bomb_DrawExplosion_a also fits
    /// be_*_DrawExplosion_a, but its own entry comes earlier and wins. Without a match, Find
    /// returns the default tuple, whose Se is null, and Select relies on that.
    /// </summary>
    private static string? SoundOf(string effect) =>
        Array.Find(Sounds, sound => FileSystemName.MatchesSimpleExpression(sound.Effect, effect)).Se;

    /// <summary>
    /// Changes the object it is given and returns the same one, so that it can serve as the last
    /// step of the loader's build function.
    /// </summary>
    private static SceneObject AddSound(SceneObject effect, string sound)
    {
        effect.Add(new SoundAutoPlay { Se = sound });
        return effect;
    }
}
