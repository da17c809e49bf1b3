namespace Qel.Shared.AssetBundle;

/// <summary>List of downloadable bundles with its path index.</summary>
[Record]
public partial class AssetBundleTree
{
    /// <summary>Lower-case path to position in Nodes.</summary>
    public Dictionary<string, int>? Map { get; set; } = new();
    public List<AssetBundleNode>? Nodes { get; set; } = new();
}

[Record]
public partial class AssetBundleNode
{
    /// <summary>Relative to content folder and cache folder.</summary>
    public string? Path { get; set; }
    /// <summary>If set, the file to load in place of Path.</summary>
    public string? ObfuscatedPath { get; set; }
    /// <summary>File MD5, lower-case hexadecimal.</summary>
    public string? Hash { get; set; }
    /// <summary>File length in bytes.</summary>
    public long Size { get; set; }
    /// <summary>File content is scrambled.</summary>
    public bool ObfuscatedData { get; set; }
    /// <summary>Positions in Nodes of bundles needed too.</summary>
    public int[]? Dependencies { get; set; }
    /// <summary>File SHA-256, lower-case hexadecimal; lists without it are good too.</summary>
    public string? Sha256 { get; set; }
}

/// <summary>Digest of the bundle list; unread.</summary>
[Record]
public partial class AssetBundleCheckSum
{
    public string? Hash { get; set; }
}
