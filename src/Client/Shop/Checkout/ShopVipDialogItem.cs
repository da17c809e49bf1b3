/*
 * Makes the rows of the pass window through static factories, as the constructors are private.
 * InitItem sets an amount per day beside the total, so 100 a day with a dailyCount of 30 gives 100
 * and 3,000. InitDaily and InitBattleBonus show an icon with a title and a text instead. All of
 * them end in the constructor that takes the parts.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>One of the things that a pass is good for.</summary>
public sealed class ShopVipDialogItem : QelElement
{
    /// <summary>
    /// Only packs icon and text into two parts and passes them on. The text column grows into the
    /// width that the icon leaves.
    /// </summary>
    private ShopVipDialogItem(Sprite? icon, string title, string message) : this(
        new Image { Sprite = icon, Width = 46, Height = 46, PreserveAspect = true },
        new Column
        {
            Grow = 1, Align = Align.Stretch,
            Children =
            [
                new Label(title) { Font = Fonts.Strong, Fit = (15, 23), Height = 26 },
                new Label(message) { Font = Fonts.Caption, Fit = (15, 17), Height = 32, Wraps = true },
            ],
        })
    {
    }

    /// <summary>
    /// Every row gets its frame and size here, so rows of both kinds line up in the window.
    /// </summary>
    private ShopVipDialogItem(params Element[] parts) =>
        Layout = new Row
        {
            Back = Art.Hollow, Width = 540, Height = 68, Padding = new Border(20, 4),
            Gap = 16, Align = Align.Center, Children = [.. parts],
        };

    /// <summary>So many of an item every day, and in all.</summary>
    public static ShopVipDialogItem InitItem(long itemId, int itemCount, int dailyCount) => new(
        MakePart("まいにち", itemId, itemCount), new Image(Art.IconNext) { Width = 26, Height = 26 },
        MakePart("ぜんぶで", itemId, itemCount * dailyCount));

    /// <summary>More offers in the shop every day.</summary>
    public static ShopVipDialogItem InitDaily(int count) => new(
        Art.IconShop, Message.Get(MstMessageEnum.ShopVipDailyTitle, count), Message.Get(MstMessageEnum.ShopVipDailyText, count));

    /// <summary>More for won battles.</summary>
    public static ShopVipDialogItem InitBattleBonus() =>
        new(Art.IconRival, Message.Get(MstMessageEnum.ShopVipBattleBonusTitle), Message.Get(MstMessageEnum.ShopVipBattleBonusText));

    /// <summary>
    /// Both halves of a row grow alike, which keeps the arrow between them in the middle. The
    /// invariant culture writes 3000 as x3,000 whatever the device's language is.
    /// </summary>
    private static Row MakePart(string when, long itemId, int count) => new()
    {
        Grow = 1, Gap = 8, Align = Align.Center,
        Children =
        [
            new Words(when) { Font = Fonts.Caption },
            new Image { Sprite = IconOf(itemId), Width = 44, Height = 44, PreserveAspect = true },
            new Label(string.Create(CultureInfo.InvariantCulture, $"x{count:N0}")) { Font = Fonts.Strong },
        ],
    };

    /// <summary>
    /// An unknown item gives no sprite, and its row still shows the amounts.
    /// </summary>
    private static Sprite? IconOf(long itemId) =>
        MasterdataManager.Get<MstItemRecord>(itemId) is { } item ? SpriteManager.Instance.GetItemIcon(item) : null;
}
