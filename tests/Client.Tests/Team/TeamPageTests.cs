/*
 * Walks through the life of a team as a player sees it: founding, asking to join, being accepted,
 * refused or removed, the tent, its closed places and its missions. A test usually brings the
 * server into some state first, by requests or directly through Wire.Server, then opens the page
 * and waits for what is shown. Wire.Answer stands in for single answers of the server, and null
 * lets the real one speak. Press and Answer work the buttons and windows. The order matters
 * throughout, because the client only learns of a change on the server when it asks or is told.
 */
using System.Globalization;
using Qel.Client.App;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Client.Gfx;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Server;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;
using Scene = Qel.Client.App.HomeMultiSceneManager.Scene;

namespace Qel.Client.Tests.Team;

/// <summary>Players found teams, find them and leave them, whatever the server says to it.</summary>
public sealed class TeamPageTests() : HomeWorld(options: server => server with { StartLeague = 5 })
{
    /// <summary>One of computers, which takes anybody.</summary>
    private const long OpenTeam = 2;

    private static UserDataMediator Player => UserDataSingleton.Instance.userData;

    // The tent may be drawn while a window is still open or a request is still out, so both must
    // be over before he counts as inside.
    private static bool IsInTent => Shown<TeamFunctionManager>().Any() && Title is null && !IsAsking;

    [Fact]
    public void Who_founds_a_team_comes_into_its_tent_until_he_leaves_it()
    {
        EnterPage();
        // Taken before the founding, to compare with what is left after it.
        var gold = Player.GetGold();
        StepUntil(() => Shown<TeamCreateManager>().Any() && !IsAsking);
        Step(30); // a window that opens isn't pressed
        // Pressed with the fields still empty: this brings a passing notice and no question, and
        // the form stays open.
        Press(MstMessageEnum.TeamCreateConfirmTitle);
        Assert.Contains(
            Shown<Modeless>(),
            notice => notice.SceneObject.GetBelow<Label>()!.Text == Message.Get(MstMessageEnum.TeamCreateRequireInputName));
        // Zip pairs the fields with the texts in the order they are shown, the name first and the
        // message last. The message therefore keeps the focus for the keys that follow.
        foreach (var (field, text) in Shown<OvInputField>().Zip(["もりの なかまたちと ゆかいな", "なかよし", "おいでよ！"]))
        {
            Hand.Click(field);
            Hand.Type(text);
        }

        Hand.Press(Key.Enter);
        Hand.Type("まってるよ！");
        Hand.Press(Key.Enter); // there is no third line

        Press(MstMessageEnum.TeamCreateConfirmTitle);
        Answer(MstMessageEnum.TeamCreateConfirmTitle);
        Answer(MstMessageEnum.Result);
        StepUntil(() => IsInTent);
        Assert.True(Player.IsLeader);
        // Ten characters are left of the name, the space among them.
        Assert.Equal("もりの なかまたちと", Player.TeamName); // it is cut
        // The first Enter made the break between the lines. The second one left no trace in what
        // the server keeps.
        Assert.Equal("おいでよ！\nまってるよ！", Wire.Server.Teams.Find(Player.TeamId)!.Message);
        Assert.Equal(gold - 50, Player.GetGold());

        // The button has no text of its own to look for here, so it is found upwards from the
        // label within it.
        Shown<TeamTopManager>().Single().SceneObject.GetBelow<PlainLabel>()!.SceneObject.GetAbove<OvButton>()!.Click();
        StepUntil(() => Shown<TeamInfoManager>().Any());
        Step(30);
        Press("はなれる");
        Answer(MstMessageEnum.TeamInfoLeftTitle);
        Answer(MstMessageEnum.Result);
        // Without a team, the page falls back to the form for founding one.
        StepUntil(() => Shown<TeamCreateManager>().Any() && !IsAsking);
        Assert.False(Player.IsJoinTeam);

        Step(30); // nor does it hear keys
        Hand.Press(Key.Escape);
        StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)Scene.League);
    }

    [Fact]
    public void Who_was_accepted_meanwhile_is_told_and_let_in()
    {
        Run(Data.SendTeamJoinRequest(OpenTeam, "よろしくね！"));
        // The server has him as a member already and only the client forgets it, so the page opens
        // as it would for a player without a team.
        Data.User!.DisplayData!.TeamId = 0; // he doesn't know it yet
        // The list of offers is the one answer that is made up. The data of the tent then come
        // from the server, which knows him as a member.
        Wire.Answer = request => request is ProtocolCmdAppTeamGetOfferListRequest
            ? new ProtocolCmdAppTeamGetOfferListResponse
            {
                ResCode = 1,
                OfferData = new() { TeamId = OpenTeam, Status = (int)TeamOfferStatusDef.Accepted },
            }
            : null;
        EnterPage();
        Answer(MstMessageEnum.Result);
        StepUntil(() => IsInTent);
        Assert.Equal(OpenTeam, Player.TeamId);
    }

    /// <summary>After a refusal he may be writing already how his own team shall be.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_asks_on_the_page_hears_the_answer_there(bool isAccepted)
    {
        EnterPage();
        StepUntil(() => Shown<TeamCreateManager>().Any() && !IsAsking);
        Step(30);
        // The rows of the ranking are on the tab with index 1.
        Shown<TeamDialogContent>().Single().Current(1);
        Step();
        // Compares only the end of the label, so whatever stands before the name doesn't matter.
        var team = Shown<TeamRankingItem>().First(row => row.SceneObject.GetBelow<PlainLabel>()!.Text!
            .EndsWith("ひるね部", StringComparison.Ordinal));
        team.SceneObject.GetBelow<OvButton>()!.Click();
        StepUntil(() => Shown<TeamInfoManager>().Any());
        Step(30);
        Press(MstMessageEnum.TeamDialogTitleJoinRequest);
        Answer(MstMessageEnum.TeamDialogTitleJoinRequest);
        StepUntil(() => Shown<TeamCreateManager>().Any() && !IsAsking);
        Step(30);
        var name = Shown<OvInputField>().First();
        // He starts to write before the decision falls, so that the refusal can be seen to leave
        // the field alone.
        Hand.Click(name);
        Hand.Type("もり");

        var server = Wire.Server;
        // The test changes the server's state from outside, so it holds the server's turn from
        // reading the offer until it is decided.
        lock (server.Turn)
        {
            // Single also checks that asking left exactly one offer.
            var offer = server.Offers.ListOf(Player.UserId).Single();
            var leader = server.ProfileOf(server.Teams.MembersOf(offer.TeamId)[0].UserId, default);
            if (isAccepted)
                server.Membership.Accept(offer, Data.User!.DisplayData!, leader);
            else
                server.Membership.Deny(offer, Data.User!.DisplayData!, leader);
        }

        if (isAccepted)
        {
            // An acceptance needs his yes, and takes him from the half-written form into the tent.
            Answer(MstMessageEnum.Result);
            StepUntil(() => IsInTent);
            return;
        }

        var refusal = Message.Get(MstMessageEnum.TeamOfferDeniedNotification);
        // A refusal comes only as a passing notice, which must not take the focus.
        StepUntil(() => Shown<Modeless>().Any(notice => notice.SceneObject.GetBelow<Label>()!.Text == refusal));
        Hand.Type("の");
        // The "もり" from before and the "の" after the notice stand together, so neither the text
        // nor the focus was lost.
        Assert.Equal("もりの", Shown<OvInputField>().First().Text);
        // The notice passes, but the tab with index 3 goes on telling of the refusal.
        Shown<TeamDialogContent>().Single().Current(3);
        Step();
        Assert.Equal(refusal, Shown<TeamOfferManager>().Single().SceneObject.GetBelow<Label>()!.Text);
    }

    [Theory]
    [InlineData(typeof(ProtocolCmdAppGetTeamDataRequest), true)]
    [InlineData(typeof(ProtocolCmdAppTeamRankingRequest), false)]
    [InlineData(typeof(ProtocolCmdAppTeamGetOfferListRequest), false)]
    public void Who_is_refused_at_the_door_reads_why_and_stands_at_the_league(Type refused, bool isMember)
    {
        // Only a member's page asks for the data of a team; the two other requests are met without
        // one.
        if (isMember)
            Run(Data.SendTeamJoinRequest(OpenTeam, ""));
        GoHome();
        // The same type of response serves for each request, as only its code matters for a
        // refusal.
        Wire.Answer = request => request.GetType() == refused
            ? new ProtocolCmdAppGetTeamDataResponse { ResCode = (int)AppResCode.DissolvedTeam }
            : null;
        // Data that came earlier are dropped, so that the page has to ask and can meet the
        // refusal.
        TeamSceneParameters.Instance.ResetRecievedData();
        Pages.ChangePageImmediate((int)Scene.Team);
        Answer(MstMessageEnum.Error);
        // The footer has to come to rest as well before the page is changed again.
        StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)Scene.League && Pages.IsEndFooterAnimation);
        Wire.Answer = _ => null;
        Pages.ChangePageImmediate((int)Scene.Team);
        // With the refusal lifted the same door must open, to the tent for a member and to the
        // form for anybody else.
        StepUntil(() => isMember ? IsInTent : Shown<TeamCreateManager>().Any());
    }

    /// <summary>He would find the form for a new team there, or a tent that isn't his any more.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_was_removed_is_told_when_he_opens_the_page(bool hasSeenItsTraces)
    {
        Run(Data.SendTeamJoinRequest(OpenTeam, ""));
        GoHome();
        var server = Wire.Server;
        lock (server.Turn)
        {
            var leader = server.ProfileOf(server.Teams.MembersOf(OpenTeam)[0].UserId, default);
            // Done on the server alone. The client still believes in the team until it asks.
            server.Membership.Expel(server.Teams.FindMember(Player.UserId)!, Data.User!.DisplayData!, leader);
        }

        // With fresh user data the client has no team any more and would show the form; without
        // them it would still show the tent. He must be told in both cases.
        if (hasSeenItsTraces)
            Run(Data.SendGetUserData());
        Pages.ChangePageImmediate((int)Scene.Team);
        StepUntil(() => Shown<Label>().Any(label => label.Text == Message.Get(MstMessageEnum.RemovedFromTeamMessage)));
        Step(30); // a window that opens isn't pressed
        Hand.Click(Shown<DialogButton>().Single().Button);
        // Closing the notice leads back to the title, so the game starts over with what the server
        // knows.
        StepUntil(() => Scenes.Active.Name == SceneNames.Title && !NowLoading.IsLoading);
    }

    [Theory]
    [InlineData(typeof(ProtocolCmdAppGetTeamDetailsRequest))]
    [InlineData(typeof(ProtocolCmdAppGetTeamRecordRequest))]
    public void A_team_that_has_just_broken_up_is_not_shown(Type refused)
    {
        GoHome();
        Wire.Answer = request => request.GetType() == refused
            ? new ProtocolCmdAppGetTeamDataResponse { ResCode = (int)AppResCode.DissolvedTeam }
            : null;
        Data.StartRoutine(TeamUtility.OpenTeamInfo(OpenTeam));
        Answer(MstMessageEnum.Error);
        // The window must not open half filled, whichever of the two requests was refused.
        Assert.Empty(Shown<TeamInfoManager>());
        Wire.Answer = _ => null;
        // The same call works once the refusal is lifted, so nothing of the failed attempt stands
        // in the way.
        Data.StartRoutine(TeamUtility.OpenTeamInfo(OpenTeam));
        StepUntil(() => Shown<TeamInfoManager>().Any());
    }

    [Fact]
    public void Who_asks_to_join_gets_his_name_while_the_chat_is_open()
    {
        Run(Data.SendTeamCreateRequest("なかよし", "よろしく！", "よろしく！", 0, (int)JoinCondition.ByRequest, "WORLD", (int)PlayStyle.Chillin, 1));
        // The user data are loaded again before Player.TeamId is used below.
        Run(Data.SendGetUserData());
        var applicant = Wire.Server.Computers.FindFree(5).First();
        Wire.Server.Membership.Ask(applicant, Player.TeamId, "よろしく！");
        GoHome();
        Pages.ChangePageImmediate((int)Scene.TeamChat);
        // The name depends on the language, so it is asked for in the one the screen is expected
        // to show.
        var name = Wire.Server.ProfileOf(applicant.UserId, LanguageType.Japanese).UserName;
        StepUntil(() => Shown<PlainLabel>().Any(label => label.Text == name));
    }

    [Fact]
    public void Who_is_sent_away_is_gone_from_the_open_window_of_the_team_too()
    {
        Run(Data.SendTeamCreateRequest("なかよし", "よろしく！", "よろしく！", 0, (int)JoinCondition.ByRequest, "WORLD", (int)PlayStyle.Chillin, 1));
        Run(Data.SendGetUserData());
        var guest = Wire.Server.Computers.FindFree(5).First();
        // Joined directly on the server, so the window below opens with two rows, the founder's
        // and the guest's.
        Wire.Server.Membership.Join(guest, Player.TeamId);
        GoHome();
        Data.StartRoutine(TeamUtility.OpenTeamInfo(Player.TeamId));
        StepUntil(() => Shown<TeamProfileMemberItem>().Count() == 2);
        Run(Data.SendTeamLeftRequest(guest.UserId));
        // The window isn't opened again in between: it has to drop the row by itself.
        StepUntil(() => Shown<TeamProfileMemberItem>().Count() == 1);
    }

    [Fact]
    public void The_tent_tells_the_power_that_new_members_have_brought()
    {
        Run(Data.SendTeamJoinRequest(OpenTeam, ""));
        EnterPage();
        StepUntil(() => ShowsPower() && IsInTent && Pages.IsEndFooterAnimation);
        Pages.ChangePageImmediate((int)Scene.League);
        // The power grows while he is away at the league, so the figure the tent showed before is
        // out of date.
        Wire.Server.Membership.Join(Wire.Server.Computers.FindFree(5).First(), OpenTeam);
        // ShowsPower compares with the new figure now. If it held already, the wait below would
        // prove nothing.
        Assert.False(ShowsPower());
        StepUntil(() => HomeMultiSceneManager.GetNowPage() == (int)Scene.League && Pages.IsEndFooterAnimation);
        Pages.ChangePageImmediate((int)Scene.Team);
        StepUntil(() => ShowsPower());

        bool ShowsPower()
        {
            // Read from the server at each call, so it follows new members. A power of 12345 would
            // be looked for as "12,345".
            var power = Wire.Server.Teams.Find(OpenTeam)!.Power.ToString("N0", CultureInfo.InvariantCulture); // it has members
            return Shown<TeamTopManager>().Any(tent => tent.SceneObject.GetAllBelow<Label>().Any(label => label.Text == power));
        }
    }

    [Theory]
    [InlineData(TeamFunctionManager.State.Raid)]
    [InlineData(TeamFunctionManager.State.BondUnitGrow)]
    public void Places_that_the_server_keeps_closed_lead_back_into_the_tent(TeamFunctionManager.State place)
    {
        Run(Data.SendTeamJoinRequest(OpenTeam, ""));
        EnterPage();
        StepUntil(() => IsInTent);
        // Enters the place directly, without a button, since only the answer of the server is of
        // interest.
        Shown<TeamFunctionManager>().Single().Enter(place);
        Answer(MstMessageEnum.Error);
        // Back in the tent, it must also take input again.
        StepUntil(() => IsInTent && Shown<TeamTopManager>().Single().Interactable);
    }

    [Fact]
    public void A_mission_that_somebody_else_has_taken_is_no_longer_offered()
    {
        Run(Data.SendTeamJoinRequest(OpenTeam, ""));
        GoHome();
        // One object is shared by the answers below, so what the order changes is seen by each
        // later request for the list.
        var mission = new TeamMissionData { TeamMissionID = 1 };
        Wire.Answer = request =>
        {
            if (request is ProtocolCmdAppGetTeamMissionDataRequest)
            {
                return new ProtocolCmdAppGetTeamMissionDataResponse
                {
                    ResCode = 1, UpdateUserTeamMissionData = new() { MaxCnt = 3 }, UpdateTeamMissionTbl = new() { [OpenTeam] = [mission] },
                };
            }
            if (request is not ProtocolCmdAppTeamMissionOrderRequest)
                return null;

            (mission.UserId, mission.Status) = (Player.UserId + 1, (int)TeamMissionOrderStatus.Ordering);
            // The mission was given to the next user id just before, so the refusal and the list
            // tell the same story.
            return new ProtocolCmdAppTeamMissionOrderResponse { ResCode = (int)AppResCode.AlreadyOrderedByMember };
        };
        DialogManager.OpenModeless(new Dialog.Element<TeamDialogMission>(MstMessageEnum.TeamMissionTitle, () => new())
        {
            ContentsInit = window => window.Init(),
        });
        StepUntil(() => Shown<TeamMissionListItem>().Any() && !IsAsking);
        Step(30);
        Press("やってみる");
        Answer(MstMessageEnum.Error);
        // The row may stay, but nothing may offer the mission any more.
        StepUntil(() => Shown<OvButton>().All(button => button.Text != "やってみる"));
    }

    [Fact]
    public void Missions_that_are_paid_together_can_no_longer_be_given_back()
    {
        Run(Data.SendTeamJoinRequest(OpenTeam, ""));
        GoHome();
        // Two finished missions of his own, in places 0 and 1. The query is run for each answer,
        // so the client gets new objects each time.
        var done = Enumerable.Range(0, 2).Select(place => new TeamMissionData
        {
            Idx = place, TeamMissionID = 1, UserId = Player.UserId, Status = (int)TeamMissionOrderStatus.Complete,
        });
        Wire.Answer = request => request is not ProtocolCmdAppGetTeamMissionDataRequest
            ? null
            : new ProtocolCmdAppGetTeamMissionDataResponse
            {
                ResCode = 1, ClearTeamMissionData = [.. done],
                UpdateUserTeamMissionData = new() { OrderCnt = 2, MaxCnt = 3 },
            };
        DialogManager.OpenModeless(new Dialog.Element<TeamDialogMission>(MstMessageEnum.TeamMissionTitle, () => new())
        {
            ContentsInit = window => window.Init(),
        });
        StepUntil(() => Shown<TeamMissionListItem>().Count() == 2);
        // Waits, because the rows may be there before their buttons have taken their final state.
        StepUntil(() => Shown<OvButton>().All(button => button.Text != "かえす"));
    }

    private void EnterPage()
    {
        GoHome();
        Pages.ChangePageImmediate((int)Scene.Team);
    }

    private static void Press(MstMessageEnum text) => Press(Message.Get(text));

    private static void Press(string text)
    {
        // The same text may stand on a window further back, so the last button that bears it is
        // taken.
        Hand.Click(Shown<OvButton>().Last(button => button.Text == text));
        Step(20);
    }

    /// <summary>Says yes in the window of that title, as soon as it listens.</summary>
    private static void Answer(MstMessageEnum title)
    {
        // Find may give null here, which counts as not alive, so the wait simply goes on.
        StepUntil(() => Find(title).IsAlive() && !IsAsking);
        var window = Find(title)!; // it is there
        Step(20);
        window.Buttons[^1].Button.Click();
        // Waits until it is gone, or a second call with the same title could find the old window
        // again.
        StepUntil(() => !window.IsAlive());
    }

    // Gives null as long as no window has that title and a last button that can be pressed. Among
    // several it takes the last.
    private static OvDialog? Find(MstMessageEnum title) => Shown<OvDialog>().LastOrDefault(
        window => window.SceneObject.GetBelow<TitleRibbon>()?.Text == Message.Get(title)
            && window.Buttons is [.., { Button.IsEnable: true }]);
}
