/*
 * Gives a read-only view of one entry's stored bytes, with a position of its own counted from the
 * entry's start. Reads go through Archive.ReadAt, so several views can take turns on the archive's
 * single stream.
 */
namespace Qel.Engine;

/// <summary>One thing of an archive as it is stored there.</summary>
internal sealed class ArchiveStream(Archive archive, ArchiveEntry entry) : Stream
{
    public override bool CanRead => true;

    public override bool CanSeek => true;

    public override bool CanWrite => false;

    public override long Length => entry.StoredLength;

    public override long Position { get; set; }

    public override int Read(Span<byte> buffer)
    {
        // Cut to what is left: at 90 of 100 bytes, a buffer of 64 gets 10. At or beyond the end it
        // gets 0, which tells the reader that the stream is over.
        var part = buffer[..(int)Math.Min(buffer.Length, Math.Max(0, Length - Position))];
        archive.ReadAt(entry.Offset + Position, part);
        Position += part.Length;
        return part.Length;
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    /// <summary>
    /// The switch binds tighter than the plus, so it yields the base to which the offset is added.
    /// </summary>
    public override long Seek(long offset, SeekOrigin origin) => Position = offset + origin switch
    {
        SeekOrigin.Begin => 0,
        SeekOrigin.Current => Position,
        _ => Length,
    };

    public override void Flush()
    {
    }

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
}
