/*
 * Draws two small pictures for a card whose first unit has a draw: a framed scene with the card's
 * figure, and an icon of the line alone. Both look the card up in one table, filled when the type
 * is first used, and give null for a name it lacks. They share the line's path and strokes.
 */
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Content.Master.Pieces;
using Qel.Engine;
using Qel.Shared.Master;
using SkiaSharp;
using Line = Qel.Content.Interface.Line;

namespace Qel.Content.Portraits;

/// <summary>Shows without words what a card's draw looks like: who draws, along which line, and what happens at its end.</summary>
internal static class DrawPictures
{
    private const float Wide = 228;
    private const float Tall = 152;

    /// <summary>
    /// Names ignore case here, so two drawing cards whose names differ only in case would make
    /// ToDictionary throw.
    /// </summary>
    private static readonly Dictionary<string, DrawSheet> _draws = Cards.Rows
        .Where(card => Units.Of(card.Units[0]).Draw > 0)
        .ToDictionary(Troops.NameOf, card => Draws.Of(Units.Of(card.Units[0]).Draw), StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyList<string> Names => [.. _draws.Keys];

    public static SpriteSheet? Scenery(string name)
    {
        if (!_draws.TryGetValue(name, out var draw) || Photos.OfFigure(Troops.Of(name)[0]) is not { } photo)
            return null;

        var picture = new Picture(Wide, Tall, canvas =>
        {
            using var page = Brush.Round(1.5f, 1.5f, Wide - 3, Tall - 3, Radius.Cell);
            Brush.Outline(canvas, page, Tint.Ink, Line.Thin);
            canvas.ClipPath(page, antialias: true);
            Scene.Paint(canvas, SKRect.Create(Wide, Tall), Scene.SkyOf(name));
            PaintEnd(canvas, draw);
            PaintLine(canvas, LineOf(draw.Line), 9);
            // The figure comes last, so it hides where the line starts, at x 84. Its square begins
            // at x -14 and ends at y 156, past the frame, and the clip cuts it there.
            canvas.DrawImage(photo, SKRect.Create(-14, 26, 130, 130), Photos.Smooth);
        });
        return Sheet.Pack(name, [(name, picture)], hasMipmaps: true);
    }

    /// <summary>The line alone.</summary>
    public static SpriteSheet? Sign(string name) => _draws.TryGetValue(name, out var draw)
        ? Sheet.Pack(name, [(name, Strokes.Icon(canvas =>
        {
            canvas.Ball(0, 0, 28, Tint.Grape);
            canvas.Scaled(0.34f, () =>
            {
                // The straight line runs from x 84 to 192, so its middle, 138, lands on the ball's
                // centre.
                canvas.Translate(-138, -84);
                PaintLine(canvas, LineOf(draw.Line), 13);
            });
        }))], hasMipmaps: true)
        : null;

    /// <summary>
    /// The first case takes every value up to FREELINE_SOLID_ARROW by number, so the order of the
    /// enum matters.
    /// </summary>
    private static string LineOf(MstDrawActionTypeEnum line) => line switch
    {
        <= MstDrawActionTypeEnum.FREELINE_SOLID_ARROW => "M84,112 C112,150 132,44 156,64 C176,82 168,106 196,76",
        MstDrawActionTypeEnum.PARABOLA_DOT_POINT => "M84,98 C104,16 168,8 190,90",
        _ => "M84,108 L192,68",
    };

    private static void PaintLine(SKCanvas canvas, string way, float width)
    {
        using var line = Brush.Svg(way);
        // Widest first, as each later stroke covers the middle of the one before: a width of 9
        // gives 18, then about 12, then about 7.
        foreach (var (color, part) in new[] { (Tint.Ink, 2f), (Tint.White, 1.35f), (Tint.Gold, 0.75f) })
            Brush.Stroke(canvas, line, color, width * part);
    }

    /// <summary>An area, friends, or a blow.</summary>
    private static void PaintEnd(SKCanvas canvas, DrawSheet draw)
    {
        var color = draw.Kind switch
        {
            MstDrawTypeEnum.CIRCLE_CREATE or MstDrawTypeEnum.RECT_CREATE or MstDrawTypeEnum.DRAWRECOVER_CIRCLE_CREATE => Tint.Teal,
            MstDrawTypeEnum.CIRCLE_SUMMON_UNIT or MstDrawTypeEnum.RECT_SUMMON_UNIT or MstDrawTypeEnum.THROW_SUMMON_UNIT => Tint.Grape,
            _ => Tint.Orange,
        };
        using var area = draw.Width > 0 ? Brush.Svg("M150,84 L222,74 L226,104 L152,116 Z") : Brush.Oval(190, 92, 36, 19);
        Brush.Solid(canvas, area, color.Light(0.35f), Line.Thin);
        if (draw.UnitDamage + draw.LandUnitDamage + draw.FirstBeamDamage == 0)
            return;

        using var blow = Brush.Star(194, 72, 30, 15, 8);
        Brush.Solid(canvas, blow, Tint.Gold, Line.Normal);
    }
}
