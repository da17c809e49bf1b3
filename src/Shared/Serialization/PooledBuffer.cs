using System.Buffers;

namespace Qel.Shared.Serialization;

/// <summary>A growing buffer for the time of one call. Each thread keeps one; larger memory is lent from the pool.</summary>
internal sealed class PooledBuffer : IBufferWriter<byte>, IDisposable
{
    /// <summary>Enough for nearly all messages, so that their buffer is never copied.</summary>
    private const int UsualSize = 65536;

    [ThreadStatic]
    private static PooledBuffer? _spare;

    private byte[] _bytes = new byte[UsualSize];
    private int _length;

    private PooledBuffer()
    {
    }

    public ReadOnlyMemory<byte> Written => _bytes.AsMemory(0, _length);

    public static PooledBuffer Take()
    {
        var buffer = _spare ?? new();
        _spare = null;
        return buffer;
    }

    public void Advance(int count) => _length += count;

    public Span<byte> GetSpan(int sizeHint = 0) => GetMemory(sizeHint).Span;

    public Memory<byte> GetMemory(int sizeHint = 0)
    {
        var needed = checked(_length + Math.Max(sizeHint, 1));
        if (needed > _bytes.Length)
            Grow(Math.Max(needed, (int)Math.Min(2L * _bytes.Length, Array.MaxLength)));
        return _bytes.AsMemory(_length);
    }

    public void Dispose()
    {
        _length = 0;
        if (_bytes.Length == UsualSize)
            _spare = this;
        else
            ArrayPool<byte>.Shared.Return(_bytes);
    }

    private void Grow(int size)
    {
        var larger = ArrayPool<byte>.Shared.Rent(size);
        Written.Span.CopyTo(larger);
        if (_bytes.Length > UsualSize)
            ArrayPool<byte>.Shared.Return(_bytes);
        _bytes = larger;
    }
}
