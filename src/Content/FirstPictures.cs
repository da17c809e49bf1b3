using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;

namespace Qel.Content;

/// <summary>
/// Draws the picture book on its table, which the player sees while everything else is still being made. It is quick, and
/// needs no file.
/// </summary>
/// <param name="isSoonSeen">Drawing begins at once, on another thread.</param>
public sealed class FirstPictures(bool isSoonSeen) : IAssetSource
{
    private const string Path = "2D/Book";

    private Task<SpriteSheet>? _book = isSoonSeen ? Task.Run(Draw) : null;

    /// <summary>Gives the book away: it is large, and nobody needs it after the title.</summary>
    public object? Load(string path) => path.Equals(Path, StringComparison.OrdinalIgnoreCase)
        ? Interlocked.Exchange(ref _book, null)?.GetAwaiter().GetResult() ?? Draw()
        : null;

    private static SpriteSheet Draw() =>
        Sheet.Pack("Book", Drawings.Of(typeof(Table), typeof(Volume), typeof(Gauge), typeof(Lettering)), isFinished: true);
}
