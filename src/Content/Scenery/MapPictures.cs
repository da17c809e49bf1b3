/*
 * Paints a field seen from above into a sprite sheet that holds one picture, named after the
 * field. Both entry points look the name up in FieldLook.All and return null when it is missing,
 * except that Icon also takes Unknown and paints a question mark for it. Whole lets FieldPainter
 * fill its full grid, while Icon shrinks the same painting to the height of a card, lets the sides
 * fall away, and then lays the features on top in the card's own units.
 */
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Content.Master.Battles;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Scenery;

/// <summary>Pictures of fields seen from above: whole, as the ground wears them, and small and upright for lists.</summary>
internal static class MapPictures
{
    public const string Unknown = "map999_random01";

    private const float IconWidth = 138;
    private const float IconHeight = 178;
    /// <summary>
    /// Pulls features towards the middle line, as the card shows less of the field's width than of
    /// its height. It changes where they stand, not how large they are.
    /// </summary>
    private const float Narrowing = 0.44f;

    public static SpriteSheet? Whole(string name)
    {
        if (Array.Find(FieldLook.All, look => look.Name == name) is not { } look)
            return null;

        var (width, height) = (FieldPainter.Columns * FieldPainter.Cell, FieldPainter.Rows * FieldPainter.Cell);
        return Sheet.Pack(
            name,
            [(name, new Picture(width, height, canvas => new FieldPainter(canvas, look).Paint()) { Density = 1, IsFramed = true })]);
    }

    public static SpriteSheet? Icon(string name)
    {
        var look = Array.Find(FieldLook.All, look => look.Name == name);
        // Unknown gets past this check without a look, and Paint then takes the null as its sign
        // to draw the question mark.
        if (look is null && name != Unknown)
            return null;

        return Sheet.Pack(name, [(name, new Picture(IconWidth, IconHeight, Paint) { IsFramed = true })]);

        void Paint(SKCanvas canvas)
        {
            using var card = Brush.Round(0, 0, IconWidth, IconHeight, 12);
            // Clips before anything is painted, so that both kinds of card get the same round
            // corners.
            canvas.ClipPath(card, antialias: true);
            if (look is null)
                PaintUnknown(canvas);
            else
                PaintMiddle(canvas, look);
        }
    }

    private static void PaintMiddle(SKCanvas canvas, FieldLook look)
    {
        var scale = IconHeight / (FieldPainter.Rows * FieldPainter.Cell);
        canvas.Save();
        // Centres the field: when it is wider than the card this shift is negative, and equal
        // strips are lost to the left and right.
        canvas.Translate((IconWidth - FieldPainter.Columns * FieldPainter.Cell * scale) / 2, 0);
        canvas.Scale(scale);
        new FieldPainter(canvas, look).Paint();
        // Back to card units, because PaintFeature works out its own scale and would otherwise be
        // shrunk twice.
        canvas.Restore();
        foreach (var (feature, x, y) in look.Features)
            PaintFeature(canvas, PictureOf(feature), x, y);
    }

    /// <summary>On both sides. They move together, as the picture is narrower than the field.</summary>
    private static void PaintFeature(SKCanvas canvas, Picture picture, int x, int y)
    {
        var (width, height) = (picture.Width / FieldPainter.Cell, picture.Height / FieldPainter.Cell);
        var cell = IconHeight / FieldPainter.Rows;
        // Distance of the feature's middle from the field's middle, in cells and then in card
        // units. A feature 2 cells wide at x = Columns / 2 + 1 has its middle 2 cells aside, which
        // Narrowing turns into 0.88 of a cell.
        var aside = (x + width / 2 - FieldPainter.Columns / 2f) * cell * Narrowing;
        var up = (y + height / 2 - FieldPainter.Rows / 2f) * cell;
        // The second copy is turned half around the centre, with both offsets negated. A feature
        // right in the centre would cover itself, so it is painted once.
        foreach (var side in aside == 0 && up == 0 ? [1] : new[] { 1, -1 })
            picture.Put(canvas, IconWidth / 2 + side * aside, IconHeight / 2 - side * up, width * cell);
    }

    /// <summary>
    /// Sand also stands for any feature without a line here, so a new one shows up as sand until it
    /// is added.
    /// </summary>
    private static Picture PictureOf(StageFeature feature) => feature switch
    {
        StageFeature.Pond => StageFeatures.GimmickPond,
        StageFeature.Bush => StageFeatures.GimmickBush,
        StageFeature.Embers => StageFeatures.GimmickEmbers,
        _ => StageFeatures.GimmickSand,
    };

    private static void PaintUnknown(SKCanvas canvas)
    {
        canvas.Clear(Tint.Cloth);
        using var light = Brush.Circle(IconWidth / 2, IconHeight * 0.44f, 58);
        Brush.Fill(canvas, light, Tint.White.WithAlpha(40));
        Pen.Write(canvas, "?", IconWidth / 2, IconHeight * 0.44f, 96, Tint.Gold);
    }
}
