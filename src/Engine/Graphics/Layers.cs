namespace Qel.Engine;

/// <summary>The layers by name. Cameras and picking take some of them.</summary>
public static class Layers
{
    private static readonly List<string> _names = ["Default"];

    /// <summary>Index of a layer; a new name gets the next free one.</summary>
    public static int Find(string name)
    {
        var index = _names.IndexOf(name);
        if (index >= 0)
            return index;
        if (_names.Count == 32)
            throw new InvalidOperationException($"There is no room for the layer '{name}'.");

        _names.Add(name);
        return _names.Count - 1;
    }

    /// <summary>Null where there is none.</summary>
    public static string? NameOf(int layer) => layer < _names.Count ? _names[layer] : null;

    /// <summary>The layers as a set, one bit for each.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            mask |= 1 << Find(name);
        return mask;
    }
}
