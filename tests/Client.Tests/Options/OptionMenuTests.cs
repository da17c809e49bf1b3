/*
 * Plays through the option menu against a real server, from the button in the header to each entry
 * and back. OpenMenu and IconOf lead to an entry, and Windows tells how many dialogs and separate
 * web pages are open, the menu being one of them. Some tests replace single replies through
 * Wire.Answer; the others let the server speak. AwakeDialogType is static and names the entry to
 * reopen on the next arrival at home, so two tests check that it is used up or dropped.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Master;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static Qel.Client.App.OptionDialogMain;

namespace Qel.Client.Tests;

/// <summary>The options with a real server: what opens from them, and the way back.</summary>
public sealed class OptionMenuTests() : HomeWorld(options: options => options with { StartPresents = 3 })
{
    // A web page inside a dialog is not counted, as its dialog already is.
    private static int Windows =>
        Components.All<OvDialog>().Count + Components.All<WebViewWindow>().Count(page => page.SceneObject.GetAbove<OvDialog>() is null);

    [Fact]
    public void Every_entry_opens_once_and_leads_back()
    {
        OpenMenu();
        foreach (var icon in Icons)
        {
            Hand.Click(icon);
            Hand.Click(icon); // a double click
            // Anything above the menu ends the wait; the steps after it give a second window from
            // the double click time to show up.
            StepUntil(() => Windows > 1 && !IsAsking);
            Step(40);
            // The menu and one entry make 2, so a message for 3 reads "has opened 2 windows".
            Assert.True(Windows == 2, $"{icon.MenuId} has opened {Windows - 1} windows.");
            StepUntil(() => !IsAsking);
            Hand.Press(Key.Escape);
            StepUntil(() => Windows == 1);
            Step(10);
        }

        Hand.Press(Key.Escape);
        StepUntil(() => Windows == 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_number_on_the_button_leads_to_a_mark(bool hasLessonsBehindHim)
    {
        // Taken away before the menu opens, so that the marks are worked out without finished
        // lessons. Both cases expect the same marks.
        if (!hasLessonsBehindHim)
            Data.User!.Gyms = [];
        OpenMenu();
        Assert.Equal(hasLessonsBehindHim, TutorialManager.IsFinishedAllGym());
        Assert.Equal([$"{Data.PresentCount}"], MarksOn(HeaderManager.Instance.Option));
        // Over all icons there is a single mark, and the next line shows that it sits on the
        // present box.
        Assert.Equal(["!"], Icons.SelectMany(MarksOn));
        Assert.Equal(["!"], MarksOn(IconOf(DialogType.PresentBox)));
    }

    [Fact]
    public void The_number_on_the_button_goes_with_the_presents()
    {
        OpenMenu();
        Hand.Click(IconOf(DialogType.PresentBox));
        StepUntil(() => Components.Find<OptionDialogPresentBox>() is not null);
        Step(30);
        Hand.Click(Components.Find<OptionDialogPresentBox>()!.SceneObject.GetBelow<OvButton>()!);
        // The number must vanish while the menu stays open, without a new arrival at home.
        StepUntil(() => !MarksOn(HeaderManager.Instance.Option).Any());
        Assert.NotNull(Components.Find<OptionDialogMain>());
    }

    [Fact]
    public void Who_is_refused_hears_why_and_can_ask_again()
    {
        OpenMenu();
        Wire.Answer = request => request is ProtocolCmdAppLeagueGetRankingDataRequest
            ? new ProtocolCmdAppLeagueGetRankingDataResponse { ResCode = -1, Message = "Not now." }
            : null;
        Hand.Click(IconOf(DialogType.Ranking));
        StepUntil(() => Components.All<Label>().Any(label => ((Label)label).Text == "Not now."));
        Step(40);
        Hand.Click(Shown<DialogButton>().Single().Button); // no other way leads past a refusal
        StepUntil(() => Windows == 1);

        Wire.Answer = _ => null;
        Step(10);
        Hand.Click(IconOf(DialogType.Ranking));
        StepUntil(() => Components.Find<OptionDialogRanking>() is not null);
    }

    [Fact]
    public void Everybody_hears_of_presents_that_were_taken()
    {
        GoHome();
        // PresentList is filled by this request, and the handler is added only afterwards, so that
        // it counts the acceptance alone.
        Run(Data.SendGetPresentBoxItems(showConnect: true));
        var told = 0;
        Data.OnUpdateUserData += () => told++;
        Run(Data.SendPresentBoxAcceptance([Data.PresentList![0].PresentId]));
        Assert.Equal(1, told);
    }

    [Fact]
    public void Who_has_watched_one_of_his_battles_comes_back_to_them()
    {
        // Set before home loads, because the arrival there is what reads it.
        AwakeDialogType = DialogType.PlayInfomation;
        SequenceManager.Instance.LoadHome();
        StepUntil(() =>
        {
            // Other windows of the arrival are closed until the option menu is on top; closing
            // that as well would take the battle log away with it.
            if (Title != Message.Get(MstMessageEnum.Option))
                CloseAll();
            return Components.All<TitleRibbon>().Any(title => ((TitleRibbon)title).Text == Message.Get(MstMessageEnum.Opt_PlayInfomation));
        });
        // Having been used, it must be reset, or the next arrival would open the log again.
        Assert.Equal(DialogType.None, AwakeDialogType);
    }

    [Fact]
    public void Who_finds_that_a_battle_is_gone_is_not_led_back_to_the_log_later()
    {
        GoHome();
        AwakeDialogType = DialogType.PlayInfomation;
        // The server knows no battle 999, so the replay can't start and a window says so.
        HomeMatcihngManager.Instance.StartReplay(new ReplayInfo { BattleId = 999, BattleType = 1 });
        StepUntil(() => Windows > 0);
        StepUntil(() =>
        {
            // Closed again on each step until the matching manager is back in None.
            CloseAll();
            return HomeMatcihngManager.Instance.NowState == HomeMatcihngManager.State.None;
        });
        Assert.Equal(DialogType.None, AwakeDialogType);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(true, "ALL")]
    [InlineData(false, "nowhere")]
    [InlineData(false, "all", "nowhere")] // every row has to agree
    public void Countries_can_be_without_an_option(bool isOffered, params string[] countries)
    {
        // Without rows an option is offered everywhere. With rows, each has to allow the player's
        // country, and "all" does so in any case of letters: "ALL" passes, while "all" together
        // with "nowhere" fails.
        var table = new MasterTable<MstOptionEnableRecord>();
        var rows = countries.Select((country, index) => new MstOptionEnableRecord
        {
            Id = index + 1, OptionId = (long)MstOptionEnum.NIMB_INVITE, EnableCountryCode = country,
        });
        table.Initialize([.. rows], "");
        Assert.Equal(isOffered, table.IsEnable(DialogType.Invitation));
        // The rows name the invitation only, so options without rows must stay on offer.
        Assert.True(table.IsEnable(DialogType.Delivery) && table.IsEnable(DialogType.Help));
    }

    [Fact]
    public void A_comment_that_cannot_be_sent_can_be_corrected()
    {
        var sent = new List<ProtocolCmdAppChatMsgRequest>();
        Wire.Answer = request =>
        {
            if (request is not ProtocolCmdAppChatMsgRequest message)
                return null;

            // Keeps what would have been sent and answers in the server's place, so the battle
            // needn't exist there.
            sent.Add(message);
            return new ProtocolCmdAppChatMsgResponse { ResCode = 1 };
        };
        GoHome();
        DialogManager.OpenModeless(OptionDialogReplayShare.Ask(new ReplayInfo { BattleId = 7 }));
        Step(30);
        var field = Components.Find<OvInputField>()!;
        // The emoji makes the comment one that can't be sent; the window has to stay open with
        // nothing sent.
        field.Text = "🍄";
        Confirm();
        Step(20);
        Assert.Empty(sent);

        // An empty field is allowed: the placeholder text is sent in its place, as the message
        // below shows.
        field.Text = "";
        Confirm();
        StepUntil(() => Windows == 0);
        // Confirm presses three times, yet a single message may go out.
        var only = Assert.Single(sent);
        // MsgParam carries the battle's id, 7, so that the others can find the replay.
        Assert.Equal(
            ((int)ChatMsgType.ReplayShare, Message.Get(MstMessageEnum.ReplaySharePlaceholder), 7, -1),
            (only.MsgType, only.Msg, only.MsgParam, only.LastMsgIdx));
    }

    private static OptionMenuIcon[] Icons => [.. Components.All<OptionMenuIcon>().Cast<OptionMenuIcon>()];

    // Only running labels count, so a mark that has been switched off reads as no mark at all.
    private static IEnumerable<string> MarksOn(Element part) => part.SceneObject.GetAllBelow<CommonBatch>()
        .SelectMany(mark => mark.SceneObject.GetAllBelow<Label>()).Where(label => label.IsRunning).Select(label => label.Text);

    private static OptionMenuIcon IconOf(DialogType type) => Icons.Single(icon => icon.MenuId == type);

    // Presses OK several times within one step, as an impatient player would. The window must
    // still be found at each press.
    private static void Confirm()
    {
        for (var i = 0; i < 3; i++)
            Components.Find<OptionDialogReplayShare>()!.ExceptionalOk();
    }

    private void OpenMenu()
    {
        GoHome();
        Step(30); // windows of the arrival still close
        Hand.Click(HeaderManager.Instance.Option);
        StepUntil(() => Windows > 0);
        Step(30);
    }
}
