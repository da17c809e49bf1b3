namespace Qel.Client.App;

/// <summary>Milestones that a marketing service may hear of. There is none for desktops, so nothing is sent from there.</summary>
public static class AttributionUtil
{
    private const string MastersLeagueWinKey = "App.Attribution.MastersLeagueWin";

    /// <summary>One set of tokens serves all countries.</summary>
    private const string AllCountries = "Other";

    /// <summary>The steps that are told, in the order of their tokens.</summary>
    private static readonly TutorialStep[] _tutorialSteps =
        [.. Enum.GetValues<TutorialStep>().Where(static step => step != TutorialStep.Invalid).Order()];

    public enum TokenType
    {
        Common,
        Team,
        LeagueWin,
        LeagueReach,
        Tutorial,
        AdvancedTutorial,
        Purchase,
    }

    public enum TokenCommon
    {
        AccountCreate,
        Login,
    }

    public enum TokenTeam
    {
        Create,
        Entry,
    }

    public enum TokenLeagueWin
    {
        Win_01,
        Win_05,
        Win_10,
        Win_15,
        Win_20,
    }

    public enum TokenLeagueReach
    {
        D_0,
        D_1,
        D_2,
        D_3,
        C_0,
        C_1,
        C_2,
        C_3,
        B_0,
        B_1,
        B_2,
        B_3,
        A_0,
        A_1,
        A_2,
        A_3,
        S,
    }

    public enum TokenTutorial
    {
        Step_01,
        Step_02,
        Step_03,
        Step_04,
        Step_05,
        Step_06,
        Step_07,
        Step_08,
        Step_09,
        Step_10,
        Step_11,
        Step_12,
        Step_13,
        Step_14,
        Step_15,
        Step_16,
        Step_17,
    }

    public enum TokenAdvancedTutorial
    {
        Step_01,
        Step_02,
        Step_03,
    }

    /// <summary>The device's service; desktops have none.</summary>
    public static IAttributionService? Service { get; set; }

    /// <summary>Whose tokens are used.</summary>
    public static string CountryCode { get; private set; } = "";

    /// <summary>The service runs.</summary>
    public static bool Started { get; private set; }

    /// <summary>Tells of a login. The first one in a run starts the service.</summary>
    /// <param name="countryCode">The player's country, which makes no difference.</param>
    /// <param name="registUser">The account is new.</param>
    public static void Start(string? countryCode, bool registUser)
    {
        if (!Started)
        {
            CountryCode = AllCountries;
            if (Service is null || FindData() is not { AppToken: { Length: > 0 } appToken })
                return;

            Service.Start(appToken);
            if (registUser)
                EventTracking(TokenType.Common, (int)TokenCommon.AccountCreate);
            Started = true;
        }

        EventTracking(TokenType.Common, (int)TokenCommon.Login);
    }

    /// <summary>Forgets that the service was started.</summary>
    public static void Stop() => (Service, CountryCode, Started) = (null, "", false);

    public static void EventTrackingTeem(TokenTeam tokenTeam) => EventTracking(TokenType.Team, (int)tokenTeam);

    public static void EventTrackingMastersLeagueReach(long mstLeagueID)
    {
        if (mstLeagueID is >= 1 and <= (long)TokenLeagueReach.S + 1)
            EventTracking(TokenType.LeagueReach, (int)mstLeagueID - 1);
    }

    /// <summary>Each count is told once, however often the player gets there.</summary>
    public static void EventTrackingMastersLeagueWin(int currentWinNum)
    {
        if (TakeHighestWinNum() >= currentWinNum)
            return;

        Config.Prefs.SetInt(MastersLeagueWinKey, currentWinNum);
        Config.Prefs.Save();
        TokenLeagueWin? token = currentWinNum switch
        {
            1 => TokenLeagueWin.Win_01,
            5 => TokenLeagueWin.Win_05,
            10 => TokenLeagueWin.Win_10,
            15 => TokenLeagueWin.Win_15,
            20 => TokenLeagueWin.Win_20,
            _ => null,
        };
        if (token is { } reached)
            EventTracking(TokenType.LeagueWin, (int)reached);
    }

    public static void EventTrackingTutorial(TutorialStep step) => EventTracking(TokenType.Tutorial, Array.IndexOf(_tutorialSteps, step));

    public static void EventTrackingAdvancedTutorial(long gymId)
    {
        if (gymId is >= 1 and <= (long)TokenAdvancedTutorial.Step_03 + 1)
            EventTracking(TokenType.AdvancedTutorial, (int)gymId - 1);
    }

    /// <param name="purchaseBaseID">What was bought.</param>
    /// <param name="transactionID">The store's name of the purchase.</param>
    /// <param name="getPrice">Asks the store for the price of a product; nothing is told of what it doesn't know.</param>
    public static void EventTrackingPurchase(long purchaseBaseID, string transactionID, Func<string, string?> getPrice)
    {
        var product = MasterdataManager.All<MstShopPurchaseItemRecord>()
            .FirstOrDefault(item => item.PurchaseBaseId == purchaseBaseID && item.OsType == Native.Device.GetPlatform());
        if (product is null || string.IsNullOrEmpty(getPrice(product.ProductId ?? "")))
            return;

        var token = string.IsNullOrEmpty(product.AdjustToken) ? Parameter?.PurchaseToken : product.AdjustToken;
        Track(new AttributionEvent(token ?? "", product.PriceYen, "JPY", transactionID));
    }

    private static AttributionParameter? Parameter => DataManager.Exists ? DataManager.Instance.AttributionParam : null;

    private static AttributionData? FindData() => Parameter?.AttributionDtaList.Find(static data => data.CountryName == CountryCode);

    private static void EventTracking(TokenType type, int index)
    {
        if (index >= 0 && FindData()?.Of(type) is { } tokens && index < tokens.Count)
            Track(new AttributionEvent(tokens[index]));
    }

    private static void Track(AttributionEvent milestone)
    {
        if (milestone.Token.Length > 0)
            Service?.Track(milestone);
    }

    /// <summary>Older versions have noted it in the store, from where it moves to the settings.</summary>
    private static int TakeHighestWinNum()
    {
        if (Config.Store.GetInt(MastersLeagueWinKey) is not (>= 1 and var former))
            return Config.Prefs.GetInt(MastersLeagueWinKey);

        Config.Prefs.SetInt(MastersLeagueWinKey, former);
        Config.Prefs.Save();
        Config.Store.SetInt(MastersLeagueWinKey, 0);
        Config.Store.Save();
        return former;
    }
}
