using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;
using Qel.Engine;
using Qel.Shared.AssetBundle;
using Qel.Shared.Serialization;

namespace Qel.Content.Kit;

/// <summary>The files that a content server gives out: bundles of assets and the list of them.</summary>
public sealed class BundleSet(string folder)
{
    public const string Extension = ".bdl";

    private readonly AssetBundleTree _list = new() { Map = [], Nodes = [] };

    /// <summary>Adds an archive as a bundle. Those that it needs have been added before.</summary>
    public void Add(string path, byte[] archive, params IEnumerable<string> needed)
    {
        var (map, nodes) = (_list.Map!, _list.Nodes!); // made above
        using var content = new Archive(new MemoryStream(archive), path);
        foreach (var asset in content.Entries.Select(entry => entry.Name).Append(path))
            map[asset.ToLowerInvariant()] = nodes.Count;
        nodes.Add(new AssetBundleNode
        {
            Path = path,
            Hash = Md5Of(archive),
            Sha256 = Convert.ToHexStringLower(SHA256.HashData(archive)),
            Size = archive.Length,
            Dependencies = [.. needed.Select(name => map[name.ToLowerInvariant()])],
        });
        var file = Path.Combine(folder, path + Extension);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!); // it lies in the folder
        File.WriteAllBytes(file, archive);
    }

    /// <summary>Names another asset that is made out of one in a bundle.</summary>
    public void AddAlias(string asset, string source)
    {
        if (_list.Map!.TryGetValue(source.ToLowerInvariant(), out var index)) // made above
            _list.Map[asset.ToLowerInvariant()] = index;
    }

    /// <summary>Clients read list and digest plain or packed.</summary>
    public void WriteList()
    {
        var list = Records.ToJson(_list);
        var sum = new AssetBundleCheckSum { Hash = Md5Of(list) };
        Write("files.json", list);
        Write("files.data", Records.Pack(_list));
        Write("sum.json", Records.ToJson(sum));
        Write("sum.data", Records.Pack(sum));
        Write("revision.txt", Encoding.ASCII.GetBytes(sum.Hash));
    }

    private void Write(string name, byte[] file) => File.WriteAllBytes(Path.Combine(folder, name), file);

    [SuppressMessage("Security", "CA5351", Justification = "It finds damage; against forgery SHA-256 stands beside it.")]
    private static string Md5Of(byte[] file) => Convert.ToHexStringLower(MD5.HashData(file));
}
