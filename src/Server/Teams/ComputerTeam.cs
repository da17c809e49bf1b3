/*
 * Defines the fixed teams of computers and turns them into the Team records that the rest of the
 * server works with. Find tells by id whether a team is one of them. ToTeam makes the record with
 * English texts, and Translate puts the texts of another language into a record that exists
 * already.
 */
using System.Collections.Immutable;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Rules;

namespace Qel.Server;

/// <summary>A team of the computers of one league, whose number is its id. It is always there, for people who look for company.</summary>
internal sealed record ComputerTeam(long League, JoinCondition Condition, int LeastPoints, PlayStyle Style, long Emblem)
{
    /// <summary>
    /// The first number is both league and team id, so it must be unique: Find returns the first
    /// match. The third entry, for example, is team 8 for league 8, open to anybody from 1000
    /// points.
    /// </summary>
    public static readonly ImmutableArray<ComputerTeam> All =
    [
        new(2, JoinCondition.Anybody, 0, PlayStyle.Chillin, 3)
        {
            Name = ("もりのなかま", "Wood Pals"), Comment = ("だれでもおいでよ！", "Everybody is welcome!"),
            Message = ("のんびりあつまるもりのチームです。はじめての人もどうぞ。", "We meet in the woods and take it easy. Beginners are welcome!"),
        },
        new(4, JoinCondition.ByRequest, 0, PlayStyle.Decent, 8)
        {
            Name = ("ひるね部", "Nap Club"), Comment = ("たたかって、ねる", "Fight, then nap"),
            Message = ("よくたたかい、よくねむるチームです。ひとことそえて、もうしこんでね。", "We fight well and sleep well. Tell us a little about yourself!"),
        },
        new(8, JoinCondition.Anybody, 1000, PlayStyle.Decent, 14)
        {
            Name = ("きつねの一座", "Fox Troupe"), Comment = ("ぶたいで会おう", "See you on stage"),
            Message = ("つよいなかまをさがしています。1000ポイントから入れます。", "We're looking for strong friends. You need 1000 points to join."),
        },
        new(12, JoinCondition.ByRequest, 2000, PlayStyle.Thoroughly, 21)
        {
            Name = ("つきよの会", "Moonlight"), Comment = ("めざすはてっぺん", "Up to the top"),
            Message = ("てっぺんをめざす人の会です。2000ポイントからもうしこめます。", "For players who want to reach the top. You need 2000 points to ask."),
        },
    ];

    public required (string Japanese, string English) Name { get; init; }

    public required (string Japanese, string English) Comment { get; init; }

    public required (string Japanese, string English) Message { get; init; }

    /// <summary>
    /// Null means that the id belongs to no team of computers, which callers use as the test for
    /// that.
    /// </summary>
    public static ComputerTeam? Find(long id) => All.FirstOrDefault(team => team.League == id);

    /// <summary>
    /// Languages other than Japanese get the English name. Only names go through ComputerName.Of,
    /// not comments and messages.
    /// </summary>
    public string NameIn(LanguageType language) => ComputerName.Of(language == LanguageType.Japanese ? Name.Japanese : Name.English);

    /// <summary>
    /// The empty texts never leave this method, as Translate replaces all three.
    /// </summary>
    public Team ToTeam() => Translate(
        new()
        {
            Id = League, Name = "", Comment = "", Message = "", Region = "WORLD", Condition = Condition,
            LeastPoints = LeastPoints, Style = (int)Style, Emblem = Emblem,
        },
        LanguageType.English);

    /// <summary>
    /// Only the three texts change, in a copy. Everything else that the given team holds, such as
    /// its points or emblem, stays as it is.
    /// </summary>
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
