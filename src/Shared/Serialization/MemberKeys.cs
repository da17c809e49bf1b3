using System.Text;
using System.Text.Json;
using MessagePack;
using MessagePack.Internal;

namespace Qel.Shared.Serialization;

/// <summary>
/// The names of a record's members in write order. What is read was mostly written in the same order, so the search begins
/// at the member after the last one found.
/// </summary>
public sealed class MemberKeys(params string[] names)
{
    private readonly byte[][] _names = [.. names.Select(Encoding.UTF8.GetBytes)];

    /// <summary>Reads a key; -1 is a member that we don't know.</summary>
    public int Read(ref MessagePackReader reader, ref int next) => Find(CodeGenHelpers.ReadStringSpan(ref reader), ref next);

    /// <summary>Steps to the next member's value; false at the end of the object.</summary>
    public bool Read(ref Utf8JsonReader reader, ref int next, out int member)
    {
        member = -1;
        if (!reader.Read() || reader.TokenType != JsonTokenType.PropertyName)
            return false;

        member = Find(reader.ValueSpan, ref next); // as it is written: none of ours needs escapes
        return reader.Read();
    }

    private int Find(ReadOnlySpan<byte> name, ref int next)
    {
        for (var i = 0; i < _names.Length; i++)
        {
            var member = next + i < _names.Length ? next + i : next + i - _names.Length;
            if (!name.SequenceEqual(_names[member]))
                continue;

            next = member + 1;
            return member;
        }
        return -1;
    }
}
