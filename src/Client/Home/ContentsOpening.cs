using System.Globalization;

namespace Qel.Client.App;

/// <summary>Opens what belongs to the player's league. What is new stays closed until the player is told of it, once.</summary>
internal static class ContentsOpening
{
    // How long the player sees what has opened: in any case, and then until a tap.
    private const float SecondsToSee = 1.5f;
    private const float SkippableSeconds = 2;

    private const string UntoldLeagueKey = "App.Home.UntoldLeague";

    private static IEnumerable<MstContentsUnlockRecord> Contents =>
        MasterdataManager.Get<MstContentsUnlockRecord>().Records?.Where(content => content.Id != 0) ?? [];

    /// <summary>Answers whether there is something new.</summary>
    /// <param name="league">The highest league that the player has reached.</param>
    /// <param name="firstReach">He has got there just now, and never before.</param>
    public static bool SetDisableService(long league, bool firstReach)
    {
        var hasNew = false;
        var isUntold = firstReach || Config.Prefs.GetString(UntoldLeagueKey) == PlayerIn(league);
        foreach (var content in Contents)
        {
            var isNew = isUntold && content.IsReachLeagueNow(league) && !Config.Prefs.GetBool(ToldKey(league, content));
            content.SetEnable(content.IsReachLeague(league) && !isNew);
            FooterManager.Instance.NeedPerformance |= isNew
                && (MstContentsUnlockEnum)content.Id is (MstContentsUnlockEnum.RIVAL_LEAGUE or MstContentsUnlockEnum.TRI_ARENA);
            hasNew |= isNew;
        }

        if (hasNew)
            Remember(PlayerIn(league)); // he may close the game before he is told
        return hasNew;
    }

    public static IEnumerator UnlockServicePerformance(long league)
    {
        var contents = Contents.Where(content => content.IsReachLeagueNow(league)).ToArray();
        if (contents.Length == 0)
            yield break;

        Audio.Se.Play(Audio.SeConstants.se_unlock);
        var message =
            $"{Message.Get(MstMessageEnum.UnlockService).TrimEnd()}\n{string.Join('\n', contents.Select(content => content.Name))}";
        yield return DialogManager.OpenModal(new Dialog.Element(Message.Get(MstMessageEnum.UnlockServiceTitle), message).Ok());
        foreach (var content in contents)
        {
            content.SetEnable(true, performance: true);
            Config.Prefs.SetBool(ToldKey(league, content), true);
        }

        Remember("");
        Connecting.Instance.SetTouchBlock(true, HomeSequence.Instance);
        yield return Wait.Seconds(SecondsToSee);
        yield return new SkippableWaitForSeconds(SkippableSeconds);
        Connecting.Instance.SetTouchBlock(false, HomeSequence.Instance);
        FooterManager.Instance.NeedPerformance = false;
        FooterManager.Instance.SetTriArenaUserInfo(DataManager.Instance.TriArenaUserData);
        if (contents.Any(content => content.Id == (long)MstContentsUnlockEnum.LIVE))
            TutorialManager.ShowPicture(TutorialManager.Picture.HalcyBattleLive);
    }

    private static void Remember(string untold)
    {
        Config.Prefs.SetString(UntoldLeagueKey, untold);
        Config.Prefs.Save();
    }

    private static string ToldKey(long league, MstContentsUnlockRecord content) => $"App.Unlock.League_{league}_{content.Id}";

    private static string PlayerIn(long league) =>
        string.Create(CultureInfo.InvariantCulture, $"{UserDataSingleton.Instance.userData.UserId} in league {league}");
}
