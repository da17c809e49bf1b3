/*
 * Shows the player's number with a button to copy it, and a button that opens the inquiry page.
 * The number comes from the preferences each time it is needed, and what is copied is the stored
 * text, not the formatted one in the label.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Whoever asks for help needs his number, and the way to somebody who helps.</summary>
public sealed class OptionDialogInquiry : DialogContents
{
    public OptionDialogInquiry()
    {
        // NumberStyles.None takes digits only, so an empty text, a sign or a space fails to parse
        // and leaves the label empty. The copy button doesn't depend on this and still copies the
        // stored text.
        var id = long.TryParse(PlayerId, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number.WithComma() : "";
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 24, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                new Row
                {
                    Back = Art.Hollow, Width = 620, Padding = new Border(20, 10), Gap = 16, Align = Align.Center,
                    Children =
                    [
                        new Words("プレイヤーID") { Font = Fonts.Caption },
                        new Label(id) { Font = Fonts.Strong, Grow = 1 },
                        new OvButton(Words.Of("コピー"), ButtonLook.Sky, OnClickCopy) { Icon = Art.IconCopy, Height = 52 },
                    ],
                },
                new OvButton(Message.Get(MstMessageEnum.Inquiry), ButtonLook.Gold, OnClickInquiry)
                {
                    Icon = Art.IconChat, Width = 360, Height = 84,
                },
            ],
        };
    }

    /// <summary>
    /// Kept as text in the preferences under "FriendCode"; it is parsed only for display.
    /// </summary>
    private static string PlayerId => Config.Prefs.GetString("FriendCode");

    public static void OnClickCopy()
    {
        Platform.Clipboard = PlayerId;
        ModelessManager.ShowMessage(MstMessageEnum.CopyPlayerId);
    }

    public static void OnClickInquiry() => WebViewManager.Show(Message.Get(MstMessageEnum.InquiryUrl));
}
