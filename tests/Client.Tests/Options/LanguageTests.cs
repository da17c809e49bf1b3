/*
 * Switches the game to English and back to Japanese and looks for texts left over from the other
 * language. ReadOwnTexts first collects, from the word and message tables, the texts that belong
 * to one language alone. After each switch the game falls back to the title, so the test logs in
 * and goes home again before it walks through pages and dialogs. On each of them TextsAmong
 * compares the shown texts with the set of the language just left.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Client.Tests;

/// <summary>The player changes the language, and back again.</summary>
public sealed class LanguageTests() : HomeWorld(options: options => options with { SheetDay = 3, StartPresents = 3 })
{
    // Kept as factories because each window is opened once per language and needs a new element
    // and new contents each time.
    private static readonly Func<Dialog.Element>[] _windows =
    [
        () => new Dialog.Element<MissionDialogMain>(MstMessageEnum.Mission, () => new MissionDialogMain())
        {
            ContentsInit = contents => contents.Init(),
        },
        () => new Dialog.Element<SpecialMissionDialogMain>(MstMessageEnum.SpecialMission, () => new SpecialMissionDialogMain())
        {
            ContentsInit = contents => contents.Init(),
        },
        () => new Dialog.Element(MstMessageEnum.Option, () => new OptionDialogMain()),
        () => new Dialog.Element(MstMessageEnum.Opt_ItemList, () => new OptionDialogInventory()),
        () => new Dialog.Element(MstMessageEnum.Opt_Setting, () => new OptionDialogSetting()),
        () => new Dialog.Element(MstMessageEnum.Opt_Other, () => new OptionDialogOther()),
        () => new Dialog.Element<OptionDialogPresentBox>(MstMessageEnum.PresentBox, () => new OptionDialogPresentBox())
        {
            ContentsInit = contents => contents.Init(null),
        },
    ];

    [Fact]
    public void No_page_keeps_a_text_of_the_other_language()
    {
        var (japanese, english) = ReadOwnTexts();
        GoHome();
        // Each language is paired with the texts that must not appear in it: Japanese-only ones
        // while English is set, and the other way round.
        foreach (var (language, foreign) in new[] { (LanguageType.English, japanese), (LanguageType.Japanese, english) })
        {
            Run(GameSetting.ChangeLanguage(language));
            StepUntil(() => Scenes.Find(SceneNames.Title) is { IsLoaded: true });
            Run(LogIn(isNew: false));
            GoHome();
            foreach (var page in new[]
            {
                HomeMultiSceneManager.Scene.League, HomeMultiSceneManager.Scene.Deck, HomeMultiSceneManager.Scene.Shop,
            })
            {
                Pages.ChangePageImmediate((int)page);
                StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)page && Pages.IsEndFooterAnimation);
                // Gives the page time to fill in its texts; checked too early, it could pass with
                // nothing shown.
                Step(60);
                // Comparing with an empty list, rather than asserting a flag, puts the offending
                // texts into the failure message.
                Assert.Equal([], TextsAmong(foreign));
            }

            foreach (var window in _windows)
            {
                DialogManager.OpenModeless(window());
                StepUntil(() => Components.Find<OvDialog>() is not null);
                Step(60);
                Assert.Equal([], TextsAmong(foreign));
                // Closing is repeated on each step until no dialog is found, so the next window
                // starts from an empty screen.
                StepUntil(() =>
                {
                    CloseAll();
                    return Components.Find<OvDialog>() is null;
                });
            }
        }
    }

    private static IEnumerable<string> TextsAmong(HashSet<string> foreign) =>
        Components.All<TextElement>().Cast<TextElement>().Select(text => text.Text).Where(foreign.Contains).Distinct();

    /// <summary>The game's own texts that are written differently in the other language.</summary>
    private static (HashSet<string> Japanese, HashSet<string> English) ReadOwnTexts()
    {
        (string? Japanese, string? English)[] all =
        [
            .. MasterdataManager.All<MstClientWordRecord>().Select(word => (word.Jp, word.En)),
            .. MasterdataManager.All<MstWordRecord>().Select(word => (word.Jp, word.En)),
            .. MasterdataManager.All<MstMessageRecord>().Select(message => (message.Jp, message.En)),
        ];
        // A text that occurs in both languages, such as a word written alike in each, is dropped
        // from both sets, since seeing it proves nothing. Missing texts count as empty ones.
        var (japanese, english) = (all.Select(text => text.Japanese ?? "").ToHashSet(), all.Select(text => text.English ?? "").ToHashSet());
        return ([.. japanese.Except(english)], [.. english.Except(japanese)]);
    }
}
