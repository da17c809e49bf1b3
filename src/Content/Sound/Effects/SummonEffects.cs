/*
 * Describes how each figure, house or machine sounds when it enters, as one table of effects under
 * string keys. An entry first sets out materials from Matter, such as wood, paper or metal, often
 * with a Landing at the moment of arrival, and around it come a few Notes or a line of Speech. The
 * speakers above the table are shared by its entries, some of which take a copy with other values.
 * Everything is built once when the class is initialised, and no sound is rendered until the
 * layers are added to a tape.
 */
using static Qel.Content.Sound.Matter;

namespace Qel.Content.Sound;

/// <summary>How the cast enters the stage: what each is made of, then a short motif of its own.</summary>
internal static class SummonEffects
{
    /// <summary>
    /// The speakers must stay above All, because static initialisers run from top to bottom and the
    /// table takes the references while it is built. This is the only one here with Growl, Breath
    /// and Sway together. Speech levels the finished line, so more Growl makes it rougher and not
    /// louder at its peak; loudness belongs to the Decibels of the entry.
    /// </summary>
    private static readonly Speaker _wolf = new(150, 0.92f) { Growl = 0.45f, Breath = 0.15f, Sway = 0.1f };
    /// <summary>
    /// Speaks in se_btl_summon_wolfpop only, and apart from _wolf, so the small one can be tuned
    /// without touching the howl.
    /// </summary>
    private static readonly Speaker _cub = new(330, 1.2f, 1.3f) { Growl = 0.2f };
    /// <summary>
    /// Shared by se_btl_summon_pirate and se_btl_summon_pirateship, so a change is heard in both.
    /// It has the strongest Growl of the speakers here, 0.75.
    /// </summary>
    private static readonly Speaker _duck = new(235, 1.35f, 1.4f) { Growl = 0.75f, Breath = 0.2f };
    /// <summary>
    /// Speaks for se_btl_summon_pigboss, where the line starts at 0.26 s, just after the second
    /// landing at 0.24 s. A new start for that landing should move the line too.
    /// </summary>
    private static readonly Speaker _boar = new(95, 0.85f) { Growl = 0.65f, Breath = 0.25f };
    /// <summary>
    /// Used by se_btl_summon_pig, whose line starts together with the landing at 0. That landing is
    /// kept down to a level of 0.8 beside the voice.
    /// </summary>
    private static readonly Speaker _pig = new(230, 1.1f, 1.4f) { Growl = 0.45f, Breath = 0.25f };
    /// <summary>
    /// Sings in se_btl_summon_siren with the largest Sway of the speakers here, 0.9. Its line
    /// enters at 0.12 s, while the water still runs until 0.35 s.
    /// </summary>
    private static readonly Speaker _seal = new(260, 1.05f, 0.9f) { Sway = 0.9f };
    /// <summary>
    /// Used as it is by se_btl_summon_demon. The dragon and the Trojan horse take copies with Hertz
    /// at 280 and 300, so they follow changes to Growl, Sway and the rest but keep their own pitch.
    /// The copies leave this speaker untouched.
    /// </summary>
    private static readonly Speaker _imp = new(360, 1.25f, 1.5f) { Growl = 0.25f, Sway = 0.5f };
    /// <summary>
    /// Has the lowest first number of the speakers here, 72. The clown king and the oni use it
    /// unchanged; the mummy takes a copy with Hertz 120 and Growl 0.15, so changes to those two
    /// values do not reach it, while changes to the others do.
    /// </summary>
    private static readonly Speaker _giant = new(72, 0.8f, 0.7f) { Growl = 0.4f };
    /// <summary>
    /// Has the highest first number of the speakers here, 430. It speaks in se_btl_summon_fairy at
    /// -3 decibels and from 0.2 s on, after the first bells of the sparkle.
    /// </summary>
    private static readonly Speaker _sprite = new(430, 1.35f, 1.3f) { Breath = 0.25f, Sway = 0.5f };

    /// <summary>
    /// Keep a Landing where the movement before it ends: in se_btl_summon_unit the whoosh lasts 0.3
    /// s and the landing starts at 0.28, so no gap opens. In se_btl_summon_fortbricks six bricks
    /// fall 0.075 s apart, the last at 0.375 s, and shrink from size 1.7 to 0.95, so their tone
    /// climbs from about 365 to 653 Hz before the landing at 0.46. Drive is set only on some
    /// entries, from 2 to 4 for the oni. In the spoken lines "\\" is one backslash by the time
    /// Syllable.Read gets it. A repeated key replaces the earlier entry.
    /// </summary>
    public static Dictionary<string, Effect> All { get; } = new()
    {
        // Everybody, stars and buildings.
        ["se_btl_summon_unit"] = new(-18.5f, 0.3f,
        [
            .. Whoosh(0, 0.3f, 2600, 500, 0.8f), .. Landing(0.28f), .. Sparkle("gd'b'g''", 0.28f, -4),
        ])
        { Drive = 2 },
        ["se_btl_summon_draw"] = new(-17.5f, 0.4f,
        [
            .. Whoosh(0, 0.3f, 600, 3800), .. Landing(0.26f, 1.6f, 1.1f),
            new Notes("harp", "GBdgbd'g'", 0.04f, -2) { Step = 0.03f },
            new Notes("brass", "[GBdg]4", 0.27f, -1) { Step = 0.08f }, .. Sparkle("b'd''g''", 0.3f, -4),
        ])
        { Drive = 2 },
        ["se_btl_summon_house"] = new(-17.5f, 0.3f,
        [
            .. Wood(0, 1.3f), .. Wood(0.11f, 1.2f), .. Wood(0.22f, 1.1f), .. Landing(0.34f, 2, 1.2f),
            .. Rubble(0.38f, 0.35f, 0.5f), new Notes("horn", "[GBd]3", 0.34f, -5),
        ])
        { Drive = 3 },

        // Small folk and fighters.
        ["se_btl_summon_mouse"] = new(-20.5f, 0.2f,
        [
            .. Ratchet(0, 7), .. Squeak(0.26f), .. Squeak(0.37f, 1500), .. Landing(0.25f, 0.6f, 0.5f),
        ]),
        ["se_btl_summon_mousecar"] = new(-19, 0.25f,
        [
            .. Ratchet(0, 5), .. Buzz(0.15f, 0.5f, 82, 1.4f), .. Squeak(0.45f, 1350), .. Squeak(0.55f, 1350),
            .. Whoosh(0.3f, 0.4f, 400, 1600),
        ]),
        ["se_btl_summon_shieldsoldier"] = new(-19, 0.25f,
        [
            .. Wood(0, 0.8f), .. Wood(0.07f, 0.7f), .. Metal(0.15f, 1.6f), .. Landing(0.15f, 1.2f),
        ]),
        ["se_btl_summon_trump"] = new(-19.5f, 0.25f,
        [
            new Notes("snare", "[C]/C/C/C/C2", 0, -3) { Step = 0.06f },
            new Notes("whistle", "g/b/d'2", 0.12f, -4) { Step = 0.09f }, .. Wood(0.22f, 0.5f),
            .. Landing(0.22f, 0.8f, 0.7f),
        ]),
        ["se_btl_summon_clown"] = new(-19.5f, 0.25f,
        [
            new Glide(0, 0.32f, 420, 1300, 0.6f) { Rise = 0.03f, Wobble = 0.015f }, .. Pop(0.31f),
            .. Boing(0.33f, 0.6f), .. Sparkle("d''b'g'", 0.34f, -8),
        ]),
        ["se_btl_summon_clownking"] = new(-17.5f, 0.35f,
        [
            new Notes("bassoon", "G,2D,2G,2", 0, 0) { Step = 0.08f, Force = 0.9f }, .. Landing(0.32f, 2),
            new Notes("cymbal", "C", 0.32f, -8), new Speech(_giant, "ho3 ho3 ho1", 0.4f, -2),
        ])
        { Drive = 2 },
        ["se_btl_summon_mummy"] = new(-19.5f, 0.3f,
        [
            .. Paper(0, 0.35f, 0.7f), new Speech(_giant with { Hertz = 120, Growl = 0.15f }, "huaa5--\\", 0.05f),
            .. Landing(0.45f, 1.2f, 0.7f),
        ]),
        ["se_btl_summon_pirate"] = new(-19, 0.2f,
        [
            .. Pop(0, 300, 0.4f), new Speech(_duck, "kua5\\ kua3\\"), .. Pop(0.38f, 340, 1.2f), .. Thud(0.38f, 0.7f, 0.7f),
        ]),
        ["se_btl_summon_assassin"] = new(-20.5f, 0.3f,
        [
            .. Whoosh(0, 0.12f, 1500, 4200, 0.9f), .. Whoosh(0.1f, 0.1f, 1800, 5000),
            new Notes("pizzicato", "G2B/d", 0.16f, -3) { Step = 0.07f }, .. Metal(0.2f, 0.5f, 0.4f),
        ]),
        ["se_btl_summon_valkyrie"] = new(-19.5f, 0.35f,
        [
            .. Buzz(0, 0.4f, 170, 0.7f), .. Whoosh(0, 0.3f, 900, 4200, 0.7f),
            new Notes("flute", "dgb2", 0.14f, 0) { Step = 0.08f }, .. Metal(0.3f, 0.7f, 0.3f),
        ]),
        ["se_btl_summon_siren"] = new(-19, 0.5f,
        [
            .. Water(0, 0.35f, 0.8f), new Speech(_seal, "aa3- uu5--/", 0.12f, 1),
            new Notes("harp", "GdBg", 0.1f, -6) { Step = 0.08f },
        ]),
        ["se_btl_summon_knight"] = new(-19, 0.3f,
        [
            .. Slash(0, 1), .. Metal(0.08f, 1.2f, 0.6f), new Notes("horn", "Gd3", 0.14f, 0) { Step = 0.08f },
            .. Landing(0.14f, 1, 0.8f),
        ]),
        ["se_btl_summon_knightholy"] = new(-18, 0.4f,
        [
            .. Metal(0, 1.3f, 0.6f), .. Landing(0.1f, 1.6f),
            new Notes("brass", "G/G/[Bd]4", 0.12f, 1) { Step = 0.09f, Force = 0.85f },
            new Notes("choir", "[GBd]4", 0.2f, -5) { Step = 0.09f },
        ]),

        // Wild ones.
        ["se_btl_summon_wolf"] = new(-18.5f, 0.45f, [.. Landing(0, 1.3f, 0.8f), new Speech(_wolf, "ao3- uuu5---\\", 0.08f, 2)]),
        ["se_btl_summon_wolfpop"] = new(-20, 0.25f, [new Speech(_cub, "ua5\\ ua5\\ uaa6\\"), .. Landing(0, 0.6f, 0.5f)]),
        ["se_btl_summon_pig"] = new(-19.5f, 0.2f, [new Speech(_pig, "bu3 hii5\\"), .. Landing(0, 0.9f, 0.8f)]),
        ["se_btl_summon_pigboss"] = new(-17.5f, 0.3f,
        [
            .. Landing(0, 1.8f, 1.2f), .. Landing(0.24f, 2.2f, 1.3f), new Speech(_boar, "guoo3--\\", 0.26f, 1),
        ])
        { Drive = 3 },
        ["se_btl_summon_oni"] = new(-17, 0.35f,
        [
            .. Rubble(0, 0.4f), .. Landing(0.2f, 2.6f, 1.4f), new Speech(_giant, "goo1- moo3--", 0.25f),
        ])
        { Drive = 4 },
        ["se_btl_summon_dragon"] = new(-18.5f, 0.3f,
        [
            new Speech(_imp with { Hertz = 280 }, "hi3 kua6\\"), .. Fire(0.28f, 0.4f), .. Landing(0, 1.2f, 0.8f),
        ]),
        ["se_btl_summon_demon"] = new(-18.5f, 0.35f, [.. Blast(0, 0.5f, 0.8f), new Speech(_imp, "ki3 hi5 hi5 hi4", 0.12f, 1)]),
        ["se_btl_summon_fairy"] = new(-20.5f, 0.45f,
        [
            .. Sparkle("g'b'd''g''b''", 0, 0, 0.045f), new Speech(_sprite, "lii5/", 0.2f, -3),
        ]),
        ["se_btl_summon_griffon"] = new(-19.5f, 0.25f,
        [
            .. Buzz(0, 0.5f, 196, 1.1f), new Notes("brass", "dg2", 0.22f, -3) { Step = 0.08f },
            .. Whoosh(0, 0.4f, 700, 2400, 0.5f),
        ]),
        ["se_btl_summon_griffonmom"] = new(-18, 0.35f,
        [
            .. Buzz(0, 0.7f, 98, 1.5f), .. Buzz(0.05f, 0.6f, 147),
            new Notes("brass", "GBd[Gdg]3", 0.2f, 0) { Step = 0.08f }, .. Landing(0.44f, 1.4f, 0.6f),
        ]),
        ["se_btl_summon_franken"] = new(-17.5f, 0.3f,
        [
            new Crumbs(0, 0.25f, 16, 1800, 5200, 0.8f) { Size = 0.012f },
            new Glide(0, 0.3f, 98, 147, 0.6f) { Warmth = 1, Wobble = 0.06f, WobbleHertz = 37 },
            .. Metal(0.27f, 2, 0.8f), .. Landing(0.27f, 2.2f, 1.2f),
        ])
        { Drive = 3 },
        ["se_btl_summon_siki"] = new(-20.5f, 0.3f,
        [
            .. Paper(0, 0.09f), .. Paper(0.11f, 0.09f), .. Paper(0.22f, 0.16f),
            new Notes("flute", "bg'2", 0.26f, -2) { Step = 0.07f },
        ]),
        ["se_btl_summon_yggdoll"] = new(-20, 0.3f,
        [
            .. Wood(0, 1.1f), .. Pop(0.09f, 330), .. Pop(0.18f, 440),
            new Notes("marimba", "Gdgb", 0.1f, 0) { Step = 0.07f },
        ]),

        // Houses and machines.
        ["se_btl_summon_castle"] = new(-17.5f, 0.35f,
        [
            .. Pop(0, 260), .. Pop(0.1f, 330), .. Pop(0.2f, 390), .. Landing(0.3f, 2.2f, 1.2f),
            .. Sparkle("gbd'g'", 0.32f, -4),
        ]),
        ["se_btl_summon_castleivy"] = new(-18, 0.4f,
        [
            .. Wood(0, 1.6f), .. Wood(0.12f, 1.4f), .. Landing(0.25f, 1.8f),
            new Notes("harp", "DGAde", 0.26f, 1) { Step = 0.06f, Force = 0.85f }, new Notes("gong", "D,", 0.25f, -6),
        ]),
        ["se_btl_summon_fortbricks"] = new(-17, 0.25f,
        [
            .. Enumerable.Range(0, 6).SelectMany(i => Wood(i * 0.075f, 1.7f - 0.15f * i)),
            .. Landing(0.46f, 2.4f, 1.3f),
        ])
        { Drive = 3 },
        ["se_btl_summon_cannon"] = new(-18, 0.25f,
        [
            .. Ratchet(0, 4, 0.06f, 1.4f), .. Wood(0.26f, 2.2f), .. Landing(0.27f, 1.7f, 1.1f),
            .. Metal(0.28f, 1.4f, 0.3f),
        ]),
        ["se_btl_summon_varistor"] = new(-18.5f, 0.25f,
        [
            new Glide(0, 0.28f, 190, 330, 0.4f) { Warmth = 1, Wobble = 0.08f, WobbleHertz = 41 }, .. Wood(0.27f, 1.6f),
            new Notes("guitar", "[DA]", 0.3f, 1) { Force = 0.9f }, .. Landing(0.3f, 1.2f, 0.8f),
        ]),
        ["se_btl_summon_wallstraw"] = new(-19.5f, 0.2f, [.. Paper(0, 0.3f), .. Landing(0.22f, 1.3f, 0.8f), .. Boing(0.26f, 0.6f)]),
        ["se_btl_summon_housemouse"] = new(-19, 0.25f,
        [
            .. Pop(0, 240, 1.1f), .. Landing(0.08f, 1.5f), .. Squeak(0.24f, 1200), .. Squeak(0.33f, 1500),
            .. Squeak(0.44f, 1350),
        ]),
        ["se_btl_summon_housegryphon"] = new(-18.5f, 0.3f,
        [
            .. Landing(0, 1.6f), new Glide(0.08f, 0.3f, 150, 95, 0.6f) { Warmth = 0.5f, Wobble = 0.1f },
            .. Buzz(0.14f, 0.6f, 185, 0.8f), .. Buzz(0.25f, 0.5f, 220, 0.6f),
        ]),
        ["se_btl_summon_housesikifire"] = new(-18.5f, 0.3f,
        [
            .. Wood(0, 1.5f), .. Paper(0.08f, 0.2f), .. Fire(0.2f, 0.4f), .. Landing(0, 1.5f, 0.9f),
            new Notes("flute", "eb", 0.26f, -4),
        ]),
        ["se_btl_summon_lampgenie"] = new(-21.5f, 0.35f,
        [
            .. Landing(0, 1.4f, 0.8f), new Air(0.05f, 0.5f, 2200, 3600, 0.9f) { Peak = 0.6f, Focus = 6 },
            .. Pop(0.12f, 300, 0.6f), .. Pop(0.22f, 380, 0.6f), new Notes("oboe", "B^cd2", 0.2f, -2) { Step = 0.07f },
        ]),
        ["se_btl_summon_pandorabox"] = new(-18.5f, 0.3f,
        [
            new Notes("musicbox", "gdBd", 0, 0) { Step = 0.085f }, .. Ratchet(0, 9, 0.04f, 0.5f),
            .. Pop(0.38f, 300, 1.3f), .. Boing(0.4f),
        ]),
        ["se_btl_summon_pirateship"] = new(-17.5f, 0.35f,
        [
            .. Water(0, 0.5f), new Notes("horn", "[G,D]5", 0.1f, 2) { Step = 0.08f }, .. Wood(0.35f, 2),
            .. Landing(0.36f, 1.8f), new Speech(_duck, "kuaa5\\", 0.5f, -3),
        ]),
        ["se_btl_summon_trojanhorse"] = new(-18.5f, 0.3f,
        [
            .. Wood(0, 1.5f), .. Wood(0.16f, 1.3f), .. Landing(0.3f, 1.7f),
            new Speech(_imp with { Hertz = 300 }, "hi6 hi5 hi4 hi3", 0.34f, -1),
        ]),
        ["se_btl_summon_yggdtree"] = new(-18, 0.45f,
        [
            new Glide(0, 0.45f, 70, 175, 0.9f) { Warmth = 0.9f, Wobble = 0.05f, WobbleHertz = 23, Rise = 0.05f },
            .. Wood(0.2f, 1.8f, 0.7f), .. Landing(0.42f, 2), .. Sparkle("gbd'e'g'b'", 0.44f, -2, 0.06f),
        ]),
    };
}
