using Qel.Shared.AssetBundle;

namespace Qel.Client.AssetBundle;

/// <summary>Reads the content server's list. It names files to write, so it is looked at closely.</summary>
internal static class BundleList
{
    public static AssetBundleTree? Read(byte[] data, bool isJson = true)
    {
        try
        {
            var list = isJson ? Records.FromJson<AssetBundleTree>(data) : Records.Unpack<AssetBundleTree>(data);
            if (list is { Map: { } map, Nodes: { } nodes }
                && map.Values.All(index => IsIn(nodes, index))
                && nodes.TrueForAll(node => IsSound(node, nodes)))
            {
                return list;
            }

            Log.Error("The list of bundles is refused: it leads out of their folder, or to bundles that don't exist.");
        }
        catch (RecordFormatException e)
        {
            Log.Error($"The list of bundles can't be read: {e.Message}");
        }

        return null;
    }

    private static bool IsSound(AssetBundleNode? node, List<AssetBundleNode> nodes) =>
        node is { Path: { Length: > 0 } path, Size: >= 0 }
        && IsInside(path)
        && IsInside(node.ObfuscatedPath ?? "")
        && (node.Dependencies ?? []).All(index => IsIn(nodes, index));

    private static bool IsIn(List<AssetBundleNode> nodes, int index) => index >= 0 && index < nodes.Count;

    /// <summary>A path that can't leave the folder that it is relative to, on any system.</summary>
    private static bool IsInside(string path) =>
        !path.StartsWith('/') && path.AsSpan().IndexOfAny("\\:\0") < 0 && !path.Split('/').Contains("..");
}
