/*
 * Turns a few plain parameters into arrays of Air, Glide, Crumbs and Notes layers, which effects
 * spread into their own lists. The first layer starts at the given moment and the others at fixed
 * or scaled distances from it, so one argument moves the whole sound. Where there is a size or
 * weight, it divides frequencies and stretches lengths, and it has to be above zero; the level
 * multiplies the loudness of the layers and leaves their timing alone. Landing is built on Thud
 * and Ratchet on Wood, so a change to those is heard there too. No state is kept, and each call
 * makes new layers.
 */
namespace Qel.Content.Sound;

/// <summary>What things sound like that are struck, thrown or wound up: the building blocks of effects.</summary>
internal static class Matter
{
    /// <summary>A dull blow with weight; 1 is a fist, 3 a falling house.</summary>
    public static Layer[] Thud(float at = 0, float weight = 1, float level = 1) =>
    [
        new Air(at, 0.05f + 0.05f * weight, 2000 / weight, 500 / weight, 2.4f * level),
        new Glide(at, 0.22f + 0.12f * weight, 230 / MathF.Sqrt(weight), 78 / MathF.Sqrt(weight), level)
        { Fade = 0.18f + 0.12f * weight, Warmth = 0.6f },
        new Glide(at, 0.3f * weight, 105 / MathF.Sqrt(weight), 48, 0.55f * level) { Fade = 0.28f * weight, Warmth = 0.3f },
    ];

    /// <summary>A piece of wood; larger ones sound deeper.</summary>
    public static Layer[] Wood(float at = 0, float size = 1, float level = 1) =>
    [
        new Glide(at, 0.1f * size, 620 / size, 590 / size, 1.08f * level) { Fade = 0.09f * size, Warmth = 0.3f },
        new Glide(at, 0.07f * size, 1330 / size, 1290 / size, 0.54f * level) { Fade = 0.05f * size },
        new Air(at, 0.02f, 2600 / size, 1500 / size, 2.16f * level),
    ];

    /// <summary>A piece of metal that rings on.</summary>
    public static Layer[] Metal(float at = 0, float size = 1, float level = 1) =>
    [
        new Air(at, 0.025f, 5200, 2800, 2.4f * level),
        new Glide(at, 0.5f * size, 1190 / size, 1185 / size, 0.64f * level) { Fade = 0.45f * size },
        new Glide(at, 0.4f * size, 1985 / size, 1980 / size, 0.56f * level) { Fade = 0.32f * size, Side = -0.2f },
        new Glide(at, 0.3f * size, 3270 / size, 3262 / size, 0.4f * level) { Fade = 0.22f * size, Side = 0.2f },
        new Glide(at, 0.2f * size, 4810 / size, 4800 / size, 0.24f * level) { Fade = 0.14f * size },
    ];

    /// <summary>A blade that cuts the air.</summary>
    public static Layer[] Slash(float at = 0, float size = 1, float level = 1) =>
    [
        new Air(at, 0.13f * size, 1500 / size, 5600 / size, 1.8f * level) { Peak = 0.7f, Focus = 1.8f, Side = -0.4f, SideTo = 0.4f },
        new Air(at + 0.03f * size, 0.12f * size, 900 / size, 2600 / size, 1.35f * level) { Peak = 0.6f, Side = -0.3f, SideTo = 0.3f },
    ];

    /// <summary>Something flies by or off.</summary>
    public static Layer[] Whoosh(float at, float seconds, float from = 500, float to = 2600, float level = 1) =>
        [new Air(at, seconds, from, to, level) { Peak = 0.65f, Focus = 1, Side = -0.5f, SideTo = 0.5f }];

    /// <summary>
    /// A short burst, a long falling roar, a low tone and late debris. Size lowers where the roar
    /// and the tone begin, but both end at fixed pitches, 110 and 48 Hz. At size 0.5 the roar lasts
    /// 0.3 s and falls from 3000 Hz, the tone starts at 165 / 0.71 = 233 Hz, and 6 crumbs follow.
    /// They wait 0.12 s at any size, so that the burst is heard first. From a size of about 11.8
    /// on, the tone would no longer fall, since 165 / sqrt(11.8) is already 48.
    /// </summary>
    public static Layer[] Blast(float at = 0, float size = 1, float level = 1) =>
    [
        new Air(at, 0.05f * size, 4500, 1100, 2.3f * level),
        new Air(at, 0.6f * size, 1500 / size, 110, 4.6f * level) { Peak = 0.03f, Focus = 0.8f },
        new Glide(at, 0.45f * size, 165 / MathF.Sqrt(size), 48, 1.3f * level) { Fade = 0.45f * size, Warmth = 0.4f },
        new Crumbs(at + 0.12f, 0.45f * size, (int)(12 * size), 500, 2600, 0.4f * level),
    ];

    /// <summary>
    /// Steady air with crackling on top. The number of crumbs grows with the time, so the crackling
    /// stays equally dense: 0.4 s gives 18 of them, spread from 0.02 to 0.34 s, which leaves the
    /// end to the air alone. The cast cuts off fractions, so less than 1/45 s has no crackling.
    /// </summary>
    public static Layer[] Fire(float at, float seconds, float level = 1) =>
    [
        new Air(at, seconds, 500, 1500, 1.6f * level) { Peak = 0.3f, Focus = 0.8f, Side = -0.2f, SideTo = 0.2f },
        new Crumbs(at + 0.02f, seconds * 0.8f, (int)(seconds * 45), 1200, 4200, 0.35f * level) { Size = 0.012f },
    ];

    /// <summary>
    /// The air stops after 70 % of the time and leaves the rest to the ringing crumbs. For 0.5 s
    /// that is 0.35 s of air under 30 crumbs. They are longer than those of Fire, 0.04 against
    /// 0.012, and have Rings set.
    /// </summary>
    public static Layer[] Ice(float at, float seconds, float level = 1) =>
    [
        new Air(at, seconds * 0.7f, 2500, 6800, 0.5f * level) { Peak = 0.5f, Focus = 2 },
        new Crumbs(at, seconds, (int)(seconds * 60), 2300, 6500, 0.3f * level) { Size = 0.04f, Rings = true },
    ];

    /// <summary>
    /// The crack comes first and the rumble joins within 0.05 s, each layer starting a little after
    /// the crumbs. Size stretches only the roar and the low tone; the crack keeps its length and no
    /// pitch changes, unlike in Blast. At size 2 the roar runs from 0.05 to 2.25 s and the tone
    /// from 0.04 to 1.44 s, while the crack is still over after 0.14 s.
    /// </summary>
    public static Layer[] Thunder(float at = 0, float size = 1, float level = 1) =>
    [
        new Crumbs(at, 0.09f, 9, 1800, 5800, 1.3f * level) { Size = 0.018f },
        new Air(at + 0.02f, 0.12f, 5200, 900, 2.6f * level),
        new Air(at + 0.05f, 1.1f * size, 700, 110, 5 * level) { Peak = 0.08f, Focus = 0.7f, Side = 0.3f, SideTo = -0.4f },
        new Glide(at + 0.04f, 0.7f * size, 95, 44, 1.2f * level) { Fade = 0.7f * size, Warmth = 0.5f },
    ];

    /// <summary>Drops and bubbles in a rush of water.</summary>
    public static Layer[] Water(float at, float seconds, float level = 1) =>
    [
        new Air(at, seconds, 700, 1900, 1.5f * level) { Peak = 0.35f, Focus = 0.9f, Side = -0.5f, SideTo = 0.5f },
        .. Enumerable.Range(0, (int)(seconds * 16)).Select(i =>
            new Glide(at + i / 16f, 0.07f, 330 + i * 173 % 420, 760 + i * 311 % 700, 0.35f * level)
            { Fade = 0.08f, Side = i % 3 * 0.4f - 0.4f }),
    ];

    /// <summary>Paper that is folded, torn or turned.</summary>
    public static Layer[] Paper(float at, float seconds, float level = 1) =>
    [
        new Air(at, seconds, 2200, 4600, 1.08f * level) { Peak = 0.5f, Focus = 1.1f, Side = -0.25f, SideTo = 0.25f },
        new Crumbs(at, seconds, (int)(seconds * 90), 2400, 5600, 0.36f * level) { Size = 0.01f },
    ];

    /// <summary>
    /// Crumbs are all there is, 26 for each second with the fraction cut off: 0.35 s gives 9 and
    /// 0.4 s gives 10. Below about 0.04 s the count is 0, and no other layer fills the gap.
    /// </summary>
    public static Layer[] Rubble(float at, float seconds, float level = 1) =>
        [new Crumbs(at, seconds, (int)(seconds * 26), 380, 2300, 0.8f * level) { Size = 0.045f }];

    /// <summary>A spring lets go.</summary>
    public static Layer[] Boing(float at = 0, float level = 1) =>
    [
        new Glide(at, 0.5f, 165, 330, 0.8f * level) { Fade = 0.55f, Warmth = 0.9f, Wobble = 0.13f, WobbleHertz = 17 },
        new Air(at, 0.02f, 2500, 1500, level),
    ];

    /// <summary>A key turns in a toy.</summary>
    public static Layer[] Ratchet(float at, int clicks, float every = 0.035f, float level = 1) =>
        [.. Enumerable.Range(0, clicks).SelectMany(i => Wood(at + i * every, 0.45f - 0.008f * i, 0.45f * level))];

    /// <summary>Wings of bees and birds.</summary>
    public static Layer[] Buzz(float at, float seconds, float hertz, float level = 1) =>
    [
        new Glide(at, seconds, hertz, hertz * 1.06f, 0.5f * level)
        { Warmth = 1, Wobble = 0.03f, WobbleHertz = 13, Rise = 0.05f, Side = -0.3f },
        new Glide(at, seconds, hertz * 1.015f, hertz * 1.09f, 0.4f * level)
        { Warmth = 1, Wobble = 0.04f, WobbleHertz = 11, Rise = 0.05f, Side = 0.3f },
    ];

    /// <summary>Something small says what it thinks.</summary>
    public static Layer[] Squeak(float at, float hertz = 1250, float level = 1) =>
        [new Glide(at, 0.09f, hertz, hertz * 1.45f, 0.6f * level) { Rise = 0.01f, Warmth = 0.25f, Wobble = 0.02f, WobbleHertz = 30 }];

    /// <summary>
    /// The quick rise makes the pop: the tone climbs to 2.6 times its start, from 420 to 1092 Hz in
    /// 0.07 s. Fade is longer than the tone, so it is only about 47 dB down at its end, and the
    /// closing ramp in Glide.Add takes it to silence without a click. The puff of air keeps its
    /// pitch whatever the hertz, which must be above zero because Glide divides by its start.
    /// </summary>
    public static Layer[] Pop(float at = 0, float hertz = 420, float level = 1) =>
        [new Glide(at, 0.07f, hertz, hertz * 2.6f, level) { Fade = 0.09f, Warmth = 0.2f }, new Air(at, 0.012f, 2500, 1500, 0.7f * level)];

    /// <summary>A soft landing on a cushion of dust.</summary>
    public static Layer[] Landing(float at, float weight = 1, float level = 1) =>
        [.. Thud(at, weight, level), new Air(at + 0.03f, 0.2f + 0.1f * weight, 900, 350, 0.9f * level) { Focus = 0.8f }];

    /// <summary>Bells that say: something good has happened.</summary>
    public static Layer[] Sparkle(string notes, float at = 0, float decibels = 0, float step = 0.05f) =>
    [
        new Notes("glockenspiel", notes, at, decibels - 4) { Step = step, Length = 0.3f, Side = 0.15f },
        new Notes("celesta", notes, at, decibels) { Step = step, Length = 0.3f, Side = -0.15f },
    ];
}
