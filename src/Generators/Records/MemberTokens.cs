/*
 * Chooses the code snippets that write and read a value of a given type in MessagePack and JSON.
 * Of tries enums first, then the built-in types, then Other, which knows some system types by name
 * and leaves the rest to the type's Formatter. Write snippets are format strings that Pack and
 * WriteJson fill in; read snippets are used as they stand.
 */
using Microsoft.CodeAnalysis;

namespace Qel.Generators;

/// <summary>How a value of a type is written and read; {0} is the value.</summary>
internal sealed class MemberTokens(string pack, string unpack, string writeJson, string readJson)
{
    public string Pack(string value) => string.Format(pack, value);

    public string Unpack { get; } = unpack;

    public string WriteJson(string value) => string.Format(writeJson, value);

    public string ReadJson { get; } = readJson;

    public static MemberTokens Of(ITypeSymbol type)
    {
        var name = NameOf(type);
        // In MessagePack an enum travels as its underlying number: one over byte is cast to byte,
        // written, read by ReadByte and cast back. Its SpecialType is None, so further down it
        // would end up with a Formatter.
        if (type is INamedTypeSymbol { EnumUnderlyingType: { } number })
        {
            return new($"writer.Write(({NameOf(number)}){{0}})", $"({name})reader.Read{number.Name}()",
                "writer.WriteEnum({0})", $"reader.GetEnum<{name}>()");
        }

        // The range from SByte to Double takes in the whole numbers, decimal, float and double.
        // Char stands before it and goes to Other.
        return type.SpecialType switch
        {
            SpecialType.System_Boolean => new("writer.Write({0})", "reader.ReadBoolean()",
                "writer.WriteBooleanValue({0})", "reader.GetBoolean()"),
            SpecialType.System_String => new("writer.Write({0})", "reader.ReadString()",
                "writer.WriteStringValue({0})", "reader.GetString()"),
            SpecialType.System_DateTime => Own("Date"),
            >= SpecialType.System_SByte and <= SpecialType.System_Double => new("writer.Write({0})", $"reader.Read{type.Name}()",
                "writer.WriteNumberValue({0})", $"reader.Get{type.Name}()"),
            _ => Other(name),
        };
    }

    /// <summary>
    /// Drops the outer annotation, so string? and string share one name. A nullable value type is a
    /// type of its own and stays int?.
    /// </summary>
    public static string NameOf(ITypeSymbol type) =>
        type.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>
    /// System.Type has only a JSON writer, so a member of that type has to stay out of MessagePack
    /// and be computed.
    /// </summary>
    private static MemberTokens Other(string name) => name switch
    {
        "global::System.DateTimeOffset" => Own("DateOffset"),
        "global::System.TimeSpan" => Own("TimeSpan"),
        "global::System.Type" => new("", "", "writer.WriteStringValue({0}?.FullName)", ""),
        _ => new($"Formatter<{name}>.Instance.Pack(ref writer, {{0}})", $"Formatter<{name}>.Instance.Unpack(ref reader)",
            $"Formatter<{name}>.Instance.WriteJson(writer, {{0}})", $"Formatter<{name}>.Instance.ReadJson(ref reader)"),
    };

    private static MemberTokens Own(string kind) =>
        new($"writer.Write{kind}({{0}})", $"reader.Read{kind}()", $"writer.Write{kind}({{0}})", $"reader.Get{kind}()");
}
