using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.ResCode;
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
        Wire.Answer = request => request is ProtocolCmdAppChatMsgRequest { Msg: "one" } ? new ProtocolCmdAppChatMsgResponse { ResCode = (int)AppResCode.ContainedNgWord } : null;
        Write("one");
        StepUntil(() => Title is not null);
        Step(30);
        Hand.Click(Shown<DialogButton>().Single().Button);
        StepUntil(() => Title is null);
        Assert.Equal("one", Field.Text);

        Wire.Answer = _ => null;
        StepUntil(() => Send() && Own().Length == 1);
        Assert.Equal("", Field.Text);

        Write("two"); // while the last one has hardly gone
        StepUntil(() => Own().Length == 2);

        Wire.Lost = 2;
        Write("three");
        StepUntil(() => Own().Length == 3);
        Assert.Equal(["one", "two", "three"], Own());
    }

    [Fact]
    public void A_silent_server_leaves_a_way_out()
    {
        Open();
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
        StepUntil(() => Title is null && Own().Length == 1);
        Assert.False(IsAsking);
    }

    private void Open()
    {
        TutorialManager.KnowAll();
        Chat.ClearChatLogAll(); // that of another test's team, which had the same number
        GoHome();
        StepUntil(() =>
        {
            CloseAll();
            Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.TeamChat); // home may refuse for a while after its start
            return Chat.GetMsgLogs().Count > 0 && !IsAsking && Title is null;
        });
        Step(40);
    }

    private static string[] Own() => [.. Chat.GetMsgLogs().Where(message => message.MsgType == (int)ChatMsgType.Text && Chat.IsOwn(message.UserId)).Select(message => message.Msg ?? "")];

    private static void Write(string text)
    {
        Hand.Click(Field);
        Hand.Type(text);
        Hand.Press(Key.Enter);
    }

    private static bool Send()
    {
        if (Field.Text.Length > 0)
            Hand.Press(Key.Enter);
        return true;
    }
}
