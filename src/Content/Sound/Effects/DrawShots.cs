/*
 * Gives each star's shot its sound: a short motif on an instrument, a low drone and the events of
 * that shot. Every entry goes through Shot, which sets loudness, room and Drive for all, so an
 * entry chooses only instrument, motif and happening. The times in happening count from the start
 * of the effect, while the motif enters at 0.02 seconds. Because Effect.Make measures the whole
 * mix before it bends the peaks and finishes it to the one loudness, a stronger layer mainly
 * pushes the others back instead of making the shot louder. A change in Shot is heard in all of
 * them.
 */
using static Qel.Content.Sound.Matter;

namespace Qel.Content.Sound;

/// <summary>What the stars do with a drawn line: the grand moments of a battle.</summary>
internal static class DrawShots
{
    /// <summary>
    /// None of these names is among the frequent ones in EffectBook, so each shot has one take, at
    /// seed 1 and speed 1. Rows made with Enumerable.Range are timed against the blow that follows,
    /// and a new count or step means moving that blow too. In se_castleivy_draw_shot the four
    /// knocks start at 0, 0.09, 0.18 and 0.27, and the blast at 0.36 is the next beat. In
    /// se_robin_draw_shot the seven whooshes start from 0.03 to 0.36, and the knocks follow at
    /// 0.42, 0.48 and 0.53. A key repeated here replaces the earlier entry without an error.
    /// </summary>
    public static Dictionary<string, Effect> All { get; } = new()
    {
        ["se_alice_draw_shot"] = Shot("celesta", "g''e''d''b'g'e'd'b",
        [
            .. Sparkle("b''g''d''b'", 0, -4), .. Blast(0.4f, 0.8f, 0.8f),
        ]),
        ["se_abe_draw_shot"] = Shot("whistle", "e'2b2e'4",
        [
            .. Paper(0, 0.12f), .. Paper(0.1f, 0.12f), .. Wood(0.24f, 0.7f), new Notes("gong", "E,", 0.26f, -4),
            .. Thud(0.3f, 1.6f),
        ]),
        ["se_amateras_draw_shot"] = Shot("brass", "[GBd]2[Beg]6",
        [
            new Glide(0, 0.9f, 196, 392, 0.6f) { Warmth = 0.7f, Rise = 0.2f }, .. Fire(0.2f, 0.7f),
            .. Blast(0.35f, 0.9f, 0.7f),
        ]),
        ["se_artemis_draw_shot"] = Shot("harp", "GdBgdbg'b'",
        [
            .. Enumerable.Range(0, 5).SelectMany(i => Whoosh(0.05f + i * 0.07f, 0.2f, 4600, 1500, 0.7f)),
            .. Thud(0.46f, 1.4f),
        ]),
        ["se_arthur_draw_shot_01"] = Shot("horn", "Gd4", [.. Boing(0, 0.7f), .. Whoosh(0.08f, 0.35f)]),
        ["se_arthur_draw_shot_02"] = Shot("brass", "G/B/[Gdg]4",
        [
            .. Slash(0, 1.4f), .. Metal(0.14f, 1.3f), .. Thud(0.14f, 1.9f, 1.3f),
        ]),
        ["se_bikou_draw_shot_01"] = Shot("flute", "dbd'2",
        [
            .. Enumerable.Range(0, 5).SelectMany(i => Whoosh(i * 0.08f, 0.1f, 500 + 120 * i, 1500 + 250 * i, 0.8f)),
        ]),
        ["se_bikou_draw_shot_02"] = Shot("brass", "[DA]/[DA]/[GDd]4",
        [
            .. Whoosh(0, 0.15f, 400, 1600), .. Wood(0.13f, 2.2f), .. Blast(0.14f, 0.8f),
        ]),
        ["se_cendrillon_draw_shot"] = Shot("musicbox", "g'b'd''g''2d''2",
        [
            new Air(0, 0.5f, 3200, 5200, 0.9f) { Peak = 0.4f, Focus = 2.5f, Side = -0.7f, SideTo = 0.7f },
            .. Ice(0.1f, 0.5f, 0.8f), .. Thud(0.45f, 1.2f, 0.8f),
        ]),
        ["se_djinn_draw_shot"] = Shot("oboe", "B^cd2G4",
        [
            new Glide(0.05f, 0.9f, 147, 294, 0.8f) { Warmth = 1, Wobble = 0.03f, WobbleHertz = 19 },
            new Air(0, 1, 900, 3200, 1.2f) { Peak = 0.5f, Focus = 3 },
        ]),
        ["se_hook_draw_shot_01"] = Shot("accordion", "EBe2",
        [
            new Crumbs(0, 0.4f, 22, 2500, 5500, 0.5f) { Size = 0.012f }, .. Whoosh(0.1f, 0.4f, 600, 1500),
        ]),
        ["se_hook_draw_shot_02"] = Shot("brass", "[EB]/[EBe]3",
        [
            .. Blast(0, 1.2f, 1.2f), new Crumbs(0.25f, 0.8f, 34, 2200, 6200, 0.5f) { Size = 0.015f },
            .. Sparkle("b''g''e''", 0.3f, -8),
        ]),
        ["se_koumei_draw_shot"] = Shot("flute", "e'd'bage2",
        [
            .. Whoosh(0, 0.5f, 400, 2400, 1.4f), .. Whoosh(0.25f, 0.5f, 500, 3200, 1.2f), .. Thud(0.4f, 1.2f, 0.6f),
        ]),
        ["se_marlin_draw_shot"] = Shot("bassoon", "E,2B,/^A,/B,3",
        [
            .. Pop(0.05f, 170, 1.1f), .. Pop(0.17f, 210), .. Pop(0.27f, 150, 1.2f), .. Water(0.15f, 0.5f, 0.8f),
            .. Thud(0.3f, 1.7f),
        ]),
        ["se_mikusa_draw_shot"] = Shot("clarinet", "gbd'e'2",
        [
            new Air(0, 0.3f, 1500, 3800, 1.1f) { Peak = 0.5f, Side = -0.7f, SideTo = 0.7f }, .. Pop(0.28f, 200, 1.3f),
            .. Water(0.28f, 0.25f), .. Thud(0.28f, 1.2f),
        ]),
        ["se_pandora_draw_shot"] = Shot("choir", "[EBe]3[^D^Af]5",
        [
            .. Wood(0, 1.6f), new Glide(0.05f, 0.9f, 220, 62, 1) { Warmth = 0.8f, Wobble = 0.04f },
            .. Blast(0.35f, 1.2f),
        ]),
        ["se_peter_draw_shot"] = Shot("flute", "gbd'g'2", [.. Whoosh(0, 0.45f, 900, 3800), .. Thud(0.36f, 1.1f, 0.8f)]),
        ["se_peter_draw_shot_01"] = Shot("flute", "d'g'2", [.. Whoosh(0, 0.3f, 1000, 4200)]),
        ["se_peter_draw_shot_02"] = Shot("whistle", "b'g'd'2",
        [
            .. Whoosh(0, 0.2f, 3800, 900), .. Slash(0.1f, 0.8f), .. Thud(0.2f, 1.3f),
        ]),
        ["se_robin_draw_shot"] = Shot("pizzicato", "GBdgbd'",
        [
            .. Enumerable.Range(0, 7).SelectMany(i => Whoosh(0.03f + i * 0.055f, 0.18f, 5200 - 250 * i, 1800, 0.7f)),
            .. Wood(0.42f, 0.9f), .. Wood(0.48f, 0.8f), .. Wood(0.53f, 0.9f), .. Thud(0.5f, 1.2f, 0.8f),
        ]),
        ["se_scarlet_draw_shot_01"] = Shot("pizzicato", "E2G/^A/B2",
        [
            .. Metal(0, 0.5f, 0.5f), .. Metal(0.08f, 0.45f, 0.5f), .. Whoosh(0.12f, 0.3f),
        ]),
        ["se_scarlet_draw_shot_02"] = Shot("brass", "[E,B,]/[EBe]3",
        [
            .. Slash(0, 1.8f, 1.3f), .. Metal(0.18f, 1.5f, 0.8f), .. Blast(0.18f, 0.8f),
        ]),
        ["se_snowqueen_draw_shot"] = Shot("choir", "[Bdg]2[dgb]6",
        [
            .. Whoosh(0, 0.8f, 900, 5200, 1.2f), .. Ice(0.1f, 0.8f), .. Thud(0.5f, 1.5f, 0.8f),
        ]),
        ["se_sirenetta_draw_shot"] = Shot("harp", "GBdgbd'g'b'",
        [
            .. Water(0, 0.9f, 1.4f),
            new Air(0.3f, 0.9f, 300, 900, 2.2f) { Peak = 0.35f, Focus = 0.7f, Side = 0.5f, SideTo = -0.5f },
            .. Thud(0.45f, 1.9f),
        ]),
        ["se_susano_draw_shot_01"] = Shot("horn", "E,B,3", [.. Whoosh(0, 0.5f, 300, 1900, 1.6f), .. Metal(0.05f, 1, 0.4f)]),
        ["se_susano_draw_shot_02"] = Shot("brass", "[E,B,E]4", [.. Slash(0, 2, 1.2f), .. Thunder(0.15f, 1, 1.1f)]),
        ["se_zeus_draw_shot"] = Shot("brass", "E/E/[GBe]5",
        [
            .. Thunder(0.05f, 1.2f, 1.2f), .. Thunder(0.32f, 1, 0.9f), new Notes("timpani", "E,,3", 0.05f, 2),
        ]),
        ["se_genjou_draw_shot"] = Shot("choir", "[G,DG]4[GBd]5",
        [
            new Notes("gong", "G,", 0, 0), .. Wood(0.02f, 1.2f), .. Sparkle("gbd'g'", 0.25f, -6, 0.08f),
        ]),
        ["se_heartqueen_draw_shot"] = Shot("oboe", "bag2b4",
        [
            .. Pop(0.05f, 280, 1.2f), .. Pop(0.16f, 360, 1.1f), .. Pop(0.27f, 460), .. Thud(0.3f, 1.6f),
            new Air(0.3f, 0.4f, 900, 300, 1.8f),
        ]),
        ["se_kibitu_draw_shot"] = Shot("brass", "G/G/d/d/g3",
        [
            .. Thud(0, 1.4f), .. Thud(0.14f, 1.4f), .. Thud(0.28f, 1.9f, 1.3f), .. Whoosh(0.1f, 0.4f, 500, 2600),
        ]),
        ["se_athene_draw_shot_01"] = Shot("horn", "GBd3", [.. Metal(0, 1.8f, 0.9f), .. Thud(0, 1.3f)]),
        ["se_athene_draw_shot_02"] = Shot("brass", "d/g/[Gdg]4",
        [
            .. Whoosh(0, 0.14f, 900, 4600, 1.2f), .. Metal(0.12f, 1.3f, 0.8f), .. Blast(0.13f, 0.7f),
        ]),
        ["se_castleivy_draw_shot"] = Shot("harp", "DGAdega'",
        [
            .. Enumerable.Range(0, 4).SelectMany(i => Wood(i * 0.09f, 1.8f - 0.2f * i)), .. Blast(0.36f, 0.9f, 0.9f),
        ]),
        ["se_fortbricks_draw_shot"] = Shot("brass", "[G,D]/[G,D]/[G,DG]3",
        [
            .. Blast(0, 0.6f, 0.8f), .. Blast(0.14f, 0.6f, 0.9f), .. Blast(0.28f, 1),
        ]),
        ["se_garuda_draw_shot"] = Shot("whistle", "gd'b'2d''3",
        [
            .. Buzz(0, 0.6f, 110, 0.7f), .. Whoosh(0, 0.6f, 400, 3600, 1.7f), .. Whoosh(0.3f, 0.6f, 500, 2800, 1.4f),
            .. Thud(0.5f, 1.4f, 0.7f),
        ]),
    };

    /// <summary>The star's motif above a magic drone, and whatever flies and falls.</summary>
    private static Effect Shot(string instrument, string motif, Layer[] happening) => new(-14.5f, 0.4f,
    [
        new Notes(instrument, motif, 0.02f, -1) { Force = 0.85f },
        new Glide(0, 0.5f, 82, 165, 0.5f) { Warmth = 0.5f, Rise = 0.06f, Fade = 0.8f },
        .. happening,
    ])
    { Drive = 3 };
}
