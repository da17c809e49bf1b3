/*
 * Checks that the option windows survive refusals, empty answers and unreadable bytes. Each test
 * opens the menu or the home scene, changes the traffic through Wire.Answer, which replaces a
 * reply by request, or Wire.Spoil, which replaces its bytes by path, and then plays with clicks
 * and keys. Progress is measured by the number of open dialogs: 1 is the menu, 2 an entry on top
 * of it, 3 a message above that. Both hooks stay set until they are cleared, so tests reset them
 * before ordinary traffic has to work again.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using static Qel.Client.App.OptionDialogMain;

namespace Qel.Client.Tests;

/// <summary>What the options make of answers that say no, leave things out, or can't be read.</summary>
public sealed class BadAnswerTests() : HomeWorld(options: options => options with { StartPresents = 25 })
{
    private const string Receipt = "/api/presents/GetPresents";

    // The content type is the usual one, so it is the reading of the body that fails.
    private static readonly (string Type, byte[] Body) _garbage = ("application/x-msgpack", [1, 2, 3]);

    private static int Windows => Components.All<OvDialog>().Count;

    private static OptionDialogPresentBox? Box => Components.Find<OptionDialogPresentBox>();

    [Fact]
    public void Entries_open_again_after_any_answer()
    {
        // One unreadable answer for each of the three entries below.
        ExpectLog("can't be read", 3);
        OpenMenu();
        foreach (var (type, answer) in new (DialogType, Func<int, IProtocolCommonResponse>)[]
        {
            (DialogType.PresentBox, code => new ProtocolCmdAppGetPresentListResponse { ResCode = code }),
            (DialogType.Ranking, code => new ProtocolCmdAppLeagueGetRankingDataResponse { ResCode = code }),
            (DialogType.PlayInfomation, code => new ProtocolCmdAppUserGetBattleHistoryResponse { ResCode = code }),
        })
        {
            // Each entry goes through three rounds: refused with -1, accepted with 1 but empty,
            // and answered by the server with the bytes then spoiled. LookInto only returns once
            // the menu is alone again, so each round also proves that the entry could be opened
            // after the one before.
            Wire.Answer = _ => answer(-1);
            LookInto(type);
            Wire.Answer = _ => answer(1); // with nothing in it
            LookInto(type);
            Wire.Answer = _ => null;
            Wire.Spoil = _ => _garbage;
            LookInto(type);
            Wire.Spoil = _ => null;
        }

        // The empty and refused present lists must not have lowered the count.
        Assert.Equal(28, Data.PresentCount);
        Hand.Click(IconOf(DialogType.PresentBox));
        StepUntil(() => Box.IsAlive());
    }

    [Fact]
    public void Presents_that_came_without_a_word_are_gone_from_the_box()
    {
        ExpectLog("can't be read");
        OpenMenu();
        Hand.Click(IconOf(DialogType.PresentBox));
        StepUntil(() => Box.IsAlive());
        Step(30);
        // Only the receipt is spoiled, after the server has handed the presents out. The client
        // can't read what it got and has to find out by asking again.
        Wire.Spoil = path => path == Receipt ? _garbage : null;
        Hand.Click(Box!.SceneObject.GetBelow<OvButton>()!);
        StepUntil(() => Windows == 3);
        // Cleared before the message is confirmed, so that the list fetched afterwards can be
        // read.
        Wire.Spoil = _ => null;
        // Enter is pressed only while the message is up, so that it can't hit the box below. One
        // receipt takes 10 presents: 28 - 10 = 18.
        StepUntil(() =>
        {
            if (Windows == 3)
                Hand.Press(Key.Enter);
            return Data.PresentCount == 18;
        });
        StepUntil(() => Windows == 2 && !IsAsking);
        Step(20);
        Hand.Press(Key.Escape);
        StepUntil(() => Windows == 1);
    }

    [Fact]
    public void Settings_count_even_if_the_server_does_not_want_them()
    {
        OpenMenu();
        // Only the settings request is refused; null lets the others through to the server.
        Wire.Answer = request => request is ProtocolCmdAppUserGameSettingRequest
            ? new ProtocolCmdAppUserGameSettingResponse { ResCode = -1 }
            : null;
        Hand.Click(IconOf(DialogType.Setting));
        StepUntil(() => Windows == 2);
        Step(30);
        Hand.Press(Key.Escape);
        StepUntil(() => Windows == 1);
        Step(20);
        // A touch block left over from the refused request would lock the player out of the menu.
        Assert.False(Connecting.Instance.IsTouchBlocking);
        Run(GameSetting.ChangeLanguage(LanguageType.English));
        StepUntil(() => Scenes.Find(SceneNames.Title) is { IsLoaded: true });
    }

    [Fact]
    public void Who_changes_the_language_sees_that_it_takes_time()
    {
        var hasCome = false;
        GoHome();
        GameSetting.ContentOfLanguage = _ => LoadContent();
        // Taken before the change starts, to compare the very same elements while the new content
        // is still on its way.
        var texts = Components.All<Words>().Cast<Words>().ToDictionary(words => words, words => words.Text);
        Data.StartRoutine(GameSetting.ChangeLanguage(LanguageType.English));
        StepUntil(() => Connecting.Instance.IsSlow);
        Assert.True(Connecting.Instance.IsTouchBlocking);
        Assert.NotEmpty(texts);
        Assert.All(texts, text => Assert.Equal(text.Value, text.Key.Text));
        Assert.Equal(LanguageType.Japanese, GameSetting.Lang); // it changes with the texts, not before

        // The routine made from LoadContent is already running and waits for hasCome. Clearing the
        // hook only affects later changes.
        GameSetting.ContentOfLanguage = null;
        hasCome = true;
        StepUntil(() => Scenes.Find(SceneNames.Title) is { IsLoaded: true });
        Assert.False(Connecting.Instance.DispLoadingIcon || Connecting.Instance.IsTouchBlocking);

        IEnumerator LoadContent()
        {
            yield return Wait.Until(() => hasCome);
        }
    }

    private void OpenMenu()
    {
        GoHome();
        Hand.Click(HeaderManager.Instance.Option);
        StepUntil(() => Windows == 1);
        Step(30);
    }

    private static OptionMenuIcon IconOf(DialogType type) =>
        Components.All<OptionMenuIcon>().Cast<OptionMenuIcon>().Single(icon => icon.MenuId == type);

    // Opens an entry and gets back to the menu, whether it shows a window or a refusal. It needs
    // the menu to be the only window at the start.
    private static void LookInto(DialogType type)
    {
        Hand.Click(IconOf(type));
        StepUntil(() => Windows == 2 && !IsAsking);
        Step(30);
        StepUntil(() => !IsAsking); // what has opened may ask, too
        if (DialogManager.Instance.NowOpenSystemDialogNum > 0)
            Hand.Click(Shown<DialogButton>().Single().Button); // no other way leads past a refusal
        else
            Hand.Press(Key.Escape);
        StepUntil(() => Windows == 1);
        Step(20);
    }
}
