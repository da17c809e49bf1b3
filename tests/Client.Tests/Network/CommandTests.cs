/*
 * Runs the commands of Data against a test server and checks what they change in the player's
 * record, in the missions and on the screen. Wire stands for the connection: Answer makes the
 * reply, Spoil replaces its type and bytes, Lost makes sendings fail and Log keeps the paths.
 * Front.Seen lists the dialogs and returns to the title, and Front.IsFree tells whether the player
 * can touch the screen. AnswerTo builds a matching reply for any request that has one. The later
 * tests turn to the stored account ids and the server's address.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Client.Network;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Client.Tests;

/// <summary>What answers do to the player's record, and what the player hears of them.</summary>
public sealed class CommandTests : ServerWorld
{
    /// <summary>
    /// Attributes can't hold delegates, so the test cases name their command by key. The functions
    /// make a new enumerator for each run, because one that has run to its end can't be used again.
    /// </summary>
    private static readonly Dictionary<string, Func<IEnumerator>> _commands = new()
    {
        ["train a card"] = () => Data.SendRequestCardLevelUp(1),
        ["buy"] = () => Data.SendRequestBuyShopItem(new()),
        ["pick from a pack"] = () => Data.SendRequestCardPackChoice(1),
        ["hand in a receipt"] = () => Data.Purchase("", "", ""),
        ["begin a pack"] = () => Data.SendRequestCardPackBeginOpen(1),
        ["promote a member"] = () => Data.SendTeamChangePositionRequest(1, 2),
        ["join a team"] = () => Data.SendTeamJoinRequest(1, ""),
        ["leave a team"] = () => Data.SendTeamLeftRequest(1),
        ["look at the team"] = () => Data.SendGetTeamDataRequest(),
        ["take a trophy"] = () => Data.SendGetTeamTrophyReward(1),
        ["open a gift"] = () => Data.SendTeamOpenGiftRequest(1),
        ["ask for help"] = () => Data.SendSupportSeekRequest(),
        ["change the profile"] = () => Data.SendSetUserProfile(ProfileType.Message, ""),
    };

    /// <summary>
    /// "told" means that the new record came with OnUpdateUserData, "quiet" that it came without
    /// it, and "missions" that MissionsChanged was raised. An empty string means that the answer
    /// changed nothing, even though it carried a record or missions. Joining a team, for example,
    /// takes the record on success and ignores it on refusal.
    /// </summary>
    [Theory]
    [InlineData("train a card", "quiet missions", "quiet missions")]
    [InlineData("buy", "quiet missions", "quiet missions")]
    [InlineData("pick from a pack", "quiet missions", "quiet missions")]
    [InlineData("hand in a receipt", "quiet", "quiet")]
    [InlineData("begin a pack", "told", "told")]
    [InlineData("promote a member", "told", "told")]
    [InlineData("join a team", "told", "")]
    [InlineData("leave a team", "", "")]
    [InlineData("look at the team", "told missions", "missions")]
    [InlineData("take a trophy", "told missions", "")]
    [InlineData("open a gift", "quiet missions", "")]
    [InlineData("ask for help", "missions", "missions")]
    [InlineData("change the profile", "missions", "missions")]
    public void Answers_change_what_they_should(string command, string onSuccess, string onRefusal)
    {
        Assert.Equal((onSuccess, onRefusal), (Changes(1), Changes(-1)));

        string Changes(int code)
        {
            var (isTold, hasMissions) = (false, false);
            Start();
            // The record starts without items and AnswerTo brings one, so a length of 1 shows that
            // the new record has arrived. The handler looks at the length itself, so an event
            // raised before the record is in place doesn't count as told.
            Data.User = new() { DisplayData = new() { UserName = "Alice" }, Items = [] };
            Data.OnUpdateUserData += () => isTold = Data.User.Items.Length == 1;
            Data.MissionsChanged += _ => hasMissions = true;
            Wire.Answer = request => AnswerTo(request, code);
            Run(_commands[command]());
            // The answer's record has no DisplayData, so the name must survive: parts that an
            // answer leaves out are kept from the old record.
            Assert.Equal("Alice", Data.User.DisplayData.UserName);
            var record = isTold ? "told" : Data.User.Items.Length == 1 ? "quiet" : "";
            return $"{record} {(hasMissions ? "missions" : "")}".Trim();
        }
    }

    [Theory]
    [InlineData(1, "")]
    [InlineData(-1, "")]
    [InlineData(2001, "")]
    [InlineData(-109, "")] // the title explains it
    [InlineData(-104, "ClientUpdate -104, title")]
    [InlineData(-108, "AccountMoved -108, title")]
    [InlineData(-113, "AccountMoved -113, title")]
    [InlineData(3001, "RemovedFromTeam 3001, title")]
    [InlineData(-100, "ServerError -100, title")]
    public void Each_code_brings_one_dialog_at_most(int code, string seen)
    {
        Wire.Answer = request => AnswerTo(request, code);
        var called = 0;
        // The callback gets the code even when the answer is a refusal or leads to the title, and
        // the call keeps the same code.
        var call = Run(Data.SendSetDeck(1, 2, [3], reply => called = reply.ResCode));
        Assert.Equal((code, code, seen), (called, call.ResCode, string.Join(", ", Front.Seen)));
        Assert.True(Front.IsFree);
    }

    /// <summary>
    /// Maintenance comes as JSON, and the text is picked by exact language: "en" wins although
    /// "en-GB" stands first. Without messages the dialog has no text. A web page leads straight to
    /// the title, and an unreadable answer is only logged.
    /// </summary>
    [Theory]
    [InlineData("application/json", """{"messages":[{"lang":"en-GB","msg":"no"},{"lang":"en","msg":"Back soon"}]}""", "Maintenance Back soon, title")]
    [InlineData("application/json", """{"messages":null}""", "Maintenance, title")]
    [InlineData("text/html", "<html>", "title")]
    [InlineData("application/x-msgpack", "garbage", "")]
    [InlineData("application/x-msgpack", "", "")]
    public void An_answer_that_is_none_ends_the_call(string type, string body, string seen)
    {
        GameSetting.Lang = LanguageType.English;
        Wire.Answer = request => AnswerTo(request, 1);
        Wire.Spoil = _ => (type, System.Text.Encoding.UTF8.GetBytes(body));
        ExpectLog("The server's answer can't be read", times: type == "application/x-msgpack" ? 1 : 0);
        ExpectLog("This is no answer of a game server", times: type == "text/html" ? 1 : 0);
        // The callback must not run at all here, unlike with a refusal that can be read. The
        // caller learns of the failure from IsRefused and from the missing Reply.
        var call = Run(Data.SendSetDeck(1, 2, [3], _ => Assert.Fail("There was no answer.")));
        Assert.Equal((true, null, seen), (call.IsRefused, call.Reply, string.Join(", ", Front.Seen)));
        Assert.True(Front.IsFree);
    }

    [Fact]
    public void A_call_whose_screen_has_gone_keeps_nobody_from_touching()
    {
        using var answer = new ManualResetEventSlim();
        // The reply is held back until the event is set, so the screen can disappear while the
        // request is under way.
        Wire.Answer = request =>
        {
            answer.Wait();
            return AnswerTo(request, 1);
        };
        var screen = Place(new Canvas());
        screen.StartRoutine(Data.SendSetDeck(1, 2, [3]));
        Step(3);
        Assert.False(Front.IsFree);
        screen.SceneObject.Destroy();
        Step();
        Assert.True(Front.IsFree);
        // Lets the waiting answer finish before the test ends.
        answer.Set();
    }

    [Fact]
    public void Nothing_goes_on_without_account_and_record()
    {
        Wire.Answer = request => AnswerTo(request, 1);
        // MessagePack never uses the byte 0xC1, so no answer can be read from it. Where a deck
        // command would only log this, registering, logging in and fetching the record each show
        // an error and go back to the title. The code is 0 because there was no reply to take one
        // from.
        Wire.Spoil = _ => ("application/x-msgpack", [0xC1]);
        ExpectLog("The server's answer can't be read", times: 3);
        Data.User = new() { Items = [] };
        Run(Data.Send(() => new ProtocolCmdRegisterUserRequest()));
        Run(Data.Login());
        Run(Data.SendGetUserData());
        Assert.Equal(["ServerError 0", "title", "ServerError 0", "title", "ServerError 0", "title"], Front.Seen);
        Assert.NotNull(Data.User);
    }

    [Fact]
    public void The_player_is_asked_to_look_at_the_network_now_and_then()
    {
        Wire.Answer = request => AnswerTo(request, 1);
        // Four sendings are lost and the fifth gets through, which makes five entries in the log
        // and one dialog on the way.
        Wire.Lost = 4;
        Assert.False(Run(Data.SendSetDeck(1, 2, [3])).IsRefused);
        Assert.Equal(["NetworkError"], Front.Seen);
        Assert.Equal(5, Wire.Log.Count);

        Wire.Lost = 4; // nobody waits for this one
        // With IgnoreErrorCheck the request is repeated just as often, from 5 entries to 10, but
        // no further dialog appears.
        var careless = new WebApiFramework { IgnoreErrorCheck = true };
        Run(careless.Post<ProtocolCmdRegisterKestoIdResponse>(new ProtocolCmdRegisterKestoIdRequest()));
        Assert.Equal((1, 10), (Front.Seen.Count, Wire.Log.Count));
    }

    [Fact]
    public void A_refused_record_changes_nothing()
    {
        Data.User = new() { Items = [] };
        var refusals = new List<int>();
        // None of these answers carries a record, so the old one must stay, even with code 1. The
        // three codes bring two callbacks, both with -1; neither -102 nor 1 is passed on.
        foreach (var code in new[] { -1, -102, 1 })
        {
            Wire.Answer = _ => new ProtocolCmdAppUserDataResponse { ResCode = code };
            Run(Data.SendGetUserData());
            Run(Data.SendGetUserData(callback: refusals.Add));
        }

        Assert.NotNull(Data.User);
        Assert.Equal([-1, -1], refusals); // an answer without a record is as good as a refusal
    }

    [Fact]
    public void State_machines_wait_for_commands_too()
    {
        Wire.Answer = request => AnswerTo(request, 1);
        var machine = new StateMachine<State>(State.Saving);
        machine.RegisterRoutine(State.Saving, Saving);
        StepUntil(() =>
        {
            // The machine advances only through Update, so it is called again and again until the
            // routine has set IsEnd.
            machine.Update();
            return machine.IsEnd;
        });

        IEnumerator Saving()
        {
            // The command has no reply yet when it is created. Yielding it makes the state wait
            // until the answer is there, and only then does IsRefused mean anything.
            var saved = Data.SendSetDeck(1, 2, [3]);
            Assert.Null(saved.Reply);
            yield return saved;
            machine.IsEnd = !saved.IsRefused;
        }
    }

    /// <summary>
    /// The flag under FinishedNowKey decides whether reports are sent. Thirteen seconds of download
    /// cover the second report, due after 12.
    /// </summary>
    [Theory]
    [InlineData(true, 2)] // after 2 and 12 seconds
    [InlineData(false, 0)]
    public void The_first_great_download_tells_how_fast_it_is(bool isFirst, int reports)
    {
        Wire.Answer = request => AnswerTo(request, 1);
        Config.Prefs.SetBool(Tips.FinishedNowKey, isFirst);
        Place(new Connecting { Bandwidth = () => 5 << 20 });
        Step();
        Tips.ShowPercent = true;
        Step(13 * Time.FrameRate);
        Tips.ShowPercent = false;
        // Sending takes a while after the download has ended, so the test waits for the expected
        // number of requests before it looks at their paths.
        StepUntil(() => Wire.Log.Count == reports && Front.IsFree);
        Assert.All(Wire.Log, path => Assert.Equal("/api/user/lifelog", path));
    }

    [Fact]
    public void Missions_are_asked_for_once_at_a_time_and_again_after_a_loss()
    {
        var lists = 0;
        Data.MissionsListed += _ => lists++;
        Wire.Answer = request => AnswerTo(request, 1);
        // The second call finds the first one under way and waits for it instead of sending its
        // own: one request, one list.
        var first = Data.StartRoutine(Data.GetMissionListData())!;
        Run(Data.GetMissionListData());
        StepUntil(() => first.IsOver);
        Assert.Equal((1, 1), (Wire.Log.Count, lists));

        // The spoiled answer adds a request but no list (2 and 1). The next call must send again
        // rather than wait for the failed one, which gives 3 and 2.
        Wire.Spoil = _ => ("application/x-msgpack", []);
        ExpectLog("The server's answer can't be read");
        Run(Data.GetMissionListData());
        Wire.Spoil = _ => null;
        Run(Data.GetMissionListData());
        Assert.Equal((3, 2), (Wire.Log.Count, lists));

        // The screen that asked is gone at once, but its request still completes and brings a list
        // (4 and 3). A further call is then free to send (5 and 4).
        var screen = Place(new Panel());
        screen.StartRoutine(Data.GetMissionListData());
        screen.SceneObject.DestroyNow();
        StepUntil(() => lists == 3 && Front.IsFree);
        Run(Data.GetMissionListData());
        Assert.Equal((5, 4), (Wire.Log.Count, lists));
    }

    [Fact]
    public void A_refused_step_leaves_the_tutorial_where_it_is()
    {
        TutorialManager.Step = TutorialStep.PreName;
        // On success the step is taken from NowCompStep in the answer. On refusal that field holds
        // Invalid and must not be taken over.
        foreach (var (code, answered, step) in new[]
        {
            (-1, TutorialStep.Invalid, TutorialStep.PreName),
            (1, TutorialStep.SetName, TutorialStep.SetName),
        })
        {
            Wire.Answer = _ => new ProtocolCmdAppTutorialCompleteResponse { ResCode = code, NowCompStep = answered };
            Run(Data.SendTutorialComplete(TutorialStep.SetName, skip: false));
            Assert.Equal(step, TutorialManager.Step);
        }

        // The player is already at SetName, so nothing is sent and the log stays at the two
        // requests from the loop.
        Run(Data.SendTutorialComplete(TutorialStep.SetName, skip: false)); // that is behind the player
        Assert.Equal(2, Wire.Log.Count);
    }

    [Fact]
    public void A_bet_is_open_until_its_battle_is_over()
    {
        Wire.Answer = request => AnswerTo(request, 1);
        // Without an open bet no request goes out.
        Run(Data.SendGetBetResult());
        Assert.Empty(Wire.Log);
        Run(Data.SendBet(7, 1, 1));
        Assert.True(Data.IsBetted);

        // Status 3 leaves the bet open and status 1 closes it. The order matters, because once the
        // bet is closed the result would no longer be asked for.
        foreach (var (status, isBetted) in new[] { (3, true), (1, false) })
        {
            Wire.Answer = _ => new ProtocolCmdAppGetBetResultResponse { ResCode = 1, Status = status };
            Run(Data.SendGetBetResult());
            Assert.Equal(isBetted, Data.IsBetted);
        }
    }

    /// <summary>
    /// The id is kept in Prefs and in Store. If both have one, the one in Prefs counts, and LoadIds
    /// writes the result to both, so a lost copy is restored.
    /// </summary>
    [Theory]
    [InlineData("first", "second", "first")]
    [InlineData("", "second", "second")]
    [InlineData("first", "", "first")]
    [InlineData("", "", "")]
    public void Either_file_is_enough_to_know_the_account(string first, string second, string id)
    {
        Config.Prefs.SetString("Default.AccountId", first);
        Config.Store.SetString("Default.AccountId", second);
        NetworkManager.LoadIds();
        Assert.Equal(id, NetworkManager.AccountId);
        Assert.Equal((id, id), (Config.Prefs.GetString("Default.AccountId"), Config.Store.GetString("Default.AccountId")));
    }

    /// <summary>Most of it can still be read then.</summary>
    [Fact]
    public void One_flipped_bit_in_the_settings_costs_nobody_the_account()
    {
        NetworkManager.SaveIds("me", "secret", "transfer");
        // The letters c (0x63) and k (0x6B) differ in one bit. Here Prefs doesn't win although it
        // has a value: after SaveIds, LoadIds can tell that this copy was changed, takes the one
        // from Store and repairs Prefs.
        Config.Prefs.SetString("Default.Uuid", "sekret");
        NetworkManager.LoadIds();
        Assert.Equal(("me", "secret", "transfer"), (NetworkManager.AccountId, NetworkManager.Uuid, NetworkManager.TransferId));
        Assert.Equal("secret", Config.Prefs.GetString("Default.Uuid"));
    }

    [Fact]
    public void Accounts_of_other_servers_are_kept()
    {
        foreach (var server in new[] { "Default", "Elsewhere" })
        {
            // The name is part of the key under which the ids are stored, so it has to be set
            // before loading or saving. For a server without an account LoadIds must give an empty
            // id, and not keep the one in memory from the server before.
            NetworkManager.SaveEnvName = server;
            NetworkManager.LoadIds();
            Assert.Equal("", NetworkManager.AccountId);
            NetworkManager.SaveIds($"me at {server}", "secret", "transfer");
        }

        NetworkManager.SaveEnvName = "Default";
        NetworkManager.LoadIds();
        Assert.Equal("me at Default", NetworkManager.AccountId);
    }

    /// <summary>
    /// The address comes in the message of a refused version check. The same host without https and
    /// a path without a host are ignored too, and the game then stays with Wire.Root.
    /// </summary>
    [Theory]
    [InlineData("https://127.0.0.1:7/game/", true)]
    [InlineData("http://127.0.0.1:7/", false)]
    [InlineData("https://elsewhere.example/", false)] // anybody could have said so, and would get the account's secret
    [InlineData("/game", false)]
    public void The_server_may_send_the_game_to_servers_that_it_trusts(string address, bool isFollowed)
    {
        Wire.Answer = _ => new ProtocolCmdResponse { ResCode = -1, Message = $$"""{"game":"{{address}}"}""" };
        Run(Data.SendVersionCheck());
        Assert.Equal(isFollowed ? address : Wire.Root.AbsoluteUri, NetworkManager.ServerUri!.AbsoluteUri);
    }

    [Theory]
    [InlineData("https://new.example/", true)]
    [InlineData("http://new.example/", false)]
    [InlineData("http://old.example/", false)]
    public void A_server_whose_certificate_was_checked_may_move(string address, bool isFollowed)
    {
        // The current address has https, so here another host is accepted as long as it has https
        // as well. Going back to http is refused even for the same host.
        NetworkManager.ServerUri = new("https://old.example/");
        Assert.Equal(isFollowed, NetworkManager.Follow(new() { Game = address, Icon = address }));
        Assert.Equal(isFollowed ? address : "https://old.example/", NetworkManager.ServerUri.AbsoluteUri);
    }

    /// <summary>Brings an item and a mission wherever there is a place for them.</summary>
    private static IProtocolCommonResponse AnswerTo(IProtocolCommonRequest request, int code)
    {
        var type = request.GetType();
        // The reply type is found by name, with Request replaced by Response in the same assembly.
        // A request without such a counterpart makes CreateInstance throw, as GetType returns
        // null.
        var name = type.FullName!.Replace("Request", "Response", StringComparison.Ordinal);
        var answer = Activator.CreateInstance(type.Assembly.GetType(name)!)!;
        foreach (var member in answer.GetType().GetProperties())
        {
            // Records and mission lists are recognised by their exact type and the code by its
            // name. Other properties keep their defaults, so a test that needs them builds its
            // answer itself.
            if (member.PropertyType == typeof(UserData))
                member.SetValue(answer, new UserData { Items = [new()] });
            else if (member.PropertyType == typeof(List<MissionData>))
                member.SetValue(answer, new List<MissionData> { new() });
            else if (member.Name == "ResCode")
                member.SetValue(answer, code);
        }

        return (IProtocolCommonResponse)answer;
    }

    private enum State
    {
        Saving,
    }
}
