namespace Qel.Client.App;

/// <summary>What the league's page tells in windows.</summary>
public static class LeagueWindows
{
    private const string MapChangeInfoTime = "App.Home.Menu.MapChangeInfoTime";

    extension(LeagueManager page)
    {
        public void ShowLeagueInfoDialog()
        {
            if (!page.CheckInput())
                return;

            DialogManager.OpenModeless(new Dialog.Element<LeagueInfoDialog>(MstMessageEnum.MastersLeagueTitle, () => new LeagueInfoDialog())
            {
                ContentsInit = contents => contents.Init(),
            });
        }

        /// <summary>Opens the news, also for players who have had enough of them today.</summary>
        public void OnInformationButton()
        {
            if (page.CheckInput())
                page.StartRoutine(WebViewManager.Instance.ShowHomeInfo(force: true));
        }
    }

    extension(LeagueManager)
    {
        /// <summary>The league is played on other maps from now on.</summary>
        public static IEnumerator ShowLeagueMapChangeDialog(long leagueId, List<int> mapIds)
        {
            Audio.Se.Play(Audio.SeConstants.se_info_02);
            return DialogManager.OpenModal(new Dialog.Element<LeagueMapChangeDialog>(
                MstMessageEnum.LeagueMapChange, () => new LeagueMapChangeDialog())
            {
                ContentsInit = contents => contents.Init(leagueId, mapIds),
            }.Ok());
        }

        /// <summary>Tells of new maps once, if the player has been here before they came.</summary>
        public static IEnumerator MapChangeInfo()
        {
            var (former, now) = (Config.Prefs.GetTime(MapChangeInfoTime), TimeUtil.ServerTime);
            Config.Prefs.SetTime(MapChangeInfoTime, now);
            Config.Prefs.Save();
            if (former == default
                || DataManager.GetLeagueMapRule(former) is not { } formerRule
                || DataManager.GetLeagueMapRule(now) is not { } rule
                || rule.Id == formerRule.Id)
            {
                yield break;
            }

            var league = UserDataSingleton.Instance.userData.LeagueId;
            var maps = LeagueInfoDialog.GetMapIDList(league, rule.Id);
            if (!maps.SequenceEqual(LeagueInfoDialog.GetMapIDList(league, formerRule.Id)))
                yield return LeagueManager.ShowLeagueMapChangeDialog(league, maps);
        }
    }
}
