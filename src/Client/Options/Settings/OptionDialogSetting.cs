/*
 * Decides how a choice takes effect and how it is kept. ChoiceOf, VolumeOf and SwitchOf give the
 * layout each control's first value and the handlers that go with it. OnPushClose starts
 * SaveAndClose, which runs the Adopt actions of _settingList, saves, and closes after the language
 * change and the sending have ended. The graphics choice also acts on two other controls, which it
 * finds through the same list.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>What the player can set. The volumes are heard at once, all else counts when the window closes.</summary>
public sealed partial class OptionDialogSetting : DialogContents
{
    /// <summary>Every control with the setting that it changes, and how.</summary>
    private readonly List<(OptionType Option, QelElement Control, Action Adopt)> _settingList = [];

    /// <summary>Only the player's own choice is worth a warning.</summary>
    private readonly bool _showDrawShotWarning;

    private RoutineHandle? _closeCoroutine;
    /// <summary>
    /// Starts as the language in use and is changed by the language toggle's Adopt, so SaveAndClose
    /// can pass it on whether or not the player chose another.
    /// </summary>
    private LanguageType _language = GameSetting.Lang;

    public enum SettingType
    {
        Slider,
        Switch,
        Toggle,
    }

    /// <summary>
    /// Language, VoiceVolume and EnableUserSettingIcon have no arm of their own in the methods
    /// below but fall to the last one. A new option without an arm would read and change one of
    /// these.
    /// </summary>
    public enum OptionType
    {
        GraphicSpec,
        CameraMode,
        BgmVolume,
        SeVolume,
        VoiceVolume,
        EnableNotification,
        EnableDrawCamera,
        EnableBattleGuide,

        /// <summary>The switch hides the pictures of others, so it is on while the setting is off.</summary>
        EnableUserSettingIcon,
        EnableStadiumModel,
        Language,
    }

    /// <summary>The window closes by itself once all is saved.</summary>
    public override bool OnPushClose()
    {
        // True before the first push and after a finished routine; while one is running, another
        // push starts no second save.
        if (_closeCoroutine is not { IsOver: false })
            _closeCoroutine = StartRoutine(SaveAndClose());
        return false;
    }

    /// <summary>The lightest graphics have no room for the stadium and the draw scenes.</summary>
    private void OnValueChangedGraphicSpec(int index)
    {
        var isLight = index == (int)GameSetting.Graphic.Low;
        // The cast throws for another kind of control, so both options must stay switches in
        // _settings.
        var heavies = _settingList
            .Where(each => each.Option is OptionType.EnableStadiumModel or OptionType.EnableDrawCamera)
            .Select(each => each.Control).Cast<CommonSwitch>();
        foreach (var heavy in heavies)
        {
            if (isLight && heavy.IsOn)
            {
                // Locking alone would leave the switch on, and its Adopt would store that.
                heavy.OnClickOff();
                if (_showDrawShotWarning)
                    ModelessManager.ShowMessage(MstMessageEnum.UnacceptableDrawShot);
            }

            // Better graphics unlock the switches again but don't turn them back on.
            heavy.SetInputEnable(!isLight);
        }
    }

    /// <summary>
    /// Closes the window at the choice. The index isn't needed, as the toggle's Adopt reads it
    /// during the save.
    /// </summary>
    private void OnValueChangedCameraMode(int index) => OnPushClose();

    private static void OnValueChangedBgm(float value) => GameSetting.BgmVolume = Audio.Bgm.SystemVolume = value;

    private static void OnValueChangedSe(float value) => GameSetting.SeVolume = Audio.Se.SystemVolume = value;

    private static void OnValueChangedVoice(float value) => GameSetting.VoiceVolume = Audio.Voice.SystemVolume = value;

    private static void OnValueExceedThresholdSe()
    {
        Audio.Se.Stop();
        Audio.Se.Play(Audio.SeConstants.se_fix_01);
    }

    private static void OnValueExceedThresholdVoice()
    {
        Audio.Voice.Stop();
        Audio.Voice.Play("voice_alice_draw_attack");
    }

    /// <summary>
    /// Change runs at the choice, Set on closing. The language index counts from
    /// LanguageType.Japanese: 0 is Japanese, 1 the value after it. Its Set just notes the language,
    /// as SaveAndClose has to wait for the change itself.
    /// </summary>
    private (int Index, Action<int> Change, Action<int> Set) ChoiceOf(OptionType option) => option switch
    {
        OptionType.GraphicSpec => (
            (int)GameSetting.GraphicSpec, OnValueChangedGraphicSpec,
            static index => GameSetting.GraphicSpec = (GameSetting.Graphic)index),
        OptionType.CameraMode => (
            (int)GameSetting.BattleView, OnValueChangedCameraMode,
            static index => LeagueManager.CameraMode = (GameSetting.BattleViewMode)index),
        _ => (GameSetting.Lang - LanguageType.Japanese, static _ => { }, index => _language = LanguageType.Japanese + index),
    };

    private static (float Value, Action<float> Change, Action? Test) VolumeOf(OptionType option) => option switch
    {
        OptionType.BgmVolume => (GameSetting.BgmVolume, OnValueChangedBgm, null),
        OptionType.SeVolume => (GameSetting.SeVolume, OnValueChangedSe, OnValueExceedThresholdSe),
        _ => (GameSetting.VoiceVolume, OnValueChangedVoice, OnValueExceedThresholdVoice),
    };

    /// <summary>
    /// The last arm negates both on reading and on writing; with just one of the two, each save
    /// would flip the setting.
    /// </summary>
    private static (bool IsOn, Action<bool> Set) SwitchOf(OptionType option) => option switch
    {
        OptionType.EnableNotification => (GameSetting.EnableNotification, static isOn => GameSetting.EnableNotification = isOn),
        OptionType.EnableDrawCamera => (GameSetting.EnableDrawCamera, static isOn => GameSetting.EnableDrawCamera = isOn),
        OptionType.EnableBattleGuide => (GameSetting.EnableBattleGuide, static isOn => GameSetting.EnableBattleGuide = isOn),
        OptionType.EnableStadiumModel => (GameSetting.EnableStadiumModel, static isOn => GameSetting.EnableStadiumModel = isOn),
        _ => (!GameSetting.EnableUserSettingIcon, static isOn => GameSetting.EnableUserSettingIcon = !isOn),
    };

    /// <summary>
    /// The actions come first, as they fill GameSetting and _language, which the next steps use.
    /// Close stands last, so the window stays until both waits are over.
    /// </summary>
    private IEnumerator SaveAndClose()
    {
        _settingList.ForEach(each => each.Adopt());
        GameSetting.Save();
        yield return GameSetting.ChangeLanguage(_language);
        yield return GameSetting.SendSetting();
        Close();
    }
}
