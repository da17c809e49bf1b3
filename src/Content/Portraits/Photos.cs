using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;
using Qel.Content.Figures;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Portraits;

/// <summary>One large photograph of each figure and each group, from which all pictures of cards are made.</summary>
internal static class Photos
{
    public const int Size = 512;

    /// <summary>Ends the names of figures that wear the opponent's colour.</summary>
    public const string OtherSide = "_b";

    /// <summary>How they are drawn at any other size.</summary>
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Places of up to five in a group, those behind first: from the middle, and how large.</summary>
    private static readonly (float X, float Y, float Size)[] _places =
        [(-0.24f, -0.12f, 0.54f), (0.24f, -0.12f, 0.54f), (0, -0.04f, 0.6f), (-0.21f, 0.15f, 0.66f), (0.2f, 0.17f, 0.66f)];

    private static readonly ConcurrentDictionary<string, Lazy<SKImage?>> _figures = new(StringComparer.OrdinalIgnoreCase);
    private static readonly ConcurrentDictionary<string, Lazy<SKImage?>> _cards = new(StringComparer.OrdinalIgnoreCase);

    private static readonly ConcurrentDictionary<string, (Vector2 Middle, float Radius)> _faces = new(StringComparer.OrdinalIgnoreCase);

    private static readonly ConcurrentDictionary<string, Lazy<SKImage?>> _chests = new(StringComparer.Ordinal);

    /// <summary>Who comes with a card, by the name of its pictures, or null.</summary>
    public static SKImage? Of(string card) => _cards.GetOrAdd(card, static card => new Lazy<SKImage?>(() =>
        MembersOf(card) is { Length: > 1 } troop ? Gather(troop) : OfFigure(MembersOf(card)[0]))).Value;

    /// <summary>A figure or tower by its name, such as "FrogPrince", or null.</summary>
    public static SKImage? OfFigure(string name) =>
        _figures.GetOrAdd(name, static name => new Lazy<SKImage?>(() => Take(name))).Value;

    /// <summary>Draws a face, whole, into a circle; of a group that of the first. What has no face is drawn whole.</summary>
    public static void PutFace(SKCanvas canvas, string card, float x, float y, float radius)
    {
        var name = MembersOf(card)[0];
        if (OfFigure(name) is not { } photo)
            return;

        var (middle, part) = _faces.GetOrAdd(
            name,
            static name => FigureList.Find("Unit_" + PlainName(name)) is { } unit ? Pose(unit).FindFace() : (new(0.5f), 0.5f));
        var size = radius / part;
        canvas.DrawImage(photo, SKRect.Create(x - middle.X * size, y - middle.Y * size, size, size), Smooth);
    }

    /// <summary>A tower in the colour of a team, or null.</summary>
    public static SKImage? OfTower(string name, Vector3 team) => WholeTowers.Find("Tower_" + name) is { } tower
        ? Develop(new Portrait(tower.Build(Figure.PortraitDetail)) { Clip = "", Pitch = 20, Team = team })
        : null;

    /// <summary>A closed box of a card pack, or null.</summary>
    public static SKImage? OfChest(string kind) =>
        _chests.GetOrAdd(
            kind,
            static kind => new Lazy<SKImage?>(() => Chests.Build(kind) is { } chest
                ? Develop(new Portrait(chest) { Clip = "", Pitch = 22, Turn = -28 })
                : null)).Value;

    /// <param name="size">Of a picture that is shown larger than those of cards.</param>
    public static SKImage Develop(Portrait portrait, int size = Size)
    {
        var texture = (portrait with { Size = size, Samples = 2 }).Take();
        var info = new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = GCHandle.Alloc(texture.Pixels, GCHandleType.Pinned);
        try
        {
            return SKImage.FromPixelCopy(info, pixels.AddrOfPinnedObject());
        }
        finally
        {
            pixels.Free();
        }
    }

    /// <summary>What a league is named after.</summary>
    public static SKImage OfMark(Model mark) => Develop(new Portrait(mark) { Clip = "", Pitch = 12, Turn = -10 });

    private static SKImage Gather(string[] troop)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        var places = _places[^Math.Min(troop.Length, _places.Length)..];
        for (var i = 0; i < places.Length; i++)
        {
            // The first of the troop stands in front.
            var member = OfFigure(troop[(places.Length - 1 - i) * troop.Length / places.Length]);
            var (x, y, size) = places[i];
            var place = SKRect.Create((0.5f + x - size / 2) * Size, (0.5f + y - size / 2) * Size, size * Size, size * Size);
            surface.Canvas.DrawImage(member, place, Smooth);
        }

        return surface.Snapshot();
    }

    private static string PlainName(string name) => name.EndsWith(OtherSide, StringComparison.Ordinal) ? name[..^OtherSide.Length] : name;

    private static string[] MembersOf(string card) =>
        PlainName(card) is var plain && plain == card ? Troops.Of(card) : [.. Troops.Of(plain).Select(member => member + OtherSide)];

    private static SKImage? Take(string name)
    {
        var plain = PlainName(name);
        var team = plain == name ? Portrait.Blue : Portrait.Red;
        return FigureList.Find("Unit_" + plain) is { } unit ? Develop(Pose(unit) with { Team = team }) : OfTower(plain, team);
    }

    private static Portrait Pose(Figure unit) => new(unit.Build(Figure.PortraitDetail))
    {
        Clip = unit.Pose.Clip,
        Time = unit.Pose.Time,
        Pitch = unit.Gait == Gait.Still ? 26 : 10,
        Turn = unit.Gait == Gait.Still ? -36 : -24,
    };
}
