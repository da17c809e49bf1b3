using static Qel.Content.Sound.Matter;

namespace Qel.Content.Sound;

/// <summary>Buttons, screens, rewards and the audience. Buttons are wood and bells, never beeps.</summary>
internal static class InterfaceEffects
{
    private static readonly Speaker _chatter = new(300, 1.2f, 1.5f) { Sway = 0.4f };

    public static Dictionary<string, Effect> All { get; } = new()
    {
        // Buttons.
        ["se_tap"] = new(-21, 0.1f, [new Notes("marimba", "e'", 0, 0) { Length = 0.1f }, .. Pop(0, 520, 0.15f)]),
        ["se_fix_01"] = new(-18, 0.25f, [new Notes("celesta", "gd'", 0, 0), new Notes("glockenspiel", "zg'", 0, -6), .. Wood(0, 1, 0.12f)]),
        ["se_fix_02"] = new(-17, 0.3f, [new Notes("celesta", "gbd'g'", 0, 0) { Step = 0.05f }, new Notes("harp", "[Gd]", 0, -3), .. Thud(0, 0.7f, 0.12f)]),
        ["se_cancel"] = new(-20, 0.2f, [new Notes("marimba", "d'g", 0, 0), new Notes("clarinet", "dG", 0, -9)]),
        ["se_cannot"] = new(-18, 0.1f, [new Notes("bassoon", "[B,F]z[B,F]", 0, 0) { Step = 0.08f, Length = 0.07f, Force = 0.9f }, new Notes("marimba", "B,zB,", 0, -4) { Step = 0.08f }]),
        ["se_set"] = new(-18.5f, 0.15f, [.. Paper(0, 0.06f, 0.5f), .. Wood(0.05f, 1.1f), new Notes("marimba", "d'", 0.05f, -2)]),
        ["se_choice"] = new(-18.5f, 0.2f, [new Notes("harp", "db", 0, 0) { Step = 0.045f }, new Notes("glockenspiel", "zb'", 0, -8) { Step = 0.045f }]),
        ["se_chat"] = new(-19, 0.15f, [.. Pop(0, 520, 0.8f), .. Pop(0.07f, 700, 0.7f), new Speech(_chatter, "pi5 po3", 0.02f, -8)]),
        ["se_stamp"] = new(-17, 0.15f, [.. Thud(0, 0.8f, 0.6f), .. Wood(0, 1.1f), .. Paper(0.03f, 0.12f, 1.4f)]),
        ["se_screenshot"] = new(-18, 0.15f, [.. Wood(0, 0.5f), .. Metal(0, 0.3f, 0.6f), new Air(0.03f, 0.06f, 2600, 4600, 0.8f), .. Wood(0.11f, 0.7f), .. Metal(0.11f, 0.35f, 0.5f)]),

        // Things that move.
        ["se_slide"] = new(-21, 0.1f, [.. Whoosh(0, 0.14f, 900, 2600)]),
        ["se_slide_02"] = new(-20, 0.12f, [.. Whoosh(0, 0.2f, 700, 3200), .. Wood(0.17f, 0.9f, 0.4f)]),
        ["se_slide_03"] = new(-20, 0.12f, [.. Whoosh(0, 0.2f, 3000, 700), .. Wood(0.18f, 1.3f, 0.5f)]),
        ["se_slide_04"] = new(-19, 0.2f, [.. Whoosh(0, 0.32f, 500, 3800), .. Pop(0.28f, 380, 0.4f)]),
        ["se_wipe"] = new(-18.5f, 0.2f, [.. Whoosh(0, 0.45f, 400, 2600, 1.2f), .. Paper(0.1f, 0.3f, 0.6f)]),
        ["se_page_turn_01"] = new(-20, 0.1f, [.. Paper(0, 0.2f)]),
        ["se_page_turn_02"] = new(-19.5f, 0.1f, [.. Paper(0, 0.12f), .. Paper(0.1f, 0.2f, 1.1f), .. Wood(0.28f, 0.8f, 0.25f)]),
        ["se_deal_card"] = new(-21, 0.1f, [.. Paper(0, 0.09f), new Air(0.09f, 0.02f, 4200, 1800, 1.6f), .. Wood(0.09f, 0.7f, 0.3f)]),
        ["se_cutin_01"] = new(-15.5f, 0.3f, [.. Whoosh(0, 0.2f, 500, 4200, 1.3f), .. Thud(0.17f, 1.4f), new Notes("brass", "[Gdg]3", 0.18f, -1) { Step = 0.08f }]),
        ["se_cutin_02"] = new(-15.5f, 0.35f, [.. Whoosh(0, 0.24f, 3800, 600, 1.2f), .. Thud(0.2f, 1.6f), .. Sparkle("g'b'd''", 0.22f, -2)]),
        ["se_cutin_03"] = new(-15, 0.35f, [.. Whoosh(0, 0.3f, 400, 3600, 1.3f), .. Thud(0.27f, 1.8f), new Notes("brass", "d/g/[Bdg]4", 0.2f, 0) { Step = 0.08f }]),
        ["se_accent"] = new(-15.5f, 0.3f, [.. Thud(0, 1.7f), new Notes("cymbal", "C", 0, -9), new Notes("horn", "[Gd]3", 0, -2)]),

        // Messages.
        ["se_info_01"] = new(-18.5f, 0.3f, [new Notes("celesta", "d'g'", 0, 0) { Step = 0.09f }, new Notes("harp", "[GB]", 0.09f, -5)]),
        ["se_info_02"] = new(-18, 0.3f, [new Notes("celesta", "gbd'", 0, 0) { Step = 0.08f }, .. Pop(0, 420, 0.2f)]),
        ["se_info_03"] = new(-18, 0.3f, [new Notes("musicbox", "d''bg", 0, 0) { Step = 0.09f }]),
        ["se_info_04"] = new(-18, 0.3f, [new Notes("marimba", "gd'gd'", 0, 0) { Step = 0.08f }, new Notes("glockenspiel", "zzzg''", 0, -8) { Step = 0.08f }]),
        ["se_attention"] = new(-16.5f, 0.25f, [new Notes("brass", "b/zb/z", 0, 0) { Step = 0.14f, Length = 0.09f }, new Notes("triangle", "b'", 0, -10)]),
        ["se_tutorial_color"] = new(-18, 0.35f, [new Notes("harp", "GAdegad'", 0, 0) { Step = 0.04f }, .. Sparkle("e''", 0.26f, -6)]),
        ["se_ci"] = new(-15, 0.45f, [new Notes("musicbox", "gd'^c'd'b'", 0, 0) { Step = 0.11f }, new Notes("harp", "[GBdg]", 0.44f, 0), .. Sparkle("g''", 0.44f, -6)]),

        // Counting.
        ["se_count_exp"] = new(-22, 0.05f, [.. Enumerable.Range(0, 8).SelectMany(i => Pop(i * 0.05f, 520 + i % 2 * 60, 0.7f))]) { Loop = 0.4f },
        ["se_count_exp_max"] = new(-17, 0.35f, [.. Sparkle("g'b'd''", 0, 0), .. Pop(0, 390, 0.5f), new Notes("harp", "[Gdb]", 0.08f, -2)]),
        ["se_count_second"] = new(-18, 0.12f, [.. Wood(0, 0.75f), new Notes("triangle", "g'", 0, -9)]),
        ["se_reflect_exp"] = new(-17.5f, 0.3f, [.. Whoosh(0, 0.22f, 900, 3600, 0.7f), .. Sparkle("d'g'b'd''", 0.1f, -1, 0.04f)]),
        ["se_reflect_cardpack"] = new(-17, 0.3f, [.. Paper(0, 0.15f), .. Thud(0.12f, 1, 0.6f), .. Sparkle("gd'g'", 0.14f, -2)]),

        // Rewards.
        ["se_get_item"] = new(-16, 0.35f, [new Notes("musicbox", "gbd'2g'4", 0, 0), new Notes("harp", "zzz2[Gdb]4", 0, -3), .. Pop(0, 360, 0.3f)]),
        ["se_get_special_01"] = new(-14.5f, 0.45f, [new Notes("harp", "GBdgbd'g'b'", 0, -1) { Step = 0.04f }, new Notes("brass", "[GBdg]8", 0.3f, 0) { Step = 0.08f }, .. Sparkle("d''g''b''", 0.32f, -3), new Notes("choir", "[Gdg]8", 0.3f, -5) { Step = 0.08f }]),
        ["se_good"] = new(-16.5f, 0.35f, [.. Sparkle("d'b'g''", 0, 0, 0.07f), new Notes("clap", "zCC", 0, -9) { Step = 0.1f }]),
        ["se_unlock"] = new(-16, 0.3f, [.. Ratchet(0, 3, 0.07f, 1.4f), .. Metal(0.22f, 0.8f, 0.5f), .. Sparkle("gbd'g'", 0.26f, -1)]),
        ["se_shop_buy"] = new(-16.5f, 0.3f, [.. Metal(0, 0.5f, 0.6f), .. Metal(0.07f, 0.45f, 0.6f), .. Metal(0.13f, 0.5f, 0.5f), new Notes("glockenspiel", "d''g''", 0.16f, -2) { Step = 0.09f, Length = 0.3f }]),
        ["se_loginbonus"] = new(-15.5f, 0.4f, [.. Thud(0, 1.2f, 0.7f), new Notes("musicbox", "gbd'g'b'd''", 0.05f, 0), new Notes("brass", "[GBd]4", 0.4f, -4) { Step = 0.09f }]),
        ["se_shine"] = new(-18.5f, 0.5f, [.. Sparkle("b''g''d''", 0, 0, 0.045f), new Air(0, 0.4f, 3500, 6000, 0.25f) { Peak = 0.4f, Focus = 3 }]),
        ["se_shine_02"] = new(-17.5f, 0.5f, [.. Sparkle("d''g''b''d'''", 0, 0, 0.05f), new Notes("harp", "gbd'g'", 0, -4) { Step = 0.05f }]),
        ["se_clear_01"] = new(-15, 0.4f, [new Notes("brass", "G/B/d/g4", 0, 0) { Step = 0.09f }, .. Sparkle("g'b'd''g''", 0.13f, -4)]),
        ["se_clear_02"] = new(-14.5f, 0.45f, [new Notes("brass", "d2^c/d/b2[dgb]6", 0, 0) { Step = 0.09f }, new Notes("timpani", "G,,2zzG,,3", 0, -3) { Step = 0.09f }, .. Sparkle("d''g''b''", 0.5f, -4)]),
        ["se_levelup_card"] = new(-14.5f, 0.4f, [new Notes("brass", "G2d^cd2[Bdg]6", 0, 0) { Step = 0.06f }, new Notes("glockenspiel", "g2d'^c'd'2g'b'd''", 0, -5) { Step = 0.06f }, .. Thud(0.36f, 1.4f, 0.6f)]),
        ["se_playerrank_up"] = new(-13.5f, 0.45f, [new Notes("brass", "[GBd]2[Ad^f]2[Bdg]8", 0, 1) { Step = 0.09f }, new Notes("timpani", "D,,2D,,2G,,4", 0, 0) { Step = 0.09f }, new Notes("cymbal", "C", 0.36f, -9), .. Sparkle("g'b'd''g''b''", 0.4f, -4)]),

        // Leagues.
        ["se_stagerank_up"] = new(-14, 0.45f, [.. Whoosh(0, 0.35f, 300, 3200), new Notes("brass", "D/G/B/[Gdg]6", 0.12f, 1) { Step = 0.1f }, .. Thud(0.3f, 1.8f), .. Sparkle("g'd''g''", 0.34f, -3)]),
        ["se_stagerank_down"] = new(-16.5f, 0.4f, [new Notes("horn", "dB^A4", 0, 0) { Step = 0.14f }, new Notes("bassoon", "G,E,^D,4", 0, -2) { Step = 0.14f }, .. Thud(0.3f, 1.2f, 0.5f)]),
        ["se_stagerank_new"] = new(-14, 0.45f, [.. Thud(0, 2, 1.1f), new Notes("gong", "G,", 0, 0), new Notes("brass", "[Gd]2[Gdgb]6", 0.1f, 0) { Step = 0.11f }]),
        ["se_ranking_up"] = new(-15.5f, 0.35f, [.. Enumerable.Range(0, 5).SelectMany(i => Wood(i * 0.06f, 1.2f - 0.12f * i, 0.7f)), .. Sparkle("gbd'g'", 0.25f, 0)]),
        ["se_rank_01"] = new(-16, 0.3f, [.. Thud(0, 1.3f), new Notes("celesta", "[gbd']", 0.01f, 0)]),
        ["se_rank_02"] = new(-15, 0.35f, [.. Thud(0, 1.7f), new Notes("celesta", "[gbd'g']", 0.01f, 0), new Notes("brass", "[Gdg]4", 0.01f, -2) { Step = 0.08f }]),
        ["se_result_01"] = new(-15, 0.4f, [new Notes("brass", "g/g/g/[Bdg]6", 0, 0) { Step = 0.1f }, new Notes("snare", "C/C/C/C2", 0, -6) { Step = 0.1f }]),
        ["se_result_02"] = new(-16, 0.4f, [new Notes("harp", "g'd'bgdB", 0, 0) { Step = 0.06f }, new Notes("horn", "[GBd]4", 0.3f, -1) { Step = 0.1f }]),

        // Finding an opponent.
        ["se_matching_deck_select"] = new(-17.5f, 0.25f, [.. Paper(0, 0.1f), .. Wood(0.09f, 1.2f), new Notes("marimba", "e'b'", 0.09f, -2)]),
        ["se_matching_member"] = new(-15, 0.35f, [.. Whoosh(0, 0.18f, 500, 3000), .. Thud(0.15f, 1.6f), new Notes("brass", "[EB]/[EBe]3", 0.16f, 0) { Step = 0.09f }]),
        ["se_matching_stage"] = new(-14.5f, 0.4f, [.. Landing(0, 2.2f), new Notes("timpani", "E,,/E,,/B,,3", 0.02f, 0) { Step = 0.1f }, new Notes("horn", "[EB]5", 0.2f, -1) { Step = 0.09f }]),

        // Card packs.
        ["se_gacha_set"] = new(-16, 0.3f, [.. Paper(0, 0.12f), .. Landing(0.1f, 1.4f, 0.8f), new Notes("harp", "[GD]", 0.1f, -2)]),
        ["se_gacha_open_01"] = new(-14.5f, 0.4f, [new Air(0, 0.22f, 1800, 5000, 1.5f) { Peak = 0.7f, Side = -0.6f, SideTo = 0.6f }, new Crumbs(0, 0.2f, 18, 2000, 5000, 0.5f) { Size = 0.015f }, .. Thud(0.2f, 1.4f, 0.8f), new Notes("harp", "GAdegad'e'g'a'", 0.2f, -2) { Step = 0.035f }, new Notes("choir", "[Gdgb]6", 0.5f, -4)]),
        ["se_gacha_open_card"] = new(-17, 0.25f, [.. Paper(0, 0.1f), .. Pop(0.08f, 360, 0.6f), .. Sparkle("d'g'", 0.08f, -4)]),
        ["se_gacha_get_card_n"] = new(-17, 0.3f, [.. Thud(0, 0.8f, 0.5f), new Notes("celesta", "gd'", 0, 0)]),
        ["se_gacha_get_card_r"] = new(-16, 0.35f, [.. Thud(0, 1, 0.6f), .. Sparkle("gbd'g'", 0, 0)]),
        ["se_gacha_get_card_sr"] = new(-14.5f, 0.4f, [.. Thud(0, 1.5f), .. Sparkle("gbd'g'b'", 0, -1), new Notes("brass", "[GBdg]6", 0.1f, 0) { Step = 0.08f }]),
        ["se_gacha_get_card_hr"] = new(-13, 0.5f, [.. Thud(0, 2.1f, 1.2f), new Notes("gong", "G,", 0, 0), new Notes("brass", "[GBd]2[Ad^f]2[GBdgb]8", 0.05f, 1) { Step = 0.09f }, new Notes("choir", "[GBdg]10", 0.05f, -3) { Step = 0.09f }, .. Sparkle("g'b'd''g''b''", 0.42f, -2)]),
        ["se_gacha_get_resource"] = new(-16.5f, 0.3f, [.. Metal(0, 0.45f, 0.5f), .. Metal(0.06f, 0.4f, 0.5f), .. Sparkle("d'g'", 0.06f, 0)]),

        // The audience.
        ["se_wtv_ale"] = new(-16, 0.35f, [.. Crowd(14, 0.4f, "ee5-\\", "yaa5-", "hei5-/"), new Notes("whistle", "d'g'3", 0.05f, -3) { Step = 0.08f }, new Notes("clap", "CzCC", 0.1f, -6) { Step = 0.12f }]),
        ["se_crowd_01"] = new(-16, 0.5f, [.. Crowd(34, 0.7f, "yea5--\\", "wuu3--/", "hei5-\\", "yaa4--"), .. Applause(1.8f, 46)]),
        ["se_crowd_02"] = new(-15, 0.5f, [.. Crowd(36, 1, "waa5--", "yea5--\\", "hoo4--/"), .. Applause(2.6f, 70)]),
        ["se_crowd_03"] = new(-17, 0.5f, [.. Crowd(26, 0.25f, "oou4--\\", "aaa3--\\", "nou3--\\")]),
        ["se_crowd_04"] = new(-17, 0.5f, [.. Crowd(28, 0.5f, "hoo3-/", "haa4-\\", "hou5-\\"), .. Applause(0.9f, 16)]),
    };

    /// <summary>Many people, each with a voice and a seat of their own.</summary>
    private static IEnumerable<Layer> Crowd(int people, float seconds, params string[] calls)
    {
        var noise = new Noise(people);
        for (var i = 0; i < people; i++)
        {
            var person = new Speaker(150 * MathF.Pow(2, 0.9f * noise.Next() + 0.5f), 1.1f + 0.15f * noise.Next(), 0.5f + 0.12f * noise.Next())
            {
                Breath = 0.25f,
                Growl = 0.15f,
            };
            yield return new Speech(person, calls[i % calls.Length], seconds * MathF.Abs(noise.Next()), -3) { Side = 0.8f * noise.Next() };
        }
    }

    private static IEnumerable<Layer> Applause(float seconds, int claps)
    {
        var noise = new Noise(claps);
        return [.. Enumerable.Range(0, claps).Select(_ => new Notes("clap", "C", 0.1f + seconds * MathF.Abs(noise.Next()), -6) { Force = 0.7f, Side = 0.8f * noise.Next() })];
    }
}
