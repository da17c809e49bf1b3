using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Qel.Engine;

/// <summary>
/// All assets of the running game by path, without regard to case. One that is asked for again is the same object.
/// What no source has is replaced by something that nobody overlooks, and logged once.
/// </summary>
public static class Assets
{
    private static readonly ConcurrentDictionary<string, Lazy<object?>> _loaded = new(StringComparer.OrdinalIgnoreCase);
    private static IAssetSource[] _sources = [];

    /// <summary>Adds a source; those that came earlier are asked first. What is loaded stays.</summary>
    public static void Add(IAssetSource source)
    {
        _sources = [.. _sources, source];
        ForgetMissing();
    }

    /// <summary>Adds a source while the game runs and asks it first. What is loaded stays.</summary>
    public static void Mount(IAssetSource source)
    {
        _sources = [source, .. _sources];
        ForgetMissing();
    }

    /// <summary>Leaves a source, and drops what was loaded under the given paths.</summary>
    public static void Unmount(IAssetSource source, IEnumerable<string> paths)
    {
        _sources = [.. _sources.Where(other => other != source)];
        foreach (var path in paths)
            _loaded.TryRemove(path, out _);
    }

    /// <summary>Leaves all sources.</summary>
    public static void Clear()
    {
        _sources = [];
        Forget();
    }

    /// <summary>Drops what was loaded, so that it is read anew when asked for.</summary>
    public static void Forget() => _loaded.Clear();

    /// <summary>Drops one asset that is rarely seen. Who holds it keeps it.</summary>
    public static void Forget(string path) => _loaded.TryRemove(path, out _);

    /// <summary>Drops the pictures that nobody holds any more, and collects them.</summary>
    public static void ForgetUnused()
    {
        var sheets = TakeSheets();
        GC.Collect();
        foreach (var (_, (path, sheet)) in sheets)
            _loaded.TryAdd(path, sheet);
    }

    /// <summary>The asset at a path, or null. A sheet with one picture is also that picture.</summary>
    public static T? Find<T>(string path) where T : class => As<T>(Load(path));

    public static T Get<T>(string path) where T : class => Find<T>(path) ?? Placeholders.Get<T>(path);

    /// <summary>A picture of a sheet.</summary>
    public static Sprite GetSprite(string sheet, string name) =>
        Find<SpriteSheet>(sheet)?.Find(name) ?? Placeholders.Get<Sprite>($"{sheet}/{name}");

    /// <summary>Reads an asset on another thread.</summary>
    public static AssetLoad<T> Load<T>(string path) where T : class => new(Task.Run(() => Find<T>(path)));

    /// <summary>What is still being read may have asked too few sources.</summary>
    private static void ForgetMissing()
    {
        foreach (var (path, asset) in _loaded)
        {
            if (asset is not { IsValueCreated: true, Value: not null })
                _loaded.TryRemove(path, out _);
        }
    }

    /// <summary>A sheet stays in the answer as long as somebody holds one of its pictures, and with it the texture.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static ConditionalWeakTable<Texture, Tuple<string, Lazy<object?>>> TakeSheets()
    {
        var sheets = new ConditionalWeakTable<Texture, Tuple<string, Lazy<object?>>>();
        foreach (var (path, asset) in _loaded)
        {
            if (asset is { IsValueCreated: true, Value: SpriteSheet sheet } && sheets.TryAdd(sheet.Texture, Tuple.Create(path, asset)))
                _loaded.TryRemove(path, out _);
        }

        return sheets;
    }

    private static object? Load(string path) =>
        _loaded.GetOrAdd(path, static path => new Lazy<object?>(() => Read(path))).Value;

    /// <summary>Reads an asset anew, whether it is kept or not.</summary>
    internal static object? Read(string path)
    {
        foreach (var source in _sources)
        {
            if (source.Load(path) is { } asset)
                return asset;
        }

        return null;
    }

    private static T? As<T>(object? asset) where T : class => asset switch
    {
        T fitting => fitting,
        SpriteSheet sheet when typeof(T) == typeof(Sprite) => sheet.Sprites.FirstOrDefault() as T,
        SpriteSheet sheet when typeof(T) == typeof(Texture) => sheet.Texture as T,
        _ => null,
    };
}
