/*
 * Shows a request to join with two buttons to answer it. Show writes the message, while Refresh
 * decides on each update who may answer; a press passes the item's id and the answer to
 * TeamChatManager, and nothing is changed here.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.TeamDef;

namespace Qel.Client.App;

/// <summary>Somebody asks to join. Who leads the team answers here.</summary>
public sealed class TeamChatContentJoinRequest : TeamChatBalloon<JoinRequestData>
{
    private readonly PlainLabel _message = new() { Font = Fonts.Body };
    private readonly OvButton _acceptButton;
    private readonly OvButton _denyButton;

    public TeamChatContentJoinRequest() : base(isOwn: false, Color.Rgb(0xFFE0C4), height: 128)
    {
        _acceptButton = MakeAnswer("いいよ！", ButtonLook.Leaf, TeamOfferStatusDef.Accepted);
        _denyButton = MakeAnswer("ごめんね", ButtonLook.Milk, TeamOfferStatusDef.Denied);
        Contents =
        [
            new Row
            {
                Height = 74, Gap = 16, Align = Align.Center,
                Children =
                [
                    new Column
                    {
                        Gap = 2, Pack = Align.Center, Align = Align.Start,
                        Children = [new Label(Message.Get(MstMessageEnum.Application)) { Font = Fonts.Strong }, _message],
                    },
                    _denyButton, _acceptButton,
                ],
            },
        ];
    }

    /// <summary>
    /// Contents of the right class aren't enough, the message's type must fit as well. Otherwise
    /// this is null and SetData hides the balloon.
    /// </summary>
    protected override JoinRequestData? ContentsOf(MsgData message) =>
        (ChatMsgType)message.MsgType == ChatMsgType.JoinRequest ? base.ContentsOf(message) : null;

    /// <summary>
    /// It is neither LEADER nor SUB_LEADER, so both marks stay hidden without a look at the
    /// sender's position.
    /// </summary>
    protected override MstPostEnum PostOf(MsgData message) => MstPostEnum.INVALID;

    protected override void Show(MsgData message, JoinRequestData contents) => _message.Text = contents.Msg;

    protected override void Refresh(MsgData message, JoinRequestData contents)
    {
        // Both parts can change while the message is in view. Any status but None disables both
        // buttons, for admins too.
        var mayAnswer = (TeamOfferStatusDef)contents.Status == TeamOfferStatusDef.None && Data.IsUserPositionAdmin();
        _acceptButton.SetEnable(mayAnswer);
        _denyButton.SetEnable(mayAnswer);
    }

    /// <summary>
    /// The answer is fixed for each button, but DataId is read on the press and so belongs to the
    /// message shown then.
    /// </summary>
    private OvButton MakeAnswer(string text, ButtonLook look, TeamOfferStatusDef answer) =>
        new(Words.Of(text), look, () => TeamChatManager.RequestTeamOfferAnswer(DataId, answer))
        {
            Width = 136, Height = 52,
        };
}
