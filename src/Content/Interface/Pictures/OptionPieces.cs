/*
 * Composes larger scenes, 124 by 104, out of the same shapes that icons use. Each property hands a
 * callback to Scene, which moves the origin to the middle, so coordinates run from -62 to 62
 * across and from -52 to 52 down. Things that occur twice in a scene, such as presents, wheels and
 * friends, have helpers that move the canvas to their own spot and put it back afterwards.
 * Whatever is painted later lies in front.
 */
using Qel.Content.Kit;
using SkiaSharp;
using static Qel.Content.Interface.Strokes;

namespace Qel.Content.Interface;

/// <summary>What the entries of the options show: larger than icons, and each of several things.</summary>
internal static class OptionPieces
{
    private const float Wide = 124;
    private const float Tall = 104;

    /// <summary>Two presents, the small one before the large one.</summary>
    public static Picture OptionPresents => Scene(canvas =>
    {
        // The second argument after the canvas is where the foot stands, not the top. The small
        // present stands at 46, 2 lower than the large one, and is painted after it, so it seems
        // nearer.
        Present(canvas, 8, 44, 60, 50, Tint.Sky, Tint.Berry);
        Present(canvas, -30, 46, 36, 28, Tint.Gold, Tint.Cloth);
    });

    /// <summary>A packed rucksack with a blanket on it.</summary>
    public static Picture OptionItems => Scene(canvas =>
    {
        // The side pockets go first so that the sack covers their inner edges. Blanket, front
        // pocket, flap and buckle follow from back to front.
        canvas.Part("M28,2 L40,2 Q46,2 46,10 L46,32 Q46,38 40,38 L28,38 Z", Tint.Bronze);
        canvas.Part("M-28,2 L-40,2 Q-46,2 -46,10 L-46,32 Q-46,38 -40,38 L-28,38 Z", Tint.Bronze);
        canvas.Part("M-32,-10 Q-32,-28 -14,-28 L14,-28 Q32,-28 32,-10 L34,38 Q34,46 26,46 L-26,46 Q-34,46 -34,38 Z", Tint.Orange);
        canvas.Box(-34, -44, 68, 19, 9, Tint.Teal);
        canvas.Flat("M-18,-43 l7,0 l0,17 l-7,0 Z M11,-43 l7,0 l0,17 l-7,0 Z", Tint.Teal.Shade());
        canvas.Box(-22, 16, 44, 25, 7, Tint.Orange.Light(0.25f));
        canvas.Part("M-34,-12 Q-34,-24 -20,-24 L20,-24 Q34,-24 34,-12 L31,2 Q0,14 -31,2 Z", Tint.Bronze);
        canvas.Box(-7, -2, 14, 17, 4, Tint.Gold);
    });

    /// <summary>An open diary of battles.</summary>
    public static Picture OptionLog => Scene(canvas =>
    {
        canvas.Part("M-52,-30 L52,-30 L54,38 L6,38 Q0,44 -6,38 L-54,38 Z", Tint.Cloth);
        canvas.Part("M0,-26 Q-22,-42 -46,-34 L-46,28 Q-22,22 0,34 Z", Tint.Cream);
        canvas.Part("M0,-26 Q22,-42 46,-34 L46,28 Q22,22 0,34 Z", Tint.Cream);
        canvas.Draw("M12,-20 Q24,-27 36,-25 M12,-8 Q24,-15 36,-13 M12,4 Q24,-3 36,-1", Tint.SoftInk, 3.5f);
        // The crossed swords of the icons, put on the left page at a size of 38. They must follow
        // the pages, or the paper would cover them.
        Icons.IconRival.Put(canvas, -24, -4, 38);
        canvas.Part("M26,14 L38,12 L38,46 L32,40 L26,46 Z", Tint.Berry, 3);
    });

    /// <summary>The steps of the winners, and what the first one gets.</summary>
    public static Picture OptionRanking => Scene(canvas =>
    {
        // The steps differ in height but share one floor: 12 + 34, 20 + 26 and -6 + 52 each give
        // 46. Change a top and the height has to change with it.
        canvas.Box(-52, 12, 36, 34, 4, Tint.Silver);
        canvas.Box(16, 20, 36, 26, 4, Tint.Bronze);
        canvas.Box(-19, -6, 38, 52, 4, Tint.Gold);
        Pen.Write(canvas, "2", -35, 29, 22, Tint.White);
        Pen.Write(canvas, "3", 35, 33, 18, Tint.White);
        Pen.Write(canvas, "1", 0, 20, 30, Tint.White);
        canvas.Part("M-22,-38 L-11,-27 L0,-46 L11,-27 L22,-38 L18,-12 L-18,-12 Z", Tint.Gold);
    });

    /// <summary>Two wheels that turn each other.</summary>
    public static Picture OptionSettings => Scene(canvas =>
    {
        // The teeth reach 1.36 times the radius, 36.7 and 21.8 here. Together that is 58.5, more
        // than the 52.8 between the middles, so the wheels overlap, with the small one on top.
        Wheel(canvas, -14, 6, 27, 8, Tint.Silver);
        Wheel(canvas, 32, -20, 16, 7, Tint.Gold);
    });

    /// <summary>A question in a balloon.</summary>
    public static Picture OptionHelp => Scene(canvas =>
    {
        canvas.Part("M-26,-44 L26,-44 Q46,-44 46,-24 L46,2 Q46,22 26,22 L-2,22 L-24,44 L-22,22 L-26,22 Q-46,22 -46,2 L-46,-24 Q-46,-44 -26,-44 Z", Tint.Sky);
        Pen.Write(canvas, "?", 0, -13, 46, Tint.White, 0.085f);
    });

    /// <summary>Two friends, and room for a third one.</summary>
    public static Picture OptionFriends => Scene(canvas =>
    {
        // The friend behind goes first. The one in front stands further left and 6 lower, and
        // covers part of the other.
        Friend(canvas, 18, -2, Tint.Sky, Tint.Leaf);
        Friend(canvas, -20, 4, Tint.Gold, Tint.Berry);
        canvas.Ball(36, 30, 15, Tint.Leaf);
        canvas.Draw("M29,30 L43,30 M36,23 L36,37", Tint.White, 5);
    });

    /// <summary>A camera that is on.</summary>
    public static Picture OptionStreams => Scene(canvas =>
    {
        const string Legs = "M-10,18 L-26,44 M0,18 L0,44 M10,18 L26,44";
        // Drawn twice, 12 wide in ink and then 5 wide in wood, which leaves 3.5 of ink on each
        // side. The camera follows and hides the upper ends.
        canvas.Draw(Legs, Tint.Ink, 12);
        canvas.Draw(Legs, Tint.Wood, 5);
        canvas.Part("M24,-12 L48,-26 L48,16 L24,4 Z", Tint.Silver);
        canvas.Box(-44, -28, 70, 48, 9, Tint.Cloth.Light(0.2f));
        canvas.Ball(-14, -4, 15, Tint.Sky);
        canvas.Ball(14, -16, 5, Tint.Berry, 2);
    });

    /// <summary>A signpost: there is more in every direction.</summary>
    public static Picture OptionMore => Scene(canvas =>
    {
        canvas.Box(-6, -46, 12, 90, 4, Tint.Bronze);
        canvas.Part("M-30,-36 L32,-36 L46,-23 L32,-10 L-30,-10 Z", Tint.Wood);
        // The upper board mirrored and moved down by 32, so that it points to the left.
        canvas.Part("M30,-4 L-32,-4 L-46,9 L-32,22 L30,22 Z", Tint.Leaf);
        canvas.Part("M-28,46 Q-24,32 -12,38 Q0,28 12,38 Q24,32 28,46 Z", Tint.Moss);
    });

    /// <summary>
    /// Gives each scene an origin in its middle. Save and Restore keep that shift from reaching
    /// whatever is drawn on the canvas afterwards.
    /// </summary>
    private static Picture Scene(Action<SKCanvas> paint) => new(Wide, Tall, canvas =>
    {
        canvas.Save();
        canvas.Translate(Wide / 2, Tall / 2);
        paint(canvas);
        canvas.Restore();
    });

    /// <summary>A box that stands at a foot, with its bow above.</summary>
    private static void Present(SKCanvas canvas, float x, float foot, float width, float height, SKColor paper, SKColor ribbon)
    {
        canvas.Save();
        canvas.Translate(x, foot);
        // The parts scale with the box. A present of 60 by 50 gets a half width of 30, a lid of 14
        // and a ribbon that reaches 6 to each side of the middle.
        var (half, lid, band) = (width / 2, height * 0.28f, width * 0.1f);
        canvas.Box(-half + 4, -height, width - 8, height, 4, paper);
        // The lid is 4 wider than the box on each side and rises above it by 0.4 of its own
        // height. For a height of 50 its top is at -55.6, and ribbon and bow start from the same
        // value.
        canvas.Box(-half, -height - lid * 0.4f, width, lid, 4, paper);
        canvas.Flat($"M{-band},{-height - lid * 0.4f} L{band},{-height - lid * 0.4f} L{band},0 L{-band},0 Z", ribbon);
        var (top, bow) = (-height - lid * 0.4f, half * 0.8f);
        // The left loop of the bow. The next call is the same with the signs of x turned round, so
        // both have to be changed together.
        canvas.Part($"M0,{top} C{-bow * 0.3f},{top - bow} {-bow * 1.3f},{top - bow * 0.8f} {-bow * 0.9f},{top - 2} Z", ribbon, 3);
        canvas.Part($"M0,{top} C{bow * 0.3f},{top - bow} {bow * 1.3f},{top - bow * 0.8f} {bow * 0.9f},{top - 2} Z", ribbon, 3);
        canvas.Restore();
    }

    private static void Wheel(SKCanvas canvas, float x, float y, float radius, int teeth, SKColor metal)
    {
        canvas.Save();
        canvas.Translate(x, y);
        var wheel = Brush.Circle(0, 0, radius);
        for (var i = 0; i < teeth; i++)
        {
            // A tooth runs from 1.36 down to 0.66 of the radius, so its inner end lies inside the
            // disc and the union leaves no gap. For a radius of 27 that is from 36.7 to 17.8.
            using var tooth = Brush.Round(radius * -0.29f, radius * -1.36f, radius * 0.58f, radius * 0.7f, radius * 0.18f);
            // The f keeps the division in floats: 7 teeth stand 51.43 degrees apart, where whole
            // numbers would cut the fraction off.
            tooth.Transform(SKMatrix.CreateRotationDegrees(i * 360f / teeth));
            wheel = wheel.Op(tooth, SKPathOp.Union)!;
        }

        using var hole = Brush.Circle(0, 0, radius * 0.42f);
        // Rim, teeth and hole are one path by now, so they are outlined together, and the scene
        // behind shows through the hole.
        Brush.Solid(canvas, wheel.Op(hole, SKPathOp.Difference)!, metal, Ink);
        canvas.Restore();
    }

    /// <summary>A face under a mushroom's cap.</summary>
    private static void Friend(SKCanvas canvas, float x, float y, SKColor coat, SKColor cap)
    {
        canvas.Save();
        canvas.Translate(x, y);
        // Coat, face and cap overlap from the bottom up. The face hides the coat's collar, and the
        // cap, painted later, hides the top of the face, so its spots have to come after it.
        canvas.Part("M-26,40 Q-26,20 0,20 Q26,20 26,40 Z", coat);
        canvas.Ball(0, 2, 22, Tint.Cream);
        canvas.Draw("M-8,4 l0,4 M8,4 l0,4 M-7,13 q7,6 14,0", Tint.Ink, 4);
        canvas.Part("M-29,-6 C-29,-30 -14,-42 0,-42 C14,-42 29,-30 29,-6 Q0,2 -29,-6 Z", cap);
        canvas.Ball(-3, -28, 6, Tint.White, 0);
        canvas.Ball(-18, -14, 4, Tint.White, 0);
        canvas.Ball(15, -14, 5, Tint.White, 0);
        canvas.Restore();
    }
}
