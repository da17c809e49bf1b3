/*
 * Packs the pictures of treasure boxes, rarity badges and cards. Boxes come from the images of
 * Photos, scaled to the size asked for. The small cards all go through Lay, which paints frame and
 * ground and then lets a callback add the sign; Card finds the colour for a rarity code first. The
 * table _rarities serves badges and cards alike, by code or by number.
 */
using Qel.Content.Figures;
using Qel.Content.Kit;
using Qel.Content.Portraits;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>The boxes of card packs, by the two numbers of their kind, and the badges of rarities.</summary>
internal static class Treasure
{
    /// <summary>
    /// The order counts: craft cards name a rarity by its place here, starting at 1.
    /// </summary>
    private static readonly (string Code, SKColor Color)[] _rarities =
        [("N", Tint.Teal), ("R", Tint.Blue), ("SR", Tint.Grape), ("HR", Tint.Orange)];

    /// <summary>
    /// Reads _rarities during initialisation and so must stay below it.
    /// </summary>
    public static IReadOnlyList<string> Codes { get; } = [.. _rarities.Select(rarity => rarity.Code)];

    /// <summary>
    /// A kind that Chests does not list yields null.
    /// </summary>
    public static SpriteSheet? BigBox(string kind) =>
        Chests.Kinds.Contains(kind)
            ? Sheet.Pack("TreasureBox" + kind, [($"TreasureBox{kind}_00", Box(kind, 256))], hasMipmaps: true)
            : null;

    public static SpriteSheet SmallBoxes() =>
        Sheet.Pack("Treasure", Chests.Kinds.Select(kind => ($"TreasureBox{kind}_00_03", Box(kind, 96))));

    public static SpriteSheet Rarities() => Sheet.Pack(
        "Rarity", _rarities.Select(rarity => ($"Icon_Rarity{rarity.Code}01_01", Badge(rarity.Code, rarity.Color))));

    /// <summary>A card whose picture is still on its way.</summary>
    public static SpriteSheet UnknownCard() => Lay("Dummy", Tint.Stone, canvas => canvas.Star(0, 0, 30, Tint.White.Alpha(0.5f), 0));

    /// <summary>A card of which only the rarity is known.</summary>
    public static SpriteSheet? CardBack(string code) => Card(code, canvas =>
    {
        // Each stripe runs through the centre, so 0, 60 and 120 give six rays. They reach 90 units
        // out and are cut to the field by the clip that Lay has set.
        for (var turn = 0; turn < 180; turn += 60)
            canvas.Turned(turn, () => canvas.Flat("M-7,-90 L7,-90 L7,90 L-7,90 Z", SKColors.White.Alpha(0.25f)));
        Pen.Write(canvas, "?", 0, -4, 64, Tint.White);
    });

    /// <summary>
    /// Accepts the numbers 1 to 4, so "3" gives the card of SR. Text that is no number, 0 or 5
    /// yields null.
    /// </summary>
    public static SpriteSheet? CraftCard(string rarity) => int.TryParse(rarity, out var number) && number > 0 && number <= _rarities.Length
        ? Card(_rarities[number - 1].Code, canvas => canvas.Star(0, -2, 36, Tint.Gold))
        : null;

    /// <summary>A card that is still to be chosen.</summary>
    public static SpriteSheet? ChoiceCard(string code) => Card(code, canvas =>
    {
        canvas.Ball(0, -12, 24, Tint.White.Alpha(0.35f), 0);
        Pen.Write(canvas, "?", 0, -12, 46, Tint.Gold);
        // The tick is drawn dark and then white at half the width, which leaves an edge of 3.25.
        canvas.Draw("M-13,28 l9,9 l17,-18", Tint.Ink, 13);
        canvas.Draw("M-13,28 l9,9 l17,-18", Tint.White, 6.5f);
    });

    /// <summary>A craft card as it lies before the player.</summary>
    public static SpriteSheet? WholeCraftCard(string rarity) =>
        int.TryParse(rarity, out var number) && number > 0 && number <= _rarities.Length
            ? Sheet.Pack(
                rarity,
                [(rarity, new Picture(256, 256, canvas => PaintCraftCard(canvas, _rarities[number - 1])))],
                hasMipmaps: true)
            : null;

    /// <summary>
    /// Moves the origin to the middle of the 256 wide picture, then paints the card upright inside
    /// a turn of 6 degrees. The coloured field is inset by 16 on each side, which leaves the cream
    /// border.
    /// </summary>
    private static void PaintCraftCard(SKCanvas canvas, (string Code, SKColor Color) rarity)
    {
        canvas.Translate(128, 128);
        canvas.Turned(6, () =>
        {
            canvas.Box(-84, -112, 168, 224, 24, Tint.Cream, 5);
            canvas.Box(-68, -96, 136, 192, 16, rarity.Color, 0);
            using (var rays = Brush.Star(0, -14, 96, 40, 10))
                Brush.Fill(canvas, rays, SKColors.White.Alpha(0.28f));
            canvas.Star(0, -14, 58, Tint.Gold, 5);
            Pen.Write(canvas, rarity.Code, 0, 66, 46, Tint.White);
        });
    }

    private static SpriteSheet? Card(string code, Action<SKCanvas> paint)
    {
        var rarity = Array.Find(_rarities, rarity => rarity.Code == code);
        // When nothing matches, Array.Find returns an empty tuple whose Code is null, although its
        // type does not say so; this is the test for an unknown code.
        return rarity.Code is null ? null : Lay(code, rarity.Color, paint);
    }

    private static SpriteSheet Lay(string name, SKColor color, Action<SKCanvas> paint) =>
        Sheet.Pack(name, [(name, new Picture(96, 112, canvas =>
        {
            canvas.Save();
            canvas.Translate(48, 56);
            canvas.Box(-45, -53, 90, 106, 12, Tint.Cream);
            canvas.Box(-38, -46, 76, 92, 8, color, 0);
            // Set after frame and ground, so that only the callback's painting is cut to the
            // coloured field. Restore lifts the clip again.
            using (var inside = Brush.Round(-38, -46, 76, 92, 8))
                canvas.ClipPath(inside, antialias: true);
            paint(canvas);
            canvas.Restore();
        }))]);

    private static Picture Badge(string code, SKColor color) => new(72, 44, canvas =>
    {
        // The corner radius of 18 is half the height of 36, so the ends are round. The middle of
        // the box is 36,22, where the code is written.
        canvas.Box(3, 4, 66, 36, 18, color);
        Pen.Write(canvas, code, 36, 22, 27, Tint.White);
    });

    private static Picture Box(string kind, float size) => new(size, size, canvas =>
        canvas.DrawImage(Photos.OfChest(kind), SKRect.Create(size, size), Photos.Smooth));
}
