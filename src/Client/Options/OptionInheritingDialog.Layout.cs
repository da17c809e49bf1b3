/*
 * Lays out the window for the transfer password: the transfer ID with a copy button, and below it
 * two password fields. The controls are kept in fields because the other methods read what is
 * typed and shown straight from them.
 */
namespace Qel.Client.App;

public sealed partial class OptionInheritingDialog
{
    /// <summary>
    /// The label is also the only place where this class keeps the ID: copying and registering read
    /// its text, so it has to show the bare ID without any decoration.
    /// </summary>
    private readonly Label _transferId;
    private readonly OvInputField _password;
    private readonly OvInputField _passwordRetry;

    public OptionInheritingDialog(string transferId)
    {
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                new Words("機種変更用のパスワードを登録します") { Font = Fonts.Body, Wraps = true },
                new Row
                {
                    Back = Art.Hollow, Width = 620, Padding = new Border(20, 10), Gap = 16, Align = Align.Center,
                    Children =
                    [
                        new Words("引きつぎID") { Font = Fonts.Caption },
                        _transferId = new Label(transferId) { Font = Fonts.Strong, Grow = 1 },
                        new OvButton(Words.Of("コピー"), ButtonLook.Sky, OnCopy) { Icon = Art.IconCopy, Height = 52 },
                    ],
                },
                _password = PasswordField("英数字6-12文字"),
                _passwordRetry = PasswordField("もう一度入力"),
            ],
        };
    }

    /// <summary>
    /// Both fields share OnEndEdit, so leaving the second one while the first is empty clears the
    /// second as well.
    /// </summary>
    private OvInputField PasswordField(string hint) =>
        new() { Hint = Words.Of(hint), Content = InputContent.Password, Limit = 20, Width = 480, OnEndEdit = OnEndEdit };
}
