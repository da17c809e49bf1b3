using System.IO.Compression;

namespace Qel.Engine;

/// <summary>Unpacks one thing of an archive while it is read, from its beginning to its end.</summary>
internal sealed class UnpackingStream(byte[] packed, int length) : Stream
{
    private readonly DeflateStream _unpacker = new(new MemoryStream(packed), CompressionMode.Decompress);
    private long _unpacked;

    public override bool CanRead => true;

    public override bool CanSeek => true;

    public override bool CanWrite => false;

    public override long Length => length;

    /// <summary>A buffer that is closed goes back to what it hasn't handed out. There is only no reading from there.</summary>
    public override long Position { get; set; }

    public override int Read(Span<byte> buffer)
    {
        if (Position != _unpacked)
            throw new NotSupportedException("What is unpacked can't be read again.");

        var count = _unpacker.Read(buffer[..(int)Math.Min(buffer.Length, length - _unpacked)]);
        Position = _unpacked += count;
        return count;
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override long Seek(long offset, SeekOrigin origin) =>
        origin == SeekOrigin.Current ? Position += offset : throw new NotSupportedException();

    public override void Flush()
    {
    }

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            _unpacker.Dispose();
        base.Dispose(disposing);
    }
}
