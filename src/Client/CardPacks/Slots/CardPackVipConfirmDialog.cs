/*
 * Asks the player to confirm the use of a key and leaves the answer in three flags, of which each
 * button sets one before it closes the window. The constructor builds the question and the key's
 * button but keeps the choices hidden. InitBeginOpen or InitOpenNow then adds the second button
 * through Offer, which shows both. If the window closes in another way, all three flags stay
 * false.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Asks whether a key is to be used, and offers the other way beside it.</summary>
public sealed class CardPackVipConfirmDialog : DialogContents
{
    private const float ButtonWidth = 290;

    private readonly Row _choices = new() { Gap = 16, IsShown = false };
    private readonly Column _page;
    /// <summary>
    /// Set by InitOpenNow and checked again when the player chooses to pay.
    /// </summary>
    private int _price;

    /// <param name="message">The question.</param>
    /// <param name="key">One of these would be used.</param>
    public CardPackVipConfirmDialog(string message, CardPackKey key)
    {
        _choices.Add(new OvButton(Words.Of("カギを つかう"), ButtonLook.Gold, OpenwithKey) { Width = ButtonWidth, Height = 84, Icon = key.Icon });
        // The count is read once, while the window is built: with three keys it says "3 → 2" and
        // doesn't follow later changes.
        Layout = _page = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center,
            Children =
            [
                new Label(message) { Font = Fonts.Lead, Width = 600, Alignment = Anchor.MiddleCenter, Wraps = true },
                new Row
                {
                    Back = Art.Hollow, Height = 96, Padding = new Border(26, 8), Gap = 16, Align = Align.Center,
                    Children =
                    [
                        new Image { Sprite = key.Icon, Width = 72, Height = 72 },
                        new Label($"{key.Count} → {key.Count - 1}") { Font = Fonts.Title },
                    ],
                },
                _choices,
            ],
        };
    }

    public bool WithKey { get; private set; }

    public bool WithCrystal { get; private set; }

    /// <summary>The player would rather wait.</summary>
    public bool Normal { get; private set; }

    /// <summary>Offers to wait so long instead.</summary>
    public CardPackVipConfirmDialog InitBeginOpen(TimeSpan span)
    {
        // The smaller part is dropped: 2 h 30 min is offered as 2 hours, 45 min 20 s as 45
        // minutes.
        var (time, _) = CardPackTime.PartsOf(span);
        return Offer(
            $"{time.Count.ToString(CultureInfo.InvariantCulture)}<size=20>{Message.Get(time.Unit)}</size>",
            Art.IconClock, OpenNormal);
    }

    /// <summary>Offers to pay instead.</summary>
    public CardPackVipConfirmDialog InitOpenNow(int price)
    {
        _price = price;
        return Offer(Message.Get(MstMessageEnum.NormalOpenTime, price), Art.IconCrystal, OpenwithCrystal);
    }

    private CardPackVipConfirmDialog Offer(string text, Sprite icon, Action choose)
    {
        // Stands after the key's button, which the constructor has added. Each call adds one more
        // button, so a window should get one offer.
        _choices.Add(new OvButton(text, ButtonLook.Sky, choose) { Width = ButtonWidth, Height = 84, Icon = icon });
        (_choices.IsShown, _page.Padding) = (true, WindowLook.Page);
        return this;
    }

    private void OpenwithKey()
    {
        // Set before Close, so that the answer is there for whatever runs when the window closes.
        WithKey = true;
        Close();
    }

    private void OpenNormal()
    {
        Normal = true;
        Close();
    }

    private void OpenwithCrystal()
    {
        // Below zero means too few crystals. The window then stays open with no flag set, and the
        // player can still take the key.
        if (ShopUtil.IsSufficientResource((int)MstItemEnum.FREECRYSTAL, _price) < 0)
        {
            ModelessManager.ShowMessage(MstMessageEnum.CrystalShortage);
            return;
        }

        WithCrystal = true;
        Close();
    }
}
