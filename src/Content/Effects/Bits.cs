/*
 * Makes the emitters, trails and lines that the rules of EffectBook put together. A method sets up
 * new components, each on a scene object of its own, and hands them back without a parent; the
 * caller hangs them into an effect. Looks come either from a Flavour, which brings picture,
 * colours and light, or from a plain colour number with a fixed picture. Emitters with Bursts and
 * Loops off give their things once, while those with a Rate or a RateOverWay keep giving them with
 * time or with the way covered. Drawn is the odd one: it returns a player whose clips change a
 * ribbon below it.
 */
using Qel.Engine;

namespace Qel.Content.Effects;

/// <summary>What effects are put together from. Areas are one unit across and grow with their object's scale.</summary>
internal static class Bits
{
    /// <summary>
    /// Lies under the prefix that EffectBook answers for. No rule there fits "Pictures", so its
    /// Load gives null for this path; a new pattern must not catch it, nor the "Dash" that Dashes
    /// asks for.
    /// </summary>
    private const string Sheet = EffectBook.Path + "Pictures";

    /// <summary>
    /// The dark edge around bright lines: the middle one of Lines and the rim of an undotted Drawn.
    /// </summary>
    private static readonly Color _ink = Color.Rgb(0x3A2154);
    /// <summary>
    /// Parts above 1 make a tint brighter than the colours it falls on, where white would leave
    /// them as they are.
    /// </summary>
    private static readonly Color _flash = new(1.8f, 1.8f, 1.8f);

    /// <summary>
    /// Name is that of one picture within the sheet, such as "Puff" or "Ring", or the Picture of a
    /// flavour.
    /// </summary>
    public static Sprite Picture(string name) => Assets.GetSprite(Sheet, name);

    /// <summary>A flash where something strikes.</summary>
    public static Emitter Flash(float size = 1.4f, float height = 0.6f) => new()
    {
        Pictures = [Picture("Hit")], Bursts = [new(0, 1)], Loops = false, Lifetime = 0.22f, Size = size, Turn = (0, 360),
        Transform = { LocalPosition = new(0, height, 0) },
    };

    /// <summary>So many things fly out from a point.</summary>
    public static Emitter Spray(Flavour flavour, int count, float speed, float size, float height = 0.6f, float delay = 0) => new()
    {
        Pictures = [Picture(flavour.Picture)], IsLight = flavour.IsLight, Colors = ColorsOf(flavour), Loops = false,
        Bursts = [new(delay, count)], Source = Sources.Ball(0.15f), Speed = (speed * 0.6f, speed), Drag = 3, Gravity = 4,
        Lifetime = (0.4f, 0.7f), Size = (size * 0.6f, size), Turn = (0, 360), Spin = (-360, 360),
        Transform = { LocalPosition = new(0, height, 0) },
    };

    /// <summary>
    /// Size sets the spread, the speed and the puffs together, so a cloud keeps its shape at any
    /// size: with 1.2 it starts on a disc of radius 0.6 with puffs from 0.42 to 0.84. The count
    /// does not follow; a caller who wants a big cloud as dense as a small one must raise it, as
    /// Blast does. The negative gravity lets the puffs climb while the drag slows them, and the
    /// colours run from the given one to one mixed with 35 percent of a dull violet.
    /// </summary>
    public static Emitter Smoke(int count, float size, uint color = 0xFFFFFF) => new()
    {
        Pictures = [Picture("Puff")], Bursts = [new(0, count)], Loops = false, Source = Sources.Disc(size * 0.5f, rise: 0.6f),
        Speed = (size, size * 2.2f), Drag = 2.8f, Gravity = -0.6f, Lifetime = (0.5f, 0.9f), Size = (size * 0.35f, size * 0.7f),
        Colors = Gradient.Of(Color.Rgb(color), Color.Rgb(color).Mix(Color.Rgb(0xB9A6CC), 0.35f)),
        Transform = { LocalPosition = new(0, size * 0.5f, 0) },
    };

    /// <summary>Dust rolls away low over the ground, as from under something that has landed.</summary>
    public static Emitter Dust(int count, float size, float delay = 0) => new()
    {
        Pictures = [Picture("Puff")], Bursts = [new(delay, count)], Loops = false,
        Source = Sources.Disc(size * 0.3f, isEdge: true, rise: 0.16f),
        Speed = (size * 2.2f, size * 3.6f), Drag = 5, Gravity = -0.5f, Lifetime = (0.4f, 0.65f), Size = (size * 0.2f, size * 0.36f),
        Colors = Gradient.Of(Color.Rgb(0xFFFDF4), Color.Rgb(0xF3E3C6)), Transform = { LocalPosition = new(0, size * 0.12f, 0) },
    };

    /// <summary>A ring closes in on a place where something is about to land.</summary>
    public static Emitter Aim(uint color, float size, float seconds = 0.4f) => new()
    {
        Pictures = [Picture("Ring")], IsLight = true, Facing = Facing.Ground,
        Loops = false, Bursts = [new(0, 1)], Lifetime = seconds, Size = size,
        Growth = part => 1 - 0.7f * part,
        Colors = Gradient.Of(Color.Rgb(color)),
        ColorOverLife = Gradient.Of(new Color(1, 1, 1, 0.2f), Color.White),
        Transform = { LocalPosition = new(0, 0.05f, 0) },
    };

    /// <summary>A ring runs out over the ground.</summary>
    public static Emitter Ripple(uint color, float size, int count = 1, float delay = 0) => new()
    {
        Pictures = [Picture("Ring")], IsLight = true, Facing = Facing.Ground, Loops = false,
        Bursts = [.. Enumerable.Range(0, count).Select(i => new Burst(delay + i * 0.15f, 1))],
        Lifetime = 0.6f, Size = size, Growth = Ease.Out, Colors = Gradient.Of(Color.Rgb(color)),
        Transform = { LocalPosition = new(0, 0.05f, 0) },
    };

    /// <summary>Rays stand up from the edge of a disc.</summary>
    public static Emitter Rays(uint color, float radius, int count, bool loops = false) => new()
    {
        Pictures = [Picture("Ray")], IsLight = true, Loops = loops, Bursts = loops ? [] : [new(0, count)], Rate = loops ? count : 0,
        Source = Sources.Disc(radius, isEdge: true), Lifetime = (0.4f, 0.7f), Size = (0.8f, 1.5f), Gravity = -5,
        Colors = Gradient.Of(Color.Rgb(color)), Transform = { LocalPosition = new(0, 0.5f, 0) },
    };

    /// <summary>Things rise without end from a disc.</summary>
    public static Emitter Rising(Flavour flavour, float rate, float radius = 0.45f, float size = 0.16f) => new()
    {
        Pictures = [Picture(flavour.Picture)], IsLight = flavour.IsLight, Colors = ColorsOf(flavour), Rate = rate,
        Source = Sources.Disc(radius), Gravity = -1.6f, Lifetime = (0.7f, 1.1f),
        Size = (size * 0.6f, size), Turn = (-40, 40), Spin = (-120, 120),
    };

    /// <summary>Things sail through a whole place: down with the wind, or up.</summary>
    public static Emitter Drifting(Flavour flavour, float rate, float rise = 0) => new()
    {
        Pictures = [Picture(flavour.Picture)],
        IsLight = flavour.IsLight, Colors = ColorsOf(flavour), Rate = rate, IsWarm = true, Duration = 8,
        Source = Sources.Box(26, 6, 12),
        Speed = rise > 0 ? (rise * 0.5f, rise) : (-1, -0.6f),
        Lifetime = (5, 8), Size = (0.14f, 0.3f), Turn = (0, 360), Spin = (-90, 90),
        Growth = part => MathF.Sqrt(MathF.Sin(part * MathF.PI)),
        Transform = { LocalPosition = new(0, rise > 0 ? 3 : 6, 4), LocalEulerAngles = new(0, 0, 24) },
        ColorOverLife = Gradient.Of(Color.White with { A = 0 }, Color.White, Color.White, Color.White with { A = 0 }),
    };

    /// <summary>Things fly in from all around and melt together, as high above the ground.</summary>
    public static Emitter Gathering(Flavour flavour, float rate, float radius, float height, float size = 0.3f)
    {
        // Held in a variable because the absorber can only be added once the emitter has its scene
        // object. The things start on the edge of the disc and are almost still, with a speed of
        // 0.2, so the way inwards is left to the absorber.
        var emitter = new Emitter
        {
            Pictures = [Picture(flavour.Picture)], IsLight = flavour.IsLight, Colors = ColorsOf(flavour), Rate = rate, IsLocal = true,
            Source = Sources.Disc(radius, isEdge: true), Speed = 0.2f, Lifetime = (0.5f, 0.7f),
            Size = (size * 0.6f, size), Turn = (0, 360), Spin = (-200, 200),
        };
        // The goal is above the middle of the disc, in the emitter's own measure, to go with
        // IsLocal; for the charge aura that is a ring of radius 1.3 drawn to a point 0.8 up. The
        // curve gives 0.1 whatever it is asked.
        emitter.SceneObject.Add(new ParticleAbsorb { Goal = new(0, height, 0), Curve = _ => 0.1f });
        return emitter;
    }

    /// <summary>Things stay behind on the way.</summary>
    public static Emitter Wake(Flavour flavour, float size = 0.3f) => new()
    {
        Pictures = [Picture(flavour.Picture)], IsLight = flavour.IsLight, Colors = ColorsOf(flavour), RateOverWay = 2.4f,
        Source = Sources.Ball(0.08f), Speed = 0.3f, Lifetime = (0.25f, 0.45f), Size = (size * 0.5f, size), Turn = (0, 360),
    };

    /// <summary>Wheels and quick feet throw up dust.</summary>
    public static Emitter Churn(float size) => new()
    {
        Pictures = [Picture("Puff")],
        Colors = Gradient.Of(Color.Rgb(0xFFF6E0), Color.Rgb(0xEBD6AC)),
        RateOverWay = 7, Source = Sources.Ball(size * 0.45f),
        Speed = (0.2f, 0.9f), Drag = 2, Gravity = -0.7f, Lifetime = (0.25f, 0.6f), Size = (size * 0.2f, size * 0.75f),
        Transform = { LocalPosition = new(0, size * 0.3f, -size * 0.5f) },
    };

    /// <summary>
    /// The taper takes the ribbon from its full width at part 0 to nothing at part 1, so a trail
    /// 0.5 wide is 0.25 wide half way along. It lasts 0.3 seconds, which makes it longer the faster
    /// its object flies.
    /// </summary>
    public static TrailRenderer Trail(Flavour flavour, float width = 0.28f) => new()
    {
        Lifetime = 0.3f,
        Ribbon = new() { Width = width, Taper = part => 1 - part, Colors = ColorsOf(flavour) },
    };

    /// <summary>Lines that code gives their points: a bright core in color in ink.</summary>
    public static LineRenderer[] Lines(uint color, float width, bool isFlat = false) =>
    [
        new() { Order = 1, Ribbon = new() { Width = width * 0.72f, IsFlat = isFlat, Colors = Gradient.Of(Color.Rgb(color)) } },
        new() { Ribbon = new() { Width = width, IsFlat = isFlat, Colors = Gradient.Of(_ink) } },
        new() { Order = 2, Ribbon = new() { Width = width * 0.26f, IsFlat = isFlat, IsLight = true, Colors = Gradient.Of(Color.White) } },
    ];

    /// <summary>A thread of light with a glow, for what winds around a beam.</summary>
    public static LineRenderer[] Threads(uint color, int order) =>
    [
        new() { Order = order, Ribbon = new() { Width = 0.3f, IsLight = true, Colors = Gradient.Of(Color.Rgb(color, 0.35f)) } },
        new() { Order = order + 1, Ribbon = new() { Width = 0.09f, Colors = Gradient.Of(Color.Rgb(color)) } },
    ];

    /// <summary>Over a rectangle eight units wide and two deep.</summary>
    public static Component[] Sweep(Flavour flavour) =>
    [
        new Emitter
        {
            // Runs for one second at a rate of 90, so about ninety things appear, and the last are
            // gone at most 0.8 seconds later. The box has the size of the rectangle and is only
            // 0.2 high; the negative gravity then lifts the things off it.
            Pictures = [Picture(flavour.Picture)],
            IsLight = flavour.IsLight, Colors = ColorsOf(flavour), Rate = 90, Duration = 1, Loops = false,
            Source = Sources.Box(8, 0.2f, 2), Speed = (1, 3), Gravity = -3, Lifetime = (0.4f, 0.8f),
            Size = (0.3f, 0.6f), Turn = (-40, 40), Spin = (-180, 180),
        },
    ];

    /// <summary>
    /// What a player draws: light runs along it to its end while the finger moves, and it flashes when it is let go. Its
    /// start is clear, so that it can be used up from there.
    /// </summary>
    public static ClipPlayer Drawn(uint color, float width, bool isDotted)
    {
        // Made before the player because the clips hold on to this very ribbon and rewrite its
        // alphas as they run. The last of the lines below must draw the same object, or the light
        // would stand still. Its gradient must not be shared with another ribbon, which would
        // change along with it.
        var light = new Ribbon { Width = width * 0.5f, IsFlat = true, IsLight = true, Colors = Gradient.Of(Color.White) };
        // The first clip moves a band of light by progress. At 0.5 the band begins at 0.3 of the
        // line, is brightest at 0.55 and ends at 0.75. The positions are clamped to the line: at 0
        // the whole band is pressed into the start, and from about 0.97 on it has left at the end,
        // so the loop starts over without a jump. Both clip names stay the same whether the line
        // is dotted or not, so a caller plays them alike.
        var player = new ClipPlayer
        {
            Clips =
            [
                new((_, progress) => light.Colors.Alphas = Band(progress), 0.7f)
                { Name = "be_cmn_Draw_LineFree_a_wait", Wrap = WrapMode.Loop },
                new(
                    (pose, progress) =>
                    {
                        // A single key in place of the band: the light now lies evenly over the
                        // whole line and fades from full to nothing while the clip runs.
                        light.Colors.Alphas = [new(1 - progress, 0)];
                        // Mixes from plain white towards the flash by what Ease.Hop gives, and
                        // this tints the line as a whole, not just the light.
                        pose.Tint(Color.White.Mix(_flash, Ease.Hop(progress)));
                    },
                    0.4f)
                { Name = "be_cmn_Draw_LineFree_a_set" },
            ],
        };
        // A dotted line gets a faint rim in its own colour, so that the dashes stand out; a full
        // one gets the dark edge.
        var rim = isDotted ? FromClear(Color.Rgb(color), 0.25f) : FromClear(_ink, 1);
        // Used only for a line that is not dotted; otherwise Dashes takes its place in the same
        // layer.
        var core = new Ribbon { Width = width * 0.7f, IsFlat = true, Colors = FromClear(Color.Rgb(color), 1) };
        // From the bottom up: a wide glow, the rim, the core or dashes, and the running light.
        // With a width of 0.34 they are about 0.82, 0.34, 0.24 (dashes 0.27) and 0.17 wide. Each
        // must be narrower than the one below, or it would hide it.
        LineRenderer[] lines =
        [
            new() { Ribbon = new() { Width = width * 2.4f, IsFlat = true, IsLight = true, Colors = FromClear(Color.Rgb(color), 0.3f) } },
            new() { Order = 1, Ribbon = new() { Width = width, IsFlat = true, Colors = rim } },
            new() { Order = 2, Ribbon = isDotted ? Dashes(width) : core },
            new() { Order = 3, Ribbon = light },
        ];
        // Only the player is returned, so the lines reach the effect just by hanging below its
        // object.
        foreach (var line in lines)
            line.SceneObject.SetParent(player.SceneObject);
        return player;
    }

    /// <summary>
    /// White dashes from a picture repeated along the ribbon. Its length follows the width, 0.68
    /// for a line of 0.34, so that thicker lines get longer dashes and not squashed ones.
    /// </summary>
    private static Ribbon Dashes(float width) => new()
    {
        Width = width * 0.8f, IsFlat = true, Colors = FromClear(Color.White, 1),
        Picture = Assets.Get<Sprite>(EffectBook.Path + "Dash"),
        PictureLength = width * 2,
    };

    /// <summary>
    /// One colour all along, with an alpha of 0 at the very start that reaches its full value at
    /// 0.02 and keeps it to the end. Those first two hundredths are the clear start that Drawn
    /// needs.
    /// </summary>
    private static Gradient FromClear(Color color, float alpha) =>
        new() { Colors = [new(color, 0)], Alphas = [new(0, 0), new(alpha, 0.02f), new(alpha, 1)] };

    /// <summary>A light at a part of the way.</summary>
    private static Gradient.AlphaKey[] Band(float middle) =>
    [
        new(0, 0),
        new(0, Math.Clamp(middle * 1.5f - 0.45f, 0, 1)),
        new(0.9f, Math.Clamp(middle * 1.5f - 0.2f, 0, 1)),
        new(0, Math.Clamp(middle * 1.5f, 0, 1)),
        new(0, 1),
    ];

    /// <summary>
    /// Keeps the order in which the flavour lists its colours; Ripple and others that want one
    /// colour are given the first by the rules.
    /// </summary>
    public static Gradient ColorsOf(Flavour flavour) => Gradient.Of([.. flavour.Colors.Select(color => Color.Rgb(color))]);
}
