/*
 * Wraps a seekable stream so that callers read and write plain bytes while the stream below holds
 * disguised ones. Read and Write pass the scrambler the position below and the length noted at
 * construction; without a scrambler, bytes go through unchanged. Position, seeking and length
 * belong to the stream below.
 */
using Qel.Client.Native;

namespace Qel.Client;

/// <summary>Shows a disguised stream as what it is, and disguises what is written.</summary>
public sealed class ScrambleStream(Stream baseStream, IScrambler? scrambler) : Stream
{
    /// <summary>
    /// Part of the pattern index in DefaultScrambler: with 11 pattern bytes and length 300,
    /// position 0 uses index 300 % 11 = 3.
    /// </summary>
    private readonly long _length = baseStream.Length;

    /// <summary>The stream below is closed with this one.</summary>
    public bool AutoDisposeBaseStream { get; set; } = true;

    public override bool CanRead => baseStream.CanRead;

    public override bool CanSeek => baseStream.CanSeek;

    public override bool CanWrite => baseStream.CanWrite;

    public override long Length => baseStream.Length;

    public override long Position { get => baseStream.Position; set => baseStream.Position = value; }

    public override void Flush() => baseStream.Flush();

    public override long Seek(long offset, SeekOrigin origin) => baseStream.Seek(offset, origin);

    public override void SetLength(long value) => baseStream.SetLength(value);

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override int Read(Span<byte> buffer)
    {
        // Taken before the read, which moves the position past these bytes.
        var position = baseStream.Position;
        var count = baseStream.Read(buffer);
        // A short read fills only count bytes, so the rest of the buffer stays untouched.
        scrambler?.Deobfuscate(buffer[..count], position, _length);
        return count;
    }

    public override void Write(byte[] buffer, int offset, int count)
    {
        // The caller's own bytes stay as they are.
        var disguised = buffer.AsSpan(offset, count).ToArray();
        scrambler?.Obfuscate(disguised, baseStream.Position, _length);
        baseStream.Write(disguised);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing && AutoDisposeBaseStream)
            baseStream.Dispose();
        base.Dispose(disposing);
    }
}
