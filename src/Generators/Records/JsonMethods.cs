/*
 * Builds the source text of WriteJson and ReadJson for one record. Write emits the writer in the
 * order of the given members, then appends Read's text or, for an interface, the refusal. The
 * emitted reader looks up a key and switches on its index, so the key table and the cases must
 * come from the same list in the same order.
 */
using Microsoft.CodeAnalysis;

namespace Qel.Generators;

/// <summary>A record in JSON: an object. Interfaces are only written.</summary>
internal static class JsonMethods
{
    public static string Write(INamedTypeSymbol record, List<Member> members)
    {
        // A struct can't be null: its type gets no question mark and its writer no null branch,
        // and its reader throws where that of a class returns null.
        var isStructure = record.TypeKind == TypeKind.Struct;
        var type = MemberTokens.NameOf(record) + (isStructure ? "" : "?");
        var writes = members.Select(member => $"""
                    writer.WritePropertyName("{member.JsonName}"u8);
                    {member.Tokens.WriteJson($"value.{member.Name}")};

            """);
        return $$"""
                public override void WriteJson(Utf8JsonWriter writer, {{type}} value)
                {
            {{(isStructure ? "" : """
                    if (value is null)
                    {
                        writer.WriteNullValue();
                        return;
                    }


            """)}}        writer.WriteStartObject();
            {{string.Concat(writes)}}        writer.WriteEndObject();
                }

            {{(record.TypeKind == TypeKind.Interface ? Refuse(type) : Read(record, type, members))}}
            """;
    }

    /// <summary>
    /// A JSON null can still be returned as null. Anything else would need an object, and an
    /// interface can't be created.
    /// </summary>
    private static string Refuse(string type) => $"""
            public override {type} ReadJson(ref Utf8JsonReader reader) => reader.TokenType == JsonTokenType.Null ? null
                : throw new RecordFormatException("generated serializer for IInterface does not support deserialize.");

        """;

    private static string Read(INamedTypeSymbol record, string type, List<Member> members)
    {
        // A stored text wins over its translation, wherever they stand.
        var reads = members.Select((member, i) => member.IsComputed ? "" : $"""
                            case {i}: value.{member.StoredIn ?? member.Name} {(member.StoredIn is null ? "=" : "??=")} {member.Tokens.ReadJson}; break;

            """);
        // Computed members stay in the key table though they get no case, or the indexes after
        // them would shift. With keys A, B and C, of which B is computed, the cases are 0 and 2,
        // and B's value falls to default, which skips it.
        return $$"""
                private static readonly MemberKeys _jsonKeys = new({{string.Join(", ", members.Select(member => $"\"{member.JsonName}\""))}});

                public override {{type}} ReadJson(ref Utf8JsonReader reader)
                {
                    if (!reader.ReadObjectStart())
                        {{(record.TypeKind == TypeKind.Struct
                            ? "throw new RecordFormatException(\"typecode is null, struct not supported\")" : "return null")}};

                    var value = new {{MemberTokens.NameOf(record)}}();
                    var next = 0;
                    while (_jsonKeys.Read(ref reader, ref next, out var member))
                    {
                        switch (member)
                        {
            {{string.Concat(reads)}}                default: reader.Skip(); break;
                        }
                    }
                    return value;
                }

            """;
    }
}
