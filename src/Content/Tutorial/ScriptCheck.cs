/*
 * Reads the finished tables and returns one sentence for each problem it finds, and nothing when
 * all checks pass. It follows the references from battles to scripts, from commands to their rows,
 * and from there to stories and pictures. Rows must have their numbers before it runs, because
 * commands are matched to them by Index. Mistakes in placing and drawing don't show up here:
 * Directions throws on those while a script is turned into commands.
 */
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Content.Portraits;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstBtltutCommandEnum;

namespace Qel.Content.Tutorial;

/// <summary>Finds scripts that would leave a player in the middle of a lesson.</summary>
internal static class ScriptCheck
{
    /// <summary>
    /// Compared with the length of the string, so spaces count too, and a text of exactly 40 still
    /// passes.
    /// </summary>
    private const int LongestJapanese = 40;
    private const int LongestEnglish = 80;

    /// <summary>Kinds of commands that say more in a table of their own.</summary>
    private static readonly Dictionary<MstBtltutCommandEnum, Type> _tables = new()
    {
        [DRAMA_PLAY] = typeof(MstBtltutCmdDramaCtrlRecord),
        [LOGIC_PLAY] = typeof(MstBtltutCmdLogicplayRecord),
        [TOWER_HP] = typeof(MstBtltutCmdTowerhpRecord),
        [CAMERA] = typeof(MstBtltutCmdCameraRecord),
        [CARD_DISPOSITION] = typeof(MstBtltutCmdCarddisposRecord),
        [CARD_DISPOSITION_INST] = typeof(MstBtltutCmdDisposinstRecord),
        [DRAW_INPUT_INST] = typeof(MstBtltutCmdDrawinstRecord),
        [DECK_INPUT] = typeof(MstBtltutCmdDeckinputRecord),
        [FADE] = typeof(MstBtltutCmdFadeRecord),
        [FOCUS] = typeof(MstBtltutCmdFocusRecord),
        [SHOW_PICTURE] = typeof(MstBtltutCmdShowpicRecord),
        [UI_INSTANTIATE] = typeof(MstBtltutCmdUiInstRecord),
        [WAIT] = typeof(MstBtltutCmdWaitRecord),
        [POPUP] = typeof(MstBtltutCmdPopupRecord),
    };

    /// <summary>
    /// One gap brings many reports: with the ids 0, 1, 3, 4 both 3 and 4 are out of place. Kinds
    /// missing from _tables, such as END, skip the row check, and a battle may leave a script name
    /// empty. A story needs at least one line, and its tag is looked up only if the row has one.
    /// </summary>
    public static IEnumerable<string> ProblemsOf(MasterTables tables)
    {
        // The order of this table matters: Id is compared with the place, and GroupBy keeps the
        // order, so Last gives the final command of a script.
        var commands = tables.Get<MstBtltutCommandTableRecord>();
        // Keyed by the Japanese text, as balloons are looked up by it. A lookup allows several
        // translations of one text and checks each. It gives none for an unknown or null key, so a
        // balloon without words, as Hush makes, passes.
        var words = tables.Get<MstWordRecord>().ToLookup(word => word.Name, word => word.En);
        return
        [
            .. commands.Where((command, place) => command.Id != place)
                .Select(command => $"Command {command.Id} isn't at its place: the numbers run from 0 without a gap."),
            .. from script in commands.GroupBy(command => command.Name)
               where script.Last().Type != END
               select $"Script {script.Key} has no end.",
            .. from battle in tables.Get<MstBtltutInitparamRecord>()
               from script in new[] { battle.CommandTable, battle.BattleResult }
               where !string.IsNullOrEmpty(script) && commands.All(command => command.Name != script)
               select $"Battle {battle.Value} asks for script {script}, which doesn't exist.",
            .. from command in commands
               where _tables.TryGetValue(command.Type, out var table) && tables.Get(table).All(row => row.Id != command.Index)
               select $"Script {command.Name}: {command.Type} has no row {command.Index}.",
            .. from story in tables.Get<MstBtltutCmdDramaCtrlRecord>()
               let lines = StoryBook.Stories.GetValueOrDefault(((MstTutorialDramaEnum)story.Drama).ToString(), [])
               where lines.Length == 0
                   || (story.Tag is { } tag
                       && !lines.Any(line => line.Command is { Command: DramaCommand.CommandType.Tag, Message: { } name } && name == tag))
               select $"There is no story {(MstTutorialDramaEnum)story.Drama} with tag '{story.Tag}'.",
            .. from balloon in tables.Get<MstBtltutCmdPopupRecord>()
               where balloon._text?.Length > LongestJapanese || words[balloon._text].Any(english => english?.Length > LongestEnglish)
               select $"Too long for a balloon: {balloon._text}",
            .. from picture in tables.Get<MstGymRecord>().SelectMany(lesson => new[] { lesson.Image, lesson.Image2 })
                   .Concat(tables.Get<MstBtltutCmdShowpicRecord>()
                       .SelectMany(page => new[] { page.Picture1, page.Picture2, page.Picture3 }))
               where !string.IsNullOrEmpty(picture) && !HelpPictures.Names.Contains(picture)
               select $"There is no help picture {picture}.",
        ];
    }
}
