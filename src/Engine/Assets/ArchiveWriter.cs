using System.Text;

namespace Qel.Engine;

/// <summary>
/// Writes an archive: the things one after the other, then the list of them, and at the very end where the list
/// begins. So a file that was cut short is noticed at once.
/// </summary>
public sealed class ArchiveWriter(Stream stream, bool packs = false) : IDisposable
{
    internal const uint Magic = 0x3141565A; // "ZVA1"
    internal const int TailLength = 20;

    private readonly List<ArchiveEntry> _entries = [];

    /// <summary>Adds a picture sheet, mesh, text or anything else that has a format.</summary>
    public void Add(string name, object asset) => Add(name, StoredAsset.Of(asset, packs));

    public void Add(string name, StoredAsset asset)
    {
        _entries.Add(new(name, asset.Kind, stream.Position, asset.Bytes.Length, asset.Length, Checksum.Of(asset.Bytes.Span)));
        stream.Write(asset.Bytes.Span);
    }

    public void Dispose()
    {
        using var memory = new MemoryStream();
        using (var list = new BinaryWriter(memory, Encoding.UTF8, leaveOpen: true))
        {
            foreach (var entry in _entries)
                Write(list, entry);
        }

        var bytes = memory.GetBuffer().AsSpan(0, (int)memory.Length);
        var start = stream.Position;
        stream.Write(bytes);
        using var tail = new BinaryWriter(stream);
        tail.Write(start);
        tail.Write(bytes.Length);
        tail.Write(Checksum.Of(bytes));
        tail.Write(Magic);
    }

    private static void Write(BinaryWriter list, ArchiveEntry entry)
    {
        list.Write(entry.Name);
        list.Write(entry.Kind);
        list.Write(entry.Offset);
        list.Write(entry.StoredLength);
        list.Write(entry.Length);
        list.Write(entry.Checksum);
    }
}
