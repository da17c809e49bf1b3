using Qel.Content.Figures;
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;
using SkiaSharp;

namespace Qel.Content.Portraits;

/// <summary>Who tells the stories: Pemble in four moods, and a guest. Each is seen whole, and as a face beside a small balloon.</summary>
internal static class StoryPictures
{
    public const string Guest = "z90111_Guest";

    private const int Size = 640;

    /// <summary>By the end of their names: the moment in which they pose.</summary>
    private static readonly Dictionary<string, Pose> _poses = new()
    {
        ["z90001_Pemble"] = new("z90001_Pemble", "Tap_Hand", 0.7f),
        ["z90002_Pemble"] = new("z90001_Pemble", "Tap_Happy", 0.5f),
        ["z90003_Pemble"] = new("z90001_Pemble", "Tap_Think", 1.2f),
        ["z90004_Pemble"] = new("z90001_Pemble", "Sold_In", 1.2f),
        [Guest] = new("z90101_Cat", "Tap_Hand", 0.8f),
    };

    public static IReadOnlyList<string> Guide { get; } = [.. _poses.Keys.Where(name => name != Guest)];

    public static SpriteSheet? Whole(string name) => Make(name, new SKSize(Size, Size), (canvas, photo) => canvas.DrawImage(photo, SKRect.Create(Size, Size), Photos.Smooth));

    /// <summary>Looks out of a round window.</summary>
    public static SpriteSheet? Face(string name) => Make(name, new SKSize(168, 168), (canvas, photo) =>
    {
        using var window = Brush.Circle(84, 84, 74);
        Brush.Outline(canvas, window, Tint.White, 12);
        Brush.Outline(canvas, window, Tint.Ink, Interface.Line.Normal);
        canvas.Save();
        canvas.ClipPath(window, SKClipOperation.Intersect, antialias: true);
        canvas.DrawColor(Tint.Mat);
        canvas.DrawImage(photo, SKRect.Create(-54, -22, 276, 276), Photos.Smooth);
        canvas.Restore();
    });

    private static SpriteSheet? Make(string name, SKSize size, Action<SKCanvas, SKImage> paint) => _poses.TryGetValue(name, out var pose)
        ? Sheet.Pack(name, [(name, new Picture(size.Width, size.Height, canvas => paint(canvas, pose.Photo.Value)))], hasMipmaps: true)
        : null;

    private sealed record Pose(string Figure, string Clip, float Time)
    {
        public Lazy<SKImage> Photo { get; } = new(() => Photos.Develop(new Portrait(Shopkeepers.Find(Figure)!.Build(Figures.Figure.PortraitDetail)) // they stand in the list above
        {
            Clip = Clip, Time = Time, Pitch = 6, Turn = -16,
        }, Size));
    }
}
