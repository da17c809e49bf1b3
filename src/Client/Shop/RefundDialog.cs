/*
 * Builds the window's whole layout once, in the constructor, from the name, ID and crystal count
 * handed in, so a later change of these doesn't show. Its buttons lead elsewhere: one puts the ID
 * on the clipboard and confirms it with a message, one calls back whoever opened the window, and
 * one opens a web page whose address comes from the message table. No money or crystals move here.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Tells a player what he has paid for and not used, and where he gets the money back.</summary>
public sealed class RefundDialog : DialogContents
{
    /// <summary>
    /// Kept as text, so that the label and the clipboard hold the same digits, whatever the
    /// device's culture.
    /// </summary>
    private readonly string _playerId;

    public RefundDialog(string userName, long playerId, long cristalCount)
    {
        _playerId = playerId.ToString(CultureInfo.InvariantCulture);
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 16, Align = Align.Center,
            Children =
            [
                Line("なまえ", new PlainLabel(userName) { Font = Fonts.Strong }),
                Line(
                    "プレイヤーID",
                    new Label(_playerId) { Font = Fonts.Strong, Grow = 1 },
                    new OvButton(Words.Of("コピー"), ButtonLook.Sky, OnPlayerIdCopyButton) { Icon = Art.IconCopy, Height = 52 }),
                Line(
                    "のこりのクリスタル",
                    new Image(Art.IconCrystal) { Width = 40, Height = 40 },
                    new Label($"x{cristalCount}") { Font = Fonts.Strong }),
                new Row
                {
                    Gap = 16,
                    Children =
                    [
                        new OvButton(Words.Of("お知らせ"), ButtonLook.Sky, OnNewsButton) { Width = 260, Height = 68 },
                        new OvButton(Message.Get(MstMessageEnum.RefundTitle), ButtonLook.Gold, OnRefundButton) { Width = 260, Height = 68 },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// Read when the button is pressed, so it may be set after construction; while it is null, the
    /// press does nothing.
    /// </summary>
    public Action? OnNewsButtonAction { get; set; }

    public void OnPlayerIdCopyButton()
    {
        Platform.Clipboard = _playerId;
        ModelessManager.ShowMessage(MstMessageEnum.CopyPlayerId);
    }

    public void OnRefundButton() => WebViewManager.Show(Message.Get(MstMessageEnum.RefundUrl));

    public void OnNewsButton() => OnNewsButtonAction?.Invoke();

    /// <summary>
    /// The fixed width of the name makes the values of all rows start at the same place.
    /// </summary>
    private static Row Line(string name, params Element[] values) => new()
    {
        Back = Art.Hollow, Width = 640, Height = 68, Padding = new Border(20, 8), Gap = 16, Align = Align.Center,
        Children = [new Words(name) { Font = Fonts.Caption, Width = 220 }, .. values],
    };
}
