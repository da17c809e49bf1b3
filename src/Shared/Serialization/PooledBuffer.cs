using System.Buffers;

namespace Qel.Shared.Serialization;

/// <summary>A growing buffer for the time of one call: its memory is lent from the pool.</summary>
internal sealed class PooledBuffer : IBufferWriter<byte>, IDisposable
{
    private byte[] _bytes = [];
    private int _length;

    public ReadOnlyMemory<byte> Written => _bytes.AsMemory(0, _length);

    public void Advance(int count) => _length += count;

    public Span<byte> GetSpan(int sizeHint = 0) => GetMemory(sizeHint).Span;

    public Memory<byte> GetMemory(int sizeHint = 0)
    {
        var needed = checked(_length + Math.Max(sizeHint, 1));
        if (needed > _bytes.Length)
            Resize(Math.Max(needed, (int)Math.Min(2L * _bytes.Length, Array.MaxLength)));
        return _bytes.AsMemory(_length);
    }

    public void Dispose() => Resize(0);

    private void Resize(int size)
    {
        var larger = size == 0 ? [] : ArrayPool<byte>.Shared.Rent(Math.Max(size, 4096));
        if (size > 0)
            Written.Span.CopyTo(larger);
        if (_bytes.Length > 0)
            ArrayPool<byte>.Shared.Return(_bytes);
        _bytes = larger;
    }
}
