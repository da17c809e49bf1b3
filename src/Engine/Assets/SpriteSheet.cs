/*
 * Keeps a texture with its sprites and finds them by name, ignoring case, through a dictionary
 * filled once in the constructor.
 */
using System.Collections.Immutable;

namespace Qel.Engine;

/// <summary>Pictures that share a texture.</summary>
public sealed class SpriteSheet
{
    private readonly Dictionary<string, Sprite> _byName = new(StringComparer.OrdinalIgnoreCase);

    public SpriteSheet(Texture texture, ImmutableArray<Sprite> sprites)
    {
        (Texture, Sprites) = (texture, sprites);
        // When two names differ only in case, Find gives the later one.
        foreach (var sprite in sprites)
            _byName[sprite.Name] = sprite;
    }

    public Texture Texture { get; }

    /// <summary>In the order of their names.</summary>
    public ImmutableArray<Sprite> Sprites { get; }

    public Sprite? Find(string name) => _byName.GetValueOrDefault(name);
}
