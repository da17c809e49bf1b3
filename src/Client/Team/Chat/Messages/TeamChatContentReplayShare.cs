/*
 * Shows a shared battle in a chat balloon: its comment, the two sides and a button that asks to
 * watch it. The constructor places both the second player's name and the raid picture in the row,
 * and Show lets one of them be seen according to the battle type. Show relies on ContentsOf, which
 * turns contents without ReplayInfo into null. The raid picture loads through _raidLoadInfo, so
 * that CancelLoadImage can stop it.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>A battle that somebody wants to be seen.</summary>
public sealed class TeamChatContentReplayShare : TeamChatBalloon<ReplayInfoData>
{
    /// <summary>Place of the raid's opponent among the pictures.</summary>
    private const int RaidOpponent = 2;

    private readonly PlainLabel _comment = new() { Font = Fonts.Body };
    private readonly PlainLabel _playerName1 = new() { Font = Fonts.Strong };
    private readonly PlainLabel _playerName2 = new() { Font = Fonts.Strong };
    private readonly Image _raidImage = new() { Width = 40, Height = 40, Enabled = false };
    private readonly OvButton _infoButton;
    private readonly UIUtil.ImageLoadInfo _raidLoadInfo = new();

    public TeamChatContentReplayShare(bool isOwn) : base(isOwn, Color.Rgb(0xE7DDFF), height: 128)
    {
        // DataId is read at the click, not here, so the button follows the message the balloon
        // holds at that time.
        _infoButton = new OvButton(Words.Of("見る"), ButtonLook.Sky, () => TeamChatManager.RequestReplayWatch(DataId))
        {
            Icon = Art.IconPlay, Width = 136, Height = 56,
        };
        Contents =
        [
            new Row
            {
                Height = 74, Gap = 16, Align = Align.Center,
                Children =
                [
                    new Image(Art.IconReplay) { Width = 56, Height = 56 },
                    new Column
                    {
                        Gap = 2, Pack = Align.Center, Align = Align.Start,
                        Children =
                        [
                            _comment,
                            new Row
                            {
                                Height = 40, Gap = 8, Align = Align.Center,
                                Children = [_playerName1, new Label("vs") { Font = Fonts.Caption }, _playerName2, _raidImage],
                            },
                        ],
                    },
                    _infoButton,
                ],
            },
        ];
    }

    public override void CancelLoadImage()
    {
        // The raid picture's load is private to this class, so it has to be cancelled here besides
        // those of the base.
        base.CancelLoadImage();
        _raidLoadInfo.Cancel();
    }

    protected override ReplayInfoData? ContentsOf(MsgData message) =>
        base.ContentsOf(message) is { ReplayInfo: not null } replay ? replay : null;

    protected override void Show(MsgData message, ReplayInfoData contents)
    {
        var replay = contents.ReplayInfo!; // or it isn't shown
        var isRaid = (BattleType)replay.BattleType == BattleType.Toubatsu;
        _comment.Text = contents.Comment;
        _playerName1.Text = replay.ConvertUserData((int)PlayerType.PType_Home01).DisplayData?.UserName;
        _playerName2.IsShown = !isRaid;
        _raidImage.IsShown = isRaid;
        // Disabled again with each message, so that an earlier raid's picture doesn't stay when
        // nothing is loaded below.
        _raidImage.Enabled = false;
        // The second player is looked up only outside a raid; in a raid his label is hidden and
        // may keep an old text.
        if (!isRaid)
            _playerName2.Text = replay.ConvertUserData((int)PlayerType.PType_Visitor01).DisplayData?.UserName;
        else if (replay.IconIds is { Length: > RaidOpponent + 1 } icons)
            UIUtil.SetComImage(_raidImage, icons[RaidOpponent], _raidLoadInfo);
    }
}
