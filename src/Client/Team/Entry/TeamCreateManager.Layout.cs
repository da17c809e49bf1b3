/*
 * Holds the controls of the team form and arranges them. One layout serves both founding and
 * editing: _isEdit decides whether the name can be typed and which button ends the form. The
 * controls start without the team's values, which the rest of the class puts in after the layout
 * is made. MakeField gives the text fields their shared limits on length and line breaks.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class TeamCreateManager
{
    private readonly Image _emblemImage = new() { Width = 132, Height = 132, PreserveAspect = true, Enabled = false };
    private readonly OvInputField _nameInput = MakeField("チームの 名前", TeamConstants.TeamNameLengthMax);
    /// <summary>
    /// Stands in for the name field when a team is edited. Its text is set when founding too, but
    /// then it isn't part of the layout.
    /// </summary>
    private readonly PlainLabel _nameDecision = new()
    {
        Font = Fonts.Head, Grow = 1, Height = 58, Fit = (15, 30), Alignment = Anchor.MiddleLeft,
    };
    private readonly OvInputField _commentInput = MakeField("どんな チーム？", TeamConstants.TeamCommentLengthMax);
    private readonly OvInputField _messageInput = MakeField("なかまへの ひとこと", TeamConstants.TeamMessageLengthMax, lines: 3);
    private readonly OvDropdown _playStyleDropdown = new() { Width = 240 };
    private readonly OvDropdown _regionDropdown = new() { Width = 240 };
    private readonly OvDropdown _joinConditionDropdown = new() { Width = 240 };
    private readonly TeamCounterAssist _countAssist = new(10, 100);

    /// <summary>
    /// Reads _isEdit while building, so the constructor has to set that first. A later change of it
    /// would not alter the form.
    /// </summary>
    private Column MakeLayout() => new()
    {
        Stretch = 0, Gap = 16, Align = Align.Stretch, Pack = Align.Center,
        Children =
        [
            new Row
            {
                Gap = 24, Align = Align.Center,
                Children =
                [
                    new Column
                    {
                        Gap = 8, Align = Align.Center,
                        Children =
                        [
                            _emblemImage,
                            new OvButton(Words.Of("かえる"), ButtonLook.Sky, OpenEmblemSelectorDialog) { Width = 150, Height = 52 },
                        ],
                    },
                    new Column
                    {
                        Grow = 1, Gap = 8, Align = Align.Stretch,
                        Children = [_isEdit ? _nameDecision : _nameInput, _commentInput, _messageInput],
                    },
                ],
            },
            new Row
            {
                Gap = 16, Pack = Align.Center,
                Children = [Titled("ペース", _playStyleDropdown), Titled("ちいき", _regionDropdown), Titled("入りかた", _joinConditionDropdown)],
            },
            new Row
            {
                Gap = 24, Align = Align.Center, Pack = Align.Center,
                Children = [Titled("ひつような リーグポイント", _countAssist), _isEdit ? MakeEditButton() : MakeCreateButton()],
            },
        ],
    };

    private static OvInputField MakeField(string hint, int length, int lines = 1)
    {
        // One line gives a height of 26 + 32 = 58, the same as the fixed name, and three lines
        // give 26 + 96 = 122.
        var field = new OvInputField
        {
            Hint = Words.Of(hint), Height = 26 + 32 * lines, IsMultiline = lines > 1,
            Padding = new Border(18, lines > 1 ? 12 : 4),
        };
        // Has to come first, as it sets the validator that is wrapped below.
        UIUtil.InitInputFieldValidate(field, length);
        var check = field.Validator!; // given just now
        // Refuses a line break that would make too many lines and leaves everything else to the
        // former check. Were the limit 3, a text with one break could take another (1 + 1 < 3),
        // but with two the next is refused (2 + 1 >= 3), which leaves three lines. The '\0' stands
        // for no character.
        field.Validator = (text, place, typed) =>
            typed == '\n' && text.Count(letter => letter == typed) + 1 >= TeamLimits.LinesOfMessage ? '\0' : check(text, place, typed);
        return field;
    }

    private static Column Titled(string name, Element setting) =>
        new() { Gap = 2, Align = Align.Center, Children = [new Words(name) { Font = Fonts.Caption }, setting] };

    /// <summary>
    /// The price is written on the button itself, from the same constant that the gold check and
    /// the confirmation use.
    /// </summary>
    private OvButton MakeCreateButton()
    {
        var button = new OvButton(Message.Get(MstMessageEnum.TeamCreateConfirmTitle), ButtonLook.Gold, SendTeamCreateRequest)
        {
            Width = 380, Height = 72,
        };
        button.Add(new Row
        {
            Gap = 2, Align = Align.Center,
            Children =
            [
                new Image(Art.IconCoin) { Width = 40, Height = 40 },
                new Label(TeamLimits.Price.ToString(CultureInfo.InvariantCulture)) { Font = Fonts.Label },
            ],
        });
        return button;
    }

    /// <summary>
    /// Carries no price and asks no question: a tap sends the change straight away.
    /// </summary>
    private OvButton MakeEditButton() =>
        new(Message.Get(MstMessageEnum.Ok), ButtonLook.Gold, SendTeamEditRequest) { Width = 280, Height = 72 };
}
