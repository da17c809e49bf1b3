/*
 * Builds small vector pictures in code, from SVG path data and simple shapes in palette colours.
 * Their coordinates are centred on 0,0, with y growing downwards, and reach about 30 to each side.
 * Plain line signs pass a path to Sign, while the others give Icon a callback that paints back to
 * front, so the order of calls inside it decides what covers what. Builders near the end, such as
 * CraftCard, Chest and Key, take colours and yield families of the same shape. The properties hold
 * no state: reading one builds its picture anew. Some of these pictures are put into larger ones
 * by OptionPieces and ShopPieces.
 */
using Qel.Content.Kit;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>Signs, currencies, items, places and deeds, all in one size.</summary>
internal static class Icons
{
    // Signs
    public static Picture IconCross => Sign("M-13,-13 L13,13 M13,-13 L-13,13");

    /// <summary>
    /// Mirror image of IconNext: the same numbers with the sign of x turned round. Keep the two in
    /// step, or a pair of buttons looks uneven.
    /// </summary>
    public static Picture IconBack => Sign("M8,-17 L-9,0 L8,17");

    public static Picture IconNext => Sign("M-8,-17 L9,0 L-8,17");

    /// <summary>
    /// IconDown is this with the sign of y turned round. Since y grows downwards, the tip at -9 is
    /// the upper one.
    /// </summary>
    public static Picture IconUp => Sign("M-17,8 L0,-9 L17,8");

    public static Picture IconDown => Sign("M-17,-8 L0,9 L17,-8");

    public static Picture IconPlus => Sign("M-15,0 L15,0 M0,-15 L0,15");

    public static Picture IconMinus => Sign("M-15,0 L15,0");

    public static Picture IconCheck => Sign("M-18,2 L-5,15 L19,-14");

    /// <summary>
    /// An SVG arc that ends where it starts draws nothing, so the ring is made of two half circles:
    /// 28 to the left, then 28 back, with radius 14 around -4,-5. The handle starts at 8,9, about
    /// 18 from that centre and so just outside the ring.
    /// </summary>
    public static Picture IconFind => Sign("M10,-5 a14,14 0 1 1 -28,0 a14,14 0 1 1 28,0 M8,9 L20,21");

    /// <summary>
    /// Three bars, 42, 26 and 10 wide: each is 16 shorter than the one above and 15 lower.
    /// </summary>
    public static Picture IconFilter => Sign("M-21,-14 L21,-14 M-13,1 L13,1 M-5,16 L5,16");

    /// <summary>
    /// The left arrow points down and the right one up. Each is a shaft and then a head whose
    /// middle point is the shaft's end.
    /// </summary>
    public static Picture IconSort => Sign("M-12,-17 L-12,17 M-21,8 L-12,17 L-3,8 M12,17 L12,-17 M3,-8 L12,-17 L21,-8");

    public static Picture IconMenu => Sign("M-18,-14 L18,-14 M-18,1 L18,1 M-18,16 L18,16");

    /// <summary>
    /// The rear sheet is an open line of its top and right edges, since the front sheet hides the
    /// rest. Closing it would draw a line across the front sheet.
    /// </summary>
    public static Picture IconCopy => Sign("M-6,-18 L18,-18 L18,10 M-18,-7 L6,-7 L6,19 L-18,19 Z");

    public static Picture IconClock => Icon(canvas =>
    {
        canvas.Ball(0, 0, 25, Tint.White);
        // Both hands are one line that bends at 0,2, so they meet there without a gap.
        canvas.Draw("M0,-13 L0,2 L9,8", Tint.Ink, 5.5f);
    });

    public static Picture IconPause => Sign("M-9,-15 L-9,15 M9,-15 L9,15");

    public static Picture IconPlay => Sign("M-9,-16 L15,0 L-9,16 Z");

    /// <summary>
    /// The arc runs the long way round, anticlockwise from 15,-9 to 17,5, and leaves a gap at the
    /// right. The head sits at the arc's start, so the arrow reads as turning clockwise.
    /// </summary>
    public static Picture IconAgain => Sign("M15,-9 A17,17 0 1 0 17,5 M16,-21 L16,-8 L3,-8");

    /// <summary>
    /// The dot is a line one unit long, which the thickness of the stroke widens to a spot.
    /// </summary>
    public static Picture IconInfo => Sign("M0,-18 L0,-17 M0,-4 L0,17");

    public static Picture IconPen => Sign("M-17,17 L-13,4 L8,-17 L17,-8 L-4,13 Z");

    public static Picture IconMushroom => Icon(canvas =>
    {
        // The stem comes first because the cap has to hide its top edge: the cap's lower rim sags
        // to y 9 in the middle, while the stem begins at y 2.
        canvas.Part("M-9,2 L9,2 L11,20 Q0,27 -11,20 Z", Tint.Cream);
        canvas.Part("M-27,4 C-27,-18 -12,-27 0,-27 C12,-27 27,-18 27,4 Q0,14 -27,4 Z", Tint.Berry);
        // The first entry fixes the element type as three floats, and the whole numbers in the
        // others convert to it. Each spot is a little flat: a radius of 6 gives an oval of 6 by
        // 5.1.
        foreach (var (x, y, radius) in new[] { (-2f, -16f, 6f), (-17, -4, 4.5f), (14, -5, 5.5f) })
        {
            using var spot = Brush.Oval(x, y, radius, radius * 0.85f);
            Brush.Fill(canvas, spot, Tint.White);
        }
    });

    public static Picture IconLock => Icon(canvas =>
    {
        const string Bow = "M-12,-4 L-12,-12 Q-12,-24 0,-24 Q12,-24 12,-12 L12,-4";
        // The same line is drawn twice, 13 wide in ink and then 6 wide in silver, which leaves 3.5
        // of ink on each side as an outline. The body follows, as it starts at y -6 and covers the
        // ends of the bow at y -4.
        canvas.Draw(Bow, Tint.Ink, 13);
        canvas.Draw(Bow, Tint.Silver, 6);
        canvas.Box(-20, -6, 40, 31, 8, Tint.Gold);
        // The arc spans 8 with a radius of 4, so it is a half circle, and the steps after it widen
        // to a foot 12 across.
        canvas.Flat("M-4,6 a4,4 0 1 1 8,0 l2,10 l-12,0 Z", Tint.Ink);
    });

    public static Picture IconGear => Icon(canvas =>
    {
        // Disc and teeth are joined into one path before anything is painted, so that the outline
        // follows the whole gear and does not cross it where a tooth meets the disc.
        var gear = Brush.Circle(0, 0, 19);
        for (var i = 0; i < 8; i++)
        {
            // Each tooth is made at the top and turned about the origin, 8 times 45 degrees for a
            // full round. It reaches from y -27 to -13, well inside the disc's radius of 19, so
            // the union leaves no gap.
            using var tooth = Brush.Round(-6, -27, 12, 14, 4);
            tooth.Transform(SKMatrix.CreateRotationDegrees(i * 45));
            gear = gear.Op(tooth, SKPathOp.Union)!;
        }

        using var hole = Brush.Circle(0, 0, 8);
        // The hole is cut out of the path, not painted over it, so whatever lies behind the icon
        // shows through.
        Brush.Solid(canvas, gear.Op(hole, SKPathOp.Difference)!, Tint.Silver, Ink);
    });

    // Currencies and items
    public static Picture IconCoin => Icon(canvas =>
    {
        canvas.Ball(0, 0, 26, Tint.Gold);
        using (var ring = Brush.Circle(0, 0, 19))
            Brush.Stroke(canvas, ring, Tint.Gold.Shade(), 2.5f);
        // Foot and cap overlap, and both contours run clockwise, so the nonzero fill rule keeps
        // the overlap filled. Turning one of them round would open a hole there.
        const string Mark = "M-4,1 L4,1 L5,11 Q0,14 -5,11 Z M-13,2 C-13,-9 -6,-13 0,-13 C6,-13 13,-9 13,2 Q0,7 -13,2 Z";
        canvas.Flat(Mark, Tint.Gold.Shade());
        Brush.Spark(canvas, -18, -17, 7);
    });

    public static Picture IconCrystal => Icon(canvas =>
    {
        // The outline is painted whole, and the facets are laid over it at the same corner points.
        // Move a corner here and the facets must follow. The upper right and lower left facets are
        // not painted again: they stay plain rose.
        canvas.Part("M-16,-22 L16,-22 L28,-5 L0,28 L-28,-5 Z", Tint.Rose);
        canvas.Flat("M-16,-22 L0,-22 L-10,-5 L-28,-5 Z", Tint.Rose.Light(0.75f));
        canvas.Flat("M0,-22 L10,-5 L-10,-5 Z", Tint.Rose.Light(0.4f));
        canvas.Flat("M10,-5 L28,-5 L0,28 Z", Tint.Rose.Shade());
    });

    public static Picture IconTicket => Icon(canvas => canvas.Turned(-14, () =>
    {
        // The arcs of radius 6 span 12, so they are half circles. With a sweep flag of 0 they
        // curve into the ticket as notches; with 1 they would bulge out of it.
        const string Edge = "M-27,-17 L27,-17 L27,-6 A6,6 0 0 0 27,6 L27,17 L-27,17 L-27,6 A6,6 0 0 0 -27,-6 Z";
        canvas.Part(Edge, Tint.Orange);
        canvas.Flat("M-20,-11 L20,-11 L20,11 L-20,11 Z", Tint.Cream);
        canvas.Star(0, 1, 10, Tint.Orange, 0);
    }));

    /// <summary>What a right bet pays.</summary>
    public static Picture IconBetCoin => Icon(canvas =>
    {
        canvas.Ball(0, 0, 26, Tint.Silver);
        canvas.Ball(0, 0, 18, Tint.Rose, 0);
        canvas.Star(0, 1, 14, Tint.White, 0);
    });

    /// <summary>What bond units grow by.</summary>
    public static Picture IconBait => Icon(canvas =>
    {
        canvas.Part("M-26,-6 L26,-6 C26,14 15,25 0,25 C-15,25 -26,14 -26,-6 Z", Tint.Sky);
        canvas.Part("M-23,-7 C-20,-18 -11,-16 -9,-21 C-5,-29 6,-28 9,-20 C14,-20 22,-16 23,-7 Z", Tint.Wood);
        // The heart is written in relative steps that add up to zero, 7 + 7 - 7 - 7 across and 10
        // - 10 down, so it closes on its start at -7,8.
        canvas.Flat("M-7,8 a4,4 0 1 1 7,0 a4,4 0 1 1 7,0 q0,6 -7,10 q-7,-4 -7,-10 Z", Tint.White);
    });

    public static Picture IconCraftN => CraftCard("N", Tint.Teal);

    public static Picture IconCraftR => CraftCard("R", Tint.Blue);

    public static Picture IconCraftSr => CraftCard("SR", Tint.Grape);

    public static Picture IconCraftHr => CraftCard("HR", Tint.Orange);

    public static Picture IconStone => Block(Tint.Silver);

    public static Picture IconHighStone => Block(Tint.Gold);

    public static Picture IconGoldKey => Key(Tint.Gold);

    public static Picture IconSilverKey => Key(Tint.Silver);

    public static Picture IconBronzeKey => Key(Tint.Bronze);

    public static Picture IconExperience => Icon(canvas =>
    {
        canvas.Star(0, 2, 28, Tint.Sky);
        Pen.Write(canvas, "EXP", 0, 3, 17, Tint.White);
    });

    public static Picture IconCrown => Icon(canvas => canvas.Part(CrownShape, Tint.Gold));

    /// <summary>
    /// The same outline as IconCrown in a dull colour, so one can replace the other without a
    /// shift.
    /// </summary>
    public static Picture IconCrownLost => Icon(canvas => canvas.Part(CrownShape, Tint.SoftInk));

    public static Picture IconChest => Chest(Tint.Gold);

    public static Picture IconChestLost => Chest(Tint.SoftInk);

    /// <summary>What is left of a tower.</summary>
    public static Picture IconRuin => Icon(canvas =>
    {
        canvas.Part("M-18,28 L-15,4 L-8,10 L-3,-6 L5,7 L11,2 L17,28 Z", Tint.Silver);
        // The stones are half ellipses: each step across is twice the horizontal radius, 14 for 7
        // and 12 for 6. They stand at y 30, slightly before the ruin's foot at 28.
        canvas.Part("M16,30 a7,6 0 0 1 14,0 Z", Tint.Stone);
        canvas.Part("M-30,30 a6,5 0 0 1 12,0 Z", Tint.Stone);
    });

    /// <summary>What a card costs.</summary>
    public static Picture IconDrop => Icon(canvas => canvas.Part(DropShape, Tint.Blue.Light(0.15f)));

    /// <summary>Takes any colour by tint.</summary>
    public static Picture IconDropWhite => Icon(canvas => canvas.Part(DropShape, Tint.White));

    // Pages of the home screen
    public static Picture IconShop => Icon(canvas =>
    {
        canvas.Box(-22, -4, 44, 30, 4, Tint.Wood);
        canvas.Flat("M-13,4 L13,4 L13,26 L-13,26 Z", Tint.Night);
        canvas.Ball(-5, 20, 5, Tint.Berry, 0);
        canvas.Ball(5, 20, 5, Tint.Leaf, 0);
        // Four stripes of 14 start at x -28, -14, 0 and 14 and so span the 56 from -28 to 28. Even
        // ones are berry and odd ones white.
        for (var i = 0; i < 4; i++)
            canvas.Part($"M{-28 + i * 14},-26 l14,0 l0,20 q-7,9 -14,0 Z", i % 2 == 0 ? Tint.Berry : Tint.White, 3);
    });

    public static Picture IconDeck => Icon(canvas =>
    {
        // The rear card is painted first and leans the other way, so its left side stays in sight
        // behind the front one.
        canvas.Turned(-14, () => canvas.Box(-24, -22, 32, 44, 6, Tint.Grape));
        // Card, picture and star share one turn, which keeps them straight to each other.
        canvas.Turned(9, () =>
        {
            canvas.Box(-8, -24, 34, 47, 6, Tint.Cream);
            canvas.Box(-3, -19, 24, 37, 4, Tint.Sky, 0);
            canvas.Star(9, 0, 10, Tint.Gold, 2.2f);
        });
    });

    /// <summary>The crest of the leagues.</summary>
    public static Picture IconLeague => Icon(canvas =>
    {
        canvas.Part("M0,-30 Q13,-21 27,-22 L27,-2 Q26,20 0,30 Q-26,20 -27,-2 L-27,-22 Q-13,-21 0,-30 Z", Tint.Grape);
        // Covers the left half, from the middle line outwards, and stays 7 or 8 inside the crest's
        // top and side so that its outline is not painted over.
        canvas.Flat("M0,-22 Q-11,-15 -20,-15 L-20,-2 Q-19,14 0,22 Z", Tint.Grape.Light(0.35f));
        canvas.Star(0, 1, 17, Tint.Gold, 3);
    });

    /// <summary>A tower, as it stands in battles.</summary>
    public static Picture IconTower => Icon(canvas =>
    {
        // Pole and pennant are one open line that returns to the pole at y -20. It is painted
        // before the roof, which then hides the pole's foot at y -14.
        canvas.Part("M0,-14 L0,-31 L17,-25 L0,-20", Tint.Berry, 3);
        canvas.Part("M-16,28 L-14,-2 L14,-2 L16,28 Z", Tint.Cream);
        canvas.Part("M-20,0 L0,-20 L20,0 Z", Tint.Blue);
        canvas.Flat("M-6,28 L-6,18 A6,6 0 0 1 6,18 L6,28 Z", Tint.Wood.Shade().Shade());
    });

    public static Picture IconRival => Icon(canvas =>
    {
        // One upright sword turned by equal angles to either side makes the cross. The blue one is
        // painted later and lies on top.
        canvas.Turned(-42, () => Sword(canvas, Tint.Red));
        canvas.Turned(42, () => Sword(canvas, Tint.Blue));
    });

    /// <summary>The white flag.</summary>
    public static Picture IconDefeat => Icon(canvas =>
    {
        canvas.Box(-22, -28, 7, 56, 3.5f, Tint.Wood);
        // The lower edge repeats the upper one 28 further down, from -25 to 3 and from -32 to -4,
        // so the cloth keeps its height along the wave. Its left side lies on the pole's right
        // edge at x -15.
        canvas.Part("M-15,-25 Q-3,-32 7,-25 Q17,-18 27,-24 L27,4 Q17,10 7,3 Q-3,-4 -15,3 Z", Tint.White);
    });

    /// <summary>Both sides are equal.</summary>
    public static Picture IconTie => Icon(canvas =>
    {
        canvas.Ball(0, 0, 26, Tint.Sky);
        canvas.Draw("M-11,-7 L11,-7 M-11,8 L11,8", Tint.Ink, 6.5f);
    });

    /// <summary>Three wins in a row, each higher than the last.</summary>
    public static Picture IconTriArena => Icon(canvas =>
    {
        // The steps rise by 8 each time, with tops at y 14, 6 and -2. The stars grow with them and
        // rest about on their step: for the first, 3 + 11 = 14.
        canvas.Part("M-28,28 L-28,14 L-10,14 L-10,6 L9,6 L9,-2 L28,-2 L28,28 Z", Tint.Red);
        canvas.Star(-18, 3, 11, Tint.Gold, 3);
        canvas.Star(0, -6, 13, Tint.Gold, 3);
        canvas.Star(18, -16, 15, Tint.Gold, 3);
    });

    public static Picture IconTeam => Icon(canvas =>
    {
        canvas.Part("M-28,26 L0,-16 L28,26 Z", Tint.Teal);
        canvas.Part("M-10,26 L0,0 L10,26 Z", Tint.Night, 0);
        // Unlike the flag of IconTower, this one is painted last, so the foot of its pole lies
        // over the tip of the tent.
        canvas.Part("M0,-14 L0,-31 L16,-25 L0,-19", Tint.Gold, 3);
    });

    public static Picture IconChat => Icon(canvas =>
    {
        // The tail is part of the same outline, between 2,16 and -11,16, so no line parts it from
        // the balloon.
        const string Balloon = "M-16,-24 L16,-24 Q28,-24 28,-12 L28,4 Q28,16 16,16 L2,16 L-12,28 L-11,16 L-16,16 "
            + "Q-28,16 -28,4 L-28,-12 Q-28,-24 -16,-24 Z";
        canvas.Part(Balloon, Tint.White);
        canvas.Draw("M-9,-10 l0,5 M9,-10 l0,5 M-9,3 q9,8 18,0", Tint.Ink, 4.5f);
    });

    // Things to do
    public static Picture IconMission => Icon(canvas =>
    {
        canvas.Box(-20, -24, 40, 50, 5, Tint.Cream);
        canvas.Box(-25, -29, 50, 10, 5, Tint.Wood);
        canvas.Draw("M2,-7 L12,-7 M2,9 L12,9", Tint.SoftInk, 4);
        // The ticks are 16 apart, like the lines of text beside them, so each tick keeps to its
        // own line.
        canvas.Draw("M-13,-8 l4,4 l7,-8 M-13,8 l4,4 l7,-8", Tint.Moss, 5);
    });

    /// <summary>A spyglass: watch others fight.</summary>
    public static Picture IconLive => Icon(canvas => canvas.Turned(-32, () =>
    {
        // The tubes widen from the eyepiece to the front, with heights of 14, 20, 28 and 32. Each
        // begins 2 to 4 before the last one ends, so that no gap shows, and covers its edge.
        canvas.Box(-30, -7, 18, 14, 3, Tint.Gold);
        canvas.Box(-14, -10, 20, 20, 3, Tint.Wood);
        canvas.Box(4, -14, 22, 28, 4, Tint.Cloth.Light(0.3f));
        canvas.Box(22, -16, 8, 32, 4, Tint.Gold);
    }));

    /// <summary>A round door in a hill: meet somebody in a room.</summary>
    public static Picture IconRoom => Icon(canvas =>
    {
        canvas.Part("M-30,26 C-30,-12 -16,-27 0,-27 C16,-27 30,-12 30,26 Z", Tint.Leaf);
        canvas.Ball(0, 6, 19, Tint.Wood.Shade());
        // At x 7 a door of radius 19 reaches about 17.7 up and down from its middle at y 6, so
        // joints from -11 to 23 end just inside it.
        canvas.Draw("M-7,-11 L-7,23 M7,-11 L7,23", Tint.Wood.Shade().Shade(), 2.5f);
        canvas.Ball(12, 7, 3, Tint.Gold, 2);
    });

    public static Picture IconNews => Icon(canvas => canvas.Turned(-6, () =>
    {
        canvas.Box(-26, -23, 52, 46, 5, Tint.Cream);
        canvas.Box(-19, -5, 18, 20, 3, Tint.Sky, 0);
        canvas.Flat("M-19,-16 L19,-16 L19,-10 L-19,-10 Z", Tint.Berry);
        canvas.Draw("M6,-2 L18,-2 M6,6 L18,6 M6,14 L18,14", Tint.SoftInk, 3.5f);
    }));

    /// <summary>Takes a picture of the screen.</summary>
    public static Picture IconCamera => Icon(canvas =>
    {
        // The finder goes first, as the body from y -16 on covers its lower part.
        canvas.Box(-11, -23, 22, 14, 4, Tint.SoftInk);
        canvas.Box(-28, -16, 56, 38, 8, Tint.Cloth);
        canvas.Ball(0, 3, 14, Tint.White);
        canvas.Ball(0, 3, 7.5f, Tint.Sky, 3);
        canvas.Ball(19, -8, 3, Tint.Gold, 2);
    });

    // Titles by the grade of their plates
    public static Picture Icon_Achieve01_03 => Medal(Tint.Bronze, Tint.Leaf);

    /// <summary>
    /// Two colours choose the overload with a rosette, metal first and cloth second. With one
    /// colour, as for the places of a ranking, the plainer medal is drawn.
    /// </summary>
    public static Picture Icon_Achieve02_03 => Medal(Tint.Silver, Tint.Sky);

    public static Picture Icon_Achieve03_03 => Medal(Tint.Gold, Tint.Berry);

    public static Picture Icon_Achieve04_03 => Medal(Tint.Gold, Tint.Grape);

    public static Picture IconGift => Icon(canvas =>
    {
        canvas.Box(-23, -8, 46, 34, 4, Tint.Sky);
        canvas.Box(-27, -14, 54, 13, 4, Tint.Sky);
        // The ribbon runs over lid and box in one strip, so it has to follow both, and the bow
        // then hides its upper end.
        canvas.Flat("M-5,-14 L5,-14 L5,26 L-5,26 Z", Tint.Berry);
        canvas.Part("M0,-14 C-6,-32 -24,-28 -17,-17 Z M0,-14 C6,-32 24,-28 17,-17 Z", Tint.Berry, 3);
    });

    public static Picture IconReplay => Icon(canvas =>
    {
        canvas.Box(-28, -22, 56, 42, 8, Tint.Night);
        canvas.Part("M-8,-12 L13,-1 L-8,10 Z", Tint.White, 0);
    });

    public static Picture IconLevel =>
        Icon(canvas => canvas.Part("M0,-28 L25,-3 L12,-3 L12,24 L-12,24 L-12,-3 L-25,-3 Z", Tint.Leaf));

    // What a card can do
    public static Picture IconHeart => Icon(canvas =>
        canvas.Part("M0,25 C-32,2 -27,-23 -12,-23 C-5,-23 0,-17 0,-13 C0,-17 5,-23 12,-23 C27,-23 32,2 0,25 Z", Tint.Berry));

    /// <summary>Draws lines.</summary>
    public static Picture IconPencil => Icon(canvas => canvas.Turned(42, () =>
    {
        // The wood runs up to y 10 and the shaft down to y 12, so the shaft, painted later, covers
        // the seam. The rubber covers the shaft's other end in the same way.
        canvas.Part("M-9,10 L9,10 L0,30 Z", Tint.Cream);
        canvas.Flat("M-4,20 L4,20 L0,29 Z", Tint.Ink);
        canvas.Box(-9, -20, 18, 32, 2, Tint.Gold);
        canvas.Box(-9, -30, 18, 13, 5, Tint.Rose);
    }));

    public static Picture IconPower => Icon(canvas => canvas.Turned(42, () => Sword(canvas, Tint.Gold)));

    public static Picture IconBoot =>
        Icon(canvas => canvas.Part("M-16,-26 L6,-26 L6,0 Q26,2 27,20 L-18,20 Z", Tint.Bronze));

    public static Picture IconReach => Icon(canvas =>
    {
        // Discs of radius 26, 17 and 9 lie on each other, so each must come after the larger one.
        // The rings that stay in sight are 9 and 8 wide.
        canvas.Ball(0, 0, 26, Tint.White);
        canvas.Ball(0, 0, 17, Tint.Berry, 0);
        canvas.Ball(0, 0, 9, Tint.White, 0);
    });

    public static Picture IconStar => Icon(canvas => canvas.Star(0, 2, 28, Tint.Gold));

    /// <inheritdoc cref="IconDropWhite"/>
    public static Picture IconStarWhite => Icon(canvas => canvas.Star(0, 2, 28, Tint.White));

    public static Picture IconStarEmpty => Icon(canvas => canvas.Star(0, 2, 28, Tint.SoftInk));

    public static Picture IconSmile => Icon(canvas =>
    {
        canvas.Ball(0, 0, 26, Tint.Gold);
        canvas.Draw("M-10,-8 l0,4 M10,-8 l0,4 M-12,6 q12,12 24,0", Tint.Ink, 4.5f);
    });

    // The first places of a ranking
    public static Picture MedalGold => Medal(Tint.Gold);

    public static Picture MedalSilver => Medal(Tint.Silver);

    public static Picture MedalBronze => Medal(Tint.Bronze);

    /// <summary>
    /// An outline without a colour, shared by the gold crown and the lost one: a change here alters
    /// both.
    /// </summary>
    internal const string CrownShape = "M-26,-12 L-13,0 L0,-20 L13,0 L26,-12 L21,19 L-21,19 Z";

    /// <summary>
    /// Symmetrical about x 0 and shared by the blue drop and the white one.
    /// </summary>
    internal const string DropShape = "M0,-30 C5,-19 25,-9 25,7 C25,21 14,28 0,28 C-14,28 -25,21 -25,7 C-25,-9 -5,-19 0,-30 Z";

    /// <summary>
    /// The tails come first so that the disc hides their upper ends. The disc sits 5 above the
    /// middle, from y -30 to 20, which leaves the tails in sight down to y 30.
    /// </summary>
    private static Picture Medal(SKColor metal) => Icon(canvas =>
    {
        canvas.Part("M-18,4 L-23,29 L-12,24 L-5,30 L0,8 Z", Tint.Berry);
        canvas.Part("M18,4 L23,29 L12,24 L5,30 L0,8 Z", Tint.Berry);
        canvas.Ball(0, -5, 25, metal);
        using var ring = Brush.Circle(0, -5, 19);
        Brush.Stroke(canvas, ring, metal.Shade(), 2.5f);
    });

    private static Picture CraftCard(string rarity, SKColor color) => Icon(canvas => canvas.Turned(8, () =>
    {
        canvas.Box(-20, -27, 40, 54, 6, Tint.Cream);
        canvas.Box(-15, -22, 30, 44, 4, color, 0);
        // Two letters need a smaller size to fit the coloured field, which is 30 wide: SR is
        // written at 19, N at 25.
        Pen.Write(canvas, rarity, 0, 0, rarity.Length > 1 ? 19 : 25, Tint.White);
    }));

    private static Picture Block(SKColor color) => Icon(canvas =>
    {
        // Three battlements, 12 wide each, with two gaps between them that are 6 wide and 9 deep.
        const string Tower = "M-24,-24 L-12,-24 L-12,-15 L-6,-15 L-6,-24 L6,-24 L6,-15 L12,-15 L12,-24 L24,-24 L22,0 "
            + "L25,25 L-25,25 L-22,0 Z";
        canvas.Part(Tower, color);
        canvas.Draw("M-20,-4 L20,-4 M-4,-4 L-4,9 M-21,10 L21,10 M9,10 L9,22", color.Shade(), 3);
    });

    private static Picture Chest(SKColor color) => Icon(canvas =>
    {
        // The lid reaches down to y -2 and the box up to y -4, so they overlap by 2 and leave no
        // gap. The lock goes on last because it lies across both.
        canvas.Box(-26, -4, 52, 28, 5, color);
        canvas.Part("M-26,-2 L-26,-8 Q-26,-24 -11,-24 L11,-24 Q26,-24 26,-8 L26,-2 Z", color);
        canvas.Box(-6, -8, 12, 15, 3, Tint.Cream);
    });

    private static Picture Key(SKColor color) => Icon(canvas => canvas.Turned(40, () =>
    {
        canvas.Part("M-5,-8 L5,-8 L5,13 L14,13 L14,20 L5,20 L5,28 L-5,28 Z", color);
        // Both circles stop 0.1 short of their start, as an arc back to the very same point would
        // vanish, and Z closes the rest. The outer one runs clockwise and the inner one
        // anticlockwise, which leaves the hole open under the nonzero fill rule.
        canvas.Part("M0,-30 A14,14 0 1 1 -0.1,-30 Z M0,-22 A6,6 0 1 0 0.1,-22 Z", color);
    }));

    /// <summary>
    /// Draws upright around the origin, with the point at y -31 and the grip's end at y 27, so
    /// callers turn the canvas first. The guard comes last: from y 8 to 15 it covers the blade's
    /// end at 10 and the grip's start at 14.
    /// </summary>
    private static void Sword(SKCanvas canvas, SKColor guard)
    {
        canvas.Part("M-5.5,10 L-5.5,-22 L0,-31 L5.5,-22 L5.5,10 Z", Tint.Silver.Light());
        canvas.Box(-3, 14, 6, 13, 3, Tint.Wood.Shade(), 3);
        canvas.Box(-12, 8, 24, 7, 3.5f, guard, 3);
    }

    /// <summary>A rosette with tails.</summary>
    private static Picture Medal(SKColor metal, SKColor cloth) => Icon(canvas =>
    {
        canvas.Part("M-15,4 L-20,28 L-10,22 L-3,28 L-1,8 Z M15,4 L20,28 L10,22 L3,28 L1,8 Z", cloth);
        // A star whose points barely rise, 24 outside against 20 inside, looks like pleated cloth.
        // It covers the upper ends of the tails and must be there before the metal goes on top.
        using (var rosette = Brush.Star(0, -6, 24, 20, 12))
            Brush.Solid(canvas, rosette, cloth.Light(0.25f));
        canvas.Ball(0, -6, 14, metal);
        canvas.Star(0, -6, 8, Tint.White, 0);
    });
}
