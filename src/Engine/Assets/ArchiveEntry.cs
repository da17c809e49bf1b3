namespace Qel.Engine;

/// <summary>One thing in an archive and where it lies. Packed, it takes fewer bytes there than it has.</summary>
public sealed record ArchiveEntry(string Name, string Kind, long Offset, int StoredLength, int Length, uint Checksum)
{
    public bool IsPacked => StoredLength != Length;
}
