/*
 * Keeps a fixed table of named pictures and packs the one that is asked for. Each event has a sky,
 * a friend and a scenery, from which a wide picture and a round one are made, both in an "on" and
 * an "off" version that differ in the colour of the frame. All of them, and the head of the
 * beginners' sheet, go through one method that paints a frame and a clipped view. What is painted
 * after that method returns may stand over the frame.
 */
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Portraits;

/// <summary>
/// Pictures of events: round ones that lead there, with and without something to claim, those of their tabs, and the
/// wide one over a sheet of tasks.
/// </summary>
internal static class EventBanners
{
    private const float Wide = 130;
    private const float Tall = 84;
    private const float Button = 76;

    private static readonly Dictionary<string, (SKColor Sky, string Friend, Action<SKCanvas> Scenery)> _events = new()
    {
        ["Event_TOWERS"] = (Tint.Sky, "MushroomKnight", Towers),
        ["Event_DRAWS"] = (Tint.Cloth, "StargazerCat", TeaParty),
        ["Event_BEGINNERS"] = (Tint.Orange.Light(0.35f), "FrogPrince", Journey),
    };

    /// <summary>
    /// Reads _events, so it must stay below it: static fields are set in the order of the text.
    /// Event_TOWERS gives Event_TOWERS_on and _off, then Entry_TOWERS_on and _off. A key without
    /// "Event" in it would give the same names twice, and the dictionary would throw.
    /// </summary>
    private static readonly Dictionary<string, Picture> _pictures = new(
    [
        .. _events.Keys.SelectMany(name => OnAndOff(name, isOn => Small(name, isOn))),
        .. _events.Keys.SelectMany(name => OnAndOff(name.Replace("Event", "Entry"), isOn => Round(name, isOn))),
        KeyValuePair.Create("Sheet_BEGINNERS", Head),
    ]);

    public static IReadOnlyList<string> Names { get; } = [.. _pictures.Keys];

    /// <summary>Seven stones lead to the treasure, one for each day.</summary>
    private static Picture Head => new(300, 130, canvas =>
    {
        View(canvas, 300, 130, Tint.Milk, Tint.Orange.Light(0.35f), () =>
        {
            // From back to front: the friends overlap, and the last one, in the middle, covers
            // both others.
            foreach (var (friend, x) in new[] { ("StargazerCat", 94f), ("MushroomKnight", 2), ("FrogPrince", 48) })
                canvas.DrawImage(Photos.OfFigure(friend), SKRect.Create(x, 6, 100, 100), Photos.Smooth);
            for (var day = 0; day < 7; day++)
                canvas.Ball(26 + day * 29, 103 + 4 * MathF.Sin(day * 1.3f), 7.5f, day == 6 ? Tint.Gold : Tint.Cream, 2.6f);
        });
        // Outside the view's clip, so the chest's foot at y 124 can pass the view's edge at 120.
        canvas.DrawImage(Photos.OfChest("03"), SKRect.Create(196, 26, 98, 98), Photos.Smooth);
    });

    public static SpriteSheet? Make(string name) =>
        _pictures.TryGetValue(name, out var picture) ? Sheet.Pack(name, [(name, picture)], hasMipmaps: true) : null;

    private static KeyValuePair<string, Picture>[] OnAndOff(string name, Func<bool, Picture> paint) =>
        [new(name + "_on", paint(true)), new(name + "_off", paint(false))];

    private static Picture Small(string name, bool isOn) => new(Wide, Tall, canvas =>
    {
        var (sky, friend, scenery) = _events[name];
        View(canvas, Wide, Tall, isOn ? Tint.Gold : Tint.Milk, sky, () => scenery(canvas));
        // Painted after the view for the same reason. Without a photo the scenery stands alone.
        if (Photos.OfFigure(friend) is { } photo)
            canvas.DrawImage(photo, SKRect.Create(-4, -2, 84, 84), Photos.Smooth);
    });

    /// <summary>As large as the buttons beside it.</summary>
    private static Picture Round(string name, bool isOn) => new(Button, Button, canvas =>
    {
        var (sky, friend, _) = _events[name];
        View(
            canvas, Button, Button, isOn ? Tint.Gold : Tint.Sky, sky,
            () => Photos.PutFace(canvas, friend, Button / 2, Button / 2 - 2, 22),
            Button / 2);
    });

    /// <summary>A framed look at a scene, out of which things can step.</summary>
    private static void View(SKCanvas canvas, float width, float height, SKColor color, SKColor sky, Action draw, float radius = 16)
    {
        // The frame leaves 3 units free on three sides and 5 below. The view lies 5 further in on
        // every side, hence its radius is smaller by 5.
        using var frame = Brush.Round(3, 3, width - 6, height - 8, radius);
        using var view = Brush.Round(8, 8, width - 16, height - 18, radius - 5);
        Brush.Solid(canvas, frame, color, shadow: 1);
        canvas.Save();
        canvas.ClipPath(view, antialias: true);
        Scene.Paint(canvas, SKRect.Create(8, 8, width - 16, height - 18), sky);
        draw();
        canvas.Restore();
    }

    /// <summary>
    /// To the right, as the friend's square will cover everything up to x 80.
    /// </summary>
    private static void Towers(SKCanvas canvas) => MissionSigns.Towers.Put(canvas, 99, 42, 52);

    /// <summary>Tea by moonlight, and a line in the sky.</summary>
    private static void TeaParty(SKCanvas canvas)
    {
        canvas.Ball(107, 25, 12, Tint.Cream, 0);
        canvas.Draw("M64,34 q8,-18 16,-4 t14,-10", Tint.Gold, 4);
        canvas.Draw("M87,49 q-3,-4 0,-8 M96,49 q-3,-4 0,-8", Tint.White, 2.4f);
        canvas.Part("M79,54 L105,54 Q105,71 92,71 Q79,71 79,54 Z M104,57 q9,0 7,6 q-2,4 -9,4", Tint.Rose, 2.6f);
    }

    /// <summary>
    /// The road comes first, so that the icon covers its end.
    /// </summary>
    private static void Journey(SKCanvas canvas)
    {
        canvas.Draw("M60,84 Q84,72 96,62", Tint.Cream, 9);
        Icons.IconTeam.Put(canvas, 98, 44, 44);
    }
}
