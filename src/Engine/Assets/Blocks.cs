/*
 * Stores an array of plain values as its item count and then its raw memory, and reads back that
 * same layout, so the field order of a type is part of the stored form.
 */
using System.Runtime.InteropServices;

namespace Qel.Engine;

/// <summary>Writes and reads whole arrays of plain values.</summary>
internal static class Blocks
{
    public static void WriteBlock<T>(this BinaryWriter writer, ReadOnlySpan<T> items) where T : unmanaged
    {
        writer.Write(items.Length);
        writer.Write(MemoryMarshal.AsBytes(items));
    }

    public static unsafe T[] ReadBlock<T>(this BinaryReader reader) where T : unmanaged
    {
        var count = reader.ReadInt32();
        var left = reader.BaseStream.Length - reader.BaseStream.Position;
        // The product is taken as a long, because 600 million items of 4 bytes would overflow an
        // int and slip past this check.
        if (count < 0 || (long)count * sizeof(T) > left)
            throw new EndOfStreamException($"{count} items don't fit into the {left} bytes that are left.");

        // The memory may start with leftovers, as ReadExactly either fills all of it or throws.
        var items = GC.AllocateUninitializedArray<T>(count);
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }
}
