/*
 * Builds the source text of Pack and Unpack for one record, or none if it is no class or is marked
 * as JSON-only. Pack writes a map header and then a key and a value per member; Unpack creates an
 * object, clears its defaults and fills it by key. Header count, keys and cases come from the same
 * filtered array, so an index means the same member in each.
 */
using Microsoft.CodeAnalysis;

namespace Qel.Generators;

/// <summary>A record in MessagePack: a map from the names of its members.</summary>
internal static class PackMethods
{
    public static string Write(INamedTypeSymbol record, Member[] all)
    {
        if (record.TypeKind != TypeKind.Class || Member.HasAttribute(record, "JsonOnlyAttribute"))
            return "";

        var type = MemberTokens.NameOf(record);
        var members = all.Where(member => !member.IsJsonOnly).ToArray();
        var writes = members.Select(member => $"""
                    writer.WriteString("{member.Name}"u8);
                    {member.Tokens.Pack($"value.{member.Name}")};

            """);
        // A new object already holds the values of its initializers. They are cleared so that a
        // key missing from the map reads as the type's default: a Level that starts at 1 comes
        // back as 0.
        var defaults = members.Where(member => member.HasDefault && !member.IsComputed).Select(member => $"""
                    value.{member.Name} = default!;

            """);
        // A computed member is written but gets no case. Its index stays taken, and default skips
        // its value.
        var reads = members.Select((member, i) => member.IsComputed ? "" : $"""
                            case {i}: value.{member.Name} = {member.Tokens.Unpack}; break;

            """);
        return $$"""
                private static readonly MemberKeys _keys = new({{string.Join(", ", members.Select(member => $"\"{member.Name}\""))}});

                public override void Pack(ref MessagePackWriter writer, {{type}}? value)
                {
                    if (value is null)
                    {
                        writer.WriteNil();
                        return;
                    }

                    writer.WriteMapHeader({{members.Length}});
            {{string.Concat(writes)}}    }

                public override {{type}}? Unpack(ref MessagePackReader reader)
                {
                    if (reader.TryReadNil())
                        return null;

                    var value = new {{type}}();
            {{string.Concat(defaults)}}        var next = 0;
                    for (var count = reader.ReadMapHeader(); count > 0; count--)
                    {
                        switch (_keys.Read(ref reader, ref next))
                        {
            {{string.Concat(reads)}}                default: reader.Skip(); break;
                        }
                    }
                    return value;
                }


            """;
    }
}
