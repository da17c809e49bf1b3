using System.Collections.Immutable;
using System.Numerics;
using Qel.Engine;

namespace Qel.Content.Figures;

/// <summary>Where a figure's bones turn, in its own space.</summary>
public sealed class Skeleton(BoneNames names)
{
    private readonly Dictionary<string, Vector3> _pivots = [];

    public Vector3 this[Bone bone]
    {
        get => this[names.PathOf(bone)];
        set => _pivots[names.PathOf(bone)] = value;
    }

    public string PathOf(Bone bone) => names.PathOf(bone);

    /// <summary>A bare node, such as the place where an effect sits.</summary>
    public Vector3 this[string path]
    {
        get => _pivots.TryGetValue(path, out var place) ? place : path.Contains('/') ? this[Above(path)] : Vector3.Zero;
        set => _pivots[path] = value;
    }

    /// <summary>The nodes at the given paths and all between them, parents first.</summary>
    internal ImmutableArray<ModelNode> ToNodes(IEnumerable<string> paths)
    {
        var all = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var path in paths)
        {
            for (var each = path; each != ""; each = Above(each))
                all.Add(each);
        }

        return [.. all.Select(path => new ModelNode(
            path, this[path] - (Above(path) is { Length: > 0 } parent ? this[parent] : Vector3.Zero)))];
    }

    private static string Above(string path) => path[..Math.Max(0, path.LastIndexOf('/'))];
}
