/*
 * Shows an invitation to a room with its number and two buttons, one to play and one to look on.
 * Both send the same request with the balloon's DataId and differ only in isWatch. The constructor
 * builds the layout once; Show then fills in the texts and enables the buttons for each message.
 */
using System.Globalization;
using Qel.Shared.Chat;

namespace Qel.Client.App;

/// <summary>Somebody waits in a room for whoever wants to play against him.</summary>
public sealed class TeamChatContentRoomMatch : TeamChatBalloon<RoomMatchData>
{
    private readonly PlainLabel _message = new() { Font = Fonts.Body };
    private readonly Label _roomNumber = new() { Font = Fonts.Head };
    private readonly OvButton _joinButton;
    private readonly OvButton _watchButton;

    public TeamChatContentRoomMatch(bool isOwn) : base(isOwn, Color.Rgb(0xCDF3EE), height: 128)
    {
        _joinButton = new OvButton(Words.Of("入る"), ButtonLook.Gold, () => TeamChatManager.RequestRoomMatchEntry(DataId, isWatch: false))
        {
            Width = 136, Height = 56,
        };
        _watchButton = new OvButton(Words.Of("見る"), ButtonLook.Milk, () => TeamChatManager.RequestRoomMatchEntry(DataId, isWatch: true))
        {
            Width = 110, Height = 56,
        };
        Contents =
        [
            new Row
            {
                Height = 74, Gap = 16, Align = Align.Center,
                Children =
                [
                    new Image(Art.IconRoom) { Width = 56, Height = 56 },
                    new Column { Pack = Align.Center, Align = Align.Start, Children = [_message, _roomNumber] },
                    _watchButton, _joinButton,
                ],
            },
        ];
    }

    protected override void Show(MsgData message, RoomMatchData contents)
    {
        _message.Text = message.Msg;
        // The invariant culture writes the number alike whatever the language of the device.
        _roomNumber.Text = contents.RoomId.ToString(CultureInfo.InvariantCulture);
        // Measured by the user in the contents, not by the sender of the message. For his own
        // request both buttons are disabled.
        var isOfOthers = Data.IsOther(contents.RequestUserId);
        foreach (var button in (OvButton[])[_joinButton, _watchButton])
            button.SetEnable(isOfOthers);
    }
}
