using Microsoft.CodeAnalysis;

namespace Qel.Generators;

/// <summary>
/// What the messages of commands are given besides: a request names its path and its reply, a reply hands out what has
/// changed for the player, by whatever name it carries that.
/// </summary>
internal static class CommandMembers
{
    private const string Space = "global::Qel.Shared.Protocol.";

    public static IEnumerable<(string Interface, string Member)> Of(INamedTypeSymbol record)
    {
        if (Member.Attribute(record, "CommandAttribute")?.ConstructorArguments[1].Value is string path)
            yield return (RequestOf(record), $"string {Space}IRequest.Path => \"{path}\";");
        if (!record.AllInterfaces.Any(type => type.Name == "IProtocolCommonResponse"))
            yield break;

        foreach (var property in record.GetMembers().OfType<IPropertySymbol>())
        {
            var type = MemberTokens.NameOf(property.Type);
            if (ChangeIn(type, property.Name) is ({ } owner, var name))
                yield return (Space + owner, $"{type}? {Space}{owner}.{name} => {property.Name};");
        }
    }

    /// <summary>The common base of requests names no reply, as each of the others has its own.</summary>
    private static string RequestOf(INamedTypeSymbol record)
    {
        if (record.BaseType is { SpecialType: SpecialType.System_Object })
            return $"{Space}IRequest";

        var reply = record.ContainingNamespace.GetTypeMembers(record.Name.Replace("Request", "Response")).Single();
        return $"{Space}IRequest<{MemberTokens.NameOf(reply)}>";
    }

    private static (string? Interface, string Member) ChangeIn(string type, string name) => type switch
    {
        "global::Qel.Shared.User.UserData" when name.EndsWith("UserData", StringComparison.Ordinal) => ("IChangesUser", "ChangedUser"),
        "global::System.Collections.Generic.List<global::Qel.Shared.Constants.MissionDef.MissionData>"
            when name.StartsWith("MissionData", StringComparison.Ordinal) => ("IChangesMissions", "ChangedMissions"),
        _ => default,
    };
}
