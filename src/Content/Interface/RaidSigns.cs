/*
 * Keeps the raid pictures by name and packs them into sprite sheets. Make gives one named picture
 * its own sheet, while Sheet packs a fixed set of three that Make doesn't know. Giant is the
 * shared figure: the emblems and two of the icons draw it at different scales and with different
 * numbers of horns. The table is filled in two steps, first by its initializer and then by the
 * static constructor, which adds the emblems.
 */
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>Signs of raids: how hard one is, what it is about, and what it takes.</summary>
internal static class RaidSigns
{
    private const float Size = 128;

    /// <summary>By difficulty, from the easiest.</summary>
    private static readonly (SKColor Cloth, SKColor Horn)[] _grades =
    [
        (Tint.Moss, Tint.Cream), (Tint.Blue, Tint.Gold), (Tint.Berry, Tint.Orange),
    ];

    private static readonly Dictionary<string, Picture> _all = new()
    {
        ["Raid_BattleRule01_01"] = Icons.IconRival,
        ["Raid_BattleRule02_01"] = Icon(canvas => canvas.Scaled(0.5f, () => Giant(canvas, 2, Tint.Cream))),
        ["Raid_BattleRule03_01"] = Icon(Shielded),
    };

    static RaidSigns()
    {
        // Field initializers run before this body, so _grades and _all are ready. A further entry
        // in _grades adds an emblem by itself; the names run from Emblem_Raid01 to Emblem_Raid03.
        for (var grade = 1; grade <= _grades.Length; grade++)
            _all[$"Emblem_Raid{grade:00}"] = Emblem(grade);
    }

    /// <summary>
    /// Copies the keys into a new list on each read, emblems included.
    /// </summary>
    public static IReadOnlyList<string> Names => [.. _all.Keys];

    /// <summary>
    /// An unknown name gives null instead of an exception, so callers must check for it.
    /// </summary>
    public static SpriteSheet? Make(string name) =>
        _all.TryGetValue(name, out var picture) ? Kit.Sheet.Pack(name, [(name, picture)]) : null;

    /// <summary>
    /// Pack is called as Kit.Sheet because this method's own name hides the type.
    /// </summary>
    public static SpriteSheet Sheet() => Kit.Sheet.Pack("Raid",
    [
        ("Team_Raid_StaminaIcon01_01", Strength(Tint.Stone, Tint.Silver)), ("Team_Raid_StaminaIcon01_02", Strength(Tint.Teal, Tint.Gold)),
        ("MissionEmblem_Raid01", Icon(canvas => canvas.Scaled(0.5f, () => Giant(canvas, 1, Tint.Cream)))),
    ]);

    /// <summary>The giant before a banner, with more horns the harder it gets.</summary>
    private static Picture Emblem(int grade) => new(Size, Size, canvas =>
    {
        // Grades count from 1, the array from 0. The painter captures the parameter, so each
        // emblem keeps its own grade.
        var (cloth, horn) = _grades[grade - 1];
        canvas.Translate(Size / 2, Size / 2);
        canvas.Part("M-50,-50 L50,-50 L50,14 C50,38 24,50 0,60 C-24,50 -50,38 -50,14 Z", cloth, 4);
        canvas.Flat("M-42,-42 L42,-42 L42,-34 L-42,-34 Z", cloth.Light());
        // Drawn at 0.78, the head with its horn reaches from about -48 to 36; moved down by 8 it
        // sits within the banner, which ends at 60.
        canvas.Translate(0, 8);
        canvas.Scaled(0.78f, () => Giant(canvas, grade, horn));
    });

    /// <summary>A head of stone with moss on it.</summary>
    private static void Giant(SKCanvas canvas, int horns, SKColor horn)
    {
        // One horn gives only the middle one, two give only the pair at the sides, and three give
        // both.
        foreach (var side in horns > 1 ? new[] { -1, 1 } : [])
        {
            canvas.Part(
                $"M{side * 30},-26 C{side * 58},-30 {side * 60},-50 {side * 50},-60 C{side * 40},-48 {side * 30},-46 {side * 20},-40 Z",
                horn, 4.4f);
        }

        if (horns != 2)
            canvas.Part("M-11,-36 L0,-62 L11,-36 Z", horn, 4.4f);
        // The head comes after the horns and covers their roots; the moss then follows the same
        // upper edge.
        canvas.Part("M-42,-24 L-24,-42 L26,-42 L44,-22 L46,26 L30,46 L-30,46 L-46,26 Z", Tint.Stone, 4.4f);
        canvas.Part("M-42,-24 L-24,-42 L26,-42 L44,-22 C36,-12 26,-24 16,-16 C6,-8 -4,-22 -14,-14 C-24,-6 -34,-12 -42,-24 Z", Tint.Leaf, 4.4f);
        // Multiplying x by -1 or 1 mirrors one eye into two, as with the horns.
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Part($"M{side * 8},0 L{side * 30},-6 L{side * 28},12 L{side * 12},12 Z", Tint.Gold, 3.6f);
            canvas.Ball(side * 19, 5, 3, Tint.Ink, 0);
        }

        canvas.Draw("M-18,28 L-8,24 L0,30 L8,24 L18,28", Tint.Ink, 5);
    }

    private static void Shielded(SKCanvas canvas)
    {
        canvas.Part("M-16,28 L-14,-10 L-19,-14 L-19,-28 L-10,-28 L-10,-22 L-4,-22 L-4,-28 L4,-28 L4,-22 L10,-22 L10,-28 L19,-28 L19,-14 L14,-10 L16,28 Z", Tint.Silver, 3);
        canvas.Part("M-14,-4 L14,-4 C15,14 8,22 0,27 C-8,22 -15,14 -14,-4 Z", Tint.Blue, 3);
        canvas.Star(0, 7, 8, Tint.White, 0);
    }

    private static Picture Strength(SKColor disc, SKColor bolt) => Icon(canvas =>
    {
        canvas.Ball(0, 0, 27, disc);
        canvas.Part("M5,-21 L-13,4 L-2,4 L-6,21 L13,-5 L2,-5 Z", bolt, 3);
    });
}
