/*
 * Shows a system message as one centred line with a picture button, the text and the time. SetData
 * renews the text, colour and button only with needAllUpdate, but the user id and the face with
 * every message. The picture is either a card or an emblem, loaded by ShowThing through _picture,
 * or a user's face. A click on it opens the profile of _userId1.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;

namespace Qel.Client.App;

/// <summary>News of the team, told by nobody: a quiet line in the middle.</summary>
public sealed class TeamChatContentSysMsg : TeamChatContentBase
{
    private readonly Label _time = new() { Font = Fonts.Caption with { Size = 17 } };
    private readonly PlainLabel _message = new() { Font = Fonts.Caption, Fit = (15, 20) };
    private readonly Image _image1 = new() { Stretch = 0, PreserveAspect = true, Enabled = false };
    private readonly OvButton _button1;
    private readonly Image _ground = new(Art.Hollow);
    private readonly UIUtil.ImageLoadInfo _picture = new();
    /// <summary>
    /// Whose profile the button opens, and whose face it shows if it shows one. It is 0 until a
    /// message has come, and OnButton1 ignores that.
    /// </summary>
    private long _userId1;

    public TeamChatContentSysMsg()
    {
        Height = 44;
        _button1 = new OvButton(OnButton1)
        {
            Width = 34, Height = 34, Se = OvButton.SeType.Tap, With = [new HitArea()], Children = [_image1],
        };
        Layout = new Row
        {
            Pack = Align.Center,
            Children =
            [
                new Row
                {
                    Padding = new Border(18, 4, 22, 4), Gap = 8, Align = Align.Center,
                    With = [_ground], Children = [_button1, _message, _time],
                },
            ],
        };
    }

    /// <summary>Whether the sender's picture is shown, so that he has to be known.</summary>
    public static bool IsNeedUserInfo(ChatMsgType msgType) =>
        msgType is not (ChatMsgType.JoinRequestDeny or ChatMsgType.Expulsion or ChatMsgType.Left
            or ChatMsgType.TrophyUp or ChatMsgType.UnitLvUp);

    public override void SetData(long dataId, MsgData? msgData, bool needAllUpdate)
    {
        base.SetData(dataId, msgData, needAllUpdate);
        // Without a message the line keeps what it showed before.
        if (msgData is null)
            return;

        var type = (ChatMsgType)msgData.MsgType;
        if (needAllUpdate)
        {
            UIUtil.SetTimeTextMMddHHmm(_time, msgData.SendTime);
            _message.Text = UIUtil.ReplaceToNoBreakSpace(msgData.Msg);
            _ground.Color = ColorOf(type);
            (_image1.Enabled, _button1.IsShown) = (false, HasPicture(type) && msgData.IconIds is [_, ..]);
            // Without icons the id is 0, but then the button that holds the picture is hidden as
            // well. That holds for faces too, though they don't use the icon's id.
            ShowThing(type, msgData.IconIds?.FirstOrDefault() ?? 0);
        }

        // Who was accepted is the news, not who has accepted him.
        _userId1 = msgData.MsgContentsData is JoinRequestAcceptData accepted ? accepted.AcceptedUserId : msgData.UserId;
        // IsShown still stands from the last full update, so a face can be renewed without one.
        if (_button1.IsShown && IsNeedUserInfo(type))
            ShowFace(_image1, _userId1);
    }

    public override void CancelLoadImage()
    {
        base.CancelLoadImage();
        _picture.Cancel();
    }

    public void OnButton1()
    {
        // Works for a card or an emblem too, as _userId1 is set whatever the picture is.
        if (_userId1 > 0)
            TeamChatManager.ShowProfile(_userId1);
    }

    /// <summary>
    /// TrophyUp and UnitLvUp show a thing, the other six a face.
    /// </summary>
    private static bool HasPicture(ChatMsgType type) => type is ChatMsgType.LeagueUp or ChatMsgType.UnitUseCount or ChatMsgType.Join
        or ChatMsgType.JoinRequestAccept or ChatMsgType.CardGet or ChatMsgType.SubjugationVictory
        or ChatMsgType.TrophyUp or ChatMsgType.UnitLvUp;

    /// <summary>Good news shine.</summary>
    private static Color ColorOf(ChatMsgType type) => type switch
    {
        ChatMsgType.LeagueUp or ChatMsgType.TrophyUp or ChatMsgType.UnitLvUp or ChatMsgType.CardGet
            or ChatMsgType.SubjugationVictory or ChatMsgType.CoSubjugationVictory or ChatMsgType.CoBattleVictory => Color.Rgb(0xFFE58A),
        ChatMsgType.Join or ChatMsgType.JoinRequestAccept => Color.Rgb(0xD3F5CF),
        _ => Color.White,
    };

    /// <summary>
    /// The types handled here have to be left out by IsNeedUserInfo, or ShowFace would use the same
    /// image after this.
    /// </summary>
    private void ShowThing(ChatMsgType type, long id)
    {
        if (type == ChatMsgType.UnitLvUp)
            UIUtil.SetCardIconImage(_image1, id, _picture);
        else if (type == ChatMsgType.TrophyUp)
            UIUtil.SetEmblemImage(_image1, id, _picture);
    }
}
