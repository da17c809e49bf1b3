/*
 * Builds a dialog page in its constructor: a large icon, a message with the item's name, and one
 * row each for the bought and the given count. The item record is looked up once, and the three
 * pictures share its sprite.
 */
namespace Qel.Client.App;

/// <summary>Tells how much of a currency was bought, and how much was given.</summary>
public sealed class OptionDialogBreakdown : DialogContents
{
    public OptionDialogBreakdown(int itemId, long payedNum, long freeNum)
    {
        // An unknown item id gives a null sprite; the message and both rows are built all the
        // same.
        var icon = MasterdataManager.Get<MstItemRecord>(itemId) is { } item ? SpriteManager.Instance.GetItemIcon(item) : null;
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center,
            Children =
            [
                new Image { Sprite = icon, Width = 110, Height = 110, PreserveAspect = true },
                new Label(Message.Get(MstMessageEnum.OptionItemBreakdownMsg, Message.GetItemName((MstItemEnum)itemId)))
                {
                    Font = Fonts.Body, Wraps = true,
                },
                Line(BreakdonwType.Payed, payedNum), Line(BreakdonwType.Free, freeNum),
            ],
        };

        // The type only picks the caption. The count is written as it comes, so 1500 becomes x1500
        // and zero still gets its row.
        Row Line(BreakdonwType type, long count) => new()
        {
            Back = Art.Hollow, Width = 460, Height = 68, Padding = new Border(24, 8), Gap = 16, Align = Align.Center,
            Children =
            [
                new Words(type == BreakdonwType.Payed ? "買った分" : "もらった分") { Font = Fonts.Caption, Grow = 1, Wraps = true },
                new Image { Sprite = icon, Width = 44, Height = 44, PreserveAspect = true },
                new Label($"x{count}") { Font = Fonts.Strong },
            ],
        };
    }

    public enum BreakdonwType
    {
        Payed,
        Free,
    }
}
