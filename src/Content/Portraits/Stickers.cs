/*
 * Makes the round faces of players and the stamps that show a feeling. Face and Stamp each give a
 * callback to Make, which first fetches the photograph and returns null if there is none, so the
 * callbacks can count on having it. A face is named after its figure, with the ending of the other
 * side for opponents, while a stamp has a name of its own that _stamps turns into a figure and a
 * sign.
 */
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using Line = Qel.Content.Interface.Line;

namespace Qel.Content.Portraits;

/// <summary>Small pictures that players show each other: who they are, and how they feel.</summary>
internal static class Stickers
{
    private const float IconSize = 84;
    private const float StampSize = 132;

    /// <summary>A figure and a sign for each feeling.</summary>
    private static readonly Dictionary<string, (string Figure, Picture Sign)> _stamps = new()
    {
        ["Hello"] = ("MoonRabbit", Icons.IconHeart),
        ["Great"] = ("FrogPrince", Icons.IconStar),
        ["Angry"] = ("HoneyLancer", Icons.IconPower),
        ["Cry"] = ("CookieSoldier", Icons.IconDrop),
        ["Thanks"] = ("StargazerCat", Icons.IconGift),
        ["Victory"] = ("ChipmunkChief", Icons.IconCrown),
        ["Laugh"] = ("JugglingJester", Icons.IconSmile),
        ["Sleepy"] = ("BambooPanda", Icons.IconClock),
        ["Ready"] = ("MushroomKnight", Icons.IconRival),
        ["Sorry"] = ("BannerLamb", Icons.IconDrop),
        ["Fire"] = ("ThunderLion", Icons.IconPower),
        ["Adore"] = ("PenguinPrincess", Icons.IconHeart),
        ["Luck"] = ("LuckyElephant", Icons.IconMushroom),
        ["Secret"] = ("HoodedRaccoon", Icons.IconLock),
        ["Clever"] = ("CaptainOwl", Icons.IconStar),
        ["Run"] = ("WindupMouse", Icons.IconBoot),
    };

    /// <summary>
    /// Builds a new list each time it is read, unlike Faces, which is built once.
    /// </summary>
    public static IReadOnlyList<string> Stamps => [.. _stamps.Keys];

    /// <summary>The faces that players can choose from, and those of computers.</summary>
    public static IReadOnlyList<string> Faces { get; } =
    [
        "CookieSoldier", "MoonRabbit", "FrogPrince", "StargazerCat", "HoneyLancer", "WolfCub", "MushroomKnight", "BabyDragon",
        "SunbeamFox", "SlipperSquirrel", "HoodedRaccoon", "HedgehogPainter", "CrescentDeer", "LuckyElephant", "BambooPanda", "BannerLamb", "CharmTanuki",
        "ChipmunkChief", "AcornArcher", "PumpkinBomber", "StrawberryQueen", "LotusTurtle", "WaveOtter", "QueenBee", "PiperCricket", "ClockworkPup",
        "WindupMouse", "JugglingJester", "PotlidArmadillo", "ThunderLion", "CaptainOwl", "PenguinPrincess", "RedbreastArcher", "PeacockJuggler", "CaptainDuck", "Nutcracker",
        "BandageBear", "BookwormDoctor",
    ];

    /// <summary>The same players as others see them who fight against them.</summary>
    public static IEnumerable<string> Opponents => Faces.Select(face => face + Photos.OtherSide);

    /// <summary>A face in a ring.</summary>
    public static SpriteSheet? Face(string name) => Make(name, name, IconSize, (canvas, _) =>
    {
        // The ring has a radius of 39 and the picture inside one of 35, which leaves a white band
        // 4 wide. The fill follows the outline and covers the ink that falls within the ring.
        using var ring = Brush.Circle(IconSize / 2, IconSize / 2, IconSize / 2 - 3);
        Brush.Outline(canvas, ring, Tint.Ink, Line.Bold);
        Brush.Fill(canvas, ring, Tint.White);
        using var inner = Brush.Circle(IconSize / 2, IconSize / 2, IconSize / 2 - 7);
        // Nothing lifts this clip again in the callback, so whatever reaches beyond the inner
        // circle has to be painted before it.
        canvas.ClipPath(inner, SKClipOperation.Intersect, true);
        // The whole name counts here. The ending "_b" adds 193 to its sum, and 193 % 6 = 1, so an
        // opponent gets the sky that follows the player's in the list.
        Scene.Paint(canvas, SKRect.Create(IconSize, IconSize), Scene.SkyOf(name));
        // With a radius of 30, and 3 below the middle, the face reaches down to 33 and stays
        // within the 35 of the clip.
        Photos.PutFace(canvas, name, IconSize / 2, IconSize / 2 + 3, 30);
    });

    /// <summary>A figure cut out of white paper, with its feeling beside it.</summary>
    public static SpriteSheet? Stamp(string name)
    {
        if (!_stamps.TryGetValue(name, out var stamp))
            return null;

        return Make(name, stamp.Figure, StampSize, (canvas, photo) =>
        {
            // SrcIn keeps the shape of the photograph but replaces its colours with white, which
            // makes the paper.
            using var white = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);
            using var paper = new SKPaint { ColorFilter = white };
            // Twelve white copies, 30 degrees apart on a circle of 5, together make a rim about 5
            // wide around the figure. The first lies 5 below the middle, the fourth 5 to its
            // right.
            for (var i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                Draw(canvas, photo, StampSize / 2 - 8 + 5 * sin, StampSize / 2 + 5 * cos, StampSize, paper);
            }

            // The coloured photograph goes over the middle of the white copies, so its place has
            // to match theirs. It is 8 left of the stamp's middle, which gives the sign room at
            // the upper right.
            Draw(canvas, photo, StampSize / 2 - 8, StampSize / 2, StampSize);
            stamp.Sign.Put(canvas, StampSize - 26, 32, 50);
        });
    }

    /// <summary>They are fine enough for celebrations, which show them large.</summary>
    private static SpriteSheet? Make(string name, string figure, float size, Action<SKCanvas, SKImage> paint) =>
        Photos.OfFigure(figure) is { } photo
            ? Sheet.Pack(name, [(name, new Picture(size, size, canvas => paint(canvas, photo)) { Density = 4 })], hasMipmaps: true)
            : null;

    /// <summary>
    /// x and y are the middle of the photograph, not its corner. Without a paint it keeps its own
    /// colours.
    /// </summary>
    private static void Draw(SKCanvas canvas, SKImage photo, float x, float y, float size, SKPaint? paint = null) =>
        canvas.DrawImage(photo, SKRect.Create(x - size / 2, y - size / 2, size, size), Photos.Smooth, paint);
}
