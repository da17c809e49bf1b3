using System.Collections.Immutable;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Rules;

namespace Qel.Server;

/// <summary>A team of the computers of one league, whose number is its id. It is always there, for people who look for company.</summary>
internal sealed record ComputerTeam(long League, JoinCondition Condition, int LeastPoints, PlayStyle Style, long Emblem)
{
    public static readonly ImmutableArray<ComputerTeam> All =
    [
        new(2, JoinCondition.Anybody, 0, PlayStyle.Chillin, 3)
        {
            Name = ("もりの なかま", "Wood Pals"), Comment = ("だれでも おいでよ！", "Everybody is welcome!"),
            Message = ("のんびり あつまる もりの チームです。はじめての人も どうぞ。", "We meet in the woods and take it easy. Beginners are welcome!"),
        },
        new(4, JoinCondition.ByRequest, 0, PlayStyle.Decent, 8)
        {
            Name = ("ひるね部", "Nap Club"), Comment = ("たたかって、ねる", "Fight, then nap"),
            Message = ("よく たたかい、よく ねむる チームです。ひとこと そえて もうしこんでね。", "We fight well and sleep well. Tell us a little about yourself!"),
        },
        new(8, JoinCondition.Anybody, 1000, PlayStyle.Decent, 14)
        {
            Name = ("きつねの一座", "Fox Troupe"), Comment = ("ぶたいで 会おう", "See you on stage"),
            Message = ("つよい なかまを さがしています。1000ポイントから 入れます。", "We're looking for strong friends. You need 1000 points to join."),
        },
        new(12, JoinCondition.ByRequest, 2000, PlayStyle.Thoroughly, 21)
        {
            Name = ("つきよの会", "Moonlight"), Comment = ("めざすは てっぺん", "Up to the top"),
            Message = ("てっぺんを めざす 人の 会です。 2000ポイントから もうしこめます。", "For players who want to reach the top. You need 2000 points to ask."),
        },
    ];

    public required (string Japanese, string English) Name { get; init; }

    public required (string Japanese, string English) Comment { get; init; }

    public required (string Japanese, string English) Message { get; init; }

    public static ComputerTeam? Find(long id) => All.FirstOrDefault(team => team.League == id);

    public string NameIn(LanguageType language) => ComputerName.Of(language == LanguageType.Japanese ? Name.Japanese : Name.English);

    public Team ToTeam() => Translate(
        new()
        {
            Id = League, Name = "", Comment = "", Message = "", Region = "WORLD", Condition = Condition,
            LeastPoints = LeastPoints, Style = (int)Style, Emblem = Emblem,
        },
        LanguageType.English);

    public Team Translate(Team team, LanguageType language)
    {
        var isJapanese = language == LanguageType.Japanese;
        return team with
        {
            Name = NameIn(language),
            Comment = isJapanese ? Comment.Japanese : Comment.English,
            Message = isJapanese ? Message.Japanese : Message.English,
        };
    }
}
