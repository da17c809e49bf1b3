namespace Qel.Client.App;

/// <summary>What the footer shows of the tri-arena.</summary>
public static class FooterManagerExtensions
{
    private static bool IsOpen => MasterdataManager.Get<MstContentsUnlockRecord>((long)MstContentsUnlockEnum.TRI_ARENA) is not { } unlock
        || unlock.IsReachLeague(UserDataSingleton.Instance.userData.MaxLeagueId);

    extension(FooterManager footer)
    {
        /// <summary>Home begins, and nobody knows yet how the event stands.</summary>
        public void InitTriArenaInfo() => footer.SetTriArenaInfo(TriArenaState.State.Error, IsOpen);

        /// <param name="state">How far the event is.</param>
        /// <param name="enable">The player's league has it.</param>
        public void SetTriArenaInfo(TriArenaState.State state, bool enable)
        {
            var display = footer.TriArenaFooter;
            display.SetLeftDayText(false, "");
            display.SetPrepareDayText(false, "");
            display.SetEventState(enable && state == TriArenaState.State.Battle);
            if (!TriArenaManager.Exists || state == TriArenaState.State.Error)
                return;

            footer.IsRivalPageOn = state is TriArenaState.State.Notice or TriArenaState.State.Battle;
            if (!enable)
                return;

            if (footer.IsRivalPageOn)
            {
                footer.SetActive(FooterManager.MenuType.Rival, true);
                display.SetLeftDayText(true, TriArenaManager.Instance.GetCurrentEventStateString());
            }
            else if (state == TriArenaState.State.NotAvailable)
            {
                display.SetPrepareDayText(true, "");
            }
        }

        /// <summary>Shows what the player has reached. What has just opened waits until he is told of it.</summary>
        public void SetTriArenaUserInfo(TriArenaUserData? info)
        {
            if (footer.NeedPerformance)
                return;

            footer.SetTriArenaInfo(TriArenaManager.State, IsOpen);
            if (info is not null)
                footer.TriArenaFooter.SetTreasureCount(info);
        }
    }
}
