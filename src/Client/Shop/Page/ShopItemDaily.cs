/*
 * Fills the common goods cell from a daily product, with a VIP mark and a countdown where they
 * apply.
 */
namespace Qel.Client.App;

/// <summary>An offer of the day.</summary>
public sealed class ShopItemDaily : ShopItemGoods<DailyProductInfo>
{
    private readonly Image _vip = new(Art.IconVip) { Anchor = Anchor.UpperLeft, X = 6, Y = -58, Width = 46, Height = 46 };
    private readonly RestTime _restTime = new();

    public ShopItemDaily()
    {
        AddNote(_restTime);
        Contents.Add(_vip);
    }

    protected override void UpdateContent(DailyProductInfo info)
    {
        _vip.IsShown = info.IsVip;
        Show(info.Record.ItemType, info.History.Param, info.Record.ItemCnt, info.ProductName);
        // Only these three kinds carry a countdown.
        _restTime.IsShown = info.IsBetTicket || info.IsKey || info.IsAutoCardPack;
        if (_restTime.IsShown)
        {
            // Counts to the shop's next daily change, reckoned from server time and not from the
            // device's clock.
            _restTime.StartCountDown(
                AppTimeUtil.GetNextDailyShopUpdateTime(TimeUtil.ServerTime),
                Message.Get(MstMessageEnum.ShopBetTicketText));
        }
    }
}
