/*
 * Shows a gift sent to the team, with its contents, the time left and a button to get it.
 * ContentsOf turns away gifts without a master record, so the balloon is hidden for them. Show
 * writes what belongs to the gift itself, once for each message put in. Refresh runs on every
 * update, since the time runs out and the status can change while the message is in view.
 */
using System.Globalization;
using Qel.Shared.Chat;

namespace Qel.Client.App;

/// <summary>A present for everybody in the team, for some time.</summary>
public sealed class TeamChatContentGift : TeamChatBalloon<GiftSendData>
{
    private readonly Image _giftIcon = new() { Width = 72, Height = 72, PreserveAspect = true, Enabled = false };
    private readonly Label _giftName = new() { Font = Fonts.Strong };
    private readonly Label _giftValue = new() { Font = Fonts.Strong };
    private readonly Label _giftLimitTime = new() { Font = Fonts.Caption };
    private readonly Row _giftLimitHeader;
    private readonly OvButton _giftOpenButton;

    public TeamChatContentGift(bool isOwn) : base(isOwn, Color.Rgb(0xFFEFB0), height: 130)
    {
        // DataId is read on the press, so an item that is used again asks for the gift it shows
        // then.
        _giftOpenButton = new OvButton("", ButtonLook.Leaf, () => TeamChatManager.RequestGiftGet(DataId)) { Width = 168, Height = 60 };
        _giftLimitHeader = new Row
        {
            Height = 28, Gap = 4, Align = Align.Center,
            Children = [new Image(Art.IconClock) { Width = 24, Height = 24 }, _giftLimitTime],
        };
        Contents =
        [
            new Row
            {
                Height = 76, Gap = 16, Align = Align.Center,
                Children =
                [
                    _giftIcon,
                    new Column
                    {
                        Pack = Align.Center, Align = Align.Start, MinSize = new(190, 0),
                        Children =
                        [
                            _giftName,
                            new Row
                            {
                                Gap = 16, Height = 30, Align = Align.Center,
                                Children =
                                [
                                    new Row
                                    {
                                        Gap = 2, Align = Align.Center,
                                        Children = [new Label("×") { Font = Fonts.Strong }, _giftValue],
                                    },
                                    _giftLimitHeader,
                                ],
                            },
                        ],
                    },
                    _giftOpenButton,
                ],
            },
        ];
    }

    protected override GiftSendData? ContentsOf(MsgData message) =>
        base.ContentsOf(message) is { } gift && MasterdataManager.Get<MstGiftRecord>(gift.GiftId) is not null ? gift : null;

    protected override void Show(MsgData message, GiftSendData contents)
    {
        var record = MasterdataManager.Get<MstGiftRecord>(contents.GiftId)!; // or it isn't shown
        _giftName.Text = record.Name;
        // A fixed amount is written as one number, say 5 and 5 as "5"; differing ones go into the
        // text for a range.
        _giftValue.Text = record.ItemMinCount == record.ItemMaxCount
            ? record.ItemMinCount.ToString(CultureInfo.InvariantCulture)
            : Message.Get(MstMessageEnum.MinToMax, record.ItemMinCount, record.ItemMaxCount);
        // The icon may still hold the picture of another gift, so it is switched off before the
        // new one is asked for.
        _giftIcon.Enabled = false;
        UIUtil.SetGiftIconImage(_giftIcon, contents.GiftId);
    }

    protected override void Refresh(MsgData message, GiftSendData contents)
    {
        // Besides writing the time left, this tells through isOpen whether the gift can still be
        // had, which the choice below needs.
        UIUtil.SetLimitTime(
            _giftLimitHeader.SceneObject, _giftLimitTime,
            TeamChatDataManager.GetAdjustLimitTime(contents.LimitTime), out var isOpen);
        // The first case that fits wins, so the order counts. One's own gift can't be opened
        // whatever its status. A status of 1 says it was already got, even after the time is up,
        // and other values but 0 refuse it. Only at 0 does the time decide: open gives EnableGet,
        // over gives CloseSend.
        var (canOpen, text) = (IsOwn, contents.Status) switch
        {
            (true, _) => (false, MstMessageEnum.UnableGet),
            (_, 1) => (false, MstMessageEnum.AlreadyGot),
            (_, not 0) => (false, MstMessageEnum.UnableGet),
            _ when isOpen => (true, MstMessageEnum.EnableGet),
            _ => (false, MstMessageEnum.CloseSend),
        };
        _giftOpenButton.IsShown = !IsOwn;
        _giftOpenButton.Text = Message.Get(text);
        _giftOpenButton.SetEnable(canOpen);
        // Gifts of others that can't be opened are faded. One's own keeps its full strength,
        // though it can't be opened either.
        _giftIcon.Alpha = canOpen || IsOwn ? 1 : 0.45f;
    }
}
