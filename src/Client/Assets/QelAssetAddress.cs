using Qel.Shared.AssetBundle;

namespace Qel.Client;

/// <summary>Where an asset is.</summary>
public interface IAssetAddress
{
    string Path { get; set; }

    int Hash { get; set; }

    /// <summary>The asset stays loaded for the whole run.</summary>
    bool Static { get; set; }

    /// <summary>The list that names the asset's bundle; null is the current one.</summary>
    AssetBundleTree? Bundles { get; set; }

    /// <summary>The bundle's place in that list; -1 while it isn't known.</summary>
    int Index { get; set; }
}

public sealed class QelAssetAddress(string path) : IAssetAddress
{
    public string Path { get; set; } = path;

    public int Hash { get; set; }

    public bool Static { get; set; }

    public AssetBundleTree? Bundles { get; set; }

    public int Index { get; set; } = -1;
}
