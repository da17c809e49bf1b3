namespace Qel.Engine;

/// <summary>The cue sheets at hand. Several players may register the same one; it goes with the last.</summary>
public static class CueSheets
{
    private static readonly Cue _silence = new("", new Take(Wave.Silence));
    private static readonly List<(CueSheet Sheet, string Path)> _registered = [];

    /// <summary>
    /// Registers a sheet under a name, from a file or an asset and, if given, another one with the sounds. Null when
    /// they are missing or damaged.
    /// </summary>
    public static CueSheet? Add(string name, string path, string? wavePath = null)
    {
        try
        {
            var sheet = _registered.Find(entry => entry.Path == path && entry.Sheet.Name == name).Sheet
                ?? CueSheet.Read(name, Read(path), wavePath is null ? null : Read(wavePath));
            _registered.Add((sheet, path));
            return sheet;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"No cue sheet '{name}' from {path}: {e.Message}");
            return null;
        }
    }

    /// <summary>Takes back one registration. What is playing goes on to its end.</summary>
    public static void Remove(string name)
    {
        var index = _registered.FindIndex(entry => entry.Sheet.Name == name);
        if (index >= 0)
            _registered.RemoveAt(index);
    }

    /// <summary>The cue of that name, from the sheet that came last.</summary>
    internal static Cue Find(string name)
    {
        for (var i = _registered.Count - 1; i >= 0; i--)
        {
            if (_registered[i].Sheet.Find(name) is { } cue)
                return cue;
        }

        Log.Warn($"No cue '{name}' in the registered sheets.");
        return _silence;
    }

    internal static void Clear() => _registered.Clear();

    /// <summary>Past the assets that are kept: sheets come and go.</summary>
    private static byte[] Read(string path) =>
        File.Exists(path) ? File.ReadAllBytes(path)
        : Assets.Read(path) as byte[] ?? throw new FileNotFoundException("There is no such file.");
}
