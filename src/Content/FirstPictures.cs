using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Engine;

namespace Qel.Content;

/// <summary>
/// Draws the picture book on its table, which the player sees while everything else is still being made. It is quick, and
/// needs no file.
/// </summary>
public sealed class FirstPictures : IAssetSource
{
    private const string Path = "2D/Book";

    private readonly Lazy<SpriteSheet> _book =
        new(() => Sheet.Pack("Book", Drawings.Of(typeof(Table), typeof(Volume), typeof(Gauge), typeof(Lettering))));

    /// <summary>Drawing begins at once, on another thread.</summary>
    public FirstPictures() => Task.Run(() => _book.Value);

    public object? Load(string path) => path.Equals(Path, StringComparison.OrdinalIgnoreCase) ? _book.Value : null;
}
