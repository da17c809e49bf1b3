/*
 * Photographs six story portraits and packs them as sprite sheets, either whole or as a face in a
 * round window. A name looks up its pose in _poses; the pose takes its photo on first use,
 * measures where the face is, and keeps both for Whole, Face and Photo. Make gives null for a name
 * without a pose, and Recipes relies on that to turn to CardPictures for the other balloons.
 * Static fields are filled from top to bottom, so _pemble must stay above _poses, and _poses above
 * Guide.
 */
using Qel.Content.Figures;
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;
using Line = Qel.Content.Interface.Line;

namespace Qel.Content.Portraits;

/// <summary>Who tells the stories: Pemble in four moods, and a guest. Each is seen whole, and as a face beside a small balloon.</summary>
internal static class StoryPictures
{
    public const string Friendly = "z90001_Pemble";
    public const string Pointing = "z90002_Pemble";
    public const string Embarrassed = "z90003_Pemble";
    public const string Worried = "z90004_Pemble";
    public const string Teaching = "z90005_Pemble_Cat";
    public const string Guest = "z90111_Guest";

    private const int Size = 640;

    /// <summary>They come in the middle of a scene, where a frame has no time for more.</summary>
    private const float Density = 1.5f;

    private static readonly Figure _pemble = Shopkeepers.Find("z90001_Pemble")!; // she stands in that list

    private static readonly Dictionary<string, Pose> _poses = new()
    {
        [Friendly] = new(_pemble, Moods.Friendly),
        [Pointing] = new(_pemble, Moods.Pointing, static canvas => canvas.Draw("M96,-62 l30,-26 M112,-26 l38,-8 M70,-92 l16,-34", Tint.Gold, 9)),
        [Embarrassed] = new(_pemble, Moods.Embarrassed, static canvas =>
        {
            // Three slanted strokes on either side of the face: they start at x -74, -60 and -46
            // on the left, and at 42, 56 and 70 on the right.
            foreach (var side in new[] { -1, 1 })
                canvas.Draw($"M{side * 58 - 16},40 l6,-16 M{side * 58 - 2},42 l6,-16 M{side * 58 + 12},40 l6,-16", Tint.Berry, 4.5f);
        }),
        [Worried] = new(_pemble, Moods.Worried, static canvas => canvas.Part(
            "M84,-74 Q108,-38 102,-20 Q96,-4 81,-7 Q64,-11 67,-30 Q70,-48 84,-74 Z", Tint.Sky.Light(0.3f), 4)),
        [Teaching] = new(_pemble, Moods.Pointing),
        [Guest] = new(Visitors.Painter, Visitors.Painter.Clips.First(clip => clip.Name == Figure.Calm.Clip)),
    };

    public static IReadOnlyList<string> Guide { get; } = [.. _poses.Keys.Where(name => name != Guest)];

    /// <summary>
    /// Throws for a name without a pose, where Whole and Face give null. The image is the one the
    /// pose keeps, so a caller must not dispose it.
    /// </summary>
    public static SKImage Photo(string name) => _poses[name].Photo.Value.Picture;

    public static SpriteSheet? Whole(string name) =>
        Make(name, new SKSize(Size, Size), (canvas, pose) => canvas.DrawImage(
            pose.Photo.Value.Picture, SKRect.Create(Size, Size), Photos.Smooth));

    /// <summary>Looks out of a round window.</summary>
    public static SpriteSheet? Face(string name) => Make(name, new SKSize(168, 168), (canvas, pose) =>
    {
        using var window = Brush.Circle(84, 84, 74);
        Brush.Outline(canvas, window, Tint.White, 12);
        Brush.Outline(canvas, window, Tint.Ink, Line.Normal);
        canvas.Save();
        canvas.ClipPath(window, SKClipOperation.Intersect, antialias: true);
        canvas.DrawColor(Tint.Mat);
        var (picture, face, radius) = pose.Photo.Value;
        // Puts the face's middle at (84, 88), 4 below the window's, and shrinks its radius to 56
        // within the window's 74. A radius of 112 in the photo gives a scale of 0.5.
        canvas.Translate(84, 88);
        canvas.Scale(56 / radius);
        canvas.DrawImage(picture, -face.X, -face.Y, Photos.Smooth);
        canvas.Restore();
    });

    private static SpriteSheet? Make(string name, SKSize size, Action<SKCanvas, Pose> paint) => _poses.TryGetValue(name, out var pose)
        ? Sheet.Pack(
            name,
            [(name, new Picture(size.Width, size.Height, canvas => paint(canvas, pose)) { Density = Density })],
            hasMipmaps: true)
        : null;

    /// <param name="Figure">Who stands there.</param>
    /// <param name="Mood">And how.</param>
    /// <param name="Mark">What a comic draws beside such a face, whose radius is 100 around the origin.</param>
    private sealed record Pose(Figure Figure, Clip Mood, Action<SKCanvas>? Mark = null)
    {
        /// <summary>With the face's middle and radius in it.</summary>
        public Lazy<(SKImage Picture, SKPoint Face, float Radius)> Photo => field ??= new(Take);

        private (SKImage Picture, SKPoint Face, float Radius) Take()
        {
            var portrait = new Portrait((Figure with { Clips = [Mood] }).Build(Figure.PortraitDetail))
            { Clip = Mood.Name, Time = 0.3f, Pitch = 6, Turn = -16 };
            // FindFace answers in parts of the picture, hence the factor Size: a part of 0.2 is a
            // radius of 128 pixels. The canvas is later scaled by 128 / 100, so that 100 units of
            // a mark reach the face's edge.
            var (middle, part) = portrait.FindFace();
            var (face, radius) = (new SKPoint(middle.X * Size, middle.Y * Size), part * Size);
            using var photo = Photos.Develop(portrait, Size);
            using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
            surface.Canvas.DrawImage(photo, 0, 0, SKSamplingOptions.Default);
            surface.Canvas.Translate(face);
            surface.Canvas.Scale(radius / 100);
            Mark?.Invoke(surface.Canvas);
            return (surface.Snapshot(), face, radius);
        }
    }
}
