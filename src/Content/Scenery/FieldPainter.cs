/*
 * Paints a field's ground in layers, each over the one before: cells, light, paths, the middle
 * line, plants, and a shade at the edge. Paint first sets the canvas to units of one cell with the
 * origin in the middle, and the other methods count on that. What belongs to one half is painted
 * for the lower side and repeated by Twice after half a turn. The chance details come from one
 * generator seeded by the look, so a changed number or order of draws moves everything drawn
 * later.
 */
using Qel.Content.Interface;
using SkiaSharp;

namespace Qel.Content.Scenery;

/// <summary>
/// Paints the ground of a field: 25 by 14 cells, seen from above with the own side below. It looks the same from
/// both sides.
/// </summary>
internal sealed class FieldPainter(SKCanvas canvas, FieldLook look)
{
    public const int Columns = 25;
    public const int Rows = 14;
    public const int Cell = 64;

    /// <summary>
    /// Mirrored around 0, so half a turn lays each lane on a lane.
    /// </summary>
    private static readonly float[] _lanes = [-8, 0, 8];

    private readonly Random _random = new(look.Seed);

    public void Paint()
    {
        canvas.Scale(Cell);
        // Applied after the scale, so it counts in cells: 12.5 to the right and 7 down. With 64
        // pixels a cell the field takes 1600 by 896.
        canvas.Translate(Columns / 2f, Rows / 2f);
        PaintCells();
        PaintLight();
        Twice(PaintPaths);
        PaintMiddle();
        Twice(Scatter);
        PaintEdge();
    }

    /// <summary>Once for each side, turned.</summary>
    private void Twice(Action paint)
    {
        paint();
        canvas.RotateDegrees(180);
        // The generator runs on, so pebbles, tufts and the waver of the paths fall differently on
        // this side. The second turn completes the circle and leaves the canvas as it was.
        paint();
        canvas.RotateDegrees(180);
    }

    private void PaintCells()
    {
        using var light = new SKPaint { Color = Tint.Rgb(look.Cells.Light) };
        using var dark = new SKPaint { Color = Tint.Rgb(look.Cells.Dark) };
        for (var row = 0; row < Rows; row++)
        {
            // The extra 0.01 overlaps the next cell and leaves no seam. Cell (0, 0) is light and
            // its opposite, (24, 13), dark, as 37 is odd.
            for (var column = 0; column < Columns; column++)
                canvas.DrawRect(column - Columns / 2f, row - Rows / 2f, 1.01f, 1.01f, (column + row) % 2 == 0 ? light : dark);
        }
    }

    /// <summary>It colours the grass; the paths stay as bright as they are.</summary>
    private void PaintLight()
    {
        using var light = new SKPaint { Color = Tint.Rgb(look.Light.Color).Alpha(look.Light.Strength) };
        canvas.DrawRect(-Columns / 2f, -Rows / 2f, Columns, Rows, light);
    }

    /// <summary>The own half of each lane, from the tower to the middle.</summary>
    private void PaintPaths()
    {
        foreach (var lane in _lanes)
        {
            using var path = Brush.Make(builder =>
            {
                // Ovals 1.5 long every 0.6 run into each other. The first begins at -0.7, beyond
                // the middle, so the two halves of a lane join.
                for (var y = 0f; y < 6; y += 0.6f)
                    builder.AddOval(SKRect.Create(lane - 1.1f + 0.3f * Next(), y - 0.7f, 1.9f + 0.3f * Next(), 1.5f));
            });
            // Merged into one outline; otherwise the edge would be drawn around each oval.
            using var whole = path.Simplify()!;
            Brush.Fill(canvas, whole, Tint.Rgb(look.Path));
            Brush.Edge(canvas, whole, 0.06f, 0.08f, Tint.Rgb(look.Path).Shade().Mix(Tint.Rgb(look.Path), 0.6f));
            for (var y = 0.3f; y < 5.5f; y += 0.5f + Next())
            {
                // The whole number is 0 or 1, which becomes -1 or 1: pebbles lie 0.85 to 1.05 to
                // either side of the lane's centre.
                using var pebble = Brush.Oval(lane + (_random.Next(2) * 2 - 1) * (0.85f + 0.2f * Next()), y, 0.13f, 0.1f);
                Brush.Fill(canvas, pebble, Tint.Rgb(look.Pebble).Alpha(0.8f));
            }
        }
    }

    /// <summary>A chalk line between the halves, with a ring in each lane.</summary>
    private void PaintMiddle()
    {
        var chalk = SKColors.White.Alpha(0.55f);
        // The gaps fit the rings: around lane -8 the line stops at -9.2 and goes on at -6.8, and a
        // ring reaches 1.15 plus half its stroke, 1.2.
        using var line = Brush.Svg("M-12.2,0 L-9.2,0 M-6.8,0 L-1.2,0 M1.2,0 L6.8,0 M9.2,0 L12.2,0");
        Brush.Stroke(canvas, line, chalk, 0.1f);
        foreach (var lane in _lanes)
        {
            using var ring = Brush.Circle(lane, 0, 1.15f);
            Brush.Stroke(canvas, ring, chalk, 0.1f);
        }
    }

    private void Scatter()
    {
        for (var i = 0; i < 60; i++)
        {
            var (x, y) = (-12.2f + 24.4f * Next(), 0.3f + 6.4f * Next());
            // Of 60 plants 20 are blossoms, at i = 0, 3, 6 and so on; i / 3 counts them and takes
            // the colours in turn. The list of colours must not be empty.
            if (i % 3 > 0)
                PaintTuft(x, y);
            else
                PaintBlossom(x, y, Tint.Rgb(look.Blossoms[i / 3 % look.Blossoms.Length]));
        }
    }

    private void PaintTuft(float x, float y)
    {
        using var blades = Brush.Svg($"M{x},{y} l-0.09,-0.2 M{x},{y} l0.03,-0.26 M{x},{y} l0.14,-0.18");
        Brush.Stroke(canvas, blades, Tint.Rgb(look.Tuft), 0.05f);
    }

    private void PaintBlossom(float x, float y, SKColor color)
    {
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            using var leaf = Brush.Circle(x + 0.07f * sin, y + 0.07f * cos, 0.05f);
            Brush.Fill(canvas, leaf, color.Alpha(0.85f));
        }

        using var heart = Brush.Circle(x, y, 0.045f);
        Brush.Fill(canvas, heart, Tint.Rgb(0xFFD454));
    }

    /// <summary>The frame throws a little shade on the ground.</summary>
    private void PaintEdge()
    {
        // Not turned by Twice: a strip 0.25 wide along the top and the left edge only.
        using var shade = Brush.Svg("M-12.5,7 L-12.5,-7 L12.5,-7 L12.5,-6.75 L-12.25,-6.75 L-12.25,7 Z");
        Brush.Fill(canvas, shade, Tint.Shadow);
    }

    private float Next() => _random.NextSingle();
}
