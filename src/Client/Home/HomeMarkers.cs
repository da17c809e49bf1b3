/*
 * Puts marks and balloons on the footer, and fetches the data that they depend on. CheckBatch is
 * the full round: it waits for the shop's data, then sets the shop, tutorial, team and option
 * signs from what the managers hold. The other setters can also be called alone when one count
 * changes. Balloons limited to once a day share a scheme: IsDue compares the time stored under a
 * key with the server's clock, and Note stores a new one.
 */
using Qel.Shared.Constants.BattleDef;

namespace Qel.Client.App;

/// <summary>What hangs on the footer to tell the player of news.</summary>
public static class HomeMarkers
{
    /// <summary>
    /// Static extensions, called on the type name as in HomeSequence.CheckBatch(), so no instance
    /// is needed.
    /// </summary>
    extension(HomeSequence)
    {
        /// <summary>Gets the notices that wait for the player.</summary>
        public static IEnumerator AsyncConnection()
        {
            // Waited for first, so that the button is set up with the notices already requested
            // and answered.
            yield return DataManager.Instance.GetNotification();
            LeagueManager.Instance.Notification = true;
            LeagueManager.Instance.InitInformationButton();
        }

        /// <summary>Looks for news everywhere.</summary>
        public static IEnumerator CheckBatch()
        {
            // Comes before the tutorial test, so an open balloon is closed for beginners too.
            FooterManager.Instance.CloseBalloon();
            if (!TutorialManager.IsFinished())
                yield break;

            LeagueManager.Instance.UpdateMissionButton();
            if (HomeSequence.LoginFlag && DataManager.Instance.LoginBonusData is { Count: > 0 })
                FooterManager.Instance.SetBatch(FooterManager.MenuType.Shop, CommonBatch.Type.Special, 1, isSave: true);
            // Has to finish before SetShopBalloon, which reads the priority offer that is set from
            // the fetched list.
            yield return CheckShop();
            SetShopBalloon();
            SetTutorialBalloon();
            SetTeamBatch();
            SetTeamBalloon();
            SetOptionBatch();
        }

        /// <summary>Counts the presents that wait for the player.</summary>
        public static void SetOptionBatch()
        {
            if (FooterManager.Exists)
            {
                FooterManager.Instance.SetBatch(
                    FooterManager.MenuType.Option, CommonBatch.Type.Special, (int)DataManager.Instance.PresentCount);
            }
        }

        /// <summary>Calls the player to the shop until he has bought something there that day.</summary>
        public static void SetShopBatch()
        {
            // One bought item is enough to clear the mark. An empty list still gives 1, as
            // TrueForAll holds for it, but a missing list gives 0.
            var isNew = ShopDataSingleton.ProductList?.DailyShopItemList?.TrueForAll(item => item.BoughtCnt <= 0) == true;
            if (FooterManager.Exists)
                FooterManager.Instance.SetBatch(FooterManager.MenuType.Shop, CommonBatch.Type.Special, isNew ? 1 : 0, isSave: true);
        }

        /// <summary>There is something to do in the player's team.</summary>
        public static void SetTeamBatch()
        {
            var team = TeamSceneParameters.Instance;
            var hasWork = team.HasRaidStamina() || team.HasCraftCardCreateCount() || team.HasTeamMissionOrderCount();
            FooterManager.Instance.SetBatch(FooterManager.MenuType.Team, CommonBatch.Type.Special, hasWork ? 1 : 0);
        }

        /// <summary>Calls members to what their team has won, and others to a team, once a day.</summary>
        public static void SetTeamBalloon()
        {
            // The search itself notes the call to join a team, so asking has a lasting effect.
            if (FindTeamNews() is { } news)
                FooterManager.Instance.OpenBalloon(FooterManager.MenuType.Team, Message.Get(news));
        }

        /// <summary>Tells of the one offer that was chosen for it.</summary>
        public static void SetShopBalloon()
        {
            if (HomeDataManager.Instance.TopPriorityShopTab is not var (_, _, text))
                return;

            FooterManager.Instance.OpenBalloon(FooterManager.MenuType.Shop, text, isTapped =>
            {
                // A tap tries the offer's own tab first and falls back to the daily shop if that
                // can't be entered. The time is noted whether or not the balloon was tapped.
                if (isTapped && !HomeDataManager.Instance.EnterPriorityTab())
                    Ways.To?.OpenShop(ShopUiButtonType.Daily);
                Note(FooterManager.SHOP_BALLOON_KEY);
            });
        }

        /// <summary>Reminds beginners once a day that cards can grow, until they have heard it.</summary>
        public static void SetTutorialBalloon()
        {
            if (UserDataSingleton.Instance.userData.Level <= 1 && IsDue(FooterManager.DECK_BALLOON_KEY))
            {
                // Noted only when the balloon calls back, not when it opens, so until then it
                // stays due.
                FooterManager.Instance.OpenBalloon(
                    FooterManager.MenuType.Deck, Message.Get(MstMessageEnum.DeckLvUpBalloon),
                    () => Note(FooterManager.DECK_BALLOON_KEY));
            }
        }
    }

    private static MstMessageEnum? FindTeamNews()
    {
        var (player, team) = (UserDataSingleton.Instance.userData, TeamSceneParameters.Instance);
        // Members come in here, and so do players whose league hasn't reached teams or for whom
        // there is no unlock record. These others are thus never called to join. A trophy reward
        // goes before a completed mission.
        if (player.BelongTeam
            || MasterdataManager.Get<MstContentsUnlockRecord>((long)MstContentsUnlockEnum.TEAM)?.IsReachLeague(player.LeagueId) != true)
        {
            return team.CanGetTrophyReward() ? MstMessageEnum.FooterTeamReward
                : team.IsCompletedTeamMission() ? MstMessageEnum.FooterTeamMission
                : null;
        }
        if (!IsDue(FooterManager.TEAM_BALLOON_KEY))
            return null;

        // Noted before the balloon is opened, so a second search on the same day finds nothing.
        Note(FooterManager.TEAM_BALLOON_KEY);
        return MstMessageEnum.FooterTeamNoBelong;
    }

    /// <summary>
    /// Fetches the player's records and then the products, one after the other and without the
    /// connecting sign. The records are needed by both the shop data and the tracking of league
    /// wins.
    /// </summary>
    private static IEnumerator CheckShop()
    {
        var records = DataManager.Instance.UserGetRecords(showConnect: false);
        yield return records;
        var products = DataManager.Instance.SendGetShopItem(showConnect: false);
        yield return products;
        // A refused or empty answer leaves the earlier shop data and priority as they are.
        if (products is { IsRefused: false, Reply: { } list })
        {
            ShopDataSingleton.Instance.Set(list, records.Reply);
            HomeDataManager.Instance.SetShopPriority(list);
        }

        if (IsDue(FooterManager.SHOP_EVENT_KEY))
            FooterManager.Instance.SetEvent(FooterManager.MenuType.Shop);
        // Missing records count as an empty array, and without a Masters entry nothing is tracked.
        if (Array.Find(records.Reply?.BattleRecords ?? [], record => record.BattleType == BattleType.Masters) is { } league)
            AttributionUtil.EventTrackingMastersLeagueWin((int)league.WinCount);
    }

    /// <summary>A new day has begun since it was noted.</summary>
    private static bool IsDue(string key) => AppTimeUtil.GetNextReloginTime(Config.Prefs.GetTime(key)) < TimeUtil.ServerTime;

    /// <summary>
    /// Uses the server's time, the same clock that IsDue compares with, and saves at once so that
    /// the note outlasts the session.
    /// </summary>
    private static void Note(string key)
    {
        Config.Prefs.SetTime(key, TimeUtil.ServerTime);
        Config.Prefs.Save();
    }
}
