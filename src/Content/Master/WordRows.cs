/*
 * Gathers the texts of the other tables, in both languages, into one list of word records. Each
 * text becomes a row with its Japanese as the key name and its English beside it.
 */
using Qel.Content.Master.Battles;
using Qel.Content.Master.Missions;
using Qel.Content.Master.Pieces;
using Qel.Content.Master.Teams;
using Qel.Content.Tutorial;
using Qel.Shared.Master;
using Qel.Shared.Rules;

namespace Qel.Content.Master;

/// <summary>English for the texts that are written in code.</summary>
internal static class WordRows
{
    /// <summary>The words of the table in JSON come before.</summary>
    private const int FirstId = 100_001;

    /// <summary>
    /// Distinct compares both languages, so one Japanese text with two different translations stays
    /// as two rows. Numbers are given after that, from 100001 on without gaps.
    /// </summary>
    public static IEnumerable<IMasterRecord> All() => Texts().Distinct().Select((text, index) => new MstWordRecord
    {
        Id = FirstId + index, Name = text.Japanese, Jp = text.Japanese, En = text.English,
    });

    /// <summary>
    /// The order decides the numbers, so a text added early moves those after it. A table whose
    /// Texts are not listed here gets no English from these rows. Opponents' names pass through
    /// ComputerName.Of first, in both languages.
    /// </summary>
    private static IEnumerable<Text> Texts() =>
    [
        CardTexts.GoodTitle, CardTexts.WeakTitle, CardTexts.StoryTitle,
        .. Draws.Rows.Select(draw => CardTexts.LineOf(draw.Line)),
        .. Cast.Roles.Select(role => new Text(role.Name, role.English)),
        .. Cast.Towers.Concat(Cast.Cannons).Select(tower => new Text(tower.Name, tower.English)),
        .. CardTexts.All.SelectMany(TextsOf).OfType<Text>(),
        .. Stages.Rows.SelectMany(stage => new[] { stage.Name, stage.Description }),
        .. Opponents.ByStadium.SelectMany(group => group)
            .SelectMany(family => family.Names)
            .Select(name => new Text(ComputerName.Of(name.Japanese), ComputerName.Of(name.English))),
        .. SeasonRows.Texts, .. RivalRows.Texts, .. TriArenaRows.Texts, .. NicePlayRows.Texts, .. MissionRows.Texts,
        .. WebLinkRows.Texts, .. TipRows.Texts, .. StatusRows.Texts, .. RecommendDeckRows.Texts,
        .. TrophyRows.Texts,
        .. TutorialRows.Texts, .. LessonRows.Texts, .. NameRows.Texts,
        .. TitleRows.Texts,
    ];

    /// <summary>
    /// Entries may be null; the caller's OfType drops those.
    /// </summary>
    private static Text?[] TextsOf(CardText text) => [text.Name, text.Good, text.Weak, text.Story, text.DrawName, text.Draw];
}
