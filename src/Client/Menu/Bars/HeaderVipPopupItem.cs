/*
 * Shows one pass of the shop as a row that is either active or not. SetText looks up the record
 * and the player's pass, then sets the texts, colours and icon and shows either the remaining time
 * or the shop button. It keeps the id for ToShop, which the button calls. Nothing here counts
 * down, so the row stays as it is until SetText is called again.
 */
namespace Qel.Client.App;

/// <summary>One pass. Until it runs for at least another day, a button leads to the shop.</summary>
public sealed class HeaderVipPopupItem : QelElement
{
    private readonly Label _title = new() { Font = Fonts.Strong, Fit = (15, Fonts.Strong.Size), Height = 30 };
    private readonly Label _description = new() { Font = Fonts.Caption, Fit = (15, Fonts.Caption.Size), Height = 26 };
    private readonly Label _remain = new()
    {
        Font = Fonts.Tag, Alignment = Anchor.MiddleCenter,
        Fit = (15, Fonts.Tag.Size), Stretch = new Border(10, 2, 10, 4),
    };
    private readonly Image _icon = new() { Width = 56, Height = 56, PreserveAspect = true };
    private readonly Element _remainRoot;
    private readonly OvButton _toShopButton;
    private long _id;

    public HeaderVipPopupItem()
    {
        _toShopButton = new OvButton(Message.Get(MstMessageEnum.RivalAgainConfirmToShop), ButtonLook.Leaf, ToShop)
        {
            Width = 150, Height = 52,
        };
        _remainRoot = new Image(Art.GaugeLeaf) { Width = 150, Height = 36, Children = [_remain] };
        Layout = new Row
        {
            Back = Art.Slip, Padding = new Border(14, 10, 14, 12), Gap = 16, Align = Align.Center,
            Children =
            [
                _icon,
                new Column { Grow = 1, Gap = 2, Pack = Align.Center, Children = [_title, _description] },
                _remainRoot, _toShopButton,
            ],
        };
        Height = 84;
    }

    public void SetText(long id)
    {
        // An unknown id leaves the row and _id as they were.
        if (MasterdataManager.Get<MstShopVipRecord>(id) is not { } vip)
            return;

        _id = id;
        // Zero without a pass, and negative once LimitDateTime is over.
        var remaining = UserDataSingleton.Instance.userData.GetVip(id) is { } pass
            ? pass.LimitDateTime - TimeUtil.ServerTime
            : TimeSpan.Zero;
        // Days drops the part of a day: 36 hours give 1 and count as active, 23 hours give 0 and
        // bring the button.
        var active = remaining.Days >= 1;
        (_remainRoot.IsShown, _toShopButton.IsShown) = (active, !active);
        _title.Text = vip.DispName;
        _description.Text = vip.Description;
        _remain.Text = AppTimeUtil.CreateDayMessage(remaining);
        _title.Color = active ? Inks.Ink : Inks.SoftInk;
        _icon.Sprite = SpriteManager.Exists ? SpriteManager.Instance.GetItemIcon(vip.IconPath ?? "") : null;
        _icon.Alpha = active ? 1 : 0.55f;
    }

    private void ToShop()
    {
        CommonPopupWindowManager.Instance.OnClickDisplay();
        // The row may have been filled a while ago, so the listing is asked for at the press.
        if (ShopDataSingleton.IsVipListed(_id))
            Ways.To?.OpenPass(_id);
        else
            ModelessManager.ShowMessage(MstMessageEnum.ProductSaleEnd);
    }
}
