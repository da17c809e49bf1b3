/*
 * Lays out the present box: a grid two cells wide, and below it a remark beside the button that
 * takes presents.
 */
using System.Globalization;

namespace Qel.Client.App;

public sealed partial class OptionDialogPresentBox
{
    private readonly EndlessGrid<ItemInfoUI> _grid = new(
        () => new ItemInfoUI(ItemInfoUI.UsageObjective.PresentBox) { Width = 525 }, OnUpdateItemIcon)
    {
        MaxElementX = 2, Spacing = new(8), EmptyText = Message.Get(MstMessageEnum.NoPresentBox),
    };

    /// <summary>
    /// The number in the remark comes from ReceivableNum, so text and batch size can't drift apart.
    /// The placeholder is filled after the lookup, which needs the unchanged sentence.
    /// </summary>
    private readonly Label _remarkText = new(
        Words.Of("※期限切れのプレゼントは自動的に削除されます。\n※一括受け取りは、一度につき最大{0}件までです。").Replace("{0}", ReceivableNum.ToString(CultureInfo.InvariantCulture)))
    {
        Font = Fonts.Caption, Grow = 1, Wraps = true,
    };

    /// <summary>
    /// Made in the constructor because its handler is an instance method, which a field initializer
    /// can't refer to.
    /// </summary>
    private readonly OvButton _receive;

    public OptionDialogPresentBox()
    {
        _receive = new OvButton(Words.Of("まとめて 受けとる"), ButtonLook.Leaf, OnClickCollectiveReceipt) { Width = 290, Height = 72 };
        (Width, Height) = (1130, 640);
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 8, Align = Align.Stretch,
            Children =
            [
                _grid,
                new Row
                {
                    Height = 76, Gap = 16, Align = Align.Center,
                    Children = [_remarkText, _receive],
                },
            ],
        };
    }
}
