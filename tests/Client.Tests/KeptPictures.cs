using System.Collections.Concurrent;
using Qel.Engine;

namespace Qel.Client.Tests;

/// <summary>Each test begins without assets. Unpacking the same pictures again took a quarter of their time.</summary>
internal sealed class KeptPictures(IAssetSource source) : IAssetSource
{
    private const long MostBytes = 400 << 20;

    private readonly ConcurrentDictionary<string, SpriteSheet> _sheets = new(StringComparer.OrdinalIgnoreCase);
    private long _bytes;

    public object? Load(string path)
    {
        if (_sheets.TryGetValue(path, out var kept))
            return kept;

        var asset = source.Load(path);
        if (asset is SpriteSheet { Texture.Pixels: { } pixels } sheet && Interlocked.Add(ref _bytes, pixels.Length) < MostBytes)
            _sheets[path] = sheet;
        return asset;
    }
}
