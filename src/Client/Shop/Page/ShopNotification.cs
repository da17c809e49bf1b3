/*
 * Schedules reminders through Notification: one for the next daily change of the shop, and one for
 * each running pass, a day before it ends.
 */
namespace Qel.Client.App;

/// <summary>Reminds players of the shop while they are elsewhere.</summary>
public static class ShopNotification
{
    /// <summary>New bet tickets are there.</summary>
    public static void ScheduleBetTicket()
    {
        var now = TimeUtil.ServerTime;
        // The first entry of DailyShopUpdateHms is counted from midnight UTC. If it were 5:00, a
        // call at 4:59 plans today at 5:00, and a call at 5:00 or later plans tomorrow.
        var time = new DateTimeOffset(now.UtcDateTime.Date + AppTimeUtil.DailyShopUpdateHms[0], TimeSpan.Zero);
        Notification.Schedule(
            Notification.Type.RecieveBetTicket, now < time ? time : time.AddDays(1),
            Message.Get(MstMessageEnum.LocalPushRecieveBetTicket));
    }

    /// <summary>A pass ends in a day.</summary>
    public static void ScheduleVip()
    {
        foreach (var pass in DataManager.Instance.User?.Vips ?? [])
        {
            if (MasterdataManager.Get<MstShopVipRecord>(pass.VipId) is { } vip && pass.LimitDateTime > TimeUtil.ServerTime)
            {
                Notification.Schedule(
                    Notification.Type.VipLimitDateTime, pass.LimitDateTime.AddDays(-1),
                    Message.Get(MstMessageEnum.LocalPushVip, vip.Period));
            }
        }
    }
}
