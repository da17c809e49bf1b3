/*
 * Shows a call for help in one of two states, waiting or in battle, which Refresh reads from the
 * message type. Both icons lie in the same panel, and Refresh shows one of them and sets the
 * texts, the second name and the button's caption to match. Show only decides whether the button
 * can be pressed.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;

namespace Qel.Client.App;

/// <summary>Somebody calls for help in a battle. When it has begun, everybody can watch how it goes.</summary>
public sealed class TeamChatContentSupport : TeamChatBalloon<SupportData>
{
    private readonly Label _message = new() { Font = Fonts.Strong };
    private readonly PlainLabel _playerName1 = new() { Font = Fonts.Body };
    private readonly PlainLabel _playerName2 = new() { Font = Fonts.Body };
    private readonly Row _playerNameTop2;
    private readonly Image _standby = new(Art.IconHeart)
    {
        Stretch = 0,
        With = [new Animator { States = new() { Start = "Wait", ["Wait"] = Motions.Pulse(seconds: 1.2f) } }],
    };
    private readonly Image _battle = new(Art.IconRival) { Stretch = 0 };
    private readonly OvButton _supportButton;

    public TeamChatContentSupport(bool isOwn) : base(isOwn, Color.Rgb(0xFFD6D6), height: 128)
    {
        // The caption stays empty until Refresh knows the state. The request is the same for
        // helping and watching.
        _supportButton = new OvButton("", ButtonLook.Gold, () => TeamChatManager.RequestSupportEntry(DataId)) { Width = 156, Height = 56 };
        // The plus sign and the second name share a row, so that they vanish together while nobody
        // has come.
        _playerNameTop2 = new Row { Gap = 8, Align = Align.Center, Children = [new Label("＋") { Font = Fonts.Body }, _playerName2] };
        Contents =
        [
            new Row
            {
                Height = 74, Gap = 16, Align = Align.Center,
                Children =
                [
                    new Panel { Width = 56, Height = 56, Children = [_standby, _battle] },
                    new Column
                    {
                        Gap = 2, Pack = Align.Center, Align = Align.Start,
                        Children = [_message, new Row { Gap = 8, Align = Align.Center, Children = [_playerName1, _playerNameTop2] }],
                    },
                    _supportButton,
                ],
            },
        ];
    }

    /// <summary>
    /// Refresh doesn't touch this, so the caller's own button stays disabled in the battle too.
    /// </summary>
    protected override void Show(MsgData message, SupportData contents) => _supportButton.SetEnable(!IsOwn);

    protected override void Refresh(MsgData message, SupportData contents)
    {
        // Any type but SupportRequest counts as a battle under way.
        var isWaiting = (ChatMsgType)message.MsgType == ChatMsgType.SupportRequest;
        _standby.IsShown = isWaiting;
        _battle.IsShown = !isWaiting;
        _playerNameTop2.IsShown = !isWaiting;
        _message.Text = Message.Get(isWaiting ? MstMessageEnum.SupportRequest : MstMessageEnum.SupportBattle);
        _supportButton.Text = Message.Get(isWaiting ? MstMessageEnum.Support : MstMessageEnum.Watching);
        _playerName1.Text = Data.GetUserName(message.UserId);
        _playerName2.Text = contents.SupportPlayerName;
    }
}
