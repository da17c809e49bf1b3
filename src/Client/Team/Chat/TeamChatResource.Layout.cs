/*
 * Builds the chat page once, in the constructor, and keeps the parts that change later as fields
 * and properties. MakeTeam lays out the left window with emblem, name, faces and two buttons;
 * MakeChat the right one with the log and the input row. Afterwards ShowTeam alone refills the
 * team's side, while the page's manager works on the log, the input field and the buttons through
 * the properties.
 */
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

public sealed partial class TeamChatResource
{
    private const float Safe = 20;
    private const float TeamWidth = 282;

    /// <summary>Faces that have a place beside the chat.</summary>
    private const int Faces = 6;

    private readonly Image _emblem = new(Art.IconTeam) { Width = 92, Height = 92, PreserveAspect = true };
    private readonly PlainLabel _teamName = new()
    {
        Font = Fonts.Head, Width = TeamWidth - 60, Height = 36, Fit = (15, 28), Alignment = Anchor.MiddleCenter,
    };
    private readonly Label _memberNum = new() { Font = Fonts.Caption };
    private readonly PlayerFace[] _faces = [.. Enumerable.Range(0, Faces).Select(_ => new PlayerFace(64) { IsShown = false })];
    private readonly UIUtil.ImageLoadInfo _emblemLoadInfo = new();
    /// <summary>
    /// The emblem last asked for. ShowTeam compares it to see whether the picture has to change.
    /// </summary>
    private long _emblemId;

    public TeamChatResource(Action send)
    {
        Stretch = 0;
        ChatInputField = new OvInputField { Hint = Words.Of("メッセージを 書く"), Grow = 1, Height = 58, OnConfirm = send };
        // Silent by itself, because SendFreeText plays one sound for a message that goes out and
        // another for an empty field.
        ChatSendButton = new OvButton(Words.Of("送る"), ButtonLook.Gold)
        {
            Width = 136, Height = 58, Se = OvButton.SeType.None,
        };
        // MakeChat reads the input field and the send button, so both must be set before this. The
        // ground comes first and lies behind the row, which keeps 20 units from either side and 4
        // above the footer.
        Children =
        [
            new Image(Art.PageGround) { Stretch = 0, IsTarget = true },
            new Row
            {
                Stretch = new Border(Safe, FooterManager.Height + 4, Safe, HeaderManager.Height - 4),
                Gap = 8, Align = Align.Stretch,
                Children = [MakeTeam(), MakeChat()],
            },
        ];
    }

    public FreeSizeScrollView ChatLog { get; } = new() { VerticalBar = new OvScrollBar(), FillsWidth = true, IsCalm = true };

    public OvInputField ChatInputField { get; }

    public OvButton ChatSendButton { get; }

    public OvButton ChatJumpLatestButton { get; } = new(Art.IconDown, ButtonLook.RoundSky)
    {
        Anchor = Anchor.LowerRight, X = -10, Y = 10, Width = 60, Height = 60, IsShown = false,
    };

    /// <summary>Hangs on the frame, off the words below.</summary>
    public TeamChatLogJumpButton ChatJumpTargetButton { get; } = new() { Anchor = Anchor.UpperCenter, Y = 28 };

    public TeamChatSupportButton SupportSendButton { get; } = new();

    public TeamChatGiftButton GiftSendButton { get; } = new();

    /// <summary>Stands there as long as nobody has said anything.</summary>
    public Words ChatInfo { get; } = new("まだ だれも 話していません。\nさいしょの ひとことを どうぞ！")
    {
        Stretch = 40, Font = Fonts.Lead with { Color = Inks.SoftInk }, Wraps = true, Alignment = Anchor.MiddleCenter, IsShown = false,
    };

    /// <summary>Tells whose chat it is.</summary>
    public void ShowTeam(TeamBasicData team, IReadOnlyList<DisplayData> members)
    {
        _teamName.Text = team.Name;
        // The number goes in after Words.Of, so the text looked up is the same for any count.
        _memberNum.Text = Words.Of("なかま {0}人").Replace("{0}", $"{members.Count}", StringComparison.Ordinal);
        // Zip stops at the shorter side: of 8 members the first 6 get a face, while the count
        // above still says 8. With 3 members the loop below hides the other three faces, and with
        // none it hides them all.
        foreach (var (face, member) in _faces.Zip(members))
            face.Show(member.UserId, member.IconId, member.UploadIconUrl);
        for (var i = 0; i < Faces; i++)
            _faces[i].IsShown = i < members.Count;
        // Another emblem cancels the load still running, so that a late picture can't replace the
        // new one, and shows the plain icon meanwhile. The same emblem keeps its picture.
        if (_emblemId != team.EmblemId)
        {
            _emblemLoadInfo.Cancel();
            _emblem.Sprite = Art.IconTeam;
        }

        _emblemId = team.EmblemId;
        UIUtil.SetEmblemImage(_emblem, team.EmblemId, _emblemLoadInfo);
    }

    /// <summary>
    /// The borders of 28 leave 282 - 56 = 226 units inside. Three faces of 64 with two gaps of 8
    /// need 208, so the six stand in two rows.
    /// </summary>
    private Panel MakeTeam() => new()
    {
        Width = TeamWidth,
        Children =
        [
            new Image(Art.WindowTeam) { Stretch = 0, IsTarget = true },
            new Column
            {
                Stretch = new Border(28, 34, 28, 22), Gap = 8, Align = Align.Center,
                Children =
                [
                    _emblem, _teamName, _memberNum,
                    new Engine.Grid
                    {
                        Columns = 3, CellSize = new(64), Spacing = new(8),
                        Align = Anchor.UpperCenter, Grow = 1, Children = _faces,
                    },
                    Wide(SupportSendButton), Wide(GiftSendButton),
                ],
            },
        ],
    };

    private Panel MakeChat() => new()
    {
        Grow = 1,
        Children =
        [
            new Image(Art.WindowTeam) { Stretch = 0, IsTarget = true },
            new Column
            {
                Stretch = new Border(30, 30, 44, 24), Gap = 8, Align = Align.Stretch,
                Children =
                [
                    new Column
                    {
                        // Only the log takes up room here. The other three lie over it at their
                        // own anchors, so showing or hiding them doesn't move it.
                        Grow = 1, Align = Align.Stretch,
                        Children = [ChatLog, Outside(ChatInfo), Outside(ChatJumpLatestButton), Outside(ChatJumpTargetButton)],
                    },
                    new Row { Height = 58, Gap = 8, Align = Align.Center, Children = [ChatInputField, ChatSendButton] },
                ],
            },
        ],
    };

    private static T Wide<T>(T button) where T : Element
    {
        // 226 units, the inner width of the team's window. Change this together with the borders
        // in MakeTeam.
        button.Width = TeamWidth - 56;
        return button;
    }

    /// <summary>
    /// Returns the part itself, so that it can be marked right inside a list of children.
    /// </summary>
    private static T Outside<T>(T part) where T : Element
    {
        part.IsOutsideLayout = true;
        return part;
    }
}
