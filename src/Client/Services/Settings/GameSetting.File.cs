using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

public static partial class GameSetting
{
    private static LanguageType SystemLanguage => Platform.Language == "ja" ? LanguageType.Japanese : LanguageType.English;

    /// <summary>Reads the settings; those that were never saved stay what they are. The sound follows at once.</summary>
    public static void Load()
    {
        var prefs = Config.Prefs;
        Lang = SystemLanguage;
        GraphicSpec = (Graphic)prefs.GetInt("App.GraphicSpec", (int)GraphicSpec); // first, as it changes others
        BattleView = (BattleViewMode)prefs.GetInt("App.BattleView", (int)BattleView);
        BgmVolume = prefs.GetFloat("App.BgmVolume", BgmVolume);
        SeVolume = prefs.GetFloat("App.SeVolume", SeVolume);
        VoiceVolume = prefs.GetFloat("App.VoiceVolume", VoiceVolume);
        EnableNotification = prefs.GetBool("App.EnableNotification", EnableNotification);
        EnableDrawCamera = prefs.GetBool("App.EnableDrawCamera", EnableDrawCamera);
        EnableBattleGuide = prefs.GetBool("App.EnableBattleGuide", EnableBattleGuide);
        _enableStadiumModel = prefs.GetBool("App.EnableStadiumModel", _enableStadiumModel);
        EnableUserSettingIcon = prefs.GetBool("App.EnableUserSettingIcon", EnableUserSettingIcon);
        Lang = (LanguageType)prefs.GetInt("App.Language", (int)Lang);
        if (Lang == LanguageType.None)
            Lang = LanguageType.Japanese;

        (Audio.Se.SystemVolume, Audio.Voice.SystemVolume, Audio.Bgm.SystemVolume) = (SeVolume, VoiceVolume, BgmVolume);
    }

    public static void Save()
    {
        var prefs = Config.Prefs;
        prefs.SetInt("App.GraphicSpec", (int)GraphicSpec);
        prefs.SetInt("App.BattleView", (int)BattleView);
        prefs.SetFloat("App.BgmVolume", BgmVolume);
        prefs.SetFloat("App.SeVolume", SeVolume);
        prefs.SetFloat("App.VoiceVolume", VoiceVolume);
        prefs.SetBool("App.EnableNotification", EnableNotification);
        SetEnableDrawCamera(EnableDrawCamera);
        prefs.SetBool("App.EnableBattleGuide", EnableBattleGuide);
        prefs.SetInt("App.Language", (int)Lang);
        prefs.SetBool("App.EnableStadiumModel", _enableStadiumModel);
        prefs.SetBool("App.EnableUserSettingIcon", EnableUserSettingIcon);
        prefs.Save();
    }

    /// <summary>Back to what a new player finds. Whether there is a stadium and whose pictures are shown stays.</summary>
    public static void Clear()
    {
        Lang = SystemLanguage;
        GraphicSpec = Graphic.Middle;
        BattleView = BattleViewMode.Default;
        BgmVolume = SeVolume = VoiceVolume = InitialVolume;
        EnableNotification = !GdprManager.FunctionalRestriction;
        EnableDrawCamera = false;
        EnableBattleGuide = true;
    }

    /// <summary>Also notes it for the next time that the settings are saved.</summary>
    public static void SetEnableDrawCamera(bool value)
    {
        EnableDrawCamera = value;
        Config.Prefs.SetBool("App.EnableDrawCamera", value);
    }

    /// <summary>Consent that was withdrawn takes the notifications with it.</summary>
    public static void UpdateForGdpr() => EnableNotification &= !GdprManager.FunctionalRestriction;

    /// <summary>Loads what differs between the languages, for whoever has brought such content.</summary>
    public static Func<LanguageType, IEnumerator>? ContentOfLanguage { get; set; }

    /// <summary>Leaves a copy with the server.</summary>
    /// <param name="lang">That from now on; null for the one that holds.</param>
    public static ServerCall<ProtocolCmdAppUserGameSettingResponse> SendSetting(LanguageType? lang = null) =>
        DataManager.Instance.SendUserGameSettingRequest(
            new GameSettingModel
            {
                GraphicSpec = (GameSettingModel.Graphic)GraphicSpec, // first, as it changes others
                BgmVolume = BgmVolume,
                SeVolume = SeVolume,
                VoiceVolume = VoiceVolume,
                BattleView = (GameSettingModel.BattleViewMode)BattleView,
                EnableStadiumModel = _enableStadiumModel,
                EnableNotification = EnableNotification,
                EnableBattleGuide = EnableBattleGuide,
                EnableDrawCamera = EnableDrawCamera,
                EnableUserSettingIcon = EnableUserSettingIcon,
                Lang = lang ?? Lang,
            },
            getOnlyNowSetting: false);

    /// <summary>
    /// Brings the content of the language. Then the game begins anew,
    /// and with it all texts; until then all stay in the old one.
    /// </summary>
    public static IEnumerator ChangeLanguage(LanguageType lang)
    {
        if (lang == Lang)
            yield break;

        yield return SendSetting(lang); // may end at the title, and then nothing has changed here
        if (ContentOfLanguage is { } loadContent)
            yield return WaitFor(loadContent(lang));
        Lang = lang;
        Save();
        DataManager.ReturnToTitle(autoLogin: true);
        yield return null;
    }

    /// <summary>A server may take its time, and the player sees that it does.</summary>
    private static IEnumerator WaitFor(IEnumerator content)
    {
        Show(true);
        yield return content;
        Show(false);

        static void Show(bool isOnItsWay)
        {
            DataManager.Front.SetConnecting(isOnItsWay);
            DataManager.Front.SetTouchBlock(isOnItsWay, DataManager.Instance);
        }
    }
}
