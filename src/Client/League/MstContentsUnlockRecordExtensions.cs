namespace Qel.Client.App;

/// <summary>Some parts of the game open when the player has got into their league.</summary>
public static class MstContentsUnlockRecordExtensions
{
    public static bool IsReachLeague(this MstContentsUnlockRecord record, long league) => league >= record.UnlockLeague;

    /// <summary>It opens with just this league.</summary>
    public static bool IsReachLeagueNow(this MstContentsUnlockRecord record, long league) => league == record.UnlockLeague;

    /// <summary>Opens or closes the ways into it.</summary>
    /// <param name="record">What opens.</param>
    /// <param name="enable">Whether it is open.</param>
    /// <param name="performance">The player watches how it opens.</param>
    public static void SetEnable(this MstContentsUnlockRecord record, bool enable, bool performance = false)
    {
        var page = LeagueManager.Instance;
        switch ((MstContentsUnlockEnum)record.Id)
        {
            case MstContentsUnlockEnum.MASTERY:
                DeckSequence.InstanceOrNull.IfAlive()?.SetEnableMastery(enable);
                break;
            case MstContentsUnlockEnum.LIVE:
                page.EnableHBL = enable;
                page.UnlockService.SetEnableHBL(enable, performance);
                break;
            case MstContentsUnlockEnum.MASTERS_THREEWIN_BONUS:
                page.UnlockService.SetEnableBonus(enable);
                break;
            case MstContentsUnlockEnum.RIVAL_LEAGUE or MstContentsUnlockEnum.TRI_ARENA:
                SetEnable(FooterManager.MenuType.Rival, enable && FooterManager.Instance.IsRivalPageOn, performance);
                break;
            case MstContentsUnlockEnum.TEAM:
                SetEnable(FooterManager.MenuType.Team, enable, performance);
                SetEnable(FooterManager.MenuType.Chat, enable, performance);
                break;
        }
    }

    /// <summary>Says in which league it opens.</summary>
    public static void ShowMessage(this MstContentsUnlockRecord record) =>
        ModelessManager.ShowMessage(MstMessageEnum.NotUnlockServiceWarning, record.GetUnlockLeague()?.GetName());

    /// <summary>Whoever watches sees the icon closed first.</summary>
    private static void SetEnable(FooterManager.MenuType page, bool enable, bool performance)
    {
        if (performance)
            FooterManager.Instance.SetActive(page, false);
        FooterManager.Instance.SetActive(page, enable);
    }
}
