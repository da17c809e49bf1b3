/*
 * Plays battles with friends through their windows: a room is created and cancelled, joined by a
 * guest, or missed through a wrong number. The tests click and type as a player would, then wait
 * for a text, a component or a state of the matching manager. OpenRooms, Choose and Enter hold the
 * steps that repeat; they wait for a window to show and step on for a while before they use it.
 * The guest's test answers the room requests itself through Wire.Answer, while the creator's test
 * asks the server what became of the room.
 */
using System.Globalization;
using Qel.Client.App;
using Qel.Client.App.RoomMatch;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests.League;

/// <summary>Battles with friends, from the windows of a room to the battle or back home.</summary>
public sealed class RoomTests : HomeWorld
{
    private static HomeMatcihngManager Matching => HomeMatcihngManager.Instance;

    [Fact]
    public void A_room_is_made_as_it_was_set_up_and_waits_until_its_creator_leaves()
    {
        OpenRooms(MstMessageEnum.Message_00126);
        Assert.False(Shown<OvButton>().Single(button => button.Text == Words.Of("チームを さそう")).IsEnable); // he has none
        Choose(MstMessageEnum.Message_00164, MstMessageEnum.Message_00147); // the other rule
        Choose(MstMessageEnum.Message_00162, MstMessageEnum.Message_00166); // nobody may watch
        Hand.Click(ButtonOf(MstMessageEnum.Message_00126));
        StepUntil(() => Sees(MstMessageEnum.WaitRoomMatching));
        StepUntil(() => Title is null);

        // The number is read from the screen, so the request below also proves that players are
        // shown the number under which the server knows the room.
        var number = Shown<MatchRoomNumber>().Single().SceneObject.GetBelow<Label>()!.Text;
        var room = ProtocolHome.Instance.RequestRoomMatchGetInfo(int.Parse(number, CultureInfo.InvariantCulture));
        Run(room);
        // Both values differ from what an untouched setup would give only through the two calls of
        // Choose above.
        Assert.Equal(((long)MstRoommatchRuleBaseEnum.EVENT, false), (room.Reply!.RoomInfo!.RuleId, room.Reply.RoomInfo.EnableWatch));
        Matching.CancelMatching();
        StepUntil(() => Matching.NowState == HomeMatcihngManager.State.None);
        // Asking again under the same number shows that the cancelling reached the server and did
        // not just reset the client's state.
        room = ProtocolHome.Instance.RequestRoomMatchGetInfo(int.Parse(number, CultureInfo.InvariantCulture));
        Run(room);
        Assert.Equal((int)AppResCode.RoomAlreadyBreak, room.Reply!.ResCode);
    }

    /// <summary>Keyboards for Japanese write wide digits too.</summary>
    [Fact]
    public void A_guest_is_told_when_the_creator_has_left()
    {
        // Keeps the room id that the client searched for, to be compared with what was typed.
        long asked = 0;
        var room = new RoomInfo { RoomId = 123456, MapId = 10101, RuleId = 1, Users = [Data.User!] };
        // Search and entry succeed, but the wait for the battle is answered with a time-out.
        // Requests that get null here are handled as usual.
        Wire.Answer = request => request switch
        {
            ProtocolCmdAppRoomGetInfoRequest search => new ProtocolCmdAppRoomGetInfoResponse
            {
                ResCode = 1, RoomInfo = (asked = search.RoomId) > 0 ? room : null,
            },
            ProtocolCmdAppRoomBattleEntryRequest => new ProtocolCmdAppRoomBattleEntryResponse { ResCode = 1, RoomInfo = room },
            ProtocolCmdAppRoomGetMatchingRequest => new ProtocolCmdAppRoomGetMatchingResponse
            {
                ResCode = (int)AppResCode.MatchingTimedOut,
            },
            _ => null,
        };
        OpenRooms(MstMessageEnum.Message_00127);
        // Wide digits count as digits and the x is dropped, so 123456 has to be asked for.
        Enter("１２３x456");
        StepUntil(() => Shown<Client.App.RoomMatch.UserInfo>().Any());
        Assert.Equal(room.RoomId, asked);
        Step(40);
        Hand.Click(ButtonOf(MstMessageEnum.Message_00135));
        StepUntil(() => Matching.NowState == HomeMatcihngManager.State.Matching);
        // The server said MatchingTimedOut, yet the guest reads the text of RoomAlreadyBreak: the
        // client turns the one into the other.
        StepUntil(() => Shown<Label>().Any(label => label.Text == Message.GetErrorMessage((int)AppResCode.RoomAlreadyBreak)));
        Step(40);
        Hand.Click(ButtonOf(MstMessageEnum.Ok));
        StepUntil(() => Matching.NowState == HomeMatcihngManager.State.None);
    }

    [Theory]
    [InlineData(MstMessageEnum.Message_00127)]
    [InlineData(MstMessageEnum.Message_00128)]
    public void Whoever_mistypes_a_number_chooses_anew(MstMessageEnum way)
    {
        OpenRooms(way);
        Enter("1");
        StepUntil(() => Shown<Label>().Any(label => label.Text == Message.GetErrorMessage((int)AppResCode.RoomInvalidRoomId)));
        Step(40);
        // After this one key the number input has to be gone as well, and the button that led to
        // it must work again.
        Hand.Press(Key.Escape);
        StepUntil(() => Components.Find<RoomNumberInput>() is null);
        Step(40);
        Hand.Click(ButtonOf(way));
        StepUntil(() => Components.Find<RoomNumberInput>() is not null);
    }

    private static bool Sees(MstMessageEnum text) => Shown<Label>().Any(label => label.Text == Message.Get(text));

    /// <summary>
    /// Takes the last match because a window can repeat the text of the button that opened it:
    /// Message_00126 is clicked once in OpenRooms and again to create the room.
    /// </summary>
    private static OvButton ButtonOf(MstMessageEnum text) =>
        Shown<OvButton>().Last(button => button.SceneObject.GetAllBelow<Label>().Any(label => label.Text == Message.Get(text)));

    private static void Enter(string number)
    {
        StepUntil(() => Components.Find<RoomNumberInput>() is not null);
        Step(40);
        Hand.Type(number);
        Hand.Press(Key.Enter);
    }

    /// <summary>Opens a setting, takes the answer of that name, and closes it.</summary>
    private static void Choose(MstMessageEnum setting, MstMessageEnum answer)
    {
        Hand.Click(ButtonOf(setting));
        StepUntil(() => Shown<RoomMatchToggleButton>().Any());
        Step(40);
        Hand.Click(Shown<RoomMatchToggleButton>().First(
            button => button.SceneObject.GetAllBelow<Label>().Any(label => label.Text == Message.Get(answer))));
        Step(40);
        // Single throws unless exactly one shown dialog has buttons; its first one closes the
        // setting.
        Hand.Click(Shown<OvDialog>().Single(dialog => dialog.Buttons.Count > 0).Buttons[0].Button);
        // The next Choose waits for toggle buttons to show, and would be content with these if
        // they were still there.
        StepUntil(() => !Shown<RoomMatchToggleButton>().Any());
        Step(40);
    }

    private void OpenRooms(MstMessageEnum way)
    {
        GoHome();
        // The dialog is opened through the manager, without a click on the league page.
        LeagueManager.Instance.ShowRoomMatchDialog();
        StepUntil(() => Shown<LeagueRoomMatchDialogTop>().Any());
        Step(40);
        Hand.Click(ButtonOf(way));
        Step(40);
    }
}
