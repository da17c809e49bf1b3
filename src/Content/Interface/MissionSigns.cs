/*
 * Draws the mission icons and the five nice-play badges, and packs them into one sheet. Make finds
 * the icons by reflection: each public static property of type Picture becomes a sprite called
 * MissionIcon_ plus the property's name, so adding or renaming one changes the sheet. Icons are
 * painted around the origin, from -32 to 32, and badges from -48 to 48. Pieces are laid from back
 * to front, so the order of the calls decides what hides what.
 */
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>Signs before missions: what there is to do. And the badges that cards earn by nice plays, finer with each level.</summary>
internal static class MissionSigns
{
    private const float BadgeSize = 96;

    /// <summary>
    /// One entry for each level, in order: the metal colours the rim and the heart the middle. The
    /// length of this array also sets how many badges are packed.
    /// </summary>
    private static readonly (SKColor Metal, SKColor Heart)[] _badges =
        [(Tint.Wood, Tint.Moss), (Tint.Bronze, Tint.Sky), (Tint.Silver, Tint.Blue), (Tint.Gold, Tint.Berry), (Tint.Gold, Tint.Grape)];

    /// <summary>
    /// Borrows an existing icon, which enters the mission sheet under this property's name, as
    /// MissionIcon_Battles.
    /// </summary>
    public static Picture Battles => Icons.IconRival;

    public static Picture Wins => Icon(canvas =>
    {
        // The sign of side mirrors one handle into two. Both come before the bowl, which covers
        // their inner ends at 9 to 14 from the middle.
        foreach (var side in new[] { -1, 1 })
        {
            canvas.Part(
                $"M{side * 14},-20 C{side * 34},-24 {side * 32},4 {side * 9},5 L{side * 10},-1 C{side * 24},-4 {side * 24},-16 {side * 14},-14 Z",
                Tint.Gold.Shade(), 3);
        }

        canvas.Box(-4, 6, 8, 13, 2, Tint.Gold.Shade(), 3);
        canvas.Part("M-18,-26 L18,-26 C18,-4 12,9 0,9 C-12,9 -18,-4 -18,-26 Z", Tint.Gold);
        canvas.Star(0, -11, 9, Tint.White, 0);
        canvas.Box(-15, 17, 30, 11, 4, Tint.Wood.Shade(), 3);
    });

    /// <summary>One that falls.</summary>
    public static Picture Towers => Icon(canvas =>
    {
        using (var bang = Brush.Star(0, 4, 31, 20, 9))
            Brush.Solid(canvas, bang, Tint.Orange, 3);
        canvas.Turned(13, () =>
        {
            canvas.Part("M-13,22 L-11,-6 L-15,-9 L-15,-24 L-7,-24 L-7,-18 L-3,-18 L-3,-24 L5,-24 L5,-18 L9,-18 L9,-24 L16,-24 L16,-9 L12,-6 L14,22 Z", Tint.Silver, 3);
            canvas.Draw("M2,-17 L-3,-7 L4,0 L-2,10 L2,21", Tint.Ink, 3.2f);
        });
        // Outside the turned block, so the rubble lies level while the tower leans, and over the
        // tower's foot.
        canvas.Part("M-29,28 L-25,17 L-14,16 L-10,28 Z M10,28 L13,19 L24,18 L29,28 Z", Tint.Stone, 3);
    });

    /// <summary>A friend on his way to his place.</summary>
    public static Picture Cards => Icon(canvas =>
    {
        canvas.Part("M0,4 L29,16 L0,28 L-29,16 Z", Tint.Leaf, 3);
        canvas.Part("M-9,-4 L9,-4 Q13,16 0,18 Q-13,16 -9,-4 Z", Tint.Cream, 3);
        canvas.Draw("M-4.5,8 l0,3 M4.5,8 l0,3", Tint.Ink, 3.4f);
        canvas.Part("M-20,-2 C-20,-20 -10,-29 0,-29 C10,-29 20,-20 20,-2 Q0,5 -20,-2 Z", Tint.Blue, 3);
        canvas.Ball(-1, -17, 5, Tint.White, 0);
        canvas.Ball(-12, -7, 3.2f, Tint.White, 0);
        canvas.Ball(11, -8, 3.6f, Tint.White, 0);
    });

    /// <summary>A line and the crayon that draws it.</summary>
    public static Picture Draws => Icon(canvas =>
    {
        const string Way = "M-25,16 C-20,-14 -8,-12 -6,4 C-4,22 8,20 11,6";
        // The same line twice: ink 14 wide under gold 7.5 wide leaves an ink edge of 3.25 on
        // either side.
        canvas.Draw(Way, Tint.Ink, 14);
        canvas.Draw(Way, Tint.Gold, 7.5f);
        canvas.Save();
        // Moves the origin to just below the line's end at 11,6. The crayon's tip is at 0,0, so it
        // stays there however the crayon is turned.
        canvas.Translate(11, 8);
        canvas.Turned(20, () =>
        {
            canvas.Part("M0,0 L-7,-12 L7,-12 Z", Tint.Cream, 3);
            canvas.Part("M-7,-12 L7,-12 L7,-34 L-7,-34 Z", Tint.Berry, 3);
            canvas.Flat("M-7,-17 L7,-17 L7,-21 L-7,-21 Z", Tint.White);
        });
        canvas.Restore();
    });

    public static Picture Growth => Icon(canvas =>
    {
        canvas.Turned(-8, () =>
        {
            canvas.Box(-25, -27, 37, 51, 6, Tint.Cream);
            canvas.Box(-20, -22, 27, 41, 4, Tint.Sky, 0);
            canvas.Star(-6, -5, 11, Tint.Gold, 2.2f);
        });
        canvas.Part("M14,-6 L29,11 L21,11 L21,28 L7,28 L7,11 L-1,11 Z", Tint.Leaf, 3);
    });

    /// <summary>An open chest, and what comes out of it.</summary>
    public static Picture Packs => Icon(canvas =>
    {
        canvas.Part("M-27,8 L-24,-14 Q-23,-22 -15,-22 L15,-22 Q23,-22 24,-14 L27,8 Z", Tint.Berry.Shade(), 3);
        // Between lid and front: the star's lower points reach about 6.6 and the front begins at
        // 5, so it seems to rise out of the chest.
        canvas.Star(0, -8, 18, Tint.Gold, 3);
        canvas.Box(-28, 5, 56, 25, 5, Tint.Berry, 3);
        canvas.Flat("M-26.5,8 L26.5,8 L26.5,13 L-26.5,13 Z", Tint.Gold);
        canvas.Box(-6, 6, 12, 14, 3, Tint.Cream, 3);
    });

    public static Picture Purchases => Icons.IconShop;

    public static Picture Collection => Icons.IconDeck;

    public static Picture Watches => Icons.IconLive;

    /// <summary>A feat that everybody talks of.</summary>
    public static Picture NicePlays => Icon(canvas =>
    {
        canvas.Part("M-10,8 L-19,29 L-9,26 L-2,31 L2,31 L9,26 L19,29 L10,8 Z", Tint.Blue, 3);
        using (var rosette = Brush.Star(0, -5, 25, 20, 11))
            Brush.Solid(canvas, rosette, Tint.Berry, 3);
        canvas.Ball(0, -5, 15, Tint.Cream, 0);
        // A five-pointed star reaches 13 up but only about 10.5 down. One unit below the ball's
        // centre, it spans -17 to 6.5 and looks centred.
        canvas.Star(0, -4, 13, Tint.Gold, 2.6f);
    });

    /// <summary>A card is cut out.</summary>
    public static Picture Crafts => Icon(canvas =>
    {
        canvas.Turned(-10, () =>
        {
            canvas.Box(-27, -26, 38, 50, 6, Tint.Cream);
            canvas.Box(-22, -21, 28, 40, 4, Tint.Teal, 0);
            canvas.Star(-8, -2, 10, Tint.White, 0);
        });
        canvas.Save();
        canvas.Translate(13, 3);
        // Leans the scissors as a whole; the turns of 14 and -14 inside it open the blades around
        // the same origin.
        canvas.Turned(24, () =>
        {
            canvas.Turned(14, () => canvas.Part("M-3.5,8 L-3,-24 Q2,-28 4,-20 L3.5,8 Z", Tint.Silver, 3));
            canvas.Turned(-14, () => canvas.Part("M3.5,8 L3,-24 Q-2,-28 -4,-20 L-3.5,8 Z", Tint.Silver.Light(), 3));
            // The inner circle runs against the outer one, so the fill leaves a hole. Each arc
            // ends 0.1 beside its start, because an SVG arc with equal ends draws nothing.
            foreach (var side in new[] { -1, 1 })
                canvas.Part($"M{side * 7},8 a7.5,7.5 0 1 0 0.1,0 Z M{side * 7},12.5 a3,3 0 1 1 -0.1,0 Z", Tint.Berry, 3);
        });
        canvas.Restore();
    });

    /// <summary>
    /// The badges' names count from 01, as do the levels given to Badge, while the array counts
    /// from 0.
    /// </summary>
    public static SpriteSheet Make() => Sheet.Pack("Mission",
    [
        .. Drawings.Of(typeof(MissionSigns)).Select(sign => ("MissionIcon_" + sign.Name, sign.Picture)),
        .. _badges.Select((_, index) => ($"MissionEmblem_NicePlay{index + 1:00}", Badge(index + 1))),
    ]);

    /// <summary>First a ribbon comes, then leaves, then a crown and rays.</summary>
    private static Picture Badge(int level) => new(BadgeSize, BadgeSize, canvas =>
    {
        // Level must be from 1 to the number of entries in _badges, or this lookup throws.
        var (metal, heart) = _badges[level - 1];
        canvas.Translate(BadgeSize / 2, BadgeSize / 2);
        if (level >= 2)
            canvas.Part("M-16,14 L-30,42 L-17,39 L-9,47 L0,22 L9,47 L17,39 L30,42 L16,14 Z", heart.Shade(), 3.6f);
        // Only levels 3 and 4 have leaves; at level 5 the rays take their place, while the ribbon
        // stays from level 2 on.
        if (level is 3 or 4)
            Wreath(canvas);
        if (level >= 5)
        {
            // The notches go in to 33, the radius of the metal disc, so each of the 12 rays stands
            // out by its full 11.
            using var rays = Brush.Star(0, 0, 44, 33, 12);
            Brush.Solid(canvas, rays, Tint.Orange, 3.6f);
        }

        canvas.Ball(0, 0, 33, metal, 3.6f);
        canvas.Ball(0, 0, 24, heart, 2.6f);
        if (level >= 5)
            canvas.Part("M-20,-42 L-10,-34 L0,-48 L10,-34 L20,-42 L16,-22 L-16,-22 Z", Tint.Gold, 3.6f);
        Pen.Write(canvas, $"{level}", 0, 1, 35, Tint.White);
        Brush.Spark(canvas, -23, -20, 6);
    });

    private static void Wreath(SKCanvas canvas)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // The lowest leaf comes first, so higher ones overlap it. Leaves start at 30 from the
            // centre, and the disc of 33 drawn afterwards hides their stems.
            foreach (var turn in new[] { 122, 88, 54 })
                canvas.Turned(side * turn, () => canvas.Part("M0,-30 C-10,-33 -9,-43 0,-47 C9,-43 10,-33 0,-30 Z", Tint.Leaf, 3));
        }
    }
}
