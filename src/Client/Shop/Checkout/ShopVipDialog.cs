/*
 * Builds the window for a pass: on the left its picture, its description and what comes at once,
 * on the right a row for each daily benefit. The constructor puts it all together from iterators
 * that leave out whatever the pass doesn't have. The icons at once come from the shop record and
 * the purchase history, the daily rows from the pass's own record and the tables that refer to its
 * id.
 */
namespace Qel.Client.App;

/// <summary>Tells what a pass brings at once and day after day.</summary>
public sealed class ShopVipDialog : DialogContents
{
    /// <summary>
    /// Kept for OnDetail, which titles the web page's window with it after the constructor has
    /// ended.
    /// </summary>
    private readonly string _name;

    public ShopVipDialog(VipProductInfo info)
    {
        _name = info.ProductName;
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 8, Align = Align.Center,
            Children =
            [
                new Row
                {
                    Gap = 24, Align = Align.Center,
                    Children = [MakePass(info), new Column { Gap = 8, Align = Align.Stretch, Children = [.. ListDaily(info)] }],
                },
                new Row
                {
                    Gap = 24, Align = Align.Center,
                    Children = [new Label(Message.Get(MstMessageEnum.VipPurchaseAttention)) { Font = Fonts.Caption }, new ShopButtonJp()],
                },
            ],
        };
    }

    public void OnDetail() =>
        DialogManager.OpenModeless(new Dialog.Element(_name, () => new WebViewDialog(WebViewManager.GetUri("support/vip.html"))));

    private Column MakePass(VipProductInfo info) => new()
    {
        Gap = 8, Width = 340, Align = Align.Center,
        Children =
        [
            new Image(Art.Glade)
            {
                Width = 300, Height = 110,
                Children = [new Image
                {
                    // Without a pass record the path and the description are empty, and the rest
                    // of the column is still built.
                    Sprite = SpriteManager.Instance.GetItemIcon(info.VipRecord?.IconPath ?? ""),
                    Width = 96, Height = 96, PreserveAspect = true,
                }],
            },
            new Label(info.VipRecord?.Description ?? "")
            {
                Font = Fonts.Strong, Fit = (15, 22), Width = 330, Height = 30,
                Alignment = Anchor.MiddleCenter, Wraps = true,
            },
            new Row { Gap = 8, Height = 144, Align = Align.Center, Pack = Align.Center, Children = [.. ListAtOnce(info)] },
            new OvButton(Message.Get(MstMessageEnum.Detail), ButtonLook.Sky, OnDetail) { Width = 200, Height = 52 },
        ],
    };

    /// <summary>The crystals first, then the gifts.</summary>
    private static IEnumerable<Element> ListAtOnce(VipProductInfo info)
    {
        // A pass without crystals gets no icon, rather than one with a count of 0.
        if (info.Record.Cnt > 0)
            yield return MakeIcon(MstItemTypeEnum.ITEM, (long)MstItemEnum.CRYSTAL, info.Record.Cnt);
        foreach (var gift in info.History.BonusItemList ?? [])
            yield return MakeIcon(gift.ItemType, gift.ItemId, (int)gift.ItemCount);
    }

    private static ComItemIcon MakeIcon(MstItemTypeEnum type, long id, int count)
    {
        var icon = new ComItemIcon();
        icon.Init(type, id, count);
        return icon;
    }

    /// <summary>
    /// The order of the yields is the order of the rows: daily items, tickets, shop offers, battle
    /// bonus.
    /// </summary>
    private static IEnumerable<Element> ListDaily(VipProductInfo info)
    {
        // No pass record means no daily rows at all, while ListAtOnce can still show crystals and
        // gifts.
        if (info.VipRecord is not { } pass)
            yield break;

        // The period goes along because each row also shows the total over the whole pass.
        foreach (var item in MasterdataManager.Get<MstShopVipDailyItemRecord>().FindByVipId(pass.Id))
            yield return ShopVipDialogItem.InitItem(item.ItemId, item.ItemCnt, pass.Period);
        if (pass.DailyOpenTicketCnt >= 1)
            yield return ShopVipDialogItem.InitItem((long)MstItemEnum.OPENTICKET, pass.DailyOpenTicketCnt, pass.Period);
        // Only the number of offers tied to this pass is shown, and with none the row is left out.
        if (MasterdataManager.Get<MstShopItemRecord>().FindByVipId(pass.Id) is { Count: > 0 } offers)
            yield return ShopVipDialogItem.InitDaily(offers.Count);
        if (pass.ThreeBonusReward > 0)
            yield return ShopVipDialogItem.InitBattleBonus();
    }
}
