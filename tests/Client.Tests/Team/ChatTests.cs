/*
 * Plays the team's chat page against a server that runs in the same process. Open brings the
 * player, who starts in a team, to the chat and waits until messages are there and no request is
 * under way. The tests then write and press through Hand, or change the server's data under its
 * Turn lock, and step until the page or the message log shows the result. Wire.Answer can hold
 * back or replace an answer; null leaves the request to the server.
 */
using System.Collections.Concurrent;
using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Server;
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests.Team;

/// <summary>The team's chat with a real server.</summary>
public sealed class ChatTests() : HomeWorld(options: options => options with { StartsInTeam = true, StartLeague = 3 })
{
    private static TeamChatDataManager Chat => TeamChatDataManager.Instance;

    private static InputField Field => TeamChatManager.Instance.SceneObject.GetBelow<InputField>()!;

    [Fact]
    public void What_the_player_writes_stays_until_the_team_has_it()
    {
        Open();
        Wire.Answer = request => request is ProtocolCmdAppChatMsgRequest { Msg: "one" }
            ? new ProtocolCmdAppChatMsgResponse { ResCode = (int)AppResCode.ContainedNgWord }
            : null;
        Write("one");
        StepUntil(() => Title is not null);
        // A window that is still opening takes no press, so it gets time before its button is
        // clicked.
        Step(30);
        Hand.Click(Shown<DialogButton>().Single().Button);
        StepUntil(() => Title is null);
        Assert.Equal("one", Field.Text);

        Wire.Answer = _ => null;
        // Enter is pressed again at each check while text is left in the field, because a single
        // press might come too early. Send is true in any case, so the count of own messages
        // decides.
        StepUntil(() => Send() && Own().Length == 1);
        Assert.Equal("", Field.Text);

        Write("two"); // while the last one has hardly gone
        StepUntil(() => Own().Length == 2);

        Wire.Lost = 2;
        Write("three");
        StepUntil(() => Own().Length == 3);
        // The whole list is compared, so a message that was sent again after a loss and arrived
        // twice would fail here.
        Assert.Equal(["one", "two", "three"], Own());
    }

    [Fact]
    public void A_silent_server_leaves_a_way_out()
    {
        Open();
        // Holds back the server's answer until the test sets it. The wait doesn't stop the world,
        // which goes on stepping meanwhile.
        using var isAnswered = new ManualResetEventSlim();
        Wire.Answer = request =>
        {
            if (request is ProtocolCmdAppChatMsgRequest)
                isAnswered.Wait();
            return null;
        };
        Write("late");
        StepUntil(() => Connecting.Instance.IsSlow);
        Hand.Press(Key.Escape);
        StepUntil(() => Title == Message.Get(MstMessageEnum.Confirmation));

        isAnswered.Set();
        // Nobody presses anything in the window: it has to go by itself once the answer is there,
        // and the message must have arrived once.
        StepUntil(() => Title is null && Own().Length == 1);
        Assert.False(IsAsking);
    }

    [Fact]
    public void What_comes_while_the_chat_is_open_is_no_news_for_the_footer()
    {
        Open();
        // A new member joins on the server, so the client learns of it only through the fetch that
        // follows.
        Wire.Server.Membership.Join(Wire.Server.Computers.FindFree(3).First(), UserDataSingleton.Instance.userData.TeamId);
        Run(TeamSceneParameters.Instance.SendGetTeamData(null, isForce: true));
        FooterManager.GetBatch(FooterManager.MenuType.Chat, out _, out var news);
        Assert.Equal(0, news);
    }

    [Fact]
    public void Who_has_no_team_any_more_has_no_news_in_its_chat()
    {
        Open();
        // A badge of 1 is saved first; without it the 0 further down would prove nothing.
        FooterManager.Instance.SetBatch(FooterManager.MenuType.Chat, CommonBatch.Type.Special, 1, isSave: true);
        Run(DataManager.Instance.SendTeamLeftRequest(UserDataSingleton.Instance.userData.UserId));
        UserDataSingleton.Instance.Recreate();
        TeamSceneParameters.Instance.ResetConfigData();
        FooterManager.GetBatch(FooterManager.MenuType.Chat, out _, out var news);
        Assert.Equal(0, news);

        // Nor has the team that he founds then.
        Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League);
        StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.League);
        Run(Data.SendTeamCreateRequest("なかよし", "よろしく！", "よろしく！", 0, (int)JoinCondition.ByRequest, "WORLD", (int)PlayStyle.Chillin, 1));
        Run(TeamSceneParameters.Instance.SendGetTeamData(null, isForce: true));
        // Makes sure that the new team is really there, so that the 0 below isn't merely that of a
        // player without a team.
        Assert.NotNull(TeamSceneParameters.Instance.TeamData);
        FooterManager.GetBatch(FooterManager.MenuType.Chat, out _, out news);
        Assert.Equal(0, news);
    }

    [Fact]
    public void Messages_without_a_look_are_no_reason_to_fetch_all_again()
    {
        Open();
        // The log is copied, because it grows while the test runs. The queue is a concurrent one
        // since answers are made outside the stepping test.
        var (known, asked) = (Chat.GetMsgLogs().ToArray(), new ConcurrentQueue<long>());
        ChatMsgType[] types = [ChatMsgType.SupportRequest, ChatMsgType.KumiteRequest, ChatMsgType.LeagueUp];
        // The new messages follow the last known index without a gap: if that is 10, they get 11,
        // 12 and 13.
        var news = types.Select((type, place) => new MsgData
        {
            Idx = known[^1].Idx + 1 + place, MsgType = (int)type, SendTime = TimeUtil.ServerTime.AddSeconds(place),
        }).ToArray();
        Wire.Answer = request =>
        {
            if (request is not ProtocolCmdAppChatMsgRequest { LastMsgIdx: var after })
                return null;

            // Notes from which index the client asks, then answers with what lies behind it. An
            // index of 0 would mean that it fetches the whole log again.
            asked.Enqueue(after);
            return new ProtocolCmdAppChatMsgResponse
            {
                ResCode = CommonResCode.Success,
                ChatMsgObjectList = [.. known.Concat(news).Where(message => message.Idx > after)],
            };
        };
        StepUntil(() =>
        {
            // Ends the pause between fetches at each check, so that five requests come together
            // quickly.
            Chat.ForceExpiredChatLogReloadInterval();
            return asked.Count > 4;
        });
        Assert.Equal(news[^1].Idx, Chat.GetMsgLogs()[^1].Idx);
        Assert.DoesNotContain(0, asked);
    }

    [Fact]
    public void News_of_a_trophy_leads_to_who_has_won_it()
    {
        Open();
        var (server, player) = (Wire.Server, Data.User!.DisplayData!);
        // The server may be at work on a request at this moment, so its data is changed only while
        // its turn is held.
        lock (server.Turn)
        {
            var message = TeamMessage.Of(player, ChatMsgType.TrophyUp, Sentence.HasWonTrophy, Mention.Of("ウッド"));
            server.Chat.Add(player.TeamId, message.WithPicture(1), server.Now);
        }

        Chat.ForceExpiredChatLogReloadInterval();
        // The client has to fetch the message first; only as the last one in the log is it sure to
        // be the one clicked below.
        StepUntil(() => Chat.GetMsgLogs()[^1].MsgType == (int)ChatMsgType.TrophyUp);
        Step(30);
        Hand.Click(Shown<TeamChatContentSysMsg>().Last().SceneObject.GetBelow<OvButton>()!);
        StepUntil(() => Shown<ProfileDialogMain>().Any());
    }

    /// <summary>The player reads why. Then he can go on, or go.</summary>
    [Theory]
    [InlineData(typeof(ProtocolCmdAppTeamSendGiftRequest))]
    [InlineData(typeof(ProtocolCmdAppTeamOpenGiftRequest))]
    [InlineData(typeof(ProtocolCmdAppTeamOfferAcceptRequest))]
    [InlineData(typeof(ProtocolCmdAppSupportSeekRequest))]
    [InlineData(typeof(ProtocolCmdAppSupportJoinRequest))]
    public void Late_refusals_leave_a_page_that_works(Type refused)
    {
        Open();
        CallFor(refused);
        using var isAnswered = new ManualResetEventSlim();
        Wire.Answer = request =>
        {
            // The exact class is compared, so that only the request under test is held and
            // refused. One response class serves all five cases, since only its code is set.
            if (request.GetType() != refused)
                return null;

            isAnswered.Wait();
            return new ProtocolCmdAppGetTeamDataResponse { ResCode = (int)AppResCode.InvalidParam };
        };
        var (steps, late, callIsOver) = (0, 0, Message.Get(MstMessageEnum.MatchingCanceled));
        StepUntil(() =>
        {
            if (Title == Message.Get(MstMessageEnum.Error) || Shown<Label>().Any(label => label.Text == callIsOver))
                return true;
            // The count rises only while a request is under way. At the 60th such step the answer
            // is let go, so the refusal comes late, with the page already waiting.
            if (IsAsking && ++late == 60)
                isAnswered.Set();
            if (++steps % 30 == 0) // what opens isn't pressed
                GoOn(refused);
            return false;
        });
        // The same presses now lead out of the windows that the refusal has left. They go on until
        // no title is shown.
        StepUntil(() =>
        {
            if (++steps % 30 == 0 && Title is not null)
                GoOn(refused);
            return Title is null;
        });
        // Writing a message and changing the page prove that the refusal hasn't blocked the chat.
        Write("one");
        StepUntil(() => Own().Length == 1);
        StepUntil(() =>
        {
            Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.League); // the page may just be asking for news
            return HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.League;
        });
    }

    /// <summary>Somebody in the team gives cause for this request.</summary>
    private void CallFor(Type request)
    {
        var (server, player) = (Wire.Server, Data.User!.DisplayData!);
        lock (server.Turn)
        {
            var companion = server.ProfileOf(server.Teams.MembersOf(player.TeamId).First(member => !member.IsPerson).UserId, default);
            // The post is set in each case. Sending a gift and seeking support need no more than
            // that, since the player begins them himself; the other three need a gift, an
            // applicant or a call from somebody else.
            server.Teams.SetPost(player.UserId, MstPostEnum.LEADER);
            if (request == typeof(ProtocolCmdAppTeamOpenGiftRequest))
                Server.Gifts.Send(server, player.TeamId, companion, 1);
            else if (request == typeof(ProtocolCmdAppTeamOfferAcceptRequest))
                server.Membership.Ask(server.Computers.FindFree(3).First(), player.TeamId, "よろしく！");
            else if (request == typeof(ProtocolCmdAppSupportJoinRequest))
                server.SupportCalls.Open(companion, player.TeamId);
        }

        // Without this the client would wait out its pause before it fetched what has just
        // happened.
        Chat.ForceExpiredChatLogReloadInterval();
    }

    /// <summary>Presses what leads to this request.</summary>
    private static void GoOn(Type request)
    {
        var window = Shown<OvDialog>().LastOrDefault();
        // An open window goes first: its last button is pressed, or a gift if it has no buttons.
        // Without a window the request decides which part of the page is pressed, and accepting an
        // applicant, the case left over, is found by its text.
        var button = window.IsAlive() ? window.Buttons is [.., var yes] ? yes.Button : Below<TeamChatGiftItem>()
            : request == typeof(ProtocolCmdAppTeamSendGiftRequest) ? Below<TeamChatGiftButton>()
            : request == typeof(ProtocolCmdAppSupportSeekRequest) ? Below<TeamChatSupportButton>()
            : request == typeof(ProtocolCmdAppTeamOpenGiftRequest) ? Below<TeamChatContentGift>(MstMessageEnum.EnableGet)
            : request == typeof(ProtocolCmdAppSupportJoinRequest) ? Below<TeamChatContentSupport>(MstMessageEnum.Support)
            : Shown<OvButton>().FirstOrDefault(button => button.Text == Words.Of("いいよ！"));
        // Nothing is pressed while a request is under way, so repeated calls don't send a second
        // one.
        if (button.IsAlive() && button.IsEnable && !IsAsking)
            button.Click();

        static OvButton? Below<T>(MstMessageEnum? text = null) where T : Component =>
            Shown<T>().SelectMany(part => part.SceneObject.GetAllBelow<OvButton>())
                .FirstOrDefault(button => text is null || button.Text == Message.Get(text.Value));
    }

    private void Open()
    {
        TutorialManager.KnowAll();
        Chat.ClearChatLogAll(); // that of another test's team, which had the same number
        GoHome();
        // Windows are closed and the change of page is asked for again at each check, until
        // messages are there and neither a request nor a window is left.
        StepUntil(() =>
        {
            CloseAll();
            Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.TeamChat); // home may refuse for a while after its start
            return Chat.GetMsgLogs().Count > 0 && !IsAsking && Title is null;
        });
        Step(40);
    }

    // The player's own text messages in the order of the log; other kinds of message are left out,
    // and a missing text counts as empty.
    private static string[] Own() =>
        [.. Chat.GetMsgLogs()
            .Where(message => message.MsgType == (int)ChatMsgType.Text && Chat.IsOwn(message.UserId))
            .Select(message => message.Msg ?? "")];

    private static void Write(string text)
    {
        // The click gives the field the keys, so it must come before the typing.
        Hand.Click(Field);
        Hand.Type(text);
        Hand.Press(Key.Enter);
    }

    // True even if nothing was pressed, so that it can stand in a condition without deciding it.
    private static bool Send()
    {
        if (Field.Text.Length > 0)
            Hand.Press(Key.Enter);
        return true;
    }
}
