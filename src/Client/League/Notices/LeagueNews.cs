using System.Globalization;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>The server's notices: each is shown once on a device.</summary>
internal static class LeagueNews
{
    private const string Banners = "2D/Banner/Event/";
    private const string Icons = "2D/Banner/EventIcon/";

    private static IEnumerable<NotificationInfo> Notices => DataManager.Instance.NotificationInfos ?? [];

    /// <summary>The news pages have changed since the player last had enough of them.</summary>
    public static bool HasNewPage =>
        DataManager.Instance.InfoLastUpdateTime > Config.Prefs.GetTime("App.LastInfo") && TutorialManager.IsFinishedAllGym();

    /// <summary>
    /// Shows all of them, unless the player has begun a battle already; the page goes on as soon as only small ones are left.
    /// </summary>
    public static IEnumerator Show(LeagueManager page)
    {
        yield return Wait.Until(() => page.Notification && page.CheckInput() && !Connecting.Instance.IsTouchBlocking);
        yield return ShowNotificationLarge();
        page.StartRoutine(ShowNotificationSmall());
    }

    /// <summary>Shows the large ones with their pictures. Whoever follows one sees the others next time.</summary>
    public static IEnumerator ShowNotificationLarge()
    {
        if (!TutorialManager.IsFinished() || !TutorialManager.IsFinishedAllGym())
            yield break;

        var groups = Notices.Where(notice => notice.NotificationType == NotificationType.Large && !notice.BannerFileName.IsNullOrEmpty())
            .GroupBy(notice => notice.NotificationGroupId)
            .Select(group => group.OrderByDescending(notice => notice.Priority).ToArray()).ToArray();
        foreach (var group in groups)
        {
            var hasLeft = false;
            PictureDialogManager.Instance.Open(Describe(group, () => hasLeft = true));
            yield return Wait.Until(() => !PictureDialogManager.Instance.IsOpen);
            Note(group);
            if (hasLeft)
                yield break;
        }
    }

    /// <summary>Shows the small ones at the edge of the screen, one after another.</summary>
    public static IEnumerator ShowNotificationSmall()
    {
        foreach (var notice in Notices.Where(notice => notice.NotificationType == NotificationType.Small).ToArray())
        {
            yield return Wait.Seconds(1);
            var info = ModelessManager.ShowInfo(
                notice.Title ?? "", notice.Message ?? "",
                notice.IconFileName.IsNullOrEmpty() ? null : Icons + notice.IconFileName);
            yield return Wait.Until(() => !info.IsAlive());
            Note(notice);
        }
    }

    private static PictureDialogManager.Element Describe(NotificationInfo[] group, Action leave)
    {
        var (lead, close) = (group[0], Message.Get(MstMessageEnum.Close));
        var leads = !lead.LinkUrl.IsNullOrEmpty();
        return new()
        {
            ImagePath = [.. group.Select(notice => Banners + notice.BannerFileName)],
            Title = lead.Title ?? "", TitleSub = lead.Message ?? "",
            OkText = leads ? Message.Get(MstMessageEnum.Detail) : close, CancelText = leads ? close : null,
            Callback = () =>
            {
                if (!leads)
                    return;

                leave();
                WebViewManager.Show(lead.LinkUrl!); // it has one
            },
        };
    }

    private static void Note(params ReadOnlySpan<NotificationInfo> notices)
    {
        foreach (var notice in notices)
            Config.Prefs.SetBool(string.Create(CultureInfo.InvariantCulture, $"App.NotificationId.{notice.NotificationId}"), true);
        Config.Prefs.Save();
    }
}
