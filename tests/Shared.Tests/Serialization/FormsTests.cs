/*
 * Checks which serialized forms the formatters of the shared library support, against the list in
 * Forms.txt. The list is read once into a static dictionary, and FormsOf asks the formatter that
 * Formatters.Find yields, by reflection, which methods it overrides, so nothing is serialized
 * here. One test goes through the list and then looks for record types that it lacks; the other
 * covers arrays, lists, dictionaries and nullables, whose forms follow from what they hold.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Constants.SubjugationDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Serialization;
using Qel.Shared.User;
using Qel.Shared.UserTeam;

namespace Qel.Shared.Tests.Serialization;

/// <summary>
/// A wrong name in the list throws while the static dictionary is built, and so does a type listed
/// twice; both tests then fail before their first assertion.
/// </summary>
public class FormsTests
{
    /// <summary>Of every named type the forms that it must have, in the lines "both|json|messagepack namespace names…".</summary>
    private static readonly Dictionary<Type, string> _named = (
        from line in File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "Serialization/Forms.txt"))
        let words = line.Split(' ')
        from name in words.Skip(2)
        select (Type: typeof(Records).Assembly.GetType($"{words[1]}.{name.Replace('.', '+')}", throwOnError: true)!, Forms: words[0]))
        .ToDictionary(entry => entry.Type, entry => entry.Forms);

    [Fact]
    public void Every_type_has_exactly_its_forms()
    {
        foreach (var (type, forms) in _named)
            Assert.True(forms == FormsOf(type), $"{type} has {FormsOf(type)} instead of {forms}");
        // The loop sees only listed types, so a new record that nobody listed is caught here.
        Assert.Empty(RecordTypes.All.Except(_named.Keys));
    }

    [Theory]
    [InlineData(typeof(MstWordRecord[]), "both")]
    [InlineData(typeof(NicePlayData[][]), "both")]
    [InlineData(typeof(List<byte[]>), "both")]
    [InlineData(typeof(List<LoginBonusData>), "both")]
    [InlineData(typeof(Dictionary<EnumSubParamType, long>), "both")]
    [InlineData(typeof(Dictionary<long, List<TeamMissionData>>), "both")]
    [InlineData(typeof(Dictionary<string, int>), "both")]
    [InlineData(typeof(SubjugationRewardStatus?), "both")]
    [InlineData(typeof(DateTimeOffset?), "both")]
    [InlineData(typeof(long[]), "both")]
    [InlineData(typeof(BattleCommonUtils), "none")] // no record
    [InlineData(typeof(FormsTests), "none")]
    [InlineData(typeof(LateRequest), "none")] // derived from a record, but not marked
    public void Collections_have_the_forms_of_what_they_hold(Type type, string forms) => Assert.Equal(forms, FormsOf(type));

    /// <summary>
    /// A formatter that overrides neither method counts as "none", just as a missing formatter
    /// does.
    /// </summary>
    private static string FormsOf(Type type) => Formatters.Find(type) is not { } formatter ? "none"
        : (Has(formatter, "Pack"), Has(formatter, "WriteJson")) switch
        {
            (true, true) => "both",
            (true, false) => "messagepack",
            (false, true) => "json",
            _ => "none",
        };

    /// <summary>The base class refuses what a formatter doesn't override.</summary>
    private static bool Has(Formatter formatter, string method) =>
        formatter.GetType().GetMethod(method)!.DeclaringType is not { IsGenericType: true } declaring
            || declaring.GetGenericTypeDefinition() != typeof(Formatter<>);

    private sealed class LateRequest : ProtocolCmdAppRequest;
}
