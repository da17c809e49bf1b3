/*
 * Describes the public instance properties and fields of a record, with the names, code snippets
 * and flags that the writers of MessagePack and JSON go by. Of(record) collects the symbols along
 * the chain of base classes and turns each into a Member through a private overload. InJson takes
 * that array and returns a longer list, with a translation added for each localized field. The
 * constructor is private, so members come from these two methods alone.
 */
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Qel.Generators;

/// <summary>A stored member of a record.</summary>
internal sealed class Member
{
    /// <summary>
    /// Matches the empty place between two words, so Replace inserts underscores and removes
    /// nothing. The first half splits after a small letter or digit, the second before the last
    /// capital of a run: userName gives user_Name, HTTPServer gives HTTP_Server.
    /// </summary>
    private static readonly Regex _wordStart = new("(?<=[a-z0-9])(?=[A-Z])|(?<=[A-Z])(?=[A-Z][a-z])");

    private Member(string name, ITypeSymbol type, string jsonName)
    {
        Name = name;
        Type = type;
        JsonName = jsonName;
        Tokens = MemberTokens.Of(type);
    }

    public string Name { get; }

    public ITypeSymbol Type { get; }

    public string JsonName { get; }

    public MemberTokens Tokens { get; }

    /// <summary>
    /// PackMethods drops such a member from the map and its keys; JSON keeps it.
    /// </summary>
    public bool IsJsonOnly { get; private set; }

    /// <summary>Its value follows from others: it is written, but not read.</summary>
    public bool IsComputed { get; private set; }

    /// <summary>The constructor gives it a value.</summary>
    public bool HasDefault { get; private set; }

    /// <summary>Of a stored text: the property that gives it translated, and its place in the JSON object.</summary>
    public (string Property, int JsonPosition)? Translation { get; private set; }

    /// <summary>Of a translation: the stored text behind it.</summary>
    public string? StoredIn { get; private set; }

    /// <summary>Properties before fields, a class's own members before those of its base.</summary>
    public static Member[] Of(INamedTypeSymbol record)
    {
        var classes = new List<INamedTypeSymbol>();
        // Object and ValueType have a SpecialType of their own, which ends the walk. An interface
        // has no base type, so only what it declares itself is found.
        for (var type = record; type is { SpecialType: SpecialType.None }; type = type.BaseType)
            classes.Add(type);
        // Asked of the record itself, so inherited members follow its naming too, whatever their
        // own class is marked with.
        var hasColumnNames = HasAttribute(record, "MasterTableAttribute") || HasAttribute(record, "MasterPackAttribute");
        var members = classes.SelectMany(type => type.GetMembers()).Where(IsStored).ToArray();
        return [.. members.OfType<IPropertySymbol>().Select(property => Of(property, hasColumnNames)),
            .. members.OfType<IFieldSymbol>().Select(field => Of(field, hasColumnNames))];
    }

    /// <summary>The members in the order of the JSON object: translations stand at places of their own.</summary>
    public static List<Member> InJson(Member[] members)
    {
        var all = members.ToList();
        // Positions count in the finished object, so the smallest must go in first. With a and b
        // stored, X for 0 and Y for 2, the list becomes X, a, b and then X, a, Y, b; the other way
        // round Y would end at 3. Insert throws if a position lies beyond the list's length at
        // that moment.
        foreach (var stored in members.Where(member => member.Translation is not null)
            .OrderBy(member => member.Translation!.Value.JsonPosition))
        {
            var (name, position) = stored.Translation!.Value;
            all.Insert(position, new(name, stored.Type, name) { StoredIn = stored.Name });
        }
        return all;
    }

    public static bool HasAttribute(ISymbol symbol, string name) => Attribute(symbol, name) is not null;

    /// <summary>
    /// Compares the bare class name without its namespace, and the ending "Attribute" must be
    /// given.
    /// </summary>
    public static AttributeData? Attribute(ISymbol symbol, string name) =>
        symbol.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.Name == name);

    private static bool IsStored(ISymbol member) =>
        member is { DeclaredAccessibility: Accessibility.Public, IsStatic: false, IsImplicitlyDeclared: false }
        && (member is IPropertySymbol { IsIndexer: false }
            || member is IFieldSymbol { IsFixedSizeBuffer: false } field && !HasAttribute(field.Type, "InlineArrayAttribute"));

    /// <summary>
    /// Generated code can't assign a property without a public setter, so that one counts as
    /// computed. Symbols don't tell of initializers, so HasDefault looks into the declaring syntax.
    /// </summary>
    private static Member Of(IPropertySymbol property, bool hasColumnNames) =>
        new(property.Name, property.Type, JsonNameOf(property, hasColumnNames))
        {
            IsJsonOnly = HasAttribute(property, "JsonOnlyAttribute"),
            IsComputed = property.SetMethod is not { DeclaredAccessibility: Accessibility.Public },
            HasDefault = property.DeclaringSyntaxReferences.Any(place =>
                place.GetSyntax() is PropertyDeclarationSyntax { Initializer: not null }),
        };

    private static Member Of(IFieldSymbol field, bool hasColumnNames)
    {
        var localized = Attribute(field, "LocalizedAttribute");
        return new(field.Name, field.Type, JsonNameOf(field, hasColumnNames))
        {
            Translation = localized is null ? null
                : ((string)localized.ConstructorArguments[0].Value!, (int)localized.NamedArguments.Single().Value.Value!),
        };
    }

    private static string JsonNameOf(ISymbol member, bool hasColumnNames)
    {
        if (Attribute(member, "JsonNameAttribute") is { } given)
            return (string)given.ConstructorArguments[0].Value!;
        // Underscores in front go first, so _userName becomes user_name and not _user_name.
        return hasColumnNames ? _wordStart.Replace(member.Name.TrimStart('_'), "_").ToLowerInvariant() : member.Name;
    }
}
