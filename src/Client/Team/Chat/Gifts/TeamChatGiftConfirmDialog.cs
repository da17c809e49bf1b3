/*
 * Asks whether a gift is to be sent and shows its count before and after; the answer is handled by
 * whoever opens the dialog.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>What is sent, and how many the player has left then.</summary>
public sealed class TeamChatGiftConfirmDialog : DialogContents
{
    private readonly TeamChatGiftItem _giftItem = new() { Width = 700 };
    private readonly Label _beforeNum = new() { Font = Fonts.Head };
    private readonly Label _afterNum = new() { Font = Fonts.Head };

    public TeamChatGiftConfirmDialog() => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center, Pack = Align.Center,
        Children =
        [
            new Words("このギフトをチームに送る？") { Font = Fonts.Lead }, _giftItem,
            new Row
            {
                Gap = 16, Align = Align.Center,
                Children = [_beforeNum, new Image(Art.IconNext) { Width = 32, Height = 32, Color = Inks.Ink }, _afterNum],
            },
        ],
    };

    public void Init(long giftId)
    {
        // Only the id comes in, so the gift is looked up in the user's data. If it isn't found,
        // the item is empty and both numbers are 0.
        var gift = DataManager.Instance.User?.Gifts?.FirstOrDefault(own => own.GiftId == giftId);
        _giftItem.Set(gift, null);
        _beforeNum.Text = Math.Max(0, gift?.CrntCnt ?? 0).ToString(CultureInfo.InvariantCulture);
        // A count of 3 shows 3 and 2; a count of 0 stays at 0 instead of going to -1.
        _afterNum.Text = Math.Max(0, (gift?.CrntCnt ?? 0) - 1).ToString(CultureInfo.InvariantCulture);
    }
}
