using Qel.Client.Network;

namespace Qel.Client.App;

/// <summary>What is seldom needed: the legal pages, help from people, and the way to another device.</summary>
public sealed class OptionDialogOther : DialogContents
{
    public OptionDialogOther() => Layout = new Column
    {
        Padding = WindowLook.Page,
        Children =
        [
            new Engine.Grid
            {
                // Six entries in two columns make three rows; a seventh would start a fourth.
                Columns = 2, CellSize = new(390, 92), Spacing = new(16),
                Children =
                [
                    MakeEntry(Message.Get(MstMessageEnum.TermsOfServiceTitle), Art.IconMission, OnClickTermsOfService),
                    MakeEntry(Words.Of("プライバシーポリシー"), Art.IconLock, OnClickPrivacyPolicy),
                    MakeEntry(Message.Get(MstMessageEnum.CopyRight), Art.IconNews, OnClickCopyRight),
                    MakeEntry(Words.Of("データについての権利"), Art.IconHeart, OnClickGDPR),
                    MakeEntry(Message.Get(MstMessageEnum.Inquiry), Art.IconChat, OnClickInquiry),
                    MakeEntry(Message.Get(MstMessageEnum.IssueInheriting), Art.IconGoldKey, OnClickInheriting),
                ],
            },
        ],
    };

    public void OnClickTermsOfService() => OpenPage(MstMessageEnum.TermsOfServiceTitle, "support/tos.html");

    public static void OnClickPrivacyPolicy() => WebViewManager.Show("support/pp.html");

    public void OnClickCopyRight() => OpenPage(MstMessageEnum.CopyRight, "support/license.html");

    public void OnClickInquiry() => Open(new(MstMessageEnum.Inquiry, () => new OptionDialogInquiry()));

    /// <summary>
    /// Ok() gives the window the button that starts the registration. The transfer ID is read at
    /// the tap, not when this menu is built, so the window shows the value of that moment.
    /// </summary>
    public void OnClickInheriting() =>
        Open(new Dialog.Element(MstMessageEnum.IssueInheriting, () => new OptionInheritingDialog(NetworkManager.TransferId)).Ok());

    public static void OnClickGDPR() => WebViewManager.Show("support/rights.html");

    private static OvButton MakeEntry(string text, Sprite icon, Action open) => new(ButtonLook.Milk, open)
    {
        Contents = new Row
        {
            Width = 340, Gap = 16, Align = Align.Center,
            Children =
            [
                new Image(icon) { Width = 56, Height = 56 },
                new Label(text) { Font = Fonts.Strong, Height = 40, Grow = 1, Fit = (16, 26), Alignment = Anchor.MiddleLeft },
            ],
        },
    };

    /// <summary>
    /// The page's address is worked out inside the function that makes the contents, from a path
    /// relative to what GetUri resolves.
    /// </summary>
    private void OpenPage(MstMessageEnum title, string path) => Open(new(title, () => new WebViewDialog(WebViewManager.GetUri(path))));

    /// <summary>Nobody needs a picture of them.</summary>
    private void Open(Dialog.Element window)
    {
        // Has to be set before the window is opened with this element. New entries that open
        // windows should go through here to get the same setting.
        window.EnableScreenShotButton = false;
        OpenDialogNestModeless(window);
    }
}
