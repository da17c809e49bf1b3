/*
 * Describes the sounds of rewards, crafting, ranks and card packs as one table of effects under
 * string keys. The entries mix struck and thrown things from Matter with written Notes, and the
 * layers are lined up by their start times in seconds. Rarer cards get more: se_gacha_get_card_n
 * has a soft thud and a celesta, while se_gacha_get_card_hr adds a gong, brass, a choir and bells
 * to a heavier thud. The table is built once and only describes; samples are made when the layers
 * are added to a tape.
 */
using static Qel.Content.Sound.Matter;

namespace Qel.Content.Sound;

/// <summary>Gifts, ranks and card packs: the better the news, the more players join in.</summary>
internal static class RewardEffects
{
    /// <summary>
    /// Start times follow from the notes, so a new Step or text means moving the blows too. In
    /// se_levelup_card the brass plays 2 + 1 + 1 + 2 = 6 steps of 0.06 s before its last chord,
    /// which is why the thud sits at 0.36. In se_playerrank_up 4 steps of 0.09 s lead to the
    /// cymbal, again at 0.36. In se_craft_drop pops and celesta share a spacing of 0.09 s, and each
    /// note follows its pop by 0.02 s; Length there only shortens the notes and does not move them.
    /// A repeated key replaces the earlier entry.
    /// </summary>
    public static Dictionary<string, Effect> All { get; } = new()
    {
        // Rewards.
        ["se_get_item"] = new(-16, 0.35f,
        [
            new Notes("musicbox", "gbd'2g'4", 0, 0), new Notes("harp", "zzz2[Gdb]4", 0, -3), .. Pop(0, 360, 0.3f),
        ]),
        ["se_get_special_01"] = new(-14.5f, 0.45f,
        [
            new Notes("harp", "GBdgbd'g'b'", 0, -1) { Step = 0.04f },
            new Notes("brass", "[GBdg]8", 0.3f, 0) { Step = 0.08f }, .. Sparkle("d''g''b''", 0.32f, -3),
            new Notes("choir", "[Gdg]8", 0.3f, -5) { Step = 0.08f },
        ]),
        ["se_good"] = new(-16.5f, 0.35f, [.. Sparkle("d'b'g''", 0, 0, 0.07f), new Notes("clap", "zCC", 0, -9) { Step = 0.1f }]),
        ["se_unlock"] = new(-16, 0.3f,
        [
            .. Ratchet(0, 3, 0.07f, 1.4f), .. Metal(0.22f, 0.8f, 0.5f), .. Sparkle("gbd'g'", 0.26f, -1),
        ]),

        // Tovrin eats cards, the machine makes ink of them, and the pot gets it.
        ["se_craft_eat"] = new(-19, 0.12f,
        [
            .. Pop(0, 300, 0.6f), .. Paper(0.02f, 0.07f, 1.1f), .. Wood(0.05f, 0.5f, 0.6f),
            .. Paper(0.13f, 0.06f), .. Wood(0.15f, 0.45f, 0.5f),
        ]),
        ["se_craft_work"] = new(-18.5f, 0.25f,
        [
            .. Ratchet(0, 9, 0.05f, 0.8f), .. Buzz(0.1f, 0.4f, 96, 0.9f), .. Squeak(0.5f, 1050, 0.7f),
            .. Pop(0.62f, 260), .. Pop(0.72f, 350), .. Sparkle("gd'g'", 0.74f, -4),
        ]),
        ["se_craft_drop"] = new(-18, 0.25f,
        [
            .. Enumerable.Range(0, 6).SelectMany(i => Pop(i * 0.09f, 340 + i * 55, 0.8f)),
            new Notes("celesta", "gbd'g'b'd''", 0.02f, -4) { Step = 0.09f, Length = 0.12f },
        ]),
        ["se_shop_buy"] = new(-19, 0.3f,
        [
            .. Metal(0, 0.5f, 0.6f), .. Metal(0.07f, 0.45f, 0.6f), .. Metal(0.13f, 0.5f, 0.5f),
            new Notes("glockenspiel", "d''g''", 0.16f, -2) { Step = 0.09f, Length = 0.3f },
        ]),
        ["se_loginbonus"] = new(-15.5f, 0.4f,
        [
            .. Thud(0, 1.2f, 0.7f), new Notes("musicbox", "gbd'g'b'd''", 0.05f, 0),
            new Notes("brass", "[GBd]4", 0.4f, -4) { Step = 0.09f },
        ]),
        ["se_shine"] = new(-18.5f, 0.5f,
        [
            .. Sparkle("b''g''d''", 0, 0, 0.045f), new Air(0, 0.4f, 3500, 6000, 0.25f) { Peak = 0.4f, Focus = 3 },
        ]),
        ["se_shine_02"] = new(-20, 0.5f,
        [
            .. Sparkle("d''g''b''d'''", 0, 0, 0.05f), new Notes("harp", "gbd'g'", 0, -4) { Step = 0.05f },
        ]),
        ["se_clear_01"] = new(-15, 0.4f,
        [
            new Notes("brass", "G/B/d/g4", 0, 0) { Step = 0.09f }, .. Sparkle("g'b'd''g''", 0.13f, -4),
        ]),
        ["se_clear_02"] = new(-14.5f, 0.45f,
        [
            new Notes("brass", "d2^c/d/b2[dgb]6", 0, 0) { Step = 0.09f },
            new Notes("timpani", "G,,2zzG,,3", 0, -3) { Step = 0.09f }, .. Sparkle("d''g''b''", 0.5f, -4),
        ]),
        ["se_levelup_card"] = new(-14.5f, 0.4f,
        [
            new Notes("brass", "G2d^cd2[Bdg]6", 0, 0) { Step = 0.06f },
            new Notes("glockenspiel", "g2d'^c'd'2g'b'd''", 0, -5) { Step = 0.06f }, .. Thud(0.36f, 1.4f, 0.6f),
        ]),
        ["se_playerrank_up"] = new(-13.5f, 0.45f,
        [
            new Notes("brass", "[GBd]2[Ad^f]2[Bdg]8", 0, 1) { Step = 0.09f },
            new Notes("timpani", "D,,2D,,2G,,4", 0, 0) { Step = 0.09f }, new Notes("cymbal", "C", 0.36f, -9),
            .. Sparkle("g'b'd''g''b''", 0.4f, -4),
        ]),

        // Leagues.
        ["se_stagerank_up"] = new(-14, 0.45f,
        [
            .. Whoosh(0, 0.35f, 300, 3200), new Notes("brass", "D/G/B/[Gdg]6", 0.12f, 1) { Step = 0.1f },
            .. Thud(0.3f, 1.8f), .. Sparkle("g'd''g''", 0.34f, -3),
        ]),
        ["se_stagerank_down"] = new(-16.5f, 0.4f,
        [
            new Notes("horn", "dB^A4", 0, 0) { Step = 0.14f }, new Notes("bassoon", "G,E,^D,4", 0, -2) { Step = 0.14f },
            .. Thud(0.3f, 1.2f, 0.5f),
        ]),
        ["se_stagerank_new"] = new(-14, 0.45f,
        [
            .. Thud(0, 2, 1.1f), new Notes("gong", "G,", 0, 0),
            new Notes("brass", "[Gd]2[Gdgb]6", 0.1f, 0) { Step = 0.11f },
        ]),
        ["se_ranking_up"] = new(-15.5f, 0.35f,
        [
            .. Enumerable.Range(0, 5).SelectMany(i => Wood(i * 0.06f, 1.2f - 0.12f * i, 0.7f)),
            .. Sparkle("gbd'g'", 0.25f, 0),
        ]),
        ["se_rank_01"] = new(-16, 0.3f, [.. Thud(0, 1.3f), new Notes("celesta", "[gbd']", 0.01f, 0)]),
        ["se_rank_02"] = new(-15, 0.35f,
        [
            .. Thud(0, 1.7f), new Notes("celesta", "[gbd'g']", 0.01f, 0),
            new Notes("brass", "[Gdg]4", 0.01f, -2) { Step = 0.08f },
        ]),
        ["se_result_01"] = new(-15, 0.4f,
        [
            new Notes("brass", "g/g/g/[Bdg]6", 0, 0) { Step = 0.1f },
            new Notes("snare", "C/C/C/C2", 0, -6) { Step = 0.1f },
        ]),
        ["se_result_02"] = new(-16, 0.4f,
        [
            new Notes("harp", "g'd'bgdB", 0, 0) { Step = 0.06f }, new Notes("horn", "[GBd]4", 0.3f, -1) { Step = 0.1f },
        ]),

        // Card packs.
        ["se_gacha_set"] = new(-16, 0.3f,
        [
            .. Paper(0, 0.12f), .. Landing(0.1f, 1.4f, 0.8f), new Notes("harp", "[GD]", 0.1f, -2),
        ]),
        ["se_gacha_open_01"] = new(-14.5f, 0.4f,
        [
            new Air(0, 0.22f, 1800, 5000, 1.5f) { Peak = 0.7f, Side = -0.6f, SideTo = 0.6f },
            new Crumbs(0, 0.2f, 18, 2000, 5000, 0.5f) { Size = 0.015f }, .. Thud(0.2f, 1.4f, 0.8f),
            new Notes("harp", "GAdegad'e'g'a'", 0.2f, -2) { Step = 0.035f }, new Notes("choir", "[Gdgb]6", 0.5f, -4),
        ]),
        ["se_gacha_open_card"] = new(-17, 0.25f, [.. Paper(0, 0.1f), .. Pop(0.08f, 360, 0.6f), .. Sparkle("d'g'", 0.08f, -4)]),
        ["se_gacha_get_card_n"] = new(-17, 0.3f, [.. Thud(0, 0.8f, 0.5f), new Notes("celesta", "gd'", 0, 0)]),
        ["se_gacha_get_card_r"] = new(-16, 0.35f, [.. Thud(0, 1, 0.6f), .. Sparkle("gbd'g'", 0, 0)]),
        ["se_gacha_get_card_sr"] = new(-14.5f, 0.4f,
        [
            .. Thud(0, 1.5f), .. Sparkle("gbd'g'b'", 0, -1), new Notes("brass", "[GBdg]6", 0.1f, 0) { Step = 0.08f },
        ]),
        ["se_gacha_get_card_hr"] = new(-13, 0.5f,
        [
            .. Thud(0, 2.1f, 1.2f), new Notes("gong", "G,", 0, 0),
            new Notes("brass", "[GBd]2[Ad^f]2[GBdgb]8", 0.05f, 1) { Step = 0.09f },
            new Notes("choir", "[GBdg]10", 0.05f, -3) { Step = 0.09f }, .. Sparkle("g'b'd''g''b''", 0.42f, -2),
        ]),
        ["se_gacha_get_resource"] = new(-16.5f, 0.3f,
        [
            .. Metal(0, 0.45f, 0.5f), .. Metal(0.06f, 0.4f, 0.5f), .. Sparkle("d'g'", 0.06f, 0),
        ]),
    };
}
