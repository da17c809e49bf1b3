using Qel.Shared.Chat;

namespace Qel.Client.App;

/// <summary>
/// What somebody says or brings: a balloon with his face beside it. The player's own ones stand on the right. Each kind has a
/// colour of its own.
/// </summary>
/// <typeparam name="T">What a message must bring along to be shown.</typeparam>
public abstract class TeamChatBalloon<T> : TeamChatContentBase where T : class
{
    /// <summary>Free beside the balloons, on the other side than the face.</summary>
    private const float OtherSide = 96;

    private const float Face = 62;
    private const float Gap = 16;

    /// <summary>Around what stands in a balloon.</summary>
    private static readonly Border _padding = new(20, 14, 20, 9);

    private readonly PlainLabel _name = new() { Font = Fonts.Caption with { Size = 19 } };
    private readonly Label _time = new() { Font = Fonts.Caption with { Size = 17 } };
    private readonly PlayerFace _userImage = new(Face);
    private readonly Image _leader;
    private readonly Image _subLeader;
    private readonly OvButton _baseButton;
    private readonly Panel _popPos = new() { Anchor = Anchor.UpperCenter, Width = 0, Height = 0, IsOutsideLayout = true };
    private readonly Column _body;

    /// <param name="isOwn">The player's own messages need no name and no face.</param>
    /// <param name="color">The balloon's.</param>
    /// <param name="height">Of the whole message.</param>
    protected TeamChatBalloon(bool isOwn, Color color, float height)
    {
        (IsOwn, Height) = (isOwn, height);
        _baseButton = new OvButton(() => OpenMenu(TeamChatManager.PopUpMenuType.Normal))
        {
            Stretch = 0, IsOutsideLayout = true, Se = OvButton.SeType.Tap, With = [new HitArea()],
        };
        (_leader, _subLeader) = (_userImage.Add(MakeMark(Art.IconCrown)), _userImage.Add(MakeMark(Art.IconStar)));
        (_userImage.IsShown, _name.IsShown) = (!isOwn, !isOwn);
        _body = new Column
        {
            Padding = _padding, Gap = 2, Align = Align.Start, With = [new Image(Art.Balloon) { Color = color }],
            Children =
            [
                MakeTail(isOwn, color),
                _baseButton,
                new Row { Height = 24, Gap = 8, Align = Align.Center, Children = [_name, _time] },
                _popPos,
            ],
        };
        Layout = new Row
        {
            Padding = isOwn ? new Border(OtherSide + Face, 0, Gap, 0) : new Border(0, 0, OtherSide, 0),
            Gap = Gap, Align = Align.Start, Pack = isOwn ? Align.End : Align.Start,
            Children = [_userImage, _body],
        };
    }

    protected bool IsOwn { get; }

    /// <summary>What a balloon has to say, below the line with name and time.</summary>
    protected IReadOnlyList<Element> Contents
    {
        init
        {
            foreach (var part in value)
                _body.Add(part);
        }
    }

    public sealed override void SetData(long dataId, MsgData? msgData, bool needAllUpdate)
    {
        base.SetData(dataId, msgData, needAllUpdate);
        if (msgData is null || ContentsOf(msgData) is not { } contents)
        {
            _body.IsShown = false;
            return;
        }

        _body.IsShown = true;
        ShowSender(msgData, needAllUpdate);
        if (needAllUpdate)
            Show(msgData, contents);
        Refresh(msgData, contents);
    }

    /// <summary>Null for a message that isn't of this kind.</summary>
    protected virtual T? ContentsOf(MsgData message) => message.MsgContentsData as T;

    /// <summary>Writes what stays as it is.</summary>
    protected abstract void Show(MsgData message, T contents);

    /// <summary>Writes what changes while the message is in view.</summary>
    protected virtual void Refresh(MsgData message, T contents)
    {
    }

    /// <summary>Somebody who isn't a member has no post.</summary>
    protected virtual MstPostEnum PostOf(MsgData message) => (MstPostEnum)Data.GetUserPosition(message.UserId);

    protected void OpenMenu(TeamChatManager.PopUpMenuType menu) => TeamChatManager.RequestPopUpMenu(menu, DataId, _popPos.SceneObject);

    private static Image MakeMark(Sprite sign) =>
        new(sign) { Anchor = Anchor.UpperLeft, X = -9, Y = 13, Width = 32, Height = 32, IsShown = false };

    /// <summary>Points to whoever says it.</summary>
    private static Image MakeTail(bool isOwn, Color color) => new(Art.BalloonTail)
    {
        Color = color, IsOutsideLayout = true, Width = 26, Height = 18,
        Rect =
        {
            AnchorMin = new(isOwn ? 1 : 0, 1), AnchorMax = new(isOwn ? 1 : 0, 1),
            Pivot = new(0.5f, 1), AnchoredPosition = new(isOwn ? -4 : 4, -31),
        },
        Transform = { LocalEulerAngles = new(0, 0, isOwn ? 90 : -90) },
    };

    private void ShowSender(MsgData message, bool needAllUpdate)
    {
        _name.Text = Data.GetUserName(message.UserId);
        if (needAllUpdate)
        {
            _userImage.Picture.Enabled = false;
            _baseButton.SetEnable(TeamChatManager.IsEnablePopUpMenu(DataId));
            UIUtil.SetTimeTextMMddHHmm(_time, message.SendTime);
        }

        ShowFace(_userImage.Picture, message.UserId);
        var post = PostOf(message);
        _leader.IsShown = post == MstPostEnum.LEADER;
        _subLeader.IsShown = post == MstPostEnum.SUB_LEADER;
    }
}
