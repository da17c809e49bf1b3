using Qel.Shared.GdprAgegate;

namespace Qel.Client.App;

/// <summary>
/// Whether the player's country asks for consent to the use of data, what it wants to know for that, and what the player
/// has agreed to.
/// </summary>
public sealed partial class GdprManager : SingletonBehaviour<GdprManager>
{
    private const string Japan = "jp";

    public enum ConsentPattern
    {
        /// <summary>For those who decide for themselves.</summary>
        A,

        /// <summary>For those who are too young for it.</summary>
        B,
    }

    /// <summary>Without full consent some functions stay off, such as notifications.</summary>
    public static bool FunctionalRestriction
    {
        get => Config.Prefs.GetBool("GDPR_FUNCTIONAL_RESTRICTION");
        set => Config.Prefs.SetBool("GDPR_FUNCTIONAL_RESTRICTION", value);
    }

    /// <summary>0 until the player has told it.</summary>
    public static int UserInputAge
    {
        get => Config.Prefs.GetInt("GDPR_USER_AGE");
        set => Config.Prefs.SetInt("GDPR_USER_AGE", value);
    }

    public static int AgreedLegalsVersion
    {
        get => Config.Prefs.GetInt("GDPR_AGREED_VERSION_L");
        set => Config.Prefs.SetInt("GDPR_AGREED_VERSION_L", value);
    }

    public static int AgreedCountryVersion
    {
        get => Config.Prefs.GetInt("GDPR_AGREED_VERSION_C");
        set => Config.Prefs.SetInt("GDPR_AGREED_VERSION_C", value);
    }

    /// <summary>Everything that comes before the title has been asked in this run.</summary>
    public bool IsSettled { get; set; }

    /// <summary>What the marketing service runs on, where there is one.</summary>
    public SceneObject? AttributionObj { get; set; }

    /// <summary>The country has an age of consent, so the player is asked.</summary>
    public bool IsConsent { get; private set; }

    /// <summary>The country has a rule about ages.</summary>
    public bool IsAgeConfirmTarget { get; private set; }

    /// <summary>Which page asks for the consent.</summary>
    public ConsentPattern ConsentPtn => IsTooYoung && UserInputAge > 0 ? ConsentPattern.B : ConsentPattern.A;

    /// <summary>In small letters.</summary>
    public string CountryCode { get; private set; } = "";

    public int RegulationAge { get; private set; }

    private bool IsTooYoung => IsConsent && UserInputAge < RegulationAge;

    public bool IsGdprTarget() => CountryCode is not ("" or Japan);

    public bool IsNeedUserAgree() =>
        IsGdprTarget() && (AgreedCountryVersion < _versionsData.C || AgreedLegalsVersion < _versionsData.L);

    /// <summary>The player has agreed before, to older terms.</summary>
    public bool IsLegalsUpdate() => IsGdprTarget() && AgreedLegalsVersion > 0;

    public bool IsNeedAgeInput() => IsAgeConfirmTarget && IsConsent && UserInputAge == 0;

    /// <summary>Draws the conclusions from the age that the player has told.</summary>
    public void UpdateConsentPtn() => FunctionalRestriction = IsTooYoung;

    public void SaveAgreedVersion()
    {
        // A new law may count the player among the young ones.
        if (IsConsent)
            UpdateConsentPtn();
        (AgreedLegalsVersion, AgreedCountryVersion) = (_versionsData.L, _versionsData.C);
        Config.Prefs.Save();
    }

    /// <summary>The player has declined: everything will be asked again.</summary>
    public void Reset()
    {
        if (!IsGdprTarget())
            return;

        FunctionalRestriction = false;
        AgreedLegalsVersion = AgreedCountryVersion = UserInputAge = 0;
    }

    /// <summary>
    /// Starts what needs the consent: notifications from afar, offers, marketing and the details of crash reports. Desktops
    /// have none of these services, so nobody is told anything there.
    /// </summary>
    public void OtherFunctionStart()
    {
        if (FunctionalRestriction)
            return;

        if (ServiceKeys.Current is { } keys)
        {
            NotificationInitialize(keys);
            KestoInitialize(keys);
        }

        AttributionObj.IfAlive()?.SetActive(true);
        SetupCrashReportSystemInfo();
    }

    public string GetConsentUrl() => $"{GdprUtils.LocalHtmlPath}ConsentGate{ConsentPtn}.html";

    public string GetTouUrl() => AddressOr(_legalsData?.TouUrl, "TrvTermsofUse.htm");

    public string GetPpUrl() => AddressOr(_legalsData?.PpUrl, "TrvPrivacyPolicy.htm");

    /// <summary>The first rule for the country counts.</summary>
    public void CheckCountry(string country, GdprCountryData? countryData)
    {
        if (countryData?.AgegateList?.Find(row => row.Id == country) is not { } rule)
            return;

        RegulationAge = rule.Age;
        IsAgeConfirmTarget = true;
        IsConsent = rule.Type == "consent";
    }

    protected override void OnSingletonAwake()
    {
        SceneObject.SurvivesSceneLoads = true;
        Log.Written += ReportLine;
    }

    protected override void OnSingletonDestroy() => Log.Written -= ReportLine;

    private static string AddressOr(string? address, string localPage) =>
        string.IsNullOrEmpty(address) ? GdprUtils.LocalHtmlPath + localPage : address;
}
