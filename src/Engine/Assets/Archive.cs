/*
 * Reads named assets out of one seekable stream. The constructor reads the tail at the very end,
 * which says where the list lies, and then the list, so that entries can be found before any asset
 * is read. Read picks the format by the entry's kind, checks the stored bytes against their
 * checksum and only then lets the format parse them. Bytes are fetched through ReadAt, whose lock
 * lets threads share the one position of the stream.
 */
using System.Collections.Immutable;
using System.Text;

namespace Qel.Engine;

/// <summary>
/// A file of named things: pictures, meshes, sounds, texts. It reads from any stream that can seek, and only what is
/// asked for. Whatever is damaged is refused with its name, as <see cref="InvalidDataException"/>.
/// </summary>
public sealed class Archive : IDisposable
{
    /// <summary>No packing makes data smaller than this, so larger claims are forged.</summary>
    private const int BestRatio = 1100;
    private const int StripLength = 1 << 16;

    private readonly Stream _stream;
    private readonly Lock _lock = new();
    private readonly Dictionary<string, ArchiveEntry> _byName = new(StringComparer.OrdinalIgnoreCase);

    public Archive(Stream stream, string name = "archive")
    {
        (_stream, Name) = (stream, name);
        Entries = ReadList();
        // When names are equal or differ only in case, the last one written wins in Find; Entries
        // keeps them all.
        foreach (var entry in Entries)
            _byName[entry.Name] = entry;
    }

    public string Name { get; }

    /// <summary>What it holds, in the order of writing.</summary>
    public ImmutableArray<ArchiveEntry> Entries { get; }

    public static Archive Open(string path)
    {
        var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, bufferSize: 0);
        try
        {
            return new Archive(file, Path.GetFileName(path));
        }
        catch
        {
            // The constructor may refuse the file, and then nobody else holds the stream to close
            // it.
            file.Dispose();
            throw;
        }
    }

    public ArchiveEntry? Find(string name) => _byName.GetValueOrDefault(name);

    /// <summary>Reads one thing. Any thread may ask.</summary>
    public object Read(ArchiveEntry entry)
    {
        var format = AssetFormat.For(entry.Kind) ?? throw Damaged(entry.Name, $"unknown kind '{entry.Kind}'");
        using var reader = new BinaryReader(OpenEntry(entry));
        try
        {
            return format.Read(reader, entry.Name);
        }
        catch (Exception e) when (e is EndOfStreamException or ArgumentException or OverflowException)
        {
            throw Damaged(entry.Name, e.Message);
        }
    }

    public void Dispose() => _stream.Dispose();

    internal void ReadAt(long offset, Span<byte> bytes)
    {
        // Seeking and reading must be one step, or another thread could move the position in
        // between.
        lock (_lock)
        {
            _stream.Position = offset;
            _stream.ReadExactly(bytes);
        }
    }

    /// <summary>It is read or unpacked right to where it belongs, for pictures are large.</summary>
    private BufferedStream OpenEntry(ArchiveEntry entry)
    {
        // The checksum covers the bytes as stored, so a packed entry is checked before it is
        // unpacked.
        if (entry.IsPacked)
        {
            var packed = ReadStored(entry.Offset, entry.StoredLength, entry.Checksum, entry.Name);
            return new BufferedStream(new UnpackingStream(packed, entry.Length));
        }

        Span<byte> strip = stackalloc byte[StripLength];
        var sum = uint.MaxValue;
        // Reads the whole entry in strips only to check it; the stream returned below reads it
        // again. 150,000 bytes make strips of 65,536, 65,536 and 18,928. The running sum begins
        // with all bits set and is inverted at the end.
        for (var start = 0; start < entry.Length; start += StripLength)
        {
            var part = strip[..Math.Min(StripLength, entry.Length - start)];
            ReadAt(entry.Offset + start, part);
            sum = Checksum.Add(sum, part);
        }

        return ~sum == entry.Checksum ? new BufferedStream(new ArchiveStream(this, entry)) : throw Damaged(entry.Name, "wrong checksum");
    }

    private byte[] ReadStored(long offset, int length, uint? checksum, string part)
    {
        var bytes = GC.AllocateUninitializedArray<byte>(length);
        ReadAt(offset, bytes);
        return checksum is null || Checksum.Of(bytes) == checksum ? bytes : throw Damaged(part, "wrong checksum");
    }

    private ImmutableArray<ArchiveEntry> ReadList()
    {
        if (_stream.Length < ArchiveWriter.TailLength)
            throw Damaged("list", "too short");

        var end = _stream.Length - ArchiveWriter.TailLength;
        using var tail = new BinaryReader(new MemoryStream(ReadStored(end, ArchiveWriter.TailLength, checksum: null, "list")));
        var (start, length, checksum) = (tail.ReadInt64(), tail.ReadInt32(), tail.ReadUInt32());
        // The list must exactly fill the space up to the tail: in a file of 1,000 bytes the tail
        // begins at 980, so a list at 900 has to be 80 long. This also bounds the length before a
        // buffer of that size is allocated.
        if (tail.ReadUInt32() != ArchiveWriter.Magic || start < 0 || length < 0 || start + length != end)
            throw Damaged("list", "not an archive, or cut short");

        using var list = new BinaryReader(new MemoryStream(ReadStored(start, length, checksum, "list")), Encoding.UTF8);
        var entries = ImmutableArray.CreateBuilder<ArchiveEntry>();
        while (list.BaseStream.Position < length)
            entries.Add(ReadEntry(list, start));
        return entries.ToImmutable();
    }

    private ArchiveEntry ReadEntry(BinaryReader list, long end)
    {
        var entry = new ArchiveEntry(
            list.ReadString(), list.ReadString(), list.ReadInt64(), list.ReadInt32(), list.ReadInt32(), list.ReadUInt32());
        // Checked before any buffer is sized from these numbers. 10 stored bytes may claim at most
        // 11,000, and 0 stored bytes only 0. The cast to long keeps that product from overflowing.
        var isPossible = entry.Offset >= 0
            && entry.StoredLength >= 0
            && entry.Offset + entry.StoredLength <= end
            && entry.Length >= entry.StoredLength
            && entry.Length <= (long)entry.StoredLength * BestRatio;
        return isPossible ? entry : throw Damaged(entry.Name, "impossible place");
    }

    private InvalidDataException Damaged(string part, string why) => new($"{Name}: '{part}' is damaged: {why}.");
}
