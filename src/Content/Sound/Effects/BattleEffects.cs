/*
 * Describes the sounds of a battle as layers with start times, which become audio only when
 * Effect.Make draws them on a tape. EffectBook takes the two tables by different ways: All joins
 * the dictionary of named effects, while the entries of HitCombo become the takes of one cue, each
 * under its label. The static using brings in helpers such as Thud and Pop, whose layers are
 * spread into the lists. Collapse and Whistle are built here in the same way. Both tower falls
 * share Collapse, whose five blows start at 0, 0.035, 0.14, 0.315 and 0.56 seconds, so a change
 * there is heard in both.
 */
using static Qel.Content.Sound.Matter;

namespace Qel.Content.Sound;

/// <summary>Lines, ink, status, towers and time: what a battle tells its players.</summary>
internal static class BattleEffects
{
    /// <summary>
    /// Keys are a contract: EffectBook lists se_btl_hit, se_btl_tower_hit, se_btl_tower_damage and
    /// se_btl_mp_recovery by name for their five takes, and an unknown name quietly gets a
    /// placeholder. A key repeated here replaces the earlier entry. Loops must match their layers:
    /// the clock knocks at 0 and 0.5 in a loop of 1, which keeps it even. In se_btl_draw_charge the
    /// gaps between bells shrink from 0.116 to 0.044 seconds, and the twelfth starts at 1.03, just
    /// inside the glides of 1.1. The formula turns back after i = 17, so a longer row needs other
    /// numbers.
    /// </summary>
    public static Dictionary<string, Effect> All { get; } = new()
    {
        // Drawing a line: the crayon touches, runs, and lets go.
        ["se_btl_draw_ready"] = new(-19, 0.25f,
        [
            new Air(0, 0.12f, 2600, 3600, 0.6f) { Peak = 0.2f, Focus = 2.5f },
            new Notes("musicbox", "gd'", 0, 0) { Step = 0.05f }, .. Pop(0, 330, 0.4f),
        ]),
        ["se_btl_draw_line"] = new(-24, 0,
        [
            new Crumbs(0, 0.8f, 60, 1900, 3700, 0.4f) { Size = 0.045f },
            new Crumbs(0, 0.8f, 26, 900, 1700, 0.3f) { Size = 0.06f },
        ])
        { Loop = 0.8f },
        ["se_btl_draw_ok"] = new(-17, 0.3f, [.. Sparkle("d'g'", 0, 0, 0.06f), .. Pop(0, 300, 0.5f), .. Thud(0.05f, 0.7f, 0.4f)]),
        ["se_btl_draw_charge"] = new(-17, 0.3f,
        [
            new Glide(0, 1.1f, 196, 784, 0.35f) { Warmth = 0.7f, Wobble = 0.012f, Rise = 0.25f, Side = -0.3f },
            new Glide(0, 1.1f, 147, 588, 0.35f) { Warmth = 0.5f, Wobble = 0.015f, Rise = 0.35f, Side = 0.3f },
            new Air(0, 1.15f, 500, 4600, 0.5f) { Peak = 0.9f },
            // Bells that ring faster and faster.
            .. Enumerable.Range(0, 12).Select(i =>
                new Notes("celesta", i % 2 == 0 ? "d'" : "g'", 0.15f + 0.12f * i - 0.0036f * i * i, i * 0.6f - 10) { Length = 0.05f }),
        ]),
        ["se_btl_draw_break"] = new(-16.5f, 0.3f,
        [
            new Glide(0, 0.4f, 620, 170, 0.7f) { Warmth = 0.4f, Wobble = 0.05f },
            new Crumbs(0, 0.3f, 12, 1500, 4000, 0.4f) { Rings = true }, .. Thud(0.02f, 1, 0.6f),
        ]),
        ["se_btl_draw_broken"] = new(-15.5f, 0.3f,
        [
            new Crumbs(0, 0.4f, 18, 1300, 4200, 0.5f) { Rings = true }, .. Thud(0, 1.4f),
            new Notes("bassoon", "B,^A,G,2", 0.06f, 0) { Step = 0.09f },
        ]),
        ["se_btl_draw_explosion"] = new(-12, 0.4f, [.. Blast(0, 1.3f, 1.2f), .. Sparkle("g''d''b'g'", 0.1f, -8)]) { Drive = 5 },
        ["se_btl_draw_area"] = new(-17, 0.4f,
        [
            .. Whoosh(0, 0.45f, 300, 1500), new Notes("choir", "[GBd]4", 0.02f, -2) { Step = 0.09f },
            .. Sparkle("gbd'", 0.16f, -8),
        ]),
        ["se_btl_dead_draw"] = new(-17, 0.45f,
        [
            .. Thud(0, 1.5f), new Notes("harp", "g'd'bgdBG", 0.02f, 0) { Step = 0.05f },
            new Crumbs(0.1f, 0.5f, 20, 1800, 5200, 0.25f) { Rings = true },
            new Glide(0.05f, 0.6f, 392, 98, 0.4f) { Warmth = 0.4f },
        ]),
        ["se_btl_dead_kingclown"] = new(-13, 0.4f,
        [
            .. Boing(), .. Blast(0.2f, 1.2f), new Notes("bassoon", "G,D,^C,C,3", 0.2f, 1) { Step = 0.1f },
        ])
        { Drive = 4 },

        // Ink, which pays for everything.
        ["se_btl_mp_get"] = new(-19, 0.2f, [.. Pop(0, 480, 0.8f), new Notes("celesta", "b'", 0.05f, -2) { Length = 0.1f }]),
        ["se_btl_mp_recovery"] = new(-24, 0.2f, [.. Pop(0, 390)]),
        ["se_btl_mp_recovery_max"] = new(-17, 0.35f,
        [
            .. Pop(0, 330, 0.9f), .. Pop(0.08f, 410, 0.9f), .. Pop(0.16f, 520, 0.9f),
            new Notes("celesta", "[gbd'g']", 0.24f, 0) { Length = 0.3f },
            new Notes("glockenspiel", "g''", 0.26f, -8) { Length = 0.3f },
        ]),
        ["se_btl_mp_minion_up"] = new(-16.5f, 0.35f,
        [
            .. Pop(0, 300), .. Pop(0.07f, 380), .. Pop(0.14f, 480),
            new Notes("brass", "d/g/[dgb]3", 0.1f, -1) { Step = 0.08f }, .. Sparkle("d'g'b'", 0.2f, -6),
        ]),

        // Status.
        ["se_btl_ability_boost"] = new(-16, 0.35f,
        [
            new Glide(0, 0.3f, 240, 780, 0.35f) { Warmth = 0.6f, Rise = 0.08f },
            new Notes("brass", "D[GBd]4", 0.05f, 0) { Step = 0.07f }, .. Sparkle("g'b'd''", 0.1f, -7),
        ]),
        ["se_btl_ability_slow"] = new(-17, 0.4f,
        [
            new Glide(0, 0.9f, 620, 165, 0.6f) { Warmth = 0.3f, Wobble = 0.05f, Fade = 1.6f, Side = -0.25f },
            new Glide(0.06f, 0.9f, 587, 156, 0.5f) { Warmth = 0.3f, Wobble = 0.05f, Fade = 1.6f, Side = 0.25f },
            new Air(0, 0.9f, 1200, 220, 0.6f) { Peak = 0.2f },
        ]),
        ["se_btl_ability_freeze"] = new(-16.5f, 0.45f,
        [
            .. Ice(0, 0.4f), .. Thud(0.25f, 0.9f, 0.4f), new Notes("triangle", "[b'e'']", 0.26f, -4) { Length = 0.2f },
            new Notes("celesta", "[eb]", 0.26f, -3) { Length = 0.2f },
        ]),
        ["se_btl_ability_seal"] = new(-16.5f, 0.25f,
        [
            .. Paper(0, 0.14f), .. Wood(0.15f, 1.3f), .. Thud(0.15f, 1.2f),
            new Notes("bassoon", "[B,F]2", 0.16f, -3) { Step = 0.08f },
        ]),
        ["se_btl_ability_damage"] = new(-16, 0.2f,
        [
            .. Thud(0, 1), new Glide(0, 0.2f, 520, 260, 0.5f) { Warmth = 0.9f, Wobble = 0.08f, WobbleHertz = 31 },
        ]),
        ["se_btl_ability_revival"] = new(-15, 0.5f,
        [
            new Notes("harp", "GBdgbd'g'b'", 0, -1) { Step = 0.05f },
            new Notes("choir", "[GBd]9", 0.05f, -3) { Step = 0.07f }, .. Sparkle("d''g''", 0.38f, -4),
            .. Pop(0.38f, 260, 0.6f),
        ]),
        ["se_btl_ability_explosion"] = new(-13, 0.35f, [.. Blast(0, 0.9f)]) { Drive = 4 },
        ["se_btl_ability_drop_bomb"] = new(-15.5f, 0.25f,
        [
            new Glide(0, 0.4f, 1250, 420, 0.5f) { Rise = 0.03f }, .. Thud(0.38f, 1.4f), .. Metal(0.38f, 1.3f, 0.3f),
        ]),
        ["se_btl_ability_drop_egg"] = new(-17, 0.2f,
        [
            new Glide(0, 0.25f, 900, 420, 0.5f) { Rise = 0.02f }, .. Pop(0.24f, 210, 1.1f), .. Wood(0.25f, 0.8f, 0.7f),
            new Air(0.25f, 0.12f, 1500, 600, 0.9f),
        ]),
        ["se_btl_ability_shield_anti_draw"] = new(-15.5f, 0.35f,
        [
            .. Metal(0, 1.6f), new Notes("gong", "D", 0, -2),
            new Glide(0, 0.5f, 294, 440, 0.4f) { Warmth = 0.6f, Rise = 0.05f, Fade = 0.8f },
        ]),
        ["se_btl_ability_shield_broken"] = new(-14.5f, 0.3f,
        [
            .. Metal(0, 1.2f), .. Thud(0, 1.5f), new Crumbs(0.02f, 0.45f, 26, 1500, 5600, 0.6f) { Rings = true },
        ])
        { Drive = 3 },
        ["se_btl_second_assist"] = new(-16, 0.35f,
        [
            new Notes("horn", "d/g/b2", 0, 0) { Step = 0.09f }, .. Sparkle("g'd''", 0.15f, -5),
        ]),

        // Hits that land on people.
        ["se_btl_hit"] = new(-18, 0.15f,
        [
            .. Thud(0, 1.1f), .. Pop(0, 250, 0.7f), new Crumbs(0, 0.1f, 7, 2200, 4800, 1) { Size = 0.015f },
        ])
        { Drive = 3 },

        // Towers.
        ["se_btl_tower_hit"] = new(-19, 0.2f, [.. Thud(0, 1.2f), .. Wood(0, 1.6f, 0.8f), .. Rubble(0.04f, 0.2f, 0.6f)]),
        ["se_btl_tower_damage"] = new(-19.5f, 0.25f,
        [
            .. Thud(0, 1.7f, 1.2f), .. Wood(0, 2, 0.8f), .. Rubble(0.05f, 0.5f),
        ])
        { Drive = 3 },
        ["se_btl_tower_break"] = new(-10.5f, 0.45f,
        [
            .. Collapse(), .. Sparkle("gbd'g'b'", 0.3f, 8, 0.06f),
            new Notes("brass", "G/B/[dgb]5", 0.3f, 7) { Step = 0.1f },
        ])
        { Drive = 5 },
        ["se_btl_tower_broken"] = new(-10.5f, 0.45f,
        [
            .. Collapse(), new Notes("horn", "[EB]2[^D^A]4", 0.3f, 10) { Step = 0.14f },
        ])
        { Drive = 5 },
        ["se_btl_tower_alert_50"] = new(-16, 0.25f,
        [
            new Notes("brass", "e/e/e2", 0, 0) { Step = 0.1f }, new Notes("triangle", "e''", 0, -10),
            .. Thud(0, 0.8f, 0.3f),
        ]),
        ["se_btl_tower_alert_25"] = new(-14.5f, 0.25f,
        [
            new Notes("brass", "[eb]/[eb]/[eb]/[eb]2", 0, 1) { Step = 0.09f, Force = 0.9f },
            new Notes("timpani", "E,,/E,,/E,,/E,,2", 0, -2) { Step = 0.09f },
        ]),
        ["se_btl_sptower_set"] = new(-14, 0.35f,
        [
            .. Landing(0, 2.3f, 1.2f), .. Wood(0, 2), .. Sparkle("GBdg", 0.06f, -2, 0.06f),
        ])
        { Drive = 3 },
        ["se_btl_sptower_powerup"] = new(-14.5f, 0.4f,
        [
            new Glide(0, 0.6f, 98, 392, 0.6f) { Warmth = 0.8f, Rise = 0.1f },
            new Notes("brass", "G/d/[Gdgb]5", 0.2f, 0) { Step = 0.09f }, .. Sparkle("g'b'd''g''", 0.35f, -5),
        ]),

        // Time and the referee.
        ["se_btl_start"] = new(-12.5f, 0.45f,
        [
            new Notes("gong", "D,", 0, 3), .. Thud(0, 2.2f),
            new Notes("brass", "[DA]/[DA]/[GBdg]6", 0.05f, 1) { Step = 0.1f, Force = 0.9f },
            new Notes("cymbal", "C", 0.15f, -8),
        ]),
        ["se_btl_whistle"] = new(-18.5f, 0.3f, [.. Whistle(0, 0.16f), .. Whistle(0.22f, 0.6f)]),
        ["se_btl_clock"] = new(-20, 0.1f, [.. Wood(0, 0.7f), .. Wood(0.5f, 0.9f, 0.8f)]) { Loop = 1 },
        ["se_btl_gametime_60sec"] = new(-15, 0.35f,
        [
            new Notes("brass", "d/d/[dg]2", 0, 0) { Step = 0.1f },
            new Notes("timpani", "D,,/D,,/G,,2", 0, -1) { Step = 0.1f }, new Notes("triangle", "d''3", 0, -8),
        ]),
        ["se_btl_sign_gametime60sec"] = new(-17, 0.3f,
        [
            new Notes("glockenspiel", "d''b'd''b'", 0, 0) { Step = 0.09f, Length = 0.2f },
        ]),
        ["se_btl_overtime_60sec"] = new(-13.5f, 0.4f,
        [
            new Notes("brass", "[EB]/[EB]/[EB]/[EBe]5", 0, 1) { Step = 0.09f, Force = 0.95f },
            new Notes("timpani", "E,,/E,,/E,,/E,,3", 0, 1) { Step = 0.09f }, new Notes("cymbal", "C", 0.27f, -8),
        ]),
        ["se_btl_emblem"] = new(-14, 0.4f,
        [
            .. Whoosh(0, 0.12f, 800, 3600), .. Thud(0.1f, 1.9f, 1.2f), .. Metal(0.1f, 1.6f, 0.7f),
            .. Sparkle("g'b'd''g''", 0.15f, -3),
        ])
        { Drive = 2 },
        ["se_btl_niceplay"] = new(-15, 0.4f,
        [
            new Notes("brass", "d/^c/d/[Bdg]4", 0, 0) { Step = 0.08f },
            new Notes("clap", "CCC", 0.1f, -8) { Step = 0.13f }, .. Sparkle("b'd''g''", 0.24f, -4),
        ]),
    };

    /// <summary>The sounds of a row of hits; each label is wilder than the one before.</summary>
    public static Dictionary<string, Effect> HitCombo { get; } = new()
    {
        ["1"] = new(-17, 0.2f, [.. Thud(0, 0.9f, 0.8f), new Notes("glockenspiel", "g'", 0, -3) { Length = 0.15f }]),
        ["2"] = new(-15.5f, 0.25f, [.. Thud(0, 1.3f), .. Sparkle("g'b'", 0, -1)]) { Drive = 2 },
        ["3"] = new(-14, 0.3f,
        [
            .. Thud(0, 1.9f, 1.2f), .. Sparkle("g'b'd''g''", 0, 0, 0.035f), new Notes("brass", "[Gdg]2", 0.02f, -3),
        ])
        { Drive = 3 },
    };

    /// <summary>A tower comes down: blow upon blow, then rubble and dust.</summary>
    private static Layer[] Collapse() =>
    [
        .. Enumerable.Range(0, 5).SelectMany(i => Thud(i * i * 0.035f, 2.6f - 0.25f * i, 1.2f - 0.12f * i)),
        .. Blast(0, 1.1f),
        new Crumbs(0.1f, 1.6f, 46, 350, 2600, 0.7f) { Size = 0.05f },
        new Air(0.4f, 1.5f, 350, 140, 2.5f) { Peak = 0.1f },
        new Notes("timpani", "E,2A,,3", 0.02f, 0) { Step = 0.12f },
        new Notes("cymbal", "C", 0.02f, -6),
    ];

    /// <summary>A referee's whistle: two close tones, cut up by the pea.</summary>
    private static Layer[] Whistle(float at, float seconds) =>
    [
        new Glide(at, seconds, 1950, 1990, 0.7f) { Rise = 0.01f, Wobble = 0.035f, WobbleHertz = 34 },
        new Glide(at, seconds, 2130, 2170, 0.45f) { Rise = 0.01f, Wobble = 0.045f, WobbleHertz = 34 },
        new Air(at, seconds, 2050, 2100, 0.4f) { Peak = 0.1f, Focus = 4 },
    ];
}
