/*
 * Composes the sound of each attack from timed layers, and tells how long before its blow a sound
 * has to start. The helpers of Matter each give several layers, which are spread into one list
 * beside single ones such as Air, Notes and Glide. Both tables are filled once and belong
 * together: what follows "se_btl_attack_" in a key of All is the weapon's name in _swings. SwingOf
 * gives 0 for a weapon without an entry, such as the arrow, so its sound starts with the blow
 * itself. When a blow moves within an effect, its swing has to move too.
 */
using static Qel.Content.Sound.Matter;

namespace Qel.Content.Sound;

/// <summary>Blows and shots of units and towers: short, and each as heavy as its weapon.</summary>
internal static class AttackEffects
{
    /// <summary>Seconds that a weapon swings before its blow, for those that are heard so early.</summary>
    private static readonly Dictionary<string, float> _swings = new()
    {
        ["knife"] = 0.045f, ["sword"] = 0.09f, ["sword_02"] = 0.18f, ["largesword"] = 0.175f, ["largesword_02"] = 0.2f,
        ["spear"] = 0.085f, ["spear_02"] = 0.18f, ["claw"] = 0.13f, ["punch"] = 0.04f, ["lighthammer"] = 0.055f,
        ["heavyhammer"] = 0.115f, ["staff"] = 0.07f, ["bomb"] = 0.1f, ["fireball"] = 0.13f, ["magicbullet"] = 0.135f,
        ["paper"] = 0.12f, ["thorn"] = 0.16f, ["wave"] = 0.2f, ["melody"] = 0.165f, ["divinepower"] = 0.085f,
        ["cannon"] = 0.02f, ["cannon_02"] = 0.025f, ["bombard"] = 0.03f,
    };

    /// <summary>
    /// Layers start at seconds from the effect's beginning, so a swing comes first and the blow
    /// later: the sword's metal and thud are at 0.1, close to its swing of 0.09. In the punch, the
    /// first Air lasts 0.07 and peaks at 0.8 of that, 0.056, right at the thud of 0.05. The beam's
    /// two high glides, 880 and 884, differ slightly and sit on opposite sides, which makes them
    /// beat against each other. Keys must match exactly, and a key written twice raises no error:
    /// the later effect replaces the earlier one.
    /// </summary>
    public static Dictionary<string, Effect> All { get; } = new()
    {
        // Blades.
        ["se_btl_attack_knife"] = new(-23.5f, 0.12f, [.. Slash(0, 0.6f), .. Metal(0.07f, 0.35f, 0.5f), .. Thud(0.07f, 0.6f, 0.5f)]),
        ["se_btl_attack_sword"] = new(-22, 0.15f, [.. Slash(), .. Metal(0.1f, 0.7f), .. Thud(0.1f, 0.9f, 0.6f)]),
        ["se_btl_attack_sword_02"] = new(-21.5f, 0.15f,
        [
            .. Slash(0, 0.8f), .. Slash(0.09f, 1), .. Metal(0.19f, 0.7f, 0.7f), .. Thud(0.19f, 1),
        ]),
        ["se_btl_attack_largesword"] = new(-20, 0.2f,
        [
            .. Slash(0, 1.7f, 1.2f), .. Metal(0.19f, 1.1f, 0.7f), .. Thud(0.19f, 1.6f, 1.2f),
        ])
        { Drive = 4 },
        ["se_btl_attack_largesword_02"] = new(-19.5f, 0.2f,
        [
            .. Slash(0, 2, 1.2f), .. Thud(0.22f, 2, 1.2f), .. Metal(0.23f, 1.4f, 0.7f), .. Rubble(0.26f, 0.3f, 0.6f),
        ])
        { Drive = 4 },
        ["se_btl_attack_spear"] = new(-22, 0.15f,
        [
            .. Whoosh(0, 0.13f, 1200, 3600, 1.4f), .. Wood(0.1f, 0.9f, 1.1f), .. Thud(0.1f, 0.8f, 0.6f),
        ]),
        ["se_btl_attack_spear_02"] = new(-21.5f, 0.15f,
        [
            .. Whoosh(0, 0.1f, 1300, 4200), .. Whoosh(0.09f, 0.12f, 1100, 3800, 1.2f), .. Metal(0.19f, 0.7f, 0.5f),
            .. Thud(0.19f, 1),
        ]),
        ["se_btl_attack_claw"] = new(-22.5f, 0.12f,
        [
            .. Slash(0, 0.5f), .. Slash(0.045f, 0.55f), .. Slash(0.09f, 0.6f, 1.2f), .. Thud(0.12f, 0.7f, 0.7f),
        ]),

        // Blunt things.
        ["se_btl_attack_punch"] = new(-21.5f, 0.1f,
        [
            new Air(0, 0.07f, 500, 1300, 1.2f) { Peak = 0.8f }, .. Thud(0.05f, 0.8f, 0.9f),
            new Air(0.05f, 0.05f, 1500, 800, 3),
        ])
        { Drive = 4 },
        ["se_btl_attack_headbutt"] = new(-24, 0.12f,
        [
            .. Thud(0, 1.2f), .. Wood(0, 1.5f, 1.4f), .. Boing(0.04f, 0.5f),
        ])
        { Drive = 3 },
        ["se_btl_attack_lighthammer"] = new(-21.5f, 0.15f,
        [
            .. Whoosh(0, 0.1f, 700, 1800, 0.6f), .. Wood(0.08f, 1.3f), .. Thud(0.08f, 1),
        ]),
        ["se_btl_attack_heavyhammer"] = new(-19, 0.22f,
        [
            .. Whoosh(0, 0.17f, 400, 1100, 0.9f), .. Thud(0.14f, 2.2f, 1.4f), .. Wood(0.14f, 2.2f),
            .. Rubble(0.18f, 0.35f, 0.7f),
        ])
        { Drive = 5 },
        ["se_btl_attack_rod"] = new(-22.5f, 0.2f,
        [
            .. Wood(0.03f, 0.9f), .. Thud(0.03f, 0.7f, 0.6f),
            new Notes("celesta", "d'g'", 0.03f, -6) { Step = 0.035f, Length = 0.1f },
        ]),
        ["se_btl_attack_rod_02"] = new(-22, 0.25f,
        [
            .. Wood(0.03f, 1.1f), .. Thud(0.03f, 0.9f, 0.7f),
            new Notes("celesta", "g'd''b''", 0.03f, -5) { Step = 0.035f, Length = 0.1f },
        ]),
        ["se_btl_attack_staff"] = new(-22, 0.15f,
        [
            .. Whoosh(0, 0.12f, 600, 1700, 0.8f), .. Wood(0.09f, 1.5f, 1.1f), .. Thud(0.09f, 0.9f, 0.8f),
        ]),
        ["se_btl_attack_peck"] = new(-23.5f, 0.08f, [.. Wood(0, 0.55f), .. Thud(0, 0.5f, 0.4f), .. Wood(0.07f, 0.5f, 0.8f)]),
        ["se_btl_attack_minion"] = new(-23.5f, 0.1f, [.. Wood(0, 1.2f, 0.8f), .. Thud(0, 0.7f, 0.5f), .. Pop(0.015f, 430, 0.8f)]),
        ["se_btl_attack_tap"] = new(-27, 0.08f, [.. Wood(0, 0.6f), .. Wood(0.04f, 0.45f, 0.3f)]) { Variety = 2 },

        // Shots.
        ["se_btl_attack_arrow"] = new(-23.5f, 0.15f,
        [
            new Notes("guitar", "D", 0, 0) { Length = 0.05f, Force = 0.95f }, .. Whoosh(0.01f, 0.2f, 4600, 1600, 0.8f),
            .. Wood(0.2f, 0.8f, 0.3f),
        ]),
        ["se_btl_attack_arrow_02"] = new(-23, 0.15f,
        [
            new Notes("guitar", "[DA]", 0, 1) { Length = 0.05f, Force = 0.95f },
            .. Whoosh(0.01f, 0.16f, 5200, 1800, 0.9f), .. Whoosh(0.06f, 0.16f, 4300, 1500, 0.7f),
            .. Wood(0.2f, 0.8f, 0.3f), .. Wood(0.25f, 0.7f, 0.3f),
        ]),
        ["se_btl_attack_gun"] = new(-26, 0.15f,
        [
            .. Pop(0, 300, 1.3f), new Air(0, 0.09f, 3200, 900, 2.4f), .. Thud(0, 0.8f, 0.7f),
        ])
        { Drive = 3 },
        ["se_btl_attack_cork"] = new(-27.5f, 0.1f, [.. Pop(0, 520), .. Wood(0, 0.5f, 0.25f)]) { Variety = 2 },
        ["se_btl_attack_cannon"] = new(-19.5f, 0.25f, [.. Wood(0, 2, 0.7f), .. Blast(0.01f, 0.7f)]) { Drive = 4 },
        ["se_btl_attack_cannon_02"] = new(-19, 0.28f,
        [
            .. Thud(0, 1.8f), .. Blast(0.015f, 0.9f), .. Whoosh(0.05f, 0.3f, 1600, 600, 0.8f),
        ])
        { Drive = 5 },
        ["se_btl_attack_bombard"] = new(-18.5f, 0.3f,
        [
            .. Blast(0, 0.8f), .. Thud(0.02f, 2.2f, 1.2f), .. Whoosh(0.08f, 0.4f, 500, 1500),
        ])
        { Drive = 5 },
        ["se_btl_attack_bomb"] = new(-19, 0.3f,
        [
            new Crumbs(0, 0.1f, 8, 2500, 5000, 0.4f) { Size = 0.01f }, .. Blast(0.09f, 0.9f),
        ])
        { Drive = 4 },
        ["se_btl_attack_fireball"] = new(-20.5f, 0.25f,
        [
            .. Whoosh(0, 0.2f, 300, 1300, 1.4f), .. Fire(0.05f, 0.45f), .. Thud(0.16f, 1.1f, 0.7f),
        ]),
        ["se_btl_attack_beam"] = new(-21.5f, 0.25f,
        [
            new Glide(0, 0.5f, 880, 587, 0.4f) { Warmth = 0.9f, Wobble = 0.015f, WobbleHertz = 28, Fade = 0.9f, Side = -0.3f },
            new Glide(0, 0.5f, 884, 589, 0.4f) { Warmth = 0.9f, Wobble = 0.02f, WobbleHertz = 31, Fade = 0.9f, Side = 0.3f },
            new Glide(0, 0.4f, 196, 147, 0.6f) { Warmth = 0.5f, Fade = 0.6f }, new Air(0, 0.4f, 2500, 4500, 0.5f),
        ]),
        ["se_btl_attack_magicbullet"] = new(-22.5f, 0.3f,
        [
            new Glide(0, 0.17f, 440, 1320, 0.6f) { Warmth = 0.3f, Fade = 0.3f },
            new Notes("celesta", "b'd''", 0.03f, -3) { Step = 0.04f, Length = 0.1f }, .. Thud(0.13f, 0.7f, 0.5f),
        ]),
        ["se_btl_attack_paper"] = new(-23.5f, 0.12f, [.. Paper(0, 0.12f), .. Slash(0.07f, 0.6f, 0.9f), .. Wood(0.16f, 0.6f, 0.5f)]),
        ["se_btl_attack_thorn"] = new(-22.5f, 0.15f,
        [
            .. Enumerable.Range(0, 4).SelectMany(i => Wood(i * 0.035f, 0.8f - 0.1f * i, 0.7f)), .. Slash(0.1f, 0.7f),
            .. Thud(0.16f, 0.8f, 0.8f),
        ]),
        ["se_btl_attack_wave"] = new(-21, 0.25f, [.. Water(0, 0.55f, 1.1f), .. Thud(0.2f, 1.3f, 0.8f)]),
        ["se_btl_attack_melody"] = new(-22, 0.35f,
        [
            new Notes("flute", "gd'b'", 0, 0) { Step = 0.07f, Force = 0.85f },
            new Notes("harp", "Gdb", 0, -4) { Step = 0.07f }, .. Thud(0.16f, 0.7f, 0.4f),
        ]),
        ["se_btl_attack_divinepower"] = new(-19.5f, 0.45f,
        [
            new Notes("choir", "[GBdg]4", 0, 0) { Step = 0.12f, Force = 0.85f }, .. Thunder(0.08f, 0.8f, 0.8f),
            new Notes("glockenspiel", "[g'd'']", 0.08f, -4) { Length = 0.3f },
        ]),
    };

    /// <summary>So many seconds before the blow the sound has to start.</summary>
    public static float SwingOf(string weapon) => _swings.GetValueOrDefault(weapon);
}
