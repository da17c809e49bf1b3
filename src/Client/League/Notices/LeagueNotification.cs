/*
 * Schedules reminders from the player's card packs and the server's time: one for each pack that
 * is still opening, or else a single one if an unopened pack lies idle.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Reminds players of their card packs while they are elsewhere.</summary>
public static class LeagueNotification
{
    private static readonly TimeSpan _soon = TimeSpan.FromMinutes(5);

    public static void ScheduleOpenCardPack()
    {
        var (now, packs) = (TimeUtil.ServerTime, DataManager.Instance.User?.CardPacks ?? []);
        // A pack whose opening time has passed doesn't count as waiting, since its reminder would
        // lie in the past.
        var waiting = packs.Where(pack => pack.State == EnumCardPackState.Opening && pack.CanOpenDatetime > now).ToArray();
        if (waiting.Length == 0 && Array.Exists(packs, pack => pack.State == EnumCardPackState.Unopened))
            Notification.Schedule(Notification.Type.OpenedCardPack, now + _soon, Message.Get(MstMessageEnum.LocalPushOpenedCardPack));
        foreach (var pack in waiting)
            Notification.Schedule(Notification.Type.OpenCardPack, pack.CanOpenDatetime, Message.Get(MstMessageEnum.LocalPushOpenCardPack));
    }
}
