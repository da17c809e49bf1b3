/*
 * Describes the sounds of buttons, moving things, messages, counting and matchmaking as one table
 * of effects under string keys. Each entry is a list of layers timed in seconds from the start of
 * the effect: the building blocks of Matter return arrays that are spread in with "..", beside
 * single Notes, Air and Speech layers. Nothing is rendered here; the entries hold only
 * descriptions, and a layer first writes samples when its Add is called with a tape. The table is
 * filled once, when the class is initialised, and shares one speaker with it.
 */
using static Qel.Content.Sound.Matter;

namespace Qel.Content.Sound;

/// <summary>Buttons, messages and things that move. They are wood and bells, never beeps.</summary>
internal static class InterfaceEffects
{
    /// <summary>
    /// Must stay above All: static initialisers run from top to bottom, and the entry se_chat hands
    /// this speaker to a Speech while the table is built. Below the table it would still be null at
    /// that moment. Speech levels the rendered line by its loudest part, so a change to the voice
    /// here alters its colour and timing, while how loud it gets is set by the -8 decibels in
    /// se_chat.
    /// </summary>
    private static readonly Speaker _chatter = new(300, 1.2f, 1.5f) { Sway = 0.4f };

    /// <summary>
    /// An index initialiser sets each key, so a key written twice silently keeps the later effect.
    /// Notes that should meet need the same Step: in se_info_04 three rests of 0.08 s put the bell
    /// at 0.24 s, on the fourth marimba note. In se_count_exp eight pops start at 0, 0.05 and so on
    /// to 0.35 s, switching between 520 and 580 Hz; Loop is 8 * 0.05 = 0.4, where a ninth would
    /// start, so number, spacing and Loop belong together. Callers share this one dictionary, and a
    /// change to it is seen by them all.
    /// </summary>
    public static Dictionary<string, Effect> All { get; } = new()
    {
        // Buttons.
        ["se_tap"] = new(-21, 0.1f, [new Notes("marimba", "e'", 0, 0) { Length = 0.1f }, .. Pop(0, 520, 0.15f)]),
        ["se_fix_01"] = new(-18, 0.25f,
        [
            new Notes("celesta", "gd'", 0, 0), new Notes("glockenspiel", "zg'", 0, -6), .. Wood(0, 1, 0.12f),
        ]),
        ["se_fix_02"] = new(-17, 0.3f,
        [
            new Notes("celesta", "gbd'g'", 0, 0) { Step = 0.05f }, new Notes("harp", "[Gd]", 0, -3),
            .. Thud(0, 0.7f, 0.12f),
        ]),
        ["se_cancel"] = new(-20, 0.2f, [new Notes("marimba", "d'g", 0, 0), new Notes("clarinet", "dG", 0, -9)]),
        ["se_cannot"] = new(-20, 0.1f,
        [
            new Notes("bassoon", "[B,F]z[B,F]", 0, 0) { Step = 0.08f, Length = 0.07f, Force = 0.9f },
            new Notes("marimba", "B,zB,", 0, -4) { Step = 0.08f },
        ]),
        ["se_set"] = new(-18.5f, 0.15f, [.. Paper(0, 0.06f, 0.5f), .. Wood(0.05f, 1.1f), new Notes("marimba", "d'", 0.05f, -2)]),
        ["se_choice"] = new(-18.5f, 0.2f,
        [
            new Notes("harp", "db", 0, 0) { Step = 0.045f }, new Notes("glockenspiel", "zb'", 0, -8) { Step = 0.045f },
        ]),
        ["se_chat"] = new(-19, 0.15f,
        [
            .. Pop(0, 520, 0.8f), .. Pop(0.07f, 700, 0.7f), new Speech(_chatter, "pi5 po3", 0.02f, -8),
        ]),
        ["se_stamp"] = new(-17, 0.15f, [.. Thud(0, 0.8f, 0.6f), .. Wood(0, 1.1f), .. Paper(0.03f, 0.12f, 1.4f)]),
        ["se_screenshot"] = new(-18, 0.15f,
        [
            .. Wood(0, 0.5f), .. Metal(0, 0.3f, 0.6f), new Air(0.03f, 0.06f, 2600, 4600, 0.8f), .. Wood(0.11f, 0.7f),
            .. Metal(0.11f, 0.35f, 0.5f),
        ]),

        // Things that move.
        ["se_slide"] = new(-21, 0.1f, [.. Whoosh(0, 0.14f, 900, 2600)]),
        ["se_slide_02"] = new(-20, 0.12f, [.. Whoosh(0, 0.2f, 700, 3200), .. Wood(0.17f, 0.9f, 0.4f)]),
        ["se_slide_03"] = new(-20, 0.12f, [.. Whoosh(0, 0.2f, 3000, 700), .. Wood(0.18f, 1.3f, 0.5f)]),
        ["se_slide_04"] = new(-19, 0.2f, [.. Whoosh(0, 0.32f, 500, 3800), .. Pop(0.28f, 380, 0.4f)]),
        ["se_wipe"] = new(-18.5f, 0.2f, [.. Whoosh(0, 0.45f, 400, 2600, 1.2f), .. Paper(0.1f, 0.3f, 0.6f)]),
        ["se_page_turn_01"] = new(-20, 0.1f, [.. Paper(0, 0.2f)]),
        ["se_page_turn_02"] = new(-19.5f, 0.1f, [.. Paper(0, 0.12f), .. Paper(0.1f, 0.2f, 1.1f), .. Wood(0.28f, 0.8f, 0.25f)]),
        ["se_deal_card"] = new(-21, 0.1f,
        [
            .. Paper(0, 0.09f), new Air(0.09f, 0.02f, 4200, 1800, 1.6f), .. Wood(0.09f, 0.7f, 0.3f),
        ]),
        ["se_cutin_01"] = new(-15.5f, 0.3f,
        [
            .. Whoosh(0, 0.2f, 500, 4200, 1.3f), .. Thud(0.17f, 1.4f),
            new Notes("brass", "[Gdg]3", 0.18f, -1) { Step = 0.08f },
        ]),
        ["se_cutin_02"] = new(-15.5f, 0.35f,
        [
            .. Whoosh(0, 0.24f, 3800, 600, 1.2f), .. Thud(0.2f, 1.6f), .. Sparkle("g'b'd''", 0.22f, -2),
        ]),
        ["se_cutin_03"] = new(-15, 0.35f,
        [
            .. Whoosh(0, 0.3f, 400, 3600, 1.3f), .. Thud(0.27f, 1.8f),
            new Notes("brass", "d/g/[Bdg]4", 0.2f, 0) { Step = 0.08f },
        ]),
        ["se_accent"] = new(-15.5f, 0.3f, [.. Thud(0, 1.7f), new Notes("cymbal", "C", 0, -9), new Notes("horn", "[Gd]3", 0, -2)]),

        // Messages.
        ["se_info_01"] = new(-18.5f, 0.3f,
        [
            new Notes("celesta", "d'g'", 0, 0) { Step = 0.09f }, new Notes("harp", "[GB]", 0.09f, -5),
        ]),
        ["se_info_02"] = new(-18, 0.3f, [new Notes("celesta", "gbd'", 0, 0) { Step = 0.08f }, .. Pop(0, 420, 0.2f)]),
        ["se_info_03"] = new(-18, 0.3f, [new Notes("musicbox", "d''bg", 0, 0) { Step = 0.09f }]),
        ["se_info_04"] = new(-18, 0.3f,
        [
            new Notes("marimba", "gd'gd'", 0, 0) { Step = 0.08f },
            new Notes("glockenspiel", "zzzg''", 0, -8) { Step = 0.08f },
        ]),
        ["se_attention"] = new(-16.5f, 0.25f,
        [
            new Notes("brass", "b/zb/z", 0, 0) { Step = 0.14f, Length = 0.09f }, new Notes("triangle", "b'", 0, -10),
        ]),
        ["se_tutorial_color"] = new(-18, 0.35f,
        [
            new Notes("harp", "GAdegad'", 0, 0) { Step = 0.04f }, .. Sparkle("e''", 0.26f, -6),
        ]),
        ["se_ci"] = new(-15, 0.45f,
        [
            new Notes("musicbox", "gd'^c'd'b'", 0, 0) { Step = 0.11f }, new Notes("harp", "[GBdg]", 0.44f, 0),
            .. Sparkle("g''", 0.44f, -6),
        ]),

        // Counting.
        ["se_count_exp"] = new(-22, 0.05f,
        [
            .. Enumerable.Range(0, 8).SelectMany(i => Pop(i * 0.05f, 520 + i % 2 * 60, 0.7f)),
        ])
        { Loop = 0.4f },
        ["se_count_exp_max"] = new(-17, 0.35f,
        [
            .. Sparkle("g'b'd''", 0, 0), .. Pop(0, 390, 0.5f), new Notes("harp", "[Gdb]", 0.08f, -2),
        ]),
        ["se_count_second"] = new(-18, 0.12f, [.. Wood(0, 0.75f), new Notes("triangle", "g'", 0, -9)]),
        ["se_reflect_exp"] = new(-17.5f, 0.3f, [.. Whoosh(0, 0.22f, 900, 3600, 0.7f), .. Sparkle("d'g'b'd''", 0.1f, -1, 0.04f)]),
        ["se_reflect_cardpack"] = new(-17, 0.3f, [.. Paper(0, 0.15f), .. Thud(0.12f, 1, 0.6f), .. Sparkle("gd'g'", 0.14f, -2)]),

        // Finding an opponent.
        ["se_matching_deck_select"] = new(-17.5f, 0.25f,
        [
            .. Paper(0, 0.1f), .. Wood(0.09f, 1.2f), new Notes("marimba", "e'b'", 0.09f, -2),
        ]),
        ["se_matching_member"] = new(-15, 0.35f,
        [
            .. Whoosh(0, 0.18f, 500, 3000), .. Thud(0.15f, 1.6f),
            new Notes("brass", "[EB]/[EBe]3", 0.16f, 0) { Step = 0.09f },
        ]),
        ["se_matching_stage"] = new(-14.5f, 0.4f,
        [
            .. Landing(0, 2.2f), new Notes("timpani", "E,,/E,,/B,,3", 0.02f, 0) { Step = 0.1f },
            new Notes("horn", "[EB]5", 0.2f, -1) { Step = 0.09f },
        ]),
    };
}
