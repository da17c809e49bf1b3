/*
 * Paints buttons in a raised, a pressed and a plain state, one picture for each colour and state.
 * The colour properties choose a tint and a radius and pass them to Clay, ClayDown or Lump, which
 * draw into a box that Sized provides. Sized reads the radius to choose between a fixed round
 * picture and a stretching one, so both states of a button come out equally large and can be
 * exchanged in place. The toadstool goes its own way, with a fixed size and its own layers.
 */
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Interface;

/// <summary>Things to press. They are clay: they stand on a dark edge and carry a spark; pressed, they go down on it.</summary>
internal static class Buttons
{
    /// <summary>
    /// Half of this is both the corner radius of a round button and the value by which Sized
    /// recognises one. A stretching button must therefore not use a radius of 32, or it would get
    /// the fixed size.
    /// </summary>
    private const float RoundSize = 64;

    public static Picture ButtonGold => Clay(Tint.Gold);

    public static Picture ButtonGoldDown => ClayDown(Tint.Gold);

    public static Picture ButtonSky => Clay(Tint.Sky);

    public static Picture ButtonSkyDown => ClayDown(Tint.Sky);

    public static Picture ButtonMilk => Clay(Tint.Milk);

    public static Picture ButtonMilkDown => ClayDown(Tint.Milk);

    public static Picture ButtonBerry => Clay(Tint.Berry);

    public static Picture ButtonBerryDown => ClayDown(Tint.Berry);

    public static Picture ButtonLeaf => Clay(Tint.Leaf);

    public static Picture ButtonLeafDown => ClayDown(Tint.Leaf);

    /// <summary>A button that can't be pressed now.</summary>
    public static Picture ButtonStone => Lump(Tint.Stone);

    public static Picture RoundGold => Clay(Tint.Gold, RoundSize / 2);

    public static Picture RoundGoldDown => ClayDown(Tint.Gold, RoundSize / 2);

    public static Picture RoundSky => Clay(Tint.Sky, RoundSize / 2);

    public static Picture RoundSkyDown => ClayDown(Tint.Sky, RoundSize / 2);

    public static Picture RoundMilk => Clay(Tint.Milk, RoundSize / 2);

    public static Picture RoundMilkDown => ClayDown(Tint.Milk, RoundSize / 2);

    public static Picture RoundLeaf => Clay(Tint.Leaf, RoundSize / 2);

    public static Picture RoundLeafDown => ClayDown(Tint.Leaf, RoundSize / 2);

    public static Picture RoundStone => Lump(Tint.Stone, RoundSize / 2);

    /// <summary>The chosen one of several answers: a pebble that stands up from its hollow.</summary>
    public static Picture Pebble => Clay(Tint.White, Radius.Control - 4);

    /// <summary>The one toadstool of the interface: it starts a battle.</summary>
    public static Picture Toadstool => new(346, 230, canvas =>
    {
        // Painted from back to front: the gills cover the top of the stem, and the cap covers the
        // upper part of the gills.
        using (var stem = Brush.Svg("M118,140 L228,140 L238,230 L108,230 Z"))
            Brush.Solid(canvas, stem, Tint.Cream, Line.Bold);
        using (var gills = Brush.Oval(173, 138, 150, 24))
            Brush.Solid(canvas, gills, Tint.Cream.Shade(), Line.Bold);
        using var cap = Brush.Svg(
            "M0,112 C2,40 74,0 173,0 C272,0 344,40 346,112 C347,136 322,142 300,145 Q173,160 46,145 C24,142 -1,136 0,112 Z");
        Brush.Solid(canvas, cap, Tint.Berry, Line.Bold, 11, 1);
        canvas.Save();
        // Keeps the spots on the cap. The one at x 6 is 26 wide to each side and would otherwise
        // reach to -20, outside the picture.
        canvas.ClipPath(cap, SKClipOperation.Intersect, true);
        foreach (var (x, y, radius) in new[] { (176f, 4f, 24f), (74, 30, 17), (272, 28, 19), (6, 96, 20), (342, 98, 18) })
        {
            using var spot = Brush.Oval(x, y, radius * 1.3f, radius);
            Brush.Fill(canvas, spot, Tint.White);
            Brush.Edge(canvas, spot, 0, -3, Tint.Rose.Light(0.4f));
        }

        // Ends the clip first, so that the spark isn't cut by the outline of the cap.
        canvas.Restore();
        Brush.Spark(canvas, 26, 48, 18);
    });

    private static Picture Clay(SKColor color, float radius = Radius.Control) => Sized(radius, (canvas, box) =>
    {
        using var path = Brush.Round(box, radius);
        Brush.Solid(canvas, path, color, Line.Normal, Height.Lip, 0.7f);
        // The spark grows with the corner but stops at half of Radius.Control, so the larger
        // radius of a round button doesn't enlarge it further.
        Brush.Spark(canvas, box.Left + 8, box.Top + 7, MathF.Min(radius, Radius.Control) * 0.5f);
    });

    /// <summary>
    /// The top edge sinks by Height.Lip - 2 while the bottom stays where it is. The lip passed to
    /// Solid shrinks by the same amount, from Height.Lip to 2, so the two numbers belong together.
    /// No spark is drawn, and the colour lies between the tint and its shade.
    /// </summary>
    private static Picture ClayDown(SKColor color, float radius = Radius.Control) => Sized(radius, (canvas, box) =>
    {
        using var path = Brush.Round(box with { Top = Height.Lip - 2 }, radius);
        Brush.Solid(canvas, path, color.Shade().Mix(color, 0.6f), Line.Normal, 2);
    });

    /// <summary>
    /// Has the same box and lip as Clay, but no spark, so it looks dull beside a button that can be
    /// pressed.
    /// </summary>
    private static Picture Lump(SKColor color, float radius = Radius.Control) => Sized(radius, (canvas, box) =>
    {
        using var path = Brush.Round(box, radius);
        Brush.Solid(canvas, path, color, Line.Normal, Height.Lip);
    });

    /// <summary>Round buttons have one size, all others stretch.</summary>
    private static Picture Sized(float radius, Action<SKCanvas, SKRect> paint) => radius == RoundSize / 2
        ? new Picture(RoundSize, RoundSize, canvas => paint(canvas, SKRect.Create(RoundSize, RoundSize)))
        : Frames.Piece(radius + 12, paint) with { Border = new Border(radius + 12, radius + 2, radius + 12, radius + 2) };
}
