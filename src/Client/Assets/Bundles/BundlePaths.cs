using Qel.Shared.AssetBundle;

namespace Qel.Client.AssetBundle;

public static class BundlePaths
{
    /// <summary>A bundle's file has the usual extension unless its path has one of its own.</summary>
    public static string GetPathWithExt(string path) => Path.HasExtension(path) ? path : path + AssetBundleManager.Ext;

    /// <summary>The bundle that holds an asset, or the bundle itself, by its path without regard to case.</summary>
    public static AssetBundleNode? Find(this AssetBundleTree list, string name) =>
        list.IndexOf(name) is >= 0 and var index ? list.Nodes![index] : null; // the list was checked

    public static int IndexOf(this AssetBundleTree list, string name) =>
        list.Map is { } map && map.TryGetValue(name.ToLowerInvariant(), out var index) ? index : -1;

    /// <summary>The file here that holds a bundle.</summary>
    internal static string GetLocalPath(AssetBundleNode node) =>
        Path.Combine(AssetBundleManager.CachePath, GetPathWithExt(node.ObfuscatedPath.IsNullOrEmpty() ? node.Path! : node.ObfuscatedPath));
}
