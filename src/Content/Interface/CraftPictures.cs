/*
 * Makes the sprite sheets of the craft machine: one for each cat name, one for each large pot, and
 * one that holds all small pots. Cat and Pot check a name against their public lists first and
 * return null for others, then cut level, mood or kind out of its text. Cats are developed anew
 * when painted, while pot photos are kept and serve both pot sizes.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Qel.Content.Figures;
using Qel.Content.Kit;
using Qel.Content.Portraits;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>What belongs to the teams' craft machine: its cat, who grows with each level, and the pots.</summary>
internal static class CraftPictures
{
    private const float CatSize = 320;
    private const float PotSize = 256;

    /// <summary>Of the largest cat, from the middle to the edge in its own space; and how large the smallest is beside it.</summary>
    private const float Reach = 1.47f;
    private const float Smallest = 0.68f;

    private static readonly ConcurrentDictionary<string, Lazy<SKImage>> _pots = new(StringComparer.Ordinal);

    /// <summary>Each level in each mood.</summary>
    public static IReadOnlyList<string> Cats { get; } =
        [.. Enumerable.Range(1, Tovrin.Levels)
            .SelectMany(level => Enum.GetValues<Tovrin.Mood>().Select(mood => $"TeamCtaftCat{level:D2}_{(int)mood:D2}"))];

    public static SpriteSheet? Cat(string name)
    {
        if (!Cats.Contains(name))
            return null;

        // TeamCtaftCat03_01 gives level 3 and mood 1. Just the last character is read for the
        // mood, so mood numbers must stay below 10.
        var level = int.Parse(name.AsSpan("TeamCtaftCat".Length, 2), CultureInfo.InvariantCulture);
        var portrait = new Portrait(Tovrin.Build(level, (Tovrin.Mood)(name[^1] - '0'))) { Clip = "", Pitch = 8, Turn = -14 };
        return Sheet.Pack(name, [(name, new Picture(CatSize, CatSize, canvas =>
        {
            // With a reach of 1.47, level 1 gets 320 * 0.68 = 217.6 and the top level 320. The
            // float factor comes first, so nothing is lost to integer division.
            var size = CatSize * portrait.Reach / Reach * (Smallest + (1 - Smallest) * (level - 1) / (Tovrin.Levels - 1));
            using var photo = Photos.Develop(portrait);
            // Starting at CatSize - size puts the lower edge of each photo on the picture's
            // bottom, whatever its size.
            canvas.DrawImage(photo, SKRect.Create((CatSize - size) / 2, CatSize - size, size, size), Photos.Smooth);
        }))], hasMipmaps: true);
    }

    public static IReadOnlyList<string> Pots { get; } = [.. Figures.Pots.Kinds.Select(kind => $"TreasureCtaft{kind}_01")];

    public static SpriteSheet? Pot(string name) =>
        Pots.Contains(name) ? Sheet.Pack(name, [(name, Paint(name, PotSize))], hasMipmaps: true) : null;

    public static SpriteSheet SmallPots() =>
        Sheet.Pack("Pots", Figures.Pots.Kinds.Select(kind => ($"Team_TreasureBox{kind}_01", Paint($"TreasureCtaft{kind}_01", 96))));

    /// <summary>
    /// Needs the large pot's name even for small pots, as the kind is the two characters after that
    /// prefix.
    /// </summary>
    private static Picture Paint(string name, float size) => new(size, size, canvas =>
        canvas.DrawImage(PhotoOf(name.Substring("TreasureCtaft".Length, 2)), SKRect.Create(size, size), Photos.Smooth));

    /// <summary>
    /// Racing threads may each create a Lazy, but only the stored one is asked for its value, so a
    /// pot isn't developed twice. The image is shared: don't dispose it after drawing.
    /// </summary>
    private static SKImage PhotoOf(string kind) => _pots.GetOrAdd(kind, static kind => new Lazy<SKImage>(() =>
        Photos.Develop(new Portrait(Figures.Pots.Build(kind)!) { Clip = "", Pitch = 18, Turn = -22 }))).Value; // it is one of them
}
