using Qel.Content.Kit;

namespace Qel.Content.Interface;

/// <summary>The picture book as a small thing that players get. The large one goes with the title.</summary>
internal static class GiftBooks
{
    private const float Wide = 260;
    private const float Tall = 185;

    public static Picture GiftBook => new(Wide, Tall, canvas => Volume.Cover.Put(canvas, Wide / 2, Tall / 2, Wide));

    /// <summary>It lies open at its finest picture.</summary>
    public static Picture GiftBookOpen => new(Wide, Tall, canvas =>
    {
        Volume.BookBlock.Put(canvas, Wide / 2, Tall / 2, Wide);
        using var view = Brush.Round(24, 15, Wide - 52, Tall - 36, 8);
        canvas.ClipPath(view, antialias: true);
        Volume.CoverView.Put(canvas, Wide / 2 - 2, Tall / 2 - 3, Wide - 40);
    });
}
